using SkiaSharp;

namespace Game;

/// <summary>Paints sheets as people bring them: big uneven letters on creased cloth, two in a row.</summary>
public static class BannerPaint
{
    public const int Rows = 6;

    // Pixels.
    private const int Width = 1024;
    private const int Height = 128 * Rows;

    private static readonly string[] texts =
        ["HIT IT HERE", "COME ON YOU LOT", "SIX PLEASE", "HELLO MUM", "CAUGHT IT ONCE", "ROW Z IS OURS",
            "ONE MORE OVER", "SWING!", "BEST SEATS EVER", "MIND YOUR HEADS", "WE BROUGHT CAKE", "AGAIN! AGAIN!"];

    public static Texture Texture() => new(Width, Height, Paint) { Repeats = true };

    private static byte[] Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Clear(new SKColor(245, 245, 245));
        using var paint = new SKPaint { IsAntialias = true };
        for (var i = 0; i < texts.Length; i++)
        {
            var room = SKRect.Create(i % 2 * 512, i / 2 * 128, 512, 128);
            for (var crease = 0; crease < 9; crease++)
            {
                paint.Color = new SKColor(0, 0, 0, (byte)(14 + 22 * Noise.Random(i, crease, 3)));
                var x = room.Left + room.Width * Noise.Random(i, crease, 4);
                surface.Canvas.DrawRect(x, room.Top, 6 + 26 * Noise.Random(i, crease, 5), room.Height, paint);
            }
            Write(surface.Canvas, texts[i], room, i);
        }
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>Each letter is a little higher, lower or askew, as by hand.</summary>
    private static void Write(SKCanvas canvas, string text, SKRect room, int seed)
    {
        using var font = new SKFont(TextStyle.Title.Face, 100);
        using var paint =
            new SKPaint
            {
                IsAntialias = true,
                Color = seed % 3 == 0 ? new SKColor(150, 22, 26) : seed % 3 == 1 ? new SKColor(18, 20, 30) : new SKColor(20, 40, 120)
            };
        using var brush = SKPathEffect.CreateDiscrete(7, 2.2f, (uint)seed);
        paint.PathEffect = brush;
        font.Size = MathF.Min(100, 100 * room.Width * .88f / font.MeasureText(text));
        var x = room.MidX - font.MeasureText(text) / 2;
        for (var i = 0; i < text.Length; i++)
        {
            var letter = text[i].ToString();
            canvas.Save();
            canvas.Translate(x, room.MidY + font.Metrics.CapHeight / 2 + (Noise.Random(i, seed, 8) - .5f) * 12);
            canvas.RotateDegrees((Noise.Random(i, seed, 9) - .5f) * 14);
            canvas.Skew(.17f, 0);
            canvas.Scale(1, .86f + .28f * Noise.Random(i, seed, 10));
            canvas.DrawText(letter, 0, 0, SKTextAlign.Left, font, paint);
            canvas.Restore();
            x += font.MeasureText(letter);
        }
    }
}
