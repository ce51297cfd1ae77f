using System.Numerics;

namespace Engine;

/// <summary>A rigid thing made of triangles.</summary>
/// <param name="build">Puts it together when it is needed; without a window it never is.</param>
public sealed class Model(Func<MeshBuilder> build) : Resource
{
    private readonly Lock making = new();
    private MeshData? data;
    private (Vector3 Middle, float Radius)? ball;

    /// <summary>The middle of a ball that holds the whole model.</summary>
    internal Vector3 Middle => Ball.Middle;

    internal float Radius => Ball.Radius;

    private (Vector3 Middle, float Radius) Ball
    {
        get
        {
            lock (making)
            {
                return ball ?? (Data().Middle, Data().Radius);
            }
        }
    }

    internal override void Make() => _ = Data();

    /// <summary>The card has its own copy: another window has the model built again.</summary>
    private protected override int Upload(IGfx gfx)
    {
        var number = gfx.MakeMesh(Data());
        data = null;
        return number;
    }

    private MeshData Data()
    {
        lock (making)
        {
            data ??= build().Finish();
            ball = (data.Middle, data.Radius);
            return data;
        }
    }
}
