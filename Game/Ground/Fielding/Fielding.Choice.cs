namespace Game;

/// <summary>Where the fielders stand to a hit ball, and how fast they may be.</summary>
public sealed partial class Fielding
{
    /// <summary>The number of the booster with which the fielders run faster.</summary>
    private const int RunLikeTheWind = 15;

    /// <summary>Metres from the middle.</summary>
    private const float InnerRing = 45;

    /// <summary>Metres a second: a slower ball dies near the pitch, and everybody around has time to go for it.</summary>
    private const float SlowHit = 16;

    public readonly float[] fielderAngle = new float[FieldOfPlay.noOfFielders + 1], fielderDistance = new float[FieldOfPlay.noOfFielders + 1];

    /// <summary>1 where a fielder stands in one of the ten sectors, inside or outside the circle.</summary>
    public readonly int[] innerCircleSegmentFielderAvailableStatus = new int[11], outerCircleSegmentFielderAvailableStatus = new int[11];

    public readonly List<SceneObject> getSlipArray = [], aiFielderScanArray = [];

    /// <summary>Those who do not go for the ball, and how fast each comes to rest.</summary>
    public readonly List<int> inActiveFielderNumber = [];

    public readonly List<float> inActiveFielderNumberSpeed = [];

    private readonly List<float> inActiveFielderPace = [];

    /// <summary>Where the bowler looks for the ball.</summary>
    public Vector3 fielder10FocusGObjToCollectTheBall;

    /// <summary>The hit ball as the fielders see it.</summary>
    public HitBall Hit => new()
    {
        Origin = play.Batting.ballTimingOriginTransform.Position,
        Bearing = play.ballAngle,
        Speed = Math.Max(play.horizontalSpeed, .01f),
        ArcHeight = play.ballProjectileHeight,
        PhaseRate = play.ballProjectileAnglePerSecond,
        FirstBounce = play.Batting.ballTimingFirstBounceDistance,
        NextBounce = Math.Max(play.BallInPlay.nextPitchDistance, play.Batting.ballTimingFirstBounceDistance),
        Bounces = play.ballNoOfBounce,
        RateFactor = play.BallInPlay.HopsShorten,
    };

    private bool IsAfterMissedShy => play.Throwing.isDirectHitDoneInThisBall && play.Throwing.isDirectHitMissed;

    public void GetFieldersAngle()
    {
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            fielderAngle[slot] = BearingFromBat(play.fielderTransform[slot].Position);
        }
    }

    public void GetFieldersDistance()
    {
        Array.Clear(innerCircleSegmentFielderAvailableStatus);
        Array.Clear(outerCircleSegmentFielderAvailableStatus);
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            fielderDistance[slot] = DistanceFromBat(play.fielderTransform[slot].Position);
            var circle = fielderDistance[slot] < InnerRing
                ? innerCircleSegmentFielderAvailableStatus
                : outerCircleSegmentFielderAvailableStatus;
            circle[GetGroundSegment(fielderAngle[slot])] = 1;
        }
    }

    public static int GetGroundSegment(float angleVar) => GroundPlan.Segment(angleVar);

    /// <summary>Moves the meeting points back towards a ball that loses its pace.</summary>
    public void ReassignFielderChasePoint()
    {
        var ball = play.ballTransform.Position with { Y = 0 };
        foreach (var fielder in ActiveFielders)
        {
            if (fielder.Is(FielderAction.GoForChase))
            {
                fielder.ChasePoint = play.horizontalSpeed <= 0 ? ball : NearerPoint(fielder, ball);
            }
        }
    }

    /// <summary>The fielders inside the circle, for a computer that looks for gaps.</summary>
    public void AiFieldScan()
    {
        aiFielderScanArray.Clear();
        aiFielderScanArray.AddRange(OutFielders
            .Where(fielder => GroundPlan.FromCentre(fielder.Place) < InnerRing).Select(fielder => fielder.Body));
    }

    public void getSlipFielders()
    {
        var keeper = play.wicketKeeperTransform.Position;
        var offSide = play.IsRightHander ? -1 : 1;
        getSlipArray.Clear();
        getSlipArray.AddRange(OutFielders
            .Where(fielder => GroundPlan.FromCentre(fielder.Place) < 20
                || (fielder.Place.X - keeper.X) * offSide > 0 && GroundPlan.Distance(fielder.Place, keeper) < 16)
            .Select(fielder => fielder.Body));
    }

    public FieldPace ChoosePace()
    {
        var pace = play.Keeping.isKeeperMissActionIntiated
            ? FieldPace.BehindTheKeeper
            : FieldPace.For(play.PersonBats, CONTROLLER.difficultyMode, play.ballAngle);
        if (IsAfterMissedShy)
        {
            pace = pace with { DegreesAside = 30 };
        }
        if (CONTROLLER.nGameChangersType == RunLikeTheWind)
        {
            pace = pace with { Speed = CONTROLLER.difficultyMode == "hard" ? 9 : 8 };
        }
        if (play.horizontalSpeed < SlowHit)
        {
            pace = pace with { DegreesAside = Math.Max(pace.DegreesAside, 90) };
        }
        return pace.Reaching(GetNearestAngleFielder());
    }

    /// <summary>Degrees between the ball's line and the nearest fielder who may go.</summary>
    private float GetNearestAngleFielder() => OutFielders
        .Where(fielder => !IsAfterMissedShy || fielderDistance[fielder.Slot] >= 35)
        .Select(fielder => GroundPlan.Between(play.ballAngle, fielderAngle[fielder.Slot]))
        .DefaultIfEmpty(180).Min();

    /// <summary>The bowler fields what comes straight back to him, and every ball that is blocked.</summary>
    private bool CanBowlerReach(FieldPlace bowler) =>
        play.Batting.defensePlayed
        || play.horizontalSpeed < SlowHit && GroundPlan.Between(play.ballAngle, bowler.Bearing) < 40
        || GroundPlan.Between(play.ballAngle, bowler.Bearing) < (play.horizontalSpeed < 20 ? 10 : 4)
        && (play.ballProjectileHeight < 3 || play.Batting.ballTimingFirstBounceDistance < 20);

    /// <summary>The first place before the ball where a fielder still meets it, or the one that he runs to.</summary>
    private Vector3 NearerPoint(Fielder fielder, Vector3 ball)
    {
        var way = GroundPlan.Direction(play.ballAngle);
        var lead = Hit.Travel(11);
        var ahead = GroundPlan.Distance(ball, fielder.ChasePoint);
        if (!IsFirst(ahead))
        {
            return fielder.ChasePoint;
        }
        while (ahead > 0 && IsFirst(ahead))
        {
            ahead -= Clock.Delta;
        }
        return ball + way * (ahead + Clock.Delta);

        bool IsFirst(float place) =>
            GroundPlan.Distance(fielder.Place, ball + way * place) / fielderSpeed < (place - lead) / play.horizontalSpeed;
    }

    private float BearingFromBat(Vector3 place) => GroundPlan.Bearing(play.Batting.ballTimingOriginTransform.Position, place);

    public float DistanceFromBat(Vector3 place) => GroundPlan.Distance(play.Batting.ballTimingOriginTransform.Position, place);
}
