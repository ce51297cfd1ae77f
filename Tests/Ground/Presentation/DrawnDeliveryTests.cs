/*
 * Bowls a delivery in a headless match, notes where the ball is at each step, and compares these
 * places with the line that BallPaths draws from the recorded trace. The flight has to be added to
 * DeliveryRecords before BallPaths is asked for it under the same number.
 */
using System.Numerics;

namespace Tests;

public sealed class DrawnDeliveryTests
{
    /// <summary>The chart of an over shows each ball where it really flew, from the hand past the stumps.</summary>
    [Theory]
    [InlineData(-.5f, 4, 0)]
    [InlineData(.2f, 6, 0)]
    [InlineData(-.3f, 5, 4)]
    [InlineData(.1f, 1, 0)]
    public void A_delivery_is_drawn_as_it_was_bowled(float across, float length, float spin)
    {
        using var match = new HeadlessMatch(choose: () => CONTROLLER.BowlerType = spin == 0 ? 0 : 1);
        var flown = new List<Vector3>();
        match.Bowl(new Vector3(across, 0, length), swing: 0, spin: spin);
        match.PlayUntil(() => match.Ball.Z > 8, eachStep: () => flown.Add(match.Ball));

        DeliveryRecords.AddFlight(1, match.Ground.Trace);
        var drawn = BallPaths.OfDelivery(1);

        foreach (var place in flown)
        {
            // FindIndex gives 0 for a place before the first drawn point and -1 for one past the
            // last. Both are raised to 1, so that drawn[next - 1] exists.
            var next = Math.Max(1, Array.FindIndex(drawn, point => point.Z > place.Z));
            var (from, to) = (drawn[next - 1], drawn[next]);
            var line = Vector3.Lerp(from, to, (place.Z - from.Z) / (to.Z - from.Z));
            Assert.True(Vector3.Distance(line, place) < .2f, $"{place} is drawn at {line}");
        }
    }
}
