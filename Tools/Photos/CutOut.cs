/*
 * Trims a picture to the figure in it and redraws it with a drop shadow. Bounds finds the smallest
 * box round what is visible, and WithShadow draws the picture shifted so that this box has a
 * margin on each side, which leaves the shadow room.
 */
using Game;
using SkiaSharp;

namespace Tools.Photos;

/// <summary>Cuts a figure out of its photograph and gives it its soft shadow, which would be slow to draw in play.</summary>
internal static class CutOut
{
    /// <summary>
    /// Alpha out of 255 that a texel must exceed to count as part of the figure.
    /// </summary>
    private const byte Seen = 8;

    private const float Blur = 20;

    public static SKImage WithShadow(SKImage whole)
    {
        var box = Bounds(whole);
        const int margin = Photo.Margin;
        using var surface = SKSurface.Create(new SKImageInfo(box.Width + 2 * margin, box.Height + 2 * margin));
        using var paint = new SKPaint { ImageFilter = SKImageFilter.CreateDropShadow(14, 20, Blur, Blur, new SKColor(0, 0, 0, 140)) };
        surface.Canvas.DrawImage(whole, margin - box.Left, margin - box.Top, SKSamplingOptions.Default, paint);
        return surface.Snapshot();
    }

    private static SKRectI Bounds(SKImage picture)
    {
        using var map = SKBitmap.FromImage(picture);
        var texels = map.GetPixelSpan();
        // Starts inside out, so the first visible texel sets all four edges. Right and bottom lie
        // one past the last texel, which makes their differences the width and height.
        var (left, top, right, bottom) = (map.Width, map.Height, 0, 0);
        for (var y = 0; y < map.Height; y++)
        {
            for (var x = 0; x < map.Width; x++)
            {
                if (texels[(y * map.Width + x) * 4 + 3] > Seen)
                {
                    left = Math.Min(left, x);
                    top = Math.Min(top, y);
                    right = Math.Max(right, x + 1);
                    bottom = Math.Max(bottom, y + 1);
                }
            }
        }
        return new SKRectI(left, top, right, bottom);
    }
}
