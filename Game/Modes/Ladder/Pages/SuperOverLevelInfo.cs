/*
 * Announces a level's goal and waits until the player goes on. Show fills the texts and stores the
 * caller's action before the page comes up; the button and the S key both lead to that action. The
 * page does not hide itself and leaves the back key alone, so its caller has to see to both.
 */
using SkiaSharp;

namespace Game;

/// <summary>The goal in one look, before the level begins.</summary>
public sealed class SuperOverLevelInfo : MatchPage
{
    private const float BandHeight = 330, BandPlace = .42f;

    private readonly Text
        _challengeTitle = new("", TextStyle.Label.At(17), Tone.Ink, Side.Middle),
        number = new("", TextStyle.Hero.At(190), Tone.Optic),
        _levelTitle = new("", TextStyle.Hero.At(70)),
        _bowlingType = new("", TextStyle.Heading.At(32));

    /// <summary>For who has never batted: no hint comes in a level.</summary>
    private readonly Text howToBat = new("Hold the mouse and swipe where the ball should go. Let go as it passes the middle of the pitch.", TextStyle.Body.At(20));

    private readonly Button _tapToContinue;
    private Action? go;

    public SuperOverLevelInfo()
    {
        // The empty drawing gives the button no picture of its own; the words to tap stand on a
        // separate plate in Layout. The lambda reads go at the press, so one button serves
        // whatever action Show stored last.
        _tapToContinue = new Button(() => go?.Invoke(), new Drawing(0, 0, static (_, _) => { })) { Main = true }.Named("Continue");
    }

    /// <summary>The page lies also over the result of the level before.</summary>
    public override int Order => PageLayer.Top;

    public override bool TakesKeys => true;

    /// <param name="go">Happens once, when the player goes on.</param>
    public void Show(int level, Action go)
    {
        this.go = go;
        var goal = LadderGoal.Of(level);
        // Levels count from 0 in the code and from 1 for the player: level 0 reads "Level 1", and
        // is the only one that shows howToBat.
        _challengeTitle.Value = $"Level {level + 1}";
        number.Value = PlainNumber.Write(goal.Needed);
        _levelTitle.Value = goal.What;
        _bowlingType.Value = $"{LadderGoal.Bowling(level)} bowling";
        howToBat.On = level == 0;
        ShowMe();
    }

    protected override void Step()
    {
        if (Input.Pressed(Key.S))
        {
            // Goes through the button, so that key and click cannot come to do different things.
            _tapToContinue.Press();
        }
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.72f), Radius: 0), 0) { Blocks = true },
        new Drawing(0, 0, DrawBand),
        new Row(
            30,
            new Column(
                -14,
                new Row(14, new Plate(new Skin(Tone.Chalk, Radius: 3, Slant: Outline.Slant), (12, 2), _challengeTitle),
                    new Text("Super over", TextStyle.Label.At(17))),
                new Row(22, number, new Column(-8, _levelTitle, _bowlingType).Packed(Side.Start)),
                new Text("Six balls, two wickets in hand", TextStyle.Label.At(17))).Packed(Side.Start)).At(0, BandPlace, 96),
        howToBat.At(0, 1, 96, -190),
        _tapToContinue,
        new Plate(new Skin(Tone.Ink.Fade(.9f), Radius: 4, Slant: Outline.Slant), (28, 10),
            new Row(14, new Text("Tap to continue", TextStyle.Strong.At(24)), Marks.KeyHint("S")))
            .At(.5f, 1, 0, -46));

    /// <summary>A band in the club's colour, six balls, and the batsman before them.</summary>
    private static void DrawBand(SKCanvas canvas, SKRect page)
    {
        // BandPlace shares out the height that the band leaves free: on a page 1080 high, (1080 -
        // 330) * .42 puts its top 315 below the page's. Layout places the texts by the same
        // constant, so both move together.
        var (club, box) = (CONTROLLER.myTeamIndex, SKRect.Create(page.Left, page.Top + (page.Height - BandHeight) * BandPlace, page.Width, BandHeight));
        Stripes.Draw(canvas, box, ClubColours.Of(club).Main.Deep().Light(.08f), dark: .35f, slant: 0);
        for (var ball = 0; ball < RunRate.BallsOfAnOver; ball++)
        {
            // Three balls to a row: ball 4 has column 1 and row 1, so it lies at box.Right - 502
            // and 54 below the middle.
            BallPicture.Draw(canvas, new SKPoint(box.Right - 610 + ball % 3 * 108, box.MidY - 54 + ball / 3 * 108), 43, ball * 57);
        }
        PhotoFigure.Draw(canvas, Photo.Batter(club), new SKPoint(box.Right - 190, box.Bottom + 150), 290);
    }
}
