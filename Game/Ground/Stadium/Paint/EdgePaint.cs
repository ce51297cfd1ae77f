/*
 * Draws a seamless strip in code, with trees, houses or halls above a fence, and hands its pixels
 * to a texture. The texture's callback builds one painter, scales its canvas, runs Rear and then
 * Fence under separate clips, and copies the pixels out. Both build their shapes from Sheet, Dab,
 * Limb and Corners, which colour the shared paint through Mix and draw through Wrapped, so that
 * what crosses one side edge comes in again at the other. Chance comes from Draw, whose running
 * counter makes the picture depend on the order of calls. No background is painted, so gaps stay
 * transparent.
 */
using SkiaSharp;

namespace Game;

/// <summary>
/// What closes the ring between stands, fine enough for a long lens: above a row of trees or houses, 40 m long and 15 m high,
/// below it a fence, a hedge or a wall of 3.5 m. Both go on at their left end where they stop at the right one.
/// </summary>
internal sealed class EdgePaint : IDisposable
{
    /// <summary>Metres that the picture shows.</summary>
    public const float Long = 40, Tall = 15, FenceTall = 3.5f;

    /// <summary>Share of the picture's height where the fence begins.</summary>
    public const float FenceTop = Upper / (float)Height;

    /// <summary>
    /// Pixels for a metre before scaling, tied to the sizes around it: 2048 / 40 = 51.2, and 15 m *
    /// 51.2 = 768, which is Upper. Change one of them and the others must follow.
    /// </summary>
    private const float Metre = 51.2f;

    /// <summary>Painted at this size and kept at three quarters of it.</summary>
    private const int Width = 2048, Upper = 768, Height = 948;
    /// <summary>
    /// With this share the edges stay on whole pixels: 2048 becomes 1536, 948 becomes 711, and the
    /// border at 768 falls on 576. A share that broke this would blur the border and the side seam.
    /// </summary>
    private const float Kept = .75f;
    private const int KeptWidth = (int)(Width * Kept), KeptHeight = (int)(Height * Kept);

    private readonly SKSurface surface = SKSurface.Create(new SKImageInfo(KeptWidth, KeptHeight, SKColorType.Rgba8888, SKAlphaType.Premul));
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Country country;
    private readonly bool isNight;
    private int draws;

    private EdgePaint(Country country, bool isNight) => (this.country, this.isNight) = (country, isNight);

    /// <summary>
    /// The painter lives within one run of the callback, so its surface is freed as soon as the
    /// bytes are copied.
    /// </summary>
    public static Texture Texture(Country country, bool isNight) => new(KeptWidth, KeptHeight, () =>
    {
        using var edge = new EdgePaint(country, isNight);
        // Set before anything is drawn, so that all code below can reckon in the full size of 2048
        // by 948.
        edge.surface.Canvas.Scale(Kept);
        edge.Rear();
        edge.surface.Canvas.Save();
        edge.surface.Canvas.ClipRect(new SKRect(0, Upper, Width, Height));
        edge.Fence();
        edge.surface.Canvas.Restore();
        using var pixels = edge.surface.PeekPixels();
        // The span looks into the surface's own memory, so it has to be copied before the surface
        // is disposed of at the end of the callback.
        return pixels.GetPixelSpan().ToArray();
    })
    { Repeats = true };

    public void Dispose()
    {
        paint.Dispose();
        surface.Dispose();
    }

    /// <summary>
    /// The counter takes the place of a random generator: the same country and the same order of
    /// calls give the same picture. One more call, or two swapped, changes what is drawn after it.
    /// </summary>
    private float Draw(float from, float to) => float.Lerp(from, to, Noise.Random(draws++, (int)country, 92));

