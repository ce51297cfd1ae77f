/*
 * Shows a notice with one button, which the back key presses too; Show wires that button anew, so
 * no action from an earlier notice stays on it.
 */
namespace Game;

/// <summary>A notice with one button.</summary>
public sealed class SingleActionPopup : Popup
{
    private readonly Button button = new("", main: true);

    public override PopUpType Type => PopUpType.Single;

    public override Button Dismissing => button;

    public void Show(string text, string buttonText, Action? pressed = null, bool closeWanted = false, Action? closed = null)
    {
        Wire(button, buttonText, pressed);
        Open(text, closeWanted, closed);
        SlideIn();
    }

    protected override Widget Layout() => Card(Icon.Info, button);
}
