namespace Game;

/// <summary>The moment after a ball without a wicket, as the commentators see it: counted, its runs not yet added.</summary>
/// <param name="Ball">The last legal ball of the over, counted from 0.</param>
/// <param name="BallsFaced">By the batsman, this ball included.</param>
/// <param name="RunsBefore">Of the batsman.</param>
/// <param name="Needed">To win; it means something in the second innings only.</param>
public sealed record BallMoment(
    ScoredBall Scored, int Ball, int BallsFaced, int RunsBefore, bool IsSecondInnings, int Overs, int BallsBowled, int Needed,
    float RequiredRate, bool IsCloseFinalOver, OverTally Over)
{
    private const int LastBall = RunRate.BallsOfAnOver - 1;

    /// <summary>Share of an innings that counts as its last stretch.</summary>
    private const float FinalStretch = .04f;

    private bool IsChaseOpen => IsSecondInnings && Needed > 8;

    private bool IsBeforeLastOver => BallsBowled / RunRate.BallsOfAnOver < Overs - 1;

    private bool IsMatchLive => IsBeforeLastOver || IsChaseOpen;

    private bool IsInningsLive => (!IsSecondInnings && IsBeforeLastOver) || IsChaseOpen;

    private int BallsLeft => Overs * RunRate.BallsOfAnOver - BallsBowled;

    private bool IsFinalStretch => BallsLeft <= Overs * RunRate.BallsOfAnOver * FinalStretch;

    /// <summary>The over is summed up instead of its last ball, or after what was said of a boundary.</summary>
    public bool EndsLiveOver => Ball >= LastBall && IsInningsLive && Scored.Extras == 0 && !BringsUpFifty
        && (Scored.Runs == 0 || (Scored.Runs <= 3 && RunsBefore >= 1) || Scored is { IsBoundary: true, HasDirectHit: false });

    /// <summary>A fifty or a hundred: then all speak of the batsman.</summary>
    private bool BringsUpFifty => (RunsBefore % 50) + Scored.Runs >= 50;

    /// <summary>Of a batsman's first runs.</summary>
    public Cue? OffTheMark()
    {
        if (Ball >= LastBall || !IsMatchLive || Scored.Runs == 0)
        {
            return null;
        }
        return Scored.IsBoundary && BallsFaced > 0 ? new Cue(BallsFaced == 1 ? CueEvent.OffTheMarkAtOnce : CueEvent.OffTheMarkWithBoundary)
            : Chance(2) ? new Cue(Scored.Runs == 1 ? CueEvent.OffTheMarkWithSingle : CueEvent.OffTheMark)
            : null;
    }

    public Cue? Running() => RunsBefore >= 1 && IsInningsLive && Ball < LastBall && Scored.Total is 2 or 3
        ? new Cue(Scored.Total == 2 ? CueEvent.TwoMore : CueEvent.ThreeMore)
        : null;

    /// <summary>What is said of a dot ball, and whether the next ball remembers it.</summary>
    public (Cue? First, Cue? Then, bool Stays) Dot()
    {
        if (Ball >= LastBall)
        {
            return (null, BallsLeft > 0 ? Usual() : null, false);
        }
        if (!IsFinalStretch)
        {
            return (null, Chance(5) ? Dots() : Usual(), false);
        }
        if (!IsSecondInnings)
        {
            return (null, Over.Dots >= 3 ? new(CueEvent.AnotherDot) : Chance(5) ? (Over.Dots == 1 ? new Cue(CueEvent.FirstDot) : null) : Usual(), false);
        }
        Cue? closeFinish = IsCloseFinalOver && !ChaseDifficulty.IsLost(Needed, BallsLeft) ? new(CueEvent.DotInFinalOver) : null;
        var isWithinReach = Needed <= BallsLeft * 6 && RequiredRate > 4;
        var builds = isWithinReach && Over.Dots is >= 1 and <= 5;
        return (closeFinish, builds || (!isWithinReach && Chance(5)) ? Dots() : Usual(), builds);
    }

    private Cue Dots() => new(Over.Dots == 1 ? CueEvent.FirstDot : CueEvent.AnotherDot);

    private Cue? Usual() => Over.Dots == 1 || (!Over.IsAllDots && Dice.ForShow.Below(0, 10) < 7) ? Dots() : null;

    private static bool Chance(int oneIn) => Dice.ForShow.Below(0, oneIn) == 0;
}
