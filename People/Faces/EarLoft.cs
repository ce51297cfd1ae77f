using System.Numerics;
using People.Anatomy;
using People.Paint;
using People.Shapes;

namespace People.Faces;

internal static class EarLoft
{
    /// <summary>Rings of the ear's dish from the skin over the rim into the hollow: size and stand-off.</summary>
    private static readonly (float Size, float StandOff)[] earRings =
        [(.86f, -.008f), (1.02f, .005f), (.94f, .0100f), (.70f, .0070f), (.38f, .0065f), (.02f, .0040f)];

    public static PartGrid Left()
    {
        const int columns = 10;
        var place = new Vector3(.0680f, 1.692f, -.018f);
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, float.DegreesToRadians(-10))
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(-22));
        var ear = new PartGrid(AtlasLayout.Ear, earRings.Length, columns + 1) { OnlyNear = true, MiddleRows = [0, 1, 3, 5] };
        for (var row = 0; row < earRings.Length; row++)
        {
            var (size, standOff) = earRings[row];
            for (var column = 0; column <= columns; column++)
            {
                var (up, ahead) = MathF.SinCos(column * MathF.Tau / columns);
                var lobe = up < 0 ? .82f : 1.05f;
                var rim = new Vector3(standOff, .0270f * size * up, .0150f * size * ahead * lobe);
                ear[row, column] = place + Vector3.Transform(rim, turn);
            }
        }
        return ear.Bind(Bone.Head);
    }
}
