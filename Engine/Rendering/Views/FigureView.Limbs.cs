using System.Numerics;

namespace Engine;

/// <summary>Limbs keep light from what is near them: it is darker under an arm, between the legs and below the chin.</summary>
public sealed partial class FigureView
{
    /// <summary>From joint to joint, and how thick, in metres.</summary>
    private static readonly (string From, string To, float Radius)[] limbs =
    [
        ("hips", "chest", .15f), ("neck", "head", .10f),
        ("leftArm", "leftForearm", .06f), ("leftForearm", "leftHand", .05f), ("leftThigh", "leftShin", .09f),
        ("rightArm", "rightForearm", .06f), ("rightForearm", "rightHand", .05f), ("rightThigh", "rightShin", .09f),
    ];

    private readonly (int From, int To)[] limbBones = new (int From, int To)[limbs.Length];

    /// <summary>For each limb its first end and its thickness, then the way to the other end and one over its length squared.</summary>
    private readonly Vector4[] limbRows = new Vector4[limbs.Length * 2];

    private void FindLimbs()
    {
        for (var limb = 0; limb < limbs.Length; limb++)
        {
            limbBones[limb] = (Math.Max(0, motion.Player.FindBone(limbs[limb].From)), Math.Max(0, motion.Player.FindBone(limbs[limb].To)));
        }
    }

    /// <summary>How much cloth hangs each way: who bends at the hips has other creases than who stands.</summary>
    private Vector2 Hang(float share)
    {
        var trunk = Way(0);
        var bend = 1 + .5f * Vector3.Dot(trunk, Way(4) + Way(7));
        var second = MathF.Max(Math.Clamp(1.4f * bend, 0, 1), share);
        return new Vector2(1 - second, second);
    }

    /// <summary>How far the left arm and the right one are raised, 0 to 1, and how far the chest turns over the hips.</summary>
    private Vector3 Pull(float between)
    {
        var trunk = Way(0);
        var (below, above) = (Turn(limbBones[0].From), Turn(limbBones[0].To));
        var twist = Quaternion.Conjugate(below) * above;
        return new Vector3(By(2), By(5), twist.Y * twist.W);

        float By(int arm)
        {
            var share = Math.Clamp(.30f + .85f * Vector3.Dot(trunk, Way(arm)), 0, 1);
            return share * share * (3 - 2 * share);
        }

        Quaternion Turn(int bone) => Stance.Between(before[bone], now[bone], between).Turn;
    }

    /// <summary>How far the left knee and the right one are bent, and how far each thigh is from the line of the trunk: 1 is a third of a half turn, beyond which only knees count.</summary>
    private Vector4 Bends()
    {
        return new Vector4(Knee(4, 1), Knee(7, 2), Hip(4), Hip(7));

        float Knee(int thigh, int foot)
        {
            var shin = now[carrierBones[foot]].Place - now[limbBones[thigh].To].Place;
            return Vector3.Distance(Way(thigh), Vector3.Normalize(shin));
        }

        float Hip(int thigh) => MathF.Min((Way(0) + Way(thigh)).Length(), 1);
    }

    /// <summary>Where a limb points; nowhere if it has no length.</summary>
    private Vector3 Way(int limb) => limbRows[limb * 2 + 1].AsVector3() * MathF.Sqrt(limbRows[limb * 2 + 1].W);

    private void FillLimbs(float between)
    {
        for (var limb = 0; limb < limbs.Length; limb++)
        {
            var (from, to) = (Place(limbBones[limb].From), Place(limbBones[limb].To));
            var (way, radius) = (to - from, limbs[limb].Radius * now[hips].Size);
            limbRows[limb * 2] = new Vector4(from, radius);
            limbRows[limb * 2 + 1] = new Vector4(way, 1 / MathF.Max(way.LengthSquared(), 1e-4f));
        }

        Vector3 Place(int bone) => Vector3.Lerp(before[bone].Place, now[bone].Place, between);
    }
}
