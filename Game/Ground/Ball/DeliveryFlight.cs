namespace Game;

/// <summary>A delivery as it leaves the hand, with the places and heights at which it will pass the batsman.</summary>
public sealed record DeliveryFlight
{
    // Metres.
    private const float Crease = 8.8f; // from the middle of the pitch
    private const float Stumps = 10;
    private const float LongestMeasured = 17.4f; // beyond this way a ball pitches at the batsman's feet

    /// <summary>Direction over the ground in degrees; 90 is straight down the pitch.</summary>
    public float Angle { get; private init; }

    /// <summary>Metres a second.</summary>
    public float Speed { get; private init; }

    /// <summary>Metres over the ground from the hand to the spot.</summary>
    public float Length { get; private init; }

    /// <summary>Degrees a second along the arc, up to the spot.</summary>
    public float Rate { get; private init; }

    /// <summary>How short the ball pitches: 0 at the batting crease, 1 at the middle of the pitch.</summary>
    public float Shortness { get; private init; }

    /// <summary>Share of the height that the ball keeps where it pitches; its bounce comes on top.</summary>
    public float HeightKept => .6f + .4f * Shortness;

    public float RateChange => RateChangeOf(Spot);

    /// <summary>As it leaves the hand.</summary>
    public BallFlight Flight => new(Angle, Speed, Length, Hand.Y, BallArc.Top, Rate);

    public Vector3 AtCrease { get; private init; }

    public Vector3 AtStumps { get; private init; }

    public float HeightAtCrease { get; private init; }

    public float HeightAtStumps { get; private init; }

    private Vector3 Hand { get; init; }

    private Vector3 Spot { get; init; }

    /// <summary>Height and length of the arc after the spot.</summary>
    private (float Height, float Length) Hop { get; init; }

    /// <param name="turn">Degrees by which the ball turns on the spot.</param>
    /// <param name="bounce">Share of its height that the pitch gives back.</param>
    public static DeliveryFlight Plan(Vector3 hand, Vector3 spot, float speed, float turn, float bounce)
    {
        var way = new Vector2(spot.X - hand.X, spot.Z - hand.Z);
        var flight = new DeliveryFlight
        {
            Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)),
            Speed = speed,
            Length = way.Length(),
            Rate = BallArc.RateFromTop(speed, way.Length()),
            Shortness = ShortnessOf(spot),
            Hand = hand,
            Spot = spot with { Y = 0 },
        };
        flight = flight with
        {
            Hop = (hand.Y * bounce * flight.HeightKept, BallArc.Length(speed, flight.Rate * flight.RateChange)),
        };
        var heading = float.DegreesToRadians(90 - flight.Angle - turn);
        var toCrease = (Crease - spot.Z) / MathF.Cos(heading);
        return flight with
        {
            AtCrease = new Vector3(spot.X + (Crease - spot.Z) * MathF.Tan(heading), 0, Crease),
            AtStumps = new Vector3(spot.X + (Stumps - spot.Z) * MathF.Tan(heading), 0, Stumps),
            HeightAtCrease = flight.HeightAfter(toCrease),
            HeightAtStumps = flight.HeightAfter(toCrease + Stumps - Crease),
        };
    }

    /// <summary>Where the ball is when it has gone so many metres over the ground from the hand.</summary>
    public Vector3 PlaceAfter(float metres)
    {
        var beyond = metres - Length;
        return beyond < 0
            ? Vector3.Lerp(Hand, Spot, metres / Length) with { Y = Hand.Y * MathF.Cos(MathF.PI / 2 * metres / Length) }
            : Spot + Vector3.Normalize(AtStumps - AtCrease) * beyond + new Vector3(0, HeightAfter(beyond), 0);
    }

    private float HeightAfter(float metres) =>
        Length > LongestMeasured ? .2f : Hop.Height * MathF.Sin(MathF.PI * metres / Hop.Length);

    public static float ShortnessOf(Vector3 spot) => (Crease - spot.Z) / Crease;

    /// <summary>By how much faster the arc runs after the ball has pitched.</summary>
    public static float RateChangeOf(Vector3 spot) => 1.2f - .5f * ShortnessOf(spot);

    /// <param name="steps">The chosen pace, 1 to 10.</param>
    public static float Pace(string bowlerType, int steps, bool slowerBall) =>
        (slowerBall ? 15 : bowlerType switch { "fast" => 20, "medium" => 18, _ => 16 }) + steps * .3f;
}
