/*
 * Plays matches through MatchTrial and checks how innings, overs, ties and super overs follow each
 * other. The next callback supplies each ball, and several tests also use it as a probe that notes
 * the state just before a ball is bowled. PlayUntil carries the match on to a condition, after
 * which the test reads or changes the static state in CONTROLLER, Sides and MatchTrial.Match. That
 * state is shared by matches, so one trial is disposed before the next is built. Tests of a match
 * that is left and resumed hand over a data folder or call Reopen.
 */
namespace Tests;

/// <summary>The course of a match on a ground that only reports balls.</summary>
public sealed class CourseTests
{
    /// <summary>
    /// A match of nothing but these is level at nought each, which is how several tests reach the
    /// tie and the super over.
    /// </summary>
    private static readonly PlayedBall dot = PlayedBall.Hit(0);

    /// <summary>Every length and both leagues, with and without replays, with balls of all kinds.</summary>
    [Fact]
    public void Random_matches_end_and_are_counted_right()
    {
        // The seeds are fixed, so a match that fails can be played again by its number. Faults are
        // asserted inside the loop, and the first bad seed ends the test.
        for (var seed = 1; seed <= 60; seed++)
        {
            using var match = MatchTrial.AtRandom(seed);

            match.PlayUntil();

            Faults.AssertNone(match.Faults);
        }
    }

    [Theory]
    [InlineData(CONTROLLER.GameMode.QuickPlay, 0, true)]
    [InlineData(CONTROLLER.GameMode.Tournament, 0, false)]
    [InlineData(CONTROLLER.GameMode.Tournament, 2, true)]
    public void Level_scores_end_a_match_of_the_league_and_nothing_else(CONTROLLER.GameMode mode, int stage, bool goesOn)
    {
        // With dots only both sides stay at nought. Two innings of two overs make 24 balls, and a
        // super over adds one over for each side, 12 more. That one is level too, yet no second
        // follows: the count stops at 36.
        using var match = new MatchTrial(seed: 1, next: () => dot);
        (CONTROLLER.gameMode, CONTROLLER.tournamentType) = (mode, "Tarvo");
        if (MatchMode.Now.HasLeague)
        {
            LeagueRecord.Open();
            CONTROLLER.tournamentStage = stage;
        }

        Assert.True(match.PlayUntil());

        Assert.Equal(goesOn ? 24 + 12 : 24, match.Balls);
        Assert.All(CONTROLLER.PlayingTeamList, side => Assert.Equal("yes", side.inningsPlayed));
    }

