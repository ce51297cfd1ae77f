namespace Game;

/// <summary>The ball on its way to the batsman.</summary>
public sealed partial class BallInPlay
{
    /// <summary>Metres past the middle of the pitch: nobody meets the ball earlier.</summary>
    public const float FirstContactZ = 2.5f;

    /// <summary>Degrees by which the ball turns over in each metre.</summary>
    private const float DegreesInAMetre = 80;

    // Degrees between its way and its seam.
    private const float SeamOfSpin = 45;
    private const float SeamOfPace = 7;

    /// <summary>Degrees by which it has turned over.</summary>
    private float rolled;

    private readonly SceneObject
        ballRayCastReferenceGOTransform = FieldOfPlay.At("BallRayCastReference"),
        hideBowlingInterfaceSpot = FieldOfPlay.At("HideBowlingInterface");

    /// <summary>The pitch of this innings: 1 gives back the most height.</summary>
    public float pitchFactor { get; private set; } = 1;

    /// <summary>Metres beside the middle stump at which it pitched: swing takes it up to 2 cm past its spot.</summary>
    public float pitchedX;

    private float swingPhase;
    private bool hideBowlingInterface;

    /// <summary>As it was let go.</summary>
    private DeliveryFlight? delivery;
    private BallTurn turn;
    private float bounceKept;

    /// <summary>It comes off the pitch.</summary>
    public event Action? HasPitched;

    public void OnBowled(DeliveryFlight delivery, BallTurn turn, float bounceKept) => (this.delivery, this.turn, this.bounceKept) = (delivery, turn, bounceKept);

    public void BowlingBallMovement()
    {
        BallMovement();
        BallSwingMovement();
        if (!hideBowlingInterface && play.ballTransform.Position.Z > hideBowlingInterfaceSpot.Position.Z)
        {
            hideBowlingInterface = true;
            play.GameModelScript.ShowBowlingInterface(false);
        }
    }

    /// <summary>One step of any ball that moves.</summary>
    private void BallMovement()
    {
        play.Ball.Step();
        ballRayCastReferenceGOTransform.Position = play.ballTransform.Position;
        ballRayCastReferenceGOTransform.Angles = new Vector3(0, 90 - play.ballAngle, 0);
        RollTheBall();
    }

    /// <summary>Up to the spot the ball bulges to one side and comes back.</summary>
    private void BallSwingMovement()
    {
        if (play.ballNoOfBounce > 0 || turn.Swing == 0 || delivery is null)
        {
            return;
        }
        play.Ball.Swing(-MathF.Cos(swingPhase * FieldOfPlay.DEG2RAD) * turn.Swing * Clock.Delta);
        swingPhase += 2 * delivery.Rate * Clock.Delta;
    }

    public void BounceOffThePitch()
    {
        if (!play.Ball.Lands)
        {
            return;
        }
        var (isFirst, before) = (play.ballNoOfBounce == 0, play.ballAngle);
        play.Ball.Bounce(OffThePitch(isFirst));
        if (isFirst)
        {
            GroundCues.Sound?.PlayNoise(FieldNoise.Pitch);
            play.Tape.NotePitch();
            (play.Trace.BAngle1, play.Trace.BAngle2, play.Trace.BHeight, play.Trace.BPitch) = (before, play.ballAngle, play.ballProjectileHeight, play.ballTransform.Position with { Y = .1f });
            // One that drops off the pads has already been judged.
            if (play.ballStatus == BallStatus.Bowling)
            {
                pitchedX = play.ballTransform.Position.X;
            }
            HasPitched?.Invoke();
        }
    }

    private BallFlight OffThePitch(bool isFirst)
    {
        var (spin, quicker, bounce, kept) = isFirst
            ? (turn.Spin, delivery!.RateChange, bounceKept, delivery.HeightKept)
            : (0, 1.3f, PitchBounce.Later, 1);
        var next = play.Ball.Flight;
        next = next with { Angle = next.Angle + spin, PhaseRate = next.PhaseRate * quicker, Height = next.Height * bounce * kept };
        return play.ballStatus is BallStatus.OnPads or BallStatus.Bowled
            ? next with { PhaseRate = next.PhaseRate * 2, Height = next.Height * .3f, Speed = next.Speed * .98f }
            : next;
    }

    /// <summary>It turns over the way it goes. On its way to the pitch its seam points to where it will turn there.</summary>
    private void RollTheBall()
    {
        rolled = (rolled + play.horizontalSpeed * DegreesInAMetre * Clock.Delta) % 360;
        // A ball that is hit before it pitches keeps its turn.
        var breaks = play.ballStatus == BallStatus.Bowling && play.ballNoOfBounce == 0 ? Math.Sign(turn.Spin) : 0;
        var seam = -breaks * (play.IsSpinner ? SeamOfSpin : SeamOfPace);
        play.ballSkin.LocalAngles = new Vector3(rolled, 90 - play.ballAngle + seam, 0);
    }
}
