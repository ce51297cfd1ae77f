using SkiaSharp;

namespace Game;

/// <summary>One of the player's two clubs. Their crests light up in turn.</summary>
public sealed class ClubPlate : Widget
{
    /// <summary>Seconds of a round, the moments at which the women's crest takes over and gives back, and how long that takes.</summary>
    private const float Round = 9, Over = 3, Back = 7.5f, Fade = 1.5f;

    private const float Dimmest = .45f;

    private readonly bool isWomen;
    private readonly Crest crest = new(0, 46);
    private readonly Text club = new("", TextStyle.Name);

    public ClubPlate(string league, bool isWomen)
    {
        this.isWomen = isWomen;
        Fill(
            new Plate(Skin.None, new Edges(20, 6, 18, 6),
                new Row(14, crest, new Column(0, new Text(league, TextStyle.Label.At(14), Tone.Text2), club).Packed(Side.Start))));
        Height = 60;
    }

    private int Club => (isWomen ? CONTROLLER.totalUserData.userData.WTarvo : CONTROLLER.totalUserData.userData.Tarvo).Hid;

    protected override SKSize Measure(float room)
    {
        (crest.Club, club.Value) = (Math.Max(0, Club), CONTROLLER.TeamList.ElementAtOrDefault(Club)?.teamName ?? "No club yet");
        return base.Measure(room);
    }

    protected override void Paint(SKCanvas canvas)
    {
        var time = Clock.Real % Round;
        var women = Math.Clamp((time - Over) / Fade, 0, 1) - Math.Clamp((time - Back) / Fade, 0, 1);
        crest.Alpha = Dimmest + (1 - Dimmest) * (isWomen ? women : 1 - women);
        (Skin.Glass with { Radius = 6, Bar = ClubColours.Of(Math.Max(0, Club)).Main }).Draw(canvas, Box);
    }
}
