using SkiaSharp;

namespace Game;

/// <summary>
/// Where the sun reaches past everything that is built. The shadows of all walls and roofs are drawn on level planes, one
/// above the other; a place looks along the sun's rays up to the next of them.
/// </summary>
public sealed class SunMap
{
    private const float Reach = 160;
    private const int Texels = 512;
    private const float Storey = 5;
    private const int Storeys = 8;

    /// <summary>Skia draws no more at once; a multiple of three.</summary>
    private const int MostCorners = 60000;

    private readonly Vector3 sun;
    private readonly byte[][] planes = new byte[Storeys][];

    /// <param name="sun">Towards the sun.</param>
    public SunMap(Vector3 sun, IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> walls)
    {
        this.sun = sun;
        Parallel.For(0, Storeys, storey => planes[storey] = Draw(walls, storey * Storey, Reach, Texels));
    }

    /// <summary>How much sun reaches a place, 0 to 1.</summary>
    public float At(Vector3 place)
    {
        var storey = (int)MathF.Ceiling(place.Y / Storey);
        if (storey >= Storeys)
        {
            return 1;
        }
        var above = place + sun * ((storey * Storey - place.Y) / sun.Y);
        var (x, z) = ((above.X / Reach + 1) / 2 * Texels, (above.Z / Reach + 1) / 2 * Texels);
        return x < 0 || z < 0 || x >= Texels || z >= Texels ? 1 : 1 - planes[storey][(int)z * Texels + (int)x] / 255f;
    }

    /// <summary>Shade on level ground round the middle, 255 where no sun comes.</summary>
    public byte[] Draw(IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> walls, float height, float reach, int texels)
    {
        var corners = new List<SKPoint>();
        foreach (var (a, b, c) in walls)
        {
            AddShadow(a, b, c, height, place => corners.Add(new SKPoint((place.X / reach + 1) / 2 * texels, (place.Z / reach + 1) / 2 * texels)));
        }
        var info = new SKImageInfo(texels, texels, SKColorType.Alpha8, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        using var paint = new SKPaint { Color = SKColors.White };
        foreach (var part in corners.Chunk(MostCorners))
        {
            surface.Canvas.DrawVertices(SKVertexMode.Triangles, part, null, null, paint);
        }
        using var sharp = surface.Snapshot();
        paint.ImageFilter = SKImageFilter.CreateBlur(1.2f, 1.2f);
        paint.BlendMode = SKBlendMode.Src;
        surface.Canvas.DrawImage(sharp, 0, 0, SKSamplingOptions.Default, paint);
        using var pixels = surface.PeekPixels();
        return pixels.GetPixelSpan().ToArray();
    }

    /// <summary>Throws the part of a triangle that stands above a height down on it.</summary>
    private void AddShadow(Vector3 a, Vector3 b, Vector3 c, float height, Action<Vector3> add)
    {
        ReadOnlySpan<Vector3> triangle = [a, b, c];
        Span<Vector3> above = stackalloc Vector3[4];
        var count = 0;
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (triangle[i], triangle[(i + 1) % 3]);
            if (from.Y > height)
            {
                above[count++] = from;
            }
            if (from.Y > height != to.Y > height)
            {
                above[count++] = Vector3.Lerp(from, to, (height - from.Y) / (to.Y - from.Y));
            }
        }
        for (var i = 2; i < count; i++)
        {
            add(Down(above[0]));
            add(Down(above[i - 1]));
            add(Down(above[i]));
        }

        Vector3 Down(Vector3 place) => place - sun * ((place.Y - height) / sun.Y);
    }
}
