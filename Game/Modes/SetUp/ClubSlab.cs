/*
 * Draws one club as a coloured slab with crest, name and an offer to change it. The constructor
 * arranges the widgets once; Show then puts in a club and the cost of changing it, and Paint takes
 * the background from the club that Show stored.
 */
using SkiaSharp;

namespace Game;

/// <summary>A slanted slab in a club's colour, with its crest, its name on two lines and what a press changes.</summary>
internal sealed class ClubSlab : Widget
{
    private readonly Text role, first = new("", TextStyle.Title), last = new("", TextStyle.Title);
    private readonly Text offer = new("", TextStyle.Strong.At(17)), price = new("", TextStyle.Strong.At(17));
    private readonly Crest crest = new(0, 96);
    private readonly Drawing gold = Money.GoldBar(20);
    private int club;

    public ClubSlab(string role)
    {
        this.role = new Text(role, TextStyle.Label);
        Fill(new Drawing(0, 0, Paint), new Row(
            22,
            crest,
            new Column(0, this.role, first, last,
                new Plate(new Skin(Tone.Ink.Fade(.6f), Radius: 3, Slant: Outline.Slant), (18, 5), new Row(8, offer, gold, price))).Packed(Side.Start))
            .At(.5f, .5f));
    }

    /// <param name="cost">Of the change, in gold.</param>
    public void Show(int club, string offer, int cost = 0)
    {
        // Kept because Paint runs later and needs it for the stripes.
        this.club = club;
        (crest.Club, this.offer.Value, price.Value) = (club, offer, PlainNumber.Write(cost));
        // A free change hides both the gold bar and the number, leaving the offer alone.
        gold.On = price.On = cost > 0;
        (first.Value, last.Value) = QuickPlayManager.TwoLines(CONTROLLER.TeamList.ElementAtOrDefault(club)?.teamName ?? "");
        // Derived from the same panel colour that Paint uses, so text and background change
        // together.
        role.Colour = first.Colour = last.Colour = ClubColours.Of(club).Panel.On();
    }

    private void Paint(SKCanvas canvas, SKRect box) => Stripes.Draw(canvas, box, ClubColours.Of(club).Panel, dark: .25f);
}
