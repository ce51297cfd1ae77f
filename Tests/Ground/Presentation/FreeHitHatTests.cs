/*
 * Follows one match through a no-ball, its replay, the free hit, the replay of that and the ball
 * after, and checks at each stage whether the umpires' hats are shown. The stages build on each
 * other, so their order matters. A second test takes the challenge mode, where the hat is on from
 * the first ball but the object below it is off.
 */
namespace Tests;

public sealed class FreeHitHatTests
{
    [Fact]
    public void Both_umpires_wear_a_hat_from_the_signal_of_a_no_ball_until_the_free_hit_is_bowled()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        var ground = match.Ground;
        match.Bowl(noBall: true);
        Assert.False(IsWorn(match));
        match.PlayUntil(() => ground.Umpiring.isUmpireInAction, withinSeconds: 60);
        Assert.True(IsWorn(match) && TellsOfFreeHit(match));

        match.PlayUntil(() => ground.replayModeValue);
        Assert.False(IsWorn(match));
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60);

        match.Bowl();
        Assert.True(IsWorn(match));
        match.Hit(BallFlight.Arc(0, 28, 60, 12, contactHeight: .5f));
        match.PlayUntil(() => ground.report is not null);
        // This replay is started by hand. It shows the hat, as the free hit was bowled with it,
        // while the replay of the no-ball above goes back to before the signal.
        ground.Playback.resetReplayValues();
        ground.Playback.ShowReplay();
        match.PlayUntil(() => ground.replayModeValue);
        Assert.True(IsWorn(match));

        match.Bowl();
        Assert.False(IsWorn(match));
    }

    [Fact]
    public void They_wear_it_all_through_the_challenge_of_sixes()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.gameMode = CONTROLLER.GameMode.CrispBucketChallenge);
        match.Bowl();
        Assert.True(IsWorn(match) && !TellsOfFreeHit(match));
    }

    /// <summary>
    /// Distinct leaves two values if the umpires differ, so Assert.Single fails before a shared
    /// answer can be returned.
    /// </summary>
    private static bool TellsOfFreeHit(HeadlessMatch match) =>
        Assert.Single(match.Ground.Umpires.Select(static umpire => Hat(umpire).Children.Single().On).Distinct());

    private static bool IsWorn(HeadlessMatch match) =>
        Assert.Single(match.Ground.Umpires.Select(static umpire => Hat(umpire).On).Distinct());

    private static SceneObject Hat(SceneObject umpire) => umpire.Get<Motion>()!.Bone("Head").Children.Single(static each => each.Name == "Umpire Bucket Animated");
}
