using System.Buffers;

namespace People.Paint;

/// <summary>
/// Large pieces of memory on which one person after the other is painted. The collector would let each lie about for
/// minutes; the pool that all share keeps one for every thread.
/// </summary>
internal static class Canvas
{
    public const int Texels = AtlasLayout.Size * AtlasLayout.Size;

    private const int MostKept = 2;

    private static readonly ArrayPool<byte> pool = ArrayPool<byte>.Create(Texels * 4, MostKept);

    public static ArrayPool<float> Heights { get; } = ArrayPool<float>.Create(Texels, MostKept);

    public static byte[] Rent()
    {
        byte[] blank = pool.Rent(Texels * 4);
        Array.Clear(blank);
        return blank;
    }

    public static void Return(byte[] used) => pool.Return(used);
}
