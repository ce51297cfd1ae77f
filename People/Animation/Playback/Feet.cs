using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>Where feet were before the body above them moved.</summary>
internal struct Feet(Pose pose)
{
    private static readonly float ankleOfStandingFoot = Skeleton.Standard[Bone.LeftFoot].Y;

    private Vector3 left = pose.PlaceOf(Bone.LeftFoot), right = pose.PlaceOf(Bone.RightFoot);

    private readonly Quaternion leftTurn = pose.TurnOf(Bone.LeftFoot), rightTurn = pose.TurnOf(Bone.RightFoot),
        leftToe = pose.TurnOf(Bone.LeftToe), rightToe = pose.TurnOf(Bone.RightToe);

    /// <summary>Feet in the air come higher; those on the ground stay there.</summary>
    public void Lift(float factor)
    {
        left.Y = Lifted(left.Y, factor);
        right.Y = Lifted(right.Y, factor);
    }

    /// <summary>Feet on the ground stay there, and the hips come to them where a leg is too short; those in the air go along.</summary>
    /// <returns>The way of the hips.</returns>
    public readonly Vector3 Restore(Pose pose)
    {
        var (leftFree, rightFree) = (Free(left), Free(right));
        var way = Short(pose, Bone.LeftThigh, left) * (1 - leftFree) + Short(pose, Bone.RightThigh, right) * (1 - rightFree);
        if (way != default)
        {
            pose.Put(Bone.Hips, pose.TurnOf(Bone.Hips), pose.PlaceOf(Bone.Hips) + way);
            pose.Follow();
        }
        Put(pose, Bone.LeftFoot, left, leftTurn, leftToe, leftFree);
        Put(pose, Bone.RightFoot, right, rightTurn, rightToe, rightFree);
        return way;
    }

    /// <summary>All feet stay where they are, as far as the legs reach.</summary>
    public readonly void Plant(Pose pose)
    {
        Put(pose, Bone.LeftFoot, left, leftTurn, leftToe, free: 0);
        Put(pose, Bone.RightFoot, right, rightTurn, rightToe, free: 0);
    }

    /// <summary>0 for a foot that stands, 1 in the air. A heel that lifts does not free the toes.</summary>
    private static float Free(Vector3 ankle) => Math.Clamp((ankle.Y - ankleOfStandingFoot - .13f) / .12f, 0, 1);

    /// <summary>Near the ground nothing changes: a low foot would brush the grass.</summary>
    private static float Lifted(float height, float factor)
    {
        var above = height - ankleOfStandingFoot - .1f;
        return above > 0 ? height + above * (factor - 1) : height;
    }

    /// <summary>The way of the hips that lets a leg reach its foot: at first down, then towards it.</summary>
    private static Vector3 Short(Pose pose, Bone thigh, Vector3 ankle)
    {
        var way = ankle - pose.PlaceOf(thigh);
        var missing = way.Length() - (Limb.Thigh + Limb.Shin) * Limb.LongestPart;
        return missing > 0 ? Vector3.Normalize(way) * Math.Min(missing, .15f) : default;
    }

    private static void Put(Pose pose, Bone foot, Vector3 ankle, Quaternion turn, Quaternion toe, float free)
    {
        (turn, toe) = (Quaternion.Slerp(turn, pose.TurnOf(foot), free), Quaternion.Slerp(toe, pose.TurnOf(foot + 1), free));
        pose.Bring(foot, Vector3.Lerp(ankle, pose.PlaceOf(foot), free), foot - 2, foot - 1);
        pose.Put(foot, turn);
        pose.Put(foot + 1, toe);
    }
}
