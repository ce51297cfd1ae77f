using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Skin with its blood, pores and creases.</summary>
internal sealed partial class FaceBrush
{
    private static readonly Vector3 red = new(1.02f, .81f, .78f);

    /// <param name="place">The place.</param>
    /// <param name="tint">What a photograph shows there.</param>
    /// <param name="front">Whether it is in the face.</param>
    /// <param name="height">How far the finest forms stand out.</param>
    /// <param name="gloss">How much it shines.</param>
    private Vector3 Complexion(Vector3 place, Vector3 tint, bool front, ref float height, ref float gloss)
    {
        float lightness = (tint.X + tint.Y + tint.Z) / 3;
        var colour = skin * (lightness * Vector3.Lerp(Vector3.One, tint / lightness, .45f + .55f * pale));
        height += .0008f * lightness; // pores and creases lie in their own shade
        if (!front)
            return colour;
        float side = MathF.Abs(place.X), y = place.Y;
        float blush = .8f * Curve.Bell(side, y, .041f, 1.673f, .019f, .016f) + .5f * Curve.Bell(side, y, 0, 1.667f, .014f, .013f);
        colour = Pigment.Mix(colour, colour * red, blush * face.Redness * (.35f + .65f * pale));
        gloss += .10f * Curve.Bell(side, y, 0, 1.690f, .010f, .030f) + .08f * Curve.Bell(side, y, 0, 1.745f, .035f, .015f);
        return Freckles(Age(colour * Form(side, y), side, y, ref height), place);
    }

    /// <summary>Bright days flatten a face: the hollows of cheeks and temples and the sides of the nose keep some shade, the cheekbones some light.</summary>
    private float Form(float side, float y)
    {
        float hollows = Curve.Bell(side, y, .050f, 1.652f, .014f, .020f) + .7f * Curve.Bell(side, y, .062f, 1.742f, .012f, .022f) + .6f * Curve.Bell(side, y, .019f, 1.684f, .005f, .016f);
        return 1 + (female ? .5f : 1) * (.07f * Curve.Bell(side, y, .043f, 1.685f, .014f, .008f) - .17f * hollows);
    }

    /// <summary>Folds from the nose to the mouth, across the forehead and beside the eyes.</summary>
    private Vector3 Age(Vector3 colour, float side, float y, ref float height)
    {
        float down = Math.Clamp((1.6660f - y) / .033f, 0, 1);
        float smile = Curve.Bell(side - .0185f - .0125f * MathF.Pow(down, 1.3f), 0, .0026f) * Curve.Ease(0, .15f, down) * Curve.Ease(1, .70f, down);
        float wavy = y + .0035f * MathF.Cos(side * 60);
        float forehead = (Curve.Bell(wavy, 1.7465f, .0013f) + Curve.Bell(wavy, 1.7555f, .0013f) + .7f * Curve.Bell(wavy, 1.7640f, .0012f)) * Curve.Ease(.045f, .025f, side);
        float fromEye = y - Sculpture.EyeY, feet = Curve.Ease(.049f, .054f, side) * Curve.Ease(.066f, .057f, side) * Curve.Bell(fromEye, 0, .007f) * MathF.Pow(MathF.Abs(MathF.Sin(fromEye * 700 + side * 120)), 4);
        float fold = MathF.Max(0, age - .3f) * (smile + .5f * forehead + .5f * feet);
        height -= .0009f * fold;
        return colour * (1 - .10f * fold);
    }

    private Vector3 Freckles(Vector3 colour, Vector3 place)
    {
        float spots = Curve.Ease(.60f, .72f, TileMap.Noise.At(place.X * 11 + seed, place.Y * 11));
        float freckles = pale * Curve.Ease(.30f, .9f, face.Redness) * spots * Curve.Bell(MathF.Abs(place.X), place.Y, .018f, 1.683f, .022f, .016f);
        return Pigment.Mix(colour, skin * new Vector3(.80f, .62f, .50f), .5f * freckles);
    }
}
