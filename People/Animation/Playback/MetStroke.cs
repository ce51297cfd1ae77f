using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// A stroke that is bent so that the middle of the bat meets the ball: the striding foot lands nearer or farther, the
/// body follows, and the arms do the rest.
/// </summary>
public sealed class MetStroke : Movement
{
    /// <summary>Where the bat hits best, seen from the top of its grip.</summary>
    public static readonly Vector3 MiddleOfBat = new(0, -.60f, .03f);

    /// <summary>A ball further than this from the stroke's own path is out of reach.</summary>
    private const float Farthest = 1.1f;

    private const float InTheAir = .045f;

    /// <summary>Hips of a man who stands on his toes.</summary>
    private static readonly float highestHips = Skeleton.Standard[Bone.Hips].Y + .06f;

    private const float KneesShare = .45f;

    /// <summary>How much of the way the body leans along towards a ball out of reach, and makes room for one too close.</summary>
    private const float StretchShare = .25f, RoomShare = .75f;

    private const int Samples = 24;

    /// <summary>So far from its middle the bat meets the ball in the stroke itself; <see cref="Finish"/> does the rest.</summary>
    private const float AlongTheBlade = .16f;

    /// <summary>From the middle to the toe, which stays so far above the grass: a ball at his boots is met lower on the blade.</summary>
    private const float ToToe = .2f, OverTheGrass = .02f;

    /// <summary>Where the arms are too short the bat goes so many parts of the way less.</summary>
    private const int Parts = 8;

    /// <summary>The arms leave the usual path late, and are back on it soon after the ball has gone.</summary>
    private const float ArmsFollowFrom = .4f, SecondsToOwnFinish = .3f;

    /// <summary>The batsman begins to give way to the ball so long before the bat meets it, and has done so by then.</summary>
    private const float SecondsToMakeRoom = .3f, SecondsBefore = .05f;

    /// <summary>Moments before and after they meet in which the bat is looked at as it passes his pads, and seconds from one to the next.</summary>
    private const int MomentsBeside = 8;
    private const float SecondsApart = 1 / 160f;

    /// <summary>In which the bat turns to where the ball goes, and back.</summary>
    private const float SecondsToTurn = .18f;

    private readonly Clip stroke;
    private readonly float from;
    private readonly float contact;
    private readonly Vector3 way;
    private readonly float leanShare;

    /// <summary>What is left between the ball and the middle of the bat, along the blade.</summary>
    private readonly Vector3 rest;

    private readonly RoomForBall? room;
    private readonly BatFace? face;

    /// <summary>How a knee gives way to the bat follows from how he stands without that.</summary>
    private readonly RoomForBat? knees;

    /// <summary>How far each foot has gone through the air at a number of moments up to the contact, 0 to 1.</summary>
    private readonly float[][] strides;

    /// <param name="from">Seconds of the stroke that are left out.</param>
    /// <param name="contact">Seconds from the start until bat and ball meet.</param>
    /// <param name="ball">Where they meet, as the figure stands when the stroke begins.</param>
    /// <param name="leaves">Which way the ball goes on over the ground, one metre long.</param>
    public MetStroke(Clip stroke, float from, float contact, Vector3 ball, Vector3? leaves = null)
    {
        (this.stroke, this.from, this.contact) = (stroke, from, contact);
        var pose = new Pose();
        stroke.Sample(contact, pose);
        way = ball - stroke.Way(new MotionMoment(from), new MotionMoment(contact)) - MiddleOf(pose);
        var blade = Vector3.Transform(Vector3.UnitY, pose.TurnOf(Bone.Bat));
        var along = Math.Clamp(Vector3.Dot(way, blade), -AlongTheBlade, AlongTheBlade);
        way -= blade * along;
        rest = blade * (along + Math.Clamp(ToToe - (ball.Y - OverTheGrass) / Math.Max(blade.Y, .1f), 0, ToToe));
        way *= Farthest / MathF.Max(way.Length(), Farthest);
        leanShare = Vector3.Dot(way with { Y = 0 }, pose.PlaceOf(Bone.Hips) - MiddleOf(pose)) > 0 ? RoomShare : StretchShare;
        strides = [.. BodySides.Both.Select(side => StrideOf(Bone.LeftToe.On(side), pose))];
        if (leaves is { } wayOut)
        {
            Sample(new MotionMoment(contact), pose);
            Finish(new MotionMoment(contact), pose);
            room = new RoomForBall(pose, MiddleOf(pose), wayOut);
            face = new BatFace(pose, wayOut);
        }
        knees = new RoomForBat([.. Enumerable.Range(-MomentsBeside, 2 * MomentsBeside + 1).Select(moment => Passing(contact + moment * SecondsApart))]);

        Pose Passing(float seconds)
        {
            var (moment, passing) = (new MotionMoment(seconds), new Pose());
            Sample(moment, passing);
            Finish(moment, passing);
            MakeRoom(moment, passing);
            return passing;
        }
    }

