/*
 * Checks how run outs, stumpings, balls on the stumps and appeals for leg before are judged, shown
 * and told. Nearly all tests play a HeadlessMatch: they write settings into statics, either after
 * the match is made or through its choose callback, then bowl and step on, mostly until
 * ground.report holds the result. The callback of each step forces the men into place again, since
 * the game goes on moving them, and collects what board, card and umpire show. StandShort places
 * two running batsmen, and HitThePads steers a ball onto the pads.
 */
using System.Numerics;

namespace Tests;

public sealed class AppealTests
{
    /// <summary>Both run; the ball comes back to the bowler while a man's bat is close to the crease.</summary>
    [Theory]
    [InlineData(false, 8.6f, true)]
    [InlineData(true, 8.6f, true)]
    [InlineData(true, 8.9f, false)]
    [InlineData(false, 8.9f, false, true)]
    [InlineData(false, 8.6f, false, false, true)]
    public void The_third_umpire_looks_at_close_run_outs(bool replays, float batZ, bool isOut, bool areByes = false, bool isWon = false)
    {
        using var match = new HeadlessMatch();
        // In the row with isWon the target is 1, and the run credited after the hit reaches it. So
        // the bat at 8.6, which is out in the first row, must be answered with not out.
        CONTROLLER.ActionReplayToggle = replays ? 1 : 0;
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (isWon ? 1 : 0, 1);
        var ground = match.Ground;
        var board = Scene.Current.Find("ThirdUmpireBoard")!.Get<ThirdUmpireBoard>()!;
        // Holds each verdict once. A board that changed its mind would leave two entries and fail
        // the comparison with the single expected one.
        var answers = new List<bool?>();
        var isWatched = false;
        // Not every hit leads to an appeal, so the direction turns by one with each ball until the
        // board answers. After 30 balls without an answer the list is empty and the test fails.
        for (var ball = 0; ball < 30 && answers.Count == 0; ball++)
        {
            match.Bowl();
            match.Hit(BallFlight.Arc(255 + ball, 16, 6, .8f, .5f));
            (ground.ballHitTheBall, ground.currentBallNoOfRuns) = (!areByes, 1);
            match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
            {
                // Before the contact the striker must be left alone to face the ball.
                if (ground.action == GroundAction.AfterContact)
                {
                    StandShort(ground, batZ);
                }
                Assert.False(board.Owner.On && ground.replayModeValue);
                Assert.False(CONTROLLER.runoutThirdUmpireAppeal && ground.GameModelScript.ScoreBoardScript.Owner.On, "The strip flashes up.");
                // Only pictures shown before the verdict count; a replay that follows it does not
                // make the umpire's look a watched one.
                isWatched |= ground.replayModeValue && answers.Count == 0;
                if (board.Owner.On && board.IsOut is { } answer && !answers.Contains(answer))
                {
                    answers.Add(answer);
                }
            });
        }

