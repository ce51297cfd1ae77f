namespace Engine;

/// <summary>A picture that is wrapped round models. Its data is let go once the graphics card has it.</summary>
public sealed class Texture : Resource
{
    private ReadOnlyMemory<byte>[]? levels;

    /// <param name="levels">
    /// Rows of RGBA texels: the full size, then each half as large. With one level alone the others are made from it.
    /// </param>
    public Texture(int width, int height, params ReadOnlyMemory<byte>[] levels) =>
        (Width, Height, this.levels) = (width, height, levels);

    public int Width { get; }

    public int Height { get; }

    /// <summary>Goes on beyond its edges instead of keeping their colour.</summary>
    public bool Repeats { get; init; }

    private protected override int Upload(IGfx gfx)
    {
        var given = levels ?? throw new InvalidOperationException("The texture went away with a window that is closed.");
        levels = null;
        return gfx.MakeTexture(Width, Height, given, Repeats);
    }
}
