namespace Game;

/// <summary>The innings as one text: each ball ends in "$", and "|" stands between overs.</summary>
public static class OverRecord
{
    /// <summary>What a ball adds to the text.</summary>
    public static string Of(ScoredBall ball) => ball switch
    {
        { IsWicket: true } => $"W#{ball.WicketType}#{ball.Total}$",
        { IsLegal: true, Extras: >= 1 } => $"{ball.Extras}$",
        { IsLegal: true } => $"{ball.Runs}$",
        _ => $"E#{ball.Extras}#{ball.Runs}$",
    };

    /// <summary>The text as a new over begins.</summary>
    public static string EndOver(string record) => record.EndsWith('|') ? record : record + "|";
}
