using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>The folds of one part of the clothes, hanging one way and another.</summary>
internal sealed class HangingCloth
{
    /// <summary>Light is kept from a place by cloth so many texels away.</summary>
    private const int Reach = 9;

    private const float Depth = 115;

    private readonly Grid part;
    private readonly Vector3 up;
    private readonly int width, height;
    private readonly float[][] ways;

    public AtlasRegion Region => part.Region;

    /// <param name="part">With its normals.</param>
    /// <param name="up">The way up the limb.</param>
    /// <param name="folds">Where they lie on the first way, 0, and on the second.</param>
    /// <param name="girth">The way round, in metres.</param>
    /// <param name="flat">Where a place lies on the cloth spread out, in metres, from its share of the way round.</param>
    public HangingCloth(Grid part, Vector3 up, Func<uint, IEnumerable<Crease>> folds, float girth, Func<float, Vector3, Vector2> flat)
    {
        (this.part, this.up) = (part, up);
        (width, height) = (part.Region.Width / 2, part.Region.Height / 2);
        var spread = new Vector2[width * height];
        for (int i = 0; i < spread.Length; i++)
        {
            var share = ShareOf(i % width, i / width);
            spread[i] = flat(share.Across, part.PlaceAt(share));
        }

        ways = [Pile(folds(0), girth, spread), Pile(folds(1), girth, spread)];
    }

    public float FoldAt(float across, float along, float share)
    {
        int inner = AtlasRegion.Border / 2;
        int column = inner + (int)(across * (width - 2 * inner - 1) + .5f), row = inner + (int)(along * (height - 2 * inner - 1) + .5f);
        return Curve.Mix(Hollow(ways[0], column, row), Hollow(ways[1], column, row), share);
    }

    public void WriteSlopes(byte[] texels)
    {
        Vector3[] places = [.. Enumerable.Range(0, width * height).Select(i => part.PlaceAt(ShareOf(i % width, i / width)))];
        for (int i = 0; i < places.Length; i++)
        {
            int column = i % width, row = i / width, target = ((Region.Y / 2 + row) * Drape.Size + Region.X / 2 + column) * 4;
            var normal = part.NormalAt(ShareOf(column, row));
            var around = Vector3.Normalize(Vector3.Cross(up, normal));
            for (int way = 0; way < ways.Length; way++)
            {
                var slope = SlopeAt(places, ways[way], column, row);
                texels[target + 2 * way] = Pack(Vector3.Dot(slope, around));
                texels[target + 2 * way + 1] = Pack(Vector3.Dot(slope, up));
            }
        }
    }

    /// <summary>Where the cloth spread out ends, its folds go on at the other side.</summary>
    private static float[] Pile(IEnumerable<Crease> folds, float girth, Vector2[] spread)
    {
        float[] heights = new float[spread.Length];
        Crease[] all = [.. folds.SelectMany(fold => new[] { fold, fold.Shifted(girth), fold.Shifted(-girth) })];
        for (int i = 0; i < heights.Length; i++)
        {
            foreach (var fold in all)
                heights[i] += fold.HeightAt(spread[i]);
        }

        return heights;
    }

    /// <summary>How the cloth rises along its surface, from the neighbours of a texel.</summary>
    private Vector3 SlopeAt(Vector3[] places, float[] heights, int column, int row)
    {
        int left = At(column - 1, row), right = At(column + 1, row), above = At(column, row - 1), below = At(column, row + 1);
        Vector3 across = places[right] - places[left], along = places[below] - places[above];
        float riseAcross = heights[right] - heights[left], riseAlong = heights[below] - heights[above];
        float a = across.LengthSquared(), b = Vector3.Dot(across, along), c = along.LengthSquared(), size = a * c - b * b;
        return size < 1e-14f ? default : ((c * riseAcross - b * riseAlong) * across + (a * riseAlong - b * riseAcross) * along) / size;
    }

    private float Hollow(float[] heights, int column, int row)
    {
        float around = heights[At(column - Reach, row)] + heights[At(column + Reach, row)] + heights[At(column, row - Reach)] + heights[At(column, row + Reach)];
        return Depth * (heights[At(column, row)] - around / 4);
    }

    private int At(int column, int row) => Math.Clamp(row, 0, height - 1) * width + Math.Clamp(column, 0, width - 1);

    private (float Across, float Along) ShareOf(int column, int row)
    {
        const float border = AtlasRegion.Border / 2f;
        return (Math.Clamp((column + .5f - border) / (width - 2 * border), 0, 1), Math.Clamp((row + .5f - border) / (height - 2 * border), 0, 1));
    }

    private static byte Pack(float slope) => (byte)(128 + 127 * Math.Clamp(slope / Drape.Steepest, -1, 1));
}
