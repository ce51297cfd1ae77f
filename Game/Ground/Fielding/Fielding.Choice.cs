namespace Game;

/// <summary>Where the fielders stand to a hit ball, and how fast they may be.</summary>
public sealed partial class Fielding
{
    /// <summary>Metres from the middle.</summary>
    private const float InnerRing = 45;

    public readonly float[] fielderAngle = new float[FieldOfPlay.noOfFielders + 1], fielderDistance = new float[FieldOfPlay.noOfFielders + 1];

    /// <summary>1 where a fielder stands in one of the ten sectors, inside or outside the circle.</summary>
    public readonly int[] innerCircleSegmentFielderAvailableStatus = new int[11], outerCircleSegmentFielderAvailableStatus = new int[11];

    public readonly List<SceneObject> getSlipArray = [], aiFielderScanArray = [];

    /// <summary>Those who do not go for the ball, and how fast each comes to rest.</summary>
    public readonly List<int> inActiveFielderNumber = [];

    public readonly List<float> inActiveFielderNumberSpeed = [];

    private readonly List<float> inActiveFielderPace = [];

    /// <summary>Where the bowler looks for the ball.</summary>
    public Vector3 fielder10FocusGObjToCollectTheBall { get; private set; }

    /// <summary>The hit ball as the fielders see it.</summary>
    public HitBall Hit => new()
    {
        Origin = play.BallInPlay.ballTimingOriginTransform.Position,
        Bearing = play.ballAngle,
        Speed = Math.Max(play.horizontalSpeed, .01f),
        ArcHeight = play.ballProjectileHeight,
        PhaseRate = play.ballProjectileAnglePerSecond,
        FirstBounce = play.BallInPlay.ballTimingFirstBounceDistance,
        NextBounce = Math.Max(play.BallInPlay.nextPitchDistance, play.BallInPlay.ballTimingFirstBounceDistance),
        Bounces = play.ballNoOfBounce,
        RateFactor = play.BallInPlay.HopsShorten,
    };

    /// <summary>Notes in which direction from the bat everybody stands.</summary>
    public void GetFieldersAngle()
    {
        for (var slot = 1; slot <= FieldOfPlay.noOfFielders; slot++)
        {
            fielderAngle[slot] = BearingFromBat(play.fielderTransform[slot].Position);
        }
    }

    /// <summary>Notes how far from the bat everybody stands, and which sectors somebody guards.</summary>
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

    /// <summary>Notes who stands in the slips or close to the wicket.</summary>
    public void getSlipFielders()
    {
        var keeper = play.wicketKeeperTransform.Position;
        var offSide = play.IsRightHander ? -1 : 1;
        foreach (var fielder in OutFielders)
        {
            fielder.Script.slipFielder = GroundPlan.FromCentre(fielder.Place) < 20
                || (fielder.Place.X - keeper.X) * offSide > 0 && GroundPlan.Distance(fielder.Place, keeper) < 16;
        }
        getSlipArray.Clear();
        getSlipArray.AddRange(OutFielders.Where(static fielder => fielder.Script.slipFielder).Select(static fielder => fielder.Body));
    }

    /// <summary>Metres a second.</summary>
    public float ChoosePace() => FieldPace.For(
        play.PersonBats, CONTROLLER.difficultyMode, play.ballAngle,
        isBehindKeeper: play.Keeping.isKeeperMissActionIntiated, isWindy: Bowling.IsDayOf(CONTROLLER.GAMECHANGERS.RunLikeTheWind));

    private FielderChoice ChooseFielders(FieldPlace[] places) => new(Hit, places)
    {
        PersonBats = play.PersonBats,
        Difficulty = CONTROLLER.difficultyMode,
        IsBlocked = play.Batting.defensePlayed,
        IsBehindKeeper = play.Keeping.isKeeperMissActionIntiated,
        IsAfterMissedShy = play.Throwing.isDirectHitDoneInThisBall && play.Throwing.isDirectHitMissed,
    };

    private FieldPlace PlaceOf(Fielder fielder) =>
        new(fielder.Slot, fielder.Place, fielderAngle[fielder.Slot], fielderDistance[fielder.Slot]);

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

    private float BearingFromBat(Vector3 place) => GroundPlan.Bearing(play.BallInPlay.ballTimingOriginTransform.Position, place);

    public float DistanceFromBat(Vector3 place) => GroundPlan.Distance(play.BallInPlay.ballTimingOriginTransform.Position, place);
}
