using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>Shade that lies in the hollows of a face in any light, and the muscles of the neck.</summary>
internal sealed partial class FaceBrush
{
    /// <summary>Bright days flatten a face: its hollows keep some shade, the cheekbones some light.</summary>
    private float Form(float side, float y, ref float height)
    {
        var hollows =
            .1f * Curve.Bell(side, y, .050f, 1.652f, .014f, .020f) + .4f * Curve.Bell(side, y, .062f, 1.742f, .012f, .022f)
                + .6f * Curve.Bell(side, y, .019f, 1.684f, .005f, .016f);
        var mouth =
            1.1f * Curve.Bell(side, y, 0, 1.6165f, .015f, .0045f) + .9f * Curve.Bell(side, y, .005f, 1.6530f, .009f, .0035f)
                + .2f * Curve.Bell(side, y, .0285f, 1.6320f, .0040f, .0050f);
        var sockets =
            .3f * Curve.Bell(side, y, .0175f, 1.7115f, .0065f, .0075f) + .25f * Curve.Bell(side, y, .036f, 1.7140f, .013f, .0040f)
                + .20f * Curve.Bell(side, y, .029f, 1.7060f, .022f, .0130f) + LidFolds(side, y, ref height);
        return 1 + (female ? .5f : 1) * .10f * Curve.Bell(side, y, .043f, 1.685f, .014f, .008f)
            - (female ? .14f : .22f) * ((isFar ? 1 : .3f) * (hollows + mouth) + sockets);
    }

    /// <summary>The skin folds above the upper lid, and sags a little below the lower one.</summary>
    private float LidFolds(float side, float y, ref float height)
    {
        float aside = (side - Sculpture.EyeX) / (Sculpture.EyeHalf * 1.12f), arch = MathF.Max(0, 1 - aside * aside), up = y - Sculpture.EyeY;
        float above = Curve.Bell(up - Sculpture.UpperLid * MathF.Pow(arch, .7f) - .0024f, 0, .0011f),
            below = Curve.Bell(up + Sculpture.LowerLid * arch + .0052f + .0030f * aside, 0, .0016f);
        var fold = MathF.Sqrt(arch) * (.9f * above + (.35f + age) * below);
        height -= .0005f * fold;
        return fold;
    }

    /// <summary>Two muscles run from behind the ears to the pit of the neck, with the larynx between them.</summary>
    private float Neck(Vector3 place, ref float height)
    {
        const float top = 1.600f, low = 1.500f;
        float down = (top - place.Y) / (top - low), around = MathF.Atan2(MathF.Abs(place.X), place.Z + .037f),
            strong = (female ? .45f : 1) * Curve.Ease(-.25f, .15f, down);
        if (strong == 0)
        {
            return 1;
        }
        float muscle = Curve.Bell(around, Curve.Mix(1.25f, .30f, down), .22f), pit = Curve.Bell(around, Curve.Mix(.80f, .06f, down), .17f);
        var larynx = Curve.Bell(around, place.Y, 0, 1.560f, .15f, .011f);
        height += strong * (.0022f * muscle + (female ? 0 : .0030f) * larynx);
        return 1 - strong * .08f * pit;
    }
}
