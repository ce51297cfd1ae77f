using System.Numerics;
using People;
using People.Shapes;

namespace Tools.Photos.Portraits;

/// <summary>A smile, as the renderer of the game moves it, and brows.</summary>
/// <param name="head">Whose face.</param>
/// <param name="smile">1 for a broad one.</param>
/// <param name="brows">How much higher they are than at rest, in metres.</param>
/// <param name="oneSided">How much more of the smile is on the left.</param>
internal sealed class PortraitSmile(FineHead head, float smile, float brows, float oneSided)
{
    public Vector3 Move(Vector3 p)
    {
        float side = MathF.Abs(p.X), above = p.Y - head.Mouth.Y, front = Curve.Ease(.015f, .050f, p.Z);
        float across = MathF.Min(side / head.Mouth.X, 1), beyond = MathF.Max(side - head.Mouth.X, 0) / .024f;
        var corner = MathF.Max(0, across * across - beyond * beyond - above * above / .00064f);
        static float Hill(float x, float y, float width, float height) => MathF.Pow(MathF.Max(0, 1 - x * x / (width * width) - y * y / (height * height)), 2);
        var cheek = Hill(side - .043f, p.Y - 1.676f, .028f, .026f);
        float aside = (.0072f * corner + .0010f * cheek) * smile, up = (.0066f * corner + .0090f * cheek) * smile;
        var own = 1 + oneSided * Math.Clamp(p.X / .02f, -1, 1);
        (aside, up) = (aside * own, up * own + brows * Hill(side - .034f, p.Y - 1.724f, .034f, .020f));
        return p + front * new Vector3(MathF.Sign(p.X) * aside, up, .0055f * smile * cheek * cheek - smile * .0050f * corner);
    }
}
