using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Mouth, eyes, brows and beard.</summary>
internal sealed partial class FaceBrush
{
    private Vector3 Lips(Vector3 colour, Vector3 place, ref float gloss, ref float height, out float cover)
    {
        cover = 0;
        float halfWidth = HeadField.MouthHalf(s, features) + .0006f;
        float across = MathF.Abs(place.X) / halfWidth;
        if (across > 1.15f || MathF.Abs(place.Y - HeadField.MouthY) > .036f)
            return colour;

        float arch = MathF.Max(0, 1 - across * across);
        float line = HeadField.MouthY + (.0004f + .0052f * features.MouthCorners) * across * across - .0007f * arch + .0005f * Curve.Bell(across, .38f, .20f);
        float open = features.Gap * MathF.Sqrt(arch);
        float bow = .0016f * Curve.Bell(across, .24f, .14f) - .0008f * Curve.Bell(across, 0, .08f);
        float upper = line + .0068f * s.UpperLip * MathF.Pow(arch, .9f) * (1 - .25f * across) + bow * (.6f + .4f * s.UpperLip);
        float lower = line - open - .0080f * s.LowerLip * MathF.Pow(arch, .62f);
        float inside = MathF.Min(upper - place.Y, place.Y - lower);
        var rose = new Vector3(.64f, .36f, .34f);
        var lips = female
            ? Pigment.Mix(skin * new Vector3(.85f, .58f, .58f), rose, .26f + .32f * pale)
            : Pigment.Mix(skin * new Vector3(.80f, .64f, .70f), rose, .18f * pale);
        float wrinkle = TileMap.Noise.At(place.X * 24, place.Y * 5 + seed);
        cover = Pigment.Inside(inside, female ? .0022f : .0028f) * Curve.Ease(1.03f, .80f, across);
        colour = Pigment.Mix(colour, lips * (place.Y > line ? .82f : 1.04f) * (.94f + .12f * wrinkle), cover * (female ? .80f : .68f));
        gloss = Curve.Mix(gloss, female ? .42f : .28f, cover);
        height += .00030f * Curve.Bell(inside, 0, .0010f) * arch + .00022f * wrinkle * cover;

        if (open > .001f)
        {
            float gap = MathF.Min(line - place.Y, place.Y - line + open);
            float side = MathF.Abs(place.X), between = Curve.Bell(side, 0, .0005f) + Curve.Bell(side, .0085f, .0005f) + Curve.Bell(side, .0152f, .0005f) + Curve.Bell(side, .0220f, .0005f);
            bool teeth = place.Y > line - .0066f + .0012f * between;
            var mouth = teeth
                ? new Vector3(.64f, .60f, .53f) * ((1 - .75f * across * across) * (1 - .42f * between) * Curve.Mix(.72f, 1, Curve.Ease(0, .0025f, line - place.Y)))
                : new Vector3(.20f, .07f, .07f);
            height -= .0012f * Pigment.Inside(gap, .0010f) + .0002f * between;
            gloss = Curve.Mix(gloss, .5f, Pigment.Inside(gap, .0008f));
            return Pigment.Mix(colour, mouth, Pigment.Inside(gap, .0008f) * Curve.Ease(1, .9f, across));
        }

        float seam = Curve.Bell(place.Y - line, 0, (isFar ? .0021f : .00050f) + .0003f * arch) * Curve.Ease(1.08f, .90f, across);
        colour *= 1 - .30f * Curve.Bell(across, place.Y, 1.02f, line - .0004f, .07f, .0022f); // the corners lie deep
        height -= .0009f * seam;
        return Pigment.Mix(colour, skin * new Vector3(.30f, .17f, .16f), seam * (isFar ? 1 : .9f));
    }

    /// <summary>Wet rims and the roots of the lashes; the eyes between them are the renderer's.</summary>
    private Vector3 LidEdges(Vector3 colour, Vector3 place)
    {
        float fromNose = MathF.Abs(place.X) - s.EyeX, up = place.Y - EyeY, a = fromNose / s.EyeHalf;
        if (MathF.Abs(a) > 1.3f || MathF.Abs(up) > .014f)
            return colour;
        var (upper, lower, tilt) = Lids;
        float arch = MathF.Max(0, 1 - a * a);
        float top = upper * MathF.Pow(arch, .7f) * (1 - .12f * a) + tilt * a, bottom = -lower * MathF.Pow(arch, .8f) * (1 + .18f * a) + tilt * a;
        float rim = Curve.Ease(.0016f, .0002f, bottom - up) * arch;
        colour = Pigment.Mix(colour, skin * new Vector3(1.0f, .78f, .74f), up < bottom ? .6f * rim : 0);
        float lashes = Curve.Ease(female ? .0030f : .0016f, 0, up - top) * (up > top - .001f ? 1 : 0) * Curve.Ease(1.0f, .80f, MathF.Abs(a));
        return Pigment.Mix(colour, lash, lashes * (female ? .95f : .50f));
    }

    /// <summary>From afar an eye is two pixels high: it is opened wider, and reads by its dark iris between strong lashes.</summary>
    private const float DistantEyes = 1.3f;

