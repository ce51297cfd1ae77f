/*
 * Plays whole contests through the menu against a ContestServer that records the names of events,
 * so that tests can check both what the player sees and what went over the line. A typical test
 * walks to the doors with GoToDoors, presses one, and lets PlayUntil run the game until a
 * condition holds. PlayWith and JoinRoomOf add friends who speak to the server through sockets of
 * their own. Game state is static, in Multiplayer and CONTROLLER: the constructor sets purse and
 * account, and a test that waits for the same value twice must see it cleared in between.
 */
namespace Tests;

/// <summary>Contests in the real menu and on the real ground, with a server beyond a real socket.</summary>
public sealed class ContestTests : IDisposable
{
    private const int Purse = 1000, Fee = 180;

    private readonly ContestServer server = new() { Second = 20 };
    private readonly MenuWalk menu = new();

    /// <summary>
    /// The prefix A- and uid 7 make the player A-7, the ID under which Ann stands in the room texts
    /// that the server is made to say. Earning the difference brings the purse to 1000: a balance
    /// of 400 earns 600.
    /// </summary>
    public ContestTests()
    {
        (CONTROLLER.ContestURL, CONTROLLER.MultiplayerCountryCode) = (server.Address, "A-");
        Preferences.Set("ud_username", "Ann");
        Preferences.Set("ud_uid", "7");
        Preferences.Set("ud_loginby", PHPManager.MailAccount);
        menu.Leave();
        Wallet.Revise_Coins(Wallet.Earn, Purse - CONTROLLER.Coins);
    }

    public void Dispose()
    {
        menu.Dispose();
        server.Dispose();
    }

    /// <summary>Of the other four one comes late, one leaves, one talks nonsense; or one falls silent.</summary>
    [Theory]
    [InlineData(4, Company.Steady, Company.Late, Company.Leaver, Company.Babbler)]
    [InlineData(5, Company.Ghost, Company.Steady, Company.Late, Company.Babbler)]
    [InlineData(1, Company.Leaver)]
    public void A_contest_is_played_to_its_end_and_paid_once(int atTheEnd, params Company[] company)
    {
        // The expected number of rows counts the player himself: with four others of whom the
        // Leaver goes, 1 + 4 - 1 = 4 remain, while a Ghost keeps its row and makes 5.
        server.Company = company;
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.reward is not null);
        var mine = Multiplayer.playerScores.Find(static score => score.IsMe)!;
        Assert.Equal((atTheEnd, Purse - Fee + ContestPurse.PrizeOf(mine.Rank)), (Multiplayer.playerScores.Count, CONTROLLER.Coins));
        Assert.Equal((12, Sides.UserClub.currentMatchScores), (Sides.UserClub.currentMatchBalls, mine.Score));
        Assert.Equal(12, server.Events.Count(static name => name == "match score"));

