using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>The hairs that fall over the forehead: a strip that comes out of the hair above and ends in single tips.</summary>
internal static class FringeLoft
{
    private const int Columns = 40;

    /// <summary>How far it reaches to both sides, in degrees.</summary>
    private const float Widest = 62;

    /// <summary>Rows from the roots to the tips: their share of the way down, and how far they stand off what lies below, in metres.</summary>
    private static readonly (float Down, float Off)[] rows = [(0, -.0035f), (.16f, .0002f), (.38f, .0016f), (.62f, .0026f), (.82f, .0024f), (1, .0014f)];

    /// <returns>Nothing where a hat holds the hair, or it is combed away from the forehead.</returns>
    public static Grid? Build(Hair hair, HeadField solid, Headwear headwear)
    {
        if (headwear != Headwear.None || hair.Style != HairStyle.Fringe)
            return null;
        var fringe = new Grid(HeadLayout.LongHair, rows.Length, Columns + 1);
        for (int column = 0; column <= Columns; column++)
        {
            var (side, ahead) = MathF.SinCos(Curve.Radians(Widest * (2f * column / Columns - 1)));
            var direction = new Vector3(side, 0, ahead);
            var (top, tips) = hair.FringeAt(direction);
            for (int row = 0; row < rows.Length; row++)
            {
                var start = new Vector3(0, Curve.Mix(top, tips, rows[row].Down), -.012f);
                float far = .13f;
                for (int step = 0; step < 24; step++)
                    far -= (solid.Distance(start + direction * far) - rows[row].Off) * .85f;
                fringe[row, column] = start + direction * far;
            }
        }

        return fringe.Bind(Bone.Head);
    }
}
