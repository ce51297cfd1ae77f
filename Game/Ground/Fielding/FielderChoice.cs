namespace Game;

/// <summary>A fielder as the choice sees him; slot 10 is the bowler.</summary>
/// <param name="Bearing">From the bat, in degrees.</param>
/// <param name="Distance">From the bat.</param>
public sealed record FieldPlace(int Slot, Vector3 Position, float Bearing, float Distance)
{
    public bool IsBowler => Slot == FieldOfPlay.noOfFielders;
}

/// <summary>
/// Chooses who goes for a hit ball: everybody who stands near its line, as seen from the bat, and always whoever stands nearest
/// to it. <see cref="Fielding.SetActiveFielders"/> asks for each ball that the keeper leaves, and nobody else sends a fielder.
/// Where two of them come together, <see cref="PairRule"/> says who leaves it to the other.
/// </summary>
public sealed record FielderChoice(HitBall Ball, IReadOnlyList<FieldPlace> Fielders)
{
    // Degrees to either side of the ball's line.
    private const float UsualReach = 30;
    private const float ReachAgainstPerson = 50;
    private const float ReachOnHard = 60; // against a person
    private const float ReachBehindKeeper = 150; // he let the ball through
    private const float LeastReachForSlowBall = 90;
    private const float BeyondNearest = 5; // if nobody is in reach, the nearest goes, and whoever stands hardly farther aside

    // The same for the bowler, who has just let the ball go.
    private const float BowlersReach = 4;
    private const float BowlersReachForTameBall = 10;
    private const float BowlersReachForSlowBall = 40;

    // Metres a second.
    private const float SlowBall = 16; // it dies near the pitch, and everybody around has time to go for it
    private const float TameBall = 20;

    // Metres.
    private const float OverBowlersHead = 3; // a ball that flies higher is not his, unless it comes down soon
    private const float BowlersFarthestBounce = 20; // from the bat
    private const float BehindMissedStumps = 35; // from the stumps: who stands nearer is past by a ball that has missed them

    public bool PersonBats { get; init; }

    public string Difficulty { get; init; } = "";

    /// <summary>The striker has only blocked it.</summary>
    public bool IsBlocked { get; init; }

    /// <summary>The keeper let it through.</summary>
    public bool IsBehindKeeper { get; init; }

    /// <summary>The ball comes from no hit but a throw that has missed the stumps.</summary>
    public bool IsAfterMissedShy { get; init; }

    private float UsualDegrees => this switch
    {
        { IsAfterMissedShy: true } => UsualReach,
        { IsBehindKeeper: true } => ReachBehindKeeper,
        { PersonBats: true, Difficulty: "hard" } => ReachOnHard,
        { PersonBats: true } => ReachAgainstPerson,
        _ => UsualReach,
    };

    private float Degrees
    {
        get
        {
            var degrees = Ball.Speed < SlowBall ? Math.Max(UsualDegrees, LeastReachForSlowBall) : UsualDegrees;
            var nearest = GetNearestAngleFielder();
            return nearest < degrees ? degrees : nearest + BeyondNearest;
        }
    }

    /// <summary>Degrees between the ball's line and the nearest fielder who may go; the bowler doesn't count.</summary>
    private float GetNearestAngleFielder() =>
        Fielders.Where(fielder => !fielder.IsBowler && !IsLeftOut(fielder)).Select(Aside).DefaultIfEmpty(180).Min();

    /// <summary>Whether he neither goes for the ball nor moves at all.</summary>
    public bool IsLeftOut(FieldPlace fielder) => IsAfterMissedShy && fielder.Distance < BehindMissedStumps;

    public bool Goes(FieldPlace fielder) => Aside(fielder) < Degrees && (!fielder.IsBowler || IsBowlersBall(Aside(fielder)));

    /// <summary>The bowler fields what comes straight back to him, and every ball that is blocked.</summary>
    private bool IsBowlersBall(float aside) =>
        IsBlocked
        || Ball.Speed < SlowBall && aside < BowlersReachForSlowBall
        || aside < (Ball.Speed < TameBall ? BowlersReachForTameBall : BowlersReach)
        && (Ball.ArcHeight < OverBowlersHead || Ball.FirstBounce < BowlersFarthestBounce);

    private float Aside(FieldPlace fielder) => GroundPlan.Between(Ball.Bearing, fielder.Bearing);
}
