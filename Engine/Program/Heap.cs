using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Gives back to the system what nobody uses any more.</summary>
internal static partial class Heap
{
    /// <summary>
    /// Takes a moment, for which a change of scenes has time. Without a graphics card its textures lie in the memory of
    /// the C library too, and that of Linux keeps what was freed.
    /// </summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux())
        {
            return;
        }
        try
        {
            _ = malloc_trim(0);
        }
        catch (Exception problem) when (problem is EntryPointNotFoundException or DllNotFoundException)
        {
            // Another C library.
        }
    }

    [LibraryImport("libc.so.6")]
    private static partial int malloc_trim(nint kept);
}
