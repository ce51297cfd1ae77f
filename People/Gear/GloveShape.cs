namespace People.Gear;

/// <summary>A slice of a glove's palm: distance from the wrist, half sizes, and shift towards the palm.</summary>
internal readonly record struct PalmSlice(float Along, float HalfWidth, float HalfThickness, float Shift);

/// <summary>How thick a finger is at a share of its length.</summary>
internal readonly record struct FingerRing(float Along, float Thickness);

/// <summary>The measures that make a batting glove or a keeping glove.</summary>
internal sealed record GloveShape(
    PalmSlice[] Palm, FingerRing[] Finger, float FingerThickness, float FingerLength, float Spread, float PalmLength)
{
    public static readonly GloveShape BattingGlove = new(
        Palm:
        [
            new(-.062f, .0310f, .0270f, 0), new(-.088f, .0480f, .0425f, 0), new(-.055f, .0495f, .0430f, 0), // the lining, up to the skin
            new(-.005f, .0435f, .0325f, 0), new(.040f, .0540f, .0340f, -.002f),
            new(.070f, .0570f, .0290f, -.004f), new(.090f, .0540f, .0190f, -.002f), new(.104f, .0450f, .0040f, 0),
        ],
        Finger:
        [
            new(-.03f, .80f), new(.06f, 1.05f), new(.28f, 1.08f), new(.34f, .93f), new(.42f, 1.08f),
            new(.66f, 1.05f), new(.72f, .91f), new(.80f, 1.00f), new(.97f, .75f), new(1.03f, .10f),
        ],
        FingerThickness: 1.92f, FingerLength: 1.02f, Spread: 1.34f, PalmLength: 1);

    /// <summary>Broad, padded on the back, with a long cuff that stands off, and a web from thumb to forefinger.</summary>
    public static readonly GloveShape KeepingGlove = new(
        Palm:
        [
            new(-.066f, .0320f, .0280f, 0), new(-.112f, .0580f, .0500f, 0), new(-.062f, .0540f, .0450f, 0),
            new(-.005f, .0530f, .0370f, -.002f), new(.040f, .0610f, .0350f, -.004f),
            new(.070f, .0630f, .0290f, -.005f), new(.092f, .0590f, .0190f, -.003f), new(.106f, .0490f, .0050f, 0),
        ],
        Finger:
        [
            new(-.16f, .45f), new(.03f, 1.04f), new(.24f, 1.00f), new(.43f, 1.06f), new(.60f, .91f), new(.75f, .95f), new(.93f, .82f), new(1, .12f),
        ],
        FingerThickness: 2.20f, FingerLength: 1.02f, Spread: 1.50f, PalmLength: 1.12f)
    {
        HasWeb = true,
    };

    public bool HasWeb { get; init; }
}
