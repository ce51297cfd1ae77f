using System.Numerics;
using People;
using People.Shapes;

namespace Tools.Photos.Portraits;

/// <summary>What of the eye's ball shows between the lids.</summary>
internal static class EyeOpening
{
    public const float Radius = .0121f;

    public static Vector3 Ball(FineHead fine, float side) => new(side * fine.Eye.X, fine.Eye.Y, fine.Eye.Z);

    private static (float Top, float Bottom) Edges(FineHead fine, float a)
    {
        float arch = MathF.Max(0, 1 - a * a), tilt = fine.Lids.Z * a;
        return (fine.Lids.X * MathF.Pow(arch, .7f) * (1 - .12f * a) + tilt, -fine.Lids.Y * MathF.Pow(arch, .8f) * (1 + .18f * a) + tilt);
    }

    /// <summary>Metres from the edge, positive in the opening.</summary>
    public static float Inside(FineHead fine, Vector3 place)
    {
        float a = (MathF.Abs(place.X) - fine.Eye.X) / fine.Eye.W, up = place.Y - fine.Eye.Y;
        if (place.Z < .03f || MathF.Abs(a) >= 1)
        {
            return -.004f;
        }
        var (top, bottom) = Edges(fine, a);
        return MathF.Min(top - up, up - bottom);
    }

    /// <param name="fine">Whose eye.</param>
    /// <param name="head">The skin.</param>
    /// <param name="side">1 for the left one.</param>
    /// <param name="isUpper">Which lid.</param>
    /// <param name="a">From the inner corner, -1, to the outer one.</param>
    public static Vector3 OnEdge(FineHead fine, PartGrid head, float side, bool isUpper, float a)
    {
        var (top, bottom) = Edges(fine, a);
        var wanted = new Vector2(fine.Eye.X + a * fine.Eye.W, fine.Eye.Y + (isUpper ? top : bottom));
        float sum = 0, ahead = 0;
        foreach (var point in head.Points)
        {
            if (point.Z < .03f || point.X < 0)
            {
                continue;
            }
            var near = Vector2.DistanceSquared(new(point.X, point.Y), wanted);
            if (near > .0016f * .0016f)
            {
                continue;
            }
            var weight = 1 / (near + 1e-8f);
            (sum, ahead) = (sum + weight, ahead + weight * point.Z);
        }
        return new Vector3(side * wanted.X, wanted.Y, ahead / sum);
    }
}
