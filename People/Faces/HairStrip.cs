using System.Numerics;
using People.Anatomy;
using People.Gear;
using People.Output;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>A lock as it is drawn: a band with hairs painted on it.</summary>
internal static class HairStrip
{
    /// <param name="line">Its places from the roots to the tips, each with the way to the open.</param>
    /// <param name="half">Half its width.</param>
    /// <param name="roll">How far one side stands higher than the other.</param>
    /// <param name="painted">The hairs that it shows.</param>
    public static PartGrid Along(ReadOnlySpan<(Vector3 Place, Vector3 Outwards)> line, float half, float roll, AtlasRegion painted)
    {
        var strip = new PartGrid(painted, line.Length, 2);
        for (var row = 0; row < line.Length; row++)
        {
            var (place, outwards) = line[row];
            var way = line[Math.Min(row + 1, line.Length - 1)].Place - line[Math.Max(row - 1, 0)].Place;
            var aside = Vector3.Normalize(Vector3.Normalize(Vector3.Cross(outwards, way)) + outwards * roll);
            for (var side = 0; side < 2; side++)
            {
                strip[row, side] = place + aside * (half * (2 * side - 1));
                strip.Normals[row * 2 + side] = Vector3.Normalize(outwards + aside * (.18f * (2 * side - 1)));
            }
        }
        return strip;
    }

    /// <summary>The same for a lock that lies on the head; a hat presses it flat.</summary>
    public static PartGrid OnHead(ReadOnlySpan<(Vector3 Place, Vector3 Outwards)> line, float half, float roll, AtlasRegion painted, Headwear headwear) =>
        HatRoom.Press(headwear, Along(line, half, roll, painted), .0010f).Bind(Bone.Head);

    /// <summary>Locks as one mesh. In place of how it moves between bones each point tells the way of its hairs, as an angle round its normal.</summary>
    public static FigureMesh? Pack(PartGrid[] locks)
    {
        if (locks.Length == 0)
        {
            return null;
        }
        var packed = MeshPacker.Pack(locks, DetailLevel.Close);
        var (corners, triangles) = (packed.Vertices.ToArray(), packed.Indices.ToArray());
        var next = 0;
        foreach (var strip in locks)
        {
            for (var point = 0; point < strip.Points.Length; point++, next++)
            {
                int above = Math.Max(point - strip.Columns, point % strip.Columns),
                    below = Math.Min(point + strip.Columns, strip.Points.Length - strip.Columns + point % strip.Columns);
                var normal = corners[next].Normal;
                corners[next] =
                    corners[next] with
                    {
                        Normal =
                        normal with { W = (byte)(sbyte)MathF.Round(127 * Angle(Vector(normal), strip.Points[below] - strip.Points[above])) }
                    };
            }
        }
        return new FigureMesh(corners, [.. triangles.Chunk(3).SelectMany(triangle => FacesOut(corners, triangle) ? triangle : triangle.Reverse())]);
    }

    /// <summary>From -1 to 1 for a whole turn from an axis that the vertex shader finds likewise.</summary>
    private static float Angle(Vector3 normal, Vector3 way)
    {
        float side = normal.Z >= 0 ? 1 : -1, a = -1 / (side + normal.Z), b = normal.X * normal.Y * a;
        var (first, second) =
            (new Vector3(1 + side * normal.X * normal.X * a, side * b, -side * normal.X), new Vector3(b, side + normal.Y * normal.Y * a, -normal.Y));
        return MathF.Atan2(Vector3.Dot(way, second), Vector3.Dot(way, first)) / MathF.PI;
    }

    private static bool FacesOut(FigureVertex[] corners, ushort[] triangle)
    {
        var (a, b, c) = (corners[triangle[0]], corners[triangle[1]], corners[triangle[2]]);
        return Vector3.Dot(Vector3.Cross(b.Position - a.Position, c.Position - a.Position), Vector(a.Normal)) > 0;
    }

    private static Vector3 Vector(PackedBytes normal) => Vector3.Normalize(new((sbyte)normal.X, (sbyte)normal.Y, (sbyte)normal.Z));

    /// <summary>An even draw from -1 to 1, always the same for the same lock.</summary>
    public static float Chance(int number, int seed)
    {
        var mixed = MathF.Sin(number * 12.9898f + seed * 78.233f) * 43758.547f;
        return (mixed - MathF.Floor(mixed)) * 2 - 1;
    }
}
