/*
 * Covers the ways in which a match between two machines ends early or awkwardly: extras, idleness,
 * silence, leaving, and a last ball that only one side has seen. The small limits and
 * MP_InterruptsHandler are driven directly, the latter with a clock held in a local variable; the
 * rest runs an MP_GroundScene without a window through one of the Begin overloads. There queues
 * serve as the network: what a guest tells leaves with guest.Step() and is taken up in the host's
 * next RunSteps. GroundPlay.Live and CONTROLLER are static, so a test that needs the ground opens
 * its own Host and disposes of it at the end.
 */
using System.Net;

namespace Tests;

/// <summary>What ends a match before its time.</summary>
public sealed class EarlyEndTests
{
    /// <summary>
    /// Seven extras lose the match. Warnings come at 3, where 7 - 3 = 4 more would do it, and at 6,
    /// where one would; at 2 and 4 there is none.
    /// </summary>
    [Theory]
    [InlineData(2, "", false)]
    [InlineData(3, "Bowling 4 more extras will lead to an instant loss", false)]
    [InlineData(4, "", false)]
    [InlineData(6, "Bowling one more extra will lead to an instant loss", false)]
    [InlineData(7, "", true)]
    public void Who_bowls_too_many_extras_is_warned_before_he_loses(int extras, string warning, bool hasLost)
    {
        var limit = new ExtrasLimit();
        for (var ball = 0; ball < extras; ball++)
        {
            limit.Add(isWide: false);
        }
        Assert.Equal((warning, hasLost), (limit.Warning, limit.IsBroken));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_side_that_bowls_the_seventh_extra_has_lost(bool bowls)
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        // Set before SetTeamIndex, which takes the sides from it: 0 lets this side bowl first, 1
        // lets it bat.
        CONTROLLER.meFirstBatting = bowls ? 0 : 1;
        match.SetTeamIndex();
        for (var ball = 0; ball < 7; ball++)
        {
            // Checked before each ball, so six wides must not end the match and the seventh must.
            // The step after each wide lets the match notice the count.
            Assert.Null(match.Ending);
            BowlWide(match);
            host.RunSteps(1);
        }
        Assert.Equal(new(EndReason.Extras, HostWon: !bowls), match.Ending);
    }

