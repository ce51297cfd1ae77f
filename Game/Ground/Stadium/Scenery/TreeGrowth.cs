namespace Game;

/// <summary>Grows trees, 1 high and with their foot at 0, for those who paint them; z is towards who looks at them.</summary>
internal static class TreeGrowth
{
    /// <summary>Half the size of a clump of leaves.</summary>
    private const float Clump = .065f;

    private static readonly Vector3 sun = Vector3.Normalize(new(-.50f, .76f, .42f));

    /// <summary>A tree's boughs and leaves, the farthest first. A leaf ends where it begins.</summary>
    /// <param name="draw">Chance, between two limits.</param>
    /// <param name="leaves">In a clump.</param>
    /// <param name="size">Of a leaf.</param>
    public static IEnumerable<Part> Grow(Func<float, float, float> draw, Vector3 leaf, int leaves, float size)
    {
        // Broad oaks, round limes and slender birches with pale bark.
        var (spread, rise, hue, bark) = draw(0, 1) switch
        {
            < .40f => (1.00f, .10f, new Vector3(.84f, .86f, .80f), new Vector3(.27f, .23f, .18f)),
            < .78f => (.80f, .30f, new(.96f, .98f, 1), new(.30f, .26f, .21f)),
            _ => (.50f, .55f, new(1.10f, 1.02f, .90f), new(.50f, .49f, .45f)),
        };
        var boughs = new List<Bough>();
        Fork(Vector3.Zero, Vector3.Normalize(new(draw(-.1f, .1f), 1, 0)), .25f, .034f, 4);
        var scale = .91f / boughs.Max(static bough => bough.To.Y);
        return boughs.Where(static bough => bough.Forks > 0).SelectMany(Wood).Concat(Leaves())
            .Select(part => new Part(part.From * scale, part.To * scale, part.Thick * scale, part.Colour)).OrderBy(static part => part.From.Z + part.To.Z);

        void Fork(Vector3 from, Vector3 way, float length, float thick, int forks)
        {
            boughs.Add(new(from, from + way * length, thick, forks));
            var count = forks == 4 ? 4 : forks > 0 ? 3 : 0;
            for (var fork = 0; fork < count; fork++)
            {
                var (sin, cos) = MathF.SinCos((fork + draw(-.3f, .3f)) * MathF.Tau / count + forks);
                var next = Vector3.Normalize(way + new Vector3(cos, rise * .6f, sin) * spread * draw(.6f, 1.15f));
                next.Y = MathF.Max(next.Y, -.12f);
                Fork(from + way * length * draw(.72f, 1), next, length * (forks == 4 ? .80f : .70f) * draw(.8f, 1.15f), thick * .50f, forks - 1);
            }
        }

        IEnumerable<Part> Wood(Bough bough)
        {
            var aside = new Vector3(bough.Thick * -.2f, 0, .001f);
            return [new(bough.From, bough.To, bough.Thick, bark * .55f), new(bough.From + aside, bough.To + aside, bough.Thick * .5f, bark)];
        }

        // Clumps that others hide from the sun are dark and cool.
        IEnumerable<Part> Leaves()
        {
            var clumps = boughs.Where(static bough => bough.Forks < 3).Select(static bough => bough.To - new Vector3(0, bough.Forks * .035f, 0)).ToArray();
            foreach (var clump in clumps)
            {
                var light = 1.15f * MathF.Exp(-.50f * clumps.Sum(other => Shade(other - clump)));
                for (var count = 0; count < leaves; count++)
                {
                    var off = new Vector3(draw(-1, 1) + draw(-1, 1), (draw(-1, 1) + draw(-1, 1)) * .68f, draw(-1, 1) + draw(-1, 1)) * .62f;
                    var lit = light * Math.Clamp(.62f + .55f * Vector3.Dot(off, sun), .1f, 1.25f) + draw(-.09f, .09f);
                    var place = clump + off * Clump;
                    yield return new(place, place, size * draw(.6f, 1.4f),
                        leaf * hue * Vector3.Lerp(new(.30f, .37f, .46f), new(1.27f, 1.27f, .98f), MathF.Max(0, lit)));
                }
            }
        }
    }

    private static float Shade(Vector3 off)
    {
        var above = Vector3.Dot(off, sun);
        return above > Clump * .4f ? MathF.Exp((above * above - off.LengthSquared()) / (Clump * Clump * 1.1f)) : 0;
    }

    public readonly record struct Part(Vector3 From, Vector3 To, float Thick, Vector3 Colour);

    /// <param name="Forks">How often it still forks towards the leaves.</param>
    private readonly record struct Bough(Vector3 From, Vector3 To, float Thick, int Forks);
}
