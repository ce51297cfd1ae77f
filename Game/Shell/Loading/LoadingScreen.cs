namespace Game;

/// <summary>
/// Covers the screen whenever the game waits: for a scene, with a bar that shows how much of it is there, or for something
/// else, with a message. Meanwhile the back key does nothing. Every new scene takes the cover away, but a match keeps it
/// until everybody is on the ground.
/// </summary>
public sealed class LoadingScreen : SingletonScript<LoadingScreen>
{
    /// <summary>In the menu a message can be read for a moment.</summary>
    private const float SecondsInMenu = 1;

    private static string scene = "";

    private LoadingPage page = null!;

    /// <summary>The scene behind the cover, until one is there.</summary>
    private string? awaited;

    /// <summary>The name of the scene that plays now.</summary>
    public static string activeSceneName => scene;

    /// <param name="module">The group of tips shown meanwhile; there is one.</param>
    public static void ShowSceneLoading(string module, string text, string scene)
    {
        instance?.Cover(text, scene);
        Scene.Load(scene);
    }

    /// <summary>A match tells how far it has come since its scene was there, from 0 to 1.</summary>
    public static void ShowProgress(float part) => instance?.page.AfterScene = part;

    public static void HideSceneLoading() => HideMeWithDelay();

    /// <param name="hidesPlay">Nobody is to be seen behind the message.</param>
    public static void ShowMe(string module, string text, bool hidesPlay = false)
    {
        instance?.page.ShowMessage(text, withTip: true, hidesPlay);
        CONTROLLER.isLoadingpage = instance is not null;
    }

    /// <summary>Shows a message, and after a while does two things one after the other. The caller takes the message away.</summary>
    public static void ShowMe(string module, string text, Action? action, float wait, Action? action2)
    {
        ShowMe(module, text);
        instance?.page.ShowMessage(text, withTip: false);
        instance?.Run(Act(action, wait, action2));
    }

    public static void HideMe()
    {
        if (scene == CONTROLLER.SCENENAME_MAINMENU && instance is { } cover)
        {
            cover.After(SecondsInMenu, HideMeWithDelay);
        }
        else
        {
            HideMeWithDelay();
        }
    }

    public static void HideMeWithDelay()
    {
        CONTROLLER.isLoadingpage = false;
        instance?.page.Owner.On = false;
    }

    protected override void Arrived() => page = new SceneObject("Panel", Owner) { On = false }.Add(new LoadingPage());

    protected override void SceneLoaded(string name, int index)
    {
        if (awaited is not null && awaited != name)
        {
            // The ground could not be built.
            Standstill.Tell();
        }
        (scene, awaited) = (name, null);
        Photo.LetGo();
        FineHeads.LetGo();
        HaltAll();
        CancelAll();
        if (Scene.Current.Find("OneTimeLoading") is null)
        {
            HideMeWithDelay();
        }
    }

    private void Cover(string text, string next)
    {
        awaited = next;
        page.ShowScene(text, isMatch: next != CONTROLLER.SCENENAME_MAINMENU);
        CONTROLLER.isLoadingpage = true;
    }

    private static IEnumerator<Wait> Act(Action? action, float wait, Action? action2)
    {
        yield return wait;
        action?.Invoke();
        yield return 0;
        yield return 0;
        action2?.Invoke();
    }
}
