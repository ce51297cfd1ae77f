using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Gear;

/// <summary>Two curved glasses below a rim, which a bridge joins, with a bow to each ear; or the same pushed up on a cap, above its badge.</summary>
internal static class SunglassesLoft
{
    private const int Columns = 8;

    /// <summary>Where a glass begins beside the nose and ends beside the eye, in degrees from straight ahead.</summary>
    private const float Inner = 6.5f, Outer = 54;

    /// <summary>The share of a glass's height, from its lower edge, and how far it bulges there.</summary>
    private static readonly (float Up, float Out)[] rows = [(0, -.0030f), (.22f, -.0006f), (.55f, .0008f), (.84f, .0002f), (1, -.0012f)];

    /// <summary>
    /// A place before the eyes or on the cap: by the angle from straight ahead, the height over the middle of the glasses, and
    /// how far it lies off them.
    /// </summary>
    private delegate Vector3 Place(float angle, float up, float off);

    public static IEnumerable<PartGrid> Parts(FigureLook look) => look switch
    {
        { Headwear: Headwear.Helmet } or { Role: Role.Batsman or Role.Keeper } => [], // the frame is painted where pads have their straps
        { Sunglasses: Sunglasses.OnEyes } =>
            Pair(BeforeTheEyes, side => [BeforeTheEyes(side * Outer, .0100f, 0), new(.0765f * side, 1.7120f, .0100f), new(.0790f * side, 1.7070f, -.0160f)]),
        { Sunglasses: Sunglasses.OnCap, Headwear: Headwear.Cap } =>
            Pair(OnTheCap, side => [.. Enumerable.Range(0, 6).Select(step => OnTheCap(side * (Outer + 13 * step), .012f - .004f * step, -.0020f))]),
        _ => [],
    };

    private static IEnumerable<PartGrid> Pair(Place place, Func<float, Vector3[]> bow)
    {
        var rim = new Vector3[13];
        for (var point = 0; point < rim.Length; point++)
        {
            var angle = Curve.Mix(-Outer, Outer, point / (rim.Length - 1f));
            rim[point] = place(angle, Top(angle) + .0004f, -.0004f);
        }
        IEnumerable<PartGrid> parts = [Glass(place, 1), Glass(place, -1), Bar(rim, .0015f), Bar(bow(1), .0022f), Bar(bow(-1), .0022f)];
        return parts.Select(part => part.Bind(Bone.Head));
    }

    private static Vector3 BeforeTheEyes(float angle, float up, float off)
    {
        var (side, ahead) = MathF.SinCos(float.DegreesToRadians(angle));
        return new Vector3((.0800f + off) * side, 1.7035f + up, .0100f + (.0900f + off) * ahead);
    }

    private static Vector3 OnTheCap(float angle, float up, float off) => HeadgearLoft.OnCap(float.DegreesToRadians(angle), 53 + up * 700, .0065f + off);

    /// <summary>The upper edge is nearly straight; the lower one leaves room for the nose, and rises towards the bow.</summary>
    private static float Top(float angle) => .0140f - .0030f * MathF.Pow(angle / Outer, 2);

    private static PartGrid Glass(Place place, int side)
    {
        var glass = new PartGrid(AtlasLayout.Grille, rows.Length, Columns + 1) { FarStep = 4 };
        for (var column = 0; column <= Columns; column++)
        {
            float share = (float)column / Columns, angle = Curve.Mix(Inner, Outer, share);
            var bottom = Curve.Mix(-.0010f, -.0200f, MathF.Sqrt(Curve.Ease(-.12f, .42f, share))) + .0200f * MathF.Pow(share, 5);
            for (var row = 0; row < rows.Length; row++)
            {
                glass[row, column] = place(side * angle, Curve.Mix(bottom, Top(angle), rows[row].Up), rows[row].Out);
            }
        }
        return glass;
    }

    private static PartGrid Bar(Vector3[] line, float radius) =>
        Tube.Along(AtlasLayout.Strap, line, [radius], Vector3.UnitY, sides: 4, onlyNear: true);
}
