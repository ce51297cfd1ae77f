using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// Who is upright carries his weight on a straight leg, and who stands carries it on one. Hips that a clip, a mixture of clips or
/// a sway leave only two centimetres too low bend both knees by 25 degrees, so legs are stretched last of all.
/// </summary>
public sealed class WeightOnLegs
{
    /// <summary>Metres below straight legs down to which hips come up all the way, and from which on he means to crouch.</summary>
    private const float Sagging = .05f, Crouching = .15f;

    /// <summary>Metres that they come down at most for a foot which they would lift by going aside.</summary>
    private const float Lowest = .02f;

    /// <summary>Degrees by which the chest of an upright man leans forward at most, and that of a bent one at least.</summary>
    private const float Upright = 16, Bent = 34;

    /// <summary>Metres a second. A runner's knee has to give.</summary>
    private const float Standing = .15f, Strolling = .5f, Walking = 1.9f, Running = 2.7f, Teleported = 14;

    /// <summary>Toe joints so high are on the ground, and off it.</summary>
    private const float Down = .035f, Lifted = .06f, Leaping = .14f;

    /// <summary>
    /// At ease: the share of the way from between the feet to over one that the hips go, metres that they add to the clip at
    /// most, and degrees by which they hang from that leg.
    /// </summary>
    private const float OverOneFoot = .55f, MostAside = .06f, Hanging = 7;

    /// <summary>Degrees by which the heel without weight comes up, so that its knee is loose.</summary>
    private const float LooseHeel = 9;

    /// <summary>How clearly the weight goes to the nearer foot, and how much nearer his favourite one seems.</summary>
    private const float Decided = 5, Favoured = .22f;

    private const float SecondsOfPace = .08f, SecondsToStretch = .05f, SecondsToShift = .3f;

    private static readonly float leg = (Limb.Thigh + Limb.Shin) * Limb.LongestPart;

    private Vector3 stood;
    private float risen, aside, hanging;

    /// <summary>How far he stands where he is, 0 to 1; how far he does so at ease and upright; and on which leg: 1 on the left one, -1 on the right one.</summary>
    public float Stands { get; private set; }

    public float Ease { get; private set; }

    public float OnLeft { get; private set; }

    /// <summary>Metres a second.</summary>
    public float Pace { get; private set; }

    /// <param name="place">Where he is on the ground.</param>
    /// <param name="share">0 while the body has to be exactly where the clip has it.</param>
    public void Apply(Pose pose, float seconds, Vector3 place, Manner manner, float share)
    {
        if (Vector3.Distance(place, stood) < Teleported * seconds)
        {
            Pace += (Vector3.Distance(place, stood) / seconds - Pace) * Follows(seconds, SecondsOfPace);
        }
        stood = place;
        var chest = Vector3.Transform(Vector3.UnitZ, pose.TurnOf(Bone.Chest));
        var upright = Below(float.RadiansToDegrees(MathF.Asin(Math.Clamp(-chest.Y, -1, 1))), Upright, Bent) * Below(Slack(pose), Sagging, Crouching);
        var (leftToe, rightToe) = (pose.PlaceOf(Bone.LeftToe).Y, pose.PlaceOf(Bone.RightToe).Y);
        var stretch = Below(Pace, Walking, Running) * upright * Below(MathF.Min(leftToe, rightToe), Lifted, Leaping);
        var stands = Below(Pace, Standing, Strolling) * Below(MathF.Max(leftToe, rightToe), Down, Lifted) * (1 - MathF.Min(pose.Hold.X, pose.Hold.Y));
        var atEase = upright * stands;

        Loosen(pose, OnLeft > 0 ? BodySide.Right : BodySide.Left, LooseHeel * MathF.Abs(OnLeft) * share);
        var (feet, grip) = (new Feet(pose), new BatGrasp(pose));
        var ankles = (pose.PlaceOf(Bone.LeftFoot), pose.PlaceOf(Bone.RightFoot));
        Shift(pose, atEase, manner, Follows(seconds, SecondsToShift), share);
        Stands += (stands - Stands) * Follows(seconds, SecondsToShift);
        var slack = Slack(pose, ankles);
        risen = MathF.Min(float.Lerp(risen, slack * stretch, Follows(seconds, SecondsToStretch)), MathF.Max(slack, -Lowest));
        pose.Put(Bone.Hips, pose.TurnOf(Bone.Hips), pose.PlaceOf(Bone.Hips) + Vector3.UnitY * (risen * share));
        pose.Follow();
        feet.Plant(pose);
        grip.Restore(pose);
        grip.Rest(pose);
    }

