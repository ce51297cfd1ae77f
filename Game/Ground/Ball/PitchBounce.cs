namespace Game;

/// <summary>How much of its height the pitch gives back to a ball.</summary>
public static class PitchBounce
{
    /// <summary>Every bounce after the first.</summary>
    public const float Later = .6f;

    public static float OfPitch(string pitchType) => pitchType switch { "green" => 1, "dusty" => .95f, _ => .9f };

    public static float Usual(string bowlerType) => bowlerType switch { "medium" => .7f, "spin" => .6f, _ => 1 };

    /// <summary>A quick ball pitched short rears up, more so on a day of bouncy pitches.</summary>
    /// <param name="steps">The chosen pace, 1 to 10.</param>
    public static float OfPaceBall(float usual, int steps, float shortness, bool bouncyDay) => steps > 5
        ? bouncyDay && shortness > .6f ? 1.25f : shortness > .8f ? 1.1f : usual
        : usual;

    public static float OfSpecialSpin(float usual, bool topSpinner, bool flipper) =>
        topSpinner ? 1.1f : flipper ? .4f : usual;
}
