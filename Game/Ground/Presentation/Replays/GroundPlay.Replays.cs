namespace Game;

/// <summary>The last ball once more: it is recorded while it is played, and a director of its own films the recording.</summary>
public abstract partial class GroundPlay : IReplayedPlay
{
    /// <summary>Seconds for which the outcome stays in the picture, however slow the motion.</summary>
    private const float OutcomeSeconds = 1;
    private const float BoundarySeconds = .45f;

    private readonly PictureWipe wipe = Driver<PictureWipe>("PictureWipe");

    private bool isReplayOver;

    /// <summary>The ball on the tape is a free hit, also when it has been scored.</summary>
    private bool wasFreeHit;

    public BallTape Tape => field ??= new(
    [
        ballTransform, ballSeen, ballSkin, batsmanTransform, runnerTransform, wicketKeeperTransform, mainUmpireTransform, sideUmpireTransform,
        stump1, stump2, .. fielderTransform.Skip(1),
    ]);

    public ReplayDirector Replay => field ??= new(this, replayCamera, At("LitCrease"));

    /// <summary>The picture changes behind a wipe, as it does after a replay.</summary>
    public bool transitionStart => wipe.Runs;

    public float transitionTime => PictureWipe.CoveredAfter;

    /// <summary>No wipe follows this replay.</summary>
    public bool stopTransition { get; set; }

    public void startLogoTransition() => wipe.Start();

    public void endScreenTransition() => wipe.End();

    /// <summary>
    /// Shows the ball again; where nothing was recorded, it is scored at once. Whoever switches replays off in a pause leaves the
    /// beginning of one.
    /// </summary>
    public void ShowReplay()
    {
        if (!GameModelScript.Replays.HasReplays || Tape.Seconds <= 1)
        {
            SkipReplay();
            return;
        }
        isReplayOver = false;
        After(0, BeginReplay);
    }

    /// <summary>The match goes on: play takes over from the recording.</summary>
    public void resetReplayValues()
    {
        EndRecording();
        Clock.Scale = 1;
        action = GroundAction.Parked;
    }

    /// <summary>Shows the ball again before it is decided; over at once where nothing was recorded.</summary>
    public IEnumerator<Wait> WatchReplay()
    {
        ShowReplay();
        yield return new Wait(Until: () => isReplayOver);
        yield return transitionStart ? transitionTime : 0;
        resetReplayValues();
    }

    private void BeginReplay()
    {
        replayModeValue = CONTROLLER.CanBlinkEye = true;
        AnimationManager.GiveWay();
        ParticleRendererManager.StopRenderingAll();
        switchOffLedLights();
        Clock.Scale = 1;
        LiveViewOnly(false);
        Bowling.bowlingMark.Owner.On = false;
        (replayCamera.Enabled, replayCamera.Focus) = (true, null);
        if (Reviews.IsReferred || Umpiring.fielderAppealForRunOut)
        {
            SetRunoutCamera();
        }
        else if (overStepBall)
        {
            Replay.ShowTheFoot();
        }
        else
        {
            Replay.ShowTheBall();
        }
    }

    private void SetRunoutCamera() => Replay.ShowTheCrease();

    /// <summary>Plays the recording on with its picture.</summary>
    private void ReplayCameraMovement()
    {
        if (isReplayOver)
        {
            return;
        }
        Tape.GoTo(Tape.Now + Clock.Delta);
        switch (Replay.View)
        {
            case ReplayView.BallPath: Reviews.FilmBallPath(); return;
            case ReplayView.Edge: Reviews.FilmTheEdge(); return;
        }
        var isShown = Tape.Outcome >= 0 && Tape.Now > Tape.Outcome + (ballOnboundaryLine ? BoundarySeconds : OutcomeSeconds) * Clock.Scale;
        if (Tape.Now > Tape.Seconds || (isShown && !Replay.LooksBackAtStriker()))
        {
            SkipReplay();
            return;
        }
        ShowImpactsAgain();
        if (Replay.View == ReplayView.Crease)
        {
            UltraSlowMotion();
        }
        else
        {
            Replay.Film();
        }
        if (Tape.Now < Tape.Bails)
        {
            // The next picture begins before the wicket is broken.
            switchOffLedLights();
        }
    }

    private void UltraSlowMotion() => Replay.FilmTheCrease();

    private void HideReplyTemp()
    {
        Cancel(BeginReplay);
        if (replayModeValue && !stopTransition)
        {
            wipe.Start();
        }
        isReplayOver = true;
        replayCamera.Owner.StopTweens();
        Clock.Scale = 1;
        GameModelScript.Replays.ReplayCompleted();
    }

    private void ResetReplays()
    {
        EndRecording();
        Tape.Clear();
        wasFreeHit = lineFreeHit;
        stopTransition = false;
    }

    /// <summary>Keeps the ball from the run-up to the umpire's signal.</summary>
    private void RecordTheBall()
    {
        if (umpireCamera.Enabled)
        {
            Tape.End();
        }
        if (GameModelScript.Replays.HasReplays && action is >= GroundAction.BowlerWaiting and <= GroundAction.AfterContact)
        {
            Tape.Record(this, always: seenBall.Turns || strikerScript.IsSwinging);
        }
    }

    private void EndRecording()
    {
        if (replayModeValue)
        {
            replayModeValue = false;
            ParticleRendererManager.StopRenderingAll();
            Tape.Stop();
            Replay.End();
            Reviews.EndBallPath();
            Reviews.EndEdgeView();
            LiveViewOnly(true);
        }
    }

    SceneObject IReplayedPlay.SeenBall => ballSeen;

    SceneObject IReplayedPlay.Bat => batCollider;

    bool IReplayedPlay.IsBowled => Contact.savedSummary == "bowled";

    bool IReplayedPlay.IsTouchInDoubt => Reviews.savedUltraEdgeAppeal || Umpiring.lbwAppeal;

    bool IReplayedPlay.IsBallAtTheBat => Reviews.IsBallAtTheBat;

    bool IReplayedPlay.IsWayInDoubt => Umpiring.lbwAppeal && !Reviews.IsBatInDoubt;

    Vector3 IReplayedPlay.AppealedWicket => (Umpiring.runOutMadeBy == "bowler" && !Keeping.isStumpingAppeal ? stump2Spot : stump1Spot).Position;

    IEnumerable<Fielder> IReplayedPlay.Chasers => Fielding.ActiveFielders;

    void IReplayedPlay.BeginBallPath() => Reviews.BeginBallPath();

    void IReplayedPlay.BeginEdgeView() => Reviews.BeginEdgeView();

    void IReplayedPlay.OnStrikerShown() => GameModelScript.Caption.Show("");

    void IReplayedPlay.EndReplay() => SkipReplay();
}
