using SkiaSharp;

namespace Game;

/// <summary>Paints what stands on boards, banners and screens.</summary>
public static class BoardPaint
{
    /// <summary>A row of boards, the first firm on the left.</summary>
    /// <param name="first">Boards elsewhere begin with another firm.</param>
    public static Texture Boards(Sponsor[] sponsors, int first) =>
        Picture(512 * sponsors.Length, 64, canvas =>
        {
            for (var i = 0; i < sponsors.Length; i++)
            {
                var sponsor = sponsors[(i + first) % sponsors.Length];
                var board = SKRect.Create(i * 512, 0, 512, 64);
                using var paint = new SKPaint { Color = sponsor.Ground };
                canvas.DrawRect(board, paint);
                Write(canvas, sponsor.Name, board, 50, sponsor.Letters);
            }
        });

    /// <summary>Two lines, as they hang from the stands or fill a screen.</summary>
    public static Texture Banner(string large, string small, SKColor ground, SKColor letters) => Picture(512, 256, canvas =>
    {
        canvas.Clear(ground);
        using var seam = new SKPaint { Color = letters, StrokeWidth = 5, PathEffect = SKPathEffect.CreateDash([16, 9], 0) };
        canvas.DrawLine(40, 176, 472, 176, seam);
        Write(canvas, large, SKRect.Create(0, 36, 512, 124), 112, letters);
        Write(canvas, small, SKRect.Create(0, 188, 512, 46), 36, letters);
    });

    private static Texture Picture(int width, int height, Action<SKCanvas> draw) => new(width, height, () =>
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    })
    { Repeats = true };

    /// <summary>Centres a line, smaller where it would not fit. Its font is not shared with the interface: this runs on any thread.</summary>
    private static void Write(SKCanvas canvas, string text, SKRect room, float size, SKColor colour)
    {
        using var font = new SKFont(TextStyle.Title.Face, size);
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        font.Size = MathF.Min(size, size * room.Width * .9f / font.MeasureText(text));
        canvas.DrawText(text, room.MidX, room.MidY + font.Metrics.CapHeight / 2, SKTextAlign.Center, font, paint);
    }
}
