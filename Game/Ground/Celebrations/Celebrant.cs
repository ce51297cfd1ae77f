namespace Game;

/// <summary>
/// One of the side that has taken a wicket: he runs to the man who took it, or away for joy if that is himself, and goes
/// on celebrating there.
/// </summary>
/// <param name="number">No two men do the same at the same moment.</param>
public sealed class Celebrant(SceneObject body, Bystander seen, IWanderer driver, int number)
{
    /// <summary>Metres a second.</summary>
    private const float RunningPace = 7.2f;

    /// <summary>Between the first man who sets off and the last.</summary>
    private const float SecondsOfSurprise = .2f;

    // Metres from his place, among others.
    private const float NearEnough = .6f; // he is there
    private const float TooFar = 2.5f; // he runs after it again
    private const float ArmsDown = 3.2f; // he takes his arms down

    // Metres to the next man.
    private const float Close = 1.1f; // with somebody so near he keeps his fists down
    private const float Shoulders = .75f;

    private string[] joys = [];
    private bool hasBegun, isCrowded, isSettled, isHolding, hasArmsDown;
    private float next;
    private int done;
    private bool isRunning, isThere, isPosed;

    public SceneObject Body => body;

    public Vector3 Place => seen.Place;

    public bool IsOn => seen.IsCelebrating;

    /// <summary>Where he celebrates, seen from the middle.</summary>
    public Vector3 Beside { get; private set; }

    /// <param name="delay">Seconds that he still needs for something else.</param>
    /// <param name="does">What he does once he is there, in turn; the last of it with others close to him.</param>
    public void Begin(Vector3 beside, float delay, params string[] does)
    {
        (Beside, joys, seen.IsCelebrating) = (beside, does, true);
        (next, done, isRunning, isThere) = (Clock.Now + delay + number * 7 % 10 * SecondsOfSurprise / 10, 0, false, false);
        hasBegun = isCrowded = isSettled = isHolding = isPosed = false;
    }

    /// <summary>He has to be elsewhere, and celebrates there.</summary>
    public void GoTo(Vector3 beside) => (Beside, isThere, isCrowded, isSettled, isHolding) = (beside, false, false, false, false);

    /// <summary>He is first seen here, and does nothing else any more.</summary>
    public Motion StandAt(Vector3 place, float yaw, string joy, float haste)
    {
        var motion = body.Get<Motion>()!;
        isPosed = true;
        seen.StandAt(place, yaw);
        driver.Rejoice(joy);
        (motion.Travels, motion.Speed) = (true, haste);
        motion.Play(joy);
        (motion.Player as FigurePlayer)?.StandAnew();
        return motion;
    }

    public void ChangePlaces(Celebrant other) => (Beside, other.Beside) = (other.Beside, Beside);

    /// <summary>He is first seen here, on the run.</summary>
    public void ComeFrom(Vector3 place, Vector3 middle)
    {
        // Where he had only just settled he would be seen once more.
        seen.StandAt(place, default);
        seen.ComeFrom(place, middle, Math.Min(RunningPace, Bystander.PaceToStopIn(GroundPlan.Distance(place, middle + Beside))));
        Run(comesUp: false);
    }

    /// <param name="goal">Where he wants to be.</param>
    /// <param name="round">Where he has to head for, so that he runs through nobody.</param>
    /// <param name="hero">Whom he celebrates with; perhaps himself.</param>
    /// <param name="middle">What he looks at once he is there.</param>
    /// <param name="nearest">Who is nearest to him.</param>
    public void Step(Vector3 goal, Func<Vector3, Vector3> round, SceneObject hero, Vector3 middle, Vector3 nearest)
    {
        if (isPosed)
        {
            return;
        }
        if (!hasBegun && Clock.Now < next)
        {
            seen.Stay();
            return;
        }
        hasBegun = true;
        isThere = GroundPlan.Distance(Place, goal) < (isThere ? TooFar : NearEnough);
        if (!isThere)
        {
            Run(comesUp: body != hero && GroundPlan.Distance(Place, goal) < ArmsDown);
            seen.Go(round(goal), RunningPace - number * .12f, middle);
            seen.MakeWay(nearest, Shoulders);
            return;
        }
        isRunning = false;
        if (!isSettled && !seen.Go(Place, 0, middle))
        {
            isSettled = true;
            seen.Settle();
        }
        var isJoined = !isCrowded && GroundPlan.Distance(Place, nearest) < Close;
        isCrowded |= isJoined;
        if (isJoined || Clock.Now >= next)
        {
            next = Clock.Now + driver.Rejoice(isCrowded ? joys[^1] : joys[done++ % joys.Length]);
        }
        if (isSettled && isCrowded && body != hero && !isHolding)
        {
            isHolding = true;
            Embrace.Begin([body.Get<Motion>()!], [hero.Get<Motion>()!]);
        }
    }

    private void Run(bool comesUp)
    {
        if (!isRunning || comesUp && !hasArmsDown)
        {
            (isRunning, hasArmsDown, next) = (true, comesUp, 0);
            driver.Rejoice(JoyStates.Choose(comesUp, number));
        }
    }
}
