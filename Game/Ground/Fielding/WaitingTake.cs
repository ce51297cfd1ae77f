namespace Game;

/// <summary>The ball as it comes to a fielder who waits for it.</summary>
public sealed record WaitingTake
{
    // Metres above the ground.
    private const float HighestOnGround = .3f; // he stoops for it
    private const float LowestJuggle = 2.3f; // at the rope, for a man of common height
    private const float HighestTake = 2.8f; // for the same

    // Metres from the middle.
    private const float InnerRing = 25;
    private const float Outfield = 30;
    private const float NearestToJuggle = 63.5f;
    private const float FarthestToJuggle = 65.8f; // a step from the rope

    // Metres to the next fielder who goes for the ball.
    private const float RoomAfterChase = 7;
    private const float RoomForEase = 10;

    /// <summary>Metres that a ball rises which comes down steeply.</summary>
    private const float LowestSkier = 4;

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

    private bool HighOnTheFull => Bounces == 0 && ArcHeight > LowestSkier && FromCentre > InnerRing;

    /// <summary>The clip; none if the ball is out of reach.</summary>
    public Take? Choose() => Height < HighestOnGround ? Low() : Upright(Height / Size);

    private Take? Upright(float height) => height switch
    {
        < .8f => Take.OneOf(TakeClip.CatchAtKnees1, TakeClip.CatchAtKnees2),
        < 1 => new Take(TakeClip.CatchAtHips),
        < 1.3f => new Take(TakeClip.CatchAtRibs),
        < 1.7f => AtTheChest(height),
        >= LowestJuggle and <= HighestTake when Bounces == 0 && FromCentre is >= NearestToJuggle and <= FarthestToJuggle && RopeCatchAllowed =>
            new Take(TakeClip.JuggleAtRope),
        < 1.9f => new Take(TakeClip.CatchBesideHead, IsMirrored: Right),
        < 2 => new Take(TakeClip.CatchOverhead1),
        < 2.4f => Take.OneOf(TakeClip.CatchOverhead2, TakeClip.CatchOverhead3, TakeClip.JumpForIt),
        <= HighestTake => new Take(TakeClip.LeapForIt),
        _ => null,
    };

    private Take AtTheChest(float height) => height switch
    {
        _ when TopEdge => Take.OneOf(TakeClip.CatchTopEdgeAtChest, TakeClip.CatchTopEdgeOverhead),
        < 1.4f => new Take(TakeClip.CatchAtChest),
        < 1.5f => new Take(TakeClip.CatchAtThroat),
        _ when HighOnTheFull && HeightBeyond > Size && HeightBeyond < 1.8f * Size => new Take(TakeClip.CatchSkier),
        _ => new Take(TakeClip.CatchAtChin),
    };

    private Take Low()
    {
        if (Chased && Company >= RoomAfterChase && FromCentre > Outfield)
        {
            return new Take(Speed > 2 && Bounces > 3 ? TakeClip.PickUpAfterChase : TakeClip.Gather);
        }
        if (FromCentre < InnerRing && Bounces > 2 && Company >= RoomForEase)
        {
            return BatsmenRun
                ? Take.OneOf(TakeClip.PickUpToLobIt, TakeClip.GatherToLobIt)
                : Take.OneOf(TakeClip.GatherAtEase, TakeClip.LongBarrier1, TakeClip.LongBarrier2);
        }
        if (HighOnTheFull && HeightBeyond is > 1 and < 1.8f)
        {
            return new Take(TakeClip.CatchSkier);
        }
        return Bounces == 0 ? new Take(TakeClip.Gather)
            : Take.OneOf(TakeClip.Gather, TakeClip.PickUpOneHanded, IsBowler ? TakeClip.PickUpOneHanded : TakeClip.GatherCalmly);
    }
}
