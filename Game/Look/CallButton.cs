using SkiaSharp;

namespace Game;

/// <summary>A control over the picture, as flat as a line of text: icon, word, the key that works it and what is left of it.</summary>
public sealed class CallButton : Control
{
    private const float IconSize = 22, BesideIcon = 46;

    private static readonly Skin keyCap = new(Tone.Ink, Radius: 4, Edge: SKColors.White.Fade(.5f));

    private readonly Icon icon;
    private readonly Text word;
    private readonly Text count = new("", TextStyle.Number.At(17), Tone.OnOptic, Side.Middle);
    private readonly Plate badge;

    public CallButton(Icon icon, string word, Action? pressed = null, string? key = null)
    {
        this.icon = icon;
        this.word = new Text(word, TextStyle.Strong.At(20));
        badge = new Plate(new Skin(Tone.Optic, Radius: 4), (7, 0), count) { Height = 24, On = false };
        (Width, Height) = (key is null ? 132 : 152, 44);
        var cap = new Plate(keyCap, (8, 1), new Text(key ?? "", TextStyle.Label.At(16), Tone.Text, Side.Middle)).At(1, .5f, -14);
        cap.On = key is not null;
        Fill(this.word.At(0, .5f, BesideIcon), badge.At(1, .5f, -10), cap);
        Pressed += pressed;
    }

    public event Action? Pressed;

    /// <summary>Filled while what it stands for is on, and paler where that can no longer be changed.</summary>
    public SKColor? Lit { get; set; }

    /// <summary>Its icon points on to what follows, and stands behind the word.</summary>
    public bool PointsOn
    {
        get;
        init
        {
            field = value;
            word.At(value ? 1 : 0, .5f, value ? -BesideIcon : BesideIcon);
        }
    }

    public string Word
    {
        get => word.Value;
        set => word.Value = value;
    }

    /// <summary>What is left of it; nothing for no badge.</summary>
    public string Count
    {
        get => count.Value;
        set => (count.Value, badge.On) = (value, value.Length > 0);
    }

    protected override void Work() => Pressed?.Invoke();

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(HashCode.Combine(HandsLook(), Lit));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        base.Paint(canvas);
        var fill = Usable ? Lit ?? Tone.Slate9.Mix(Tone.Slate6, Warmth).Fade(.88f) : (Lit ?? Tone.Slate9).Fade(.6f);
        new Skin(fill, Radius: 4, Edge: SKColors.White.Fade(Usable ? .18f + .7f * Warmth : .08f), Shadow: 6, Slant: Outline.Slant).Draw(canvas, Box);
        word.Colour = Lit?.On() ?? (Usable ? Tone.Text : Tone.Text3);
        icon.Draw(canvas, SKRect.Create(PointsOn ? Box.Right - 17 - IconSize : Box.Left + 17, Box.MidY - IconSize / 2, IconSize, IconSize), word.Colour, 2.2f);
    }
}
