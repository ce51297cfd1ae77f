namespace Game;

/// <summary>Names the champions while they lift their cup.</summary>
public sealed class ChampionsInfo : MatchPage
{
    private readonly Crest teamLogo = new(0, 56);
    private readonly Text teamName = new("", TextStyle.Heading), honour = new("", TextStyle.Label.At(22), Tone.Optic.On(), Side.Middle);

    /// <param name="title">What they are now.</param>
    public void setInfo(string name, int club, string title = "Champions")
    {
        ShowMe();
        (teamLogo.Club, teamName.Value, honour.Value) = (club, name.ToUpperInvariant(), title);
    }

    protected override Widget Layout() => new Layers(new Plate(
        Skin.Glass, (28, 10), new Row(18, teamLogo, teamName.Grow(), Marks.Chip(honour, Tone.Optic))).Size(640).At(.5f, 0, 0, 28));
}
