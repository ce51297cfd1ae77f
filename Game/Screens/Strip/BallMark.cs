/*
 * Paints one ball as a disc, taking the fill from the raw code and the lettering from what
 * BallCode.Shown makes of it. A dot ball returns early with a small inner disc and no text.
 */
using SkiaSharp;

namespace Game;

/// <summary>One ball of the over: boundaries are optic, wickets red, extras grey, a dot is a dot.</summary>
public sealed class BallMark : Widget
{
    private const float UsualSize = 36;

    private readonly float scale;

    public BallMark(string code = "", float size = UsualSize)
    {
        (Code, scale) = (code, size / UsualSize);
        (Width, Height) = (size, size);
    }

    /// <summary>Its <see cref="BallCode"/>; empty for a ball still to come.</summary>
    public string Code { get; set; }

    protected override bool TellPaint(ref HashCode look)
    {
        // The scale is fixed at construction, so of this class's own state only the code can alter
        // the picture; anything changeable that Paint comes to read belongs here too.
        look.Add(Code);
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        var shown = BallCode.Shown(Code);
        // The first match wins: "Wd" is kept out of the wicket pattern by its second letter and
        // gets its fill by the length of its shown text.
        var fill = Code switch
        {
            "" => Tone.Slate6.Fade(.35f),
            "0" => Tone.Slate6,
            "4" or "6" or [>= '1' and <= '4', '+', ..] => Tone.Optic,
            "W" or ['W', not 'd', ..] or [_, _, 'W', ..] => Tone.Bad,
            _ => shown.Length > 1 ? Tone.Slate5 : Tone.Chalk,
        };
        using var paint = new SKPaint { IsAntialias = true, Color = fill };
        canvas.DrawCircle(Box.MidX, Box.MidY, 17 * scale, paint);
        if (Code == "0")
        {
            paint.Color = Tone.Text;
            canvas.DrawCircle(Box.MidX, Box.MidY, 3 * scale, paint);
            return;
        }
        var style = TextStyle.Number.At(shown.Length switch { 1 => 22, < 5 => 16, _ => 12 } * scale);
        Letters.DrawCentred(canvas, shown, new SKPoint(Box.MidX, Box.MidY), style, fill.On());
    }
}
