namespace Game;

/// <summary>Events that commentators speak of under the same conditions, and how the line of each is chosen.</summary>
/// <param name="first">The event of the first line; each other belongs to the next number.</param>
internal sealed class LinePicker(CueEvent first = default, params IEnumerable<Func<string?>> lines)
{
    private readonly Dictionary<CueEvent, Func<string?>> lines = lines.Index().ToDictionary(line => first + line.Index, line => line.Item);

    public IEnumerable<CueEvent> Events => lines.Keys;

    /// <summary>Nothing is said, and nothing else happens, unless this holds.</summary>
    public Func<bool> When { get; init; } = () => true;

    /// <summary>Happens whether or not a line is found.</summary>
    public Action? First { get; init; }

    /// <summary>Happens once a line is found.</summary>
    public Action? Then { get; init; }

    public RemarkTurn How { get; init; }

    public Topic Topic { get; init; }

    public Func<string?> this[CueEvent told]
    {
        set => lines[told] = value;
    }

    public Remark? Pick(CueEvent told)
    {
        if (!When())
        {
            return null;
        }
        First?.Invoke();
        if (lines[told]() is not { } clip)
        {
            return null;
        }
        Then?.Invoke();
        return new Remark(clip, How, Topic);
    }
}
