/*
 * Loads the game twice into this process, each time with static state of its own, and leads both
 * copies through their menus. A player is a delegate from MenuCopy.Open: it takes a line of input,
 * runs a step and answers with the scene and the controls on offer. Press keeps the last answer in
 * seen, Do sends several lines, and Await lets both copies go on until a wanted text is seen. Meet
 * brings both into one room, which side 0 always opens and side 1 joins; most tests start from
 * there.
 */
using System.Reflection;
using System.Runtime.Loader;

namespace Tests;

/// <summary>Two copies of the game find each other through their menus, over a line on this machine.</summary>
public sealed class RoomMenuTests : IDisposable
{
    /// <summary>They stay loaded for all tests.</summary>
    private static readonly Type[] copies = [new Assemblies().Copy, new Assemblies().Copy];

    /// <summary>
    /// The type MenuCopy of a loaded copy is not the one this class knows, so its methods are found
    /// by name. Func, int and string are shared by all copies, and therefore the delegate can be
    /// called from here. The homes are clubs 3 and 4.
    /// </summary>
    private readonly Func<string, string>[] players = [.. copies.Select(static (copy, side) =>
        copy.GetMethod(nameof(MenuCopy.Open))!.CreateDelegate<Func<int, Func<string, string>>>()(3 + side))];

    private readonly string[] seen = ["", ""];

    /// <summary>
    /// Ends the two hosts after each test. The loaded copies stay, and Open starts afresh in them.
    /// </summary>
    public void Dispose() => Array.ForEach(copies, static copy => copy.GetMethod(nameof(MenuCopy.Close))!.Invoke(null, null));

