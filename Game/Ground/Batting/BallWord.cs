namespace Game;

/// <summary>Why a ball went as it did, in a word for the player who faced it.</summary>
/// <param name="Timing">How he timed his stroke.</param>
public readonly record struct BallWord(Timing Timing)
{
    public const string LeftAlone = "LEFT ALONE";

    /// <summary>The bowler took the pace off the ball.</summary>
    public bool IsSlower { get; init; }

    public bool IsWrongSide { get; init; }

    /// <summary>The bat has missed the ball.</summary>
    public bool IsMissed { get; init; }

    /// <summary>The bowler's skill exceeds the batsman's.</summary>
    public bool IsBetterBowler { get; init; }

    public bool IsEdged { get; init; }

    public bool IsCaught { get; init; }

    /// <summary>The striker wanted to loft a ball that nobody gets into the air.</summary>
    public bool IsKeptLow { get; init; }

    private bool IsEarly => Timing is Timing.TooEarly or Timing.Early or Timing.NiceTry;

    private bool IsMistimed => Timing is Timing.TooEarly or Timing.Early or Timing.TooLate or Timing.Late;

    public string Text => this switch
    {
        { IsSlower: true, IsEarly: true } => "SLOWER BALL",
        { IsWrongSide: true } when IsMissed || IsEdged => "WRONG SIDE",
        { IsMistimed: true } => TimingBands.Word(Timing),
        { IsMissed: true } => IsBetterBowler ? "BETTER BOWLER" : "GOOD BALL",
        { IsEdged: true } => "EDGED",
        { IsCaught: true } => "CAUGHT",
        { IsKeptLow: true } => "KEPT LOW",
        _ => TimingBands.Word(Timing),
    };
}
