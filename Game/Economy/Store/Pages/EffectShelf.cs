/*
 * Shows the effects of one kind: a stage with the name and state of the one looked at, and a row
 * of tiles for the whole shelf. Kind selects the goods and shown the place among them; whatever
 * changes either ends in Refresh, which rebuilds both areas and tells the preview behind the page
 * what to fly. Buying is left to the callback, choosing an owned effect is done here.
 */
namespace Game;

/// <summary>Trails and impacts: one flies over the ground behind the page, all of them stand below.</summary>
internal sealed class EffectShelf : Widget
{
    /// <summary>The kind that was looked at last, also on an earlier visit.</summary>
    private static int currentSFXTab;

    private readonly Action<STOREDATAS> buy;
    private readonly Layers stage = new();
    private readonly Row tiles = new(12);
    private int shown;

    /// <param name="bought">Whoever has just bought it wants to use it next.</param>
    public EffectShelf(Action<STOREDATAS> buy, STOREDATAS? bought)
    {
        this.buy = buy;
        var kinds = new Choice(Kind, SwitchInBetweenSFXTabs, "Ball trails", "Impact hits").Size(330, 46);
        Fill(new Column(14, new Layers(stage, kinds.At(1, 0)).Grow(), tiles.Size(height: 146)));
        // A bought item must belong to the current kind, or IndexOf gives -1 and Refresh fails on
        // it. Without one, the effect in use is shown, or the first where Chosen is negative.
        shown = bought is null ? Math.Max(0, Effects.Chosen(Kind)) : Goods.ToList().IndexOf(bought);
        Refresh();
    }

    private static IReadOnlyList<STOREDATAS> Goods => StoreGoods.EffectsOf(Kind);

    private static int Kind => currentSFXTab;

    /// <summary>The choice also tells where it begins.</summary>
    private void SwitchInBetweenSFXTabs(int kind)
    {
        // Stops the call that the choice makes while the constructor runs. On a real switch the
        // kind is set before LookAt, because Refresh reads Goods through it and would otherwise
        // show the old shelf.
        if (kind != Kind)
        {
            currentSFXTab = kind;
            LookAt(Math.Max(0, Effects.Chosen(kind)));
        }
    }

    private void LookAt(int place)
    {
        shown = place;
        Refresh();
    }

    private void Refresh()
    {
        var item = Goods[shown];
        // The preview follows the effect looked at, even if it is neither owned nor in use.
        ParticlePreviewManager.instance?.RenderParticle(Kind, shown);
        stage.Fill(
            new Column(0, new Text(Kind == Effects.Trails ? "Ball trail" : "Impact hit", TextStyle.Label, Tone.Optic),
                new Text(item.Name, TextStyle.Hero.At(70)) { Glow = true }).Packed(Side.Start).At(0, 1, 0, -10),
            State(item, shown, "Buy", 58).At(1, 1, 0, -10));
        // The tiles are made anew because their edge and state are fixed when they are built.
        tiles.Fill([.. Goods.Select(Tile)]);
    }

    /// <summary>
    /// Pressing the tile only looks at the effect; the small button from State inside it buys or
    /// uses it.
    /// </summary>
    private Button Tile(STOREDATAS item, int place) => new Button(
        () => LookAt(place),
        new Column(
            4,
            new EffectPicture(Kind, place, moves: false).Size(height: 70),
            new Text(item.Name, TextStyle.Strong.At(19), align: Side.Middle),
            new Row(0, State(item, place, "", 32)).Packed(along: Side.Middle),
            new Space(6)),
        ProductCard.Offer(item))
    { Surface = Skin.Card with { Radius = 8, Edge = place == shown ? Tone.Optic : Skin.Card.Edge }, IsChosen = () => place == shown }.Grow().Named($"Effect{place}");

    /// <summary>An effect's price, or whether the player's ball wears it.</summary>
    private Widget State(STOREDATAS item, int place, string word, float height) =>
        !item.IsOwned() ? Page.Price(word, item.Price, isGold: true, () => buy(item), height).Named(item.Event)
        : Effects.Chosen(Kind) == place
            ? new Plate(height > 40 ? Skin.Glass : Skin.None, (14, 0),
                new Row(8, Icon.Check.Sized(18, Tone.Good, 2.6f), new Text("In use", TextStyle.Label, Tone.Good))).Size(height: height)
        : new Button("Use", () => Use(place), main: height > 40, height: height).Named($"Use{place}");

    private void Use(int place)
    {
        // Comes before LookAt, so that the rebuilt labels already say "In use" at this place.
        Effects.Choose(Kind, place);
        LookAt(place);
    }
}
