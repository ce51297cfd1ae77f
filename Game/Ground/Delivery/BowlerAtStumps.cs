namespace Game;

/// <summary>The bowler once he has bowled: he goes back to the stumps at his end, and takes what is thrown to him.</summary>
public sealed class BowlerAtStumps(
    FieldOfPlay play, Appeals appeals, BallEnd ballEnd, BallInPlay ballInPlay, Batting batting, Fielding fielding, Running running)
{
    private bool canActivateBowler;

    /// <summary>"straightDown", "offSide" or "legSide": where he waits for a throw.</summary>
    public string postBattingStumpFielderDirection { get; private set; } = "";

    // Metres a second.
    private const float PaceToStumps = 6;
    private const float PaceWithTime = 5;

    // Metres from the bat.
    private const float ShortHit = 30; // he goes back to his stumps at once
    private const float LongHit = 40; // he has time to get there
    private const float LatePickup = 35; // the same

    private const int RuefulWays = 3;

    /// <summary>Seconds in which he turns away from the batsmen.</summary>
    private const float TurningAwaySeconds = .4f;

    /// <summary>Metres from the middle of the pitch to a bowler beside his stumps, at least.</summary>
    private const float BesideStumps = .4f;

    private readonly SceneObject
        stump2Crease = FieldOfPlay.At("Stump2Crease"),
        fielderLegSideBallStumping = FieldOfPlay.At("FielderLegSideBallStumpingPos"),
        fielderOffSideBallStumping = FieldOfPlay.At("FielderOffSideBallStumpingPos");

    private float bowlerDelayStartTime;

    /// <summary>The bowler's last steps are over: he may field.</summary>
    public void OnFollowedThrough()
    {
        canActivateBowler = true;
        play.fielder10Action = BowlerAction.Idle;
    }

    /// <summary>Nothing to do while he is one of those who chase the ball.</summary>
    public void ActivateBowler()
    {
        if (!canActivateBowler || (fielding.bowlerCanField && !play.isDirectHitMissed))
        {
            return;
        }
        switch (play.fielder10Action)
        {
            case BowlerAction.Idle when play.ballStatus == BallStatus.OnPads && !appeals.lbwAppeal: RunToDeadBall(); break;
            case BowlerAction.Run: ReachDeadBall(); break;
            case BowlerAction.PickupAttempt: PickUpDeadBall(); break;
            case BowlerAction.Idle when play.ballStatus == BallStatus.Hit && !batting.defensePlayed: GoToStumps(); break;
            case BowlerAction.ReachedStumps: RunToMark(); break;
            case BowlerAction.WaitForBall when play.ballOnboundaryLine: Finish(); break;
            case BowlerAction.WaitToCollect: AwaitThrow(); break;
            case BowlerAction.CollectTheThrow or BowlerAction.CollectTheThrowAndStump: CollectThrow(); break;
        }
    }

    /// <summary>The ball lies at the striker's feet.</summary>
    private void RunToDeadBall()
    {
        play.BowlerInField.StartRunning();
        play.fielder10Action = BowlerAction.Run;
    }

    private void ReachDeadBall()
    {
        var bowler = play.BowlerInField;
        var ball = play.ballTransform.Position with { Y = 0 };
        bowler.RunTo(ball, PaceToStumps);
        if (GroundPlan.Distance(bowler.Place, ball) < 1)
        {
            // He turns to where he takes it.
            bowler.ChasePoint = ball;
            bowler.BeginTake(play.ChooseTake(bowler.Slot, new Take(TakeClip.Gather)), TakeKind.Normal);
            ballInPlay.KeepPace();
            play.fielder10Action = BowlerAction.PickupAttempt;
        }
    }

    private void PickUpDeadBall()
    {
        if (play.BowlerInField.Script.IsPickedTheBall())
        {
            play.Ball.Hold(play.BowlerInField.BallHand);
            play.fielder10Action = BowlerAction.PickedUp;
            ballEnd.EndWith(ballEnd.EndBall(.8f));
        }
    }

    /// <summary>Back to his wicket, on the side where the ball went.</summary>
    private void GoToStumps()
    {
        if (play.ballResult == "wicket")
        {
            Finish();
            return;
        }
        bowlerDelayStartTime = bowlerDelayStartTime < 0 ? Clock.Now : bowlerDelayStartTime;
        var isAtOnce = play.ballAngle is > 225 and < 315 && ballInPlay.ballTimingFirstBounceDistance < ShortHit;
        if (Clock.Now < bowlerDelayStartTime + (isAtOnce ? 0 : 1))
        {
            return;
        }
        postBattingStumpFielderDirection = GroundPlan.Bearing(play.stump2Spot.Position, fielding.fielder10FocusGObjToCollectTheBall) switch
        {
            >= 225 and <= 315 => "straightDown",
            >= 90 and < 225 => "offSide",
            _ => "legSide",
        };
        ReturnToStumps();
    }

    public void ReturnToStumps()
    {
        play.BowlerInField.StartRunning();
        play.fielder10Action = BowlerAction.ReachedStumps;
    }

    /// <summary>A throw comes to him.</summary>
    public void ExpectThrow(Vector3 from)
    {
        play.BowlerInField.TurnTo(from, .2f);
        play.fielder10Action = BowlerAction.WaitToCollect;
    }

    /// <summary>He is needed no more on this ball.</summary>
    private void Finish() => play.fielder10Action = BowlerAction.Finish;

    /// <summary>The ball is over the rope: he goes back to his mark, unless he has run after it.</summary>
    public void RueBoundary()
    {
        if (fielding.bowlerCanField)
        {
            return;
        }
        Finish();
        var bowler = play.BowlerInField;
        Celebrations.React(bowler, $"RuesBoundary{1 + Sides.BattingClub.currentMatchBalls % RuefulWays}");
        // From beside his stumps he goes straight back, and from before them to the side where no striker comes running.
        var isBeside = MathF.Abs(bowler.Place.X) > BesideStumps;
        var aside = MathF.Sign(bowler.Place.X - play.batsmanTransform.Position.X);
        bowler.TurnTo(bowler.Place + (isBeside ? -Vector3.UnitZ : new Vector3(aside, 0, 0)), TurningAwaySeconds);
    }

    /// <summary>Where he awaits a throw.</summary>
    public Vector3 BowlersMark() => postBattingStumpFielderDirection switch
    {
        "offSide" => fielderOffSideBallStumping.Position,
        "legSide" => fielderLegSideBallStumping.Position,
        _ => stump2Crease.Position,
    };

    private void RunToMark()
    {
        var (bowler, mark) = (play.BowlerInField, BowlersMark());
        var hasTime = fielding.shortestBallPickupDistance > LatePickup || ballInPlay.ballTimingFirstBounceDistance > LongHit;
        bowler.RunTo(mark, hasTime ? PaceWithTime : PaceToStumps);
        if (GroundPlan.Distance(bowler.Place, mark) < .05f)
        {
            EnableFielder10ToCollectBall();
        }
    }

    private void EnableFielder10ToCollectBall()
    {
        play.BowlerInField.SetPace(0);
        play.BowlerInField.Script.CustomCrossFadeAnimation("AwaitThrow", .08f);
        play.BowlerInField.TurnTo(fielding.fielder10FocusGObjToCollectTheBall, .3f);
        play.fielder10Action = BowlerAction.WaitForBall;
    }

    private void AwaitThrow()
    {
        var bowler = play.BowlerInField;
        if (play.isDirectHitHitted || GroundPlan.Distance(bowler.Place, play.ballTransform.Position) >= ballInPlay.Hit.Travel(7))
        {
            return;
        }
        running.StopRunning();
        play.fielder10Action = appeals.isBatsmanRunOut() || running.IsAnybodyRunning
            ? BowlerAction.CollectTheThrowAndStump
            : BowlerAction.CollectTheThrow;
        bowler.Script.CustomCrossFadeAnimation(play.fielder10Action == BowlerAction.CollectTheThrowAndStump ? "CollectAndStump" : postBattingStumpFielderDirection switch
        {
            "legSide" => "Stumps_BallCollect03",
            "offSide" => "Stumps_BallCollect02",
            _ => "Stumps_BallCollect01",
        }, .05f);
    }

    private void CollectThrow()
    {
        var bowler = play.BowlerInField;
        if (play.Ball.Hand is null)
        {
            if (!appeals.HasThrowArrived(bowler.Place))
            {
                return;
            }
            play.Ball.Hold(bowler.BallHand);
            GroundCues.Sound?.PlayNoise(FieldNoise.Hands);
            bowler.TurnTo(play.stump2Spot.Position, .1f);
        }
        if (play.fielder10Action == BowlerAction.CollectTheThrow)
        {
            play.fielder10Action = BowlerAction.End;
            running.CountDivedRun();
            ballEnd.EndWith(ballEnd.EndBall(1));
        }
        else if (bowler.Script.IsBowlerStumped())
        {
            play.fielder10Action = BowlerAction.RunOutAppeal;
            appeals.BreakWicket(play.stump2, "bowler");
        }
    }

    public void ResetBowlerFielding()
    {
        play.fielder10Transform.StopTweens();
        play.fielder10Action = postBattingStumpFielderDirection = "";
        canActivateBowler = false;
        bowlerDelayStartTime = -1;
    }
}
