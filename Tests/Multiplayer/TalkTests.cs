/*
 * Plays the host's side of a match between two machines in one process and checks the poke and the
 * called words on screen. Begin builds the running host and a bare guest whose packets reach the
 * host through a queue; Score hands in a finished ball, RunSteps lets time pass, and Texts, Around
 * and Chat read back what is shown. What the guest tells arrives after its own Step and some steps
 * of the host. The helpers read the match from GroundPlay.Live and tests set fields of the static
 * CONTROLLER, so Begin has to come before anything else.
 */
namespace Tests;

/// <summary>What the players of a match between two machines call to each other.</summary>
public sealed class TalkTests
{
    /// <summary>The strip, beside which one talks, is hidden from that moment on.</summary>
    [Theory]
    [InlineData(WicketType.Bowled)]
    [InlineData(WicketType.RunOut)]
    [InlineData(WicketType.None)]
    public void Who_takes_a_wicket_or_hits_a_boundary_can_poke_the_other_one_for_three_seconds(int wicket)
    {
        // The host has to be the one who succeeds, since his screen is the one examined: he bats
        // when the ball is a boundary (None) and bowls when a wicket falls.
        using var host = Begin(out _, bats: wicket == WicketType.None);
        Score(wicket);
        var seen = 0;
        // One look after each step counts for how many steps the offer stands. Three seconds are
        // about 180 steps, so a second is 60, and 300 steps leave room to see the offer end.
        for (var step = 0; step < 300; step++)
        {
            host.RunSteps(1);
            seen += Texts().Contains("Poke Bob") ? 1 : 0;
        }
        Assert.InRange(seen, 175, 182);
    }

    /// <summary>Behind the page on which the next batsman is chosen its three seconds pass; it would flash up once more.</summary>
    [Fact]
    public void A_poke_that_was_offered_before_a_page_is_gone_after_it()
    {
        using var host = Begin(out _, bats: false);
        Score(WicketType.Bowled);
        host.RunSteps(2);
        Assert.Contains("Poke Bob", Texts());
        var page = GroundPlay.Live!.GameModelScript.BattingScoreCardScript;
        page.ShowMe();
        // 200 steps are longer than the 180 or so that the offer lasts, so its time runs out while
        // the page covers the talk.
        host.RunSteps(200);
        Assert.False(Chat.Owner.On);

        page.HideMe();
        // Looking after every step, not just at the end, catches an offer that would flash up for
        // a single step.
        for (var step = 0; step < 5; step++)
        {
            host.RunSteps(1);
            Assert.DoesNotContain("Poke Bob", Texts());
        }
        // Texts gives nothing while the talk is switched off, so the checks above would pass on a
        // hidden strip as well. This one proves that it was back.
        Assert.True(Chat.Owner.On);
    }

    [Fact]
    public void A_poke_is_seen_while_the_dismissed_batsman_still_stands_there()
    {
        using var host = Begin(out var guest, bats: true);
        Score(WicketType.Bowled);
        // One second after the wicket nothing has been said yet, so what appears below can come
        // from the guest's poke alone.
        host.RunSteps(60);
        Assert.False(IsSaid());
        // Tell and Step put the packet into the queue, and the host needs steps of his own to take
        // it out and show it. Four seconds later, after 240 steps, it must be gone again.
        guest.Tell(RoomProperty.ReceivePoke.Is(true));
        guest.Step();
        host.RunSteps(2);
        Assert.True(IsSaid());
        host.RunSteps(240);
        Assert.False(IsSaid());

        // What the other one says stands last on the page.
        static bool IsSaid() => Chat.Tree.Children[^1].Visible;
    }

