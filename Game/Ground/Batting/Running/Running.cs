namespace Game;

/// <summary>
/// Running between the wickets. Two ways are run at a time, one to each end, and the batsmen change them with every
/// run. What happens on the way to the striker's end stands in the status of the non-striker's driver, the other way in
/// that of the striker's.
/// </summary>
public sealed partial class Running(FieldOfPlay play, BallEnd ballEnd, BallInPlay ballInPlay, Batting batting, Calls calls)
{
    // Metres from the middle of the pitch: where they stretch for the crease, where a run is made, and where a batsman who was sent back is home.
    private const float ArrivalZ = 6.55f;
    private const float HaltZ = 7.8f;
    private const float TurnedHaltZ = 9.3f;

    // Where they run to, and where they then walk back to.
    private const float BeyondZ = 10.2f;
    private const float CreaseZ = 8.9f;

    // Metres a second.
    private const float HaltingSpeed = 5;
    private const float WalkingSpeed = 3;
    private const float StrollingSpeed = 1.6f;

    /// <summary>So long the computer's batsmen look after a big hit.</summary>
    private const float WatchedSeconds = .5f;

    /// <summary>However early he is called, the striker first swings through the ball.</summary>
    private const float SecondsToSwing = .22f;

    /// <summary>A man who runs again turns at his crease, not in a wide bow.</summary>
    private const float TurningRate = 12;
    private const int MostRuns = 4;

    // Metres: how far beside the stumps their ways pass, by how much they widen on the run, and by how much in a second.
    private const float Aside = 1.5f;
    private const float MostWidening = .8f;
    private const float WideningRate = .4f;

    /// <summary>Degrees from the pitch: to where the umpire sees the crease from the side.</summary>
    private const float WayOfUmpire = 53;

    /// <summary>There may be another run now.</summary>
    public event Action? RunIsMade;

    public bool canTakeRun { get; private set; }
    public bool CancelRun { get; private set; }

    private readonly SceneObject
        runnerStrikerRunningSpot = FieldOfPlay.At("RunnerStickerRunningSpot"),
        runnerNonStrikerRunningSpot = FieldOfPlay.At("RunnerNonStickerRunningSpot");

    public bool takingRun;

    public bool moveMainUmpire { get; private set; } = true;

    /// <summary>The side to which he runs clear: 1 or -1.</summary>
    private int umpireRunDirection;

    private SceneObject striker = null!, nonStriker = null!;
    private float strikerSpeed, nonStrikerSpeed, widening;

    /// <summary>Runs of this ball when they last set off.</summary>
    private int runsBefore;

    /// <summary>When a batsman last stretched for a crease.</summary>
    public float cameHomeAt { get; private set; }

    public bool IsAnybodyRunning => play.strikerScript.status == BatsmanStatus.Run || play.runnerScript.status == BatsmanStatus.Run;

    private Lane ToStrikersEnd => new(nonStriker, DriverOf(nonStriker), play.runnerScript, 1);

    private Lane ToBowlersEnd => new(striker, DriverOf(striker), play.strikerScript, -1);

    /// <summary>Both are in their ground. One who was sent back must come to a halt first, and one who dived must get up.</summary>
    private bool CanSetOff => !CancelRun && !IsAnybodyDown && IsHome(play.runnerScript) && IsHome(play.strikerScript)
        && Clock.Now > play.ballHitWithBatTime + SecondsToSwing;

    private bool IsAnybodyDown => play.strikerScript.isBatsmanDiving || play.runnerScript.isBatsmanDiving;

    public void RunnerActions()
    {
        if (play.replayModeValue || IsPowerShotWatched())
        {
            return;
        }
        BackToCrease();
        ComeBackFromLateRun();
        if (canTakeRun && ballEnd.IsWon)
        {
            // A wide or a no-ball may have won the match before anybody runs.
            StopRunning();
        }
        OfferRunOrReturn();
        if (canTakeRun && CanSetOff && play.ChooseRun())
        {
            SetOff();
        }
        else
        {
            Advance(ToStrikersEnd, ref nonStrikerSpeed);
        }
        Advance(ToBowlersEnd, ref strikerSpeed);
        if (IsAnybodyRunning && widening < MostWidening)
        {
            RunWider(WideningRate * Clock.Delta);
        }
    }

