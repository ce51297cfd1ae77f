using System.Numerics;

namespace Engine;

/// <summary>Where something stands in the world at the end of a step.</summary>
internal readonly record struct Stance(Vector3 Place, Quaternion Turn, float Size)
{
    private const float Jump = 1;
    private static readonly float sharpTurn = MathF.Cos(20 * MathF.PI / 360);

    public static Stance Of(SceneObject thing) => new(thing.Position, thing.FullTurn, thing.Placing.Y.AsVector3().Length());

    /// <summary>True where no picture may show anything in between.</summary>
    public bool IsFarFrom(Stance other) => Vector3.DistanceSquared(Place, other.Place) > Jump * Jump;

    /// <summary>True where no picture may show a turn in between.</summary>
    public bool TurnsSharply(Stance other) => MathF.Abs(Quaternion.Dot(Turn, other.Turn)) < sharpTurn;

    public static Stance Between(Stance from, Stance to, float share) => new(
        Vector3.Lerp(from.Place, to.Place, share), Quaternion.Lerp(from.Turn, to.Turn, share), to.Size);

    public Matrix4x4 ToMatrix()
    {
        var matrix = Matrix4x4.CreateScale(Size) * Matrix4x4.CreateFromQuaternion(Turn);
        matrix.Translation = Place;
        return matrix;
    }
}
