/*
 * Turns points of the ground into points of a flat canvas and draws lines, dots, balls, faces and
 * words there. Everything goes through See, which gives null for what the camera cannot show; each
 * method decides what to leave out then. Later calls cover earlier ones, so callers choose the
 * order. One paint serves lines, dots and faces, so each of these sets style and colour before it
 * draws. The pen owns that paint and must be disposed of.
 */
using SkiaSharp;

namespace Game;

/// <summary>Draws into the picture of the ground, as the present camera sees it.</summary>
public sealed class GroundPen(SKCanvas canvas, SKRect box) : IDisposable
{
    private const float Nearest = 1;

    private readonly Camera? camera = Camera.Current;
    private readonly SKPaint paint = new() { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Where a point shows; null behind the camera.</summary>
    public SKPoint? See(Vector3 point)
    {
        // Without a camera the pattern fails as well, so nothing is drawn and nothing throws.
        if (camera?.OnScreen(point) is not { Z: > Nearest } seen)
        {
            return null;
        }
        // Scales from the window to the box. The camera counts upwards from the bottom and the
        // canvas downwards from the top, hence the subtraction.
        return new SKPoint(seen.X * box.Width / App.Size.X, box.Height - seen.Y * box.Height / App.Size.Y);
    }

    /// <summary>A line through points of the ground, and its shadow on the grass.</summary>
    public void Line(ReadOnlySpan<Vector3> points, SKColor colour, float width)
    {
        // The shadow goes first and is wider, so that the line lies on top and leaves an edge of
        // it where they meet.
        Stroke(points, Tone.Ink.Fade(.35f), width * 1.6f, isShadow: true);
        Stroke(points, colour, width);
    }

    public void Stroke(ReadOnlySpan<Vector3> points, SKColor colour, float width, bool isShadow = false)
    {
        using var way = new SKPathBuilder();
        var isDrawing = false;
        foreach (var point in points)
        {
            if (See(isShadow ? point with { Y = 0 } : point) is not { } seen)
            {
                // A point out of sight ends the piece. The next visible one starts a new piece
                // with MoveTo; otherwise a straight line would join the two across the gap.
                isDrawing = false;
                continue;
            }
            if (isDrawing)
            {
                way.LineTo(seen);
            }
            else
            {
                way.MoveTo(seen);
            }
            isDrawing = true;
        }
        using var line = way.Detach();
        (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, colour, width);
        canvas.DrawPath(line, paint);
    }

    public void Dot(Vector3 place, SKColor colour, float radius)
    {
        if (See(place) is { } seen)
        {
            (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
            canvas.DrawCircle(seen, radius, paint);
        }
    }

    /// <param name="radius">In metres.</param>
    public void Ball(Vector3 place, float radius)
    {
        // The size on the screen is the distance between the middle and a point one radius above
        // it, so balls further away come out smaller.
        if (See(place) is { } middle && See(place + Vector3.UnitY * radius) is { } top)
        {
            BallPicture.Draw(canvas, middle, SKPoint.Distance(middle, top), 0);
        }
    }

    public void Face(SKColor colour, params ReadOnlySpan<Vector3> corners)
    {
        var seen = new SKPoint[corners.Length];
        for (var i = 0; i < seen.Length; i++)
        {
            if (See(corners[i]) is not { } corner)
            {
                // One hidden corner drops the whole face, since the remaining corners would make
                // another shape.
                return;
            }
            seen[i] = corner;
        }
        using var shape = Outline.Polygon(0, seen);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
        canvas.DrawPath(shape, paint);
    }

    public void Write(string text, Vector3 place, float size, SKColor colour)
    {
        if (See(place) is { } seen)
        {
            Letters.DrawCentred(canvas, text, seen, TextStyle.Number.At(size), colour);
        }
    }

    public void Dispose() => paint.Dispose();
}
