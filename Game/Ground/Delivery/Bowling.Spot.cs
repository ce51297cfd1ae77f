namespace Game;

/// <summary>The side that the bowler comes from, and the spot where his ball will pitch.</summary>
public sealed partial class Bowling
{
    /// <summary>Metres a second that the held mouse or an arrow key moves the spot; the mouse by its way across the window.</summary>
    private const float DraggedSpeed = 2000;
    private const float SidewaysSpeed = 2;
    private const float LengthwaysSpeed = 5;

    private readonly SceneObject
        bowlingSpotSkin = FieldOfPlay.At("BowlingSpot/SpotSkin"),
        userBowlingMinLimit = FieldOfPlay.At("UserBowlingMinLimit"),
        userBowlingMaxLimit = FieldOfPlay.At("UserBowlingMaxLimit"),
        RHBatsmanMaxBowlLimitGO = FieldOfPlay.At("RHBatsmanMaxBowlLimit"),
        RHBatsmanMinBowlLimitGO = FieldOfPlay.At("RHBatsmanMinBowlLimit"),
        LHBatsmanMaxBowlLimitGO = FieldOfPlay.At("LHBatsmanMaxBowlLimit"),
        LHBatsmanMinBowlLimitGO = FieldOfPlay.At("LHBatsmanMinBowlLimit");

    /// <summary>The bowler is still at his mark and may change sides.</summary>
    public bool bowlerIsWaiting { get; private set; }

    public bool userBowlerCanMoveBowlingSpot { get; private set; }
    public bool userBowlingSpotSelected { get; private set; }

    /// <summary>Of a hundred balls of the computer so many get away from the bowler, to either side.</summary>
    private const float StrayBalls = 3;

    /// <summary>Balls left alone since the start of the over, or since he last bowled at the stumps for that.</summary>
    private int noOfShotsLeft;

    /// <summary>The computer's bowler takes the pace off this ball.</summary>
    public bool isSlowerBall { get; private set; }

    /// <summary>Where this bowler's run-up will bring his hand as he lets the ball go.</summary>
    private Vector3 releaseHand;

    public readonly BowlingMark bowlingMark = FieldOfPlay.Driver<BowlingMark>("BowlingSpot");

    /// <summary>The player's ball would be a wide as the mark lies now.</summary>
    public bool IsSpotWide => play.UserBowls && bowlingMark is { Owner.On: true, IsWide: true };

    private bool isNoBallSet;

    /// <summary>The umpire stands between the stumps and the runner, and one sees the pitch past him.</summary>
    private const float UmpireAside = .7f;

    public void SetBowlerSide()
    {
        CONTROLLER.BowlerSide = play.bowlerSide;
        var sign = play.bowlerSide == "left" ? 1 : -1;
        play.runnerTransform.Position = play.runnerInitPosition with { X = play.runnerInitPosition.X * sign };
        play.runnerTransform.Angles = default;
        play.runnerScript.setMirror(play.bowlerSide == "left");
        play.mainUmpireTransform.Position = play.mainUmpirePlace + Vector3.UnitX * (UmpireAside * sign);
        (play.mainUmpireTransform.Get<Motion>()?.Player as FigurePlayer)?.StandAnew();
        var (clip, action, size) = (RunUpClip(), Sides.CurrentBowler.bowlAction, play.fielder10Transform.LocalScale.Z);
        var hand = RunUpStates.Hand(clip, action);
        // A tall man takes longer steps: he begins farther back, and his foot comes down where a short one's does.
        var start = BowlerPlace.Start(play.bowlerSide, play.currentBowlerHand, RunUps.Of(RunUpStates.KindOf(clip), action))
            + Vector3.UnitZ * hand.Z * (1 - size);
        play.fielder10Transform.Position = start + Vector3.UnitZ * size * (play.PersonFields ? 0 : RunUpStates.Stroll(clip, action));
        releaseHand = start + hand * size;
        var release = BowlerPlace.ReleaseX(play.bowlerSide, play.currentBowlerHand);
        play.ballOriginGO.Position = play.ballOriginGO.Position with { X = release };
    }

