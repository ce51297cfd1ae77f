using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>Leads the bat across its blade past a ball that it does not meet, and back once that has gone.</summary>
public sealed class BatAside
{
    /// <summary>Metres a second: what swings five times as fast is not seen to swerve.</summary>
    private const float Quickest = 3.5f, QuickestBack = .1f;

    private float? wanted;

    /// <summary>Metres towards the bat's +x. It has to be told in each step; only to 0, where they meet after all, it goes by itself.</summary>
    public float Wanted { set => wanted = value; }

    public float Now { get; private set; }

    public void Apply(Pose pose, float seconds)
    {
        var most = (wanted is null ? QuickestBack : Quickest) * seconds;
        Now += Math.Clamp((wanted ?? 0) - Now, -most, most);
        wanted = wanted == 0 && Now != 0 ? 0 : null;
        if (Now != 0)
        {
            Carry(pose, Vector3.Transform(Vector3.UnitX * Now, pose.TurnOf(Bone.Bat)));
        }
    }

    private static void Carry(Pose pose, Vector3 way)
    {
        var (feet, bat, turn) = (new Feet(pose), pose.PlaceOf(Bone.Bat) + way, pose.TurnOf(Bone.Bat));
        var (left, right) = (pose.PlaceOf(Bone.LeftHand) + way, pose.PlaceOf(Bone.RightHand) + way);
        // Where an arm is too short, the body goes along.
        Lean(MetStroke.Shortfall(pose, BodySide.Left, left));
        Lean(MetStroke.Shortfall(pose, BodySide.Right, right));
        feet.Plant(pose);
        pose.Put(Bone.Bat, turn, bat);
        MetStroke.Hold(pose, BodySide.Left, left);
        MetStroke.Hold(pose, BodySide.Right, right);

        void Lean(Vector3 missing)
        {
            pose.Put(Bone.Hips, pose.TurnOf(Bone.Hips), pose.PlaceOf(Bone.Hips) + missing);
            pose.Follow();
        }
    }
}
