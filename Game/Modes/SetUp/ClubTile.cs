/*
 * Shows one club as a button that can be marked as chosen. The owner sets IsChosen; Measure then
 * picks the text colours and Paint the plate, both from that flag.
 */
using SkiaSharp;

namespace Game;

/// <summary>A club among others: crest and name. The chosen one is a chalk plate.</summary>
internal sealed class ClubTile : Widget
{
    private readonly Text first = new("", TextStyle.Label.At(14)), last = new("", TextStyle.Strong.At(20));

    public ClubTile(int club, Action pressed)
    {
        Club = club;
        Share = 1;
        Fill(new Button(pressed, new Drawing(0, 0, Paint), new Row(12, new Crest(club, 54), new Column(0, first, last).Packed(Side.Start)).At(.5f, .5f))
        { IsChosen = () => IsChosen }.Named($"Club{club}"));
    }

    public int Club { get; }

    public bool IsChosen { get; set; }

    /// <summary>
    /// Name and colours are set before the base measures, since the size depends on the text. Dark
    /// text belongs to the chalk plate in Paint, so change both together.
    /// </summary>
    protected override SKSize Measure(float room)
    {
        (first.Value, last.Value) = QuickPlayManager.TwoLines(CONTROLLER.TeamList.ElementAtOrDefault(Club)?.teamName ?? "");
        (first.Colour, last.Colour) = IsChosen ? (Tone.Slate5, Tone.Ink) : (Tone.Text2, Tone.Text);
        return base.Measure(room);
    }

    private void Paint(SKCanvas canvas, SKRect box) =>
        (IsChosen ? new Skin(Tone.Chalk, Radius: 5, Shadow: 6) : Skin.Row with { Top = Tone.Slate8.Fade(.92f), Edge = SKColors.White.Fade(.14f) })
            .Draw(canvas, box);
}