    private void Rear()
    {
        surface.Canvas.Save();
        // Trunks and bushes reach a little below the ground line so that no gap shows at their
        // feet; the clip keeps those ends out of the fence's part.
        surface.Canvas.ClipRect(new SKRect(0, 0, Width, Upper));
        var leaf = country switch
        {
            Country.Marsh => new Vector3(.44f, .50f, .25f),
            Country.Forest => new(.24f, .37f, .19f),
            Country.Castle => new(.42f, .46f, .20f),
            Country.Works => new(.38f, .43f, .22f),
            _ => new(.33f, .46f, .20f),
        };
        // Later calls cover earlier ones, so each case goes from the farthest row to the nearest,
        // mostly with darker leaves behind.
        switch (country)
        {
            case Country.Harbour:
                Houses([new(.90f, .88f, .83f), new(.82f, .60f, .46f), new(.56f, .70f, .76f), new(.86f, .76f, .54f)], new(.56f, .32f, .25f), 6.5f, 9.5f, 5.4f, 8.2f);
                Thicket(leaf * .62f, 1.2f, 2.2f);
                Trees(2, leaf, 6.5f, 8.5f);
                break;
            case Country.Works:
                Sheds();
                Thicket(leaf * .55f, 1.0f, 2.4f);
                Trees(3, leaf, 7, 10);
                break;
            case Country.Castle:
                Houses([new(.82f, .76f, .64f), new(.86f, .80f, .70f), new(.74f, .58f, .46f)], new(.54f, .30f, .23f), 5, 8, 5.5f, 8.5f);
                Thicket(leaf * .58f, 1.4f, 2.8f);
                Trees(4, leaf, 8, 11.5f);
                break;
            case Country.Forest:
                Thicket(leaf * .36f, 5, 7);
                Firs(24, new(.15f, .26f, .17f), 9, 13.5f);
                Thicket(leaf * .5f, 2, 3.4f);
                Firs(12, new(.20f, .34f, .21f), 9, 14);
                break;
            case Country.Mountains:
                Thicket(leaf * .34f, 3, 5);
                Firs(18, new(.17f, .28f, .21f), 8, 13);
                Houses([new(.47f, .33f, .23f), new(.56f, .40f, .27f)], new(.33f, .34f, .38f), 7, 9, 4, 5, 3);
                Firs(7, new(.22f, .35f, .25f), 7, 12);
                Thicket(leaf * .55f, .8f, 1.8f);
                break;
            default:
                // A dark line of bushes, and the row of trees before it.
                Trees(9, leaf * .60f, 8, 11);
                Thicket(leaf * .40f, 3.4f, 5.2f);
                Trees(7, leaf, 10.5f, 14);
                Thicket(leaf * .70f, .9f, 1.8f);
                break;
        }
        surface.Canvas.Restore();
    }

    private void Fence()
    {
        const float foot = Height;
        switch (country)
        {
            case Country.Works or Country.Castle:
                // A wall of bricks or stones with a coping.
                var (stone, top, high, wide) = country == Country.Works ? (new Vector3(.56f, .33f, .26f), 2.7f, .16f, .46f) : (new Vector3(.72f, .66f, .55f), 2.3f, .30f, .62f);
                Sheet(0, foot - top * Metre, Width, top * Metre, stone * .66f);
                // Rows count down from the top. Bricks give 17 rows, as 16 * .16 = 2.56 is still
                // below 2.7; the last one runs past the foot, where the picture ends.
                for (var row = 0; row * high < top; row++)
                {
                    // Odd rows start half a piece further right, and the last piece fills the gap
                    // by wrapping: brick 86 spans 39.79 to 40.25 m and so covers the first .25 m,
                    // where .23 m was open.
                    for (var piece = 0; piece <= Long / wide; piece++)
                    {
                        // Two pixels less each way let the dark sheet behind show as joints. The
                        // last factor darkens the wall towards its foot.
                        Sheet((piece + row % 2 * .5f) * wide * Metre, foot - (top - row * high) * Metre, wide * Metre - 2, high * Metre - 2, stone * Draw(.82f, 1.08f) * (1 - .07f * row * high));
                    }
                }
                Sheet(0, foot - top * Metre - 7, Width, 10, stone * 1.25f);
                break;
            case Country.Harbour or Country.Mountains:
                // Boards upright, painted white or left brown.
                var wood = country == Country.Harbour ? new Vector3(.86f, .88f, .88f) : new Vector3(.50f, .37f, .26f);
                Sheet(0, foot - 2.0f * Metre, Width, 2.0f * Metre, wood * .50f);
                for (var board = 0; board < 200; board++)
                {
                    // Boards differ by up to 5 cm in height, and all rise above the dark sheet of
                    // 2.0 m that shows through the gaps between them.
                    var tall = (2.2f + Draw(0, .05f)) * Metre;
                    Sheet(board * Width / 200f, foot - tall, Width / 200f - 1.6f, tall, wood * Draw(.86f, 1.02f));
                }
                Sheet(0, foot - 1.9f * Metre, Width, 6, wood * 1.1f);
                break;
            default:
                // A clipped hedge behind a rail.
                var leaf = country == Country.Forest ? new Vector3(.20f, .32f, .16f) : country == Country.Marsh ? new Vector3(.40f, .46f, .22f) : new Vector3(.28f, .41f, .17f);
                Sheet(0, foot - 2.15f * Metre, Width, 2.2f * Metre, leaf * .50f);
                for (var dab = 0; dab < 9000; dab++)
                {
                    // The root crowds the dabs towards the top: half of them lie above 1.59 m, and
                    // about 17 in 100 above 2.05 m, where they get the extra light of a sunlit
                    // edge.
                    var up = MathF.Sqrt(Draw(0, 1)) * 2.25f;
                    Dab(Draw(0, Width), foot - up * Metre, Draw(2.2f, 5.5f), leaf * (.52f + .30f * up / 2.25f + (up > 2.05f ? .24f : 0) + Draw(-.10f, .12f)));
                }
                break;
        }
    }