        // The same players meet again, without a door between.
        menu.Press("Play again");
        menu.WaitUntil(static () => Multiplayer.playerList.Exists(static member => member.IsMe));
        Assert.DoesNotContain("Public room", MenuWalk.Offered());
        // The reward of the first contest may still be set here. Without first waiting for it to
        // be cleared, the next wait would end at once on the old value.
        PlayUntil(static () => Multiplayer.reward is null);
        PlayUntil(static () => Multiplayer.reward is not null);
        Assert.Equal(2, server.Events.Count(static name => name == "game finish"));
    }

    /// <summary>Wherever the line breaks, the player comes back to the menu with all his coins, and plays the next contest.</summary>
    [Theory]
    [InlineData("player connected", false)]
    [InlineData("player connected", true)]
    [InlineData("room info", false)]
    [InlineData("countdown", false)]
    [InlineData("game start", false)]
    [InlineData("game start", true)]
    [InlineData("game update", false)]
    [InlineData("game next ball", true)]
    [InlineData("game finish", false)]
    public void A_broken_line_leads_back_to_the_menu_and_costs_nothing(string moment, bool silently)
    {
        (server.CutsAt, server.CutsSilently, server.Pulse) = (moment, silently, silently ? 500 : server.Pulse);
        menu.Press("BattingMultiplayer");
        if (moment != "player connected")
        {
            menu.WaitUntil(static () => GameController.instance!.genderSelectionPanel.panel.On);
            menu.Press("Continue", "Start match", "Public room");
        }
        PlayUntil(static () => PopupHandler.instance!.currentPopUp is not null && !CONTROLLER.isLoadingpage);
        menu.Press("OK");
        menu.WaitUntil(static () => GameController.instance is { IsHome: true });
        Assert.Equal(Purse, CONTROLLER.Coins);

        (server.CutsAt, server.Pulse, Multiplayer.ballsCalled) = ("", 60_000, 0);
        // The count of balls outlives the broken contest, so it has just been set to 0. Left above
        // 2, it would end the wait below before the new contest has begun.
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.ballsCalled > 2);
        Assert.Equal(Purse - Fee, CONTROLLER.Coins);
    }

    /// <summary>Another copy of the game, or the store, may have taken them.</summary>
    [Fact]
    public void Who_has_spent_his_coins_in_the_room_stays_away_and_keeps_the_rest()
    {
        var waits = true;
        // While the server's clock stands at 0 the contest does not start, which leaves time to
        // spend coins between entering the room and the start. The lambda reads waits anew at each
        // call, so setting it to false lets the clock run.
        server.Time = () => waits ? 0 : Clock.Real;
        GoToDoors();
        menu.Press("Public room");
        menu.WaitUntil(static () => Multiplayer.playerList.Count > 0);
        // Spends 821 of 1000 and leaves 179, one coin short of the fee.
        Wallet.Revise_Coins(Wallet.Spend, Purse - Fee + 1);
        waits = false;
        PlayUntil(static () => PopupHandler.instance!.currentPopUp is not null);
        menu.Press("OK");
        menu.WaitUntil(static () => GameController.instance is { IsHome: true });
        Assert.Equal(Fee - 1, CONTROLLER.Coins);
    }

    [Theory]
    [InlineData("click Public room", "find room")]
    [InlineData("click Create a room", "create room")]
    [InlineData("click Join a room, type 12345, key Enter", "join room")]
    public void Nobody_comes_through_a_door_without_the_fee(string way, string told)
    {
        GoToDoors();
        Wallet.Revise_Coins(Wallet.Spend, Purse - Fee + 1);
        // Each part of way is one input, and the last one would open the door. With 179 coins left
        // it must raise a popup and send nothing.
        Array.ForEach(way.Split(", "), input => menu.Do(input));
        Assert.NotNull(PopupHandler.instance!.currentPopUp);
        Assert.DoesNotContain(told, server.Events);
    }

    [Fact]
    public void Who_was_about_to_type_a_friends_room_comes_back_by_keys_to_open_his_own()
    {
        GoToDoors();
        menu.Press("Join a room");
        Assert.DoesNotContain("Create a room", MenuWalk.Offered());
        menu.Strike("Up", "Enter");
        Assert.Contains("Create a room", MenuWalk.Offered());
        // No arrow is struck before this Enter: coming back must have put the focus on "Create a
        // room" by itself.
        menu.Strike("Enter");
        menu.WaitUntil(() => server.Events.Contains("create room"));
    }

    /// <summary>The fee is paid, and the ground is still on its way.</summary>
    [Fact]
    public void A_line_that_breaks_while_the_ground_loads_is_noticed_there()
    {
        GoToDoors();
        menu.Press("Public room");
        menu.WaitUntil(static () => CONTROLLER.Coins == Purse - Fee);
        // In Socket.IO's framing 4 is a message and 1 a disconnect: the server ends the session by
        // word. It comes as soon as the fee has left the purse, before the ground has loaded.
        server.Say("41");
        PlayUntil(static () => PopupHandler.instance!.currentPopUp is not null && !CONTROLLER.isLoadingpage);
        menu.Press("OK");
        menu.WaitUntil(static () => GameController.instance is { IsHome: true });
        Assert.Equal(Purse, CONTROLLER.Coins);
    }

    [Fact]
    public void Who_gives_up_loses_his_fee_and_nobody_waits_for_him()
    {
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.ballsCalled > 2);
        // First NO, which stays in the contest, then YES, which leaves it. The loop stops striking
        // once the question is there, because a further Escape would go to the question itself.
        foreach (var answer in new[] { "NO", "YES" })
        {
            // Where a ball has just ended, the key does nothing for a moment.
            for (var time = 0; time < 10 && PopupHandler.instance!.currentPopUp is null; time++)
            {
                menu.Strike("Escape");
            }
            menu.Press(answer);
        }
        menu.WaitUntil(static () => GameController.instance is { IsHome: true });
        menu.WaitUntil(() => server.Events.Contains("exit room"));
        Assert.Equal(Purse - Fee, CONTROLLER.Coins);
    }

    [Fact]
    public void Nobody_is_asked_whether_to_leave_a_contest_that_is_over()
    {
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.ballsCalled > 2);
        for (var time = 0; time < 10 && PopupHandler.instance!.currentPopUp is null; time++)
        {
            menu.Strike("Escape");
        }
        Assert.NotNull(PopupHandler.instance!.currentPopUp);
        // Null means a contest that still runs, and a set reward, even 0, one that is over. This
        // ends it without the server, and the question must then go unanswered.
        Multiplayer.reward = 0;
        menu.Wait(60);
        Assert.Null(PopupHandler.instance.currentPopUp);
    }

    /// <summary>
    /// His own at once, but one of all that he hammers out, and those of the others as they come. The next one takes the place
    /// of the last, which may still be seen. The fifth stays longer.
    /// </summary>
    [Fact]
    public void Members_make_faces_at_each_other()
    {
        server.Company = [Company.Steady];
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.ballsCalled > 1);
        // Ten strokes follow each other closely, and the server must hear only one. Once the
        // second score has been told, a new stroke is sent again.
        for (var stroke = 0; stroke < 10; stroke++)
        {
            menu.Do($"key {(stroke % 2 == 0 ? "Two" : "Three")}", steps: 2);
        }
        PlayUntil(() => server.Events.Count(static name => name == "match score") == 2);
        Assert.Single(server.Events, static name => name == "emoticon send");
        menu.Do("key Three", steps: 2);
        menu.WaitUntil(() => server.Events.Count(static name => name == "emoticon send") == 2);

        var board = MultiplayerGroundController.instance!;
        board.AnimateEmoticon("I-1", 0);
        menu.Wait(120);
        board.AnimateEmoticon("I-1", 1);
        menu.Wait(120);
        // Here 240 steps have passed since the first face and 120 since the second, and the row
        // must still be lit by the second. The last face, further down, is there after 390 steps
        // and gone after 420.
        Assert.Single(Rows(board.Tree), static row => row.Children[^1].On);
        board.AnimateEmoticon("I-1", MultiplayerGroundController.Faces - 1);
        menu.Wait(390);
        Assert.Single(Rows(board.Tree), static row => row.Children[^1].On);
        menu.Wait(30);
        Assert.DoesNotContain(Rows(board.Tree), static row => row.Children[^1].On);

        // A row's face is its last child, which is why the checks look at Children[^1]; another
        // child put behind it would break them.
        static IEnumerable<SceneObject> Rows(SceneObject part) => part is ContestRow ? [part] : part.Children.SelectMany(Rows);
    }

    [Fact]
    public void Who_has_opened_a_private_room_can_invite_his_friends_to_it()
    {
        GoToDoors();
        menu.Press("Create a room");
        menu.WaitUntil(static () => Multiplayer.roomID.Length > 0);
        menu.Press("Share");
        Assert.Equal($"Ann wants you to join the Multiplayer Match. Room ID:{Multiplayer.roomID}.", App.Clipboard);
    }

    /// <summary>Nobody else can.</summary>
    [Fact]
    public void Who_has_opened_a_private_room_begins_the_next_contest_in_it_too()
    {
        GoToDoors();
        menu.Press("Create a room");
        menu.WaitUntil(static () => Multiplayer.playerList.Count == 1);
        server.Say("""42["player entered room",{"playerID":"A-11","playerName":"Bob"}]""");
        menu.WaitUntil(static () => MenuWalk.Offered().Contains("Start with two"));
        menu.Press("Start with two");
        PlayUntil(static () => GroundPlay.Live is not null && !CONTROLLER.isLoadingpage);
        Multiplayer.reward = 0;
        PlayUntil(static () => MenuWalk.Offered().Contains("Play again"));
        menu.Press("Play again");
        menu.WaitUntil(static () => Multiplayer.playerList.Count == 1);

        // Room spans several lines, and its breaks are taken out so that the event goes as one
        // line. It lists two members, which must offer the start again to the one who opened the
        // room.
        server.Say($"""42["room info",{ContestRulesTests.Room.ReplaceLineEndings("")}]""");
        menu.WaitUntil(static () => MenuWalk.Offered().Contains("Start with two"));
    }

    /// <summary>He would wait in a room in which nobody can begin. The friend may have been back there, and gone again.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_plays_again_in_a_friends_room_hears_that_the_friend_has_gone(bool wasBack)
    {
        var friend = PlayWith("Bob")[0];
        if (wasBack)
        {
            friend.Send("rematch room");
            friend.Send("exit room");
            // The server has to have heard the exit before the player returns; otherwise he could
            // still meet the friend there.
            menu.WaitUntil(() => server.Events.Contains("exit room"));
        }
        else
        {
            friend.Dispose();
        }
        menu.Press("Play again");

        menu.WaitUntil(static () => Notice.Now.Contains("Bob has abandoned"));
    }

    /// <summary>It was said of whoever else was there.</summary>
    [Fact]
    public void Who_is_back_in_a_friends_room_before_the_friend_still_reads_who_starts_the_match()
    {
        var friends = PlayWith("Bob", "Cat");
        // Cat, who did not open the room, is back first, so the text can only speak of the host.
        // It must change once Bob, the opener, comes.
        friends[1].Send("rematch room");
        menu.WaitUntil(() => server.Events.Contains("rematch room"));
        menu.Press("Play again");
        menu.WaitUntil(static () => IsSaid("The host starts the match"));

        friends[0].Send("rematch room");
        menu.WaitUntil(static () => IsSaid("Bob starts the match"));
    }

    /// <summary>In which order a server names the members is its own affair.</summary>
    [Fact]
    public void Nobody_reads_that_he_starts_the_match_in_a_friends_room()
    {
        using var friend = new EventSocket(ServerManager.HomeOf(server.Address)!);
        _ = JoinRoomOf(friend, "Bob");
        // Forgets who opened the room, so that the name must come from the list that follows.
        // There A-7, the player himself, stands first, and simply taking the first entry would
        // tell him that Ann starts the match.
        Multiplayer.host = "";
        server.Say($"""42["room info",{ContestRulesTests.Room.ReplaceLineEndings("").Replace("A-11|Zo\\u00eb|A-7|Ann", "A-7|Ann|A-11|Cat", StringComparison.Ordinal)}]""");
        menu.WaitUntil(static () => IsSaid("Cat starts the match"));
    }

    [Fact]
    public void Who_is_back_once_the_others_play_already_meets_them_after_that_contest()
    {
        var friends = PlayWith("Bob", "Cat");
        Array.ForEach(friends, static friend => friend.Send("rematch room"));
        // Who has come into a room is told of it. What the server has only heard may be done later than what the next one says.
        AwaitTold("room info", 3 + friends.Length);
        friends[0].Send("match start");
        // Three were told of the first start and the two friends of this one, 3 + 2 = 5. The
        // player has not come back yet and is not among them.
        AwaitTold("game start", 3 + friends.Length);
        menu.Press("Play again");
        menu.WaitUntil(static () => Multiplayer.playerList.Count == 1);

        friends[0].Send("rematch room");
        menu.WaitUntil(static () => IsSaid("Bob starts the match"));
    }

    /// <summary>The others hear of each ball that he does not face any more.</summary>
    [Fact]
    public void Who_is_all_out_waits_until_the_others_have_played()
    {
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.ballsCalled == 4);
        // All wickets are marked as lost by hand after the fourth call. The player then faces no
        // more, yet twelve scores must still be told. PlayUntil runs on for a moment after its
        // condition, so a fifth ball may have counted, hence 4 or 5.
        Sides.UserClub.currentMatchWickets = CONTROLLER.totalWickets;
        PlayUntil(static () => Multiplayer.reward is not null);
        Assert.Equal((12, true), (server.Events.Count(static name => name == "match score"), Sides.UserClub.currentMatchBalls is 4 or 5));
    }

    /// <summary>Nobody is paid, charged or thrown out by what the server cannot mean.</summary>
    [Fact]
    public void Nonsense_of_the_server_changes_nothing()
    {
        var waits = true;
        (server.Company, server.Time) = ([Company.Steady], () => waits ? 0 : Clock.Real);
        GoToDoors();
        menu.Press("Public room");
        PlayUntil(static () => Multiplayer.playerList.Count == 2);
        // With the server's clock held at 0 the first flood arrives in the room, before the fee is
        // taken; the second arrives in play. The checks after each compare members and coins, and
        // after the second also that no reward was set by a false end.
        Babble();
        Assert.Equal((2, Purse), (Multiplayer.playerList.Count, CONTROLLER.Coins));
        waits = false;
        PlayUntil(static () => Multiplayer.ballsCalled > 2);
        var before = Multiplayer.playerScores.ToArray();
        Babble();
        Assert.Equal((before.Length, Purse - Fee, null), (Multiplayer.playerScores.Count, CONTROLLER.Coins, Multiplayer.reward));
        PlayUntil(static () => Multiplayer.reward > 0);
    }

    private void Babble()
    {
        // Eight names with eleven contents each, and one packet cut off per name, give 96 packets.
        // The contents range from JSON of the wrong kind, a number beyond double and a lone
        // surrogate to objects that name the player himself, and 200 brackets that are not closed.
        string[]
            names = ["room info", "player entered room", "player exit room", "countdown", "game update", "game finish", "room found?", ""],
            brought =
            [
                "null", "-7", "1e999", "\"\\ud800\"", "{}", """{"playerID":{"a":[]},"score":[]}""",
                """{"playerID":"A-7","score":"-4","wickets":0,"lastBallScore":4}""",
                """{"playerID":"A-7","playerName":"Ann"}""", """{"playerID":"","playerName":""}""",
                """{"overs":2,"playerList":"A-7|Ann","ballParameters":[{}]}""", new('[', 200),
            ];
        foreach (var name in names)
        {
            foreach (var content in brought)
            {
                server.Say($"42[\"{name}\",{content}]");
            }
            server.Say($"42[{name}");
            menu.Wait(5);
        }
        Task.Delay(20).Wait();
        menu.Wait(20);
    }

    /// <summary>
    /// The count runs from the server's start and must be hit exactly, so earlier events of the
    /// same name belong in times.
    /// </summary>
    private void AwaitTold(string told, int times) => menu.WaitUntil(() => server.Events.Count(name => name == told) == times);

    /// <summary>A contest in the first friend's room, as far as "Play again".</summary>
    private EventSocket[] PlayWith(params string[] names)
    {
        // Expects the menu at home, since joining starts there. The sockets are handed back open,
        // the opener of the room first, so that the caller can let friends return, leave or start.
        var friends = Array.ConvertAll(names, _ => new EventSocket(ServerManager.HomeOf(server.Address)!));
        var room = JoinRoomOf(friends[0], names[0]);
        for (var place = 1; place < names.Length; place++)
        {
            friends[place].Send("join room", new { playerID = names[place], playerName = names[place], roomID = room });
        }
        menu.WaitUntil(() => Multiplayer.playerList.Count == 1 + names.Length);
        friends[0].Send("match start");
        PlayUntil(static () => GroundPlay.Live is not null && !CONTROLLER.isLoadingpage);
        Multiplayer.reward = 0;
        PlayUntil(static () => MenuWalk.Offered().Contains("Play again"));
        return friends;
    }

    /// <returns>The room's ID.</returns>
    private string JoinRoomOf(EventSocket friend, string name)
    {
        string? room = null;
        friend.Send("create room", new { playerID = name, playerName = name });
        GoToDoors();
        // Takes at most one event a round, and none once the ID is known. The first event taken
        // must carry a roomID, as GetProperty throws where it is missing.
        menu.WaitUntil(() => (room ??= friend.Take()?.Content.GetProperty("roomID").GetString()) is not null);
        menu.Press("Join a room");
        menu.Do($"type {room}");
        menu.Strike("Enter");
        menu.WaitUntil(static () => Multiplayer.playerList.Count == 2);
        return room!;
    }

    private static bool IsSaid(string text) => Notice.Texts(MultiplayerController.instance!.panel).Contains(text);

    private void GoToDoors()
    {
        menu.Press("BattingMultiplayer");
        menu.WaitUntil(static () => GameController.instance!.genderSelectionPanel.panel.On);
        menu.Press("Continue", "Start match");
    }

    /// <summary>
    /// Runs the game in rounds of 20 steps, up to 1500 of them, until the condition holds. A live
    /// ground without a SteadyPlayer in the scene gets one, so a ground loaded later is played too.
    /// The pause of a millisecond gives the real socket time. After success 60 more steps run, so
    /// callers must allow for the game having moved past the condition.
    /// </summary>
    private void PlayUntil(Func<bool> isThere)
    {
        for (var second = 0; second < 1500 && !isThere(); second++)
        {
            if (GroundPlay.Live is not null && Scene.Current.Find("SteadyPlayer") is null)
            {
                new SceneObject("SteadyPlayer").Add(new SteadyPlayer());
            }
            menu.Wait(20);
            Task.Delay(1).Wait();
        }
        Assert.True(isThere(), $"There are only {string.Join(", ", MenuWalk.Offered())}. {Notice.Now}");
        menu.Wait(60);
    }
}
