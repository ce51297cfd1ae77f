/*
 * Works the page on which a player forms an eleven of his own, from the empty places to a match, a
 * restart and random clicks. The eleven itself lies in static user data as a list of player ids in
 * batting order, with -1 for an empty place; the tests write it directly or through the menu and
 * read it back through Eleven. Buttons are pressed by name or text, while Find, Click and Drag
 * reach controls that share a name by their place on the screen. Sign-in and unlocked players must
 * be set before the page is opened.
 */
namespace Tests;

/// <summary>The page of the own eleven, worked by mouse and keys.</summary>
public sealed class ElevenPageTests : IDisposable
{
    /// <summary>
    /// Field initialisers run in the order written, so the menu is there before the players are
    /// read from the static data below.
    /// </summary>
    private readonly MenuWalk menu = new();

    /// <summary>What was done last at random.</summary>
    private readonly List<string> way = [];

    /// <summary>Three of each club are his, five bowlers among every eleven.</summary>
    private readonly BioData[] owned = [.. CONTROLLER.allTeamBiosMen.BioData.Where(player => player.Pid is 2 or 8 or 11)];

    /// <summary>
    /// The test framework makes a new object for each test, so each begins signed in and with just
    /// these players unlocked.
    /// </summary>
    public ElevenPageTests()
    {
        SignIn();
        CONTROLLER.totalUserData.userData.Tarvo.UnlockedPlayers = [.. owned.Select(player => player.Mid)];
    }

    /// <summary>
    /// Looks the list up again on each use, since the tests replace the whole eleven and a kept
    /// reference would show the old one.
    /// </summary>
    private static List<int> Eleven => CONTROLLER.totalUserData.userData.Tarvo.PlayingXI.P11Mid;

    public void Dispose() => menu.Dispose();

    /// <summary>Nothing of it is stored: the menu forgets him after a match.</summary>
    private static void SignIn() => (CONTROLLER.ud_uID, CONTROLLER.LoginBy, CONTROLLER.Coins) = ("somebody", 2, 50_000);

    /// <summary>
    /// Place 4 is filled first, which shows that a player goes to the place chosen and not to the
    /// first empty one.
    /// </summary>
    [Fact]
    public void An_eleven_formed_by_mouse_plays_its_league_and_bats_in_the_order_shown()
    {
        menu.Press("Zezodadu11", "Continue");
        foreach (var place in new[] { 4, 1, 2, 3, 5, 6, 7, 8, 9, 10, 11 })
        {
            var (squad, before) = (new OwnEleven(isMen: true), Eleven.ToArray());
            // Takes the first player who is not yet in and whom the rules on the make-up of a
            // squad still allow.
            var next = owned.First(player => !before.Contains(player.Mid) && UltimateTeamDataHandler.Problem(squad.Players, player) is null);
            // Only empty places bear this name, so the index is the number of empty ones before
            // it: 3 for place 4 at the start, then 0 for place 1, and 0 again for place 5 once 1
            // to 4 are filled.
            Click("Place", before.Take(place - 1).Count(mid => mid == -1));
            menu.Press($"Club{next.Tid}");
            // Counts along those of the club who are not in the eleven yet, which is how the
            // buttons stand. With one of three already taken, the last has index 1.
            Click("Draft", owned.Where(player => player.Tid == next.Tid && !before.Contains(player.Mid)).ToList().IndexOf(next));
            Assert.Equal(next.Mid, Eleven[place - 1]);
        }
        menu.Press("To the league", "OK", "Select captain");
        Click("Player", 2);
        menu.Press("Select wicket keeper");
        Click("Player", Eleven.FindIndex(mid => OwnEleven.CanKeep(owned.First(player => player.Mid == mid))));
        var order = Eleven.ToArray();
        // Dropping one card on another exchanges the two, so the expected order swaps 0 and 8 and
        // leaves the rest.
        Drag("Player", 8, 0);
        (order[0], order[8]) = (order[8], order[0]);
        Assert.Equal(order, Eleven);

        menu.Press("To the league", "Enter the league", "ACCEPT", "Start match");
        for (var step = 0; step < 100 && GroundController.instance is null; step++)
        {
            menu.Wait(30);
        }
        Assert.NotNull(GroundController.instance);
        var side = CONTROLLER.PlayingTeamList[0].PlayerList;
        Assert.Equal(order, side.Select(player => player.BatsmanList.mid));
        // The captain was chosen at index 2, which the swap did not touch, so he must still be the
        // same man.
        Assert.Equal(order[2], side.Single(player => player.isCaptain).BatsmanList.mid);
        // The own eleven is added behind the clubs and so has the last index, 8 of 9.
        Assert.Equal((8, 9), (CONTROLLER.myTeamIndex, CONTROLLER.TeamList.Length));

        // Left and gone on with by one click, it is the same eleven.
        AutoSave.SaveNow();
        menu.Leave();
        menu.Press("Zezodadu11");
        // Read anew, because loading the match builds the sides again and the old list belongs to
        // the match that was left.
        side = CONTROLLER.PlayingTeamList[0].PlayerList;
        Assert.Equal(order, side.Select(player => player.BatsmanList.mid));

        // The other side has bowled: the player's innings is over.
        new SceneObject("Player").Add(new SteadyPlayer());
        for (var step = 0; step < 4000 && CONTROLLER.PlayingTeamList[1].inningsPlayed != "yes"; step++)
        {
            menu.Wait(100);
        }
        // Whoever came in has a status. Counting stops at the first without one, and the check
        // below then demands that nobody after him has batted, which proves the order.
        var cameIn = side.TakeWhile(player => player.BatsmanList.Status.Length > 0).Count();
        Assert.InRange(cameIn, 3, 11);
        Assert.All(side[cameIn..], player => Assert.Equal((0, ""), (player.BatsmanList.BallsPlayed, player.BatsmanList.Status)));
    }

