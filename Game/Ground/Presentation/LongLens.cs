namespace Game;

/// <summary>Television films from afar: people keep their proportions, and what is behind them melts.</summary>
public static class LongLens
{
    /// <summary>Metres from the middle of the ground up to which a camera may stand.</summary>
    public const float InsideTheBoards = 67;

    /// <summary>So many metres from a place, or as far as the boards allow.</summary>
    /// <param name="way">Along the ground, one metre long.</param>
    public static Vector3 Behind(Vector3 place, Vector3 way, float metres)
    {
        var (along, away) = (Vector3.Dot(place, way), GroundPlan.FromCentre(place));
        var toTheBoards = -along + MathF.Sqrt(MathF.Max(0, along * along - away * away + InsideTheBoards * InsideTheBoards));
        return place + way * MathF.Min(metres, toTheBoards);
    }

    /// <summary>Degrees of a picture that shows so many metres from top to bottom, so far away.</summary>
    public static float View(float metres, float away) => 2 * MathF.Atan(metres / 2 / away) * GroundPlay.RAD2DEG;
}
