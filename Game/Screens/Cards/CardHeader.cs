/*
 * Draws the heading of a score card in the colours of one club. Show sets the club, the innings
 * and the text colours, and Paint reads the club back from the small crest, so both crests and the
 * stripes agree.
 */
using SkiaSharp;

namespace Game;

/// <summary>Whose card it is: a slab in the club's colour, its crest small before the name and large behind it.</summary>
public sealed class CardHeader : Widget
{
    private readonly Crest crest = new(0, 72);
    private readonly Text innings = new("", TextStyle.Label), team = new("", TextStyle.Title), title;

    public CardHeader(string what)
    {
        title = new Text(what, TextStyle.Heading, align: Side.End);
        Fill(new Plate(Skin.None, (44, 0), new Row(24, crest, new Column(-2, innings, team).Packed(Side.Start, Side.Middle).Grow(), title)));
        Height = 92;
    }

    public void Show(int club, string when)
    {
        (crest.Club, innings.Value, team.Value) = (club, when, CONTROLLER.TeamList[club].teamName);
        innings.Colour = team.Colour = title.Colour = ClubColours.Of(club).Panel.On();
    }

    protected override void Paint(SKCanvas canvas)
    {
        Stripes.Draw(canvas, Box, ClubColours.Of(crest.Club).Panel, dark: .2f);
        using var slab = Outline.Slab(Box, 0, Outline.Slant);
        using var faint = new SKPaint { Color = SKColors.White.Fade(.2f) };
        canvas.Save();
        canvas.ClipPath(slab, antialias: true);
        // The layer makes the finished crest faint as a whole, not each of its shapes. At 240 high
        // it overhangs the 92 high heading, so the slab clips it.
        canvas.SaveLayer(faint);
        Crest.Draw(canvas, crest.Club, SKRect.Create(Box.Right - 380, Box.MidY - 105, 240, 240));
        // Ends the layer and blends it in; the next Restore lifts the clip.
        canvas.Restore();
        canvas.Restore();
    }
}
