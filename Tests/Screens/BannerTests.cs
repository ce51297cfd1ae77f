namespace Tests;

public sealed class BannerTests
{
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

        var ribbon = AnimationManager.Instance!.Tree.Children.OfType<Widget>().Last();
        Assert.InRange(ribbon.Box.Left + ribbon.LocalPosition.X, 0, 100);
    }
}
