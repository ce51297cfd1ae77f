using SkiaSharp;

namespace Game;

/// <summary>How the strip looks.</summary>
public abstract partial class ScoreboardBase
{
    public readonly Text ScoreText = new("", TextStyle.Big.At(48), Tone.Ink);
    public readonly TitledText OverText = new(TextStyle.Label.At(14), Tone.Slate5, TextStyle.Number.At(25), Tone.Ink);
    public readonly Text BallSpeedLabel = new("", TextStyle.Label.At(17), Tone.Ink), SixDistanceLabel = new("", TextStyle.Label.At(17), Tone.Ink);
    public readonly Text currentRunRateText = new("", TextStyle.Label.At(17));

    private readonly Crest TeamLogo = new(0, 54);
    private readonly Text abbreviation = new("", TextStyle.Heading.At(32));
    private readonly StripRow[] batsmen = [new(isMarked: true), new(isMarked: true)];
    private readonly StripRow bowler = new(isMarked: false);
    private readonly Text need = new("", TextStyle.Label.At(14));
    private readonly Row cells = new(6);
    private readonly Widget powerplay = new Plate(
        new Skin(Tone.Info, Radius: 4), 0, new Text("P", TextStyle.Number.At(20), Tone.Ink, Side.Middle)).Size(26, 30);
    private readonly Widget freeHit = Marks.Chip("Free hit", Tone.Optic, 17);

    private readonly Widget runRate, ballSpeed, sixDistance, players, balls, pauseBtn;

    protected ScoreboardBase()
    {
        runRate = Marks.Note(currentRunRateText);
        (ballSpeed, sixDistance) = (Label(BallSpeedLabel), Label(SixDistanceLabel));
        (players, balls, pauseBtn) = (Players(), Balls(), Pause());
        balls.On = ballSpeed.On = sixDistance.On = false;
    }

    private static ClubColours Colours => ClubColours.Of(CONTROLLER.BattingTeamIndex);

    protected override Widget Layout() => new Layers(new Drawing(0, 150, DrawFoot).Size(height: 150).At(.5f, 1), new Column(
        0,
        new Row(
            8,
            runRate,
            freeHit,
            new Space(),
            ballSpeed,
            sixDistance).Size(height: 30),
        new Plate(
            new Skin(Tone.Slate8.Fade(.96f), Tone.Ink.Fade(.97f), 6, SKColors.White.Fade(.12f), Shadow: 14),
            0,
            new Row(
                0,
                new Layers(
                    new Drawing(150, 68, DrawClub),
                    new Row(10, TeamLogo, abbreviation).At(.5f, .5f)).Size(150),
                new Plate(
                    new Skin(Tone.Chalk, Radius: 0), (18, 0),
                    new Row(14, ScoreText, OverText, powerplay).Packed(along: Side.Middle)).Size(272),
                new Space(22),
                new Layers(players, balls).Grow(),
                pauseBtn).Packed(Side.Stretch)).Size(height: 68))
        .Size(1200).At(.5f, 1, 0, -20));

    private Row Players() => new(
        26,
        new Column(0, batsmen[0], batsmen[1]).Packed(along: Side.Middle).Size(282),
        new Drawing(1.5f, 40, (canvas, box) => Fill(canvas, box, SKColors.White.Fade(.16f))),
        new Column(0, bowler, need.Size(height: 22)).Packed(along: Side.Middle).Grow(),
        new Space(2));

    private Row Balls() => new(6, new Text("This over", TextStyle.Label, Tone.Text2), new Space(10), cells);

    private Button Pause() => new(
        pauseGame,
        new Drawing(70, 68, (canvas, box) =>
        {
            Fill(canvas, box, SKColors.White.Fade(.07f));
            Icon.Pause.Draw(canvas, SKRect.Create(box.MidX - 15, box.MidY - 15, 30, 30), Tone.Text);
        }));

    private static Plate Label(Text text) => new(new Skin(Tone.Chalk, Radius: 3, Slant: Outline.Slant), (20, 4), text);

    /// <summary>The picture grows dark under the strip, so that nobody's legs shine beside it.</summary>
    private static void DrawFoot(SKCanvas canvas, SKRect box)
    {
        box = new SKRect(-4000, box.Top, 6000, box.Bottom + 400);
        using var shade = SKShader.CreateLinearGradient(
            new(0, box.Top), new(0, box.Bottom - 400), [Tone.Ink.Fade(0), Tone.Ink.Fade(.42f), Tone.Ink.Fade(.97f)], [0, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(box, paint);
    }

    /// <summary>The club's colour with light slanted stripes.</summary>
    private static void DrawClub(SKCanvas canvas, SKRect box)
    {
        canvas.Save();
        canvas.ClipRect(box);
        Fill(canvas, box, Colours.Main);
        var lean = box.Height * Outline.Slant;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.Fade(.08f) };
        for (var x = box.Left + 20; x < box.Right; x += 74)
        {
            using var stripe = Outline.Slab(SKRect.Create(x, box.Top, 26 + lean, box.Height), 0, Outline.Slant);
            canvas.DrawPath(stripe, paint);
        }
        canvas.Restore();
    }

    private static void Fill(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var paint = new SKPaint { Color = colour };
        canvas.DrawRect(box, paint);
    }
}
