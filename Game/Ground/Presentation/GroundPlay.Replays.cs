namespace Game;

/// <summary>The last ball once more: it was recorded while it was played, and the replay camera films the recording.</summary>
public abstract partial class GroundPlay
{
    private const float LongestRecording = 30;
    private const float StayAfterTheEnd = .6f;

    private Recording? ballRecording;
    private ReplayView replayView;
    private float recordingBegan, replaySeconds;

    /// <summary>Seconds of the recording at which the ball left the hand and reached the rope; -1 where it did not.</summary>
    private float recordedRelease = -1, recordedRope = -1;

    private float recordedAngle, recordedDistance;

    private bool isRecorded;

    /// <summary>1 to 5: from which side a replay begins. Each ball takes the next.</summary>
    private int randomRange = 1;

    private readonly PictureWipe wipe = Driver<PictureWipe>("PictureWipe");

    /// <summary>The picture changes to a replay, or back.</summary>
    public bool transitionStart => wipe.Runs;

    public float transitionTime => PictureWipe.CoveredAfter;

    /// <summary>No wipe follows this replay.</summary>
    public bool stopTransition { get; set; }

    /// <summary>Shows the ball again; where nothing was recorded, it is scored at once.</summary>
    public void ShowReplay()
    {
        if (ballRecording is not { Seconds: > 1 })
        {
            SkipReplay();
            return;
        }
        replayView = ReplayView.Coming;
        wipe.Start();
        After(transitionTime, BeginReplay);
    }

