using SkiaSharp;

namespace Game;

/// <summary>While the picture goes with the ball, a small one shows the batsmen run.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds for which it stays when they have come home.</summary>
    private const float HomeSeen = .7f;

    /// <summary>Seconds in which an umpire fades of whom the small picture would leave only the hat.</summary>
    private const float UmpireFades = .15f;

    /// <summary>Where it lies on the canvas: both creases are in it, and ball and fielders are kept above it.</summary>
    public static readonly SKRect RunningBox = SKRect.Create(-215, -178, 430, 84);

    private readonly Camera runningCamera = Lens("RunningCamera");

    private float ranAt;

    public bool ShowsRunning => mainCamera is { Enabled: true, Inset: not null };

    private void ShowTheRunning()
    {
        ranAt = IsAnybodyRunning ? Clock.Now : MathF.Min(ranAt, Clock.Now);
        var isSeen = shot is LiveShot.Ball or LiveShot.Chase && !IsLeaving && takingRun && Clock.Now < ranAt + HomeSeen;
        mainCamera.Inset = isSeen ? new Inset(runningCamera, RunningBox) : null;
        FadeBehindTheRunning(mainUmpireTransform);
        FadeBehindTheRunning(sideUmpireTransform);
    }

    private void FadeBehindTheRunning(SceneObject umpire)
    {
        var view = umpire.Get<FigureView>()!;
        var isCovered = mainCamera.Inset?.Covers(mainCamera.OnScreen(umpire.Position + Vector3.UnitY)) == true;
        view.Opacity = Math.Clamp(view.Opacity + (isCovered ? -1 : 1) * Clock.Delta / UmpireFades, 0, 1);
    }
}
