namespace Game;

/// <summary>What a fielder on the run has before him. Distances are in metres.</summary>
public sealed record ChaseView
{
    public required HitBall Ball { get; init; }

    public required Vector3 BallPlace { get; init; }

    public required Vector3 Fielder { get; init; }

    /// <summary>Where he means to meet the ball.</summary>
    public required Vector3 ChasePoint { get; init; }

    /// <summary>How fast he runs.</summary>
    public required float Pace { get; init; }

    /// <summary>How far the ball's line passes from where he started.</summary>
    public float Aside { get; init; }

    /// <summary>The ball passes on his right.</summary>
    public bool Right { get; init; }

    public bool IsBowler { get; init; }

    /// <summary>He set out to get the ball from behind.</summary>
    public bool FromBehind { get; init; }

    /// <summary>The keeper let the ball through.</summary>
    public bool BehindKeeper { get; init; }

    /// <summary>Distance to the next fielder who goes for the ball.</summary>
    public float Company { get; init; } = float.PositiveInfinity;

    public float ToPoint => GroundPlan.Distance(Fielder, ChasePoint);

    public float TimeToPoint => ToPoint / Pace;

    public float BallToPoint => GroundPlan.Distance(BallPlace, ChasePoint);

    public float BallTime => BallToPoint / Ball.Speed;

    public float FromBat => Ball.DistanceOf(Fielder);

    public float BallFromBat => Ball.DistanceOf(BallPlace);

    public float PointFromBat => Ball.DistanceOf(ChasePoint);

    public float FromCentre => GroundPlan.FromCentre(Fielder);

    public float BallFromCentre => GroundPlan.FromCentre(BallPlace);

    /// <summary>The ball's height at the place where he means to meet it.</summary>
    public float Height => Ball.HeightAt(ChasePoint);

    public Vector3 BouncePlace => Ball.At(Ball.FirstBounce);

    public float BounceHeight => Ball.HeightAt(BouncePlace);
}
