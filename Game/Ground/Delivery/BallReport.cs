namespace Game;

public static class WicketType
{
    public const int None = 0;
    public const int Bowled = 1;
    public const int Lbw = 2;
    public const int Caught = 3;
    public const int RunOut = 4;
    public const int CaughtBehind = 5;
    public const int Stumped = 6;
}

/// <summary>Where the new batsman goes after a run-out: a report tells it in the catcher's place.</summary>
public static class NewcomersEnd
{
    public const int Strikers = 0;
    public const int Bowlers = 1;
}

/// <summary>How a ball is scored.</summary>
/// <param name="IsLegal">False for wides and no-balls, which are bowled again.</param>
/// <param name="IsFaced">False for wides only.</param>
/// <param name="Runs">Off the bat.</param>
/// <param name="Catcher">The catcher's slot; after a run-out <see cref="NewcomersEnd"/>.</param>
/// <param name="Out">The batsman who is out, by his place in the side.</param>
/// <param name="IsBoundary">The ball was hit, and is over the rope, perhaps by a throw.</param>
public sealed record BallReport(
    bool IsLegal = true, bool IsFaced = true, int Runs = 0, int Extras = 0, int Wicket = WicketType.None, int Catcher = 0,
    int Out = 0, bool IsBoundary = false)
{
    /// <summary>A life is lost: the batsman is out in no way of its own.</summary>
    public bool IsLife { get; init; }

    public int Total => Runs + Extras;

    public int IsOut => IsLife ? 1 : Math.Sign(Wicket);

    public static BallReport Wide(int runs = 0) => new(IsLegal: false, IsFaced: false, Extras: 1 + runs);
}
