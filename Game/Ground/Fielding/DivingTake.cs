namespace Game;

/// <summary>When and how a fielder on the run throws himself at the ball, or takes one that comes down steeply in his stride.</summary>
public static class DivingTake
{
    // Metres from him to where he means to meet the ball: his clips lead him so far.
    private const float ShortestDiveAcross = 2.8f;
    private const float LongestDiveAcross = 3;
    private const float ShortestDiveAhead = 3.5f;
    private const float LongestDiveAhead = 3.6f;
    private const float ShortestDiveToStop = 3.9f;
    private const float LongestDiveToStop = 4.1f;
    private const float ShortestDiveToBounce = 4.1f;
    private const float LongestDiveToBounce = 4.3f;
    private const float ShortestSlide = .9f;
    private const float LongestSlide = 1.1f;
    private const float ShortestSlideAtHardBall = 1.6f;
    private const float LongestSlideAtHardBall = 1.8f;
    private const float LongestRunToSkier = 4.5f;

    // Metres to the next fielder who goes for the ball.
    private const float RoomToSlide = 4;
    private const float RoomToDiveAcross = 7;
    private const float RoomToDive = 8;
    private const float RoomToDiveToBounce = 10;

    // Metres above the ground, where he meets the ball.
    private const float LowestAcross = .5f;
    private const float HighestAcross = .8f;
    private const float HighestBounce = .7f;
    private const float HighestAhead = 1.5f;
    private const float LowAhead = .4f; // up to here he dives low
    private const float HighestToStop = .3f;
    private const float HighestToSlide = .5f;
    private const float LowestSkier = 1;
    private const float HighestSkier = 1.5f;
    private const float TopOfSkier = 12; // it has come down from there at least

    // Metres a second.
    private const float SlowestToDive = 6;
    private const float SlowestToDiveToBounce = 10;
    private const float SlowestToSlide = 4;
    private const float HardBall = 16;

    // Metres from the bat: nearer to it he has no time for that.
    private const float NearestCatch = 14;
    private const float NearestStop = 10;
    private const float NearestBounce = 18;

    // Metres from the middle.
    private const float FarthestDive = 58;
    private const float FarthestStop = 42;
    private const float FarthestHardBall = 30;
    private const float NearestSlide = 40;
    private const float FarthestSlide = 66;

    /// <summary>From the start of a dive until the ball is in his hands.</summary>
    private const float FramesOfDive = 10;

    // Seconds until the ball is where he means to meet it.
    private const float FewestToDiveAcross = .45f;
    private const float MostToDiveAcross = .7f;
    private const float MostToSkier = .5f;

    /// <summary>Metres from where the ball bounces to where he means to meet it: farther apart, his hands would close on nothing.</summary>
    private const float ArmsReach = 1;

    public static Take? Choose(ChaseView view) => view switch
    {
        _ when IsSideCatch(view) => view.Height is >= LowestAcross and <= HighestAcross && view.Company >= RoomToDiveAcross
            ? Take.OneOf(TakeClip.DiveAcross1, TakeClip.DiveAcross2) with { IsMirrored = !view.Right }
            : null,
        _ when IsAtBounce(view) => view.BounceHeight < HighestBounce && view.Company >= RoomToDiveToBounce
            ? new Take(TakeClip.DiveBeforeItBounces)
            : null,
        _ when IsFullLength(view) => view.Height < HighestAhead && view.Company >= RoomToDive
            ? new Take(view.Height < LowAhead ? TakeClip.DiveAheadLow : TakeClip.DiveAheadHigh)
            : null,
        _ when IsLowStop(view) => view is { Height: < HighestToStop, IsBowler: false, Company: >= RoomToDive }
            ? new Take(view.Right ? TakeClip.DiveToStopRight : TakeClip.DiveToStopLeft)
            : null,
        _ when IsHardSlide(view) => new Take(TakeClip.SlideAtHardBall, IsMirrored: !view.Right),
        _ when IsOutfieldSlide(view) => view.Height < HighestToSlide && view.Company >= RoomToSlide
            ? new Take(view.Right ? TakeClip.SlideRight : TakeClip.SlideLeft)
            : null,
        _ when IsSkier(view) => view.Company >= RoomToDive
            ? Take.OneOf(TakeClip.CatchOnTheRun1, TakeClip.CatchOnTheRun2, TakeClip.CatchOnTheRun3)
            : null,
        _ => null,
    };

