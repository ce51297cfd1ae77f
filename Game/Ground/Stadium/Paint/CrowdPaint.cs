using SkiaSharp;

namespace Game;

/// <summary>
/// Paints spectators for <see cref="CrowdView"/>: eight pairs side by side, each in eight moments from top to bottom. The
/// topmost moment shows them sitting still.
/// </summary>
public static class CrowdPaint
{
    private const int Cells = 8;
    private const int Cell = 64;

    private static readonly SKColor skin = new(0, 255, 0);
    private static readonly SKColor hair = new(0, 0, 0);
    private static readonly SKColor[] clothes = [new(255, 0, 0), new(0, 0, 255)];

    public static Texture Texture(int strip) => new(Cells * Cell, Cells * Cell, () => Paint(strip)) { Repeats = true };

    private static byte[] Paint(int strip)
    {
        var info = new SKImageInfo(Cells * Cell, Cells * Cell, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round };
        for (var column = 0; column < Cells; column++)
        {
            for (var moment = 0; moment < Cells; moment++)
            {
                surface.Canvas.Save();
                surface.Canvas.Translate(column * Cell, moment * Cell);
                surface.Canvas.ClipRect(new SKRect(1, 1, Cell - 1, Cell));
                for (var side = 0; side < 2; side++)
                {
                    Draw(surface.Canvas, paint, clothes[side], 17 + side * 30, (strip * Cells + column) * 2 + side, moment / (float)Cells);
                }
                surface.Canvas.Restore();
            }
        }
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>One person; everybody rises and settles again within the eight moments, each in his own way.</summary>
    private static void Draw(SKCanvas canvas, SKPaint paint, SKColor wear, float x, int person, float time)
    {
        var rise = MathF.Sin(time * MathF.PI);
        var size = .9f + .2f * Noise.Random(person, 1, 5);
        var top = 22 + 5 * Noise.Random(person, 2, 5) - 6 * rise;
        x += 2 * MathF.Sin(time * MathF.Tau) * (Noise.Random(person, 3, 5) - .5f);
        var head = new SKPoint(x, top);

        Fill(wear);
        canvas.DrawRoundRect(x - 10.5f * size, top + 9, 21 * size, 60, 7, 7, paint);
        for (var arm = -1; arm <= 1; arm += 2)
        {
            Arm(arm);
        }
        Fill(skin);
        canvas.DrawRect(x - 3, top + 4, 6, 8, paint);
        canvas.DrawOval(head, new SKSize(6.2f * size, 7.8f * size), paint);

        // Every third one wears a cap of the colour of the shirt, others have longer or shorter hair.
        var look = person % 3;
        Fill(look == 0 ? wear : hair);
        canvas.Save();
        canvas.ClipRect(new SKRect(x - 12, 0, x + 12, top - (look == 1 ? 0 : 2)));
        canvas.DrawOval(new SKPoint(x, top - .5f), new SKSize(7.2f * size, 8.8f * size), paint);
        canvas.Restore();
        if (look == 2)
        {
            canvas.DrawRoundRect(x - 7.5f, top - 3, 3.4f, 13, 2, 2, paint);
            canvas.DrawRoundRect(x + 4.1f, top - 3, 3.4f, 13, 2, 2, paint);
        }

        void Arm(int side)
        {
            var shoulder = new SKPoint(x + side * 9 * size, top + 14);
            // Hands rest on the knees, clap before the chest or go up.
            var up = (person % 5) switch { 0 => 1f, 1 => side > 0 ? 1 : .1f, 2 => .35f, 3 => .2f, _ => .8f } * rise;
            var elbow = new SKPoint(shoulder.X + side * (3 + 3 * up), shoulder.Y + 12 - 17 * up);
            var hand = new SKPoint(elbow.X - side * (6 - 7 * up), elbow.Y + 9 - 21 * up);
            Stroke(wear, 6.5f);
            canvas.DrawLine(shoulder, elbow, paint);
            Stroke(skin, 4.2f);
            canvas.DrawLine(elbow, hand, paint);
        }

        void Fill(SKColor colour) => (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour);
        void Stroke(SKColor colour, float width) => (paint.Style, paint.Color, paint.StrokeWidth) = (SKPaintStyle.Stroke, colour, width);
    }
}
