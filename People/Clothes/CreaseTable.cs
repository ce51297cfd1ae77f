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
            yield return New(side * .200f, 1.335f, side * .100f, 1.215f, .034f, .0120f, side * .008f);
            yield return New(side * .205f, 1.300f, side * .125f, 1.105f, .036f, .0135f, side * .012f);
            yield return New(side * .215f, 1.260f, side * .170f, 1.000f, .036f, .0130f, side * .010f);
            yield return New(side * .325f, 1.350f, side * .425f, 1.200f, .036f, .0125f, side * -.010f);
            yield return New(side * .320f, 1.300f, side * .405f, 1.080f, .038f, .0140f, side * -.012f);
            yield return New(side * .300f, 1.240f, side * .350f, .980f, .038f, .0130f, side * -.010f);

            yield return New(side * .080f, 1.100f, side * .090f, .890f, .042f, .0105f, .010f);
            yield return New(side * .165f, 1.040f, side * .165f, .895f, .038f, .0120f, .010f);
            yield return New(side * .240f, 1.110f, side * .235f, .890f, .036f, .0140f, -.010f);
            yield return New(side * .330f, 1.040f, side * .315f, .880f, .036f, .0130f, .010f);
            yield return New(side * .430f, 1.010f, side * .395f, .860f, .042f, .0110f, -.014f);

            yield return New(side * .290f, 1.085f, side * .440f, 1.025f, .030f, .0080f, -.012f);
            yield return New(side * .050f, 1.475f, side * .175f, 1.375f, .028f, .0075f, side * -.010f);
            yield return New(side * .195f, 1.395f, side * .060f, 1.330f, .030f, .0080f, side * .012f);
            yield return New(side * .340f, 1.420f, side * .460f, 1.360f, .030f, .0070f, side * -.010f);
        }

        yield return New(.010f, 1.180f, -.015f, .900f, .042f, .0080f, .012f);
        yield return New(.440f, 1.140f, .570f, 1.120f, .026f, .0100f, -.012f);
        yield return New(.470f, 1.075f, .610f, 1.060f, .026f, .0095f, -.012f);
        yield return New(.500f, 1.040f, .540f, .900f, .044f, .0100f, .016f);
    }

    /// <summary>Metres round the arm from its outer side, and along it; drawn from the armpit to the end.</summary>
    public IEnumerable<Crease> OfSleeve()
    {
        for (int fold = 0; fold < 3; fold++)
        {
            yield return New(.230f, -.045f - .030f * fold, .090f, -.110f - .055f * fold, .026f, .0100f, .010f);
            yield return New(.190f, -.045f - .030f * fold, .330f, -.110f - .055f * fold, .026f, .0100f, -.010f);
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
        for (int fold = 0; fold < 3; fold++)
        {
            yield return New(.240f, .840f - .020f * fold, .070f, .880f - .075f * fold, .028f, .0150f, .010f);
            yield return New(.290f, .830f - .030f * fold, .430f, .850f - .085f * fold, .030f, .0173f, -.010f);
            yield return New(.300f, .565f - .052f * fold, .455f, .550f - .048f * fold, .026f, .0173f, -.008f);
            yield return New(.060f, .450f - .062f * fold, .210f, .405f - .060f * fold, .026f, .0128f, .010f);
            yield return New(.010f + .070f * fold, .225f - .052f * fold, .190f + .070f * fold, .200f - .052f * fold, .024f, .0188f, -.010f);
            yield return New(.250f + .020f * fold, .235f - .055f * fold, .420f + .020f * fold, .205f - .055f * fold, .024f, .0188f, .008f);
        }

        yield return New(.130f, .800f, .120f, .570f, .042f, .0120f, .010f);
        yield return New(.010f, .800f, .040f, .420f, .040f, .0128f, .014f);
        yield return New(.390f, .780f, .375f, .590f, .040f, .0128f, -.012f);
        yield return New(.125f, .420f, .110f, .180f, .036f, .0135f, -.012f);
        yield return New(.355f, .430f, .330f, .190f, .038f, .0142f, .012f);
        yield return New(.470f, .420f, .460f, .180f, .034f, .0150f, .012f);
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
