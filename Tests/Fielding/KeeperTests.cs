/*
 * Checks the wicketkeeper: when he is shown, which take he chooses, where he stands, and how a
 * ball that he gets or misses is scored. The rules of reach, take, stance and stumping are called
 * directly with numbers. The rest plays matches without a window, where a test bowls, may change
 * the state of the ball or the keeper, and steps on until a report or a status is there. Edge sets
 * up a ball that flies off the bat towards him. MissingScene supplies a ground on which no contact
 * with the ball is ever chosen, so that a miss is certain.
 */
using System.Numerics;

namespace Tests;

public sealed class KeeperTests
{
    /// <summary>
    /// The ball flies towards higher Z, so he stands behind the stumps, a little to the side; the
    /// cases of KeeperReach are measured from here.
    /// </summary>
    private static readonly Vector3 keeper = new(-.45f, 0, 18.5f);

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void He_hides_nothing_from_behind_the_batsman_until_the_ball_is_played(int cameraType, bool isSeenThrough)
    {
        using var match = new HeadlessMatch();
        (CONTROLLER.cameraType, CONTROLLER.BowlerType) = (cameraType, 1);
        var keeper = match.Ground.wicketKeeperTransform.Get<FigureView>()!;

        match.Bowl(new Vector3(-.6f, 0, 4));
        Assert.Equal(isSeenThrough, !keeper.Enabled);

        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
        // Once the ball has its report he must be visible again with either camera.
        Assert.True(keeper.Enabled);

        // Nor does he flash up as everybody is back for the next ball.
        match.Ground.After(0, match.Ground.GameModelScript.BowlNextBall);
        // The next ball is asked for without delay, and he must be hidden again by the time the
        // camera zooms to the bowler, not later.
        match.PlayUntil(() => match.Ground.action == GroundAction.ZoomToBowler);
        Assert.Equal(isSeenThrough, !keeper.Enabled);
    }

