namespace Game;

/// <summary>How a side comes to who took a wicket: a mate slaps his hand, he roars at the people, and two more run up behind them.</summary>
public static class HeroCrowd
{
    /// <summary>Degrees from which a camera sees his face: 0 from the right of those places, 90 from ahead.</summary>
    public const float SeenFrom = 268;

    /// <summary>Metres from the middle at which two set off to meet there: their way, and room for their hands.</summary>
    public const float SetsOff = 2.25f;

    /// <summary>Where somebody sets off; he is the first of them.</summary>
    /// <param name="X">Metres to the right.</param>
    /// <param name="Yaw">The way that somebody looks, in degrees.</param>
    public readonly record struct Place(float X, float Z, float Yaw, string Does);

    public static readonly Place[] Places =
    [
        new(-SetsOff, 0, 90, TriumphStates.Meets), new(SetsOff, 0, 270, TriumphStates.Answers),
        new(-2.75f, 3.33f, 146, TriumphStates.BehindLeft), new(3.75f, 2.75f, 232, TriumphStates.Behind),
    ];
}