    public override bool Leads => stroke.Leads;

    public override bool IsSteady => false;

    public override MotionMoment After(MotionMoment moment, float seconds, float pace) => stroke.After(moment, seconds, pace);

    public override Vector3 Way(MotionMoment from, MotionMoment to) => stroke.Way(from, to) + Passed(to) - Passed(from);

    /// <summary>Where a stroke meets the ball that it is made for.</summary>
    public static Vector3 ContactOf(Clip stroke, float contact)
    {
        var pose = new Pose();
        stroke.Sample(contact, pose);
        return stroke.Way(default, new MotionMoment(contact)) + MiddleOf(pose);
    }

    public override void Sample(MotionMoment moment, Pose pose)
    {
        stroke.Sample(moment, pose);
        var part = Math.Clamp(moment.Seconds / contact, 0, 1);
        var lean = Eased(part);
        var arms = ArmsAt(moment);
        var (left, right) = (At(strides[0], part), At(strides[1], part));
        var ground = way with { Y = 0 };
        var body = ground * ((left + right) / 2 + leanShare * lean * (1 - (left + right) / 2))
            + new Vector3(0, MathF.Min(way.Y, 0) * KneesShare * lean, 0);

        var (leftFoot, rightFoot) = (pose.PlaceOf(Bone.LeftFoot), pose.PlaceOf(Bone.RightFoot));
        var bat = pose.PlaceOf(Bone.Bat);
        var wrists = (pose.PlaceOf(Bone.LeftHand), pose.PlaceOf(Bone.RightHand));
        var reach = Vector3.Lerp(body, way, arms);
        pose.Move(Quaternion.Identity, body);
        pose.Move(Quaternion.Identity, Shortfall(pose, BodySide.Left, wrists.Item1 + reach));
        pose.Move(Quaternion.Identity, Shortfall(pose, BodySide.Right, wrists.Item2 + reach));
        var afloat = Math.Max(0, pose.PlaceOf(Bone.Hips).Y - highestHips);
        pose.Move(Quaternion.Identity, new Vector3(0, -afloat, 0));
        reach.Y -= afloat;
        pose.Step(Bone.LeftFoot, leftFoot + ground * left);
        pose.Step(Bone.RightFoot, rightFoot + ground * right);
        pose.Put(Bone.Bat, pose.TurnOf(Bone.Bat), bat + reach);
        Hold(BodySide.Left, wrists.Item1 + reach);
        Hold(BodySide.Right, wrists.Item2 + reach);

        pose.Move(Quaternion.Identity, Passed(new MotionMoment(from)) - Passed(moment));

        void Hold(BodySide side, Vector3 wrist) => MetStroke.Hold(pose, side, wrist);
    }

    /// <summary>Slides the bat along its blade until its middle is at the ball. Play counts on the bat without it.</summary>
    public void Finish(MotionMoment moment, Pose pose)
    {
        var way = rest * ArmsAt(moment);
        if (way == default)
        {
            return;
        }
        if (BodySides.Both.Any(side => IsTooFar(pose, side, way)))
        {
            // Hands that cannot reach so far have him bend his knees.
            var (feet, bat) = (new Feet(pose), new BatGrasp(pose));
            pose.Put(Bone.Hips, pose.TurnOf(Bone.Hips), pose.PlaceOf(Bone.Hips) + way with { Y = MathF.Min(way.Y, 0) } * KneesShare);
            pose.Follow();
            feet.Restore(pose);
            way -= way with { Y = MathF.Min(way.Y, 0) } * KneesShare;
            bat.Restore(pose);
        }
        for (var part = 0; part < Parts && BodySides.Both.Any(side => IsTooFar(pose, side, way)); part++)
        {
            way -= rest * (ArmsAt(moment) / Parts);
        }
        pose.Put(Bone.Bat, pose.TurnOf(Bone.Bat), pose.PlaceOf(Bone.Bat) + way);
        foreach (var side in BodySides.Both)
        {
            Hold(pose, side, pose.PlaceOf(Bone.LeftHand.On(side)) + way);
        }
    }