    /// <summary>Leaves room for the man who waits at the stumps. Runners and marks move outwards together, so that no way gets longer.</summary>
    private void RunWider(float by)
    {
        widening += by;
        var outwards = new Vector3(play.bowlerSide == "left" ? -by : by, 0, 0);
        play.batsmanTransform.Position += outwards;
        play.runnerTransform.Position -= outwards;
        foreach (var spot in new[] { runnerStrikerRunningSpot, runnerNonStrikerRunningSpot })
        {
            spot.Position = spot.Position with { X = MathF.CopySign(Aside + widening, spot.Position.X) };
        }
    }

    /// <summary>Both are home and may run: whether they do.</summary>
    public bool ChooseRun() => takeRun;

    /// <summary>The non-striker, who has backed up, is ready to run or to go home.</summary>
    private void BackToCrease()
    {
        if (play.runnerScript.status == BatsmanStatus.GetReady
            && (play.ballStatus == BallStatus.Hit || play.ballTransform.Position.Z > play.stump1Crease.Position.Z))
        {
            play.runnerScript.status = play.strikerScript.status = BatsmanStatus.BackToCrease;
            play.runnerScript._playAnimation(play.RunnerClip("BacktoIdle"));
        }
    }

    private void SetOff()
    {
        batting.StopPostAnim();
        runsBefore = play.currentBallNoOfRuns;
        var batsmanToBowler = runsBefore % 2 == 0;
        (striker, nonStriker) = batsmanToBowler ? (play.batsmanTransform, play.runnerTransform) : (play.runnerTransform, play.batsmanTransform);
        SendRunners(batsmanToBowler);
        foreach (var script in new[] { play.strikerScript, play.runnerScript })
        {
            (script.status, script.initalBatsmanSpeed) = (BatsmanStatus.Run, 0);
            script._run();
            script.setAnimationSpeed(1.3f);
            script.rotateSpeed = TurningRate;
        }
        takeRun = false;
        if (!takingRun)
        {
            takingRun = true;
            ClearTheUmpire();
        }
    }

    /// <summary>Each batsman keeps to his own side of the pitch: the one who faced the ball to the bowler's.</summary>
    private void SendRunners(bool batsmanToBowler)
    {
        var (batsmansSpot, runnersSpot) = batsmanToBowler
            ? (runnerStrikerRunningSpot, runnerNonStrikerRunningSpot)
            : (runnerNonStrikerRunningSpot, runnerStrikerRunningSpot);
        var side = play.bowlerSide == "left" ? -1 : 1;
        foreach (var (spot, ownSide) in new[] { (batsmansSpot, side), (runnersSpot, -side) })
        {
            spot.Position = new Vector3((Aside + widening) * ownSide, 0, MathF.CopySign(BeyondZ, spot.Position.Z));
        }
        (play.strikerScript.targetObj, play.runnerScript.targetObj) = (batsmansSpot, runnersSpot);
    }

    private void ClearTheUmpire()
    {
        if (moveMainUmpire)
        {
            moveMainUmpire = false;
            play.mainUmpireAnimation.setSpeed(1.5f);
            play.mainUmpireTransform.TurnTo(new Vector3(0, umpireRunDirection < 1 ? -WayOfUmpire : WayOfUmpire, 0), .2f);
            play.mainUmpireAnimation.play(umpireRunDirection < 1 ? "UmpireRunLeft" : "UmpireRunRight");
        }
    }

    private void Advance(Lane lane, ref float speed)
    {
        switch (lane.State.status)
        {
            case var _ when lane.Driver.IsRejoicing: break;
            case BatsmanStatus.Run or BatsmanStatus.CancelRun or BatsmanStatus.ReachTheCrease:
                LookForDive(lane);
                if (CancelRun)
                {
                    ComeBack(lane, ref speed);
                }
                else
                {
                    RunOn(lane, ref speed);
                }
                break;
            case BatsmanStatus.ComeToHalt:
                speed *= (100 - 70 * Clock.Delta) / 100;
                if (speed < WalkingSpeed)
                {
                    WalkBack(lane);
                }
                break;
        }
    }

    private void RunOn(Lane lane, ref float speed)
    {
        if (lane.IsRunning && lane.Progress > ArrivalZ)
        {
            if (lane.ToStriker && play.currentBallNoOfRuns >= MostRuns - 1)
            {
                StopRunning();
            }
            ReachTheCrease(lane);
        }
        if (lane.Progress <= HaltZ)
        {
            return;
        }
        (lane.State.status, speed) = (BatsmanStatus.ComeToHalt, HaltingSpeed);
        if (lane.ToStriker)
        {
            CompleteRun();
        }
    }

