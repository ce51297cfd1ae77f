/*
 * Measures how the ten fielders move between two steps and tallies what a person could not do.
 * Begin notes where they stand once a ball is under way, and Look, called after it in each step,
 * compares the new places with the noted ones and then replaces them. Look hands its findings to
 * Check, which turns a condition that has held for enough steps in a row into one fault. Faults go
 * on adding up from ball to ball, since Begin clears just the running counts.
 */
using System.Numerics;

namespace Tests;

/// <summary>Looks at the fielders of a hit ball in each step, as a spectator would, and counts what looks wrong.</summary>
public sealed class FielderWatch(GroundPlay ground)
{
    /// <summary>Clips that lead somewhere.</summary>
    private static readonly string[] leading = ["RunUp", "RunStop", "RunToStop", "walkBackward", "Celebration", "RuesBoundary"];

    /// <summary>
    /// Slots run from 1 to 10 and index this directly, so entry 0 stays unused.
    /// </summary>
    private readonly Vector3[] places = new Vector3[11];
    private readonly Dictionary<(string Fault, int Slot), int> steps = [];

    public SortedDictionary<string, int> Faults { get; } = [];

    /// <summary>Hears of every fault.</summary>
    public Action<string>? Say { get; set; }

    public void Begin()
    {
        steps.Clear();
        for (var slot = 1; slot <= 10; slot++)
        {
            places[slot] = ground.fielderTransform[slot].Position;
        }
    }

    public void Look()
    {
        var ball = ground.ballTransform.Position;
        // Slot 0 keeps the count of the ball apart from those of the fielders.
        Check("the ball stops in the air", 0, ball.Y > 1 && ground is { pauseTheBall: false, ballStatus: "shotSuccess", horizontalSpeed: < 1 });
        for (var slot = 1; slot <= 10; slot++)
        {
            var fielder = ground.fielderTransform[slot];
            var (place, before) = (fielder.Position, places[slot]);
            var motion = fielder.Get<Motion>()!;
            // Dividing by the scale gives the pace in game time, so slow motion does not hide a
            // slide; the floor of .01 avoids a division by zero while the clock stands.
            var pace = Flat(place - before).Length() / Clock.Step / Math.Max(Clock.Scale, .01f);
            places[slot] = place;
            var isTaking = motion.State.StartsWith("Collect ", StringComparison.Ordinal) || motion.State.StartsWith("RopeDive", StringComparison.Ordinal)
                || ground.fielderScript[slot].IsPlayingTheThrow();
            var isRunning = motion.State == "Locomotion";
            var legs = ground.fielderScript[slot].speedValue;
            Check("jumps", slot, pace > 15, atLeast: 1);
            // A body that moves at 5 on legs that run at 3.5 slides; a difference of 1 or less
            // passes.
            Check("slides", slot, pace > .5f && isRunning && Math.Abs(pace - legs) > 1);
            Check("slides in a clip", slot, pace > .5f && !isRunning && !isTaking && !leading.Any(motion.State.Contains));
            // The test of the pace comes first, as a step of no length cannot be normalized.
            Check("runs backwards", slot, pace > 2 && Vector3.Dot(Vector3.Normalize(Flat(place - before)), Ahead(fielder)) < 0);
            Check("leaves the ground", slot, Flat(place).Length() > 70);
            Check("runs through the stumps", slot, pace > .5f && IsAtStumps(place), atLeast: 1);
            for (var other = 1; other < slot; other++)
            {
                var apart = Flat(place - ground.fielderTransform[other].Position).Length();
                // Each pair is looked at once, under a key of its own: 7 and 5 give 705, from
                // which Check gets slot 5 back by the remainder of 100.
                Check("runs into another", slot * 100 + other, pace > .5f && apart < .5f, atLeast: 1);
            }
            var isWithinReach =
                ball.Y < 1.8f && !ground.pauseTheBall && !ground.ballOnboundaryLine && ground.horizontalSpeed > 1 && Flat(ball - place).Length() < 1;
            Check("lets the ball pass", slot, isWithinReach && pace < .5f && !isTaking, atLeast: 3);
        }
    }

    /// <summary>A fault counts once it has lasted for some steps.</summary>
    private void Check(string fault, int slot, bool isSo, int atLeast = 6)
    {
        // One step without the fault sets the count back to 0. Testing for equality reports an
        // unbroken run once: with a threshold of 6, nine steps give one fault at the sixth, five
        // give none.
        var lasted = steps[(fault, slot)] = isSo ? steps.GetValueOrDefault((fault, slot)) + 1 : 0;
        if (lasted == atLeast)
        {
            Faults[fault] = Faults.GetValueOrDefault(fault) + 1;
            Say?.Invoke($"{fault}: {slot} in {ground.fielderTransform[slot % 100].Get<Motion>()!.State}");
        }
    }

    private bool IsAtStumps(Vector3 place) =>
        Math.Min(Flat(place - ground.stump1Spot.Position).Length(), Flat(place - ground.stump2Spot.Position).Length()) < .25f;

    private static Vector3 Flat(Vector3 place) => place with { Y = 0 };

    private static Vector3 Ahead(SceneObject fielder) => Flat(fielder.ToWorld(Vector3.UnitZ) - fielder.Position);
}
