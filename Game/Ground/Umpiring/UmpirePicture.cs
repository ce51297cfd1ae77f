namespace Game;

/// <summary>A way to film an umpire who signals: he stands left of the middle, and the banner beside him.</summary>
/// <param name="Aside">Degrees by which the camera stands to his right, seen from where he looks.</param>
/// <param name="Height">Metres at which it begins.</param>
/// <param name="Middle">Metres from the grass up to the middle of the picture.</param>
/// <param name="Metres">What the picture shows from top to bottom.</param>
public readonly record struct UmpirePicture(float Aside, float Height, float Away, float Middle, float Metres)
{
    /// <summary>How far beside him it looks, as a share of its height.</summary>
    private const float BesideHim = .24f;

    /// <summary>Width over height of a window in which he, the board behind him and the banner have room; a narrower one shows more above and below.</summary>
    private const float Roomy = 16 / 9f;

    // Metres a second.
    private const float PaceTowardsHim = .4f;
    private const float PaceUpwards = .05f;

    /// <summary>
    /// Through a long lens, before which the stands melt. From the thighs up, with room for raised arms: from ahead, from low
    /// down, and from the side.
    /// </summary>
    public static readonly UmpirePicture[] All = [new(16, 1.3f, 16, 1.48f, 2), new(-28, .9f, 18, 1.43f, 2.08f), new(-42, 1.4f, 16, 1.48f, 2)];

    /// <param name="yaw">The way that he looks, in degrees.</param>
    /// <param name="shape">The window's width over its height.</param>
    public (Shot Shot, Vector3 Moves) Of(Vector3 umpire, float yaw, float shape)
    {
        var way = GroundPlan.Direction(90 - yaw - Aside);
        var (eye, right) = (umpire + way * Away + Vector3.UnitY * Height, new Vector3(-way.Z, 0, way.X));
        var ahead = umpire + right * (Metres * BesideHim) + Vector3.UnitY * Middle - eye;
        var angles = new Vector3(-MathF.Asin(ahead.Y / ahead.Length()), MathF.Atan2(ahead.X, ahead.Z), 0) / GroundPlay.DEG2RAD;
        return (new(eye, angles, LongLens.View(Metres * MathF.Max(1, Roomy / shape), Away)), Vector3.UnitY * PaceUpwards - way * PaceTowardsHim);
    }
}
