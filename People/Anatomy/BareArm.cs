using System.Numerics;
using People.Output;
using People.Paint;
using People.Shapes;

namespace People.Anatomy;

/// <summary>Fits the measured arm to somebody's build: from inside the sleeve to the fingertips, or into a glove.</summary>
internal sealed class BareArm(Sex sex, Build build, Skeleton skeleton, bool isGloved)
{
    /// <summary>Metres from the shoulder.</summary>
    private const float Wrist = .557f, InsideGlove = .515f;

    /// <summary>Radians by which the middle finger is straighter than clips bend it, and by which the little one bends more than that.</summary>
    private const float Straighter = .27f, MostBend = .50f;

    /// <summary>Where they part from each other, and how wide one is.</summary>
    private const float Web = .660f, Finger = .021f;

    /// <summary>Metres by which the little finger's tip and those of the next ones stand farther towards the thumb than they were measured.</summary>
    private static readonly float[] spread = [-.012f, -.0045f, .0015f, .009f];

    /// <summary>From where on the thumb stands apart, and how far it does for each metre.</summary>
    private const float ThumbsJoint = .587f, ThumbsWay = .20f;

    private static readonly Vector3 knuckle = new(.645f, 0, 0);

    private static readonly Vector3 back = Vector3.Normalize(new Vector3(1, 1, 0));

    private readonly float girth = (sex == Sex.Female ? .93f : 1.10f) * build.Arms, hand = sex == Sex.Female ? .90f : 1.07f;

    public Sheet[] Both(DetailLevel level)
    {
        var left = Left(level);
        return [left, left.Mirrored()];
    }

    private Sheet Left(DetailLevel level)
    {
        var (points, triangles) = ArmMeasures.At(isGloved && level == DetailLevel.Close ? DetailLevel.Near : level); // the finest has its points in the hand
        float[] weights = new float[points.Length * Bones.Count];
        for (int i = 0; i < points.Length; i++)
            Bind(points[i], weights.AsSpan(i * Bones.Count, Bones.Count));
        return new Sheet(
            [.. points.Select(point => Place(knuckle + AtEase(point, Spread(point) - knuckle)))],
            [.. points.Select(point => Turn(AtEase(point, point.Normal)))],
            [.. points.Select(point => Texture(point.Texture))],
            weights,
            [.. triangles.Chunk(3).Where(corners => !isGloved || corners.Any(corner => points[corner].Place.X < InsideGlove)).SelectMany(corners => corners)]);
    }

    /// <summary>The fingers were measured side by side. Where two touch, a surface that looks towards the thumb belongs to the lower one.</summary>
    private static Vector3 Spread(ArmPoint point)
    {
        var (place, fingers) = (point.Place, point.Fingers[..^1].Sum());
        int finger = Math.Clamp((int)MathF.Floor((place.Z - .004f * point.Normal.Z) / Finger) + 2, 0, spread.Length - 1);
        float apart = ThumbsWay * point.Fingers[^1] * MathF.Max(place.X - ThumbsJoint, 0);
        return place with { Z = place.Z + apart + spread[finger] * fingers * MathF.Max(place.X - Web, 0) / .07f };
    }

    /// <summary>At ease each finger bends a little more than the one before it, the smallest most.</summary>
    private static Vector3 AtEase(ArmPoint point, Vector3 way)
    {
        float bend = (MostBend * Curve.Ease(.018f, -.034f, point.Place.Z) - Straighter) * (point.Fingers[0] + point.Fingers[1]);
        return Vector3.Transform(way, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -bend));
    }

    private Vector3 Place(Vector3 measured)
    {
        float elbow = 1 - .12f * Curve.Bell(measured.X, .288f, .036f);
        float width = elbow * Curve.Mix(girth * Curve.Mix(1, sex == Sex.Female ? .94f : .90f, Curve.Ease(.23f, .35f, measured.X)), hand, Curve.Ease(.48f, .575f, measured.X)) * Curve.Mix(.76f, 1, Curve.Ease(.190f, .242f, measured.X)); // no muscle comes through the sleeve
        float along = measured.X + (hand - 1) * MathF.Max(measured.X - Wrist, 0);
        return skeleton[Bone.LeftArm] + Turn(new Vector3(along, measured.Y * width, measured.Z * width));
    }

    private static Vector3 Turn(Vector3 measured) => Skeleton.ArmDirection * measured.X + back * measured.Y + Vector3.UnitZ * measured.Z;

    private static PackedShorts Texture(Vector2 share)
    {
        var region = AtlasLayout.BareArm;
        static ushort Pack(float texels) => (ushort)MathF.Round(texels / AtlasLayout.Size * ushort.MaxValue);
        return new PackedShorts(Pack(region.X + region.Width * share.X), Pack(region.Y + region.Height * share.Y));
    }

    /// <summary>Its bone keeps the elbow pointed behind, and in the bend there is flesh.</summary>
    private static void Bind(ArmPoint point, Span<float> shares)
    {
        var (distance, forward) = (point.Place.X, point.Place.Z);
        float soft = Curve.Ease(-.035f, .030f, forward);
        float elbow = Curve.Ease(Curve.Mix(.272f, .240f, soft), Curve.Mix(.318f, .350f, soft), distance);
        float twist = Curve.Ease(.36f, .48f, distance);
        float wrist = Curve.Ease(.53f, .575f, distance);
        shares[(int)Bone.LeftArmTwist] = 1 - elbow;
        shares[(int)Bone.LeftForearm] = elbow * (1 - twist);
        shares[(int)Bone.LeftForearmTwist] = twist * (1 - wrist);
        shares[(int)Bone.LeftHand] = wrist * (1 - point.Fingers.Sum());
        for (int finger = 0; finger < point.Fingers.Length; finger++)
            shares[(int)Bone.LeftFingers1 + finger] = wrist * point.Fingers[finger];
    }
}
