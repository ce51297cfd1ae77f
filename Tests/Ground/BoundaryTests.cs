/*
 * Plays whole balls in a match without a display and checks what happens when they reach the rope:
 * runs, extras, the umpire's signals, the bowler's walk and the spectators. A test bowls, replaces
 * the hit by a flight of its own and steps the match until a flag of the ground is set. The rope
 * comes first, with ballOnboundaryLine, and the finished ball later, when report is no longer
 * null. Several tests check both moments, because the display runs ahead of the score that is
 * kept.
 */
using System.Numerics;

namespace Tests;

public sealed class BoundaryTests
{
    [Theory]
    [InlineData(200, 28, 90, 14, 6)]
    [InlineData(0, 28, 60, 12, 4)]
    [InlineData(60, 28, 30, 3, 4)]
    [InlineData(90, 26, 62, 10, 6)]
    public void A_ball_over_the_rope_scores_six_before_its_first_landing_and_four_after(
        float angle, float speed, float landing, float height, int runs)
    {
        using var match = new HeadlessMatch();
        var strip = match.Ground.GameModelScript.ScoreBoardScript;
        strip.ShowMe();
        match.Bowl();
        match.Hit(BallFlight.Arc(angle, speed, landing, height, contactHeight: .5f));
        match.PlayUntil(() => match.Ground.ballOnboundaryLine);
        match.Step();
        // One step after the rope the strip already shows the runs, while the club's own score is
        // still 0 and changes only with the report.
        Assert.Equal(($"0-{runs}", 0), (strip.ScoreText.Value, Sides.BattingClub.currentMatchScores));
        Assert.Equal(($"{runs}", "(1)"), Parts<StripRow>(strip.Tree).Select(static row => (row.Figures.Value, row.Balls.Value)).First());
        // Comparing the whole list proves that there is exactly one mark. It is checked again
        // after the report, when the ball could have been marked twice.
        Assert.Equal([$"{runs}"], Parts<BallMark>(strip.Tree).Select(static mark => mark.Code));
        // Only a match with a mode keeps a score.
        CONTROLLER.gameMode = CONTROLLER.GameMode.QuickPlay;
        AchievementBook.InitTrophy();
        match.PlayUntil(() => match.Ground.report is not null);
        Assert.Equal(runs, Sides.BattingClub.currentMatchScores);
        Assert.Equal([$"{runs}"], Parts<BallMark>(strip.Tree).Select(static mark => mark.Code));
        Assert.Equal(new BallReport(Runs: runs, IsBoundary: true), match.Ground.report);
        // The distance of a six is the landing point cut to a whole number; a four leaves 0.
        Assert.Equal(runs == 6 ? (int)landing : 0, CONTROLLER.SixDistance);
    }

    /// <summary>
    /// Two runs are taken and four added. Off the bat, all 6 are Runs and a no-ball adds 1 to
    /// Extras; without a touch they all go to Extras, so the no-ball makes 7.
    /// </summary>
    public static TheoryData<bool, bool, BallReport> Overthrows => new()
    {
        { true, false, new(Runs: 6, IsBoundary: true) },
        { true, true, new(IsLegal: false, Runs: 6, Extras: 1, IsBoundary: true) },
        { false, false, new(Extras: 6) },
        { false, true, new(IsLegal: false, Extras: 7) },
    };

