namespace Game;

/// <summary>A question with three answers; the back key gives the third.</summary>
public sealed class ThreeActionPopup : ThreeAnswers
{
    public override PopUpType Type => PopUpType.Triple;

    protected override void Arrive() => SlideIn();
}

/// <summary>The same, there at once.</summary>
public sealed class ThreeActionPopupMax : ThreeAnswers
{
    public override PopUpType Type => PopUpType.TripleMax;
}

/// <summary>Three ways to come to something that costs coins; what they are called is fixed.</summary>
public sealed class ThreeActionPopupWithImageNCharge : ThreeAnswers
{
    private static readonly string[] labels = ["Pay", "Watch a video", "Not now"];

    private readonly Text price = new("", TextStyle.Number.At(34));

    public ThreeActionPopupWithImageNCharge()
        : base(costs: true)
    {
    }

    public override PopUpType Type => PopUpType.ThreeImageNCharge;

    /// <param name="coins">What the first way takes.</param>
    public void Show(string text, int coins, Action? pay, Action? watch)
    {
        price.Value = CONTROLLER.NumberSystem(coins);
        Show(text, "", "", "", pay, watch, null);
    }

    protected override string[] Labels(string[] asked) => labels;

    protected override Widget Layout() => Card(Icon.Film, new Row(0, Money.Coins(price)).Packed(along: Side.Middle), Answers);
}

public abstract class ThreeAnswers : Popup
{
    private readonly Button button01 = new(""), button02 = new(""), button03 = new("");

    private readonly int usual;

    /// <param name="costs">The first answer takes something away: enter gives the third.</param>
    protected ThreeAnswers(bool costs = false) => usual = costs ? 3 : 1;

    public override Button Dismissing => button03;

    protected Column Answers => new(10, button01, button02, button03);

    /// <param name="enter">The answer that enter gives, if another than usual: 1, 2 or 3.</param>
    public void Show(
        string text, string text01, string text02, string text03, Action? pressed01,
        Action? pressed02, Action? pressed03, bool closeWanted = false, Action? closed = null, int? enter = null)
    {
        var main = enter ?? usual;
        (button01.Main, button02.Main, button03.Main) = (main == 1, main == 2, main == 3);
        var labels = Labels([text01, text02, text03]);
        Wire(button01, labels[0], pressed01);
        Wire(button02, labels[1], pressed02);
        Wire(button03, labels[2], pressed03);
        Open(text, closeWanted, closed);
        Arrive();
    }

    protected virtual string[] Labels(string[] asked) => asked;

    protected virtual void Arrive()
    {
    }

    protected override Widget Layout() => Card(Icon.Info, Answers);
}
