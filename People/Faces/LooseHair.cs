using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>Long hair that falls from the parting over the sides of the head, and hangs from there.</summary>
internal static class LooseHair
{
    private const int Rows = 16, Count = 130;

    /// <summary>Degrees from straight ahead, by height, before which no lock comes over the face.</summary>
    private static readonly Vector2[] face = [new(1.700f, 61), new(1.730f, 58), new(1.745f, 47), new(1.760f, 30), new(1.772f, 12), new(1.780f, 0)];

    /// <summary>How low it hangs over the back.</summary>
    private const float Tips = 1.502f;

    public static IEnumerable<Grid> Build(Scalp scalp, Hair hair)
    {
        for (int number = 0; number < Count; number++)
        {
            float side = number % 2 == 0 ? 1 : -1, share = (number / 2 + .5f) / (Count / 2);
            bool isUnder = number % 4 > 1 || hair.IsUnderHat;
            yield return Fall(scalp, hair, number, isUnder ? Lower(scalp, side, share, hair.IsUnderHat ? 1.742f : 1.722f) : AtTheParting(scalp, side, share, hair.HasFringe ? 62 : 33), isUnder);
        }
    }

    /// <summary>From the forehead, or from a fringe, along the parting, then round the crown to the back.</summary>
    private static (Vector3 Root, Vector3 Way) AtTheParting(Scalp scalp, float side, float share, float first)
    {
        float behind = Curve.Ease(.55f, 1, share);
        var (aside, back) = MathF.SinCos(Curve.Radians(90 * (1 - behind)));
        var (up, ahead) = MathF.SinCos(Curve.Radians(Curve.Mix(first, 122, MathF.Min(1, share / .65f)) + 12 * behind * back));
        var root = Scalp.Middle + new Vector3(.045f * (1 - behind) + side * (.004f + .035f * behind * aside), .2f * up, .2f * ahead);
        return (scalp.Reach(root, -.001f), new Vector3(side * aside, 0, Curve.Mix(.35f, -.7f, share) - back));
    }

    /// <summary>What the upper hair covers fills the inside.</summary>
    private static (Vector3 Root, Vector3 Way) Lower(Scalp scalp, float side, float share, float height)
    {
        var (aside, ahead) = MathF.SinCos(Curve.Radians(Curve.Mix(70, 180, share)));
        return (scalp.Reach(new Vector3(side * aside * .12f, height, -.015f + ahead * .12f), -.004f), -Vector3.UnitY);
    }

    private static Grid Fall(Scalp scalp, Hair hair, int number, (Vector3 Root, Vector3 Way) start, bool isUnder)
    {
        var (place, way) = start;
        float tip = Tips + .040f * Curve.Ease(-.05f, 0, place.Z) + .020f * HairStrip.Chance(number, 1), wave = 3 * HairStrip.Chance(number, 3);
        float off = (isUnder && !hair.IsUnderHat ? -.001f : .0035f) + .0010f * HairStrip.Chance(number, 2);
        var line = new (Vector3, Vector3)[Rows];
        // Its length shows as it falls: first with steps that suit its height, which is less than the way round the head.
        float stride = (place.Y - tip + (isUnder ? 0 : .055f)) / (Rows - 1);
        for (int row = 0; row < Rows; row++)
        {
            var outwards = Scalp.Outwards(place);
            float hangs = Curve.Ease(1.775f, 1.700f, place.Y);
            // Hanging locks turn this way and that, those beside the face to the front.
            line[row] = (place, Vector3.Normalize(outwards + hangs * (Vector3.Cross(outwards, Vector3.UnitY) * (.8f * HairStrip.Chance(number, 6)) + Vector3.UnitZ * (1.1f * Curve.Ease(-.02f, .02f, place.Z)))));
            way -= outwards * Vector3.Dot(way, outwards);
            way = Vector3.Normalize(Vector3.Normalize(way) - Vector3.UnitY * (.15f + 1.6f * hangs));
            place = Beside(place + Vector3.Normalize(way + new Vector3(.07f * MathF.Sin(wave + row * .8f), 0, 0)) * stride);
            // On the head it lies close; below the ears nothing but the neck keeps it from falling inwards.
            float held = isUnder && !hair.IsUnderHat ? off - .008f * Curve.Ease(1.680f, 1.700f, place.Y) : off;
            float gap = scalp.Distance(place) - held;
            place = gap < 0 || place.Y > 1.740f ? scalp.Reach(place, held) : place - outwards * MathF.Min(gap, .0010f);
            // Shoulders and collar carry it.
            var level = place with { Y = 0 } - Scalp.Middle with { Y = 0 };
            place += level * MathF.Max(0, .110f * Curve.Ease(1.800f, 1.480f, place.Y) / level.Length() - 1);
        }

        return HairStrip.Along(line, .0140f, .15f * HairStrip.Chance(number, 5), number, isLong: true).Bind(LongHairLoft.BindLoose);
    }

    private static Vector3 Beside(Vector3 place)
    {
        float angle = MathF.Atan2(MathF.Abs(place.X), place.Z + .012f), least = Curve.Radians(Curve.Table(face, place.Y));
        if (angle >= least)
            return place;
        float far = new Vector2(place.X, place.Z + .012f).Length();
        var (side, ahead) = MathF.SinCos(least);
        return new Vector3(MathF.CopySign(far * side, place.X), place.Y, far * ahead - .012f);
    }
}
