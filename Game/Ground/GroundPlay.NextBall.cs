namespace Game;

/// <summary>Everything begins anew with a ball, an over and an innings.</summary>
public abstract partial class GroundPlay
{
    /// <summary>The ground, before a match introduces itself.</summary>
    private static readonly Shot overTheGround = WideLens.Over(250);

    private readonly SceneObject sideUmpireCameraSpot = At("SideUmpireCameraSpot");

    /// <summary>The introduction of the match is still to be shown.</summary>
    private bool playIntro = true;

    /// <summary>Before a ball, the match cameras hand over to the scene between two balls.</summary>
    public void showAnimation()
    {
        Clock.Scale = 1;
        AnimationManager.GiveWay();
        GameModelScript.CutScenesScript.HideAllForCutscenes(0);
    }

    /// <param name="batting">Who bats, "user" or "computer".</param>
    public virtual void BowlNextBall(string batting, string bowling)
    {
        (battingBy, bowlingBy) = (batting, bowling);
        OnNextBall();
        playIntro = false;
        Clock.Scale = 1;
        CONTROLLER.currentBallUpdateToDateBase = false;
        CONTROLLER.isSpecialDelivery = CONTROLLER.isSpecialDeliveryHitted = false;
        (currentBatsmanHand, currentBowlerHand) = (CONTROLLER.StrikerHand, CONTROLLER.BowlerHand);
        currentBowlerType = CONTROLLER.BowlerType switch { 0 => "fast", 3 => "medium", _ => "spin" };
        runnerStandingAnimationId = Dice.ForShow.UpTo(1, 2);
        if (batting == "user")
        {
            bowlerSide = ChooseBowlerSide();
        }
        if (!PersonFields && (GameModelScript.Scorer.continousBoundaryCount == 1 || GameModelScript.Scorer.currentBall == 2))
        {
            setAIFieldChange();
            GameModelScript.Scorer.OnFieldChanged();
        }
        ResetAll();
        Tutorial.ProcessTutorialToggle();
        GameModelScript.OnBallCalled();
    }

    /// <summary>The state of a ball that nobody has bowled yet.</summary>
    public void ResetAll()
    {
        // Before all others, for a replay gives the ground back as it ends.
        Playback.ResetReplays();
        BallEnd.Reset();
        // Each class forgets what it alone remembers: their order does not matter.
        ResetSharedState();
        BallInPlay.ResetBallInPlay();
        OverTheRope.Reset();
        Bowling.ResetDelivery();
        Contact.ResetContact();
        Calls.resetValues();
        Batting.ResetBattingInput();
        Batting.ResetStrokes();
        Footwork.ResetFootwork();
        PlayerBatting.ResetPlayerBatting();
        ComputerBatting.ResetComputerBatting();
        ComputerRunner.ResetComputerRunner();
        Running.ResetRunning();
        Fielding.ResetFielding();
        Taking.ResetTakes();
        Holding.ResetBallInHand();
        BackingUp.ResetBystanders();
        Celebrations.distanceBetweenUmpireAndFielder(true);
        Throwing.ResetThrowing();
        BowlerAtStumps.ResetBowlerFielding();
        Keeping.ResetKeeper();
        Stumping.ResetStumping();
        KeeperAtStumps.ResetKeeperAtStumps();
        Umpiring.ResetUmpiring();
        Appeals.ResetRunOutAppeal();
        Reviews.ResetReviews();
        Dressing.ResetStumps();
        ResetFielderEyes();
        GroundCues.ResetCues();
        // After all others, for places and pictures follow from what is forgotten.
        PutEverybodyInPlace();
        if (!lineFreeHit)
        {
            // A free hit is told of the ball that comes now.
            AnimationManager.GiveWay();
        }
        LiveView.ShowPitch();
        if (playIntro)
        {
            StandBy();
            overTheGround.Take(mainCamera);
        }
        else
        {
            BeginBall();
        }
        Bowling.StartIdling();
    }

