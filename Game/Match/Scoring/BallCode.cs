namespace Game;

/// <summary>
/// The short sign of a ball in the strip of its over, such as "4", "b1", "Wd-" or "W". "2+4" were run and given away; "4-" and
/// "6-" did not come to the rope.
/// </summary>
public static class BallCode
{
    private const string GivenAway = "+4";

    /// <summary>Empty for a ball without a sign.</summary>
    public static string Of(ScoredBall ball) => ball switch
    {
        { IsLegal: true } => Legal(ball),
        { IsOverStepped: true } => NoBall(ball),
        { IsFaced: false, Extras: > 0 } => Wide(ball),
        _ => "",
    };

    public static bool IsFour(string code) => code is "4" or "b4" or "Nb4" || code.EndsWith(GivenAway, StringComparison.Ordinal);

    public static bool IsSix(string code) => code is "6" or "Nb6";

    /// <summary>As the strip writes it: wides and no-balls without more runs are two letters.</summary>
    public static string Shown(string code) => code.EndsWith('-') ? code[..^1] : code;

    private static string Legal(ScoredBall ball) => (ball.IsWicket, ball.Extras) switch
    {
        (false, 0) => Hit(ball),
        (false, var byes) => $"b{byes}",
        (true, 0) => "W" + IfAny(ball.Runs),
        (true, var byes) => $"B{byes}W",
    };

    private static string NoBall(ScoredBall ball)
    {
        if (ball.IsWicket)
        {
            return ball is { Runs: 0, IsMissedByKeeper: true } ? $"NbW{ball.Extras - 1}" : "NbW" + IfAny(ball.Runs);
        }
        return ball switch
        {
            { Runs: > 0 } => "Nb" + Hit(ball),
            { Extras: 1 } => "Nb-",
            { Extras: 7 } => "Nb6-",
            _ => $"Nb{ball.Extras - 1}",
        };
    }

    private static string Hit(ScoredBall ball) => ball switch
    {
        { IsBoundary: true, Runs: > 4, IsSix: false } => $"{ball.Runs - 4}{GivenAway}",
        { IsBoundary: false, Runs: 4 or 6 } => $"{ball.Runs}-",
        _ => $"{ball.Runs}",
    };

    private static string Wide(ScoredBall ball) => (ball.IsWicket, ball.Extras) switch
    {
        (false, 1) => "Wd-",
        (false, var extras) => $"Wd{extras - 1}",
        (true, 1) => "WdW",
        (true, var extras) => $"WdW{(ball.IsMissedByKeeper ? extras - 1 : extras)}",
    };

    private static string IfAny(int runs) => runs > 0 ? $"{runs}" : "";
}
