namespace Game;

/// <summary>The ground of the challenge: nobody fields, the crowd throws a six into a bucket, and whatever else ends a ball costs a life.</summary>
public sealed class BucketGround : GroundController
{
    /// <summary>In which the ball comes down among the spectators.</summary>
    private const float SecondsBeforeCelebration = .75f;
    private const float SecondsOfCelebration = 2;

    /// <summary>From the crowd into the bucket.</summary>
    private const float SecondsOfThrow = 1;

    /// <summary>By which the throw rises over the straight way.</summary>
    private const float MetresOfThrow = 7;

    /// <summary>Where the buckets stand: two beside the sight screen that the batsman looks at, the others all round.</summary>
    private static readonly float[] bearings = [257, 283, 215, 325, 170, 10, 125, 55];

    /// <summary>Draws the whole way of a hit into the sky.</summary>
    private static readonly Vector4 arcColour = new(.93f, .96f, .15f, .85f);

    private static readonly Vector3 outOfSight = new(2000);

    private SceneObject arc = null!;
    private GiantBucket[] buckets = [];
    private GiantBucket? thrownAt;

    /// <summary>When the ball was released that has cost the last life. Whatever else still ends that ball counts for nothing.</summary>
    private float lostBall = -1;

    private BucketMatch Match => (BucketMatch)GameModelScript;

    private bool IsLifeLost => lostBall == Bowling.ballReleasedTime;

    protected override void Ready()
    {
        base.Ready();
        arc = new SceneObject("Arc", ballTransform) { On = false };
        arc.Add(new Trail(6, .2f, arcColour) { Smallest = .011f });
        buckets = [.. bearings.Select(bearing => new SceneObject("Bucket").Add(new GiantBucket(bearing)))];
    }

    protected override void OnNextBall()
    {
        base.OnNextBall();
        arc.On = false;
    }

    protected override void LateStep()
    {
        base.LateStep();
        // Who has the ball would swing its way round.
        arc.On &= Ball.Hand is null;
    }

    public override void PlaceFielders()
    {
        foreach (var fielder in OutFielders)
        {
            fielder.Body.Position = outOfSight;
        }
    }

    /// <summary>The picture belongs to batsman, ball and crowd.</summary>
    public override void LookPastKeeper() => AlphaBlendWicketKeeper(true);

    public override bool IsTheKeepers => false;

    /// <summary>The strip tells of the last six until the next one.</summary>
    public override void ForgetSix()
    {
    }

    /// <summary>Nobody looks away from the batsman.</summary>
    public override void FilmSignal()
    {
    }

    /// <summary>All through the challenge the umpires wear buckets too.</summary>
    public override bool AreHatsWorn => true;

    public override bool HasFielders => false;

    public override bool CanStump() => false;

    /// <summary>Nobody would fetch a ball that has met no bat: none goes past the keeper, and none runs off the pads.</summary>
    public override bool ChooseHold(KeeperReach reach) => !edgeCatch || base.ChooseHold(reach);

    public override BallFlight? ChooseGlance() => null;

    public override BatHit ChooseHit(Vector3 place)
    {
        arc.On = true;
        return base.ChooseHit(place);
    }

    public override Vector3? ThrownBackTo => thrownAt?.Owner.Position + Vector3.UnitY;

    public override bool ChooseRun() => false;

    /// <summary>Runs that cost a life do not count: nothing shows before the end.</summary>
    public override BallReport? CertainBall => null;

    public override string RunsWord => "";

    /// <summary>A wide could not be reached: it is bowled again, and costs nothing.</summary>
    public override BallReport? ChooseReport(BallReport ball)
    {
        if (ball.IsLife || (!IsLifeLost && ball is { Runs: 6, IsBoundary: true } or { IsFaced: false }))
        {
            return ball;
        }
        LoseLife();
        return null;
    }

    /// <summary>The picture has stayed with the batsman, and stays there: a wipe hides how everybody gets back to his place after a wide.</summary>
    public override void OnReported(BallReport ball)
    {
        if (!ball.IsFaced)
        {
            Wipe.startLogoTransition();
        }
    }

    /// <summary>The ball has come down inside the rope: nobody needs to fetch it.</summary>
    public override void OnLanded()
    {
        if (ballHitTheBall && !ballOnboundaryLine)
        {
            LoseLife();
        }
    }

    /// <summary>Nobody sees the umpire warn a bowler of his bouncers, nor waits for that.</summary>
    protected override void OnTaken()
    {
        if (!wideBall)
        {
            LoseLife();
        }
    }

    /// <summary>Nobody praises or enjoys a four that costs a life.</summary>
    public override void ReactToBoundary()
    {
        if (BallInPlay.IsSix)
        {
            base.ReactToBoundary();
        }
    }

    public override IEnumerator<Wait> SignalBoundary()
    {
        if (!BallInPlay.IsSix)
        {
            LoseLife();
            yield break;
        }
        yield return SecondsBeforeCelebration;
        BucketChallenge.CrispNoOfsixes++;
        BucketChallenge.CrispTotalPoint += BucketChallenge.PointsOf(CONTROLLER.SixDistance);
        positionCrispBucketHolder();
        yield return Run(ThrowIntoTheBucket());
        yield return SecondsOfCelebration - SecondsOfThrow;
        thrownAt = null;
        BallEnd.ReportBall(new BallReport(Runs: 6, IsBoundary: true));
    }

    /// <summary>The ball comes out of the crowd as large as everybody wants to see it, into the next bucket.</summary>
    private IEnumerator<Wait> ThrowIntoTheBucket()
    {
        var from = ballTransform.Position;
        var bucket = buckets.MinBy(each => GroundPlan.Distance(each.Mouth, from))!;
        thrownAt = bucket;
        Ball.Hold();
        var thrown = new SceneObject("ThrownBall", ballTransform);
        thrown.Add(GiantBucket.Ball());
        ballTransform.Vary(0, 1, SecondsOfThrow, part =>
        {
            ballTransform.Position = Vector3.Lerp(from, bucket.Mouth, part) + Vector3.UnitY * MetresOfThrow * 4 * part * (1 - part);
            thrown.LocalAngles = new Vector3(720 * part, 0, 0);
        });
        yield return SecondsOfThrow;
        thrown.Remove();
        bucket.Take();
    }

    private void positionCrispBucketHolder()
    {
        const float lowest = 5;
        var ball = ballTransform.Position;
        Match.CrispScoreBoardScript.activateParticle(ball with { Y = Math.Max(ball.Y, lowest) });
    }

    private void LoseLife()
    {
        if (!IsLifeLost)
        {
            lostBall = Bowling.ballReleasedTime;
            Running.StopRunning();
            Run(ShowLives());
        }
    }

    private IEnumerator<Wait> ShowLives()
    {
        Match.CrispLivesTweenScript.ShowMe();
        yield return CrispLivesTween.Seconds - PictureWipe.CoveredAfter;
        Wipe.startLogoTransition();
        yield return PictureWipe.CoveredAfter;
        Match.CrispLivesTweenScript.HideMe();
        BallEnd.ReportBall(new BallReport(Out: CONTROLLER.StrikerIndex) { IsLife = true });
    }
}
