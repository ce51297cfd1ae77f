namespace Game;

/// <summary>Where the batsmen expect that a hit ball is picked up, in metres from the bat.</summary>
public static class PickupAhead
{
    /// <summary>So far beyond the first man's place the ball has beaten him.</summary>
    private const float Beaten = 2;

    private const float Rope = 70;

    /// <param name="way">How far the ball has come.</param>
    /// <param name="first">Where the first man means to have it.</param>
    /// <param name="all">Where each of those who go for it would reach it.</param>
    public static float Of(float way, float first, IEnumerable<float> all) =>
        way < first + Beaten ? first : all.Where(place => place > way).DefaultIfEmpty(Rope).Min();
}