    /// <summary>After a new start nothing happened as he clicked: no side was known against which opponents could be chosen.</summary>
    [Fact]
    public void A_match_that_was_won_is_paid_though_somebody_has_left_the_eleven_since()
    {
        // True sorts before false in descending order, so the first man can keep wicket and may be
        // named keeper below.
        var men = owned.OrderByDescending(OwnEleven.CanKeep).Take(11).Select(player => player.Mid).ToArray();
        CONTROLLER.totalUserData.userData.Tarvo.PlayingXI = new() { P11Mid = [.. men], CaptainId = men[1], KeeperId = men[0] };
        menu.Press("Zezodadu11", "Continue", "To the league", "Enter the league", "ACCEPT", "Start match");
        Chase.Win();
        menu.Leave();
        // Leaving the match has cleared the account, and the coins must be back at 50,000 for the
        // comparison at the end.
        SignIn();
        // Empties place 4, so the stored eleven no longer matches the one that won.
        Eleven[3] = -1;
        (CONTROLLER.PlayingTeamList, CONTROLLER.TotalSquadList) = (new PlayingTeamInfo[2], new PlayingTeamInfo[2]);
        // The sides were just replaced by empty arrays, as after a new start, so the saved match
        // is all there is to pay by.
        menu.Press("New game", "Continue");
        menu.WaitUntil(static () => !AutoSave.HasMatch);
        Assert.True(CONTROLLER.Coins > 50_000);
    }

    [Fact]
    public void The_first_visit_leads_round_the_page_and_any_tour_can_be_left()
    {
        // Without this key the page takes the visit for the first one and starts its tour by
        // itself.
        EncryptedPrefs.DeleteKey("U11ShowTutorial");
        menu.Press("Zezodadu11", "Continue");
        for (var step = 1; step < 10; step++)
        {
            Assert.Equal(["Next"], MenuWalk.Offered());
            // Struck twice, it leads no further.
            menu.Do("key Enter", steps: 4);
            menu.Strike("Enter");
        }
        menu.Press("Got it", "How it works", "Next");
        menu.Strike("Escape");
        Assert.Contains("How it works", MenuWalk.Offered());
        menu.Strike("Escape");
        // The tour is made to start once more, this time to be left by the back key after its
        // first step.
        EncryptedPrefs.DeleteKey("U11ShowTutorial");
        menu.Press("Continue");
        menu.Strike("Escape");
        Assert.Contains("How it works", MenuWalk.Offered());
    }

