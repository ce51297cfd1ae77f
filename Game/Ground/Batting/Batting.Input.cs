namespace Game;

/// <summary>What the striker's player, or the computer, asks for.</summary>
public sealed partial class Batting
{
    /// <summary>Metres a second across the crease.</summary>
    private const float batsmanStep = 1;

    private readonly SceneObject shotActivationMinLimit = FieldOfPlay.At("ShotActivationMinLimit"),
        shotActivationMaxLimit = FieldOfPlay.At("ShotActivationMaxLimit");

    public bool touchDeviceShotInput;

    /// <summary>Player or computer wants to loft the ball.</summary>
    public bool powerKeyDown { get; private set; }

    /// <summary>The striker is to step across the crease: forward to the off side, or back to leg.</summary>
    private bool leftArrowKeyDown, rightArrowKeyDown;

    /// <summary>Direction of the swipe over the ground, in degrees.</summary>
    public float Shotangle { get; private set; }

    /// <summary>From 1, straight, to 5, third man, on the off side; -2 to -5 on the leg side; -1 is a block.</summary>
    public int shotSelectedSide { get; private set; }

    /// <summary>From -150, far too early, to 150, far too late.</summary>
    public float battingTimingMeter { get; private set; }

    /// <summary>The needle follows the ball until the swipe stops it.</summary>
    private bool updateBattingTimingMeterNeedle;

    private TimingBands playerBands;

    /// <summary>The player swiped before the ball was bowled, which counts for nothing.</summary>
    private bool swipedTooSoon;

    /// <summary>How exactly a stroke has to be timed: for the player the level decides, while the computer's strokes count alike on all.</summary>
    public TimingBands timingBands => play.MachineBats ? TimingBands.For("medium") : playerBands;

    /// <summary>The verdict on where the needle stands.</summary>
    public string TimingWord => TimingBands.Word(timingBands.Judge(battingTimingMeter));

    /// <summary>The stroke is timed to perfection, or the player's booster sees to it.</summary>
    private bool IsPerfect => BatsmanBoosts || timingBands.Judge(battingTimingMeter) == Timing.Perfect;

    /// <summary>What the player is told of his swipe and of what came of it; empty before there is one, which may come too late.</summary>
    public string SwipeVerdict => touchDeviceShotInput ? Verdict.Text
        : swipedTooSoon ? TimingBands.Word(Timing.TooEarly)
        : IsLeave(shotPlayed) && HasPassedTheBat ? BallWord.LeftAlone : "";

    /// <summary>The same as the bat meets or misses the ball. Earlier he is told only of a swipe that he can mend.</summary>
    public string StrokeVerdict => touchDeviceShotInput && !play.ballHitTheBall && !HasPassedTheBat && !MaySwipeAgain ? ""
        : touchDeviceShotInput && IsMissed ? $"{SwipeVerdict} - MISSED" : SwipeVerdict;

    /// <summary>The ball is past the bat, which has not touched it.</summary>
    public bool IsMissed => !play.ballHitTheBall && HasPassedTheBat;

    /// <summary>The player can choose no other stroke for this ball.</summary>
    public bool IsStrokeChosen =>
        play.action is GroundAction.BeforeContact or GroundAction.AfterContact && (touchDeviceShotInput ? !MaySwipeAgain : HasPassedTheBat);

    private BallWord Verdict => new(timingBands.Judge(battingTimingMeter))
    {
        IsSlower = play.Bowling.isSlowerBall,
        IsWrongSide = IsWrongSide,
        IsMissed = IsMissed,
        IsBetterBowler = Sides.CurrentBowler.bowlingSkill > Sides.Striker.battingSkill,
        IsEdged = slipShot || play.edgeCatch,
        IsCaught = play.Contact.savedSummary == "catch",
        IsKeptLow = powerShot && play.ballHitTheBall && StaysLow,
    };

    public bool HasPassedTheBat =>
        play.Bowling.delivery is { } ball && (play.action != GroundAction.BeforeContact || play.ballStatus != BallStatus.Bowling
            || play.ballTransform.Position.Z > Contact.LatestContact)
            && Clock.Now > play.Bowling.ballReleasedTime + (FieldOfPlay.creaseEdge + Contact.Reach - play.ballOriginGO.Position.Z) / ball.Speed;

