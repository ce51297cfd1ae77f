/*
 * Paints the bucket with SkiaSharp, from back to front: balls, body, rim, then the label if the
 * life is still held. All measures are shares of the box, so the same drawing serves the small row
 * of lives and the large bucket on the closing page.
 */
using SkiaSharp;

namespace Game;

/// <summary>The sponsor's bucket, drawn flat: full of balls while it is a life, dark when it is lost.</summary>
public static class BucketPicture
{
    private static readonly SKColor red = new(0xFFD92B2B), yellow = new(0xFFFFE14A);

    /// <summary>So many balls lie on each other, from the rim up.</summary>
    private static readonly int[] heap = [5, 4, 3, 2, 1];

    /// <param name="balls">Seen above the rim.</param>
    public static void Draw(SKCanvas canvas, SKRect box, int balls, bool isLost = false)
    {
        var rim = box.Top + box.Height * .16f;
        using var paint = new SKPaint { IsAntialias = true };
        // The balls come before the body, which then covers the part of the lowest row that hangs
        // below the rim.
        DrawBalls(canvas, box, rim, balls);
        using var body = Outline.Polygon(
            box.Width * .03f, new(box.Left, rim), new(box.Right, rim),
            new(box.Right - box.Width * .16f, box.Bottom), new(box.Left + box.Width * .16f, box.Bottom));
        var colour = isLost ? Tone.Slate6 : Tone.Optic;
        using var shade = SKShader.CreateLinearGradient(
            new(box.Left, 0), new(box.Right, 0), [colour.Dark(.2f), colour, colour.Light(.15f), colour.Dark(.3f)], [0, .35f, .6f, 1], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        canvas.DrawPath(body, paint);
        // While a shader is set, Skia paints with it instead of the colour, so the rim and label
        // would take on the gradient.
        paint.Shader = null;
        paint.Color = Tone.Ink.Fade(.9f);
        paint.IsStroke = true;
        paint.StrokeWidth = box.Width * .05f;
        paint.StrokeCap = SKStrokeCap.Round;
        canvas.DrawLine(box.Left, rim, box.Right, rim, paint);
        if (!isLost)
        {
            var middle = new SKPoint(box.MidX, rim + (box.Bottom - rim) * .48f);
            (paint.Color, paint.IsStroke) = (red, false);
            canvas.DrawOval(middle.X, middle.Y, box.Width * .32f, box.Width * .19f, paint);
            Letters.DrawCentred(canvas, "CRISP", middle, TextStyle.Hero.At(box.Width * .2f), yellow);
        }
    }

    /// <summary>The lives that are left, and those that are lost.</summary>
    public static Row Lives(float width, int lost) => new(width * .3f, [.. Enumerable.Range(0, BucketChallenge.Lives).Select(life => new Drawing(
        width, width * 1.15f, (canvas, box) => Draw(canvas, box, life < lost ? 0 : 4, life < lost)).Named(life < lost ? "Lost" : "Held"))]);

    private static void DrawBalls(SKCanvas canvas, SKRect box, float rim, int balls)
    {
        var radius = box.Width * .1f;
        var (row, left) = (0, balls);
        foreach (var most in heap)
        {
            // Seven balls give five in the first row, two in the second and none above.
            var count = Math.Min(most, left);
            for (var place = 0; place < count; place++)
            {
                // Centred by the row's full size, not by its count, so a row that is not full
                // begins at its left end. In a row of five the first ball lies 3.8 radii left of
                // the middle, in a row of four 2.85, which puts it between two balls below.
                var x = box.MidX + (place - (most - 1) / 2f) * radius * 1.9f;
                BallPicture.Draw(canvas, new SKPoint(x, rim - radius * .45f - row * radius * 1.65f), radius, 40 * place + 25 * row);
            }
            (row, left) = (row + 1, left - count);
        }
    }
}
