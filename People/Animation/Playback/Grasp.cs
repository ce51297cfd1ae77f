using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// Brings the hands to a ball that comes, on top of what the clip does: it is written for a ball at one place, and
/// every ball comes elsewhere.
/// </summary>
public sealed class Grasp
{
    private const float SecondsBefore = .22f;
    private const float SecondsAfter = .3f;
    private const float Farthest = .45f;
    internal const float BetweenTwoHands = .32f;

    private Vector3 way;

    /// <summary>Where the ball is, in the figure's space.</summary>
    public Vector3? Ball { get; set; }

    /// <summary>When the ball is in the hands, in seconds of the clip; null in clips that take none.</summary>
    public float? Moment
    {
        get;
        set => (field, way) = (value, default);
    }

    /// <summary>Places a hand's middle, where a ball lies in it.</summary>
    public static Vector3 PalmOf(BodySide side, Pose pose)
    {
        var fingers = Skeleton.RestArmOn(side);
        var palm = Vector3.Cross(fingers, Vector3.UnitZ) * side.Sign();
        return pose.PlaceOf(Bone.LeftHand.On(side)) + Vector3.Transform(fingers * .075f + palm * .055f, pose.TurnOf(Bone.LeftHand.On(side)));
    }

    /// <param name="from">Seconds of the clip.</param>
    public bool IsTakenBetween(float from, float to) => from <= Moment && Moment < to;

    public void Apply(Pose pose, float seconds)
    {
        if (Moment is not { } moment || seconds < moment - SecondsBefore || seconds > moment + SecondsAfter)
        {
            way = default;
            return;
        }
        var (left, right) = (PalmOf(BodySide.Left, pose), PalmOf(BodySide.Right, pose));
        var both = Vector3.Distance(left, right) < BetweenTwoHands;
        if (seconds <= moment && Ball is { } ball)
        {
            var nearest = both ? (left + right) / 2 : Vector3.Distance(left, ball) < Vector3.Distance(right, ball) ? left : right;
            way = Reachable(ball - nearest);
        }
        var reach = way * Share(seconds - moment);
        foreach (var side in BodySides.Both)
        {
            var isNear =
                Ball is { } place && Vector3.Distance(side == BodySide.Left ? left : right, place) <= Vector3.Distance(side == BodySide.Left ? right : left, place);
            if (both || isNear)
            {
                Bring(side, reach, pose);
            }
        }
    }

    /// <summary>What an arm leaves of the way to a ball at some moment of the clip.</summary>
    public Vector3 Left(Vector3 way, float seconds) => Moment is { } moment && seconds > moment - SecondsBefore && seconds < moment + SecondsAfter
        ? way - Reachable(way) * Share(seconds - moment)
        : way;

    private static Vector3 Reachable(Vector3 way) => way.Length() > Farthest ? Vector3.Normalize(way) * Farthest : way;

    /// <param name="late">Seconds after the ball is in the hands.</param>
    private static float Share(float late)
    {
        var part = late <= 0 ? 1 + late / SecondsBefore : 1 - late / SecondsAfter;
        return part * part * (3 - 2 * part);
    }

    private static void Bring(BodySide side, Vector3 way, Pose pose)
    {
        var hand = Bone.LeftHand.On(side);
        var turn = pose.TurnOf(hand);
        pose.Bring(hand, pose.PlaceOf(hand) + way, Bone.LeftArm.On(side), Bone.LeftForearm.On(side));
        pose.Put(hand, turn);
        pose.Follow(Bone.LeftFingers1.On(side), Bone.LeftThumb.On(side));
    }
}
