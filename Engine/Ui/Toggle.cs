using SkiaSharp;

namespace Engine;

/// <summary>A switch, or one of several values that share a group. A changed value is told, also when code sets it.</summary>
public sealed class Toggle : Control
{
    private const float SwitchWidth = 56, SwitchHeight = 30, RowMargin = 20;

    private readonly Text? label;
    private readonly bool isRow;
    private Glide knob;
    private bool value;

    public Toggle(bool value = false, Action<bool>? changed = null)
    {
        this.value = value;
        (Width, Height) = (SwitchWidth, SwitchHeight);
        CanBeTakenBack = true;
        Changed += changed;
    }

    /// <summary>A row that tells what it switches. All of it can be pressed.</summary>
    public Toggle(Widget text, bool value, Action<bool>? changed = null)
        : base(new Plate(Skin.None, (RowMargin, 0), new Row(14, text.Grow(), new Space(SwitchWidth))))
    {
        (this.value, isRow) = (value, true);
        CanBeTakenBack = true;
        Changed += changed;
    }

    /// <summary>One value of a choice; the chosen one is a chalk plate.</summary>
    public Toggle(string text, ToggleGroup group, Action<bool>? changed = null)
        : base(new Text(text, TextStyle.Strong.At(20), align: Side.Middle).At(.5f, .5f))
    {
        label = (Text)Children[0];
        Group = group;
        group.Members.Add(this);
        Changed += changed;
    }

    public event Action<bool>? Changed;

    public ToggleGroup? Group { get; }

    /// <summary>The text of a value that shares a group.</summary>
    public string Label
    {
        get => label?.Value ?? "";
        set => label!.Value = value;
    }

    /// <summary>Leans like the tabs of a page.</summary>
    public bool Slanted { get; set; }

    public bool Value
    {
        get => value;
        set
        {
            if (this.value == value)
            {
                return;
            }
            this.value = value;
            if (value)
            {
                Group?.Release(this);
            }
            Changed?.Invoke(value);
        }
    }

    protected override (float Radius, float Slant) Form => isRow ? (5, 0) : label is null ? (SwitchHeight / 2, 0) : Slanted ? (4, Outline.Slant) : (5, 0);

    /// <summary>The member of a group that is on stays on until another is pressed.</summary>
    protected override void Work() => Value = Group is not null || !value;

    protected override SKSize Measure(float room)
    {
        var size = base.Measure(room);
        return isRow ? size : new SKSize(size.Width + 48, size.Height + 16);
    }

    protected override void Paint(SKCanvas canvas)
    {
        base.Paint(canvas);
        if (label is not null)
        {
            label.Colour = value ? Tone.Ink : Usable ? Tone.Text2.Mix(Tone.Text, Warmth) : Tone.Text3;
            Option().Draw(canvas, Box);
            return;
        }
        var box = Box;
        if (isRow)
        {
            Skin.Row.Draw(canvas, Box);
            box = SKRect.Create(Box.Right - RowMargin - SwitchWidth, Box.MidY - SwitchHeight / 2, SwitchWidth, SwitchHeight);
        }
        var along = knob.Toward(value ? 1 : 0, .14f);
        new Skin(Tone.Slate6.Mix(Tone.Optic, along), Radius: 15, Edge: SKColors.White.Fade(.2f + .4f * Warmth)).Draw(canvas, box);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Text2.Mix(Tone.OnOptic, along) };
        canvas.DrawCircle(box.Left + 15 + (box.Width - 30) * along, box.MidY, 10.5f, paint);
    }

    private Skin Option()
    {
        var slant = Slanted ? Outline.Slant : 0;
        if (value)
        {
            return new Skin(Tone.Chalk, Radius: Slanted ? 4 : 5, Slant: slant, Shadow: 4);
        }
        return Slanted
            ? new Skin(Tone.Slate7.Mix(Tone.Slate6, Warmth).Fade(.9f), Radius: 4, Slant: slant)
            : new Skin(SKColors.White.Fade(.08f * Warmth), Radius: 5);
    }
}

/// <summary>Toggles of which one is on.</summary>
public sealed class ToggleGroup
{
    internal List<Toggle> Members { get; } = [];

    internal void Release(Toggle chosen)
    {
        foreach (var member in Members.Where(member => member != chosen).ToArray())
        {
            member.Value = false;
        }
    }
}
