namespace Game;

/// <summary>A match that was not played to its end is not decided by its scores.</summary>
public sealed class MP_MatchSummary : MatchSummaryBase
{
    protected override string Tell(MatchResult result) =>
        ((MP_GameModel)GameModelScript).IsBrokenOff ? ((MP_GameOverScreen)GameModelScript.GameOverScreenScript).Told : base.Tell(result);
}
