using SkiaSharp;

namespace Game;

/// <summary>
/// What closes the ring between stands, fine enough for a long lens: above a row of trees or houses, 40 m long and 15 m high,
/// below it a fence, a hedge or a wall of 3.5 m. Both go on at their left end where they stop at the right one.
/// </summary>
internal sealed partial class EdgePaint : IDisposable
{
    // Metres that the picture shows.
    public const float Long = 40;
    public const float Tall = 15;
    public const float FenceTall = 3.5f;

    /// <summary>Share of the picture's height where the fence begins.</summary>
    public const float FenceTop = Upper / (float)Height;

    // Pixels as it is painted.
    private const float Metre = 51.2f;
    private const int Width = 2048;
    private const int Upper = 768; // above the fence
    private const int Height = 948;

    // The share of that size at which it is kept.
    private const float UsualShare = .75f;
    private const float FinestShare = 2;

    /// <summary>At night the masts light even the darkest leaves a little.</summary>
    private static readonly Vector3 spill = new(.17f, .21f, .20f);

    private readonly SKSurface surface;
    private readonly SKPaint paint = new() { IsAntialias = true };
    private readonly Country country;
    private readonly bool isNight;
    private readonly float kept;
    private int draws;

    private EdgePaint(Country country, bool isNight, float kept)
    {
        (this.country, this.isNight, this.kept) = (country, isNight, kept);
        surface = SKSurface.Create(new SKImageInfo((int)(Width * kept), (int)(Height * kept), SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(kept);
    }

    /// <param name="isFine">For pictures that may cost what they like.</param>
    public static Texture Texture(Country country, bool isNight, bool isFine) => new((int)(Width * Share(isFine)), (int)(Height * Share(isFine)), () =>
    {
        using var edge = new EdgePaint(country, isNight, Share(isFine));
        edge.Rear();
        edge.surface.Canvas.Save();
        edge.surface.Canvas.ClipRect(new SKRect(0, Upper, Width, Height));
        edge.Fence();
        edge.surface.Canvas.Restore();
        using var pixels = edge.surface.PeekPixels();
        return edge.WithLeaves(pixels.GetPixelSpan());
    })
    { Repeats = true };

    private static float Share(bool isFine) => isFine ? FinestShare : UsualShare;

    public void Dispose()
    {
        foreach (var twig in twigs)
        {
            twig.Dispose();
        }
        paint.Dispose();
        surface.Dispose();
    }

    private float Draw(float from, float to) => float.Lerp(from, to, Noise.Random(draws++, (int)country, 92));

    private void Rear()
    {
        surface.Canvas.Save();
        surface.Canvas.ClipRect(new SKRect(0, 0, Width, Upper));
        var leaf = country switch
        {
            Country.Marsh => new Vector3(.44f, .50f, .25f),
            Country.Forest => new(.24f, .37f, .19f),
            Country.Castle => new(.42f, .46f, .20f),
            Country.Works => new(.38f, .43f, .22f),
            _ => new(.33f, .46f, .20f),
        };
        switch (country)
        {
            case Country.Harbour:
                Houses([new(.82f, .80f, .74f), new(.74f, .56f, .45f), new(.54f, .63f, .67f), new(.78f, .70f, .53f)],
                    new(.50f, .31f, .25f), 6.5f, 9.5f, 5.4f, 8.2f);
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
        switch (country)
        {
            case Country.Works:
                Wall(new(.56f, .33f, .26f), top: 2.7f, high: .16f, wide: .46f);
                break;
            case Country.Castle:
                Wall(new(.72f, .66f, .55f), top: 2.3f, high: .30f, wide: .62f);
                break;
            case Country.Harbour:
                Boards(new(.86f, .88f, .88f));
                break;
            case Country.Mountains:
                Boards(new(.50f, .37f, .26f));
                break;
            default:
                Hedge(country switch { Country.Forest => new(.20f, .32f, .16f), Country.Marsh => new(.40f, .46f, .22f), _ => new(.28f, .41f, .17f) });
                break;
        }
    }

    private void Limb(float x, float y, float toX, float toY, float thick, float thin, Vector3 colour)
    {
        var across = Vector2.Normalize(new Vector2(toY - y, x - toX)) / 2;
        Corners(colour, new(x + across.X * thick, y + across.Y * thick), new(toX + across.X * thin, toY + across.Y * thin),
            new(toX - across.X * thin, toY - across.Y * thin), new(x - across.X * thick, y - across.Y * thick));
    }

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
            surface.Canvas.Save();
            surface.Canvas.Translate(shift, 0);
            surface.Canvas.DrawPath(path, paint);
            surface.Canvas.Restore();
        });
    }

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

    private SKColor Mix(Vector3 colour)
    {
        colour = isNight ? Vector3.Lerp(spill, Vector3.One, colour) : colour;
        var bytes = Vector3.Clamp(colour, Vector3.Zero, Vector3.One) * 255;
        return new SKColor((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z);
    }
}
