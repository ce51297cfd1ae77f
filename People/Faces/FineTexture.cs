using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>
/// The two textures of a fine head: what its places look like, and which way they look. They are as large as the rest of
/// a head ten times over, so that the colour of one after the other is painted on the same memory.
/// </summary>
/// <param name="step">1 for the full size; 2 paints every second texel for textures of half the size.</param>
internal sealed class FineTexture(int step) : IDisposable
{
    private const int FullSize = 1024;

    public int Size => FullSize / step;

    /// <summary>Half as fine as the colour: light tells less.</summary>
    public int ReliefSize => Size / 2;

    /// <summary>Paints a place, and tells how far it stands out by forms that are finer than the part's points.</summary>
    public delegate Vector4 Brush(in Texel texel, ref float height);

    public byte[] Colour { get; } = step == 1 ? Canvas.Rent() : new byte[FullSize / step * (FullSize / step) * 4];

    public byte[] Relief { get; } = new byte[FullSize / step * (FullSize / step)];

    public void Add(PartGrid part, Brush brush)
    {
        Slopes.FindNormals(part);
        var heights = Canvas.Heights.Rent(Canvas.Texels); // the pool would keep other sizes too
        Paint(part, brush, heights);
        Carve(part, heights);
        Canvas.Heights.Return(heights);
    }

    public void Dispose()
    {
        if (step == 1)
        {
            Canvas.Return(Colour);
        }
    }

    private void Paint(PartGrid part, Brush brush, float[] heights)
    {
        var region = part.Region;
        for (var y = 0; y < region.Height / step; y++)
        {
            for (var x = 0; x < region.Width / step; x++)
            {
                var spot = new Spot(part, x, y, step);
                float height = 0;
                var texel = First(region) + y * Size + x;
                Store(Colour, texel, brush(new Texel(spot.Mix(part.Points), spot.Across, spot.Along, 1), ref height));
                heights[texel] = height;
            }
        }
    }

    /// <summary>Tilts the part's normals by the slopes of what was painted on it, and lets four texels share one of the relief.</summary>
    private void Carve(PartGrid part, float[] heights)
    {
        var region = part.Region;
        float tall = (part.Rows - 1f) / region.InnerHeight * step, wide = (part.Columns - 1f) / region.InnerWidth * step;
        int width = region.Width / step, height = region.Height / step;
        for (var y = 0; y < height; y += 2)
        {
            for (var x = 0; x < width; x += 2)
            {
                Store(Relief, (region.Y / step + y) / 2 * ReliefSize + (region.X / step + x) / 2,
                    (At(x, y) + At(x + 1, y) + At(x, y + 1) + At(x + 1, y + 1)) / 4);
            }
        }

        Vector4 At(int x, int y)
        {
            var spot = new Spot(part, x, y, step);
            var texel = First(region) + y * Size + x;
            var aside = heights[x < width - 1 ? texel + 1 : texel] - heights[x > 0 ? texel - 1 : texel];
            var down = heights[y < height - 1 ? texel + Size : texel] - heights[y > 0 ? texel - Size : texel];
            var normal = spot.Mix(part.Normals);
            if ((aside != 0 || down != 0) && MathF.Abs(aside) < .1f && MathF.Abs(down) < .1f)
            {
                normal -= Slope(Slopes.Across(part, spot.Row, spot.Column) * wide, aside) + Slope(Slopes.Along(part, spot.Row, spot.Column) * tall, down);
            }
            return new Vector4(Vector3.Normalize(normal) * .5f + new Vector3(.5f), spot.Mix(part.Openness));
        }
    }

    private int First(AtlasRegion region) => region.Y / step * Size + region.X / step;

    /// <summary>No hair or pore is so steep that its normal would turn over.</summary>
    private static Vector3 Slope(Vector3 way, float height)
    {
        const float steepest = .85f;
        var slope = way * (height * .5f / MathF.Max(way.LengthSquared(), 1e-9f));
        var steep = slope.Length();
        return steep > steepest ? slope * (steepest / steep) : slope;
    }

    private static void Store(byte[] to, int texel, Vector4 value)
    {
        value = Vector4.Clamp(value, Vector4.Zero, Vector4.One) * 255 + new Vector4(.5f);
        to[texel * 4] = (byte)value.X;
        to[texel * 4 + 1] = (byte)value.Y;
        to[texel * 4 + 2] = (byte)value.Z;
        to[texel * 4 + 3] = (byte)value.W;
    }

    /// <summary>A texel's place between four points of its part.</summary>
    private readonly struct Spot
    {
        private readonly int first, below;
        private readonly float right, down;

        public Spot(PartGrid part, int x, int y, int step)
        {
            (Across, Along) = (Inner((x + .5f) * step, part.Region.InnerWidth), Inner((y + .5f) * step, part.Region.InnerHeight));
            float column = Across * (part.Columns - 1), row = Along * (part.Rows - 1);
            int left = Math.Min((int)column, part.Columns - 2), upper = Math.Min((int)row, part.Rows - 2);
            (first, right, down) = (upper * part.Columns + left, column - left, row - upper);
            (below, Row, Column) = (first + part.Columns, (int)MathF.Round(row), (int)MathF.Round(column));
        }

        /// <summary>How far it is from one side of the part to the other, 0 to 1.</summary>
        public float Across { get; }

        public float Along { get; }

        /// <summary>The nearest point.</summary>
        public int Row { get; }

        public int Column { get; }

        public Vector3 Mix(Vector3[] values) =>
            Vector3.Lerp(Vector3.Lerp(values[first], values[first + 1], right), Vector3.Lerp(values[below], values[below + 1], right), down);

        public float Mix(float[] values) =>
            Curve.Mix(Curve.Mix(values[first], values[first + 1], right), Curve.Mix(values[below], values[below + 1], right), down);

        private static float Inner(float texel, int inner) => Math.Clamp((texel - AtlasRegion.Border) / inner, 0, 1);
    }
}
