namespace Game;

/// <summary>The trees and bushes between the stands, leaf by leaf.</summary>
internal sealed partial class EdgePaint
{
    /// <summary>Leaves finer than a brush paints them: they break up the edges and the sides of what is green.</summary>
    private static byte[] WithLeaves(ReadOnlySpan<byte> painted)
    {
        // One tile of leaves does for all: it goes into the width without a rest.
        const int tile = 192, leaf = 3;
        const float reach = 13;
        var leaves = new Vector2[tile * tile];
        for (var i = 0; i < leaves.Length; i++)
        {
            var (x, y) = (i % tile / (float)leaf, i / tile / (float)leaf);
            leaves[i] = new(Noise.At(x, y, tile / leaf, 93), Noise.At(x, y, tile / leaf, 94));
        }
        var texels = painted.ToArray();
        for (var i = 0; i < texels.Length; i += 4)
        {
            if (painted[i + 1] <= Math.Max(painted[i], painted[i + 2]) + 2)
            {
                continue;
            }
            var (x, y) = (i / 4 % KeptWidth, i / 4 / KeptWidth);
            var (aside, up) = (leaves[y % tile * tile + x % tile].X, leaves[y % tile * tile + x % tile].Y);
            var (first, last) = y < Upper * Kept ? (0, (int)(Upper * Kept) - 1) : ((int)(Upper * Kept), KeptHeight - 1);
            var from = (Math.Clamp(y + (int)((up - .5f) * reach), first, last) * KeptWidth + (x + (int)((aside - .5f) * reach) + KeptWidth) % KeptWidth) * 4;
            var light = .62f + .42f * up + .34f * aside;
            for (var part = 0; part < 3; part++)
            {
                texels[i + part] = (byte)MathF.Min(painted[from + 3], painted[from + part] * light);
            }
            texels[i + 3] = painted[from + 3];
        }
        return texels;
    }

    private void Trees(int count, Vector3 leaf, float least, float most)
    {
        for (var tree = 0; tree < count; tree++)
        {
            var (x, tall, tint) = ((tree + Draw(.15f, .85f)) * Width / count, Draw(least, most) * Metre, leaf * Draw(.84f, 1.12f));
            // Broad oaks, round limes and slender birches with pale bark.
            var (spread, rise, hue, bark) = Draw(0, 1) switch
            {
                < .40f => (1.00f, .10f, new Vector3(.84f, .86f, .80f), new Vector3(.27f, .23f, .18f)),
                < .78f => (.80f, .30f, new(.96f, .98f, 1), new(.30f, .26f, .21f)),
                _ => (.50f, .55f, new(1.10f, 1.02f, .90f), new(.50f, .49f, .45f)),
            };
            var boughs = new List<Bough>();
            Grow(boughs, Vector3.Zero, Vector3.Normalize(new(Draw(-.1f, .1f), 1, 0)), .25f, .034f, 4, spread, rise);
            Leaf(x, tall * .91f / boughs.Max(static bough => bough.To.Y), tint * hue, bark, boughs);
        }
    }

    /// <summary>A bough and all that grow out of it, for a tree that is about 1 high; z is towards who looks at it.</summary>
    private void Grow(List<Bough> boughs, Vector3 from, Vector3 way, float length, float thick, int forks, float spread, float rise)
    {
        boughs.Add(new(from, from + way * length, thick, forks));
        for (var fork = forks == 4 ? -1 : 0; fork < 3 && forks > 0; fork++)
        {
            var (sin, cos) = MathF.SinCos((fork + Draw(-.3f, .3f)) * MathF.Tau / (forks == 4 ? 4 : 3) + forks);
            var next = Vector3.Normalize(way + new Vector3(cos, rise * .6f, sin) * spread * Draw(.6f, 1.15f));
            next.Y = MathF.Max(next.Y, -.12f);
            Grow(boughs, from + way * length * Draw(.72f, 1), next, length * (forks == 4 ? .80f : .70f) * Draw(.8f, 1.15f), thick * .50f, forks - 1, spread, rise);
        }
    }

