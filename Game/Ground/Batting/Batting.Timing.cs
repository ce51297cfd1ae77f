namespace Game;

/// <summary>The stroke that the striker is asked for, by <see cref="PlayerBatting"/> or <see cref="ComputerBatting"/>, and how well it is timed.</summary>
public sealed partial class Batting
{
    /// <summary>A stroke is asked for.</summary>
    public bool touchDeviceShotInput;

    /// <summary>The computer's player plays at this ball.</summary>
    public bool aiBatsmanGoAndAttemptTheShot => play.MachineBats && touchDeviceShotInput;

    /// <summary>Player or computer wants to loft the ball.</summary>
    public bool powerKeyDown { get; private set; }

    /// <summary>Direction of the swipe over the ground, in degrees.</summary>
    public float Shotangle { get; private set; }

    /// <summary>From 1, straight, to 5, third man, on the off side; -2 to -5 on the leg side; -1 is a block.</summary>
    public int shotSelectedSide { get; private set; }

    /// <summary>From -150, far too early, to 150, far too late.</summary>
    public float battingTimingMeter { get; private set; }

    /// <summary>The needle follows the ball until the swipe stops it.</summary>
    private bool updateBattingTimingMeterNeedle;

    /// <summary>The computer's player misreads this ball, and may miss it.</summary>
    public bool isDeceived { get; private set; }

    public bool playSafeShot { get; private set; }

    private bool isSlowerBall;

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
    public string StrokeVerdict => !AwaitsStroke && !play.ballHitTheBall && !HasPassedTheBat ? ""
        : touchDeviceShotInput && IsMissed ? $"{SwipeVerdict} - MISSED" : SwipeVerdict;

    /// <summary>The ball is past the bat, which has not touched it.</summary>
    public bool IsMissed => !play.ballHitTheBall && HasPassedTheBat;

    /// <summary>
    /// The player can ask for a stroke. On the easiest level he can mend a swipe that came far too early, until the ball is in the middle
    /// of the pitch.
    /// </summary>
    public bool AwaitsStroke => !touchDeviceShotInput || (play.PersonBats && IsEasy && !batsmanTriggeredShot
        && play.ballTransform.Position.Z < 0 && timingBands.Judge(battingTimingMeter) == Timing.TooEarly);

    /// <summary>The player can choose no other stroke for this ball.</summary>
    public bool IsStrokeChosen => play.action is GroundAction.BeforeContact or GroundAction.AfterContact && (!AwaitsStroke || HasPassedTheBat);

    private BallWord Verdict => new(timingBands.Judge(battingTimingMeter))
    {
        IsSlower = isSlowerBall,
        IsWrongSide = IsWrongSide && !IsLeave(shotPlayed),
        IsMissed = IsMissed,
        IsBetterBowler = Sides.CurrentBowler.bowlingSkill > Sides.Striker.battingSkill,
        IsEdged = slipShot || play.edgeCatch,
        IsCaught = play.savedSummary == "catch",
        IsKeptLow = powerShot && play.ballHitTheBall && StaysLow,
    };

    public bool HasPassedTheBat =>
        play.delivery is { } ball && (play.action != GroundAction.BeforeContact || play.ballStatus != BallStatus.Bowling
            || play.ballTransform.Position.Z > Contact.LatestContact)
            && Clock.Now > play.ballReleasedTime + (FieldOfPlay.creaseEdge + Contact.Reach - play.ballOriginGO.Position.Z) / ball.Speed;

    private static bool IsEasy => CONTROLLER.difficultyMode == "easy";

    /// <summary>The level that the match began with decides how hard it is to time a stroke.</summary>
    public void SetTimingMeterValues() => playerBands = TimingBands.For(CONTROLLER.difficultyMode);

    /// <summary>The bowler has let it go.</summary>
    /// <param name="isSlower">The bowler has taken the pace off it.</param>
    public void SeeTheBall(bool isSlower)
    {
        isSlowerBall = isSlower;
        FacedBall = new(
            play.StrikerAcross - play.strikerPlace.X - play.ToLeg(play.ballSpotAtCreaseLine.Position.X), play.ballSpotHeight, play.currentBowlerType);
        updateBattingTimingMeterNeedle = true;
        play.strikerScript.crossFadeAnimation("SeesTheBall");
        GetBatColliderSize();
    }

    public void SwipeTooSoon() => swipedTooSoon = true;

    /// <summary>Player or computer asks for a stroke.</summary>
    /// <param name="isPower">It lofts the ball.</param>
    /// <param name="SelectedAngle">One of ten directions: 1 is straight, 2 to 5 follow on a right-hander's off side, 6 is behind him.</param>
    /// <param name="timing">On the scale of the meter; else it is timed for where the ball is now.</param>
    /// <param name="misreads">The computer's player may miss the ball.</param>
    /// <param name="playsSafe">His ball lands short of the fielders.</param>
    public void ShotSelected(
        bool isPower, int SelectedAngle, float swipeAngle, float? timing = null, bool misreads = false, bool playsSafe = false)
    {
        if (!AwaitsStroke)
        {
            // The striker plays his first stroke already.
            return;
        }
        battingTimingMeter = timing ?? TimingBands.At(play.ballTransform.Position.Z);
        updateBattingTimingMeterNeedle = false;
        (Shotangle, powerKeyDown, touchDeviceShotInput) = (swipeAngle, isPower, true);
        shotSelectedSide = SideOf(SelectedAngle);
        (isDeceived, playSafeShot) = (misreads, playsSafe);
        if (Bowling.IsDayOf(CONTROLLER.GAMECHANGERS.StadiumRocket) && isPower
            && timingBands.Judge(battingTimingMeter) is Timing.Good or Timing.NiceTry)
        {
            battingTimingMeter = Dice.Below(-TimingBands.btmPerfectValue, TimingBands.btmPerfectValue);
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
    public bool checkspecialButton() => play.Rules.HasBoosters && calls.IsBoosted;

    private int SideOf(int direction)
    {
        ReadOnlySpan<int> sides = [0, 1, 2, 3, 4, 5, -1, -5, -4, -3, -2];
        var side = direction is > 0 and <= 10 ? sides[direction] : 0;
        return play.IsRightHander || Math.Abs(side) == 1 ? side : -side;
    }

    public void UpdateBattingTimingMeter()
    {
        if (updateBattingTimingMeterNeedle)
        {
            battingTimingMeter = TimingBands.At(play.ballTransform.Position.Z);
        }
    }

    public void ResetBattingInput()
    {
        swipedTooSoon = touchDeviceShotInput = powerKeyDown = isDeceived = playSafeShot = updateBattingTimingMeterNeedle = false;
        (shotSelectedSide, battingTimingMeter) = (0, 0);
    }
}
