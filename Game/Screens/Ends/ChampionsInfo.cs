namespace Game;

/// <summary>Names the champions while they lift their cup, and whoever else is honoured.</summary>
public sealed class ChampionsInfo : MatchPage
{
    private const string Champions = "Champions";

    private readonly Confetti confetti = new();
    private readonly Drawing teamStrip;
    private readonly Crest teamLogo = new(0, 82);
    private readonly Text
        honour = new("", TextStyle.Label.At(17), Tone.Optic),
        teamName = new("", TextStyle.Hero.At(46)),
        margin = new("", TextStyle.Heading, align: Side.End);

    private readonly Column final;

    public ChampionsInfo()
    {
        teamStrip = new Drawing(0, 0, (canvas, box) => Stripes.Draw(canvas, box, ClubColours.Of(teamLogo.Club).Main.Deep().Light(.06f)));
        final = new Column(-2, new Text("Won the final", TextStyle.Label, align: Side.End), margin).Packed(Side.End, Side.Middle);
    }

    /// <param name="title">What they are now.</param>
    public void setInfo(string name, int club, string title)
    {
        (confetti.Club, teamLogo.Club, teamName.Value) = (club, club, name.ToUpperInvariant());
        var league = Sides.AreWomen ? "women's" : "men's";
        (final.On, honour.Value) = title == Champions ? (true, $"Champions of the {league} league") : (false, title);
        margin.Value = !CONTROLLER.isSuperOver && MatchResult.Of().Margin is { Length: > 0 } by ? $"by {by}" : "via super over";
        ShowMe();
    }

    /// <summary>Opens the ceremony or shows the cup, which one click ends: whoever still ends the scene before it shall not miss it.</summary>
    /// <param name="title">By how much they have won, or what they are now.</param>
    public void ShowWinners(string name, int club, string title = Champions)
    {
        GiveTimeToLook();
        setInfo(name, club, title);
    }

    protected override Widget Layout() => new Layers(
        confetti,
        new Layers(
            teamStrip,
            new Row(
                30,
                new Space(30),
                teamLogo,
                new Column(-4, honour, teamName).Packed(Side.Stretch, Side.Middle).Grow(),
                final,
                new Space(40)).Packed(Side.Middle)).Size(920, 86).At(.5f, 1, 0, -20));
}
