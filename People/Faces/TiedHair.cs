using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>What hangs or is wound behind the head where hair is tied, lock beside lock.</summary>
internal static class TiedHair
{
    private const int Rows = 13, First = 200, Aside = 64;

    public static IEnumerable<PartGrid> Build(Hair hair)
    {
        var locks = hair.Style switch
        {
            HairStyle.Ponytail => Tail(hair.Headwear),
            HairStyle.Plait => Braided(hair.Headwear),
            HairStyle.Bun => Knot(hair.Headwear),
            _ => [],
        };
        return locks.Select(each => LongHairLoft.Hang(each, hair));
    }

    /// <summary>Locks that lie close to each other would show where each of them bends.</summary>
    private static int RowsOf(float density) => density > 1 ? 2 * Rows : Rows;

    /// <summary>What holds a tail or a plait together; a plait has another one above its end.</summary>
    public static IEnumerable<PartGrid> Bands(Hair hair) => hair.Style switch
    {
        HairStyle.Ponytail => [Band(hair, 1.1f)],
        HairStyle.Plait => [Band(hair, 1.1f), Band(hair, 7.2f)],
        _ => [],
    };

    private static PartGrid Band(Hair hair, float share)
    {
        var (middle, radii) = LongHairLoft.Middle(hair.Style, hair.Headwear);
        var (place, behind, radius) = At(middle, radii, share);
        var ring = new Vector3[13];
        for (var point = 0; point < ring.Length; point++)
        {
            var (aside, back) = MathF.SinCos(point * MathF.Tau / (ring.Length - 1));
            ring[point] = place + (Vector3.UnitX * aside + behind * back) * (1.12f * radius);
        }
        return LongHairLoft.Hang(Tube.Along(AtlasLayout.Strap, ring, [.0036f], Vector3.Cross(Vector3.UnitX, behind), sides: 5, onlyNear: true), hair);
    }

    /// <summary>From the hairline to where it is tied. A hat presses it flat, and a helmet hides it.</summary>
    /// <param name="scalp">What it lies on.</param>
    /// <param name="hair">How it grows.</param>
    /// <param name="density">Factor on the locks; the more, the narrower and flatter they are.</param>
    public static IEnumerable<PartGrid> Drawn(Scalp scalp, Hair hair, float density = 1)
    {
        if (!hair.IsTied || hair.Headwear == Headwear.Helmet)
        {
            yield break;
        }
        int count = (int)(190 * density), aside = (int)(Aside * density);
        var narrow = 1 / MathF.Sqrt(density);
        var rows = RowsOf(density);
        var end = Vector3.Normalize(LongHairLoft.Middle(hair.Style, hair.Headwear).Line[0] - Scalp.Middle);
        for (var number = 0; number < count; number++)
        {
            var (side, ahead) = MathF.SinCos((number + .5f) * MathF.Tau / count);
            var start = scalp.Reach(new Vector3(.12f * side, 1.800f, .12f * ahead), 0);
            while (start.Y > 1.622f && hair.Cover(start - .002f * Vector3.UnitY, .004f) > .5f && hair.Clipped(start) < .08f)
            {
                start = scalp.Reach(start - .004f * Vector3.UnitY, 0);
            }
            if (hair.UnderHat(start) == 1 || hair.FallsAside && ahead > .05f)
            {
                continue;
            }
            start += new Vector3(0, .007f * (1.3f + HairStrip.Chance(number, 2)), 0); // no two begin side by side, and skin shows between the first hairs
            // Neighbours lie together in strands, some of which are looser than others.
            var off = .0032f + .0012f * MathF.Sin(number / density * .62f + 2 * MathF.Sin(number / density * .17f)) + narrow * .0010f * HairStrip.Chance(number, 1);
            var from = Vector3.Normalize(start - Scalp.Middle);
            var line = new (Vector3, Vector3)[rows];
            for (var row = 0; row < rows; row++)
            {
                var share = (float)row / (rows - 1);
                var outwards = Vector3.Normalize(Vector3.Lerp(from, end, share));
                var place = scalp.Reach(Scalp.Middle + .11f * outwards, 0);
                line[row] = (place + outwards * Curve.Mix(off * MathF.Sin(MathF.PI * share) - .0008f * (1 - share), -.005f, hair.UnderHat(place)), outwards);
            }
            yield return HairStrip.OnHead(
                line, narrow * (.0100f + .0018f * HairStrip.Chance(number, 4)), .08f * HairStrip.Chance(number, 3), HairSheet.Lock(number), hair.Headwear);
        }
        for (var number = 0; number < (hair.FallsAside ? 2 * aside : 0); number++)
        {
            yield return FromTheParting(scalp, hair, number, density, end);
        }
        for (var number = 0; number < First; number++)
        {
            if (AtTheEdge(scalp, hair, number, end) is { } fine)
            {
                yield return fine;
            }
        }
    }

