using System.Numerics;

namespace Engine;

/// <summary>A rigid thing made of triangles.</summary>
public sealed class Model : Resource
{
    private readonly Lazy<(Vector3 Middle, float Radius)> bounds;
    private Lazy<MeshBuilder>? mesh;

    /// <param name="build">Puts it together when it is needed; without a window it never is.</param>
    public Model(Func<MeshBuilder> build)
    {
        var made = new Lazy<MeshBuilder>(build);
        mesh = made;
        bounds = new(() => made.Value.Bounds());
    }

    /// <summary>The middle of a ball that holds the whole model.</summary>
    internal Vector3 Middle => bounds.Value.Middle;

    internal float Radius => bounds.Value.Radius;

    internal override void Make() => _ = bounds.Value;

    private protected override int Upload(IGfx gfx)
    {
        var given = mesh ?? throw new InvalidOperationException("The model went away with a window that is closed.");
        mesh = null;
        return gfx.MakeMesh(given.Value.Finish());
    }
}
