using SkiaSharp;

namespace Game;

/// <summary>
/// Single blades of grass from above, each dark at its root and light at its tip, for whoever looks from near. The colours are
/// factors, 128 for 1: from further away all of them together change nothing.
/// </summary>
public static class BladePaint
{
    private const int Size = 512, Blades = 15000;

    public static Texture Texture() => new(Size, Size, Paint) { Repeats = true };

    private static byte[] Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Opaque));
        surface.Canvas.Clear(new SKColor(22, 26, 24));
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true };
        for (var blade = 0; blade < Blades; blade++)
        {
            Draw(surface.Canvas, paint, blade);
        }
        using var pixels = surface.PeekPixels();
        var texels = pixels.GetPixelSpan().ToArray();
        Balance(texels);
        return texels;
    }

    /// <summary>Later ones stand higher and catch more light.</summary>
    private static void Draw(SKCanvas canvas, SKPaint paint, int blade)
    {
        var (x, y, turn) = (Chance(1) * Size, Chance(2) * Size, Chance(3) * MathF.Tau);
        var (sin, cos) = MathF.SinCos(turn);
        var (length, light) = (9 + 17 * Chance(4), (.32f + .68f * blade / Blades) * (.62f + .5f * Chance(5)));
        var colour = Chance(6) < .06f ? new Vector3(1.10f, .92f, .78f) : new Vector3(.80f + .16f * Chance(7), .92f, .72f + .12f * Chance(8));
        for (var part = 0; part < 3; part++)
        {
            var tone = Vector3.Clamp(colour * light * (.55f + .26f * part) * 255, Vector3.Zero, new Vector3(255));
            paint.Color = new SKColor((byte)tone.X, (byte)tone.Y, (byte)tone.Z);
            paint.StrokeWidth = 2.9f - .7f * part;
            var (from, to) = (length * part / 3, length * (part + 1.1f) / 3);
            // What crosses an edge goes on at the other side.
            for (var copy = 0; copy < 4; copy++)
            {
                var (left, top) = (x - copy % 2 * Size, y - copy / 2 * Size);
                canvas.DrawLine(left + cos * from, top + sin * from, left + cos * to, top + sin * to, paint);
            }
        }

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
