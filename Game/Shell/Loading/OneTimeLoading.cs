namespace Game;

/// <summary>
/// Begins the match once its books are open, everybody on the ground is dressed and every page was drawn once; until then
/// it stays covered.
/// </summary>
public sealed class OneTimeLoading(MatchPlay GameModelScript) : Component
{
    /// <summary>Nobody waits longer for a shirt.</summary>
    private const float MostSeconds = 3;

    private const int Parts = 2;

    private int fullyLoaded;

    /// <summary>One part of the match is ready.</summary>
    public void HideMe(int loadCount)
    {
        fullyLoaded += loadCount;
        LoadingScreen.ShowProgress(fullyLoaded / (float)Parts);
        if (fullyLoaded != Parts)
        {
            return;
        }
        CONTROLLER.sndController?.InitiateGroundAudio();
        GameModelScript.initiateTheGame();
        LoadingScreen.HideSceneLoading();
        CONTROLLER.GameStartsFromSave = false;
        Owner.On = false;
    }

    protected override void Begin()
    {
        if (!MatchMode.Now.IsPlayed)
        {
            LoadingScreen.HideSceneLoading();
            return;
        }
        CONTROLLER.isLoadingpage = true;
        Run(OpenBooks);
        Run(Dress);
    }

    private IEnumerator<Wait> OpenBooks()
    {
        yield return new Wait(Until: () => GameModelScript.IsReady);
        HideMe(1);
    }

    private IEnumerator<Wait> Dress()
    {
        var (wardrobe, latest) = (Scene.Current.Find("LoadCharacterAssets")?.Get<LoadCharacterAssets>(), Clock.Real + MostSeconds);
        yield return new Wait(Until: () => (wardrobe is not { IsDressed: false } && Scene.IsRehearsed) || Clock.Real > latest);
        HideMe(1);
    }
}
