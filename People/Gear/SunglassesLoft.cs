using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Gear;

/// <summary>One pane bent round both eyes, with a bow to each ear; or the same on the back of a cap, whose badge stays free.</summary>
internal static class SunglassesLoft
{
    private const int Columns = 18;
    private const float WidestAngle = 63;

    private static readonly (float Up, float Out)[] rims = [(-.0165f, -.0015f), (0, .0010f), (.0105f, .0005f)];

    public static IEnumerable<Grid> Parts(FigureLook look) => look switch
    {
        { Headwear: Headwear.Helmet } => [],
        { Sunglasses: Sunglasses.OnEyes } => [Pane(Eyes), Bow(OnEar(1)), Bow(OnEar(-1))],
        { Sunglasses: Sunglasses.OnCap, Headwear: Headwear.Cap } => [Pane(OnCap), Bow(OnCap(1)), Bow(OnCap(-1))],
        _ => [],
    };

    /// <summary>A place of the pane before the eyes, by the share of the way round (-1 to 1) and the height over its middle.</summary>
    internal static Vector3 Eyes(float angle, float up, float outwards)
    {
        var (side, ahead) = MathF.SinCos(angle);
        return new Vector3((.0800f + outwards) * side, 1.7035f + up, .0100f + (.0900f + outwards) * ahead);
    }

    private static Vector3 OnCap(float angle, float up, float outwards)
    {
        var (side, ahead) = MathF.SinCos(angle);
        float back = .35f * up; // it leans on the cap
        return new Vector3(-(.0850f + outwards - back) * side, 1.7850f + up, -.0120f - (.1120f + outwards - back) * ahead);
    }

    private static Grid Pane(Func<float, float, float, Vector3> place)
    {
        var pane = new Grid(AtlasLayout.Grille, rims.Length, Columns + 1) { FarStep = 3 };
        for (int column = 0; column <= Columns; column++)
        {
            float share = 2f * column / Columns - 1, angle = Curve.Radians(WidestAngle) * share;
            for (int row = 0; row < rims.Length; row++)
            {
                var (up, outwards) = rims[row];
                // Each glass is deepest below its eye: there is room for the nose between them, and they narrow towards the bows.
                float aside = MathF.Abs(share);
                up *= up < 0 ? .22f + .78f * Curve.Ease(.05f, .24f, aside) * Curve.Ease(1.15f, .55f, aside) : Curve.Mix(.80f, 1, Curve.Ease(0, .20f, aside)) * Curve.Mix(1, .75f, MathF.Pow(share, 4));
                pane[row, column] = place(angle, up, outwards);
            }
        }

        return pane.Bind(Bone.Head);
    }

    private static Vector3[] OnEar(float side) => [new(.0715f * side, 1.7050f, .0515f), new(.0765f * side, 1.7090f, .0100f), new(.0790f * side, 1.7070f, -.0160f)];

    private static Vector3[] OnCap(float side) => [OnCap(1.05f * side, 0, .003f), OnCap(1.50f * side, 0, .003f), OnCap(1.95f * side, 0, .003f)];

    private static Grid Bow(Vector3[] line) =>
        Tube.Along(AtlasLayout.Grille, line, [.0032f], Vector3.UnitY, sides: 3, onlyNear: true).Bind(Bone.Head);
}
