using SkiaSharp;

namespace Engine;

/// <summary>A picture that is wrapped round models.</summary>
public sealed class Texture : Resource
{
    private readonly Lazy<ReadOnlyMemory<byte>[]> levels;

    /// <param name="levels">
    /// Rows of RGBA texels: the full size, then each half as large. With one level alone the others are made from it.
    /// </param>
    public Texture(int width, int height, params ReadOnlyMemory<byte>[] levels)
        : this(width, height, () => levels)
    {
    }

    /// <param name="paint">Gives the texels when they are needed; without a window they never are.</param>
    public Texture(int width, int height, Func<byte[]> paint)
        : this(width, height, () => [paint()])
    {
    }

    private Texture(int width, int height, Func<ReadOnlyMemory<byte>[]> levels) =>
        (Width, Height, this.levels) = (width, height, new(levels));

    public int Width { get; }

    public int Height { get; }

    /// <summary>Goes on beyond its edges instead of keeping their colour.</summary>
    public bool Repeats { get; init; }

    /// <summary>A picture from a file or from the player.</summary>
    public static Texture Of(SKImage picture) => new(picture.Width, picture.Height, () =>
    {
        using var texels = SKBitmap.FromImage(picture);
        using var copy = texels.Copy(SKColorType.Rgba8888);
        return copy.GetPixelSpan().ToArray();
    });

    internal override void Make() => _ = levels.Value;

    private protected override int Upload(IGfx gfx) => gfx.MakeTexture(Width, Height, levels.Value, Repeats);
}
