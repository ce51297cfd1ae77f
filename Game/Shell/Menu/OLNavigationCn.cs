namespace Game;

/// <summary>
/// Gives the back key its one meaning: the popup in front is dismissed, or the page shown last does what it has asked for.
/// </summary>
public sealed class OLNavigationCn : SingletonScript<OLNavigationCn>
{
    /// <summary>
    /// Whoever strikes the key twice has not seen yet where it has led him. No clock tells it: a page that was long in coming has not been
    /// seen longer, and after hours the clock begins anew with a scene.
    /// </summary>
    private const int DoubleStrokeSteps = 24;

    /// <summary>False switches the back key off.</summary>
    public bool _interActable = true;

    private static Action? navigationBack;

    private int stepsToRest;

    public static OLNavigationCn? Instance => instance;

    /// <summary>What the key would answer.</summary>
    private static (Popup? Popup, Action? Back) Next => (PopupHandler.instance?.currentPopUp, navigationBack);

    public static void AddBackCallBack(Action back) => navigationBack = back;

    /// <summary>Whoever opens over another page gives that page its action back when he closes.</summary>
    public static Action? GetCurrentBackAction() => navigationBack;

    public static void ResetnavigationCN() => navigationBack = null;

    protected override void Step()
    {
        stepsToRest = Math.Max(0, stepsToRest - 1);
        if (_interActable && stepsToRest == 0 && Input.Pressed(Key.Escape))
        {
            GoBack();
        }
    }

    protected override void Hidden() => ResetnavigationCN();

    /// <summary>What the pages of the last scene asked for is gone with them.</summary>
    protected override void SceneLoaded(string name, int index) => ResetnavigationCN();

    private void GoBack()
    {
        if (navigationBack is null || CONTROLLER.isLoadingpage)
        {
            return;
        }
        var before = Next;
        if (before.Popup is { } popup)
        {
            popup.Dismissing?.Press();
        }
        else
        {
            navigationBack();
        }
        // In a match it may have found nothing to do yet. Pages of the menu also lead back within themselves.
        stepsToRest = Next == before && GameController.instance is null ? 0 : DoubleStrokeSteps;
    }
}
