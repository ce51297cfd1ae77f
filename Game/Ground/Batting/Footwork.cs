namespace Game;

/// <summary>The striker's steps across his crease: as he is told before the ball, and towards its line once he sees it.</summary>
public sealed class Footwork(FieldOfPlay play, Batting batting, Calls calls)
{
    /// <summary>At this pace his clip steps a metre a second.</summary>
    private const float StepsPerMetre = 1.5f;

    /// <summary>Metres a second that a player moves his striker.</summary>
    public const float batsmanStep = 1;

    /// <summary>Seconds until he sees where the ball will pass.</summary>
    public const float SeesTheLine = .1f;

    /// <summary>Metres a second, and metres at most, towards the line of the ball.</summary>
    private const float ApproachSpeed = 1.3f;
    private const float LongestApproach = .35f;

    /// <summary>Metres beside him at which he meets a ball at ease, and by how much his arms reach farther.</summary>
    private const float ReachToFullBall = .45f;
    private const float ReachToShortBall = .75f;
    private const float ReachOfArms = .2f;

    public bool batsmanCanMoveLeftRight { get; private set; }

    private readonly SceneObject
        RHBatsmanBackwardLimit = FieldOfPlay.At("RHBatsmanBackwardLimit"),
        RHBatsmanForwardLimit = FieldOfPlay.At("RHBatsmanForwardLimit");

    private bool batsmanOnLeftRightMovement;

    /// <summary>Metres to the leg side that he has gone since the ball was bowled.</summary>
    private float approached;

    /// <summary>The bowler runs in: the striker may step across until the ball's way is decided.</summary>
    public void EnableMovement(bool enable)
    {
        batsmanCanMoveLeftRight = enable;
        if (enable && play.UserBats)
        {
            calls.EnableShot(true);
        }
    }

    /// <param name="speed">Metres a second to his leg side; 0 lets him stand.</param>
    public void MoveStriker(float speed)
    {
        if (play.action != GroundAction.BeforeContact)
        {
            StepAcross(batsmanCanMoveLeftRight ? speed : 0);
        }
    }

    /// <summary>What he walks before his stroke, the stroke need not carry him.</summary>
    public void ApproachTheBall()
    {
        var leaves = play.MachineBats && !batting.aiBatsmanGoAndAttemptTheShot;
        if (batting.batsmanMadeShot || Clock.Now < play.ballReleasedTime + SeesTheLine || leaves
            || !StrokeMotion.SwingsAtTheBall(batting.shotPlayed))
        {
            return;
        }
        var missing = WayToTheLine();
        var way = MathF.Sign(missing) * Math.Max(0, Math.Abs(missing) - ReachOfArms);
        way = Math.Clamp(approached + way, -LongestApproach, LongestApproach) - approached;
        var before = play.StrikerAcross;
        // One step of each foot at most, which the feet find by themselves: nobody shuffles with the ball on its way.
        PutAcross(WithinGuard(before + Math.Clamp(way, -ApproachSpeed * Clock.Delta, ApproachSpeed * Clock.Delta)));
        approached += play.StrikerAcross - before;
    }

    /// <summary>Metres to the leg side to where he would meet the ball at ease.</summary>
    private float WayToTheLine()
    {
        if (!batting.batsmanTriggeredShot)
        {
            return play.ToLeg(play.ballSpotAtCreaseLine.Position.X) + (batting.FacedBall.Lifting ? ReachToShortBall : ReachToFullBall) - play.StrikerAcross;
        }
        var stroke = ShotVariables.optimalShotTable[batting.shotPlayed];
        return play.ToLeg(play.delivery!.PlaceAfter(stroke.Length).X - play.strikerScript.ContactOf(stroke.Clip).X);
    }

    private void StepAcross(float speed)
    {
        var place = WithinGuard(play.StrikerAcross + speed * Clock.Delta);
        if (speed == 0 || place == play.StrikerAcross)
        {
            StandStill();
            return;
        }
        batsmanOnLeftRightMovement = true;
        var clip = speed < 0 ? "Forward" : "Backward";
        if (play.strikerScript.currentAnimPlaying != clip)
        {
            play.strikerScript.crossFadeAnimation(clip);
            play.strikerScript.setAnimationSpeed(Math.Abs(speed) * StepsPerMetre);
        }
        PutAcross(place);
    }

    private void PutAcross(float place) => play.batsmanTransform.Position = play.batsmanTransform.Position with { X = play.ToLeg(place) };

    private float WithinGuard(float across) => Math.Clamp(across, RHBatsmanForwardLimit.Position.X, RHBatsmanBackwardLimit.Position.X);

    private void StandStill()
    {
        if (!batsmanOnLeftRightMovement || batting.batsmanMadeShot)
        {
            return;
        }
        batsmanOnLeftRightMovement = false;
        if (play.userBowlerCanMoveBowlingSpot)
        {
            batting.SetStrikerTappingIdle();
        }
        else
        {
            batting.SetStrikerFocusTapping();
        }
    }

    public void ResetFootwork()
    {
        batsmanCanMoveLeftRight = batsmanOnLeftRightMovement = false;
        approached = 0;
    }
}
