namespace Game;

/// <summary>Runs to the man who took the wicket.</summary>
internal static class JoyStates
{
    /// <summary>How the states' names begin.</summary>
    public const string Name = "RunForJoy";

    private static readonly string[] ways = ["celebrate_sprint", "celebrate_sprint_fist", "celebrate_sprint_wide"];

    /// <summary>Each way also with left and right exchanged; in the last one he comes up to others, his arms down.</summary>
    public static IEnumerable<StateClip> At(string pace) => new[] { ways, ways, ["sprint"] }.SelectMany(static round => round)
        .Select((motion, index) => new StateClip($"{Name}{index}", motion, 1, Loops: true, Pace: pace) { Mirrored = index / ways.Length == 1 });

    /// <param name="number">No two men run the same way.</param>
    public static string Choose(bool comesUp, int number) => $"{Name}{(comesUp ? ways.Length * 2 : number % (ways.Length * 2))}";
}
