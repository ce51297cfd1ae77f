using SkiaSharp;

namespace Game;

/// <summary>A spinner's second tap: how far the ball will turn, and to which side.</summary>
public sealed class SpinDial : Widget
{
    private const float Radius = 86;
    private const float HalfSweep = 50;

    public SpinDial() => (Width, Height) = (164, 128);

    /// <summary>From -1, full turn to the left, to 1. Until it is used it shows everything that it can: pages are drawn once beforehand.</summary>
    public float Turn { get; set; } = .5f;

    /// <summary>The side to which this ball can turn: -1 or 1.</summary>
    public int Way { get; set; } = 1;

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(HashCode.Combine(Turn, Way));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        var middle = new SKPoint(Box.MidX, Box.Bottom - 14);
        var round = SKRect.Create(middle.X - Radius, middle.Y - Radius, Radius * 2, Radius * 2);
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 20 };
        Arc(-90, -HalfSweep, SKColors.White.Fade(Way < 0 ? .24f : .1f));
        Arc(-90, HalfSweep, SKColors.White.Fade(Way > 0 ? .24f : .1f));
        Arc(-90, Turn * HalfSweep, Tone.Optic);

        (paint.IsStroke, paint.Color) = (false, Tone.Ink.Fade(.6f));
        for (var step = -5; step <= 5; step++)
        {
            canvas.Save();
            canvas.RotateDegrees(step * HalfSweep / 5, middle.X, middle.Y);
            canvas.DrawRect(middle.X - 1, middle.Y - Radius - 10, 2, 20, paint);
            canvas.Restore();
        }

        canvas.Save();
        canvas.Translate(middle.X, middle.Y);
        canvas.RotateDegrees(Turn * HalfSweep);
        using (var needle = Outline.Polygon(2, new(-7, 0), new(0, -Radius - 14), new(7, 0)))
        {
            paint.Color = Tone.Chalk;
            canvas.DrawPath(needle, paint);
        }
        canvas.Restore();
        BallPicture.Draw(canvas, middle, 13, 0);

        void Arc(float start, float sweep, SKColor colour)
        {
            paint.Color = colour;
            canvas.DrawArc(round, start, sweep, false, paint);
        }
    }
}
