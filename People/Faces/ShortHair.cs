using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Tufts that lie on short hair like shingles: they break its outline, and reach over the hairline.</summary>
internal static class ShortHair
{
    private const int Count = 2400, Rows = 4;

    /// <summary>On hair of more than the usual tufts those on the sides are so long, where it is cut short.</summary>
    private const float Stubs = .0085f;

    /// <param name="scalp">What they lie on.</param>
    /// <param name="hair">How it grows.</param>
    /// <param name="density">Factor on their number; the more, the narrower they are.</param>
    public static IEnumerable<PartGrid> Build(Scalp scalp, Hair hair, float density = 1)
    {
        var isDense = density > 1;
        var count = (int)(Count * density);
        if (!hair.HasTufts)
        {
            yield break;
        }
        for (var number = 0; number < count; number++)
        {
            // Evenly over the head, from the ears to the crown.
            float up = Curve.Mix(-.42f, 1, (number + .5f) / count), level = MathF.Sqrt(1 - up * up);
            var (side, ahead) = MathF.SinCos(number * 2.39996f);
            var root = scalp.Reach(Scalp.Middle + .11f * new Vector3(side * level, up, ahead * level), 0);
            var length = MathF.Max(hair.TuftLength(root), isDense ? Stubs * (1.15f - hair.Clipped(root)) : 0);
            var shorn = isDense ? .75f + .25f * HairStrip.Chance(number, 5) : .30f; // they thin out towards the neck
            var isBeforeTheEar = root is { Y: < 1.724f, Z: > -.010f }; // there it is too short
            if (!isBeforeTheEar && hair.UnderHat(root) < .5f && hair.Clipped(root) < shorn && hair.Cover(root + new Vector3(0, -.008f, .006f), .002f) > .5f)
            {
                yield return Tuft(scalp, hair, number, root, length * (1.2f + .4f * HairStrip.Chance(number, 1)), .050f / MathF.Sqrt(density));
            }
        }
    }

    private static PartGrid Tuft(Scalp scalp, Hair hair, int number, Vector3 place, float length, float width)
    {
        var line = new (Vector3, Vector3)[Rows];
        float lift = length * (.08f + .05f * HairStrip.Chance(number, 2)),
            astray = .14f * HairStrip.Chance(number, 3) + 1.2f * (TileMap.Noise.At(place.X * 6 + .3f, place.Z * 6 + .1f) - .5f);
        for (var row = 0; row < Rows; row++)
        {
            var share = (float)row / (Rows - 1);
            var outwards = Scalp.Outwards(place);
            line[row] = (scalp.Reach(place, lift * MathF.Sin(2.3f * share) + .0005f - .002f * hair.UnderHat(place)), outwards);
            var way = hair.Combed(place);
            way = Vector3.Normalize(way - outwards * Vector3.Dot(way, outwards));
            way = Vector3.Transform(way, Quaternion.CreateFromAxisAngle(outwards, astray * (1 + hair.Curls * share)));
            place += way * (length / (Rows - 1));
        }
        return HairStrip.OnHead(line, .0012f + width * length, .25f * HairStrip.Chance(number, 4), HairSheet.Tuft(number), hair.Headwear);
    }
}
