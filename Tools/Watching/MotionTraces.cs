/*
 * Samples ten fielders, the batsman, the runner and the keeper together with the ball, and prints
 * the worst of what was measured. The constructor looks the people up and gives each his own
 * traces; Step then feeds these once per clock step, some of them only while a ball is on. The
 * traces gather their findings in lists, which Tell groups by description, ranks and prints. The
 * people must be in the scene before this is built.
 */
using System.Globalization;
using Engine;
using Game;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Follows everybody's feet, hips and hands, and the ball past bat and hands, and tells what was worst.</summary>
internal sealed class MotionTraces
{
    /// <summary>Seconds after a ball in which people are still looked at.</summary>
    private const float Afterwards = 3;

    private readonly FootTrace[] feet;
    private readonly JoltTrace[] jolts;
    private readonly LiftTrace[] lifts;
    private readonly ReachTrace[] arms;
    private readonly StillTrace[] statues;
    private readonly CrowdingTrace crowding;
    private readonly BatTrace bat;
    private readonly HandTrace hands;
    private bool wasOn;
    /// <summary>
    /// Stays 0 during a ball and grows after it. It starts at 0, so the first seconds before any
    /// ball are looked at as well.
    /// </summary>
    private float since;

    public MotionTraces(GroundPlay ground)
    {
        // A name that is not in the scene fails here; somebody without a Motion fails only at the
        // first step.
        Motion[] people = [.. Enumerable.Range(1, 10).Select(static slot => $"Fielders/Fielder{slot}").Concat(["Batsman", "Runner", "WicketKeeper"])
            .Select(static name => Scene.Current.Find(name)!.Get<Motion>()!)];
        feet = [.. people.SelectMany(static one => new[] { new FootTrace(one, Bone.LeftToe), new FootTrace(one, Bone.RightToe) })];
        jolts = [.. people.Select(static one => new JoltTrace(one))];
        lifts = [.. people.Select(static one => new LiftTrace(one))];
        arms = [.. people.Select(static one => new ReachTrace(one))];
        statues = [.. people.Select(static one => new StillTrace(one))];
        // Shares the StillTrace objects with this class, so statues has to be filled first.
        crowding = new CrowdingTrace(statues);
        (bat, hands) = (new BatTrace(ground), new HandTrace(ground));
    }

    /// <summary>Balls that are over.</summary>
    public int Balls { get; private set; }

    public void Step()
    {
        // Jolts are stepped even between balls: each compares a place with that of the step
        // before, and a gap would look like a jump.
        Array.ForEach(jolts, static body => body.Step());
        var isOn = GroundPlay.Live is { ballStatus.Length: > 0, report: null };
        // Only the step in which a ball goes off counts it and closes it for the bat, so a ball
        // still in play is not in Balls.
        if (wasOn && !isOn)
        {
            Balls++;
            bat.End();
        }
        wasOn = isOn;
        since = isOn ? 0 : since + Clock.Step;
        if (since < Afterwards)
        {
            Array.ForEach(statues, static body => body.Step());
            crowding.Step();
        }
        // Told of the pause rather than left out, so that they drop their stored heights and never
        // compare hips from before it with hips after it.
        Array.ForEach(lifts, body => body.Step(isOn));
        Array.ForEach(arms, body => body.Step(isOn));
        // Feet need no word of the pause: FootTrace sees from the clock's step number that steps
        // were left out, and forgets the stance.
        if (isOn)
        {
            Array.ForEach(feet, static foot => foot.Step());
            bat.Step();
            hands.Step();
        }
    }

