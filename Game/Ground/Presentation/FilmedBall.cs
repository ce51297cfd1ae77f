namespace Game;

/// <summary>What decides about the next shot of a live ball. Times are in seconds, and -1 for what has not happened.</summary>
/// <param name="SinceEvent">Since the bails fell to the bowler, or somebody was caught.</param>
/// <param name="IsFar">What happened is too far from the camera for a face.</param>
/// <param name="Arrives">A throw is on its way to a wicket.</param>
/// <param name="IsLost">Nobody took the throw, and it runs on.</param>
/// <param name="IsTooNear">The camera stands right behind the striker, and the ball leaves him.</param>
public readonly record struct FilmedBall(float SinceEvent, bool IsFar, bool Arrives, bool IsLost, bool IsTooNear)
{
    /// <summary>Seconds for which a wicket or catch is seen before the camera is close.</summary>
    private const float EventHeld = .35f;

    /// <summary>The shot that suits what happens.</summary>
    public LiveShot After(LiveShot shot) => shot switch
    {
        LiveShot.Close => shot,
        LiveShot.Wicket => IsLost ? LiveShot.Ball : shot,
        _ when SinceEvent > EventHeld && IsFar => LiveShot.Close,
        _ when Arrives => LiveShot.Wicket,
        LiveShot.Ball when IsTooNear => LiveShot.Chase,
        _ => shot,
    };
}
