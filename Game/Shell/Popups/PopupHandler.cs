namespace Game;

/// <summary>One popup of each kind, for every scene.</summary>
public sealed class PopupHandler : SingletonScript<PopupHandler>
{
    public SingleActionPopup singleActionPopup => field ??= Make(new SingleActionPopup());

    public ChargePopUp chargePopup => field ??= Make(new ChargePopUp());

    /// <summary>The popup shown last, until it closes.</summary>
    public Popup? currentPopUp { get; internal set; }

    private T Make<T>(T popup)
        where T : Popup => new SceneObject(typeof(T).Name, Owner) { On = false }.Add(popup);
}
