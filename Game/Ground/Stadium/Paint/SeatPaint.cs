using SkiaSharp;

namespace Game;

/// <summary>Paints one folding seat on its step, seen from the field; rows of them fill the stands.</summary>
public static class SeatPaint
{
    private const int Size = 64;

    public static Texture Texture() => new(Size, Size, Paint) { Repeats = true };

    private static byte[] Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var paint = new SKPaint { IsAntialias = true };
        Fill(0, 0, Size, Size, 150, 0);
        Fill(0, 0, Size, 7, 90, 0);
        Fill(6, 12, 52, 34, 255, 8);
        Fill(6, 38, 52, 12, 205, 5);
        Fill(0, 58, Size, 6, 120, 0);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();

        void Fill(float x, float y, float width, float height, byte grey, float round)
        {
            paint.Color = new SKColor(grey, grey, grey);
            surface.Canvas.DrawRoundRect(x, y, width, height, round, round, paint);
        }
    }
}
