namespace Game;

/// <summary>A chart that stands on the ground itself between two overs. It grows, and waits for a tap.</summary>
public abstract class ChartPage : MatchPage
{
    private readonly Crest crest = new(0, 66);
    private readonly Text title = new("", TextStyle.Label.At(15)), club = new("", TextStyle.Heading.At(32)), score = new("", TextStyle.Number.At(24));
    private float since;

    public override bool AwaitsPlayer => true;

    /// <summary>What the chart is, above the name of the batting club.</summary>
    protected abstract string Title { get; }

    /// <summary>Seconds since it was opened.</summary>
    protected float Passed => Clock.Now - since;

    public override void ShowMe()
    {
        var batting = Sides.BattingClub;
        crest.Club = CONTROLLER.BattingTeamIndex;
        club.Value = batting.teamName;
        score.Value = batting.Score;
        title.Value = Title;
        since = Clock.Now;
        base.ShowMe();
    }

    protected override Widget Layout() => new Layers(
        new Drawing(0, 0, (canvas, box) =>
        {
            using var pen = new GroundPen(canvas, box);
            Draw(pen);
        }),
        new Layers(
            new Drawing(0, 0, (canvas, box) => Stripes.Draw(canvas, box, ClubColours.Of(crest.Club).Main.Deep(), dark: .4f)),
            new Row(16, crest, new Column(-4, title, club, score).Packed(Side.Start)).At(0, .5f, 46))
            .Size(392, 112).At(0, 0, 24, 28),
        new Plate(Skin.Glass, (22, 12), Key()).At(1, 0, -36, 28),
        Sum());

    protected abstract void Draw(GroundPen pen);

    /// <summary>What the marks mean.</summary>
    protected abstract Widget Key();

    /// <summary>What the chart comes to, if that can be said in a few words.</summary>
    protected virtual Widget Sum() => new Layers();

    /// <summary>The part of a way that has been drawn.</summary>
    protected static ReadOnlySpan<Vector3> Grown(Vector3[] way, float part) =>
        way.AsSpan(0, (int)Math.Clamp(MathF.Ceiling(way.Length * part), 0, way.Length));
}