    /// <summary>On the easiest level a swipe that came far too early can be mended until the ball is in the middle of the pitch.</summary>
    public bool MaySwipeAgain => play.PersonBats && IsEasy && touchDeviceShotInput && !batsmanTriggeredShot
        && play.ballTransform.Position.Z < 0 && timingBands.Judge(battingTimingMeter) == Timing.TooEarly;

    private static bool IsEasy => CONTROLLER.difficultyMode == "easy";

    /// <summary>The level that the match began with decides how hard it is to time a stroke.</summary>
    public void SetTimingMeterValues() => playerBands = TimingBands.For(CONTROLLER.difficultyMode);

    /// <summary>The bowler has let it go.</summary>
    public void SeeTheBall()
    {
        updateBattingTimingMeterNeedle = true;
        play.strikerScript.crossFadeAnimation("SeesTheBall");
        GetBatColliderSize();
    }

    public void SwipeTooSoon() => swipedTooSoon = true;

    /// <summary>A finished swipe.</summary>
    /// <param name="isPower">It lofts the ball.</param>
    /// <param name="SelectedAngle">One of ten directions: 1 is straight, 2 to 5 follow on a right-hander's off side, 6 is behind him.</param>
    /// <param name="timing">The computer's, on the scale of the meter; a player's is told by the ball.</param>
    public void ShotSelected(bool isPower, int SelectedAngle, float swipeAngle, float? timing = null)
    {
        if (touchDeviceShotInput && !MaySwipeAgain)
        {
            // He plays his first stroke already.
            return;
        }
        updateBattingTimingMeterNeedle |= MaySwipeAgain;
        // In a step the ball goes by half of what is perfect on the hardest level.
        UpdateBattingTimingMeter(play.UserBats && Input.Touch is { Phase: TouchPhase.Ended } swipe ? swipe.EndedAgo * Clock.Scale : 0);
        battingTimingMeter = timing ?? battingTimingMeter;
        updateBattingTimingMeterNeedle = false;
        (Shotangle, powerKeyDown, touchDeviceShotInput) = (swipeAngle, isPower, true);
        leftArrowKeyDown = rightArrowKeyDown = false;
        shotSelectedSide = SideOf(SelectedAngle);
        if (Bowling.IsDayOf(CONTROLLER.GAMECHANGERS.StadiumRocket) && isPower
            && timingBands.Judge(battingTimingMeter) is Timing.Good or Timing.NiceTry)
        {
            battingTimingMeter = Dice.Below(-BattingControls.btmPerfectValue, BattingControls.btmPerfectValue);
        }
    }

    /// <summary>The swipe of a player elsewhere.</summary>
    /// <param name="radius">How near the bat's middle his ball must pass to be hit.</param>
    /// <param name="timing">On the scale of the meter.</param>
    public void TakeSwipe(float radius, float angle, int side, float timing)
    {
        (batRadius, Shotangle, shotSelectedSide, battingTimingMeter) = (radius, angle, side, timing);
        updateBattingTimingMeterNeedle = false;
    }

    public bool BoosterEnableModeDependency() => play.Rules.HasBoosters;

    /// <summary>The player's booster is switched on.</summary>
    public bool checkspecialButton() => play.Rules.HasBoosters && play.GameModelScript.BoosterScript.isOn;

    /// <summary>Both hands step the same way over the player's screen.</summary>
    public void MoveLeftSide(bool held)
    {
        if (play.IsRightHander)
        {
            leftArrowKeyDown = held;
        }
        else
        {
            rightArrowKeyDown = held;
        }
    }

    public void MoveRightSide(bool held)
    {
        if (play.IsRightHander)
        {
            rightArrowKeyDown = held;
        }
        else
        {
            leftArrowKeyDown = held;
        }
    }

    /// <summary>A place or way across the pitch, as if the striker were right-handed.</summary>
    public float Mirror(float x) => play.IsRightHander ? x : -x;

    private int SideOf(int direction)
    {
        ReadOnlySpan<int> sides = [0, 1, 2, 3, 4, 5, -1, -5, -4, -3, -2];
        var side = direction is > 0 and <= 10 ? sides[direction] : 0;
        return play.IsRightHander || Math.Abs(side) == 1 ? side : -side;
    }

