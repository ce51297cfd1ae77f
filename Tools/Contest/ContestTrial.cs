/*
 * Plays contests by clicking through the menu against a ContestServer of its own, and checks
 * coins, the table and the ways out. Play builds one trial for a seed and calls PlayOne for each
 * contest: GoToDoors, GoIn and IsBegun, then play until a reward, the drawn ball or a popup, and
 * See or LeaveContest at the end. StepGuests moves the guests along and notes in met whom the
 * player has seen. PlayOne empties guests and met when it is done, while the coins carry over to
 * the next contest.
 */
using Engine;
using Game;
using Tools.Levels;
using Tools.Matches;

namespace Tools.Contest;

/// <summary>
/// Room contests from the menu to the table, by mouse. The other members have lines of their own, and play on, fall silent,
/// leave or are cut off in any stage; so may the player leave.
/// </summary>
internal sealed class ContestTrial : ClickedTrial
{
    private const int Purse = 10_000, Balls = 12, MostGuests = 4;

    /// <summary>Seconds after which the player gives up a room in which nothing happens.</summary>
    private const int Patience = 30;

    /// <summary>Steps for which play waits a moment: the others and the server live in their own time.</summary>
    private const int StepsTogether = 4;

    private static readonly string[] doors = ["a public room", "his own room", "a friend's room"], ends = ["a prize", "nobody begins"];

    /// <summary>
    /// Company is empty, so the other members are the trial's own guests. Time makes
    /// ContestServer.Wait poll Clock.Real, the same clock that StepGuests hands to the guests.
    /// </summary>
    private readonly ContestServer server = new(seed: 1) { Company = [], Time = static () => Clock.Real };
    private readonly MousePlayer player = new() { IsDone = true };
    private readonly List<ContestGuest> guests = [];

    /// <summary>Who has been in the player's room.</summary>
    private readonly HashSet<string> met = [];
    private readonly Draws luck;
    private int steps;

    private ContestTrial(int seed) : base($"contest {seed}", "", seed, static () => new GroundScene())
    {
        luck = new(seed);
        Stepped = StepGuests;
        new SceneObject("Player").Add(player).Owner.Keep();
        (CONTROLLER.ContestURL, CONTROLLER.MultiplayerCountryCode) = (server.Address, "A-");
        Preferences.Set("ud_username", "Ann");
        Preferences.Set("ud_uid", "7");
        Preferences.Set("ud_loginby", PHPManager.MailAccount);
        Scene.Load("MainMenu");
        WaitForMenu();
        // Tops the purse up and never takes from it: with 4,000 coins it earns 6,000, with 12,000
        // nothing.
        Wallet.Revise_Coins(Wallet.Earn, Math.Max(0, Purse - CONTROLLER.Coins));
    }

    protected override string Where =>
        $"{base.Where}: {string.Join(", ", InputScript.Offered.Select(static each => each.Control is Button { Value.Length: > 0 } button ? button.Value : each.Control.Name))}; "
        + $"{Multiplayer.ballsCalled} balls called; {string.Join(", ", guests.Select(static guest => $"{guest.Name} {guest.Manner} {guest.Stage}"))}";

    private static bool IsMenu => GameController.instance is not null && !CONTROLLER.isLoadingpage;

