using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Faces;

/// <summary>Skin with its blood, pores and creases.</summary>
internal sealed partial class FaceBrush
{
    private static readonly Vector3 red = new(1.02f, .81f, .78f);

    private Vector3 Complexion(Vector3 place, bool front, ref float height, ref float gloss)
    {
        float y = place.Y;
        float around = y < 1.78f ? MathF.Atan2(place.X, place.Z + .012f) * .085f : place.X, up = y < 1.78f ? y : place.Z;
        float mottle = TileMap.Noise.At(around * 7 + seed, up * 7) - .5f;
        float fine = TileMap.Noise.At(around * 38, up * 38) - .5f;
        float pores = TileMap.Noise.At(around * 27 + .4f, up * 27);
        var colour = skin * (1 + (female ? .07f : .13f) * mottle + (female ? .05f : .10f) * fine);
        colour = Pigment.Mix(colour, skin * red, pale * face.Redness * Math.Clamp(.15f + 1.2f * mottle, 0, 1) * .5f);
        height += (female ? .00010f : .00017f) * pores * (.8f + age);
        if (!front)
        {
            float crease = Curve.Bell(y + .25f * place.Z, 1.556f, .0012f) + .8f * Curve.Bell(y + .25f * place.Z, 1.534f, .0012f);
            height -= .0004f * crease * age * Curve.Ease(0, .02f, place.Z);
            return colour;
        }

        colour = Blood(colour, place, mottle);
        colour = AroundTheEyes(colour, place, ref height);
        colour = Lines(colour, place, ref height);
        colour = AroundTheNose(colour, place, ref height);
        float side = MathF.Abs(place.X);
        gloss += .10f * Curve.Bell(side, y, 0, 1.690f, .010f, .030f) + .08f * Curve.Bell(side, y, 0, 1.745f, .035f, .015f) + .20f * (pores - .5f) + .16f * mottle;
        return Freckles(colour, place);
    }

    /// <summary>Red cheeks, nose and chin; yellow where skin is thin over the bones of brow and nose.</summary>
    private Vector3 Blood(Vector3 colour, Vector3 place, float mottle)
    {
        float side = MathF.Abs(place.X), y = place.Y, noseY = 1.6700f - s.NoseLength + s.NoseUp;
        // The forehead is paler than the middle of the face.
        colour = Pigment.Mix(colour, colour * new Vector3(1.05f, 1.05f, 1.02f), Curve.Ease(1.715f, 1.745f, y));
        float blush = .95f * Curve.Bell(side, y, .041f, 1.673f, .019f, .016f) + .40f * Curve.Bell(side, y, 0, noseY, .014f, .013f)
            + .35f * Curve.Bell(side, y, 0, 1.612f, .018f, .010f) + .25f * Curve.Bell(side, y, 0, 1.745f, .040f, .014f);
        colour = Pigment.Mix(colour, skin * red, Math.Clamp(blush * (.50f + .75f * face.Redness + 1.4f * mottle) * (.35f + .65f * pale), 0, 1));
        return Pigment.Mix(colour, colour * new Vector3(1.03f, 1.0f, .92f), .7f * Curve.Bell(side, y, 0, 1.725f, .030f, .025f));
    }

    /// <summary>Thin dark skin, the crease over the lid and the bag below it.</summary>
    private Vector3 AroundTheEyes(Vector3 colour, Vector3 place, ref float height)
    {
        float ex = MathF.Abs(place.X) - s.EyeX, ey = place.Y - EyeY;
        float socket = .55f * Curve.Bell(ex, ey, 0, .0095f, .016f, .0045f) * (.5f + .5f * s.LidFold)
            + (.14f + .35f * age) * Curve.Bell(ex, ey, -.003f, -.0105f, .013f, .0040f) + .15f * Curve.Bell(ex, ey, -.0165f, .001f, .0050f, .0080f);
        colour = Pigment.Mix(colour, skin * new Vector3(.78f, .71f, .72f), Math.Clamp(socket * (female ? .8f : 1), 0, 1));

        var (upper, lower, tilt) = Lids;
        float a = ex / s.EyeHalf, arch = MathF.Max(0, 1 - a * a * .72f), line = tilt * a;
        float fold = Curve.Bell(ey - line - upper * MathF.Pow(MathF.Max(0, 1 - a * a * .8f), .7f) - .0026f * s.LidFold - .0006f, 0, .00080f) * Curve.Ease(1.05f, .70f, MathF.Abs(a));
        float bag = Curve.Bell(ey - line + lower * arch + .0055f, 0, .0012f) * Curve.Ease(1.1f, .5f, MathF.Abs(a + .2f));
        height -= .00075f * s.LidFold * fold + .0003f * (.3f + age) * bag;
        return colour * (1 - .60f * fold * (.3f + .7f * s.LidFold) - .08f * (.4f + age) * bag);
    }

