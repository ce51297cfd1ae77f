namespace Game;

/// <summary>Tells when the ball has come to the hands of a fielder whose clip runs. Distances are from the bat.</summary>
/// <param name="Kind">One of <see cref="TakeKind"/>.</param>
public readonly record struct BallAtHand(string Kind, TakeClip Clip)
{
    public required HitBall Ball { get; init; }

    public required Vector3 BallPlace { get; init; }

    public required Vector3 Fielder { get; init; }

    public required Vector3 Hand { get; init; }

    public required Vector3 ChasePoint { get; init; }

    /// <summary>The clip has got to where the hands close.</summary>
    public bool Gathers { get; init; }

    public bool Has() => Kind switch
    {
        _ when Gathers && Ball.Speed < 3 => GroundPlan.Distance(BallPlace, Fielder) < 1.5f,
        TakeKind.Normal when Clip == TakeClip.PickUpOneHanded => Passed(ChasePoint, .6f),
        TakeKind.Normal => IsBeside(Fielder) || IsBeside(Hand),
        TakeKind.Dive => Passed(ChasePoint, Before(Clip)),
        TakeKind.Quick or TakeKind.Save => Passed(ChasePoint),
        _ => false,
    };

    /// <summary>So many metres before the place where he wanted to meet it he has the ball in a dive.</summary>
    public static float Before(TakeClip dive) => dive switch
    {
        TakeClip.DiveAcross1 => 1.5f,
        TakeClip.SlideAtHardBall => .4f,
        _ => 0,
    };

    private bool IsBeside(Vector3 place) => Passed(place) && GroundPlan.Distance(BallPlace, place) < 1.5f;

    private bool Passed(Vector3 place, float early = 0) =>
        Ball.DistanceOf(BallPlace) > Ball.DistanceOf(place) - early;
}
