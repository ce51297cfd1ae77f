using System.IO.Compression;

namespace People.Clothes;

/// <summary>
/// The smaller folds of worn clothes, from simulated cloth that is a little too large for the body below it: they run from the armpits to the
/// hem, and lie on each other round knees and shoes.
/// </summary>
public static class WornFolds
{
    /// <summary>So many in a team have others.</summary>
    public const int Kinds = 2;

    private static readonly Lazy<byte[][]> all = new(Read);

    /// <summary>As <see cref="RaisedCloth"/> keeps its own.</summary>
    public static byte[] Slopes(int kind) => all.Value[kind];

    public static int KindOf(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        return (look.ShirtNumber ?? 0) / 2 % Kinds; // each kind with odd and even numbers, whose wide folds mirror each other
    }

    private static byte[][] Read()
    {
        using var packed = new BrotliStream(typeof(WornFolds).Assembly.GetManifestResourceStream("worn.bin")!, CompressionMode.Decompress);
        return [.. Enumerable.Range(0, Kinds).Select(_ => RaisedCloth.Unpack(packed, Drape.Size * Drape.Size))];
    }
}
