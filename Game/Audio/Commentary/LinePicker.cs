namespace Game;

/// <summary>What is said of one kind of event. Each situation, numbered by who reports it, has its own way to choose a line.</summary>
internal sealed class LinePicker(params IEnumerable<Func<string?>> lines)
{
    private readonly Dictionary<int, Func<string?>> lines = lines.Index().ToDictionary(line => line.Index, line => line.Item);

    /// <summary>Nothing is said, and nothing else happens, unless this holds.</summary>
    public Func<bool> When { get; init; } = () => true;

    /// <summary>Happens whether or not a line is found.</summary>
    public Action? First { get; init; }

    /// <summary>Happens once a line is found.</summary>
    public Action? Then { get; init; }

    /// <summary>For every situation without a line of its own.</summary>
    public Func<string?> Otherwise { get; init; } = () => null;

    public Delivery How { get; init; }

    public Func<string?> this[int situation]
    {
        set => lines[situation] = value;
    }

    public Remark? Pick(int situation)
    {
        if (!When())
        {
            return null;
        }
        First?.Invoke();
        if (lines.GetValueOrDefault(situation, Otherwise)() is not { } clip)
        {
            return null;
        }
        Then?.Invoke();
        return new Remark(clip, How);
    }
}
