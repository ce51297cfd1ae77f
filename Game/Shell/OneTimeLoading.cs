namespace Game;

/// <summary>Begins the match once its ground is there.</summary>
public sealed class OneTimeLoading(MatchPlay GameModelScript) : Component
{
    protected override void Begin()
    {
        if (CONTROLLER.gameMode != CONTROLLER.GameMode.None)
        {
            After(.2f, GameModelScript.initiateTheGame);
        }
    }
}
