namespace Game;

/// <summary>The keeper at his stumps: he waits for the return and breaks the wicket.</summary>
public sealed class KeeperAtStumps(
    FieldOfPlay play, Appeals appeals, BallEnd ballEnd, BallInPlay ballInPlay, Fielding fielding, Running running)
{
    // Metres.
    private const float FlickReach = .14f; // from the stumps, where a flicked ball has hit them
    private const float NearBall = 15; // a ball so near leaves no time for anything special
    private const float FarBall = 35; // and one so far away time enough for a dive to the stumps

    /// <summary>Metres a second, from a standing start to a stand.</summary>
    private const float DashPace = 4.8f;

    private readonly SceneObject
        wicketKeeperStraightBallStumping = FieldOfPlay.At("WicketKeeperStraightBallStumpingPos"),
        wicketKeeperLegSideBallStumping = FieldOfPlay.At("WicketKeeperLegSideBallStumpingPos"),
        wicketKeeperOffSideBallStumping = FieldOfPlay.At("WicketKeeperOffSideBallStumpingPos");

    /// <summary>He has come to his place at the stumps; the second time, after he had let the ball through.</summary>
    public bool WicketKeeperReachedToStump { get; private set; }
    public bool doesKeeperReachedTheStumps { get; private set; }

    private readonly List<int> newStumpingAnimations = [];

    public KeeperStance keeperStance { get; private set; }

    /// <summary>Where play has him wait, also while he is still on his way there.</summary>
    public Vector3 PlaceAtStumps => placeAtStumps ?? play.wicketKeeperTransform.Position;

    private Vector3? placeAtStumps;

    /// <summary>Where a dive to the stumps begins; he goes there when the throw comes.</summary>
    private Vector3 diveFrom;

    private bool hasSteppedBack;

    /// <summary>He gets up after a miss and comes to the stumps.</summary>
    private Routine? recovery;

    /// <summary>He lies where he missed the ball.</summary>
    private bool IsKeeperDown => play.isKeeperMissActionIntiated && play.wicketKeeperAnimation.isCurrentAnimCompleted() < .9f
        && Clock.Now < ballInPlay.ballConnectedTiming + 2 && !doesKeeperReachedTheStumps;

    /// <summary>Runs to the place from which he will break the wicket.</summary>
    public void MoveWicketKeeperToStumps()
    {
        if (IsKeeperDown)
        {
            return;
        }
        var isSpin = play.IsSpinner;
        keeperStance = play.ChooseStance();
        WicketKeeperReachedToStump = false;
        var place = keeperStance.Variant == 0 ? UsualPlaceAtStumps(isSpin) : play.stump1Spot.Position + keeperStance.Place(play.ballAngle, isSpin);
        placeAtStumps = place;
        var keeper = play.wicketKeeperTransform;
        keeper.StopTweens();
        play.wicketKeeperAnimation.updateSpeed(isSpin ? .6f : .9f);
        play.wicketKeeperAnimation.crossFadeCatch("Run", .35f);
        keeper.TurnTo(Aim.Angles(keeper.Position, place), .15f);
        Dash(place, play.currentBowlerType switch { "fast" => 1, "medium" => .7f, _ => .5f }, EnableWicketKeeperToCollectBall);
    }

    /// <summary>How the keeper waits for a return.</summary>
    public KeeperStance ChooseStance() => KeeperStance.Draw(play.ballAngle, play.IsSpinner, newStumpingAnimations);

    /// <param name="seconds">As long as he takes, or longer where it is far.</param>
    private void Dash(Vector3 place, float seconds, Action then)
    {
        var far = GroundPlan.Distance(play.wicketKeeperTransform.Position, place);
        play.wicketKeeperTransform.MoveTo(place, Math.Max(seconds, far / DashPace)).Ease(Ease.InOutSine).Then(then);
    }

    /// <summary>Behind the stumps, or on the side to which the ball did not go.</summary>
    private Vector3 UsualPlaceAtStumps(bool isSpin)
    {
        var inwards = isSpin ? .2f : .45f;
        return play.ballAngle switch
        {
            >= 90 and <= 210 => wicketKeeperOffSideBallStumping.Position - new Vector3(inwards, 0, 0),
            > 210 and < 330 => wicketKeeperStraightBallStumping.Position - new Vector3(0, 0, isSpin ? 0 : .35f),
            _ => wicketKeeperLegSideBallStumping.Position + new Vector3(inwards, 0, 0),
        };
    }

    private void EnableWicketKeeperToCollectBall()
    {
        WicketKeeperReachedToStump = true;
        doesKeeperReachedTheStumps = play.isKeeperMissActionIntiated;
        play.wicketKeeperAnimation.updateSpeed(0);
        play.wicketKeeperAnimation.crossFadeCatch("AwaitThrow", .1f);
        FaceAsKeeper(fielding.fielder10FocusGObjToCollectTheBall);
        SettleStance();
        if (play.wicketKeeperStatus is KeeperStatus.None or KeeperStatus.CatchAttempt)
        {
            play.wicketKeeperStatus = KeeperStatus.WaitToCollect;
        }
    }

    /// <summary>The keeper gives up what is only worth while somebody runs.</summary>
    private void SettleStance()
    {
        var toBall = GroundPlan.Distance(play.wicketKeeperTransform.Position, play.ballTransform.Position);
        if (!running.IsAnybodyRunning || (keeperStance.Variant >= 10 && toBall < NearBall))
        {
            keeperStance = default;
        }
        else if (toBall > FarBall && KeeperStance.CanDive(play.ballAngle) && Dice.Below(0, 10) > 3)
        {
            (keeperStance, diveFrom) = (KeeperStance.Diving, play.stump1Spot.Position + KeeperStance.DiveFrom(play.ballAngle));
        }
    }

    /// <summary>The throw is long: he steps back to take ball and bails in one dive.</summary>
    private void moveWicketKeeperBack()
    {
        hasSteppedBack = true;
        play.wicketKeeperAnimation.updateSpeed(1);
        play.wicketKeeperAnimation.crossFade("Run");
        play.wicketKeeperTransform.StopTweens();
        Dash(diveFrom, .5f, EnableWicketKeeperToCollectAndDive);
    }

    private void EnableWicketKeeperToCollectAndDive()
    {
        play.wicketKeeperAnimation.updateSpeed(0);
        play.wicketKeeperAnimation.play("AwaitThrow");
        FaceAsKeeper(play.stump1Spot.Position);
    }

    /// <summary>The ball has gone past him: he is needed at the stumps again.</summary>
    public void OnMissed()
    {
        doesKeeperReachedTheStumps = false;
        recovery = play.Run(RecoverAfterMiss());
    }

    private IEnumerator<Wait> RecoverAfterMiss()
    {
        yield return new Wait(Until: () => !IsKeeperDown);
        MoveWicketKeeperToStumps();
    }

    public void wicketKeeperCatchMissActions() => WicketKeeperPostBattingActions();

    public void WicketKeeperPostBattingActions()
    {
        switch (play.wicketKeeperStatus)
        {
            case KeeperStatus.WaitToCollect when IsThrownToHim && keeperStance.Dives && !hasSteppedBack: moveWicketKeeperBack(); break;
            case KeeperStatus.WaitToCollect when IsThrownToHim: AwaitReturn(); break;
            case KeeperStatus.CollectTheThrow or KeeperStatus.CollectTheThrowAndStump: CollectReturn(); break;
            case KeeperStatus.StandAtFront: FlickAtStumps(); break;
            case KeeperStatus.End:
                play.wicketKeeperStatus = KeeperStatus.LoopEnd;
                ballEnd.EndWith(ballEnd.EndBall(1));
                break;
        }
    }

    private bool IsThrownToHim => play.ballStatus == BallStatus.Throw && play.savedThrowTo == "WicketKeeper" && !play.isDirectHitHitted;

    private void AwaitReturn()
    {
        if (GroundPlan.Distance(play.wicketKeeperTransform.Position, play.ballTransform.Position) >= ballInPlay.Hit.Travel(6))
        {
            return;
        }
        running.StopRunning();
        var breaksWicket = appeals.isBatsmanRunOut() || running.IsAnybodyRunning;
        play.wicketKeeperStatus = breaksWicket ? KeeperStatus.CollectTheThrowAndStump : KeeperStatus.CollectTheThrow;
        play.wicketKeeperAnimationClip = breaksWicket ? keeperStance.Stumps : keeperStance.Gathers;
        play.wicketKeeperAnimation.setSpeed(breaksWicket && keeperStance.Dives ? 1.8f : 1);
        play.wicketKeeperAnimation.crossFadeCatch(play.wicketKeeperAnimationClip, 0);
    }

    private void CollectReturn()
    {
        if (play.Ball.Hand is null)
        {
            if (!appeals.HasThrowArrived(play.wicketKeeperTransform.Position))
            {
                return;
            }
            play.Ball.Hold(play.KeeperRightHand);
            GroundCues.Sound?.PlayNoise(FieldNoise.Hands);
            FaceAsKeeper(play.stump1Spot.Position);
        }
        if (play.wicketKeeperStatus == KeeperStatus.CollectTheThrow)
        {
            running.CountDivedRun();
            play.wicketKeeperStatus = KeeperStatus.End;
        }
        else if (keeperStance.IsInFront)
        {
            play.wicketKeeperStatus = KeeperStatus.StandAtFront;
        }
        else if (play.wicketKeeperAnimation.IsWicketKeeperStumping())
        {
            BreakWicketAsKeeper();
        }
    }

    /// <summary>In front of the stumps he has no time to turn round.</summary>
    private void FlickAtStumps()
    {
        var (ball, stumps) = (play.ballTransform.Position, play.directHiRefSpot1.Position);
        if (play.ballStatus != BallStatus.KeepersThrow)
        {
            if (play.wicketKeeperAnimation.isWKThrowing())
            {
                var top = keeperStance.Variant == 5 ? .75f : .25f;
                var flick = BallFlight.Arc(GroundPlan.Bearing(ball, stumps), 5, GroundPlan.Distance(ball, stumps), top, ball.Y);
                play.Ball.Launch(flick, BallStatus.KeepersThrow);
            }
        }
        else if (GroundPlan.Distance(ball, stumps) < FlickReach || play.Ball.HasPassed(stumps))
        {
            play.Ball.Launch(play.Ball.Flight with { Speed = 2 }, BallStatus.OffTheStumps);
            BreakWicketAsKeeper();
        }
    }

    private void BreakWicketAsKeeper()
    {
        play.wicketKeeperStatus = KeeperStatus.RunOutAppeal;
        appeals.BreakWicket(play.stump1, "keeper");
    }

    private void FaceAsKeeper(Vector3 place) =>
        play.wicketKeeperTransform.TurnTo(Aim.Angles(play.wicketKeeperTransform.Position, place) with { X = 0 }, .2f);

    public void ResetKeeperAtStumps()
    {
        recovery?.Halt();
        WicketKeeperReachedToStump = doesKeeperReachedTheStumps = hasSteppedBack = false;
        (keeperStance, placeAtStumps) = (default, null);
    }
}
