namespace Game;

/// <summary>What decides about the next shot of a live ball. Times are in seconds, and -1 for what has not happened.</summary>
/// <param name="SinceEvent">Since the bails fell to the bowler, or somebody was caught.</param>
/// <param name="IsFar">What happened is too far from the camera for a face.</param>
/// <param name="IsTooNear">The camera cannot turn after it: the ball comes towards it, or the striker stands right before it.</param>
public readonly record struct FilmedBall(float SinceEvent, bool IsFar, bool IsTooNear)
{
    /// <summary>Seconds for which a wicket or catch is seen before the camera is close.</summary>
    private const float EventHeld = .35f;

    /// <summary>The shot that suits what happens.</summary>
    public LiveShot After(LiveShot shot) => shot switch
    {
        LiveShot.Close => shot,
        _ when SinceEvent > EventHeld && IsFar => LiveShot.Close,
        LiveShot.Ball when IsTooNear => LiveShot.Chase,
        _ => shot,
    };
}
