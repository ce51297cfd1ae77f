using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Mouth, eyes, brows and beard.</summary>
internal sealed partial class FaceBrush
{
    /// <summary>They lie where the photograph is red; men's are narrower, and hardly redder than their skin.</summary>
    private Vector3 Lips(Vector3 colour, Vector3 place, Vector3 tint, ref float gloss, out float cover)
    {
        float across = MathF.Abs(place.X) / Sculpture.MouthHalf, arch = MathF.Max(0, 1 - across * across),
            up = place.Y - Sculpture.MouthY + .0016f * across * across;
        cover = 0;
        if (arch == 0 || MathF.Abs(up) > .030f)
        {
            return colour;
        }
        float open = features.Gap * MathF.Sqrt(arch), inside = (female ? .0110f : .0084f) * MathF.Pow(arch, .6f) - MathF.Abs(up + .0006f);
        cover = Curve.Ease(1.06f, 1.20f, tint.X / tint.Y) * Pigment.Inside(inside, .0026f);
        gloss = Curve.Mix(gloss, female ? .42f : .28f, cover);
        var blood = Vector3.Lerp(new(.82f, .72f, .75f), female ? new(.98f, .73f, .78f) : new(.94f, .77f, .81f), up > 0 ? pale : .5f + .5f * pale);
        colour = Pigment.Mix(colour, skin * blood * ((up > 0 ? .55f : .48f) + .70f * tint.Y - .14f * face.Beard), cover);
        var between = skin * new Vector3(.34f, .24f, .22f);
        if (!isFar)
        {
            return Pigment.Mix(colour, between, .55f * Curve.Bell(up - .0016f * across * across, 0, .0008f) * Curve.Ease(0, .12f, arch));
        }
        if (open > .001f)
        {
            var mouth = up > -.0066f ? new Vector3(.64f, .60f, .53f) * (1 - .75f * across * across) : new Vector3(.20f, .07f, .07f);
            return Pigment.Mix(colour, mouth, Pigment.Inside(MathF.Min(-up, up + open), .0008f));
        }
        // Near faces look friendly at rest: with corners that hang, far ones would sulk.
        return Pigment.Mix(colour, between, Curve.Bell(up - .0040f * across * across, 0, .0021f) * Curve.Ease(0, .2f, arch));
    }

    /// <summary>How far a place lies from the middle of the eye towards the temple, and within its lids.</summary>
    private static (float Aside, float Top, float Bottom) Lids(Vector3 place, float wider = 1)
    {
        float aside = (MathF.Abs(place.X) - Sculpture.EyeX) / Sculpture.EyeHalf, arch = MathF.Max(0, 1 - aside * aside), up = place.Y - Sculpture.EyeY;
        return (aside, wider * Sculpture.UpperLid * MathF.Pow(arch, .7f) * (1 - .12f * aside) - up,
            up + wider * Sculpture.LowerLid * MathF.Pow(arch, .8f) * (1 + .18f * aside));
    }

    /// <summary>The roots of the lashes; the eyes between them are the renderer's.</summary>
    private Vector3 Lashes(Vector3 colour, Vector3 place)
    {
        var (aside, top, _) = Lids(place);
        if (MathF.Abs(aside) > 1.1f || MathF.Abs(top) > .006f)
        {
            return colour;
        }
        var lashes = Curve.Ease(female ? -.0026f : -.0014f, 0, top) * Curve.Ease(1.05f, .80f, MathF.Abs(aside));
        return Pigment.Mix(colour, lash, lashes * (female ? .85f : .50f));
    }

    /// <summary>From afar an eye is two pixels high: it is opened wider, and reads by its dark iris between strong lashes.</summary>
    private const float DistantEyes = 1.3f;