    /// <summary>W is a wide, N a no-ball.</summary>
    [Theory]
    [InlineData("NNN", "No-balls")]
    [InlineData("NNW", "No-balls")]
    [InlineData("WNW", "Wides")]
    [InlineData("NNNWWW", "Wides")]
    [InlineData("WWWNNN", "No-balls")]
    public void The_warning_tells_how_to_avoid_what_he_did_most_often(string extras, string cause)
    {
        var limit = new ExtrasLimit();
        foreach (var ball in extras)
        {
            limit.Add(isWide: ball == 'W');
        }
        // With three of each, the kind bowled last is named: NNNWWW gives Wides, WWWNNN gives
        // No-balls.
        Assert.StartsWith(cause, limit.Advice, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(1, "", false)]
    [InlineData(2, "Bowl now, or you lose the match", false)]
    [InlineData(3, "Bowl now, or you lose the match", true)]
    public void Who_lets_his_time_to_bowl_pass_is_warned_before_he_loses(int balls, string warning, bool hasLost)
    {
        var limit = new IdleLimit();
        for (var ball = 0; ball < balls; ball++)
        {
            limit.Add();
        }
        Assert.Equal((warning, hasLost), (limit.Warning, limit.IsBroken));
    }

    /// <summary>Each machine hears nothing any more; whose own network has gone knows that it was he.</summary>
    [Theory]
    [InlineData("192.168.1.5", true)]
    [InlineData("", false)]
    [InlineData("10.0.0.9", false)]
    public void Who_has_pulled_his_own_plug_has_not_won(string address, bool hasWon)
    {
        var (now, own) = (0.0, IPAddress.Parse("192.168.1.5"));
        // This link delivers nothing and drops what is sent, so the other side is silent from the
        // start, and only the variable now moves time on.
        var room = new MultiplayerManager(new QueueLink(lot: 1, static () => null, static _ => { }, () => now), isHost: true);
        var presence = new MP_InterruptsHandler(room, () => own);
        presence.Begin();
        // Begin has seen 192.168.1.5. No address afterwards, or another one, means that the change
        // was at this machine, and the host has then not won; with the same address he has.
        own = address.Length > 0 ? IPAddress.Parse(address) : null;
        MatchEnd? end = null;
        // The loop has no limit of its own and ends only when Step reports an end. The time then
        // found must lie just past 30 seconds, the span of silence that is borne.
        for (; end is null; now += Clock.Step)
        {
            room.Step();
            end = presence.Step(isWaiting: false);
        }
        Assert.Equal(new(EndReason.Silence, hasWon), end);
        Assert.InRange(now, 30, 30.1);
    }

    /// <summary>The other player may still see the card of a scene that this one has ended: the word would flash up.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(1.5, true)]
    public void Only_who_is_really_late_is_waited_for(double seconds, bool isAwaited)
    {
        var now = 0.0;
        var room = new MultiplayerManager(new QueueLink(lot: 1, static () => null, static _ => { }, () => now), isHost: true);
        var presence = new MP_InterruptsHandler(room, static () => null);
        presence.Begin();
        // Time moves by Clock.Step while the handler is told that somebody waits. After 1 second
        // the other player does not count as late yet, after 1.5 seconds he does.
        for (; now < seconds; now += Clock.Step)
        {
            room.Step();
            presence.Step(isWaiting: true);
        }
        Assert.Equal(isAwaited, presence.IsAwaited);
    }

    /// <summary>A machine may notice it only seconds after the other one is no longer heard.</summary>
    [Fact]
    public void Whose_own_network_is_gone_reads_it_as_soon_as_his_machine_knows()
    {
        using var host = Begin(out var room);
        var isOwn = false;
        var page = new SceneObject("Page") { On = false }.Add(new Interruption(room, () => isOwn));
        page.ShowMe();
        // Changed only after the page has been shown, so the page must ask again while it stands
        // rather than keep its first answer.
        isOwn = true;
        host.RunSteps(70);

        Assert.Contains("You are disconnected. Please wait...", Notice.Texts(page.Tree));
    }

    /// <summary>The other player has left, or says that he has won by extras. The number tells of which match he speaks.</summary>
    /// <param name="bowls">Here; one extra more is one too many.</param>
    [Theory]
    [InlineData(EndReason.Left, 10_000, false, true)]
    [InlineData(EndReason.Left, 0, false, false)]
    [InlineData(EndReason.Extras, 10_000, true, true)]
    [InlineData(EndReason.Extras, 10_000, false, false)]
    public void Only_an_end_that_can_be_is_taken_over(EndReason reason, int question, bool bowls, bool counts)
    {
        using var host = Begin(out var guest);
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        CONTROLLER.meFirstBatting = bowls ? 0 : 1;
        match.SetTeamIndex();
        // Six wides leave the bowling side one short of the seven that lose. If the host bowled
        // them, a guest who says that he has won by extras can be believed, as his machine may
        // have counted one more; if the host batted, the extras are the guest's own and the claim
        // is refused. Word under the number 0 belongs to another match and is passed over.
        for (var ball = 0; ball < 6; ball++)
        {
            BowlWide(match);
        }
        guest.Tell([.. MatchEnd.Form.Write(new(reason, HostWon: reason == EndReason.Left)), RoomProperty.question.Is(question)]);
        guest.Step();
        host.RunSteps(2);

        Assert.Equal(counts, match.IsOverThere);
    }

    /// <summary>Nobody waits for the other one, who has seen enough of it; but it stands long enough not to flash up.</summary>
    [Fact]
    public void A_scene_that_the_other_player_ends_is_over_here_too()
    {
        using var host = Begin(out var guest);
        var match = GroundPlay.Live!.GameModelScript;
        match.action = MatchAction.OpenersWalk;
        guest.Tell(RoomProperty.leftScene.Is(MatchAction.OpenersWalk), RoomProperty.question.Is(10_000));
        guest.Step();
        // The guest's word is already on the line, yet the scene must still stand after 25 steps
        // and be gone after 35.
        host.RunSteps(25);
        Assert.Equal(MatchAction.OpenersWalk, match.action);
        host.RunSteps(10);
        Assert.NotEqual(MatchAction.OpenersWalk, match.action);
    }

    /// <summary>The second opener's card comes in the middle of a scene, and a dismissed batsman's once the bowlers have been glad.</summary>
    [Theory]
    [InlineData(MatchAction.StrikerIntro)]
    [InlineData(MatchAction.BatsmanInfo)]
    public void A_card_that_comes_as_the_other_player_ends_its_scene_does_not_flash(int scene)
    {
        using var host = Begin(out var guest);
        var match = GroundPlay.Live!.GameModelScript;
        match.action = scene;
        host.RunSteps(40);
        MatchPage card = scene == MatchAction.BatsmanInfo ? match.BatsmanInfoScript : match.BatsmanRecordScript;
        card.ShowMe();
        guest.Tell(RoomProperty.leftScene.Is(scene), RoomProperty.question.Is(10_000));
        guest.Step();
        // Counts the steps for which the scene still stands after its card has come up. Fewer than
        // 30 would be a flash; 120 is where the loop gives up, so that number would mean that the
        // scene did not end at all.
        var seen = 0;
        for (; seen < 120 && match.action == scene; seen++)
        {
            host.RunSteps(1);
        }

        Assert.InRange(seen, 30, 119);
    }

    /// <summary>Both wanted to see no more of it, and one was a moment later.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_still_ends_a_scene_names_nobody_by_it(bool bats)
    {
        using var host = Begin();
        var match = GroundPlay.Live!.GameModelScript;
        // 1 lets this side bat first, so that the page asked is that of the side it plays: the
        // choice of a batsman when it bats, of a bowler otherwise.
        CONTROLLER.meFirstBatting = bats ? 1 : 0;
        match.SetTeamIndex();
        match.ResetBowlingCard();
        Sides.BattingClub.currentMatchWickets = 1;
        ChoicePage page = bats ? match.BatsmanSelectionScript : match.BowlerSelectionScript;
        ((IDecisionPage<int>)page).Ask(isMine: true);
        host.RunSteps(30);
        // Nothing can be chosen for the first 30 steps, so a stroke meant for the scene before
        // falls on nothing; by 70 steps the choices are open.
        Assert.Empty(InputScript.Offered);
        host.RunSteps(40);
        Assert.NotEmpty(InputScript.Offered);
    }

    /// <summary>It would flash up for one picture as his last seconds begin.</summary>
    [Fact]
    public void No_other_clock_shows_beside_that_of_the_strip()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.MatchRecordScript.HideMe();
        match.ScoreBoardScript.ShowMe();
        match.Limit.Count(MP_AfkManager.MostShown, static () => { });

        // The page of the limit is visible, but carries no text while the strip shows the same
        // seconds.
        Assert.True(match.Limit.Owner.Visible);
        Assert.Empty(Notice.Texts(match.Limit.Tree));
    }

