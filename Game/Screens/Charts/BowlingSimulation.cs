using SkiaSharp;

namespace Game;

/// <summary>The deliveries of the over, flying together over the empty pitch.</summary>
public sealed class BowlingSimulation : ChartPage
{
    private const float FlightSeconds = 2, Apart = .25f;

    private static readonly SKColor[] colours = [SKColors.White, Tone.Info, Tone.Good, Tone.Optic, Tone.Warn, Tone.Bad];

    private readonly Widget[] rows = [.. colours.Select((colour, i) => new Row(
        10, Marks.Stroke(colour), new Text(PlainNumber.Write(i + 1), TextStyle.Number.At(24))))];

    private (Vector3[] Way, int Ball)[] flights = [];

    protected override string Title => "The last over";

    public override void ShowMe()
    {
        flights = [.. Enumerable.Range(1, colours.Length).Where(ball => CONTROLLER.BS_BallNumber[ball] != 0).Select(ball => (BallPaths.OfDelivery(ball), ball))];
        for (var ball = 1; ball <= rows.Length; ball++)
        {
            rows[ball - 1].On = CONTROLLER.BS_BallNumber[ball] != 0;
        }
        base.ShowMe();
    }

    protected override void Draw(GroundPen pen)
    {
        for (var flight = 0; flight < flights.Length; flight++)
        {
            var (way, ball) = flights[flight];
            var flown = Grown(way, (Passed - flight * Apart) / FlightSeconds);
            if (flown.Length > 0)
            {
                pen.Line(flown, colours[ball - 1], 4);
                pen.Dot(flown[^1], colours[ball - 1].Light(.4f), 7);
            }
        }
    }

    protected override Widget Key() => new Column(8, rows);
}
