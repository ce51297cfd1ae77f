using System.Numerics;
using People.Paint;
using People.Shapes;

namespace People.Clothes;

/// <summary>
/// The folds that a pose draws in trousers, laid as their paint is: they run forwards from behind a bent knee, outwards from the groin of a
/// lifted thigh, and lie on the shoe. In front of a knee there are none. How much of them shows, the renderer knows.
/// </summary>
internal static class TrouserFolds
{
    /// <summary>A fold is deepest where it begins. Angles count from straight ahead to the outside, heights are those of somebody who stands.</summary>
    private readonly record struct Fold(float FromAngle, float FromHeight, float ToAngle, float ToHeight, float Sag, float Width, float Rise);

    /// <summary>How thick a leg is, in metres.</summary>
    private const float Radius = .072f;

    /// <summary>What the textures can hold: slopes of drawn folds, how deep it is between them, in metres, and slopes of hanging cloth.</summary>
    private const float Steepest = 3.25f, Deepest = .0175f, SteepestHanging = 1.7f;

    private static readonly Fold[] leftLeg =
    [
        // from behind the knee: upwards and downwards, outside and inside
        new(178, .530f, 30, .640f, .014f, .024f, .027f),
        new(182, .500f, 22, .410f, -.012f, .023f, .027f),
        new(172, .572f, 48, .760f, .014f, .026f, .022f),
        new(176, .462f, 52, .285f, -.014f, .026f, .022f),
        new(186, .520f, 325, .622f, .014f, .023f, .025f),
        new(182, .488f, 332, .398f, -.012f, .024f, .024f),
        new(192, .558f, 300, .740f, .012f, .026f, .020f),
        new(188, .452f, 296, .300f, -.012f, .026f, .018f),

        // from the groin
        new(-56, .858f, 112, .905f, .016f, .022f, .026f),
        new(-54, .842f, 132, .822f, .022f, .024f, .027f),
        new(-58, .824f, 96, .728f, .014f, .025f, .024f),
        new(-62, .800f, 34, .650f, .006f, .025f, .018f),
        new(-76, .830f, -184, .776f, .012f, .025f, .020f),

        // on the shoe
        new(-84, .116f, 76, .146f, -.016f, .017f, .021f),
        new(158, .130f, -12, .196f, -.014f, .020f, .020f),
        new(104, .104f, 262, .138f, -.012f, .018f, .021f),
        new(296, .176f, 160, .204f, -.014f, .021f, .018f),
        new(-64, .226f, 52, .268f, -.014f, .023f, .012f),
    ];

    private static readonly Fold[] rightLeg =
    [
        new(182, .520f, 24, .596f, .016f, .023f, .027f),
        new(176, .484f, 30, .360f, -.014f, .024f, .026f),
        new(184, .556f, 40, .706f, .014f, .026f, .024f),
        new(178, .448f, 70, .270f, -.012f, .026f, .018f),
        new(182, .536f, 328, .664f, .014f, .024f, .025f),
        new(186, .502f, 334, .440f, -.012f, .022f, .025f),
        new(182, .466f, 300, .318f, -.012f, .026f, .020f),

        new(-52, .862f, 118, .884f, .020f, .022f, .027f),
        new(-56, .842f, 122, .778f, .018f, .024f, .027f),
        new(-54, .816f, 64, .680f, .010f, .025f, .022f),
        new(-74, .836f, -178, .804f, .012f, .025f, .020f),
        new(-80, .800f, -160, .700f, .010f, .026f, .016f),

        new(82, .110f, -78, .150f, -.016f, .018f, .021f),
        new(-34, .166f, 128, .186f, -.016f, .020f, .020f),
        new(254, .108f, 98, .148f, -.012f, .018f, .021f),
        new(166, .190f, 306, .216f, -.014f, .021f, .017f),
        new(10, .232f, 118, .282f, -.014f, .023f, .012f),
    ];

    /// <summary>Writes those of a pose as <see cref="RaisedCloth"/> keeps them: slopes round the leg and up it, and how deep between folds a place lies.</summary>
    /// <param name="texels">The texture.</param>
    /// <param name="kind">Whose trousers: each kind has the same folds, but elsewhere and some of them deeper; with odd ones the legs change places.</param>
    public static void WriteDrawn(Span<byte> texels, int kind)
    {
        foreach (var (region, folds) in new[] { (AtlasLayout.Leg, kind % 2 == 0 ? leftLeg : rightLeg), (AtlasLayout.RightLeg, kind % 2 == 0 ? rightLeg : leftLeg) })
        {
            foreach (var (texel, round, up, rise) in Lay(region, [.. folds.Select(Vary)]))
            {
                (texels[texel], texels[texel + 1], texels[texel + 2]) = (Pack(round / Steepest), Pack(up / Steepest), Pack(-rise / Deepest));
            }
        }

        Fold Vary(Fold fold, int number)
        {
            float one = Chance(kind, number, .618f), other = Chance(kind, number, .414f);
            var (angle, height) = (40 * one - 20, .03f * other - .015f);
            return fold with { ToAngle = fold.ToAngle + angle, FromHeight = fold.FromHeight + .5f * height, ToHeight = fold.ToHeight + height, Rise = fold.Rise * (.5f + .8f * other) };
        }
    }

