namespace Game;

/// <summary>
/// How a batsman walks to the pitch or leaves it: he is seen under roofs and sky, and then the camera goes before him and shows
/// him down to his hips, above the card with his record.
/// </summary>
/// <param name="Place">Where he starts.</param>
/// <param name="Pace">Metres a second that the scene moves him; 0 where he walks by himself.</param>
/// <param name="Aside">Degrees beside his way at which the camera goes.</param>
/// <param name="Height">Metres at which it does.</param>
public sealed record Walk(Vector3 Place, float Pace, float Aside, float Height)
{
    /// <summary>Units of the scene's clock.</summary>
    public const float Length = 1.5f;

    /// <summary>Metres from him to the camera, which he comes closer to.</summary>
    private const float Away = 15, ComesNearer = 3;

    /// <summary>What it shows from top to bottom where he is at first, and how high the middle of that is.</summary>
    private const float Picture = 1.6f, Middle = 1.27f;

    /// <summary>Metres that a walk takes him.</summary>
    private const float Far = 7;

    /// <summary>The share of the scene for which he is seen with the ground.</summary>
    private const float WithTheGround = .45f;

    /// <summary>The way that he goes.</summary>
    public float Yaw { get; init; } = 270;

    private Vector3 Ahead => GroundPlan.Direction(90 - Yaw);

    /// <summary>Nobody stands where he and the camera go.</summary>
    public void ClearTheWay(GroundPlay ground)
    {
        for (var part = 0f; part <= 1; part += .25f)
        {
            var man = Place + Ahead * Far * part;
            ground.Formations.ClearSight(part < WithTheGround ? Wide(man).Place : EyeBefore(man, part), man);
        }
    }

    /// <param name="part">The share of the scene that is over.</param>
    public void Film(Camera camera, Vector3 man, float part)
    {
        if (part < WithTheGround)
        {
            Wide(man).Take(camera);
            return;
        }
        camera.FieldOfView = LongLens.View(Picture, Away);
        camera.Owner.Position = EyeBefore(man, part);
        camera.Owner.LookAt(man + Vector3.UnitY * Middle);
    }

    /// <summary>Who leaves is seen from behind, with his name and the stands that he goes to.</summary>
    private Shot Wide(Vector3 man) =>
        WideLens.Below(man, 90 - Yaw + MathF.CopySign(Vector3.Dot(Ahead, Place) > 0 ? 180 - WideLens.TowardsAMast : WideLens.TowardsAMast, Aside));

    private Vector3 EyeBefore(Vector3 man, float part) =>
        man with { Y = Height } + GroundPlan.Direction(90 - Yaw + Aside) * (Away - ComesNearer * part);
}