    private Vector3 Eyes(Vector3 colour, Vector3 place, ref float gloss)
    {
        var (aside, top, bottom) = Lids(place, DistantEyes);
        if (MathF.Abs(aside) > 1.25f || MathF.Abs(top) > .012f)
        {
            return colour;
        }
        var open = Pigment.Inside(MathF.Min(top, bottom), .0008f) * Curve.Ease(1.03f, .95f, MathF.Abs(aside));
        if (open > 0)
        {
            float up = place.Y - Sculpture.EyeY, distance = new Vector2(aside * Sculpture.EyeHalf, .7f * up).Length();
            var eye = Pigment.Mix(skin * .35f + white * .50f, iris * .20f, Pigment.Inside(.0072f - distance, .0014f));
            colour = Pigment.Mix(colour, eye, open);
            gloss = Curve.Mix(gloss, .1f, open);
        }
        var lashes = Pigment.Inside((female ? .0024f : .0017f) - MathF.Abs(top), .0010f) * Curve.Ease(1.15f, 1, MathF.Abs(aside));
        return Pigment.Mix(colour, lash, lashes * .9f);
    }

    private Vector3 Brows(Vector3 colour, Vector3 place, ref float height)
    {
        var (along, middle, half) = s.Brow(place.X, sex);
        if (along is < -.08f or > 1.05f || place.Y is < 1.703f or > 1.745f)
        {
            return colour;
        }
        middle += .0036f * features.Brows - (female ? .0026f : .0040f) * features.Frown * (1 - along);
        var up = (place.Y - middle) / MathF.Max(half, 1e-5f);
        if (MathF.Abs(up) > 1.7f)
        {
            return colour;
        }
        // Hairs start upright near the nose and lie down towards the temple.
        float lean = Curve.Mix(.35f, 2.6f, Curve.Ease(0, .55f, along)), level = MathF.Abs(place.X) - lean * (place.Y - middle) * (up < 0 ? 1 : .8f);
        var hairs = TileMap.Hairs.At(level / .031f + (place.X > 0 ? .37f : 0), place.Y / .07f + along * .4f);
        var dense = Curve.Ease(1.6f, .25f, MathF.Abs(up)) * Curve.Ease(1.10f, .70f, along) * Curve.Ease(-.14f, .22f, along);
        var cover = Math.Clamp((hairs - Curve.Mix(.72f, .18f, dense)) * 3.2f, 0, 1) * Curve.Ease(1.7f, 1.0f, MathF.Abs(up));
        if (isFar)
        {
            cover = .95f * dense;
        }
        height += .00028f * cover;
        colour = Pigment.Mix(colour, skin * .78f, .35f * dense);
        return Pigment.Mix(colour, BrowColour * (.62f + .50f * hairs), cover * (female ? .72f : .84f));
    }

    /// <summary>Hairs in small tufts with skin between them, which their roots turn grey; towards the edge they are ever fewer.</summary>
    private Vector3 Whiskers(Vector3 colour, Vector3 place, float lips, ref float height, ref float gloss)
    {
        var cover = beard.Cover(place, place.Z > .06f ? .006f : .014f) * (1 - lips);
        if (cover <= 0)
        {
            return colour;
        }
        float fall = place.Y - place.Z * Curve.Ease(1.603f, 1.583f, place.Y), length = Curve.Mix(.005f, .034f, face.Beard * face.Beard);
        var around = MathF.Atan2(MathF.Abs(place.X), place.Z + .012f) * .09f + .3f * fall + (place.X > 0 ? .31f : 0);
        var hairs = isFar ? 0 : TileMap.Hairs.At(around / .038f, fall / length) + .7f * TileMap.Noise.At(around / .024f, fall / (.020f + length)) - .85f;
        var dense = cover * Curve.Mix(.05f, .92f, face.Beard * MathF.Sqrt(face.Beard)) * Curve.Mix(.80f, 1, Curve.Ease(.050f, .025f, MathF.Abs(place.X)));
        var strokes = Math.Clamp(dense + 2.5f * hairs * MathF.Sqrt(dense * (1 - dense)), 0, 1);
        colour = Pigment.Mix(colour, colour.Y * new Vector3(1, .85f, .81f), cover * (.28f + .50f * face.Beard) * (1 - .6f * Fair));
        height += .0005f * strokes;
        gloss *= 1 - MathF.Min(1, 1.6f * dense);
        return Pigment.Mix(colour, BeardColour * (.9f + 1.1f * (TileMap.Hairs.At(around / .040f + .5f, fall / length + .3f) - .5f) * (isFar ? 0 : 1)), strokes);
    }
}
