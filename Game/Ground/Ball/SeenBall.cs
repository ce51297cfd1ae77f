namespace Game;

/// <summary>
/// Where the ball is seen. Play turns it as soon as bat, pads or stumps are within its reach; to the eye it turns where it
/// touches them, and from there on a straight way leads it to where play has it.
/// </summary>
/// <param name="seen">Under the ball, with everything that shows it.</param>
/// <param name="bat">The middle of the blade.</param>
/// <param name="toe">Its end.</param>
public sealed class SeenBall(LiveBall ball, SceneObject seen, SceneObject bat, SceneObject toe)
{
    // Metres.
    private const float FarthestFromBat = .6f; // a ball that went off it farther away is not drawn over to it
    private const float DistanceOnFace = BallLook.Radius + .013f; // from the middle of the blade to that of a ball on its face
    private const float DistanceAtEdge = BallLook.Radius + .054f; // the same at its edge
    private const float BesideMiddle = .05f; // a ball on the face may lie so far from its middle

    // From then on it is seen where play has it.
    private const float MetresUntilRight = 8;
    private const float SecondsUntilRight = .8f;

    private Vector3 last, way, push, met, aside;
    private float since = SecondsUntilRight;
    private readonly BallInHands hands = new();
    private bool isDue;

    /// <summary>Where it flies on from, to where, in how many steps, and how many of them have passed.</summary>
    private (Vector3 From, Vector3 To, int Steps, int Passed) flight;

    public Vector3 Place => seen.Position;

    /// <summary>Where it would be seen if no hands drew it in.</summary>
    public Vector3 Free => last;

    /// <summary>It lies in the hands of the man who has taken it.</summary>
    public bool IsInHand => hands.IsIn;

    /// <summary>It is still seen to come to what it has met.</summary>
    public bool FliesOn => flight.Passed < flight.Steps;

    /// <summary>Now it is seen at the bat.</summary>
    public bool IsHit { get; private set; }

    /// <summary>Now it is seen to turn, at whatever it meets.</summary>
    public bool Turns { get; private set; }

    /// <summary>To be told before play turns it.</summary>
    /// <param name="meeting">Where the bat comes to it.</param>
    /// <param name="next">How it goes on.</param>
    /// <returns>In how many steps it is seen there.</returns>
    public int Hit(Vector3 meeting, BallFlight next)
    {
        _ = FlyOn(Math.Max(Vector3.Dot(meeting - ball.Place, GroundPlan.Direction(ball.Flight.Angle)), 0));
        (way, isDue) = (Vector3.Normalize(flight.To - flight.From), true);
        // Even a ball that goes on as it came has been touched somewhere.
        push = Vector3.Normalize(GroundPlan.Direction(next.Angle) - way * 1.01f);
        return flight.Steps;
    }

    /// <summary>What it will touch lies so many metres ahead of it. To be told before play turns it.</summary>
    /// <returns>Seconds until it is seen there.</returns>
    public float FlyOn(float metres)
    {
        var (comes, seconds) = (ball.Flight, metres / ball.Flight.Speed);
        var phase = Math.Min(comes.Phase + comes.PhaseRate * seconds, BallArc.Landing);
        var to = (ball.Place + GroundPlan.Direction(comes.Angle) * metres) with { Y = BallArc.Height(comes.Height, phase) };
        var steps = StepsTo(metres, comes.Speed);
        flight = (last, to, steps, 0);
        return (steps - 1) * Clock.Delta;
    }

    /// <summary>In how many steps a ball is seen at what it meets so many metres ahead, with the one in which play turns it.</summary>
    public static int StepsTo(float metres, float speed) => (int)MathF.Round(metres / speed / Clock.Delta) + 1;

    /// <summary>Where it will be seen in the next steps, from now on, if nothing else turns it.</summary>
    public IEnumerable<Vector3> Ahead(int steps)
    {
        var way = GroundPlan.Direction(ball.Flight.Angle) * ball.Flight.Speed * Clock.Delta;
        var left = flight.Steps - flight.Passed;
        return Enumerable.Range(0, steps + 1).Select(step =>
            step < left ? Vector3.Lerp(last, flight.To, (float)step / left) : (left > 0 ? flight.To : last) + way * (step - left));
    }

    /// <summary>A new ball begins, or the man who has it is put elsewhere: the ball is in his hand at once.</summary>
    public void Forget() => hands.Forget();

    /// <param name="palm">Where it comes to lie in the hands of who takes it next.</param>
    /// <param name="isHeld">Play has it there already.</param>
    public void Step(Vector3? palm, bool isHeld)
    {
        var comes = FliesOn;
        if (comes)
        {
            Come();
        }
        else
        {
            Go();
        }
        Turns = comes && !FliesOn;
        (IsHit, isDue) = (Turns && isDue, isDue && !Turns);
        seen.Position = hands.Step(last, palm, isHeld);
    }

    private void Come()
    {
        flight.Passed++;
        if (isDue && !FliesOn)
        {
            var beside = AtTheBlade() - flight.To;
            flight.To += beside * (FarthestFromBat / Math.Max(beside.Length(), FarthestFromBat));
        }
        last = Vector3.Lerp(flight.From, flight.To, (float)flight.Passed / flight.Steps);
        // Where play has it before its first step on the new way.
        met = ball.Place with { Y = BallArc.Height(ball.Flight.Height, ball.Flight.Phase) };
        (aside, since) = (last - met, 0);
    }

    private void Go()
    {
        since += Clock.Delta;
        var left = 1 - Math.Max(Vector3.Distance(met, ball.Place) / MetresUntilRight, since / SecondsUntilRight);
        last = ball.Place + aside * Math.Max(left, 0);
        last.Y = Math.Max(last.Y, BallArc.BallRadius);
    }

    /// <summary>The ball keeps to the line on which it comes, as far as the blade reaches. One that only grazes the edge passes beside it.</summary>
    private Vector3 AtTheBlade()
    {
        var (middle, half) = (bat.Position, toe.Position - bat.Position);
        // The line itself runs along a blade that sweeps, and is as near to its shoulder as to its toe.
        var part = Vector3.Dot(flight.To - middle, half) / half.LengthSquared();
        var blade = middle + half * Math.Clamp(part, -1, 1);
        var line = last + way * Vector3.Dot(blade - last, way) - blade;
        var full = Math.Abs(Vector3.Dot(push, way));
        return blade + line * (Math.Min(BesideMiddle / line.Length(), 1) * full) + push * float.Lerp(DistanceAtEdge, DistanceOnFace, full);
    }
}
