namespace Game;

/// <summary>Where the striker's stumps stand in a ball's way, and how they fall.</summary>
public static class StumpsRule
{
    /// <summary>A glove takes the bails off and leaves the stumps.</summary>
    public const string BailsOff = "legSideStumping";

    // Sounds.
    public const int LoudBreak = 16; // by a quick delivery
    public const int Break = 17;

    // Metres within which the middle of a ball touches them.
    private const float WidestHit = .15f;
    private const float HighestHit = .78f;
    private const float NearestHit = 9.4f; // from the middle of the pitch
    private const float FarthestHit = 10.6f;

    public static bool AreHit(Vector3 ball) =>
        Math.Abs(ball.X) <= WidestHit && ball.Y < HighestHit && ball.Z is >= NearestHit and <= FarthestHit;

    /// <param name="x">Where the ball hit them.</param>
    public static string BreakClip(string bowlerType, float x)
    {
        var kind = bowlerType == "fast" ? "fast" : "spin";
        return x switch
        {
            < -.06f => kind + "OffStump",
            > .06f => kind + "LegStump",
            > -.03f and < .03f => kind + "MidStump",
            _ => "allThreeStumps",
        };
    }
}
