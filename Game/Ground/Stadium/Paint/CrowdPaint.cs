using SkiaSharp;

namespace Game;

/// <summary>
/// Paints spectators for <see cref="CrowdView"/>: eight pairs side by side, each in eight poses from top to bottom: sitting,
/// clapping in two moments, rising, and four moments of cheering. Light falls on them from the left; the view mirrors them.
/// </summary>
public static partial class CrowdPaint
{
    /// <summary>Textures with different people.</summary>
    public const int Strips = 3;

    private const int Cells = 8;
    private const int CellWidth = 96;
    private const int CellHeight = 160;

    /// <summary>What a cell shows, in metres. Stands show it down to 1.5 m, below which nobody sees legs there.</summary>
    private const float Width = 1.06f, Height = 1.875f;

    private static readonly Vector3 skin = Vector3.UnitY;
    private static readonly Vector3[] clothes = [Vector3.UnitX, Vector3.UnitZ];

    public static Texture Texture(int strip) => new(Cells * CellWidth, Cells * CellHeight, () => Paint(strip)) { Repeats = true };

    private static byte[] Paint(int strip)
    {
        var info = new SKImageInfo(Cells * CellWidth, Cells * CellHeight, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        for (var column = 0; column < Cells; column++)
        {
            for (var pose = 0; pose < Cells; pose++)
            {
                surface.Canvas.Save();
                surface.Canvas.Translate(column * CellWidth, pose * CellHeight);
                surface.Canvas.ClipRect(new SKRect(1, 1, CellWidth - 1, CellHeight));
                surface.Canvas.Scale(CellWidth / Width, CellHeight / Height);
                for (var side = 0; side < 2; side++)
                {
                    new Spectator(surface.Canvas, strip, column, side, pose).Draw();
                }
                Shade(surface.Canvas, pose < 3 ? 1.0f : 1.1f);
                surface.Canvas.Restore();
            }
        }
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>Less light reaches down between the rows.</summary>
    private static void Shade(SKCanvas canvas, float from)
    {
        using var paint = new SKPaint { BlendMode = SKBlendMode.SrcATop };
        paint.Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, from), new SKPoint(0, from + .55f), [SKColors.Transparent, new SKColor(0, 0, 0, 105)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, Width, Height, paint);
    }
}
