using System.Numerics;

namespace Engine;

/// <summary>Colours as the graphics card reads them.</summary>
internal static class Colours
{
    /// <summary>Four shares from 0 to 1 in four bytes.</summary>
    public static uint Pack(Vector3 colour, float last) =>
        Byte(colour.X) | Byte(colour.Y) << 8 | Byte(colour.Z) << 16 | Byte(last) << 24;

    private static uint Byte(float share) => (uint)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