    /// <summary>Whoever batted last bats first, however often the match is left before the first ball.</summary>
    [Fact]
    public void A_super_over_begins_with_the_same_side_each_time()
    {
        // The four visits share one folder, and each after the first resumes what the one before
        // it left there. If the sides were swapped on each return, the list would alternate
        // instead of holding one value four times.
        var folder = Directory.CreateTempSubdirectory("tarvo").FullName;
        var (sides, first) = (new List<int>(), 0);
        for (var visit = 0; visit < 4; visit++)
        {
            using var match = new MatchTrial(seed: 1, next: () => dot, dataFolder: folder, resumes: visit > 0);
            match.PlayUntil(() => visit > 0 || match.Balls == 1);
            // Read once, after the first ball of the first visit, when it is settled who bats.
            // Later visits keep this value, because by then the super over may have changed the
            // field.
            first = visit > 0 ? first : CONTROLLER.meFirstBatting;
            match.PlayUntil(() => CONTROLLER.isSuperOver && CONTROLLER.totalWickets == 2);
            // Visits 0 and 2 go on to the brink of the first ball, while 1 and 3 are left as soon
            // as the super over is set up with its limit of two wickets. Both ways of leaving are
            // thus followed by a return.
            if (visit % 2 == 0)
            {
                match.PlayUntil(() => CONTROLLER.totalOvers == 1 && MatchTrial.Match.action is MatchAction.BowlingCard or MatchAction.NextBall);
            }
            sides.Add(CONTROLLER.meFirstBatting);
        }

        // The sides are numbered 0 and 1, so 1 - first is the side that batted second: if first is
        // 1, the list must be 0, 0, 0, 0.
        Assert.Equal(Enumerable.Repeat(1 - first, 4), sides);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_super_over_begins_with_both_sides_as_the_match_did()
    {
        // A four off each ball brings both sides to 48 in their twelve balls, so the match is
        // level with runs on the board.
        using var match = new MatchTrial(seed: 1, next: () => PlayedBall.Hit(4));
        var before = Players();
        Assert.True(match.PlayUntil(() => CONTROLLER.isSuperOver));
        PickOthers();

        Assert.True(match.PlayUntil(() => CONTROLLER.totalOvers == 1 && MatchTrial.Match.action == MatchAction.NextBall));

        Assert.Equal(before, Players());

        // The spread into an array takes the values at once. A lazy query would read the players
        // again at the comparison and find them equal to themselves, whatever had changed.
        static (int, float)[] Players() =>
            [.. CONTROLLER.PlayingTeamList.SelectMany(side => side.PlayerList).Select(player => (player.BatsmanList.pid, player.BatsmanList.batsmanTimingSkill))];

        // A match may be left for another one, in which others play.
        static void PickOthers()
        {
            // The side is held by reference and put back at the end, so the list has its own entry
            // again while whatever the draft wrote elsewhere remains. The super over must find its
            // players in spite of that.
            var side = CONTROLLER.PlayingTeamList[0];
            JSONReader.GetMyTeamList();
            var draft = new SquadDraft(CONTROLLER.TotalSquadList[0]);
            foreach (var plays in new[] { true, false })
            {
                // One who plays is turned first, then one who does not. Bowlers, captain and
                // keeper are passed over, and Turn has to return null both times.
                Assert.Null(draft.Turn(Array.FindIndex(draft.Players, player =>
                    player is { isBowler: false, isCaptain: false, isKeeper: false } && player.BatsmanList.playingXI == plays)));
            }
            draft.Keep(draft.UsualKeeper, CONTROLLER.PlayingTeamList[0]);
            CONTROLLER.PlayingTeamList[0] = side;
        }
    }

    /// <summary>The match may be left at the tie, and the player's eleven changed before he goes on with it.</summary>
    [Fact]
    public void Who_is_drafted_before_a_super_over_still_plays_it_for_his_club()
    {
        using var match = new MatchTrial(seed: 1, next: () => PlayedBall.Hit(4));
        // Both are read before play: the men of side 1 by their mid, and side 0 by its timing
        // skills, to be compared again once the super over is about to begin.
        var (before, form) = (Men(1), Form());
        Assert.True(match.PlayUntil(() => CONTROLLER.isSuperOver));
        (CONTROLLER.gameMode, CONTROLLER.tournamentStage) = (CONTROLLER.GameMode.Zezodadu11, 1);
        // The first man of side 1 takes the first place in the player's eleven and the rest stay,
        // so two sides now lay claim to him. Side 1 must still have him afterwards.
        CONTROLLER.totalUserData.userData.Tarvo.PlayingXI.P11Mid = [before[0], .. Men(0)[1..]];

        Assert.True(match.PlayUntil(() => CONTROLLER.totalOvers == 1 && MatchTrial.Match.action == MatchAction.NextBall));

        Assert.Equal(before, Men(1));
        Assert.Equal(form, Form());

        static int[] Men(int side) => [.. CONTROLLER.PlayingTeamList[side].PlayerList.Select(player => player.BatsmanList.mid)];

        // One of them has left the eleven.
        static float[] Form() => [.. CONTROLLER.PlayingTeamList[0].PlayerList.Select(player => player.BatsmanList.batsmanTimingSkill)];
    }

    /// <summary>The over's own balls come back with a match, and none of those before.</summary>
    [Theory]
    [InlineData(6, 0)]
    [InlineData(8, 2)]
    [InlineData(12, 0)]
    public void A_match_that_was_left_goes_on_with_the_balls_of_its_over(int left, int balls)
    {
        // After 8 balls the second over has two, so 2 must come back. After 6 an over has just
        // ended and after 12 an innings, so the count is 0.
        var (folder, seen) = (Directory.CreateTempSubdirectory("tarvo").FullName, -1);
        using (var match = new MatchTrial(seed: 1, next: Bowl, dataFolder: folder))
        {
            // Stops where the next ball is due and the game can be paused, with the ball before it
            // fully counted.
            match.PlayUntil(() => match.Balls == left && MatchTrial.Match is { action: MatchAction.NextBall, Pause.CanPauseGame: true });
            match.Reopen();
            match.PlayUntil(() => match.Balls > left);
        }

        Assert.Equal(balls, seen);
        Directory.Delete(folder, recursive: true);

        // Notes the length of the over's list before each ball, so the last value belongs to the
        // first ball after Reopen. Were none bowled, the value from before would remain, 1 instead
        // of 2 in the case of 8 balls, and the test would fail.
        PlayedBall Bowl()
        {
            seen = Sides.BattingClub.ballByBallUpdate.Count;
            return dot;
        }
    }

    [Fact]
    public void Nobody_bats_in_a_super_over_as_he_was_out_before()
    {
        // Declared before it is built because the callback reads match.Balls. The callback must
        // therefore not run until the constructor has returned.
        MatchTrial match = null!;
        // Balls 0 and 12 open the two innings, so each side loses a wicket at once and the match
        // is still level at nought.
        match = new MatchTrial(seed: 1, next: () => match.Balls is 0 or 12 ? PlayedBall.Out(WicketType.Bowled) : dot);
        using (match)
        {
            match.PlayUntil(() => CONTROLLER.isSuperOverStarted);

            Assert.Equal([("NOT OUT", ""), ("NOT OUT", "")], new[] { Sides.Striker, Sides.NonStriker }.Select(player => (player.Status, player.Status1)));
        }
    }

    /// <summary>The innings ends a moment after them, while they are still spoken of. One run is enough, and two are one more.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Nobody_is_cut_short_who_tells_of_the_winning_runs(int runs)
    {
        using var recorder = new Recorder();
        // currentInnings is 0 in the first innings, which makes each hit a dot, and 1 in the
        // second. The target is then one run, and the first ball wins with one or two.
        using var match = new MatchTrial(seed: 3, next: () => PlayedBall.Hit(runs * CONTROLLER.currentInnings));
        match.PlayUntil(() => CONTROLLER.currentInnings == 1);
        // The sound is added only when the chase begins, so the clips looked at below do not come
        // from the first innings.
        new SceneObject("Sound").Add(new SoundController()).InitiateGroundAudio();

        match.PlayUntil();

        Assert.StartsWith("Winning", string.Concat(CONTROLLER.sndController!.commentaryClips), StringComparison.Ordinal);
    }

    [Fact]
    public void A_wicket_ends_a_level_chase_off_a_wide_too()
    {
        // Twelve dots, then all out: the last man is stumped off the wide that brings the scores level.
        var balls = new Queue<PlayedBall>([PlayedBall.Hit(1), .. Enumerable.Repeat(dot, 11), .. Enumerable.Repeat(PlayedBall.Out(WicketType.Bowled), 9)]);
        // Once the queue is empty, the tenth wicket falls to a wide. The first innings made 1 in
        // 12 balls; nine wickets and this wide bring the count to 22, so Balls includes the wide.
        using var match = new MatchTrial(seed: 1, next: () => balls.TryDequeue(out var ball) ? ball : PlayedBall.Wide() with { Wicket = WicketType.Stumped });

        match.PlayUntil(() => CONTROLLER.isSuperOver || MatchTrial.IsOver);

        Assert.Equal((22, true), (match.Balls, CONTROLLER.isSuperOver));
    }

    /// <summary>Else five dots over two overs would pass for a maiden, and the next over's first bouncer would be a wide.</summary>
    [Fact]
    public void Dots_and_bouncers_are_counted_anew_in_each_over()
    {
        var (dots, bouncers) = (new List<int>(), new List<int>());
        using var match = new MatchTrial(seed: 1, next: () =>
        {
            dots.Add(CONTROLLER.DotInAOver);
            // The test raises the count itself, as if each ball were a bouncer, and notes the
            // value from before. Only a reset at the new over can bring it back to 0.
            bouncers.Add(CONTROLLER.bouncerNo++);
            return dot;
        });

        match.PlayUntil(() => match.Balls == 12);

        Assert.Equal([0, 1, 2, 3, 4, 5, 0, 1, 2, 3, 4, 5], dots);
        Assert.Equal(dots, bouncers);
    }

    /// <summary>Only in matches of twenty overs.</summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 36)]
    public void A_power_play_lasts_six_overs(int length, int balls)
    {
        // The argument overs is a place in the list of lengths and not a number of overs: 3 stands
        // for twenty. The 48 balls run two overs past the power play, so one that lasted too long
        // would count more than 36.
        var restricted = 0;
        using var match = new MatchTrial(seed: 1, overs: length, next: () =>
        {
            restricted += CONTROLLER.PowerPlay ? 1 : 0;
            return dot;
        });

        match.PlayUntil(() => match.Balls == 48);

        Assert.Equal(balls, restricted);
    }

    /// <summary>As achievements count them: a wide between two of them changes nothing, a ball without a boundary does.</summary>
    [Fact]
    public void Fours_in_a_row_follow_each_other()
    {
        var balls = new Queue<PlayedBall>(
            [PlayedBall.Boundary(4), PlayedBall.Boundary(4), PlayedBall.Wide(), PlayedBall.Boundary(4), dot, PlayedBall.Boundary(4), PlayedBall.Boundary(6), dot]);
        var rows = new List<int>();
        // The count is noted before each ball and so shows what the ball before it did: 2 stands
        // both before and after the wide, and the dot sets 3 back to 0. The toss is skipped below
        // and the player's side bats, so the seed does not decide whose fours these are.
        using var match = new MatchTrial(seed: 1, next: () =>
        {
            rows.Add(CONTROLLER.AchievementsConsecutiveFourCount);
            return balls.Dequeue();
        });
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (true, 1);

        match.PlayUntil(() => balls.Count == 0);

        Assert.Equal([0, 1, 2, 2, 3, 0, 1, 0], rows);
    }

    [Fact]
    public void A_no_ball_brings_a_free_hit_that_no_wide_uses_up()
    {
        // The last dot only serves to show the state after the free hit. The no-ball sets the
        // flag, the wide leaves it, and the first dot uses it up, which gives false, true, true,
        // false.
        var balls = new Queue<PlayedBall>([PlayedBall.NoBall(4, isBoundary: true), PlayedBall.Wide(), dot, dot]);
        var free = new List<bool>();
        using var match = new MatchTrial(seed: 1, next: () =>
        {
            free.Add(CONTROLLER.isFreeHitBall);
            return balls.Dequeue();
        });

        match.PlayUntil(() => balls.Count == 0);

        Assert.Equal([false, true, true, false], free);
    }

    [Fact]
    public void Milestones_are_celebrated_once_and_play_goes_on()
    {
        // Sixes keep the strike and the end of an over changes it. In five overs one batsman faces
        // 18 balls for 108 and the other 12 for 72, together 180. The index is 2 for the first and
        // 1 for the second, and sorting spares the test from knowing who opened.
        using var match = new MatchTrial(seed: 1, overs: 1, next: () => PlayedBall.Boundary(6));

        match.PlayUntil(() => match.Balls == 30);
        match.PlayUntil(() => CONTROLLER.currentInnings == 1);

        // BatTeamIndex already names the side that chases, so the other one is the side that made
        // the runs.
        var side = CONTROLLER.PlayingTeamList[1 - CONTROLLER.BatTeamIndex].PlayerList;
        Assert.Equal([1, 2], side.Take(2).Select(player => player.BatsmanList.centuryIndex).Order());
        Assert.Equal(180, side.Sum(player => player.BatsmanList.RunsScored));
    }

    [Fact]
    public void Three_wickets_in_three_balls_are_a_hat_trick()
    {
        // The dot at the end keeps the queue from running empty before the third wicket has been
        // counted.
        var balls = new Queue<PlayedBall>([.. Enumerable.Repeat(PlayedBall.Out(WicketType.Bowled), 3), dot]);
        using var match = new MatchTrial(seed: 2, next: balls.Dequeue);

        match.PlayUntil(() => balls.Count == 0);

        Assert.Equal((Sides.UserBowls ? 1 : 0, 3), (CurrencyCoins.HattrickCoins, Sides.CurrentBowler.Wicket));
        // Makes sure that this seed puts the player's side in the field. Otherwise the check above
        // would be content with no coin at all.
        Assert.True(Sides.UserBowls);
    }

    /// <summary>It comes back with the next ball, and not for one picture before the cards between two overs.</summary>
    [Fact]
    public void The_strip_stays_away_after_a_milestone_on_the_last_ball_of_an_over()
    {
        using var match = new MatchTrial(seed: 1, next: () => PlayedBall.Boundary(4)) { IsSlow = true };
        CONTROLLER.ActionReplayToggle = 0;
        var model = MatchTrial.Match;
        match.PlayUntil(() => CONTROLLER.CurrentBall == 4);
        // CurrentBall starts an over at -1, so 4 means that five balls are bowled. The sixth is a
        // four and takes the striker from 46 to 50 as the over ends.
        Sides.Striker.RunsScored = 46;
        match.PlayUntil(() => model.BatsmanCelebrationScript.Owner.On);

        match.PlayUntil(() => model.ScoreBoardScript.Owner.On);

        // A strip that came back straight after the celebration would still find the old over's
        // count. At -1 the new over has begun.
        Assert.Equal(-1, CONTROLLER.CurrentBall);
    }

    /// <summary>As one between two machines may be. The player could neither run nor pause before the next replay.</summary>
    [Fact]
    public void A_match_begins_without_the_replay_in_which_the_last_one_was_left()
    {
        // Set before the trial is built, as a match left in a replay would leave it, so it has to
        // be cleared on the way to the first ball.
        CONTROLLER.ReplayShowing = true;
        using var match = new MatchTrial(seed: 1, next: () => dot);
        match.PlayUntil(() => match.Balls == 1);

        Assert.False(CONTROLLER.ReplayShowing);
    }

    [Fact]
    public void The_back_key_pauses_and_play_comes_back_with_its_controls()
    {
        using var match = new MatchTrial(seed: 1, next: () => dot) { IsSlow = true };
        match.PlayUntil(() => match.Balls == 2);
        var model = MatchTrial.Match;

        match.PlayUntil(() => model.Pause.CanPauseGame);
        model.KeyBoardInput();
        Assert.True(model.Pause.isGamePaused && model.Pause.PauseButtonPressed && !model.ScoreBoardScript.Owner.Visible);

        model.Pause.GamePaused(false);
        // The controls are checked only after this wait, as they need not be back at the moment
        // the pause is lifted.
        match.Wait(190);
        Assert.False(model.Pause.isGamePaused || model.Pause.PauseButtonPressed);
        Assert.True(model.ScoreBoardScript.Owner.Visible);
    }

    [Fact]
    public void One_tap_goes_on_once()
    {
        using var match = new MatchTrial(seed: 1, next: () => dot);
        CONTROLLER.gameMode = CONTROLLER.GameMode.None;

        Devices.Press();
        Assert.Equal(1, BallsAfter());
        // The press is still held from the call before, so no further ball may come of it. Only a
        // release and a new press bring the second.
        Assert.Equal(1, BallsAfter());
        Devices.Release();
        Devices.Press();
        Assert.Equal(2, BallsAfter());

        int BallsAfter()
        {
            MatchTrial.Match.action = MatchAction.BetweenBalls;
            match.Wait(4);
            return match.Balls;
        }
    }
}