    /// <summary>What some of many contests must have had.</summary>
    public static void Claim() => Reached.Claim(
    [
        .. from manner in new[] { GuestManner.FallsSilent, GuestManner.Leaves, GuestManner.Breaks }
           from stage in Enumerable.Range(0, Balls + 1)
           select Place(manner, stage),
        .. from stage in Enumerable.Range(0, Balls + 1) select OwnLeave(stage),
        .. from door in doors from end in ends select $"{door}, and {end}",
    ]);

    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int seed, int contests)
    {
        using var trial = new ContestTrial(seed);
        var faults = trial.Try(() =>
        {
            for (var contest = 0; contest < contests; contest++)
            {
                trial.PlayOne();
            }
        });
        trial.server.Dispose();
        // The lines of others are written down too; where the player's own broke, the contest was broken off.
        return [.. faults.Where(static fault => !fault.StartsWith("The line to ", StringComparison.Ordinal))];
    }

    /// <summary>
    /// Claim and See both take their text from here, so the two match letter for letter. Claim asks
    /// for stages 0 to 12 of three manners, 39 places in all.
    /// </summary>
    private static string Place(GuestManner manner, int stage) => $"another member {manner} {ContestGuest.NameOf(stage)}";

    private static string OwnLeave(int stage) => $"the player leaves {ContestGuest.NameOf(stage)}";

    private void StepGuests()
    {
        guests.ForEach(static guest => guest.Step(Clock.Real));
        // Names are only added during a contest, so a guest who was seen and then left still
        // counts as met in See.
        met.UnionWith(Multiplayer.playerList.Select(static member => member.PlayerName));
        if (++steps % StepsTogether == 0 || guests.Exists(static guest => guest.Room is null))
        {
            Task.Delay(1).Wait();
        }
    }

    private void PlayOne()
    {
        // If the draws are even, one contest in four gets a ball to leave at. In the others
        // int.MaxValue stays out of reach, so only a reward or a popup ends play.
        var (coins, door, leaves) = (CONTROLLER.Coins, luck.Below(0, doors.Length), luck.Below(0, 4) == 0 ? luck.UpTo(0, Balls) : int.MaxValue);
        GoToDoors();
        GoIn(door);
        if (leaves == 0)
        {
            Do("key Escape");
        }
        // The contest may have begun before Escape took effect. Then no doors are offered, the
        // play loop ends at once because ballsCalled is not below 0, and without a reward
        // LeaveContest expects the fee to be gone.
        if (leaves == 0 && IsOffered("Public room"))
        {
            Check(CONTROLLER.Coins == coins, $"a room that was left cost {coins - CONTROLLER.Coins}");
            Reached.Count(OwnLeave(0));
        }
        else if (!IsBegun())
        {
            LeaveRoom();
            Check(CONTROLLER.Coins == coins, $"a contest that did not begin cost {coins - CONTROLLER.Coins}");
            Reached.Count($"{doors[door]}, and nobody begins");
        }
        else
        {
            WaitForGround();
            player.IsDone = false;
            while (Multiplayer.reward is null && Multiplayer.ballsCalled < leaves && PopupHandler.instance?.currentPopUp is null)
            {
                var ball = Multiplayer.ballsCalled;
                // Waits for a change from the count just read: from 3 it goes on at 4. Reward and
                // popup must end the wait too, since no ball follows the last one.
                WaitFor("the next ball", () => Multiplayer.ballsCalled > ball || Multiplayer.reward is not null || PopupHandler.instance?.currentPopUp is not null);
            }
            player.IsDone = true;
            // Reward is read again after these steps, so a prize that arrives meanwhile goes to
            // See even if the loop stopped for the player to leave.
            RunSteps(100);
            if (Multiplayer.reward is { } reward)
            {
                See(coins, reward, doors[door]);
            }
            else
            {
                LeaveContest(coins);
            }
        }
        // The next contest names its guests from Guest 1 again, so names left in met would pass
        // for members seen there.
        guests.ForEach(static guest => guest.Dispose());
        guests.Clear();
        met.Clear();
    }

    /// <summary>All in whom nothing has changed stand in the table, and the prize is paid.</summary>
    private void See(int coins, int reward, string door)
    {
        var scores = Multiplayer.playerScores;
        Check(reward > 0 && CONTROLLER.Coins == coins - ContestPurse.Fee + reward, $"a prize of {reward} makes {coins} coins {CONTROLLER.Coins}");
        foreach (var guest in guests.Where(guest => met.Contains(guest.Name)))
        {
            // Exactly one must hold: whoever has changed is missing from the table, or whoever has
            // not is in it. Changed and still listed is a fault.
            Check(guest.HasChanged != scores.Exists(score => score.Username == guest.Name), $"{guest.Name} {guest.Manner} {guest.Stage}, and the table has {scores.Count}");
            if (guest.HasChanged)
            {
                Reached.Count(Place(guest.Manner, guest.Last));
            }
        }
        Reached.Count($"{door}, and a prize");
        Press(luck.OneOf("Play again", "Main menu"));
        WaitFor("the menu", static () => IsMenu);
    }

    private void LeaveContest(int coins)
    {
        var ball = Multiplayer.ballsCalled;
        Check(PopupHandler.instance?.currentPopUp is null, "the contest is broken off");
        for (var time = 0; time < 10 && PopupHandler.instance!.currentPopUp is null; time++)
        {
            Do("key Escape");
        }
        Press("YES");
        WaitFor("the menu", static () => IsMenu);
        Check(CONTROLLER.Coins == coins - ContestPurse.Fee, $"who leaves a contest pays {coins - CONTROLLER.Coins}");
        Reached.Count(OwnLeave(ball));
    }

    private void GoToDoors()
    {
        RunSteps(70);
        if (IsOffered("Public room"))
        {
            return;
        }
        GoHome();
        Press("BattingMultiplayer");
        WaitFor("the server", static () => GameController.instance!.genderSelectionPanel.panel.On);
        Press("Continue", "Start match");
        Check(IsOffered("Public room"), $"there are no doors ({Where})");
    }

    /// <summary>
    /// Tries 20 rounds of 30 steps. The first five only wait, the other 15 press Escape before
    /// their steps. It returns quietly even when home is not reached, so LeaveRoom checks IsHome
    /// afterwards and GoToDoors checks for the doors.
    /// </summary>
    private void GoHome()
    {
        // A menu that has just come takes no clicks for a while.
        for (var times = 0; times < 20 && !GameController.instance!.IsHome; times++)
        {
            if (times > 4)
            {
                Do("key Escape");
            }
            RunSteps(30);
        }
    }

    private void GoIn(int door)
    {
        var count = luck.UpTo(1, MostGuests);
        switch (door)
        {
            case 0: Press("Public room"); break;
            case 1: Press("Create a room"); break;
            default:
                Invite("create room", "");
                WaitFor("the friend's room", () => guests[0].Room is not null);
                Press("Join a room");
                Do($"type {guests[0].Room}");
                Do("key Enter");
                break;
        }
        // Guests follow only once the player is listed: the server's "find room" passes over empty
        // rooms and would open another, and "join room" needs the roomID.
        WaitFor("the room", static () => Multiplayer.playerList.Count > 0);
        while (guests.Count < count)
        {
            Invite(door == 0 ? "find room" : "join room", door == 0 ? "" : Multiplayer.roomID);
        }
    }

    private void Invite(string entry, string room)
    {
        // With even draws a third of the guests play on. Zero is drawn apart, for one guest in
        // four, where an even draw from 0 to 12 would give it one in 13.
        var manner = luck.Below(0, 3) == 0 ? GuestManner.Plays : luck.OneOf(GuestManner.FallsSilent, GuestManner.Leaves, GuestManner.Breaks);
        guests.Add(new(server.Address, $"Guest {guests.Count + 1}", entry, room, manner, luck.Below(0, 4) == 0 ? 0 : luck.UpTo(1, Balls), luck));
    }

    /// <summary>Waits in the room until the contest begins, unless it takes too long or is called off.</summary>
    private bool IsBegun()
    {
        var latest = Clock.Real + Patience;
        while (IsMenu && Clock.Real < latest && PopupHandler.instance!.currentPopUp is null)
        {
            // While the button is offered, each round presses it with one chance in three, so
            // contests can begin with differing numbers of members. Otherwise, once 15 of the 30
            // seconds are over, the first guest is told to start.
            if (IsOffered($"Start with {LadderGoal.InWords(Multiplayer.playerList.Count)}") && luck.Below(0, 3) == 0)
            {
                Press($"Start with {LadderGoal.InWords(Multiplayer.playerList.Count)}");
            }
            else if (Clock.Real > latest - Patience / 2)
            {
                guests.FirstOrDefault()?.Start();
            }
            RunSteps(20);
        }
        // A popup or the end of patience leaves the menu standing, so both count as a contest that
        // did not begin.
        return !IsMenu;
    }

    private void LeaveRoom()
    {
        if (PopupHandler.instance!.currentPopUp is not null)
        {
            Press("OK");
        }
        GoHome();
        Check(GameController.instance!.IsHome, $"there is no way out of the room ({Where})");
    }
}
