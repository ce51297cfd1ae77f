namespace Tests;

public sealed class TossTests
{
    /// <summary>Whoever clicks twice has made one choice; whoever clicks nothing after a lost toss is led on.</summary>
    [Fact]
    public void Who_wins_the_toss_decides_who_bats()
    {
        var seen = new HashSet<string>();
        for (var seed = 1; seen.Count < 3; seed++)
        {
            Assert.True(seed < 30, $"Only {string.Join(", ", seen)} in {seed} tosses.");
            QuickMatch.Enter();
            using var host = new Host("", seed, window: false, ("Ground", () => new GroundScene()));
            var match = GroundController.instance!.GameModelScript;
            Until(() => match.squadScript.Owner.On, 6);
            match.IntroScript.EndPreview();
            match.IntroScript.EndPreview();
            Until(() => match.PreTossScript.Owner.On, 2);
            match.PreTossScript.userTossSelection(PreTossPageBase.Tails);
            match.PreTossScript.userTossSelection(PreTossPageBase.Heads);
            Assert.Equal(PreTossPageBase.Tails, match.coinResult);
            Until(() => match.PostTossScript.Owner.On, 6);
            Assert.Equal(match.tossResultStr == TossResult.UserWon, Scene.Current.Find("TossCoin")!.Get<TossCoin>()!.FallsOnTails);

            match.PostTossScript.resultSelection(0);
            match.PostTossScript.resultSelection(1);
            Until(() => !match.PostTossScript.Owner.On, 6);
            host.RunSteps(120);
            Assert.Equal(match.tossResultStr == TossResult.OpponentBowls ? 0 : 1, CONTROLLER.BatTeamIndex);
            seen.Add(match.tossResultStr);

            void Until(Func<bool> reached, int seconds)
            {
                for (var step = 0; step < seconds * 60 && !reached(); step++)
                {
                    host.RunSteps(1);
                }
                Assert.True(reached());
            }
        }
    }
}
