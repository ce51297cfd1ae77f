namespace Game;

/// <summary>
/// Begins the match once its books are open, everybody on the ground is dressed and every page was drawn once; until then
/// it stays covered.
/// </summary>
public sealed class OneTimeLoading(MatchPlay GameModelScript) : Component
{
    /// <summary>Nobody waits longer for a shirt.</summary>
    private const float MostSeconds = 3;

    /// <summary>On a new machine the graphics driver may need some seconds for what it will find ready from then on.</summary>
    private const float MostForRehearsal = 12;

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
        var (wardrobe, began) = (Scene.Current.Find("LoadCharacterAssets")?.Get<LoadCharacterAssets>(), Clock.Real);
        yield return new Wait(Until: () => wardrobe is not { IsDressed: false } || Clock.Real > began + MostSeconds);
        yield return new Wait(Until: () => Scene.IsRehearsed || Clock.Real > began + MostForRehearsal);
        HideMe(1);
    }
}
