namespace Game;

/// <summary>The last ball once more: it was recorded while it was played, and the replay camera films the recording.</summary>
public abstract partial class GroundPlay
{
    /// <summary>So long the outcome stays in the picture, however slow the motion.</summary>
    private const float AfterOutcome = 1, AfterBoundary = .45f;

    private ReplayView replayView;
    private float replaySeconds;

    private readonly CameraHand replayHand = new(Lens("ReplayCamera"));
    private readonly PictureWipe wipe = Driver<PictureWipe>("PictureWipe");

    /// <summary>The picture changes behind a wipe, as it does after a replay.</summary>
    public bool transitionStart => wipe.Runs;

    public float transitionTime => PictureWipe.CoveredAfter;

    /// <summary>No wipe follows this replay.</summary>
    public bool stopTransition { get; set; }

    public void startLogoTransition() => wipe.Start();

    public void endScreenTransition() => wipe.End();

    /// <summary>Shows the ball again; where nothing was recorded, it is scored at once.</summary>
    public void ShowReplay()
    {
        if (ballRecording is not { Seconds: > 1 })
        {
            SkipReplay();
            return;
        }
        replayView = ReplayView.Coming;
        After(0, BeginReplay);
    }

    private void BeginReplay()
    {
        replayModeValue = CONTROLLER.CanBlinkEye = true;
        AnimationManager.GiveWay();
        ParticleRendererManager.StopRenderingAll();
        switchOffLedLights();
        Clock.Scale = 1;
        LiveViewOnly(false);
        AlphaBlendWicketKeeper(false);
        bowlingMark.Owner.On = false;
        (replayCamera.Enabled, replayCamera.Focus) = (true, null);
        if (IsReferred || fielderAppealForRunOut)
        {
            ShowBrokenWicket();
        }
        else if (overStepBall)
        {
            ShowTheFoot();
        }
        else
        {
            ShowWhatCounts();
        }
    }

    /// <summary>Where the pads were hit the way of the ball, else what it met.</summary>
    private void ShowWhatCounts()
    {
        if (lbwAppeal && !IsBatInDoubt)
        {
            BeginBallPath();
        }
        else
        {
            ShowTheDelivery();
        }
    }

    /// <summary>The match goes on: play takes over from the recording.</summary>
    public void resetReplayValues()
    {
        EndRecording();
        Clock.Scale = 1;
        action = GroundAction.Parked;
    }

    private void HideReplyTemp()
    {
        Cancel(BeginReplay);
        if (replayModeValue && !stopTransition)
        {
            wipe.Start();
        }
        replayView = ReplayView.Over;
        replayCamera.Owner.StopTweens();
        Clock.Scale = 1;
        GameModelScript.ReplayCompleted();
    }

    private void ResetReplays()
    {
        EndRecording();
        ForgetRecording();
        stopTransition = false;
    }

    private void EndRecording()
    {
        if (replayModeValue)
        {
            replayModeValue = false;
            ParticleRendererManager.StopRenderingAll();
            ballRecording!.Stop();
            litCrease.On = false;
            EndBallPath();
            EndEdgeView();
            LiveViewOnly(true);
        }
    }

    /// <summary>Plays the recording on and keeps the camera on the ball.</summary>
    private void ReplayCameraMovement()
    {
        if (replayView == ReplayView.Over)
        {
            return;
        }
        replaySeconds += Clock.Delta;
        ballRecording!.Show(replaySeconds);
        switch (replayView)
        {
            case ReplayView.BallPath: FilmBallPath(); return;
            case ReplayView.Edge: FilmTheEdge(); return;
        }
        if (replaySeconds > ballRecording.Seconds || (recordedOutcome >= 0 && replaySeconds > recordedOutcome + (currentBallNoOfRuns < 4 ? AfterOutcome : AfterBoundary) * Clock.Scale && !LooksBackAtHim()))
        {
            SkipReplay();
            return;
        }
        ShowImpactsAgain();
        switch (replayView)
        {
            case ReplayView.Delivery: FilmTheDelivery(); break;
            case ReplayView.Stroke: FilmTheStroke(); break;
            case ReplayView.End: FilmTheEnd(); break;
            case ReplayView.Hands or ReplayView.Striker: KeepHim(); break;
            case ReplayView.NoBallLine: FilmTheFoot(); break;
            case ReplayView.AlongTheCrease: UltraSlowMotion(); break;
        }
    }

    private enum ReplayView
    {
        Over,
        Coming,
        Delivery,
        Stroke,
        End,
        Striker,
        Hands,
        NoBallLine,
        AlongTheCrease,
        BallPath,
        Edge,
    }
}
