/*
 * Tests running between the wickets, from the call through turning back and diving to the run that
 * is counted. Most tests begin with Hit, which bowls a ball and strikes it into the deep, and then
 * drive the match step by step until a state is reached. Runs are called directly or by key and
 * mouse. Where more time is needed than the fielders would leave, the ball is held anew at each
 * step, and ThrowTo stands in for a throw that is on its way. The keeper's end lies at positive Z,
 * the bowler's at negative Z, and the striker sets out from the keeper's end.
 */
using System.Numerics;

namespace Tests;

public sealed class RunningTests
{
    private static readonly BallFlight intoTheDeep = BallFlight.Arc(225, 14, 20, 2, .5f);

    [Fact]
    public void A_called_run_changes_the_ends_and_counts()
    {
        using var match = Hit();
        var (striker, runner) = (match.Ground.batsmanTransform, match.Ground.runnerTransform);

        match.Ground.Running.InitRun(true);
        var seconds = match.PlayUntil(() => match.Ground.currentBallNoOfRuns == 1);

        // The time for one run, on which the waits of other tests rest: halfway comes after
        // roughly 1.1 to 1.4 seconds.
        Assert.InRange(seconds, 2.2f, 2.9f);
        Assert.InRange(striker.Position.Z, -9, -7);
        Assert.InRange(runner.Position.Z, 7, 9);
        // The middle of the pitch is at X = 0, so a negative product means one man on either side
        // of it.
        Assert.True(striker.Position.X * runner.Position.X < 0, "They run on the same side of the pitch.");
    }

    /// <summary>Until a foot is home too. He crosses the line with longer steps than others, and each man has his own way to do it.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_tall_man_has_his_bat_down_where_it_alone_saves_him(int way)
    {
        using var match = Hit();
        var (ground, heights) = (match.Ground, new List<float>());
        var man = ground.runnerTransform.Get<Motion>()!;
        man.Owner.LocalScale = new Vector3(1.07f);
        var figure = (FigurePlayer)man.Player;
        // The manner is set before the run begins, so that the whole approach is run in it.
        figure.Manner = figure.Manner with { Phase = way };

        ground.Running.InitRun(true);
        // Ends with the first foot over the line. Until then the height of a point .8 down the bat
        // is noted whenever the bat is already home, the time in which nothing else saves him.
        match.PlayUntil(() => IsHome(ground.runnerLeftLegEdge) || IsHome(ground.runnerRightLegEdge), eachStep: () =>
            heights.AddRange(IsHome(ground.runnerBatEdgeGO) ? [man.Bone("Bat").ToWorld(new(0, -.8f, 0)).Y] : []));

        // Needed because a check of each height passes on an empty list. It also proves that the
        // bat gets home before the feet.
        Assert.NotEmpty(heights);
        Assert.All(heights, static height => Assert.InRange(height, 0, .18f));

        // The runner comes towards positive Z, so the sign needs no care here.
        static bool IsHome(SceneObject edge) => edge.Position.Z >= GroundPlay.creaseEdge;
    }

    [Theory]
    [InlineData(0, 9.1f, .5f, 10.2f)]
    [InlineData(.35f, 9.1f, -.5f, 10.1f)]
    [InlineData(-.3f, 9.1f, .1f, 10.4f)]
    [InlineData(1.2f, -9.1f, .8f, -10)]
    public void From_wherever_it_comes_a_throw_passes_a_batsman_at_home(float x, float z, float takerX, float takerZ)
    {
        var (home, taker) = (new Vector3(x, 0, z), new Vector3(takerX, 0, takerZ));
        for (var bearing = 0; bearing < 360; bearing += 5)
        {
            // Throwers stand on a circle of 40 m around the middle of the pitch, one at each 5
            // degrees.
            var thrower = GroundPlan.Direction(bearing) * 40;
            // Aside gives a signed distance along X: he steps sideways and keeps his distance from
            // the line.
            var place = home + Vector3.UnitX * RoomForThrow.Aside(home, taker, thrower);
            var way = Vector3.Normalize(taker - thrower);
            // From the nearest point of the throw to the batsman. The distance along the throw is
            // capped at the taker, because the ball flies no further: a batsman behind the taker
            // is measured from the taker himself.
            var beside = place - (thrower + way * Math.Min(Vector3.Dot(place - thrower, way), Vector3.Distance(taker, thrower)));

            Assert.True(beside.Length() > .5f, $"From {bearing} degrees the ball flies {beside.Length():0.00} m beside him.");
            Assert.True(Vector3.Distance(place, home) < 2.5f, $"For a throw from {bearing} degrees he walks away.");
        }
    }