    /// <summary>From the nose to the mouth, across the forehead, beside the eyes and between the brows.</summary>
    private Vector3 Lines(Vector3 colour, Vector3 place, ref float height)
    {
        float side = MathF.Abs(place.X), y = place.Y, wing = .0118f * s.NoseWidth;
        float down = Math.Clamp((1.6700f - y) / .033f, 0, 1);
        float smile = side - (wing + .0065f + .0125f * MathF.Pow(down, 1.3f));
        float depth = ((female ? .12f : .35f) + .65f * age + features.MouthCorners * (female ? .08f : .4f)) * Curve.Ease(0, .12f, down) * Curve.Ease(1, .72f, down);
        height -= .0009f * depth * Curve.Bell(smile, 0, .0016f);
        colour *= 1 - .24f * depth * Curve.Bell(smile, 0, .0016f);
        // The shade under the lower lip.
        colour *= 1 - .10f * Curve.Bell(side, y, 0, 1.6215f, .013f, .0035f);

        float wavy = y + .0035f * MathF.Cos(side * 60) + .002f * (TileMap.Noise.At(place.X * 8, seed) - .5f);
        float forehead = (Curve.Bell(wavy, 1.7465f, .0008f) + Curve.Bell(wavy, 1.7555f, .0008f) + .7f * Curve.Bell(wavy, 1.7640f, .0007f)) * Curve.Ease(.045f, .025f, side);
        height -= .00045f * forehead * MathF.Max(0, age - .2f);
        colour *= 1 - .20f * forehead * MathF.Max(0, age - .25f);
        float ey = y - EyeY, corner = s.EyeX + s.EyeHalf;
        float crow = Curve.Ease(corner + .001f, corner + .006f, side) * Curve.Ease(.062f, .055f, side) * Curve.Bell(ey, 0, .007f);
        float feet = crow * age * MathF.Pow(MathF.Abs(MathF.Sin(ey * 700 + side * 120)), 6);
        height -= .00035f * feet;
        colour *= 1 - .22f * feet;
        float frown = features.Frown * Curve.Bell(side - .0005f, y, .0055f, 1.7250f, .0008f, .0060f);
        height -= .0005f * frown;
        return colour * (1 - .15f * frown);
    }

    /// <summary>The crease behind the wing, the nostril, the groove over the lip.</summary>
    private Vector3 AroundTheNose(Vector3 colour, Vector3 place, ref float height)
    {
        float side = MathF.Abs(place.X), y = place.Y, wing = .0118f * s.NoseWidth;
        float behind = Curve.Bell(side, y, wing + .0062f, 1.6660f - .7f * s.NoseLength, .0011f, .0045f);
        height -= .0004f * behind;
        float wingBase = 1.6655f - .7f * s.NoseLength, ring = new Vector2((side - wing * .92f) / .0070f, (y - wingBase) / .0074f).Length();
        float groove = Curve.Bell(ring, 1.04f, .13f) * Curve.Ease(-.002f, .002f, y - wingBase + .6f * (side - wing)) * Curve.Ease(.003f, .006f, side);
        height -= .00030f * groove;
        colour *= 1 - .07f * groove;
        colour = Pigment.Mix(colour, skin * new Vector3(.66f, .52f, .50f), .35f * behind);
        var hole = (new Vector3(side, y, place.Z) - new Vector3(.0062f * s.NoseWidth, 1.6583f - .7f * s.NoseLength + .3f * s.NoseUp, .0880f + .6f * s.NoseForward))
            / new Vector3(.0032f * s.NoseWidth, .0024f, .0062f);
        height -= .0004f * Curve.Bell(side, y, 0, 1.6505f, .0022f, .0050f) - .0002f * Curve.Bell(side, y, .0042f, 1.6505f, .0012f, .0050f);
        return Pigment.Mix(colour, skin * new Vector3(.34f, .22f, .20f), (female ? .35f : .50f) * Curve.Ease(1.15f, .65f, hole.Length()));
    }

    private Vector3 Freckles(Vector3 colour, Vector3 place)
    {
        float spots = Curve.Ease(.60f, .72f, TileMap.Noise.At(place.X * 11 + seed, place.Y * 11));
        float freckles = pale * Curve.Ease(.30f, .9f, face.Redness) * spots * Curve.Bell(MathF.Abs(place.X), place.Y, .018f, 1.683f, .022f, .016f);
        return Pigment.Mix(colour, skin * new Vector3(.80f, .62f, .50f), .5f * freckles);
    }
}
