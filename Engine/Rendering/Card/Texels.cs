using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Texels on their way to the card, outside the collector's memory: that would stay as large as it was when most of them
/// waited.
/// </summary>
internal sealed unsafe class Texels(int length) : IDisposable
{
    private byte* first = (byte*)NativeMemory.Alloc((nuint)length);

    public Texels(ReadOnlySpan<byte> texels)
        : this(texels.Length) => texels.CopyTo(Span);

    ~Texels() => Free();

    public Span<byte> Span => new(first, length);

    public void Dispose()
    {
        Free();
        Heap.CountFreed(length);
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.Free(first);
        first = null;
    }
}