    /// <summary>On the full to a fielder, who throws at the stumps and misses them: never a six.</summary>
    [Theory]
    [MemberData(nameof(Overthrows))]
    public void An_overthrow_adds_four_to_what_was_run(bool isHit, bool noBall, BallReport report)
    {
        using var match = new HeadlessMatch();
        match.Bowl(noBall: noBall);
        // The hit only brings the ball into play. The flags are set after it, so that a case
        // without a touch can clear ballHitTheBall again, and the ball is then launched anew as a
        // throw from far out.
        match.Hit(BallFlight.Arc(0, 20, 60, 12, contactHeight: .5f));
        (match.Ground.Throwing.isDirectHitMissed, match.Ground.ballHitTheBall) = (true, isHit);
        match.Ground.currentBallNoOfRuns = 2;
        match.Ground.Ball.Launch(match.Ground.Ball.Flight, "throw", new Vector3(0, .05f, 69));
        match.PlayUntil(() => match.Ground.ballOnboundaryLine);
        // The result is already certain at the rope, before the report exists. Six runs in all
        // must not be taken for a six.
        Assert.Equal((report, false), (match.Ground.CertainBall, match.Ground.BallInPlay.IsSix));
        match.PlayUntil(() => match.Ground.report is not null);
        Assert.Equal(report, match.Ground.report);
    }

    [Fact]
    public void An_overthrow_adds_four_to_the_run_of_who_has_dived_home()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        match.Bowl();
        match.Hit(BallFlight.Arc(0, 20, 60, 12, contactHeight: .5f));
        ground.batsmanTransform.Position = new(1, 0, -10);
        (ground.Throwing.isDirectHitMissed, ground.Running.runnerDiveToAvoidRunout, ground.Appeals.scanThePlayer) = (true, true, "batsman");
        ground.Ball.Launch(ground.Ball.Flight, "throw", new Vector3(0, .05f, 69));
        match.PlayUntil(() => ground.ballOnboundaryLine);