    /// <summary>As in a pause, or while nothing is heard of the other player.</summary>
    [Fact]
    public void Nobody_gains_pace_while_the_game_stands_still()
    {
        // The two places must be equal to the last digit, so a standstill may not leave even a
        // trace in the pace.
        Assert.Equal(Run(halt: 0), Run(halt: 1));

        static Vector3 Run(float halt)
        {
            using var match = Hit();
            match.Ground.Running.InitRun(true);
            match.Wait(.2f);
            // He is stopped .2 seconds into the run, while he is still gaining pace, when a
            // mistake would show most.
            Clock.Scale = 0;
            match.Wait(halt);
            // The clock is static and must go again before the last second, or neither run would
            // get anywhere.
            Clock.Scale = 1;
            match.Wait(1);
            return match.Ground.runnerTransform.Position;
        }
    }

    [Theory]
    [InlineData(2.3f, 10.6f, 1, 0)]
    [InlineData(-3.2f, 12, -.5f, -1.5f)]
    [InlineData(-3.5f, -11, 0, 1.6f)]
    public void A_throw_passes_a_batsman_who_slows_down_behind_his_crease(float x, float z, float paceAcross, float paceAlong)
    {
        // The throw crosses from his side of the pitch to the other at 24 m/s: for X = 2.3 its
        // pace along X is -24.
        var (place, pace, throwsPace) = (new Vector3(x, 0, z), new Vector3(paceAcross, 0, paceAlong), new Vector3(-24 * MathF.Sign(x), 0, 1));
        for (var aside = -1f; aside <= 1; aside += .1f)
        {
            // It would be where he is after a second.
            var ball = place + pace - throwsPace + new Vector3(0, 1, aside);
            var way = RoomForThrow.AsHeSlowsDown(place, pace, ball, throwsPace);

            // The paces cancel out, so this asks for more than .5 between his step and the ball's
            // offset. With the ball .2 to one side at Z = 10.6, he may only go further back and
            // has to go more than .7.
            Assert.True(Math.Abs((place + pace + way - ball - throwsPace).Z) > .5f, $"The ball hits him {aside:0.0} m beside his way.");
            Assert.True(way.Z * z >= 0, "He goes back over his line.");
        }
    }

    /// <summary>His mouse has left the button before he lets go, and he clicks on where it was.</summary>
    [Fact]
    public void Whoever_calls_in_haste_gets_his_run()
    {
        using var match = Hit();
        match.Ground.Calls.EnableRun(true);
        match.Wait(.2f);
        // The place is read once, before the first click, and used for the five clicks. Single
        // also fails if the button isn't offered or is there twice.
        var (_, x, y) = InputScript.Offered.Single(static each => each.Control is CallButton { Word: "Run" });
        for (var click = 0; click < 5; click++)
        {
            // The button's height is counted from the opposite edge to the mouse's, hence the
            // subtraction.
            Devices.Move(x, App.Size.Y - y);
            Devices.Press();
            match.Wait(.1f);
            // The mouse moves 40 away before the release, so the press alone must be enough for
            // the call.
            Devices.Move(x, App.Size.Y - y - 40);
            Devices.Release();
            match.Wait(.15f);
        }
        match.PlayUntil(() => match.Ground.currentBallNoOfRuns == 1, withinSeconds: 3);
    }

