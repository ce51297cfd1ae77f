/*
 * Draws each shot that brought runs as a coloured line from the bat to where the ball ended, with
 * counts for each kind and the runs on either side of the wicket. ShowMe gathers all of it once
 * from the kept figures of the match, then opens the page, which restarts the clock. Draw only
 * reads shots and lets each line grow with the seconds passed. The place of a kind in kinds links
 * its colour, its count and the result of KindOf.
 */
using SkiaSharp;

namespace Game;

/// <summary>Every scoring shot of the innings, drawn over the empty ground.</summary>
public sealed class WagonWheel : ChartPage
{
    private const float Apart = .01f, SecondsAPoint = .05f, LongestGrowth = .8f;

    /// <summary>Metres from the middle; saved matches keep a tenth of each.</summary>
    private const float AtTheRope = Boundary.Rope - .1f;

    /// <summary>
    /// The order matters: Draw takes places from 2 on as boundaries and the last one as the six,
    /// and KindOf returns these places as plain numbers.
    /// </summary>
    private static readonly (string Runs, SKColor Colour)[] kinds =
        [("1", SKColors.White), ("2+", Tone.Info), ("4", Tone.Optic), ("6", Tone.Bad)];

    private readonly Text[] counts = [.. kinds.Select(_ => new Text("", TextStyle.Label.At(15), Tone.Text2))];
    private readonly Text off = new("", TextStyle.Number.At(30)), leg = new("", TextStyle.Number.At(30));
    private (Vector3[] Way, int Kind)[] shots = [];
    private float offShare;

    /// <summary>All shots have set off.</summary>
    public bool IsDrawn => Passed > shots.Length * Apart;

    protected override string Title => $"Wagon wheel, {PlainNumber.Write(Overs)} {(Overs == 1 ? "over" : "overs")}";

    /// <summary>
    /// Rounds up, so that an over just begun counts: with six balls to an over, 13 balls give (13 +
    /// 5) / 6 = 3.
    /// </summary>
    private static int Overs => (Sides.BattingClub.currentMatchBalls + RunRate.BallsOfAnOver - 1) / RunRate.BallsOfAnOver;

    public override void ShowMe()
    {
        // Balls count from 1, and the kept figures may be fewer than the balls of the match, so
        // the length is checked before the runs are read.
        int[] balls =
        [
            .. Enumerable.Range(1, CONTROLLER.TotalMatchBalls).Where(ball => ball < CONTROLLER.Wagon_RunScored.Length && CONTROLLER.Wagon_RunScored[ball] > 0),
        ];
        shots = [.. balls.Select(ball => (BallPaths.OfShot(ball), KindOf(ball)))];
        for (var kind = 0; kind < kinds.Length; kind++)
        {
            var count = shots.Count(shot => shot.Kind == kind);
            counts[kind].Value = $"{PlainNumber.Write(count)} {(count == 1 ? "ball" : "balls")}";
        }
        var (offRuns, legRuns) = (Runs(isLeg: false), Runs(isLeg: true));
        (off.Value, leg.Value) = (PlainNumber.Write(offRuns), PlainNumber.Write(legRuns));
        // Max keeps an innings without runs from dividing 0 by 0; the share is then 0. The cast
        // comes first, or whole numbers would be divided.
        offShare = (float)offRuns / Math.Max(1, offRuns + legRuns);
        base.ShowMe();

        int Runs(bool isLeg) => balls.Where(ball => IsLegSide(ball) == isLeg).Sum(ball => CONTROLLER.Wagon_RunScored[ball]);
    }

    protected override void Draw(GroundPen pen)
    {
        for (var shot = 0; shot < shots.Length; shot++)
        {
            var (way, kind) = shots[shot];
            // A way of 10 points grows for half a second, one of 16 or more for .8. The part is
            // negative until the shot's turn and passes 1 afterwards; Grown clamps both.
            var part = (Passed - shot * Apart) / Math.Min(way.Length * SecondsAPoint, LongestGrowth);
            var isBoundary = kind >= 2;
            pen.Line(Grown(way, part), kinds[kind].Colour, isBoundary ? 7 : 5);
            if (kind == kinds.Length - 1)
            {
                // Whoever takes red for green would not see a six on the lawn.
                pen.Stroke(Grown(way, part), SKColors.White, 11);
                // Narrower than the white beneath it, which stays visible as a rim of 2 on each
                // side.
                pen.Stroke(Grown(way, part), kinds[kind].Colour, 7);
            }
            // The dot marks the end of the way, so it waits until the line has arrived there.
            if (isBoundary && part >= 1)
            {
                pen.Dot(way[^1], kinds[kind].Colour, 9);
            }
        }
    }

    protected override Widget Key() => new Column(
        10, [.. kinds.Select((kind, i) => new Row(10, Marks.Stroke(kind.Colour), new Text(kind.Runs, TextStyle.Number.At(24)), counts[i]))]);

    protected override Widget Sum() => new Plate(Skin.Glass, (20, 12), new Column(
        4,
        new Row(0, new Text("Off side", TextStyle.Label.At(15), Tone.Text2), new Space(), new Text("Leg side", TextStyle.Label.At(15), Tone.Text2)),
        new Row(0, off, new Space(), leg),
        new Drawing(200, 8, (canvas, box) =>
        {
            new Skin(Tone.Slate5, Radius: 3).Draw(canvas, box);
            new Skin(ClubColours.Of(CONTROLLER.BattingTeamIndex).Main, Radius: 3)
                .Draw(canvas, SKRect.Create(box.Left, box.Top, box.Width * offShare, box.Height));
        }))).At(0, 1, 40, -36);

    /// <summary>Where a fielder had the ball, even four or six were run, or given away.</summary>
    private static int KindOf(int ball) => (CONTROLLER.Wagon_RunScored[ball], CONTROLLER.Wagon_FinalPitchPoint[ball].Length() > AtTheRope) switch
    {
        (1, _) => 0,
        (4, true) => 2,
        (6, true) => 3,
        _ => 1,
    };

    private static bool IsLegSide(int ball)
    {
        var isLeftHander = Sides.Batter(CONTROLLER.Wagon_PlayedBy[ball]).BattingHand == "L";
        // For a right-hander X above 0 is the leg side; for a left-hander the comparison turns
        // that round. At exactly 0 the ball counts as off side for the first and leg side for the
        // second.
        return CONTROLLER.Wagon_FinalPitchPoint[ball].X > 0 != isLeftHander;
    }
}