    /// <summary>
    /// Turns the face of the bat to where the ball goes, and gets his body out of its way. Play counts on both where they are
    /// without that.
    /// </summary>
    public void MakeRoom(MotionMoment moment, Pose pose)
    {
        face?.Apply(pose, Way(moment, new MotionMoment(contact)), Eased(1 - MathF.Abs(moment.Seconds - contact) / SecondsToTurn));
        room?.Apply(pose, RoomAt(moment));
        knees?.Apply(pose, RoomAt(moment));
    }

    public bool GivesWay(MotionMoment moment) => RoomAt(moment) > 0;

    private static bool IsTooFar(Pose pose, BodySide side, Vector3 way) => pose.HoldOf(side) > 0
        && Vector3.Distance(pose.PlaceOf(Bone.LeftHand.On(side)) + way, pose.PlaceOf(Bone.LeftArm.On(side)))
            > (Limb.UpperArm + Limb.Forearm) * Limb.LongestPart;

    /// <summary>Where an arm is too short for a place of its wrist, the body goes so far along.</summary>
    internal static Vector3 Shortfall(Pose pose, BodySide side, Vector3 wrist)
    {
        var far = wrist - pose.PlaceOf(Bone.LeftArm.On(side));
        var missing = far.Length() - (Limb.UpperArm + Limb.Forearm) * Limb.LongestPart;
        return missing > 0 ? Vector3.Normalize(far) * (missing * pose.HoldOf(side)) : default;
    }

    internal static void Hold(Pose pose, BodySide side, Vector3 wrist)
    {
        var (hand, hold) = (Bone.LeftHand.On(side), pose.HoldOf(side));
        if (hold > 0)
        {
            var turn = pose.TurnOf(hand);
            pose.Bring(hand, Vector3.Lerp(pose.PlaceOf(hand), wrist, hold), Bone.LeftArm.On(side), Bone.LeftForearm.On(side));
            pose.Put(hand, turn);
            pose.Follow(Bone.LeftFingers1.On(side), Bone.LeftThumb.On(side));
        }
    }

    /// <summary>How far the arms have gone over to the ball.</summary>
    internal float ArmsAt(MotionMoment moment) => moment.Seconds < contact
        ? Eased((moment.Seconds / contact - ArmsFollowFrom) / (1 - ArmsFollowFrom))
        : 1 - Eased((moment.Seconds - contact) / SecondsToOwnFinish);

    internal static Vector3 MiddleOf(Pose pose) => pose.PlaceOf(Bone.Bat) + Vector3.Transform(MiddleOfBat, pose.TurnOf(Bone.Bat));

    /// <summary>What the feet have gone over the ground beyond the stroke's own way: the figure goes along.</summary>
    private Vector3 Passed(MotionMoment moment)
    {
        var part = Math.Clamp(moment.Seconds / contact, 0, 1);
        return way with { Y = 0 } * ((At(strides[0], part) + At(strides[1], part)) / 2);
    }

    /// <summary>How far he has given way to the ball that comes off his bat.</summary>
    private float RoomAt(MotionMoment moment) => moment.Seconds < contact
        ? Eased((moment.Seconds - contact + SecondsToMakeRoom) / (SecondsToMakeRoom - SecondsBefore))
        : 1 - Eased((moment.Seconds - contact - SecondsBefore) / SecondsToOwnFinish);

    private static float Eased(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }

    private float[] StrideOf(Bone toe, Pose pose)
    {
        var stride = new float[Samples + 1];
        for (var sample = 1; sample <= Samples; sample++)
        {
            stroke.Sample(contact * sample / Samples, pose);
            stride[sample] = stride[sample - 1] + (pose.PlaceOf(toe).Y > InTheAir ? 1 : 0);
        }
        return stride[^1] > 0 ? [.. stride.Select(passed => passed / stride[^1])] : stride;
    }

    private static float At(float[] stride, float part)
    {
        var sample = (int)(part * Samples);
        return sample == Samples ? stride[Samples] : float.Lerp(stride[sample], stride[sample + 1], part * Samples - sample);
    }
}
