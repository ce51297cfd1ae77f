namespace Game;

/// <summary>The short sign of a ball in the strip of its over, such as "4", "b1", "Wd-" or "W".</summary>
public static class BallCode
{
    /// <summary>Empty for a ball without a sign.</summary>
    public static string Of(ScoredBall ball) => ball switch
    {
        { IsLegal: true } => Legal(ball),
        { IsOverStepped: true } => NoBall(ball),
        { IsFaced: false, Extras: > 0 } => Wide(ball),
        _ => "",
    };

    /// <summary>As the strip writes it: wides and no-balls without more runs are two letters.</summary>
    public static string Shown(string code) => code.EndsWith('-') ? code[..^1] : code;

    private static string Legal(ScoredBall ball) => (ball.IsWicket, ball.Extras) switch
    {
        (false, 0) => $"{ball.Runs}",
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
            { Runs: > 0 } => $"Nb{ball.Runs}",
            { Extras: 5 } => "Nb4",
            { Extras: 1 } => "Nb-",
            _ => $"Nb{(ball.IsMissedByKeeper ? ball.Extras - 1 : ball.Extras)}",
        };
    }

    private static string Wide(ScoredBall ball) => (ball.IsWicket, ball.Extras) switch
    {
        (false, 1) => "Wd-",
        (false, var extras) => $"Wd{extras - 1}",
        (true, 1) => "WdW",
        (true, var extras) => $"WdW{(ball.IsMissedByKeeper ? extras - 1 : extras)}",
    };

    private static string IfAny(int runs) => runs > 0 ? $"{runs}" : "";
}
