using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>
/// The head without its features, as level sections: how far the skin lies from an axis through the middle of the skull,
/// smoothly between the measures. The crown is a dome over the highest section.
/// </summary>
internal sealed class HeadSections
{
    private const int Columns = 13;
    private const float Top = 1.745f, Step = .010f, CrownHeight = .0755f;

    /// <summary>Where the axis stands: this far behind the ears' front.</summary>
    public const float Axis = -.012f;

#pragma warning disable IDE0055 // tables
    /// <summary>Degrees from straight ahead: they lie closer together on the face.</summary>
    private static readonly float[] angles = [0, 10, 20, 30, 41, 52, 63, 76, 91, 109, 130, 154, 180];

    /// <summary>Millimetres from the axis, a row for each centimetre from the forehead down to under the chin.</summary>
    private static readonly float[][] radii =
    [
        [94.0f, 94.0f, 92.5f, 89.5f, 84.0f, 79.0f, 76.0f, 75.0f, 75.0f, 77.0f, 83.0f, 94.0f, 101],
        [94.0f, 94.0f, 92.5f, 89.5f, 84.0f, 79.0f, 76.0f, 75.0f, 74.5f, 77.0f, 83.0f, 94.0f, 101],
        [93.5f, 93.5f, 92.0f, 90.0f, 84.5f, 79.0f, 75.5f, 74.5f, 74.0f, 76.0f, 82.0f, 93.0f, 100],
        [91.0f, 91.0f, 90.5f, 89.5f, 84.5f, 79.0f, 75.0f, 74.0f, 73.5f, 75.0f, 80.0f, 91.0f, 98],
        [85.0f, 80.5f, 82.0f, 84.0f, 82.5f, 79.0f, 75.5f, 74.0f, 73.0f, 73.0f, 77.0f, 87.0f, 95], // eyes
        [82.0f, 80.0f, 81.5f, 84.0f, 84.5f, 80.8f, 76.3f, 74.0f, 72.0f, 71.0f, 74.0f, 82.0f, 90],
        [84.0f, 84.5f, 84.0f, 86.2f, 86.4f, 82.0f, 77.0f, 73.5f, 71.0f, 69.0f, 71.0f, 77.0f, 84], // cheekbones
        [87.0f, 87.5f, 86.5f, 86.0f, 85.2f, 81.2f, 76.2f, 72.0f, 69.0f, 66.0f, 67.0f, 72.0f, 78],
        [90.0f, 89.5f, 87.0f, 85.4f, 82.6f, 79.0f, 74.0f, 70.0f, 67.0f, 63.0f, 63.0f, 67.0f, 72],
        [92.0f, 90.5f, 86.8f, 83.8f, 80.2f, 76.0f, 71.2f, 67.0f, 65.0f, 61.0f, 60.0f, 63.0f, 67],
        [91.0f, 90.5f, 87.0f, 82.4f, 78.8f, 73.4f, 68.4f, 64.5f, 62.5f, 59.0f, 58.0f, 60.0f, 63], // mouth
        [90.0f, 89.0f, 85.5f, 80.6f, 77.0f, 71.0f, 66.0f, 62.0f, 60.0f, 57.0f, 56.0f, 58.0f, 60],
        [88.5f, 87.0f, 84.0f, 79.5f, 74.5f, 69.0f, 64.0f, 60.0f, 57.5f, 55.0f, 54.0f, 56.0f, 58],
        [89.0f, 87.0f, 83.0f, 78.0f, 72.0f, 66.0f, 61.0f, 57.0f, 55.0f, 53.0f, 52.0f, 54.0f, 56],
        [91.0f, 88.5f, 82.5f, 76.0f, 69.0f, 63.0f, 59.5f, 55.0f, 53.0f, 51.0f, 50.0f, 52.0f, 54], // chin
        [91.0f, 87.5f, 80.0f, 73.0f, 67.0f, 61.0f, 56.0f, 52.0f, 50.0f, 49.0f, 48.0f, 50.0f, 52],
        [88.0f, 84.0f, 76.0f, 69.0f, 63.0f, 57.0f, 53.0f, 50.0f, 48.0f, 47.0f, 46.0f, 48.0f, 50],
    ];
#pragma warning restore IDE0055

