using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Mouth, eyes, brows and beard.</summary>
internal sealed partial class FaceBrush
{
    /// <summary>The photograph shows their form; women's are redder.</summary>
    private Vector3 Lips(Vector3 colour, Vector3 place, ref float gloss, out float cover)
    {
        float across = MathF.Abs(place.X) / Sculpture.MouthHalf, arch = MathF.Max(0, 1 - across * across), up = place.Y - Sculpture.MouthY + .0016f * across * across;
        cover = 0;
        if (arch == 0 || MathF.Abs(up) > .030f)
            return colour;
        float open = features.Gap * MathF.Sqrt(arch), full = female ? 1 : up > 0 ? .88f : .68f, inside = up > 0 ? .0078f * full * MathF.Pow(arch, .8f) - up : up + open + .0092f * full * MathF.Pow(arch, .6f);
        cover = Pigment.Inside(inside, .0042f) * Curve.Ease(0, .35f, arch);
        gloss = Curve.Mix(gloss, female ? .32f : .18f, cover);
        float shown = (colour.X + colour.Y + colour.Z) / (skin.X + skin.Y + skin.Z);
        colour = Pigment.Mix(colour, Pigment.Mix(colour, skin * shown, female ? .55f : .85f) * (female ? new Vector3(.86f, .68f, .69f) : new Vector3(.60f, .51f, .53f) * (1 - .25f * face.Beard)), isFar ? .35f * cover : cover); // the photographed ones are too red
        colour *= 1 + cover * (up > 0 ? .22f : -.10f * Curve.Ease(.75f, .20f, arch)); // the upper one looks down: unpainted it would be black
        var between = skin * new Vector3(.34f, .24f, .22f);
        if (!isFar)
            return Pigment.Mix(colour, between, .5f * Curve.Bell(up, 0, .0011f) * Curve.Ease(0, .12f, arch));
        if (open > .001f)
        {
            var mouth = up > -.0066f ? new Vector3(.64f, .60f, .53f) * (1 - .75f * across * across) : new Vector3(.20f, .07f, .07f);
            return Pigment.Mix(colour, mouth, Pigment.Inside(MathF.Min(-up, up + open), .0008f));
        }
        return Pigment.Mix(colour, between, Curve.Bell(up, 0, .0021f) * Curve.Ease(0, .2f, arch));
    }

    /// <summary>How far a place lies from the middle of the eye towards the temple, and within its lids.</summary>
    private static (float Aside, float Top, float Bottom) Lids(Vector3 place, float wider = 1)
    {
        float aside = (MathF.Abs(place.X) - Sculpture.EyeX) / Sculpture.EyeHalf, arch = MathF.Max(0, 1 - aside * aside), up = place.Y - Sculpture.EyeY;
        return (aside, wider * Sculpture.UpperLid * MathF.Pow(arch, .7f) * (1 - .12f * aside) - up, up + wider * Sculpture.LowerLid * MathF.Pow(arch, .8f) * (1 + .18f * aside));
    }

    /// <summary>Their roots; the eyes between them are the renderer's.</summary>
    private Vector3 Lashes(Vector3 colour, Vector3 place)
    {
        var (aside, top, _) = Lids(place);
        if (MathF.Abs(aside) > 1.1f || MathF.Abs(top) > .006f)
            return colour;
        float lashes = Curve.Ease(female ? -.0026f : -.0014f, 0, top) * Curve.Ease(1.05f, .80f, MathF.Abs(aside));
        return Pigment.Mix(colour, lash, lashes * (female ? .75f : .25f));
    }

    /// <summary>From afar an eye is two pixels high: it is opened wider, and reads by its dark iris between strong lashes.</summary>
    private const float DistantEyes = 1.3f;

