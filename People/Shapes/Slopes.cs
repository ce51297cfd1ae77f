/*
 * Fills a part's Normals from its grid: FindNormals crosses the differences that Across and Along
 * take between a point's neighbours, and reverses the product where the surface faces inwards.
 */
using System.Numerics;

namespace People.Shapes;

/// <summary>The ways along a part's surface, each from the neighbours of a point; the last column of a closed part continues with its second.</summary>
internal static class Slopes
{
    public static void FindNormals(PartGrid part)
    {
        float outwards = Surface.FacesInwards(part) ? -1 : 1;
        for (var row = 0; row < part.Rows; row++)
        {
            for (var column = 0; column < part.Columns; column++)
            {
                var normal = Vector3.Cross(Across(part, row, column), Along(part, row, column)) * outwards;
                // Where neighbours coincide, as at a tip, the product is almost zero and has no
                // direction to normalize, so the normal points straight up.
                part.Normals[row * part.Columns + column] = normal.LengthSquared() > 1e-18f ? Vector3.Normalize(normal) : Vector3.UnitY;
            }
        }
    }

    public static Vector3 Across(PartGrid part, int row, int column)
    {
        var last = part.Columns - 1;
        var isClosed = Vector3.DistanceSquared(part[row, 0], part[row, last]) < 1e-10f;
        // With nine columns, 0 and 8 are the same place: both take point 1 minus point 7, so their
        // normals agree at the seam.
        return isClosed
            ? (part[row, column >= last ? 1 : column + 1] - part[row, column <= 0 ? last - 1 : column - 1]) / 2
            : (part[row, Math.Min(column + 1, last)] - part[row, Math.Max(column - 1, 0)]) / 2;
    }

    public static Vector3 Along(PartGrid part, int row, int column) =>
        (part[Math.Min(row + 1, part.Rows - 1), column] - part[Math.Max(row - 1, 0), column]) / 2;
}
