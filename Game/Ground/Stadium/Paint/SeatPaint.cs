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
        // The step behind it, the seat's back, its folded pan with the shadow below, and the edge of the step.
        Fill(0, 0, Size, Size, 128, 70, 0);
        Fill(0, 0, Size, 7, 60, 90, 0);
        Fill(5, 11, 54, 36, 255, 176, 9);
        Fill(9, 15, 46, 9, 236, 214, 4);
        Fill(7, 36, 50, 14, 226, 150, 6);
        Fill(5, 50, 54, 5, 40, 70, 2);
        Fill(0, 58, Size, 6, 132, 108, 0);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();

        void Fill(float x, float y, float width, float height, byte top, byte bottom, float round)
        {
            using var shade = SKShader.CreateLinearGradient(new(x, y), new(x, y + height), [new(top, top, top), new(bottom, bottom, bottom)], SKShaderTileMode.Clamp);
            paint.Shader = shade;
            surface.Canvas.DrawRoundRect(x, y, width, height, round, round, paint);
        }
    }
}