    private void BeginReplay()
    {
        replayModeValue = true;
        replaySeconds = 0;
        Clock.Scale = 1;
        ballRecording!.Show(0);
        LiveViewOnly(false);
        (replayCamera.Enabled, replayCamera.FieldOfView, replayCamera.Near) = (true, 40, 2);
        if (IsReferred)
        {
            ShowBrokenWicket();
        }
        else
        {
            ReplayLookAtBowler();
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
        ballRecording ??= new Recording(EverythingInReplays());
        ballRecording.Clear();
        recordedRelease = recordedRope = wicketBrokenAt = -1;
        randomRange = randomRange % 5 + 1;
        isRecorded = stopTransition = false;
    }

    private void EndRecording()
    {
        if (replayModeValue)
        {
            replayModeValue = false;
            ballRecording!.Stop();
            LiveViewOnly(true);
        }
    }

    /// <summary>Keeps the ball from the run-up to the umpire's signal, with what the camera must know about it.</summary>
    private void RecordTheBall()
    {
        isRecorded |= umpireCamera.Enabled;
        if (isRecorded || replayModeValue || !AreReplaysShown || action is < GroundAction.BowlerWaiting or > GroundAction.AfterContact)
        {
            return;
        }
        if (ballRecording!.Seconds == 0)
        {
            recordingBegan = Clock.Now;
        }
        var now = Clock.Now - recordingBegan;
        if (now > LongestRecording)
        {
            return;
        }
        ballRecording.Add();
        if (recordedRelease < 0 && action >= GroundAction.BeforeContact)
        {
            recordedRelease = now;
        }
        if (recordedRope < 0 && ballOnboundaryLine)
        {
            recordedRope = now;
        }
        if (ballHitTheBall && ballStatus == "shotSuccess")
        {
            (recordedAngle, recordedDistance) = ((ballAngle + 360) % 360, ballTimingFirstBounceDistance);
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
        if (replaySeconds > ballRecording.Seconds + StayAfterTheEnd)
        {
            SkipReplay();
            return;
        }
        switch (replayView)
        {
            case ReplayView.BesideThePitch: FilmBesideThePitch(); break;
            case ReplayView.Follow: FilmTheStroke(); break;
            case ReplayView.NoBallLine: FollowAfterTheLine(); break;
            case ReplayView.AlongTheCrease: WatchTheBails(); break;
        }
    }

    /// <summary>The camera starts beside the bowler and moves with him.</summary>
    private void ReplayLookAtBowler()
    {
        var eye = replayCamera.Owner;
        var (bowlerZ, isRight) = (fielder10Transform.Position.Z, currentBatsmanHand == "right");
        eye.StopTweens();
        eye.Position = ReplayOpening.Start(randomRange, bowlerSide == "right", isRight, bowlerZ);
        replayView = ReplayView.BesideThePitch;
        if (ReplayOpening.For(currentBowlerType, Bowler.bowlAction, CONTROLLER.BowlerType == 1, randomRange, bowlerZ) is { } move)
        {
            eye.MoveTo(eye.Position with { Z = move.TargetZ }, move.Seconds).Delay(move.Delay).Ease(Ease.InOutSine);
        }
    }

    private void FilmBesideThePitch()
    {
        if (TurnsToAppeal())
        {
            return;
        }
        var ball = ballTransform.Position;
        var isReleased = replaySeconds >= recordedRelease;
        replayCamera.Owner.LookAt(isReleased ? ball : fielder10Transform.Position + new Vector3(0, 1.2f, 0));
        if (!isReleased)
        {
            return;
        }
        if (savedSummary == "bowled")
        {
            if (currentBowlerType != "spin" || ball.Z > 5)
            {
                FilmTheStumps();
            }
        }
        else if (ball.Z > 6)
        {
            ChecktoMoveCam();
        }
    }

    /// <summary>A low view of the stumps, from beside them for spin and from behind them for pace.</summary>
    private void FilmTheStumps()
    {
        var eye = replayCamera.Owner;
        eye.StopTweens();
        replayView = ReplayView.Still;
        replayCamera.Near = .5f;
        if (currentBowlerType == "spin")
        {
            Clock.Scale = .25f;
            (eye.Position, eye.Angles) = (new Vector3(-4, 1, 7.5f), new Vector3(0, 75, 0));
            eye.MoveTo(new Vector3(-4, 1, 9), 1).Ease(Ease.InOutSine);
        }
        else
        {
            Clock.Scale = .15f;
            (eye.Position, eye.Angles) = (new Vector3(-1.2f, .5f, 12.2f), new Vector3(-7, 170, 0));
            eye.MoveTo(new Vector3(-.5f, .5f, 12.4f), 1.5f).Delay(.1f).Ease(Ease.InOutSine);
        }
    }

    /// <summary>Takes the spot at the rope or near the pitch from which the stroke shows best.</summary>
    private void ChecktoMoveCam()
    {
        var eye = replayCamera.Owner;
        eye.StopTweens();
        (replayView, replayCamera.Near, Clock.Scale) = (ReplayView.Follow, 1, .5f);
        if (savedSummary == "catch" && recordedDistance < 35)
        {
            var side = recordedAngle is > 180 and < 270 || (recordedAngle < 180 && currentBatsmanHand != "right") ? 1 : -1;
            eye.Position = new Vector3(17 * side, 7, -15);
        }
        else if (savedSummary == "catch" || isRunOut || currentBallNoOfRuns is > 0 and < 4)
        {
            eye.Position = At(ReplaySpots.Inner(recordedAngle)).Position;
        }
        else if (ReplaySpots.Outfield(recordedAngle) is { } spot)
        {
            eye.Position = At(spot).Position with { Y = 4 };
        }
        FilmTheStroke();
    }

    private void FilmTheStroke()
    {
        if (fielderAppealForRunOut && replaySeconds > RecordedBails - 1)
        {
            FilmAlongTheCrease();
            return;
        }
        var (eye, ball) = (replayCamera.Owner, ballTransform.Position);
        replayCamera.FieldOfView = Math.Clamp(40 - .5f * Vector3.Distance(eye.Position, ball), 10, 40);
        eye.LookAt(recordedRope >= 0 && replaySeconds >= recordedRope ? ball with { Y = .05f } : ball);
    }

    private IEnumerable<SceneObject> EverythingInReplays() =>
    [
        ballTransform, batsmanTransform, runnerTransform, wicketKeeperTransform, mainUmpireTransform, sideUmpireTransform,
        stump1, stump2, .. fielderTransform.Skip(1),
    ];

    private enum ReplayView
    {
        Over,
        Coming,
        Still,
        BesideThePitch,
        Follow,
        NoBallLine,
        AlongTheCrease,
    }
}
