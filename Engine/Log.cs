namespace Engine;

/// <summary>Tells what went wrong and was survived: an unknown name, a missing file, a damaged value.</summary>
public static class Log
{
    private static readonly List<string> lines = [];

    /// <summary>Every line since the start, each once. Tests look here.</summary>
    public static IReadOnlyList<string> Lines => lines;

    /// <summary>Adds a line to the log in the data folder, unless it already stands there.</summary>
    public static void Write(string line)
    {
        lock (lines)
        {
            if (!lines.Contains(line))
            {
                lines.Add(line);
            }
        }
    }

    internal static void Clear() => lines.Clear();
}
