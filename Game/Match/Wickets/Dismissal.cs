namespace Game;

/// <summary>How a batsman was out, as the scorecard tells it in two parts.</summary>
public readonly record struct Dismissal(string Status, string Status1)
{
    /// <summary>Null where nothing is to be told.</summary>
    /// <param name="fielder">Who took or threw the ball.</param>
    /// <param name="thrownTo">Who broke the wicket with the throw; null after a direct hit.</param>
    public static Dismissal? Of(int wicketType, string bowler, string keeper, string fielder, string? thrownTo) => wicketType switch
    {
        WicketType.Bowled => new(" ", $"b {bowler}"),
        WicketType.Lbw => new("lbw ", $"b {bowler}"),
        WicketType.Caught => new($"c {fielder}", $"b {bowler}"),
        WicketType.RunOut => new($"run out ({fielder}{(thrownTo is null ? "" : $" / {thrownTo}")})", " "),
        WicketType.CaughtBehind => new($"c {keeper}", $"b {bowler}"),
        WicketType.Stumped => new($"st {keeper}", $"b {bowler}"),
        _ => null,
    };
}
