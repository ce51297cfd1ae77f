using SkiaSharp;

namespace Game;

/// <summary>One side while the match stands: its score in the colour of the club, and the way to its cards.</summary>
internal sealed class PausedSide
{
    private readonly Crest crest = new(0, 112);
    private readonly Text name = new("", TextStyle.Heading, SKColors.White), score = new("", TextStyle.Big.At(40), SKColors.White);

    public void Show(int club, string stand) =>
        (crest.Club, name.Value, score.Value) = (club, CONTROLLER.TeamList[club].teamName, stand.Length > 0 ? $"{stand} overs" : "Yet to bat");

    public Layers Card(Action batting, Action bowling) => new(
        new Drawing(0, 0, (canvas, box) => Stripes.DrawCard(canvas, box, ClubColours.Of(crest.Club).Main.Deep().Light(.06f))),
        new Plate(Skin.None, (32, 0), new Row(
            26,
            crest,
            new Column(0, name, score).Packed(Side.Start, Side.Middle).Grow(),
            new Column(14, new Button("Batting", batting, height: 48), new Button("Bowling", bowling, height: 48)).Packed(along: Side.Middle).Size(150))));
}
