namespace Game;

/// <summary>The last ball once more: it was recorded while it was played, and the replay camera films the recording.</summary>
public abstract partial class GroundPlay
{
    /// <summary>So much of the run-up is shown, and so long the outcome stays in the picture, however slow the motion.</summary>
    private const float BeforeRelease = 1.5f, AfterOutcome = 1.2f, AfterBoundary = .1f;

    /// <summary>The replay stays with the striker until his bat has swung over his shoulder, or at least until the ball is well off it.</summary>
    private const float SwingsThrough = .52f, AfterContact = .1533f, AtOnce = .8333f;

    /// <summary>How slowly a ball is seen to meet the bat, and the bat to swing on.</summary>
    private const float MeetingPace = .25f, SwingPace = .55f;

    /// <summary>The bowler is seen so long after he let the ball go.</summary>
    private const float AfterRelease = .1f;

    private const float BesideTheBat = 9.5f, StumpsView = 33;

    /// <summary>Metres before the batsman from which a ball is seen coming.</summary>
    private const float BeforeTheBat = 7;

    /// <summary>Metres from top to bottom of the picture of a man.</summary>
    private const float PitchView = 3.4f;

    /// <summary>And at most, as a part of that: people are seen large, whatever stands behind them.</summary>
    private const float MostView = 1.4f;

    private ReplayView replayView;
    private float replaySeconds;

