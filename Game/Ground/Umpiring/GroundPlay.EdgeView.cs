namespace Game;

/// <summary>
/// Did the ball touch the bat? The moment is stepped through to and fro, close up: first with the sound from the stumps, then
/// in a picture of warmth, in which a touch leaves its mark on the blade.
/// </summary>
public abstract partial class GroundPlay
{
    private const float SoundSeconds = 5.6f, HeatSeconds = 3;

    /// <summary>The bat swings nearly as fast as the ball flies: it is shown slower, or one would not see what meets.</summary>
    private const float BatPace = .2f;

    /// <summary>Metres of the ball's way in which a touch is heard, and between bat and ball where there was none.</summary>
    private const float HeardWithin = .03f, Gap = .035f;

    /// <summary>Where the blade begins and ends, from the hands, and half its width and its thickness.</summary>
    private const float BladeTop = -.35f, BladeEnd = -.78f, HalfWidth = .054f, HalfThickness = .02f;

    /// <summary>How far beyond the bat the ball is, second by second.</summary>
    private static readonly (float Second, float Metres)[] steps =
    [
        (0, -.32f), (2.2f, .1f), (3.2f, -.16f), (3.5f, -.16f), (SoundSeconds, .26f), (SoundSeconds, -.3f), (SoundSeconds + HeatSeconds, .34f),
    ];

    private readonly SoundTrace soundTrace = Driver<SoundTrace>("SoundTrace");
    private readonly SceneObject heatMark = At("HeatMark"), heatLook = At("HeatLook");

    /// <summary>The pictures of this ball tell whether it touched the bat, and whether it did.</summary>
    public bool savedUltraEdgeAppeal, isUltraEdgeOut;

    /// <summary>It was the faintest of touches.</summary>
    private bool isMildEdge;

    /// <summary>Where bat and ball are nearest, the way of the ball and the side on which it passes the blade.</summary>
    private (float Moment, Vector3 Place, Vector3 Way, Vector3 Out) edge;

    private float edgeSince;

    /// <summary>A review of a leg-before decision begins with the question whether the bat was there first.</summary>
    private bool IsBatInDoubt => IsReviewed && IsStroke;

    private bool IsStroke => shotPlayed.Length > 0 && !IsLeave(shotPlayed);

    private bool IsBallAtTheBat => recordedContact >= 0
        ? replaySeconds >= recordedContact
        : ballTransform.Position.Z >= batCollider.Position.Z || (lbwAppeal && replaySeconds >= recordedOutcome);

    private void BeginEdgeView()
    {
        edge.Moment = recordedContact >= 0 ? recordedContact : replaySeconds;
        ballRecording!.Show(edge.Moment);
        var (bat, ball) = (batEdgeGO.Parent!, ballTransform.Position);
        var blade = bat.ToWorld(new Vector3(0, Math.Clamp(bat.ToLocal(ball).Y, BladeEnd, BladeTop), 0));
        edge.Way = Vector3.Normalize(GroundPlan.Direction(delivery!.Flight.Angle));
        edge.Out = Vector3.Normalize(Vector3.Cross(edge.Way, bat.Placing.Y.AsVector3()));
        edge.Out *= Vector3.Dot(edge.Out, ball - blade) < 0 ? -1 : 1;
        var reach = HalfWidth * Math.Abs(Vector3.Dot(bat.Placing.X.AsVector3(), edge.Out)) + HalfThickness * Math.Abs(Vector3.Dot(bat.Placing.Z.AsVector3(), edge.Out));
        edge.Place = blade + edge.Out * reach;
        heatMark.PutUnder(bat, stay: false);
        heatMark.Position = edge.Place;
        edgeSince = Clock.Now;
        Sound?.Snickometermode = true;
        ParticleRendererManager.StopRenderingAll();
        LookAtTheEdge(ahead: 1.5f, aside: .12f, view: 26);
        replayView = ReplayView.Edge;
    }

    private void FilmTheEdge()
    {
        var seconds = Math.Min(Clock.Now - edgeSince, steps[^1].Second);
        var isHeat = seconds > SoundSeconds;
        if (isHeat && lbwAppeal)
        {
            GoOnToBallPath();
            return;
        }
        if (isHeat && !heatLook.On)
        {
            soundTrace.HideMe();
            heatLook.On = true;
            LookAtTheEdge(ahead: .9f, aside: 1.3f, view: 30);
        }
        var next = Array.FindIndex(steps, step => step.Second > seconds || step == steps[^1]);
        var (from, to) = (steps[next - 1], steps[next]);
        var metres = float.Lerp(from.Metres, to.Metres, (seconds - from.Second) / (to.Second - from.Second));
        ballRecording!.Show(edge.Moment + metres / delivery!.Speed * BatPace);
        ballTransform.Position = edge.Place + edge.Way * metres + edge.Out * (BallArc.BallRadius + (isUltraEdgeOut ? 0 : Gap));
        heatMark.On = isHeat && isUltraEdgeOut && metres > 0;
        if (isHeat && metres > 0 && !reviewCard.Owner.On)
        {
            reviewCard.Add("Bat", isUltraEdgeOut ? "Touched" : "Missed", speaksForOut: isUltraEdgeOut);
        }
        if (seconds == steps[^1].Second)
        {
            SkipReplay();
        }
        if (!isHeat)
        {
            var nearness = MathF.Exp(-MathF.Pow(metres / HeardWithin, 2));
            soundTrace.Hear(isUltraEdgeOut ? nearness * (isMildEdge ? .45f : 1) : 0);
        }
    }

    /// <summary>The pads were first; then it counts where the ball went.</summary>
    private void GoOnToBallPath()
    {
        EndEdgeView();
        reviewCard.Add("Bat", "Missed", speaksForOut: true);
        replaySeconds = recordedRelease;
        ballRecording!.Show(replaySeconds);
        BeginBallPath();
    }

    /// <param name="ahead">Metres before the bat, as the ball comes, and beside it.</param>
    private void LookAtTheEdge(float ahead, float aside, float view)
    {
        var eye = replayCamera.Owner;
        eye.StopTweens();
        eye.Position = edge.Place - edge.Way * ahead + (edge.Out with { Y = 0 }) * aside + Vector3.UnitY * .12f;
        // A little lower, for the sound runs through the foot of the picture.
        eye.LookAt(edge.Place - Vector3.UnitY * .08f);
        (replayCamera.FieldOfView, replayCamera.Near, Clock.Scale) = (view, .1f, 1);
    }

    private void EndEdgeView()
    {
        soundTrace.HideMe();
        heatLook.On = heatMark.On = false;
        Sound?.Snickometermode = false;
    }
}
