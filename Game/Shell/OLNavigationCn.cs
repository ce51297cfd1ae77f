namespace Game;

/// <summary>The back key closes the popup in front, or does what the page shown last has asked for.</summary>
public sealed class OLNavigationCn : Component
{
    private static Action? navigationBack;

    public static void AddBackCallBack(Action back) => navigationBack = back;

    public static void ResetnavigationCN() => navigationBack = null;

    protected override void Step()
    {
        if (!Input.Pressed(Key.Escape) || CONTROLLER.isLoadingpage || navigationBack is null)
        {
            return;
        }
        if (PopupHandler.instance?.currentPopUp is { } popup)
        {
            popup.Dismissing.Press();
        }
        else
        {
            navigationBack();
        }
    }
}
