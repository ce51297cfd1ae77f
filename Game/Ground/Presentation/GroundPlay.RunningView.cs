using SkiaSharp;

namespace Game;

/// <summary>While the picture goes with the ball, a small one shows the batsmen run, until it comes back to them with the throw.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which it stays when they have come home.</summary>
    private const float HomeSeen = .7f;

    /// <summary>Seconds after the hit from which on its corner is free: the timing meter has gone.</summary>
    private const float CornerIsFree = .8f;

    /// <summary>Where it lies on the canvas, from the upper left corner: there is nothing but stands behind it.</summary>
    public static readonly SKRect RunningBox = SKRect.Create(28, 24, 348, 166);

    private readonly Camera runningCamera = Lens("RunningCamera");

    private float ranAt;

    public bool ShowsRunning => mainCamera is { Enabled: true, Inset: not null };

    private void ShowTheRunning()
    {
        ranAt = IsAnybodyRunning ? Clock.Now : MathF.Min(ranAt, Clock.Now);
        var isSeen = shot is LiveShot.Ball or LiveShot.Chase && !IsSixInTheAir && !ballOnboundaryLine && ballResult != "wicket"
            && takingRun && ballStatus != BallStatus.Throw && Clock.Now > ballHitWithBatTime + CornerIsFree && Clock.Now < ranAt + HomeSeen;
        mainCamera.Inset = isSeen ? new Inset(runningCamera, RunningBox) : null;
    }
}
