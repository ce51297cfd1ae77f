using System.Numerics;

namespace Tests;

public sealed class EffectTests
{
    /// <summary>A yorker is hit before it has pitched, and took the bowler's trail along to the boundary.</summary>
    [Fact]
    public void The_trail_of_a_bowled_ball_ends_at_the_bat()
    {
        using var match = new HeadlessMatch(playerBats: false);
        match.Bowl(new Vector3(0, 0, 8.3f));
        Assert.True(HasTrail());

        match.PlayUntil(() => match.Ground.ballHitTheBall);
        Assert.Equal(0, match.Ground.ballNoOfBounce);
        match.Wait(.1f);

        Assert.False(HasTrail());

        bool HasTrail() => match.Ground.ballSeen.Children.Any(static child => child.Name.StartsWith(nameof(BowlerBallTrailRenderer), StringComparison.Ordinal));
    }

    /// <summary>One that stayed low rolled away with the same burst as a six.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_lofted_stroke_bursts_only_where_it_gets_the_ball_up(bool staysLow)
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.25f, 0, 5));
        CONTROLLER.isSpecialDelivery = staysLow;
        match.Ground.GameModelScript.BattingControlsScript.LoftBtn.Press();
        match.Swipe(0, -100, whenBallIsAt: 0);
        match.PlayUntil(() => match.Ground.seenBall.IsHit);

        Assert.Equal(!staysLow, Scene.Current.Find($"Effects/{nameof(BatsmanImpactHitRenderer)}0")!.On);
    }
}
