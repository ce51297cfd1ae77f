using System.Numerics;
using People.Anatomy;
using People.Shapes;

namespace People.Faces;

/// <summary>What hangs or is wound behind the head where hair is tied, lock beside lock.</summary>
internal static class TiedHair
{
    private const int Rows = 13, First = 200;

    public static IEnumerable<Grid> Build(Hair hair)
    {
        IEnumerable<Grid> locks = hair.Style switch
        {
            HairStyle.Ponytail => Tail(hair.Headwear),
            HairStyle.Plait => Braided(hair.Headwear),
            HairStyle.Bun => Knot(hair.Headwear),
            _ => [],
        };
        return locks.Select(each => LongHairLoft.Hang(each, hair));
    }

    /// <summary>From the hairline to where it is tied; a hat lies on it.</summary>
    public static IEnumerable<Grid> Drawn(Scalp scalp, Hair hair)
    {
        int count = hair.IsTied && !hair.IsUnderHat ? 170 : 0;
        var end = Vector3.Normalize(LongHairLoft.Middle(hair.Style, Headwear.None).Line[0] - Scalp.Middle);
        for (int number = 0; number < count; number++)
        {
            var (side, ahead) = MathF.SinCos((number + .5f) * MathF.Tau / count);
            var start = scalp.Reach(new Vector3(.12f * side, 1.800f, .12f * ahead), 0);
            while (start.Y > 1.622f && hair.Cover(start - .002f * Vector3.UnitY, .004f) > .5f && hair.Clipped(start) < .08f)
                start = scalp.Reach(start - .004f * Vector3.UnitY, 0);
            start += new Vector3(0, .007f * (1.3f + HairStrip.Chance(number, 2)), 0); // no two begin side by side, and skin shows between the first hairs
            var (from, off) = (Vector3.Normalize(start - Scalp.Middle), .0030f + .0012f * HairStrip.Chance(number, 1));
            var line = new (Vector3, Vector3)[Rows];
            for (int row = 0; row < Rows; row++)
            {
                float share = (float)row / (Rows - 1);
                var outwards = Vector3.Normalize(Vector3.Lerp(from, end, share));
                line[row] = (scalp.Reach(Scalp.Middle + .11f * outwards, off * MathF.Sin(MathF.PI * share) - .0008f * (1 - share)), outwards);
            }

            yield return HairStrip.Along(line, .0074f + .0018f * HairStrip.Chance(number, 4), .08f * HairStrip.Chance(number, 3), HairSheet.Lock(number)).Bind(Bone.Head);
        }

        for (int number = 0; number < (count > 0 ? First : 0); number++)
        {
            if (AtTheEdge(scalp, hair, number, end) is { } fine)
                yield return fine;
        }
    }

    /// <summary>From the edge of a hat over the ears to where it is tied.</summary>
    public static IEnumerable<Grid> BelowHat(Scalp scalp, Hair hair)
    {
        const int count = 30;
        var end = Vector3.Normalize(LongHairLoft.Middle(hair.Style, hair.Headwear).Line[0] - Scalp.Middle);
        for (int number = 0; number < (hair.LiesOverEars ? 2 * count : 0); number++)
        {
            float share = (number / 2 + .5f) / count;
            var (aside, ahead) = MathF.SinCos(Curve.Radians(Curve.Mix(50, 104, share) + 2 * HairStrip.Chance(number, 21)));
            var from = Vector3.Normalize(new Vector3(number % 2 == 0 ? aside : -aside, .24f, ahead));
            var line = new (Vector3, Vector3)[Rows];
            for (int row = 0; row < Rows; row++)
            {
                float along = (float)row / (Rows - 1), sag = (.44f * (1 - share) + .10f * HairStrip.Chance(number, 22)) * MathF.Sin(MathF.PI * MathF.Pow(along, .8f));
                var outwards = Vector3.Normalize(Vector3.Lerp(from, end, along) - new Vector3(0, sag, 0));
                var place = scalp.Reach(Scalp.Middle + .11f * outwards, 0);
                line[row] = (scalp.Reach(place, Curve.Mix((.0075f + .0015f * HairStrip.Chance(number, 23)) * MathF.Sin(MathF.PI * along), -.005f, hair.UnderHat(place))), outwards);
            }

            yield return HairStrip.Along(line, .0080f, .15f * HairStrip.Chance(number, 24), HairSheet.Lock(number)).Bind(Bone.Head);
        }
    }

