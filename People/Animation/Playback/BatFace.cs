using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// The bat looks where it sends the ball. An upright one turns its handle in his hands; the swing of a level one turns round
/// the ball, as far as his arms reach.
/// </summary>
internal sealed class BatFace
{
    /// <summary>How much faster than it came the ball leaves the bat.</summary>
    private const float Strength = 1.5f;

    /// <summary>Which part of the push at least goes towards the bowler: no bat shows him its back.</summary>
    private const float LeastAhead = .1f;

    /// <summary>Degrees by which handle and swing turn at most, and metres by which arms may then be too short.</summary>
    private const float MostInHands = 100, MostRound = 35, Little = .005f;

    /// <summary>How firmly elbows hang down while it does, or they would come up before his eyes.</summary>
    private const float Hanging = 1.3f;

    /// <summary>
    /// Metres before his chest at which hands pass him while the swing turns: it would lead them through him, for he has them at his
    /// shoulder before. The more degrees it turns, the farther they get there.
    /// </summary>
    private const float BeforeHim = .3f, ForEachDegree = .01f;

    private const int Halvings = 6;

    private readonly Vector3 ball;

    /// <summary>Degrees by which the handle turns, and the swing.</summary>
    private readonly float inHands, round;

    /// <summary>Metres before his chest: no farther than as they meet the ball.</summary>
    private readonly float passing;

    /// <param name="pose">As bat and ball meet, of a right-hander: the bowler is on his left.</param>
    /// <param name="leaves">Which way the ball goes on over the ground, one metre long.</param>
    public BatFace(Pose pose, Vector3 leaves)
    {
        ball = MetStroke.MiddleOf(pose);
        var bat = pose.TurnOf(Bone.Bat);
        var (face, push) = (Vector3.Transform(Vector3.UnitZ, bat), leaves * Strength + Vector3.UnitX);
        push.X = MathF.Max(push.X, LeastAhead);
        var degrees = float.RadiansToDegrees(MathF.Atan2(face.Z * push.X - face.X * push.Z, face.X * push.X + face.Z * push.Z));
        // A ramp lifts the ball on wherever it looks.
        degrees *= 1 - face.Y * face.Y;
        var upright = Vector3.Transform(Vector3.UnitY, bat).Y;
        inHands = Math.Clamp(degrees * upright, -MostInHands, MostInHands);
        var level = 1 - upright * upright;
        round = Math.Clamp(degrees * level * level, -MostRound, MostRound);
        var atContact = Reached(pose, ball, round);
        passing = MathF.Min(BeforeHim, BodySides.Both.Min(side => BeforeChest(pose, side, ball, atContact)));
    }

    /// <param name="left">What the figure still goes until bat and ball meet.</param>
    /// <param name="share">How far the bat has turned, from 0 to 1.</param>
    public void Apply(Pose pose, Vector3 left, float share)
    {
        var degrees = Reached(pose, ball + left, round * share);
        var (turn, off) = (About(degrees), OffHisBody(pose, ball + left, degrees));
        pose.Put(Bone.Bat, turn * pose.TurnOf(Bone.Bat) * About(inHands * share), Around(pose, Bone.Bat, ball + left, turn) + off);
        if (degrees == 0)
        {
            return;
        }
        foreach (var side in BodySides.Both)
        {
            var (hand, arm, forearm) = (Bone.LeftHand.On(side), Bone.LeftArm.On(side), Bone.LeftForearm.On(side));
            var held = turn * pose.TurnOf(hand);
            var elbow = pose.PlaceOf(forearm) - pose.PlaceOf(arm) - Vector3.UnitY * (Hanging * MathF.Abs(degrees) / MostRound);
            pose.Bring(hand, Around(pose, hand, ball + left, turn) + off, arm, forearm, elbow);
            pose.Put(hand, held);
            pose.Follow(Bone.LeftFingers1.On(side), Bone.LeftThumb.On(side));
        }
    }

    /// <summary>As much of a turn as his arms allow.</summary>
    private static float Reached(Pose pose, Vector3 ball, float degrees)
    {
        var (near, far) = IsNear(degrees) ? (degrees, degrees) : (0, degrees);
        for (var halving = 0; halving < Halvings && near != far; halving++)
        {
            var middle = (near + far) / 2;
            (near, far) = IsNear(middle) ? (middle, far) : (near, middle);
        }
        return near;

        bool IsNear(float part) => BodySides.Both.All(side =>
            MetStroke.Shortfall(pose, side, Around(pose, Bone.LeftHand.On(side), ball, About(part))).Length() < Little);
    }

    private Vector3 OffHisBody(Pose pose, Vector3 ball, float degrees)
    {
        var missing = BodySides.Both.Max(side =>
            MathF.Min(passing, BeforeChest(pose, side, ball, 0) + ForEachDegree * MathF.Abs(degrees)) - BeforeChest(pose, side, ball, degrees));
        return Ahead(pose) * MathF.Max(0, missing);
    }

    /// <summary>How far a hand will be before his chest once the swing has turned.</summary>
    private static float BeforeChest(Pose pose, BodySide side, Vector3 ball, float degrees) =>
        Vector3.Dot(Around(pose, Bone.LeftHand.On(side), ball, About(degrees)) - pose.PlaceOf(Bone.Chest), Ahead(pose));

    private static Vector3 Ahead(Pose pose) => Vector3.Transform(Vector3.UnitZ, pose.TurnOf(Bone.Chest));

    private static Vector3 Around(Pose pose, Bone bone, Vector3 ball, Quaternion turn) => ball + Vector3.Transform(pose.PlaceOf(bone) - ball, turn);

    private static Quaternion About(float degrees) => Turn.About(Vector3.UnitY, degrees);
}
