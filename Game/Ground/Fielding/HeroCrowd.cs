namespace Game;

/// <summary>How a side crowds round who took a wicket: he and a mate have each other in their arms, and others hold them both.</summary>
public static class HeroCrowd
{
    /// <summary>Degrees from which a camera sees his face past the shoulder of his mate: 0 from the right of those places, 90 from ahead.</summary>
    public const float SeenFrom = 254;

    /// <summary>Metres between two who have each other in their arms, and by which each is aside of the other.</summary>
    public const float Closeness = .38f, HeadsApart = .10f;

    /// <summary>He is the first of them.</summary>
    /// <param name="X">Metres to the right.</param>
    /// <param name="Yaw">The way that somebody looks, in degrees.</param>
    /// <param name="Holds">Whom he has his hands on, by his place among them.</param>
    public readonly record struct Place(float X, float Z, float Yaw, string Does, int Holds);

    public static readonly Place[] Places =
    [
        new(0, 0, 118, TriumphStates.Hug, Holds: 1), new(.38f, -.09f, 298, TriumphStates.Hug, Holds: 0),
        new(-.54f, .22f, 114, TriumphStates.Round[0], Holds: 0), new(.13f, .64f, 192, TriumphStates.Round[1], Holds: 0), new(.97f, .06f, 262, TriumphStates.Round[2], Holds: 1),
    ];

    /// <summary>They lay their hands on each other, as they are first seen.</summary>
    public static void Join(IReadOnlyList<Motion> people)
    {
        foreach (var (place, one) in people.Index())
        {
            Embrace.Begin([one], [people[Places[place].Holds]], isCut: true);
        }
        if (people is [var hero, var mate, ..])
        {
            Embrace.BeginHug(hero, mate, isCut: true);
        }
    }
}
