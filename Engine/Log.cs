namespace Engine;

/// <summary>Tells what went wrong and was survived: an unknown name, a missing file, a damaged value.</summary>
public static class Log
{
    private const int MostLines = 2000;

    private static readonly List<string> lines = [];
    private static string? file;
    private static int faults;

    /// <summary>True where nothing is survived, as in tests; the game that players start plays on.</summary>
    public static bool Strict { get; set; } = true;

    /// <summary>How many faults play has survived since the start; the same one counts each time.</summary>
    public static int Faults => Volatile.Read(ref faults);

    /// <summary>Every line since the start, each once. Tests look here.</summary>
    public static IReadOnlyList<string> Lines
    {
        get
        {
            lock (lines)
            {
                return [.. lines];
            }
        }
    }

    /// <summary>Adds a line to the log in the data folder, unless it already stands there.</summary>
    public static void Write(string line)
    {
        lock (lines)
        {
            if (lines.Count == MostLines || lines.Contains(line))
            {
                return;
            }
            lines.Add(line);
            try
            {
                if (file is not null)
                {
                    File.AppendAllText(file, $"{DateTime.UtcNow:u} {line}{Environment.NewLine}");
                }
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                // Without a log there is nobody left to tell.
                file = null;
            }
        }
    }

    /// <summary>A mistake of the game itself: play logs it and goes on, a test fails.</summary>
    public static void Fault(string mistake)
    {
        if (Strict)
        {
            throw new InvalidOperationException(mistake);
        }
        Write(mistake);
    }

    /// <summary>Does something that may fail without ending the game.</summary>
    internal static void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception fault) when (Survives(fault))
        {
            // Survives has told it.
        }
    }

    /// <summary>For exception filters: logs a fault and tells whether play goes on after it.</summary>
    internal static bool Survives(Exception fault)
    {
        if (!Strict)
        {
            Interlocked.Increment(ref faults);
            Write(fault.ToString());
        }
        return !Strict;
    }

    /// <summary>The data folder is left: what still ends beside the game is not written there.</summary>
    internal static void Close()
    {
        lock (lines)
        {
            file = null;
        }
    }

    /// <summary>Begins a new log beside that of the last run. Without a folder the lines only stay in memory.</summary>
    internal static void Open(string? folder)
    {
        lock (lines)
        {
            lines.Clear();
            file = null;
        }
        if (folder is null)
        {
            return;
        }
        try
        {
            Directory.CreateDirectory(folder);
            var place = Path.Combine(folder, "log.txt");
            if (File.Exists(place))
            {
                File.Move(place, Path.Combine(folder, "log-before.txt"), overwrite: true);
            }
            file = place;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Write($"There is no log: {problem.Message}");
        }
    }
}
