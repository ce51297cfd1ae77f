namespace Game;

/// <summary>The hit ball's way, as the fielders read it.</summary>
public readonly record struct HitBall
{
    private const float SecondsOfFrame = .0333f;
    private const float SpeedKept = .95f; // as a share, after a bounce

    public HitBall() { }

    /// <summary>Where it left the bat.</summary>
    public Vector3 Origin { get; init; }

    public float Bearing { get; init; }

    /// <summary>Metres a second over the ground.</summary>
    public float Speed { get; init; }

    /// <summary>Height of the present arc's top.</summary>
    public float ArcHeight { get; init; }

    /// <summary>Degrees of the arc a second: 180 from one landing to the next.</summary>
    public float PhaseRate { get; init; }

    public float FirstBounce { get; init; }

    /// <summary>From the bat to the next landing.</summary>
    public float NextBounce { get; init; }

    public int Bounces { get; init; }

    /// <summary>How much faster each hop is over than the one before.</summary>
    public float RateFactor { get; init; } = 1.7f;

    public Vector3 At(float distance) => Origin with { Y = 0 } + GroundPlan.Direction(Bearing) * distance;

    /// <summary>How far from the bat a place is.</summary>
    public float DistanceOf(Vector3 place) => GroundPlan.Distance(Origin, place);

    /// <summary>How far it gets within some frames of a clip.</summary>
    public float Travel(float frames) => frames * SecondsOfFrame * Speed;

    /// <summary>Its height over a place, or some metres beyond.</summary>
    public float HeightAt(Vector3 place, float beyond = 0)
    {
        if (Bounces > 3 || PhaseRate <= 0 || Speed <= 0)
        {
            return 0;
        }
        var distance = DistanceOf(place) + beyond;
        if (distance < NextBounce)
        {
            return Height(ArcHeight, NextBounce - distance, 180 / PhaseRate * Speed);
        }
        var hop = ArcHeight * FieldBounce.HeightKept;
        var rate = PhaseRate * RateFactor * (hop > FieldBounce.HighestHop ? RateFactor : 1);
        return Height(Math.Min(hop, FieldBounce.HighestHop), distance - NextBounce, SpeedKept * Speed * 180 / rate);
    }

    /// <summary>Height at some distance from an arc's end.</summary>
    private static float Height(float top, float distance, float length) =>
        Math.Max(0, top * MathF.Sin(MathF.PI * distance / length));
}
