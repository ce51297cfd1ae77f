namespace Game;

/// <summary>How a side comes to who took a wicket: a mate slaps his hand, he roars at the people, and two more run up behind them.</summary>
public static class HeroCrowd
{
    /// <summary>Degrees from which a camera sees his face: 0 from the right of those places, 90 from ahead.</summary>
    public const float SeenFrom = 268;

    /// <summary>Metres from the middle at which two set off to meet there: their way, and room for their hands.</summary>
    public const float SetsOff = 2.25f;

    private const float Calm = .86f, Eager = 1.08f;

    private const float FineBatsman = 60; // his skill is above this
    private const float Dances = 10; // in a hundred such wickets

    /// <summary>Not <see cref="Dice.ForShow"/>: with more draws from that, other scenes would follow.</summary>
    private static readonly Draws draws = new(1);

    /// <summary>Where somebody sets off; he is the first of them.</summary>
    /// <param name="X">Metres to the right.</param>
    /// <param name="Yaw">The way that somebody looks, in degrees.</param>
    /// <param name="Haste">How much faster than others he does it.</param>
    public readonly record struct Place(float X, float Z, float Yaw, string Does, float Haste = 1);

    public static readonly Place[] Places =
    [
        new(-SetsOff, 0, 90, TriumphStates.Meets), new(SetsOff, 0, 270, TriumphStates.Answers),
        new(-2.75f, 3.33f, 146, TriumphStates.BesideLeft), new(3.75f, 2.75f, 232, TriumphStates.Behind),
    ];

    private static readonly string[] dances =
    [
        "HouseDance1", "HouseDance2", "HouseDance3", "HouseDance4", "chicken_dance", "DanceRun", "SambaDance1", "SambaDance2",
        "SambaDance3", "silly_dancing", "GangnamStyle1", "GangnamStyle2", "GangnamStyle3",
    ];

    /// <summary>Now and then who has bowled a fine batsman dances before the camera, and the others clap to it; else null.</summary>
    /// <param name="skill">Of the batsman.</param>
    public static Place[]? Dance(float skill, Draws luck) => skill > FineBatsman && luck.Real(0, 100) < Dances
        ?
        [
            new(0, 0, 180, luck.OneOf(dances)),
            new(-1.25f, .7f, 140, "Clapping"), new(1.3f, .9f, 222, "Clapping", Calm), new(-.55f, 2.1f, 170, "Clapping", Eager),
        ]
        : null;

    /// <summary>The same places, but the two behind come another way each time, and never in step.</summary>
    public static Place[] Draw()
    {
        var (left, right) = draws.Below(0, 2) == 0
            ? (TriumphStates.BehindLeft, TriumphStates.Beside)
            : (TriumphStates.BesideLeft, TriumphStates.Behind);
        var (first, second) = draws.Below(0, 2) == 0 ? (Calm, Eager) : (Eager, Calm);
        return [.. Places[..2], Places[2] with { Does = left, Haste = first }, Places[3] with { Does = right, Haste = second }];
    }
}
