namespace Game;

/// <summary>The keeper at his stumps: he waits for the return and breaks the wicket.</summary>
public abstract partial class GroundPlay
{
    /// <summary>The flicked ball has come to the stumps.</summary>
    private const float FlickArrives = .14f;

    /// <summary>The keeper's pace from a standing start to a stand, in metres a second.</summary>
    private const float DashPace = 4.8f;

    private readonly SceneObject
        wicketKeeperStraightBallStumping = At("WicketKeeperStraightBallStumpingPos"),
        wicketKeeperLegSideBallStumping = At("WicketKeeperLegSideBallStumpingPos"),
        wicketKeeperOffSideBallStumping = At("WicketKeeperOffSideBallStumpingPos");

    /// <summary>He has come to his place at the stumps; the second time, after he had let the ball through.</summary>
    public bool WicketKeeperReachedToStump, doesKeeperReachedTheStumps;

    private readonly List<int> newStumpingAnimations = [];

    private KeeperStance keeperStance;

    /// <summary>Where a dive to the stumps begins; he goes there when the throw comes.</summary>
    private Vector3 diveFrom;

    private bool hasSteppedBack;

    /// <summary>He lies where he missed the ball.</summary>
    private bool IsKeeperDown => isKeeperMissActionIntiated && wicketKeeperAnimation.isCurrentAnimCompleted() < .9f
        && Clock.Now < ballConnectedTiming + 2 && !doesKeeperReachedTheStumps;

    /// <summary>Runs to the place from which he will break the wicket.</summary>
    public void MoveWicketKeeperToStumps()
    {
        if (IsKeeperDown)
        {
            return;
        }
        var isSpin = IsSpinner;
        keeperStance = ChooseStance();
        WicketKeeperReachedToStump = false;
        var place = keeperStance.Variant == 0 ? UsualPlaceAtStumps(isSpin) : stump1Spot.Position + keeperStance.Place(ballAngle, isSpin);
        var keeper = wicketKeeperTransform;
        keeper.StopTweens();
        wicketKeeperAnimation.updateSpeed(isSpin ? .6f : .9f);
        wicketKeeperAnimation.crossFadeCatch("Run", .35f);
        keeper.TurnTo(Aim.Angles(keeper.Position, place), .15f);
        Dash(place, currentBowlerType switch { "fast" => 1, "medium" => .7f, _ => .5f }, EnableWicketKeeperToCollectBall);
    }

    /// <summary>How the keeper waits for a return.</summary>
    protected virtual KeeperStance ChooseStance() => KeeperStance.Draw(ballAngle, IsSpinner, newStumpingAnimations);

    /// <param name="seconds">As long as he takes, or longer where it is far.</param>
    private void Dash(Vector3 place, float seconds, Action then)
    {
        var far = GroundPlan.Distance(wicketKeeperTransform.Position, place);
        wicketKeeperTransform.MoveTo(place, Math.Max(seconds, far / DashPace)).Ease(Ease.InOutSine).Then(then);
    }

    /// <summary>Behind the stumps, or on the side to which the ball did not go.</summary>
    private Vector3 UsualPlaceAtStumps(bool isSpin)
    {
        var inwards = isSpin ? .2f : .45f;
        return ballAngle switch
        {
            >= 90 and <= 210 => wicketKeeperOffSideBallStumping.Position - new Vector3(inwards, 0, 0),
            > 210 and < 330 => wicketKeeperStraightBallStumping.Position - new Vector3(0, 0, isSpin ? 0 : .35f),
            _ => wicketKeeperLegSideBallStumping.Position + new Vector3(inwards, 0, 0),
        };
    }

    private void EnableWicketKeeperToCollectBall()
    {
        WicketKeeperReachedToStump = true;
        doesKeeperReachedTheStumps = isKeeperMissActionIntiated;
        wicketKeeperAnimation.updateSpeed(0);
        wicketKeeperAnimation.crossFadeCatch("AwaitThrow", .1f);
        FaceAsKeeper(fielder10FocusGObjToCollectTheBall);
        SettleStance();
        if (wicketKeeperStatus is KeeperStatus.None or KeeperStatus.CatchAttempt)
        {
            wicketKeeperStatus = KeeperStatus.WaitToCollect;
        }
    }

    /// <summary>He gives up what is only worth while somebody runs.</summary>
    private void SettleStance()
    {
        var toBall = GroundPlan.Distance(wicketKeeperTransform.Position, ballTransform.Position);
        if (!IsAnybodyRunning || (keeperStance.Variant >= 10 && toBall < 15))
        {
            keeperStance = default;
        }
        else if (toBall > 35 && KeeperStance.CanDive(ballAngle) && Dice.Below(0, 10) > 3)
        {
            (keeperStance, diveFrom) = (KeeperStance.Diving, stump1Spot.Position + KeeperStance.DiveFrom(ballAngle));
        }
    }