    /// <summary>The strip, above which one talks in play, has gone by then, and the card reaches higher.</summary>
    [Fact]
    public void Words_can_be_called_while_a_batsman_walks_off()
    {
        using var host = Begin(out _, bats: true);
        Score(WicketType.Bowled);
        var match = GroundPlay.Live!.GameModelScript;
        // Waits for the scene of the departing batsman, at most 600 steps. Should it not come, the
        // last assertion of the test fails, because it asks for that same action.
        for (var step = 0; step < 600 && match.action != MatchAction.BatsmanInfo; step++)
        {
            host.RunSteps(1);
        }
        host.RunSteps(30);
        var talk = InputScript.Offered.First(static each => each.Control.Name == "Talk").Control;
        // The card is found by the name of the player on it; the plate around that name must leave
        // the button to talk free, or a click could not reach it.
        Assert.False(Around(match.BatsmanInfoScript, match.BatsmanInfoScript.playerName.Value).Box.IntersectsWith(talk.Box));

        new InputScript(["1 key T"]).Play(1, host);
        host.RunSteps(3);
        Assert.Contains("Say it to Bob", Texts());

        // Choosing a word both says it and closes the list, hence the two opposite checks below.
        // The scene must still be on afterwards: the key and the click belong to the talk and must
        // not count as a wish to go on.
        new InputScript(["1 click Haha"]).Play(1, host);
        host.RunSteps(3);
        Assert.Contains("Haha", Texts());
        Assert.DoesNotContain("Say it to Bob", Texts());
        Assert.Equal(MatchAction.BatsmanInfo, match.action);
    }

    /// <summary>Any other click ends it for both.</summary>
    [Fact]
    public void Who_presses_the_poke_goes_on_looking_at_the_scene()
    {
        using var host = Begin(out _, bats: false);
        Score(WicketType.RunOut);
        // 160 steps stay below the 180 or so of the offer, so the poke can still be pressed.
        host.RunSteps(160);
        Assert.Contains("Poke Bob", Texts());
        // The click goes to the place of the button and not to its name, as a mouse would. The
        // invariant format keeps the numbers the same whatever the culture of the machine.
        var (_, x, y) = InputScript.Offered.First(static each => each.Control.Name == "Poke");
        new InputScript([FormattableString.Invariant($"1 click {x} {y}")]).Play(1, host);
        host.RunSteps(3);

        Assert.DoesNotContain("Poke Bob", Texts());
        Assert.Equal(MatchAction.BatsmanInfo, GroundPlay.Live!.GameModelScript.action);
    }

    [Fact]
    public void The_back_key_closes_the_words_before_it_asks_to_leave_the_match()
    {
        using var host = Begin(out _, bats: true);
        // The question whether to leave needs a handler that can show it, and the scene made by
        // Begin is given one here.
        new SceneObject("Popups").Add(new PopupHandler());
        host.RunSteps(2);
        Chat.OpenChatBox();
        var match = GroundPlay.Live!.GameModelScript;
        // Called directly in place of the key. The first call may use itself up on closing the
        // words and must open no popup; the second finds them closed and asks.
        match.KeyBoardInput();
        host.RunSteps(1);
        Assert.DoesNotContain("Say it to Bob", Texts());
        Assert.Null(PopupHandler.instance!.currentPopUp);

        match.KeyBoardInput();
        Assert.NotNull(PopupHandler.instance!.currentPopUp);
    }

    /// <summary>Its second half would close them unseen.</summary>
    [Theory]
    [InlineData("click Talk")]
    [InlineData("key T")]
    public void A_double_click_opens_the_words_too(string press)
    {
        using var host = Begin(out _, bats: true);
        host.RunSteps(2);
        // The two presses lie about ten steps apart, a sixth of a second, and the second must be
        // ignored. After 30 further steps the same press counts as a new one and closes the words.
        Press();
        Press();
        Assert.Contains("Say it to Bob", Texts());

        host.RunSteps(30);
        Press();
        Assert.DoesNotContain("Say it to Bob", Texts());

        void Press()
        {
            new InputScript([$"1 {press}"]).Play(1, host);
            host.RunSteps(10);
        }
    }

    [Fact]
    public void Open_words_neither_hide_the_poke_nor_are_hidden_by_the_last_one()
    {
        using var host = Begin(out var guest, bats: true);
        host.RunSteps(2);
        // The order piles up as much as can be shown at once: own words are said, the guest's
        // arrive, the poke is offered, and then the list is opened again, since saying something
        // closes it. One's own words are not among the four parts expected below.
        Chat.OpenChatBox();
        Chat.GetMessageCode(0);
        guest.Tell(RoomProperty.ShowMessages1.Is(0));
        guest.Step();
        Chat.OfferPoke();
        Chat.OpenChatBox();
        host.RunSteps(20);
        Assert.NotEmpty(InputScript.Offered);

        // The button to talk, the poke, the words, and what the other one says.
        Widget[] seen = [.. Chat.Tree.Children.OfType<Widget>().Where(static part => part.Visible)];
        Assert.Equal(4, seen.Length);
        // A box intersects itself, so a part is not compared with itself. Every other pair is
        // looked at from both sides.
        Assert.All(seen, part => Assert.DoesNotContain(seen, other => other != part && other.Box.IntersectsWith(part.Box)));
    }