    public void RestartBowlerSide(string side)
    {
        play.bowlerSide = side;
        SetBowlerSide();
        // On his new side the non-striker has the bat in his other hand.
        play.runnerScript._playAnimation(play.RunnerClip("Idle"));
    }

    /// <summary>The player sends his bowler to the other side of the stumps.</summary>
    public void ActivateBowlerSideChangeViaUI() => play.Run(BowlerSideChange(play.bowlerSide == "left" ? "right" : "left"));

    /// <summary>The picture has come to him: his delivery is asked for.</summary>
    public void ZoomCameraToBowlerOnComplete()
    {
        if (!bowlerIsWaiting)
        {
            bowlerIsWaiting = true;
            play.GameModelScript.ShowBowlingInterface(true);
        }
    }

    public void BlockBowlerSideChange() => bowlerIsWaiting = false;

    /// <summary>On the hardest level a batting player does not see where the ball will pitch.</summary>
    public bool HidesSpot => play.UserBats && CONTROLLER.difficultyMode == "hard";

    private void ShowBowlingSpot()
    {
        bowlingSpotSkin.On = !play.HidesSpot;
        bowlingMark.Show();
    }

    private IEnumerator<Wait> BowlerSideChange(string side)
    {
        if (play.UserBowls && bowlerIsWaiting)
        {
            yield return .2f;
            if (bowlerIsWaiting)
            {
                RestartBowlerSide(side);
            }
        }
    }

    private void FindNewBowlingSpot()
    {
        PutSpot(play.ChooseSpot());
        ShowBowlingSpot();
    }

    /// <summary>Where the mark first lies as the bowler runs in.</summary>
    public Vector3 ChooseSpot()
    {
        if (play.UserBowls)
        {
            return ChooseOwnSpot();
        }
        (isSlowerBall, CONTROLLER.BowlingSpeed) = play.LoftAnswer.NextBall(CONTROLLER.BowlingSpeed);
        if (play.Rules.HasBoosters && play.LoftAnswer.IsNextSpecial())
        {
            BowlSpecialDelivery();
        }
        if (noOfShotsLeft == 2)
        {
            noOfShotsLeft = 0;
            return SpotChoice.AtTheStumps(play.currentBatsmanHand);
        }
        var (full, shortEnd) = play.IsRightHander
            ? (RHBatsmanMaxBowlLimitGO, RHBatsmanMinBowlLimitGO)
            : (LHBatsmanMaxBowlLimitGO, LHBatsmanMinBowlLimitGO);
        var spot = SpotChoice.Draw(
            play.currentBatsmanHand, play.bowlerSide, play.currentBowlerType, Sides.CurrentBowler.bowlingSkill, full.Position, shortEnd.Position);
        return Dice.Real(0, 100) < StrayBalls ? Through(Dice.Below(0, 3) == 0 ? .5f : -1.05f, spot.Z) : spot;
    }

    /// <summary>
    /// Who leaves the mark alone bowls at the off stump and beside it, from either side. What turns much, or would be one bouncer
    /// too many, has to pitch nearer to the bat.
    /// </summary>
    public Vector3 ChooseOwnSpot()
    {
        var (near, far) = (userBowlingMinLimit.Position, userBowlingMaxLimit.Position);
        var across = Dice.Real(-.75f, .1f);
        var spot = Through(across, Dice.Real(far.Z, near.Z - 4));
        while ((Math.Abs(spot.X) > far.X || IsWideFrom(spot)) && spot.Z < near.Z)
        {
            spot = Through(across, spot.Z + .5f);
        }
        return spot;
    }

    /// <summary>
    /// A spinner's top-spinner or flipper, any other's late swing or, also where his ball would go straight, slower ball. Nobody bowls a
    /// googly.
    /// </summary>
    private void BowlSpecialDelivery()
    {
        var (spins, either) = (play.IsSpinner, Dice.Below(0, 2) == 0);
        var swings = !spins && !either && turn.Swing != 0;
        CONTROLLER.isSpecialDelivery = true;
        (CONTROLLER.isTopSpin, CONTROLLER.isFlipper) = (spins && either, spins && !either);
        (CONTROLLER.isSlowBall, CONTROLLER.isReverseSwing) = (!spins && !swings, swings);
        turn = play.ChooseTurn();
    }