    [Fact]
    public void A_double_click_chooses_a_captain_as_a_click_does()
    {
        FindAnEleven();
        menu.Do("click Captain", steps: 6);
        menu.Press("Captain");
        // Six steps are too few for the page to settle, so the second click on the same card falls
        // into the first one's effect. It must neither undo the choice nor open the card with its
        // Replace button.
        Click("Player", 2, steps: 6);
        Click("Player", 2);
        Assert.Equal(Eleven[2], CONTROLLER.totalUserData.userData.Tarvo.PlayingXI.CaptainId);
        Assert.DoesNotContain("Replace", MenuWalk.Offered());
    }

    /// <summary>The second stroke left the page.</summary>
    [Fact]
    public void The_back_key_struck_twice_only_calls_off_the_choice_of_a_captain()
    {
        FindAnEleven();
        menu.Press("Captain");
        menu.Do("key Escape", steps: 10);
        // The first stroke has ended the choice only ten steps earlier. The second must be
        // swallowed, so that the page stays open.
        menu.Strike("Escape");
        Assert.Contains("Captain", MenuWalk.Offered());
    }

    [Fact]
    public void A_card_lies_where_it_was_dropped()
    {
        FindAnEleven();
        // The control is kept from before the drag, to see afterwards that it lies at its resting
        // position and not where the mouse let go.
        var card = InputScript.Offered.First(each => each.Control.Name == "Player").Control;
        Drag("Player", 0, 4);
        Assert.Equal((owned[0].Mid, default), (Eleven[4], card.LocalPosition));
    }

    [Fact]
    public void Whoever_has_scrolled_sees_the_first_of_those_he_then_asks_for()
    {
        menu.Press("Zezodadu11", "Continue", "Locked");
        menu.Do("move 640 450", steps: 1);
        menu.Do("wheel -50");
        menu.Press("Bowlers");
        // The list was scrolled far down before the filter was set. The first locked bowler can be
        // clicked only if the list has gone back to its top.
        var first = new OwnEleven(isMen: true).Locked.First(player => UltimateTeamDataHandler.RoleOf(player) == UltimateTeamPlayerType.BWL);
        menu.Press(first.Name.Split(' ')[^1]);
        Assert.Equal(["Back"], MenuWalk.Offered());
    }

    [Fact]
    public void Who_has_no_account_is_asked_to_sign_in_before_he_forms_an_eleven()
    {
        CONTROLLER.ud_uID = "";
        menu.Press("My eleven", "LATER");
        Assert.Contains("My eleven", MenuWalk.Offered());
    }

    /// <summary>Clicks, drags and keys at random, through the store and the league and back, with the window minimised in between.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Whatever_the_mouse_does_nobody_is_lost_and_the_page_stays_open(int seed)
    {
        const int acts = 1000, visit = 50;
        var (dice, men, orders) = (new Draws(seed), new OwnEleven(isMen: true), new HashSet<string>());
        for (var act = 0; act < acts; act++)
        {
            // Returns to the page after each 50 acts, and also earlier when an act has led out to
            // the menu, where clicks would test nothing of the eleven.
            if (act % visit == 0 || MenuWalk.Offered().Contains("Zezodadu11"))
            {
                FindThePage();
            }
            var before = men.Players.Count;
            Act(dice);
            OwnElevenTests.Check(men, before);
            orders.Add(string.Join(' ', Eleven));
        }
        Assert.True(men.IsFull);
        // At least 50 different line-ups in 1000 acts show that the random acts do move players
        // and do not merely miss.
        Assert.InRange(orders.Count, acts / 20, acts);
    }

    /// <summary>It stands there since another day, without a captain.</summary>
    private void FindAnEleven()
    {
        CONTROLLER.totalUserData.userData.Tarvo.PlayingXI.P11Mid = [.. owned.Take(11).Select(player => player.Mid)];
        menu.Press("Zezodadu11", "Continue");
    }

