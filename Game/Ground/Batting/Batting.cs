namespace Game;

/// <summary>The striker's stroke.</summary>
public sealed partial class Batting(FieldOfPlay play, BallInPlay ballInPlay, Calls calls, FieldScan fieldScan)
{
    /// <summary>Times the usual speed of a stroke's clip: what is faster looks wrong.</summary>
    private const float FastestStroke = 1.2f;

    /// <summary>The same where the ball is left alone.</summary>
    private const float LeavingSpeed = 2;

    /// <summary>A stroke that would have to be so many times as fast as usual does not reach the ball.</summary>
    public const float TooLate = 3;

    /// <summary>How far along the pitch the ball may be met from the usual place, in metres.</summary>
    private const float MostBesideUsual = 1;

    /// <summary>By so much the bat passes above a ball that beats it, and inside it when it comes early, outside when late.</summary>
    private const float Beaten = .15f;

    /// <summary>Seconds by which a bat that misses comes before the ball, or after it.</summary>
    private const float Mistimed = .1f;

    /// <summary>Direction of a ball that is blocked, in degrees.</summary>
    public const float StraightBack = 270;

    /// <summary>So many metres from its middle the bat hits the ball, also where the blade does not touch it; 0 where it shall miss.</summary>
    public float batRadius = .7f;

    /// <summary>Playback speed that the stroke would need to be in time; from 3 on it is too late.</summary>
    public float battingWantedAnimationSpeed { get; private set; } = 1;

    public string shotPlayed = "", batsmanAnimation = "";

    /// <summary>The stroke is lofted. Of the booster "Power hit" <see cref="checkspecialButton"/> tells.</summary>
    public bool powerShot;
    public bool slipShot;
    public bool batsmanTriggeredShot { get; private set; }

    /// <summary>The ball is where he can begin a stroke, and he has not begun one.</summary>
    public bool canMakeShot { get; private set; }
    public float shotExecutionTime;

    public bool batsmanMadeShot { get; private set; }

    /// <summary>Lofted strokes since the over began.</summary>
    public int noOfLoftedShotsInThisOver { get; private set; }

    /// <summary>The striker has left a ball alone.</summary>
    public event Action? HasLeft;

    /// <summary>The delivery, measured from where the striker took guard.</summary>
    public FacedBall FacedBall { get; private set; }

    private float optimalShotActivationTime;

    /// <summary>Seconds after the ball that the bat comes; below 0 before it.</summary>
    private float comesAfterTheBall;

    private readonly SceneObject shotActivationMinLimit = FieldOfPlay.At("ShotActivationMinLimit"),
        shotActivationMaxLimit = FieldOfPlay.At("ShotActivationMaxLimit");

    /// <summary>Where the stroke brings the bat to the ball.</summary>
    public Vector3 meeting { get; private set; }

    public static bool IsLeave(string stroke) => stroke is "WellLeftNormalHeight" or "LeaveTheBallBouncer";

    /// <summary>The striker plays at the ball.</summary>
    public bool IsStroke => shotPlayed.Length > 0 && !IsLeave(shotPlayed);

    /// <summary>He plays at nothing: he leaves the ball, or ducks under it.</summary>
    public bool IsBatAway => shotPlayed is "" or "BouncerNew_02" || IsLeave(shotPlayed);

    /// <summary>The ball goes under his bat.</summary>
    public bool IsYorkedStroke => shotPlayed is "YorkerBall1" or "YorkerBall2";

    /// <summary>The striker plays the stroke that is asked for. A ball that nobody plays at in time is left alone.</summary>
    public void GetBattingInput()
    {
        if (batsmanTriggeredShot)
        {
            return;
        }
        if (canMakeShot && play.ChooseStroke() is { } stroke)
        {
            TriggerShot(stroke);
        }
        else if (play.ballTransform.Position.Z > shotActivationMaxLimit.Position.Z)
        {
            LeaveTheBall();
        }
    }

