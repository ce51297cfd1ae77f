using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>Tufts that stand off a full beard at chin and jaw, and soften its outline.</summary>
internal static class BeardTufts
{
    private const int Tries = 4000, Rows = 3;

    /// <summary>Above it a beard is too short to stand off.</summary>
    private const float Highest = 1.611f;

    public static IEnumerable<Grid> Build(HeadField solid, Beard beard)
    {
        for (int number = 0; number < Tries; number++)
        {
            float across = Curve.Mix(.2f, .8f, number * .7548777f % 1), along = number * .5698403f % 1;
            var home = Sculpture.PlaceAt(across, along);
            float thickness = beard.Thickness(home);
            if (thickness > .0032f && home.Y < Highest + .004f * HairStrip.Chance(number, 4))
                yield return Tuft(solid, number, home, thickness);
        }
    }

    private static Grid Tuft(HeadField solid, int number, Vector3 home, float thickness)
    {
        var outwards = Scalp.Outwards(home with { Y = MathF.Min(home.Y, 1.70f) });
        var down = new Vector3(home.X * 3, -1, .1f);
        down = Vector3.Normalize(down - outwards * Vector3.Dot(down, outwards));
        down = Vector3.Transform(down, Quaternion.CreateFromAxisAngle(outwards, .35f * HairStrip.Chance(number, 1)));
        float length = .0012f + 1.0f * thickness * (1 + .4f * HairStrip.Chance(number, 2));
        var root = solid.Place(home, outwards) - outwards * .0006f;
        var line = new (Vector3, Vector3)[Rows];
        for (int row = 0; row < Rows; row++)
        {
            float share = (float)row / (Rows - 1);
            line[row] = (root + length * (share * down + .24f * MathF.Sin(2.2f * share) * outwards), outwards);
        }

        return HairStrip.Along(line, .0017f, .2f * HairStrip.Chance(number, 3), HairSheet.Tuft(number)).Bind(HeadLoft.BindHead);
    }
}
