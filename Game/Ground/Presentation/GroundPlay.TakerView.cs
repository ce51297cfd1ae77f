namespace Game;

/// <summary>Far from the pitch the picture cuts to whoever is about to get the ball, and stays near him until he has thrown it.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds before the ball gets to him, and metres at which even a slow one has.</summary>
    private const float BeforeTheTake = .28f, AtHisFeet = 2;

    /// <summary>The same for a high ball, for which somebody waits so few metres from where it comes down.</summary>
    private const float BeforeTheCatch = 1.3f, BelowIt = 4;

    /// <summary>A ball that has got so many metres past him is not his any more.</summary>
    private const float WellPastHim = 5;

    /// <summary>Metres from the bat from which on he would be small otherwise.</summary>
    private const float SmallFromThePitch = 24;

    private const float TakerAway = 17, TakerHeight = 1.35f;

    /// <summary>Seconds that a picture stands before the next one.</summary>
    private const float ShortestPicture = .82f;

    /// <summary>What whoever is going to have it does; who throws himself after a ball most often sees it go by.</summary>
    private static readonly string[] getsIt =
    [
        FielderAction.PickupAttempt, FielderAction.WaitToPickUp, FielderAction.WaitToPick,
        FielderAction.CatchAttempt, FielderAction.RopeLineCatchAttempt, FielderAction.GoForQuickCatch,
    ];

    private float cutAt;

    /// <summary>Who is shown, or would be.</summary>
    private Fielder? shownTaker;

    private Fielder? TakerNow => shot == LiveShot.Taker ? shownTaker : Next;

    private bool IsTakerSeen => Clock.Now < cutAt + ShortestPicture ? shot == LiveShot.Taker : IsSomebodysNow;

    private bool IsSomebodysNow => ballStatus == BallStatus.Throw ? !IsThrowLost
        : ballCollected || (IsOnItsWay && !ballOnboundaryLine && !IsSixInTheAir && ballHitTheBall && TakerNow is { } man && IsHisNow(man));

    private Vector3 PlaceOfTheTaker => ballCollected || ballStatus == BallStatus.Throw || shownTaker is not { } man ? PlaceOfTheBall : man.Place;

    private bool IsHisNow(Fielder man)
    {
        var (away, isShown) = (GroundDistance(man.Place, ballTransform.Position), shot == LiveShot.Taker);
        if (!isShown && GroundDistance(man.Place, stump1Spot.Position) < SmallFromThePitch)
        {
            return false;
        }
        if (IsStruckHigh && ballNoOfBounce == 0 && man.ToPoint < BelowIt)
        {
            return isShown || away < horizontalSpeed * BeforeTheCatch;
        }
        var isPast = HasPassed(man.Place);
        return man.Is(getsIt) && (isShown ? !isPast || away < WellPastHim : !isPast && away < MathF.Max(horizontalSpeed * BeforeTheTake, AtHisFeet));
    }
}
