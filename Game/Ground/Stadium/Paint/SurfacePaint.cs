namespace Game;

/// <summary>Paints what would look like card without it: plates with joints for walls and roofs, tufts for banks of grass.</summary>
public static class SurfacePaint
{
    private const int Size = 128;

    public static Texture Plates() => Paint(static (x, y) =>
    {
        // Two plates along a piece and three up it, with rain marks below their joints.
        var (along, up) = (x * 2 % 1, y * 3 % 1);
        var isJoint = along < .02f || up < .03f;
        var stain = (1 - up) * .05f * Noise.At(x * 24, y * 2, 24, 8);
        return isJoint ? .84f : .97f - stain - .04f * Noise.Layers(x * 8, y * 8, 8, 4, 9);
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
