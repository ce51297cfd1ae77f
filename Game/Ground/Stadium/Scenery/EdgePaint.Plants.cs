using SkiaSharp;

namespace Game;

/// <summary>The trees and bushes between the stands, leaf by leaf.</summary>
internal sealed partial class EdgePaint
{
    private readonly SKPath[] twigs = [.. Enumerable.Range(0, 12).Select(GrowTwig)];

    /// <summary>Leaves finer than a brush paints them: they break up the edges and the sides of what is green.</summary>
    private byte[] WithLeaves(ReadOnlySpan<byte> painted)
    {
        // One tile of leaves does for all: it goes into the width without a rest.
        var (tile, leaf, reach) = kept > 1 ? (256, 4, 17f) : (192, 3, 13f);
        var (wide, high, upper) = ((int)(Width * kept), (int)(Height * kept), (int)(Upper * kept));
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
            var (x, y) = (i / 4 % wide, i / 4 / wide);
            var (aside, up) = (leaves[y % tile * tile + x % tile].X, leaves[y % tile * tile + x % tile].Y);
            var (first, last) = y < upper ? (0, upper - 1) : (upper, high - 1);
            var from = (Math.Clamp(y + (int)((up - .5f) * reach), first, last) * wide + (x + (int)((aside - .5f) * reach) + wide) % wide) * 4;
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
            foreach (var (from, to, thick, colour) in TreeGrowth.Grow(Draw, tint, leaves: 30, size: .0075f))
            {
                if (from == to)
                {
                    Twig(x + from.X * tall, Upper - from.Y * tall, thick * tall * 1.5f, colour);
                }
                else
                {
                    Limb(x + from.X * tall, Upper + 4 - from.Y * tall, x + to.X * tall, Upper + 4 - to.Y * tall, thick * tall, thick * tall * .7f, colour);
                }
            }
        }
    }

    /// <summary>A few leaves that hang together.</summary>
    private void Twig(float x, float y, float size, Vector3 colour)
    {
        paint.Color = Mix(colour);
        var twig = twigs[draws++ % twigs.Length];
        Wrapped(x - size, x + size, shift =>
        {
            surface.Canvas.Save();
            surface.Canvas.Translate(x + shift, y);
            surface.Canvas.Scale(size);
            surface.Canvas.DrawPath(twig, paint);
            surface.Canvas.Restore();
        });
    }

    /// <summary>Pointed leaves that turn all ways, on a circle of 1.</summary>
    private static SKPath GrowTwig(int number)
    {
        using var builder = new SKPathBuilder();
        for (var leaf = 0; leaf < 7; leaf++)
        {
            var (way, far) = (Noise.Random(number, leaf, 95) * MathF.Tau, .75f * MathF.Sqrt(Noise.Random(number, leaf, 96)));
            var middle = new Vector2(MathF.Cos(leaf * MathF.Tau / 7), MathF.Sin(leaf * MathF.Tau / 7)) * far;
            var (tip, side) = (new Vector2(MathF.Cos(way), MathF.Sin(way)) * .44f, new Vector2(-MathF.Sin(way), MathF.Cos(way)) * .24f);
            builder.AddPoly([At(middle - tip), At(middle - tip * .2f + side), At(middle + tip), At(middle - tip * .2f - side)], true);
        }
        return builder.Detach();

        static SKPoint At(Vector2 place) => new(place.X, place.Y);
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
                    Limb(x + aside * half * .15f, Upper - tall * (up + .045f), x + aside * half,
                        Upper - tall * (up - .035f * (1 - aside * aside) - .012f), tall * .017f, tall * .004f, tint * light);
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
}
