/*
 * Measures the people on the ground during each ball and turns four things into faults: dives that
 * miss, fielders who stay idle, pairs who stand too near, and throws that take too long. Begin
 * must come before the steps of a ball and End after them, since End reports the dives and pairs
 * still open and the next Begin clears them. Step first brings the places of all slots up to date,
 * then looks at pairs and at the throw, which rely on them. The lists of dives, handlings and
 * faults grow over all balls.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Game;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Looks how the field goes about a hit ball, as it is seen, and writes down what no side on television does.</summary>
internal sealed class FieldTrace(GroundPlay ground)
{
    /// <summary>Metres between a diver's palm and the ball at its nearest, and between two men, that still look right.</summary>
    private const float Fingertips = .75f, Elbowroom = 1.2f, BesideABatsman = 1;

    /// <summary>Metres from the ball's way within which everybody does something, and seconds that he may take to begin.</summary>
    private const float Passing = 8, Reaction = .5f;

    /// <summary>Metres a second and seconds.</summary>
    private const float Strolling = 2, LongestHandling = 1, GettingUp = .5f;

    /// <summary>Seconds after which a diver lies on the ground.</summary>
    private const float LongestFlight = .75f;

    private static readonly string[] dives = ["dive", "dive_ahead", "dive_stop"];

    /// <summary>
    /// By slot, the dive under way: when it began, how near a palm has come to the ball, and when
    /// that was.
    /// </summary>
    private readonly Dictionary<int, (float Since, float Nearest, float At, string State)> diving = [];
    private readonly Dictionary<int, float> idle = [];
    private readonly Dictionary<(int, int), (float Nearest, string What)> pairs = [];
    /// <summary>
    /// Places of the hips on the ground, by slot. Slot 0 stays unused, as the loops begin at 1.
    /// </summary>
    private readonly Vector3[] before = new Vector3[15];
    /// <summary>
    /// Zero until the ball is taken, then the time of that, and infinity once the throw is timed.
    /// </summary>
    private float takenAt;
    private bool getsUp;

    public List<float> Dives { get; } = [];

    public List<float> Handlings { get; } = [];

    public FaultList Faults { get; } = new();

    public int Ball { get; private set; }

    /// <summary>After the bowler in the tenth place come keeper, both batsmen and the umpire.</summary>
    private SceneObject Seen(int slot) => slot switch
    {
        11 => ground.wicketKeeperTransform,
        12 => ground.batsmanTransform,
        13 => ground.runnerTransform,
        14 => ground.mainUmpireTransform,
        _ => ground.fielderTransform[slot],
    };

    public void Begin()
    {
        (Ball, takenAt) = (Ball + 1, 0);
        diving.Clear();
        idle.Clear();
        pairs.Clear();
    }

    public void End()
    {
        // Land removes from the dictionary, so the keys are copied first.
        foreach (var slot in diving.Keys.ToList())
        {
            Land(slot);
        }
        foreach (var ((one, other), (nearest, what)) in pairs)
        {
            Add("two men too near", $"{one} and {other} {nearest:0.00} m: {what}");
        }
    }

    public void Step()
    {
        var ball = ground.ballTransform.Position;
        var isFree = !ground.pauseTheBall && !ground.Holding.ballCollected && !ground.ballOnboundaryLine
            && ground.horizontalSpeed > 2 && ground.ballStatus == BallStatus.Hit;
        for (var slot = 1; slot < before.Length; slot++)
        {
            var (body, motion) = (Seen(slot), Seen(slot).Get<Motion>()!);
            // Height is dropped so that pace and distances between men are measured along the
            // ground. The pace has to be worked out before the old place is overwritten.
            var hips = body.ToWorld(motion.Player.PoseOf((int)Bone.Hips).Place) with { Y = 0 };
            var pace = Vector3.Distance(hips, before[slot]) / Clock.Step;
            before[slot] = hips;
            Dive(slot, motion, body, ball);
            // Only slots 1 to 9 are tested: the bowler, keeper, batsmen and umpire are not
            // expected to chase.
            if (slot < 10 && isFree)
            {
                LookWhetherIdle(slot, motion.State, pace, ball);
            }
        }
        LookForCrowds();
        TimeTheThrow();
    }

    /// <summary>The ball passes, and he does nothing about it.</summary>
    private void LookWhetherIdle(int slot, string state, float pace, Vector3 ball)
    {
        const float counts = .3f;
        var away = GroundPlan.Distance(before[slot], ball);
        var isIdle = away < Passing && ball.Y < 3 && pace < Strolling && state is "Locomotion" or "Idle1" or "Idle2" or "Idle3" or "Idle4"
            && Clock.Now > ground.BallInPlay.ballConnectedTiming + Reaction;
        // One step in which he runs, acts or is too far away starts the time again. While the ball
        // is not free this is not called, and the time stands still.
        idle[slot] = isIdle ? idle.GetValueOrDefault(slot) + Clock.Step : 0;
        // The window is about one step wide, so he is told of as his time passes 0.3 s and not
        // again in every later step.
        if (isIdle && idle[slot] is > counts and < counts + Clock.Step * 1.01f)
        {
            Add("idle beside the ball", $"{slot} {Doing(slot)} {away:0.0} m from it at {ground.horizontalSpeed:0} m/s");
        }
    }

    private void LookForCrowds()
    {
        if (ground.report is not null || ground.ballResult == "wicket")
        {
            return;
        }
        for (var one = 1; one < before.Length; one++)
        {
            for (var other = one + 1; other < before.Length; other++)
            {
                var apart = Vector3.Distance(before[one], before[other]);
                // The second slot is the higher one, so it alone tells whether a batsman or the
                // umpire is in the pair. At 1.1 m a fielder and the keeper are too near, but a
                // fielder and a batsman are not.
                if (apart < (other < 12 ? Elbowroom : BesideABatsman)
                    && apart < (pairs.TryGetValue((one, other), out var known) ? known.Nearest : float.MaxValue))
                {
                    // Only a nearer meeting replaces the old one, so a pair gives at most one
                    // fault a ball. The text keeps its own time, since the fault is added only at
                    // the end.
                    pairs[(one, other)] = (apart, $"{Time} {Doing(one)}, {Doing(other)}");
                }
            }
        }
    }

    private void TimeTheThrow()
    {
        var taker = ground.Holding.ballCollectedFielderIndex;
        if (takenAt == 0 && ground.Holding.ballCollected)
        {
            (takenAt, getsUp) = (Clock.Now, taker > 0 && IsDive(Seen(taker).Get<Motion>()!));
        }
        else if (takenAt > 0 && float.IsFinite(takenAt) && ground.Throwing.isFielderthrown)
        {
            var seconds = Clock.Now - takenAt;
            Handlings.Add(seconds);
            // Who took the ball in a dive has 1.5 s instead of 1 s.
            if (seconds > LongestHandling + (getsUp ? GettingUp : 0))
            {
                Add("slow throw", $"{seconds:0.00} s by {taker}, {Doing(taker)}, {GroundPlan.FromCentre(Seen(taker).Position):0} m");
            }
            // Neither branch accepts infinity, so only the first throw of a ball is timed, until
            // Begin sets zero again.
            takenAt = float.PositiveInfinity;
        }
    }

    private string Time => string.Create(CultureInfo.InvariantCulture, $"{Clock.Now - ground.BallInPlay.ballConnectedTiming:0.0} s");

    private string Doing(int slot) => $"{Seen(slot).Get<Motion>()!.State} {(slot < 11 ? ground.Fielders[slot].activeFielderAction : "")}";

    private void Dive(int slot, Motion motion, SceneObject body, Vector3 ball)
    {
        var isDive = ground.Ball.Hand is null && IsDive(motion);
        // A dive ends when the motion ends, when somebody has the ball in his hand, or when
        // another state follows. In the last case the lookup below finds nothing and a new dive
        // starts.
        if (diving.TryGetValue(slot, out var dive) && (!isDive || dive.State != motion.State))
        {
            Land(slot);
        }
        if (!isDive || slot > 10)
        {
            return;
        }
        var now = diving.TryGetValue(slot, out dive) ? dive : (Clock.Now, float.MaxValue, 0, motion.State);
        foreach (var hand in new[] { Bone.LeftHand, Bone.RightHand })
        {
            var away = Vector3.Distance(body.ToWorld(motion.Player.PoseOf((int)hand).Place), ball);
            now = away < now.Nearest ? now with { Nearest = away, At = Clock.Now } : now;
        }
        diving[slot] = now;
    }

    /// <summary>
    /// Goes by the motion that the clip plays, not by the name of the state, so several states can
    /// share one dive. A clip of another type gives null, which is not in the list.
    /// </summary>
    private static bool IsDive(Motion motion) => motion.State.Length > 0 && dives.Contains((motion.Clips.For(motion.State) as StateClip)?.Motion);

    private void Land(int slot)
    {
        var (since, nearest, at, state) = diving[slot];
        diving.Remove(slot);
        Dives.Add(nearest);
        // Coming near is not enough if it comes late: 0.5 m from the palm is fine after 0.4 s, but
        // a fault after 0.9 s, when he already lies on the ground.
        if (nearest > Fingertips || at - since > LongestFlight)
        {
            Add("dive without the ball", $"{slot} {state} {nearest:0.00} m, {at - since:0.00} s into it");
        }
    }

    private void Add(string fault, string what) => Faults.Add(fault, $"ball {Ball} {Time}: {what}");
}
