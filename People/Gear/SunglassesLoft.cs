using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Gear;

/// <summary>Two curved glasses that wrap round the face, in a frame that runs from ear to ear; or the same pushed up on a cap, above its badge.</summary>
internal static class SunglassesLoft
{
    private const int Columns = 14;

    /// <summary>Where a glass begins beside the nose and ends at the temple, in degrees from straight ahead.</summary>
    private const float Inner = 4, Outer = 66;

    /// <summary>The share of a glass's height, from its lower edge, and how far it bulges there.</summary>
    private static readonly (float Up, float Out)[] rows = [(0, -.0034f), (.25f, -.0008f), (.55f, .0006f), (.84f, .0002f), (1, -.0008f)];

    /// <summary>The lower edge leaves room for the nose, hangs over the cheek and rises to the temple.</summary>
    private static readonly Vector2[] bottom =
    [
        new(4, .0040f), new(7, -.0035f), new(11, -.0115f), new(16, -.0160f), new(23, -.0180f), new(31, -.0184f), new(39, -.0172f), new(47, -.0142f),
        new(55, -.0095f), new(66, -.0010f),
    ];

    /// <summary>
    /// A place before the eyes or on the cap: by the angle from straight ahead, the height over the middle of the glasses, and
    /// how far it lies off them.
    /// </summary>
    private delegate Vector3 Place(float angle, float up, float off);

    public static IEnumerable<PartGrid> Parts(FigureLook look) => look switch
    {
        { Headwear: Headwear.Helmet } or { Role: Role.Batsman or Role.Keeper } => [], // the frame is painted where pads have their straps
        { Sunglasses: Sunglasses.OnEyes } => Pair(BeforeTheEyes, side => [new(.0780f * side, 1.7105f, .0120f), new(.0800f * side, 1.7060f, -.0150f)]),
        { Sunglasses: Sunglasses.OnCap, Headwear: Headwear.Cap } =>
            Pair(OnTheCap, side => [.. Enumerable.Range(1, 4).Select(step => OnTheCap(side * (Outer + 13 * step), .009f - .004f * step, -.0020f))]),
        _ => [],
    };

    /// <param name="place">Where they are.</param>
    /// <param name="bow">What follows the frame on one side, from the temple to the ear.</param>
    private static IEnumerable<PartGrid> Pair(Place place, Func<float, Vector3[]> bow)
    {
        const int half = 8;
        var front = Enumerable.Range(-half, 2 * half + 1).Select(step => Outer * step / half).Select(angle => place(angle, Top(angle) - Tall(angle), .0006f));
        Vector3[] line = [.. bow(-1).Reverse(), .. front, .. bow(1)];
        var ends = (line.Length - 2 * half - 1) / 2;
        float[] tall = [.. Enumerable.Range(0, line.Length).Select(point => Tall(Outer * (point - ends - half) / half))];
        IEnumerable<PartGrid> parts = [Glass(place, 1), Glass(place, -1), Frame(line, tall)];
        return parts.Select(part => part.Bind(Bone.Head));
    }

    private static Vector3 BeforeTheEyes(float angle, float up, float off)
    {
        var (side, ahead) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector3((.0800f + off) * side, 1.7035f + up, .0100f + (.0885f + off) * ahead);
    }

    private static Vector3 OnTheCap(float angle, float up, float off) => HeadgearLoft.OnCap(float.DegreesToRadians(angle), 53 + up * 700, .0060f + off);

    /// <summary>The upper edge follows the brows.</summary>
    private static float Top(float angle) => .0150f + .0022f * Curve.Bell(MathF.Abs(angle), 27, 16) - .0040f * Curve.Ease(38, 68, MathF.Abs(angle));

    /// <summary>Half the frame's height: it is thin over the eyes, and broad where the bows begin.</summary>
    private static float Tall(float angle) => .0010f + .0032f * Curve.Ease(50, 68, MathF.Abs(angle)) - .0020f * Curve.Ease(72, 84, MathF.Abs(angle));

    private static PartGrid Glass(Place place, int side)
    {
        var glass = new PartGrid(AtlasLayout.Grille, rows.Length, Columns + 1) { FarStep = 7 };
        for (var column = 0; column <= Columns; column++)
        {
            var angle = Curve.Mix(Inner, Outer, (float)column / Columns);
            for (var row = 0; row < rows.Length; row++)
            {
                glass[row, column] = place(side * angle, Curve.Mix(Curve.Table(bottom, angle), Top(angle), rows[row].Up), rows[row].Out);
            }
        }
        return glass;
    }

    /// <summary>A band that stands upright.</summary>
    private static PartGrid Frame(Vector3[] line, float[] tall)
    {
        const float thin = .0011f;
        var band = Tube.Along(AtlasLayout.Strap, line, tall, Vector3.UnitY, sides: 6, onlyNear: true);
        for (var row = 0; row < band.Rows; row++)
        {
            for (var column = 0; column < band.Columns; column++)
            {
                var off = band[row, column] - line[row];
                band[row, column] = line[row] + off * new Vector3(thin / tall[row], 1, thin / tall[row]);
            }
        }
        return band;
    }
}
