using System.Numerics;
using People.Anatomy;

namespace People.Animation;

/// <summary>Closes the fingers round a ball that lies in the palm, whatever they do in the clip.</summary>
public sealed class BallGrip
{
    /// <summary>Seconds in which a hand closes and opens.</summary>
    private const float Seconds = .1f;

    /// <summary>The share of that by which they are bent while another hand holds it too.</summary>
    private const float Cupped = .62f;

    /// <summary>Degrees by which each bone of the fingers is bent: they lie on a ball as large as this.</summary>
    private static readonly (Bone Bone, float Bend)[] fingers =
        [(Bone.LeftFingers1, 62), (Bone.LeftFingers2, 113), (Bone.LeftIndex1, 55), (Bone.LeftIndex2, 104)];

    /// <summary>The thumb bends too, and goes across to the other side of the ball.</summary>
    private const float ThumbBends = 30, ThumbCrosses = 12;

    private readonly float[] shares = new float[2];
    private float cup;

    /// <summary>The hand that has the ball.</summary>
    public BodySide? Hand { get; set; }

    /// <summary>Both hands are round it, or are about to be.</summary>
    public bool IsCup { get; set; }

    public void Apply(Pose pose, float seconds)
    {
        cup = Math.Clamp(cup + (IsCup ? seconds : -seconds) / Seconds, 0, 1);
        foreach (var side in BodySides.Both)
        {
            var share = shares[(int)side] = Math.Clamp(shares[(int)side] + (Hand == side || IsCup ? seconds : -seconds) / Seconds, 0, 1);
            if (share > 0)
            {
                Close(side, share, pose);
            }
        }
    }

    private void Close(BodySide side, float share, Pose pose)
    {
        var hand = pose.TurnOf(Bone.LeftHand.On(side));
        foreach (var (bone, bend) in fingers)
        {
            Put(bone, Bent(bend * float.Lerp(1, Cupped, cup)));
        }
        var palm = Vector3.Cross(Skeleton.RestArmOn(side), Vector3.UnitZ) * side.Sign();
        Put(Bone.LeftThumb, Bent(ThumbBends) * Turn.About(palm, -side.Sign() * ThumbCrosses));
        pose.Follow(Bone.LeftFingers1.On(side), Bone.LeftThumb.On(side));

        Quaternion Bent(float degrees) => Turn.About(Vector3.UnitZ, -side.Sign() * degrees);

        void Put(Bone bone, Quaternion turn) => pose.Put(bone.On(side), Quaternion.Slerp(pose.TurnOf(bone.On(side)), hand * turn, share));
    }
}
