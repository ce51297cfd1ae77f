namespace Game;

/// <summary>Paints what would look like card without it: plates with joints for walls and roofs, tufts for banks of grass.</summary>
public static class SurfacePaint
{
    private const int Size = 128;

    public static Texture Plates() => Paint(static (x, y) =>
    {
        // Two plates along a piece and three up it. Rain draws dirt down from their joints and from the top, where it is dark
        // below whatever stands out; the foot is splashed.
        var (along, up) = (x * 2 % 1, y * 3 % 1);
        var joint = along < .02f || up < .03f ? .20f : 0;
        var drops = Math.Clamp(Noise.At(x * 32, y * 2, 32, 8) * 2.2f - .9f, 0, 1);
        var dirt = drops * (.14f * (1 - up) * (1 - up) + .16f * MathF.Exp(-y * 5)) + .14f * MathF.Exp(-y * 14);
        var splashed = .16f * MathF.Exp((y - 1) * 9) * (.5f + Noise.At(x * 16, y * 4, 16, 10));
        return .99f - joint - dirt * 1.5f - splashed * 1.3f - .16f * Noise.Layers(x * 4, y * 4, 4, 5, 9);
    });

    /// <param name="shade">From 0 for black to 1, for a place in the picture from 0 to 1.</param>
    private static Texture Paint(Func<float, float, float> shade) => new(Size, Size, () =>
    {
        var texels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var grey = (byte)(255 * Math.Clamp(shade(i % Size / (float)Size, i / Size / (float)Size), 0, 1));
            texels.AsSpan(i * 4, 4).Fill(grey);
            texels[i * 4 + 3] = 255;
        }
        return texels;
    })
    { Repeats = true };
}
