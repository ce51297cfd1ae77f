/*
 * Draws a round button with an icon and a word, and can add a key hint and a badge with a count.
 * The constructor lays out the parts, while Paint picks the colours from whether the button is
 * usable, lit or warm. A press reaches the listeners through Work and Pressed.
 */
using SkiaSharp;

namespace Game;

/// <summary>A round control over the picture: icon, word, the key that works it and what is left of it.</summary>
public sealed class RoundButton : Control
{
    private readonly Icon icon;
    private readonly Text word;
    private readonly Text count = new("", TextStyle.Number.At(17), Tone.OnOptic, Side.Middle);
    private readonly Plate badge;

    public RoundButton(Icon icon, string word, Action? pressed = null, float size = 92, string? key = null)
    {
        this.icon = icon;
        // Above a size of 80 the word is set at 19, otherwise at 16.
        this.word = new Text(word, TextStyle.Strong.At(size > 80 ? 19 : 16), align: Side.Middle);
        badge = new Plate(new Skin(Tone.Optic, Radius: 12, Edge: Tone.Ink), (7, 0), count) { Height = 24, On = false };
        (Width, Height) = (size, size);
        var hint = Marks.KeyHint(key ?? "").At(.5f, 1, 0, 26);
        // The hint is built even without a key, from an empty text, and then turned off.
        hint.On = key is not null;
        Fill(this.word.At(.5f, .78f), badge.At(1, 0, 6, -2), hint);
        Pressed += pressed;
    }

    public event Action? Pressed;

    /// <summary>Filled while what it stands for is on.</summary>
    public SKColor? Lit { get; set; }

    public string Word
    {
        get => word.Value;
        set => word.Value = value;
    }

    /// <summary>What is left of it; nothing for no badge.</summary>
    public string Count
    {
        get => count.Value;
        // Text and badge change together, so an empty count leaves no empty badge behind.
        set => (count.Value, badge.On) = (value, value.Length > 0);
    }

    protected override void Work() => Pressed?.Invoke();

    protected override bool TellPaint(ref HashCode look)
    {
        // Paint depends on Lit as well as on the state of the hands, so both enter the hash that
        // describes the look.
        look.Add(HashCode.Combine(HandsLook(), Lit));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        base.Paint(canvas);
        // Being unusable comes first: such a button is drawn faded even while Lit has a colour.
        // Warmth matters only to one that is not lit.
        var fill = Usable ? Lit ?? Tone.Slate9.Mix(Tone.Slate6, Warmth).Fade(.88f) : Tone.Slate9.Fade(.6f);
        var edge = Lit is null ? SKColors.White.Fade(.55f + .35f * Warmth) : SKColors.White;
        new Skin(fill, Radius: Box.Width / 2, Shadow: 8).Draw(canvas, Box);
        using var paint = new SKPaint { IsAntialias = true, Color = Usable ? edge : edge.Fade(.25f), IsStroke = true, StrokeWidth = 3 };
        // At a size of 92 the ring has a radius of 43 and a stroke of 3, so it stays inside the
        // disc of 46.
        canvas.DrawCircle(Box.MidX, Box.MidY, Box.Width / 2 - 3, paint);

        // Set before the icon is drawn, because the icon takes its colour from the word.
        word.Colour = !Usable ? Tone.Text3 : Lit?.On() ?? Tone.Text;
        var size = Box.Width * .36f;
        icon.Draw(canvas, SKRect.Create(Box.MidX - size / 2, Box.Top + Box.Height * .2f, size, size), word.Colour, 2.4f);
    }
}
