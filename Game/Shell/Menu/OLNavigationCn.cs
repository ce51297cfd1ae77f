namespace Game;

/// <summary>
/// Gives the back key its one meaning: the popup in front is dismissed, or the page shown last does what it has asked for.
/// </summary>
public sealed class OLNavigationCn : SingletonScript<OLNavigationCn>
{
    private const float DoubleStrokeSeconds = .4f;

    /// <summary>False switches the back key off.</summary>
    public bool _interActable = true;

    private static Action? navigationBack;

    private float restsUntil;

    public static OLNavigationCn? Instance => instance;

    public static void AddBackCallBack(Action back) => navigationBack = back;

    /// <summary>Whoever opens over another page gives that page its action back when he closes.</summary>
    public static Action? GetCurrentBackAction() => navigationBack;

    public static void ResetnavigationCN() => navigationBack = null;

    /// <summary>The key may have led here: whoever strikes it twice does not go on unseen.</summary>
    public static void GiveTimeToLook() => Instance?.restsUntil = Clock.Real + DoubleStrokeSeconds;

    protected override void Step()
    {
        if (_interActable && Clock.Real >= restsUntil && Input.Pressed(Key.Escape))
        {
            GoBack();
        }
    }

    protected override void Hidden() => ResetnavigationCN();

    /// <summary>What the pages of the last scene asked for is gone with them.</summary>
    protected override void SceneLoaded(string name, int index) => ResetnavigationCN();

    private static void GoBack()
    {
        if (navigationBack is null || CONTROLLER.isLoadingpage)
        {
            return;
        }
        if (PopupHandler.instance?.currentPopUp is { } popup)
        {
            popup.Dismissing?.Press();
        }
        else
        {
            navigationBack();
        }
    }
}
