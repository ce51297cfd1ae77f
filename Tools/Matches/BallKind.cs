using Game;

namespace Tools.Matches;

/// <summary>What became of a ball, in a word.</summary>
internal static class BallKind
{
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
