using SkiaSharp;

namespace Game;

/// <summary>The bowler's first tap: how fast, and how near to the no-ball zone at the top.</summary>
public sealed class SpeedMeter : Widget
{
    public SpeedMeter() => (Width, Height) = (42, 156);

    /// <summary>
    /// How full it is, 0 to 1. Until it is used it shows everything that it can: pages are drawn once beforehand. Its edge lies between two
    /// pixels then, as it mostly does, for drivers have a program of its own for that.
    /// </summary>
    public float Part { get; set; } = .51f;

    /// <summary>Share of the scale that oversteps the line.</summary>
    public float NoBall { get; set; } = .1f;

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(HashCode.Combine(Part, NoBall));
        return true;
    }

    protected override void Paint(SKCanvas canvas)
    {
        new Skin(Tone.Ink.Fade(.8f), Edge: SKColors.White.Fade(.35f)).Draw(canvas, Box);
        var inside = SKRect.Inflate(Box, -5, -5);
        var height = inside.Height * Math.Clamp(Part, 0, 1);
        using var paint = new SKPaint { IsAntialias = true };
        using (var corners = Outline.Slab(inside, 5))
        {
            canvas.Save();
            canvas.ClipPath(corners, antialias: true);
            using var shade = SKShader.CreateLinearGradient(
                new SKPoint(0, inside.Bottom), new SKPoint(0, inside.Top), [Tone.Optic.Dark(.3f), Tone.Optic], SKShaderTileMode.Clamp);
            paint.Shader = shade;
            canvas.DrawRect(inside.Left, inside.Bottom - height, inside.Width, height, paint);
            paint.Shader = null;
            DrawNoBallZone(canvas, SKRect.Create(inside.Left, inside.Top, inside.Width, inside.Height * NoBall), paint);
            paint.Color = Tone.Ink.Fade(.55f);
            for (var step = 1; step < 12; step++)
            {
                canvas.DrawRect(inside.Left, inside.Bottom - inside.Height * step / 12 - 1, inside.Width, 2, paint);
            }
            canvas.Restore();
        }
        var mark = SKRect.Create(Box.Left - 5, inside.Bottom - height - 4, Box.Width + 10, 8);
        new Skin(Tone.Chalk, Radius: 3, Edge: Tone.Ink, Shadow: 5).Draw(canvas, mark);
    }

    private static void DrawNoBallZone(SKCanvas canvas, SKRect zone, SKPaint paint)
    {
        paint.Color = Tone.Bad;
        canvas.DrawRect(zone, paint);
        canvas.Save();
        canvas.ClipRect(zone);
        paint.Color = SKColors.White.Fade(.5f);
        paint.StrokeWidth = 4;
        for (var x = zone.Left - zone.Height; x < zone.Right; x += 11)
        {
            canvas.DrawLine(x, zone.Bottom, x + zone.Height, zone.Top, paint);
        }
        canvas.Restore();
    }
}
