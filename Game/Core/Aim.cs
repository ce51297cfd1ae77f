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
}