    /// <summary>What draws the surface through the measures, with a margin of one on each side.</summary>
    private readonly float[] net = new float[(radii.Length + 2) * (Columns + 2)];

    public HeadSections(HeadShape shape)
    {
        var measures = new float[radii.Length * Columns];
        for (int i = 0; i < measures.Length; i++)
            measures[i] = Measure(shape, Top - i / Columns * Step, angles[i % Columns], radii[i / Columns][i % Columns] / 1000);
        Fill(measures);
        var drawn = (float[])measures.Clone();
        for (int pass = 0; pass < 4; pass++) // the net stands out a little more than the surface that it draws
        {
            for (int i = 0; i < drawn.Length; i++)
                drawn[i] += measures[i] - Read(i / Columns, i % Columns);
            Fill(drawn);
        }
    }

    /// <summary>Distance to the surface, negative inside.</summary>
    public float Distance(Vector3 place)
    {
        float ahead = place.Z - Axis, out2 = place.X * place.X + ahead * ahead, level = MathF.Sqrt(out2);
        float angle = MathF.Atan2(place.X, ahead), column = (angle + .5f * place.X / MathF.Max(level, 1e-6f)) * ((Columns - 1) / MathF.PI);
        float above = place.Y - Top;
        if (above <= 0)
            return .92f * (level - Read(MathF.Min(-above / Step, radii.Length - 1), column));
        float round = Read(0, column), far = MathF.Sqrt(out2 + above * above);
        float across = level / round, up = above / CrownHeight;
        return .95f * far * (1 - 1 / MathF.Max(MathF.Sqrt(across * across + up * up), 1e-6f));
    }

    private static float Measure(HeadShape s, float y, float angle, float radius)
    {
        float side = MathF.Sin(Curve.Radians(angle));
        side *= side;
        float skull = Curve.Ease(1.655f, 1.705f, y), jaw = Curve.Ease(1.665f, 1.630f, y);
        radius *= 1 + side * ((s.SkullWidth - 1) * skull + .40f * (s.Jaw - 1) * jaw);
        if (angle > 90)
            radius *= 1 + (1 - side) * (s.SkullLength - 1) * 1.6f;
        return radius
            + s.Forehead * Curve.Ease(60, 25, angle) * Curve.Ease(1.720f, 1.745f, y)
            + .040f * (s.CheekBones - 1) * Curve.Bell(angle, y, 55, 1.686f, 25, .016f)
            + .014f * (s.Flesh - 1) * Curve.Bell(angle, y, 42, 1.650f, 22, .022f)
            + .010f * (s.Chin - 1) * Curve.Bell(angle, y, 24, 1.600f, 10, .012f)
            + s.ChinForward * Curve.Bell(angle, y, 0, 1.600f, 20, .014f);
    }

    private void Fill(float[] values)
    {
        for (int row = -1; row <= radii.Length; row++)
        {
            for (int column = -1; column <= Columns; column++)
            {
                int fromRow = row < 0 ? 1 : Math.Min(row, radii.Length - 1), fromColumn = column < 0 ? 1 : column == Columns ? Columns - 2 : column;
                net[(row + 1) * (Columns + 2) + column + 1] = values[fromRow * Columns + fromColumn];
            }
        }
    }

    private float Read(float row, float column)
    {
        int upper = Math.Min((int)row, radii.Length - 2), left = Math.Clamp((int)column, 0, Columns - 2);
        var down = Weights(row - upper);
        var right = Weights(column - left);
        var sums = Vector4.Zero;
        int first = upper * (Columns + 2) + left;
        for (int i = 0; i < 4; i++, first += Columns + 2)
            sums[i] = Vector4.Dot(right, new Vector4(net.AsSpan(first, 4)));
        return Vector4.Dot(down, sums);
    }

    /// <summary>The shares of four neighbours in a place between the middle two.</summary>
    private static Vector4 Weights(float t)
    {
        float s = 1 - t, t2 = t * t, s2 = s * s;
        return new Vector4(s2 * s, 4 - 6 * t2 + 3 * t2 * t, 4 - 6 * s2 + 3 * s2 * s, t2 * t) / 6;
    }
}
