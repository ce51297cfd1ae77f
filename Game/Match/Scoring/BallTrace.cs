namespace Game;

/// <summary>The way of one ball from the hand to where it ended, in metres from the middle of the pitch.</summary>
public sealed class BallTrace
{
    private const float FirstBounceNearBat = 30, FirstBounceInside = 66;

    /// <summary>Where the bowler let the ball go, where he aimed, and where it pitched.</summary>
    public Vector3 currentBallOriginPos, BSpotPos, BPitch;

    public float BAngle1, BAngle2, BSwing, BHeight;

    /// <summary>Where the struck ball bounced and stopped.</summary>
    public Vector3 FirstBouncePoint, SecondBouncePoint, ThirdBouncePoint, FinalPoint;

    /// <summary>Heights of the arcs between them.</summary>
    public float Height1, Height2, Height3;

    public int TotalBounce;

    /// <summary>Direction of the struck ball in degrees.</summary>
    public float WagonAngle;

    /// <summary>Direction from one point to another over the ground: 270 is straight down the pitch.</summary>
    public static float Direction(Vector3 to, Vector3 from) =>
        (MathF.Atan2(to.X - from.X, to.Z - from.Z) * -GroundPlay.RAD2DEG + 270 + 360) % 360;

    /// <summary>A new ball has not gone anywhere.</summary>
    public void Clear()
    {
        ForgetFlight();
        (BHeight, TotalBounce, WagonAngle) = (0, 0, 0);
        FirstBouncePoint = SecondBouncePoint = ThirdBouncePoint = FinalPoint = default;
        Height1 = Height2 = Height3 = 0;
    }

    /// <summary>Where a ball will land that may be dead before: a six ends in the air.</summary>
    public void Expect(Vector3 landing, BallFlight flight) =>
        (FirstBouncePoint, Height1, WagonAngle) = (landing with { Y = BallPaths.Ground }, flight.Height, flight.Angle);

    /// <summary>The struck ball has landed; only its first three bounces are kept.</summary>
    /// <param name="height">Of the arc before.</param>
    public void AddBounce(Vector3 place, float height, float angle)
    {
        switch (++TotalBounce)
        {
            case 1: (FirstBouncePoint, Height1, WagonAngle) = (place, height, angle); break;
            case 2: (SecondBouncePoint, Height2) = (place, height); break;
            case 3: (ThirdBouncePoint, Height3) = (place, height); break;
            default: TotalBounce = 3; break;
        }
    }

    /// <summary>A ball that never pitched is drawn as if it had pitched where it was aimed.</summary>
    public void MendFlight()
    {
        if (BPitch == default || BAngle2 is 0 or > 100)
        {
            BPitch = BSpotPos;
            BAngle1 = BAngle2 = Direction(currentBallOriginPos, BPitch);
        }
    }

    public void ForgetFlight()
    {
        (BSpotPos, BPitch) = (default, default);
        BAngle1 = BAngle2 = BSwing = 0;
    }

    /// <summary>Keeps only the bounces that a chart can tell apart.</summary>
    public void MendBounces(ScoredBall ball)
    {
        var fromPitch = Vector3.Distance(FirstBouncePoint, new Vector3(0, .1f, 0));
        if (ball.IsSix)
        {
            (TotalBounce, FinalPoint) = (1, FirstBouncePoint);
        }
        else if (!ball.IsBoundary || fromPitch < FirstBounceNearBat)
        {
            RollToTheEnd();
        }
        else
        {
            (TotalBounce, SecondBouncePoint) = (FirstBouncePoint.Length() < FirstBounceInside ? 2 : 1, FinalPoint);
        }
    }

    private void RollToTheEnd() => (TotalBounce, FirstBouncePoint, Height1) = (1, FinalPoint, 0);
}
