using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>
/// How cloth hangs on a standing body: folds that are too fine for its shape. There are two ways, of which everybody wears a
/// mixture. Veins lie on bare arms the same way. The renderer lights the slopes, and the brushes darken what lies between folds.
/// </summary>
public static class Drape
{
    /// <summary>Half as large as a painted figure.</summary>
    public const int Size = AtlasLayout.Size / 2;

    /// <summary>The steepest slope that the texture holds.</summary>
    public const float Steepest = 1.2f;

    private const float Around = .165f, LegAround = .080f, ArmAround = .065f;

    private static readonly Lazy<Dictionary<AtlasRegion, HangingCloth>> parts = new(Hang);

    /// <summary>Slopes round the limb and up it, of the one way in red and green and of the other in blue and alpha; level is one half.</summary>
    public static byte[] Slopes()
    {
        byte[] texels = new byte[Size * Size * 4];
        Array.Fill(texels, (byte)128);
        foreach (var cloth in parts.Value.Values)
            cloth.WriteSlopes(texels);
        ArmMeasures.WriteSlopes(texels, Size);
        return texels;
    }

    /// <summary>How much somebody's clothes hang the second way, 0 to 1.</summary>
    public static float ShareOf(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        float share = Curve.Ease(.25f, .75f, (look.ShirtNumber ?? 0) * .37f % 1); // half of each would be no more than half as deep
        return look.Sex == Sex.Female ? .5f + .5f * share : share; // their muscles show less
    }

    /// <summary>Below 0 between folds, above 0 on their crests.</summary>
    internal static float FoldAt(AtlasRegion region, in Texel texel, float share) => parts.Value[region].FoldAt(texel.Across, texel.Along, share);

    private static Dictionary<AtlasRegion, HangingCloth> Hang()
    {
        var shirt = new ShirtLoft(Sex.Male, Build.Average, Skeleton.Standard);
        var trousers = new TrouserLoft(Skeleton.Standard, Build.Average, underPads: false);
        var rightLeg = trousers.LeftLeg.Mirrored(AtlasLayout.RightLeg);
        Surface.SmoothNormals([shirt.Body, shirt.LeftSleeve, trousers.Seat, trousers.LeftLeg, rightLeg]);
        HangingCloth[] cloths =
        [
            new(shirt.Body, Vector3.UnitY, way => new CreaseTable(1 + way).OfShirt(), Around * MathF.Tau, OnTrunk),
            new(shirt.LeftSleeve, -Skeleton.ArmDirection, way => new CreaseTable(3 + way).OfSleeve(), ArmAround * MathF.Tau, (across, place) =>
                new Vector2((across * MathF.Tau + MathF.PI / 4) % MathF.Tau * ArmAround, AlongArm(place))),
            new(trousers.Seat, Vector3.UnitY, way => new CreaseTable(5 + way).OfShirt(), Around * MathF.Tau, OnTrunk),
            new(trousers.LeftLeg, Vector3.UnitY, way => new CreaseTable(7 + way).OfLeg(), LegAround * MathF.Tau, OnLeg),
            new(rightLeg, Vector3.UnitY, way => new CreaseTable(9 + way).OfLeg(), LegAround * MathF.Tau, OnLeg),
        ];
        return cloths.ToDictionary(cloth => cloth.Region);
    }

    private static float AlongArm(Vector3 place) => Vector3.Dot(Skeleton.Standard[Bone.LeftArm] - place, Skeleton.ArmDirection);

    private static Vector2 OnTrunk(float across, Vector3 place) => new((across < 5 / 6f ? across - 1 / 3f : across - 4 / 3f) * MathF.Tau * Around, place.Y);

    private static Vector2 OnLeg(float across, Vector3 place) => new((across + 7 / 8f) % 1 * MathF.Tau * LegAround, place.Y);
}
