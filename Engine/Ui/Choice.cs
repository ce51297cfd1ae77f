namespace Engine;

/// <summary>A choice among a few short values.</summary>
public sealed class Choice : Widget
{
    private readonly Toggle[] options;

    public Choice(int chosen, Action<int>? changed, params string[] values)
    {
        var group = new ToggleGroup();
        options = [.. values.Select((value, place) => new Toggle(value, group, on => Tell(place, on, changed)).Grow())];
        var row = new Row(4, [.. options]) { Across = Side.Stretch };
        Fill(new Plate(Skin.Field, 4, row));
        Height = 50;
        Chosen = chosen;
    }

    public int Chosen
    {
        get => Array.FindIndex(options, option => option.Value);
        set => options[value].Value = true;
    }

    private static void Tell(int place, bool on, Action<int>? changed)
    {
        if (on)
        {
            changed?.Invoke(place);
        }
    }
}
