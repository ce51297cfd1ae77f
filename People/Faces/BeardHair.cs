using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>Tufts that stand off a full beard: paint alone would have no outline.</summary>
internal static class BeardHair
{
    private const int Count = 1500, Rows = 4;

    /// <summary>What is shorter shows on the skin only.</summary>
    private const float Stubble = .60f;

    /// <param name="solid">The head that it grows on.</param>
    /// <param name="face">How long it is.</param>
    /// <param name="beard">Where it grows.</param>
    /// <param name="density">Factor on their number; hair of the usual one has none.</param>
    public static IEnumerable<PartGrid> Build(HeadField solid, Face face, Beard beard, float density)
    {
        var full = Curve.Ease(Stubble - .1f, 1, face.Beard);
        var (length, count) = (Curve.Mix(.0035f, .0115f, full), density > 1 && face.Beard > Stubble ? Count * density * MathF.Sqrt(full) : 0);
        for (var number = 0; number < count; number++)
        {
            // Evenly, or skin would show in spots.
            float across = Curve.Mix(.26f, .74f, number * .7548777f % 1), along = Curve.Mix(.1f, .9f, number * .5698403f % 1);
            var root = Sculpture.PlaceAt(across, along);
            if (beard.Cover(root, .006f) > .55f + .35f * HairStrip.Chance(number, 53) && beard.Lips(root) > 1.25f)
            {
                yield return Tuft(solid, number, across, along, length * (1 + .35f * HairStrip.Chance(number, 54)));
            }
        }
    }

    private static PartGrid Tuft(HeadField solid, int number, float across, float along, float length)
    {
        const float step = .004f;
        var line = new (Vector3, Vector3)[Rows];
        float astray = .3f * HairStrip.Chance(number, 55), down = Sculpture.PlaceAt(across, along + step).Y < Sculpture.PlaceAt(across, along).Y ? step : -step;
        for (var row = 0; row < Rows; row++)
        {
            var share = (float)row / (Rows - 1);
            var home = Sculpture.PlaceAt(across, along);
            var outwards = Scalp.Outwards(home);
            line[row] = (solid.Place(home, outwards) + outwards * (.0002f + .22f * length * share), outwards);
            var fall = length / (Rows - 1) / MathF.Max(Vector3.Distance(Sculpture.PlaceAt(across, along + down), home), .0001f);
            (along, across) = (Math.Clamp(along + down * fall, 0, 1), across + astray * step * fall);
        }
        return HairStrip.Along(line, .0010f + .07f * length, .3f * HairStrip.Chance(number, 56), HairSheet.Tuft(number)).Bind(HeadLoft.BindHead);
    }
}
