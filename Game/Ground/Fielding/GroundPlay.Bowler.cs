namespace Game;

/// <summary>The bowler as a fielder, once he has bowled.</summary>
public abstract partial class GroundPlay
{
    /// <summary>"straightDown", "offSide" or "legSide": where he waits for a throw.</summary>
    public string postBattingStumpFielderDirection = "";

    private float bowlerDelayStartTime;

    private Fielder BowlerInField => Fielders[noOfFielders];

    /// <summary>Nothing to do while he is one of those who chase the ball.</summary>
    private void ActivateBowler()
    {
        if (!canActivateBowler || (bowlerCanField && !isDirectHitMissed))
        {
            return;
        }
        switch (fielder10Action)
        {
            case "idle" when ballStatus == "onPads" && !lbwAppeal: RunToDeadBall(); break;
            case "run": ReachDeadBall(); break;
            case "pickupAttempt": PickUpDeadBall(); break;
            case "idle" when ballStatus == "shotSuccess" && !defensePlayed: GoToStumps(); break;
            case "reachedNonStickerStump": RunToMark(); break;
            case "waitForBall" when ballOnboundaryLine: fielder10Action = "finish"; break;
            case "waitToCollect": AwaitThrow(); break;
            case "collectTheThrow" or "collectTheThrowAndStump": CollectThrow(); break;
        }
    }

    /// <summary>The ball lies at the striker's feet.</summary>
    private void RunToDeadBall()
    {
        BowlerInField.StartRunning();
        fielder10Action = "run";
    }

    private void ReachDeadBall()
    {
        var bowler = BowlerInField;
        var ball = ballTransform.Position with { Y = 0 };
        bowler.RunTo(ball, 6);
        if (GroundPlan.Distance(bowler.Place, ball) < 1)
        {
            Begin(bowler, new Take(1), TakeKind.Normal);
            fielder10Action = "pickupAttempt";
        }
    }

    private void PickUpDeadBall()
    {
        if (BowlerInField.Script.IsPickedTheBall())
        {
            Ball.Hold(BowlerInField.BallHand);
            fielder10Action = "pickedup";
            EndWith(EndBall(.8f));
        }
    }

    /// <summary>Back to his wicket, on the side where the ball went.</summary>
    private void GoToStumps()
    {
        var bowler = BowlerInField;
        if (ballResult == "wicket")
        {
            fielder10Action = "finish";
            return;
        }
        bowlerDelayStartTime = bowlerDelayStartTime < 0 ? Clock.Now : bowlerDelayStartTime;
        var isAtOnce = ballAngle is > 225 and < 315 && ballTimingFirstBounceDistance < 30;
        if (Clock.Now < bowlerDelayStartTime + (isAtOnce ? 0 : 1))
        {
            return;
        }
        postBattingStumpFielderDirection = GroundPlan.Bearing(stump2Spot.Position, fielder10FocusGObjToCollectTheBall) switch
        {
            >= 225 and <= 315 => "straightDown",
            >= 90 and < 225 => "offSide",
            _ => "legSide",
        };
        bowler.StartRunning();
        fielder10Action = "reachedNonStickerStump";
    }

    private void RunToMark()
    {
        var (bowler, mark) = (BowlerInField, BowlersMark());
        bowler.RunTo(mark, shortestBallPickupDistance > 35 || ballTimingFirstBounceDistance > 40 ? 5 : 6);
        if (GroundPlan.Distance(bowler.Place, mark) < .05f)
        {
            EnableFielder10ToCollectBall();
        }
    }

    private void EnableFielder10ToCollectBall()
    {
        BowlerInField.SetPace(0);
        BowlerInField.TurnTo(fielder10FocusGObjToCollectTheBall, .3f);
        fielder10Action = "waitForBall";
    }

    private void AwaitThrow()
    {
        var bowler = BowlerInField;
        if (isDirectHitHitted || GroundPlan.Distance(bowler.Place, ballTransform.Position) >= Hit.Travel(7))
        {
            return;
        }
        canTakeRun = false;
        disableRunCancelBtn();
        runOutMadeBy = "bowler";
        fielder10Action = isBatsmanRunOut() || IsAnybodyRunning ? "collectTheThrowAndStump" : "collectTheThrow";
        bowler.Script.CustomCrossFadeAnimation(fielder10Action == "collectTheThrowAndStump" ? "CollectAndStump" : postBattingStumpFielderDirection switch
        {
            "legSide" => "Stumps_BallCollect03",
            "offSide" => "Stumps_BallCollect02",
            _ => "Stumps_BallCollect01",
        }, .05f);
    }

    private void CollectThrow()
    {
        var bowler = BowlerInField;
        if (Ball.Hand is null)
        {
            if (!HasThrowArrived(bowler.Place))
            {
                return;
            }
            Ball.Hold(bowler.BallHand);
            bowler.TurnTo(stump2Spot.Position, .1f);
        }
        if (fielder10Action == "collectTheThrow")
        {
            fielder10Action = "end";
            CountDivedRun();
            EndWith(EndBall(1));
        }
        else if (bowler.Script.IsBowlerStumped())
        {
            fielder10Action = "runOutAppeal";
            BreakWicket(stump2, "bowler");
        }
    }

    private void ResetBowlerFielding()
    {
        fielder10Transform.StopTweens();
        fielder10Action = postBattingStumpFielderDirection = "";
        canActivateBowler = bowlerCanField = false;
        bowlerDelayStartTime = -1;
    }
}