    [Fact]
    public void Two_copies_meet_play_and_meet_again()
    {
        Meet("click Women", "click 5", "click Hard", "click Night");
        for (var match = 0; match < 2; match++)
        {
            Do(1, "click Club6", "key Enter");
            Await(0, "Start the match");
            Do(0, "key Enter", "key Enter");
            Await(0, "MP_W_Ground");
            Await(1, "MP_W_Ground");
            // Each side names its own club first: the host plays with his home club 3, the guest
            // with club 6, which he has chosen.
            Assert.Equal("MP_W_Ground 5 hard night 0 3-6", players[0]("match"));
            Assert.Equal("MP_W_Ground 5 hard night 0 6-3", players[1]("match"));

            // In the first match the host goes back first, in the second the guest. After either
            // order the guest must be able to choose again.
            Do(match, "back");
            Await(match, "MainMenu");
            Do(1 - match, "back");
            Await(1, "Club6");
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    public void Whoever_leaves_sends_the_other_back_to_the_doors(int side, bool hasChosen)
    {
        Meet();
        if (hasChosen)
        {
            Do(1, "click Club6", "key Enter");
            Await(0, "Start the match");
        }
        Do(side, "key Escape");
        Await(side, "Create a room");
        Await(1 - side, "OK");
        Do(1 - side, "key Enter");
        Await(1 - side, "Create a room");
        // A second meeting works only if nothing of the old room is left on either side.
        Meet();
    }

    /// <summary>Also after clicks on the door that already stands open, and beside the field. What was typed before he went to the other door counts no more.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_leads_to_the_named_room_or_else_to_the_found_one(bool isNamed)
    {
        Await(0, "LocalMultiplayer");
        Do(0, "click LocalMultiplayer", "key Enter", "key Enter");
        Await(0, "Copy");
        Do(0, "key C");
        var code = players[0]("clipboard");
        // Nobody answers at the first port.
        var found = PelrinKestScript.Announce("Ann", isNamed ? 9 : PelrinKestScript.HostOf(code)!.Port);
        // This beacon only tells. It stands for a host whose room is found without typing.
        using var stranger = PelrinKestScript.MakeBeacon(hears: false)!;
        Await(1, "LocalMultiplayer");
        Do(1, "click LocalMultiplayer");
        for (var step = 0; step < 20; step++)
        {
            stranger.Tell(found, PelrinKestScript.Everybody());
            Do(1, "");
        }
        Await(1, "Join Ann");
        Assert.DoesNotContain("RoomId", seen[1], StringComparison.Ordinal);
        // What is typed first must be forgotten on the way through the other door. If the room is
        // named, the one that was found leads to port 9, so only the typed code can bring him to
        // the clubs. If not, the empty line types nothing, and only the found room has the right
        // port.
        Do(1, "click Join a room", "type 7F000009", "click Create a room", "click Join a room", "click 20 300", isNamed ? $"type {code}" : "", "key Enter");
        Await(1, "Club6");
    }

    [Fact]
    public void Who_plays_no_more_leaves_the_other_a_way_back()
    {
        Meet();
        Do(1, "click Club6", "key Enter");
        Await(0, "Start the match");
        Do(0, "key Enter");
        Await(0, "MP_Ground");
        Await(1, "MP_Ground");
        Do(0, "home");
        Await(0, "QuickPlay");
        Do(1, "back");
        Await(1, "OK");
    }

    /// <summary>Whatever both click and strike, also twice and before a page stands, neither is caught in a room.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Hasty_players_find_home(int seed)
    {
        var (dice, matches) = (new Draws(seed), 0);
        // Up to 20,000 inputs may pass before the first match; from then on the limit is 400. A
        // match at input 50 lets the play go on to 400, one at input 1500 ends it at once.
        for (var input = 0; input < (matches > 0 ? 400 : 20_000); input++)
        {
            var side = dice.Below(0, 2);
            if (seen[side].Contains("LocalMultiplayer", StringComparison.Ordinal))
            {
                Do(side, "click LocalMultiplayer");
            }
            // Below leaves out its upper bound, so of twelve throws one is Escape, three are Enter
            // and eight click something. Press is used because Do would wait before each Enter,
            // and these players are hasty.
            Press(side, dice.Below(0, 12) switch { 0 => "key Escape", < 4 => "key Enter", _ => $"any {dice.Below(0, 1000)}" });
            for (var step = dice.Below(0, 30); step > 0; step--)
            {
                Do(0, "");
                Do(1, "");
            }
            if (seen[side].StartsWith("MP_", StringComparison.Ordinal))
            {
                Do(side, dice.Below(0, 2) == 0 ? "back" : "home");
                Await(side, "MainMenu");
                matches++;
            }
        }
        for (var side = 0; side < 2; side++)
        {
            for (var press = 0; press < 12 && !seen[side].Contains("LocalMultiplayer", StringComparison.Ordinal); press++)
            {
                // Each Escape gets 100 steps to take effect before the next one. Twelve of them
                // must do from wherever the player was left.
                Do(side, ["key Escape", .. Enumerable.Repeat("", 100)]);
            }
            Assert.Contains("LocalMultiplayer", seen[side], StringComparison.Ordinal);
        }
        // Without a single match the way back from the ground would not have been tried.
        Assert.True(matches > 0);
    }

    /// <summary>One opens a room, and the other one types its ID. Both stand in the main menu, or before the doors.</summary>
    private void Meet(params string[] choices)
    {
        for (var side = 0; side < 2; side++)
        {
            Await(side, "Create a room", "LocalMultiplayer");
            // An empty line only lets time pass; it is for a player who already stands before the
            // doors.
            Do(side, seen[side].Contains("LocalMultiplayer", StringComparison.Ordinal) ? "click LocalMultiplayer" : "");
            Await(side, "Create a room");
        }
        Do(0, "key Enter");
        Await(0, "Open the room");
        Do(0, [.. choices, "key Enter"]);
        Await(0, "Copy");
        Do(0, "key C");
        Do(1, "click Join a room");
        Await(1, "RoomId");
        // Control and A mark whatever the field holds, so that the ID replaces it and is not added
        // to it.
        Do(1, "hold Control", "key A", "let Control", $"type {players[0]("clipboard")}", "key Enter");
        Await(1, "Club6");
    }

    /// <summary>He looks at each page before he answers it by enter.</summary>
    private void Do(int side, params string[] lines)
    {
        foreach (var line in lines)
        {
            // These 24 steps give a new page time to stand before Enter strikes it. Other lines go
            // out at once.
            for (var step = 0; step < 24 && line == "key Enter"; step++)
            {
                players[side]("");
            }
            Press(side, line);
        }
    }

    /// <summary>A click takes a step to begin and one to end.</summary>
    private void Press(int side, string line)
    {
        players[side](line);
        seen[side] = players[side]("");
    }

    /// <summary>Both go on until one of them has something before him.</summary>
    private void Await(int side, params string[] wanted)
    {
        // What was seen last is looked at first, so no step is taken if the text is already there.
        // The pause of 1 ms gives the real line between the copies time to deliver, which steps
        // alone would not.
        for (var step = 0; step < 2000 && !wanted.Any(seen[side].Contains); step++)
        {
            Do(0, "");
            Do(1, "");
            Task.Delay(1).Wait();
        }
        Assert.True(wanted.Any(seen[side].Contains), $"{wanted[0]} is not there, but {seen[side]}");
    }

    /// <summary>
    /// A load context of its own gives each copy its own static fields, without which two games
    /// could not run side by side in one process.
    /// </summary>
    private sealed class Assemblies() : AssemblyLoadContext(null, isCollectible: false)
    {
        private static readonly string folder = Path.GetDirectoryName(typeof(MenuCopy).Assembly.Location)!;

        public Type Copy => LoadFromAssemblyPath(typeof(MenuCopy).Assembly.Location).GetType(typeof(MenuCopy).FullName!)!;

        /// <summary>
        /// Only the game's own assemblies are loaded anew. For all others null leads back to the
        /// default context, so the framework's types are the same everywhere. An assembly with
        /// state that must differ between the players has to be named here.
        /// </summary>
        protected override Assembly? Load(AssemblyName name) =>
            name.Name is "Engine" or "Game" or "People" or "Tools" ? LoadFromAssemblyPath(Path.Combine(folder, name.Name + ".dll")) : null;
    }
}
