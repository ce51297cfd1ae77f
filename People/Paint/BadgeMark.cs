using System.Numerics;

namespace People.Paint;

/// <summary>What a club has on its badge, in one colour.</summary>
/// <param name="size">Texels to either side.</param>
/// <param name="covered">Row by row from the top.</param>
public sealed class BadgeMark(int size, bool[] covered)
{
    /// <summary>Texels round a place that tell how near its edge is.</summary>
    private const int Around = 2;

    /// <summary>From -.5 well outside to .5 well inside.</summary>
    /// <param name="place">From -1 to 1 across and up.</param>
    internal float DepthAt(Vector2 place)
    {
        var (column, row) = ((int)((place.X + 1) / 2 * size), (int)((1 - place.Y) / 2 * size));
        var inside = 0;
        for (var y = row - Around; y <= row + Around; y++)
        {
            for (var x = column - Around; x <= column + Around; x++)
            {
                inside += x >= 0 && y >= 0 && x < size && y < size && covered[y * size + x] ? 1 : 0;
            }
        }
        return inside / (float)((2 * Around + 1) * (2 * Around + 1)) - .5f;
    }
}
