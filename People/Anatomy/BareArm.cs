using System.Numerics;
using People.Output;
using People.Paint;
using People.Shapes;

namespace People.Anatomy;

/// <summary>Fits the measured arm to somebody's build: from inside the sleeve to the fingertips, or into a glove.</summary>
internal sealed class BareArm(Sex sex, Build build, Skeleton skeleton, bool isGloved)
{
    /// <summary>Metres from the shoulder.</summary>
    private const float InsideGlove = .515f;

    /// <summary>How wide a finger is.</summary>
    private const float Finger = .021f;

    /// <summary>
    /// How far the little finger and the next ones turn towards the thumb in a hand at ease, as a share of the most that
    /// figure.vert turns one.
    /// </summary>
    private static readonly float[] spread = [-1, -.38f, .13f, .75f];

    /// <summary>Where the measured fingers have their middle joints, from the little one on, and where the bones have theirs.</summary>
    private static readonly float[] middleJoints = [.667f, .680f, .690f, .680f];

    private const float MiddleJoint = .686f, Palm = .600f;

    /// <summary>From where on the thumb stands apart, and how far it does for each metre.</summary>
    private const float ThumbsJoint = .587f, ThumbsWay = .20f;

    /// <summary>Between these it bends.</summary>
    private const float ThumbsMiddle = .640f, ThumbsEnd = .660f;

    private static readonly Vector3 back = Vector3.Normalize(new Vector3(1, 1, 0));

    private readonly float girth = (sex == Sex.Female ? .93f : 1.07f) * build.Arms, hand = sex == Sex.Female ? .94f : 1.09f;

    public Sheet[] Both(DetailLevel level)
    {
        var left = Left(level);
        return [left, left.Mirrored()];
    }

    private Sheet Left(DetailLevel level)
    {
        var (points, triangles) = ArmMeasures.At(isGloved && level == DetailLevel.Close ? DetailLevel.Near : level); // the finest has its points in the hand
        var weights = new float[points.Length * Bones.Count];
        for (var i = 0; i < points.Length; i++)
        {
            Bind(points[i], weights.AsSpan(i * Bones.Count, Bones.Count));
        }
        return new Sheet(
            [.. points.Select(Place)],
            [.. points.Select(static point => Turn(point.Normal))],
            [.. points.Select(point => Texture(point.Texture))],
            weights,
            [.. triangles.Chunk(3).Where(corners => !isGloved || corners.Any(corner => points[corner].Place.X < InsideGlove)).SelectMany(corners => corners)])
        {
            Slack = [.. points.Select(Slack)],
        };
    }

    private static float Slack(ArmPoint point)
    {
        if (point.Fingers[^1] > .5f)
        {
            return point.Fingers[^1] * Curve.Ease(ThumbsMiddle, ThumbsEnd, point.Place.X);
        }
        return spread[(int)MathF.Round(FingerOf(point))] * point.Fingers[..^1].Sum();
    }

    /// <summary>
    /// From 0 in the middle of the little finger to 3 in that of the forefinger. They were measured side by side: where two
    /// touch, a surface that looks towards the thumb belongs to the lower one.
    /// </summary>
    private static float FingerOf(ArmPoint point) => Math.Clamp((point.Place.Z - .004f * point.Normal.Z) / Finger + 1.5f, 0, spread.Length - 1);

    /// <summary>
    /// How much farther out than measured a point of the hand lies. Every finger of every hand has its joints where the bones
    /// turn, or no fist would close.
    /// </summary>
    private float Lengthened(ArmPoint point)
    {
        float finger = FingerOf(point),
            joint = Curve.Mix(middleJoints[(int)finger], middleJoints[(int)MathF.Ceiling(finger)], Curve.Ease(.3f, .7f, finger % 1));
        var asFinger = (MiddleJoint - joint) * Curve.Ease(Palm, joint, point.Place.X) + (hand - 1) * MathF.Max(point.Place.X - joint, 0);
        return Curve.Mix(asFinger, (hand - 1) * MathF.Max(point.Place.X - ThumbsJoint, 0), point.Fingers[^1]);
    }

    private Vector3 Place(ArmPoint point)
    {
        var measured = point.Place with { Z = point.Place.Z + ThumbsWay * point.Fingers[^1] * MathF.Max(point.Place.X - ThumbsJoint, 0) };
        var muscle = 1 + .07f * Curve.Bell(measured.X, .42f, .10f); // of who holds a bat
        var elbow = 1 - (measured.Z < 0 ? .07f - 2.6f * measured.Z : .07f) * Curve.Bell(measured.X, .295f, .055f); // behind it there is nothing but bone
        // No muscle comes through the sleeve.
        var width = elbow * Curve.Mix(girth * muscle, hand, Curve.Ease(.48f, .575f, measured.X)) * Curve.Mix(.80f, 1, Curve.Ease(.160f, .215f, measured.X));
        var along = measured.X + Lengthened(point) - .04f * Curve.Ease(.20f, .15f, measured.X); // which slides up a raised arm
        return skeleton[Bone.LeftArm] + Turn(new Vector3(along, measured.Y * width, measured.Z * width));
    }

    private static Vector3 Turn(Vector3 measured) => Skeleton.ArmDirection * measured.X + back * measured.Y + Vector3.UnitZ * measured.Z;

    private static PackedShorts Texture(Vector2 share)
    {
        var region = AtlasLayout.BareArm;
        static ushort Pack(float texels) => (ushort)MathF.Round(texels / AtlasLayout.Size * ushort.MaxValue);
        return new PackedShorts(Pack(region.X + region.Width * share.X), Pack(region.Y + region.Height * share.Y));
    }

    /// <summary>The arm's bone keeps the elbow pointed behind, and in the bend there is flesh.</summary>
    private static void Bind(ArmPoint point, Span<float> shares)
    {
        var (distance, forward) = (point.Place.X, point.Place.Z);
        var soft = Curve.Ease(-.035f, .030f, forward);
        var elbow = Curve.Ease(Curve.Mix(.275f, .262f, soft), Curve.Mix(.315f, .328f, soft), distance);
        var twist = Curve.Ease(.36f, .48f, distance);
        var wrist = Curve.Ease(.53f, .575f, distance);
        shares[(int)Bone.LeftArmTwist] = 1 - elbow;
        shares[(int)Bone.LeftForearm] = elbow * (1 - twist);
        shares[(int)Bone.LeftForearmTwist] = twist * (1 - wrist);
        shares[(int)Bone.LeftHand] = wrist * (1 - point.Fingers.Sum());
        for (var finger = 0; finger < point.Fingers.Length; finger++)
        {
            shares[(int)Bone.LeftFingers1 + finger] = wrist * point.Fingers[finger];
        }
    }
}
