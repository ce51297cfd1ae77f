using System.Numerics;

namespace Engine;

/// <summary>A rigid thing made of triangles.</summary>
/// <param name="build">Puts it together when it is needed; without a window it never is.</param>
public sealed class Model(Func<MeshBuilder> build) : Resource
{
    private readonly Lazy<MeshData> data = new(() => build().Finish());

    /// <summary>The middle of a ball that holds the whole model.</summary>
    internal Vector3 Middle => data.Value.Middle;

    internal float Radius => data.Value.Radius;

    internal override void Make() => _ = data.Value;

    private protected override int Upload(IGfx gfx) => gfx.MakeMesh(data.Value);
}
