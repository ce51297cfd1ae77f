namespace Game;

/// <summary>The batsmen who have strokes of their own.</summary>
public static class StarBatsmen
{
    private static readonly string[] names = [];

    /// <summary>1 to 9, or 0 for everybody else.</summary>
    public static int NumberOf(string scoreboardName) => Array.IndexOf(names, scoreboardName) + 1;
}
