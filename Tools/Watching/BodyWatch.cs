/*
 * Tests the ball as it is seen against the bodies of everybody on the ground, each body taken as
 * eight thick lines between joints. Look runs once a step and compares this step with the last, so
 * the ball's place, the joints and wasOn carry over from call to call. What Pierce finds waits in
 * a list, from which it is withdrawn if the man takes the ball soon after. When the ball is over,
 * End boils that list down to faults, and Tell prints them for all balls together.
 */
using System.Globalization;
using System.Numerics;
using Engine;
using Game;
using People.Anatomy;

namespace Tools.Watching;

/// <summary>Finds where the ball, as it is seen, flies through somebody who neither has it nor is about to take it.</summary>
internal sealed class BodyWatch : IWatch
{
    /// <summary>Seconds before and after he has the ball in which it may touch him.</summary>
    private const float AtHand = .5f;

    /// <summary>Parts of a step that are looked at: a fast ball passes a body within one.</summary>
    private const int Between = 8;

    /// <summary>From joint to joint, with the metres from there to the skin where a body is thinnest.</summary>
    private static readonly (string Name, Bone From, Bone To, float Radius)[] parts =
    [
        ("hips", Bone.LeftThigh, Bone.RightThigh, .1f), ("trunk", Bone.Hips, Bone.Chest, .11f), ("chest", Bone.LeftArm, Bone.RightArm, .08f),
        ("head", Bone.Neck, Bone.Head, .08f), ("thigh", Bone.LeftThigh, Bone.LeftShin, .075f), ("thigh", Bone.RightThigh, Bone.RightShin, .075f),
        ("shin", Bone.LeftShin, Bone.LeftFoot, .05f), ("shin", Bone.RightShin, Bone.RightFoot, .05f),
    ];

    private readonly Dictionary<SceneObject, (Vector3 From, Vector3 To)[]> bodies = [];
    private readonly Dictionary<SceneObject, float> hadItAt = [];
    private readonly List<(SceneObject Man, float Time, float Depth, string Kind, string What)> inside = [];
    private readonly FaultList faults = new();
    private Vector3 ball;
    private float time;
    private int balls;
    private bool wasOn;

    public void Look(GroundPlay ground)
    {
        time += Clock.Step;
        // Both sides of this switch matter: going on counts a new ball, going off closes it
        // through End.
        var isOn = !ground.replayModeValue && ground.action is GroundAction.BeforeContact or GroundAction.AfterContact && ground.ballTransform.On && ground.report is null;
        balls += isOn && !wasOn ? 1 : 0;
        var (from, to) = (ball, ground.ballSeen.Position);
        ball = to;
        if (ground.Ball.Hand?.Parent?.Parent is { } holder)
        {
            hadItAt[holder] = time;
            // He has it now, so what touched him in the last half second belongs to taking it and
            // is no fault.
            _ = inside.RemoveAll(one => one.Man == holder && time - one.Time < AtHand);
        }
        foreach (var man in isOn ? ground.Everybody : [])
        {
            var player = man.Get<Motion>()!.Player;
            var now = parts.Select(part => (man.ToWorld(player.PoseOf((int)part.From).Place), man.ToWorld(player.PoseOf((int)part.To).Place))).ToArray();
            // The first step of a ball only stores the joints, as there is no step before it to
            // sweep from. Who never had the ball is taken to have had it at -0.5 s, so at 0.02 s
            // that was 0.52 s ago and he is tested at once.
            if (wasOn && man.Visible && time - hadItAt.GetValueOrDefault(man, -AtHand) > AtHand && bodies.TryGetValue(man, out var before))
            {
                Pierce(ground, man, before, now, from, to);
            }
            bodies[man] = now;
        }
        if (wasOn && !isOn)
        {
            End();
        }
        wasOn = isOn;
    }

    public void Tell(bool everyOne)
    {
        Console.WriteLine($"the ball flies through somebody: {faults.Count} times in {balls} balls");
        faults.Tell(everyOne, margin: "  ");
    }

    private void Pierce(GroundPlay ground, SceneObject man, (Vector3 From, Vector3 To)[] before, (Vector3 From, Vector3 To)[] now, Vector3 from, Vector3 to)
    {
        var (depth, part) = (0f, "");
        for (var index = 0; index < parts.Length; index++)
        {
            // Ball and joints move together in eighths of the step. A ball that flies 0.6 m in a
            // step is tried every 7.5 cm, while the thinnest part is 10 cm across. Share 0 is left
            // out because it is where the last step ended.
            for (var share = 1; share <= Between; share++)
            {
                var at = (float)share / Between;
                // Positive only inside the skin: a ball whose middle passes 4 cm from the line of
                // the trunk is 0.11 - 0.04 = 0.07 deep, told as 7 cm. The ball's own radius is not
                // counted.
                var deep = parts[index].Radius - Apart(Vector3.Lerp(from, to, at), Vector3.Lerp(before[index].From, now[index].From, at), Vector3.Lerp(before[index].To, now[index].To, at));
                (depth, part) = deep > depth ? (deep, parts[index].Name) : (depth, part);
            }
        }
        if (depth > 0)
        {
            var status = ground.ballStatus.Length > 0 ? ground.ballStatus : "in hand";
            inside.Add((man, time, depth, $"{status}, {Who(ground, man)}", string.Create(CultureInfo.InvariantCulture,
                $"ball {balls}, {Clock.Now - ground.ballHitWithBatTime:0.00} s after the hit, {depth * 100:0} cm into his {part}: {man.Get<Motion>()!.State}, {ground.Batting.batsmanAnimation} to {ground.ballAngle:0}, {CONTROLLER.StrikerHand}-hander")));
        }
    }

    /// <summary>The ball is over: each who was hit counts once for each way in which it flew.</summary>
    private void End()
    {
        // A ball is inside somebody for several steps, so only the deepest find stays for each man
        // and kind.
        foreach (var (_, _, _, kind, what) in inside.GroupBy(static one => (one.Man, one.Kind)).Select(static each => each.MaxBy(static one => one.Depth)))
        {
            faults.Add(kind, what);
        }
        inside.Clear();
    }

    private static string Who(GroundPlay ground, SceneObject man) =>
        man == ground.batsmanTransform ? "striker" : man == ground.runnerTransform ? "runner" : man == ground.wicketKeeperTransform ? "keeper"
        : man == ground.fielder10Transform ? "bowler" : ground.Umpires.Contains(man) ? "umpire" : "fielder";

    /// <summary>
    /// The clamp keeps the nearest point between the two joints: a share of 1.4 along the line
    /// becomes 1, and the distance is taken from the far joint.
    /// </summary>
    private static float Apart(Vector3 place, Vector3 from, Vector3 to)
    {
        var way = to - from;
        return Vector3.Distance(place, from + way * Math.Clamp(Vector3.Dot(place - from, way) / way.LengthSquared(), 0, 1));
    }
}
