using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>Long hair that lies on the head from the parting to the sides, and hangs from there in waves.</summary>
internal static class LooseHair
{
    private const int Count = 132;

    /// <summary>The height from which it hangs, and that of the shoulders, which carry its tips.</summary>
    private const float Temples = 1.728f, Shoulders = 1.540f;

    /// <summary>That of what comes out below a hat.</summary>
    private const float UnderHat = 1.755f;

    public static IEnumerable<Grid> Build(Scalp scalp, Hair hair)
    {
        for (int number = 0; number < Count; number++)
        {
            bool isUnder = number % 5 > 2;
            float side = number % 2 == 0 ? 1 : -1, share = (number / 2 + .5f + .4f * HairStrip.Chance(number, 1)) / (Count / 2);
            yield return Fall(scalp, hair, number, side, Math.Clamp(share, 0, 1), isUnder);
        }
    }

    /// <param name="scalp">What it lies on.</param>
    /// <param name="hair">Whose it is.</param>
    /// <param name="number">Of the lock.</param>
    /// <param name="side">1 for the left, -1 for the right.</param>
    /// <param name="share">How far behind the face it hangs, up to the middle of the back.</param>
    /// <param name="isUnder">What others cover fills the inside.</param>
    private static Grid Fall(Scalp scalp, Hair hair, int number, float side, float share, bool isUnder)
    {
        float around = Curve.Radians(Curve.Mix(isUnder ? 78 : 50, 180, share)), off = isUnder ? .0015f : .0060f + .0012f * HairStrip.Chance(number, 2);
        var aside = new Vector3(side * MathF.Sin(around), 0, MathF.Cos(around));
        var temple = scalp.Reach(new Vector3(0, Temples, -.015f) + .12f * aside, off);
        var root = AtTheParting(share, 30);
        var beside = Vector3.Normalize(temple - Scalp.Middle);
        float tip = Curve.Mix(hair.Tips.Beside, hair.Tips.Behind, Curve.Ease(0, .55f, share)) + .018f * HairStrip.Chance(number, 3), onHead = isUnder || hair.IsUnderHat ? 0 : .36f;
        float top = hair.IsUnderHat ? UnderHat : Temples;
        var line = new (Vector3, Vector3)[hair.HasLongCurls ? 25 : 17];
        for (int row = 0; row < line.Length; row++)
        {
            float along = (float)row / (line.Length - 1);
            if (along < onHead)
            {
                var outwards = Vector3.Normalize(Vector3.Lerp(root, beside, along / onHead));
                line[row] = (scalp.Reach(Scalp.Middle + .12f * outwards, off * Curve.Ease(0, .25f, along / onHead) - .001f), outwards);
                continue;
            }

            float down = (along - onHead) / (1 - onHead), height = Curve.Mix(top, tip, down);
            // Neighbours wave alike, and draw together towards their tips.
            float wave = (hair.HasLongCurls ? 15 : hair.IsBob ? 4 : 11) * down + 2.2f * MathF.Sin(around * 5 + side) + (hair.HasLongCurls ? .9f : .5f) * HairStrip.Chance(number, 4);
            float waves = Curve.Ease(0, .6f, down) * (hair.HasLongCurls ? 1.1f : hair.IsBob ? .5f : 1), fuller = hair.HasLongCurls ? .016f * Curve.Ease(0, .3f, down) : 0;
            float strand = MathF.Round(around * 7) / 7, swept = MathF.Max(0, 1.22f - around) * Curve.Ease(0, .30f, down); // from the temple it falls beside the face
            float turned = swept + Curve.Mix(around, strand, .45f * down * down) + .11f * waves * MathF.Sin(wave);
            var way = new Vector3(side * MathF.Sin(turned), 0, MathF.Cos(turned));
            float far = new Vector2(temple.X, temple.Z + .015f).Length() + fuller + .007f * Curve.Bell(down, .35f, .25f) - (isUnder ? .007f * down : 0) + .0075f * waves * MathF.Cos(wave);
            far = Curve.Mix(far, MathF.Max(far, .100f), Curve.Ease(Shoulders + .03f, Shoulders - .02f, height));
            if (hair.IsUnderHat)
                far -= .020f * Curve.Ease(1.722f, 1.745f, height);
            var place = new Vector3(0, height, -.015f) + far * way;
            line[row] = (place, Vector3.Normalize(way + Vector3.UnitY * (waves * (.15f - .45f * MathF.Sin(wave)))));
        }

        return HairStrip.Along(line, .0125f, .12f * HairStrip.Chance(number, 5), HairSheet.Lock(number)).Bind(LongHairLoft.BindLoose);
    }

    /// <summary>The way from the middle of the head to where a lock grows: along the parting from the forehead to the crown.</summary>
    private static Vector3 AtTheParting(float share, float first)
    {
        var (up, ahead) = MathF.SinCos(Curve.Radians(Curve.Mix(first, 118, MathF.Min(1, share * 1.3f))));
        return Vector3.Normalize(new Vector3(.22f * Curve.Ease(1, .5f, share), up, ahead));
    }
}