    private Vector3 Eyes(Vector3 colour, Vector3 place, ref float gloss)
    {
        var (aside, top, bottom) = Lids(place, DistantEyes);
        if (MathF.Abs(aside) > 1.25f || MathF.Abs(top) > .012f)
            return colour;
        float open = Pigment.Inside(MathF.Min(top, bottom), .0008f) * Curve.Ease(1.03f, .95f, MathF.Abs(aside));
        if (open > 0)
        {
            float up = place.Y - Sculpture.EyeY, distance = new Vector2(aside * Sculpture.EyeHalf, .7f * up).Length();
            var eye = Pigment.Mix(skin * .35f + white * .50f, iris * .20f, Pigment.Inside(.0072f - distance, .0014f));
            colour = Pigment.Mix(colour, eye, open);
            gloss = Curve.Mix(gloss, .1f, open);
        }

        float lashes = Pigment.Inside((female ? .0024f : .0017f) - MathF.Abs(top), .0010f) * Curve.Ease(1.15f, 1, MathF.Abs(aside));
        return Pigment.Mix(colour, lash, lashes * .9f);
    }

    private Vector3 Brows(Vector3 colour, Vector3 place, ref float height)
    {
        var (along, middle, half) = s.Brow(place.X, sex);
        if (along is < -.08f or > 1.05f || place.Y is < 1.703f or > 1.745f)
            return colour;
        middle += .0036f * features.Brows - (female ? .0026f : .0040f) * features.Frown * (1 - along);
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
        return Pigment.Mix(colour, BrowColour * (.62f + .50f * hairs), cover * .84f);
    }

    private Vector3 Whiskers(Vector3 colour, Vector3 place, float lips, ref float height, ref float gloss)
    {
        float strength = MathF.Max(face.Beard, hair.Style == HairStyle.Bald ? .14f : .22f); // the shadow of a shave
        float cover = beard.Cover(place, .0165f);
        cover *= Curve.Mix(.94f, 1, Curve.Ease(.052f, .030f, MathF.Abs(place.X))); // thinner on the cheeks than round the mouth
        cover *= 1 - .45f * Fair * Curve.Ease(.75f, .45f, strength); // one hardly sees fair stubble
        if (cover <= 0)
            return colour;
        float slant = .35f * MathF.Abs(place.X) * (place.Y < 1.66f ? 1 : 0);
        float around = MathF.Atan2(place.X, place.Z + .012f) * .09f + MathF.CopySign(slant * (1.66f - place.Y) * 8, place.X);
        float under = Curve.Ease(1.603f, 1.583f, place.Y);
        float wide = Curve.Mix(.020f, .028f, strength), tall = Curve.Mix(.002f, .026f, strength), fall = place.Y - place.Z * under;
        around += .22f * fall; // none stands upright in the middle of the chin
        float hairs = .6f * TileMap.Hairs.At(around / wide, fall / tall) + .4f * TileMap.Hairs.At(around / wide * .7f + .4f, fall / tall * .7f + .2f);
        cover *= Curve.Ease(1.15f, .45f, lips + .5f * (1 - hairs)); // single hairs reach over the lip's edge
        // Under the strokes the skin itself is shaded by the roots.
        var shade = Pigment.Mix(skin * new Vector3(.69f, .655f, .74f), Vector3.Min(BeardColour * .9f, skin * Curve.Mix(.50f, .72f, Fair)), Curve.Ease(.3f, .9f, strength)); // grey ones grow among dark ones
        colour = Pigment.Mix(colour, shade, cover * Curve.Mix(cover, 1, .3f) * (.22f + .66f * Curve.Ease(.10f, .75f, strength)) * Curve.Mix(.55f + .45f * hairs, 1, Curve.Ease(.3f, .8f, strength)));
        float strokes = cover * Math.Clamp((hairs - Curve.Mix(.78f, .22f, strength * cover)) * 4, 0, 1);
        height += .00040f * strokes * MathF.Min(1, strength * 1.4f);
        gloss = Curve.Mix(gloss, .12f, strokes);
        return Pigment.Mix(colour, Vector3.Min(BeardColour * (.62f + .50f * hairs) + new Vector3(.07f * hairs), skin * Curve.Mix(.62f, .90f, Fair)), strokes * (.12f + .70f * Curve.Ease(.15f, .8f, strength)));
    }
}
