using People.Clothes;

namespace People.Anatomy;

/// <summary>
/// What stands out on bare arms and hands: muscles, the elbow, bones and tendons of the wrist, knuckles, veins. It lies under skin as folds lie in cloth.
/// </summary>
internal static class Muscles
{
    /// <summary>Metres round the arm from its outer side over that of the thumb, and along it from the shoulder, downwards.</summary>
    private static readonly Crease[] ofArm =
    [
        new(new(.068f, -.120f), new(.082f, -.285f), .030f, .0085f, 0), // biceps
        new(new(.196f, -.120f), new(.186f, -.265f), .028f, .0080f, 0),
        new(new(.026f, -.130f), new(.016f, -.280f), .022f, .0040f, 0),
        new(new(.198f, -.262f), new(.200f, -.326f), .020f, .0050f, 0), // elbow
        new(new(.034f, -.262f), new(.078f, -.480f), .022f, .0085f, -.006f),
        new(new(.012f, -.300f), new(.004f, -.520f), .017f, .0060f, .004f),
        new(new(.158f, -.295f), new(.122f, -.500f), .026f, .0070f, .006f),
        new(new(.206f, -.310f), new(.226f, -.540f), .011f, .0028f, 0),
        new(new(.232f, -.528f), new(.234f, -.566f), .013f, .0038f, 0), // the wrist's knob
        new(new(.128f, -.450f), new(.130f, -.565f), .007f, .0018f, 0),
        new(new(.074f, -.330f), new(.046f, -.550f), .005f, .0018f, .007f), // veins
        new(new(.112f, -.300f), new(.092f, -.470f), .005f, .0016f, -.006f),
    ];

    /// <summary>Metres across its back towards the thumb, and from the wrist. Four tendons fan out to the knuckles.</summary>
    private static readonly Crease[] ofHand =
    [
        new(new(.012f, .008f), new(.029f, .086f), .0060f, .0030f, 0),
        new(new(.005f, .008f), new(.010f, .086f), .0060f, .0032f, 0),
        new(new(-.004f, .008f), new(-.010f, .084f), .0060f, .0030f, 0),
        new(new(-.011f, .008f), new(-.028f, .078f), .0060f, .0026f, 0),
        new(new(.0300f, .068f), new(.0308f, .106f), .0095f, .0070f, 0),
        new(new(.0100f, .070f), new(.0103f, .108f), .0095f, .0075f, 0),
        new(new(-.0100f, .067f), new(-.0103f, .105f), .0095f, .0070f, 0),
        new(new(-.0285f, .061f), new(-.0295f, .099f), .0085f, .0060f, 0),
        new(new(.018f, .030f), new(-.018f, .066f), .0045f, .0016f, .004f), // a vein
    ];

    /// <summary>On the first way they are well seen, on the second softly.</summary>
    public static IEnumerable<Crease> OfArm(bool isSoft) => Shown(ofArm, isSoft);

    public static IEnumerable<Crease> OfHand(bool isSoft) => Shown(ofHand, isSoft);

    private static IEnumerable<Crease> Shown(Crease[] all, bool isSoft) => all.Select(muscle => isSoft ? muscle with { Height = .35f * muscle.Height } : muscle);
}
