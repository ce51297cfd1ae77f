/*
 * Paints a fan of five arrows around a ball, with the one at index Lit longer and brighter;
 * whoever owns the widget sets Lit.
 */
using SkiaSharp;

namespace Game;

/// <summary>A pace bowler's second tap: five arrows from far left to far right, the lit one counts.</summary>
public sealed class SwingArrows : Widget
{
    public const int Arrows = 5;

    private const float Scale = .62f;

    public SwingArrows() => (Width, Height) = (164, 128);

    public int Lit { get; set; } = Arrows / 2;

    /// <summary>
    /// Lit is the only property that Paint reads besides the box, so a new one has to join the hash
    /// here.
    /// </summary>
    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(Lit);
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < Arrows; i++)
        {
            var top = i == Lit ? -150 : -138;
            using var arrow = Outline.Polygon(
                2.5f, new(-8, -46), new(-11, top + 32), new(-24, top + 32), new(0, top), new(24, top + 32), new(11, top + 32), new(8, -46));
            canvas.Save();
            canvas.Translate(Box.MidX, Box.Bottom - 14);
            canvas.Scale(Scale);
            // Turns about the ball's middle: index 0 gives -60 degrees, 2 stands upright, 4 gives
            // 60.
            canvas.RotateDegrees((i - Arrows / 2) * 30);
            paint.Color = i == Lit ? Tone.Optic : SKColors.White.Fade(.26f);
            canvas.DrawPath(arrow, paint);
            canvas.Restore();
        }
        BallPicture.Draw(canvas, new SKPoint(Box.MidX, Box.Bottom - 14), 13, 0);
    }
}
