/*
 * Draws a gold cup on a dark stand in units of a hundredth of the box's width, from back to front,
 * so that later shapes cover the joins of earlier ones. The height of the box is not read, which
 * is why it has to be square.
 */
using SkiaSharp;

namespace Game;

/// <summary>The league's cup, drawn flat.</summary>
public static class Cup
{
    /// <summary>Draws on a square.</summary>
    public static void Draw(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / 100);
        // The shine runs from left to right over the bowl, and bowl, stem and foot share it.
        using var gold = SKShader.CreateLinearGradient(
            new(26, 0), new(74, 0), [Tone.Coin.Dark(.2f), Tone.Coin.Light(.55f), Tone.Coin, Tone.Coin.Dark(.35f)], [0, .3f, .6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Coin.Dark(.25f), IsStroke = true, StrokeWidth = 5 };
        // The handles are whole rings; the bowl, painted afterwards, hides their inner parts.
        canvas.DrawOval(new SKRect(8, 12, 40, 44), paint);
        canvas.DrawOval(new SKRect(60, 12, 92, 44), paint);
        (paint.IsStroke, paint.Color, paint.Shader) = (false, SKColors.Black, gold);
        using var bowl = Outline.Polygon(9, new(22, 3), new(78, 3), new(70, 50), new(50, 64), new(30, 50));
        canvas.DrawPath(bowl, paint);
        canvas.DrawRect(45, 56, 10, 20, paint);
        using var foot = Outline.Polygon(2, new(38, 74), new(62, 74), new(68, 82), new(32, 82));
        canvas.DrawPath(foot, paint);
        (paint.Shader, paint.Color) = (null, Tone.Ink);
        using var stand = Outline.Polygon(2, new(28, 82), new(72, 82), new(76, 99), new(24, 99));
        canvas.DrawPath(stand, paint);
        paint.Color = Tone.Coin;
        canvas.DrawRect(38, 87, 24, 6, paint);
        (paint.Color, paint.StrokeWidth, paint.StrokeCap) = (Tone.Coin.Dark(.45f), 3, SKStrokeCap.Round);
        // Three stumps on the bowl, at 43, 50 and 57.
        for (var stump = -1; stump <= 1; stump++)
        {
            canvas.DrawLine(50 + stump * 7, 16, 50 + stump * 7, 38, paint);
        }
        canvas.Restore();
    }
}
