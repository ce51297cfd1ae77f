using SkiaSharp;

namespace Engine;

/// <summary>
/// Shadows below surfaces. Blurring is slow, so each kind is drawn once, as small as it can be, and kept as a picture of its
/// darkness alone: between its corners it is stretched.
/// </summary>
internal static class SoftShadow
{
    private const int MostPictures = 96;

    private static readonly Dictionary<(int Width, int Height, float Radius, float Slant, float Depth), SKImage> pictures = [];

    public static void Draw(SKCanvas canvas, SKRect box, Skin skin)
    {
        var (width, height, margin) = ((int)MathF.Ceiling(box.Width), (int)MathF.Ceiling(box.Height), Margin(skin.Shadow));
        // Slanted ends differ from row to row.
        var corner = margin + (int)MathF.Ceiling(skin.Radius + height * skin.Slant);
        var size = (Math.Min(width, corner * 2 + 1), skin.Slant > 0 ? height : Math.Min(height, corner * 2 + 1), skin.Radius, skin.Slant, skin.Shadow);
        if (!pictures.TryGetValue(size, out var picture))
        {
            if (pictures.Count >= MostPictures)
            {
                Forget();
            }
            pictures[size] = picture = Paint(size);
        }
        using var paint = new SKPaint { Color = SKColors.Black.Fade(.38f) };
        var middle = SKRectI.Create(picture.Width / 2, picture.Height / 2, 1, 1);
        canvas.DrawImageNinePatch(picture, middle,
            SKRect.Create(box.Left - margin, box.Top - margin, width + margin * 2, height + margin * 2), SKFilterMode.Nearest, paint);
    }

    private static int Margin(float depth) => (int)MathF.Ceiling(depth * 2.4f);

    private static SKImage Paint((int Width, int Height, float Radius, float Slant, float Depth) size)
    {
        var margin = Margin(size.Depth);
        using var surface = SKSurface.Create(new SKImageInfo(size.Width + margin * 2, size.Height + margin * 2, SKColorType.Alpha8));
        using var shape = Outline.Slab(SKRect.Create(margin, margin, size.Width, size.Height), size.Radius, size.Slant);
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size.Depth * .6f);
        using var paint = new SKPaint { IsAntialias = true, MaskFilter = blur };

        // The surface itself may be translucent: nothing of the shadow shows through it.
        surface.Canvas.ClipPath(shape, SKClipOperation.Difference, antialias: true);
        surface.Canvas.Translate(0, size.Depth * .45f);
        surface.Canvas.DrawPath(shape, paint);
        return surface.Snapshot();
    }

    private static void Forget()
    {
        foreach (var picture in pictures.Values)
        {
            picture.Dispose();
        }
        pictures.Clear();
    }
}
