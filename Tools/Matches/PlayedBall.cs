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
    private static readonly PlayedBall[] plain = [Hit(0), Hit(0), Hit(1), Hit(2), Boundary(4), Boundary(6)], all = [.. Each()];

    public bool IsWicket => Wicket >= 0;

    public int Total => Runs + Extras;

    public static PlayedBall Hit(int runs) => new(Runs: runs);

    public static PlayedBall Boundary(int runs) => new(Runs: runs, IsBoundary: true);

    public static PlayedBall Byes(int runs) => new(Extras: runs, IsMissedByKeeper: true);

    public static PlayedBall Wide(int more = 0) => new(IsLegal: false, IsFaced: false, Extras: 1 + more, IsMissedByKeeper: more > 0);

    public static PlayedBall NoBall(int runs = 0, bool isBoundary = false) =>
        new(IsLegal: false, Runs: runs, Extras: 1, IsNoBall: true, IsBoundary: isBoundary);

    /// <summary>Nobody has hit it.</summary>
    public static PlayedBall NoBallWithByes(int runs) => NoBall() with { Extras = 1 + runs, IsMissedByKeeper = true };

    public static PlayedBall Out(int wicket) => new(Wicket: wicket);

    /// <summary>Any ball that the ground can report. Three of four are plain ones, so that an innings lasts.</summary>
    public static PlayedBall Random() => Engine.Dice.OneOf(Engine.Dice.Below(0, 4) > 0 ? plain : all);

    /// <summary>Up to four are run, with the bat or without, before somebody is run out or a throw gives four more away.</summary>
    private static IEnumerable<PlayedBall> Each()
    {
        for (var runs = 0; runs <= 4; runs++)
        {
            foreach (var ball in new[] { Hit(runs), Byes(runs), Wide(runs), NoBall(runs), NoBallWithByes(runs) })
            {
                var runOut = ball with { Wicket = WicketType.RunOut };
                yield return ball;
                yield return runOut;
                yield return runOut with { IsNonStrikerOut = true };
                yield return runOut with { Crossed = true };
                yield return runOut with { IsNonStrikerOut = true, Crossed = true };
                if (ball.IsFaced)
                {
                    yield return Overthrown(ball);
                }
            }
        }
        foreach (var runs in new[] { 4, 6 })
        {
            yield return Boundary(runs);
            yield return NoBall(runs, isBoundary: true);
        }
        foreach (var wicket in new[] { WicketType.Bowled, WicketType.Lbw, WicketType.Caught, WicketType.CaughtBehind, WicketType.Stumped })
        {
            yield return Out(wicket);
        }
        yield return Out(WicketType.Caught) with { Crossed = true };
        yield return Wide() with { Wicket = WicketType.Stumped };
    }

    private static PlayedBall Overthrown(PlayedBall ball) => ball.IsMissedByKeeper
        ? ball with { Extras = ball.Extras + 4, HasDirectHit = true }
        : ball with { Runs = ball.Runs + 4, IsBoundary = true, HasDirectHit = true };
}
