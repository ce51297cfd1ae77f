namespace Game;

/// <summary>
/// Did the ball touch the bat? The moment is stepped through to and fro, close up: first from several sides at once, with the
/// sound from the stumps, then in a picture of warmth, in which a touch leaves its mark on the blade.
/// </summary>
public sealed partial class ReviewFilm
{
    private const float SoundSeconds = 5.6f;
    private const float HeatSeconds = 3;

    /// <summary>The bat swings nearly as fast as the ball flies: it is shown slower, or one would not see what meets.</summary>
    private const float BatPace = .2f;

    /// <summary>Metres of the ball's way in which a touch is heard, and between bat and ball where there was none.</summary>
    private const float HeardWithin = .03f;
    private const float Gap = .035f;

    // Metres: where the blade begins and ends, from the hands, and half its width and its thickness.
    private const float BladeTop = -.35f;
    private const float BladeEnd = -.78f;
    private const float HalfWidth = .054f;
    private const float HalfThickness = .02f;

    /// <summary>How far beyond the bat the ball is, second by second.</summary>
    private static readonly (float Second, float Metres)[] steps =
    [
        (0, -.32f), (2.2f, .1f), (3.2f, -.16f), (3.5f, -.16f), (SoundSeconds, .26f), (SoundSeconds, -.3f), (SoundSeconds + HeatSeconds, .34f),
    ];

    /// <summary>Half of the metres that a picture of the divided view shows from top to bottom.</summary>
    private const float HalfHeight = .42f;

    /// <summary>So long the colours of warmth come over the picture.</summary>
    private const float WarmingSeconds = .35f;

    private readonly Camera ultraedgeSideCamera = GroundPlay.Lens("EdgeSideCamera"), ultraedgeBackCamera = GroundPlay.Lens("EdgeBackCamera");
    private readonly SoundTrace soundTrace = FieldOfPlay.Driver<SoundTrace>("SoundTrace");
    private readonly SceneObject heatMark = FieldOfPlay.At("HeatMark"), heatLook = FieldOfPlay.At("HeatLook");

    /// <summary>The ball touched the bat, and perhaps so faintly that one hardly hears it.</summary>
    private bool isTouched, isMild;

    /// <summary>Where bat and ball are nearest, the way of the ball and the side on which it passes the blade.</summary>
    private (float Moment, Vector3 Place, Vector3 Way, Vector3 Out) edge;

    private float edgeSince;

    /// <summary>Level, across the way of the ball, to the side where the batsman does not stand.</summary>
    private Vector3 Aside
    {
        get
        {
            var level = edge.Out with { Y = 0 };
            return Vector3.Dot(level, play.batsmanTransform.Position - edge.Place) > 0 ? -level : level;
        }
    }

    public void BeginEdgeView(bool isTouched, bool isMild)
    {
        (this.isTouched, this.isMild) = (isTouched, isMild);
        edge.Moment = Tape.Contact >= 0 ? Tape.Contact : Tape.Now;
        Tape.Show(edge.Moment);
        // The bat on which play counts is not on the tape.
        var (bat, ball) = (play.batSeen.Parent!, play.ballSeen.Position);
        var blade = bat.ToWorld(new Vector3(0, Math.Clamp(bat.ToLocal(ball).Y, BladeEnd, BladeTop), 0));
        edge.Way = Vector3.Normalize(GroundPlan.Direction(play.delivery!.Flight.Angle));
        edge.Out = Vector3.Normalize(Vector3.Cross(edge.Way, bat.Placing.Y.AsVector3()));
        edge.Out *= Vector3.Dot(edge.Out, ball - blade) < 0 ? -1 : 1;
        var reach = HalfWidth * Math.Abs(Vector3.Dot(bat.Placing.X.AsVector3(), edge.Out))
            + HalfThickness * Math.Abs(Vector3.Dot(bat.Placing.Z.AsVector3(), edge.Out));
        edge.Place = blade + edge.Out * reach;
        heatMark.PutUnder(bat, stay: false);
        heatMark.Position = edge.Place;
        edgeSince = Clock.Now;
        GroundCues.Sound?.Snickometermode = true;
        ParticleRendererManager.StopRenderingAll();
        DivideThePicture();
        director.Show(ReplayView.Edge);
        FilmTheEdge();
    }