    private void Act(Draws dice)
    {
        var offered = InputScript.Offered.ToArray();
        if (offered.Length == 0)
        {
            menu.Wait(30);
            return;
        }
        // Most of the time he knows what he wants.
        var ofTheEleven =
            offered.Where(each =>
                each.Control.Name is "Player" or "Place" or "Eleven" or "Unlocked" || (each.Control as Button)?.Value is "Draft" or "Replace" or "OK")
                .ToArray();
        // Keeps to the controls of the eleven unless the draw is 0; then anything on offer may be
        // hit, which is how he strays.
        offered = ofTheEleven.Length > 0 && dice.Below(0, 10) > 0 ? ofTheEleven : offered;
        var (one, other) = (dice.OneOf(offered), dice.OneOf(offered));
        var kind = dice.Below(0, 12);
        // Noted before it is done, so that an act that leads astray is in the message of a
        // failure.
        way.Add($"{kind} {NameOf(one.Control)} {NameOf(other.Control)}");
        switch (kind)
        {
            case 0: menu.Do("key Escape", 4); break;
            case 1: menu.Do($"key {dice.OneOf("Left", "Right", "Up", "Down", "Enter")}", 4); break;
            case 2: menu.Minimise(); break;
            case <= 5:
                // Kinds 3 to 5 drag from one control to another by way of the middle, with few and
                // varying steps between. From 6 upward it is a click.
                menu.Do(At("press", one.X, one.Y), 1);
                menu.Do(At("move", (one.X + other.X) / 2, (one.Y + other.Y) / 2), dice.UpTo(1, 3));
                menu.Do(At("move", other.X, other.Y), dice.UpTo(1, 3));
                menu.Do("release", dice.UpTo(1, 12));
                break;
            default: menu.Do(At("click", one.X, one.Y), dice.UpTo(1, 20)); break;
        }
    }

    /// <summary>However far he has strayed, the back key leads to the menu.</summary>
    private void FindThePage()
    {
        for (var press = 0; press < 20 && !MenuWalk.Offered().Contains("Zezodadu11"); press++)
        {
            if (GroundController.instance is not null)
            {
                menu.Leave();
            }
            // The service answers in its own time.
            menu.WaitUntil(static () => !CONTROLLER.isLoadingpage);
            menu.Strike("Escape");
        }
        Assert.True(MenuWalk.Offered().Contains("Zezodadu11"),
            $"No way back from {GameController.instance?.currentPanel}: {string.Join(", ", MenuWalk.Offered())}, after {string.Join(", ", way.TakeLast(12))}");
        // A match on the way may have cleared the account, so he signs in again before the page is
        // opened.
        SignIn();
        menu.Press("Zezodadu11", "Men", "Continue");
        Assert.Contains("How it works", MenuWalk.Offered());
    }

    private static string NameOf(Control control) => control is Button { Name: "" } button ? button.Value : control.Name;

    /// <summary>
    /// Written with a decimal point whatever the system's language, since a comma would make the
    /// command unreadable.
    /// </summary>
    private static string At(string act, float x, float y) => FormattableString.Invariant($"{act} {x} {y}");

    /// <summary>Where controls of one name stand, line by line.</summary>
    private static (float X, float Y)[] Find(string name) => [.. InputScript.Offered
        .Where(each => each.Control.Name == name || (each.Control as Button)?.Value == name)
        .Select(each => (each.X, each.Y)).OrderBy(each => MathF.Round(each.Y)).ThenBy(each => each.X)];

    /// <summary>
    /// The place counts from 0 in reading order. Heights are rounded before sorting, so 99.8 and
    /// 100.3 share a line and are ordered from left to right.
    /// </summary>
    private void Click(string name, int place, int steps = 20)
    {
        var (x, y) = Find(name)[place];
        menu.Do(FormattableString.Invariant($"click {x} {y}"), steps);
    }

    private void Drag(string name, int from, int to)
    {
        // Both ends are found before the press, because the card moves with the mouse and would
        // then be sorted elsewhere.
        var ((x, y), (toX, toY)) = (Find(name)[from], Find(name)[to]);
        menu.Do($"press {x} {y}", 2);
        menu.Do($"move {(x + toX) / 2} {(y + toY) / 2}", 2);
        menu.Do($"move {toX} {toY}", 10);
        menu.Do("release");
    }
}