    public void FindBatsmanCanMakeShot() => canMakeShot = !batsmanTriggeredShot
        && play.ballTransform.Position.Z > shotActivationMinLimit.Position.Z
        && play.ballTransform.Position.Z < shotActivationMaxLimit.Position.Z;

    /// <summary>In one of the next steps the ball will be too near for a stroke.</summary>
    public bool IsLastChance => play.ballTransform.Position.Z + 2 * play.horizontalSpeed * Clock.Delta > shotActivationMaxLimit.Position.Z;

    /// <summary>The stroke, and whether it misses the ball; none before player or computer asks for one.</summary>
    /// <param name="holdsLoft">The player holds the key for a loft.</param>
    public ChosenStroke? ChooseStroke(bool holdsLoft)
    {
        if (AwaitsStroke)
        {
            return null;
        }
        powerShot = powerKeyDown || holdsLoft;
        var clip = ClipTowards(shotSelectedSide);
        batRadius = clip == "BackFootStraightDrive" ? .5f : batRadius;
        var mayMiss = (play.PersonBats || isDeceived) && !BatsmanBoosts && !StrokeOutcome.IsDefence(clip);
        if (mayMiss && Miss.Happens())
        {
            MissTheBall();
            return new(clip, powerShot, battingTimingMeter < 0 ? -Mistimed : Mistimed);
        }
        return new(clip, powerShot, 0, IsPerfect);
    }

    private void TriggerShot(ChosenStroke chosen)
    {
        batsmanTriggeredShot = true;
        (powerShot, comesAfterTheBall) = (chosen.IsLofted, chosen.BatComes);
        SetStroke(chosen.Clip);
        noOfLoftedShotsInThisOver += powerShot ? 1 : 0;
        if (IsNoted)
        {
            play.LoftAnswer.Note(chosen is { IsLofted: true, IsPerfect: true });
        }
        play.After(shotPlayed is "OffDrive" or "YorkerBall2" ? 5.3f : 4, PlayPostAnim);
        var stroke = ShotVariables.optimalShotTable[shotPlayed];
        optimalShotActivationTime = stroke.Length / play.horizontalSpeed - stroke.InGoodTime + Math.Min(0, comesAfterTheBall);
    }

    /// <summary>The computer's captain takes note of the stroke. Off a no-ball he does not: its field stands for the free hit too.</summary>
    private bool IsNoted => !play.overStepBall;

    private MissChance Miss =>
        new(timingBands.Judge(battingTimingMeter), play.PersonBats, Sides.CurrentBowler.bowlingSkill - Sides.Striker.battingSkill, IsWrongSide);

    private bool IsWrongSide => MissChance.IsWrongSide(shotSelectedSide, play.ToLeg(play.ballSpotAtCreaseLine.Position.X));

    private void LeaveTheBall()
    {
        batsmanTriggeredShot = true;
        HasLeft?.Invoke();
        play.HideBowlingSpot();
        var rises = play.ballSpotHeight >= 1.4f;
        SetStroke(rises ? "LeaveTheBallBouncer" : "WellLeftNormalHeight");
        if (rises)
        {
            GroundCues.PraiseTheLeave(play.Rules);
        }
        optimalShotActivationTime = 0;
    }

    private void SetStroke(string stroke) => shotPlayed = batsmanAnimation = stroke;

    private string ClipTowards(int side)
    {
        // A perfect swipe meets every ball, even if it does not get this one into the air.
        if (CONTROLLER.isSpecialDelivery && !(play.PersonBats && IsPerfect) && BeatenBySpecialDelivery(FacedBall, ref side) is { } beaten)
        {
            return beaten;
        }
        if (IsYorked(FacedBall))
        {
            MissTheBall();
            return Math.Abs(play.ballSpotAtCreaseLine.Position.X) <= .1f ? "YorkerBall1" : "YorkerBall2";
        }
        if (DucksBouncer())
        {
            return "BouncerNew_02";
        }
        var star = StarBatsmen.NumberOf(Sides.Batting.PlayerList[CONTROLLER.StrikerIndex]);
        var stroke = new ShotChoice(FacedBall, powerShot, star).For(side);
        return stroke.Length == 0 ? "FrontFootDefense05" : stroke;
    }

