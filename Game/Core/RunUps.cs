namespace Game;

/// <summary>The run-ups of each kind of bowler: 0 fast, 1 off-spin, 2 leg-spin, 3 medium-fast.</summary>
public static class RunUps
{
    public static int Count(int kind) => CONTROLLER.AllbowlerActions[kind].BowlerOTWPos.Length;

    public static BowlerInitInfo Of(int kind, int action) => CONTROLLER.AllbowlerActions[kind].Of(action);

    /// <summary>Gives every bowler of a side a run-up.</summary>
    public static void Give(PlayingTeamInfo side)
    {
        var bowlers = side.PlayerList.Select(player => player.BowlerList).Where(bowler => bowler.bowlType is >= 0 and <= 3).ToArray();
        var drawn = Draw(Array.ConvertAll(bowlers, bowler => bowler.bowlType!.Value));
        foreach (var (bowler, action) in bowlers.Zip(drawn))
        {
            Give(bowler, bowler.bowlType!.Value, action);
        }
    }

    /// <summary>Makes somebody bowl another kind of ball than his own.</summary>
    public static void Give(BowlerInfo bowler, int kind) => Give(bowler, kind, Dice.Below(0, Count(kind)));

    /// <summary>Draws a run-up for each bowler of a side. Bowlers of a kind share one only when all are taken.</summary>
    public static int[] Draw(IReadOnlyList<int> kinds)
    {
        var left = CONTROLLER.AllbowlerActions.Select(_ => new List<int>()).ToArray();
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

    private static void Give(BowlerInfo bowler, int kind, int action) =>
        (bowler.bowlType, bowler.bowlAction, bowler.posInfo) = (kind, action, Of(kind, action));
}
