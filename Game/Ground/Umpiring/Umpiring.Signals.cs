namespace Game;

/// <summary>The main umpire signals, and a camera of his own shows him.</summary>
public sealed partial class Umpiring
{
    /// <summary>Metres round the camera in which nobody but umpires is shown.</summary>
    private const float BesideTheCamera = 4;

    /// <summary>Seconds for which the camera moves.</summary>
    private const float MovingSeconds = 4;

    /// <summary>Seconds from the umpire's signal to the score.</summary>
    public float noBallActionWaitTime { get; private set; }

    public bool isUmpireInAction { get; private set; }

    private readonly SceneObject umpireLeftSideSpot = FieldOfPlay.At("UmpireLeftSideSpot"),
        umpireRightSideSpot = FieldOfPlay.At("UmpireRightSideSpot");

    /// <summary>No two pictures in a row show an umpire from the same side.</summary>
    private int umpirePictures;

    /// <summary>The side umpire has moved out of the ball's way.</summary>
    private bool sideUmpireMovedAway;

    public void showMainUmpireForNoBallAction() => play.FilmSignal();

    /// <summary>The picture goes to the umpire, for anything but a boundary.</summary>
    public void FilmSignal() => FilmMainUmpire();

    /// <summary>A four or a six.</summary>
    public void showUmpireBoundaryAction()
    {
        FilmMainUmpire();
        ParticleRendererManager.RenderParticle(ParticleTriggerTypes.BoundaryFX, default, play.umpireCamera.Owner);
        playUmpireAnimation();
        if (!play.overStepBall)
        {
            play.mainUmpireAnimation.setSpeed(1.15f);
        }
    }

    public IEnumerator<Wait> SignalBall()
    {
        if (UmpireSignal.For(BallToSignal) is not null)
        {
            showMainUmpireForNoBallAction();
            playUmpireAnimation();
            yield return noBallActionWaitTime;
            if (bouncerBall && isByesBall && !play.ballOnboundaryLine)
            {
                // The umpire has only warned the bowler yet.
                bouncerBall = false;
                playUmpireAnimation(isSecond: true);
                AngerFielders();
                yield return noBallActionWaitTime;
            }
        }
    }

    /// <summary>Signals what the ball was; it is scored <see cref="noBallActionWaitTime"/> later.</summary>
    /// <param name="isSecond">He has signalled something else of this ball already.</param>
    public void playUmpireAnimation(bool isSecond = false)
    {
        var ball = BallToSignal;
        if (UmpireSignal.For(ball) is { } signal)
        {
            UmpireBoard.umpireAdGO(true);
            play.mainUmpireAnimation.setSpeed(1);
            play.mainUmpireAnimation.play(signal.State);
            if (signal.Banner is { } word)
            {
                // Only a no-ball and a second signal have waited until a run-out could be read.
                AnimationManager.ChangeAndPlayAnimation(ball is { IsRunOut: true, IsNoBall: false } && !isSecond ? SpriteList.RunOutSprite : word);
            }
            if (ball is { IsBoundary: true, IsExtra: true, IsNoBall: false })
            {
                AngerFielders();
            }
            if (ball is { IsNoBall: true, BringsFreeHit: true })
            {
                dressing.makeUmpireBucketVisible(true);
                play.After(BannerPose.Leaves, TellFreeHit);
                if (!ball.IsBoundary && groundCues.ThisOver.NoBalls == 0)
                {
                    play.After(GroundCues.FreeHitDelay, groundCues.CueFreeHit);
                }
            }
            noBallActionWaitTime = Math.Max(0, play.mainUmpireAnimation.isAnimationIsPlaying(signal.Clip) - signal.Early);
        }
    }

    /// <summary>The batsman has missed the ball, and it cost runs all the same: somebody may be seen angry about it.</summary>
    private void AngerFielders() => play.GameModelScript.CutScenesScript.Occasions.showFielderFrustrationCutScene = true;

    /// <summary>In place of the first word, which has been read: the picture changes soon after the signal.</summary>
    private void TellFreeHit() => AnimationManager.ChangeAndPlayAnimation(SpriteList.FreeHitSprite);

