namespace Game;

/// <summary>The chance that a drive outside off stump only finds the edge.</summary>
/// <param name="Outside">How far outside the edge of his reach the ball passes, in metres.</param>
/// <param name="SpotDistance">From the striker to where the ball pitched.</param>
/// <param name="Overs">Overs a side: the longer the match, the fewer edges.</param>
/// <param name="Boosted">The user bowls with his booster switched on.</param>
/// <param name="Special">A googly, a slower ball and their like: what becomes of those is decided elsewhere.</param>
public readonly record struct EdgeChance(
    string Clip, float Outside, FacedBall Ball, float SpotDistance, int Overs, bool PersonBats, bool Boosted, bool Special = false)
{
    // Metres.
    private const float FarthestOutside = .4f;
    private const float EarlyPitch = 6; // before the striker: there he has time to follow the ball

    // Of so many drives that may be edged, 29 are in a match of two overs and 20 in one of twenty.
    private const float OfPersons = 70;
    private const float OfComputers = 25; // it times most balls well: whatever it mistimes out there is nearly always an edge
    private const float OfComputersAgainstBooster = 20; // and so always

    private static readonly string[] drives =
    [
        "CoverDrive2", "CoverSlog", "LoftedCoverDrive", "OffDrive", "OffDrive3", "BackFootDrive", "LoftedOffDrive",
        "StraightDrive", "LoftedStraightDrive", "StraightSlog", "BackFootStraightDrive", "BackFootPush",
    ];

    private static readonly string[] boostedStrokes =
    [
        "DownTheTrackOffSideLoft", "ExtraCoverDrive", "SquareCut2", "LoftedSquareCut2", "BackFootDefense", "FrontFootDefense",
    ];

    /// <summary>Whether this stroke at this ball can end at the keeper or the slips at all.</summary>
    public bool Threatens =>
        !Special
        && (drives.Contains(Clip) || Boosted && boostedStrokes.Contains(Clip))
        && Outside is >= 0 and <= FarthestOutside
        && !Ball.Spin
        && Ball.Length is BallLength.FullPitch or BallLength.GoodLength;

    public bool Happens()
    {
        if (!Threatens || !Boosted && SpotDistance >= EarlyPitch)
        {
            return false;
        }
        var edges = Boosted ? Dice.Below(60, 100) : Math.Max(5, 30 - Overs / 2);
        return Dice.Real(0, PersonBats ? OfPersons : Boosted ? OfComputersAgainstBooster : OfComputers) < edges;
    }

    /// <summary>One edge in four goes to the keeper, of the computer's one in two; the others to the slips.</summary>
    public (bool ToKeeper, float Angle) ChooseWay(bool isRightHander) => Dice.Real(0, 20) >= (PersonBats ? 5 : 10)
        ? (false, isRightHander ? 105 : 75)
        : (true, isRightHander ? 96 + Dice.Real(.5f, 1.5f) : 85 - Dice.Real(.5f, 1.5f));
}
