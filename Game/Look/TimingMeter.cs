using SkiaSharp;

namespace Game;

/// <summary>Shows how well a stroke was timed: early on the left, late on the right, perfect in the middle.</summary>
public sealed class TimingMeter : Widget
{
    private const float HalfWidth = 150;

    public TimingMeter()
    {
        (Width, Height) = (348, 66);
        Fill(new Plate(Skin.Glass, (24, 16), new Drawing(HalfWidth * 2, 40, DrawScale) { Look = () => HashCode.Combine(Perfect, Good, Fair, Needle) }));
    }

    /// <summary>Half widths of the zones, in units of the needle's way.</summary>
    public float Perfect { get; set; } = 10;

    public float Good { get; set; } = 30;

    public float Fair { get; set; } = 65;

    /// <summary>The needle's place, 0 in the middle; it never leaves the scale. None before there is a stroke to judge.</summary>
    public float? Needle { get; set; }

    private void DrawScale(SKCanvas canvas, SKRect box)
    {
        var bar = SKRect.Create(box.Left, box.Top, box.Width, 20);
        using var paint = new SKPaint { IsAntialias = true };
        using (var ends = Outline.Slab(bar, 5))
        {
            canvas.Save();
            canvas.ClipPath(ends, antialias: true);
            Zone(HalfWidth, Tone.Bad);
            Zone(Fair, Tone.Warn);
            Zone(Good, Tone.Optic);
            canvas.Restore();
        }
        // Who takes its green for a dull yellow knows the best zone by its height.
        new Skin(Tone.Good, Radius: 3, Edge: Tone.Ink).Draw(canvas, SKRect.Create(bar.MidX - Perfect, bar.Top - 5, Perfect * 2, bar.Height + 10));
        Letters.Draw(canvas, "EARLY", bar.Left, box.Bottom, TextStyle.Label.At(14), Tone.Text2);
        var late = Letters.Width("LATE", TextStyle.Label.At(14));
        Letters.Draw(canvas, "LATE", bar.Right - late, box.Bottom, TextStyle.Label.At(14), Tone.Text2);

        if (Needle is { } place)
        {
            var needle = bar.MidX + Math.Clamp(place, -HalfWidth, HalfWidth);
            new Skin(Tone.Chalk, Radius: 3, Edge: Tone.Ink, Shadow: 5).Draw(canvas, SKRect.Create(needle - 5, bar.Top - 9, 10, 38));
        }

        void Zone(float half, SKColor colour)
        {
            paint.Color = Tone.Ink.Fade(.35f);
            canvas.DrawRect(bar.MidX - half - 1, bar.Top, half * 2 + 2, bar.Height, paint);
            paint.Color = colour;
            canvas.DrawRect(bar.MidX - half, bar.Top, half * 2, bar.Height, paint);
        }
    }
}
