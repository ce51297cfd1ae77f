namespace Game;

/// <summary>Runs to the man who took the wicket.</summary>
internal static class JoyStates
{
    /// <summary>How the states' names begin.</summary>
    public const string Name = "RunForJoy";

    /// <summary>In the last one he comes up to others, his arms down.</summary>
    private static readonly string[] ways = ["celebrate_sprint", "celebrate_sprint_fist", "celebrate_sprint_wide", "sprint"];

    public static IEnumerable<StateClip> At(string pace) => ways.Select((motion, index) => new StateClip($"{Name}{index}", motion, 1, Loops: true, Pace: pace));

    /// <param name="number">No two men run the same way.</param>
    public static string Choose(bool comesUp, int number) => $"{Name}{(comesUp ? ways.Length - 1 : number % (ways.Length - 1))}";
}
