using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>A lock as it is drawn: a band with hairs painted on it.</summary>
internal static class HairStrip
{
    /// <param name="line">Its places from the roots to the tips, each with the way to the open.</param>
    /// <param name="half">Half its width.</param>
    /// <param name="roll">How far one side stands higher than the other.</param>
    /// <param name="kind">Which of the painted locks it shows.</param>
    /// <param name="isLong">They fall apart only at their tips.</param>
    public static Grid Along(ReadOnlySpan<(Vector3 Place, Vector3 Outwards)> line, float half, float roll, int kind, bool isLong = false)
    {
        var strip = new Grid(HeadLayout.Locks[kind % HeadLayout.KindsOfLocks + (isLong ? HeadLayout.KindsOfLocks : 0)], line.Length, 2);
        for (int row = 0; row < line.Length; row++)
        {
            var (place, outwards) = line[row];
            var way = line[Math.Min(row + 1, line.Length - 1)].Place - line[Math.Max(row - 1, 0)].Place;
            var aside = Vector3.Normalize(Vector3.Normalize(Vector3.Cross(outwards, way)) + outwards * roll);
            for (int side = 0; side < 2; side++)
            {
                strip[row, side] = place + aside * (half * (2 * side - 1));
                strip.Normals[row * 2 + side] = Vector3.Normalize(outwards + aside * (.35f * (2 * side - 1)));
            }
        }

        return strip;
    }

    /// <summary>An even draw from -1 to 1, always the same for the same lock.</summary>
    public static float Chance(int number, int seed)
    {
        float mixed = MathF.Sin(number * 12.9898f + seed * 78.233f) * 43758.547f;
        return (mixed - MathF.Floor(mixed)) * 2 - 1;
    }
}
