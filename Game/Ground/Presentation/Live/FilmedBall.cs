namespace Game;

/// <summary>What decides about the next shot of a live ball. Times are in seconds, and -1 for what has not happened.</summary>
/// <param name="SinceEvent">Since the bails fell to the bowler, or somebody was caught.</param>
/// <param name="LeavesThePicture">The camera behind the bowler cannot show it together with whom it comes to.</param>
/// <param name="IsFarFromAll">It is far above whoever waits for it, or nobody is near its way.</param>
/// <param name="Arrives">A throw is on a long way to a wicket.</param>
/// <param name="IsLost">Nobody took the throw, and it runs on.</param>
public readonly record struct FilmedBall(float SinceEvent, bool LeavesThePicture, bool IsFarFromAll, bool Arrives, bool IsLost)
{
    /// <summary>Seconds for which a wicket or catch is seen before the camera is close.</summary>
    private const float EventHeld = .35f;

    /// <summary>The shot that suits what happens.</summary>
    public LiveShot After(LiveShot shot) => shot switch
    {
        LiveShot.Close => shot,
        LiveShot.Wicket => IsLost ? LiveShot.Ball : shot,
        _ when SinceEvent > EventHeld => LiveShot.Close,
        _ when Arrives => LiveShot.Wicket,
        LiveShot.Ball when LeavesThePicture => IsFarFromAll ? LiveShot.Shoulder : LiveShot.Chase,
        LiveShot.Shoulder when !IsFarFromAll => LiveShot.Chase,
        _ => shot,
    };
}