    /// <summary>The ball is farther away than it gets before his hands are there.</summary>
    private static bool HasTime(ChaseView view) => view.Ball.Travel(FramesOfDive) < view.BallToPoint;

    private static bool IsLate(ChaseView view) => view.TimeToPoint > view.BallTime;

    private static bool IsRolling(ChaseView view) => view is { Ball.Bounces: > 3, FromBat: > NearestStop };

    private static bool IsSideCatch(ChaseView view) =>
        view is
        {
            ToPoint: >= ShortestDiveAcross and <= LongestDiveAcross,
            BallTime: > FewestToDiveAcross and < MostToDiveAcross,
            FromBat: > NearestCatch,
            FromCentre: < GroundPlan.Rope - 10,
            Aside: > 5 and < 15,
            Ball: { Speed: > SlowestToDive, Bounces: 0 },
        };

    private static bool IsAtBounce(ChaseView view) =>
        view is { FromBat: > NearestBounce, Ball.Speed: > SlowestToDiveToBounce, BallFromCentre: < FarthestDive }
        && GroundPlan.Distance(view.Fielder, view.BouncePlace) is > ShortestDiveToBounce and < LongestDiveToBounce
        && view.BallFromBat < view.Ball.FirstBounce
        && GroundPlan.Distance(view.ChasePoint, view.BouncePlace) < ArmsReach
        && Math.Abs(view.Ball.Travel(FramesOfDive) - GroundPlan.Distance(view.BallPlace, view.BouncePlace)) < 1;

    private static bool IsFullLength(ChaseView view) =>
        view is
        {
            ToPoint: >= ShortestDiveAhead and <= LongestDiveAhead,
            FromBat: > NearestCatch,
            Ball.Speed: > SlowestToDive,
            BallFromCentre: < FarthestDive,
        }
        && IsLate(view) && HasTime(view) && Math.Abs(view.FromBat - view.PointFromBat) < 1;

    private static bool IsLowStop(ChaseView view) =>
        view is
        {
            ToPoint: >= ShortestDiveToStop and <= LongestDiveToStop,
            FromBat: > NearestStop,
            Ball.Speed: > SlowestToDive,
            BallFromCentre: < FarthestStop,
            BehindKeeper: false,
        }
        && IsLate(view) && HasTime(view) && view.Ball.FirstBounce < view.FromBat - 1;

    private static bool IsHardSlide(ChaseView view) =>
        view is
        {
            ToPoint: >= ShortestSlideAtHardBall and <= LongestSlideAtHardBall,
            Ball.Speed: > HardBall,
            BallFromCentre: < FarthestHardBall,
            FromBehind: true,
            BehindKeeper: false,
        }
        && IsRolling(view) && HasTime(view)
        && view.BallTime < view.TimeToPoint + .5f && view.Ball.FirstBounce < view.FromBat - 1;

    /// <summary>A rolling ball still in front of him that will be there in time.</summary>
    private static bool IsOutfieldSlide(ChaseView view) =>
        view is
        {
            ToPoint: >= ShortestSlide and <= LongestSlide,
            Ball.Speed: > SlowestToSlide,
            BallFromCentre: < FarthestSlide,
            FromCentre: > NearestSlide,
        }
        && IsRolling(view) && view.FromBat > view.BallFromBat
        && view.BallTime < view.TimeToPoint + .2f && view.Ball.FirstBounce < view.FromBat - 2;

    private static bool IsSkier(ChaseView view) =>
        view is
        {
            ToPoint: < LongestRunToSkier,
            TimeToPoint: < MostToSkier,
            BallTime: < MostToSkier,
            Aside: < 10,
            FromCentre: < GroundPlan.Rope - 5,
            Height: > LowestSkier and <= HighestSkier,
            Ball: { Bounces: 0, ArcHeight: > TopOfSkier },
        }
        && (view.Aside < 3 || view.ToPoint > 3) && view.FromBat > view.BallFromBat;
}
