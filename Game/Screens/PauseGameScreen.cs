namespace Game;

/// <summary>The match stands still.</summary>
public sealed class PauseGameScreen : MatchPage
{
    public void ResumeGame() => GameModelScript.GamePaused(false);
}
