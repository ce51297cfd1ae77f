using System.Numerics;

namespace Tests;

public sealed class CameraTests
{
    /// <summary>Balls hit all round the ground, low and high, with each camera setting.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_picture_holds_the_ball_or_who_hits_catches_or_throws_it(int setting, bool playerBats)
    {
        using var match = new HeadlessMatch(seed: 3, playerBats, () => CONTROLLER.cameraType = setting);
        var (steps, lost, worst) = (0, 0, "");
        for (var ball = 0; ball < 36; ball++)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            var (angle, isLofted) = (ball * 10 + Dice.Real(0, 10), ball % 3 == 0);
            match.Ground.Batting.powerShot = isLofted;
            match.Hit(isLofted ? BallFlight.Arc(angle, 26, Dice.Real(40, 110), Dice.Real(7, 15), .5f) : BallFlight.Down(angle, Dice.Real(12, 27), 4, .5f));
            var before = lost;
            match.PlayUntil(() => match.Ground.report is not null || match.Ground.Umpiring.isUmpireInAction, withinSeconds: 40, () =>
            {
                steps++;
                var isStroke = match.Ground.Director.Shot is LiveShot.Pitch;
                Assert.False(Clock.Now - match.Ground.ballHitWithBatTime < .39f && match.Ground.Director.Shot != LiveShot.Pitch, "The picture changes while the bat swings.");
                lost += IsInPicture(match.Ball) || IsHisPicture(match.Ground) || (isStroke && IsInPicture(match.Ground.batsmanTransform.Position + Vector3.UnitY)) ? 0 : 1;
                Assert.Null(WhoIsInTheWay(match.Ground));
            });
            worst += lost > before ? $"{angle:0}{(isLofted ? " lofted" : "")}: {lost - before}; " : "";
        }
        Assert.True(lost < steps / 100, $"Lost in {lost} of {steps} steps: {worst}");
    }

    /// <summary>Seen from behind the bowler and then from behind the bat, low or high.</summary>
    [Fact]
    public void What_was_hit_to_the_left_of_the_picture_goes_on_to_the_left()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        for (var angle = 5; angle < 360; angle += 30)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(angle % 20 == 5 ? BallFlight.Down(angle, 24, 4, .5f) : BallFlight.Arc(angle, 26, 60, 9, .5f));
            match.PlayUntil(() => match.Ground.Director.Shot is LiveShot.Ball or LiveShot.Chase or LiveShot.Shoulder);
            var (way, ahead) = (GroundPlan.Direction(angle), match.Ball - match.Ground.mainCamera.Owner.Position);
            Assert.True(MathF.Sign(way.X * ahead.Z - way.Z * ahead.X) == MathF.Sign(way.X), $"A stroke at {angle} degrees changes sides.");
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40);
        }
    }

    /// <summary>The striker alone was sharp, and whoever faced the ball saw a haze let it go.</summary>
    [Fact]
    public void From_behind_the_bat_the_bowler_is_sharp_too()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.cameraType = 1);
        match.Bowl(eachStep: () =>
        {
            var lens = match.Ground.mainCamera;
            Assert.InRange(lens.Focus ?? 0, GroundPlan.Distance(lens.Owner.Position, match.Ground.fielder10Transform.Position) - .5f, 60);
        });
    }

    /// <summary>The viewer sees the whole stroke, and then at once where the ball went.</summary>
    [Fact]
    public void The_picture_stands_still_for_the_stroke_and_then_has_the_ball()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        for (var angle = 5; angle < 360; angle += 30)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(angle, 24, 4, .5f));
            var (hitAt, eye) = (Clock.Now, match.Ground.mainCamera.Owner.Angles);
            match.PlayUntil(() => Clock.Now > hitAt + .8f || match.Ground.Holding.ballCollected, eachStep: () =>
            {
                Assert.True(Clock.Now > hitAt + .39f || Vector3.Distance(eye, match.Ground.mainCamera.Owner.Angles) < .05f, $"A stroke at {angle} degrees is left after {Clock.Now - hitAt:0.00} s.");
                Assert.True(Clock.Now < hitAt + .5f || IsInPicture(match.Ball), $"A stroke at {angle} degrees has left the picture after {Clock.Now - hitAt:0.00} s.");
            });
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40);
        }
    }

    /// <summary>As the picture cuts to it, whether he runs or not.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(1, true)]
    public void No_chase_begins_with_the_strikers_head_alone(int setting, bool runs)
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true, () => CONTROLLER.cameraType = setting);
        var chases = 0;
        for (var angle = 5; angle < 360; angle += 30)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(angle, 24, 4, .5f));
            match.Ground.Running.InitRun(runs);
            var steps = 0;
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () =>
            {
                if (match.Ground.Director.Shot == LiveShot.Chase && steps++ * Clock.Step < .1f)
                {
                    var striker = match.Ground.batsmanTransform.Position;
                    var isHeadAlone = !Camera.Current!.Without.Contains(match.Ground.batsmanTransform) && IsInPicture(striker + Vector3.UnitY * 1.7f) && !IsInPicture(striker + Vector3.UnitY * .5f);
                    Assert.False(isHeadAlone, $"A stroke at {angle} degrees, {steps} steps after the cut.");
                }
            });
            chases += steps > 0 ? 1 : 0;
        }
        Assert.InRange(chases, setting == 0 ? 1 : 4, 12);
    }

    /// <summary>Without the lawn nobody can tell how far it goes, and without the roofs how high.</summary>
    [Fact]
    public void A_six_comes_down_between_the_lawn_below_it_and_the_roofs()
    {
        using var match = new HeadlessMatch(seed: 3);
        for (var angle = 0; angle < 360; angle += 30)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Arc(angle, 28, 105, 14, .5f));
            match.PlayUntil(() => match.Ground.ballProjectileAngle > BallArc.Top);
            match.Wait(.9f);
            var lawn = match.Ground.ballCatchingSpotTransform.Position with { Y = 0 };
            Assert.True(IsInPicture(Vector3.Normalize(lawn) * 95 + Vector3.UnitY * 35), $"{angle}: the highest roof is not in the picture.");
            lawn *= (Boundary.Rope - 3) / GroundPlan.FromCentre(lawn);
            match.PlayUntil(() => match.Ground.Director.Shot == LiveShot.Close, eachStep: () =>
            {
                var way = Enumerable.Range(0, 10).Select(part => Vector3.Lerp(match.Ball, lawn, part / 9f) with { Y = 0 }).Where(place => GroundPlan.FromCentre(place) < Boundary.Rope - 2);
                Assert.True(match.Ground.Director.Shot == LiveShot.Close || (IsInPicture(match.Ball) && way.Any(IsInPicture)), $"{angle}: the ball is at {Camera.Current!.OnScreen(match.Ball)}, the last lawn at {Camera.Current.OnScreen(lawn)}");
            });
            match.PlayUntil(() => match.Ground.report is not null);
        }
    }

    /// <summary>Nobody can stop it: besides him there is nothing to see.</summary>
    [Fact]
    public void A_missed_ball_that_runs_to_the_rope_is_seen_past_the_whole_striker()
    {
        const float aboveTheStrip = .2f;
        using var match = new HeadlessMatch(seed: 3);
        match.Bowl(new Vector3(.4f, 0, 4), pace: 10);
        match.PlayUntil(() => match.Ball.Z > 12);
        match.Ground.Ball.Launch(match.Ground.Ball.Flight with { Angle = 90, Speed = 24 }, BallStatus.Bowling);
        match.Ground.Keeping.MissBall();
        match.PlayUntil(() => match.Ground.Director.Shot == LiveShot.Shoulder);

        Assert.InRange(Camera.Current!.OnScreen(match.Ground.batsmanTransform.Position).Y / App.Size.Y, aboveTheStrip, .5f);
        Assert.True(IsInPicture(match.Ball));
    }

    /// <summary>Near the bat a mark would hide how they meet; from afar the ball would be lost without one.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_ball_is_marked_in_the_air_and_bare_at_the_bat(int setting)
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true, () => CONTROLLER.cameraType = setting);
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 8);
        Assert.InRange(Marked(), 0, 1);
        match.Hit(BallFlight.Arc(200, 28, 105, 14, .5f));
        match.PlayUntil(() => match.Ground.ballProjectileAngle > BallArc.Top);
        Assert.InRange(Marked(), 3, 100);

        // How many times as large as the ball itself it is drawn at least, with the line round it.
        float Marked()
        {
            var (lens, skin) = (Camera.Current!, match.Ground.ballSkin);
            var picture = 2 * MathF.Tan(lens.FieldOfView * MathF.PI / 360) * Vector3.Distance(lens.Owner.Position, match.Ball);
            return skin.Get<ModelView>()!.Smallest * skin.LocalScale.X / BallLook.BoxToBall * picture / (2 * BallLook.Radius);
        }
    }

    /// <summary>Also in the close picture of a chase, in which it is larger by itself: it is white and small on a bright lawn.</summary>
    [Fact]
    public void A_ball_along_the_ground_stays_easy_to_find()
    {
        using var match = new HeadlessMatch(seed: 3);
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        match.Hit(BallFlight.Arc(200, 20, 6, 1, .5f));
        match.PlayUntil(() => match.Ground.Director.Shot == LiveShot.Chase);
        match.PlayUntil(() => match.Ground.Ball.Hand is not null || match.Ground.ballOnboundaryLine,
            eachStep: () => Assert.InRange(match.Ground.ballSkin.Get<ModelView>()!.Smallest, match.Ground.Ball.Hand is null ? .02f : 0, 1));
    }

    [Fact]
    public void A_skied_ball_is_followed_up_and_down()
    {
        using var match = new HeadlessMatch(seed: 3);
        for (var angle = 0; angle < 360; angle += 60)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Arc(angle, 20, 50, 14, .5f));
            match.PlayUntil(() => match.Ground.Director.Shot is LiveShot.Ball or LiveShot.Chase);
            match.Wait(.5f);
            match.PlayUntil(() => match.Ball.Y < 3 || match.Ground.Holding.ballCollected, eachStep: () => Assert.True(IsInPicture(match.Ball), $"{angle}: the ball is at {Camera.Current!.OnScreen(match.Ball)}"));
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40);
        }
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(0, -3)]
    [InlineData(1, 3)]
    public void Byes_are_followed_to_the_rope(int setting, float keeperAside)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.cameraType = setting);
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.Ground.wicketKeeperTransform.Position += new Vector3(keeperAside, 0, 0);
        match.PlayUntil(() => match.Ball.Z > 25);
        match.PlayUntil(() => match.Ground.ballOnboundaryLine, eachStep: () => Assert.True(IsInPicture(match.Ball), $"At {match.Ball} it is at {Camera.Current!.OnScreen(match.Ball)}."));
    }

    /// <summary>From behind the bat the picture stayed with keeper and stumps while it ran to the rope.</summary>
    [Fact]
    public void An_overthrow_of_byes_is_followed()
    {
        using var match = new HeadlessMatch(choose: static () => CONTROLLER.cameraType = 1);
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.Ground.wicketKeeperTransform.Position += new Vector3(3, 0, 0);
        match.PlayUntil(() => match.Ground.Director.Shot is LiveShot.Chase or LiveShot.Shoulder);
        match.Ground.Throwing.isDirectHitMissed = true;
        match.Ground.Ball.Launch(BallFlight.Arc(180, 24, 30, 2, 1.5f), BallStatus.Throw, new Vector3(30, 1.5f, 10), bounces: 1);
        match.PlayUntil(() => match.Ground.Director.Shot == LiveShot.Ball);
        match.PlayUntil(() => match.Ball.X < -18, eachStep: () => Assert.True(IsInPicture(match.Ball), $"At {match.Ball} it is at {Camera.Current!.OnScreen(match.Ball)}."));
    }

    [Fact]
    public void A_throw_is_seen_on_its_way_to_the_wicket()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        var (steps, seen) = (0, 0);
        for (var angle = 5; angle < 360; angle += 30)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(angle, 20, 4, .5f));
            match.Ground.Running.InitRun(true);
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () =>
            {
                if (match.Ground is { Director.Shot: LiveShot.Wicket, pauseTheBall: false, mainCamera.Enabled: true })
                {
                    (steps, seen) = (steps + 1, seen + (IsInPicture(match.Ball) ? 1 : 0));
                }
            });
        }
        Assert.True(steps > 200 && seen > steps * .85f, $"Seen in {seen} of {steps} steps.");
    }

    /// <summary>From behind the bat nearly every ball had come back from the side to which it had left, and from both places every third throw.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_ball_flies_on_to_the_same_side_when_the_picture_changes(int setting)
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true, () => CONTROLLER.cameraType = setting);
        var (cuts, turns) = (0, 0);
        for (var angle = 20; angle < 360; angle += 40)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(angle, 20, 4, .5f));
            var (shot, place, across) = (LiveShot.Pitch, match.Ball, 0f);
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () =>
            {
                var (from, to) = (match.Ground.mainCamera.OnScreen(place), match.Ground.mainCamera.OnScreen(match.Ball));
                var now = from.Z > 0 && to.Z > 0 ? to.X - from.X : 0;
                if (match.Ground.Director.Shot != shot && MathF.Min(MathF.Abs(across), MathF.Abs(now)) > 1)
                {
                    (cuts, turns) = (cuts + 1, turns + (across * now < 0 ? 1 : 0));
                }
                (shot, place, across) = (match.Ground.Director.Shot, match.Ball, now);
            });
        }
        Assert.True(cuts > 8 && turns < 2, $"It turns round at {turns} of {cuts} cuts.");
    }

    /// <summary>Everybody had hopped to his place before the viewer's eyes.</summary>
    [Fact]
    public void The_next_ball_begins_in_another_picture_than_that_in_which_somebody_took_the_last()
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-.6f, 0, 4));
        match.PlayUntil(() => match.Ground.report is not null);
        IsSeenWithIt(match.Ground.wicketKeeperTransform);

        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        match.Hit(BallFlight.Down(270, 4, 1, .5f));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40);
        IsSeenWithIt(match.Ground.fielder10Transform);

        void IsSeenWithIt(SceneObject man)
        {
            Assert.Equal(LiveShot.Close, match.Ground.Director.Shot);
            Assert.True(IsInPicture(man.Position + Vector3.UnitY));
            Assert.True(Vector3.Dot(Facing.Ahead(man), match.Ground.mainCamera.Owner.Position - man.Position) > 0, "One sees his back.");
        }
    }

    /// <summary>The keeper flashed up between the delivery and him.</summary>
    [Fact]
    public void A_wide_is_seen_from_one_place_until_the_umpire_signals_it()
    {
        using var match = new HeadlessMatch();
        match.Bowl(new Vector3(-1.6f, 0, 4));
        match.PlayUntil(() => match.Ground.Umpiring.isUmpireInAction);
        Assert.Equal(LiveShot.Pitch, match.Ground.Director.Shot);
    }

    /// <summary>The picture stayed on a pitch from which people and stumps were left out, while a batsman was run out there.</summary>
    [Fact]
    public void A_throw_from_near_the_pitch_is_seen_to_arrive()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true, static () => CONTROLLER.cameraType = 1);
        var ground = match.Ground;
        for (var angle = 240; angle < 300; angle += 15)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(angle, 6, 4, .5f));
            ground.Running.InitRun(true);
            match.PlayUntil(() => ground is { ballStatus: BallStatus.Throw, pauseTheBall: false } && GroundPlan.Distance(match.Ball, ground.Throwing.throwToGO!.Position) < 1.5f);

            var taker = ground.Throwing.throwToGO!;
            Assert.True(IsInPicture(taker.Position + Vector3.UnitY) && !ground.mainCamera.Without.Contains(taker), $"After a stroke at {angle} degrees nobody is seen to take the throw.");
            match.PlayUntil(() => ground.report is not null, withinSeconds: 40);
        }
    }

    /// <summary>He has run for it in vain and runs on after it, before a camera that goes with the ball.</summary>
    [Fact]
    public void Whom_the_ball_has_passed_is_not_large_before_the_man_who_fields_it()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        List<string> strokes = [];
        foreach (var (angle, speed) in from speed in (float[])[22, 25, 28] from angle in (float[])[0, 5, 95, 130, 180, 305] select (angle, speed))
        {
            var seconds = 0f;
            Drive(match, angle, speed, () => seconds += IsSomebodyInFront(match.Ground) ? Clock.Step : 0);
            if (seconds > .2f)
            {
                strokes.Add($"{speed} m/s to {angle} degrees");
            }
        }
        Assert.True(strokes.Count < 4, $"Somebody is, after {string.Join(", ", strokes)}.");
    }

    /// <summary>The ball has passed him, but is so slow that he catches up with it, or the man before him misses it.</summary>
    [Fact]
    public void Who_gets_the_ball_after_all_does_not_appear_out_of_nothing()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        var (hasCut, chases) = (false, 0);
        match.Ground.Director.HasCut += () => (hasCut, chases) = (true, chases + (match.Ground.Director.Shot == LiveShot.Chase ? 1 : 0));
        foreach (var (angle, speed) in from speed in (float[])[5, 13, 23] from angle in Enumerable.Range(0, 9) select (30 + angle * 5, speed))
        {
            IReadOnlyList<SceneObject> leftOut = [];
            Drive(match, angle, speed, () =>
            {
                var now = match.Ground.mainCamera.Without;
                var comes = hasCut ? null : leftOut.Except(now).FirstOrDefault(man => IsInPicture(match.Ground.SeenPlace(man) + Vector3.UnitY));
                Assert.True(comes is null, $"{comes?.Name} appears after {speed} m/s to {angle} degrees.");
                (leftOut, hasCut) = (now, false);
            });
        }
        Assert.True(chases > 13, $"{chases} chases");
    }

    /// <summary>Several run for it in vain, and for a moment another one is nearest to it.</summary>
    [Fact]
    public void Nobody_appears_out_of_nothing_below_a_ball_that_is_seen_over_the_strikers_shoulder()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        var (ground, leftOut) = (match.Ground, (Fielder?)null);
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        match.Hit(BallFlight.Arc(165, 20, 68, 12, .5f));
        match.PlayUntil(() => ground.Director.Shot == LiveShot.Shoulder
            && (leftOut = ground.OutFielders.FirstOrDefault(man => ground.mainCamera.Without.Contains(man.Body) && IsInPicture(man.Place + Vector3.UnitY))) is not null);

        ground.Fielding.activeFielderNumber.Clear();
        ground.Fielding.activeFielderNumber.Add(leftOut!.Slot);
        leftOut.activeFielderAction = FielderAction.GoForChase;
        match.Wait(.1f);

        Assert.Equal(LiveShot.Shoulder, ground.Director.Shot);
        Assert.Contains(leftOut.Body, ground.mainCamera.Without);
    }

    /// <summary>It swung to his other side as the ball passed him, and all the way round as the ball came back from the boards.</summary>
    [Fact]
    public void The_camera_does_not_whirl_round_a_ball_that_runs_past_a_man_far_beside_it()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        var ground = match.Ground;
        foreach (var (angle, speed) in from speed in (float[])[26, 30, 34] from angle in (float[])[60, 180] select (angle, speed))
        {
            (float? before, var fastest) = (null, 0f);
            Drive(match, angle, speed, () =>
            {
                float? now = ground.Director.Shot == LiveShot.Chase ? GroundPlan.Bearing(ground.mainCamera.Owner.Position, match.Ball) : null;
                fastest = MathF.Max(fastest, MathF.Abs(MathF.IEEERemainder(now - before ?? 0, 360)) / Clock.Step);
                before = now;
            });
            Assert.True(fastest is > 10 and < 48, $"{fastest} degrees a second after {speed} m/s to {angle} degrees.");
        }
    }

    /// <summary>Not every time: two batsmen run before them, and the picture is chosen as the ball sets out.</summary>
    [Fact]
    public void Hardly_ever_does_a_batsman_hide_the_stumps_or_who_takes_the_throw_there()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        var (throws, hidden) = (0, new List<int>());
        for (var stroke = 0; stroke < 96; stroke++)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(stroke * 15 % 360, 12 + stroke / 24 * 4, 4, .5f));
            match.Ground.Running.InitRun(true);
            var most = -1f;
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () => most = MathF.Max(most, HiddenAtTheWicket(match.Ground)));
            throws += most >= 0 ? 1 : 0;
            if (most > .4f)
            {
                hidden.Add(stroke);
            }
        }
        Assert.True(throws > 50 && hidden.Count < throws * .05f, $"Of {throws} throws those after these strokes: {string.Join(", ", hidden)}");
    }

    /// <summary>He who backs him up had stood right behind him, in the camera's line.</summary>
    [Fact]
    public void Hardly_ever_does_a_team_mate_seem_to_stand_on_the_shoulders_of_who_takes_a_throw()
    {
        using var match = new HeadlessMatch(seed: 5, playerBats: true);
        var (throws, towers) = (0, new List<int>());
        for (var stroke = 0; stroke < 48; stroke++)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Down(stroke * 30 % 360, 12 + stroke / 12 * 4, 4, .5f));
            match.Ground.Running.InitRun(true);
            var (isThrown, seconds) = (false, 0f);
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () =>
            {
                isThrown |= match.Ground.Director.Shot == LiveShot.Wicket;
                seconds += match.Ground.Director.Shot == LiveShot.Wicket && HasMateBehind(match.Ground) ? Clock.Step : 0;
            });
            throws += isThrown ? 1 : 0;
            if (seconds > .5f)
            {
                towers.Add(stroke);
            }
        }
        Assert.True(throws > 25 && towers.Count < throws * .08f, $"Of {throws} throws those after these strokes: {string.Join(", ", towers)}");
    }

    /// <summary>Whatever comes of a high ball: it is lost, falls among the fielders or is caught at once.</summary>
    [Fact]
    public void No_picture_of_a_live_ball_flashes_up()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        var (cutAt, cuts) = (-1f, 0);
        match.Ground.Director.HasCut += () =>
        {
            Assert.True(Clock.Now > cutAt + .75f, $"{match.Ground.Director.Shot} comes {Clock.Now - cutAt:0.00} s after the last cut.");
            (cutAt, cuts) = (Clock.Now, cuts + 1);
        };
        for (var ball = 0; ball < 90; ball++)
        {
            match.Bowl();
            match.PlayUntil(() => match.Ball.Z > 5);
            match.Hit(BallFlight.Arc(ball * 37.5f, 18 + ball % 3 * 4, 24 + ball % 7 * 6, 8 + ball % 5 * 2, .5f));
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40);
        }
        Assert.True(cuts > 90, $"{cuts} cuts");
    }

    [Fact]
    public void While_the_ball_is_chased_a_small_picture_shows_both_batsmen_run()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        match.Hit(BallFlight.Down(200, 20, 4, .5f));
        match.Ground.Running.InitRun(true);
        var steps = 0;
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () =>
        {
            if (match.Ground.mainCamera.Inset is { } inset)
            {
                steps++;
                Assert.All(
                    [match.Ground.batsmanTransform.Position, match.Ground.runnerTransform.Position],
                    man => Assert.True(IsSeen(inset, man) && IsSeen(inset, man + Vector3.UnitY * 1.9f), $"{man} at {Clock.Now:0.0} s"));
            }
        });
        Assert.InRange(steps * Clock.Step, 1, 8);
    }

    /// <summary>Three steps after the picture of their first run has gone, they find that there is a second one.</summary>
    [Fact]
    public void The_small_picture_does_not_flash_when_the_batsmen_run_again()
    {
        using var match = new HeadlessMatch(seed: 3, playerBats: true);
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        foreach (var fielder in match.Ground.fielderTransform[1..])
        {
            fielder.Position = new(-30, 0, fielder.Position.Z);
        }
        match.Hit(BallFlight.Down(0, 16, 4, .5f));
        match.Ground.Running.InitRun(true);
        var changes = new List<float>();
        var (isShown, steps) = (false, 0);
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, () =>
        {
            if (isShown != match.Ground.Director.ShowsRunning)
            {
                isShown = !isShown;
                changes.Add(Clock.Now);
            }
            steps = changes.Count == 2 ? steps + 1 : 0;
            match.Ground.Running.InitRun(match.Ground.Running.takeRun || steps == 3);
        });
        Assert.True(changes.Count > 3, $"{changes.Count} changes");
        Assert.All(changes.Zip(changes.Skip(1)), static pair => Assert.True(pair.Second - pair.First > .25f));
    }

    /// <summary>Kinds of bowlers: 0 fast, 1 off-spin, 3 medium-fast.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(3, true)]
    public void The_bowler_is_seen_from_his_mark_on_and_the_striker_is_large_once_he_bowls(int kind, bool playerBats)
    {
        using var match = new HeadlessMatch(seed: 3, playerBats, () => CONTROLLER.BowlerType = kind);
        match.Bowl();
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
        var (striker, bowler, keeper) = (match.Ground.batsmanTransform, match.Ground.fielder10Transform, match.Ground.wicketKeeperTransform);
        match.Bowl(eachStep: () =>
        {
            var (feet, head) = (Camera.Current!.OnScreen(striker.Position), Camera.Current!.OnScreen(striker.Position + Vector3.UnitY * 1.8f));
            Assert.True(head.Y - feet.Y > App.Size.Y * (bowler.Position.Z < -14 ? .2f : .28f), $"He is {(head.Y - feet.Y) / App.Size.Y:0.00} of the picture high, the bowler at {bowler.Position.Z:0.0} m.");
            Assert.True(IsInPicture(keeper.Position + Vector3.UnitY * 1.5f) && IsInPicture(bowler.Position) && IsInPicture(bowler.Position + Vector3.UnitY * 1.8f), $"He is at {bowler.Position}, the keeper at {Camera.Current.OnScreen(keeper.Position)}.");
        });
        Assert.True(IsInPicture(bowler.Position + Vector3.UnitY * 1.2f) && IsInPicture(bowler.Position + Vector3.UnitY * 1.9f));
    }

    /// <summary>From either side of the stumps, as the bat meets the ball.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(3)]
    public void Neither_bowler_nor_umpire_hides_the_striker_or_where_the_ball_pitches(int kind)
    {
        foreach (var side in new[] { "left", "right" })
        {
            using var match = new HeadlessMatch(seed: 3, playerBats: true, () => CONTROLLER.BowlerType = kind);
            Sides.CurrentBowler.bowlType = kind;
            match.Ground.BowlNextBall("user", "computer");
            match.Ground.Bowling.RestartBowlerSide(side);
            match.Ground.StartBowling();
            match.PlayUntil(() => match.Ball.Z > 7.5f);
            var bowler = match.Ground.fielder10Transform.Position;
            Assert.Equal(side == "left", bowler.X < 0);
            Assert.Contains(match.Ground.mainUmpireTransform, Camera.Current!.Without);
            foreach (var place in new[] { match.Ground.batsmanTransform.Position, match.Ground.bowlingSpotTransform.Position })
            {
                var beside = MathF.Abs(Camera.Current!.OnScreen(bowler).X - Camera.Current.OnScreen(place).X);
                Assert.True(beside > Camera.Current.OnScreen(bowler + Vector3.UnitX * .6f).X - Camera.Current.OnScreen(bowler).X, $"{side}: {place} is {beside:0} pixels beside him at {bowler}.");
            }
            Assert.InRange(Hidden(match.Ground.wicketKeeperTransform.Position, match.Ground.batsmanTransform.Position), 0, .7f);
        }
    }

    /// <summary>For spin he crouches right behind the batsman, wherever the ball is going to pass them.</summary>
    [Fact]
    public void Keeper_and_batsman_are_two_men_in_the_picture_until_the_ball_is_played()
    {
        for (var ball = 0; ball < 12; ball++)
        {
            var (hand, playerBats, line) = (ball % 2 == 0 ? "right" : "left", ball % 4 < 2, ball / 4 * .3f - .4f);
            using var match = new HeadlessMatch(seed: 3, playerBats, () => (CONTROLLER.BowlerType, CONTROLLER.StrikerHand) = (1, hand));
            match.Bowl(new Vector3(hand == "right" ? line : -line, 0, 5));
            match.PlayUntil(() => match.Ball.Z > 6, eachStep: () => Assert.InRange(Hidden(match.Ground.wicketKeeperTransform.Position, match.Ground.batsmanTransform.Position), 0, .1f));
        }
    }

    /// <summary>Whoever is shown before a ball, the pitch is back before the bowler sets off, and at once when the player touches anything.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bowler_runs_in_only_before_the_eyes_of_the_player(bool isImpatient)
    {
        using var match = new HeadlessMatch(seed: 3);
        var mark = match.Ground.fielder10Transform;
        for (var ball = 1; ball < 12; ball += 2)
        {
            CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = ball;
            match.Ground.BowlNextBall("user", "computer");
            match.Ground.StartBowling();
            match.PlayUntil(() => match.Ground.ultraMotionCamera.Enabled);
            var place = mark.Position;
            if (isImpatient)
            {
                Devices.Press();
            }
            match.PlayUntil(() => match.Ground.mainCamera.Enabled, withinSeconds: isImpatient ? .1f : 3);
            Devices.Release();
            Assert.Equal(place, mark.Position);
            match.PlayUntil(() => match.Ground.ballStatus == BallStatus.Bowling, eachStep: () => Assert.False(match.Ground.ultraMotionCamera.Enabled));
        }
    }

    [Fact]
    public void Who_holds_his_mouse_as_a_ball_begins_sees_nothing_but_the_pitch()
    {
        using var match = new HeadlessMatch(seed: 3);
        CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = 1;
        match.Ground.BowlNextBall("user", "computer");
        Devices.Press();
        match.Wait(.1f);
        match.Ground.After(0, match.Ground.StartBowling);
        match.PlayUntil(() => match.Ground.action == GroundAction.RunUp, eachStep: () => Assert.False(match.Ground.ultraMotionCamera.Enabled));
    }

    [Fact]
    public void What_was_shown_before_a_wide_is_not_shown_again_before_the_next_ball()
    {
        using var match = new HeadlessMatch(seed: 3);
        foreach (var isAgain in (bool[])[false, true])
        {
            CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = 7;
            match.Ground.BowlNextBall("user", "computer");
            match.Ground.StartBowling();
            var isShown = false;
            match.PlayUntil(() => match.Ground.action == GroundAction.RunUp, eachStep: () => isShown |= match.Ground.ultraMotionCamera.Enabled);
            Assert.Equal(!isAgain, isShown);
        }
    }

    /// <summary>Far out he waits some metres behind his place in play, to walk in with the bowler.</summary>
    [Fact]
    public void The_captain_who_sets_his_field_stands_in_his_picture()
    {
        using var match = new HeadlessMatch(seed: 3);
        CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = 3;
        match.Ground.BowlNextBall("user", "computer");
        var captain = match.Ground.fielderTransform[1];
        captain.Position = new Vector3(-30, 0, 25);
        match.Ground.StartBowling();
        match.PlayUntil(() => match.Ground.ultraMotionCamera.Enabled);
        match.PlayUntil(() => match.Ground.mainCamera.Enabled, withinSeconds: 3, eachStep: () => Assert.True(
            match.Ground.mainCamera.Enabled || IsInPicture(match.Ground.SeenPlace(captain) + Vector3.UnitY)));
    }

    /// <summary>He turns into the sun for it, but not before the viewer's eyes.</summary>
    [Fact]
    public void A_bowler_who_polishes_the_ball_stands_with_his_face_to_the_picture()
    {
        using var match = new HeadlessMatch(seed: 3);
        var (bowler, lens) = (match.Ground.fielder10Transform, match.Ground.ultraMotionCamera);
        match.Ground.BowlNextBall("user", "computer");
        match.Wait(.2f);
        CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = 1;
        match.Ground.After(0, match.Ground.StartBowling);
        match.PlayUntil(() => lens.Enabled);
        var front = Facing.Front(bowler);
        match.PlayUntil(() => !lens.Enabled, eachStep: () =>
        {
            Assert.InRange(Vector3.Distance(front, Facing.Front(bowler)), 0, lens.Enabled ? .2f : 2);
            Assert.InRange(Vector3.Dot(front = Facing.Front(bowler), GroundPlan.Level(lens.Owner.Position - bowler.Position)), lens.Enabled ? .5f : -1, 1.01f);
        });
    }

    /// <summary>He is shown metres away from where play has him, and is back there when the pitch is seen again.</summary>
    [Fact]
    public void A_bowler_has_the_ball_in_his_hand_on_the_way_to_his_mark()
    {
        using var match = new HeadlessMatch(seed: 3);
        CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].currentMatchBalls = 9;
        match.Ground.BowlNextBall("user", "computer");
        match.Ground.StartBowling();
        var (bowler, isShown) = (match.Ground.fielder10Transform.Get<Motion>()!, false);
        match.PlayUntil(() => match.Ground.action == GroundAction.RunUp, eachStep: () =>
        {
            isShown |= match.Ground.ultraMotionCamera.Enabled;
            var ball = match.Ground.seenBall.Place;
            Assert.InRange(Math.Min(Vector3.Distance(ball, bowler.Bone("LeftHand").Position), Vector3.Distance(ball, bowler.Bone("RightHand").Position)), 0, .15f);
        });
        Assert.True(isShown);
    }

    /// <summary>How much the batsmen hide of a wicket and who waits there, from 0 to 1, as a throw arrives; -1 while none does.</summary>
    private static float HiddenAtTheWicket(GroundController ground)
    {
        var (eye, ball) = (ground.mainCamera.Owner.Position, ground.ballTransform.Position);
        if (ground is not { Director.Shot: LiveShot.Wicket, ballStatus: BallStatus.Throw, pauseTheBall: false, Throwing.throwToGO: { } taker }
            || GroundPlan.Distance(ball, taker.Position) > 3)
        {
            return -1;
        }
        var stumps = taker == ground.wicketKeeperTransform ? ground.stump1 : ground.stump2;
        return new[] { ground.batsmanTransform, ground.runnerTransform }
            .Max(man => MathF.Max(ClearView.Hides(man.Position, eye, stumps.Position), ClearView.Hides(man.Position, eye, taker.Position)));
    }

    private static bool HasMateBehind(GroundController ground)
    {
        var (eye, taker) = (ground.mainCamera.Owner, ground.Throwing.throwToGO);
        var at = eye.ToLocal(ground.SeenPlace(taker));
        return ground.fielderTransform[1..].Append(ground.wicketKeeperTransform).Except([taker, .. ground.mainCamera.Without])
            .Select(man => eye.ToLocal(ground.SeenPlace(man)))
            .Any(man => man.Z > at.Z && man.Z < at.Z + 16 && MathF.Abs(man.X / man.Z * at.Z - at.X) < .6f);
    }

    private static bool IsSeen(Inset inset, Vector3 place)
    {
        var (at, half) = (inset.Camera.Owner.ToLocal(place), MathF.Tan(inset.Camera.FieldOfView * MathF.PI / 360));
        return MathF.Abs(at.Y / at.Z) < half && MathF.Abs(at.X / at.Z) < half * inset.Box.Width / inset.Box.Height;
    }

    /// <summary>How much of a crouching keeper a batsman hides.</summary>
    private static float Hidden(Vector3 keeper, Vector3 batsman)
    {
        var ((left, bottom, right, top), (left2, bottom2, right2, top2)) = (Frame(keeper, .35f, 1.15f), Frame(batsman, .3f, 1.8f));
        var (wide, high) = (MathF.Min(right, right2) - MathF.Max(left, left2), MathF.Min(top, top2) - MathF.Max(bottom, bottom2));
        return MathF.Max(wide, 0) * MathF.Max(high, 0) / ((right - left) * (top - bottom));

        static (float, float, float, float) Frame(Vector3 place, float half, float high)
        {
            var (foot, head) = (Camera.Current!.OnScreen(place - Vector3.UnitX * half), Camera.Current!.OnScreen(place + new Vector3(half, high, 0)));
            return (foot.X, foot.Y, head.X, head.Y);
        }
    }

    /// <summary>For one picture the batsmen had hopped to the middle in the view of the last ball.</summary>
    [Fact]
    public void The_bars_of_all_overs_are_seen_from_their_own_place_at_once()
    {
        using var match = new HeadlessMatch();
        match.Bowl();
        match.PlayUntil(() => match.Ground.report is not null);
        ((GameModel)match.Ground.GameModelScript).generateBarChart();
        var view = Camera.Current!.Owner.Position;
        match.Step();

        Assert.Equal(view, Camera.Current!.Owner.Position);
    }

    [Fact]
    public void A_camera_chosen_during_a_ball_films_the_next_one()
    {
        using var match = new HeadlessMatch();
        match.Bowl();
        (CONTROLLER.changeSettingsInGame, CONTROLLER.tempCameraSettings) = (true, 1);
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
        Assert.Equal(0, CONTROLLER.cameraType);

        match.Bowl();
        Assert.InRange(match.Ground.mainCamera.Owner.Position.Z, 10, 15);
    }

    /// <summary>Somebody through whom the camera would look.</summary>
    private static string? WhoIsInTheWay(GroundController ground)
    {
        var eye = Camera.Current!.Owner.Position;
        return eye.Y > 2.3f ? null : new[] { ground.wicketKeeperTransform, ground.batsmanTransform, ground.runnerTransform }
            .Concat(ground.fielderTransform[1..]).Except(Camera.Current.Without)
            .FirstOrDefault(figure => figure.Get<FigureView>() is { Enabled: true } && Vector3.Distance(figure.Position, eye with { Y = 0 }) < 1)?.Name;
    }

    /// <summary>A stroke along the ground, to the end of its ball.</summary>
    private static void Drive(HeadlessMatch match, float angle, float speed, Action eachStep)
    {
        match.Bowl();
        match.PlayUntil(() => match.Ball.Z > 5);
        match.Hit(BallFlight.Down(angle, speed, 4, .5f));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 40, eachStep);
    }

    /// <summary>Another fielder fills more than half of the picture's height, and more than who is at the ball.</summary>
    private static bool IsSomebodyInFront(GroundController ground)
    {
        var (lens, men) = (Camera.Current!, ground.OutFielders.Where(man => !Camera.Current!.Without.Contains(man.Body)).ToList());
        var taker = ground.Fielding.ActiveFielders.MinBy(man => GroundPlan.Distance(man.Place, ground.ballTransform.Position));
        return ground.Director.Shot == LiveShot.Chase && taker is not null
            && men.Any(man => man != taker && IsInPicture(man.Bystander.Place + Vector3.UnitY) && Height(man) > MathF.Max(.55f, Height(taker)));

        float Height(Fielder man) => (lens.OnScreen(man.Bystander.Place + Vector3.UnitY * 1.8f).Y - lens.OnScreen(man.Bystander.Place).Y) / App.Size.Y;
    }

    private static bool IsHisPicture(GroundController ground)
    {
        var men = ground.ballStatus == "throw"
            ? [ground.Holding.CutSceneFielder!, ground.Throwing.throwToGO!]
            : ground.Director.Shot == LiveShot.Close && ground.ballOnboundaryLine ? [ground.batsmanTransform]
            : ground.Fielding.activeFielderNumber.Select(slot => ground.fielderTransform[slot]).Where(body => GroundPlan.Distance(body.Position, ground.ballTransform.Position) < 12);
        return men.Except(Camera.Current!.Without).Any(man => IsInPicture(man.Position + Vector3.UnitY));
    }

    private static bool IsInPicture(Vector3 place)
    {
        var seen = Camera.Current!.OnScreen(place);
        return seen.Z > 0 && seen.X > 0 && seen.X < App.Size.X && seen.Y > App.Size.Y * .1f && seen.Y < App.Size.Y;
    }
}
