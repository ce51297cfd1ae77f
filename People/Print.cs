using System.Numerics;
using People.Clothes;
using People.Paint;

namespace People;

/// <summary>Sponsor, name and number of a shirt: a picture that tells how deep inside the letters each place is, so that they stay sharp from near.</summary>
public static class Print
{
    public const int Size = Lettering.Size;

    /// <summary>Takes a place of the resting body to the picture: factors across and up, then what is added.</summary>
    public static Vector4 Chest { get; } = new(
        1 / KitBrushes.SponsorWidth, 1 / KitBrushes.SponsorWidth, .5f, .5f - KitBrushes.SponsorMiddle / KitBrushes.SponsorWidth);

    public static Vector4 Back { get; } = new(
        -.5f / KitBrushes.PanelHalfWidth, 1 / KitBrushes.PanelHeight, .5f, -KitBrushes.PanelBottom / KitBrushes.PanelHeight);

    /// <summary>A little darker than it is on paper, as all cloth.</summary>
    public static Vector3 InkOf(Kit kit) => .95f * kit.Lettering.ToVector();

    /// <summary>The chest in red, the back in green.</summary>
    public static byte[] Of(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        var (chest, back) = (new Lettering(look.Kit.Sponsor), new Lettering(look.ShirtName, look.ShirtNumber));
        byte[] texels = new byte[Size * Size * 4];
        for (int texel = 0; texel < Size * Size; texel++)
            (texels[texel * 4], texels[texel * 4 + 1]) = (chest.DepthAt(texel), back.DepthAt(texel));
        return texels;
    }
}