    public SignalledBall BallToSignal => new()
    {
        Runs = play.currentBallNoOfRuns,
        IsBoundary = play.ballOnboundaryLine,
        IsSix = ballInPlay.IsSix,
        IsNoBall = play.overStepBall,
        BringsFreeHit = CONTROLLER.matchType == "oneday" && !BallEnd.checkForMatchComplete(play.currentBallNoOfRuns + 1, play.isRunOut ? 1 : 0),
        IsWide = wideBall,
        Bouncers = bouncerBall ? CONTROLLER.bouncerNo : 0,
        IsRunOut = play.isRunOut,
        IsExtra = !play.ballHitTheBall,
    };

    /// <summary>
    /// The umpire stands behind the stumps, or where he ran clear of the batsmen, and turns to the scorers, who have the sun at
    /// their backs.
    /// </summary>
    public void FilmMainUmpire()
    {
        play.mainUmpireAnimation.reset();
        var spot = play.mainUmpireTransform.Position.X < 0 ? umpireLeftSideSpot : umpireRightSideSpot;
        play.mainUmpireTransform.Position = play.moveMainUmpire ? play.mainUmpirePlace : spot.Position;
        play.mainUmpireTransform.Angles = new Vector3(0, 90 - GroundPlan.Bearing(default, play.SunnySide), 0);
        FilmUmpire(play.mainUmpireTransform);
    }

    /// <summary>At the keeper's end it is the side umpire who decides.</summary>
    public void FilmSideUmpire()
    {
        FilmUmpire(play.sideUmpireTransform);
        UmpireBoard.umpireAdGO(true);
        celebrations.distanceBetweenUmpireAndFielder(false);
    }

    private void FilmUmpire(SceneObject umpire)
    {
        var picture = UmpirePicture.All[umpirePictures++ % UmpirePicture.All.Length];
        var (shot, moves) = picture.Of(umpire.Position, umpire.Angles.Y, App.Size.X / App.Size.Y);
        UmpireCameraOn(shot, UmpireBoard.Away);
        // After a wicket the ball is thrown up for joy, and would fly past the lens.
        play.umpireCamera.Without = [.. play.umpireCamera.Without, play.ballTransform];
        play.umpireCamera.Owner.MoveTo(play.umpireCamera.Owner.Position + moves * MovingSeconds, MovingSeconds);
    }

    /// <summary>Whoever stands beside the camera as it begins would be seen cut in half.</summary>
    /// <param name="clear">Metres from it.</param>
    public void UmpireCameraOn(Shot shot, float clear = BesideTheCamera)
    {
        isUmpireInAction = CONTROLLER.CanBlinkEye = true;
        play.GameModelScript.HideAll();
        UmpireBoard.umpireAdGO(false);
        cameras.LiveViewOnly(false);
        shot.Take(play.umpireCamera);
        play.umpireCamera.Enabled = true;
        // Only the top of a stump would show beside him.
        play.umpireCamera.Without = [play.stump1, play.stump2, .. play.Everybody.Except(play.Umpires).Where(man => GroundPlan.Distance(play.SeenPlace(man), play.umpireCamera.Owner.Position) < clear)];
    }

    /// <summary>
    /// A throw comes in to a wicket: the umpire there steps to where he sees the crease, and bends down to it.
    /// </summary>
    public void UmpiresPeer(Vector3 thrownFrom, bool isBowlersEnd)
    {
        var (umpire, driver) = isBowlersEnd
            ? (play.mainUmpireTransform, play.mainUmpireAnimation)
            : (play.sideUmpireTransform, play.sideUmpireAnimation);
        if (isBowlersEnd ? play.moveMainUmpire : !sideUmpireMovedAway)
        {
            driver.play(umpire.ToLocal(thrownFrom).X > 0 ? "PeerLeft" : "PeerRight");
        }
    }

    /// <summary>The umpire has bent down to watch a run that is not needed after a boundary.</summary>
    public void MainUmpireRisesUnseen()
    {
        if (play.ballOnboundaryLine)
        {
            play.mainUmpireAnimation.play("Idle");
        }
    }

    public void SideUmpireBackToIdlePosition()
    {
        if (sideUmpireMovedAway && play.sideUmpireAnimation.IsBackToIdlePosition())
        {
            sideUmpireMovedAway = false;
            play.sideUmpireAnimation.reset();
            play.sideUmpireTransform.LookAt(play.stump1Spot.Position);
        }
    }
}
