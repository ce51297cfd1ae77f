namespace Tests;

public sealed class BannerTests
{
    private static Widget Ribbon => AnimationManager.Instance!.Tree.Children.OfType<Widget>().Last();

    /// <summary>Wicket and ball leave the left side of the picture free.</summary>
    [Theory]
    [InlineData(SpriteList.SixSprite)]
    [InlineData(SpriteList.CaughtSprite)]
    [InlineData(SpriteList.HattrickSprite)]
    public void No_word_begins_outside_the_picture(string word)
    {
        QuickMatch.FillSides();
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(2);
        AnimationManager.ChangeAndPlayAnimation(word);
        host.RunSteps(60);
        _ = InputScript.Offered.Count();
        host.RunSteps(1);

        Assert.InRange(Ribbon.Box.Left + Ribbon.LocalPosition.X, 0, 100);
    }

    /// <summary>The finger for a catch comes when the wicket has been counted.</summary>
    [Fact]
    public void A_hat_trick_does_not_give_way_to_how_the_third_man_was_out()
    {
        QuickMatch.FillSides();
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(2);
        AnimationManager.ChangeAndPlayAnimation(SpriteList.HattrickSprite);
        host.RunSteps(60);
        AnimationManager.ChangeAndPlayAnimation(SpriteList.CaughtSprite);
        Assert.Equal(SpriteList.HattrickSprite, AnimationManager.Take());

        AnimationManager.ChangeAndPlayAnimation(SpriteList.SixSprite);
        Assert.Equal(SpriteList.SixSprite, AnimationManager.Take());
    }

    /// <summary>Where replays are switched off, it comes while the word is still on its way out.</summary>
    [Theory]
    [InlineData(6)]
    [InlineData(18)]
    public void The_word_of_the_last_ball_does_not_shine_through_the_card_after_an_over_or_innings(int balls)
    {
        QuickMatch.Enter(overs: 3);
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(30);
        var match = MatchPlay.Live!;
        (Sides.BattingClub.currentMatchBalls, Sides.BattingClub.actualOvers, match.Scorer.currentBall) = (balls, 3, 5);
        AnimationManager.ChangeAndPlayAnimation(SpriteList.SixSprite);
        host.RunSteps(60);
        Assert.Equal(1, Ribbon.Alpha);

        match.CheckForOverComplete();
        host.RunSteps(5);

        Assert.True(match.BattingScoreCardScript.Owner.On);
        Assert.Equal(0, Ribbon.Alpha);
    }

    /// <summary>After a run-out off a wide the umpire stood there without either of them for a picture.</summary>
    [Fact]
    public void A_word_comes_with_the_picture_that_takes_the_last_one_away()
    {
        QuickMatch.FillSides();
        using var host = new Host("", seed: 1, window: false, ("Ground", () => new GroundScene()));
        host.RunSteps(2);
        AnimationManager.ChangeAndPlayAnimation(SpriteList.RunOutSprite);
        host.RunSteps(60);

        AnimationManager.GiveWay();
        AnimationManager.ChangeAndPlayAnimation(SpriteList.WideSprite);

        Assert.Equal(1, Ribbon.Alpha);
    }
}
