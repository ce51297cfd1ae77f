using SkiaSharp;

namespace Game;

/// <summary>Coins and gold for nothing, over the main menu. They are in the wallet when the player takes them.</summary>
public sealed class BonusPanel(string title, string text) : Screen
{
    private const float Away = 800;

    private readonly Text coinText = new("", TextStyle.Big), goldText = new("", TextStyle.Big);
    private readonly Layers card = new() { DropsIn = true };
    private (int Coins, int Gold, Action? Claimed) offer;
    private Row coinRow = null!, goldRow = null!;

    public override int Order => PageLayer.Window;

    public override bool TakesKeys => true;

    public override float FadeSeconds => .16f;

    public void Show(int coins, int gold, Action claimed)
    {
        offer = (coins, gold, claimed);
        _ = Tree;
        (coinText.Value, goldText.Value) = (CONTROLLER.NumberSystem(coins), CONTROLLER.NumberSystem(gold));
        (coinRow.On, goldRow.On) = (coins > 0, gold > 0);
        Owner.On = true;
        card.LocalPosition = new Vector3(0, Away, 0);
        card.MoveTo(default, 1, local: true).Ease(Ease.OutBack).RealTime();
    }

    public void Claim()
    {
        Owner.On = false;
        Preferences.Together(() =>
        {
            Wallet.Revise_Coins(Wallet.Earn, offer.Coins);
            Wallet.Revise_Gold(Wallet.Earn, offer.Gold);
            offer.Claimed?.Invoke();
        });
    }

    protected override Widget Layout()
    {
        (coinRow, goldRow) = (new Row(12, Money.Coin(52), coinText), new Row(12, Money.GoldBar(52), goldText));
        card.Fill(new Plate(new Skin(Tone.Slate7, Tone.Slate9, 12, SKColors.White.Fade(.3f), Shadow: 30), (48, 40), new Column(
            24,
            new Row(0, Marks.Seam(220)).Packed(along: Side.Middle),
            new Text(title, TextStyle.Title, align: Side.Middle),
            new Text(text, TextStyle.Body, Tone.Text2, Side.Middle) { Lines = 2 },
            new Row(44, coinRow, goldRow).Packed(along: Side.Middle),
            new Button("Claim", Claim, main: true, height: 60))).Size(560).At(.5f, .5f));
        return new Layers(new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 0), 0) { Blocks = true }, card);
    }
}