        Assert.Equal([isOut], answers);
        // The cheer must still be going on when a run out is reported, and must not have been
        // started for a man who is in.
        Assert.Equal(isOut, Clock.Now < ground.Celebrations.Cheered.Until);
        Assert.Equal(replays, isWatched);
        Assert.Equal(isOut ? WicketType.RunOut : WicketType.None, ground.report!.Wicket);
        // By that the match knows whether the batsmen have changed their ends.
        Assert.Equal(areByes, ((IMatchGround)ground).Facts.HasByes);
        Assert.False(board.Owner.On);
    }

    /// <summary>
    /// The first row is the plain stumping, and each other row changes what saves him: he is back
    /// at 9.3, he never stepped out, it is a no-ball or a free hit, or a wide has already won the
    /// match.
    /// </summary>
    [Theory]
    [InlineData(8.2f, true, WicketType.Stumped)]
    [InlineData(9.3f, true, WicketType.None)]
    [InlineData(8.2f, false, WicketType.None)]
    [InlineData(8.2f, true, WicketType.None, true)]
    [InlineData(8.2f, true, WicketType.None, false, true)]
    [InlineData(8.2f, true, WicketType.None, false, false, true)]
    public void A_striker_who_is_not_back_in_time_is_stumped(
        float strikerZ, bool stepsOut, int wicket, bool noBall = false, bool freeHit = false, bool isWonByWide = false)
    {
        using var match = new HeadlessMatch();
        CONTROLLER.BowlerType = 1;
        var ground = match.Ground;
        match.Bowl(new Vector3(-.6f, 0, 4), noBall: noBall);
        ground.lineFreeHit = freeHit;
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (isWonByWide ? 1 : 0, 1);
        match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
        {
            // Forces the wide only in the row that needs it; elsewhere the umpire's own judgement
            // stays. With a target of 1 the wide ends the chase before the stumping can count.
            ground.Umpiring.wideBall |= isWonByWide;
            ground.Batting.batsmanAnimation = stepsOut ? "StraightSlog" : "FrontFootDefense";
            // Written on each step, so whatever the game does with the striker in between, he is
            // at this z when the wicket is judged.
            ground.batsmanTransform.Position = ground.batsmanTransform.Position with { Z = strikerZ };
            Assert.True(ground.seenBall.IsInHand || ground.wicketKeeperStatus != KeeperStatus.LoopEnd, "The ball floats beside the gloves.");
        });

        Assert.Equal(wicket, ground.report!.Wicket);
        // The keeper breaks the wicket whenever the striker has stepped out, even if he is back in
        // time or it is a no-ball. Only the free hit keeps him from it.
        Assert.Equal(stepsOut && !freeHit, ground.wicketKeeperStatus == KeeperStatus.LoopEnd);
    }

    /// <summary>He would face that ball again.</summary>
    [Fact]
    public void Who_closes_the_window_before_the_third_umpire_has_spoken_is_out_all_the_same()
    {
        // Not held by "using", because the disposal is itself the step under test and the result
        // is read after it.
        var match = new HeadlessMatch(choose: static () => CONTROLLER.BowlerType = 1);
        var ground = match.Ground;
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.PlayUntil(() => Scene.Current.Find("ThirdUmpireBoard")!.Get<ThirdUmpireBoard>()!.Owner.On, withinSeconds: 30, eachStep: () =>
        {
            ground.Batting.batsmanAnimation = "StraightSlog";
            ground.batsmanTransform.Position = ground.batsmanTransform.Position with { Z = 8.2f };
        });
        // Proves that the report found below was made by the disposal and not before it.
        Assert.Null(ground.report);
        match.Dispose();

        Assert.Equal(WicketType.Stumped, ground.report?.Wicket);
    }

    [Fact]
    public void Commentators_tell_a_stumping_as_the_board_does()
    {
        using var match = new HeadlessMatch();
        CONTROLLER.BowlerType = 1;
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        var ground = match.Ground;
        match.Bowl(new Vector3(-.6f, 0, 4));
        // Stops as soon as the board has its answer, so the line must be lined up by then and not
        // only when the ball is scored.
        match.PlayUntil(() => Scene.Current.Find("ThirdUmpireBoard")!.Get<ThirdUmpireBoard>()!.IsOut is not null, withinSeconds: 30, eachStep: () =>
        {
            ground.Batting.batsmanAnimation = "StraightSlog";
            ground.batsmanTransform.Position = ground.batsmanTransform.Position with { Z = 8.2f };
        });

        Assert.Contains(sound.commentaryClips, line => line.StartsWith("stumping_success", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false, WicketType.Bowled)]
    [InlineData(true, WicketType.None)]
    public void Nobody_is_bowled_on_a_free_hit(bool freeHit, int wicket)
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.cameraType = 1);
        var ground = match.Ground;
        match.Bowl(new Vector3(0, 0, 7.5f));
        ground.lineFreeHit = freeHit;
        // Both stay null until the event is seen, and ??= then keeps the first value while later
        // steps pass.
        var (ball, stumps, seenAt, toldAt) = (Scene.Current.Find("Ball/Seen")!, ground.stump1, (float?)null, (float?)null);
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            // Moves the man aside. With the bat switched off as well, nothing stands between the
            // ball and the stumps.
            ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f);
            // Keeps the ball's z from the first step in which the stump no longer stands upright,
            // so stumps that fall too early or too late show up as a distance from their own z.
            seenAt ??= stumps.Get<Motion>()!.State == WicketClips.Upright ? null : ball.Position.Z;
            toldAt ??= ground.RunsWord == "NO RUN" ? Clock.Now : null;
        });

        // Both rows are noted as "bowled"; the free hit changes only the wicket that is reported.
        Assert.Equal(("bowled", wicket), (ground.Contact.savedSummary, ground.report!.Wicket));
        Assert.Equal(!freeHit, ground.mainUmpireAnimation.Owner.Get<Motion>()!.State.StartsWith("Out", StringComparison.Ordinal));
        Assert.Equal(stumps.Position.Z, seenAt!.Value, .1f);
        // Otherwise there is a moment to read that it brings nothing.
        Assert.Equal(freeHit, Clock.Now - toldAt > .5f);
        // Behind the bat the next ball would begin in the same view: bowler and stumps would hop to their places in it.
        Assert.Equal(freeHit ? LiveShot.Close : LiveShot.Pitch, ground.Director.Shot);
    }

    /// <summary>The ball strikes the pads in front of the middle stump, or beside them.</summary>
    /// <param name="turn">Metres by which it turns in from the off side on its way to the stumps.</param>
    [Theory]
    [InlineData(0, WicketType.Lbw, "Out", SpriteList.LBWSprite)]
    [InlineData(.175f, WicketType.None, "NotOut", SpriteList.NotOutSprite)]
    [InlineData(.4f, WicketType.None, "", null)]
    [InlineData(0, WicketType.None, "NoBall", SpriteList.NoBallSprite, true)]
    [InlineData(-.3f, WicketType.None, "NotOut", SpriteList.NotOutSprite, false, .3f, "OffDrive")]
    [InlineData(-.3f, WicketType.Lbw, "Out", SpriteList.LBWSprite, false, .3f, "WellLeftNormalHeight")]
    public void The_umpire_answers_an_appeal_for_leg_before(
        float line, int wicket, string signal, string? word, bool noBall = false, float turn = 0, string? stroke = null)
    {
        // In the last two rows the ball pitches at -.3, outside off, and turns by .3 to end at 0,
        // on the middle stump. The stroke alone decides: a man who plays at it is not out, one who
        // leaves it is out.
        using var match = new HeadlessMatch();
        string? told = null;

        var signals = HitThePads(match, line, noBall: noBall, turn: turn, eachStep: _ =>
        {
            match.Ground.Batting.shotPlayed = stroke ?? match.Ground.Batting.shotPlayed;
            // Asks on every step and keeps the first word that comes, so later ones cannot replace
            // it.
            told ??= AnimationManager.Take();
        });

        Assert.Equal((wicket, word), (match.Ground.report!.Wicket, told));
        // Every string starts with an empty one, so a row without a signal looks for "-" instead,
        // which must match no state.
        Assert.Equal(signal.Length > 0, signals.Any(state => state.StartsWith(signal.Length > 0 ? signal : "-", StringComparison.Ordinal)));
    }

    /// <summary>The word of a hat-trick comes with the score, and gives way to the first face.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 1.5f)]
    public void A_hat_trick_can_be_read_after_a_leg_before(int wicketsInARow, float seconds)
    {
        using var match = new HeadlessMatch();
        // Two wickets already in a row make this leg before the third.
        Sides.CurrentBowler.WicketsInBallCount = wicketsInARow;
        HitThePads(match, line: 0);

        // PlayUntil returns the seconds it took. Without a hat-trick the first face comes at once,
        // with one it waits 1.5 seconds.
        Assert.Equal(seconds, match.PlayUntil(() => match.Ground.Cutaways.IsOn), .05f);
    }

    /// <summary>The keeper, who stands up to the stumps, runs past the ball in the middle of his take.</summary>
    [Fact]
    public void A_spinner_goes_on_celebrating_a_leg_before_and_nobody_takes_the_ball()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.BowlerType = 1);
        HitThePads(match, line: 0);
        match.PlayUntil(() => match.Ground.Cutaways.IsOn);
        // Lets the cutaway run for a while, so that a take begun before it would have had time to
        // finish and put the ball into a hand.
        match.Wait(.5f);

        Assert.Equal(("JoyMeets", null), (match.Ground.fielder10Transform.Get<Motion>()!.State, match.Ground.Ball.Hand));
    }

    /// <summary>The next ball begins in the view of the last one: bowler and batsmen would hop to their places in it.</summary>
    [Fact]
    public void From_behind_the_bat_another_view_follows_a_ball_that_drops_dead_off_the_pads()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.cameraType = 1);
        // Even further from the middle stump than .4, for which the umpire gives no sign at all,
        // so no appeal interferes with the change of view.
        HitThePads(match, line: .6f);
        Assert.Equal((false, LiveShot.Ball), (match.Ground.Appeals.lbwAppeal, match.Ground.Director.Shot));
    }

    /// <summary>The pictures never call a ball in line that lands beside the strip.</summary>
    [Theory]
    [InlineData(.19f, "In line", true)]
    [InlineData(.21f, "Outside leg", false)]
    [InlineData(-.3f, "Outside off", true)]
    [InlineData(-.8f, "Wide of off", false)]
    public void An_appeal_is_explained_by_where_the_ball_pitched(float toLeg, string line, bool canBeOut)
    {
        // The leg side of a left-hander lies on the other side of the pitch, so the same spot seen
        // from his stance has the opposite sign and must get the same answer.
        foreach (var (hand, x) in new[] { ("right", toLeg), ("left", -toLeg) })
        {
            Assert.Equal((line, canBeOut), (LbwRule.Line(x, hand), LbwRule.IsInLine(x, hand)));
        }
    }

    /// <summary>Who is given not out was saved by something that the pictures tell.</summary>
    [Theory]
    [InlineData(-.38f, 12, 2)] // on the full, 18 cm beside the middle stump
    [InlineData(.19f, 6.5f, 0)] // swings past its spot, outside leg
    public void Pictures_of_an_appeal_agree_with_the_umpire(float x, float z, float swing)
    {
        using var match = new HeadlessMatch(seed: 5, playerBats: false);
        CONTROLLER.ActionReplayToggle = 1;
        var card = Scene.Current.Find("ReviewCard")!.Get<ReviewCard>()!;
        var isSaved = false;

        // The turn is worked out so that the ball ends .1 from the middle stump on the side where
        // it pitched: from -.38 it turns by .28 to -.1, from .19 by -.09 to .1. One of the three
        // texts on the card at any time is remembered as the reason that saves him.
        HitThePads(match, x, _ => isSaved |= Notice.Texts(card.Tree).Any(static text => text is "Outside leg" or "Outside off" or "Missing"),
            turn: .1f * MathF.Sign(x) - x, spotZ: z, swing: swing);

        // The rows name no verdict: it is enough that umpire and card agree, whichever way it
        // goes.
        Assert.Equal(match.Ground.report!.Wicket == WicketType.None, isSaved);
    }

    /// <summary>The pictures told where the ball before had pitched.</summary>
    [Fact]
    public void A_ball_that_meets_the_pads_as_it_lands_has_not_pitched()
    {
        using var match = new HeadlessMatch(playerBats: false, scene: static () => new ToesScene());
        // Who is given out asks for the pictures.
        Sides.BattingClub.noofDRSLeft = CONTROLLER.ActionReplayToggle = 1;
        // A mark left as if by an earlier ball. It must not turn up on the card for this one,
        // which never touches the ground before the pads.
        match.Ground.BallInPlay.pitchedX = 1;
        var card = Scene.Current.Find("ReviewCard")!.Get<ReviewCard>()!;
        var told = new HashSet<string>();

        match.Bowl(new Vector3(0, 0, 8.6f));
        // The card changes its texts as the pictures go on, so they are gathered over all steps.
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 90, eachStep: () => told.UnionWith(Notice.Texts(card.Tree)));

        Assert.Equal(WicketType.Lbw, match.Ground.report!.Wicket);
        // Shows that the card was really up; without this the missing "Pitching" would prove
        // nothing.
        Assert.Contains("Impact", told);
        Assert.DoesNotContain("Pitching", told);
    }

    /// <summary>The computer's batsman is given out and asks for a review. The commentators tell what came of it.</summary>
    [Theory]
    [InlineData(0, WicketType.Lbw, "DRS_Out", 0)]
    [InlineData(.167f, WicketType.None, "DRS_SorryNotOut", 1)]
    public void A_side_keeps_a_review_in_which_it_was_right(float line, int wicket, string signal, int left)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(seed: 5, playerBats: false);
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();
        // One review for each side, and replays switched on, so that a review can be both asked
        // for and watched.
        Sides.BattingClub.noofDRSLeft = Sides.UserClub.noofDRSLeft = CONTROLLER.ActionReplayToggle = 1;
        var (isWatched, isTold) = (false, false);
        // A line of commentary counts only if it begins while the umpire is giving his final
        // signal; talk before that tells nothing of the outcome.
        recorder.Began += sound => isTold |= sound.Contains("/Commentary/", StringComparison.Ordinal)
            && match.Ground.mainUmpireAnimation.Owner.Get<Motion>()!.State == signal;

        var signals = HitThePads(match, line, seen =>
        {
            isWatched |= match.Ground.replayModeValue;
            // He has played at it: whether bat or pads were first is looked at too.
            match.Ground.Batting.shotPlayed = match.Ground.ballStatus == BallStatus.OnPads ? "OffDrive" : match.Ground.Batting.shotPlayed;
            // The final signal must not have been seen while pictures still run, or the umpire
            // would give the answer away.
            Assert.False(match.Ground.replayModeValue && seen.Contains(signal));
            Assert.False(match.Ground.replayModeValue && match.Ground.replayCamera.FieldOfView > 90, "The camera stands in the batsman.");
        });

        Assert.True(isWatched && isTold);
        Assert.Contains(signal, signals);
        // A decision that stands costs the only review and leaves 0. At .167 the decision is
        // overturned and the 1 stays.
        Assert.Equal((wicket, left), (match.Ground.report!.Wicket, Sides.BattingClub.noofDRSLeft));
    }

    /// <returns>What the umpire signals until the ball is scored.</returns>
    private static HashSet<string> HitThePads(
        HeadlessMatch match, float line, Action<HashSet<string>>? eachStep = null, bool noBall = false, float turn = 0, float spotZ = 6.5f, float swing = 2)
    {
        // Bowls at a spot and steps until the report, with the striker moved so that the ball
        // meets his pads. The callback gets the set of signals seen so far, the current one
        // included, and may change the match before the next step.
        var ground = match.Ground;
        match.Bowl(new Vector3(line, 0, spotZ), swing: swing, noBall: noBall);
        // Sets where the ball would pass the stumps, .5 high: pitched at -.3 with a turn of .3 it
        // comes to 0.
        ground.ballSpotAtStump.Position = new Vector3(line + turn, 0, 10);
        ground.Bowling.ballHeightAtStump = .5f;
        var signals = new HashSet<string>();
        var pad = Scene.Current.Find("Batsman/FreeLeftShin/LeftLowerLeg")!;
        match.PlayUntil(() => ground.report is not null, withinSeconds: 90, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            if (ground.ballStatus == "bowling")
            {
                // The shift that brings the shin to the ball's line at z 9.1. It is worked out
                // anew on each step of the flight, because the ball moves sideways, and its height
                // is dropped so that the man stays on the ground.
                var way = new Vector3(match.Ball.X, 0, 9.1f) - pad.Position;
                ground.batsmanTransform.Position += way with { Y = 0 };
            }
            signals.Add(ground.mainUmpireAnimation.Owner.Get<Motion>()!.State);
            eachStep?.Invoke(signals);
        });
        // Guards the callers: a ball that missed the pads would otherwise let the tests that
        // expect no wicket pass for the wrong reason.
        Assert.Equal("onPads", ground.Contact.savedSummary);
        return signals;
    }

    /// <summary>
    /// Makes both men run and holds their bats equally far from the middle, the striker's at -batZ
    /// and the runner's at batZ, so either end offers the same close call.
    /// </summary>
    private static void StandShort(GroundPlay ground, float batZ)
    {
        ground.Running.takingRun = true;
        ground.strikerScript.status = ground.runnerScript.status = "run";
        Put(ground.batsmanTransform, ground.batEdgeGO, -batZ);
        Put(ground.runnerTransform, ground.runnerBatEdgeGO, batZ);
    }

    /// <summary>Puts a running man so that his bat, which he carries in front, reaches a place along the pitch.</summary>
    private static void Put(SceneObject man, SceneObject bat, float z)
    {
        var motion = man.Get<Motion>()!;
        // Called on every step, so the clip is started only if another one is on; otherwise the
        // run could begin again each time.
        if (motion.State != "WalkAndRun")
        {
            motion.Play("WalkAndRun");
        }
        // He is turned first, because the place of the bat read below depends on which way he
        // faces.
        man.Angles = new Vector3(0, z > 0 ? 0 : 180, 0);
        // Moves him by what the bat still lacks: with the man at 7.5, his bat at 8.3 and 8.6
        // wanted, he goes to 7.8.
        man.Position = new Vector3(1.5f, 0, man.Position.Z + z - bat.Position.Z);
    }

    private sealed class ToesScene : GroundScene
    {
        protected override GroundPlay MakeGround() => new ToesGround();
    }

    /// <summary>Every ball lands on the striker's toes.</summary>
    private sealed class ToesGround : GroundController
    {
        /// <summary>
        /// Names the shin as what the ball touches, and only when it lands; at other times it meets
        /// nothing, neither bat nor stumps.
        /// </summary>
        public override SceneObject? ChooseContact() => Ball.Lands ? Scene.Current.Find("Batsman/FreeLeftShin/LeftLowerLeg") : null;
    }
}
