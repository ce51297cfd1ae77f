using System.IO.Compression;

namespace People.Clothes;

/// <summary>
/// How a shirt hangs from raised arms, from simulated cloth: folds run from armpits to the chest, sleeves slide to the shoulders, and the hem goes up.
/// All of it is beside what the bones make of a shirt.
/// </summary>
public static class RaisedCloth
{
    /// <summary>Place for the points of the shirt's body by row and column, below them those of a left sleeve.</summary>
    public const int Points = 32;

    private const int Channels = 4;

    private static readonly Lazy<(byte[] Slopes, byte[] Shifts)> all = new(Read);

    /// <summary>Slopes round the limb in red and up it in green, level at one half, and in blue how deep in a fold a place lies.</summary>
    public static byte[] Slopes() => all.Value.Slopes;

    /// <summary>
    /// How far each point moves, and beside that, from another <see cref="Points"/> columns on, where its cloth faces: both as
    /// its bones turn.
    /// </summary>
    public static byte[] Shifts() => all.Value.Shifts;

    private static (byte[] Slopes, byte[] Shifts) Read()
    {
        using var packed = new BrotliStream(typeof(RaisedCloth).Assembly.GetManifestResourceStream("raised.bin")!, CompressionMode.Decompress);
        return (Unpack(packed, Drape.Size * Drape.Size), Unpack(packed, 2 * Points * Points));
    }

    /// <summary>One colour after the other, each value as its difference from the last one.</summary>
    internal static byte[] Unpack(Stream packed, int count)
    {
        byte[] texels = new byte[count * Channels], plane = new byte[count];
        for (var channel = 0; channel < Channels - 1; channel++)
        {
            packed.ReadExactly(plane);
            byte value = 0;
            for (var i = 0; i < plane.Length; i++)
            {
                texels[i * Channels + channel] = value += plane[i];
            }
        }
        return texels;
    }
}
