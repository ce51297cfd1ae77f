/*
 * Fills a grid of equal cells with a plain wall and a rectangle for the window, and copies the
 * pixels out before the surface is freed.
 */
using SkiaSharp;

namespace Game;

/// <summary>Paints one storey of a house with one window; at night some are lit.</summary>
public static class FacadePaint
{
    private const int Cell = 32;
    /// <summary>Windows on each side of the texture.</summary>
    public const int Cells = 8;

    /// <summary>
    /// Just the exact word "Night" gives the dark version; any other text gives day.
    /// </summary>
    public static Texture Texture(string time) => new(Cell * Cells, Cell * Cells, () => Paint(time == "Night")) { Repeats = true };

    private static byte[] Paint(bool isNight)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Cell * Cells, Cell * Cells, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var paint = new SKPaint();
        surface.Canvas.Clear(isNight ? new SKColor(46, 48, 58) : new SKColor(250, 250, 250));
        for (var row = 0; row < Cells; row++)
        {
            for (var column = 0; column < Cells; column++)
            {
                // The choice hangs on the cell's place alone, so about 38 % are lit and the same
                // ones on each painting.
                var isLit = isNight && Noise.Random(column, row, 3) < .38f;
                paint.Color = isLit ? new SKColor(255, 214, 140) : isNight ? new SKColor(24, 27, 38) : new SKColor(104, 124, 146);
                surface.Canvas.DrawRect(column * Cell + 8, row * Cell + 8, 16, 17, paint);
            }
        }
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }
}
