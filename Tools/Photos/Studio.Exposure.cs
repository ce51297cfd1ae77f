using System.Numerics;
using Engine;
using SkiaSharp;

namespace Tools.Photos;

/// <summary>Lights a player as a portrait photographer does.</summary>
internal sealed partial class Studio
{
    /// <summary>From each of so many places of the large lamp a picture is taken; together they show its soft shadows.</summary>
    private const int Exposures = 16;

    /// <summary>Degrees from the camera to the middle of the large lamp, how high it hangs, and how far it reaches to all sides.</summary>
    private const float KeySide = 42, KeyHeight = 34, KeyReach = 13;

    /// <summary>Degrees from each lamp's place to the next: seeds in a sunflower lie so, evenly on a disc.</summary>
    private const float SunflowerTurn = 137.5f;

    private static readonly Vector3 leftRim = new(.85f, .92f, 1.05f), rightRim = new(.75f, .76f, .74f);

    private SKImage Expose(Camera eye, SceneObject figure, int size)
    {
        var sum = new float[size * size * 4];
        var ahead = eye.Owner.Angles;
        for (var number = 0; number < Exposures; number++)
        {
            var (x, y) = MathF.SinCos(number * SunflowerTurn * MathF.PI / 180);
            var place = new Vector3(y, x, 0) * MathF.Sqrt((number + .5f) / Exposures);
            key.Owner.Angles = new Vector3(KeyHeight, KeySide, 0) + KeyReach * place;
            (rim.Owner.Angles, rim.Colour) = number % 2 == 0 ? (new Vector3(28, 150, 0), leftRim) : (new Vector3(28, 215, 0), rightRim);
            eye.Owner.Angles = ahead + place * (.6f * eye.FieldOfView / size); // hairs have calm edges then
            using var picture = eye.Photograph(figure, size, size)!;
            var texels = picture.PeekPixels().GetPixelSpan();
            for (var i = 0; i < sum.Length; i++)
            {
                sum[i] += texels[i];
            }
        }
        eye.Owner.Angles = ahead;
        return SKImage.FromPixelCopy(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), Develop(sum));
    }

    private static byte[] Develop(float[] sum)
    {
        var texels = new byte[sum.Length];
        for (var i = 0; i < sum.Length; i += 4)
        {
            var opacity = sum[i + 3] / Exposures;
            for (var colour = 0; colour < 3; colour++)
            {
                texels[i + colour] = (byte)MathF.Min(sum[i + colour] / Exposures + .5f, opacity);
            }
            texels[i + 3] = (byte)(opacity + .5f);
        }
        return texels;
    }
}
