namespace Game;

/// <summary>
/// The ball in play, and the only one who moves it. Release, bat, pads, stumps and throws each decide its way first and
/// then launch it once.
/// </summary>
public sealed class LiveBall(SceneObject body)
{
    /// <summary>A ball so fast would land visibly before the spot or behind it if it flew its last step in full.</summary>
    private const float LandsExactly = 10;

    /// <summary>Metres a second: one that has landed and is slower may not get as far as the man who waits for it.</summary>
    public const float DyingSpeed = 5;

    private Vector3 wayToHand;

    /// <summary>One of <see cref="BallStatus"/>.</summary>
    public string Status { get; private set; } = BallStatus.None;

    public BallFlight Flight { get; private set; }

    /// <summary>Landings since it was bowled or hit.</summary>
    public int Bounces { get; private set; }

    /// <summary>The hand that carries it.</summary>
    public SceneObject? Hand { get; private set; }

    /// <summary>It stays where it is, or where the hand takes it.</summary>
    public bool IsHeld { get; private set; }

    public Vector3 Place => body.Position;

    public bool Lands => Flight.Phase >= BallArc.Landing;

    public bool IsMoving => Flight.Speed > 0 && !IsHeld;

    public bool IsDying => Bounces > 0 && Flight.Speed < DyingSpeed;

    /// <summary>Until it is at a place in its way, if it stays as fast as it is.</summary>
    public float SecondsTo(Vector3 place) => GroundPlan.Distance(Place, place) / Math.Max(Flight.Speed, .1f);

    public bool HasPassed(Vector3 place) => Vector3.Dot(GroundPlan.Direction(Flight.Angle), place - Place) <= 0;

    /// <summary>Sends it on its way, out of whatever hand has it.</summary>
    /// <param name="status">What it is from now on; without one it stays what it was.</param>
    /// <param name="from">Without a place it goes on from where it is.</param>
    /// <param name="bounces">How often it has landed; without a number that goes on.</param>
    public void Launch(BallFlight flight, string? status = null, Vector3? from = null, int? bounces = null)
    {
        LetGo();
        (Flight, Status, Bounces, body.Position) = (flight, status ?? Status, bounces ?? Bounces, from ?? Place);
    }

    /// <summary>It moves with a hand from now on.</summary>
    public void Hold(SceneObject hand) => (Hand, wayToHand, IsHeld) = (hand, Place - hand.Position, true);

    /// <summary>It stays where it is, in nobody's hand.</summary>
    public void Hold() => IsHeld = true;

    public void LetGo() => (Hand, IsHeld) = (null, false);

    /// <summary>One step of its way over the ground and of its arc.</summary>
    public void Step()
    {
        var turned = Flight.PhaseRate * Clock.Delta;
        var way = GroundPlan.Direction(Flight.Angle) * Flight.Speed * Clock.Delta;
        if (Status != BallStatus.OnPads && Flight.Speed > LandsExactly)
        {
            way *= BallArc.ShareBeforeLanding(Flight.Phase, turned);
        }
        Flight = Flight with { Phase = Math.Min(Flight.Phase + turned, BallArc.Landing) };
        body.Position = (Place + way) with { Y = BallArc.Height(Flight.Height, Flight.Phase) };
    }

    /// <summary>The hand that has it moves: the ball slides into the palm.</summary>
    public void FollowHand()
    {
        if (Hand is not null)
        {
            wayToHand *= .7f;
            body.Position = Hand.Position + wayToHand;
        }
    }

    /// <summary>It has landed and rises again.</summary>
    public void Bounce(BallFlight next) => (Flight, Bounces) = (next with { Phase = BallArc.Leaving }, Bounces + 1);

    /// <summary>A rolling ball jumps off the rope.</summary>
    public void Hop(BallFlight next) => (Flight, Bounces) = (next with { Phase = BallArc.Leaving }, 2);

    /// <summary>Air, grass or boards change its way while it moves.</summary>
    public void Bend(BallFlight flight) => Flight = flight;

    public void Swing(float aside) => body.Position += new Vector3(aside, 0, 0);

    /// <summary>It has touched the ground, whatever it looked like: nobody can be caught off it.</summary>
    public void CannotBeCaught() => Bounces = Math.Max(Bounces, 1);

    /// <summary>In the bowler's hand before a delivery.</summary>
    public void Reset(SceneObject hand)
    {
        (Status, Bounces, body.Position) = ("", 0, hand.Position);
        Hold(hand);
    }
}