    /// <summary>1 to 5: from which side a replay begins. Each ball takes the next.</summary>
    private int randomRange = 1;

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
        replaySeconds = Math.Max(0, recordedRelease - BeforeRelease);
        Clock.Scale = 1;
        ballRecording!.Show(replaySeconds);
        LiveViewOnly(false);
        AlphaBlendWicketKeeper(false);
        bowlingMark.Owner.On = false;
        (replayCamera.Enabled, replayCamera.FieldOfView, replayCamera.Near) = (true, 40, 2);
        if (IsReferred || fielderAppealForRunOut)
        {
            ShowBrokenWicket();
        }
        else if (IsWicketShownNear)
        {
            ShowTheWicketAgain();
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
        ForgetRecording();
        randomRange = randomRange % 5 + 1;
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
            case ReplayView.BesideThePitch: FilmBesideThePitch(); break;
            case ReplayView.TheBat: FilmTheBat(); break;
            case ReplayView.End: FilmTheEnd(); break;
            case ReplayView.Striker: FilmTheStriker(); break;
            case ReplayView.NearTheBat: FilmNearTheBat(); break;
            case ReplayView.Hands: FilmTheHands(); break;
            case ReplayView.NoBallLine: BacktoNormalCam(); break;
            case ReplayView.AlongTheCrease: UltraSlowMotion(); break;
        }
    }

    /// <summary>The camera starts beside the bowler and moves with the ball.</summary>
    private void ReplayLookAtBowler()
    {
        var bowler = fielder10Transform.Position;
        var way = stump2Crease.Position.Z - bowler.Z;
        // The fielders walk in meanwhile: what counts is where they are in the end.
        ballRecording!.Show(Math.Max(replaySeconds, recordedRelease));
        var people = PeopleBeside(fielder10Transform.Position);
        ballRecording.Show(replaySeconds);
        var place = ReplayOpening.Start(randomRange, bowlerSide == "right", IsRightHander, bowler, way, people);
        replayView = ReplayView.BesideThePitch;
        replayHand.Cut(place, bowler + Vector3.UnitY, beside: null, PitchView, PitchView * MostView);
        // Beside him all the way, so that he stays where he is in the picture.
        replayCamera.Owner.MoveTo(place + new Vector3(0, ReplayOpening.EndHeight - place.Y, way), BeforeRelease);
    }

    private void FilmBesideThePitch()
    {
        if (TurnsToAppeal())
        {
            return;
        }
        replayHand.Follow(fielder10Transform.Position + Vector3.UnitY, beside: null, PitchView, PitchView * MostView);
        if (replaySeconds > recordedRelease + AfterRelease)
        {
            // Nobody wants to see the ball alone on its way, or the batsman's back.
            replayView = ReplayView.TheBat;
            SkipTheWayToTheBat();
            var place = new Vector3(IsRightHander ? -BesideTheBat : BesideTheBat, ReplayOpening.EndHeight, ReplayOpening.EndZ);
            replayHand.Cut(place, batsmanTransform.Position, ballTransform.Position, PitchView, PitchView * MostView);
            replayCamera.Owner.MoveTo(place with { Z = ReplayOpening.EndZ + 2 }, ReplayOpening.Seconds).Ease(Ease.OutSine);
        }
    }

    /// <summary>The next picture begins as the ball comes into it, not with a man who waits.</summary>
    private void SkipTheWayToTheBat()
    {
        while (ballTransform.Position.Z < batsmanTransform.Position.Z - BeforeTheBat && replaySeconds < ballRecording!.Seconds)
        {
            replaySeconds += Clock.Step;
            ballRecording.Show(replaySeconds);
        }
    }

    /// <summary>The ball comes to him, and he plays it.</summary>
    private void FilmTheBat()
    {
        if (TurnsToAppeal())
        {
            return;
        }
        var ball = ballTransform.Position;
        if (savedSummary == "bowled" && ball.Z > 5)
        {
            FilmTheStumps();
        }
        else if (recordedContact >= 0 && replaySeconds > recordedContact + SecondsWithTheBat && !IsTakenAtOnce)
        {
            TurnToTheEnd();
        }
        else if (recordedContact >= 0 && replaySeconds > recordedContact + AfterContact / 2 && !IsTakenAtOnce)
        {
            Clock.Scale = SwingPace;
            replayHand.Follow(batsmanTransform.Position, beside: null, PitchView, PitchView * MostView);
        }
        else
        {
            Clock.Scale = ball.Z is > 4 and < 10 ? MeetingPace : 1;
            var batsman = batsmanTransform.Position;
            replayHand.Follow(ball.Z > batsman.Z ? ball : batsman, ball.Z > batsman.Z ? batsman : ball, PitchView, PitchView * MostView);
        }
    }

    /// <summary>A ball that is soon where it ends is looked after sooner.</summary>
    private float SecondsWithTheBat =>
        recordedOutcome < 0 ? SwingsThrough : Math.Clamp(recordedOutcome - BeforeTheEnd - recordedContact, AfterContact, SwingsThrough);

    /// <summary>Behind the bat the keeper has it in a moment: edge and gloves are in one picture.</summary>
    private bool IsTakenAtOnce => recordedOutcome >= 0 && recordedOutcome < recordedContact + AtOnce;

    /// <summary>A low view of the stumps, from beside them for spin and from behind them for pace; the batsman stands on their other side.</summary>
    private void FilmTheStumps()
    {
        var (from, to, seconds, pace) = IsSpinner
            ? (new Shot(new(-4, 1, 7.5f), new(4, 65, 0), StumpsView), new Shot(new(-4, 1, 9), new(4, 75, 0), StumpsView), 1f, .25f)
            : (new Shot(new(-1.2f, .5f, 12.2f), new(-7, 151, 0), StumpsView), new Shot(new(-.5f, .5f, 12.4f), new(-7, 168, 0), StumpsView), 1.5f, .15f);
        if (!IsRightHander)
        {
            (from, to) = (from.Mirrored, to.Mirrored);
        }
        Film(ReplayView.Still, from);
        Clock.Scale = pace;
        replayCamera.Owner.MoveTo(to.Place!.Value, seconds).Ease(Ease.InOutSine);
        replayCamera.Owner.TurnTo(to.Angles, seconds).Ease(Ease.InOutSine);
    }

    private enum ReplayView
    {
        Over,
        Coming,
        Still,
        BesideThePitch,
        TheBat,
        End,
        Striker,
        NearTheBat,
        Hands,
        NoBallLine,
        AlongTheCrease,
        BallPath,
        Edge,
    }
}
