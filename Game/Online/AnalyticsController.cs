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

    public void logEvent(string name, string parameter, string value) => Keep($"{name}: {parameter}, {value}");

    public void logEvent(string name, string parameter, int value) => logEvent(name, parameter, PlainNumber.Write(value));

    /// <param name="parameters">Names and values in turn; a name without a value tells nothing.</param>
    public void logEvent(string name, IReadOnlyList<string> parameters)
    {
        if (parameters.Count % 2 == 0)
        {
            Keep($"{name}: {string.Join(", ", parameters)}");
        }
    }

    public void LogFBEvents(string name, string value) => Keep($"{name}: {value}");

    public void setUserId(string id) => Keep($"user: {id}");

    private void Keep(string line)
    {
        events.Enqueue(line);
        if (events.Count > Most)
        {
            events.Dequeue();
        }
    }
}
