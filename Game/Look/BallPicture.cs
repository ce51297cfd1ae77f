using SkiaSharp;

namespace Game;

/// <summary>A cricket ball, drawn flat.</summary>
public static class BallPicture
{
    // As shares of its radius: how far the seam's middle lies from the ball's, and from there the outer rows of stitches and the band that they hold.
    private const float Bow = .18f;
    private const float OuterRow = .19f;
    private const float Band = .235f;

    private const int Rows = 6;

    /// <summary>In each row, from one end of the seam to the other.</summary>
    private const int Stitches = 14;

    private static readonly SKColor red = new(0xFFC4262B), thread = new(0xFFF4E9DC);

    /// <summary>The stitches of a ball with a radius of 1, from the beginning of one to its end and on to the next.</summary>
    private static readonly SKPoint[] stitches = [.. Enumerable.Range(0, Rows * Stitches).SelectMany(static number =>
    {
        var (row, stitch) = Math.DivRem(number, Stitches);
        var aside = OuterRow * (2f * row / (Rows - 1) - 1);
        var middle = stitch + (row % 2 == 0 ? .75f : 1.25f);
        return new[] { OnSeam(aside, (middle - .36f) / (Stitches + 1)), OnSeam(aside, (middle + .36f) / (Stitches + 1)) };
    })];

    /// <param name="turn">Degrees by which it has rolled.</param>
    public static void Draw(SKCanvas canvas, SKPoint middle, float radius, float turn)
    {
        using var shade = SKShader.CreateRadialGradient(
            new SKPoint(middle.X - radius * .35f, middle.Y - radius * .4f), radius * 1.5f,
            [red.Light(.35f), red, red.Dark(.55f)], [0, .45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawCircle(middle, radius, paint);
        paint.Shader = null;
        canvas.Save();
        canvas.Translate(middle);
        canvas.RotateDegrees(turn);
        canvas.Scale(radius);
        using var band = Outline.Polygon(0, [.. Edge(-Band), .. Edge(Band).Reverse()]);
        paint.Color = thread.Fade(.30f);
        canvas.DrawPath(band, paint);
        (paint.Color, paint.StrokeWidth) = (thread, .045f);
        canvas.DrawPoints(SKPointMode.Lines, stitches, paint);
        canvas.Restore();
    }

    private static IEnumerable<SKPoint> Edge(float aside) => Enumerable.Range(0, Stitches + 1).Select(at => OnSeam(aside, at / (float)Stitches));

    /// <summary>The seam runs straight round the ball, which shows it a little from the side.</summary>
    private static SKPoint OnSeam(float aside, float along)
    {
        var (sin, cos) = MathF.SinCos((along - .5f) * MathF.PI);
        var round = MathF.Sqrt(1 - aside * aside);
        return new(aside * MathF.Sqrt(1 - Bow * Bow) + Bow * round * cos, round * sin);
    }
}
