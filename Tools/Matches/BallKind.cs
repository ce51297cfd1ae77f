using Game;

namespace Tools.Matches;

/// <summary>What became of a ball, in a word.</summary>
internal static class BallKind
{
    /// <summary>Kinds that a match of some length should have.</summary>
    public static IEnumerable<string> All { get; } =
        ["bowled", "leg before", "caught", "run out", "caught behind", "stumped", "wide", "no-ball", "byes", .. Enumerable.Range(0, 7).Select(static runs => $"{runs}")];

    public static string Of(BallReport ball) => ball switch
    {
        { Wicket: WicketType.Bowled } => "bowled",
        { Wicket: WicketType.Lbw } => "leg before",
        { Wicket: WicketType.Caught } => "caught",
        { Wicket: WicketType.RunOut } => "run out",
        { Wicket: WicketType.CaughtBehind } => "caught behind",
        { Wicket: WicketType.Stumped } => "stumped",
        { IsFaced: false } => "wide",
        { IsLegal: false } => "no-ball",
        { Extras: > 0 } => "byes",
        _ => $"{ball.Runs}",
    };
}
