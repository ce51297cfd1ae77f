using System.Numerics;

namespace People.Paint;

/// <summary>The badge on a shirt's chest: a light shield with a field of the club's colour, and a ball over three stumps on it.</summary>
/// <param name="middle">Where it lies on the print, in texels.</param>
/// <param name="radius">Half its width, in texels.</param>
internal sealed class Crest(Vector2 middle, float radius)
{
    private const float Border = .17f, Taller = 1.18f;

    /// <summary>How deep inside the shield and inside its field a texel lies, as <see cref="Lettering.DepthAt"/> tells it.</summary>
    public (byte Shield, byte Field) DepthsAt(int texel)
    {
        var place = (new Vector2(texel % Lettering.Size, texel / Lettering.Size) - middle) / radius;
        var (across, up) = (MathF.Abs(place.X), place.Y / Taller);
        float halfWidth = .90f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(MathF.Max(0, .15f - up) / 1.2f, 2)));
        float shield = MathF.Min(halfWidth - across, MathF.Min(1 - up, up + 1.05f));
        float ball = .23f - new Vector2(across, up - .47f).Length();
        float stumps = MathF.Min(.07f - MathF.Min(across, MathF.Abs(across - .29f)), MathF.Min(.10f - up, up + .62f));
        return (Lettering.Packed(shield * radius), Lettering.Packed(MathF.Min(shield - Border, -MathF.Max(ball, stumps)) * radius));
    }
}
