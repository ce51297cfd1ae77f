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

    private static readonly WeakReference<ArrayPool<byte>> pool = new(null!);
    private static readonly WeakReference<ArrayPool<float>> heights = new(null!);

    public static ArrayPool<float> Heights => Find(heights, Texels);

    public static byte[] Rent()
    {
        var blank = Find(pool, Texels * 4).Rent(Texels * 4);
        Array.Clear(blank);
        return blank;
    }

    public static void Return(byte[] used) => Find(pool, Texels * 4).Return(used);

    /// <summary>Once everybody is painted the collector takes it all.</summary>
    private static ArrayPool<T> Find<T>(WeakReference<ArrayPool<T>> kept, int length)
    {
        lock (kept)
        {
            if (!kept.TryGetTarget(out var pool))
            {
                kept.SetTarget(pool = ArrayPool<T>.Create(length, MostKept));
            }
            return pool;
        }
    }
}