    /// <summary>Down over the temple and the top of the ear, and back to where it is tied: the first along the hairline, the last over the crown.</summary>
    private static PartGrid FromTheParting(Scalp scalp, Hair hair, int number, float density, Vector3 end)
    {
        var (narrow, rows) = (1 / MathF.Sqrt(density), RowsOf(density));
        float side = number % 2 == 0 ? 1 : -1, back = MathF.Min(1, (number / 2) / (density * Aside - 1f) + .022f * HairStrip.Chance(number, 41));
        var (up, ahead) = MathF.SinCos(float.DegreesToRadians(Curve.Mix(35, 112, back)));
        var root = new Vector3(.24f - .01f * side, up, ahead);
        var overTheTemple = Vector3.Lerp(new(side > 0 ? .5f : -.9f, .45f, 1), Vector3.Lerp(root, end, .33f), back);
        var overTheEar = Vector3.Lerp(new(1.9f * side, -.46f, -.05f), Vector3.Lerp(root, end, .67f), back);
        var off = .0040f + .0014f * MathF.Sin(number / 2 / density * .9f + 2 * MathF.Sin(number / density * .23f)) + narrow * .0012f * HairStrip.Chance(number, 42);
        var line = new (Vector3, Vector3)[rows];
        for (var row = 0; row < rows; row++)
        {
            float share = (float)row / (rows - 1), rest = 1 - share;
            var outwards =
                Vector3.Normalize(
                    rest * rest * rest * root + 3 * rest * rest * share * overTheTemple + 3 * rest * share * share * overTheEar + share * share * share * end);
            var place = scalp.Reach(Scalp.Middle + .11f * outwards, 0);
            line[row] =
                (place + outwards * Curve.Mix(off * MathF.Sqrt(MathF.Sin(MathF.PI * MathF.Min(share + .02f, .98f))), -.005f, hair.UnderHat(place)), outwards);
        }
        return HairStrip.OnHead(line, narrow * (.0070f + .0018f * HairStrip.Chance(number, 43)) * Curve.Mix(.45f, 1, Curve.Ease(0, .14f, back)),
            .12f * HairStrip.Chance(number, 44), HairSheet.Lock(number), hair.Headwear);
    }

    /// <summary>Short fine hairs grow before the others, and lie on them: no hairline is an edge.</summary>
    private static PartGrid? AtTheEdge(Scalp scalp, Hair hair, int number, Vector3 end)
    {
        var (side, ahead) = MathF.SinCos(float.DegreesToRadians(105) * (2 * (number + .5f) / First - 1));
        var start = scalp.Reach(new Vector3(.12f * side, 1.800f, .12f * ahead), 0);
        while (start.Y > 1.640f && hair.Cover(start - .002f * Vector3.UnitY, .004f) > .5f)
        {
            start = scalp.Reach(start - .003f * Vector3.UnitY, 0);
        }
        if (hair.Clipped(start) > .08f || hair.UnderHat(start) == 1)
        {
            return null;
        }
        start.Y += .0035f * HairStrip.Chance(number, 11) - .0015f;
        var from = Vector3.Normalize(start - Scalp.Middle);
        float length = .24f + .08f * HairStrip.Chance(number, 12), astray = .05f * HairStrip.Chance(number, 13);
        // In front they go below the locks that fall aside.
        var isBelow = hair.FallsAside && ahead > .55f;
        var aim = isBelow ? new Vector3(start.X > Hair.PartingAt ? .8f : -.8f, .55f, .1f) : end;
        var line = new (Vector3, Vector3)[5];
        for (var row = 0; row < line.Length; row++)
        {
            var share = 1 - (float)row / (line.Length - 1); // painted locks end one by one, as these begin
            var outwards = Vector3.Normalize(Vector3.Lerp(from, aim, length * share) + new Vector3(astray * share, 0, 0));
            line[row] = (scalp.Reach(Scalp.Middle + .11f * outwards, .0003f + (isBelow ? .0008f : .0042f) * share), outwards);
        }
        return HairStrip.OnHead(line, .0042f, .1f * HairStrip.Chance(number, 14), HairSheet.Tuft(number), hair.Headwear);
    }

