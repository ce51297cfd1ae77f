namespace Game;

/// <summary>What decides about the next shot of a live ball. Times are in seconds, and -1 for what has not happened.</summary>
/// <param name="SinceEvent">Since the bails fell to the bowler, or somebody was caught.</param>
/// <param name="IsFar">What happened is too far from the camera for a face.</param>
/// <param name="SinceThrow">Since a fielder let the ball go.</param>
/// <param name="IsLost">Nobody took the throw, and it runs on.</param>
/// <param name="IsTooNear">The camera stands right behind the striker, and the ball leaves him.</param>
public readonly record struct FilmedBall(float SinceEvent, bool IsFar, float SinceThrow, bool IsLost, bool IsTooNear)
{
    /// <summary>Seconds for which the thrower is seen after he let go, and a wicket or catch before the camera is close.</summary>
    private const float ThrowHeld = .35f, EventHeld = .35f;

    /// <summary>The shot that suits what happens.</summary>
    public LiveShot After(LiveShot shot) => shot switch
    {
        LiveShot.Close => shot,
        LiveShot.Wicket => IsLost ? LiveShot.Ball : shot,
        _ when SinceEvent > EventHeld && IsFar => LiveShot.Close,
        _ when SinceThrow > ThrowHeld && !IsLost => LiveShot.Wicket,
        LiveShot.Ball when IsTooNear => LiveShot.Chase,
        _ => shot,
    };
}
