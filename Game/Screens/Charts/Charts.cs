/*
 * Draws the runs of each over as solid bars that rise over a scale of white lines. InitChart must
 * come first: it keeps the overs, sets the scale and the key, and opens the page, which starts the
 * clock. Draw then works out every height anew from the seconds passed. Nothing here tests depth,
 * so what shall appear in front has to be painted later: the lines, then the bars from the outside
 * in.
 */
using SkiaSharp;

namespace Game;

/// <summary>The runs of each over: bars that stand on the grass, with a ball on them for each wicket.</summary>
public sealed class Charts : ChartPage
{
    private const float Front = -34, Deep = 3.2f, Tallest = 20, Widest = 5.1f;
    private const float Apart = .1f, FullSeconds = 2, BallSeconds = .5f;

    private readonly Text best = new("", TextStyle.Number.At(30), Tone.Optic), rate = new("", TextStyle.Number.At(30));
    private IReadOnlyList<OverSummary> overs = [];
    private (int Top, int Steps) axis = (1, 1);

    /// <summary>Seconds until the last bar has grown.</summary>
    public float GrowingSeconds => GrownAt(overs.Count - 1);

    protected override string Title => "Runs in each over";

    /// <summary>For all bars: a window that is less wide shows less of the grass.</summary>
    private static float Room => 56 * Math.Min(1, App.Size.X / App.Size.Y * 9 / 16);

    private float Between => Math.Min(Widest, Room / overs.Count);

    public void InitChart(IReadOnlyList<OverSummary> data)
    {
        overs = data;
        // Needs at least one over, since Max throws on an empty list.
        var most = data.Max(over => over.Runs);
        // A best over of 17 gives steps of 3; as that is less than 17 / 5, there are six of them,
        // up to 18.
        axis = ChartRule.Axis(most);
        (best.Value, rate.Value) = (PlainNumber.Write(most), PlainNumber.Write(MathF.Round(CONTROLLER.RunRate, 1)));
        ShowMe();
    }

    protected override void Draw(GroundPen pen)
    {
        var edge = Between * overs.Count / 2 + 1;
        for (var step = 1; step <= axis.Steps; step++)
        {
            var height = Tallest * step / axis.Steps;
            pen.Stroke([new(-edge, height, Front + Deep), new(edge, height, Front + Deep)], SKColors.White.Fade(.38f), 1.5f);
            pen.Write(PlainNumber.Write(axis.Top * step / axis.Steps), new Vector3(-edge - 1.5f, height, Front + Deep), 20, SKColors.White);
        }
        // Bars in the middle stand in front of those beside them.
        foreach (var over in Enumerable.Range(0, overs.Count).OrderByDescending(over => Math.Abs(Place(over))))
        {
            DrawBar(pen, over);
        }
    }

    protected override Widget Key() => new Row(
        22,
        new Row(10, new Drawing(20, 20, (canvas, box) => BallPicture.Draw(canvas, new SKPoint(box.MidX, box.MidY), 10, 0)),
            new Text("a wicket", TextStyle.Label.At(16))),
        new Column(-4, new Text("Best over", TextStyle.Label.At(14), Tone.Text2), best).Packed(Side.Start),
        new Column(-4, new Text("Run rate", TextStyle.Label.At(14), Tone.Text2), rate).Packed(Side.Start));

    private float Place(int over) => (over - (overs.Count - 1) / 2f) * Between;

    /// <summary>
    /// Each bar sets off a tenth of a second after the one before, and the full axis takes two
    /// seconds: 5 runs on an axis of 10, in the fourth over, are up after .3 + 1 = 1.3 seconds.
    /// </summary>
    private float GrownAt(int over) => over * Apart + FullSeconds * overs[over].Runs / axis.Top;

    private void DrawBar(GroundPen pen, int over)
    {
        var (runs, x, half) = (overs[over].Runs, Place(over), Between * .36f);
        // In runs, not metres, and equally fast for all bars. The clamp holds a bar at 0 until its
        // turn and stops it exactly at its runs, so the number on it ends right.
        var grown = Math.Clamp((Passed - over * Apart) / FullSeconds * axis.Top, 0, runs);
        var height = Tallest * grown / axis.Top;
        var colour = over == overs.Count - 1 ? Tone.Optic : ClubColours.Of(CONTROLLER.BattingTeamIndex).Main;
        // Only the side towards the middle of the row is painted: the left one of a bar on the
        // right, and the other way round.
        var inner = x > 0 ? x - half : x + half;
        pen.Face(colour.Dark(.45f), new(inner, 0, Front), new(inner, 0, Front + Deep), new(inner, height, Front + Deep), new(inner, height, Front));
        pen.Face(colour.Light(.35f), new(x - half, height, Front), new(x + half, height, Front),
            new(x + half, height, Front + Deep), new(x - half, height, Front + Deep));
        pen.Face(colour, new(x - half, 0, Front), new(x + half, 0, Front), new(x + half, height, Front), new(x - half, height, Front));
        pen.Write(PlainNumber.Write((int)grown), new Vector3(x, height - Math.Min(1.6f, height / 2), Front), Math.Min(30, Between * 6), colour.On());
        // Up to 15 overs each bar is numbered; above that the gap is a tenth of the count, rounded
        // up. Of 20 overs it numbers the 1st, 3rd, 5th; of 50 the 1st, 6th, 11th.
        if (overs.Count <= 15 || over % ((overs.Count + 9) / 10) == 0)
        {
            pen.Write(PlainNumber.Write(over + 1), new Vector3(x, -1.2f, Front), 22, SKColors.White);
        }
        var size = Math.Clamp((Passed - GrownAt(over) - over * Apart - .2f) / BallSeconds, 0, 1);
        for (var wicket = 0; wicket < overs[over].Wickets.Count && size > 0; wicket++)
        {
            pen.Ball(new Vector3(x, height + 1 + wicket * 1.9f, Front + Deep / 2), size);
        }
    }
}
