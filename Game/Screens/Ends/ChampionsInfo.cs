namespace Game;

/// <summary>Names the champions while they lift their cup.</summary>
public sealed class ChampionsInfo : MatchPage
{
    private readonly Crest teamLogo = new(0, 56);
    private readonly Text teamName = new("", TextStyle.Heading);

    public void setInfo(string name, int club)
    {
        ShowMe();
        (teamLogo.Club, teamName.Value) = (club, name.ToUpperInvariant());
    }

    protected override Widget Layout() => new Layers(new Plate(
        Skin.Glass, (28, 10), new Row(18, teamLogo, teamName.Grow(), Marks.Chip("Champions", Tone.Optic, 22))).Size(640).At(.5f, 0, 0, 28));
}
