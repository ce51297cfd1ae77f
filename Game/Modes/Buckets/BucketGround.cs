namespace Game;

/// <summary>The ground of the challenge: nobody fields, a six fills the bucket, and whatever else ends a ball costs a life.</summary>
public sealed class BucketGround : GroundController
{
    /// <summary>The celebration begins when the ball has come down among the spectators, and is enjoyed for a moment.</summary>
    private const float BeforeCelebration = .75f, Celebration = 2;

    /// <summary>When the ball was released that has cost the last life. Whatever else still ends that ball counts for nothing.</summary>
    private float lostBall = -1;

    private bool IsLifeLost => lostBall == ballReleasedTime;

    protected override void Ready()
    {
        base.Ready();
        new SceneObject("Bucket").Add(new GiantBucket());
    }

    protected override bool ChooseRun() => false;

    /// <summary>A wide could not be reached: it is bowled again, and costs nothing.</summary>
    protected override BallReport? ChooseReport(BallReport ball)
    {
        if (ball.IsLife || (!IsLifeLost && ball is { Runs: 6, IsBoundary: true } or { IsFaced: false }))
        {
            return ball;
        }
        LoseLife();
        return null;
    }

    /// <summary>It has come down inside the rope: nobody needs to fetch it.</summary>
    protected override void OnLanded()
    {
        if (ballHitTheBall && !ballOnboundaryLine)
        {
            LoseLife();
        }
    }

    protected override IEnumerator<Wait> SignalBoundary(int runs)
    {
        if (runs != 6)
        {
            LoseLife();
            yield break;
        }
        yield return BeforeCelebration;
        CONTROLLER.CrispNoOfsixes++;
        CONTROLLER.CrispTotalPoint += BucketChallenge.PointsOf(CONTROLLER.SixDistance);
        positionCrispBucketHolder();
        yield return Celebration;
        ReportBall(new BallReport(Runs: 6, IsBoundary: true));
    }

    private void positionCrispBucketHolder()
    {
        const float lowest = 5;
        var ball = ballTransform.Position;
        GameModelScript.CrispScoreBoardScript.activateParticle(ball with { Y = Math.Max(ball.Y, lowest) });
    }

    private void LoseLife()
    {
        if (!IsLifeLost)
        {
            (lostBall, canTakeRun) = (ballReleasedTime, false);
            Run(ShowLives());
        }
    }

    private IEnumerator<Wait> ShowLives()
    {
        GameModelScript.CrispLivesTweenScript.ShowMe();
        yield return CrispLivesTween.Seconds;
        GameModelScript.CrispLivesTweenScript.HideMe();
        ReportBall(new BallReport(Out: CONTROLLER.StrikerIndex) { IsLife = true });
    }
}