    /// <param name="toLeg">Where the ball shall pass the crease, measured towards the striker's leg side.</param>
    private Vector3 Through(float toLeg, float length) =>
        SpotChoice.Through(releaseHand.X, play.ToLeg(toLeg), length, turn.Spin);

    /// <summary>Whether the umpire would call a ball wide that pitches there.</summary>
    private bool IsWideFrom(Vector3 spot)
    {
        var flight = DeliveryFrom(releaseHand, spot).Flight;
        var ball = flight.PlaceAfter(2 * FieldOfPlay.creaseEdge + Umpiring.BehindCrease + flight.Speed * Clock.Step);
        return (play.Rules.HasWides && play.ChooseWide(ball)) || (umpiring.IsNextBouncerWide && ball.Y > WideRule.BouncerHeight);
    }

    /// <summary>While the bowler runs in, his player moves the spot; S settles it before the run-up does.</summary>
    private void UserChangingBowlingSpot()
    {
        if (!play.UserBowls || !userBowlerCanMoveBowlingSpot || play.GameModelScript.Pause.isGamePaused)
        {
            return;
        }
        if (Input.Pressed(Key.S))
        {
            userBowlingSpotSelected = true;
            FreezeBowlingSpot();
            return;
        }
        var way = new Vector2(Towards(Key.Right, Key.Left) * SidewaysSpeed, Towards(Key.Up, Key.Down) * LengthwaysSpeed);
        if (Input.Touch is { Phase: not TouchPhase.Began } touch)
        {
            way += touch.Moved / App.Size * DraggedSpeed;
        }
        if (way != default)
        {
            PutSpot(play.bowlingSpotTransform.Position + new Vector3(way.X, 0, way.Y) * Clock.Delta);
        }
        bowlingMark.IsWide = IsWideFrom(play.bowlingSpotTransform.Position);

        static int Towards(Key on, Key back) => (Input.Held(on) ? 1 : 0) - (Input.Held(back) ? 1 : 0);
    }

    /// <summary>Another machine tells whether the bowler is still on his way.</summary>
    public void OnSpotOpen(bool isOpen) => userBowlerCanMoveBowlingSpot = isOpen && !userBowlingSpotSelected;

    private void PutSpot(Vector3 spot)
    {
        var (near, far) = (userBowlingMinLimit.Position, userBowlingMaxLimit.Position);
        play.bowlingSpotTransform.Position = new Vector3(
            Math.Clamp(spot.X, near.X, far.X), play.bowlingSpotTransform.Position.Y, Math.Clamp(spot.Z, far.Z, near.Z));
    }

    private void FreezeBowlingSpot()
    {
        userBowlerCanMoveBowlingSpot = false;
        bowlingMark.Settle();
        if (play.MachineBats)
        {
            footwork.EnableMovement(computerBatting.canAIMoveAndPlayTheShot());
        }
    }

    /// <summary>The run-up has come so far that the ball's way is decided.</summary>
    private void FreezeTheBowlingSpot()
    {
        play.mainUmpireAnimation.crossFade("Umpire_Ready");
        play.runnerScript._playAnimation(play.RunnerClip("GettingReady"));
        play.runnerScript.setAnimationSpeed(.9f);
        play.runnerScript.status = BatsmanStatus.GetReady;
        footwork.EnableMovement(false);
        batting.SetStrikerFocusTapping();
        if (!userBowlingSpotSelected)
        {
            FreezeBowlingSpot();
        }
    }

    /// <summary>The front foot lands beyond the line: the bowler goes that much further.</summary>
    private void checkForLineNoBall()
    {
        if (play.overStepBall && !isNoBallSet && play.fielderScript[10].IsNoBallFrame())
        {
            isNoBallSet = true;
            play.fielder10Transform.Position += new Vector3(0, 0, bowlerHeelPosForNoBall);
        }
    }
}