    /// <param name="count">How many of each kind are told by what they came from, the worst first.</param>
    public void Tell(int count)
    {
        // A lookup gives an empty sequence for a missing key, so both lines below work even if
        // nobody ran.
        var slides = feet.SelectMany(static foot => foot.Slides).ToLookup(static slide => slide.Runs, static slide => slide.Metres);
        Spread("feet that run slide", slides[true]);
        Spread("others slide", slides[false]);
        Worst(feet.SelectMany(static foot => foot.Slides).Select(static slide => (slide.What, slide.Metres)), (what, all) => $"{Most(all):f0} cm of sliding: {what}");
        Spread("hit balls turn round before the blade", bat.Hits.Select(static hit => hit.Metres));
        Spread("of them are off its middle", bat.Hits.Select(static hit => hit.OffMiddle));
        Spread("taken balls are beside the palms", hands.Takes.Select(static take => take.Metres));
        Worst(hands.Takes, (what, all) => $"{Most(all):f0} cm beside the palms, {all.Length} times: {what}");
        Spread("low balls rise into the hands", hands.Rises.Select(static rise => rise.Metres));
        Worst(hands.Rises, (what, all) => $"{Most(all):f0} cm up into the hands, {all.Length} times: {what}");
        Worst(arms.SelectMany(static one => one.Snaps), (what, all) => $"{Most(all):f0} cm in a step of a hand that reaches, {all.Length} times: {what}");
        Worst(arms.SelectMany(static one => one.Crossings), (what, all) => $"{Most(all):f0} cm of hands crossed, {all.Length} times: {what}");
        Worst(arms.SelectMany(static one => one.Depths), (what, all) => $"{Most(all):f0} cm of a finger in the lawn, {all.Length} times: {what}");
        Spread("missed balls pass it", bat.Misses.Select(static miss => miss.Metres));
        var worst = bat.Hits.MaxBy(static hit => hit.Bend);
        Write($"a hit ball bends again by {worst.Bend:f0} degrees at most ({worst.Stroke})");
        Worst(jolts.SelectMany(static one => one.Jolts), (what, all) => $"{Most(all):f0} cm in a step: {what}");
        // Most drops the sign, so the direction comes from the signed value of greatest size: of
        // -0.12 and 0.08 it tells a drop of 12 cm.
        Worst(
            lifts.SelectMany(static one => one.Lifts),
            (what, all) => $"hips {(all.MaxBy(MathF.Abs) > 0 ? "rise" : "drop")} {Most(all):f0} cm in a tenth of a second: {what}");
        // A hover is added anew for each step in the air beyond the limit, hence steps and not
        // times.
        Worst(lifts.SelectMany(static one => one.Hovers), (what, all) => $"{Most(all):f0} cm off the lawn, {all.Length} steps: {what}");
        Worst(lifts.SelectMany(static one => one.Topples), (what, all) => $"hips {Most(all):f0} cm beside the feet: {what}");
        // Ranked by the sum, so three stills of 2 s come before a single one of 5 s.
        Worst(statues.SelectMany(static one => one.Stills), (what, all) => $"{all.Sum():f1} s still, up to {all.Max():f1}: {what}", static all => all.Sum());
        Worst(crowding.Seconds.Select(static each => (each.Key, each.Value)), (what, all) => $"{all.Sum():f1} s inside each other: {what}");

        void Worst(IEnumerable<(string What, float Much)> all, Func<string, float[], FormattableString> tell, Func<float[], float>? rank = null)
        {
            // Groups are never empty, so the maxima in the callers' texts always have a value;
            // without findings nothing is written.
            foreach (var (what, values) in all.GroupBy(static one => one.What, static one => one.Much).Select(static each => (each.Key, each.ToArray()))
                .OrderByDescending(each => (rank ?? Most)(each.Item2)).Take(count))
            {
                Write(tell(what, values));
            }
        }
    }

    /// <summary>In centimetres.</summary>
    private static float Most(float[] metres) => metres.Max(MathF.Abs) * 100;

    private static void Spread(string what, IEnumerable<float> metres)
    {
        // Sorted upwards in centimetres. The 0 put in for an empty sequence keeps the indices
        // valid.
        var sorted = metres.Select(static each => each * 100).Order().DefaultIfEmpty().ToList();
        Write($"{sorted.Count} {what}: median {sorted[sorted.Count / 2]:f1} cm, 90th {sorted[sorted.Count * 9 / 10]:f1} cm, most {sorted[^1]:f1} cm");
    }

    /// <summary>
    /// Takes the text unformatted, because a plain interpolated string would already have used the
    /// decimal sign of the current culture.
    /// </summary>
    private static void Write(FormattableString line) => Console.WriteLine(line.ToString(CultureInfo.InvariantCulture));
}
