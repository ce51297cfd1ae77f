using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What a target has room for.</summary>
internal enum Kept
{
    /// <summary>The target's depths can be read too.</summary>
    ColourAndDepths,

    /// <summary>Nothing in it hides anything else.</summary>
    Colour,

    /// <summary>The same, and smaller sizes of it: see <see cref="IGfx.Soften"/>.</summary>
    SoftColour,

    Depths,
}

/// <summary>A picture to draw into, or only its depths.</summary>
internal sealed class Target(int width, int height, Kept kept = Kept.ColourAndDepths) : Resource
{
    /// <summary>How much of each side is in use, counted from the lower left corner.</summary>
    public float Share { get; private set; } = 1;

    /// <summary>Of the part in use.</summary>
    public int Width => (int)(width * Share);

    public int Height => (int)(height * Share);

    /// <summary>The part in use for shaders that read between texels: its size, and the middle of its last texel.</summary>
    public Vector4 Part => new Vector4(Width, Height, Width - .5f, Height - .5f) / new Vector4(width, height, width, height);

    /// <summary>Keeps a target as long as it has the size that is asked for: to make room for another one takes longer than a picture may.</summary>
    public static Target Fit(ref Target? target, int width, int height, Kept kept = Kept.ColourAndDepths, float share = 1)
    {
        if (target?.HasRoomFor(width, height) != true)
        {
            target?.Leave();
            target = new Target(width, height, kept);
        }
        target.Share = share;
        return target;
    }

    /// <summary>Keeps a target for colours beside this one that is so many times smaller, and uses as much of it.</summary>
    public Target FitBeside(ref Target? target, int times = 1) => Fit(ref target, width / times, height / times, Kept.Colour, Share);

    /// <summary>Draws into the part in use from now on.</summary>
    public void Begin(IGfx gfx) => gfx.Begin(On(gfx), Width, Height);

    private bool HasRoomFor(int wide, int high) => (wide, high) == (width, height);

    private protected override int Upload(IGfx gfx) => gfx.MakeTarget(width, height, kept);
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
