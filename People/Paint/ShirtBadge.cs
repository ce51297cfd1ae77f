using System.Numerics;

namespace People.Paint;

/// <summary>The badge on a shirt's chest: a light shield with a field of the club's colour, and on it the club's mark, or a ball over three stumps.</summary>
/// <param name="middle">Where it lies on the print, in texels.</param>
/// <param name="radius">Half its width, in texels.</param>
/// <param name="mark">None on an umpire's shirt.</param>
internal sealed class ShirtBadge(Vector2 middle, float radius, BadgeMark? mark)
{
    private const float Border = .13f, Taller = 1.18f, MarkSize = .92f, MarkHeight = .10f;

    /// <summary>Texels of the print over which a mark's edge is told.</summary>
    private const float MarkEdge = 2.2f;

    /// <summary>How deep inside the shield and inside its field a texel lies, as <see cref="Lettering.DepthAt"/> tells it.</summary>
    public (byte Shield, byte Field) DepthsAt(int texel)
    {
        var place = (new Vector2(texel % Lettering.Size, texel / Lettering.Size) - middle) / radius;
        var (across, up) = (MathF.Abs(place.X), place.Y / Taller);
        var halfWidth = .90f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Max(0, .15f - up) / 1.2f, 2)));
        var shield = MathF.Min(halfWidth - across, MathF.Min(1 - up, up + 1.05f));
        var field = (shield - Border) * radius;
        var on = mark is null ? Stumps(across, up) * radius : mark.DepthAt((place - new Vector2(0, MarkHeight)) / MarkSize) * MarkEdge;
        return (Lettering.Packed(shield * radius), Lettering.Packed(MathF.Min(field, -on)));
    }

    private static float Stumps(float across, float up) => MathF.Max(
        .23f - new Vector2(across, up - .47f).Length(),
        MathF.Min(.07f - MathF.Min(across, MathF.Abs(across - .29f)), MathF.Min(.10f - up, up + .62f)));
}
