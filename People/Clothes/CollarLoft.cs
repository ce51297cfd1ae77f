using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>The collar stands round the neck, rolls over its fold and lies on the shirt with two points in front.</summary>
internal static class CollarLoft
{
    public static PartGrid Build(ShirtSection[] shirt, Build build)
    {
        const int columns = 26;
        // The last two rows hold the stripe along its edge between them.
        (float Down, float Off)[] leaf = [(.14f, .0042f), (.80f, .0050f), (1, .0042f)];
        var collar = new PartGrid(AtlasLayout.Collar, leaf.Length + 2, columns + 1) { OnlyNear = true, MiddleRows = [0, 1, 3, 4] };
        for (var column = 0; column <= columns; column++)
        {
            float even = column / (float)columns, round = even - .085f * MathF.Sin(even * MathF.Tau); // the points want more columns
            var fromFront = 1 - MathF.Abs(2 * round - 1);
            float above = Curve.Mix(5, 355, round), below = Curve.Mix(17, 343, round);
            float point = MathF.Pow(MathF.Max(0, 1 - fromFront / .42f), 2), back = Curve.Ease(.55f, .9f, fromFront);
            var (side, ahead) = MathF.SinCos(float.DegreesToRadians(above));
            var outwards = Vector3.Normalize(new Vector3(side, .4f, ahead));
            var fold = Between(shirt, build, ShirtSections.Fold, above) + new Vector3(0, Curve.Mix(.003f, .011f, Curve.Ease(0, .25f, fromFront)), 0);
            var edge = Between(shirt, build, Curve.Mix(Curve.Mix(15.65f, 15.2f, back), 13.4f, point), below);
            var inside = Between(shirt, build, ShirtSections.Fold + 1, above);
            // Behind the neck a gap would look like a string; closed in front, the collar would have a notch below the throat.
            collar[0, column] = inside with { Y = Curve.Mix(inside.Y, fold.Y, Curve.Mix(.5f, 1, back)) };
            collar[1, column] = fold;
            for (var row = 0; row < leaf.Length; row++)
            {
                collar[row + 2, column] = Vector3.Lerp(fold, edge, leaf[row].Down) + outwards * leaf[row].Off;
            }
        }
        return collar.Bind(TrunkWeights.Bind);
    }

    /// <summary>A place round the neck as the shirt is measured there, without the corners of its grid.</summary>
    private static Vector3 Between(ShirtSection[] sections, Build build, float row, float degrees)
    {
        var below = Math.Min((int)row, sections.Length - 2);
        var angle = float.DegreesToRadians(degrees);
        return Vector3.Lerp(build.Shape(ShirtLoft.Place(sections[below], angle)), build.Shape(ShirtLoft.Place(sections[below + 1], angle)), row - below);
    }
}
