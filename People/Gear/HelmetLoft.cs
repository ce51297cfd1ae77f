using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Gear;

/// <summary>A batsman's helmet: a padded shell that reaches down over ears and nape, and a steel grille that is bolted to its sides.</summary>
internal static class HelmetLoft
{
    private const int Columns = 24;

    /// <summary>Share of the way from the shell's first row to its last at which the third one lies, half up its wall.</summary>
    public const float MiddleOfWall = 2 / 8f;

    public static Vector3 Centre { get; } = new(0, 1.748f, -.014f);

    public static Vector3 Radii { get; } = new(.1070f, .1020f, .1270f);

    /// <summary>How high the shell ends, by degrees from straight ahead: at the brow, round the ear, at the nape.</summary>
    private static readonly Vector2[] edge =
    [
        new(0, 1.745f), new(45, 1.740f), new(60, 1.722f), new(75, 1.672f), new(90, 1.658f), new(105, 1.660f), new(120, 1.674f), new(150, 1.660f),
        new(180, 1.655f),
    ];

    /// <summary>Degrees above the horizon of the rings that go all round.</summary>
    private static readonly float[] rings = [9, 26, 43, 60, 76, 89.6f];

    /// <summary>Each bar's height before the face and how far it stands ahead, and the height at which it meets the shell.</summary>
    private static readonly (float Height, float Depth, float End)[] bars =
    [
        (1.684f, .153f, 1.708f), (1.653f, .156f, 1.694f), (1.620f, .150f, 1.680f), (1.586f, .132f, 1.666f),
    ];

    public static PartGrid Shell()
    {
        var shell = new PartGrid(AtlasLayout.Crown, rings.Length + 3, Columns + 1) { MiddleRows = [1, 3, 4, 5, 7, 8], FarRows = [1, 3, 6, 8], FarStep = 3 };
        for (var column = 0; column <= Columns; column++)
        {
            float degrees = column * 360f / Columns - 180, lowest = Curve.Table(edge, MathF.Abs(degrees));
            var (side, ahead) = MathF.SinCos(float.DegreesToRadians(degrees));
            Vector3 At(float height, float reach) => new(Radii.X * reach * side, height, Centre.Z + Radii.Z * reach * ahead);
            // The shell closes in below the skull.
            Vector3 Wall(float height) => At(height, 1 - (11 - 12 * MathF.Min(ahead, 0)) * (Centre.Y - height) * (Centre.Y - height));

            shell[0, column] = At(lowest + .006f, .66f); // the padding, up to the head
            shell[1, column] = Wall(lowest);
            shell[2, column] = Wall(Curve.Mix(lowest, Centre.Y + .008f, .5f));
            for (var ring = 0; ring < rings.Length; ring++)
            {
                var (up, level) = MathF.SinCos(float.DegreesToRadians(rings[ring]));
                shell[ring + 3, column] = At(Centre.Y + Radii.Y * up, MathF.Pow(level, .9f));
            }
        }
        return shell;
    }

    public static IEnumerable<PartGrid> Grille()
    {
        for (var bar = 0; bar < bars.Length; bar++)
        {
            yield return Bar([.. Enumerable.Range(-4, 9).Select(step => OnBar(bar, step))]);
        }
        foreach (var step in new[] { -2, -1, 1, 2 })
        {
            yield return Bar([.. Enumerable.Range(0, bars.Length).Skip(step % 2 == 0 ? 0 : 1).Select(bar => OnBar(bar, step))]);
        }
    }

    /// <param name="step">From -4 at the right ear to 4 at the left one.</param>
    private static Vector3 OnBar(int bar, int step)
    {
        var (height, depth, end) = bars[bar];
        var (side, ahead) = MathF.SinCos(float.DegreesToRadians(21.5f * step));
        float back = MathF.Pow(1 - ahead, 1.5f) / .9f, halfWidth = Radii.X + .003f - .003f * bar - .006f * bar * (1 - back);
        return new Vector3(halfWidth * side, Curve.Mix(height, end, back), Centre.Z + depth * ahead);
    }

    private static PartGrid Bar(Vector3[] line) =>
        Tube.Along(AtlasLayout.Grille, line, [.0026f], new Vector3(.1f, 1, .6f), sides: 4, onlyNear: true);
}