    /// <summary>Short fine hairs grow before the others, and lie on them: no hairline is an edge.</summary>
    private static Grid? AtTheEdge(Scalp scalp, Hair hair, int number, Vector3 end)
    {
        var (side, ahead) = MathF.SinCos(Curve.Radians(105) * (2 * (number + .5f) / First - 1));
        var start = scalp.Reach(new Vector3(.12f * side, 1.800f, .12f * ahead), 0);
        while (start.Y > 1.640f && hair.Cover(start - .002f * Vector3.UnitY, .004f) > .5f)
            start = scalp.Reach(start - .003f * Vector3.UnitY, 0);
        if (hair.Clipped(start) > .08f)
            return null;
        start.Y += .0035f * HairStrip.Chance(number, 11) - .0015f;
        var from = Vector3.Normalize(start - Scalp.Middle);
        float length = .24f + .08f * HairStrip.Chance(number, 12), astray = .05f * HairStrip.Chance(number, 13);
        var line = new (Vector3, Vector3)[5];
        for (int row = 0; row < line.Length; row++)
        {
            float share = (float)row / (line.Length - 1);
            var outwards = Vector3.Normalize(Vector3.Lerp(from, end, length * share) + new Vector3(astray * share, 0, 0));
            line[row] = (scalp.Reach(Scalp.Middle + .11f * outwards, .0004f + .0036f * share), outwards);
        }

        return HairStrip.Along(line, .0042f, .1f * HairStrip.Chance(number, 14), HairSheet.Tuft(number)).Bind(Bone.Head);
    }

    private static IEnumerable<Grid> Tail(Headwear headwear)
    {
        var (middle, radii) = LongHairLoft.Middle(HairStyle.Ponytail, headwear);
        const int count = 44;
        for (int number = 0; number < count; number++)
        {
            // Every third one fills the inside.
            float inside = number % 3 == 0 ? .55f : 1 + .10f * HairStrip.Chance(number, 1), end = .90f + .10f * HairStrip.Chance(number, 2);
            var line = new (Vector3, Vector3)[Rows];
            for (int row = 0; row < Rows; row++)
            {
                float share = end * row / (Rows - 1) * (middle.Length - 1);
                int ring = Math.Min((int)share, middle.Length - 2);
                var way = Vector3.Normalize(middle[Math.Min(ring + 2, middle.Length - 1)] - middle[Math.Max(ring - 1, 0)]);
                var (side, behind) = MathF.SinCos(number * MathF.Tau / count + .25f * MathF.Sin(share * .8f + number));
                var outwards = Vector3.UnitX * side + Vector3.Cross(way, Vector3.UnitX) * behind;
                line[row] = (Vector3.Lerp(middle[ring], middle[ring + 1], share - ring) + outwards * (inside * Curve.Mix(radii[ring], radii[ring + 1], share - ring) + .004f * MathF.Sin(share * 1.1f + 2.4f * number) * row / Rows), outwards);
            }

            yield return HairStrip.Along(line, .0074f, .25f * HairStrip.Chance(number, 3), HairSheet.Lock(number));
        }
    }

    /// <summary>Three strands of several locks each go over one another in turn, and come apart below the band.</summary>
    private static IEnumerable<Grid> Braided(Headwear headwear)
    {
        var (middle, radii) = LongHairLoft.Middle(HairStyle.Plait, headwear);
        const int locks = 8, rows = 64;
        for (int number = 0; number < 3 * locks; number++)
        {
            var (side, behind) = MathF.SinCos(number / 3 * MathF.Tau / locks);
            var line = new (Vector3, Vector3)[rows];
            for (int row = 0; row < rows; row++)
            {
                float share = (float)row / (rows - 1) * (middle.Length - 1), turn = MathF.Tau * (.58f * share + number % 3 / 3f);
                int ring = Math.Min((int)share, middle.Length - 2);
                float radius = Curve.Mix(radii[ring], radii[ring + 1], share - ring);
                var strand = new Vector3(MathF.Sin(turn), 0, -.5f * MathF.Sin(2 * turn)) * (.62f * radius);
                var outwards = new Vector3(side, 0, -behind);
                line[row] = (Vector3.Lerp(middle[ring], middle[ring + 1], share - ring) + strand + outwards * (.50f * radius), Vector3.Normalize(outwards + strand / radius));
            }

            yield return HairStrip.Along(line, .0050f, 0, HairSheet.Lock(number));
        }
    }

    /// <summary>Each lock winds round the knot from the head to its far end.</summary>
    private static IEnumerable<Grid> Knot(Headwear headwear)
    {
        var (middle, _) = LongHairLoft.Middle(HairStyle.Bun, headwear);
        var (centre, radius, away) = (middle[1], .031f, Vector3.Normalize(middle[^1] - middle[0]));
        var upwards = Vector3.Cross(Vector3.UnitX, away);
        const int count = 34;
        for (int number = 0; number < count; number++)
        {
            float start = number * MathF.Tau / count, inner = number % 2 == 0 ? 1 : .94f;
            var line = new (Vector3, Vector3)[Rows];
            for (int row = 0; row < Rows; row++)
            {
                float share = (float)row / (Rows - 1);
                var (side, up) = MathF.SinCos(start + 2.6f * share);
                var (level, behind) = MathF.SinCos(Curve.Mix(2.1f, .12f, share));
                var outwards = side * level * Vector3.UnitX + up * level * upwards + behind * away;
                line[row] = (centre + outwards * (radius * inner), outwards);
            }

            yield return HairStrip.Along(line, .0075f, .25f, HairSheet.Lock(number));
        }
    }
}
