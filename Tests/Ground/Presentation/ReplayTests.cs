/*
 * Plays balls in a headless match, has them shown again and measures what the viewer gets to see.
 * Most tests bowl, wait for a report or for a replay that the game starts itself, call ShowReplay
 * if none is running, and play on to the moment that matters. There they project places through
 * the current camera or compare distances on the ground. Whether there are replays hangs on the
 * static CONTROLLER.ActionReplayToggle, so a test sets it before it bowls. Where more balls
 * follow, resetReplayValues comes between a replay and the next one.
 */
using System.Numerics;

namespace Tests;

public sealed class ReplayTests
{
    [Fact]
    public void A_replay_shows_the_same_ball_and_hands_back_to_play()
    {
        CONTROLLER.ActionReplayToggle = 1;
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.4f, 0, 4));
        var live = Path(match, () => match.Ball.Z > 10);

        match.Ground.Playback.ShowReplay();
        match.PlayUntil(() => match.Ground.replayCamera.Enabled && !match.Ground.mainCamera.Enabled);
        // The live ball ended beyond 10 m, so the path must not be recorded until the replay has
        // taken the ball back to the start. Otherwise it could be done at its first look.
        match.PlayUntil(() => match.Ball.Z < 2);
        var shown = Path(match, () => match.Ball.Z > 8.9f);
        // Compares the whole metres 3 to 7. Both paths keep one place per metre, perhaps from
        // different moments within it, hence the .8 m allowed.
        foreach (var (z, place) in live.Where(step => step.Key is > 2 and < 8))
        {
            Assert.True(Vector3.Distance(place, shown[z]) < .8f, $"{place} was shown as {shown[z]}");
        }

        // Playback has to be reset before the next ball; after that the main camera must be on
        // again and replay mode off.
        match.Ground.Playback.resetReplayValues();
        match.Bowl();
        Assert.True(match.Ground.mainCamera.Enabled && !match.Ground.replayModeValue);
    }

    /// <summary>The pads stopped it; the replay lets it fly on to the plane of the stumps, with nobody in the way.</summary>
    [Fact]
    public void The_replay_of_an_appeal_shows_whether_the_ball_would_have_hit()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        var ground = match.Ground;
        // Moves the batsman 5 cm across with each ball until his pads are hit in such a way that
        // there is an appeal.
        for (var across = -.5f; !ground.Appeals.lbwAppeal; across += .05f)
        {
            match.Bowl(new Vector3(0, 0, 6));
            // The bat is switched off and the batsman put back in each step, as the game would
            // otherwise move him or let him play the ball.
            match.PlayUntil(() => ground.ballStatus != "bowling" || match.Ball.Z > 10, eachStep: () =>
            {
                (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
                ground.batsmanTransform.Position = new Vector3(across, 0, 8.9f);
            });
            // Ends the search with a failure if no place from -.5 to 1 brings an appeal, rather
            // than bowling for ever.
            Assert.InRange(across, -1, 1);
        }

        match.PlayUntil(() => ground.replayModeValue && match.Ball.Z > 9.9f, withinSeconds: 20);
        // Gives the ball time for the last tenth of a metre, so that it can be measured at 10, the
        // plane of the stumps.
        match.Wait(.2f);

        Assert.Equal(10, match.Ball.Z, .05f);
        Assert.Equal(ground.ballSpotAtStump.Position.X, match.Ball.X, .05f);
        Assert.False(ground.batsmanTransform.Get<FigureView>()!.Enabled);
    }

    /// <summary>Where none is shown, the third umpire's board comes at once.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(1, "3rd Umpire Replay")]
    public void The_third_umpires_replay_is_only_told_of_where_there_are_replays(int replays, string told)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = replays);
        match.Step();
        var model = match.Ground.GameModelScript;
        model.Replays.GameIsOnStumpingReplay();
        Assert.Equal(told, model.Caption.ActionReplayTxt.Value);
        // Without this the run-out call could pass on the words that the stumping call left
        // behind.
        model.Caption.Clear();
        model.Replays.GameIsOnThirdUmpireRunoutReplay();
        Assert.Equal((told, replays == 1), (model.Caption.ActionReplayTxt.Value, CONTROLLER.ReplayShowing));
    }

    /// <summary>The ball is on the tape only as far as it had got then, and no tap would end it.</summary>
    [Fact]
    public void Who_switches_replays_off_as_the_bowler_waits_sees_no_more_of_them()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        match.Bowl();
        CONTROLLER.ActionReplayToggle = 0;
        // The umpire is asked directly, with no delay, after the switch has gone from 1 to 0
        // between the bowling and the question.
        match.Ground.Run(match.Ground.ThirdUmpire.AskThirdUmpire(isOut: false, seconds: 0));
        match.Wait(.1f);
        Assert.False(match.Ground.replayModeValue);
    }

    [Fact]
    public void A_tap_ends_a_replay()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        match.Bowl();
        match.PlayUntil(() => match.Ground.report is not null);
        match.Ground.GameModelScript.Replays.callForReplay();
        // Waits for the opening wipe to end as well, so the first tap falls right at the start of
        // the replay.
        match.PlayUntil(() => match.Ground.replayModeValue && !match.Ground.Wipe.transitionStart);

        Tap();
        Assert.True(CONTROLLER.ReplayShowing, "He has not seen it yet.");
        Assert.Equal(["ACTION REPLAY", Sponsor.Replays.Name, "TAP TO CONTINUE"], Told());
        // The same tap that was ignored a moment ago must work after half a second.
        match.Wait(.5f);
        Tap();
        Assert.False(CONTROLLER.ReplayShowing);
        match.Wait(.2f);
        // It would stay until the wipe is over, and no tap would answer it.
        Assert.Empty(Told());

        IEnumerable<string> Told() => Notice.Texts(match.Ground.GameModelScript.Caption.Tree);

        void Tap()
        {
            // Press and release get a step each, so the game sees the button go down and come up
            // again.
            Devices.Press();
            match.Step();
            Devices.Release();
            match.Step();
        }
    }

    [Fact]
    public void Who_closes_the_window_during_a_replay_keeps_the_run_that_it_holds_back()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        match.Bowl();
        match.Ground.BallEnd.ReportAfterReplay(new BallReport(Runs: 1));
        match.PlayUntil(() => match.Ground.replayModeValue);
        // The run is not reported while the replay is on. Minimising must then deliver it without
        // the replay having to finish.
        Assert.Null(match.Ground.report);

        match.Minimise();

        Assert.Equal(1, match.Ground.report?.Runs);
    }

    [Fact]
    public void Nobody_hides_whether_a_batsman_is_over_the_line_as_the_bails_come_off()
    {
        using var match = new HeadlessMatch(seed: 3, choose: () => CONTROLLER.ActionReplayToggle = 1);
        var ground = match.Ground;
        // Counts run-out appeals, not balls: a ball without one adds 0 and is tried again with the
        // same hand. The flag is read at the end of a pass, before the next reset.
        for (var wickets = 0; wickets < 12; wickets += ground.Appeals.fielderAppealForRunOut ? 1 : 0)
        {
            ground.Playback.resetReplayValues();
            // They run on either side of the bowler, who waits before his stumps.
            CONTROLLER.StrikerHand = wickets % 2 == 0 ? "left" : "right";
            match.Bowl();
            match.Hit(BallFlight.Arc(Dice.Real(200, 340), Dice.Real(18, 28), Dice.Real(10, 25), Dice.Real(.5f, 1), .5f));
            // Asks for a run in every step, so the batsmen keep running and run-outs come about.
            match.PlayUntil(() => ground.report is not null || ground.replayModeValue, withinSeconds: 90, () => ground.Running.InitRun(ground.Running.canTakeRun));
            if (!ground.Appeals.fielderAppealForRunOut)
            {
                continue;
            }
            if (!ground.replayModeValue)
            {
                ground.Playback.ShowReplay();
            }
            // Goes on until the tape has passed the moment of the bails, which is when the line
            // must be in sight.
            match.PlayUntil(() => ground.replayModeValue && ground.Tape.Now > ground.Tape.Bails);

            var (eye, runner) = (Camera.Current!, ground.Appeals.scanThePlayer == "batsman" ? ground.batsmanTransform : ground.runnerTransform);
            // The point on the crease level with the runner: his X is kept, and CopySign takes the
            // crease at his own end, so a Z of -8 gives the negative one.
            var line = runner.Position with { Z = MathF.CopySign(GroundPlay.creaseEdge, runner.Position.Z) };
            var way = GroundPlan.Distance(eye.Owner.Position, line);
            // A man is in the way if going from camera to line by way of him is less than 2 cm
            // longer. Over 20 m, someone halfway and .3 m aside adds about 1 cm and hides it; at
            // .5 m he adds 2.5 cm and does not. Men whom the camera leaves out do not count.
            Assert.DoesNotContain(
                ground.Everybody.Except([.. eye.Without, runner]).Select(ground.SeenPlace),
                man => GroundPlan.Distance(man, eye.Owner.Position) + GroundPlan.Distance(man, line) < way + .02f);
        }
    }

    [Fact]
    public void No_replay_is_longer_than_it_is_worth()
    {
        using var match = new HeadlessMatch(seed: 4, playerBats: false, () => CONTROLLER.ActionReplayToggle = 1);
        for (var ball = 0; ball < 25; ball++)
        {
            // Goes through bowler types 0 to 3 in turn. Balls 3, 13 and 23 are the no-balls, which
            // may take 14 s instead of 12.
            CONTROLLER.BowlerType = ball % 4;
            // A no-ball shows the foot first.
            var (isNoBall, most) = ball % 10 == 3 ? (true, 14) : (false, 12);
            match.Bowl(noBall: isNoBall);
            match.PlayUntil(() => match.Ground.report is not null || match.Ground.replayModeValue, withinSeconds: 60);
            if (!match.Ground.replayModeValue)
            {
                match.Ground.Playback.ShowReplay();
            }
            match.PlayUntil(() => match.Ground.replayModeValue && !match.Ground.Wipe.transitionStart);
            var steps = 0;
            // Measures from the end of the opening wipe to the start of the closing one by
            // counting steps. The lower limit of 1 s catches a replay that is over as soon as it
            // starts.
            match.PlayUntil(() => match.Ground.Wipe.transitionStart, withinSeconds: 60, () => steps++);
            Assert.True(steps * Clock.Step > 1 && steps * Clock.Step < most, $"{steps * Clock.Step} s for {match.Ground.report}, {match.Ground.Contact.savedSummary}");
            match.Ground.Playback.resetReplayValues();
        }
    }

    [Theory]
    [InlineData("right", 200)]
    [InlineData("right", 320)]
    [InlineData("left", 250)]
    public void The_stroke_is_shown_again_large_and_from_where_the_striker_looks(string hand, float angle)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        var ground = match.Ground;
        CONTROLLER.StrikerHand = hand;
        match.Bowl();
        match.Hit(BallFlight.Arc(angle, 45, 55, 14, .5f));
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60);

        ground.Playback.ShowReplay();
        // The slow clock picks out the slowed part of the replay, and Z over 8 the time when the
        // ball is near the striker.
        match.PlayUntil(() => ground.replayModeValue && Clock.Scale < .1f && match.Ball.Z > 8);

        var (eye, striker, head) = (Camera.Current!, ground.batsmanTransform, ground.batsmanTransform.Get<Motion>()!.Bone("Head"));
        var (top, foot, ball) = (eye.OnScreen(head.Position), eye.OnScreen(striker.Position), eye.OnScreen(match.Ball));
        // He must fill 40 to 90 percent of the picture's height from foot to head. Screen Y grows
        // upwards here, so the head has the larger value.
        Assert.InRange((top.Y - foot.Y) / App.Size.Y, .4f, .9f);
        Assert.True(ball.X > 0 && ball.X < App.Size.X && ball.Y > 0 && ball.Y < App.Size.Y, $"The ball is at {ball}.");
        // Compares the way from head to camera with the way he faces: 1 is straight in front of
        // him, 0 is side on. Over .3 keeps the camera within about 73 degrees of his gaze.
        Assert.True(Vector3.Dot(Vector3.Normalize(eye.Owner.Position - head.Position), head.ToWorld(Vector3.UnitZ) - head.Position) > .3f);
        var way = GroundPlan.Distance(eye.Owner.Position, striker.Position);
        // Whoever stands on the straight line between camera and striker adds next to nothing to
        // its length, and 2 cm is the limit. Those the camera leaves out are let off.
        var hidden = ground.fielderTransform[1..].Concat([ground.mainUmpireTransform, ground.runnerTransform]).Except(eye.Without)
            .Where(man => GroundPlan.Distance(man.Position, eye.Owner.Position) + GroundPlan.Distance(man.Position, striker.Position) < way + .02f);
        Assert.Empty(hidden);
    }

    /// <summary>Half a keeper, who stands up to the stumps for a spinner, stood at the edge for three seconds.</summary>
    [Theory]
    [InlineData("right")]
    [InlineData("left")]
    public void The_edge_of_the_picture_cuts_nobody_beside_a_striker_who_is_shown_again(string hand)
    {
        using var match = new HeadlessMatch(choose: () => (CONTROLLER.ActionReplayToggle, CONTROLLER.StrikerHand, CONTROLLER.BowlerType) = (1, hand, 1));
        var ground = match.Ground;
        // Six strokes, from 30 to 330 degrees, since the direction of the hit may change where the
        // camera stands.
        for (var angle = 30; angle < 360; angle += 60)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 8);
            match.Hit(BallFlight.Arc(angle, 45, 55, 14, .5f));
            match.PlayUntil(() => ground.report is not null, withinSeconds: 60);
            ground.Playback.ShowReplay();
            match.PlayUntil(() => ground.replayModeValue && ground.Playback.Director.View == ReplayView.Stroke && Clock.Scale < .1f);

            var (eye, keeper) = (Camera.Current!, ground.wicketKeeperTransform);
            // The first value is his middle, a metre up; the second is his height on the screen
            // from feet to 1.8 m, which serves as the measure for his width.
            var (at, man) = (eye.OnScreen(keeper.Position + Vector3.UnitY), eye.OnScreen(keeper.Position + Vector3.UnitY * 1.8f).Y - eye.OnScreen(keeper.Position).Y);
            // His middle must be further from both side edges than .15 of his height, inside or
            // outside the picture. If he is 400 pixels tall, that is 60: at X = 30 he is cut, at X
            // = -100 he is wholly out of sight.
            Assert.True(eye.Without.Contains(keeper) || MathF.Min(MathF.Abs(at.X), MathF.Abs(at.X - App.Size.X)) > man * .15f, $"{angle}: he is at {at}.");
            ground.Playback.resetReplayValues();
        }
    }

    [Fact]
    public void Bat_and_ball_are_seen_together_when_they_meet()
    {
        using var match = new HeadlessMatch(seed: 4, playerBats: false, () => CONTROLLER.ActionReplayToggle = 1);
        // Only balls that met the bat are counted, so the loop goes on bowling until six of those
        // have been shown.
        for (var hits = 0; hits < 6;)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ground.report is not null || match.Ground.replayModeValue, withinSeconds: 60);
            if (match.Ground.ballHitTheBall)
            {
                if (!match.Ground.replayModeValue)
                {
                    match.Ground.Playback.ShowReplay();
                }
                match.PlayUntil(() => match.Ground.replayModeValue && !match.Ground.Wipe.transitionStart);
                var touching = 0;
                // Counts the steps in which the ball is seen within 15 cm of the blade; together
                // they must last more than .15 s.
                match.PlayUntil(() => match.Ground.Wipe.transitionStart, withinSeconds: 60, () => touching += FromTheBlade() < .15f ? 1 : 0);
                Assert.True(touching * Clock.Step > .15f, $"{match.Ground.Batting.batsmanAnimation}: {touching * Clock.Step} s");
                hits++;
            }
            match.Ground.Playback.resetReplayValues();
        }
    }

    [Theory]
    [InlineData("right", 0)]
    [InlineData("left", 0)]
    [InlineData("right", 1)]
    [InlineData("left", 1)]
    public void Every_picture_of_an_edge_shows_the_ball_at_the_bat(string hand, int bowlerType)
    {
        using var match = new HeadlessMatch(seed: 4, playerBats: false, () =>
            (CONTROLLER.ActionReplayToggle, CONTROLLER.StrikerHand, CONTROLLER.BowlerType) = (1, hand, bowlerType));
        var ground = match.Ground;
        // Bowls until a ball touches the bat, as there is no edge to show without it. The game's
        // own replay is reset each time, so that the one below starts with the review flags set.
        do
        {
            match.Bowl();
            match.PlayUntil(() => ground.report is not null || ground.replayModeValue, withinSeconds: 60);
            ground.Playback.resetReplayValues();
        }
        while (!ground.ballHitTheBall);
        (ground.Reviews.savedUltraEdgeAppeal, ground.Reviews.isUltraEdgeOut) = (true, true);

        ground.Playback.ShowReplay();
        match.PlayUntil(() => ground.Playback.Director.View == ReplayView.Edge);
        var first = match.Ball;
        // One step apart, the ball may move less than 5 cm. A larger move would mean that the
        // picture opened on a place the tape then jumps away from.
        match.Step();
        Assert.True(Vector3.Distance(first, match.Ball) < .05f, $"The ball leaps from {first} to {match.Ball}.");
        match.PlayUntil(() => FromTheBlade() < .1f, withinSeconds: 3);

        Assert.Equal(2, ground.replayCamera.Beside.Count);
        // The main replay camera and the two beside it are all held to the same limits.
        Assert.All([ground.replayCamera, .. ground.replayCamera.Beside], static eye =>
        {
            // Measured from the centre of the screen in screen heights, on both axes. On 1600 by
            // 900, a ball at (890, 360) is at (.1, -.1). Z over 0 means it is in front of the
            // camera. The static lambda cannot capture ground, hence GroundPlay.Live.
            var at = (eye.OnScreen(GroundPlay.Live!.ballSeen.Position) - new Vector3(App.Size / 2, 0)) / App.Size.Y;
            Assert.True(at is { X: > -.25f and < .25f, Y: > -.2f and < .3f, Z: > 0 }, $"The ball is at {at}.");
        });
    }

    /// <summary>A camera close by waits for the ball and for who runs after it. With nobody there, it is the striker who is seen.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_four_is_shown_again_with_somebody_in_the_picture(bool isChased)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 1);
        match.Bowl();
        // Directions from near the striker to the fielders more than 45 m out, sorted so that
        // neighbours in the list are neighbours on the field.
        var bearings = match.Ground.fielderTransform[1..11].Where(static man => GroundPlan.FromCentre(man.Position) > 45)
            .Select(static man => GroundPlan.Bearing(new(.1f, 0, 8.8f), man.Position)).Order().ToArray();
        // Finds the widest gap between two neighbours, the last being followed by the first.
        // Bearings of 20, 100 and 300 have gaps of 80, 200 and 80, so it starts at 100 and is 200
        // wide.
        var (from, gap) = bearings.Index().Select(each => (each.Item, Gap: (bearings[(each.Index + 1) % bearings.Length] - each.Item + 360) % 360)).MaxBy(static each => each.Gap);
        // For a chase the ball goes 9 degrees past the fielder at the start of the gap, otherwise
        // through its middle: 109 or 200 degrees in that example.
        match.Hit(BallFlight.Arc(from + (isChased ? 9 : gap / 2), 45, 55, 14, .5f));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60, () =>
        {
            // Around the rope the nearest fielder is put at 95 percent of the ball's distance from
            // the centre, so the tape is sure to hold a chaser close to it.
            if (isChased && GroundPlan.FromCentre(match.Ball) is > Boundary.Rope - 2 and < Boundary.Rope + 1)
            {
                // He has all but reached it.
                match.Ground.fielderTransform[1..11].MinBy(man => GroundPlan.Distance(man.Position, match.Ball))!.Position = match.Ball with { Y = 0 } * .95f;
            }
        });
        // The rest means nothing unless the hit really went for four, neither stopped nor a six.
        Assert.Equal(4, match.Ground.report!.Runs);

        match.Ground.Playback.ShowReplay();
        match.PlayUntil(() => match.Ground.replayModeValue && GroundPlan.FromCentre(match.Ball) > Boundary.Rope - .5f);
        var subject = isChased ? match.Ball : match.Ground.batsmanTransform.Position + Vector3.UnitY;
        // Both axes are divided by the width, so the top edge lies at height over width, not at 1.
        var at = Camera.Current!.OnScreen(subject) / App.Size.X;
        Assert.True(at is { X: > 0 and < 1, Y: > 0, Z: > 0 } && at.Y < App.Size.Y / App.Size.X, $"It is at {at}.");
        // A metre at the subject must take up at least a fifth of the picture's height; being
        // somewhere in a wide view is not enough.
        Assert.InRange((Camera.Current.OnScreen(subject + Vector3.UnitY).Y - Camera.Current.OnScreen(subject).Y) / App.Size.Y, .2f, 1);
    }

    /// <summary>Metres from the ball to the middle of the blade, both as they are seen.</summary>
    private static float FromTheBlade()
    {
        var (ball, middle) = (Scene.Current.Find("Ball/Seen")!.Position, Scene.Current.Find("Batsman/Bat/Middle")!.Position);
        var half = Scene.Current.Find("Batsman/Bat/Toe")!.Position - middle;
        // Nearest point on the blade, which reaches as far above the middle as the toe lies below
        // it. The clamp stops at its ends: with a half of .3 m and a ball .45 m along it, the
        // share 1.5 becomes 1 and the distance is .15 m.
        return Vector3.Distance(ball, middle + half * Math.Clamp(Vector3.Dot(ball - middle, half) / half.LengthSquared(), -1, 1));
    }

    /// <summary>Where the ball was at each metre of the pitch.</summary>
    private static Dictionary<int, Vector3> Path(HeadlessMatch match, Func<bool> done)
    {
        var path = new Dictionary<int, Vector3>();
        match.PlayUntil(() =>
        {
            // Recorded inside the condition, so the last place is kept too. Floor makes 3.7 metre
            // 3 and -.4 metre -1; a later place in the same metre replaces the earlier one.
            path[(int)MathF.Floor(match.Ball.Z)] = match.Ball;
            return done();
        });
        return path;
    }
}