    /// <summary>The hips go over one foot and hang from it; the shoulders tilt the other way, and the head stays as it is.</summary>
    private void Shift(Pose pose, float atEase, Manner manner, float follows, float share)
    {
        var (hips, turn) = (pose.PlaceOf(Bone.Hips), pose.TurnOf(Bone.Hips));
        var across = Vector3.Transform(Vector3.UnitX, turn);
        var left = Vector3.Normalize(across with { Y = 0 } + new Vector3(1e-6f, 0, 0));
        var (leftFoot, rightFoot) = (Vector3.Dot(pose.PlaceOf(Bone.LeftFoot) - hips, left), Vector3.Dot(pose.PlaceOf(Bone.RightFoot) - hips, left));
        var half = MathF.Max((leftFoot - rightFoot) / 2, MostAside);
        var over = -(leftFoot + rightFoot) / 2 / half;
        var weight = MathF.Tanh(Decided * (over + (manner.Phase % 2 < 1 ? Favoured : -Favoured)));
        aside += (Math.Clamp((weight * OverOneFoot - over) * half, -MostAside, MostAside) * atEase - aside) * follows;
        hanging += ((weight * Hanging - float.RadiansToDegrees(MathF.Asin(Math.Clamp(across.Y, -1, 1)))) * atEase - hanging) * follows;
        OnLeft += (weight * atEase - OnLeft) * follows;
        Ease += (atEase - Ease) * follows;

        var (ahead, degrees) = (Vector3.Cross(left, Vector3.UnitY), hanging * share);
        pose.Put(Bone.Hips, Turn.About(ahead, degrees) * turn, hips + left * (aside * share));
        for (var bone = Bone.Spine1; bone <= Bone.Head; bone++)
        {
            var part = bone switch { Bone.Spine1 => .45f, Bone.Spine2 => -.1f, Bone.Chest => -.45f, Bone.Neck => -.2f, _ => 0 };
            pose.Put(bone, Turn.About(ahead, degrees * part) * pose.TurnOf(bone));
        }
        pose.Follow(Bone.LeftClavicle);
    }

    private static void Loosen(Pose pose, BodySide side, float degrees)
    {
        var (foot, toe) = (Bone.LeftFoot.On(side), Bone.LeftToe.On(side));
        var (turn, toeTurn) = (pose.TurnOf(foot) * Turn.About(Vector3.UnitX, degrees), pose.TurnOf(toe));
        pose.Bring(foot, pose.PlaceOf(toe) - Vector3.Transform(Skeleton.Standard.Offset(toe), turn), foot - 2, foot - 1);
        pose.Put(foot, turn);
        pose.Put(toe, toeTurn);
    }

    private static float Slack(Pose pose) => Slack(pose, (pose.PlaceOf(Bone.LeftFoot), pose.PlaceOf(Bone.RightFoot)));

    /// <summary>Metres by which the hips can rise until one leg is straight.</summary>
    private static float Slack(Pose pose, (Vector3 Left, Vector3 Right) ankles)
    {
        return MathF.Min(Of(pose.PlaceOf(Bone.LeftThigh) - ankles.Left), Of(pose.PlaceOf(Bone.RightThigh) - ankles.Right));

        static float Of(Vector3 way) => MathF.Sqrt(MathF.Max(0, leg * leg - way.X * way.X - way.Z * way.Z)) - way.Y;
    }

    private static float Follows(float seconds, float within) => 1 - MathF.Exp(-seconds / within);

    /// <summary>1 up to a first limit, and softly less until the second.</summary>
    private static float Below(float value, float first, float second)
    {
        var part = Math.Clamp((second - value) / (second - first), 0, 1);
        return part * part * (3 - 2 * part);
    }
}
