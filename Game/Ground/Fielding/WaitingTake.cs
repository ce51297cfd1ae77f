namespace Game;

/// <summary>The ball as it comes to a fielder who waits for it.</summary>
public sealed record WaitingTake
{
    /// <summary>Metres, for a man of common height.</summary>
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
        < .8f => Take.OneOf(TakeClip.CatchAtKnees1, TakeClip.CatchAtKnees2),
        < 1 => new Take(TakeClip.CatchAtHips),
        < 1.3f => new Take(TakeClip.CatchAtRibs),
        < 1.7f => AtTheChest(height),
        >= 2.3f and <= HighestTake when Bounces == 0 && FromCentre is >= 63.5f and <= 65.8f && RopeCatchAllowed => new Take(TakeClip.JuggleAtRope),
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
        if (Chased && Company >= 7 && FromCentre > 30)
        {
            return new Take(Speed > 2 && Bounces > 3 ? TakeClip.PickUpAfterChase : TakeClip.Gather);
        }
        if (FromCentre < 25 && Bounces > 2 && Company >= 10)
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
