/*
 * Checks the umpire's decisions and how they are shown: the wide corridor, the signal for a ball,
 * and the words that appear with it. WideRule and UmpireSignal are asked directly, without a
 * match. The other tests set the result of a ball on the ground, or play one, let Umpiring act and
 * fetch the words through AnimationManager.Take. Where a test waits for the ground's report, that
 * marks the end of the ball.
 */
using System.Numerics;

namespace Tests;

public sealed class UmpiringTests
{
    /// <summary>
    /// The rows sit close to both edges of the corridor. With the striker at .3 and the body at .1
    /// a ball is fair from -.89 to .13 and wide at -.9 and .14. Moving the body to .5 makes even
    /// .45 fair, so the corridor follows the batsman.
    /// </summary>
    [Theory]
    [InlineData(.3f, .1f, -.89f, false)]
    [InlineData(.3f, .1f, -.9f, true)]
    [InlineData(.3f, .1f, .13f, false)]
    [InlineData(.3f, .1f, .14f, true)]
    [InlineData(.3f, .5f, .45f, false)]
    [InlineData(-.2f, .5f, .17f, false)]
    [InlineData(-.2f, .5f, .18f, true)]
    public void A_ball_outside_the_corridor_is_wide(float striker, float body, float ball, bool isWide) =>
        Assert.Equal(isWide, WideRule.For(-.7f, striker, body).IsWide(ball));

    /// <summary>
    /// Null means that no signal is due, as for three runs that were simply run. The flags decide,
    /// not the number of runs: six runs with IsBoundary but without IsSix still give "Four". A
    /// no-ball with a run-out has its own state, and the bouncer states are numbered one above the
    /// count, so Bouncers = 1 gives "Bouncer2_New".
    /// </summary>
    public static TheoryData<string?, SignalledBall> Signals => new()
    {
        { null, new() },
        { null, new() { Runs = 3 } },
        { "WideBall", new() { IsWide = true, IsExtra = true, Runs = 2 } },
        { "Wide&Four", new() { IsWide = true, IsExtra = true, Runs = 4, IsBoundary = true } },
        { "Bye's", new() { IsExtra = true, Runs = 2 } },
        { "Byes&Four", new() { IsExtra = true, Runs = 4, IsBoundary = true } },
        { "Four", new() { Runs = 4, IsBoundary = true } },
        { "Four", new() { Runs = 6, IsBoundary = true } },
        { "Six", new() { Runs = 6, IsBoundary = true, IsSix = true } },
        { "FourNoBall", new() { Runs = 6, IsBoundary = true, IsNoBall = true, IsExtra = true } },
        { "SixNoBall", new() { Runs = 6, IsBoundary = true, IsSix = true, IsNoBall = true } },
        { "FourNoBallFreeHit", new() { Runs = 4, IsBoundary = true, IsNoBall = true, BringsFreeHit = true } },
        { "NoBallFreeHit", new() { IsNoBall = true, BringsFreeHit = true, IsExtra = true } },
        { "NoBall0", new() { IsNoBall = true, Runs = 1 } },
        { "NoBallFreeHit_1", new() { IsNoBall = true, IsRunOut = true } },
        { "Bouncer2_New", new() { Bouncers = 1, IsExtra = true } },
        { "Bouncer3_New", new() { Bouncers = 2, IsExtra = true } },
    };

    [Theory]
    [MemberData(nameof(Signals))]
    public void Each_ball_has_its_signal(string? state, SignalledBall ball) => Assert.Equal(state, UmpireSignal.For(ball)?.State);

    /// <summary>The batsman who is run out off the no-ball may be the last.</summary>
    [Theory]
    [InlineData(8, true, SpriteList.FreeHitSprite)]
    [InlineData(9, true, null)]
    [InlineData(9, false, SpriteList.FreeHitSprite)]
    public void A_free_hit_is_announced_only_if_the_innings_goes_on(int wickets, bool isRunOut, string? word)
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        // Ten wickets end the innings. With 8 down the run-out makes 9 and play goes on; with 9
        // down it makes 10, and no free hit can follow.
        Sides.BattingClub.currentMatchWickets = wickets;
        (ground.overStepBall, ground.Appeals.isRunOut) = (true, isRunOut);
        ground.Umpiring.playUmpireAnimation();
        // The wait outlasts one banner, so that a word shown before the free hit does not get
        // taken in its place.
        match.Wait(BannerPose.Length + .5f);

        Assert.Equal(word, AnimationManager.Take());
    }

    /// <summary>After a six it has the least time.</summary>
    [Fact]
    public void A_free_hit_can_be_read_before_the_picture_changes()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.ActionReplayToggle = 0);
        match.Bowl(noBall: true);
        match.Hit(BallFlight.Arc(225, 30, 90, 25, .5f));
        match.PlayUntil(() => AnimationManager.Take() == SpriteList.FreeHitSprite, withinSeconds: 20);

        // PlayUntil returns the time it has waited. The count starts when the word is found above,
        // so this is how long it can be read before the report.
        Assert.InRange(match.PlayUntil(() => match.Ground.report is not null), 1.2f, 2.5f);
    }

    [Theory]
    [InlineData(false, SpriteList.BouncerSprite)]
    [InlineData(true, SpriteList.RunOutSprite)]
    public void Byes_off_a_bouncer_are_signalled_after_the_warning(bool isRunOut, string first)
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.2f, 0, 0), pace: 10);
        match.PlayUntil(() => match.Ground.Umpiring.bouncerBall);
        (match.Ground.currentBallNoOfRuns, match.Ground.Appeals.isRunOut) = (2, isRunOut);

        List<string> words = [];
        // Asked at each step, because a word may come and go between two checks. Take must hand
        // out a word only once, or the list would hold repeats and differ from the two expected.
        match.PlayUntil(() => match.Ground.report is not null, eachStep: () => words.AddRange(AnimationManager.Take() is { } word ? [word] : []));

        Assert.Equal([first, SpriteList.ByesSprite], words);
    }

    /// <summary>The picture that changes to him has taken the word away after half a second.</summary>
    [Theory]
    [InlineData(false, false, SpriteList.RunOutSprite)]
    [InlineData(true, false, SpriteList.RunOutSprite)]
    [InlineData(false, true, SpriteList.NoBallSprite)]
    public void A_run_out_can_be_read_while_the_umpire_signals_the_extras(bool isWide, bool isNoBall, string word)
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        (ground.Appeals.isRunOut, ground.Umpiring.wideBall, ground.overStepBall, ground.currentBallNoOfRuns) = (true, isWide, isNoBall, 1);
        ground.Umpiring.playUmpireAnimation();

        // Taken without any wait, so the word must be there as soon as the umpire starts. On a
        // no-ball that word is the no-ball's, although the batsman is run out too.
        Assert.Equal(word, AnimationManager.Take());
    }

    /// <summary>One of them is seen so before the next over, but not once he bats.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_fielders_are_angry_about_four_runs_off_a_ball_that_the_batsman_has_missed(bool isHit, bool areAngry)
    {
        using var match = new HeadlessMatch();
        var (ground, scenes) = (match.Ground, Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!);
        (ground.ballOnboundaryLine, ground.ballHitTheBall, ground.currentBallNoOfRuns) = (true, isHit, 4);
        ground.Umpiring.playUmpireAnimation();
        Assert.Equal(areAngry, scenes.Occasions.showFielderFrustrationCutScene);

        // The flag lives on the scenes and outlasts the ball, so the new innings has to clear it.
        ground.GameModelScript.BeginSecondInnings();
        Assert.False(scenes.Occasions.showFielderFrustrationCutScene);
    }
}