    /// <summary>He answers as his last seconds begin.</summary>
    [Fact]
    public void A_clock_that_nobody_needs_any_more_does_not_flash()
    {
        using var host = Begin();
        var limit = ((MP_GameModel)GroundPlay.Live!.GameModelScript).Limit;
        limit.Count(MP_AfkManager.MostShown, static () => { });
        host.RunSteps(2);
        limit.Stop();
        host.RunSteps(5);
        // Stop does not take the page off at once: it is still on 5 steps later and off 15 steps
        // later.
        Assert.True(limit.Owner.On);

        host.RunSteps(10);
        Assert.False(limit.Owner.On);
    }

    /// <summary>The strip goes at once where the bowling player opens his fields then.</summary>
    [Fact]
    public void The_clock_of_the_strip_is_hardly_seen_as_the_last_seconds_begin()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.MatchRecordScript.HideMe();
        match.ScoreBoardScript.ShowMe();
        match.Limit.Count(MP_AfkManager.MostShown, static () => { });
        host.RunSteps(4);
        Assert.InRange(Seen(), 0, .15f);

        host.RunSteps(30);
        Assert.Equal(1, Seen());

        // The most visible ring among the strip's direct children. Max throws on an empty
        // sequence, so a strip without a ring fails the test as well.
        float Seen() => match.ScoreBoardScript.Tree.Children.OfType<SecondsRing>().Max(static clock => clock.Alpha);
    }

    /// <summary>The strip goes as the over ends: at the other end the mark would show for one picture.</summary>
    [Fact]
    public void Nobody_else_is_marked_after_a_run_off_an_overs_last_ball()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.ScoreBoardScript.UpdateScoreCard();
        // The marks are noted before the ball. One run takes the batsmen to the other ends, and
        // the check of currentBall shows that the ball did count, so equal marks are not just
        // those of a result that was ignored.
        var marked = Marked();
        (match.Scorer.currentBall, CONTROLLER.currentBallUpdateToDateBase) = (4, false);
        match.TakeResult(new ScoredBall(true, true, 1, 0, CONTROLLER.StrikerIndex, false, WicketType.None, 0, 0, 0, false));

        Assert.Equal(5, match.Scorer.currentBall);
        Assert.Equal(marked, Marked());

        string[] Marked() => [.. Rows(match.ScoreBoardScript.Tree).Where(static row => row.Player.Colour == Tone.Text).Select(static row => row.Player.Value)];

        static IEnumerable<StripRow> Rows(SceneObject part) => part is StripRow row ? [row] : part.Children.SelectMany(Rows);
    }

    /// <summary>One card would fill the whole window for one picture, before the first ball.</summary>
    [Fact]
    public void The_strip_stands_at_the_foot_from_its_first_picture_on()
    {
        using var host = Begin();
        var strip = GroundPlay.Live!.GameModelScript.ScoreBoardScript;
        GroundPlay.Live.GameModelScript.MatchRecordScript.HideMe();
        strip.ShowMe();
        _ = InputScript.Offered.Count();

        // No step of the host lies between ShowMe and this measure, so it is the first picture
        // that is judged: the score must begin in the lowest 15 percent of the height.
        Assert.InRange(strip.ScoreText.Box.Top / strip.Tree.Box.Height, .85f, 1);
    }

    /// <summary>The line above the strip tells now the runs and balls that are left, now a rate.</summary>
    [Fact]
    public void Who_chases_another_player_reads_what_he_still_needs()
    {
        using var host = Begin();
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, CONTROLLER.CurrentBall) = (1, 20, 0);
        var strip = GroundPlay.Live!.GameModelScript.ScoreBoardScript;
        // The line changes between showings, so the texts of up to 40 showings are searched. The
        // sequence is lazy: ShowMe runs as Assert.Contains reads it. With 20 to chase and no run
        // yet, 20 are still needed.
        var told = Enumerable.Range(0, 40).SelectMany(_ =>
        {
            strip.ShowMe();
            return Notice.Texts(strip.Tree);
        });
        Assert.Contains(told, static text => text.StartsWith("REQ 20 RUNS IN ", StringComparison.Ordinal));
    }

    /// <summary>Mostly the other machine is ready within a few pictures, and the word would flash up.</summary>
    [Fact]
    public void Whoever_comes_to_the_match_first_is_told_so_after_a_moment()
    {
        using var host = Begin();
        var page = GroundPlay.Live!.GameModelScript.MatchRecordScript;
        // Drops what the page had begun in the 30 steps of Begin, so the moment is counted from
        // here: not told after 150 steps, told after 180.
        page.CancelAll();
        page.ShowMe();
        host.RunSteps(150);
        Assert.DoesNotContain("Waiting for opponent", Notice.Texts(page.Tree));
        host.RunSteps(30);
        Assert.Contains("Waiting for opponent", Notice.Texts(page.Tree));
    }

    /// <summary>The key that leads on from it elsewhere would send one player ahead, to wait for the other.</summary>
    [Fact]
    public void Both_read_the_target_equally_long()
    {
        using var host = Begin();
        var match = GroundPlay.Live!.GameModelScript;
        match.SetTeamIndex();
        match.SetTarget();
        // The key stays down throughout. The break must still last after 290 steps and be over
        // after 310, as if nobody had struck it.
        Devices.Press(Key.S);
        host.RunSteps(290);
        Assert.True(match.MatchRecordScript.IsBreak);
        host.RunSteps(20);
        Assert.False(match.MatchRecordScript.IsBreak);
    }

    /// <summary>He looks for the gaps before the ball.</summary>
    [Fact]
    public void The_batting_player_sees_each_field_that_the_other_one_tries()
    {
        using var host = Begin();
        var match = GroundPlay.Live!.GameModelScript;
        match.SetTeamIndex();
        GroundPlay.Live.BowlNextBall("user", "computer");
        var page = match.GameUIGO.Children.Select(static page => page.Get<FieldWatch>()).OfType<FieldWatch>().Single();
        // Two fields one after the other, so that a fielder who merely stood right from the start
        // cannot pass both.
        foreach (var field in new[] { 12, 7 })
        {
            page.Look(field);
            Assert.Equal(FieldSets.Place(field, 1, GroundPlay.Live.currentBatsmanHand, fiveDeep: true), GroundPlay.Live.fielderTransform[1].Position);
        }
    }

    /// <summary>The scores are level, and yet one has lost.</summary>
    [Fact]
    public void The_summary_tells_the_same_end_as_the_result()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.Leave();
        match.GameOverScreenScript.ShowMatchSummary();

        // Nothing has been bowled here, so the scores cannot explain the defeat; both pages have
        // to give the disconnection as the reason.
        Assert.Contains("You lost the match due to disconnection", Notice.Texts(match.GameOverScreenScript.Tree));
        Assert.Contains("You lost the match due to disconnection", Notice.Texts(match.MatchSummaryScript.Tree));
    }

    /// <summary>The second stroke left the room, and with it the next match.</summary>
    [Fact]
    public void Who_strikes_the_back_key_twice_on_the_summary_is_back_at_the_result()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.Leave();
        host.RunSteps(90);
        match.GameOverScreenScript.ShowMatchSummary();
        // Both strokes fall within 20 steps. The first leads from the summary to the result, and
        // the second must not act there, or gameQuit would be set.
        for (var stroke = 0; stroke < 2; stroke++)
        {
            Devices.Press(Key.Escape);
            host.RunSteps(5);
            Devices.Release(Key.Escape);
            host.RunSteps(5);
        }
        Assert.Equal((true, false), (match.GameOverScreenScript.Owner.On, match.gameQuit));
    }

    /// <summary>It would begin to wait there, unseen: a mistake that the log tells, and by which a trial breaks off.</summary>
    [Fact]
    public void A_caption_that_slides_in_goes_with_the_match()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.commentaryUIScript.Tell("They bat first");
        host.RunSteps(10);
        match.Leave();
        host.RunSteps(60);

        Assert.False(match.commentaryUIScript.Owner.On);
    }

    /// <summary>Its buttons made room for a word that nobody had said yet, and hopped in the second picture.</summary>
    [Fact]
    public void The_result_is_complete_in_its_first_picture()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.Leave();
        // Copied into an array before the step, since texts read later would be those of the
        // second picture.
        var first = Notice.Texts(match.GameOverScreenScript.Tree).ToArray();
        host.RunSteps(1);

        Assert.Equal(first, Notice.Texts(match.GameOverScreenScript.Tree));
    }

    [Fact]
    public void Nobody_stands_on_the_ground_behind_the_result()
    {
        using var host = Begin();
        var ground = GroundPlay.Live!;
        ground.Cameras.LiveViewOnly(true);
        ground.GameModelScript.CloseMatch();
        host.RunSteps(2);
        Assert.DoesNotContain(ground.Everybody, static figure => figure.Get<Visual>()!.Enabled);
    }

    /// <summary>On the ground behind them nobody would ever find a way out.</summary>
    [Fact]
    public void The_cards_of_a_match_that_was_broken_off_lead_back_to_its_summary()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.Leave();
        match.GameOverScreenScript.ShowMatchSummary();
        // The second round starts from the summary to which the first card led back, so both ways
        // are tried in one match.
        foreach (var (button, card) in new (int, ScoreCard)[] { (0, match.BattingScoreCardScript), (1, match.BowlingScoreCardScript) })
        {
            match.MatchSummaryScript.ButtonClicked(button);
            Assert.False(match.MatchSummaryScript.Owner.On);
            card.NavigateToNextPage();
            Assert.True(match.MatchSummaryScript.Owner.On);
        }
    }

    /// <summary>Both machines count the extras, and each tells the other one.</summary>
    [Fact]
    public void Who_looks_at_the_cards_is_not_called_back_by_an_end_that_he_knows()
    {
        using var host = Begin(out var guest);
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.SetTeamIndex();
        for (var ball = 0; ball < 7; ball++)
        {
            BowlWide(match);
        }
        // One step turns the seventh wide into an end. The guest then tells the same end again,
        // and it must be taken in without closing the summary.
        host.RunSteps(1);
        match.GameOverScreenScript.ShowMatchSummary();
        guest.Tell([.. MatchEnd.Form.Write(match.Ending!), RoomProperty.question.Is(10_000)]);
        guest.Step();
        host.RunSteps(2);

        Assert.True(match.IsOverThere && match.MatchSummaryScript.Owner.On);
    }

    /// <summary>He has given the other one up, who decides the last ball alone; or has heard of its end, and then slept.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_comes_back_after_the_last_ball_reads_who_has_won(bool hasHeard)
    {
        var (now, lines) = (0.0, new Queue<byte[]>[] { new(), new() });
        // Each side reads its own queue and writes to the other's: side 0 takes from lines[0], and
        // what it sends lands in lines[1]. Both share the clock now.
        MultiplayerManager[] rooms = [.. Enumerable.Range(0, 2).Select(side => new MultiplayerManager(
            new QueueLink(lot: 1, () => lines[side].TryDequeue(out var packet) ? packet : null, lines[1 - side].Enqueue, () => now), isHost: side == 0))];
        using var host = Begin(rooms[0]);
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        // One ball can bring them.
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (1, 9);
        if (hasHeard)
        {
            Hear();
            Assert.Null(match.Ending);
        }
        // A jump from 0 to 100 seconds is far beyond the 30 of silence after which the other side
        // is given up.
        now = 100;
        host.RunSteps(5);
        if (!hasHeard)
        {
            // Given up, the other side has lost for the moment; its word of the last ball, coming
            // late, must still turn the result round.
            Assert.True(match.Ending!.HostWon);
            Hear();
        }
        Assert.Equal(new(EndReason.Played, HostWon: false), match.Ending);
        Assert.Equal(EarlyEnd.Tell("lost", EndReason.Played), ((MP_GameOverScreen)match.GameOverScreenScript).Told);

        void Hear()
        {
            rooms[1].Tell([.. MatchEnd.Form.Write(new(EndReason.Played, HostWon: false)), RoomProperty.question.Is(rooms[0].Agreement.Number)]);
            rooms[1].Step();
            host.RunSteps(5);
        }
    }

    /// <summary>The umpire still signals the winning six, and whoever has hit it has seen enough.</summary>
    /// <param name="isMine">Hit at this machine, and not at the other one.</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_won_with_the_last_ball_may_leave_before_its_scenes_end(bool isMine)
    {
        using var host = Begin(out var guest);
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        (CONTROLLER.meFirstBatting, CONTROLLER.currentInnings, CONTROLLER.TargetToChase) = (isMine ? 0 : 1, 1, 5);
        match.SetTeamIndex();
        CONTROLLER.currentBallUpdateToDateBase = false;
        // A six is more than the target of 5, so the chasing side has won although the scenes
        // still run. When the guest has hit it and leaves, his word says that the host has won;
        // the result must still be Played, with HostWon false.
        match.TakeResult(new ScoredBall(true, true, 6, 0, CONTROLLER.StrikerIndex, false, WicketType.None, 0, 0, 0, true));
        if (isMine)
        {
            match.Leave();
        }
        else
        {
            guest.Tell([.. MatchEnd.Form.Write(new(EndReason.Left, HostWon: true)), RoomProperty.question.Is(10_000)]);
            guest.Step();
        }
        host.RunSteps(900);

        Assert.Equal(new(EndReason.Played, HostWon: isMine), match.Ending);
        Assert.Contains("WON by", ((MP_GameOverScreen)match.GameOverScreenScript).Told, StringComparison.Ordinal);
    }

    /// <summary>Until the toss is decided, each of the two machines would name another side first.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Only_a_match_that_has_begun_tells_of_its_innings(bool hasBegun)
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        if (hasBegun)
        {
            // Deciding the sides and bowling one wide are enough for a match that has begun;
            // without them the result must not name a first innings.
            match.SetTeamIndex();
            BowlWide(match);
        }
        match.Leave();

        Assert.Equal(hasBegun, Notice.Texts(match.GameOverScreenScript.Tree).Contains("First innings"));
    }

    /// <summary>He might take his time, or go.</summary>
    [Theory]
    [InlineData(EndReason.Idle, true)]
    [InlineData(EndReason.Left, false)]
    public void Who_reads_the_result_is_told_that_the_other_one_waits_for_another_match(EndReason reason, bool canPlayAgain)
    {
        const string Awaited = "Bob waits for another match";
        using var host = Begin(out var guest);
        var page = (MP_GameOverScreen)GroundPlay.Live!.GameModelScript.GameOverScreenScript;
        page.ShowResultScreenDueToDisconnect("win", reason);
        host.RunSteps(2);
        Assert.DoesNotContain(Awaited, Notice.Texts(page.Tree));

        guest.Meeting.Come(null);
        guest.Step();
        host.RunSteps(2);
        Assert.Equal(canPlayAgain, Notice.Texts(page.Tree).Contains(Awaited));
    }

    /// <summary>Whatever ran would have gone on to a card or the next ball.</summary>
    [Theory]
    [InlineData("openers", 20)]
    [InlineData("dismissed", 5)]
    [InlineData("newcomer", 5)]
    [InlineData("fifty", 8)]
    [InlineData("hat-trick", 8)]
    [InlineData("loading", 5)]
    public void Nothing_covers_the_result_of_a_match_that_was_broken_off(string scene, int seconds)
    {
        // For "loading" the match is left after a single step; the other scenes start on a ground
        // that has run for 30.
        using var host = Begin(steps: scene == "loading" ? 1 : 30);
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        if (scene != "loading")
        {
            match.SetTeamIndex();
            (Sides.BattingClub.actualOvers, Sides.BattingClub.currentMatchWickets, match.Wickets.NewBatsmanIndex) = (5, 1, 2);
        }
        switch (scene)
        {
            case "openers": match.setBatsmanIntro(); break;
            case "dismissed": match.Wickets.ShowBatsmamInfoView(); break;
            case "newcomer": match.Wickets.InitBatsmanRecord(); break;
            case "fifty":
                (Sides.Striker.RunsScored, CONTROLLER.currentBallUpdateToDateBase) = (49, false);
                match.TakeResult(new ScoredBall(true, true, 1, 0, 0, false, WicketType.None, 0, 0, 0, false));
                break;
            case "hat-trick":
                CONTROLLER.IsRealTimeMultiplayer = true;
                // Three wickets in a row, of the batsmen 0, 1 and 2, make the hat-trick. The flag
                // is cleared before each, so that each result counts.
                for (var ball = 0; ball < 3; ball++)
                {
                    CONTROLLER.currentBallUpdateToDateBase = false;
                    match.TakeResult(new ScoredBall(true, true, 0, 0, ball, true, WicketType.Bowled, 10, 0, ball, false));
                }
                break;
        }
        // Forty steps let the scene get under way, so that Leave breaks into it.
        host.RunSteps(scene == "loading" ? 0 : 40);
        match.Leave();
        for (var second = 0; second < seconds; second++)
        {
            // Looked at once in 60 steps for as long as the row says: just one page may be on each
            // time, and it must be the result.
            host.RunSteps(60);
            Assert.Equal(match.GameOverScreenScript.Owner, Assert.Single(match.GameUIGO.Children, static page => page.On));
        }
    }

    [Fact]
    public void Nobody_is_asked_whether_to_leave_a_match_that_is_over()
    {
        using var host = Begin();
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        match.KeyBoardInput();
        Assert.NotNull(PopupHandler.instance!.currentPopUp);
        // The question is open and unanswered; leaving has to take it away within the same call,
        // as no step follows before the check.
        match.Leave();
        Assert.Null(PopupHandler.instance!.currentPopUp);
    }

    private static void BowlWide(MP_GameModel match)
    {
        // Cleared before each result that these tests hand to TakeResult, so that ball after ball
        // is counted; seven wides in a row rely on it.
        CONTROLLER.currentBallUpdateToDateBase = false;
        match.TakeResult(new ScoredBall(false, false, 0, 1, 0, false, WicketType.None, 0, 0, 0, false));
    }

    /// <summary>
    /// The clock stands at 0, so however long a test runs no silence builds up, and the link brings
    /// no word from another player.
    /// </summary>
    private static Host Begin(int steps = 30) =>
        Begin(new MultiplayerManager(new QueueLink(lot: 1, static () => null, static _ => { }, static () => 0), isHost: true), steps);

    /// <param name="guest">Whoever has joined the room: what he tells arrives.</param>
    private static Host Begin(out MultiplayerManager guest)
    {
        // One queue, from guest to host only: the guest hears nothing back. Here too the clock
        // stands still.
        var line = new Queue<byte[]>();
        guest = new(new QueueLink(lot: 1, static () => null, line.Enqueue, static () => 0), isHost: false) { UserName = "Bob" };
        return Begin(new MultiplayerManager(
            new QueueLink(lot: 1, () => line.TryDequeue(out var packet) ? packet : null, static _ => { }, static () => 0), isHost: true));
    }

    /// <summary>
    /// The mode is static and is set before the first step can build the ground. The steps run here
    /// let callers use GroundPlay.Live at once. The caller owns the host and must dispose of it.
    /// The seed is fixed, so that chance does not differ from run to run.
    /// </summary>
    private static Host Begin(MultiplayerManager room, int steps = 30)
    {
        QuickMatch.Enter();
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        var host = new Host("", seed: 1, window: false, ("Ground", () => new MP_GroundScene(room)));
        host.RunSteps(steps);
        return host;
    }
}
