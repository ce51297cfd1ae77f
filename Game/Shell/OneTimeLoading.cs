namespace Game;

/// <summary>Begins the match once its ground is there and its books are open.</summary>
public sealed class OneTimeLoading(MatchPlay GameModelScript) : Component
{
    protected override void Begin()
    {
        if (MatchMode.Now.IsPlayed)
        {
            Run(BeginMatch);
        }
    }

    private IEnumerator<Wait> BeginMatch()
    {
        yield return new Wait(Until: () => GameModelScript.IsReady);
        CONTROLLER.sndController?.InitiateGroundAudio();
        GameModelScript.initiateTheGame();
        CONTROLLER.GameStartsFromSave = false;
    }
}
