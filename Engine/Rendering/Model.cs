namespace Engine;

/// <summary>A rigid thing made of triangles.</summary>
/// <param name="skin">Wrapped round it; without one it has only the colours of its corners.</param>
public sealed class Model(MeshBuilder mesh, Texture? skin = null) : Resource
{
    private MeshData? data = mesh.Finish();

    public Texture? Skin { get; } = skin;

    private protected override int Upload(IGfx gfx)
    {
        var given = data ?? throw new InvalidOperationException("The model went away with a window that is closed.");
        data = null;
        return gfx.MakeMesh(given);
    }
}
