using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>The folds of a part of the clothes: which way hung cloth looks, seen from the smooth part it was lofted as.</summary>
/// <param name="part">With its normals.</param>
/// <param name="up">The way up the limb.</param>
/// <param name="hung">The part with all its folds, hanging one way and another.</param>
internal sealed class FoldedPart(Grid part, Vector3 up, Grid[] hung)
{
    private readonly int width = part.Region.Width / 2, height = part.Region.Height / 2;

    public void WriteSlopes(byte[] texels)
    {
        for (int i = 0; i < width * height; i++)
        {
            int column = i % width, row = i / width, target = ((part.Region.Y / 2 + row) * Drape.Size + part.Region.X / 2 + column) * 4;
            var share = ShareOf(column, row);
            var normal = part.NormalAt(share);
            float depth = DepthAt(share);
            for (int way = 0; way < hung.Length; way++)
            {
                var slope = depth * Slope(normal, hung[way].NormalAt(share));
                texels[target + 2 * way] = Pack(slope.X);
                texels[target + 2 * way + 1] = Pack(slope.Y);
            }
        }
    }

    /// <summary>All was hung with lowered arms: the folds round the shoulder are gone when an arm rises.</summary>
    private float DepthAt((float Across, float Along) share)
    {
        if (part.Region == AtlasLayout.Sleeve)
            return .45f * Curve.Ease(.3f, .8f, share.Along);
        return part.Region == AtlasLayout.Shirt
            ? Curve.Ease(0, 2, ShirtLoft.StepsFromArmhole(share.Along * (part.Rows - 1), share.Across * (part.Columns - 1)))
            : 1;
    }

    /// <summary>Round the limb and up it. The renderer adds as much of both ways to the normal, which need not be square to the way up.</summary>
    private Vector2 Slope(Vector3 normal, Vector3 folded)
    {
        float lean = Vector3.Dot(up, normal), square = MathF.Max(1 - lean * lean, .12f);
        float outwards = Vector3.Dot(folded, normal), rise = Vector3.Dot(folded, up);
        float share = MathF.Max((outwards - lean * rise) / square, .3f);
        return new Vector2(Vector3.Dot(folded, Vector3.Cross(up, normal)), lean * outwards - rise) / (square * share);
    }

    private (float Across, float Along) ShareOf(int column, int row)
    {
        const float border = AtlasRegion.Border / 2f;
        return (Math.Clamp((column + .5f - border) / (width - 2 * border), 0, 1), Math.Clamp((row + .5f - border) / (height - 2 * border), 0, 1));
    }

    private static byte Pack(float slope) => (byte)(128 + 127 * Math.Clamp(slope / Drape.Steepest, -1, 1));
}
