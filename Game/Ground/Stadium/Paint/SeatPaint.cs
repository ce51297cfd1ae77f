using SkiaSharp;

namespace Game;

/// <summary>Paints what fills the stands row by row, seen from the field: a folding seat on its step, and the steps between the blocks.</summary>
public static class SeatPaint
{
    private const int Size = 64;

    private static readonly Vector3 grey = Vector3.One, yellow = new(1, .93f, .66f);

    public static Texture Seat() => Paint(static fill =>
    {
        // The step behind it, the seat's back, its folded pan with the shadow below, and the edge of the step.
        fill(0, 0, Size, Size, 128, 70, 0, grey);
        fill(0, 0, Size, 7, 60, 90, 0, grey);
        fill(5, 11, 54, 36, 255, 176, 9, grey);
        fill(9, 15, 46, 9, 236, 214, 4, grey);
        fill(7, 36, 50, 14, 226, 150, 6, grey);
        fill(5, 50, 54, 5, 40, 70, 2, grey);
        fill(0, 58, Size, 6, 132, 108, 0, grey);
    });

    /// <summary>Two for each row. They have yellow edges, and are worn in the middle.</summary>
    public static Texture Steps() => Paint(static fill =>
    {
        for (var top = 0; top < Size; top += Size / 2)
        {
            fill(0, top, Size, 13, 150, 190, 0, grey);
            fill(12, top + 2, 40, 11, 164, 204, 4, grey);
            fill(0, top + 13, Size, 5, 225, 200, 0, yellow);
            fill(0, top + 18, Size, 14, 150, 116, 0, grey);
        }
        fill(0, 0, 3, Size, 60, 60, 0, grey);
        fill(Size - 3, 0, 3, Size, 60, 60, 0, grey);
    });

    private static Texture Paint(Action<Fill> draw) => new(Size, Size, () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        using var paint = new SKPaint { IsAntialias = true };
        draw((x, y, width, height, top, bottom, round, tint) =>
        {
            using var shade = SKShader.CreateLinearGradient(new(x, y), new(x, y + height), [Colour(top), Colour(bottom)], SKShaderTileMode.Clamp);
            paint.Shader = shade;
            surface.Canvas.DrawRoundRect(x, y, width, height, round, round, paint);

            SKColor Colour(byte light) => new((byte)(light * tint.X), (byte)(light * tint.Y), (byte)(light * tint.Z));
        });
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    })
    { Repeats = true };

    private delegate void Fill(float x, float y, float width, float height, byte top, byte bottom, float round, Vector3 tint);
}
