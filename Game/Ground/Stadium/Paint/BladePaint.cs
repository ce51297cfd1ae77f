using SkiaSharp;

namespace Game;

/// <summary>
/// A lawn from the side, for whoever looks from near: single blades, each dark at its root and light at its tip, before others
/// that stand behind them. The colours are factors, 128 for 1: from further away all of them together change nothing.
/// </summary>
public static class BladePaint
{
    private const int Blades = 17000;

    // Pixels.
    private const int Size = 512;
    private const int HighestBlade = 40;

    // A single row of them.
    private const int RowHeight = 32;
    private const int BladesInRow = 240;

    public static Texture Texture() => new(Size, Size, Paint) { Repeats = true };

    /// <summary>One row of blades, with nothing between them.</summary>
    public static Texture Row() => new(Size, RowHeight, PaintRow) { Repeats = true };

    private static byte[] PaintRow()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, RowHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear();
        surface.Canvas.Scale(1, RowHeight / 28f); // the highest blade fits
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (var blade = 0; blade < BladesInRow; blade++)
        {
            Draw(surface.Canvas, paint, blade, HighestBlade);
        }
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    private static byte[] Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        surface.Canvas.Clear(new SKColor(64, 72, 58));
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        // The farthest first; what crosses an edge goes on at the other side.
        for (var blade = 0; blade < Blades + Blades * HighestBlade / Size; blade++)
        {
            Draw(surface.Canvas, paint, blade % Blades, Size + HighestBlade - (float)blade / Blades * Size);
        }
        using var pixels = surface.PeekPixels();
        var texels = pixels.GetPixelSpan().ToArray();
        Balance(texels);
        return texels;
    }

    private static void Draw(SKCanvas canvas, SKPaint paint, int blade, float root)
    {
        const int parts = 4;
        var (x, lean, height) = (Chance(1) * Size, (Chance(2) - .5f) * .9f, 11 + 15 * Chance(3) * Chance(4));
        // A few are dry, and some turn their broad side to the light.
        var colour =
            (Chance(5) < .05f ? new Vector3(1.25f, 1.02f, .80f) : new Vector3(.74f + .24f * Chance(6), .94f, .62f + .16f * Chance(7)))
                * (Chance(8) < .14f ? 1.35f : .60f + .45f * Chance(9));
        for (var part = 0; part < parts; part++)
        {
            var (from, to) = (part / (float)parts, (part + 1f) / parts);
            var tone = Vector3.Clamp(colour * (.28f + .62f * to) * 235, Vector3.Zero, new Vector3(255));
            paint.Color = new SKColor((byte)tone.X, (byte)tone.Y, (byte)tone.Z);
            paint.StrokeWidth = 3.1f - 2f * from;
            for (var copy = -1; copy < 2; copy++)
            {
                canvas.DrawLine(At(from, copy), At(to, copy), paint);
            }
        }

        // Blades bend more and more towards their tips.
        SKPoint At(float share, int copy) => new(x + copy * Size + lean * height * share * share, root + height * share - HighestBlade);
        float Chance(int seed) => Noise.Random(blade, seed, 141);
    }

    private static void Balance(byte[] texels)
    {
        for (var channel = 0; channel < 3; channel++)
        {
            var sum = 0L;
            for (var i = channel; i < texels.Length; i += 4)
            {
                sum += texels[i];
            }
            var factor = 127.5f * (texels.Length / 4) / sum;
            for (var i = channel; i < texels.Length; i += 4)
            {
                texels[i] = (byte)MathF.Min(255, texels[i] * factor);
            }
        }
    }
}
