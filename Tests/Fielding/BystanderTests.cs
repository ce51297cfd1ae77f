/*
 * Runs a lone fielder for 600 steps towards a target that may lie behind him, and derives from the
 * recorded places his speeds, then the pull across his way, so that both the bend of his path and
 * the place he ends at can be bounded.
 */
using System.Numerics;

namespace Tests;

public sealed class BystanderTests
{
    /// <summary>Who gave up a chase turned on the spot at full pace.</summary>
    [Theory]
    [InlineData(0, -12)]
    [InlineData(9, 0)]
    [InlineData(-2, 1)]
    public void Who_runs_turns_in_a_bow_and_gets_where_he_wants(float x, float z)
    {
        using var host = new Host("", seed: 1, window: false);
        host.RunSteps(1);
        var fielder = new SceneObject("Fielder");
        var seen = new Bystander(fielder, fielder.Add(new FielderScript(fielder.Add(new Motion(CricketClips.Fielders)))));
        var (start, target) = (new Vector3(0, 0, 30), new Vector3(x, 0, 30 + z));
        seen.ComeFrom(start, start + Vector3.UnitZ, running: 6);

        var places = new List<Vector3> { start };
        for (var step = 0; step < 600; step++)
        {
            seen.Go(target, 5, ball: default);
            places.Add(seen.Place);
        }

        var ways = places.Zip(places.Skip(1), static (from, to) => (to - from) / Clock.Step).ToArray();
        // Across the way that he runs, in metres a second in each second.
        var pulls = ways.Zip(ways.Skip(1), static (now, next) => Vector3.Cross(now, next).Length() / Math.Max(now.Length(), 1) / Clock.Step);
        // The cross product divided by the speed leaves only the sideways part of the change; at 5
        // m a second a pull of 15 is a bow of 25 / 15, about 1.7 m in radius. The floor of 1 in
        // the divisor keeps a nearly standing man from blowing the figure up.
        Assert.InRange(pulls.Max(), 0, 15);
        Assert.InRange(GroundPlan.Distance(places[^1], target), 0, .5f);
    }
}
