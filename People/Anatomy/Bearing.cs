using System.Numerics;

namespace People.Anatomy;

/// <summary>
/// How somebody carries himself. Clips place the joints of an average man; his own lie a little beside them, and hands and feet
/// where the clip has them.
/// </summary>
public static class Bearing
{
    /// <summary>How much lower and farther back than in the clips heads sit: a neck that stands upright is no longer than a hand is broad.</summary>
    private static readonly Vector3 lowerHead = new(0, -.004f, -.016f);

    /// <summary>Where a man who stoops has the joints from his ribs up and out; who stands tall has them the other way.</summary>
    private static readonly (Bone Bone, Vector3 Way)[] stooped =
    [
        (Bone.Spine2, new(0, 0, -.010f)), (Bone.Chest, new(0, -.003f, -.012f)), (Bone.Neck, new(0, -.008f, .010f)), (Bone.Head, new(0, -.012f, .028f)),
        (Bone.LeftClavicle, new(0, -.008f, .006f)), (Bone.LeftArm, new(-.004f, -.016f, .020f)),
    ];

    /// <summary>How much of its shoulder's way each joint of an arm takes.</summary>
    private static readonly (Bone Bone, float Share)[] arm =
    [
        (Bone.LeftArm, 1), (Bone.LeftArmTwist, .75f), (Bone.LeftForearm, .45f), (Bone.LeftForearmTwist, .2f),
    ];

    /// <summary>Metres beside the place in a clip for each bone, as the chest turns.</summary>
    public static Vector3[] WaysOf(Figure figure)
    {
        ArgumentNullException.ThrowIfNull(figure);
        var ways = new Vector3[Bones.Count];
        foreach (var (bone, way) in stooped)
        {
            ways[(int)bone] = way * figure.Look.Build.Stoop;
        }
        if (figure.Look.Build.Stoop < 0)
        {
            ways[(int)Bone.Neck] = ways[(int)Bone.Head] = ways[(int)Bone.Chest]; // or the neck would come through the collar
        }
        ways[(int)Bone.Neck] += lowerHead * .4f;
        ways[(int)Bone.Head] += lowerHead;
        var shoulder = ways[(int)Bone.LeftArm] + figure.Skeleton[Bone.LeftArm] - Skeleton.Standard[Bone.LeftArm];
        foreach (var (bone, share) in arm)
        {
            ways[(int)bone] = shoulder * share;
        }
        for (var left = Bone.LeftClavicle; left < Bone.RightClavicle; left++)
        {
            ways[(int)left.Mirrored()] = ways[(int)left] * new Vector3(-1, 1, 1);
        }
        return ways;
    }
}
