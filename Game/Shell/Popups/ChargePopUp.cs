/*
 * Asks the player to confirm a price in coins, gold or both. Show fills the buttons and amounts
 * that are kept as fields, and Layout places those same widgets on the card.
 */
namespace Game;

/// <summary>Asks before the player pays. Enter does not.</summary>
public sealed class ChargePopUp : Popup
{
    /// <summary>
    /// The second button is the main one and also what the back key presses, so both keys lead away
    /// from paying.
    /// </summary>
    private readonly Button button01 = new(""), button02 = new("", main: true);
    private readonly Text coinsText = new("", TextStyle.Number.At(34)), goldText = new("", TextStyle.Number.At(34));
    private readonly Row coinsObj, goldObj;

    public ChargePopUp() => (coinsObj, goldObj) = (Money.Coins(coinsText), Money.Gold(goldText));

    public override PopUpType Type => PopUpType.ChargePopUp;

    public override Button Dismissing => button02;

    /// <param name="coins">What it costs; nothing is said of a cost of 0.</param>
    public void Show(string text, string text01, string text02, Action? pressed01, Action? pressed02, int coins, int gold)
    {
        Wire(button01, text01, pressed01);
        Wire(button02, text02, pressed02);
        (coinsObj.On, coinsText.Value) = (coins != 0, CONTROLLER.NumberSystem(coins));
        (goldObj.On, goldText.Value) = (gold != 0, CONTROLLER.NumberSystem(gold));
        // Opens last, when labels, actions and prices are set. With coins 50 and gold 0, the coins
        // row is on and the gold row is off.
        Open(text);
    }

    protected override Widget Layout() => Card(
        Icon.TurnBack,
        new Row(36, coinsObj, goldObj).Packed(along: Side.Middle),
        new Row(14, button02.Grow(), button01.Grow()));
}