    [Fact]
    public void Hint_meter_and_button_to_talk_stand_apart_above_each_other()
    {
        using var host = Begin(out _, bats: false);
        (CONTROLLER.bowlingTutorialStatus, CONTROLLER.BowlerSide) = (1, "right");
        var match = GroundPlay.Live!.GameModelScript;
        match.BowlingControlsScript.ActivateBowlingControls();
        match.classicControllerTutorialScript.ShowMe();
        Chat.SetChatButtonState(true);
        host.RunSteps(2);
        // The count is thrown away; what matters is that Offered is read before the boxes are
        // measured.
        _ = InputScript.Offered.Count();

        var (hint, meter) = (Around(match.classicControllerTutorialScript, "Bowling"), Around(match.BowlingControlsScript, "Speed"));
        var talk = InputScript.Offered.First(static each => each.Control.Name == "Talk").Control;
        // Top minus the Bottom of the part above gives the gap. A negative number would mean that
        // the two overlap or stand in the wrong order, so the range checks order and distance
        // together.
        Assert.InRange(meter.Box.Top - hint.Box.Bottom, 7, 14);
        Assert.InRange(talk.Box.Top - meter.Box.Bottom, 7, 14);
    }

    /// <summary>Who bats could hide how fast the other one is about to bowl or has bowled, that it will be a wide, and the offer to poke.</summary>
    [Fact]
    public void Words_of_the_other_one_hide_nothing_from_the_bowler()
    {
        using var host = Begin(out var guest, bats: false);
        CONTROLLER.BowlerSide = "left";
        var match = GroundPlay.Live!.GameModelScript;
        match.BowlingControlsScript.ActivateBowlingControls();
        match.ScoreBoardScript.ShowBall();
        Chat.OfferPoke();
        guest.Tell(RoomProperty.ShowMessages1.Is(0));
        guest.Step();
        host.RunSteps(20);
        var poke = InputScript.Offered.First(static each => each.Control.Name == "Poke").Control;

        var said = (Widget)Chat.Tree.Children[^1];
        Assert.True(said.Visible);
        Widget[] others = [Around(match.BowlingControlsScript, "Speed"), Around(match.ScoreBoardScript, match.ScoreBoardScript.BallSpeedLabel.Value), poke];
        // Visibility is asked for as well, because a hidden part would pass the comparison of
        // boxes without proving anything.
        Assert.All(others, other => Assert.True(other.Visible && !other.Box.IntersectsWith(said.Box)));
    }

    /// <summary>After a no-ball the line above the strip is at its longest, and one's own words lay over how fast the runs must come.</summary>
    [Fact]
    public void Own_words_hide_nothing_of_the_line_above_the_strip()
    {
        using var host = Begin(out _, bats: true);
        var match = GroundPlay.Live!.GameModelScript;
        (CONTROLLER.currentInnings, CONTROLLER.TargetToChase, CONTROLLER.CurrentBall, match.Ground.lineFreeHit) = (1, 172, 0, true);
        match.ScoreBoardScript.ShowBall();
        // The line shows different texts in turn, so the page is shown again until the wanted one
        // comes up. The number in it is the target set above; change both together, for nothing
        // else ends the loop.
        do
        {
            match.ScoreBoardScript.ShowMe();
        }
        while (!match.ScoreBoardScript.currentRunRateText.Value.StartsWith("REQ 172", StringComparison.Ordinal));
        host.RunSteps(2);
        Chat.OpenChatBox();
        Chat.GetMessageCode(0);
        host.RunSteps(2);
        _ = InputScript.Offered.Count();

        // What he says stands before what the other one does.
        var said = (Widget)Chat.Tree.Children[^2];
        var rate = Around(match.ScoreBoardScript, match.ScoreBoardScript.currentRunRateText.Value);
        Assert.True(said.Visible && rate.Visible && !rate.Box.IntersectsWith(said.Box), $"{rate.Box} {said.Box}");
    }

