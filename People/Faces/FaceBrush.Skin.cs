using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Skin with its blood, pores and creases.</summary>
internal sealed partial class FaceBrush
{
    private static readonly Vector3 red = new(1, .83f, .84f);

    /// <param name="place">The place.</param>
    /// <param name="tint">What a photograph shows there.</param>
    /// <param name="pores">How light the skin is between them, round 0; it is finer than the photograph.</param>
    /// <param name="front">Whether it is in the face.</param>
    /// <param name="height">How far the finest forms stand out.</param>
    /// <param name="gloss">How much it shines.</param>
    private Vector3 Complexion(Vector3 place, Vector3 tint, float pores, bool front, ref float height, ref float gloss)
    {
        var lids = Curve.Bell(MathF.Abs(place.X), place.Y, .034f, 1.704f, .020f, .017f) * Curve.Ease(.02f, .04f, place.Z); // red and dark ones look painted
        var lips = Curve.Ease(1.9f, 1.5f, new Vector2(place.X / .018f, (place.Y - Sculpture.MouthY) / .0095f).Length());
        // The photograph's chin is pale, the neck below it red, and lips are painted later.
        tint = Vector3.Lerp(tint, Vector3.One, MathF.Max(lips, Curve.Mix(.25f, .85f, Curve.Ease(1.628f, 1.602f, place.Y))));
        float shown = (tint.X + tint.Y + tint.Z) / 3, lightness = Curve.Mix(shown, MathF.Max(shown, .90f), .6f * lids);
        var colour = skin * (lightness * Vector3.Lerp(Vector3.One, tint / shown, (.40f + .20f * pale) * (1 - .95f * lids)));
        height += .0008f * lightness; // pores and creases lie in their own shade
        if (place.Y < 1.62f)
        {
            colour *= Neck(place, ref height);
        }
        if (!front)
        {
            return colour * (1 + .06f * pores);
        }
        float side = MathF.Abs(place.X), y = place.Y, ahead = Curve.Ease(.02f, .045f, place.Z);
        var oily =
            Curve.Bell(side, y, 0, 1.685f, .013f, .030f) + .8f * Curve.Bell(side, y, 0, 1.745f, .038f, .018f)
                + .3f * Curve.Bell(side, y, .042f, 1.688f, .014f, .009f) + .4f * Curve.Bell(side, y, 0, 1.604f, .012f, .009f)
                - .8f * Curve.Bell(side, y, .026f, 1.692f, .014f, .010f);
        var coarse = (female ? .45f : 1) * (.45f + .55f * pale) * (.6f + .6f * Curve.Bell(side, y, .020f, 1.670f, .030f, .022f) + .4f * age);
        height += .00036f * coarse * pores;
        gloss = (.7f * gloss + .24f * ahead * oily) * (1 + .9f * coarse * pores) * (1 + .5f * Patches(place));
        colour = Blood(colour, side, y) * (Vector3.One + coarse * pores * new Vector3(.13f, .25f, .27f)); // where it is darker it is redder
        colour *= Vector3.One + Patches(place) * (female ? .6f : 1) * new Vector3(.05f, .10f, .12f);
        return Freckles(Age(colour * Curve.Mix(1, Form(side, y, ref height), ahead), side, y, ref height), place);
    }

    /// <summary>It reddens cheeks, nose and chin, and shows dark through the thin skin round the eyes; the forehead is paler.</summary>
    private Vector3 Blood(Vector3 colour, float side, float y)
    {
        var blush =
            1.05f * Curve.Bell(side, y, .042f, 1.672f, .027f, .025f) + 1.5f * Curve.Bell(side, y, .002f, 1.667f, .014f, .015f)
                + .6f * Curve.Bell(side, y, 0, 1.603f, .016f, .012f);
        colour = Pigment.Mix(colour, colour * red, blush * ((isFar ? .40f : .60f) + .35f * face.Redness) * (.35f + .65f * pale));
        var thin = Curve.Bell(side, y, .026f, 1.694f, .014f, .0065f) + .6f * Curve.Bell(side, y, .033f, 1.7120f, .016f, .006f);
        colour *= Vector3.One - (female ? .35f : 1) * thin * new Vector3(.10f, .08f, .04f);
        return colour * (Vector3.One + Curve.Bell(side, y, 0, 1.752f, .055f, .028f) * new Vector3(.03f, .05f, -.05f));
    }

    /// <summary>No skin is of one colour: how pale it is in patches as wide as a finger and narrower, round 0.</summary>
    private float Patches(Vector3 place) =>
        TileMap.Noise.At(place.X * 3.1f + .2f * seed, place.Y * 3.1f) + .8f * TileMap.Noise.At(place.X * 8 + .3f * seed, place.Y * 8 + .5f) - .9f;

    /// <summary>Folds from the nose to the mouth, across the forehead and beside the eyes.</summary>
    private Vector3 Age(Vector3 colour, float side, float y, ref float height)
    {
        var down = Math.Clamp((1.6660f - y) / .033f, 0, 1);
        var smile = Curve.Bell(side - .0185f - .0125f * MathF.Pow(down, 1.3f), 0, .0026f) * Curve.Ease(0, .15f, down) * Curve.Ease(1, .70f, down);
        var wavy = y + .0035f * MathF.Cos(side * 60);
        var forehead =
            (Curve.Bell(wavy, 1.7465f, .0013f) + Curve.Bell(wavy, 1.7555f, .0013f) + .7f * Curve.Bell(wavy, 1.7640f, .0012f)) * Curve.Ease(.045f, .025f, side);
        float fromEye = y - Sculpture.EyeY,
            feet =
                Curve.Ease(.049f, .054f, side) * Curve.Ease(.066f, .057f, side) * Curve.Bell(fromEye, 0, .007f)
                    * MathF.Pow(MathF.Abs(MathF.Sin(fromEye * 700 + side * 120)), 4);
        var fold = MathF.Max(0, age - .3f) * (.7f * smile + .35f * forehead + .7f * feet);
        height -= .0022f * fold;
        return colour * (1 - .25f * fold);
    }

    private Vector3 Freckles(Vector3 colour, Vector3 place)
    {
        var spots = Curve.Ease(.60f, .72f, TileMap.Noise.At(place.X * 11 + seed, place.Y * 11));
        var freckles = pale * Curve.Ease(.30f, .9f, face.Redness) * spots * Curve.Bell(MathF.Abs(place.X), place.Y, .018f, 1.683f, .022f, .016f);
        return Pigment.Mix(colour, skin * new Vector3(.80f, .62f, .50f), .5f * freckles);
    }
}