    /// <summary>Writes how trousers hang on who stands, as <see cref="Drape"/> keeps it: faintly, and otherwise on each leg and each way.</summary>
    public static void WriteHanging(Span<byte> texels, bool isMirrored)
    {
        for (var kind = 0; kind < 4; kind++)
        {
            var way = kind / 2 * 2;
            foreach (var (texel, round, up, _) in Lay(kind % 2 == 0 ? AtlasLayout.Leg : AtlasLayout.RightLeg, Hanging(isMirrored ? kind + 4 : kind)))
            {
                (texels[texel + way], texels[texel + way + 1]) = (Pack(round / SteepestHanging), Pack(up / SteepestHanging));
            }
        }
    }

    /// <summary>Long folds fall from the hips and from the knee, and a few short ones lie across behind it.</summary>
    private static Fold[] Hanging(int kind)
    {
        return [.. Enumerable.Range(0, 12).Select(Make)];

        Fold Make(int number)
        {
            float one = Chance(kind, number, .618f), other = Chance(kind, number, .414f), angle = 360 * one, lean = 50 * other - 25;
            return (number % 3) switch
            {
                0 => new Fold(angle, .80f + .08f * other, angle + lean, .58f + .08f * one, 0, .026f, .0050f),
                1 => new Fold(angle, .46f - .06f * other, angle - lean, .18f + .06f * one, 0, .024f, .0045f),
                _ => new Fold(110 + 30 * one, .50f + .05f * other, 215 + 40 * other, .50f + .05f * one, .010f, .018f, .0050f),
            };
        }
    }

    /// <summary>Evenly spread from 0 to 1, and always the same.</summary>
    private static float Chance(int kind, int number, float step) => (number + 1) * step * (1 + .37f * kind) % 1;

    private static byte Pack(float share) => (byte)(128 + 127 * Math.Clamp(share, -1, 1));

    /// <summary>For each texel of a leg where its colours begin, how steeply cloth rises there round the leg and up it, and how far.</summary>
    private static IEnumerable<(int Texel, float Round, float Up, float Rise)> Lay(AtlasRegion region, Fold[] folds)
    {
        int width = region.Width / 2, height = region.Height / 2;
        var side = region == AtlasLayout.Leg ? 1 : -1;
        var rises = new float[width * height];
        for (var i = 0; i < rises.Length; i++)
        {
            rises[i] = RiseAt(folds, AngleAt(i % width), HeightAt(i / width));
        }
        for (var i = 0; i < rises.Length; i++)
        {
            int x = Math.Clamp(i % width, 1, width - 2), y = Math.Clamp(i / width, 1, height - 2), at = y * width + x;
            var round = (rises[at + 1] - rises[at - 1]) / ((AngleAt(x + 1) - AngleAt(x - 1)) * Radius);
            var up = (rises[at + width] - rises[at - width]) / MathF.Min(HeightAt(y + 1) - HeightAt(y - 1), -.001f);
            yield return (((region.Y / 2 + i / width) * Drape.Size + region.X / 2 + i % width) * 4, side * round, up, rises[i]);
        }

        float AngleAt(int x) => MathF.Tau * (x + .5f - AtlasRegion.Border / 2) / (region.InnerWidth / 2) - MathF.PI / 4;
        float HeightAt(int y) => TrouserLoft.HeightAt((y + .5f - AtlasRegion.Border / 2) / (region.InnerHeight / 2));
    }

    private static float RiseAt(Fold[] folds, float angle, float height)
    {
        var rise = 0f;
        foreach (var fold in folds)
        {
            float from = float.DegreesToRadians(fold.FromAngle), to = float.DegreesToRadians(fold.ToAngle);
            var way = new Vector2((to - from) * Radius, fold.ToHeight - fold.FromHeight);
            var place = new Vector2(MathF.IEEERemainder(angle - .5f * (from + to), MathF.Tau) * Radius + .5f * way.X, height - fold.FromHeight);
            var along = Vector2.Dot(place, way) / way.LengthSquared();
            if (along is <= -.1f or >= 1)
            {
                continue;
            }
            // A fold sags between its ends, grows thinner, and the cloth below it is what it is made of.
            var above = (place.Y * way.X - place.X * way.Y) / way.Length() * MathF.Sign(way.X) + fold.Sag * 4 * along * (1 - along);
            var beside = above / (fold.Width * (1.1f - .4f * along));
            var share = Curve.Ease(-.1f, .1f, along) * Curve.Ease(1, .5f, along);
            rise += fold.Rise * share * (Curve.Bell(beside, 0, .62f) - .6f * Curve.Bell(beside, -1.25f, .75f));
        }
        return rise;
    }
}
