namespace Game;

/// <summary>What the statistics are told. Nothing leaves the machine: the last events can be read here.</summary>
public sealed class AnalyticsController
{
    private const int Most = 200;

    private readonly Queue<string> events = new();

    public static AnalyticsController Instance { get; } = new();

    public IReadOnlyCollection<string> Events => events;

    public void LogScreen(string name) => Keep(name);

    public void LogEvent(string category, string action) => Keep($"{category}: {action}");

    public void logEvent(string name) => Keep(name);

    /// <param name="parameters">Names and values in turn.</param>
    public void logEvent(string name, IReadOnlyList<string> parameters) => Keep($"{name}: {string.Join(", ", parameters)}");

    public void LogFBEvents(string name, string value) => Keep($"{name}: {value}");

    private void Keep(string line)
    {
        events.Enqueue(line);
        if (events.Count > Most)
        {
            events.Dequeue();
        }
    }
}
