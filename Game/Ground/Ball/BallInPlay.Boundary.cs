namespace Game;

/// <summary>The rope, and the boards behind it.</summary>
public sealed partial class BallInPlay
{
    /// <summary>Metres from the middle, and above the ground.</summary>
    private const float BoardsRadius = 70.2f;
    private const float BoardsHeight = 1.4f;

    public bool ballOverTheFence { get; private set; }

    /// <summary>It was hit over the rope and comes down behind it. As many runs may come of a throw.</summary>
    public bool IsSix => play.ballOnboundaryLine && canBe4or6 == 6;

    /// <summary>It has crossed the rope.</summary>
    public event Action? IsOver;

    /// <param name="isCaught">Somebody holds it there, or will.</param>
    public void ScanForBoundaryOrSix(bool isCaught)
    {
        ball2GroundMidDistance = GroundPlan.Distance(play.ballTransform.Position, groundCenterPointTransform.Position);
        if (ball2GroundMidDistance > FieldOfPlay.groundRadius && !play.ballOnboundaryLine && play.ballStatus != BallStatus.Bowled && !isCaught)
        {
            CrossTheRope();
        }
        if (ball2GroundMidDistance > BoardsRadius && !ballBoundaryReflection && !ballOverTheFence)
        {
            if (play.ballTransform.Position.Y > BoardsHeight)
            {
                ballOverTheFence = true;
            }
            else
            {
                BallRebouncesFromBoundary();
            }
        }
        // A six is caught, or hits a seat.
        if (ballOverTheFence && dressing.IsAmongSpectators(play.ballTransform.Position))
        {
            play.Ball.Hold();
        }
    }

    private void CrossTheRope()
    {
        play.ballOnboundaryLine = true;
        ballBoundaryReflection = false;
        CheckForRopeLineBallPhysics();
        canBe4or6 = play.ballHitTheBall && !play.isDirectHitMissed ? canBe4or6 : 4;
        IsOver?.Invoke();
    }

    /// <summary>A ball that rolls over the rope hops off it.</summary>
    private void CheckForRopeLineBallPhysics()
    {
        if (play.ballNoOfBounce <= RollsAfter || play.ballTransform.Position.Y >= .1f)
        {
            return;
        }
        var (height, length) = FieldBounce.OffTheRope(play.horizontalSpeed);
        var speed = play.horizontalSpeed * .4f;
        play.Ball.Hop(play.Ball.Flight with { Speed = speed, Height = height, PhaseRate = 180 * speed / length });
    }

    private void BallRebouncesFromBoundary()
    {
        play.Ball.Bend(play.Ball.Flight with
        {
            Angle = (play.ballAngle + 180 + Dice.Below(-20, 20)) % 360,
            Speed = play.action == GroundAction.BeforeContact ? 0 : play.horizontalSpeed * .2f,
            PhaseRate = play.ballProjectileAnglePerSecond * 1.5f,
        });
        GroundCues.Sound?.PlayNoise(FieldNoise.Boards);
        canApplyFriction = ballBoundaryReflection = true;
    }
}