    [Fact]
    public void Whoever_holds_his_key_before_the_bat_meets_the_ball_gets_one_run()
    {
        using var match = Hit();
        // Running is stopped and offered again so that the key is down a step before any run can
        // be called.
        match.Ground.Running.StopRunning();
        Devices.Press(Key.D);
        match.Step();
        match.Ground.Running.OfferRuns(way: 0);
        // Six seconds would be enough for two runs at about 2.5 each, so exactly one shows that
        // the held key isn't taken as a second call.
        var until = Clock.Now + 6;
        match.PlayUntil(() => Clock.Now > until, eachStep: () => match.Ground.Ball.Hold());

        Assert.Equal(1, match.Ground.currentBallNoOfRuns);
    }

    /// <summary>The bat stood still where it had met the ball.</summary>
    [Fact]
    public void Whoever_holds_his_key_before_the_bat_meets_the_ball_still_swings_through()
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(0, 0, 5));
        match.PlayUntil(() => match.Ball.Z > 0);
        // The stroke is chosen late, once the ball is past the middle of the pitch, and the key
        // goes down straight after it, before the bat can meet the ball.
        match.Ground.Batting.ShotSelected(isPower: true, GroundPlan.Segment(Batting.StraightBack), Batting.StraightBack);
        Devices.Press(Key.D);
        match.PlayUntil(() => match.Ground.Running.takingRun);

        // The toe of a bat that had stopped at the ball would be low. At 1.5 or more the swing has
        // gone on while the run begins.
        Assert.InRange(FieldOfPlay.At("Batsman/Bat/Toe").Position.Y, 1.5f, 3);
    }

    /// <summary>
    /// One run takes 2.2 to 2.9 seconds, so .6 lies before halfway and 1.9 after it.
    /// </summary>
    [Theory]
    [InlineData(.6f, 0)]
    [InlineData(1.9f, 1)]
    public void Only_before_halfway_can_a_run_be_called_off(float seconds, int runs)
    {
        using var match = Hit();
        match.Ground.Running.InitRun(true);
        match.Wait(seconds);
        Assert.Equal(runs == 0, match.Ground.Calls.Offered == Call.Cancel);
        // Called in both cases, even when it isn't offered: after halfway it must do nothing, and
        // the run is completed and counted.
        match.Ground.touchCancelRun();
        match.PlayUntil(() => match.Ground.runnerScript.status == "moveTowards", withinSeconds: 8);

        Assert.Equal(runs, match.Ground.currentBallNoOfRuns);
        // The striker began at positive Z, and is there again only if the run was called off.
        Assert.Equal(runs == 0, match.Ground.batsmanTransform.Position.Z > 0);
    }

    [Fact]
    public void After_a_run_that_was_called_off_the_next_call_counts()
    {
        using var match = Hit();
        match.Ground.Running.InitRun(true);
        match.Wait(.6f);
        match.Ground.touchCancelRun();
        // Waits until a run is offered again, as a call on the way back would be a different case.
        // Holding the ball keeps the play open meanwhile.
        match.PlayUntil(() => match.Ground.Calls.Offered == Call.Run, withinSeconds: 8, () => match.Ground.Ball.Hold());
        match.Ground.Running.InitRun(true);
        match.PlayUntil(() => match.Ground.currentBallNoOfRuns == 1, eachStep: () => match.Ground.Ball.Hold());
    }

    [Fact]
    public void The_next_run_begins_when_both_are_home()
    {
        using var match = Hit();
        var ground = match.Ground;
        // The call is repeated at each step, so the second run starts at the first moment the game
        // allows. The loop ends there, with one run counted and the runner off again.
        match.PlayUntil(() => ground.currentBallNoOfRuns == 1 && ground.runnerScript.status == "run", eachStep: () =>
        {
            ground.Ball.Hold();
            ground.Running.InitRun(true);
        });

        // They have taken their first step back.
        Assert.InRange(ground.batsmanTransform.Position.Z, -10, -7.7f);
        // After one run they have changed ends: the runner now sets out from positive Z, the
        // striker from negative Z.
        Assert.InRange(ground.runnerTransform.Position.Z, 7.7f, 10);
    }

    /// <summary>A run takes two and a half seconds, and a struck key counts for one.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_calls_early_for_the_next_run_holds_the_key_or_strikes_it_again(bool holds)
    {
        using var match = Hit();
        match.Ground.Running.InitRun(true);
        Play(seconds: 1.2f);
        // Struck at 1.2 seconds, a key counts until 2.2, too early for a run that ends at about
        // 2.5. Struck again at 1.9 it counts until 2.9, and a key held down needs no second
        // stroke.
        Devices.Press(Key.D);
        Play(seconds: .7f);
        if (!holds)
        {
            Devices.Release(Key.D);
            // A step between release and press lets the game see the key up, or the two strokes
            // would pass for one.
            match.Step();
            Devices.Press(Key.D);
            match.Step();
            Devices.Release(Key.D);
        }
        // Brings the total to 5.4 seconds: time for two runs, but not for a third under a key
        // still held.
        Play(seconds: 3.5f);
        Devices.Release(Key.D);

        Assert.Equal(2, match.Ground.currentBallNoOfRuns);

        // Lets game time pass with the ball held at each step, so that no fielder ends the play
        // before the runs are made.
        void Play(float seconds)
        {
            var until = Clock.Now + seconds;
            match.PlayUntil(() => Clock.Now > until, eachStep: () => match.Ground.Ball.Hold());
        }
    }

    [Fact]
    public void Its_key_calls_for_byes_too()
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.6f, 0, 4));
        // The ball has to be past the batsman before the keeper misses it, so that the runs are
        // byes.
        match.PlayUntil(() => match.Ball.Z > 12);
        match.Ground.Keeping.MissBall();
        Devices.Press(Key.D);
        // The key must bring the run itself, within half a second, as nothing else here calls for
        // one.
        match.PlayUntil(() => match.Ground.Running.takingRun, withinSeconds: .5f);
        Devices.Release(Key.D);
    }

    /// <summary>He stood where his run-up had brought him, and the batsman ran through him.</summary>
    [Theory]
    [InlineData("left")]
    [InlineData("right")]
    public void The_bowler_makes_way_for_a_bye(string hand)
    {
        // The bowler's place and the striker's path may depend on the hand, so both are played.
        using var match = new HeadlessMatch(choose: () => CONTROLLER.StrikerHand = hand);
        var ground = match.Ground;
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.PlayUntil(() => match.Ball.Z > 12);
        ground.Keeping.MissBall();
        ground.Running.InitRun(true);
        // Starts at the greatest value so that the first step replaces it.
        var nearest = float.MaxValue;
        match.PlayUntil(() => ground.currentBallNoOfRuns > 0, eachStep: () =>
            nearest = Math.Min(nearest, GroundPlan.Distance(SeenPlace(ground.fielder10Transform), SeenPlace(ground.batsmanTransform))));

        // Below .8 he would run through the bowler. The upper limit shows that they really came
        // past each other and the distance means something.
        Assert.InRange(nearest, .8f, 3);
    }

    [Fact]
    public void Nobody_runs_more_than_four()
    {
        // Calls go on at each step even after the fourth run, so the count must stop by itself and
        // not for want of a call.
        using var match = Hit();
        match.PlayUntil(
            () => !match.Ground.Running.canTakeRun && match.Ground.runnerScript.status == "moveTowards",
            withinSeconds: 20,
            () =>
            {
                match.Ground.Ball.Hold();
                match.Ground.Running.InitRun(true);
            });

        Assert.Equal(4, match.Ground.currentBallNoOfRuns);
    }

    /// <summary>A throw comes in to the keeper's end, or to the bowler's.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_dive_is_offered_to_who_runs_towards_the_throw_and_takes_him_home(int end)
    {
        using var match = Hit();
        var ground = match.Ground;
        // The runner is on his way to the keeper's end (1), the striker to the bowler's (2). Each
        // is measured with his own bat.
        var (man, bat) = end == 1 ? (ground.runnerTransform, ground.runnerBatEdgeGO) : (ground.batsmanTransform, ground.batEdgeGO);
        ground.Running.InitRun(true);
        // The throw is renewed at each step, since the match would otherwise move on from it.
        match.PlayUntil(() => ground.Calls.Offered == Call.Dive, eachStep: () => ThrowTo(ground, end));
        // The offer comes around halfway, within 1.2 m of the middle.
        Assert.InRange(Math.Abs(man.Position.Z), 0, 1.2f);

        // Held until the dive begins, which is well after the offer: the offer comes near the
        // middle, the dive 4.6 to 6.4 m from it.
        Devices.Press(Key.S);
        match.PlayUntil(() => ground.Running.runnerDiveToAvoidRunout, eachStep: () => ThrowTo(ground, end));
        Devices.Release(Key.S);
        var start = Math.Abs(man.Position.Z);
        match.PlayUntil(() => Math.Abs(bat.Position.Z) >= GroundPlay.creaseEdge, withinSeconds: .5f);
        match.Wait(1.5f);

        Assert.InRange(start, 4.6f, 6.4f);
        // He slides 3 to 4.2 m in all, so the bat is home within half a second while the body
        // comes to rest later.
        Assert.InRange(Math.Abs(man.Position.Z) - start, 3, 4.2f);
        Assert.NotEqual(Call.Dive, ground.Calls.Offered);
    }

    /// <summary>The throw has missed, and the next one comes when both are home again.</summary>
    [Fact]
    public void Who_dives_back_home_has_made_no_run()
    {
        using var match = Hit();
        var ground = match.Ground;
        ground.Running.InitRun(true);
        match.Wait(1.4f);
        ground.touchCancelRun();
        // Only asks for the dive. It begins when he is close enough to the end the throw goes to,
        // here the striker on his way back to the keeper's.
        ground.Running.InitTakeDive();
        match.PlayUntil(() => ground.Running.runnerDiveToAvoidRunout, eachStep: () => ThrowTo(ground, 1));
        match.Wait(1.5f);
        // Broken when both have had time to get home, so neither a wicket nor a run may come of
        // it.
        ground.Appeals.BreakWicket(ground.stump1, "keeper");

        Assert.Equal((false, 0), (ground.Appeals.isRunOut, ground.currentBallNoOfRuns));
    }

    /// <summary>His partner has the longer way, as after a run that was called off, and comes home just after the throw: the same run counted again.</summary>
    [Fact]
    public void The_run_of_who_dives_home_counts_once()
    {
        using var match = Hit();
        var ground = match.Ground;
        ground.Running.InitRun(true);
        match.PlayUntil(() => ground.Running.IsAnybodyRunning);
        // He runs towards positive Z, so taking off 1.5 m lengthens his way and leaves him short
        // when his partner is already home.
        ground.runnerTransform.Position -= new Vector3(0, 0, 1.5f);
        ground.Running.InitTakeDive();
        match.PlayUntil(() => ground.Running.runnerDiveToAvoidRunout, eachStep: () => ThrowTo(ground, 2));
        // The wicket is broken as soon as the diver's bat is over the line, which already earns
        // the run. The partner's arrival afterwards must not add another.
        match.PlayUntil(() => Math.Abs(ground.batEdgeGO.Position.Z) >= GroundPlay.creaseEdge);
        ground.Appeals.BreakWicket(ground.stump2, "bowler");
        match.PlayUntil(() => ground.report is not null);

        Assert.Equal((WicketType.None, 1), (ground.report!.Wicket, ground.report.Runs));
    }

    /// <summary>The keeper has let the ball through, a throw at the stumps has missed, and who fetches it sees everybody at home.</summary>
    [Fact]
    public void Who_has_dived_home_has_his_bye_though_nobody_throws_again()
    {
        using var match = new HeadlessMatch();
        var ground = match.Ground;
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.PlayUntil(() => match.Ball.Z > 12);
        ground.Keeping.MissBall();
        ground.Running.InitRun(true);
        // Asked for at the start of the run and kept until he nears the bowler's end.
        ground.Running.InitTakeDive();
        match.PlayUntil(() => ground.Running.runnerDiveToAvoidRunout, eachStep: () => ThrowTo(ground, 2));
        match.Wait(1);
        // Puts the ball in play as a throw that has missed and sends a fielder after it, so that
        // the play ends without another throw.
        ground.Throwing.isDirectHitMissed = true;
        ground.Ball.Launch(BallFlight.Arc(0, 12, 10, 1, .5f), BallStatus.Throw, new Vector3(2, .5f, -9), 1);
        ground.Throwing.fielderBackupForOverThrow();
        match.PlayUntil(() => ground.report is not null, withinSeconds: 30);

        // The keeper missed it and no bat touched it, so the run stands among the extras.
        Assert.Equal(1, ground.report!.Extras);
    }

    /// <summary>He lies there, and his partner would run to him alone. In a second run each keeps the state of the other's way.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_runs_on_after_a_dive_in_the_second_run(bool isSentBack)
    {
        using var match = Hit();
        var ground = match.Ground;
        // Stops at the beginning of the second run, with the ends changed and one run counted.
        match.PlayUntil(() => ground.currentBallNoOfRuns == 1 && ground.runnerScript.status == "run", eachStep: CallAgain);
        if (isSentBack)
        {
            // One second is still before halfway, so the second run can be called off.
            var late = Clock.Now + 1;
            match.PlayUntil(() => Clock.Now > late, eachStep: () => ground.Ball.Hold());
            ground.touchCancelRun();
        }
        ground.Running.InitTakeDive();
        match.PlayUntil(() => ground.Running.runnerDiveToAvoidRunout, eachStep: () => ThrowTo(ground, 1));
        // With neither end selected the throw is over, so it can't be what keeps them from
        // running.
        ground.Throwing.PrimaryDiveSelector = 0;
        match.PlayUntil(() => !ground.Running.IsAnybodyRunning);
        var until = Clock.Now + 6;
        // For six seconds a run is called first and checked afterwards at each step, so a run that
        // did start would be seen at once.
        match.PlayUntil(() => Clock.Now > until, eachStep: () =>
        {
            CallAgain();
            Assert.False(ground.Running.IsAnybodyRunning || ground.Calls.Offered == Call.Run);
        });

        void CallAgain()
        {
            ground.Ball.Hold();
            ground.Running.InitRun(true);
        }
    }

    /// <summary>Else a run called as the throw arrives would be made without risk. A dive is not offered either: it would save nobody.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Who_has_only_just_set_off_when_a_wicket_is_broken_comes_back(int runs)
    {
        using var match = Hit();
        var ground = match.Ground;
        // Stops at the first step of the first run or of the second, while both are barely out of
        // their ground.
        match.PlayUntil(() => ground.currentBallNoOfRuns == runs && ground.runnerScript.status == "run", eachStep: () =>
        {
            ground.Ball.Hold();
            ground.Running.InitRun(true);
        });
        // The throw is marked as going to the bowler's end, so the setting for a dive is there and
        // the checks below aren't met for lack of a throw.
        ground.Throwing.PrimaryDiveSelector = 2;
        ground.Appeals.BreakWicket(ground.stump2, "bowler");
        match.PlayUntil(() => ground.report is not null, eachStep: () =>
        {
            Assert.NotEqual(Call.Dive, ground.Calls.Offered);
            // Asked for at each step although it isn't offered: the request alone must not start a
            // dive either.
            ground.Running.InitTakeDive();
        });

        Assert.Equal((WicketType.None, runs), (ground.report!.Wicket, ground.report.Runs));
        // Without a run the striker is back behind the keeper's end line. With one he has come
        // back to the bowler's end, where Z is negative.
        Assert.Equal(runs == 0, ground.batsmanTransform.Position.Z > GroundPlay.creaseEdge);
    }

    /// <summary>They are about to cross, each on his side of the pitch, and who broke the wicket stands aside.</summary>
    [Theory]
    [InlineData("keeper", "runner")]
    [InlineData("bowler", "batsman")]
    public void Who_is_nearer_to_the_broken_wicket_is_run_out(string by, string man)
    {
        // The men are placed by hand only .2 m apart along the pitch: at .1 the runner is nearer
        // to the keeper's stumps, at -.1 the batsman to the bowler's.
        using var match = Hit();
        var ground = match.Ground;
        (ground.Running.takingRun, ground.Appeals.runOutMadeBy) = (true, by);
        (ground.batsmanTransform.Position, ground.runnerTransform.Position) = (new(1.5f, 0, -.1f), new(-1.5f, 0, .1f));
        (ground.wicketKeeperTransform.Position, ground.fielder10Transform.Position) = (new(1, 0, 10), new(-1, 0, -10));

        Assert.True(ground.Appeals.isBatsmanRunOut());
        Assert.Equal(man, ground.Appeals.scanThePlayer);
    }

    /// <summary>The no-ball itself counts one.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void Nobody_runs_on_once_the_match_is_won_off_a_no_ball(int needed, int runs)
    {
        using var match = Hit();
        var ground = match.Ground;
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, ground.overStepBall) = (1, needed, true);
        // Needing 1, the no-ball has already won the match and no run may count. Needing 2, one
        // run does it and the constant calls must not bring a second.
        match.PlayUntil(() => ground.BallEnd.isDead, eachStep: () => ground.Running.InitRun(true));

        Assert.Equal(runs, ground.currentBallNoOfRuns);
    }

    [Fact]
    public void Who_does_not_run_is_seen_behind_his_line_as_the_ball_comes_back()
    {
        using var match = Hit();
        match.PlayUntil(() => match.Ground.RunsWord.Length > 0, withinSeconds: 20);

        Assert.Equal("NO RUN", match.Ground.RunsWord);
        foreach (var man in new[] { match.Ground.batsmanTransform, match.Ground.runnerTransform })
        {
            // Measured where the figure is seen, because it can stand apart from the object that
            // carries it.
            Assert.InRange(Math.Abs(SeenPlace(man).Z), GroundPlay.creaseEdge, 9.8f);
        }
    }

    /// <summary>It flashed up for three pictures as the next ball came.</summary>
    [Fact]
    public void No_run_can_be_read_of_a_ball_that_the_keeper_takes()
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.PlayUntil(() => match.Ground.RunsWord == "NO RUN");

        // The time from the word to the end of the ball is the time to read it: at least half a
        // second, but no long wait.
        Assert.InRange(match.PlayUntil(() => match.Ground.report is not null), .5f, 1.5f);
    }

    /// <summary>
    /// The first place of the figure's pose is relative to the man, so it is turned into a place on
    /// the ground. The man must have a Motion.
    /// </summary>
    private static Vector3 SeenPlace(SceneObject man) => man.ToWorld(man.Get<Motion>()!.Player.PoseOf(0).Place);

    /// <summary>
    /// Sets up a throw to end 1 (keeper's) or 2 (bowler's): the end is selected, the keeper waits
    /// to collect, and the ball hangs 8 m to the side, level with the middle of the pitch. It lasts
    /// for the moment only, so callers repeat it at each step.
    /// </summary>
    private static void ThrowTo(GroundPlay ground, int end)
    {
        (ground.Throwing.PrimaryDiveSelector, ground.wicketKeeperStatus) = (end, KeeperStatus.WaitToCollect);
        ground.ballTransform.Position = new(8, 1, 0);
        ground.Ball.Hold();
    }

    /// <summary>
    /// Bowls, strikes the ball and takes one step, so that the stroke is already at work when a
    /// test makes its first call. The caller owns the match and has to dispose of it.
    /// </summary>
    private static HeadlessMatch Hit()
    {
        var match = new HeadlessMatch();
        match.Bowl();
        match.Hit(intoTheDeep);
        match.Step();
        return match;
    }
}
