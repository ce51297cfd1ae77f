using Engine;

namespace Tools.Duel;

/// <summary>Two games in one process that find each other through their menus. The first one opens the rooms.</summary>
internal sealed class RivalPair
{
    /// <summary>Seconds of a player in which anything has to come that the other one waits for, and a match.</summary>
    private const double Patience = 600, LongestMatch = 6000;

    private const int StepsBetweenLooks = 15, StepsToSeeAPage = 24;

    /// <summary>In one match of so many a player goes away, within so many seconds.</summary>
    private const int LeftOnceIn = 3, LatestLeave = 300;

    private static readonly string[] leagues = ["Men", "Women"], levels = ["Easy", "Medium", "Hard"], lights = ["Day", "Night"];

    private static readonly Type[] worlds = [new SecondGame().Find(typeof(RivalWorld)), new SecondGame().Find(typeof(RivalWorld))];

    private readonly List<string>[] told = [[], []];
    private readonly Func<string, string>[] players;
    private readonly Draws luck;
    private double now;

    public RivalPair(int seed, string[] words)
    {
        luck = new(seed);
        players =
            [.. worlds.Select((world, side) =>
                world.GetMethod(nameof(RivalWorld.Open))!.CreateDelegate<Func<int, int, Func<double>, string[], Action<string>, Func<string, string>>>()(
            3 + side, seed * 2 + side, () => now, words, line => told[side].Add(line)))];
    }

    /// <summary>What some of many matches must have had.</summary>
    public static void Claim()
    {
        Reached.Claim([.. leagues, .. levels, .. lights]);
        Reached.Claim(DuelStage.OfPlay.Select(Left));
    }

    /// <summary>From the main menu through a match, and out of its room to the main menu.</summary>
    /// <returns>What both have told of the match.</returns>
    public IReadOnlyList<string>[] Play()
    {
        Array.ForEach(told, static side => side.Clear());
        Meet();
        Do(1, $"click {luck.OneOf("Club0", "Club1", "Club2", "Club5", "Club6", "Club7")}", "key Enter");
        Await(0, Patience, "Start the match");
        // Clumsily twice.
        Do(0, "key Enter", "key Enter");
        if (luck.Below(0, LeftOnceIn) == 0 && LeaveMatch(luck.Below(0, 2), luck.Real(5, LatestLeave)))
        {
            return Told();
        }
        Await(0, LongestMatch, "Play again");
        Await(1, LongestMatch, "Play again");
        var match = Told();
        var first = luck.Below(0, 2);
        Do(first, "click Play again");
        Do(1 - first, "click Play again");
        Await(1, Patience, "Club");
        Leave();
        return match;
    }

    private static string Left(string stage) => $"left {stage}";

    private IReadOnlyList<string>[] Told()
    {
        Array.ForEach(players, static player => player("result"));
        return [[.. told[0]], [.. told[1]]];
    }

    /// <summary>One goes to the menu in the middle of the match, and the other one follows when he has read it.</summary>
    /// <returns>False where the match was over before.</returns>
    private bool LeaveMatch(int side, double after)
    {
        for (var end = now + after; now < end;)
        {
            Pass();
        }
        // Where a scene has just begun, the key does nothing for a moment.
        for (var time = 0; time < 10 && !players[side]("see").Contains("YES", StringComparison.Ordinal); time++)
        {
            Do(side, "key Escape");
            Pass();
        }
        if (!players[side]("see").Contains("YES", StringComparison.Ordinal))
        {
            return false;
        }
        var stage = told[side].FindLast(static line => line.StartsWith("stage ", StringComparison.Ordinal))![6..];
        Do(side, "click YES");
        Await(1 - side, Patience, "Main menu");
        // The last word may still be on its way, and a result takes no click at once.
        for (var look = 0; look < 10; look++)
        {
            Pass();
        }
        Do(1 - side, "click Main menu");
        Reached.Count(Left(stage));
        return true;
    }

    /// <summary>One opens a room as he likes it, and the other one types its ID.</summary>
    private void Meet()
    {
        for (var side = 0; side < 2; side++)
        {
            Await(side, Patience, "LocalMultiplayer");
            Do(side, "click LocalMultiplayer");
            Await(side, Patience, "Create a room");
        }
        // An open room of somebody else on this machine opens the other door by itself.
        while (!players[0]("see").Contains("Open the room", StringComparison.Ordinal))
        {
            Do(0, "click Create a room");
        }
        foreach (var choice in new[] { luck.OneOf(leagues), luck.OneOf(levels), luck.OneOf(lights) })
        {
            Do(0, $"click {choice}");
            Reached.Count(choice);
        }
        Do(0, "key Enter");
        Await(0, Patience, "Copy");
        Do(0, "key C");
        Do(1, players[1]("see").Contains("RoomId", StringComparison.Ordinal) ? "" : "click Join a room");
        Await(1, Patience, "RoomId");
        Do(1, "click RoomId", "hold Control", "key A", "let Control", $"type {players[0]("clipboard")}", "key Enter");
        Await(1, Patience, "Club");
    }

    /// <summary>One leaves, and the other one is told.</summary>
    private void Leave()
    {
        var side = luck.Below(0, 2);
        Do(side, "key Escape");
        Await(1 - side, Patience, "OK");
        Do(1 - side, "key Enter");
        for (var each = 0; each < 2; each++)
        {
            Await(each, Patience, "Create a room");
            Do(each, "key Escape");
        }
    }

    /// <summary>A click takes a step to begin and one to end. Each page is looked at before it is answered by enter or left by the back key.</summary>
    private void Do(int side, params string[] lines)
    {
        foreach (var line in lines)
        {
            for (var step = 0; step < StepsToSeeAPage && line is "key Enter" or "key Escape"; step++)
            {
                players[side]("");
            }
            players[side](line);
            players[side]("");
        }
    }

    /// <summary>Both go on until one of them has something before him.</summary>
    private void Await(int side, double seconds, params string[] wanted)
    {
        for (var end = now + seconds; ;)
        {
            var seen = players[side]("see");
            if (wanted.Any(seen.Contains))
            {
                return;
            }
            if (now > end)
            {
                throw new InvalidOperationException($"{(side == 0 ? "The host" : "The guest")} looks for \"{wanted[0]}\", but has {seen}, and the other one {players[1 - side]("see")}. Read last: {players[side]("read")}; {players[1 - side]("read")}");
            }
            Pass();
        }
    }

    /// <summary>Both play on for a moment.</summary>
    private void Pass()
    {
        for (var step = 0; step < StepsBetweenLooks; step++)
        {
            now += Clock.Step;
            Array.ForEach(players, static player => player(""));
        }
    }
}
