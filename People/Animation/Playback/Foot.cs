using System.Numerics;

namespace People.Animation;

/// <summary>A foot that stays where it has come down, until its clip lifts it or it is too far behind.</summary>
internal abstract class Foot
{
    /// <summary>A toe joint that the clip holds higher is in the air.</summary>
    protected const float ToeJointOfStandingFoot = .034f;

    /// <summary>Who is that far away has been put somewhere else.</summary>
    protected const float Elsewhere = .8f;

    protected const float SecondsOfStep = .22f, HighestStep = .06f;

    /// <summary>A foot that hurries after its clip is lifted by this share of its way, and at most so fast, in metres a second.</summary>
    protected const float LiftForWay = .4f, QuickestLift = 1.6f;

    /// <summary>A foot that the clip holds so low, and moves slower than this in metres a second, stands on its toes.</summary>
    private const float ToeJointOnTiptoe = .05f, Still = .5f;

    /// <summary>Metres from a foot's place in the clip at which it steps at once, and at which it does so when there is time.</summary>
    private const float Farthest = .2f, Untidy = .05f;

    /// <summary>How far it may get behind while the other one is still on its way: nobody hops along.</summary>
    private const float WithoutTheOther = .36f;

    private const float Patience = .35f;

    /// <summary>Who walks steps ahead of himself: by so many seconds of his way, and so many metres at most.</summary>
    protected const float SecondsAhead = .11f;

    private const float MostAhead = .17f;

    private static readonly Vector3 nowhere = new(1e6f);

    private Vector3 posed;
    private float waited;
    private float stepped = SecondsOfStep;

    /// <summary>How far it is from where the clip has it, in the figure's own space.</summary>
    public Vector3 Way { get; private set; }

    public bool IsStepping => stepped < SecondsOfStep;

    /// <summary>Its place on the ground when it was last seen.</summary>
    protected Vector3 Stands { get; private set; } = nowhere;

    /// <summary>Where the clip has it on the ground, and how fast the figure carries it along there.</summary>
    protected Vector3 Target { get; private set; }

    protected Vector3 Pace { get; private set; }

    /// <summary>From there to where it was last seen.</summary>
    protected Vector3 Behind { get; private set; }

    public void Forget() => Stands = nowhere;

    /// <param name="place">Where the clip has it, in the figure's own space.</param>
    /// <param name="isAside">He is seen beside his place in play.</param>
    public void Move(Vector3 place, in Matrix4x4 ground, in Matrix4x4 fromGround, float seconds, bool isAside, bool isOtherStepping)
    {
        var target = Vector3.Transform(place, ground);
        var carried = (target - Target) with { Y = 0 };
        (Target, Pace) = (target, seconds > 0 && carried.Length() < Elsewhere ? carried / seconds : default);
        var behind = (Vector3.Transform(Stands, fromGround) - place) with { Y = 0 };
        var isStill = place.Y < ToeJointOnTiptoe && Vector3.Distance(place, posed) < Still * seconds;
        posed = place;
        if (behind.Length() > Elsewhere)
        {
            (Way, stepped, waited) = (default, SecondsOfStep, 0);
        }
        else if (place.Y > ToeJointOfStandingFoot && !isStill)
        {
            Way = Follow(place, fromGround, seconds);
            (stepped, waited) = (SecondsOfStep, 0);
        }
        else if (IsStepping)
        {
            stepped = MathF.Min(SecondsOfStep, stepped + seconds);
            Way = Step(place, fromGround, stepped) + new Vector3(0, HighestStep * MathF.Sin(stepped / SecondsOfStep * MathF.PI), 0);
            waited = 0;
        }
        else
        {
            Way = behind;
            waited += seconds;
            var waits = isAside && isOtherStepping;
            if (behind.Length() > (waits ? WithoutTheOther : waited > Patience && !isOtherStepping ? Untidy : Farthest))
            {
                stepped = 0;
                SetOff(isAside ? Pace : default);
            }
        }
        var before = Stands;
        Stands = Vector3.Transform(place + Way, ground);
        Behind = (Stands - target) with { Y = 0 };
        Note(before, seconds);
    }

    /// <summary>How far ahead of its clip a foot comes down that the figure carries along so fast.</summary>
    protected static Vector3 Ahead(Vector3 pace, float seconds = SecondsAhead) =>
        pace * seconds * (MostAhead / MathF.Max((pace * seconds).Length(), MostAhead));

    /// <summary>The clip has it in the air.</summary>
    /// <returns>The new way.</returns>
    protected abstract Vector3 Follow(Vector3 place, in Matrix4x4 fromGround, float seconds);

    /// <summary>The foot is too far behind.</summary>
    /// <param name="carried">How fast the figure carries it along, if he is seen beside his place in play.</param>
    protected abstract void SetOff(Vector3 carried);

    /// <param name="passed">Seconds since it has set off.</param>
    /// <returns>The new way over the ground.</returns>
    protected abstract Vector3 Step(Vector3 place, in Matrix4x4 fromGround, float passed);

    /// <param name="before">Where it was on the ground.</param>
    protected virtual void Note(Vector3 before, float seconds)
    {
    }
}
