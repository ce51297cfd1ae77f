namespace Engine;

/// <summary>One of a few values that stand side by side.</summary>
public abstract class Picker : Widget
{
    private readonly Toggle[] options;
    private readonly string[] names;

    private protected Picker(Action<int>? changed, string[] names, Action<Toggle> dress)
    {
        var group = new ToggleGroup();
        this.names = names;
        options = [.. names.Select((name, place) => new Toggle(name, group, on => Tell(place, on, changed)).Named(name))];
        Array.ForEach(options, dress);
    }

    public int Chosen
    {
        get => Array.FindIndex(options, option => option.Value);
        set => options[value].Value = true;
    }

    private protected Toggle[] Options => options;

    /// <summary>Shows a number behind a name, such as how many there are; null takes it away.</summary>
    public void Count(int place, int? number) => options[place].Label = number is { } count ? $"{names[place]} {count}" : names[place];

    /// <summary>Goes to the next value, or round to the first.</summary>
    internal void Turn(int step) => Chosen = (Chosen + step + options.Length) % options.Length;

    private static void Tell(int place, bool on, Action<int>? changed)
    {
        if (on)
        {
            changed?.Invoke(place);
        }
    }
}

/// <summary>A choice among a few short values.</summary>
public sealed class Choice : Picker
{
    public Choice(int chosen, Action<int>? changed, params string[] values)
        : base(changed, values, static option => option.Grow())
    {
        Fill(new Plate(Skin.Field, 4, new Row(4, [.. Options]) { Across = Side.Stretch }));
        Height = 50;
        Chosen = chosen;
    }
}

/// <summary>The parts of a page, of which one shows. The keys for a page up and down go through them.</summary>
public sealed class Tabs : Picker
{
    public Tabs(int chosen, Action<int>? changed, params string[] names)
        : base(changed, names, static tab => tab.Slanted = true)
    {
        Fill(new Row(8, [.. Options]) { Across = Side.Stretch });
        Height = 42;
        Chosen = chosen;
    }
}
