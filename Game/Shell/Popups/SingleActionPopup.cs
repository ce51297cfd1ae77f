namespace Game;

/// <summary>A notice with one button.</summary>
public sealed class SingleActionPopup : Popup
{
    private readonly Button button = new("", main: true);

    public override Button Dismissing => button;

    public void Show(string text, string buttonText, Action? pressed = null)
    {
        Wire(button, buttonText, pressed);
        Open(text);
        SlideIn();
    }

    protected override Widget Layout() => Card(Icon.Info, button);
}
