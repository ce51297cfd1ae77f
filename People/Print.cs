using System.Numerics;
using People.Clothes;
using People.Paint;

namespace People;

/// <summary>
/// Sponsor, badge, name and number of a shirt: a picture that tells how deep inside the letters each place is, so that they stay
/// sharp from near.
/// </summary>
public static class Print
{
    public const int Size = Lettering.Size;

    private const float BadgeRadius = .030f;

    /// <summary>On the heart's side.</summary>
    private static readonly Vector2 badge = new(.080f, 1.385f);

    /// <summary>Takes a place of the resting body to the picture: factors across and up, then what is added.</summary>
    public static Vector4 Chest { get; } = new(
        1 / KitBrushes.SponsorWidth, 1 / KitBrushes.SponsorWidth, .5f, -KitBrushes.ChestBottom / KitBrushes.SponsorWidth);

    public static Vector4 Back { get; } = new(
        -.5f / KitBrushes.PanelHalfWidth, 1 / KitBrushes.PanelHeight, .5f, -KitBrushes.PanelBottom / KitBrushes.PanelHeight);

    /// <summary>The badge alone, smaller, on the front of what somebody wears on his head.</summary>
    public static Vector4 HatOf(Headwear headwear)
    {
        const float smaller = BadgeRadius / .019f;
        var middle = headwear == Headwear.Helmet ? 1.800f : 1.792f;
        return headwear == Headwear.None
            ? new(0, 0, -1, -1)
            : new(smaller * Chest.X, smaller * Chest.Y, badge.X * Chest.X + .5f, HeightOf(badge.Y) - smaller * Chest.Y * middle);
    }

    /// <summary>A little darker than it is on paper, as all cloth.</summary>
    public static Vector3 InkOf(Kit kit) => .95f * kit.Lettering.ToVector();

    /// <summary>The sponsor may stand on a band of the trousers' colour.</summary>
    public static Vector3 SponsorInkOf(Kit kit) =>
        kit.Design == KitDesign.Band && Vector3.Dot(kit.Trousers.ToVector(), new Vector3(.3f, .59f, .11f)) < .4f ? new Vector3(.94f) : InkOf(kit);

    /// <summary>The badge's own colour, on a light ground; white would not show there.</summary>
    public static Vector3 BadgeOf(Kit kit) => kit.Trim.ToVector() is { Y: <= .75f } trim ? trim : .6f * kit.Shirt.ToVector();

    /// <summary>
    /// The full size, and smaller ones for who stands further off: depths would run together to a block there, so that these tell
    /// how much of each texel is covered.
    /// </summary>
    public static ReadOnlyMemory<byte>[] LevelsOf(FigureLook look)
    {
        var depths = Of(look);
        var levels = new List<ReadOnlyMemory<byte>> { depths };
        var covered = Array.ConvertAll(depths, Lettering.CoverOf);
        for (var size = Size / 2; size > 0; size /= 2)
        {
            covered = Halve(covered, size);
            levels.Add(Array.ConvertAll(covered, Lettering.PackedCover));
        }
        return [.. levels];
    }

    /// <summary>The chest in red, the back in green, the badge's shield in blue and its field in alpha. An umpire belongs to no club.</summary>
    public static byte[] Of(FigureLook look)
    {
        ArgumentNullException.ThrowIfNull(look);
        var (chest, back) =
            (new Lettering(look.Kit.Sponsor, HeightOf(KitBrushes.SponsorMiddle), look.Sex == Sex.Female ? .82f : 1),
                new Lettering(look.ShirtName, look.ShirtNumber));
        var shirtBadge = new ShirtBadge(new Vector2(badge.X * Chest.X + .5f, HeightOf(badge.Y)) * Size, BadgeRadius * Chest.X * Size, look.Kit.Mark);
        var texels = new byte[Size * Size * 4];
        for (var texel = 0; texel < Size * Size; texel++)
        {
            (texels[texel * 4], texels[texel * 4 + 1]) = (chest.DepthAt(texel), back.DepthAt(texel));
            (texels[texel * 4 + 2], texels[texel * 4 + 3]) = look.Role == Role.Umpire ? default : shirtBadge.DepthsAt(texel);
        }
        return texels;
    }

    private static byte[] Halve(byte[] texels, int size)
    {
        var halved = new byte[size * size * 4];
        for (var part = 0; part < halved.Length; part++)
        {
            var first = (part / 4 / size * size * 4 + part / 4 % size * 2) * 4 + part % 4;
            halved[part] = (byte)((texels[first] + texels[first + 4] + texels[first + size * 8] + texels[first + size * 8 + 4] + 2) / 4);
        }
        return halved;
    }

    private static float HeightOf(float y) => y * Chest.Y + Chest.W;
}