    public void GetBattingInput()
    {
        if (play.replayModeValue)
        {
            return;
        }
        if (play.MachineBats)
        {
            play.ComputerBatting.moveAIBatsman();
        }
        else
        {
            GetUserBattingInput();
        }
        if (play.action != GroundAction.BeforeContact)
        {
            return;
        }
        play.Running.ApproachTheBall();
        if (!batsmanTriggeredShot)
        {
            LookForStroke();
        }
    }

    private void GetUserBattingInput()
    {
        var step = play.ChooseStep();
        play.Running.MoveStriker(forward: step < 0, backward: step > 0, batsmanStep);
        if (!play.UserBats)
        {
            // The batsman's player sits at another machine, and has keys of his own.
            return;
        }
        if (play.action == GroundAction.BeforeContact && play.ballTransform.Position.Z > 2.5f && !touchDeviceShotInput)
        {
            play.GameModelScript.BattingInput.GetShotSelected();
            if (IsLastChance)
            {
                play.GameModelScript.BattingInput.GetTheShot();
            }
        }
        GetUserBattingKeyboardInput();
    }

    /// <summary>Before the ball comes, the player's striker steps across the crease: 1 to his leg side, -1 to the off side, or 0.</summary>
    public int ChooseStep()
    {
        // From behind the bat the picture is turned round.
        var (left, right) = play.IsRightHander != play.IsBattingView ? (Key.Left, Key.Right) : (Key.Right, Key.Left);
        return !play.UserBats ? 0 : (rightArrowKeyDown || Input.Held(right) ? 1 : 0) - (leftArrowKeyDown || Input.Held(left) ? 1 : 0);
    }

    public void GetUserBattingKeyboardInput()
    {
        if (Input.Pressed(Key.S) && play.action == GroundAction.BeforeContact && canMakeShot && !touchDeviceShotInput)
        {
            ShotSelected(isPower: false, ComputerDirection.Block, StraightBack);
        }
        if (Input.Pressed(Key.C))
        {
            play.touchCancelRun();
        }
        // A key that is already held as bat and ball meet is a call too.
        var calls = Input.Pressed(Key.D) || (Input.Held(Key.D) && play.Running is { takingRun: false, takeRun: false });
        if (calls && play.Running.canTakeRun && !play.edgeCatch && !play.Running.CancelRun)
        {
            play.Run(play.GameModelScript.BattingInput.InitRun(true));
        }
    }

    /// <summary>A ball that nobody plays at in time is left alone.</summary>
    private void LookForStroke()
    {
        if (canMakeShot && play.ChooseStroke() is { } stroke)
        {
            TriggerShot(stroke);
        }
        else if (play.ballTransform.Position.Z > shotActivationMaxLimit.Position.Z)
        {
            LeaveTheBall();
        }
    }

    /// <summary>A swipe that is still being drawn is played now, too late as it is, or never.</summary>
    private bool IsLastChance => play.ballTransform.Position.Z + 2 * play.horizontalSpeed * Clock.Delta > shotActivationMaxLimit.Position.Z;

    public void FindBatsmanCanMakeShot() => canMakeShot = !batsmanTriggeredShot
        && play.ballTransform.Position.Z > shotActivationMinLimit.Position.Z
        && play.ballTransform.Position.Z < shotActivationMaxLimit.Position.Z;

    /// <param name="secondsAgo">By how much the moment that counts lies before this step.</param>
    public void UpdateBattingTimingMeter(float secondsAgo = 0)
    {
        if (updateBattingTimingMeterNeedle)
        {
            battingTimingMeter = TimingBands.At(play.ballTransform.Position.Z - secondsAgo * play.horizontalSpeed);
        }
    }

    public void ResetBattingInput()
    {
        swipedTooSoon = touchDeviceShotInput = powerKeyDown = leftArrowKeyDown = rightArrowKeyDown = false;
        updateBattingTimingMeterNeedle = false;
        (shotSelectedSide, battingTimingMeter) = (0, 0);
        play.GameModelScript.BattingControlsScript.resetValues();
    }
}
