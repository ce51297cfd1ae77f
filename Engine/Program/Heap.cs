using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps small what the C library takes from the system, and gives back what nobody uses any more.</summary>
internal static partial class Heap
{
    private const int MostArenas = -8, OwnPlaceFrom = -3, MostKept = -1;

    /// <summary>
    /// So much may lie freed before it is given back: the next texture is there forty times as quickly in memory that is still ours.
    /// While play is seen it may be more, because whoever asks for memory meanwhile has to wait, which makes a picture late.
    /// </summary>
    private const int MostFreed = 32 << 20, MostFreedInPlay = 128 << 20;

    private static long freed;

    /// <summary>
    /// To be called before the driver starts its threads. Each would get a heap of its own, and what one of them frees
    /// the others can't use: memory would grow with every ground. What is as large as a texture gets a place of its own,
    /// which goes back to the system as soon as it is free. What each picture needs anew is kept until
    /// <see cref="GiveBack"/>: to ask the system for it every time can take longer than the picture.
    /// </summary>
    public static void Share() => Ask(() => mallopt(MostArenas, 2) & mallopt(OwnPlaceFrom, 1 << 20) & mallopt(MostKept, 1 << 25));

    /// <summary>
    /// Takes a moment, for which a change of scenes has time. Without a graphics card its textures lie in the memory of
    /// the C library too, and that of Linux keeps what was freed.
    /// </summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Ask(() => malloc_trim(0));
    }

    public static void CountFreed(long bytes) => Interlocked.Add(ref freed, bytes);

    /// <summary>Gives back what was freed once it is much.</summary>
    /// <param name="isPlaySeen">No page hides it or puts it out of focus.</param>
    public static void Tidy(bool isPlaySeen)
    {
        if (Interlocked.Read(ref freed) > (isPlaySeen ? MostFreedInPlay : MostFreed))
        {
            Interlocked.Exchange(ref freed, 0);
            Task.Run(static () => Ask(static () => malloc_trim(0)));
        }
    }

    private static void Ask(Func<int> library)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        try
        {
            _ = library();
        }
        catch (Exception problem) when (problem is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another C library.
        }
    }

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nint kept);

    [LibraryImport("libc.so.6")]
    private static partial int mallopt(int setting, int value);
}
