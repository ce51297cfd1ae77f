/*
 * Keeps the popups and the order in which the open ones lie over each other. A popup is made when
 * its property is first read and is used again after that. Popup.Open and Popup.Disable report to
 * Opened and Closed, and the list they change decides both the drawing order and which popup the
 * back key reaches.
 */
namespace Game;

#pragma warning disable CA1720 // The kinds are known by these names.
public enum PopUpType { None, Single, Double, Triple, TripleMax, ChargePopUp, ThreeImageNCharge, DoubleMaxText }
#pragma warning restore CA1720

/// <summary>One popup of each kind, for every scene.</summary>
public sealed class PopupHandler : SingletonScript<PopupHandler>
{
    /// <summary>
    /// From back to front, with no popup in it twice.
    /// </summary>
    private readonly List<Popup> open = [];

    public SingleActionPopup singleActionPopup => field ??= Make(new SingleActionPopup());

    public TwoActionPopup twoActionPopup => field ??= Make(new TwoActionPopup());

    public ThreeActionPopup threeActionPopup => field ??= Make(new ThreeActionPopup());

    public ThreeActionPopupMax threeActionPopupMax => field ??= Make(new ThreeActionPopupMax());

    public ChargePopUp chargePopup => field ??= Make(new ChargePopUp());

    public ThreeActionPopupWithImageNCharge threeActionPopupWithImageNCharge => field ??= Make(new ThreeActionPopupWithImageNCharge());

    public DoubleMaxPopup doubleMaxPopup => field ??= Make(new DoubleMaxPopup());

    /// <summary>The kind shown last.</summary>
    public PopUpType popUpType { get; private set; } = PopUpType.Single;

    /// <summary>The popup in front. When it closes, one that was covered counts again.</summary>
    public Popup? currentPopUp => open.LastOrDefault();

    /// <summary>
    /// A popup that is not open has index -1, which becomes 0, so its Order is still a valid one.
    /// </summary>
    internal int PlaceOf(Popup popup) => Math.Max(0, open.IndexOf(popup));

    internal void Opened(Popup popup)
    {
        // Taking it out first brings a popup that is shown again to the front: A, B becomes B, A
        // when A is opened once more.
        open.Remove(popup);
        open.Add(popup);
        popUpType = popup.Type;
    }

    internal void Closed(Popup popup) => open.Remove(popup);

    /// <summary>
    /// The object is off before the popup is added, so making one does not show it.
    /// </summary>
    private T Make<T>(T popup)
        where T : Popup => new SceneObject(typeof(T).Name, Owner) { On = false }.Add(popup);
}
