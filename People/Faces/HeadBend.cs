using System.Numerics;
using People.Shapes;

namespace People.Faces;

/// <summary>Bends the measured head to somebody's own: bones first, then what lies on them.</summary>
internal sealed class HeadBend(HeadShape s)
{
    private const float EyeX = Sculpture.EyeX, EyeY = Sculpture.EyeY, MouthY = Sculpture.MouthY;

    /// <summary>Where a place of the measured head comes to lie.</summary>
    public Vector3 Bend(Vector3 place)
    {
        var p = place with { X = MathF.Abs(place.X) };
        var moved = p + Skull(p);
        if (p.Y < 1.72f)
            moved += Jaw(p);
        if (p.Z > .02f && p.Y is > 1.57f and < 1.78f)
            moved += Eyes(p) + Nose(p) + Mouth(p);
        return place.X < 0 ? moved with { X = -moved.X } : moved;
    }

    /// <summary>And from where it came: bends are small and soft.</summary>
    public Vector3 Straighten(Vector3 place)
    {
        var first = place - (Bend(place) - place);
        return place - (Bend(first) - first);
    }

    private Vector3 Skull(Vector3 p)
    {
        float skull = Curve.Ease(1.655f, 1.705f, p.Y), behind = Curve.Ease(0, -.06f, p.Z), front = Curve.Ease(.02f, .05f, p.Z);
        float cheek = .055f * (s.CheekBones - 1) * Curve.Bell(p.X, p.Y, .058f, 1.684f, .020f, .017f) * Curve.Ease(-.005f, .03f, p.Z);
        float brow = .0030f * s.BrowRidge * Curve.Bell(p.X, p.Y, .024f, 1.7240f, .021f, .0075f) + .0016f * s.BrowRidge * Curve.Bell(p.X, p.Y, 0, 1.7230f, .012f, .0080f);
        return new Vector3(
            p.X * (s.SkullWidth - 1) * skull + cheek,
            0,
            (p.Z + .012f) * (s.SkullLength - 1) * behind * skull + front * (s.Forehead * Curve.Ease(1.728f, 1.760f, p.Y) + brow) + .5f * cheek);
    }

    private Vector3 Jaw(Vector3 p)
    {
        float jaw = Curve.Ease(1.692f, 1.622f, p.Y) * Curve.Ease(1.560f, 1.595f, p.Y), front = Curve.Ease(-.03f, .045f, p.Z), below = Curve.Ease(1.645f, 1.600f, p.Y) * Curve.Ease(1.52f, 1.58f, p.Y);
        float flesh = .014f * (s.Flesh - 1) * (Curve.Bell(p.X, p.Y, .044f, 1.655f, .026f, .030f) + .8f * Curve.Bell(p.X, p.Y, .030f, 1.598f, .026f, .014f)) * front;
        float chin = front * Curve.Ease(1.640f, 1.605f, p.Y) * Curve.Ease(1.560f, 1.595f, p.Y);
        float neck = (.90f * s.Neck - 1) * Curve.Ease(1.615f, 1.570f, p.Y) * Curve.Ease(1.495f, 1.555f, p.Y);
        return new Vector3(
            p.X * (.48f * (s.Jaw - 1) * jaw * Curve.Ease(.010f, .038f, p.X) + .20f * (s.Chin - 1) * chin + neck) + flesh * Curve.Ease(0, .012f, p.X),
            -s.Longer * below - s.JawDrop * Curve.Bell(p.X, p.Y, .056f, 1.622f, .016f, .018f),
            (p.Z + .035f) * neck + flesh + front * (s.ChinForward * Curve.Bell(p.X, p.Y, 0, 1.600f, .027f, .020f) + .006f * (s.Chin - 1) * Curve.Bell(p.X, p.Y, 0, 1.600f, .024f, .016f))
                - .0009f * s.Cleft * Curve.Bell(p.X, p.Y, 0, 1.6010f, .0060f, .0065f) * front);
    }

    private Vector3 Eyes(Vector3 p)
    {
        float x = p.X - EyeX, y = p.Y - EyeY, near = Curve.Ease(.026f, .012f, new Vector2(x, 1.25f * y).Length());
        float brow = Curve.Bell(p.X, p.Y, .028f, 1.7200f, .026f, .0090f);
        return near * new Vector3(s.EyeX - EyeX + x * (s.EyeWide - 1), y * (s.EyeOpen - 1) + s.EyeTilt * x / Sculpture.EyeHalf, -s.EyeDeep) + new Vector3(0, s.BrowHeight * brow, 0);
    }

    private Vector3 Nose(Vector3 p)
    {
        float wings = Curve.Bell(p.X, p.Y, .010f, 1.6620f, .011f, .0130f), tip = Curve.Bell(p.X, p.Y, 0, 1.6670f, .012f, .0110f);
        float bridge = Curve.Bell(p.X, p.Y, 0, 1.6870f, .0085f, .0160f), whole = Curve.Bell(p.X, p.Y, 0, 1.6670f, .014f, .0200f) * Curve.Ease(.068f, .084f, p.Z);
        return new Vector3(
            p.X * ((s.NoseWidth - 1) * .85f * wings + (s.NoseTip - 1) * .8f * tip + (s.NoseWidth - 1) * .35f * bridge),
            -s.NoseLength * whole + s.NoseUp * tip * Curve.Ease(.078f, .095f, p.Z),
            s.NoseForward * whole + (s.NoseHump + .35f * s.NoseForward) * bridge);
    }

    private Vector3 Mouth(Vector3 p)
    {
        float y = p.Y - MouthY, near = Curve.Ease(.036f, .024f, p.X) * Curve.Ease(.022f, .010f, MathF.Abs(y)), lip = Curve.Bell(p.X, y, 0, 0, .017f, .0105f);
        float full = (y > 0 ? s.UpperLip : s.LowerLip) - 1;
        return new Vector3(p.X * (s.Mouth - 1) * near, .42f * y * full * lip, s.MouthForward * Curve.Bell(p.X, y, 0, 0, .024f, .017f) + .0026f * full * lip * Curve.Ease(0, .004f, MathF.Abs(y)));
    }
}
