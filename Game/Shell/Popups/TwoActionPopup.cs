namespace Game;

/// <summary>A question with two answers; the back key gives the second.</summary>
public sealed class TwoActionPopup : TwoAnswers
{
    public override PopUpType Type => PopUpType.Double;

    public override Button Dismissing => button02;

    protected override Widget Layout() => Card(Icon.Info, new Row(14, button02.Grow(), button01.Grow()));
}

/// <summary>A question whose answers stand below each other, with room for long ones. The back key does nothing.</summary>
public sealed class DoubleMaxPopup : TwoAnswers
{
    public override PopUpType Type => PopUpType.DoubleMaxText;

    public override Button? Dismissing => null;

    protected override Widget Layout() => Card(Icon.Info, new Column(10, button01, button02));
}

public abstract class TwoAnswers : Popup
{
    protected readonly Button button01 = new("", main: true), button02 = new("");

    /// <param name="costs">The first answer takes something away: enter gives the second.</param>
    public void Show(
        string text, string text01, string text02, Action? pressed01, Action? pressed02, bool closeWanted = false, Action? closed = null, bool costs = false)
    {
        (button01.Main, button02.Main) = (!costs, costs);
        Wire(button01, text01, pressed01);
        Wire(button02, text02, pressed02);
        Open(text, closeWanted, closed);
        SlideIn();
    }
}
