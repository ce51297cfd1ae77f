namespace Game;

/// <summary>Trails and impacts: one is shown large, all of them stand below.</summary>
internal sealed class EffectShelf : Widget
{
    private readonly Action<STOREDATAS> buy;
    private readonly Layers stage = new();
    private readonly Row tiles = new(12);
    private int shown;

    public EffectShelf(Action<STOREDATAS> buy)
    {
        this.buy = buy;
        Fill(new Column(14, stage.Grow(), tiles.Size(height: 146)));
        SwitchInBetweenSFXTabs(CONTROLLER.currentSFXTab);
    }

    private static IReadOnlyList<STOREDATAS> Goods => IsTrails ? StoreGoods.SplFX_Ball_DatasList : StoreGoods.SplFX_Impact_DatasList;

    private static bool IsTrails => CONTROLLER.currentSFXTab == Effects.Trails;

    private void SwitchInBetweenSFXTabs(int kind)
    {
        (CONTROLLER.currentSFXTab, shown) = (kind, 0);
        Refresh();
    }

    private void Refresh()
    {
        var item = Goods[shown];
        stage.Fill(
            new EffectPicture(CONTROLLER.currentSFXTab, shown, moves: true),
            new Column(0, new Text(IsTrails ? "Ball trail" : "Impact hit", TextStyle.Label, Tone.Optic), new Text(item.Name, TextStyle.Hero.At(70))).Packed(Side.Start).At(0, 1, 0, -10),
            new Row(8, Kind("Ball trails", Effects.Trails), Kind("Impact hits", Effects.Hits)).At(1, 0),
            Price(item, "Buy", 58).At(1, 1, 0, -10));
        tiles.Fill([.. Goods.Select((each, place) => Tile(each, place))]);
    }

    private Button Kind(string name, int kind) => new Button(name, () => SwitchInBetweenSFXTabs(kind), height: 42) { Main = CONTROLLER.currentSFXTab == kind };

    private Button Tile(STOREDATAS item, int place) => new Button(
        () =>
        {
            shown = place;
            Refresh();
        },
        new Column(
            4,
            new EffectPicture(CONTROLLER.currentSFXTab, place, moves: false).Size(height: 70),
            new Text(item.Name, TextStyle.Strong.At(19), align: Side.Middle),
            new Row(0, Price(item, "", 32)).Packed(along: Side.Middle)),
        ProductCard.Offer(item))
    { Surface = Skin.Card with { Radius = 8, Edge = place == shown ? Tone.Optic : Skin.Card.Edge } }.Grow().Named($"Effect{place}");

    private Widget Price(STOREDATAS item, string word, float height) => item.IsOwned()
        ? new Row(8, Icon.Check.Sized(18, Tone.Good, 2.6f), new Text("Yours", TextStyle.Label, Tone.Good)).Size(height: height)
        : Page.Price(word, item.Price, isGold: true, () => buy(item), height).Named(item.Event);
}
