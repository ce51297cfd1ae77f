namespace Game;

/// <summary>What the match shows of the challenge of sixes.</summary>
public abstract partial class MatchPlay
{
    public CrispScoreBoard CrispScoreBoardScript => Page<CrispScoreBoard>();

    public CrispLivesTween CrispLivesTweenScript => Page<CrispLivesTween>();

    public CrispGamePause CrispGamePauseScript => Page<CrispGamePause>();

    public CrispGameOver CrispGameOverScript => Page<CrispGameOver>();

    /// <summary>The last life is lost.</summary>
    private void EndChallenge()
    {
        CanPauseGame = false;
        action = MatchAction.None;
        HideAll();
        Sides.Bowling.inningsPlayed = "yes";
        CrispGameOverScript.ShowMe();
    }
}
