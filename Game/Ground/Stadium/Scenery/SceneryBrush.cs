using System.Runtime.InteropServices;
using SkiaSharp;

namespace Game;

/// <summary>
/// Paints land as a strip that goes all round: hills, trees and houses, lit from the left, each layer paler the further away
/// it is. Whatever crosses the right end goes on at the left one.
/// </summary>
internal sealed partial class SceneryBrush : IDisposable
{
    private readonly int width, height, seed;
    private readonly byte[] texels;
    private readonly GCHandle pin;
    private readonly SKSurface surface;
    private readonly SKPaint paint = new() { IsAntialias = true, IsDither = true };
    private int draws;
    private float[] crests = [];

    public SceneryBrush(int width, int height, int seed, bool isNight, Vector3 haze)
    {
        (this.width, this.height, this.seed, IsNight, Haze) = (width, height, seed, isNight, haze);
        texels = new byte[width * height * 4];
        pin = GCHandle.Alloc(texels, GCHandleType.Pinned);
        surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), pin.AddrOfPinnedObject());
        tone = isNight ? new Vector3(.27f, .30f, .35f) : Vector3.One;
    }

    /// <summary>At night even firs are a little lighter than black: the sky over a floodlit ground glows.</summary>
    private static readonly Vector3 nightGlow = new(.060f, .080f, .105f);

    /// <summary>What night leaves of colours.</summary>
    private Vector3 tone;

    public bool IsNight { get; }

    public Vector3 Haze { get; set; }

    /// <summary>How far the colours of all that follows have gone into the haze, 0 to 1.</summary>
    public float Away { get; set; }

    /// <summary>The picture; smoke that rises out of it thins out towards the upper edge.</summary>
    public byte[] Finish()
    {
        var edge = height / 36;
        for (var i = 0; i < edge * width * 4; i++)
        {
            texels[i] = (byte)(texels[i] * (i / (width * 4)) / edge);
        }
        return texels;
    }

    public void Dispose()
    {
        paint.Dispose();
        surface.Dispose();
        pin.Free();
    }

    public float Draw(float from, float to) => float.Lerp(from, to, Noise.Random(draws++, seed, 91));

    /// <summary>Hills whose folds catch the light.</summary>
    /// <param name="period">How many of them go round.</param>
    /// <param name="isFarmed">Fields of many greens and of corn lie on it, with hedges round them.</param>
    public void Ridge(int layer, float foot, float least, float most, int period, Vector3 colour, float relief = 1, bool isFarmed = false)
    {
        var (away, haze) = (Away, Haze);
        crests = new float[width];
        Parallel.For(0, width, x =>
        {
            var noise = Noise.Layers(x * period / (float)width, layer * 7.3f, period, 6, seed + layer * 11);
            noise = (noise - .5f) * 1.9f + .5f;
            crests[x] = foot - float.Lerp(least, most, Math.Clamp(noise, 0, 1));
        });
        Parallel.For(0, width, x =>
        {
            var (top, slope) = (Math.Max(0, (int)crests[x]), 0f);
            for (var y = top; y < height; y++)
            {
                var share = Math.Clamp((y - crests[x]) / (foot - crests[x] + 1), 0, 1);
                var (u, v) = (x * period * 3f / width, y * period * 3f / width * 1.6f);
                if (y % 3 == 0 || y == top)
                {
                    // Folds are wider than a few texels, and noise is what takes the time.
                    slope =
                        Noise.Layers(u + v * .35f, v, period * 3, 4, seed + layer) - Noise.Layers(u + v * .35f + .16f, v + .05f, period * 3, 4, seed + layer);
                }
                // Grass and scrub are never one colour.
                var scrub = .10f * (Noise.Random(x / 3, y / 2, seed) + Noise.Random(x, y, seed) - 1);
                var light = 1 + relief * Math.Clamp(slope * 3.4f, -.36f, .5f) + scrub;
                var shade = Lit(colour * light);
                shade = isFarmed ? shade * Field(x * period / (float)width, (y - crests[x]) / most, period, seed + layer) : shade;
                shade = Vector3.Lerp(shade, haze, Math.Clamp(away + (1 - away) * .55f * share * share, 0, 1));
                var cover = Math.Clamp(y + 1 - crests[x], 0, 1);
                var texel = texels.AsSpan((y * width + x) * 4, 4);
                for (var i = 0; i < 3; i++)
                {
                    texel[i] = (byte)(float.Lerp(texel[i] / 255f, Math.Clamp(shade[i], 0, 1), cover) * 255);
                }
                texel[3] = (byte)(255 * MathF.Max(cover, texel[3] / 255f));
            }
        });
    }

    /// <summary>How a field differs from plain grass; its hedges are dark.</summary>
    private static Vector3 Field(float x, float down, int period, int seed)
    {
        const int across = 6;
        const int rows = 6;
        // From afar fields are seen from the side: they look the longer, the nearer they are to the crest.
        var bend = Noise.Layers(x * 2, down * 3, period * 2, 2, seed + 3) - .5f;
        var row = MathF.Sqrt(MathF.Max(0, down)) * rows + bend * 2.6f;
        var column = x * across + bend * 1.5f + Noise.Random((int)row, 0, seed) * across;
        var (cell, line) = ((int)MathF.Floor(column) % (period * across), (int)MathF.Floor(row));
        if (row - line < .10f || column - MathF.Floor(column) < .035f)
        {
            return new(.62f, .68f, .66f);
        }
        var light = .88f + .22f * Noise.Random(cell, line, seed + 1);
        return light * Noise.Random(cell, line, seed + 2) switch
        {
            < .22f => new Vector3(1.34f, 1.12f, .98f),
            < .34f => new(1.16f, .92f, .92f),
            < .62f => new(.80f, .90f, .86f),
            _ => Vector3.One,
        };
    }

    /// <summary>The crest of the last ridge above a column; without one the lower edge.</summary>
    public float TopAt(float x) => crests.Length == 0 ? height : crests[((int)x % width + width) % width];

    /// <summary>A band of haze that lies over all behind it.</summary>
    public void Mist(float top, float bottom, float strength)
    {
        var (clear, full) = (Mix(Haze, 1), Mix(Haze, 1, strength));
        paint.Shader = SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), [clear.WithAlpha(0), full], SKShaderTileMode.Clamp);
        paint.BlendMode = SKBlendMode.SrcATop;
        surface.Canvas.DrawRect(0, top, width, height - top, paint);
        (paint.Shader, paint.BlendMode) = (null, SKBlendMode.SrcOver);
    }

    /// <summary>Light without a body, such as that of a town in the air above it.</summary>
    public void Glow(float x, float y, float across, float up, Vector3 colour)
    {
        for (var row = Math.Max(0, (int)(y - up)); row < Math.Min(height, y + up); row++)
        {
            for (var column = (int)(x - across); column < x + across; column++)
            {
                var (aside, above) = ((column - x) / across, (row - y) / up);
                var fade = MathF.Max(0, 1 - aside * aside - above * above);
                var texel = texels.AsSpan((row * width + (column % width + width) % width) * 4, 3);
                for (var i = 0; i < 3; i++)
                {
                    texel[i] = (byte)MathF.Min(255, texel[i] + colour[i] * fade * fade * 255);
                }
            }
        }
    }

    /// <summary>Straight pieces of steel or stone; no colour stands for that of a silhouette.</summary>
    public void Line(Vector3 colour, float thick, float x, float y, float toX, float toY) => Twice(MathF.Min(x, toX), MathF.Abs(toX - x) + thick, at =>
    {
        Fill(colour);
        paint.StrokeWidth = thick;
        surface.Canvas.DrawLine(at + (x - MathF.Min(x, toX)), y, at + (toX - MathF.Min(x, toX)), toY, paint);
    });

    public void Block(Vector3 colour, params SKPoint[] corners) =>
        Twice(corners.Min(static each => each.X), corners.Max(static each => each.X) - corners.Min(static each => each.X), at =>
    {
        var shift = at - corners.Min(static each => each.X);
        Corners(colour, [.. corners.Select(each => new SKPoint(each.X + shift, each.Y))]);
    });

    /// <summary>Soft and half transparent, for smoke and mist.</summary>
    public void Puff(float x, float y, float size, Vector3 colour, float strength) => Twice(x, size, at =>
    {
        paint.Shader = SKShader.CreateRadialGradient(new SKPoint(at, y), size, [Mix(colour, Away, strength), Mix(colour, Away, 0)], SKShaderTileMode.Clamp);
        surface.Canvas.DrawCircle(at, y, size, paint);
        paint.Shader = null;
    });

    private void Corners(Vector3 colour, params SKPoint[] corners)
    {
        Fill(colour);
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners, true);
        using var path = builder.Detach();
        surface.Canvas.DrawPath(path, paint);
    }

    private Vector3 Lit(Vector3 colour) => colour * tone + nightGlow * (Vector3.One - tone);

    private void Fill(Vector3 colour) => paint.Color = Mix(colour, Away);

    private SKColor Mix(Vector3 colour, float away, float strength = 1)
    {
        var bytes = Vector3.Clamp(Vector3.Lerp(Lit(colour), Haze, away), Vector3.Zero, Vector3.One) * 255;
        return new SKColor((byte)bytes.X, (byte)bytes.Y, (byte)bytes.Z, (byte)(strength * 255));
    }

    /// <summary>Draws where it belongs and again where the strip begins anew.</summary>
    private void Twice(float x, float reach, Action<float> draw)
    {
        x = (x % width + width) % width;
        draw(x);
        if (x + reach > width)
        {
            draw(x - width);
        }
        else if (x - reach < 0)
        {
            draw(x + width);
        }
    }
}
