/*
 * The toss is played through its pages, once with calls to the page methods and twice with the
 * enter key. Chance decides the result, so the first test goes through seeds until three different
 * results have been seen. The other two strike enter too early and then again later, and expect
 * only the later strike to count.
 */
namespace Tests;

public sealed class TossTests
{
    /// <summary>Whoever clicks twice has made one choice; whoever clicks nothing after a lost toss is led on.</summary>
    [Fact]
    public void Who_wins_the_toss_decides_who_bats()
    {
        var seen = new HashSet<string>();
        // A fresh host with the next seed is made on each pass and disposed at its end. At seed 30
        // the test gives up and names the results it has seen.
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
            // The second call must change nothing: the choice stays tails.
            match.PreTossScript.userTossSelection(PreTossPageBase.Heads);
            Assert.Equal(PreTossPageBase.Tails, match.Toss.coinResult);
            Until(() => match.PostTossScript.Owner.On, 6);
            // The player has called tails, so the coin may fall on tails only if he has won.
            Assert.Equal(match.Toss.tossResultStr == TossResult.UserWon, Scene.Current.Find("TossCoin")!.Get<TossCoin>()!.FallsOnTails);

            match.PostTossScript.resultSelection(0);
            // Again only the first choice counts. With 0 chosen after a won toss, team 1 bats.
            match.PostTossScript.resultSelection(1);
            Until(() => !match.PostTossScript.Owner.On, 6);
            host.RunSteps(120);
            // Team 0 bats only when the opponent has won and bowls. The two other results lead to
            // team 1.
            Assert.Equal(match.Toss.tossResultStr == TossResult.OpponentBowls ? 0 : 1, CONTROLLER.BatTeamIndex);
            seen.Add(match.Toss.tossResultStr);

            void Until(Func<bool> reached, int seconds)
            {
                // Sixty steps are counted as a second. The condition is asked before a step is
                // run, so one that is already true costs none.
                for (var step = 0; step < seconds * 60 && !reached(); step++)
                {
                    host.RunSteps(1);
                }
                Assert.True(reached());
            }
        }
    }

    /// <summary>The elevens go by themselves, and whoever is just leaving them presses a key.</summary>
    [Fact]
    public void Nobody_calls_the_toss_before_he_has_seen_that_he_may()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(30);
        var match = GroundController.instance!.GameModelScript;
        match.MatchRecordScript.HideMe();
        match.Toss.coinUp();
        host.RunSteps(10);
        Strike(host);
        // Ten steps after the coin goes up the strike must be ignored, and no call may be
        // recorded.
        Assert.Equal("", match.PreTossScript.userOption);

        host.RunSteps(60);
        Strike(host);
        Assert.Equal(PreTossPageBase.Heads, match.PreTossScript.userOption);
    }

    /// <summary>The coin is looked at for seconds, and whoever wants to get on tries a key. The choice that comes then is still his.</summary>
    [Fact]
    public void Nobody_chooses_to_bat_before_he_has_seen_that_he_may()
    {
        QuickMatch.Enter();
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(30);
        var match = GroundController.instance!.GameModelScript;
        match.MatchRecordScript.HideMe();
        match.Toss.tossResultStr = TossResult.UserWon;
        match.Toss.showTossResult();
        // The strikes come 10, 22 and 34 steps after the result is shown, and none of them may
        // close the page.
        for (var press = 0; press < 3; press++)
        {
            host.RunSteps(10);
            Strike(host);
        }
        Assert.True(match.PostTossScript.Owner.On);

        host.RunSteps(40);
        Strike(host);
        Assert.False(match.PostTossScript.Owner.On);
    }

    /// <summary>
    /// The key goes down and up before a step is run, so even a press shorter than a step has to be
    /// noticed. The two steps give the page time to act on it.
    /// </summary>
    private static void Strike(Host host)
    {
        Devices.Press(Key.Enter);
        Devices.Release(Key.Enter);
        host.RunSteps(2);
    }
}
