/*
 * Shows the running level as a strip at the foot of the page. Each refresh, be it an opening, a
 * ball or a new over, ends in InitMe, which reads the batting club and the goal afresh; the strip
 * keeps no score of its own that could fall behind. Goal, BallsLeft and Reached are worked out at
 * each reading, and DrawReached uses the same values, so texts and discs agree. The pause button
 * is governed apart from this, by HidePause.
 */
using SkiaSharp;

namespace Game;

/// <summary>The strip of a level: the score, how far its goal is reached, and the balls of the over.</summary>
public sealed class SuperOverScoreboard : LadderPage, IMatchStrip
{
    /// <summary>Beside the pause is no room for more: in an over with two extras the first balls go.</summary>
    private const int MarksInView = 7;

    private readonly Crest TeamLogo = new(0, 54);
    private readonly Text
        abbreviation = new("", TextStyle.Heading.At(32)),
        ScoreText = new("", TextStyle.Big.At(48), Tone.Ink),
        challangeTitle = new("", TextStyle.Label.At(14), Tone.Ink),
        challangeText = new("", TextStyle.Heading.At(27), Tone.Ink),
        reachedText = new("", TextStyle.Number.At(30), Tone.Ink),
        missing = new("", TextStyle.Label.At(17));

    private readonly TitledText OverText = new();
    private readonly Row circleSpriteHolder = new(6);
    private readonly Drawing reachedMarks;
    private readonly Button pauseButton;

    public SuperOverScoreboard()
    {
        reachedMarks = new Drawing(0, 34, DrawReached);
        pauseButton = StripLook.Pause(() => GameModelScript.ScoreBoardScript.pauseGame());
    }

    private static LadderGoal Goal => LadderGoal.Of(CONTROLLER.LevelId);

    /// <summary>
    /// With one over and 4 balls counted, 1 * 6 - 4 leaves 2. At zero, Reached changes from
    /// Goal.Reached to Goal.Most.
    /// </summary>
    private static int BallsLeft => Sides.BattingClub.actualOvers * RunRate.BallsOfAnOver - Sides.BattingClub.currentMatchBalls;

    /// <summary>After the last ball as the result will tell it.</summary>
    private static int Reached => Math.Min(Goal.Needed, BallsLeft > 0 ? Goal.Reached(Sides.BattingClub) : Goal.Most(Sides.BattingClub));

    public override void ShowMe()
    {
        base.ShowMe();
        // A new opening allows the pause again, whatever an earlier HidePause(true) left behind.
        // Whoever wants it barred, as the countdown does, has to say so after ShowMe.
        HidePause(false);
        InitMe();
    }

    public void HidePause(bool hide) => StripLook.Allow(pauseButton, !hide);

    /// <summary>
    /// A usable button does not count while the strip itself cannot be seen.
    /// </summary>
    public bool isPauseBtnActive() => pauseButton.Usable && Owner.Visible;

    public void UpdateCurrentBallInfo() => InitMe();

    public void NewOver() => InitMe();

    /// <summary>Shows the level, its score and its balls as they are now.</summary>
    public void InitMe()
    {
        var club = Sides.BattingClub;
        StripLook.Name(TeamLogo, abbreviation);
        ScoreText.Value = club.Score;
        OverText.Value = $"OVERS {RunRate.Overs(club.currentMatchBalls)}({club.actualOvers})";
        challangeTitle.Value = $"Level {CONTROLLER.LevelId + 1}, {LadderGoal.Bowling(CONTROLLER.LevelId)}";
        challangeText.Value = $"{Goal.Needed} {Goal.What}";
        (reachedMarks.On, reachedText.On) = (!Goal.IsRuns, Goal.IsRuns);
        // Each disc takes 34, so a goal of 3 boundaries is 102 wide. DrawReached steps by the same
        // 34, and the two must change together.
        reachedMarks.Width = Goal.Needed * 34;
        reachedText.Value = PlainNumber.Write(Reached);
        missing.Value = Goal.Missing(Reached, BallsLeft);
        var balls = club.ballByBallUpdate.Select(static (code, place) => new BallMark(code).Named($"{place}"));
        // The balls bowled come first, then a blank mark for each one left. 5 codes and 3 balls
        // left make 8 marks, of which the first drops out; names are given before that, so the
        // marks in view start at "1". Math.Max is needed because Enumerable.Range throws on a
        // negative count.
        circleSpriteHolder.Fill([.. balls.Concat(Enumerable.Range(0, Math.Max(0, BallsLeft)).Select(static _ => new BallMark())).TakeLast(MarksInView)]);
    }

    protected override Widget Layout() => new Layers(StripLook.Foot(), new Column(
        10,
        new Row(0, Marks.Note(missing)).Packed(along: Side.Middle),
        new Plate(
            StripLook.Surface,
            0,
            new Row(
                0,
                StripLook.Club(TeamLogo, abbreviation),
                new Plate(new Skin(Tone.Chalk, Radius: 0), (18, 0), new Row(16, ScoreText, OverText).Packed(along: Side.Middle)).Size(262),
                new Plate(
                    new Skin(Tone.Optic, Tone.Optic.Dark(.08f), Radius: 0), (20, 0),
                    new Row(14, new Column(-3, challangeTitle, challangeText).Packed(Side.Start, Side.Middle).Grow(), reachedMarks, reachedText)).Size(398),
                new Space(18),
                circleSpriteHolder.Grow(),
                pauseButton).Packed(Side.Stretch)).Size(height: 68))
        .Size(1200).At(.5f, 1, 0, -20));

    /// <summary>One disc for each boundary that is asked for; those already hit are dark.</summary>
    private static void DrawReached(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var place = 0; place < Goal.Needed; place++)
        {
            // The middle lies half a step in, at 17, and a radius of 14 leaves 6 between discs.
            // With Reached at 2, places 0 and 1 count as hit.
            var (middle, isHit) = (new SKPoint(box.Left + 17 + place * 34, box.MidY), place < Reached);
            paint.Color = Tone.Ink.Fade(isHit ? 1 : .16f);
            canvas.DrawCircle(middle, 14, paint);
            Letters.DrawCentred(canvas, Goal.Runs, middle, TextStyle.Number.At(19), isHit ? Tone.Optic : Tone.Ink.Fade(.45f));
        }
    }
}
