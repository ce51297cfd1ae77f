using System.Numerics;
using People.Anatomy;
using People.Shapes;

namespace People.Faces;

/// <summary>Curls and short straight locks that rise from the rest and end unevenly.</summary>
internal static class HairLocks
{
    private const int Rows = 5, Count = 520;
    private const float Width = .0045f;

    /// <summary>What curls rises higher.</summary>
    private const float Lift = .0032f, CurledLift = .0060f;

    public static IEnumerable<Grid> Build(Scalp scalp, Hair hair)
    {
        for (int number = 0; number < Count; number++)
        {
            // Evenly over the upper part of a ball, in a spiral.
            float up = 1 - 1.15f * (number + .5f) / Count, level = MathF.Sqrt(1 - up * up);
            var (side, ahead) = MathF.SinCos(number * 2.399963f);
            if (Grow(scalp, hair, scalp.Reach(Scalp.Middle + new Vector3(side * level, up, ahead * level) * .12f, -.0015f), number) is { } grown)
                yield return grown;
        }
    }

    private static Grid? Grow(Scalp scalp, Hair hair, Vector3 root, int number)
    {
        float length = hair.LockLength(root) * (1 + .35f * HairStrip.Chance(number, 1));
        if (length < .008f || hair.Combed(root, Scalp.Outwards(root)) is not { } first)
            return null;
        length *= Curve.Mix(.35f, 1, hair.Cover(root + first * length, .010f));
        float full = MathF.Min(1, length / .022f), lift = full * full * (hair.Style == HairStyle.Curly ? CurledLift : Lift) * (1 + .8f * HairStrip.Chance(number, 2)), turn = .30f * HairStrip.Chance(number, 3);
        var line = new (Vector3, Vector3)[Rows];
        var place = root;
        for (int row = 0; row < Rows; row++)
        {
            var outwards = Scalp.Outwards(place);
            line[row] = (place, outwards);
            if (hair.Combed(place, outwards) is not { } combed || row > 0 && hair.Cover(place, .006f) < .3f)
                return null;
            var next = place + Vector3.Normalize(combed + Vector3.Cross(outwards, combed) * turn) * (length / (Rows - 1));
            place = scalp.Reach(next, -.0015f + lift * MathF.Sin(2.2f * (row + 1) / (Rows - 1)));
        }

        return HairStrip.Along(line, full * Width * (1 + .3f * HairStrip.Chance(number, 4)), .30f * HairStrip.Chance(number, 5), number).Bind(Bone.Head);
    }
}