    /// <summary>
    /// Heights are in metres. Leaves can reach about 1.04 times the height drawn, so 14 m comes to
    /// some 14.5 m and still fits under the 15 m of the picture.
    /// </summary>
    private void Trees(int count, Vector3 leaf, float least, float most)
    {
        for (var tree = 0; tree < count; tree++)
        {
            // One tree to each equal slot of the width, somewhere in its middle 70 %, which keeps
            // the row uneven without bare stretches or heaps.
            var (x, tall, tint) = ((tree + Draw(.15f, .85f)) * Width / count, Draw(least, most) * Metre, leaf * Draw(.86f, 1.14f));
            var (bark, lean) = (new Vector3(.33f, .26f, .19f), Draw(-.04f, .04f) * tall);
            var fork = Upper - tall * Draw(.30f, .38f);
            Limb(x, Upper + 4, x + lean, fork, tall * .040f, tall * .026f, bark);
            for (var limb = 0; limb < 4; limb++)
            {
                Limb(x + lean, fork + tall * .02f, x + lean + (limb - 1.5f) * tall * .12f, fork - tall * Draw(.14f, .24f), tall * .018f, tall * .006f, bark * .85f);
            }
            // Clumps of leaves, from the shaded ones behind to the lit ones at the upper left.
            var clumps = Enumerable.Range(0, 19).Select(_ =>
            {
                var (sin, cos) = MathF.SinCos(Draw(0, MathF.Tau));
                // The root spreads the clumps evenly over the disc; without it they would gather
                // in the middle.
                var far = MathF.Sqrt(Draw(0, 1));
                return (Right: cos * far * .25f, Up: sin * far * .25f, Size: Draw(.075f, .125f));
            }).OrderBy(static clump => clump.Up - clump.Right * .7f).ToArray();
            foreach (var (right, up, size) in clumps)
            {
                // Runs from .58 at the lower right to about 1.17 at the upper left, the same
                // direction as the sorting, so that bright clumps lie over dark ones.
                var light = .58f + .95f * Math.Clamp(.36f + up - right * .8f, 0, .62f);
                var (middle, height) = (x + lean + right * tall, Upper - tall * (.66f + up));
                Dab(middle, height, size * tall * .92f, tint * light * .74f, .86f);
                for (var dab = 0; dab < 85; dab++)
                {
                    var (sin, cos) = MathF.SinCos(Draw(0, MathF.Tau));
                    // From .35 to 1.1 of the clump's size: the dark oval stays visible in the
                    // middle, and some leaves stick out to break its outline. A positive sine
                    // points down, hence less light there.
                    var far = MathF.Sqrt(Draw(.12f, 1.2f)) * size * tall;
                    Dab(middle + cos * far, height + sin * far * .84f, tall * Draw(.006f, .016f), tint * (light * (.86f - .26f * sin - .12f * cos) + Draw(-.07f, .07f)), .75f);
                }
            }
        }
    }

