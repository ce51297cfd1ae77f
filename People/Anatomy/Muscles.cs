using People.Clothes;

namespace People.Anatomy;

/// <summary>
/// What stands out on a bare arm: muscles, the elbow, bones and tendons of the wrist, veins. It lies under skin as folds lie in cloth.
/// </summary>
internal static class Muscles
{
    /// <summary>Metres round the arm from its outer side over that of the thumb, and along it from the shoulder, downwards.</summary>
    private static readonly Crease[] strong =
    [
        new(new(.068f, -.120f), new(.082f, -.285f), .030f, .0085f, 0), // biceps
        new(new(.196f, -.120f), new(.186f, -.265f), .028f, .0080f, 0),
        new(new(.026f, -.130f), new(.016f, -.280f), .022f, .0040f, 0),
        new(new(.198f, -.268f), new(.200f, -.318f), .015f, .0085f, 0), // elbow
        new(new(.034f, -.262f), new(.078f, -.480f), .022f, .0085f, -.006f),
        new(new(.012f, -.300f), new(.004f, -.520f), .017f, .0060f, .004f),
        new(new(.158f, -.295f), new(.122f, -.500f), .026f, .0070f, .006f),
        new(new(.206f, -.310f), new(.226f, -.540f), .011f, .0036f, 0),
        new(new(.232f, -.520f), new(.234f, -.566f), .011f, .0070f, 0), // the wrist's knob
        new(new(.128f, -.450f), new(.130f, -.575f), .006f, .0030f, 0),
        new(new(.074f, -.330f), new(.046f, -.550f), .005f, .0018f, .007f), // veins
        new(new(.112f, -.300f), new(.092f, -.470f), .005f, .0016f, -.006f),
    ];

    /// <summary>On the first way they are well seen, on the second softly.</summary>
    public static IEnumerable<Crease> Of(bool isSoft) => strong.Select(muscle => isSoft ? muscle with { Height = .35f * muscle.Height } : muscle);
}
