namespace Game;

/// <summary>The striker steps across the crease: as he is told before the ball, and towards its line once he sees it.</summary>
public abstract partial class GroundPlay
{
    /// <summary>At this pace his clip steps a metre a second.</summary>
    private const float StepsPerMetre = 1.5f;

    /// <summary>Seconds until he sees where the ball will pass.</summary>
    private const float SeesTheLine = .1f;

    /// <summary>Metres a second, and metres at most, towards the line of the ball.</summary>
    private const float QuickStep = 1.3f, LongestApproach = .35f;

    /// <summary>How far a full ball and a short one pass from him who meets them at ease, and how much his arms add.</summary>
    private const float UsualReach = .45f, ReachToShortBall = .75f, ArmsAdd = .2f;

    public bool batsmanCanMoveLeftRight;

    private readonly SceneObject
        RHBatsmanBackwardLimit = At("RHBatsmanBackwardLimit"),
        RHBatsmanForwardLimit = At("RHBatsmanForwardLimit");

    private bool batsmanOnLeftRightMovement;

    /// <summary>Metres to the leg side that he has gone since the ball was bowled.</summary>
    private float approached;

    private void MoveStriker(bool forward, bool backward, float speed)
    {
        if (action != GroundAction.BeforeContact)
        {
            StepAcross(!batsmanCanMoveLeftRight || forward == backward ? 0 : forward ? -speed : speed);
        }
    }

    /// <summary>What he walks before his stroke, the stroke need not carry him.</summary>
    private void ApproachTheBall()
    {
        var leaves = MachineBats && !aiBatsmanGoAndAttemptTheShot;
        if (batsmanMadeShot || Clock.Now < ballReleasedTime + SeesTheLine || leaves || !StrokeMotion.SwingsAtTheBall(shotPlayed))
        {
            return;
        }
        var missing = WayToTheLine();
        var way = MathF.Sign(missing) * Math.Max(0, Math.Abs(missing) - ArmsAdd);
        way = Math.Clamp(approached + way, -LongestApproach, LongestApproach) - approached;
        var before = StrikerAcross;
        // One step of each foot at most, which the feet find by themselves: nobody shuffles with the ball on its way.
        StrikerAcross = WithinGuard(before + Math.Clamp(way, -QuickStep * Clock.Delta, QuickStep * Clock.Delta));
        approached += StrikerAcross - before;
    }

    /// <summary>Metres to the leg side to where he would meet the ball at ease.</summary>
    private float WayToTheLine()
    {
        if (!batsmanTriggeredShot)
        {
            return Mirror(ballSpotAtCreaseLine.Position.X) + (FaceTheBall().Lifting ? ReachToShortBall : UsualReach) - StrikerAcross;
        }
        var stroke = ShotVariables.optimalShotTable[shotPlayed];
        return Mirror(delivery!.PlaceAfter(stroke.Length).X - strikerScript.ContactOf(stroke.Clip).X);
    }

    /// <param name="speed">Metres a second to his leg side; 0 lets him stand.</param>
    private void StepAcross(float speed)
    {
        var place = WithinGuard(StrikerAcross + speed * Clock.Delta);
        if (speed == 0 || place == StrikerAcross)
        {
            StandStill();
            return;
        }
        batsmanOnLeftRightMovement = true;
        var clip = speed < 0 ? "Forward" : "Backward";
        if (strikerScript.currentAnimPlaying != clip)
        {
            strikerScript.crossFadeAnimation(clip);
            strikerScript.setAnimationSpeed(Math.Abs(speed) * StepsPerMetre);
        }
        StrikerAcross = place;
    }

    private float WithinGuard(float across) => Math.Clamp(across, RHBatsmanForwardLimit.Position.X, RHBatsmanBackwardLimit.Position.X);

    private void StandStill()
    {
        if (!batsmanOnLeftRightMovement)
        {
            return;
        }
        batsmanOnLeftRightMovement = false;
        if (userBowlerCanMoveBowlingSpot)
        {
            SetStrikerTappingIdle();
        }
        else
        {
            SetStrikerFocusTapping();
        }
    }
}