    private static IEnumerable<PartGrid> Tail(Headwear headwear)
    {
        var (middle, radii) = LongHairLoft.Middle(HairStyle.Ponytail, headwear);
        const int count = 44;
        for (var number = 0; number < count; number++)
        {
            // Every third one fills the inside, down to the tips; of the others some have come loose.
            float inside = number % 3 == 0 ? .55f : 1 + .10f * HairStrip.Chance(number, 1),
                end = number % 3 == 0 ? 1 : .84f + .14f * HairStrip.Chance(number, 2);
            var astray = number % 6 == 1 ? .020f + .008f * HairStrip.Chance(number, 5) : 0;
            var line = new (Vector3, Vector3)[Rows];
            for (var row = 0; row < Rows; row++)
            {
                var share = end * row / (Rows - 1) * (middle.Length - 1);
                var (place, behind, radius) = At(middle, radii, share);
                var (aside, back) = MathF.SinCos(number * MathF.Tau / count + .25f * MathF.Sin(share * .8f + number));
                var outwards = Vector3.UnitX * aside + behind * back;
                line[row] =
                    (place + outwards * (inside * radius + astray * row * row / (Rows * Rows) + .004f * MathF.Sin(share * 1.1f + 2.4f * number) * row / Rows),
                        outwards);
            }
            yield return HairStrip.Along(line, astray > 0 ? .0036f : .0074f, .25f * HairStrip.Chance(number, 3), HairSheet.Lock(number));
        }
    }

    /// <summary>A place on the middle line, the way across it that is not to the side, and how thick the hair is there.</summary>
    private static (Vector3 Place, Vector3 Behind, float Radius) At(Vector3[] middle, float[] radii, float share)
    {
        var ring = Math.Min((int)share, middle.Length - 2);
        var way = Vector3.Normalize(middle[Math.Min(ring + 2, middle.Length - 1)] - middle[Math.Max(ring - 1, 0)]);
        return (Vector3.Lerp(middle[ring], middle[ring + 1], share - ring),
            Vector3.Cross(way, Vector3.UnitX), Curve.Mix(radii[ring], radii[ring + 1], share - ring));
    }

    /// <summary>Three strands of several locks each go over one another in turn, and come apart below the band.</summary>
    private static IEnumerable<PartGrid> Braided(Headwear headwear)
    {
        var (middle, radii) = LongHairLoft.Middle(HairStyle.Plait, headwear);
        const int locks = 8, rows = 112;
        for (var number = 0; number < 3 * locks; number++)
        {
            var (aside, back) = MathF.SinCos(number / 3 * MathF.Tau / locks);
            var line = new (Vector3, Vector3)[rows];
            for (var row = 0; row < rows; row++)
            {
                float share = (float)row / (rows - 1) * (middle.Length - 1), turn = MathF.Tau * (1.35f * share + number % 3 / 3f);
                var (place, behind, radius) = At(middle, radii, share);
                var strand = (Vector3.UnitX * MathF.Sin(turn) + behind * (.5f * MathF.Sin(2 * turn))) * (.72f * radius);
                var outwards = Vector3.UnitX * aside + behind * back;
                line[row] = (place + strand + outwards * (.50f * radius), Vector3.Normalize(outwards + strand / radius));
            }
            yield return HairStrip.Along(line, .0050f, 0, HairSheet.Lock(number));
        }
    }

    /// <summary>Each lock winds round the knot from the head to its far end.</summary>
    private static IEnumerable<PartGrid> Knot(Headwear headwear)
    {
        var (middle, _) = LongHairLoft.Middle(HairStyle.Bun, headwear);
        var (centre, radius, away) = (middle[1], .031f, Vector3.Normalize(middle[^1] - middle[0]));
        var upwards = Vector3.Cross(Vector3.UnitX, away);
        const int count = 34;
        for (var number = 0; number < count; number++)
        {
            float start = number * MathF.Tau / count, inner = number % 2 == 0 ? 1 : .94f;
            var line = new (Vector3, Vector3)[Rows];
            for (var row = 0; row < Rows; row++)
            {
                var share = (float)row / (Rows - 1);
                var (side, up) = MathF.SinCos(start + 2.6f * share);
                var (level, behind) = MathF.SinCos(Curve.Mix(2.1f, .12f, share));
                var outwards = side * level * Vector3.UnitX + up * level * upwards + behind * away;
                line[row] = (centre + outwards * (radius * inner), outwards);
            }
            yield return HairStrip.Along(line, .0075f, .25f, HairSheet.Lock(number));
        }
    }
}
