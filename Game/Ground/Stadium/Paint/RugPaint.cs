using SkiaSharp;

namespace Game;

/// <summary>Paints four patterns of blankets in grey, which each takes in a colour of its own: tartan, stripes, checks and a broad border.</summary>
public static class RugPaint
{
    /// <summary>Patterns side by side, and as many rows of them.</summary>
    public const int Across = 2;

    private const int Size = 128;

    public static Texture Texture() => new(Size * Across, Size * Across, Paint);

    private static byte[] Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size * Across, Size * Across, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var paint = new SKPaint();
        surface.Canvas.Clear(new SKColor(190, 190, 190));
        for (var at = 0; at < Size; at += 32)
        {
            // Where bands cross, both are seen.
            Fill(at + 4, 0, 10, Size, 0, 120);
            Fill(0, at + 4, Size, 10, 0, 120);
            Fill(at + 22, 0, 3, Size, 255, 190);
            Fill(0, at + 22, Size, 3, 255, 190);
            Fill(Size + at, 0, 14, Size, 255, 220);
            Fill(Size + at + 20, 0, 4, Size, 0, 130);
            Fill(at, Size, 16, Size, 255, 125);
            Fill(0, Size + at, Size, 16, 255, 125);
        }
        Fill(Size + 8, Size + 8, Size - 16, Size - 16, 255, 230);
        Fill(Size + 18, Size + 18, Size - 36, Size - 36, 150, 255);
        Fill(Size + 44, Size + 44, Size - 88, Size - 88, 255, 150);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();

        void Fill(float x, float y, float width, float height, byte grey, byte strength)
        {
            paint.Color = new SKColor(grey, grey, grey, strength);
            surface.Canvas.DrawRect(x, y, width, height, paint);
        }
    }
}