    [Fact]
    public void Words_of_the_other_one_do_not_hide_that_he_is_awaited()
    {
        using var host = Begin(out var guest, bats: true);
        var match = (MP_GameModel)GroundPlay.Live!.GameModelScript;
        // The guest here is a bare manager without a match, so nobody answers the meeting and the
        // notice of waiting stays up. The empty action is what would run once both had met.
        match.Meet(static () => { });
        guest.Tell(RoomProperty.ShowMessages1.Is(0));
        guest.Step();
        host.RunSteps(20);
        _ = InputScript.Offered.Count();

        var (said, awaits) = ((Widget)Chat.Tree.Children[^1], Around(match.ScoreBoardScript, "Waiting for opponent"));
        Assert.True(said.Visible && awaits.Visible && !said.Box.IntersectsWith(awaits.Box));
    }

    /// <summary>The plate on which a text stands.</summary>
    private static Widget Around(MatchPage page, string text)
    {
        // Walks the page depth first, takes the first text that equals the wanted one exactly and
        // climbs to the nearest Plate above it. It throws if there is no such text. Hidden parts
        // are found too, which is why callers check Visible themselves.
        var part = Parts(page.Tree).OfType<Text>().First(each => each.Value == text).Parent!;
        while (part is not Plate)
        {
            part = part.Parent!;
        }
        return (Widget)part;

        static IEnumerable<SceneObject> Parts(SceneObject whole) => whole.Children.SelectMany(Parts).Prepend(whole);
    }

    /// <summary>
    /// Looked up afresh at every use, so it follows the live match. It throws if no page under
    /// GameUIGO carries the talk.
    /// </summary>
    private static PelrinChat Chat => GroundPlay.Live!.GameModelScript.GameUIGO.Children.Select(static page => page.Get<PelrinChat>()).First(static page => page is not null)!;

    /// <summary>
    /// An empty result can mean that the whole talk is off, not just that nothing is written there.
    /// </summary>
    private static IEnumerable<string> Texts() => Chat.Owner.On ? Notice.Texts(Chat.Tree) : [];

    /// <summary>
    /// Gives the match a result without a ball being bowled: a four for WicketType.None, otherwise
    /// a ball without runs on which the given wicket falls.
    /// </summary>
    private static void Score(int wicket)
    {
        CONTROLLER.currentBallUpdateToDateBase = false;
        GroundPlay.Live!.GameModelScript.TakeResult(wicket == WicketType.None
            ? new ScoredBall(true, true, 4, 0, 0, false, wicket, 10, 0, 0, true)
            : new ScoredBall(true, true, 0, 0, 0, true, wicket, 10, 0, 0, false));
    }

    /// <summary>
    /// The link runs one way. What the guest sends lands in the queue and the host takes it from
    /// there, while the host's own packets are dropped and the guest receives null. The caller has
    /// to dispose the host.
    /// </summary>
    private static Host Begin(out MultiplayerManager guest, bool bats)
    {
        QuickMatch.Enter();
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        var line = new Queue<byte[]>();
        guest = new(new QueueLink(lot: 1, static () => null, line.Enqueue, static () => 0), isHost: false);
        var link = new QueueLink(lot: 1, () => line.TryDequeue(out var packet) ? packet : null, static _ => { }, static () => 0);
        var room = new MultiplayerManager(link, isHost: true) { OpponentName = "Bob" };
        var host = new Host("", seed: 1, window: false, ("Ground", () => new MP_GroundScene(room)));
        // The scene needs some steps before GroundPlay.Live can be used.
        host.RunSteps(30);
        var match = GroundPlay.Live!.GameModelScript;
        // Who bats is written first and SetTeamIndex called after it, so that the sides are set
        // from the new value.
        CONTROLLER.meFirstBatting = bats ? 1 : 0;
        match.SetTeamIndex();
        (Sides.BattingClub.actualOvers, match.Wickets.NewBatsmanIndex) = (5, 1);
        match.MatchRecordScript.HideMe();
        match.ScoreBoardScript.ShowMe();
        return host;
    }
}
