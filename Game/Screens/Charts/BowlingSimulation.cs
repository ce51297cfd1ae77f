/*
 * Shows up to six deliveries of an over as paths that grow together, beside a key of the balls
 * that were bowled. ShowMe works out each whole way and begins its path; Step hands the path the
 * points that have come due since the last step, and Draw puts a dot on the newest. All three
 * share flights, where Drawn counts the points already handed over. Hidden clears the paths.
 */
using SkiaSharp;

namespace Game;

/// <summary>The deliveries of the over, flying together over the empty pitch.</summary>
public sealed class BowlingSimulation : ChartPage
{
    private const float FlightSeconds = 2, Apart = .01f;

    private static readonly SKColor[] colours = [SKColors.White, Tone.Info, Tone.Good, Tone.Optic, Tone.Warn, Tone.Bad];

    private readonly Widget[] rows = [.. colours.Select((colour, i) => new Row(
        10, Marks.Stroke(colour), new Text(PlainNumber.Write(i + 1), TextStyle.Number.At(24))))];

    private readonly BallPath[] paths = [.. colours.Select((colour, i) =>
        new SceneObject($"Flight{i + 1}") { On = false }.Add(new BallPath(new Vector3(colour.Red, colour.Green, colour.Blue) / 255)))];

    private (Vector3[] Way, BallPath Path, int Drawn)[] flights = [];

    protected override string Title => "The over, ball by ball";

    public override void ShowMe()
    {
        flights =
        [
            .. Enumerable.Range(1, colours.Length).Where(static ball => CONTROLLER.BS_BallNumber[ball] != 0)
                .Select(ball => (BallPaths.OfDelivery(ball), paths[ball - 1], 0)),
        ];
        foreach (var (way, path, _) in flights)
        {
            path.Begin(way[0]);
        }
        for (var ball = 1; ball <= rows.Length; ball++)
        {
            rows[ball - 1].On = CONTROLLER.BS_BallNumber[ball] != 0;
        }
        base.ShowMe();
    }

    protected override void Step()
    {
        base.Step();
        for (var i = 0; i < flights.Length; i++)
        {
            // By reference, because the tuple is a value: if Drawn were counted up in a copy, each
            // step would lead the path through the same points again.
            ref var flight = ref flights[i];
            // Of 76 points the first flight has 38 due after one of its two seconds. Before a
            // later flight sets off its part is negative, which gives none.
            var flown = Grown(flight.Way, (Passed - i * Apart) / FlightSeconds);
            for (; flight.Drawn < flown.Length; flight.Drawn++)
            {
                flight.Path.LeadTo(flown[flight.Drawn]);
            }
        }
    }

    protected override void Hidden()
    {
        base.Hidden();
        Array.ForEach(paths, static path => path.Clear());
    }

    /// <summary>The flights themselves fly in the ground; the newest part of each shines.</summary>
    protected override void Draw(GroundPen pen)
    {
        foreach (var (way, _, drawn) in flights)
        {
            if (drawn > 0 && drawn < way.Length)
            {
                pen.Dot(way[drawn - 1], SKColors.White, 6);
            }
        }
    }

    protected override Widget Key() => new Column(8, [new Text("Ball", TextStyle.Label, Tone.Text2), .. rows]);
}
