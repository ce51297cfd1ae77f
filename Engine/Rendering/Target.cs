using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A picture to draw into, or only its depths.</summary>
internal sealed class Target(int width, int height, bool depthOnly) : Resource
{
    public int Width => width;

    public int Height => height;

    /// <summary>Keeps a target as long as it has the size that is asked for.</summary>
    public static Target Fit(ref Target? target, int width, int height, bool depthOnly)
    {
        if (target is null || target.Width != width || target.Height != height)
        {
            target?.Leave();
            target = new Target(width, height, depthOnly);
        }
        return target;
    }

    private protected override int Upload(IGfx gfx) => gfx.MakeTarget(width, height, depthOnly);
}

/// <summary>One triangle over the whole picture: along a seam between two, everything would be drawn twice.</summary>
internal sealed class FullScreen : Resource
{
    private protected override int Upload(IGfx gfx)
    {
        ReadOnlySpan<float> corners = [-1, -1, 3, -1, -1, 3];
        return gfx.MakeMesh(new MeshData(
            MemoryMarshal.AsBytes(corners).ToArray(), [new VertexPart(2, NumberKind.Float)], new ushort[] { 0, 1, 2 }));
    }
}
