/*
 * Plays balls in a headless match and checks what is heard of them: bat, ball, feet, hands, crowd,
 * umpire and commentators. Each test makes the match first and then adds a SoundController. After
 * that it either collects the names that Recorder.Began reports as sounds start, or reads the
 * lines waiting in commentaryClips, which needs no time to pass. Much of the state is static, in
 * CONTROLLER and Sides, and is set by hand just before the step that reads it, so the order of
 * these assignments matters. Many cues vary from call to call, which is why some tests repeat
 * them.
 */
using System.Numerics;

namespace Tests;

public sealed class HearingTests
{
    [Fact]
    public void Who_closes_his_eyes_hears_the_ball_pitch_and_the_bat_and_the_crowd_rise_under_it()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController());
        recorder.Began += sound => heard.Add(sound.Split('/')[^1]);
        match.Bowl(spot: new Vector3(-.3f, 0, 4));
        // Bowl has already played the run-up, with sounds of its own. They are dropped, so that
        // heard[0] below is the first sound of the ball in flight.
        heard.Clear();
        match.PlayUntil(() => match.Ball.Z > 0);
        match.Ground.Batting.ShotSelected(true, 1, ComputerDirection.Angle(1));
        // The ball pitches before it is hit, so a bounce count of zero together with a hit means
        // that counting has begun anew for the stroke. The next wait then ends with the first
        // landing after the bat, or with the end of the ball, which gives the crowd time to rise.
        match.PlayUntil(() => match.Ground.ballNoOfBounce == 0 && match.Ground.ballHitTheBall);
        match.PlayUntil(() => match.Ground.ballNoOfBounce > 0 || match.Ground.report is not null);

        Assert.StartsWith("Pitch", heard[0], StringComparison.Ordinal);
        Assert.Contains(heard, sound => sound == "StraightDrive_01");
        Assert.Contains(heard, sound => sound is "Applause_01" or "Celebratory_01");
    }

    [Fact]
    public void The_bowler_is_heard_with_each_foot_that_he_sets_down_and_never_twice_alike()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        new SceneObject("Sound").Add(new SoundController());
        var bowler = match.Ground.fielder10Transform.Get<Motion>()!;
        var feet = new List<(float Left, float Right)>();
        var heard = new List<(int Step, string Sound)>();
        // The number of steps noted so far dates the sound, so that it can later be used as an
        // index into feet.
        recorder.Began += sound => heard.Add((feet.Count, sound));
        match.Bowl(eachStep: () => feet.Add((bowler.Bone("LeftFoot").Position.Z, bowler.Bone("RightFoot").Position.Z)));

        heard.RemoveAll(static each => !each.Sound.Contains("Footfall", StringComparison.Ordinal));
        // Neighbouring footfalls have to lie 8 to 60 steps apart. A sound started twice for one
        // foot would give a gap below 8, and a missed foot may give one above 60.
        Assert.All(heard.Zip(heard.Skip(1)), static pair => Assert.InRange(pair.Second.Step - pair.First.Step, 8, 60));

        // At first he only shifts his feet.
        var footfalls = heard.Where(each => each.Step > 20 && each.Step < feet.Count - 3).ToList();
        Assert.InRange(footfalls.Count, 8, 20);
        // A sound at step 40 needs a foot that moved more than .05 forward from step 35 to 37 and
        // less than that from 41 to 43. The filter above keeps such indices inside the list, since
        // it drops the first steps and the last three.
        Assert.All(footfalls, each => Assert.True(IsSetDown(each.Step, static foot => foot.Left) || IsSetDown(each.Step, static foot => foot.Right)));
        Assert.All(footfalls.Zip(footfalls.Skip(1)), static pair => Assert.NotEqual(pair.First.Sound, pair.Second.Sound));

        // It came forward until then, and now it stands.
        bool IsSetDown(int step, Func<(float Left, float Right), float> foot) =>
            foot(feet[step - 3]) - foot(feet[step - 5]) > .05f && foot(feet[step + 3]) - foot(feet[step + 1]) < .05f;
    }

    [Fact]
    public void The_bowler_is_hardly_heard_at_his_mark_and_well_at_the_stumps()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        new SceneObject("Sound").Add(new SoundController());
        (CONTROLLER.crowdSoundValue, CONTROLLER.commentaryValue) = (0, 0);
        // With crowd and commentary at zero, the loudness of each step of the run-up comes from
        // what else is heard, above all the bowler himself.
        var loudness = new List<float>();
        match.Bowl(eachStep: () => loudness.Add(recorder.TakeStep()));

        // The loudest of the first sixty steps is set against the loudest of the last sixty, since
        // a footfall is short and most steps between two of them are quieter. A run-up of fewer
        // than sixty steps would make the slices throw.
        var (first, last) = (loudness[..60].Max(), loudness[^60..].Max());
        // The start must be quieter but not silent: if the end reaches .4, the start has to lie
        // between .04 and .2.
        Assert.InRange(first, last / 10, last / 2);
    }

    [Fact]
    public void A_ball_is_heard_in_every_pair_of_hands_that_it_comes_to()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var (heard, taken) = (Hear(recorder), 0);
        var takers = new HashSet<SceneObject>();
        for (var ball = 0; ball < 10; ball++)
        {
            match.Bowl();
            // Steps of 36 degrees send the ten balls once round the ground, from 0 to 324, so that
            // different fielders get to them.
            match.Hit(BallFlight.Arc(ball * 36, 16, 12, 1, .5f));
            var hand = match.Ground.Ball.Hand;
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60, eachStep: () =>
            {
                // Only the change from no hand to a hand counts as a taking. Without the
                // remembered hand a ball that is held for many steps would be counted at each of
                // them.
                if (hand is null && match.Ground.Ball.Hand is { } taker)
                {
                    taken++;
                    // The hand hangs two levels below the fielder's own object, which is what the
                    // checks below compare with.
                    takers.Add(taker.Parent!.Parent!);
                }
                hand = match.Ground.Ball.Hand;
            });
        }

        // These two checks make sure that the ten balls did reach the keeper and the bowler.
        // Otherwise the count below could be right without either of them having been put to the
        // test.
        Assert.Contains(match.Ground.wicketKeeperTransform, takers);
        Assert.Contains(match.Ground.fielder10Transform, takers);
        Assert.Equal(taken, heard.Count(static sound => sound.Contains("Hands", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_fine_stop_is_praised_again_in_the_next_over()
    {
        using var match = new HeadlessMatch();
        var sound = new SceneObject("Sound").Add(new SoundController());
        // The pick is made for its side effect: it sets goodField, the mark that a stop has been
        // praised in this over. The new over has to take that mark away again.
        sound.Commentator!.Pick(CueEvent.GoodStop);
        Assert.True(sound.goodField);

        match.Ground.NewOver();
        Assert.False(sound.goodField);
    }

    [Theory]
    [InlineData(TakeClip.StoopFromBehind, false)]
    [InlineData(TakeClip.PickUpInStride, false)]
    [InlineData(TakeClip.SlideRight, true)]
    public void Only_who_goes_to_the_ground_for_a_ball_is_praised_for_a_dive(TakeClip take, bool isDive)
    {
        using var match = new HeadlessMatch();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        var fielder = match.Ground.OutFielders.First();
        (fielder.activeFielderTypeOfCollection, fielder.Take) = (TakeKind.Dive, new Take(take));
        // The kind of collection is Dive in all three rows, so the line may depend on the clip of
        // the take alone. Twenty rounds are played because the words vary. ForgetOver before and
        // SkipCommentary after each round let it start afresh, so that Assert.Single sees just the
        // line of that round.
        for (var stop = 0; stop < 20; stop++)
        {
            sound.ForgetOver();
            GroundCues.CueFielded(fielder, isFreeHit: false, isHeld: false);
            var line = Assert.Single(sound.commentaryClips);
            // Two lines of praise for a dive do not carry the prefix and are listed by name. For
            // the other takes none of the twenty lines may be either sort.
            Assert.Equal(isDive, line.StartsWith("dive_", StringComparison.Ordinal) || line is "field_good_2" or "field_good_4");
            sound.SkipCommentary();
        }
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(50, false)]
    public void Only_close_behind_the_bat_a_catch_is_praised_as_one_of_the_slips(float fromKeeper, bool isSlips)
    {
        using var match = new HeadlessMatch();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        // The off side lies towards negative X for a right-hander and is mirrored for a
        // left-hander. A distance of 4 puts the fielder 4 to that side of the keeper and 1.2
        // further back; 50 puts him 50 and 15 away.
        var (play, toOffSide) = (match.Ground, match.Ground.IsRightHander ? -1 : 1);
        var fielder = play.OutFielders.First();
        fielder.Place = play.wicketKeeperTransform.Position + new Vector3(toOffSide, 0, .3f) * fromKeeper;
        // The slips are worked out from where the fielders stand, so this has to follow the change
        // of place. The ball is then sent to the same side, at 120 or its mirror image 60.
        play.FieldScan.getSlipFielders();
        play.Ball.Launch(BallFlight.Arc(play.IsRightHander ? 120 : 60, 16, 12, 1, .5f));
        fielder.Take = new Take(TakeClip.DiveLeft);

        play.GroundCues.CueCatch(fielder);

        Assert.Equal(isSlips, Assert.Single(sound.commentaryClips).StartsWith("catch_slip_", StringComparison.Ordinal));
    }

    /// <summary>Time slows down as it comes to the wicket.</summary>
    [Fact]
    public void Nobody_tells_whether_a_throw_hits_the_stumps_before_it_is_there()
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 0, scene: () => new ShyScene(Shy.Hits));
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        for (var ball = 0; !match.Ground.Throwing.isDirectHitDoneInThisBall; ball++)
        {
            // Not each ball leads to a throw at the stumps, so balls are bowled until one does.
            // The limit makes the test fail after about a hundred instead of running on for ever.
            Assert.InRange(ball, 0, 100);
            match.Bowl();
            match.Hit(BallFlight.Arc(ball * 36, 16, 12, 1, .5f));
            // The wait ends as soon as time slows down, while the throw is still on its way. Until
            // then each step sends the batters for a run, which gives the fielder a reason to
            // throw, and checks that no line has given the result away.
            match.PlayUntil(() => Clock.Scale < 1 || match.Ground.report is not null, withinSeconds: 60, eachStep: () =>
            {
                match.Ground.Running.OfferRuns(way: 0);
                match.Ground.Running.InitRun(true);
                Assert.False(IsTold());
            });
        }

        // From here the throw may arrive, and the line has to come within a second. Without this
        // check a commentator who never spoke of direct hits would pass too.
        match.PlayUntil(IsTold, withinSeconds: 1);

        bool IsTold() => sound.commentaryClips.Any(line => line.StartsWith("direct_hit", StringComparison.Ordinal));
    }

    /// <summary>Time is slow while it comes to the wicket.</summary>
    [Fact]
    public void Nobody_appeals_before_a_throw_has_broken_the_wicket()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: () => CONTROLLER.ActionReplayToggle = 0, scene: () => new ShyScene(Shy.Hits));
        var (heard, throwing) = (Hear(recorder), match.Ground.Throwing);
        for (var ball = 0; !throwing.isDirectHitDoneInThisBall; ball++)
        {
            Assert.InRange(ball, 0, 100);
            match.Bowl();
            match.Hit(BallFlight.Arc(ball * 36, 16, 12, 1, .5f));
            // Unlike a wait for slow time, this one ends when the direct hit has been noted. The
            // batters are sent running at each step, as otherwise nobody would be in danger from a
            // throw.
            match.PlayUntil(() => throwing.isDirectHitDoneInThisBall || match.Ground.report is not null, withinSeconds: 60, eachStep: () =>
            {
                match.Ground.Running.OfferRuns(way: 0);
                match.Ground.Running.InitRun(true);
            });
        }
        // Earlier balls and throws may have brought appeals or cheers too. Clearing the list
        // leaves the sounds from this direct hit onwards.
        heard.Clear();
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);

        var stumps = heard.FindIndex(static sound => sound.Contains("Stumps/", StringComparison.Ordinal));
        // The upper bound is the place of the appeal in the list, so the check fails if it comes
        // before the stumps and also if it is missing. With the stumps at 2 and the appeal at 4 it
        // passes; a missing one gives -1, below any place in the list. The same holds for the
        // cheer in the next line.
        Assert.InRange(stumps, 0, heard.FindIndex(static sound => sound.Contains("owzaat", StringComparison.Ordinal)));
        Assert.InRange(stumps, 0, heard.FindIndex(static sound => sound.EndsWith("Cheer5", StringComparison.Ordinal)));
    }

    /// <summary>What was bowled last may have been in another match.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void No_bowler_is_said_to_change_sides_before_he_has_bowled(bool isNewInnings, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(playerBats: false);
        var heard = new List<string>();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        recorder.Began += heard.Add;
        (sound.mybowlerSideChange, CONTROLLER.TotalMatchBalls) = ("left", 1);
        // The state above says that the last ball came from the left, and the one below comes from
        // the right. That is a change of sides unless NewInnings has wiped the memory of it, so
        // NewInnings must run after the old side is set.
        if (isNewInnings)
        {
            match.Ground.NewInnings();
        }
        // Set before Bowl, because the remark belongs to the run-up, and the list is checked as
        // soon as Bowl returns.
        match.Ground.bowlerSide = "right";
        match.Bowl();

        Assert.Equal(isTold, heard.Any(static line => line.Contains("side_change", StringComparison.Ordinal) || line.Contains("the_wicket", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void Four_byes_are_told_but_no_wides(bool isWide, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl(new Vector3(-.6f, 0, 4));
        // Moved three units aside, the keeper does not reach the ball, which can then run on to
        // the boundary for byes.
        match.Ground.wicketKeeperTransform.Position += new Vector3(3, 0, 0);
        match.PlayUntil(() => match.Ball.Z > 25);
        // The flag is set by hand once the ball is well past the stumps, so that it overrides what
        // was decided on the way. Both rows thus have the same flight and differ in nothing but
        // the wide.
        match.Ground.Umpiring.wideBall = isWide;
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 90);

        Assert.Equal(isTold, heard.Any(sound => sound.Contains("byes_boundary", StringComparison.Ordinal)));
    }

    /// <summary>It had passed the crease, and was hit behind it.</summary>
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_ball_that_a_late_bat_meets_is_not_called_a_wide(bool isHit, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        var ground = match.Ground;
        match.Bowl(new Vector3(-1.5f, 0, 4));
        // The ball is first judged a wide and then hit. The test therefore covers a wide that has
        // to be taken back before it is called, not one that was never given.
        match.PlayUntil(() => ground.Umpiring.wideBall);
        if (isHit)
        {
            (ground.Batting.shotPlayed, ground.Batting.batRadius) = ("LateCut", 9);
            // The bat is put one unit ahead of the ball on its way, with a wide radius, so that
            // the two meet within the next few steps although the ball is far from the batter.
            ground.batCollider.Position = match.Ball + Vector3.UnitZ;
            match.PlayUntil(() => ground.ballHitTheBall, withinSeconds: .05f);
        }
        // The call does not come at once with the flag. In the row without a hit it has to be
        // heard within this second, which shows that the wait is long enough for the other row
        // too.
        match.Wait(1);

        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("wide", StringComparison.OrdinalIgnoreCase)));
    }

    [Theory]
    [InlineData(false, "no_ball_wicket")]
    [InlineData(true, "free_hit_catch")]
    public void A_catch_that_does_not_count_is_told(bool isFreeHit, string told)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        for (var ball = 0; ball < 10; ball++)
        {
            match.Bowl(noBall: !isFreeHit);
            // The free hit is marked after Bowl and before the hit, so that the catch is judged
            // with it. In the other row the ball itself is a no-ball, and the flag is cleared.
            match.Ground.lineFreeHit = isFreeHit;
            match.Hit(BallFlight.Arc(ball * 36, 20, 50, 14, .5f));
            match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
            // Whoever takes the ball, no wicket may come of it. A ball that falls between the
            // fielders passes here as well, so the line is looked for over all ten balls and not
            // after each.
            Assert.Equal(WicketType.None, match.Ground.report!.Wicket);
        }

        Assert.Contains(heard, sound => sound.Contains(told, StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("0", false, true)]
    [InlineData("Nb-", false, false)]
    [InlineData("0", true, false)]
    public void A_free_hit_is_told_once_in_an_over_and_not_after_a_boundary(string earlier, bool isBoundary, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        // The list holds what has happened in the over so far. With "Nb-" in it, an earlier
        // no-ball has had its free hit announced, and this one must pass in silence.
        Sides.BattingClub.ballByBallUpdate = [earlier];
        (match.Ground.overStepBall, match.Ground.ballOnboundaryLine) = (true, isBoundary);
        match.Ground.Umpiring.playUmpireAnimation();
        // The announcement is held back for FreeHitDelay, so the test waits a second longer than
        // that. A shorter wait would let the silent rows pass for the wrong reason.
        match.Wait(GroundCues.FreeHitDelay + 1);

        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("free_hit", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(0, "", 50, true)]
    [InlineData(0, "Wd", 80, false)]
    [InlineData(1, "0", 80, true)]
    [InlineData(1, "0", 50, false)]
    public void An_innings_begins_with_one_cheer_and_a_star_has_his_own_later(int balls, string earlier, int skill, bool isCheered)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        // With no ball bowled and an empty over, even a batter of skill 50 is cheered. After a
        // wide the count of balls is still 0, but the over is no longer empty, so the opening
        // cheer is not repeated, not even for a skill of 80. From the next ball on, 80 is cheered
        // and 50 is not.
        var heard = Hear(recorder);
        var club = Sides.BattingClub;
        (club.currentMatchBalls, club.ballByBallUpdate) = (balls, [.. earlier.Split(' ', StringSplitOptions.RemoveEmptyEntries)]);
        (Sides.Striker.battingSkill, Sides.CurrentBowler.bowlingSkill) = (skill, 50);
        match.Ground.GroundCues.CueRunUp();

        Assert.Equal(isCheered, heard.Any(static sound => sound.Contains("Cheer", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_big_hit_is_cheered_although_the_crowd_has_just_cheered_a_short_run_up()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        CONTROLLER.BowlerType = 1;
        match.Bowl();
        match.Ground.Batting.powerShot = true;
        match.Hit(BallFlight.Arc(90, 20, 60, .5f, .5f));

        // One cheer belongs to the run-up and one to the hit. If the first, which is still fresh,
        // held back the second, there would be just one.
        Assert.Equal(2, heard.Count(static sound => sound.Contains("Cheer3", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("0", 60, true)]
    [InlineData("4", 60, false)]
    [InlineData("6", 90, true)]
    public void In_a_chases_last_over_each_six_turns_it_and_the_first_four(string earlier, float landing, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl();
        // The over so far decides: a hit landing at 60 goes for four and is told after "0" but not
        // after "4", while one that carries 90 is told even after a six. The state is set after
        // Bowl and before the hit, so that the remark on the boundary finds it.
        Sides.BattingClub.ballByBallUpdate = [earlier];
        (match.Ground.GameModelScript.MatchCues.matchFinalOver, CONTROLLER.TargetToChase) = (true, 12);
        match.Hit(BallFlight.Arc(200, 28, landing, 12, .5f));
        match.PlayUntil(() => match.Ground.report is not null);

        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("last_over_boundary", StringComparison.Ordinal)));
    }

    /// <summary>He misses his fifty by two runs, or by more.</summary>
    [Theory]
    [InlineData(0, 48, "BowledFastBowler", "DisAppoint3")]
    [InlineData(1, 42, "BowledSpinBowler", "Cheer3")]
    public void Who_is_bowled_hears_his_stumps_the_crowd_and_one_word_of_the_umpire(int bowlerType, int runs, string stumps, string crowd)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: () => CONTROLLER.BowlerType = bowlerType);
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController());
        recorder.Began += sound => heard.Add(sound.Split('/')[^1]);
        (Sides.Striker.RunsScored, Sides.BattingClub.currentMatchBalls) = (runs, 7);
        var ground = match.Ground;
        match.Bowl(new Vector3(0, 0, 7.5f));
        // The bat is switched off and the batter moved aside at each step, not just once, since
        // the match goes on moving him. The straight ball then gets through to the stumps.
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60, eachStep: () =>
        {
            (ground.batColliderHolder.On, ground.Batting.batRadius) = (false, 0);
            ground.batsmanTransform.Position = new Vector3(-1.6f, 0, 8.9f);
        });
        // The crowd's answer is asked for by hand. At 48 he is two short of fifty and the crowd is
        // disappointed; at 42 he is eight short and it cheers.
        ground.GroundCues.CrowdAmbienceOutScenarios(ground.report!.Runs);

        Assert.Contains(stumps, heard);
        Assert.Contains(crowd, heard);
        Assert.DoesNotContain("4_Group_Ohh", heard);

        // Of three umpires one would say nothing.
        match.Wait(4);
        heard.Clear();
        // The signal is played on its own, after the sounds of the real wicket have died away and
        // been cleared, so that exactly one "_Out" can be traced to it.
        ground.mainUmpireAnimation.play("Out");
        match.Wait(4);
        Assert.Single(heard, static sound => sound.EndsWith("_Out", StringComparison.Ordinal));
    }

    /// <summary>The ball may still roll to the keeper.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_leg_before_is_not_called_beaten_too(bool isOut)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl();
        // Holding the ball keeps it from reaching the keeper or the stumps and bringing sounds of
        // its own, so what is heard comes from the calls below.
        match.Ground.Ball.Hold();
        match.Ground.Batting.shotPlayed = "StraightDrive";
        if (isOut)
        {
            // The wicket has to be reported before CueBeaten is called, because it is the report
            // that should silence the word on a beaten bat.
            match.Ground.BallEnd.ReportBall(new BallReport(Wicket: WicketType.Lbw, Out: CONTROLLER.StrikerIndex));
        }
        match.Ground.GroundCues.CueBeaten();
        match.Wait(2);

        Assert.Equal(!isOut, heard.Any(static sound => sound.Contains("/good_", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_crowd_is_up_with_an_appeal_for_leg_before_and_cheers_the_raised_finger(bool isOut)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl();
        heard.Clear();
        // The verdict is fixed before the appeal is made, so the two rows play the same ball and
        // part only with the umpire's decision. The celebratory sound of the appeal is expected in
        // both.
        match.Ground.Appeals.LBW = isOut;
        match.Ground.Appeals.CanMadeLBWAppeal();
        match.PlayUntil(() => match.Ground.report is not null);

        Assert.Contains(heard, static sound => sound.Contains("Celebratory", StringComparison.Ordinal));
        Assert.Equal(isOut, heard.Any(static sound => sound.Contains("Cheer", StringComparison.Ordinal)));
        Assert.Equal(!isOut, heard.Any(static sound => sound.Contains("Applause", StringComparison.Ordinal)));

        // He has just missed his fifty.
        (Sides.Striker.RunsScored, Sides.BattingClub.currentMatchBalls) = (47, 50);
        // At 47 he is close enough to fifty for a disappointed crowd, and the row without a wicket
        // shows that this call does bring that sound. After the raised finger has been cheered it
        // must not, or the crowd would be glad and sorry about the same wicket.
        match.Ground.GroundCues.CrowdAmbienceOutScenarios(0);
        Assert.Equal(!isOut, heard.Any(static sound => sound.Contains("DisAppoint", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("StraightDrive", true)]
    [InlineData("FrontFootDefense", true)]
    [InlineData("WellLeftNormalHeight", false)]
    [InlineData("BouncerNew_02", false)]
    [InlineData("StraightDrive", true, true)]
    public void The_crowd_gasps_at_a_ball_that_beats_the_bat(string stroke, bool gasps, bool isFreeHit = false)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController());
        match.Bowl();
        match.Ground.Ball.Hold();
        (match.Ground.Batting.shotPlayed, match.Ground.lineFreeHit) = (stroke, isFreeHit);
        // Listening starts after Bowl, so that a gasp can come only from the call below. A stroke
        // and a defence that miss bring one, also on a free hit, while a ball that was left alone
        // or ducked under does not.
        recorder.Began += heard.Add;
        match.Ground.GroundCues.CueBeaten();

        Assert.Equal(gasps, heard.Any(static sound => sound.Contains("Gasp", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData("right", 9, 325)]
    [InlineData("left", 3, 215)]
    public void A_push_to_mid_wicket_is_told_of_both_hands(string hand, int swiped, float way)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch(choose: () => CONTROLLER.StrikerHand = hand);
        var heard = Hear(recorder);
        match.Bowl(new Vector3(0, 0, 5));
        match.PlayUntil(() => match.Ball.Z > 0);
        // The two directions mirror each other about 270, which is straight back past the bowler:
        // 325 is 55 to one side and 215 is 55 to the other. The same push by a left-hander thus
        // goes the other way.
        match.Ground.Batting.ShotSelected(false, swiped, way);
        match.Hit(BallFlight.Arc(way, 28, 40, 1, .5f));
        (match.Ground.Batting.shotPlayed, match.Ground.Batting.shotExecutionTime) = ("MidWicketPush", Clock.Now - 2);
        // The name and the time of the stroke are set by hand after the hit, which could have put
        // in others. The stroke then counts as two seconds old when the remark is asked for.
        match.Ground.GroundCues.CommentaryForShotMade(pickupDistance: 60);
        match.Wait(1);

        Assert.Contains(heard, static clip => clip.Contains("mid_push", StringComparison.Ordinal));
    }

    /// <summary>What pitches at his toes was no catch, nor is one off a no-ball.</summary>
    [Theory]
    [InlineData(1.2f, false, true)]
    [InlineData(1.2f, true, false)]
    [InlineData(.1f, false, false)]
    public void A_catch_that_is_dropped_is_told(float height, bool noBall, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl(new Vector3(0, 0, 5), noBall: noBall);
        match.PlayUntil(() => match.Ball.Z > 0);
        match.Hit(BallFlight.Arc(270, 22, 30, 4, .5f));
        // The height decides what sort of chance it is. The fielder is put there when the ball has
        // sunk below 1.2, at chest height, or below .1, where it is about to land.
        match.PlayUntil(() => match.Ball.Z < -12 && match.Ball.Y < height);
        var fielder = ComeLate(match);
        // Waiting for the end of his disappointment makes sure that he did fumble the ball. The
        // three seconds after it leave time for the line, which the silent rows need as much as
        // the first.
        match.PlayUntil(() => fielder.Is(FielderAction.MisfieldDisappointmentEnd));
        match.Wait(3);

        Assert.Equal(isTold, heard.Any(static clip => clip.Contains("catch_dropped", StringComparison.Ordinal)));
    }

    /// <summary>"It's six!" was followed by "Oh no, it's dropped!".</summary>
    [Fact]
    public void A_catch_that_is_dropped_over_the_rope_is_told_before_the_six()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl(new Vector3(0, 0, 5));
        match.PlayUntil(() => match.Ball.Z > 0);
        CONTROLLER.totalOvers = 2;
        match.Hit(BallFlight.Arc(270, 24, 82, 8, .5f));
        // The ball lands at 82, so at 65 it is still in the air and on its way over the rope. The
        // fielder who is put there now touches it before it becomes a six.
        match.PlayUntil(() => match.Ball.Z < -65);
        ComeLate(match);
        match.Wait(8);

        var dropped = heard.FindIndex(static clip => clip.Contains("catch_dropped", StringComparison.Ordinal));
        // The place of the six is the upper bound, so this fails if the drop is told later, and
        // also if either of the two is not told at all.
        Assert.InRange(dropped, 0, heard.FindIndex(static clip => clip.Contains("generic_six", StringComparison.Ordinal)));
    }

    /// <summary>A fielder stops it, which has been praised before, and throws it in.</summary>
    [Fact]
    public void A_drive_that_brings_no_run_is_told_and_so_is_the_throw()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        sound.GenField = true;
        recorder.Began += heard.Add;
        match.Bowl();
        match.Hit(BallFlight.Arc(250, 20, 5, .5f, .5f));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);
        // Some words on the throw are longer than others.
        sound.SkipCommentary();
        // The waiting words have just been skipped, so the remark on the drive does not have to
        // queue behind the praise of the throw. The list of sounds is not cleared, which is why
        // both can be looked for below.
        match.Ground.GroundCues.PlayDriveShotCommentary(250, match.Ground.Holding.CutSceneFielder);
        match.Wait(2);

        Assert.Contains(heard, static clip => clip.Contains("field_throw", StringComparison.Ordinal));
        Assert.Contains(heard, static clip => clip.Contains("drive_no_runs", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(18, false)]
    [InlineData(19, true)]
    public void The_last_over_of_a_chase_is_called_to_whoever_closes_its_cards_at_once(int overs, bool isCalled)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, CONTROLLER.ReqRunRate) = (1, 9, 9);
        // Nineteen overs are 114 balls and bring the call; eighteen are 108 and do not.
        Sides.BattingClub.currentMatchBalls = 6 * overs;
        var game = match.Ground.GameModelScript;
        game.NewOver();
        // Both score cards are closed without any time between them. A call that depended on the
        // player lingering over the cards would be lost here.
        game.BattingScoreCardScript.NavigateToNextPage();
        game.BowlingScoreCardScript.NavigateToNextPage();
        match.Wait(2);

        Assert.Equal(isCalled, heard.Any(static sound => sound.Contains("FinalOver", StringComparison.Ordinal)));
    }

    /// <summary>Of the last boundary, as a rule.</summary>
    [Fact]
    public void Who_speaks_when_a_match_is_won_ends_his_sentence_and_the_next_word_is_of_the_win()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        new Cue(CueEvent.BoundaryInFinalOver, -1).Say();
        new Cue(CueEvent.Four).Say();
        // The pause lets the first sentence begin. Clearing the list then removes it, so that from
        // here on a new entry means a new sentence and not the one still being spoken.
        match.Wait(.3f);
        heard.Clear();
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, Sides.BattingClub.currentMatchScores) = (1, 4, 4);
        match.Ground.GameModelScript.CheckForInningsComplete();
        MatchCues.RemarkOnWin(new ScoredBall(
            IsLegal: true, IsFaced: true, Runs: 4, 0, CONTROLLER.StrikerIndex, IsWicket: false, WicketType.None, Bowler: 6, 0, 0, IsBoundary: true));
        match.Wait(1);
        // A second later nothing new may have started: the remark on the win has to wait for the
        // sentence that is under way and must not cut it short.
        Assert.Empty(heard);

        match.Wait(3);
        // Exactly one sound has begun by now, and it is of the win. The word on the four, which
        // was asked for before it, must therefore not be heard in between or afterwards.
        Assert.Contains("/Winning", Assert.Single(heard), StringComparison.Ordinal);
    }

    /// <summary>In a contest nobody notices that another man bats after a wicket.</summary>
    [Theory]
    [InlineData(CONTROLLER.GameMode.None, 0, 1, "OffTheMarkSingle")]
    [InlineData(CONTROLLER.GameMode.None, 5, 1, "run_completed")]
    [InlineData(CONTROLLER.GameMode.None, 0, 4, "OffTheMarkBoundaryFirstBall")]
    [InlineData(CONTROLLER.GameMode.BattingMultiplayer, 0, 1, "run_completed")]
    [InlineData(CONTROLLER.GameMode.BattingMultiplayer, 0, 4, null)]
    public void First_runs_are_told_once_and_as_such(CONTROLLER.GameMode mode, int before, int runs, string? told)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.gameMode = mode);
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        var (cues, said) = (match.Ground.GameModelScript.MatchCues, new HashSet<string>());
        (Sides.Striker.RunsScored, Sides.Striker.BallsPlayed) = (before, 1);
        var ball = new ScoredBall(
            IsLegal: true, IsFaced: true, runs, 0, CONTROLLER.StrikerIndex, IsWicket: false, WicketType.None, Bowler: 6, 0, 0, IsBoundary: runs == 4);
        // Half of the first singles pass without a word.
        for (var time = 0; time < 20; time++)
        {
            // Both remarks are asked for on the same ball, since either could speak of the runs.
            // Collected over twenty rounds, the set shows whether the two ever tell different
            // things.
            cues.RemarkOnStroke(ball);
            cues.RemarkOnRuns(ball);
            // Cutting the line at its last underscore drops the number of the variant, so
            // "run_completed_1" and "run_completed_2" would count as one.
            said.UnionWith(sound.commentaryClips.Select(static line => line[..line.LastIndexOf('_')]));
            sound.SkipCommentary();
            sound.ForgetOver();
        }

        Assert.Equal(told is null ? [] : [told], said);
    }

    /// <summary>"Good understanding between these two", it was said after the last ball.</summary>
    [Theory]
    [InlineData(1, false, 0)]
    [InlineData(2, false, 1)]
    [InlineData(2, true, 0)]
    public void Nobody_praises_a_pair_in_a_match_of_one_over_or_after_an_innings(int overs, bool isOver, int lines)
    {
        using var match = new HeadlessMatch();
        match.Ground.GameModelScript.inningsCompleted = isOver;
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        (CONTROLLER.totalOvers, match.Ground.GameModelScript.MatchRewards.currentPartnership) = (overs, 30);
        // A partnership of 30 earns a line when two overs are played and the innings goes on. The
        // same 30 in a match of one over, or with the innings completed, must leave the queue
        // empty.
        match.Ground.GameModelScript.MatchCues.CalculatePartnershipForCommentary();

        Assert.Equal(lines, sound.commentaryClips.Count);
    }

    [Theory]
    [InlineData(1, "run_completed")]
    [InlineData(2, "two_runs")]
    public void Runs_that_end_an_over_are_told_once(int runs, string told)
    {
        using var match = new HeadlessMatch();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        var game = match.Ground.GameModelScript;
        var ball = new ScoredBall(
            IsLegal: true, IsFaced: true, Runs: 1, 0, CONTROLLER.StrikerIndex, IsWicket: false, WicketType.None, Bowler: 6, 0, 0, IsBoundary: false);
        // Five singles bring the over to its last ball. What was said about them is skipped
        // afterwards, so that the queue holds only words on the sixth.
        for (var before = 0; before < 5; before++)
        {
            game.Scorer.Score(ball);
        }
        sound.SkipCommentary();
        // The stroke is remarked on first and the score taken after it, and the score also closes
        // the over. Both steps could tell the runs, and Assert.Single fails if both do.
        game.MatchCues.RemarkOnStroke(ball with { Runs = runs });
        game.Scorer.Score(ball with { Runs = runs });

        Assert.StartsWith(told, Assert.Single(sound.commentaryClips), StringComparison.Ordinal);
    }

    /// <summary>The match goes on after a wicket in its last over, but not after the last one.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(10, false)]
    public void Nobody_speaks_of_the_new_batter_or_of_a_hat_trick_to_come_when_all_are_out(int down, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, Sides.BattingClub.currentMatchWickets) = (1, 9, down);
        var cues = match.Ground.GameModelScript.MatchCues;
        cues.matchFinalOver = true;
        // Two wickets in a row make the next ball a chance of a hat-trick, and the flag above
        // makes this the last over. Both remarks are thus due, and with ten wickets down both must
        // be dropped.
        Sides.CurrentBowler.WicketsInBallCount = 2;
        cues.DetermineFollowUpCommentary(
            new ScoredBall(IsLegal: true, IsFaced: true, 0, 0, 0, IsWicket: true, WicketType.Bowled, Bowler: 6, 0, Out: 0, IsBoundary: false));
        match.Wait(6);

        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("last_over_wicket", StringComparison.Ordinal)));
        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("Hattrick", StringComparison.Ordinal)));
    }

    /// <summary>The last boundary may have been the ball before.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(30, false)]
    public void No_boundary_comes_at_last_in_an_innings_that_has_just_been_gone_on_with(int ballsBefore, bool isTold)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        Sides.BattingClub.currentMatchBalls = ballsBefore;
        // NewInnings has to see the number of balls already bowled, so it stands between the two
        // assignments. Begun at 0, the innings has gone 31 balls without a known boundary; taken
        // up again at 30, only one, which is too few to speak of a long wait.
        match.Ground.NewInnings();
        Sides.BattingClub.currentMatchBalls = 31;
        match.Bowl();
        match.Hit(BallFlight.Arc(90, 40, 20, 1, .5f));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);

        Assert.Equal(isTold, heard.Any(static sound => sound.Contains("LongTimeFour", StringComparison.Ordinal)));
    }

    /// <summary>"One last treat before the change of ends", it was said, and the match was over.</summary>
    [Theory]
    [InlineData(5, 30, true)]
    [InlineData(5, 4, false)]
    [InlineData(11, 30, false)]
    public void A_four_comes_before_the_change_of_ends_only_where_they_change(int ballsBefore, int needed, bool isTold)
    {
        using var match = new HeadlessMatch();
        var sound = new SceneObject("Sound").Add(new SoundController());
        sound.InitiateGroundAudio();
        var words = new EveryWord(sound.Commentator!);
        // The commentator is replaced by one who notes the possible lines and says none. One pick
        // would show a single variant, and a wrong one could slip through by chance.
        sound.Commentator = words;
        match.Bowl();
        (CONTROLLER.totalOvers, CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (2, 1, needed);
        (Sides.BattingClub.currentMatchBalls, Sides.BattingClub.ballByBallUpdate) = (ballsBefore, ["4"]);
        match.Ground.GameModelScript.Scorer.currentBall = 4;
        match.Hit(BallFlight.Arc(90, 40, 20, 1, .5f));
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);

        // The first line fits any four off the last ball, and it shows that the cue was asked for
        // in each row. The fourth needs a change of ends: the 6th of 12 balls with 30 to get has
        // one, a target of 4 is reached by the hit, and the 12th ball ends the innings.
        Assert.Contains("LastBallFour_01", words.Clips);
        Assert.Equal(isTold, words.Clips.Contains("LastBallFour_04"));
    }

    /// <summary>Also where nobody would praise the stroke itself.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fifty_by_a_four_is_told_once_and_to_its_end(bool isEdged)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        var ground = match.Ground;
        Sides.Striker.RunsScored = 47;
        match.Bowl();
        match.Hit(BallFlight.Arc(90, 40, 20, 1, .5f));
        (ground.Batting.slipShot, ground.BallInPlay.savedBallAngle) = (isEdged, 90);
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60);
        // From 47 a four brings him past fifty. The late timing would otherwise earn the word on
        // an edge, as it does in other tests here, but the fifty is to be told instead.
        ground.GameModelScript.MatchCues.RemarkOnStroke(new ScoredBall(
            IsLegal: true, IsFaced: true, Runs: 4, 0, CONTROLLER.StrikerIndex, IsWicket: false, WicketType.None, Bowler: 6, 0, 0, IsBoundary: true)
        {
            Facts = new() { IsRightHanded = true, WentToSlips = isEdged, Timing = "LATE" },
        });
        // The celebration could tell the fifty a second time or cut off the first telling. Eight
        // seconds are enough for a repeated line to show up in the list.
        ground.Milestones.batsmanCelebration("halfcentury", 0);
        match.Wait(8);

        Assert.Single(heard, static sound => sound.Contains("Fifty", StringComparison.Ordinal));
        Assert.DoesNotContain(heard, static sound => sound.Contains("OutsideEdge", StringComparison.Ordinal));
    }

    /// <summary>"Beautifully struck", it was said of a stroke that had come off the wrong part of the bat.</summary>
    [Theory]
    [InlineData(-4, true)]
    [InlineData(0, false)]
    public void A_loft_that_was_blamed_is_not_praised_as_it_goes_for_four(float swipedAt, bool isBlamed)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        match.Bowl();
        // The ball's place at the swipe is the one difference between the rows: at -4 the bat
        // comes early, at 0 it is in time. The flight that follows is fixed by hand and is the
        // same for both.
        match.PlayUntil(() => match.Ball.Z > swipedAt);
        match.Ground.Batting.ShotSelected(true, 1, ComputerDirection.Angle(1));
        match.Hit(BallFlight.Arc(90, 40, 20, 1, .5f));
        match.Ground.Batting.powerShot = true;
        match.PlayUntil(() => match.Ground.report is not null, withinSeconds: 60);

        Assert.Equal(isBlamed, heard.Any(static sound => sound.Contains("poor_loft", StringComparison.Ordinal)));
        // The blame is carried on: the four after a poor loft is called an edge, and the four
        // after a good one is not.
        Assert.Equal(isBlamed, heard.Any(static sound => sound.Contains("OutsideEdge", StringComparison.Ordinal)));
    }

    /// <summary>The second of an over is not praised.</summary>
    [Theory]
    [InlineData("", false)]
    [InlineData("4", true)]
    public void A_four_that_was_praised_is_not_called_a_mishit(string ballBefore, bool isCalled)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        var ground = match.Ground;
        // Without an earlier four the hit is praised on its way, and late timing must not
        // contradict that afterwards. With a "4" in the over the praise is left out, which makes
        // room for the word on the mishit.
        Sides.BattingClub.ballByBallUpdate = [ballBefore];
        match.Bowl();
        match.Hit(BallFlight.Arc(90, 40, 20, 1, .5f));
        ground.BallInPlay.savedBallAngle = 90;
        match.PlayUntil(() => ground.report is not null, withinSeconds: 60);
        ground.GameModelScript.MatchCues.RemarkOnStroke(new ScoredBall(
            IsLegal: true, IsFaced: true, Runs: 4, 0, CONTROLLER.StrikerIndex, IsWicket: false, WicketType.None, Bowler: 6, 0, 0, IsBoundary: true)
        {
            Facts = new() { IsRightHanded = true, Timing = "LATE" },
        });
        match.Wait(4);

        Assert.Equal(isCalled, heard.Any(static sound => sound.Contains("OutsideEdge", StringComparison.Ordinal)));
        Assert.Equal(!isCalled, heard.Any(static sound => sound.Contains("/Generic", StringComparison.Ordinal)));
    }

    /// <summary>His partner, who has been slow, is on strike by then.</summary>
    [Fact]
    public void A_quick_fifty_by_a_single_is_told_as_one()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = Hear(recorder);
        AchievementBook.InitTrophy();
        match.Bowl();
        (Sides.Striker.RunsScored, Sides.Striker.BallsPlayed) = (49, 20);
        // The single takes him from 49 to 50, with 20 balls faced before it. TakeResult also
        // changes the strike, so the pace of the fifty has to be read from the batter named in the
        // ball and not from whoever is on strike afterwards.
        match.Ground.GameModelScript.TakeResult(new ScoredBall(
            IsLegal: true, IsFaced: true, Runs: 1, 0, CONTROLLER.StrikerIndex, IsWicket: false, WicketType.None, Bowler: 6, 0, 0, IsBoundary: false));
        match.Wait(4);

        Assert.Contains(heard, static sound => sound.Contains("QuickFifty", StringComparison.Ordinal));
    }

    /// <summary>At night the stumps' lights are worth a word of their own, in place of one about the batter.</summary>
    [Fact]
    public void One_wicket_that_is_told_by_lights_does_not_silence_the_next()
    {
        using var match = new HeadlessMatch();
        var voice = new SceneObject("Sound").Add(new SoundController()).Commentator!;
        Assert.NotNull(voice.Pick(CueEvent.StumpLights));
        // The line on the lights has used up the word for this wicket, so the duck goes untold.
        // The next ball has to lift that again, or a duck later in the match would be passed over
        // as well.
        Assert.Null(voice.Pick(CueEvent.Duck));

        match.Bowl();
        Assert.NotNull(voice.Pick(CueEvent.Duck));
    }

    [Theory]
    [InlineData(false, false, "StraightDrive_01")]
    [InlineData(true, false, "EdgedFast_01")]
    [InlineData(false, true, "EdgedFast_01")]
    public void An_edge_sounds_like_one(bool toSlips, bool toKeeper, string bat)
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController());
        recorder.Began += sound => heard.Add(sound.Split('/')[^1]);
        match.Bowl();
        match.Ground.Batting.shotPlayed = "StraightDrive";
        // The contact is handed over ready-made, with the same flight in all rows. The sound can
        // therefore depend on nothing but the two flags, and either of them alone is enough for an
        // edge.
        match.Ground.Batting.BallTiming(new(match.Ball, BallFlight.Arc(90, 20, 5, .5f, .5f), HitKind.Ground, toSlips, toKeeper));

        Assert.Contains(bat, heard);
    }

    [Fact]
    public void The_third_umpires_board_falls_silent_with_his_decision()
    {
        using var recorder = new Recorder();
        using var match = new HeadlessMatch();
        new SceneObject("Sound").Add(new SoundController());
        (CONTROLLER.crowdSoundValue, CONTROLLER.ActionReplayToggle) = (0, 0);
        match.Bowl();
        match.Ground.Run(match.Ground.ThirdUmpire.AskThirdUmpire(isOut: true, seconds: 2));

        // The first six seconds take in the two that the decision needs, with the board to be
        // heard. The second call lets six more pass and then wants complete silence, which is
        // possible because the crowd has been turned down to zero.
        Assert.True(Listen(6) > .01f);
        Assert.Equal(0, Listen(6, after: 6));

        float Listen(float seconds, float after = 0)
        {
            match.Wait(after);
            var loudest = 0f;
            // The parameter itself is counted down by the length of each step, so the wait ends
            // after that much time in the match. The loudest step is kept, as a mean could hide a
            // short sound.
            match.PlayUntil(() => seconds <= 0, withinSeconds: 60, eachStep: () => (seconds, loudest) = (seconds - Clock.Step, MathF.Max(loudest, recorder.TakeStep())));
            return loudest;
        }
    }

    /// <summary>A fielder is there only as the ball comes to his hands.</summary>
    private static Fielder ComeLate(HeadlessMatch match)
    {
        var fielder = match.Ground.Fielders[1];
        // He stands on the ground half a unit ahead of the ball, which is flying towards negative
        // Z, so it is upon him before he can get ready.
        fielder.Place = match.Ball with { Y = 0, Z = match.Ball.Z - .5f };
        fielder.activeFielderAction = FielderAction.WaitToPick;
        // Besides his waiting pose he needs his slot in the list of active fielders, which is how
        // the fielding learns that he is after this ball.
        match.Ground.Fielding.activeFielderNumber.Add(fielder.Slot);
        return fielder;
    }

    /// <summary>The names of all sounds that begin from now on.</summary>
    private static List<string> Hear(Recorder recorder)
    {
        var heard = new List<string>();
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();
        // Listening begins last, so sounds that start while the controller is being set up are not
        // in the list. The names keep their folders, which is why callers search them for a part
        // and do not compare them whole.
        recorder.Began += heard.Add;
        return heard;
    }

    /// <summary>Keeps all that the commentators might have said.</summary>
    private sealed class EveryWord(ICommentator commentator) : ICommentator
    {
        public HashSet<string> Clips { get; } = [];

        public Remark? Pick(CueEvent told)
        {
            // The real commentator chooses among variants, so he is asked thirty times for each
            // event to bring up as many as possible. A variant could still be missed, though with
            // a handful of them that is very unlikely. Where he has nothing to say, an empty name
            // goes into the set, which matches none of the clips that are looked for.
            Clips.UnionWith(Enumerable.Range(0, 30).Select(_ => commentator.Pick(told)?.Clip ?? ""));
            // No remark is handed on, so nothing is queued or spoken.
            return null;
        }
    }
}
