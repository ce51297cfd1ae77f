namespace Game;

/// <summary>The last ball once more: it is recorded while it is played, and a director of its own films the recording.</summary>
public sealed class Playback(
    FieldOfPlay play, BallEnd ballEnd, Cameras cameras, Dressing dressing, FilmedPlay filmed, Impacts impacts,
    ReplayDirector director, ReviewFilm reviewFilm)
{
    /// <summary>Seconds for which the outcome stays in the picture, however slow the motion.</summary>
    private const float OutcomeSeconds = 1;
    private const float BoundarySeconds = .45f;

    private bool isReplayOver;

    private BallTape Tape => play.Tape;

    public ReplayDirector Director { get; } = director;

    /// <summary>The recording is on show.</summary>
    public bool replayModeValue { get; private set; }

    /// <summary>The ball on the tape is a free hit, also when it has been scored.</summary>
    public bool WasFreeHit { get; private set; }

    /// <summary>
    /// Shows the ball again; where nothing was recorded, it is scored at once. Whoever switches replays off in a pause leaves the
    /// beginning of one.
    /// </summary>
    public void ShowReplay()
    {
        if (!play.GameModelScript.Replays.HasReplays || Tape.Seconds <= 1)
        {
            SkipReplay();
            return;
        }
        isReplayOver = false;
        play.After(0, BeginReplay);
    }

    /// <summary>The replay is over, skipped or not shown.</summary>
    public void SkipReplay()
    {
        HideReplyTemp();
        ballEnd.OnReplayOver();
    }

    /// <summary>The match goes on: play takes over from the recording.</summary>
    public void resetReplayValues()
    {
        EndRecording();
        Clock.Scale = 1;
        play.Park();
    }

    /// <summary>Shows the ball again before it is decided; over at once where nothing was recorded.</summary>
    public IEnumerator<Wait> WatchReplay()
    {
        ShowReplay();
        yield return new Wait(Until: () => isReplayOver);
        yield return play.Wipe.transitionStart ? PictureWipe.CoveredAfter : 0;
        resetReplayValues();
    }

    /// <summary>Plays the recording on with its picture.</summary>
    public void ReplayCameraMovement()
    {
        if (isReplayOver)
        {
            return;
        }
        Tape.GoTo(Tape.Now + Clock.Delta);
        switch (Director.View)
        {
            case ReplayView.BallPath: reviewFilm.FilmBallPath(); return;
            case ReplayView.Edge: reviewFilm.FilmTheEdge(); return;
        }
        var isShown = Tape.Outcome >= 0 && Tape.Now > Tape.Outcome + (play.ballOnboundaryLine ? BoundarySeconds : OutcomeSeconds) * Clock.Scale;
        if (Tape.Now > Tape.Seconds || (isShown && !Director.LooksBackAtStriker()))
        {
            SkipReplay();
            return;
        }
        impacts.ShowAgain();
        if (Director.View == ReplayView.Crease)
        {
            UltraSlowMotion();
        }
        else
        {
            Director.Film();
        }
        if (Tape.Now < Tape.Bails)
        {
            // The next picture begins before the wicket is broken.
            dressing.switchOffLedLights();
        }
    }

    /// <summary>Keeps the ball from the run-up to the umpire's signal.</summary>
    public void RecordTheBall()
    {
        if (play.umpireCamera.Enabled)
        {
            Tape.End();
        }
        if (play.GameModelScript.Replays.HasReplays && play.action is >= GroundAction.BowlerWaiting and <= GroundAction.AfterContact)
        {
            Tape.Record(filmed, always: play.seenBall.Turns || play.strikerScript.IsSwinging);
        }
    }

    public void ResetReplays()
    {
        EndRecording();
        Tape.Clear();
        WasFreeHit = play.lineFreeHit;
        play.Wipe.stopTransition = false;
    }

    private void BeginReplay()
    {
        replayModeValue = CONTROLLER.CanBlinkEye = true;
        AnimationManager.GiveWay();
        ParticleRendererManager.StopRenderingAll();
        dressing.switchOffLedLights();
        Clock.Scale = 1;
        cameras.LiveViewOnly(false);
        play.HideBowlingSpot();
        (play.replayCamera.Enabled, play.replayCamera.Focus) = (true, null);
        if (ThirdUmpire.IsReferred || play.fielderAppealForRunOut)
        {
            SetRunoutCamera();
        }
        else if (play.overStepBall)
        {
            Director.ShowTheFoot();
        }
        else
        {
            Director.ShowTheBall();
        }
    }

    private void SetRunoutCamera() => Director.ShowTheCrease();

    private void UltraSlowMotion() => Director.FilmTheCrease();

    private void HideReplyTemp()
    {
        play.Cancel(BeginReplay);
        if (replayModeValue && !play.Wipe.stopTransition)
        {
            play.Wipe.startLogoTransition();
        }
        isReplayOver = true;
        play.replayCamera.Owner.StopTweens();
        Clock.Scale = 1;
        play.GameModelScript.Replays.ReplayCompleted();
    }

    private void EndRecording()
    {
        if (replayModeValue)
        {
            replayModeValue = false;
            ParticleRendererManager.StopRenderingAll();
            Tape.Stop();
            Director.End();
            reviewFilm.EndBallPath();
            reviewFilm.EndEdgeView();
            cameras.LiveViewOnly(true);
        }
    }
}
