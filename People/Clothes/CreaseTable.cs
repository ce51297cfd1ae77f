using System.Numerics;
using People.Shapes;

namespace People.Clothes;

/// <summary>Where the folds of standing people's clothes lie. Each seed shifts them a little, so that no two hang alike.</summary>
internal sealed class CreaseTable(uint seed)
{
    private uint state = seed * 2_654_435_769 + 12_345;

    /// <summary>
    /// Places are metres round the body from straight ahead, and heights. Cloth is drawn from the armpits to the waist, falls from
    /// chest and shoulder blades to the hem, and sags over the belt.
    /// </summary>
    public IEnumerable<Crease> OfShirt()
    {
        foreach (int side in new[] { -1, 1 })
        {
            yield return New(side * .205f, 1.345f, side * .075f, 1.130f + side * .050f, .042f, .0190f, side * .014f);
            yield return New(side * .215f, 1.290f, side * .130f, .960f, .042f, .0195f, side * .012f);
            yield return New(side * .320f, 1.350f, side * .455f, 1.120f + side * .040f, .042f, .0200f, side * -.014f);
            yield return New(side * .310f, 1.280f, side * .400f, .950f, .042f, .0210f, side * -.012f);

            yield return New(side * .100f, 1.080f, side * .125f, .880f, .044f, .0165f, .012f);
            yield return New(side * .265f, 1.060f, side * .255f, .885f, .044f, .0170f, -.010f);
            yield return New(side * .400f, 1.010f, side * .385f, .860f, .048f, .0145f, -.014f);

            yield return New(side * .160f, 1.100f, side * .330f, 1.050f, .030f, .0110f, -.012f);
            yield return New(side * .050f, 1.475f, side * .175f, 1.375f, .030f, .0135f, side * -.010f);
            yield return New(side * .115f, 1.490f, side * .215f, 1.400f, .024f, .0100f, side * .008f);
            yield return New(side * .340f, 1.420f, side * .460f, 1.360f, .032f, .0115f, side * -.010f);
        }

        yield return New(.060f, 1.190f, -.050f, .900f, .048f, .0120f, .016f);
        yield return New(.430f, 1.130f, .600f, 1.100f, .032f, .0120f, -.012f);
        yield return New(.460f, 1.060f, .590f, 1.030f, .030f, .0110f, -.012f);
    }

    /// <summary>Metres round the arm from its outer side, and along it; drawn from the armpit to the end.</summary>
    public IEnumerable<Crease> OfSleeve()
    {
        for (int fold = 0; fold < 3; fold++)
        {
            yield return New(.230f, -.045f - .030f * fold, .090f, -.110f - .055f * fold, .026f, .0062f, .010f);
            yield return New(.190f, -.045f - .030f * fold, .330f, -.110f - .055f * fold, .026f, .0062f, -.010f);
        }

        yield return New(.020f, -.070f, .030f, -.245f, .030f, .0090f, .010f);
        yield return New(.120f, -.140f, .130f, -.250f, .028f, .0100f, -.008f);
        yield return New(.290f, -.140f, .290f, -.250f, .028f, .0100f, .008f);
    }

    /// <summary>
    /// Metres round the leg from its outer side over the front, and heights: drawn from crotch and seat, gathered behind the knee and
    /// piled up over the shoe.
    /// </summary>
    public IEnumerable<Crease> OfLeg()
    {
        yield return New(.255f, .850f, .050f, .750f, .036f, .0200f, .014f);
        yield return New(.255f, .800f, .070f, .650f, .038f, .0200f, .014f);
        yield return New(.240f, .710f, .100f, .570f, .034f, .0150f, .012f);
        yield return New(.010f, .840f, .075f, .610f, .042f, .0130f, .014f);
        yield return New(.295f, .850f, .460f, .770f, .034f, .0190f, -.014f);
        yield return New(.285f, .780f, .430f, .640f, .036f, .0180f, -.014f);
        yield return New(.460f, .700f, .340f, .580f, .034f, .0140f, -.012f);

        yield return New(.285f, .545f, .470f, .510f, .026f, .0190f, -.010f);
        yield return New(.310f, .485f, .450f, .450f, .026f, .0175f, .010f);
        yield return New(.060f, .590f, .195f, .555f, .028f, .0110f, -.010f);

        yield return New(.215f, .480f, .075f, .320f, .038f, .0170f, .014f);
        yield return New(.050f, .370f, .180f, .190f, .036f, .0160f, -.014f);
        yield return New(.310f, .440f, .430f, .290f, .038f, .0170f, -.014f);
        yield return New(.450f, .340f, .310f, .190f, .036f, .0160f, .014f);

        yield return New(.020f, .150f, .235f, .110f, .026f, .0195f, -.012f);
        yield return New(.250f, .195f, .460f, .140f, .028f, .0200f, .012f);
        yield return New(.380f, .095f, .560f, .125f, .024f, .0185f, .008f);
        yield return New(.090f, .215f, .190f, .185f, .024f, .0120f, .008f);
    }

    private Crease New(float fromAcross, float fromUp, float toAcross, float toUp, float halfWidth, float height, float bow) => new(
        new Vector2(fromAcross + .022f * Any(), fromUp + .024f * Any()), new Vector2(toAcross + .030f * Any(), toUp + .034f * Any()),
        halfWidth * (1.05f + .25f * Any()), height * (1.25f + .5f * Any()), bow * (1 + Any()));

    /// <summary>From -1 to 1.</summary>
    private float Any()
    {
        state = state * 1_664_525 + 1_013_904_223;
        return Curve.Mix(-1, 1, (state >> 8) / 16_777_216f);
    }
}
