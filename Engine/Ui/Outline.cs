using SkiaSharp;

namespace Engine;

/// <summary>The shapes that the interface is cut from.</summary>
public static class Outline
{
    /// <summary>Sideways lean of slanted ends for each unit of height: tan 12°.</summary>
    public const float Slant = .2126f;

    /// <summary>A box with round corners, leaning to the right where it has a slant.</summary>
    public static SKPath Slab(SKRect box, float radius, float slant = 0)
    {
        if (slant == 0)
        {
            using var builder = new SKPathBuilder();
            using var round = new SKRoundRect(box, Math.Max(0, radius));
            builder.AddRoundRect(round);
            return builder.Detach();
        }
        var lean = box.Height * slant;
        return Polygon(
            radius,
            new SKPoint(box.Left + lean, box.Top),
            new SKPoint(box.Right, box.Top),
            new SKPoint(box.Right - lean, box.Bottom),
            new SKPoint(box.Left, box.Bottom));
    }

    public static SKPath Polygon(float radius, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        var last = corners[^1];
        builder.MoveTo((corners[0].X + last.X) / 2, (corners[0].Y + last.Y) / 2);
        for (var i = 0; i < corners.Length; i++)
        {
            if (radius > 0)
            {
                builder.ArcTo(corners[i], corners[(i + 1) % corners.Length], radius);
            }
            else
            {
                builder.LineTo(corners[i]);
            }
        }
        builder.Close();
        return builder.Detach();
    }

    /// <summary>A dashed frame round an empty place.</summary>
    public static void DrawGap(SKCanvas canvas, SKRect box)
    {
        using var frame = Slab(SKRect.Inflate(box, -1.5f, -1.5f), 8);
        using var dashes = SKPathEffect.CreateDash([12, 8], 0);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Optic, IsStroke = true, StrokeWidth = 3, PathEffect = dashes };
        canvas.DrawPath(frame, paint);
    }
}
