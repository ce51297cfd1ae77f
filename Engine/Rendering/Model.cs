using System.Numerics;

namespace Engine;

/// <summary>A rigid thing made of triangles.</summary>
public sealed class Model : Resource
{
    private MeshData? data;

    public Model(MeshBuilder mesh)
    {
        data = mesh.Finish();
        (Middle, Radius) = mesh.Bounds();
    }

    /// <summary>The middle of a ball that holds the whole model.</summary>
    internal Vector3 Middle { get; }

    internal float Radius { get; }

    private protected override int Upload(IGfx gfx)
    {
        var given = data ?? throw new InvalidOperationException("The model went away with a window that is closed.");
        data = null;
        return gfx.MakeMesh(given);
    }
}