    /// <summary>He goes to the bowler to congratulate him, and is looked at himself before some balls.</summary>
    [Fact]
    public void Also_from_behind_the_batsman_he_is_seen_where_another_camera_films()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.cameraType = 1);
        match.Bowl(new Vector3(0, 0, 8.3f));
        // He is hidden while the main camera looks from behind him, so the test waits for another
        // camera before it looks.
        match.PlayUntil(() => match.Ground.Cutaways.IsOn);
        match.Wait(.5f);
        Assert.True(match.Ground.wicketKeeperTransform.Get<FigureView>()!.Enabled);
    }

    /// <summary>He was just looked at himself, and would fill the picture until the countdown to play is over.</summary>
    [Fact]
    public void Who_comes_back_to_a_match_behind_the_batsman_looks_past_the_keeper_at_once()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.cameraType = 1);
        Sides.BattingClub.currentMatchBalls = 1;
        match.Ground.BowlNextBall("user", "computer");
        match.Ground.StartBowling();
        // The pause must fall into the close view of the keeper, where he is visible; that is the
        // state from which he has to vanish.
        match.PlayUntil(() => match.Ground.ultraMotionCamera.Enabled);
        match.Ground.GameModelScript.Pause.GamePaused(true);
        match.Wait(.1f);
        Devices.Press();
        match.Wait(.1f);
        // A Delta of 0 shows that the countdown still holds the clock. The main camera must be
        // back and the keeper hidden already, without waiting for game time to go on.
        Assert.Equal((0, true), (Clock.Delta, match.Ground.mainCamera.Enabled));
        Assert.False(match.Ground.wicketKeeperTransform.Get<FigureView>()!.Enabled);
    }

    /// <summary>He would appear out of nothing beside the batsman.</summary>
    [Fact]
    public void From_behind_the_batsman_he_comes_into_the_picture_with_a_cut()
    {
        using var match = new HeadlessMatch(choose: static () => (CONTROLLER.cameraType, CONTROLLER.BowlerType) = (1, 1));
        var (keeper, camera) = (match.Ground.wicketKeeperTransform.Get<FigureView>()!, match.Ground.mainCamera.Owner);
        match.Bowl(new Vector3(-.5f, 0, 5));
        var (before, way) = (camera.Position, 0f);
        // The right side is worked out with the old place, so way is how far the camera went in
        // the last step looked at.
        match.PlayUntil(() => keeper.Enabled, eachStep: () => (before, way) = (camera.Position, Vector3.Distance(before, camera.Position)));

        // At least 2 in a single step is a cut; a camera that glides would stay far below that.
        Assert.InRange(way, 2, 20);
        // Z above 0 means that he is in front of the camera, and X must lie between the edges of
        // the window.
        Assert.True(match.Ground.mainCamera.OnScreen(match.Ground.wicketKeeperTransform.Position) is { Z: > 0, X: > 0, Y: > 0 } at && at.X < App.Size.X);
    }

    /// <summary>He would stand alone where an over is drawn, and beside a batsman who is seen from near.</summary>
    [Fact]
    public void He_keeps_out_of_charts_and_scenes_that_do_not_want_him()
    {
        using var match = new HeadlessMatch();
        match.Step();
        match.Ground.Formations.TurnOffSkins(true);
        match.Wait(.1f);
        Assert.DoesNotContain(match.Ground.Everybody, static each => each.Get<Visual>()!.Enabled);

        // The skins are turned on again first, so that it is the scene that hides him in the
        // second half. He is put close to the striker's stumps, where he would be in the picture.
        match.Ground.Formations.TurnOffSkins(false);
        match.Ground.wicketKeeperTransform.Position = new Vector3(.3f, 0, 10.5f);
        Scene.Current.Find("CutScenes")!.Get<ScenePlay>()!.Stage.Play(Stagings.Of("GenericBatsman"), static () => { });
        match.Wait(.1f);
        Assert.False(match.Ground.wicketKeeperTransform.Get<Visual>()!.Enabled);
    }

    /// <summary>Wherever the throw has led him.</summary>
    [Theory]
    [InlineData(0, .5f, "StumpingNew0")]
    [InlineData(.6f, .3f, "StumpingNew1")]
    [InlineData(-.55f, -.1f, "Stumping1")]
    public void His_gloves_are_at_the_bails_when_the_wicket_breaks(float x, float z, string clip)
    {
        // The three offsets from the stumps stand for places to which a throw has led him. Each
        // goes with its own clip, and the hands have to make up for the offset.
        using var match = new HeadlessMatch();
        match.Step();
        // The ground is parked so that play does not move him while the clip runs.
        match.Ground.Park();
        var (body, stumps) = (match.Ground.wicketKeeperTransform, match.Ground.stump1.Position);
        body.Position = stumps + new Vector3(x, 0, z);
        body.LookAt(stumps);
        var motion = body.Get<Motion>()!;
        motion.Play(clip);

        // The mark in the clip is the moment at which the wicket breaks, and the hands are
        // measured there.
        match.PlayUntil(() => motion.Passed("StumpingCurve"), withinSeconds: 3);
        motion.Player.PoseOf(0);
        var missed = ((FigurePlayer)motion.Player).Missed;
        // The larger of the two misses counts, so both hands must be within .03.
        Assert.InRange(Math.Max(missed.X, missed.Y), 0, .03f);
    }

    /// <summary>He takes it in both gloves before, and for a fast bowler he has come from far back.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void After_a_throw_he_has_the_ball_at_the_stumps_as_the_bails_come_off(int bowlerType)
    {
        using var match = new HeadlessMatch(seed: 3);
        (CONTROLLER.BowlerType, CONTROLLER.ActionReplayToggle) = (bowlerType, 0);
        var (ground, apart) = (match.Ground, new List<float>());
        for (var ball = 0; ball < 10; ball++)
        {
            var isBroken = false;
            match.Bowl();
            match.Hit(BallFlight.Arc(Dice.Real(0, 360), Dice.Real(8, 20), Dice.Real(3, 12), Dice.Real(.5f, 1), .5f));
            match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
            {
                // While a run is allowed, one starts with a chance of 1 in 40 in each step. That
                // brings throws to the stumps at many different moments.
                if (ground.Running.canTakeRun && Dice.Below(0, 40) == 0)
                {
                    ground.Running.InitRun(true);
                }
                // The distance is taken once a ball, in the first step of the appeal; stances in
                // front of the stumps are left out.
                if (!isBroken && ground.wicketKeeperStatus == KeeperStatus.RunOutAppeal && !ground.KeeperAtStumps.keeperStance.IsInFront)
                {
                    isBroken = true;
                    apart.Add(GroundPlan.Distance(ground.seenBall.Place, ground.stump1.Position));
                }
            });
        }
        // The count is tested first, as Max throws on an empty list. More than three appeals must
        // have come up in the ten balls.
        Assert.True(apart.Count > 3 && apart.Max() < .12f, string.Join(" ", apart));
    }

    [Theory]
    [InlineData(90, -.45f, 0, "Left")]
    [InlineData(90, .3f, .75f, "Left")]
    [InlineData(90, -1.2f, .75f, "Right")]
    [InlineData(80, -.45f, 1.7f, "Left")]
    [InlineData(102, -.45f, 2.04f, "Right")]
    public void He_sees_beforehand_how_far_beside_him_a_ball_passes(float angle, float ballX, float aside, string side)
    {
        // An angle of 90 runs straight along Z, and the distance is square to the line of the
        // ball. From 8.7 to 18.5 there are 9.8, so 10 degrees off give 9.8 times the sine of 10,
        // or 1.70, within his reach of 1.75; 12 degrees give 2.04, beyond it.
        var reach = KeeperReach.Of(keeper, new Vector3(ballX, .05f, 8.7f), new BallFlight(angle, 20, 9, 1, 180, 180));

        Assert.Equal(aside, reach.Aside, .01f);
        Assert.Equal(aside <= 1.75f, reach.IsWithinReach);
        // A ball that comes straight at him has no side worth checking. Otherwise a line at higher
        // X than his own is on his left.
        if (aside > 0)
        {
            Assert.Equal(side, reach.Side);
        }
    }

    /// <summary>He steps into the line while the ball is in the air.</summary>
    [Fact]
    public void He_seldom_throws_himself_at_a_ball_that_nobody_plays()
    {
        using var match = new HeadlessMatch(seed: 5);
        var takes = new List<string>();
        for (var ball = 0; ball < 30; ball++)
        {
            CONTROLLER.BowlerType = ball % 3;
            match.Bowl(pace: 1 + ball % 10);
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            takes.Add(match.Ground.wicketKeeperAnimationClip);
        }

        // The name of the clip is empty if he made no take. At least 20 of the 30 balls need one,
        // or the small number of dives would mean little.
        Assert.InRange(takes.Count(take => take.Length > 0), 20, 30);
        Assert.InRange(takes.Count(KeeperTake.IsDive), 0, 3);
    }

    /// <summary>Otherwise he waited at the stumps for a throw, and nobody ended a ball that bowled the batsman.</summary>
    [Theory]
    [InlineData(.2f)]
    [InlineData(2.1f)]
    public void On_his_way_after_a_miss_he_turns_back_for_the_next_ball(float seconds)
    {
        using var match = new HeadlessMatch(seed: 5);
        do
        {
            match.Bowl();
            // Waiting also ends with a report, which means that he did not miss; then the next
            // ball is bowled until one gets past him.
            match.PlayUntil(() => match.Ground.wicketKeeperStatus == KeeperStatus.CatchMissed || match.Ground.report is not null, withinSeconds: 60);
        }
        while (match.Ground.report is not null);
        // The two waits reach two different points of his way, an early and a later one.
        match.Wait(seconds);

        match.Ground.ResetAll();
        // His place is read after the reset and must not change in the three seconds that follow.
        // A movement left over from the miss would carry him off.
        var place = match.Ground.wicketKeeperTransform.Position;
        match.Wait(3);

        Assert.Equal(place, match.Ground.wicketKeeperTransform.Position);
        Assert.Equal(KeeperStatus.None, match.Ground.wicketKeeperStatus);
    }

    /// <summary>
    /// The values sit close to where the take changes: at height 1 he still catches at the hip with
    /// the ball .18 aside, and to the left with .2. From 1 aside on he dives, and the height
    /// decides which dive it is.
    /// </summary>
    [Theory]
    [InlineData(.1f, .1f, "LowCatch")]
    [InlineData(.17f, 1, "HipCatch")]
    [InlineData(.18f, 1, "HipCatch")]
    [InlineData(.2f, 1, "LeftCatch_High")]
    [InlineData(1, .2f, "SlipLeftLowDiveCatch")]
    [InlineData(1.5f, .7f, "SlipLeftMedDiveCatch")]
    [InlineData(1.75f, 1.5f, "DiveLeft")]
    [InlineData(1.6f, 2.5f, "extremeLeftDive")]
    public void His_take_suits_height_and_reach(float aside, float height, string clip) =>
        Assert.Equal(clip, KeeperTake.For(new KeeperReach(aside, height, "Left")));

    /// <summary>
    /// Both halves must agree: the stroke has to lead him out, and bat and feet have to be short. A
    /// MidOnSlog is out with the front foot at 8 but not at 8.9, while a StraightSlog is out at 8.9
    /// too.
    /// </summary>
    [Theory]
    [InlineData("OffDrive", 8, 9, .5f, false)]
    [InlineData("MidOnSlog", 8.9f, 8, 1, false)]
    [InlineData("MidOnSlog", 8, 8.5f, 1, true)]
    [InlineData("StraightSlog", 8.9f, 8.5f, 1, true)]
    public void Only_a_striker_who_steps_out_can_be_stumped(string stroke, float frontFoot, float batZ, float batHeight, bool isOut) =>
        Assert.Equal(isOut, StumpingRule.Invites(stroke, frontFoot) && StumpingRule.IsOut(new Vector3(0, batHeight, batZ), 8, 8.5f));

    /// <summary>
    /// The crease lies between 8.85 and 8.87. At 8.87 a bat at height .01 saves him and one at .1
    /// does not, as it is in the air; a foot at 8.87 saves him wherever the bat is.
    /// </summary>
    [Theory]
    [InlineData(8.85f, .01f, 8, true)]
    [InlineData(8.87f, .01f, 8, false)]
    [InlineData(8.87f, .1f, 8, true)]
    [InlineData(8, 1, 8.87f, false)]
    public void Bat_or_foot_behind_the_crease_saves_him(float batZ, float batHeight, float foot, bool isOut) =>
        Assert.Equal(isOut, StumpingRule.IsOut(new Vector3(0, batHeight, batZ), 8, foot));

    [Fact]
    public void At_the_stumps_he_stands_on_nobodys_toes()
    {
        using var match = new HeadlessMatch();
        var special = new List<int>();
        for (var i = 0; i < 500; i++)
        {
            var angle = Dice.Real(0, 360);
            // A draw without a usable stance is replaced by a place at distance 1, which passes
            // the check. The angle is drawn anew each time, and the second argument alternates.
            var place = KeeperStance.Draw(angle, i % 2 == 0, special) is { Variant: > 0 } stance ? stance.Place(angle, i % 2 == 0) : Vector3.UnitX;
            // Half a metre is the least distance to the stumps; .499 leaves room for rounding.
            Assert.InRange(place.Length(), .499f, 1.6f);
        }
    }

    [Theory]
    [InlineData(-.6f, false, 1, 0)]
    [InlineData(-.6f, true, 0, 1)]
    [InlineData(-1.3f, false, 0, 1)]
    public void A_ball_that_he_takes_is_a_dot_a_no_ball_or_a_wide(float spotX, bool noBall, int legal, int extras)
    {
        using var match = new HeadlessMatch();
        // With a spot at -.6 the ball is legal, at -1.3 it is a wide, which brings one extra.
        match.Bowl(new Vector3(spotX, 0, 4), swing: 2);
        if (noBall)
        {
            match.Ground.Bowling.BowlNoBall();
        }
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 90);

        Assert.Equal((legal == 1, 0, extras), (match.Ground.report!.IsLegal, match.Ground.report.Runs, match.Ground.report.Extras));
        // The status shows that he did take the ball, so the extra is not a bye.
        Assert.Equal(KeeperStatus.CatchEnd, match.Ground.wicketKeeperStatus);
    }

    /// <summary>A thin edge flies to him; on a free hit it counts for nothing, and past him it runs on.</summary>
    [Theory]
    [InlineData(false, 0, WicketType.CaughtBehind)]
    [InlineData(true, 0, WicketType.None)]
    [InlineData(false, 4, WicketType.None)]
    public void An_edge_into_his_gloves_is_out(bool freeHit, float aside, int wicket)
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        Edge(match, aside);
        // This is set after Edge has bowled the ball and before the catch, so it applies to this
        // very ball.
        ground.lineFreeHit = freeHit;
        match.PlayUntil(() => ground.report is not null, withinSeconds: 90);

        Assert.Equal(wicket, ground.report!.Wicket);
        // He misses just where he stands 4 aside. Even then there are no extras, since the ball
        // came off the bat.
        Assert.Equal(aside > 0, ground.Keeping.isKeeperMissActionIntiated);
        Assert.Equal(0, ground.report.Extras);
    }

    /// <summary>They set off as the ball left the bat, and are home before the umpire has raised his finger.</summary>
    [Fact]
    public void A_run_off_an_edge_that_he_catches_does_not_count()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        Edge(match, aside: 0);
        // The run starts while the edge is still in the air, and the test waits until the runner
        // has come to a halt, when the run would otherwise be counted.
        ground.Running.InitRun(true);
        match.PlayUntil(() => ground.runnerScript.status == BatsmanStatus.ComeToHalt);

        Assert.Equal(("wicket", 0), (ground.ballResult, ground.currentBallNoOfRuns));
    }

    /// <summary>Where a side has reviews left, an edge is in doubt, and the pictures decide, whoever asked for them.</summary>
    [Theory]
    [InlineData(true, WicketType.CaughtBehind)]
    [InlineData(false, WicketType.None)]
    public void Pictures_tell_whether_a_ball_touched_the_bat(bool touches, int wicket)
    {
        // The scene without contacts makes sure that the bat never touches the ball by itself; the
        // edge comes from Edge alone.
        using var match = new HeadlessMatch(playerBats: false, choose: () => CONTROLLER.ActionReplayToggle = 1, scene: () => new MissingScene());
        var (ground, reviews) = (match.Ground, CONTROLLER.TeamList);
        var watched = 0;
        // Not every ball is reviewed, so up to 100 are bowled until three have been watched.
        for (var ball = 0; ball < 100 && watched < 3; ball++)
        {
            // Both sides get their one review back before each ball, otherwise they would run out
            // and the sum below would be wrong.
            reviews[0].noofDRSLeft = reviews[1].noofDRSLeft = 1;
            if (touches)
            {
                Edge(match, aside: 0);
            }
            else
            {
                match.Bowl(new Vector3(-.3f, 0, 4));
            }
            var (isWatched, isLost) = (false, false);
            match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
            {
                if (ground.ballStatus == "bowling")
                {
                    // A stroke is named while the ball is on its way, so that the batsman counts
                    // as having played at it although there is no contact.
                    ground.Batting.shotPlayed = "StraightDrive";
                }
                // Both flags keep what was seen in any step, as replay and signal are over before
                // the report is there.
                isWatched |= ground.replayModeValue;
                isLost |= ground.mainUmpireAnimation.Owner.Get<Motion>()!.State is "DRS_Out" or "DRS_NotOut";
            });

            // The two reviews add up to 2, and to 1 if the umpire was seen to give a signal that
            // costs one.
            Assert.Equal(isLost ? 1 : 2, reviews[0].noofDRSLeft + reviews[1].noofDRSLeft);
            if (isWatched)
            {
                Assert.Equal(wicket, ground.report!.Wicket);
                watched++;
            }
        }
        Assert.Equal(3, watched);
    }

    [Theory]
    [InlineData(3)]
    [InlineData(-3)]
    public void Past_him_the_ball_brings_byes(float aside)
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.6f, 0, 4));
        // He is moved three metres aside once the ball is bowled, so he has no time to get back
        // into its line.
        match.Ground.wicketKeeperTransform.Position += new Vector3(aside, 0, 0);
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 90);

        Assert.True(match.Ground.Keeping.isKeeperMissActionIntiated);
        // The ball touched no bat and ran on, so its four are extras and not runs, and the ball is
        // legal.
        Assert.Equal((true, 0, 4), (match.Ground.report!.IsLegal, match.Ground.report.Runs, match.Ground.report.Extras));
    }

    /// <summary>No bat does that, but another machine may tell it.</summary>
    [Fact]
    public void An_edge_that_flies_square_does_not_carry_him_away()
    {
        using var match = new HeadlessMatch();
        Edge(match, aside: 0, angle: 0);
        match.Wait(.3f);

        // He starts at -.45 and may follow the ball a little, but must not run after it to the
        // side.
        Assert.InRange(match.Ground.KeeperSeen.Place.X, -3, 3);
    }

    /// <summary>The ball flies off the edge to the keeper, or beside him.</summary>
    private static void Edge(HeadlessMatch match, float aside, float angle = 97)
    {
        var ground = match.Ground;
        match.Bowl(new Vector3(-.5f, 0, 4));
        match.Hit(BallFlight.Arc(angle, 22, 19, 1.9f, .5f));
        // A movement that is still running would pull him away from the place that is set next, so
        // it is stopped first.
        ground.wicketKeeperTransform.StopTweens();
        ground.wicketKeeperTransform.Position = new Vector3(-.45f + aside, 0, 18.5f);
        (ground.edgeCatch, ground.Keeping.wicketKeeperIsActive, ground.wicketKeeperStatus) = (true, true, "");
        // With no active fielders left, nobody else goes for the ball, and the outcome depends on
        // the keeper.
        ground.Fielding.activeFielderNumber.Clear();
    }

    /// <summary>Neither bat nor pads are ever in the way of the ball.</summary>
    private sealed class MissingScene : GroundScene
    {
        protected override GroundPlay MakeGround() => new MissingGround();
    }

    private sealed class MissingGround : GroundController
    {
        /// <summary>
        /// No point of contact means that the delivery goes on as if nobody stood there.
        /// </summary>
        public override SceneObject? ChooseContact() => null;
    }
}
