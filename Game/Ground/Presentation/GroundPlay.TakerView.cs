namespace Game;

/// <summary>Far from the pitch the picture cuts to whoever is about to get the ball, and stays near him until he has thrown it.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds before the ball gets to him, and metres at which even a slow one has.</summary>
    private const float BeforeTheTake = .28f, AtHisFeet = 2;

    /// <summary>A ball that has got so many metres past him is not his any more.</summary>
    private const float WellPastHim = 5;

    /// <summary>Metres from the bat from which on he would be small otherwise.</summary>
    private const float SmallFromThePitch = 24;

    private const float TakerAway = 17, TakerHeight = 1.35f;

    /// <summary>Seconds that a picture stands before the next one.</summary>
    private const float ShortestPicture = .8f;

    /// <summary>What whoever is going to have it does; who throws himself after a ball most often sees it go by.</summary>
    private static readonly string[] getsIt =
    [
        FielderAction.PickupAttempt, FielderAction.WaitToPickUp, FielderAction.WaitToPick,
        FielderAction.CatchAttempt, FielderAction.RopeLineCatchAttempt, FielderAction.GoForQuickCatch,
    ];

    private float cutAt;

    private bool IsTakerSeen => (shot == LiveShot.Taker || Clock.Now > cutAt + ShortestPicture) && IsSomebodysNow;

    private bool IsSomebodysNow => ballStatus == BallStatus.Throw ? !IsThrowLost
        : ballCollected || (IsOnItsWay && !ballOnboundaryLine && !IsSixInTheAir && ballHitTheBall && Next is { } man && IsHisNow(man));

    private Vector3 PlaceOfTheTaker => ballCollected || ballStatus == BallStatus.Throw || Next is not { } man ? PlaceOfTheBall : man.Place;

    private bool IsHisNow(Fielder man)
    {
        var away = GroundDistance(man.Place, ballTransform.Position);
        return man.Is(getsIt) && (shot == LiveShot.Taker ? !HasPassed(man.Place) || away < WellPastHim
            : away < MathF.Max(horizontalSpeed * BeforeTheTake, AtHisFeet) && !HasPassed(man.Place) && GroundDistance(man.Place, stump1Spot.Position) > SmallFromThePitch);
    }
}