    /// <summary>
    /// Rows go from the bottom up, so higher branches overlap the lower ones.
    /// </summary>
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
                // The crown narrows towards the top. The last row has up = .948, so 1.03 leaves
                // .082 there and the power never gets a negative base.
                var half = tall * .19f * MathF.Pow(1.03f - up, .80f) * Draw(.82f, 1.15f);
                for (var twig = 0; twig < 16; twig++)
                {
                    // Twigs hang outwards; those on the left are lit.
                    var aside = twig / 7.5f - 1;
                    var light = .72f - .34f * aside + Draw(-.12f, .12f) + .16f * up;
                    // A twig's outer end is lower than its inner one, and the square term lets the
                    // middle twigs hang lowest, which rounds the lower edge of a row.
                    Limb(x + aside * half * .15f, Upper - tall * (up + .045f), x + aside * half, Upper - tall * (up - .035f * (1 - aside * aside) - .012f), tall * .017f, tall * .004f, tint * light);
                }
            }
        }
    }

    /// <summary>Bushes without a gap.</summary>
    private void Thicket(Vector3 leaf, float least, float most)
    {
        // Takes one number from the counter as this thicket's own seed, so that two thickets in
        // one picture get different outlines.
        var seed = draws++;
        for (var column = 0; column < Width; column += 4)
        {
            // Strips are 5 wide at steps of 4, so no slit opens between them. A tenth of the
            // height goes below the ground line and is clipped.
            Sheet(column, Upper - Top(column) * .9f, 5, Top(column), leaf * .62f);
        }
        for (var dab = 0; dab < 5200; dab++)
        {
            var (x, up) = (Draw(0, Width), MathF.Sqrt(Draw(0, 1)));
            var light = .50f + .42f * up * up + .5f * (Noise.At(x / Width * 36, up * 3, 36, seed) - .5f) + Draw(-.08f, .08f);
            Dab(x, Upper - up * Top(x), Draw(3, 8.5f), leaf * light * 1.2f, .8f);
        }

        // Height of the bushes in pixels at a place. Nine units of noise span the width and the
        // noise repeats after nine, so the outline meets itself at the seam.
        float Top(float x) => float.Lerp(least, most, Noise.Layers(x / Width * 9, seed * .37f, 9, 4, 61)) * Metre;
    }

    /// <summary>
    /// Lengths and heights are in metres. A count of 0 fills the whole width wall to wall; any
    /// other sets at most that many houses with gaps of 5 to 8 m.
    /// </summary>
    private void Houses(Vector3[] walls, Vector3 tiles, float narrow, float wide, float low, float high, int count = 0)
    {
        var x = 0f;
        for (var house = 0; x < Width && (count == 0 || house < count); house++)
        {
            var (length, tall, wall, roof) = (Draw(narrow, wide) * Metre, Draw(low, high) * Metre, walls[house % walls.Length] * Draw(.92f, 1.04f), Draw(1.9f, 2.9f) * Metre);
            // Stretches or shortens the last house to end exactly at the edge, so no sliver is
            // left. At x = 1600 a drawn length of 400 gives 2200, beyond 2048, and becomes 448.
            length = count == 0 && x + length * 1.5f > Width ? Width - x : length;
            var top = Upper - tall;
            Sheet(x, top, length, tall, wall);
            Sheet(x + length - Metre * .22f, top, Metre * .22f, tall, wall * .70f);
            Sheet(x, Upper - 1.1f * Metre, length, 1.1f * Metre, wall * .72f);
            var tile = tiles * Draw(.86f, 1.14f);
            var chimney = x + length * Draw(.25f, .7f);
            // Painted before the roof, whose tiles then hide its foot.
            Sheet(chimney, top - roof - .75f * Metre, .55f * Metre, 1.3f * Metre, new(.55f, .36f, .29f));
            Sheet(chimney + .36f * Metre, top - roof - .75f * Metre, .19f * Metre, 1.3f * Metre, new(.36f, .23f, .19f));
            Sheet(chimney - 4, top - roof - .80f * Metre, .55f * Metre + 8, 6, new(.40f, .36f, .33f));
            for (var row = 0; row < 12; row++)
            {
                // Courses of tiles, paler towards the ridge.
                var (from, to) = (row / 12f, (row + 1) / 12f);
                // Each course is a trapezium narrower than the one below and overlaps it by 2
                // pixels, which hides the joint.
                Corners(tile * (.80f + .28f * from + (row % 2 == 0 ? .03f : 0)), new(x - 9 + from * 34, top + 6 - from * roof), new(x + length + 9 - from * 34, top + 6 - from * roof), new(x + length + 9 - to * 34, top + 4 - to * roof), new(x - 9 + to * 34, top + 4 - to * roof));
            }
            Sheet(x - 9, top + 4, length + 18, 8, wall * .42f);
            // A front 7 m long and 5.4 m high gets 3 columns and 2 rows; the minimum keeps small
            // houses from having no window and the divisions below from a zero.
            var (columns, rows) = (Math.Max(2, (int)(length / Metre / 2)), Math.Max(1, (int)(tall / Metre / 2.6f)));
            for (var window = 0; window < columns * rows; window++)
            {
                var (left, up) = (x + (window % columns + .5f) * length / columns - .5f * Metre, top + (window / columns + .22f) * tall / rows);
                var isLit = isNight && Draw(0, 1) < .5f;
                Sheet(left - 5, up - 5, Metre + 10, 1.45f * Metre + 10, wall * 1.16f);
                Sheet(left, up, Metre, 1.45f * Metre, isLit ? new(1, .82f, .50f) : new(.25f, .31f, .37f));
                Sheet(left + Metre / 2 - 2, up, 4, 1.45f * Metre, wall * 1.1f);
                Sheet(left, up + .6f * Metre, Metre, 4, wall * 1.1f);
                Sheet(left - 8, up + 1.45f * Metre + 4, Metre + 16, 6, wall * .6f);
            }
            x += length + (count == 0 ? 0 : Draw(5, 8) * Metre);
        }
    }

    /// <summary>Halls of a works with saw-toothed roofs and high windows.</summary>
    private void Sheds()
    {
        const int teeth = 6;
        const float length = Width / (float)teeth;
        for (var tooth = 0; tooth < teeth; tooth++)
        {
            // Halving the number first changes the brick's tint after every two teeth, so pairs
            // look like one hall.
            var (x, top, brick) = (tooth * length, Upper - 6.6f * Metre, new Vector3(.58f, .35f, .27f) * (tooth / 2 % 2 == 0 ? 1 : .88f));
            Corners(new(.42f, .44f, .47f), new(x, top), new(x + length, top - 2.5f * Metre), new(x + length, top));
            Corners(brick * .9f, new(x + 14, top + 2), new(x + length, top - 2.2f * Metre), new(x + length, top + 2));
            Sheet(x, top, length, 6.6f * Metre, brick);
            for (var course = 0; course < 40; course++)
            {
                Sheet(x, top + course * 8.4f, length, 1.5f, brick * .84f);
            }
            Sheet(x, top, .5f * Metre, 6.6f * Metre, brick * 1.14f);
            Sheet(x + .5f * Metre, top, 5, 6.6f * Metre, brick * .6f);
            for (var window = 0; window < 2; window++)
            {
                var left = x + (1.15f + window * 2.7f) * Metre;
                Sheet(left - 4, top + .9f * Metre, 2 * Metre + 8, 2.6f * Metre, brick * .62f);
                for (var pane = 0; pane < 12; pane++)
                {
                    var isLit = isNight && Draw(0, 1) < .5f;
                    // Four panes across and three down; the 3 pixels left out let the dark frame
                    // behind show as bars.
                    Sheet(left + pane % 4 * .5f * Metre, top + (1 + pane / 4 * .8f) * Metre, .5f * Metre - 3, .8f * Metre - 3, isLit ? new(1, .78f, .44f) : new Vector3(.36f, .43f, .47f) * Draw(.75f, 1.15f));
                }
            }
        }
    }

    private void Limb(float x, float y, float toX, float toY, float thick, float thin, Vector3 colour)
    {
        // A right angle to the limb, half a unit long, so thick and thin are full widths at the
        // two ends. The ends must differ, as a zero vector cannot be normalized.
        var across = Vector2.Normalize(new Vector2(toY - y, x - toX)) / 2;
        Corners(colour, new(x + across.X * thick, y + across.Y * thick), new(toX + across.X * thin, toY + across.Y * thin), new(toX - across.X * thin, toY - across.Y * thin), new(x - across.X * thick, y - across.Y * thick));
    }

    /// <summary>
    /// The size is a radius, and flat is the share of it used for the height.
    /// </summary>
    private void Dab(float x, float y, float size, Vector3 colour, float flat = .8f)
    {
        paint.Color = Mix(colour);
        Wrapped(x - size, x + size, shift => surface.Canvas.DrawOval(x + shift, y, size, size * flat, paint));
    }

    private void Sheet(float x, float y, float wide, float tall, Vector3 colour)
    {
        paint.Color = Mix(colour);
        Wrapped(x, x + wide, shift => surface.Canvas.DrawRect(x + shift, y, wide, tall, paint));
    }

    private void Corners(Vector3 colour, params SKPoint[] corners)
    {
        paint.Color = Mix(colour);
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        Wrapped(path.Bounds.Left, path.Bounds.Right, shift =>
        {
            // A path has fixed coordinates, so the canvas moves instead, and is put back before
            // the next copy.
            surface.Canvas.Save();
            surface.Canvas.Translate(shift, 0);
            surface.Canvas.DrawPath(path, paint);
            surface.Canvas.Restore();
        });
    }

    /// <summary>
    /// Runs the drawing up to three times, so it must not call Draw itself, or the copies would
    /// differ. A dab at 2045 with radius 5 reaches 2050 and is drawn again at -3.
    /// </summary>
    private static void Wrapped(float left, float right, Action<float> draw)
    {
        draw(0);
        if (right > Width)
        {
            draw(-Width);
        }
        if (left < 0)
        {
            draw(Width);
        }
    }

    private static SKColor Mix(Vector3 colour)
    {
        // Lit tints go above 1, such as .90 * 1.04 * 1.16 = 1.09 around windows, and would not fit
        // a byte without the clamp.
        var bytes = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255;
        return new SKColor((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z);
    }
}
