using Game;

namespace Tools.Matches;

/// <summary>What the ground is to report of one ball.</summary>
/// <param name="Wicket">See <see cref="WicketType"/>; -1 for none.</param>
/// <param name="IsNonStrikerOut">The partner is run out.</param>
/// <param name="Crossed">The batsmen had crossed: after a run-out the new man goes to the bowler's end.</param>
public sealed record PlayedBall(
    bool IsLegal = true, bool IsFaced = true, int Runs = 0, int Extras = 0, int Wicket = -1, bool IsBoundary = false, bool IsNoBall = false,
    bool IsMissedByKeeper = false, bool IsNonStrikerOut = false, bool Crossed = false, bool HasDirectHit = false)
{
    private static readonly int[] wickets =
        [WicketType.Bowled, WicketType.Lbw, WicketType.Caught, WicketType.CaughtBehind, WicketType.Stumped];

    public bool IsWicket => Wicket >= 0;

    public int Total => Runs + Extras;

    public static PlayedBall Hit(int runs) => new(Runs: runs);

    public static PlayedBall Boundary(int runs) => new(Runs: runs, IsBoundary: true);

    public static PlayedBall Byes(int runs) => new(Extras: runs, IsMissedByKeeper: true);

    public static PlayedBall Wide(int more = 0) => new(IsLegal: false, IsFaced: false, Extras: 1 + more, IsMissedByKeeper: more is > 0 and < 4);

    public static PlayedBall NoBall(int runs = 0, bool isBoundary = false) =>
        new(IsLegal: false, Runs: runs, Extras: 1, IsNoBall: true, IsBoundary: isBoundary);

    /// <summary>Nobody has hit it.</summary>
    public static PlayedBall NoBallWithByes(int runs) => NoBall() with { Extras = 1 + runs, IsMissedByKeeper = true };

    public static PlayedBall Out(int wicket) => new(Wicket: wicket);

    /// <summary>Any ball that can happen, the rare ones more often than in play.</summary>
    public static PlayedBall Random() => Engine.Dice.Below(0, 41) switch
    {
        < 10 => Hit(0),
        < 17 => Hit(1),
        < 20 => Hit(2),
        20 => Hit(3),
        21 => new PlayedBall(Runs: 4 + Engine.Dice.UpTo(0, 2), IsBoundary: true, HasDirectHit: true),
        < 25 => Boundary(4),
        < 27 => Boundary(6),
        27 => Byes(Engine.Dice.UpTo(1, 4)),
        28 => Wide(),
        29 => Wide(more: Engine.Dice.UpTo(1, 4)),
        30 => NoBall(Engine.Dice.UpTo(0, 3)),
        31 => NoBall(Either() ? 4 : 6, isBoundary: true),
        32 => RunOut(new PlayedBall(Runs: Engine.Dice.UpTo(0, 2))),
        33 => RunOut(Wide(more: Engine.Dice.UpTo(0, 1))),
        34 => RunOut(NoBall(Engine.Dice.UpTo(0, 2))),
        35 => Wide() with { Wicket = WicketType.Stumped },
        36 => Hit(4),
        40 => NoBallWithByes(Engine.Dice.UpTo(1, 4)),
        _ => Out(wickets[Engine.Dice.Below(0, wickets.Length)]) with { Crossed = Either() },
    };

    private static PlayedBall RunOut(PlayedBall ball) =>
        ball with { Wicket = WicketType.RunOut, IsNonStrikerOut = Either(), Crossed = Either() };

    private static bool Either() => Engine.Dice.Below(0, 2) == 0;
}
