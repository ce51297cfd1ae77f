/*
 * Measures and draws text, keeping its placed letters from one painting to the next. Paint first
 * calls Shape, which rebuilds the lines only if the text, style, width or line limit differ from
 * last time. A single line is shrunk and then cut to fit, while several are wrapped at full size.
 * Measure works from the wanted Style, Paint from shownStyle, which may be smaller.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Text in one style. A line that is too long shrinks a little, then ends in an ellipsis.</summary>
public sealed class Text : Widget
{
    private const float SmallestPart = .82f;

    /// <summary>
    /// These shapes belong to this object, which disposes them before it builds new ones; an empty
    /// line has none.
    /// </summary>
    private readonly List<(SKTextBlob? Shape, float Width)> lines = [];
    /// <summary>
    /// What the lines were last built from. Its text is null at first, so the first painting builds
    /// them.
    /// </summary>
    private (string Value, TextStyle Style, float Room, int Most) shaped;
    private TextStyle shownStyle;

    public Text(string value = "", TextStyle? style = null, SKColor? colour = null, Side align = Side.Start)
    {
        Value = value;
        Style = style ?? TextStyle.Body;
        Colour = colour ?? Tone.Text;
        Align = align;
        shownStyle = Style;
    }

    public string Value { get; set; }

    public TextStyle Style { get; set; }

    public SKColor Colour { get; set; }

    public Side Align { get; set; }

    /// <summary>With more than one the text wraps at its blanks.</summary>
    public int Lines { get; set; } = 1;

    /// <summary>A dark glow behind letters that stand on the picture itself.</summary>
    public bool Glow { get; set; }

    private string Shown => Style.Capitals ? Value.ToUpperInvariant() : Value;

    private float LineHeight => shownStyle.Size * 1.32f;

    protected override SKSize Measure(float room)
    {
        // A single line asks for its full width whatever the room; shrinking waits until the box
        // is known.
        if (Lines == 1)
        {
            return new SKSize(MathF.Ceiling(Letters.Width(Shown, Style)), MathF.Ceiling(Style.Size * 1.18f));
        }
        var wrapped = Letters.Wrap(Shown, Style, room, Lines);
        return new SKSize(
            wrapped.Max(line => Letters.Width(line, Style)), MathF.Ceiling(Style.Size * 1.32f * wrapped.Count));
    }

    protected override bool TellPaint(ref HashCode look)
    {
        // Whatever changes the drawing has to be counted here, or a kept picture of this text
        // would go on showing the old state.
        look.Add(HashCode.Combine(Value, Style, Colour, Align, Lines, Glow));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        Shape();
        using var paint = new SKPaint { IsAntialias = true, Color = Colour };
        using var glow = Glow ? new SKPaint { IsAntialias = true, Color = SKColors.Black.Fade(.6f) } : null;
        // Centres the block of lines on the box: with three lines the first stands one line height
        // above the middle.
        var y = Box.MidY - LineHeight * (lines.Count - 1) / 2 + Letters.CapitalHeight(shownStyle) / 2;
        foreach (var (shape, width) in lines)
        {
            var x = Align switch
            {
                Side.Middle => Box.MidX - width / 2,
                Side.End => Box.Right - width,
                _ => Box.Left,
            };
            if (shape is not null)
            {
                if (glow is not null)
                {
                    canvas.DrawText(shape, x + 1, y + 2, glow);
                }
                canvas.DrawText(shape, x, y, paint);
            }
            // Empty lines move down too, so blank lines in the text keep their height.
            y += LineHeight;
        }
    }

    /// <summary>Letters are placed anew only when something about them changed.</summary>
    private void Shape()
    {
        // Colour, alignment and glow are missing because Paint applies them to finished shapes.
        var wanted = (Shown, Style, Box.Width, Lines);
        if (wanted == shaped)
        {
            return;
        }
        shaped = wanted;
        shownStyle = Style;
        lines.ForEach(line => line.Shape?.Dispose());
        lines.Clear();
        if (Lines > 1)
        {
            Letters.Wrap(Shown, Style, Box.Width, Lines).ForEach(Add);
            return;
        }
        var width = Letters.Width(Shown, Style);
        if (width > Box.Width + .5f)
        {
            // Text 200 wide in a box of 180 shrinks to .9 and fits. In a box of 100 it stops at
            // .82, still 164 wide, and Cut shortens it.
            shownStyle = Style.At(Style.Size * Math.Max(SmallestPart, Box.Width / width));
        }
        Add(Letters.Cut(Shown, shownStyle, Box.Width));
    }

    private void Add(string line) => lines.Add((Letters.Shape(line, shownStyle), Letters.Width(line, shownStyle)));
}