    /// <summary>The throw is long: he steps back to take ball and bails in one dive.</summary>
    private void moveWicketKeeperBack()
    {
        hasSteppedBack = true;
        wicketKeeperAnimation.updateSpeed(1);
        wicketKeeperAnimation.crossFade("Run");
        wicketKeeperTransform.StopTweens();
        Dash(diveFrom, .5f, EnableWicketKeeperToCollectAndDive);
    }

    private void EnableWicketKeeperToCollectAndDive()
    {
        wicketKeeperAnimation.updateSpeed(0);
        wicketKeeperAnimation.play("AwaitThrow");
        FaceAsKeeper(stump1Spot.Position);
    }

    private IEnumerator<Wait> RecoverAfterMiss()
    {
        yield return new Wait(Until: () => !IsKeeperDown);
        MoveWicketKeeperToStumps();
    }

    private void wicketKeeperCatchMissActions() => WicketKeeperPostBattingActions();

    private void WicketKeeperPostBattingActions()
    {
        switch (wicketKeeperStatus)
        {
            case KeeperStatus.WaitToCollect when IsThrownToKeeper && keeperStance.Dives && !hasSteppedBack: moveWicketKeeperBack(); break;
            case KeeperStatus.WaitToCollect when IsThrownToKeeper: AwaitReturn(); break;
            case KeeperStatus.CollectTheThrow or KeeperStatus.CollectTheThrowAndStump: CollectReturn(); break;
            case KeeperStatus.StandAtFront: FlickAtStumps(); break;
            case KeeperStatus.End:
                wicketKeeperStatus = KeeperStatus.LoopEnd;
                EndWith(EndBall(1));
                break;
        }
    }

    private bool IsThrownToKeeper => ballStatus == BallStatus.Throw && savedThrowTo == "WicketKeeper" && !isDirectHitHitted;

    private void AwaitReturn()
    {
        if (GroundPlan.Distance(wicketKeeperTransform.Position, ballTransform.Position) >= Hit.Travel(6))
        {
            return;
        }
        canTakeRun = false;
        disableRunCancelBtn();
        runOutMadeBy = "keeper";
        var breaksWicket = isBatsmanRunOut() || IsAnybodyRunning;
        wicketKeeperStatus = breaksWicket ? KeeperStatus.CollectTheThrowAndStump : KeeperStatus.CollectTheThrow;
        wicketKeeperAnimationClip = breaksWicket ? keeperStance.Stumps : keeperStance.Gathers;
        wicketKeeperAnimation.setSpeed(breaksWicket && keeperStance.Dives ? 1.8f : 1);
        wicketKeeperAnimation.crossFadeCatch(wicketKeeperAnimationClip, 0);
    }

    private void CollectReturn()
    {
        if (Ball.Hand is null)
        {
            if (!HasThrowArrived(wicketKeeperTransform.Position))
            {
                return;
            }
            Ball.Hold(KeeperRightHand);
            FaceAsKeeper(stump1Spot.Position);
        }
        if (wicketKeeperStatus == KeeperStatus.CollectTheThrow)
        {
            CountDivedRun();
            wicketKeeperStatus = KeeperStatus.End;
        }
        else if (keeperStance.IsInFront)
        {
            wicketKeeperStatus = KeeperStatus.StandAtFront;
        }
        else if (wicketKeeperAnimation.IsWicketKeeperStumping() || IsKeeperClipOver)
        {
            BreakWicketAsKeeper();
        }
    }

    /// <summary>In front of the stumps he has no time to turn round.</summary>
    private void FlickAtStumps()
    {
        var (ball, stumps) = (ballTransform.Position, directHiRefSpot1.Position);
        if (ballStatus != BallStatus.KeepersThrow)
        {
            if (wicketKeeperAnimation.isWKThrowing() || IsKeeperClipOver)
            {
                var top = keeperStance.Variant == 5 ? .75f : .25f;
                Ball.Launch(BallFlight.Arc(GroundPlan.Bearing(ball, stumps), 5, GroundPlan.Distance(ball, stumps), top, ball.Y), BallStatus.KeepersThrow);
            }
        }
        else if (GroundPlan.Distance(ball, stumps) < FlickArrives || Ball.HasPassed(stumps))
        {
            Ball.Launch(Ball.Flight with { Speed = 2 }, BallStatus.OffTheStumps);
            BreakWicketAsKeeper();
        }
    }

    /// <summary>Every clip ends, with or without its mark.</summary>
    private bool IsKeeperClipOver => wicketKeeperAnimation.isCurrentAnimCompleted() >= 1;

    private void BreakWicketAsKeeper()
    {
        wicketKeeperStatus = KeeperStatus.RunOutAppeal;
        BreakWicket(stump1, "keeper");
    }

    private void FaceAsKeeper(Vector3 place) =>
        wicketKeeperTransform.TurnTo(Aim.Angles(wicketKeeperTransform.Position, place) with { X = 0 }, .2f);

    private void ResetKeeperAtStumps()
    {
        WicketKeeperReachedToStump = doesKeeperReachedTheStumps = hasSteppedBack = false;
        keeperStance = default;
    }
}
