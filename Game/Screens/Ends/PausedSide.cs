namespace Game;

/// <summary>One side while the match stands: its score, and the way to its cards.</summary>
internal sealed class PausedSide
{
    private readonly Crest crest = new(0, 76);
    private readonly Text name = new("", TextStyle.Label, Tone.Text2), score = new("", TextStyle.Heading);

    public void Show(int club, string stand) =>
        (crest.Club, name.Value, score.Value) = (club, CONTROLLER.TeamList[club].teamName, stand.Length > 0 ? stand : "Yet to bat");

    public Plate Card(Action batting, Action bowling) => new(Skin.Card, (24, 0), new Row(
        20,
        crest,
        new Column(0, name, score).Packed(Side.Start, Side.Middle).Grow(),
        new Button("Batting", batting, height: 48).Size(120),
        new Button("Bowling", bowling, height: 48).Size(120)));
}
