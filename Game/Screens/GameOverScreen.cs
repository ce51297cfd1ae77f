namespace Game;

/// <summary>Who has won, and what next.</summary>
public sealed class GameOverScreen : MatchPage
{
    /// <summary>0 where the player's side has won, 1 where it has lost, else a tie.</summary>
    public int gameWonBy = 2;

    /// <summary>The match makes room for its super over.</summary>
    public void ShowSuperoverProgress()
    {
        GameModelScript.Ground.showPlayers(false);
        GameModelScript.UpdateAction(MatchAction.MatchOver);
        CONTROLLER.gameCompleted = true;
    }

    public void GameQuit() => GameModelScript.GameQuitted();
}