    /// <summary>Where everybody stands before a ball.</summary>
    private void PutEverybodyInPlace()
    {
        Driver<LoadCharacterAssets>("LoadCharacterAssets").FollowPlay();
        SettleEverybody();
        var isRight = IsRightHander;
        var mirror = new Vector3(isRight ? 1 : -1, 1, 1);
        batsmanTransform.Position = strikerPlace * mirror;
        batsmanTransform.Angles = new Vector3(0, isRight ? 270 : 90, 0);
        strikerScript.setMirror(!isRight);
        Batting.SetStrikerIdleLoop();

        Placement.ResetFielders();
        fielder10Transform.Angles = default;
        fielderScript[10].ResetFielderActionVariables();
        fielderScript[10].setBowlerType(Sides.CurrentBowler.bowlAction);
        fielderScript[10].PlayAnimation(UserBowls ? Bowling.Shines : "Locomotion");
        Formations.resetUmpireAction();
        Bowling.SetBowlerSide();
        Bowling.ResetBall();
        runnerScript._playAnimation(RunnerClip("Idle"));

        wicketKeeperTransform.Position = KeeperPlace();
        wicketKeeperTransform.Angles = new Vector3(0, 180, 0);
        wicketKeeperAnimation.reset();
        wicketKeeperAnimation.play("Idle");
        if (UserBowls)
        {
            Celebrations.PlayFielderIdleAnimations();
        }

        sideUmpireCameraSpot.Position = new Vector3(17, 0, 8.8f) * mirror;
    }

    private void SettleEverybody()
    {
        foreach (var figure in fielderTransform.Skip(1).Append(batsmanTransform).Append(runnerTransform).Append(wicketKeeperTransform))
        {
            (figure.Get<Motion>()?.Player as FigurePlayer)?.Settle();
        }
    }

    private void ResetFielderEyes()
    {
        foreach (var eyes in Driver<LoadCharacterAssets>("LoadCharacterAssets").EyeBlinkScript)
        {
            eyes.StopBlinkingAfterCutScenes();
        }
        CONTROLLER.CanBlinkEye = true;
    }

    public void NewInnings()
    {
        (LoftAnswer, GapAnswer, BallMemory) = (new(CONTROLLER.difficultyMode), new(), new());
        BallInPlay.NewInnings();
        Throwing.NewInnings();
        GroundCues.NewInnings();
        bowlerSide = ChooseFirstSide();
        Dressing.ResetStumps();
    }

    public void NewOver()
    {
        GroundCues.Sound?.ForgetOver();
        Umpiring.interChangeUmpireTexture();
        ForgetOver();
    }

    /// <summary>An innings has ended: no free hit is carried into the next.</summary>
    public void resetNoBallVairables()
    {
        lineFreeHit = false;
        ForgetOver();
    }

    private void ForgetOver()
    {
        Batting.ForgetOver();
        ComputerBatting.ForgetOverOfBatting();
        Bowling.ForgetOver();
    }

    private void ResetSharedState()
    {
        Trace.Clear();
        ballHitWithBatTime = 0;
        overStepBall = ballOnboundaryLine = ballHitTheBall = edgeCatch = false;
        ballResult = "";
        currentBallNoOfRuns = 0;
    }

    /// <summary>The introduction or a batsman's walk is over: everybody is on the ground.</summary>
    public void introCompleted()
    {
        playIntro = false;
        Formations.showAllPlayers(true);
        Cameras.LiveViewOnly(true);
        // The picture of the last ball would flash up.
        Director.ShowThePitch();
    }

    /// <summary>The dismissed batsman walks off: his last stroke no longer moves him.</summary>
    public void initBatsmanExit()
    {
        Batting.StopPostAnim();
        Cameras.LiveViewOnly(false);
        runnerScript._playAnimation(RunnerClip("Idle"));
    }

    /// <summary>A new batsman has walked in: everybody waits for him.</summary>
    public void ResetGroundElements()
    {
        currentBatsmanHand = Sides.Striker.BattingHand == "L" ? "left" : "right";
        Dressing.ResetStumps();
        PutEverybodyInPlace();
    }
}
