using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>
/// Room for a ball that leaves the bat past the striker's own body: his trunk gives way to it, while feet and bat stay where
/// they are.
/// </summary>
internal sealed class RoomForBall
{
    // Metres.
    private const float Most = .2f; // that hips can give way over feet that stand
    private const float Ball = .05f; // from its middle to cloth that it does not touch
    private const float RatherAway = .06f; // by which he goes farther so as not to get between it and the side to which it goes

    /// <summary>Metres by which shoulders go for each radian that the spine bends.</summary>
    private const float Back = .26f;

    /// <summary>Metres that it rises at most on each metre of its way.</summary>
    private const float Steepest = 1.2f;

    private const int Samples = 4;

    /// <summary>What he can move: from joint to joint, with the metres from there to the cloth.</summary>
    private static readonly (Bone From, Bone To, float Radius)[] trunk =
    [
        (Bone.LeftThigh, Bone.RightThigh, .1f), (Bone.Hips, Bone.Chest, .12f), (Bone.LeftArm, Bone.RightArm, .08f), (Bone.Neck, Bone.Head, .09f),
        (Bone.LeftThigh, Bone.LeftShin, .075f), (Bone.RightThigh, Bone.RightShin, .075f),
    ];

    private readonly Vector3 room;

    /// <param name="pose">As bat and ball meet, of a right-hander: the bowler is on his left, and he faces the off side.</param>
    /// <param name="ball">Where they meet.</param>
    /// <param name="way">Over the ground, one metre long.</param>
    public RoomForBall(Pose pose, Vector3 ball, Vector3 way)
    {
        // Away from the side to which it goes.
        var aside = new Vector3(way.Z, 0, -way.X) * (way.X * way.Z > 0 ? 1 : -1);
        var (away, across) = (0f, 0f);
        foreach (var (from, to, radius) in trunk)
        {
            for (var sample = 0; sample <= Samples; sample++)
            {
                var beside = Vector3.Lerp(pose.PlaceOf(from), pose.PlaceOf(to), sample / (float)Samples) - ball;
                var ahead = Vector3.Dot(beside, way);
                if (ahead > 0 && beside.Y > -radius && beside.Y < ahead * Steepest + radius)
                {
                    var off = Vector3.Dot(beside, aside);
                    (away, across) = (MathF.Max(away, radius + Ball - off), MathF.Max(across, radius + Ball + off));
                }
            }
        }
        room = aside * (away < across + RatherAway ? MathF.Min(away, Most) : -MathF.Min(across, Most));
    }

    /// <param name="share">How far he has given way, from 0 to 1.</param>
    public void Apply(Pose pose, float share)
    {
        if (room == default || share <= 0)
        {
            return;
        }
        var feet = new Feet(pose);
        var (bat, turn) = (pose.PlaceOf(Bone.Bat), pose.TurnOf(Bone.Bat));
        var wrists = (pose.PlaceOf(Bone.LeftHand), pose.PlaceOf(Bone.RightHand));
        Give(room * share);
        KeepHold(BodySide.Left, wrists.Item1);
        KeepHold(BodySide.Right, wrists.Item2);
        feet.Plant(pose);
        pose.Put(Bone.Bat, turn, bat);
        MetStroke.Hold(pose, BodySide.Left, wrists.Item1);
        MetStroke.Hold(pose, BodySide.Right, wrists.Item2);

        void Give(Vector3 way)
        {
            pose.Put(Bone.Hips, pose.TurnOf(Bone.Hips), pose.PlaceOf(Bone.Hips) + way);
            pose.Follow();
        }

        // Where an arm is too short now, the shoulders stay back and the knees bend.
        void KeepHold(BodySide side, Vector3 wrist)
        {
            var missing = MetStroke.Shortfall(pose, side, wrist);
            if (missing != default)
            {
                Carriage.Bend(pose, Turn.Between(Vector3.UnitY, Vector3.Normalize(missing with { Y = Back })), headShare: 0);
                Give(missing with { X = 0, Z = 0 });
            }
        }
    }
}
