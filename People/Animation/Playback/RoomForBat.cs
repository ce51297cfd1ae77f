using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>Room for the bat beside his pads: a knee that it would go through gives way to it, while hips and feet stay where they are.</summary>
internal sealed class RoomForBat
{
    // Metres.
    private const float Pad = .105f; // from the middle of a shin to the outside of its pad
    private const float AboveKnee = .17f; // up to the top of the pad, which goes on straight

    /// <summary>Degrees by which a leg turns at most about the line from hip to ankle, and from one turn that is tried to the next.</summary>
    private const int Most = 40, Apart = 4;

    /// <summary>Both edges of the blade from its shoulders to its toe, seen from the top of the grip.</summary>
    private static readonly Vector3[] blade = [.. Enumerable.Range(0, 12).Select(static point => new Vector3(point % 2 == 0 ? .05f : -.05f, -.27f - .1f * (point / 2), -.01f))];

    /// <summary>The smallest comes first.</summary>
    private static readonly float[] turns = [0, .. Enumerable.Range(1, Most / Apart).SelectMany(static step => new float[] { step * Apart, -step * Apart })];

    private readonly float left, right;

    /// <param name="swing">Some moments in which the bat passes him.</param>
    public RoomForBat(IReadOnlyList<Pose> swing) => (left, right) = (TurnOf(BodySide.Left, swing), TurnOf(BodySide.Right, swing));

    /// <param name="share">How far he has given way, from 0 to 1.</param>
    public void Apply(Pose pose, float share)
    {
        Give(BodySide.Left, left * share);
        Give(BodySide.Right, right * share);

        void Give(BodySide side, float degrees)
        {
            if (degrees != 0)
            {
                var (thigh, shin, foot, toe) = (Bone.LeftThigh.On(side), Bone.LeftShin.On(side), Bone.LeftFoot.On(side), Bone.LeftToe.On(side));
                var (turn, footTurn, toeTurn) = (About(pose, side, degrees), pose.TurnOf(foot), pose.TurnOf(toe));
                pose.Put(thigh, turn * pose.TurnOf(thigh));
                pose.Put(shin, turn * pose.TurnOf(shin));
                pose.Put(foot, footTurn);
                pose.Put(toe, toeTurn);
            }
        }
    }

    private static float TurnOf(BodySide side, IReadOnlyList<Pose> swing) => turns.MinBy(degrees => MathF.Max(0, swing.Max(pose => Overlap(pose, side, degrees))));

    /// <summary>Metres by which the blade is inside a pad once its leg has turned.</summary>
    private static float Overlap(Pose pose, BodySide side, float degrees)
    {
        var (hip, ankle) = (pose.PlaceOf(Bone.LeftThigh.On(side)), pose.PlaceOf(Bone.LeftFoot.On(side)));
        var knee = hip + Vector3.Transform(pose.PlaceOf(Bone.LeftShin.On(side)) - hip, About(pose, side, degrees));
        var (up, tall) = (Vector3.Normalize(knee - ankle), Vector3.Distance(knee, ankle) + AboveKnee);
        var nearest = blade.Min(point =>
        {
            var off = pose.PlaceOf(Bone.Bat) + Vector3.Transform(point, pose.TurnOf(Bone.Bat)) - ankle;
            return Vector3.Distance(off, up * Math.Clamp(Vector3.Dot(off, up), 0, tall));
        });
        return Pad - nearest;
    }

    private static Quaternion About(Pose pose, BodySide side, float degrees) =>
        Turn.About(Vector3.Normalize(pose.PlaceOf(Bone.LeftFoot.On(side)) - pose.PlaceOf(Bone.LeftThigh.On(side))), degrees);
}
