using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>A lock that falls from a woman's temple past her cheek.</summary>
internal static class HairLock
{
    private const int Columns = 6;
    private const float OffSkin = .0015f, Root = -.0070f;

    /// <summary>Its middle line: heights, degrees from straight ahead, half the width in metres.</summary>
    private static readonly (float Height, float Angle, float Half)[] line =
    [
        (1.768f, 47, .0060f), (1.752f, 54, .0085f), (1.736f, 61, .0095f), (1.720f, 67, .0095f), (1.704f, 71, .0090f), (1.688f, 73, .0085f),
        (1.672f, 73, .0080f), (1.656f, 71, .0075f), (1.640f, 69, .0070f), (1.624f, 67, .0065f), (1.610f, 66, .0055f),
    ];

    /// <param name="solid">The head, with its hair.</param>
    /// <param name="isLoose">It belongs to loose hair, and is longer and broader than one that tied hair leaves free.</param>
    public static Grid Left(HeadField solid, bool isLoose)
    {
        var hair = new Grid(HeadLayout.LeftLock, line.Length, Columns + 1);
        float reach = .05f;
        for (int row = 0; row < line.Length; row++)
        {
            var (height, angle, half) = line[row];
            if (isLoose)
                (height, half) = (1.78f - 1.25f * (1.78f - height), half * 1.7f);
            var (side, ahead) = MathF.SinCos(Curve.Radians(angle));
            Vector3 middle = new(0, height, -.012f), outwards = new(side, 0, ahead), across = new(ahead, 0, -side);
            // Below the cheek it hangs free instead of following the jaw.
            reach -= height > 1.68f ? .0080f : .0025f;
            for (int step = 0; step < 12; step++)
                reach += MathF.Max(0, (row == 0 ? Root : OffSkin) - solid.Distance(middle + outwards * reach));
            for (int column = 0; column <= Columns; column++)
            {
                float aside = 2f * column / Columns - 1;
                hair[row, column] = middle + outwards * (reach + .0032f * (1 - aside * aside)) + across * (half * aside);
            }
        }

        return hair.Bind(Bone.Head);
    }
}
