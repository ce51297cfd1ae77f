using SkiaSharp;

namespace Game;

/// <summary>The way that the mouse has taken while the player swipes: bright at its tip, gone after a moment.</summary>
public sealed class SwipeTrail : Widget
{
    private const float Seconds = .3f, TipWidth = 9;

    private readonly List<(SKPoint Place, float Time)> way = [];

    /// <summary>Takes note of where the mouse is, in each step.</summary>
    public void Follow()
    {
        way.RemoveAll(point => Clock.Real > point.Time + Seconds);
        if (Input.Touch is { Phase: not TouchPhase.Ended } touch)
        {
            if (touch.Phase == TouchPhase.Began)
            {
                way.Clear();
            }
            var place = touch.Position / App.Size;
            way.Add((new SKPoint(Box.Left + place.X * Box.Width, Box.Bottom - place.Y * Box.Height), Clock.Real));
        }
    }

    /// <summary>One blade from the oldest point, where it has no width left, to the tip.</summary>
    protected override void Paint(SKCanvas canvas)
    {
        if (way.Count < 2)
        {
            return;
        }
        var (right, left) = (new SKPoint[way.Count], new SKPoint[way.Count]);
        for (var i = 0; i < way.Count; i++)
        {
            var along = way[Math.Min(i + 1, way.Count - 1)].Place - way[Math.Max(i - 1, 0)].Place;
            var half = TipWidth / 2 * Math.Clamp(1 - (Clock.Real - way[i].Time) / Seconds, 0, 1) / Math.Max(1, along.Length);
            var aside = new SKPoint(-along.Y * half, along.X * half);
            (right[i], left[way.Count - 1 - i]) = (way[i].Place + aside, way[i].Place - aside);
        }
        using var blade = Outline.Polygon(0, [.. right, .. left]);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Ink.Fade(.4f), IsStroke = true, StrokeWidth = 3 };
        canvas.DrawPath(blade, paint);
        (paint.IsStroke, paint.Color) = (false, Tone.Chalk);
        canvas.DrawPath(blade, paint);
    }
}
