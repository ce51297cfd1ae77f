namespace Game;

/// <summary>How the bowler of a new over is introduced.</summary>
/// <param name="Before">Who bowled the over before.</param>
/// <param name="Kind">See <see cref="BowlerInfo.bowlType"/>.</param>
/// <param name="Over">From 1 on.</param>
public sealed record NextBowler(BowlerInfo Bowler, BowlerInfo Before, int Kind, int Over, int Overs)
{
    private const int Spin = 1, LongMatch = 10;

    private bool IsSameKind => Bowler.bowlType == Before.bowlType && IsLeftArmSpinner(Bowler) == IsLeftArmSpinner(Before);

    /// <summary>The commentators have lines for off-spinners and leg-spinners only.</summary>
    private bool HasNoName => IsLeftArmSpinner(Bowler);

    private bool IsWeak => Bowler.bowlingSkill < 50;

    private bool IsInHisLastOver => Overs > LongMatch && BowlingTurns.MostBalls - Bowler.BallsBowled <= RunRate.BallsOfAnOver;

    /// <summary>Another kind of bowling, but not in the first over or the last.</summary>
    public Cue? OfOpponents => IsSameKind || Over <= 1 || Over >= Overs ? null : new(IsWeak || HasNoName ? CueEvent.ChangeOfBowling : CueEvent.FastBowler + Kind);

    /// <summary>A spinner is told to go on where wickets have fallen.</summary>
    public bool IsReward => Over > 1 && !IsInHisLastOver && !IsSameKind && !IsWeak && Kind == Spin;

    /// <param name="hadWickets">The over before had some.</param>
    public Cue? OfPlayer(bool hadWickets, float runRate) => this switch
    {
        { Over: < 2 } => null,
        { IsInHisLastOver: true } => new(CueEvent.LastSpell),
        { IsSameKind: true } => HasNoName ? null : new(CueEvent.FastAgain + Kind),
        { IsWeak: true } => new(CueEvent.PartTimer),
        { HasNoName: true } => new(CueEvent.ChangeOfBowling),
        { Kind: Spin } => new(hadWickets ? CueEvent.ChangeToOffSpin : CueEvent.OffSpinner),
        _ => new((runRate < 10 ? CueEvent.ChangeOfBowling : CueEvent.FastBowler) + Kind),
    };

    private static bool IsLeftArmSpinner(BowlerInfo bowler) => bowler is { BowlingHand: "L", bowlType: 1 or 2 };
}