    private void ComeBack(Lane lane, ref float speed)
    {
        if (lane.IsRunning && !lane.Driver.isCancelRun && -lane.Progress > ArrivalZ)
        {
            ReachTheCrease(lane);
        }
        if (-lane.Progress > (lane.ToStriker ? HaltZ : TurnedHaltZ))
        {
            (lane.State.status, speed) = (BatsmanStatus.ComeToHalt, HaltingSpeed);
        }
    }

    /// <summary>The way to the striker's end counts the runs.</summary>
    private void CompleteRun()
    {
        calls.EnableDive(false);
        if (play.isRunOut || play.ballResult == "wicket" || play.ballOnboundaryLine || runnerDiveToAvoidRunout)
        {
            return;
        }
        CountRun();
        if (ballEnd.IsWon)
        {
            StopRunning();
        }
        else
        {
            RunIsMade?.Invoke();
        }
    }

    /// <summary>The run that they are on is made. Where one has dived home, his partner may come after the throw: it still counts once.</summary>
    private void CountRun() => play.currentBallNoOfRuns = runsBefore + 1;

    private void ReachTheCrease(Lane lane)
    {
        (lane.State.status, cameHomeAt) = (BatsmanStatus.ReachTheCrease, Clock.Now);
        lane.Driver.resetBatsmanAction();
        lane.Driver.setAnimationSpeed(1.3f);
        lane.Driver._playAnimation("ReachCrease_New");
        calls.EnableDive(false);
    }

    private void WalkBack(Lane lane)
    {
        lane.State.status = BatsmanStatus.MoveTowards;
        var spot = lane.Body.Position.Z > 0 ? runnerNonStrikerRunningSpot : runnerStrikerRunningSpot;
        spot.Position = spot.Position with { Z = MathF.CopySign(CreaseZ, spot.Position.Z) };
        lane.Driver.returnToCrease(spot);
        lane.Driver.batsmanSpeed = StrollingSpeed;
        if (lane.ToStriker)
        {
            // A batsman who dived back into his ground has made no run.
            runnerDiveToAvoidRunout &= !CancelRun;
            CancelRun = false;
            OfferNextRun();
        }
    }

    /// <summary>Nobody runs any more: both go to meet each other.</summary>
    public void StrollToEachOther()
    {
        if (!IsAnybodyRunning)
        {
            DriverOf(play.batsmanTransform).Stroll(SpotFarFrom(play.batsmanTransform), StrollingSpeed);
            DriverOf(play.runnerTransform).Stroll(SpotFarFrom(play.runnerTransform), StrollingSpeed);
        }
    }

    private SceneObject SpotFarFrom(SceneObject body) =>
        new[] { runnerStrikerRunningSpot, runnerNonStrikerRunningSpot }.MaxBy(spot => GroundPlan.Distance(spot.Position, body.Position))!;

    /// <summary>The computer's batsmen watch a big hit for a moment before they run.</summary>
    private bool IsPowerShotWatched() =>
        play.MachineBats && batting.powerShot && play.ballHitTheBall && Clock.Now < play.ballHitWithBatTime + WatchedSeconds;

    private static bool IsHome(BatsmanPlay way) => way.status is BatsmanStatus.BackToCrease or BatsmanStatus.ComeToHalt or BatsmanStatus.MoveTowards;

    private BatsmanPlay DriverOf(SceneObject body) => body == play.batsmanTransform ? play.strikerScript : play.runnerScript;

    public void ResetRunning()
    {
        takeRun = takingRun = canTakeRun = CancelRun = isTooLate = false;
        widening = 0;
        moveMainUmpire = true;
        foreach (var script in new[] { play.strikerScript, play.runnerScript })
        {
            script.resetLayerVal();
            script.StandInPlace();
            script.resetSpeed(0, 0);
            script.isCancelRun = false;
        }
        (striker, nonStriker) = (play.batsmanTransform, play.runnerTransform);
        ResetDives();
    }

    /// <summary>One way between the wickets.</summary>
    /// <param name="Body">Who runs it.</param>
    /// <param name="Driver">Moves him.</param>
    /// <param name="State">Keeps what happens on this way.</param>
    /// <param name="Way">1 to the striker's end, -1 to the bowler's.</param>
    private readonly record struct Lane(SceneObject Body, BatsmanPlay Driver, BatsmanPlay State, int Way)
    {
        public bool ToStriker => Way > 0;

        /// <summary>Metres past the middle of the pitch.</summary>
        public float Progress => Body.Position.Z * Way;

        public bool IsRunning => State.status is BatsmanStatus.Run or BatsmanStatus.CancelRun && !Driver.isBatsmanDiving;
    }
}
