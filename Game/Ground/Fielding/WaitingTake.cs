namespace Game;

/// <summary>The ball as it comes to a fielder who waits for it.</summary>
public sealed record WaitingTake
{
    private const float HighestTake = 2.8f;

    /// <summary>The ball's height at his place.</summary>
    public required float Height { get; init; }

    /// <summary>Its height a long step beyond him.</summary>
    public float HeightBeyond { get; init; }

    /// <summary>His own size; 1 is a man of common height.</summary>
    public float Size { get; init; } = 1;

    /// <summary>His distance from the middle of the ground.</summary>
    public float FromCentre { get; init; }

    /// <summary>Distance to the next fielder who goes for the ball.</summary>
    public float Company { get; init; } = float.PositiveInfinity;

    public float Speed { get; init; }

    public int Bounces { get; init; }

    public float ArcHeight { get; init; }

    /// <summary>The ball comes on his right.</summary>
    public bool Right { get; init; }

    /// <summary>He ran after the ball.</summary>
    public bool Chased { get; init; }

    public bool IsBowler { get; init; }

    public bool BatsmenRun { get; init; }

    public bool TopEdge { get; init; }

    /// <summary>A catch now would be out, and there is time for two hands at the rope.</summary>
    public bool RopeCatchAllowed { get; init; }

    private bool HighOnTheFull => Bounces == 0 && ArcHeight > 4 && FromCentre > 25;

    /// <summary>The clip; none if the ball is out of reach.</summary>
    public Take? Choose() => Height < .3f ? Low() : Upright(Height / Size);

    private Take? Upright(float height) => height switch
    {
        < .8f => Take.OneOf(11, 12),
        < 1 => new Take(21),
        < 1.3f => new Take(22),
        < 1.7f => AtTheChest(height),
        >= 2.3f and <= HighestTake when Bounces == 0 && FromCentre is >= 63.5f and <= 65.8f && RopeCatchAllowed => new Take(305),
        < 1.9f => new Take(82, Mirror: Right),
        < 2 => new Take(41),
        < 2.4f => Take.OneOf(42, 43, 401),
        <= HighestTake => new Take(44),
        _ => null,
    };

    private Take AtTheChest(float height) => height switch
    {
        _ when TopEdge => Take.OneOf(37, 85),
        < 1.4f => new Take(34),
        < 1.5f => new Take(31),
        _ => HighOnTheFull && HeightBeyond > Size && HeightBeyond < 1.8f * Size ? new Take(35) : new Take(33),
    };

    private Take Low()
    {
        if (Chased && Company >= 7 && FromCentre > 30)
        {
            return new Take(Speed > 2 && Bounces > 3 ? 2 : 1);
        }
        if (FromCentre < 25 && Bounces > 2 && Company >= 10)
        {
            return BatsmenRun ? Take.OneOf(4, 5) : Take.OneOf(6, 7, 8);
        }
        if (HighOnTheFull && HeightBeyond is > 1 and < 1.8f)
        {
            return new Take(35);
        }
        return Bounces == 0 ? new Take(1) : IsBowler ? Take.OneOf(1, 108, 108) : Take.OneOf(1, 108, 402);
    }
}
