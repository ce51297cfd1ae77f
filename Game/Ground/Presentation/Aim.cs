namespace Game;

/// <summary>Directions as pitch and yaw in degrees.</summary>
public static class Aim
{
    private const float Degree = MathF.PI / 180;

    /// <summary>The angles at which an object at one place looks at another.</summary>
    public static Vector3 Angles(Vector3 from, Vector3 to)
    {
        var way = to - from;
        var flat = MathF.Sqrt(way.X * way.X + way.Z * way.Z);
        return new Vector3(MathF.Atan2(-way.Y, flat) / Degree, MathF.Atan2(way.X, way.Z) / Degree, 0);
    }

    public static void LookAt(this SceneObject thing, Vector3 place) => thing.Angles = Angles(thing.Position, place);

    /// <summary>Turns a part of the way from one direction to another, the shorter way round.</summary>
    public static Vector3 Between(Vector3 from, Vector3 to, float part)
    {
        part = Math.Clamp(part, 0, 1);
        return new Vector3(Turn(from.X, to.X), Turn(from.Y, to.Y), Turn(from.Z, to.Z));

        float Turn(float one, float other) => one + MathF.IEEERemainder(other - one, 360) * part;
    }
}
