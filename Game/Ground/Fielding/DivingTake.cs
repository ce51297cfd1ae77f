namespace Game;

/// <summary>When and how a fielder on the run throws himself at the ball, or takes one that comes down steeply in his stride.</summary>
public static class DivingTake
{
    /// <summary>From the start of a dive until the ball is in his hands.</summary>
    private const float FramesOfDive = 10;

    /// <summary>Metres from where the ball bounces to where he means to meet it: farther apart, his hands would close on nothing.</summary>
    private const float ArmsReach = 1;

    public static Take? Choose(ChaseView view) => view switch
    {
        _ when IsSideCatch(view) => view.Height is >= .5f and <= .8f && view.Company >= 7
            ? Take.OneOf(TakeClip.DiveAcross1, TakeClip.DiveAcross2) with { IsMirrored = !view.Right }
            : null,
        _ when IsAtBounce(view) => view.BounceHeight < .7f && view.Company >= 10 ? new Take(TakeClip.DiveBeforeItBounces) : null,
        _ when IsFullLength(view) => view.Height < 1.5f && view.Company >= 8
            ? new Take(view.Height < .4f ? TakeClip.DiveAheadLow : TakeClip.DiveAheadHigh)
            : null,
        _ when IsLowStop(view) => view is { Height: < .3f, IsBowler: false, Company: >= 8 }
            ? new Take(view.Right ? TakeClip.DiveToStopRight : TakeClip.DiveToStopLeft)
            : null,
        _ when IsHardSlide(view) => new Take(TakeClip.SlideAtHardBall, IsMirrored: !view.Right),
        _ when IsOutfieldSlide(view) => view.Height < .5f && view.Company >= 4
            ? new Take(view.Right ? TakeClip.SlideRight : TakeClip.SlideLeft)
            : null,
        _ when IsSkier(view) => view.Company >= 8
            ? Take.OneOf(TakeClip.CatchOnTheRun1, TakeClip.CatchOnTheRun2, TakeClip.CatchOnTheRun3)
            : null,
        _ => null,
    };

    /// <summary>The ball is farther away than it gets before his hands are there.</summary>
    private static bool HasTime(ChaseView view) => view.Ball.Travel(FramesOfDive) < view.BallToPoint;

    private static bool IsLate(ChaseView view) => view.TimeToPoint > view.BallTime;

    private static bool IsRolling(ChaseView view) => view is { Ball.Bounces: > 3, FromBat: > 10 };

    private static bool IsSideCatch(ChaseView view) =>
        view is
        {
            ToPoint: >= 2.8f and <= 3,
            BallTime: > .45f and < .7f,
            FromBat: > 14,
            FromCentre: < GroundPlan.Rope - 10,
            Aside: > 5 and < 15,
            Ball: { Speed: > 6, Bounces: 0 },
        };

    private static bool IsAtBounce(ChaseView view) =>
        view is { FromBat: > 18, Ball.Speed: > 10, BallFromCentre: < 58 }
        && GroundPlan.Distance(view.Fielder, view.BouncePlace) is > 4.1f and < 4.3f
        && view.BallFromBat < view.Ball.FirstBounce
        && GroundPlan.Distance(view.ChasePoint, view.BouncePlace) < ArmsReach
        && Math.Abs(view.Ball.Travel(FramesOfDive) - GroundPlan.Distance(view.BallPlace, view.BouncePlace)) < 1;

    private static bool IsFullLength(ChaseView view) =>
        view is { ToPoint: >= 3.5f and <= 3.6f, FromBat: > 14, Ball.Speed: > 6, BallFromCentre: < 58 }
        && IsLate(view) && HasTime(view) && Math.Abs(view.FromBat - view.PointFromBat) < 1;

    private static bool IsLowStop(ChaseView view) =>
        view is { ToPoint: >= 3.9f and <= 4.1f, FromBat: > 10, Ball.Speed: > 6, BallFromCentre: < 42, BehindKeeper: false }
        && IsLate(view) && HasTime(view) && view.Ball.FirstBounce < view.FromBat - 1;

    private static bool IsHardSlide(ChaseView view) =>
        view is { ToPoint: >= 1.6f and <= 1.8f, Ball.Speed: > 16, BallFromCentre: < 30, FromBehind: true, BehindKeeper: false }
        && IsRolling(view) && HasTime(view)
        && view.BallTime < view.TimeToPoint + .5f && view.Ball.FirstBounce < view.FromBat - 1;

    private static bool IsOutfieldSlide(ChaseView view) =>
        view is { ToPoint: >= .9f and <= 1.1f, Ball.Speed: > 4, BallFromCentre: < 66, FromCentre: > 40 }
        && ComesAlongTheGround(view, .2f);

    /// <summary>A rolling ball still in front of him that will be there in time.</summary>
    private static bool ComesAlongTheGround(ChaseView view, float patience) =>
        IsRolling(view) && view.FromBat > view.BallFromBat
        && view.BallTime < view.TimeToPoint + patience && view.Ball.FirstBounce < view.FromBat - 2;

    private static bool IsSkier(ChaseView view) =>
        view is
        {
            ToPoint: < 4.5f,
            TimeToPoint: < .5f,
            BallTime: < .5f,
            Aside: < 10,
            FromCentre: < GroundPlan.Rope - 5,
            Height: > 1 and <= 1.5f,
            Ball: { Bounces: 0, ArcHeight: > 12 },
        }
        && (view.Aside < 3 || view.ToPoint > 3) && view.FromBat > view.BallFromBat;
}