    /// <summary>From ahead and from the side where the batsman does not stand; where only an edge counts, also from behind.</summary>
    private void DivideThePicture()
    {
        play.replayCamera.Owner.StopTweens();
        var aside = Vector3.Normalize(Aside);
        // The stumps are not to stand before the lens.
        var behind = Math.Clamp(play.stump1Spot.Position.Z - edge.Place.Z - .3f, .7f, 1.4f);
        Watch(play.replayCamera, edge.Way * -1.5f);
        Watch(ultraedgeSideCamera, aside * 1.5f);
        // The striker's legs would fill the picture from right behind him.
        Watch(ultraedgeBackCamera, edge.Way * behind + aside * .5f);
        play.replayCamera.Beside = appeals.lbwAppeal ? [ultraedgeSideCamera] : [ultraedgeSideCamera, ultraedgeBackCamera];
        soundTrace.Pictures = play.replayCamera.Beside.Count + 1;
        Clock.Scale = 1;

        void Watch(Camera camera, Vector3 from)
        {
            camera.Owner.Position = edge.Place + from + Vector3.UnitY * .12f;
            // A little lower, for the sound runs through the foot of the picture.
            camera.Owner.LookAt(edge.Place - Vector3.UnitY * .08f);
            (camera.FieldOfView, camera.Near) = (2 * MathF.Atan(HalfHeight / from.Length()) * GroundPlay.RAD2DEG, .1f);
        }
    }

    public void FilmTheEdge()
    {
        var seconds = Math.Min(Clock.Now - edgeSince, steps[^1].Second);
        var isHeat = seconds > SoundSeconds;
        if (isHeat && appeals.lbwAppeal)
        {
            GoOnToBallPath();
            return;
        }
        if (isHeat && !heatLook.On)
        {
            soundTrace.HideMe();
            heatLook.On = true;
            LookForWarmth();
        }
        heatLook.Get<IRCamera>()!.intensity = Math.Clamp((seconds - SoundSeconds) / WarmingSeconds, 0, 1);
        var next = Array.FindIndex(steps, step => step.Second > seconds || step == steps[^1]);
        var (from, to) = (steps[next - 1], steps[next]);
        var metres = float.Lerp(from.Metres, to.Metres, (seconds - from.Second) / (to.Second - from.Second));
        Tape.Show(edge.Moment + metres / play.delivery!.Speed * BatPace);
        play.ballTransform.Position = edge.Place + edge.Way * metres + edge.Out * (BallLook.Radius + (isTouched ? 0 : Gap));
        play.ballSeen.LocalPosition = default;
        heatMark.On = isHeat && isTouched && metres > 0;
        if (isHeat && metres > 0 && !reviewCard.Owner.On)
        {
            reviewCard.Add("Bat", isTouched ? "Touched" : "Missed", speaksForOut: isTouched);
        }
        if (seconds == steps[^1].Second)
        {
            IsOver?.Invoke();
        }
        if (!isHeat)
        {
            var nearness = MathF.Exp(-MathF.Pow(metres / HeardWithin, 2));
            soundTrace.Hear(isTouched ? nearness * (isMild ? .45f : 1) : 0);
        }
    }

    /// <summary>The pads were first; then it counts where the ball went.</summary>
    private void GoOnToBallPath()
    {
        EndEdgeView();
        reviewCard.Add("Bat", "Missed", speaksForOut: true);
        BeginBallPath();
    }

    private void LookForWarmth()
    {
        play.replayCamera.Beside = [];
        play.replayCamera.Owner.Position = edge.Place - edge.Way * .9f + Aside * 1.3f + Vector3.UnitY * .12f;
        play.replayCamera.Owner.LookAt(edge.Place - Vector3.UnitY * .08f);
        play.replayCamera.FieldOfView = 30;
    }

    public void EndEdgeView()
    {
        soundTrace.HideMe();
        heatLook.On = heatMark.On = false;
        play.replayCamera.Beside = [];
        GroundCues.Sound?.Snickometermode = false;
    }
}
