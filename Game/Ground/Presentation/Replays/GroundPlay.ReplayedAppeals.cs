namespace Game;

/// <summary>Replays that show why the umpire decided as he did.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds before the bails come off at which a referred ball is taken up, and how long they are watched.</summary>
    private const float BeforeBails = 1.6f, AfterBails = .7f;

    /// <summary>Degrees that show a man run in, and where bat and bails are.</summary>
    private const float RunnerView = 28, CreaseView = 14;

    /// <summary>The bowler's foot comes down so long before he lets the ball go.</summary>
    private const float FootBeforeRelease = .2f;

    /// <summary>So much later all of it is on the ground: for a second the picture all but stands still, close to heel and line.</summary>
    private const float FootIsDown = .1f, HeldStill = .025f, Still = .025f, Slow = .25f;

    private const float BowlerView = 20, HeelView = 9;

    private readonly SceneObject litCrease = At("LitCrease");

    /// <summary>When a wicket was broken; -1 on most balls.</summary>
    private float wicketBrokenAt = -1;

    private float RecordedBails => wicketBrokenAt < 0 ? float.PositiveInfinity : wicketBrokenAt - ballRecording!.Began;

    /// <summary>Shows the ball again before it is decided; over at once where nothing was recorded.</summary>
    private IEnumerator<Wait> WatchReplay()
    {
        ShowReplay();
        yield return new Wait(Until: () => replayView == ReplayView.Over);
        yield return transitionStart ? transitionTime : 0;
        resetReplayValues();
    }

    /// <summary>Takes the replay up shortly before the wicket was broken.</summary>
    private void ShowBrokenWicket()
    {
        replaySeconds = Math.Max(0, RecordedBails - BeforeBails);
        SetRunoutCamera();
    }

    /// <summary>Leaves the view beside the pitch where an appeal or a no-ball has a better one.</summary>
    private bool TurnsToAppeal()
    {
        if (overStepBall && replaySeconds >= recordedRelease - FootBeforeRelease && replaySeconds < recordedRelease)
        {
            FocuslineforNoBall();
            return true;
        }
        if (lbwAppeal && !IsBatInDoubt && replaySeconds >= recordedRelease)
        {
            BeginBallPath();
            return true;
        }
        if ((savedUltraEdgeAppeal || lbwAppeal) && IsBallAtTheBat)
        {
            BeginEdgeView();
            return true;
        }
        return false;
    }

    /// <summary>The bowler's heel and the line, from the side where he runs in.</summary>
    private void FocuslineforNoBall()
    {
        var view = new Shot(new(-7, 1, -8.7f), new(0, 90, 0), BowlerView);
        Film(ReplayView.NoBallLine, bowlerSide == "left" ? view : view.Mirrored);
        litCrease.On = true;
    }

    /// <summary>Where nothing else came of a no-ball, the foot was all there is to see.</summary>
    private void BacktoNormalCam()
    {
        var since = replaySeconds - recordedRelease + FootBeforeRelease;
        if (since <= 2 * FootBeforeRelease)
        {
            var (eye, near) = (replayCamera.Owner, Math.Clamp(since / FootIsDown, 0, 1));
            replayCamera.FieldOfView = float.Lerp(BowlerView, HeelView, near);
            (eye.Position, eye.Angles) = (eye.Position with { Y = 1 - near * .3f }, eye.Angles with { X = near * 4.5f });
            Clock.Scale = since is > FootIsDown and < FootIsDown + HeldStill ? Still : Slow;
            return;
        }
        litCrease.On = false;
        if (!ballOnboundaryLine && savedSummary is not ("bowled" or "catch"))
        {
            SkipReplay();
        }
        else
        {
            Clock.Scale = 1;
            Film(ReplayView.BesideThePitch, new(new(IsRightHander ? -7 : 7, 2, -9), default, 40));
        }
    }

    /// <summary>Where the crease is seen from the side, so that bat and bails are in one picture.</summary>
    private void SetRunoutCamera()
    {
        // Whoever breaks the wicket must not stand before it then; a stumped batsman is seen from the front.
        ballRecording!.Show(RecordedBails);
        var isBowlersEnd = runOutMadeBy == "bowler" && !isStumpingAppeal;
        var isOtherSide = isStumpingAppeal ? IsRightHander
            : (isBowlersEnd ? fielder10Transform : wicketKeeperTransform).Position.X > 0;
        var view = new Shot(new(13, 1.6f, isBowlersEnd ? -8.9f : 8.9f), new(3, -90, 0), RunnerView);
        Film(ReplayView.AlongTheCrease, isOtherSide ? view.Mirrored : view);
        ShowUmpires(true);
        // He watches from the same line, with his back to the camera.
        mainUmpireTransform.Get<FigureView>()!.Enabled = mainUmpireTransform.Position.X * replayCamera.Owner.Position.X <= 0;
        ballRecording.Show(replaySeconds);
    }

    /// <summary>Time all but stands still when the bails come off, close to the crease.</summary>
    private void UltraSlowMotion()
    {
        var since = replaySeconds - RecordedBails;
        replayCamera.FieldOfView = float.Lerp(RunnerView, CreaseView, Math.Clamp(1 + since / .8f, 0, 1));
        Clock.Scale = since switch { < -.2f => .5f, < .1f => .12f, _ => .4f };
        if (since > AfterBails)
        {
            SkipReplay();
        }
    }

    private void Film(ReplayView next, Shot from)
    {
        replayView = next;
        from.Take(replayCamera);
        replayCamera.Near = .5f;
    }
}
