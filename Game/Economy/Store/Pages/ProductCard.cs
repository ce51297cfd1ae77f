using SkiaSharp;

namespace Game;

/// <summary>A product with its price on the button that buys it.</summary>
internal static class ProductCard
{
    private const int MostOfRow = 4;

    public static Widget Coins(STOREDATAS pack, int place, Action<STOREDATAS> buy) => new Plate(
        Skin.Card, (20, 14),
        new Column(
            6,
            new Drawing(0, 90, (canvas, box) => DrawHeap(canvas, box, place)),
            new Text(CONTROLLER.NumberSystem(pack.ContentAmount), TextStyle.Big.At(40), align: Side.Middle),
            Page.Price("", pack.Price, isGold: true, () => buy(pack)).Named(pack.Event)),
        Offer(pack)).Size(height: 221);

    /// <param name="what">Of what it lasts for so many.</param>
    /// <param name="figure">Who shows it: "Batter" or "Bowler".</param>
    public static Widget Booster(STOREDATAS pack, string what, Func<int> held, string figure, SKColor colour, Action<STOREDATAS> buy) => new Layers(
        new Plate(new Skin(colour.Deep(), Radius: 12), 0, new Drawing(0, 0, (canvas, box) => DrawPanel(canvas, box, colour.Deep().Light(.08f)))),
        // An own eleven has no photographs: the player's club lends it somebody.
        new PhotoFigure($"Photos/{figure}/{Math.Max(0, LeagueEntry.HomeGround)}", 240).At(0, 1, 150, 20),
        new Column(
            6,
            new Text($"You have {CONTROLLER.NumberSystem(held())}", TextStyle.Label, align: Side.End),
            new Text(pack.Name, TextStyle.Title.At(40), align: Side.End),
            // As high for one line as for two: what lies below stands at the same height on both cards.
            new Row(0, new Space(), new Text(pack.DescriptionText, TextStyle.Body, align: Side.End) { Lines = 2 }.Size(270, 46)),
            new Space(18),
            new Text($"For {pack.ContentAmount} {what}", TextStyle.Strong, Tone.Optic, Side.End),
            new Row(0, new Space(), Page.Price("", pack.Price, isGold: true, () => buy(pack), 54).Named(pack.Event).Size(180))).Size(330).At(1, .62f, -26),
        Offer(pack)).Grow();

    public static Widget Offer(STOREDATAS pack) => Marks.Chip(pack.bonusStr, Tone.Optic).Shown(pack.bonusStr.Length > 0).At(1, 0, -10, 10);

    private static void DrawPanel(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var card = Outline.Slab(box, 12);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        Stripes.Draw(canvas, box, colour, slant: 0);
        canvas.Restore();
    }

    /// <summary>One coin for the smallest pack, and a row more for each that costs more.</summary>
    private static void DrawHeap(SKCanvas canvas, SKRect box, int place)
    {
        const float coin = 38;
        var (left, widest) = (1 + place * 2, Math.Min(MostOfRow, 1 + place));
        for (var row = 0; left > 0 && widest - row > 0; row++)
        {
            var count = Math.Min(left, widest - row);
            for (var each = 0; each < count; each++)
            {
                Money.Draw(canvas, SKRect.Create(box.MidX - coin / 2 + (each - (count - 1) / 2f) * 29, box.Bottom - coin - row * 17, coin, coin),
                    isGold: false);
            }
            left -= count;
        }
    }
}
