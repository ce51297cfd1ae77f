using SkiaSharp;

namespace Game;

/// <summary>
/// Pictures of spectators for <see cref="CrowdView"/>: two dozen pairs side by side, each in eight poses from top to bottom:
/// sitting, clapping in two moments, standing, and four moments of cheering. Light falls on them from the left; the view
/// mirrors them.
/// </summary>
public static class CrowdPictures
{
    /// <summary>One picture for those in the stands, and one for those who sit on grass.</summary>
    public const int Strips = 2, Stands = 0, Lawn = 1;

    public const int Pairs = 24, Poses = 8, CellWidth = 78, CellHeight = 132;

    /// <summary>What a cell shows, in metres.</summary>
    public const float Width = 1.16f, Height = 2.1f;

    public static Texture Texture(int strip) => new(Pairs * CellWidth, Poses * CellHeight, () =>
    {
        var info = new SKImageInfo(Pairs * CellWidth, Poses * CellHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var picture = Assets.Read<SKImage>($"Crowd/{strip}")!;
        using var map = new SKBitmap(info);
        picture.ReadPixels(info, map.GetPixels());
        return map.GetPixelSpan().ToArray();
    })
    { Repeats = true };
}
