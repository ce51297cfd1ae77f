namespace Game;

/// <summary>Metres from top to bottom of a live picture where its subject is: the fewer, the larger people are.</summary>
internal static class PictureHeight
{
    /// <summary>A ball that nobody is near to.</summary>
    public const float OpenField = 8.5f;

    /// <summary>A ball as it comes to somebody.</summary>
    public const float Arrival = 4.6f;

    /// <summary>Who has the ball.</summary>
    public const float Fielder = 3.4f;

    public const float Catcher = 3.1f;

    public const float Striker = 3.4f;

    public const float Wicket = 3.3f;

    /// <summary>A six comes down among people who want it, with the last lawn before them.</summary>
    public const float Seats = 14;
}
