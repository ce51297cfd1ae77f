/*
 * Builds the strip's widgets once and arranges them; afterwards the score code only changes their
 * values, colours and On flags. The constructor wraps the texts and groups the rows, and Layout
 * then sets a line of notes above the plate with club, score, players and pause button. Players
 * and balls lie in the same layers, and showPlayerBallHolder lights one of them at a time.
 */
using SkiaSharp;

namespace Game;

/// <summary>How the strip looks.</summary>
public abstract partial class ScoreboardBase
{
    public readonly Text ScoreText = new("", TextStyle.Big.At(48), Tone.Ink);
    public readonly TitledText OverText = new();
    public readonly Text BallSpeedLabel = new("", TextStyle.Label.At(21), Tone.Ink), SixDistanceLabel = new("", TextStyle.Label.At(21), Tone.Ink);
    public readonly Text currentRunRateText = new("", TextStyle.Label.At(21));

    protected readonly StripRow[] batsmen = [new(isMarked: true), new(isMarked: true)];
    protected readonly StripRow bowler = new(isMarked: false);
    /// <summary>
    /// ShowCells refills this row from the over's codes; with eight codes, places 0 and 1 are
    /// turned off and six stay in view.
    /// </summary>
    protected readonly Row cells = new(6);
    protected readonly Widget runRate, freeHit = Marks.Chip("Free hit", Tone.Optic, 21), ballSpeed, sixDistance;

    private readonly Crest TeamLogo = new(0, 54);
    private readonly Text abbreviation = new("", TextStyle.Heading.At(32));
    /// <summary>
    /// Reads "Need 12 from 9 balls" in an open chase, but "Bowling" when the line above already
    /// tells it.
    /// </summary>
    private readonly Text need = new("", TextStyle.Label.At(20));
    private readonly Widget powerplay = new Plate(
        new Skin(Tone.Info, Radius: 4), 0, new Text("P", TextStyle.Number.At(20), Tone.Ink, Side.Middle)).Size(26, 30);

    private readonly Widget players, balls;
    private readonly Button pauseBtn;

    protected ScoreboardBase()
    {
        // The plate is switched on and off while the text inside takes the new value, so both need
        // a field.
        runRate = Marks.Note(currentRunRateText);
        (ballSpeed, sixDistance) = (Label(BallSpeedLabel), Label(SixDistanceLabel));
        (players, balls, pauseBtn) = (Players(), Balls(), StripLook.Pause(pauseGame));
        balls.On = ballSpeed.On = sixDistance.On = false;
    }

    /// <summary>
    /// Club, score plate, gap and button take 150, 272, 22 and 70 of the 1200, which leaves 686 for
    /// the growing layers.
    /// </summary>
    protected override Widget Layout() => new Still(StripLook.Foot(), new Column(
        0,
        new Row(
            8,
            runRate,
            freeHit,
            new Space(),
            ballSpeed,
            sixDistance).Size(height: 34),
        new Plate(
            StripLook.Surface,
            0,
            new Row(
                0,
                StripLook.Club(TeamLogo, abbreviation),
                new Plate(
                    new Skin(Tone.Chalk, Radius: 0), (18, 0),
                    new Row(14, ScoreText, OverText, powerplay).Packed(along: Side.Middle)).Size(272),
                new Space(22),
                new Layers(players, balls).Grow(),
                pauseBtn).Packed(Side.Stretch)).Size(height: 68))
        .Size(1200).At(.5f, 1, 0, -20));

    /// <summary>
    /// The dividing line gives a constant Look, as nothing it draws depends on the match.
    /// </summary>
    private Row Players() => new(
        20,
        new Column(0, batsmen[0], batsmen[1]).Packed(along: Side.Middle).Size(326),
        new Drawing(1.5f, 40, (canvas, box) => StripLook.Fill(canvas, box, SKColors.White.Fade(.16f))) { Look = static () => 0 },
        new Column(0, bowler, need.Size(height: 33)).Packed(along: Side.Middle).Grow(),
        new Space(2));

    private Row Balls() => new(6, new Text("This over", TextStyle.Label.At(20), Tone.Text2), new Space(10), cells);

    private static Plate Label(Text text) => new(new Skin(Tone.Chalk, Radius: 3, Slant: Outline.Slant), (20, 4), text);
}
