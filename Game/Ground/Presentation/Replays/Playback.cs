namespace Game;

/// <summary>The last ball once more: it is recorded while it is played, and a director of its own films the recording.</summary>
public sealed class Playback
{
    /// <summary>Seconds for which the outcome stays in the picture, however slow the motion.</summary>
    private const float OutcomeSeconds = 1;
    private const float BoundarySeconds = .45f;

    private readonly GroundPlay play;

    private bool isReplayOver;

    public Playback(GroundPlay play)
    {
        this.play = play;
        Filmed = new(play);
        Director = new(Filmed, play.replayCamera, FieldOfPlay.At("LitCrease"));
    }

    private BallTape Tape => play.Tape;

    public ReplayedPlay Filmed { get; }

    public ReplayDirector Director { get; }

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
        play.BallEnd.OnReplayOver();
    }

    /// <summary>The match goes on: play takes over from the recording.</summary>
    public void resetReplayValues()
    {
        EndRecording();
        Clock.Scale = 1;
        play.action = GroundAction.Parked;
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
            case ReplayView.BallPath: play.Reviews.FilmBallPath(); return;
            case ReplayView.Edge: play.Reviews.FilmTheEdge(); return;
        }
        var isShown = Tape.Outcome >= 0 && Tape.Now > Tape.Outcome + (play.ballOnboundaryLine ? BoundarySeconds : OutcomeSeconds) * Clock.Scale;
        if (Tape.Now > Tape.Seconds || (isShown && !Director.LooksBackAtStriker()))
        {
            SkipReplay();
            return;
        }
        play.Impacts.ShowAgain();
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
            play.Dressing.switchOffLedLights();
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
            Tape.Record(play.Filmed, always: play.seenBall.Turns || play.strikerScript.IsSwinging);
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
        play.Dressing.switchOffLedLights();
        Clock.Scale = 1;
        play.Cameras.LiveViewOnly(false);
        play.Bowling.bowlingMark.Owner.On = false;
        (play.replayCamera.Enabled, play.replayCamera.Focus) = (true, null);
        if (Reviews.IsReferred || play.Umpiring.fielderAppealForRunOut)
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
            play.Reviews.EndBallPath();
            play.Reviews.EndEdgeView();
            play.Cameras.LiveViewOnly(true);
        }
    }
}
