namespace Game;

/// <summary>The striker steps across the crease: as he is told before the ball, and towards its line once he sees it.</summary>
public sealed partial class Running
{
    /// <summary>At this pace his clip steps a metre a second.</summary>
    private const float StepsPerMetre = 1.5f;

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
    public float approached { get; private set; }

    /// <summary>How far the striker stands to his leg side.</summary>
    public float StrikerAcross
    {
        get => play.ToLeg(play.batsmanTransform.Position.X);
        private set => play.batsmanTransform.Position = play.batsmanTransform.Position with { X = play.ToLeg(value) };
    }

    /// <summary>The bowler runs in: the striker may step across until the ball's way is decided.</summary>
    public void EnableMovement(bool enable)
    {
        batsmanCanMoveLeftRight = enable;
        if (enable && play.UserBats)
        {
            play.GameModelScript.BattingControlsScript.EnableShot(true);
        }
    }

    public void MoveStriker(bool forward, bool backward, float speed)
    {
        if (play.action != GroundAction.BeforeContact)
        {
            StepAcross(!batsmanCanMoveLeftRight || forward == backward ? 0 : forward ? -speed : speed);
        }
    }

    /// <summary>What he walks before his stroke, the stroke need not carry him.</summary>
    public void ApproachTheBall()
    {
        var leaves = play.MachineBats && !play.ComputerBatting.aiBatsmanGoAndAttemptTheShot;
        if (play.Batting.batsmanMadeShot || Clock.Now < play.ballReleasedTime + SeesTheLine || leaves
            || !StrokeMotion.SwingsAtTheBall(play.Batting.shotPlayed))
        {
            return;
        }
        var missing = WayToTheLine();
        var way = MathF.Sign(missing) * Math.Max(0, Math.Abs(missing) - ReachOfArms);
        way = Math.Clamp(approached + way, -LongestApproach, LongestApproach) - approached;
        var before = StrikerAcross;
        // One step of each foot at most, which the feet find by themselves: nobody shuffles with the ball on its way.
        StrikerAcross = WithinGuard(before + Math.Clamp(way, -ApproachSpeed * Clock.Delta, ApproachSpeed * Clock.Delta));
        approached += StrikerAcross - before;
    }

    /// <summary>Metres to the leg side to where he would meet the ball at ease.</summary>
    private float WayToTheLine()
    {
        if (!play.Batting.batsmanTriggeredShot)
        {
            return play.ToLeg(play.ballSpotAtCreaseLine.Position.X) + (play.Batting.FaceTheBall().Lifting ? ReachToShortBall : ReachToFullBall) - StrikerAcross;
        }
        var stroke = ShotVariables.optimalShotTable[play.Batting.shotPlayed];
        return play.ToLeg(play.delivery!.PlaceAfter(stroke.Length).X - play.strikerScript.ContactOf(stroke.Clip).X);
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
        if (play.strikerScript.currentAnimPlaying != clip)
        {
            play.strikerScript.crossFadeAnimation(clip);
            play.strikerScript.setAnimationSpeed(Math.Abs(speed) * StepsPerMetre);
        }
        StrikerAcross = place;
    }

    private float WithinGuard(float across) => Math.Clamp(across, RHBatsmanForwardLimit.Position.X, RHBatsmanBackwardLimit.Position.X);

    private void StandStill()
    {
        if (!batsmanOnLeftRightMovement || play.Batting.batsmanMadeShot)
        {
            return;
        }
        batsmanOnLeftRightMovement = false;
        if (play.Bowling.userBowlerCanMoveBowlingSpot)
        {
            play.Batting.SetStrikerTappingIdle();
        }
        else
        {
            play.Batting.SetStrikerFocusTapping();
        }
    }
}
