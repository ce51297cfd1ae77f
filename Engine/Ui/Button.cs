using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A button with a text on a slanted slab, or with parts and a surface of its own.</summary>
public sealed class Button : Control
{
    private const float Corner = 4;

    private readonly Text? label;

    public Button(string text, Action? pressed = null, bool main = false, float height = 54)
        : base(new Text(text, TextStyle.Strong.At(height > 50 ? 24 : 20), align: Side.Middle).At(.5f, .5f))
    {
        label = (Text)Children[0];
        Main = main;
        Height = height;
        Pressed += pressed;
    }

    public Button(Action? pressed, params ReadOnlySpan<Widget> parts)
        : base(parts) => Pressed += pressed;

    /// <summary>Called in the order in which they were added.</summary>
    public event Action? Pressed;

    /// <summary>The one thing to do on its page.</summary>
    public bool Main { get; set; }

    /// <summary>What a button with parts of its own stands on; it lights up under the mouse.</summary>
    public Skin? Surface { get; set; }

    /// <summary>Room beside its own parts.</summary>
    public float Padding { get; set; }

    public string Value
    {
        get => label?.Value ?? "";
        set => label!.Value = value;
    }

    protected override (float Radius, float Slant) Form =>
        label is not null ? (Corner, Outline.Slant) : Surface is { } surface ? (surface.Radius, surface.Slant) : base.Form;

    public void ClearListeners() => Pressed = null;

    protected override void Work() => Pressed?.Invoke();

    protected override SKSize Measure(float room)
    {
        var size = base.Measure(room);
        return new SKSize(size.Width + 2 * (label is null ? Padding : 26), size.Height);
    }

    protected override void Arrange(SKRect box) => base.Arrange(label is null ? SKRect.Inflate(box, -Padding, 0) : box);

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(HashCode.Combine(HandsLook(), Main, Surface));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        base.Paint(canvas);
        if (label is null)
        {
            Surface?.Worked(Warmth, Depth).Draw(canvas, Box);
            return;
        }
        label.Colour = !Usable ? Tone.Text3 : Main ? Tone.OnOptic : Tone.Text;
        label.LocalPosition = new Vector3(0, -2 * Depth, 0);
        Slab().Draw(canvas, Box);
    }

    private Skin Slab()
    {
        if (!Usable)
        {
            return new Skin(Tone.Slate7.Fade(.8f), Radius: Corner, Slant: Outline.Slant);
        }
        var (top, bottom, lit, pushed, edge) = Main
            ? (Tone.Optic, Tone.Optic.Dark(.08f), Tone.Optic.Light(.45f), Tone.OpticPressed, SKColors.White.Fade(Warmth))
            : (Tone.Slate6, Tone.Slate7, Tone.Slate5, Tone.Slate8, SKColors.White.Fade(.16f + .44f * Warmth));
        return new Skin(
            top.Mix(lit, Warmth).Mix(pushed, Depth),
            bottom.Mix(top, Warmth).Mix(pushed, Depth),
            Radius: Corner,
            Edge: edge,
            Slant: Outline.Slant,
            Shadow: Main ? 8 : 6);
    }
}