        // No run is set beforehand: the one that the dive completes counts 1, and the overthrow
        // adds 4.
        Assert.Equal(5, ground.currentBallNoOfRuns);
    }

    /// <summary>He stood there for two seconds without a sign, and was then filmed from elsewhere.</summary>
    [Theory]
    [InlineData(60, "FourNoBallFreeHit")]
    [InlineData(90, "SixNoBallFreeHit")]
    public void The_umpire_signals_a_boundary_off_a_no_ball_as_soon_as_he_is_shown(float landing, string signal)
    {
        using var match = new HeadlessMatch();
        match.Bowl(noBall: true);
        match.Hit(BallFlight.Arc(0, 28, landing, 12, contactHeight: .5f));
        // Play stops at the first step with the umpire's camera on, so the signal must have begun
        // by then and not some time later.
        match.PlayUntil(() => match.Ground.umpireCamera.Enabled);
        var umpire = match.Ground.mainUmpireTransform.Get<Motion>()!;
        Assert.Equal(signal, umpire.State);
        // The angles are kept to compare them at the end of the ball, when the camera must still
        // look the same way.
        var view = match.Ground.umpireCamera.Owner.Angles;
        match.PlayUntil(() => match.Ground.report is not null);
        Assert.Equal(view, match.Ground.umpireCamera.Owner.Angles);
        Assert.True(umpire.Until("FreeHitCurve") < -.9f, "His last sign, for the free hit, is not seen");
    }

    /// <summary>He went right through his stumps, or through a striker who was running to his end.</summary>
    [Theory]
    [InlineData("left")]
    [InlineData("right")]
    public void The_bowler_walks_away_beside_stumps_and_striker(string hand)
    {
        // The hand is set through choose, so that it belongs to the setup of the match and is not
        // changed during play.
        using var match = new HeadlessMatch(choose: () => CONTROLLER.StrikerHand = hand);
        var ground = match.Ground;
        var bowler = ground.BowlerInField;
        foreach (var (angle, speed) in new[] { (0, 20), (0, 28), (60, 24), (120, 24), (180, 20), (180, 28), (345, 24) })
        {
            match.Bowl();
            match.Hit(BallFlight.Arc(angle, speed, 30, 1, .5f));
            ground.Running.InitRun(true);
            // The distances are checked at each step once the ball is over the rope, because the
            // bowler may pass through something between two good positions. The lower bounds keep
            // him clear, and the upper ones make sure that he is still near the pitch.
            match.PlayUntil(() => ground.report is not null, eachStep: () =>
            {
                if (ground.ballOnboundaryLine)
                {
                    Assert.InRange(GroundPlan.Distance(bowler.Place, ground.stump2Spot.Position), .3f, 10);
                    Assert.InRange(GroundPlan.Distance(bowler.Place, ground.batsmanTransform.Position), .5f, 10);
                }
            });
        }
    }

    /// <summary>Each ground has gaps between its stands.</summary>
    [Theory]
    [InlineData("0")]
    [InlineData("1")]
    [InlineData("5")]
    public void Most_sixes_end_among_the_spectators(string ground)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.selectedGround = ground);
        var caught = 0;
        // Twelve equal hits go round the ground in steps of 30 degrees, so each meets another part
        // of the stands.
        for (var angle = 0; angle < 360; angle += 30)
        {
            match.Bowl();
            match.Hit(BallFlight.Arc(angle, 26, 105, 16, .5f));
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            caught += match.Ground.pauseTheBall ? 1 : 0;
            Assert.Equal(6, match.Ground.report!.Runs);
            // A ball that was stopped must lie above 1 and beyond the front of the stands. One
            // that was not stopped passes here and only lowers the count.
            Assert.True(!match.Ground.pauseTheBall || (match.Ball.Y > 1 && GroundPlan.FromCentre(match.Ball) > Lot.Front));
        }
        // Up to four of the twelve may fly through gaps.
        Assert.InRange(caught, 8, 12);
    }

    [Fact]
    public void A_boundary_off_a_no_ball_counts_and_brings_a_free_hit_that_no_wide_uses_up()
    {
        using var match = new HeadlessMatch();
        match.Bowl(noBall: true);
        match.Hit(BallFlight.Arc(0, 28, 60, 12, contactHeight: .5f));
        match.PlayUntil(() => match.Ground.report is not null);
        Assert.Equal(new BallReport(IsLegal: false, Runs: 4, Extras: 1, IsBoundary: true), match.Ground.report);
        Assert.True(match.Ground.lineFreeHit);

        // The mark lies so far across that the ball is a wide; it ends with no hit and the free
        // hit still stands.
        match.Bowl(new Vector3(-1.3f, 0, 4));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
        Assert.Equal((BallReport.Wide(), true), (match.Ground.report, match.Ground.lineFreeHit));

        // The first legal ball after the no-ball uses the free hit up.
        match.Bowl();
        match.Hit(BallFlight.Arc(0, 28, 60, 12, contactHeight: .5f));
        match.PlayUntil(() => match.Ground.report is not null);
        Assert.False(match.Ground.lineFreeHit);
    }

    [Theory]
    [InlineData(58, false)]
    [InlineData(65, true)]
    public void A_ball_that_dies_close_to_the_rope_still_creeps_over_it(float distance, bool reachesTheRope)
    {
        using var match = new HeadlessMatch();
        match.Bowl();
        // The fielders from index 1 on are moved far out of reach, so that nobody picks the slow
        // ball up.
        foreach (var fielder in match.Ground.fielderTransform[1..])
        {
            fielder.Position = new Vector3(0, 0, 500);
        }
        match.Hit(BallFlight.Down(270, 10, 5, contactHeight: .5f));
        // The hit is launched again with almost no speed, straight down the ground from the
        // distance under test. From 58 it must stop short of the rope, and from 65 it must get
        // over.
        match.Ground.Ball.Launch(match.Ground.Ball.Flight with { Speed = .5f }, from: new Vector3(0, .05f, -distance), bounces: 5);
        match.Wait(2);
        Assert.Equal(reachesTheRope, match.Ground.ballOnboundaryLine);
    }

    /// <summary>
    /// Walks the tree depth first, so First gives the earliest part in tree order. It doesn't look
    /// inside a part that matches, so a T nested in another T isn't returned.
    /// </summary>
    private static IEnumerable<T> Parts<T>(SceneObject whole) where T : SceneObject =>
        whole is T part ? [part] : whole.Children.SelectMany(Parts<T>);
}