    /// <summary>Hangs clumps of leaves on the ends of boughs. Those that others hide from the sun are dark and cool.</summary>
    private void Leaf(float x, float scale, Vector3 tint, Vector3 bark, List<Bough> boughs)
    {
        const float size = .068f;
        var sun = Vector3.Normalize(new(-.50f, .76f, .42f));
        var clumps = boughs.Where(static bough => bough.Forks < 3).Select(static bough => bough.To - new Vector3(0, bough.Forks * .035f, 0)).ToArray();
        var leaves = new List<(Vector3 Place, float Light)>();
        foreach (var clump in clumps)
        {
            var shade = 0f;
            foreach (var other in clumps)
            {
                var (off, above) = (other - clump, Vector3.Dot(other - clump, sun));
                shade += above > size * .4f ? MathF.Exp((above * above - off.LengthSquared()) / (size * size * 1.1f)) : 0;
            }
            var light = 1.15f * MathF.Exp(-.50f * shade);
            for (var leaf = 0; leaf < 30; leaf++)
            {
                var off = new Vector3(Draw(-1, 1) + Draw(-1, 1), (Draw(-1, 1) + Draw(-1, 1)) * .68f, Draw(-1, 1) + Draw(-1, 1)) * .62f;
                leaves.Add((clump + off * size, light * Math.Clamp(.62f + .55f * Vector3.Dot(off, sun), .1f, 1.25f) + Draw(-.09f, .09f)));
            }
        }
        var parts = boughs.Where(static bough => bough.Forks > 0).Select(bough => (Depth: (bough.From.Z + bough.To.Z) / 2, Paint: (Action)(() => Wood(bough))))
            .Concat(leaves.Select(leaf => (Depth: leaf.Place.Z, Paint: (Action)(() => Green(leaf.Place, leaf.Light)))));
        foreach (var (_, paint) in parts.OrderBy(static part => part.Depth))
        {
            paint();
        }

        void Wood(Bough bough)
        {
            var (thick, thin) = (bough.Thick * scale, bough.Thick * scale * .7f);
            Limb(x + bough.From.X * scale, Upper + 4 - bough.From.Y * scale, x + bough.To.X * scale, Upper + 4 - bough.To.Y * scale, thick, thin, bark * .55f);
            Limb(x + bough.From.X * scale - thick * .22f, Upper + 4 - bough.From.Y * scale, x + bough.To.X * scale - thin * .22f, Upper + 4 - bough.To.Y * scale, thick * .5f, thin * .5f, bark);
        }

        void Green(Vector3 place, float light) => Dab(
            x + place.X * scale, Upper - place.Y * scale, scale * Draw(.0045f, .0105f),
            tint * Vector3.Lerp(new(.30f, .37f, .46f), new(1.34f, 1.26f, 1.02f), MathF.Max(0, light)), Draw(.55f, .95f));
    }

    private void Firs(int count, Vector3 colour, float least, float most)
    {
        for (var fir = 0; fir < count; fir++)
        {
            var (x, tall, tint) = ((fir + Draw(.1f, .9f)) * Width / count, Draw(least, most) * Metre, colour * Draw(.82f, 1.16f));
            Limb(x, Upper + 4, x, Upper - tall * .9f, tall * .020f, tall * .004f, new(.28f, .21f, .16f));
            const int rows = 17;
            for (var row = 0; row < rows; row++)
            {
                var up = .12f + .88f * row / rows;
                var half = tall * .19f * MathF.Pow(1.03f - up, .80f) * Draw(.82f, 1.15f);
                for (var twig = 0; twig < 16; twig++)
                {
                    // Twigs hang outwards; those on the left are lit.
                    var aside = twig / 7.5f - 1;
                    var light = .72f - .34f * aside + Draw(-.12f, .12f) + .16f * up;
                    Limb(x + aside * half * .15f, Upper - tall * (up + .045f), x + aside * half, Upper - tall * (up - .035f * (1 - aside * aside) - .012f), tall * .017f, tall * .004f, tint * light);
                }
            }
        }
    }

    /// <summary>Bushes without a gap.</summary>
    private void Thicket(Vector3 leaf, float least, float most)
    {
        var seed = draws++;
        for (var column = 0; column < Width; column += 4)
        {
            Sheet(column, Upper - Top(column) * .9f, 5, Top(column), leaf * .62f);
        }
        for (var dab = 0; dab < 5200; dab++)
        {
            var (x, up) = (Draw(0, Width), MathF.Sqrt(Draw(0, 1)));
            var light = .50f + .42f * up * up + .5f * (Noise.At(x / Width * 36, up * 3, 36, seed) - .5f) + Draw(-.08f, .08f);
            Dab(x, Upper - up * Top(x), Draw(3, 8.5f), leaf * light * 1.2f, .8f);
        }

        float Top(float x) => float.Lerp(least, most, Noise.Layers(x / Width * 9, seed * .37f, 9, 4, 61)) * Metre;
    }

    /// <param name="Forks">How often it still forks towards the leaves.</param>
    private readonly record struct Bough(Vector3 From, Vector3 To, float Thick, int Forks);
}
