namespace Game;

/// <summary>What a toast says. An empty text takes no room.</summary>
public sealed record AchievementNote(int Level, string Heading, string Detail, string Name);

/// <summary>Toasts that wait to be shown, in the menu or in a match.</summary>
public static class AchievementNews
{
    private static readonly Queue<AchievementNote> waiting = new();

    public static int Count => waiting.Count;

    public static void AddPopUpAction(int level, string heading, string detail1, string detail2) =>
        waiting.Enqueue(new(level, heading, detail1, detail2));

    /// <summary>One more step earns an achievement: its name, in brackets, stands by itself.</summary>
    public static void AddNear(int level, string heading, string message)
    {
        var parts = message.Split('[');
        AddPopUpAction(level, heading, parts[0], parts.Length > 1 ? "[" + parts[1] : "");
    }

    /// <summary>The match is left in which the player was near something. What else waits has a heading, and he still hears it.</summary>
    public static void ForgetNear()
    {
        var kept = waiting.Where(static note => note.Heading.Length > 0).ToArray();
        waiting.Clear();
        Array.ForEach(kept, waiting.Enqueue);
    }

    public static AchievementNote? Next() => waiting.TryDequeue(out var note) ? note : null;
}
