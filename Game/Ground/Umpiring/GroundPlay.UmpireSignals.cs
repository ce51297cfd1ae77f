namespace Game;

/// <summary>The main umpire signals, and a camera of his own shows him.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Degrees by which the camera looks past an umpire, so that the banner does not hide his signal.</summary>
    private static readonly Vector3 pastHim = new(0, 16, 0);

    /// <summary>Degrees that the picture of the main umpire shows from top to bottom, and the one from farther away.</summary>
    private const float UmpireView = 43, RunOutView = 36;

    /// <summary>Metres round the camera in which nobody but umpires is shown.</summary>
    private const float BesideTheCamera = 4;

    /// <summary>The side umpire has moved out of the ball's way.</summary>
    public bool sideUmpireMovedAway;

    private void showMainUmpireForNoBallAction()
    {
        stayStartTime = Clock.Now;
        FilmSignal();
    }

    /// <summary>The picture goes to the umpire, for anything but a boundary.</summary>
    protected virtual void FilmSignal() =>
        FilmMainUmpire(new(new(-4, 1.45f, -7.5f), new(0, -115, 0), UmpireView), new(new(4, 1.45f, -10), new(0, 65, 0), UmpireView), rise: 0);

    /// <summary>A four or a six.</summary>
    private void showUmpireBoundaryAction(int runs)
    {
        FilmMainUmpire(new(new(-4.5f, 1.35f, -10.38f), new(0, -52, 0), UmpireView), new(new(4.5f, 1.35f, -10.38f), new(0, 52, 0), UmpireView), rise: .1f);
        ParticleRendererManager.RenderParticle(ParticleTriggerTypes.BoundaryFX, default, umpireCamera.Owner);
        if (!overStepBall)
        {
            playUmpireAnimation();
            mainUmpireAnimation.setSpeed(1.15f);
        }
    }

    /// <summary>Signals what the ball was; it is scored <see cref="noBallActionWaitTime"/> later.</summary>
    private void playUmpireAnimation()
    {
        var ball = BallToSignal;
        if (UmpireSignal.For(ball) is { } signal)
        {
            isByesBall |= ball is { IsExtra: true, IsWide: false, IsNoBall: false, Runs: > 0 };
            mainUmpireAnimation.setSpeed(1);
            mainUmpireAnimation.play(signal.State);
            if (signal.Banner is { } word)
            {
                AnimationManager.ChangeAndPlayAnimation(word);
            }
            if (ball is { IsNoBall: true, BringsFreeHit: true })
            {
                After(FreeHitDelay, CueFreeHit);
                After(BannerPose.Length + Clock.Step, TellFreeHit);
            }
            noBallActionWaitTime = Math.Max(0, mainUmpireAnimation.isAnimationIsPlaying(signal.Clip) - signal.Early);
        }
    }

    /// <summary>The first word has gone.</summary>
    private void TellFreeHit() => AnimationManager.ChangeAndPlayAnimation(SpriteList.FreeHitSprite);

    private SignalledBall BallToSignal => new()
    {
        Runs = currentBallNoOfRuns,
        IsBoundary = ballOnboundaryLine,
        IsNoBall = overStepBall,
        BringsFreeHit = CONTROLLER.matchType == "oneday" && !checkForMatchComplete(currentBallNoOfRuns + 1, 0),
        IsWide = wideBall,
        Bouncers = bouncerBall ? CONTROLLER.bouncerNo : 0,
        IsRunOut = isRunOut,
        IsExtra = !ballHitTheBall,
    };

    /// <summary>He stands behind the stumps, or where he ran clear of the batsmen.</summary>
    /// <param name="left">Films him on the left.</param>
    /// <param name="rise">Metres by which the camera rises.</param>
    private void FilmMainUmpire(Shot left, Shot right, float rise)
    {
        mainUmpireAnimation.reset();
        if (moveMainUmpire)
        {
            mainUmpireTransform.Position = mainUmpirePlace;
            UmpireCameraOn(new(new(0, 1.5f, -13.5f), new(-2.5f, 180 + pastHim.Y, 0), UmpireView));
            return;
        }
        var isLeft = mainUmpireTransform.Position.X < 0;
        var (spot, view) = isLeft ? (umpireLeftSideSpot, left) : (umpireRightSideSpot, right);
        (mainUmpireTransform.Position, mainUmpireTransform.Angles) = (spot.Position, spot.Angles);
        view = view with { Angles = view.Angles + pastHim };
        UmpireCameraOn(view);
        umpireCamera.Owner.MoveTo(umpireCamera.Owner.Position + new Vector3(0, rise, 0), 2).Ease(Ease.InOutSine);
        umpireCamera.Owner.TurnTo(view.Angles + new Vector3(0, isLeft ? 4 : -4, 0), 3).Ease(Ease.InOutSine);
    }

    /// <summary>At the bowler's end the main umpire gives a run-out.</summary>
    private void FilmRunOutDecision() => FilmMainUmpire(new(new(-3, 1.35f, -9), new(0, 270, 0), RunOutView), new(new(3, 1.35f, -9), new(0, 90, 0), RunOutView), rise: .1f);

    /// <summary>At the keeper's end it is the side umpire who decides.</summary>
    private void FilmSideUmpire()
    {
        var view = new Shot(new(21.5f, 1.2f, 9.85f), new(-5, 108, 0), 40);
        view = sideUmpireTransform.Position.X > 0 ? view : view.Mirrored;
        view = view with { Angles = view.Angles + pastHim };
        UmpireCameraOn(view);
        distanceBetweenUmpireAndFielder(false);
        umpireCamera.Owner.MoveTo(umpireCamera.Owner.Position + new Vector3(0, .25f, 0), 2).Ease(Ease.InOutSine);
    }

    /// <summary>Whoever stands beside the camera as it begins would be seen cut in half.</summary>
    private void UmpireCameraOn(Shot shot)
    {
        isUmpireInAction = CONTROLLER.CanBlinkEye = true;
        GameModelScript.HideAll();
        LiveViewOnly(false);
        shot.Take(umpireCamera);
        umpireCamera.Enabled = true;
        Hide(Everybody.Except(Umpires).Where(man => GroundDistance(SeenPlace(man), umpireCamera.Owner.Position) < BesideTheCamera));
    }

    /// <summary>A throw comes in: the umpire at that wicket steps to where he sees the crease, and bends down to it.</summary>
    private void UmpiresPeer(Vector3 thrownFrom, bool isBowlersEnd)
    {
        var (umpire, driver) = isBowlersEnd ? (mainUmpireTransform, mainUmpireAnimation) : (sideUmpireTransform, sideUmpireAnimation);
        if (isBowlersEnd ? moveMainUmpire : !sideUmpireMovedAway)
        {
            driver.play(umpire.ToLocal(thrownFrom).X > 0 ? "PeerLeft" : "PeerRight");
        }
    }

    private void SideUmpireBackToIdlePosition()
    {
        if (sideUmpireMovedAway && sideUmpireAnimation.IsBackToIdlePosition())
        {
            sideUmpireMovedAway = false;
            sideUmpireAnimation.reset();
            sideUmpireTransform.LookAt(stump1Spot.Position);
        }
    }
}
