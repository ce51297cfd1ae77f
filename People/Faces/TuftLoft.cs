using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>The uppermost hairs of short hair, which stand off the rest: they give it depth and an uneven edge.</summary>
internal static class TuftLoft
{
    private const int Rows = 15, Columns = 40;

    /// <summary>Degrees from the crown to the lowest row: men's sides are too short for tufts.</summary>
    private const float LowestOfMen = 92, LowestOfWomen = 112;

    /// <summary>How far off the rest the two layers lie, in metres.</summary>
    private static readonly float[] layers = [.0022f, .0048f];

    /// <summary>The layers share a texture, which is turned a little on each, or hair would stand in fins.</summary>
    /// <param name="solid">The head, with its hair.</param>
    /// <param name="length">1 for hair of a few centimetres, less for a crop.</param>
    /// <param name="sex">Whose it is.</param>
    public static Grid[] Build(HeadField solid, float length, Sex sex) =>
        [.. layers.Select((off, layer) => Layer(solid, off * length, layer, sex == Sex.Male ? LowestOfMen : LowestOfWomen))];

    private static Grid Layer(HeadField solid, float offSkin, int turned, float lowest)
    {
        var hair = new Grid(HeadLayout.LongHair, Rows, Columns + 1);
        var middle = new Vector3(0, 1.725f, -.015f);
        for (int row = 0; row < Rows; row++)
        {
            var (level, up) = MathF.SinCos(Curve.Radians(2 + (lowest - 2) * row / (Rows - 1)));
            for (int column = 0; column <= Columns; column++)
            {
                var (side, ahead) = MathF.SinCos((column + turned) * MathF.Tau / Columns - MathF.PI);
                var outwards = new Vector3(level * side, up, level * ahead);
                float reach = .12f, uneven = column == Columns ? 0 : MathF.Sin(column * 2.4f + row * 1.7f);
                for (int step = 0; step < 10; step++)
                    reach -= .9f * solid.Distance(middle + outwards * reach);
                hair[row, column] = middle + outwards * (reach + offSkin * (1 + .45f * uneven));
            }

            hair[row, Columns] = hair[row, 0];
        }

        return hair.Bind(Bone.Head);
    }
}