    /// <summary>Starts the stroke so that bat and ball meet; a swipe that came late speeds it up.</summary>
    public void ExecuteTheShot()
    {
        if (!batsmanTriggeredShot || batsmanMadeShot || Clock.Now <= play.ballReleasedTime + optimalShotActivationTime)
        {
            return;
        }
        batsmanMadeShot = true;
        shotExecutionTime = Clock.Now;
        if (IsLeave(shotPlayed))
        {
            play.strikerScript._crossFade(batsmanAnimation, .02f);
            play.strikerScript.setAnimationSpeed(LeavingSpeed);
        }
        else
        {
            batsmanAnimation = MotionOf(ShotVariables.optimalShotTable[shotPlayed]);
            PlayStroke(ShotVariables.optimalShotTable[batsmanAnimation]);
        }
        play.GameModelScript.ScoreBoardScript.ShowBall();
        calls.EnableShot(false);
        foreach (var slip in fieldScan.getSlipArray)
        {
            slip.Get<FielderScript>()!.UpdateExtraAnimationId(2);
        }
    }

    private string MotionOf(Stroke stroke)
    {
        var contact = ContactOf(stroke);
        return StrokeMotion.For(
            stroke, SecondsTo(contact), play.delivery!.PlaceAfter(contact).Y, play.strikerScript.ContactOf(stroke.Clip).Y, shotSelectedSide);
    }

    /// <summary>Until the ball is so far from the bowler's hand.</summary>
    private float SecondsTo(float length) =>
        (length - GroundPlan.Distance(play.ballOriginGO.Position, play.ballTransform.Position)) / play.horizontalSpeed;

    /// <summary>A batsman who is late leaves out the beginning of his stroke; if he is too late, he misses.</summary>
    private void PlayStroke(Stroke stroke)
    {
        var contact = ContactOf(stroke);
        var left = SecondsTo(contact);
        battingWantedAnimationSpeed = left > 0 ? stroke.Seconds / left : float.MaxValue;
        // The clip moves on in this very step, in which the ball has already moved. Whether a mistimed bat misses hangs on less than that.
        left = Math.Max(left + comesAfterTheBall + (IsPlayedWell ? Clock.Delta : 0), Clock.Step);
        var speed = Math.Min(stroke.InGoodTime / left, FastestStroke);
        var late = battingWantedAnimationSpeed < TooLate ? stroke.InGoodTime - speed * left : 0;
        // Who plays outside the ball has his pads in its way.
        var beside = batRadius > 0 ? default : new Vector3(play.ToLeg(comesAfterTheBall < 0 ? Beaten : -Beaten), Beaten, 0);
        float? angle = batRadius <= 0 ? null : StrokeOutcome.IsDefence(batsmanAnimation) ? StraightBack : Shotangle;
        meeting = play.delivery!.PlaceAfter(contact) + beside;
        play.strikerScript.PlayStroke(batsmanAnimation, late, meeting, angle);
        play.strikerScript.setAnimationSpeed(speed);
    }

    /// <summary>The ball is met a little earlier or later than usual, where the batsman's own stroke comes to it.</summary>
    private float ContactOf(Stroke stroke)
    {
        var usual = play.strikerScript.ContactOf(stroke.Clip).Z - play.delivery!.PlaceAfter(stroke.Length).Z;
        return stroke.Length + Math.Clamp(usual, -MostBesideUsual, MostBesideUsual);
    }

    public void ResetStrokes()
    {
        batsmanMadeShot = defensePlayed = topEdgeCatch = HasLofted = false;
        canMakeShot = batsmanTriggeredShot = powerShot = slipShot = false;
        shotPlayed = batsmanAnimation = "";
        (battingWantedAnimationSpeed, comesAfterTheBall) = (1, 0);
        GetBatsmanTappingStyleId();
    }

    public void ForgetOver() => noOfLoftedShotsInThisOver = 0;
}
