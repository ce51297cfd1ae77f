using Engine;

namespace Tools.Duel;

/// <summary>Two games in one process, each with static fields of its own, and a poor network between them that runs in game time.</summary>
public sealed class TwoWorlds
{
    private const double LongestMatch = 20_000;

    /// <summary>The line may come back, and both hear how the other one has seen the end.</summary>
    private const double AfterTheEnd = 45;

    /// <summary>Both copies of the game stay loaded for all pairs.</summary>
    private static readonly Type[] worlds = [new SecondGame().Find(typeof(TwinWorld)), new SecondGame().Find(typeof(TwinWorld))];

    private readonly PriorityQueue<byte[], double>[] lines = [new(), new()];
    private readonly Side[] sides;
    private readonly Draws chance;
    private readonly Trouble trouble;
    private readonly PoorLine line;
    private readonly string[] words;
    private double now;

    /// <param name="seed">The same pair plays the same matches.</param>
    /// <param name="words">What the command "twin" understands.</param>
    public TwoWorlds(int seed, params string[] words)
    {
        (this.words, chance) = (words, new(seed));
        (trouble, line) = (Trouble.Draw(chance, words), new(chance, words));
        sides = [.. Enumerable.Range(0, 2).Select(side => new Side(
            worlds[side], side == 0, seed, () => lines[side].TryPeek(out _, out var due) && due <= now ? lines[side].Dequeue() : null,
            packet => Send(side, packet), () => now))];
    }

    /// <summary>Plays the pair's next match.</summary>
    /// <returns>What both have told.</returns>
    public IReadOnlyList<string>[] Play()
    {
        List<string>[] told = [[], []];
        var steps = sides.Select((side, i) => side.Begin([.. trouble.MannersOf(i), .. words], line =>
        {
            told[i].Add(line);
            trouble.Hear(i, line, now);
        })).ToArray();
        var ended = new bool[2];
        var end = double.PositiveInfinity;
        for (var began = now; now < began + LongestMatch && now < end + AfterTheEnd; now += Clock.Step)
        {
            for (var side = 0; side < 2; side++)
            {
                // One machine now and then misses a step; another one sleeps, or is gone.
                if (chance.Below(0, 500) != 0 && !trouble.Stops(now, side))
                {
                    ended[side] = steps[side](trouble.DeedOf(now, side));
                }
            }
            end = double.IsInfinity(end) && ended.Select((has, side) => has || trouble.IsGone(now, side)).All(static has => has) ? now : end;
        }
        for (var side = 0; side < 2; side++)
        {
            var isGone = trouble.IsGone(now, side);
            if (isGone)
            {
                told[side].Add("over gone");
            }
            sides[side].End(isGone);
            if (trouble.IsFaultOf(side))
            {
                told[side].Add("guilty");
            }
        }
        return told;
    }

    /// <summary>Both have told the same end of the last match.</summary>
    public void SeeSameEnd() => trouble.SeeSameEnd();

    private void Send(int from, byte[] packet)
    {
        if (line.Pass(now) is { } at && !trouble.Cuts(now, from))
        {
            lines[1 - from].Enqueue(packet, at);
        }
    }

    /// <summary>One game, which stays open between matches.</summary>
    private sealed class Side(Type world, bool isHost, int seed, Func<byte[]?> receive, Action<byte[]> send, Func<double> time)
    {
        private readonly Func<string[], Action<string>, Func<string?, bool>> begin =
            world.GetMethod(
                nameof(
                    TwinWorld.Open))!.CreateDelegate<Func<bool, int, Func<byte[]?>, Action<byte[]>, Func<double>, Func<string[], Action<string>, Func<string?, bool>>>>()(
                isHost, seed, receive, send, time);

        public Action<bool> End { get; } = world.GetMethod(nameof(TwinWorld.Close))!.CreateDelegate<Action<bool>>();

        /// <returns>Takes a step, or does what else is asked of it; tells whether the match is over.</returns>
        public Func<string?, bool> Begin(string[] words, Action<string> tell) => begin(words, tell);
    }
}
