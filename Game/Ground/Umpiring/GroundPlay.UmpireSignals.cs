namespace Game;

/// <summary>The main umpire signals, and a camera of his own shows him.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres round the camera in which nobody but umpires is shown, and beyond the umpire.</summary>
    private const float BesideTheCamera = 4, BeyondTheUmpire = 17;

    /// <summary>Seconds for which the camera moves.</summary>
    private const float PictureMoves = 4;

    /// <summary>Seconds from the umpire's signal to the score.</summary>
    public float noBallActionWaitTime;

    public bool isUmpireInAction;

    /// <summary>The side to which the main umpire runs clear: 1 or -1.</summary>
    public int umpireRunDirection;

    /// <summary>When the present wait of a decision or signal began.</summary>
    public float stayStartTime;

    private readonly SceneObject umpireLeftSideSpot = At("UmpireLeftSideSpot"), umpireRightSideSpot = At("UmpireRightSideSpot");

    /// <summary>No two pictures in a row show an umpire from the same side.</summary>
    private int umpirePictures;

    /// <summary>The side umpire has moved out of the ball's way.</summary>
    public bool sideUmpireMovedAway;

    private void showMainUmpireForNoBallAction()
    {
        stayStartTime = Clock.Now;
        FilmSignal();
    }

    /// <summary>The picture goes to the umpire, for anything but a boundary.</summary>
    protected virtual void FilmSignal() => FilmMainUmpire();

    /// <summary>A four or a six.</summary>
    private void showUmpireBoundaryAction()
    {
        FilmMainUmpire();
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

    /// <summary>He stands behind the stumps, or where he ran clear of the batsmen, and turns to the scorers, who have the sun at their backs.</summary>
    private void FilmMainUmpire()
    {
        mainUmpireAnimation.reset();
        var spot = mainUmpireTransform.Position.X < 0 ? umpireLeftSideSpot : umpireRightSideSpot;
        mainUmpireTransform.Position = moveMainUmpire ? mainUmpirePlace : spot.Position;
        mainUmpireTransform.Angles = new Vector3(0, 90 - GroundPlan.Bearing(default, SunnySide), 0);
        FilmUmpire(mainUmpireTransform);
    }

    /// <summary>At the keeper's end it is the side umpire who decides.</summary>
    private void FilmSideUmpire()
    {
        FilmUmpire(sideUmpireTransform);
        distanceBetweenUmpireAndFielder(false);
    }

    private void FilmUmpire(SceneObject umpire)
    {
        var picture = UmpirePicture.All[umpirePictures++ % UmpirePicture.All.Length];
        var (shot, moves) = picture.Of(umpire.Position, umpire.Angles.Y);
        UmpireCameraOn(shot, picture.Away + BeyondTheUmpire);
        umpireCamera.Owner.MoveTo(umpireCamera.Owner.Position + moves * PictureMoves, PictureMoves);
    }

    /// <summary>Whoever stands beside the camera as it begins would be seen cut in half.</summary>
    /// <param name="clear">Metres from it.</param>
    private void UmpireCameraOn(Shot shot, float clear = BesideTheCamera)
    {
        isUmpireInAction = CONTROLLER.CanBlinkEye = true;
        GameModelScript.HideAll();
        LiveViewOnly(false);
        shot.Take(umpireCamera);
        umpireCamera.Enabled = true;
        // Only the top of a stump would show beside him.
        umpireCamera.Without = [stump1, stump2, .. Everybody.Except(Umpires).Where(man => GroundDistance(SeenPlace(man), umpireCamera.Owner.Position) < clear)];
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

    /// <summary>He has bent down to watch a run that is not needed after a boundary.</summary>
    private void MainUmpireRisesUnseen()
    {
        if (Director.Shot == LiveShot.Close && ballOnboundaryLine)
        {
            mainUmpireAnimation.play("Idle");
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