    private Vector3 Eyes(Vector3 colour, Vector3 place, ref float gloss)
    {
        float fromNose = MathF.Abs(place.X) - s.EyeX, up = place.Y - EyeY, a = fromNose / s.EyeHalf;
        if (MathF.Abs(a) > 1.25f || MathF.Abs(up) > .014f)
            return colour;
        var (upper, lower, tilt) = Lids;
        (upper, lower) = (upper * DistantEyes, lower * DistantEyes);
        float arch = MathF.Max(0, 1 - a * a);
        float top = upper * MathF.Pow(arch, .7f) * (1 - .12f * a) + tilt * a, bottom = -lower * MathF.Pow(arch, .8f) * (1 + .18f * a) + tilt * a;
        float open = Pigment.Inside(MathF.Min(top - up, up - bottom), .0008f) * Curve.Ease(1.03f, .95f, MathF.Abs(a));
        if (open > 0)
        {
            float distance = MathF.Sqrt(fromNose * fromNose + up * up * .5f);
            var eye = Pigment.Mix(skin * .40f + white * .30f, iris * .20f, Pigment.Inside(.0072f - distance, .0014f));
            colour = Pigment.Mix(colour, eye, open);
            gloss = Curve.Mix(gloss, .1f, open);
        }

        float lashes = Pigment.Inside((female ? .0024f : .0017f) - MathF.Abs(up - MathF.Max(top, tilt * a)), .0010f) * Curve.Ease(1.15f, 1, MathF.Abs(a));
        return Pigment.Mix(colour, lash, lashes * .9f);
    }

    private Vector3 Brows(Vector3 colour, Vector3 place, ref float height)
    {
        float start = .0105f + (s.EyeX - .0318f), along = (MathF.Abs(place.X) - start) / .0405f;
        if (along is < -.08f or > 1.05f || place.Y is < 1.703f or > 1.745f)
            return colour;
        float middle = (female ? 1.7185f : isFar ? 1.7168f : 1.7152f) + s.BrowHeight + .0036f * features.Brows + .0046f * s.BrowArch * MathF.Sin(MathF.Max(0, along) * 2.35f)
            - (female ? .0026f : .0040f) * features.Frown * (1 - along) + (female ? .0034f : .0020f) * (1 - along) - .0014f;
        float half = .0054f * s.BrowThick * (1 - .55f * along * along) * Curve.Mix(.45f, 1, Curve.Ease(-.08f, .30f, along));
        float up = (place.Y - middle) / MathF.Max(half, 1e-5f);
        if (MathF.Abs(up) > 1.7f)
            return colour;
        // Hairs start upright near the nose and lie down towards the temple.
        float lean = Curve.Mix(.35f, 2.6f, Curve.Ease(0, .55f, along)), level = MathF.Abs(place.X) - lean * (place.Y - middle) * (up < 0 ? 1 : .8f);
        float hairs = TileMap.Hairs.At(level / .031f + (place.X > 0 ? .37f : 0), place.Y / .07f + along * .4f);
        float dense = Curve.Ease(1.5f, .10f, MathF.Abs(up)) * Curve.Ease(1.04f, .65f, along) * Curve.Ease(-.10f, .42f, along);
        float cover = Math.Clamp((hairs - Curve.Mix(.80f, female ? -.05f : .06f, dense)) * 3.2f, 0, 1) * Curve.Ease(1.7f, 1.0f, MathF.Abs(up));
        if (isFar)
            cover = .95f * dense;
        height += .00028f * cover;
        colour = Pigment.Mix(colour, skin * .78f, .35f * dense);
        return Pigment.Mix(colour, BrowColour * (.46f + .45f * hairs), cover * .90f);
    }

    private Vector3 Whiskers(Vector3 colour, Vector3 place, float lips, ref float height, ref float gloss)
    {
        float strength = MathF.Max(face.Beard, hair.Style == HairStyle.Bald ? .14f : .22f); // the shadow of a shave
        float cover = beard.Cover(place, Curve.Mix(.015f, .0115f, Curve.Ease(.2f, .9f, strength)));
        if (cover <= 0)
            return colour;
        float slant = .35f * MathF.Abs(place.X) * (place.Y < 1.66f ? 1 : 0);
        float around = MathF.Atan2(place.X, place.Z + .012f) * .09f + MathF.CopySign(slant * (1.66f - place.Y) * 8, place.X);
        float under = Curve.Ease(1.605f, 1.585f, place.Y);
        float wide = Curve.Mix(.022f, .044f, strength), tall = Curve.Mix(.002f, .055f, strength), fall = place.Y - place.Z * under;
        float hairs = .6f * TileMap.Hairs.At(around / wide, fall / tall) + .4f * TileMap.Hairs.At(around / wide * .7f + .4f, fall / tall * .7f + .2f);
        cover *= Curve.Ease(1, .15f, lips + .5f * (1 - hairs)); // single hairs reach over the lip's edge
        // Under the strokes the skin itself is shaded by the roots.
        var shade = Pigment.Mix(skin * new Vector3(.70f, .73f, .80f), BrowColour * .9f, Curve.Ease(.3f, .9f, strength));
        colour = Pigment.Mix(colour, shade, cover * (.24f + .70f * Curve.Ease(.10f, .95f, strength)) * (.75f + .25f * hairs));
        float strokes = cover * Math.Clamp((hairs - Curve.Mix(.78f, .30f, strength * cover)) * 6, 0, 1);
        height += .00040f * strokes * MathF.Min(1, strength * 1.4f);
        gloss = Curve.Mix(gloss, .12f, strokes);
        return Pigment.Mix(colour, BrowColour * (.45f + .75f * hairs), strokes * (.12f + .78f * Curve.Ease(.15f, .8f, strength)));
    }
}
