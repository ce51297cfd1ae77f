namespace Game;

/// <summary>A way to run in.</summary>
/// <param name="Over">Across the pitch, the start over the wicket; all places are a right-armer's.</param>
/// <param name="Round">The start round the wicket.</param>
/// <param name="Z">How far back it begins.</param>
/// <param name="Seconds">From the start to the crease.</param>
/// <param name="NoBallZ">Where the heel must not land beyond.</param>
public readonly record struct RunUp(float Over, float Round, float Z, float Seconds, float NoBallZ);

/// <summary>The run-ups of each kind of bowler: 0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast.</summary>
public static class RunUps
{
    private static readonly RunUp[][] all =
    [
        [new(-.75f, .75f, -29.6f, 4, -10), new(-.75f, .75f, -24.6f, 4, -10), new(-.85f, 1.07f, -29.2f, 6, -10), new(-1, 1, -34.25f, 6, -10)],
        [new(-1, .55f, -13.45f, 4, -9.5f), new(-.7f, .8f, -14.7f, 3, -9.5f), new(-1, .7f, -15.62f, 3, -9.5f), new(-1, .6f, -15.03f, 3, -9.5f)],
        [new(-1.25f, .6f, -15.6f, 4, -10), new(-1.3f, .35f, -14, 4, -10), new(-.84f, .84f, -15.6f, 2.75f, -10)],
        [new(-.75f, .75f, -20.35f, 3.5f, -10), new(-.8f, .65f, -21.8f, 3, -10), new(-.95f, .65f, -24.18f, 3.5f, -10)],
    ];

    public static int Count(int kind) => all[kind].Length;

    public static RunUp Of(int kind, int action) => all[kind][action];

    /// <summary>Gives every bowler of a side a run-up.</summary>
    public static void Give(PlayingTeamInfo side)
    {
        var bowlers = side.PlayerList.Select(player => player.BowlerList).Where(bowler => bowler.bowlType is >= 0 and <= 3).ToArray();
        var drawn = Draw(Array.ConvertAll(bowlers, bowler => bowler.bowlType!.Value));
        foreach (var (bowler, action) in bowlers.Zip(drawn))
        {
            var way = Of(bowler.bowlType!.Value, action);
            bowler.bowlAction = action;
            bowler.posInfo = new BowlerInitInfo
            {
                initialOTWPos = new Vector3(way.Over, 0, way.Z),
                initialATWPos = new Vector3(way.Round, 0, way.Z),
                timeToReachCrease = way.Seconds,
                noBallPos = way.NoBallZ,
            };
        }
    }

    /// <summary>Draws a run-up for each bowler of a side. Bowlers of a kind share one only when all are taken.</summary>
    public static int[] Draw(IReadOnlyList<int> kinds)
    {
        var left = all.Select(_ => new List<int>()).ToArray();
        return [.. kinds.Select(Take)];

        int Take(int kind)
        {
            var free = left[kind];
            if (free.Count == 0)
            {
                free.AddRange(Enumerable.Range(0, Count(kind)));
            }
            var at = Dice.Below(0, free.Count);
            var action = free[at];
            free.RemoveAt(at);
            return action;
        }
    }
}
