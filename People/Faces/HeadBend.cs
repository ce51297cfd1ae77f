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
        {
            moved += Jaw(p) + Neck(p);
        }
        if (p.Z > .02f && p.Y is > 1.57f and < 1.78f)
        {
            moved += Eyes(p) + Nose(p) + Mouth(p);
        }
        return place.X < 0 ? moved with { X = -moved.X } : moved;
    }

    /// <summary>From where <see cref="Bend"/> has moved a place: bends are small and soft.</summary>
    public Vector3 Straighten(Vector3 place)
    {
        var first = place - (Bend(place) - place);
        return place - (Bend(first) - first);
    }

    private Vector3 Skull(Vector3 p)
    {
        float skull = Curve.Ease(1.655f, 1.705f, p.Y), behind = Curve.Ease(0, -.06f, p.Z), front = Curve.Ease(.02f, .05f, p.Z);
        var cheek = .055f * (s.CheekBones - 1) * Curve.Bell(p.X, p.Y, .058f, 1.684f, .020f, .017f) * Curve.Ease(-.005f, .03f, p.Z);
        var brow = .0036f * s.BrowRidge * Curve.Bell(p.X, p.Y, 0, 1.7250f, .046f, p.Y > 1.725f ? .020f : .011f);
        return new Vector3(
            p.X * (s.SkullWidth - 1) * skull + cheek,
            0,
            (p.Z + .012f) * (s.SkullLength - 1) * behind * skull + front * (s.Forehead * Curve.Ease(1.728f, 1.760f, p.Y) + brow) + .5f * cheek);
    }

    /// <summary>How far a place lies above the slope from below the chin to the nape, where the head ends and the neck begins.</summary>
    public static float AboveTheNeck(Vector3 place) => place.Y - 1.586f + .42f * (place.Z - .045f);

    /// <summary>A strong one is as broad as the jaw, and grows out of the skull behind the ears.</summary>
    private Vector3 Neck(Vector3 p)
    {
        var neck = Curve.Ease(.010f + .065f * Curve.Ease(.025f, -.035f, p.Z), -.030f, AboveTheNeck(p)) * (s.Neck < 1 ? 1 : Curve.Ease(1.480f, 1.540f, p.Y));
        return neck * (s.Neck - 1) * new Vector3(p.X, 0, .7f * (p.Z + .005f));
    }

    private Vector3 Jaw(Vector3 p)
    {
        float head = Curve.Ease(-.040f, .006f, AboveTheNeck(p)), front = Curve.Ease(-.03f, .045f, p.Z);
        float jaw = Curve.Ease(1.700f, 1.620f, p.Y) * Curve.Ease(-.050f, -.005f, p.Z), chin = front * Curve.Ease(1.640f, 1.600f, p.Y);
        var angle = s.JawDrop * Curve.Bell(p.Y, p.Z, 1.618f, .004f, .020f, .026f) * Curve.Ease(.020f, .050f, p.X);
        var flesh =
            front * (.0010f * Curve.Bell(p.X, p.Y, .046f, 1.678f, .020f, .018f) + .010f * (s.Flesh - 1) * Curve.Bell(p.X, p.Y, .048f, 1.650f, .022f, .028f));
        return head * new Vector3(
            p.X * (.5f * (s.Jaw - 1) * jaw + .4f * (s.Chin - 1) * chin) + flesh * Curve.Ease(0, .040f, p.X) + .5f * angle,
            -s.Longer * front * Curve.Ease(1.630f, 1.595f, p.Y) - angle,
            flesh
                + front
                    * (s.ChinForward * Curve.Bell(p.X, p.Y, 0, 1.603f, .022f, .013f) - .0009f * s.Cleft * Curve.Bell(p.X, p.Y, 0, 1.6010f, .0060f, .0065f)));
    }

    private Vector3 Eyes(Vector3 p)
    {
        float x = p.X - EyeX, y = p.Y - EyeY, near = Curve.Ease(.026f, .012f, new Vector2(x, 1.25f * y).Length());
        var brow = Curve.Bell(p.X, p.Y, .028f, 1.7200f, .026f, .0090f);
        return near * new Vector3(s.EyeX - EyeX + x * (s.EyeWide - 1), y * (s.EyeOpen - 1) + s.EyeTilt * x / Sculpture.EyeHalf, -s.EyeDeep)
            + new Vector3(0, s.BrowHeight * brow, 0);
    }

    private Vector3 Nose(Vector3 p)
    {
        float wings = Curve.Bell(p.X, p.Y, .010f, 1.6620f, .011f, .0130f), tip = Curve.Bell(p.X, p.Y, 0, 1.6670f, .012f, .0110f);
        float bridge = Curve.Bell(p.X, p.Y, 0, 1.6870f, .0085f, .0160f),
            whole = Curve.Bell(p.X, p.Y, 0, 1.6700f, .016f, .0180f) * Curve.Ease(.070f, .098f, p.Z);
        return new Vector3(
            p.X * ((s.NoseWidth - 1) * .85f * wings + (s.NoseTip - 1) * .8f * tip + .35f * (s.NoseWidth - 1.4f) * bridge),
            -s.NoseLength * whole + s.NoseUp * tip * Curve.Ease(.078f, .095f, p.Z),
            s.NoseForward * whole + (s.NoseHump + .35f * s.NoseForward) * bridge);
    }

    private Vector3 Mouth(Vector3 p)
    {
        float y = p.Y - MouthY, near = Curve.Ease(.036f, .024f, p.X) * Curve.Ease(.022f, .010f, MathF.Abs(y)), lip = Curve.Bell(p.X, y, 0, 0, .017f, .0105f);
        var full = (y > 0 ? s.UpperLip : s.LowerLip) - 1;
        return new Vector3(p.X * (s.Mouth - 1) * near, .42f * y * full * lip,
            s.MouthForward * Curve.Bell(p.X, y, 0, 0, .024f, .017f) + .0026f * full * lip * Curve.Ease(0, .004f, MathF.Abs(y)));
    }
}
