namespace Game;

public enum Timing
{
    Perfect,
    TooEarly,
    Early,
    NiceTry,
    TooLate,
    Late,
    Good,
}

/// <summary>How far the needle may stand from the middle for each verdict; 150 is the end of the meter.</summary>
public readonly record struct TimingBands(int Perfect, int Good, int Fair)
{
    /// <summary>How far it may stand from the middle for perfect timing on the scale that all difficulties share.</summary>
    public const int btmPerfectValue = 10;

    public static TimingBands For(string difficulty) => difficulty switch
    {
        "easy" => new(30, 60, 100),
        "medium" => new(20, 40, 85),
        _ => new(9, 35, 80),
    };

    /// <summary>The meter's value while the ball is at this place: nought in the middle of the pitch.</summary>
    public static float At(float ballZ) => Math.Clamp(ballZ / 5 * 100, -150, 150);

    public static string Word(Timing timing) => timing switch
    {
        Timing.Perfect => "PERFECT",
        Timing.TooEarly => "TOO EARLY",
        Timing.Early => "EARLY",
        Timing.NiceTry => "EARLY - NICE TRY",
        Timing.TooLate => "TOO LATE",
        Timing.Late => "LATE",
        _ => "GOOD",
    };

    /// <summary>The verdict on a value. One that lies exactly between two bands counts as good.</summary>
    public Timing Judge(float meter)
    {
        if (Math.Abs(meter) <= Perfect)
        {
            return Timing.Perfect;
        }
        if (Math.Abs(meter) >= Fair)
        {
            return meter < 0 ? Timing.TooEarly : Timing.TooLate;
        }
        if (Math.Abs(meter) > Good)
        {
            return meter < 0 ? Timing.Early : Timing.Late;
        }
        return meter < 0 && meter > -Good ? Timing.NiceTry : Timing.Good;
    }

    /// <summary>The same verdict on one scale for all difficulties: perfect within 10, good within 30, fair within 65.</summary>
    public float Rescale(float meter) => Judge(meter) switch
    {
        Timing.Perfect => meter * btmPerfectValue / Perfect,
        Timing.TooEarly or Timing.TooLate => meter * 90 / Fair,
        Timing.Early or Timing.Late => meter * 65 / Fair,
        _ => meter * 30 / Good,
    };
}
