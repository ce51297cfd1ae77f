using SkiaSharp;

namespace Game;

/// <summary>
/// Pictures of spectators for <see cref="CrowdView"/>: two dozen pairs side by side, each in eight poses from top to bottom:
/// sitting, clapping in two moments, standing, and four moments of cheering. Light falls on them from the left; the view
/// mirrors them.
/// </summary>
public static class CrowdPictures
{
    // One picture for those in the stands, and one for those who sit on grass.
    public const int Strips = 2;
    public const int Stands = 0;
    public const int Lawn = 1;

    public const int Pairs = 24;
    public const int Poses = 8;

    // Pixels.
    public const int CellWidth = 78;
    public const int CellHeight = 132;

    /// <summary>One pair of so many eats, talks or films: it moves slowly. The shader counts on it.</summary>
    public const int CalmOnes = 3;

    // Metres that a cell shows.
    public const float Width = 1.16f;
    public const float Height = 2.1f;

    /// <summary>How many times finer they are where a picture may cost what it likes.</summary>
    public const int Finest = 2;

    private const string Fine = "-fine";

    public static bool AreCalm(int pair) => pair % CalmOnes == 0;

    /// <summary>The name of a picture for the chosen level of graphics.</summary>
    public static string NameNow(int strip) => NameOf(strip, GraphicsController.Chosen.HasFineSurroundings ? Finest : 1);

    public static string NameOf(int strip, int fineness) => strip + (fineness > 1 ? Fine : "");

    public static Texture Texture(string name)
    {
        var fineness = name.EndsWith(Fine, StringComparison.Ordinal) ? Finest : 1;
        var info = new SKImageInfo(Pairs * CellWidth * fineness, Poses * CellHeight * fineness, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return new(info.Width, info.Height, () =>
        {
            using var picture = Assets.Read<SKImage>($"Crowd/{name}")!;
            using var map = new SKBitmap(info);
            picture.ReadPixels(info, map.GetPixels());
            return map.GetPixelSpan().ToArray();
        })
        { Repeats = true };
    }
}
