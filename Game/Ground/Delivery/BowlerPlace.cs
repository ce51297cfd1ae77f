namespace Game;

/// <summary>Where a bowler starts and lets go, by his arm and by the side of the stumps that he comes from.</summary>
public static class BowlerPlace
{
    /// <summary>Across the pitch, where the ball leaves the hand by and large; each run-up ends a little elsewhere.</summary>
    public static float ReleaseX(string side, string hand) => (side, hand) switch
    {
        ("left", "right") => -.7f,
        ("left", _) => -.8f,
        (_, "right") => .91f,
        _ => .7f,
    };

    /// <summary>His bowling arm is the one nearer to the stumps.</summary>
    public static bool IsOver(string side, string hand) => side == "left" == (hand == "right");

    /// <summary>The places of a run-up are those of a right-armer; a left-armer's mirror them.</summary>
    public static Vector3 Start(string side, string hand, BowlerInitInfo runUp)
    {
        var place = IsOver(side, hand) ? runUp.initialOTWPos : runUp.initialATWPos;
        return hand == "right" ? place : place with { X = -place.X };
    }
}
