namespace Game;

/// <summary>The moment of a wicket, as the commentators see it.</summary>
/// <param name="Runs">Of the dismissed batsman.</param>
/// <param name="BowlersWickets">Of the present bowler in the match; <paramref name="WicketsInARow"/> are his too.</param>
/// <param name="Ball">The last legal ball of the over, counted from 0.</param>
public sealed record WicketMoment(
    int Runs, int BallsFaced, bool IsRunOut, bool IsFirstInnings, int WicketsDown, int Overs, float RunRate,
    int BowlersWickets, int WicketsInARow, int WicketsInOver, int Ball)
{
    private const int AllOut = 10;

    private bool IsAllOut => IsFirstInnings && WicketsDown == AllOut;

    private bool IsFastInnings => Overs switch { 50 => RunRate >= 8, 30 or 20 => RunRate >= 12, _ => false };

    private bool IsSlowInnings => Overs switch
    {
        2 => true,
        5 or 10 => RunRate <= 12,
        20 => RunRate <= 9,
        30 => RunRate <= 7,
        50 => RunRate <= 4,
        _ => false,
    };

    /// <summary>What is said, if anything; the first wicket of a match is told in one of three.</summary>
    public Cue? Cue() => this switch
    {
        { Runs: >= 46 and <= 49 } => new Cue(CueEvent.MissedMilestone, 0, .1f),
        { Runs: >= 91 and <= 99 } => new Cue(CueEvent.MissedMilestone, 1, .1f),
        { Runs: >= 191 and <= 199 } => new Cue(CueEvent.MissedMilestone, 2, .1f),
        { Runs: >= 155 } => Fall(6),
        { Runs: >= 110 } => Fall(5),
        { Runs: >= 75 } => Fall(4),
        { IsFirstInnings: true, WicketsDown: 1 } => Dice.ForShow.Below(0, 3) == 0 ? Fall(1) : null,
        { IsAllOut: true, IsFastInnings: true } => Fall(2),
        { IsAllOut: true, IsSlowInnings: true } => Fall(3),
        { BowlersWickets: 5, IsRunOut: false } => Fall(7),
        { Ball: <= 4 } when WicketsInARow % 3 == 2 => Fall(8),
        { WicketsInOver: 2 } => Fall(9),
        { Runs: > 0 } => null,
        { BallsFaced: 1, IsRunOut: false } => Fall(10),
        _ => Fall(11),
    };

    private static Cue Fall(int subType) => new(CueEvent.FallOfWicket, subType);
}
