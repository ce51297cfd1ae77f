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

    /// <summary>No ball follows.</summary>
    public bool EndsInnings { get; init; }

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
        { Runs: >= 46 and <= 49 } => new Cue(CueEvent.MissedFifty, .1f),
        { Runs: >= 91 and <= 99 } => new Cue(CueEvent.MissedHundred, .1f),
        { Runs: >= 191 and <= 199 } => new Cue(CueEvent.MissedTwoHundred, .1f),
        { Runs: >= 75 } => new Cue(CueEvent.EndOfLongInnings),
        { IsFirstInnings: true, WicketsDown: 1, EndsInnings: false } => Dice.ForShow.Below(0, 3) == 0 ? new Cue(CueEvent.FirstWicket) : null,
        { IsAllOut: true, IsFastInnings: true } => new Cue(CueEvent.AllOutFast),
        { IsAllOut: true, IsSlowInnings: true } => new Cue(CueEvent.AllOutCheaply),
        { BowlersWickets: 5, IsRunOut: false } => new Cue(CueEvent.FiveWickets),
        { Ball: <= 4, EndsInnings: false } when WicketsInARow % 3 == 2 => new Cue(CueEvent.TwoInTwo),
        { WicketsInOver: 2 } => new Cue(CueEvent.AnotherInOver),
        { Runs: > 0 } => null,
        { BallsFaced: 1, IsRunOut: false } => new Cue(CueEvent.GoldenDuck),
        _ => new Cue(CueEvent.Duck),
    };
}
