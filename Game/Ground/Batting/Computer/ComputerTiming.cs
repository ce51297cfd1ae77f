namespace Game;

/// <summary>How well the computer's batsman will time his stroke.</summary>
/// <param name="Meter">Where the needle would stop.</param>
/// <param name="Sure">He may also hit it in the air.</param>
public readonly record struct ComputerTiming(float Meter, bool Sure)
{
    private const float Latest = 40;

    /// <summary>How far beyond the last band a misread ball may take his stroke.</summary>
    private const float FarOff = 1.15f;

    public static ComputerTiming For(float skill, string difficulty)
    {
        var (poor, fair, good, best) = difficulty switch
        {
            "easy" => (40, 50, 60, 70),
            "medium" => (35, 40, 55, 65),
            _ => (35, 40, 50, 60),
        };
        if (skill > best)
        {
            return new(Dice.Below(-15, 15), true);
        }
        if (skill > good)
        {
            return new(Dice.Below(-5, 20), true);
        }
        if (skill > fair)
        {
            return new(Dice.Below(10, 30), false);
        }
        return new(skill > poor ? Dice.Below(20, 50) : Dice.Below(50, 60), false);
    }

    /// <summary>Who misreads the ball plays at any moment, from right to far too early or late.</summary>
    public static float Misread(TimingBands bands) => Dice.Real(-FarOff, FarOff) * bands.Fair;

    /// <summary>A stroke that he is not sure of, kept on the ground: never worse than a little late.</summary>
    public ComputerTiming Restrained() => this with { Meter = Math.Abs(Meter) > Latest ? Latest : Meter };
}
