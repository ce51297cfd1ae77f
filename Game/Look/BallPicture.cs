using SkiaSharp;

namespace Game;

/// <summary>A cricket ball, drawn flat.</summary>
public static class BallPicture
{
    private static readonly SKColor red = new(0xFFC4262B);

    /// <param name="turn">Degrees by which it has rolled.</param>
    public static void Draw(SKCanvas canvas, SKPoint middle, float radius, float turn)
    {
        using var shade = SKShader.CreateRadialGradient(
            new SKPoint(middle.X - radius * .35f, middle.Y - radius * .4f), radius * 1.5f,
            [red.Light(.35f), red, red.Dark(.55f)], [0, .45f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shade };
        canvas.DrawCircle(middle, radius, paint);
        canvas.Save();
        canvas.RotateDegrees(turn, middle.X, middle.Y);
        paint.Shader = null;
        paint.Color = SKColors.White.Fade(.9f);
        paint.StrokeWidth = radius * .07f;
        paint.StrokeCap = SKStrokeCap.Round;
        for (var stitch = -7; stitch <= 7; stitch++)
        {
            var (x, y) = (middle.X + radius * .22f * (1 - stitch * stitch / 64f), middle.Y + stitch * radius * .125f);
            canvas.DrawLine(x - radius * .1f, y - radius * .03f, x - radius * .02f, y + radius * .03f, paint);
            canvas.DrawLine(x + radius * .03f, y + radius * .03f, x + radius * .11f, y - radius * .03f, paint);
        }
        canvas.Restore();
    }
}
