namespace Game;

/// <summary>
/// One of the side that has taken a wicket: he runs to the man who took it, or away for joy if that is himself, and goes
/// on celebrating there.
/// </summary>
/// <param name="number">No two men do the same at the same moment.</param>
public sealed class Celebrant(SceneObject body, Bystander seen, IWanderer driver, int number)
{
    /// <summary>How the states begin in which he runs.</summary>
    public const string Runs = "RunForJoy";

    /// <summary>Metres a second, and seconds between the first man who sets off and the last.</summary>
    private const float Pace = 7.2f, Surprise = .2f;

    /// <summary>Metres from his place at which he is there, and from which on he runs after it again.</summary>
    private const float There = .6f, Gone = 2.5f;

    /// <summary>The motions of these states.</summary>
    internal static readonly string[] Ways = ["celebrate_sprint", "celebrate_sprint_fist", "celebrate_sprint_wide"];

    private string[] joys = [];
    private float next;
    private int done;
    private bool isRunning, isThere;

    public SceneObject Body => body;

    public Vector3 Place => seen.Place;

    public bool IsOn => seen.IsCelebrating;

    /// <summary>Where he celebrates, seen from the middle.</summary>
    public Vector3 Beside { get; private set; }

    /// <param name="delay">Seconds that he still needs for something else.</param>
    /// <param name="does">What he does once he is there, in turn.</param>
    public void Begin(Vector3 beside, float delay, params string[] does)
    {
        (Beside, joys, seen.IsCelebrating) = (beside, does, true);
        (next, done, isRunning, isThere) = (Clock.Now + delay + number * 7 % 10 * Surprise / 10, 0, false, false);
    }

    /// <summary>He is first seen here, on the run.</summary>
    public void ComeFrom(Vector3 place, Vector3 middle)
    {
        seen.ComeFrom(place, middle, Pace);
        Run();
    }

    /// <param name="goal">Where he wants to be.</param>
    /// <param name="round">Where he has to head for, so that he runs through nobody.</param>
    /// <param name="middle">Whom he celebrates with.</param>
    public void Step(Vector3 goal, Func<Vector3, Vector3> round, Vector3 middle)
    {
        if (!isRunning && Clock.Now < next)
        {
            seen.Stay();
            return;
        }
        isThere = GroundPlan.Distance(Place, goal) < (isThere ? Gone : There);
        if (!isThere)
        {
            Run();
            seen.Go(round(goal), Pace - number * .12f, middle);
            return;
        }
        isRunning = false;
        seen.Go(Place, 0, middle);
        if (Clock.Now >= next)
        {
            next = Clock.Now + driver.Rejoice(joys[done++ % joys.Length]);
        }
    }

    private void Run()
    {
        if (!isRunning)
        {
            (isRunning, next) = (true, 0);
            driver.Rejoice($"{Runs}{number % Ways.Length}");
        }
    }
}
