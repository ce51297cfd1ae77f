using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a target has room for.</summary>
internal enum Kept
{
    /// <summary>Its depths can be read too.</summary>
    ColourAndDepths,

    /// <summary>Nothing in it hides anything else.</summary>
    Colour,

    Depths,
}

/// <summary>A picture to draw into, or only its depths.</summary>
internal sealed class Target(int width, int height, Kept kept = Kept.ColourAndDepths) : Resource
{
    public int Width => width;

    public int Height => height;

    /// <summary>Keeps a target as long as it has the size that is asked for.</summary>
    public static Target Fit(ref Target? target, int width, int height, Kept kept = Kept.ColourAndDepths)
    {
        if (target is null || target.Width != width || target.Height != height)
        {
            target?.Leave();
            target = new Target(width, height, kept);
        }
        return target;
    }

    private protected override int Upload(IGfx gfx) => gfx.MakeTarget(width, height, kept);
}

/// <summary>One triangle over the whole picture: along a seam between two, everything would be drawn twice.</summary>
internal sealed class FullScreen : Resource
{
    /// <summary>Where it begins and how far it reaches, to fill only what lies above a height of the picture, from -1 to 1.</summary>
    public static Vector2 Above(float height) => new(height, (1 - height) / 2);

    /// <summary>The same for all that lies below.</summary>
    public static Vector2 Below(float height) => new(height, (-1 - height) / 2);

    private protected override int Upload(IGfx gfx)
    {
        ReadOnlySpan<float> corners = [-1, -1, 3, -1, -1, 3];
        return gfx.MakeMesh(new MeshData(
            MemoryMarshal.AsBytes(corners).ToArray(), [new VertexPart(2, NumberKind.Float)], new ushort[] { 0, 1, 2 }));
    }
}
