namespace Game;

/// <summary>The umpire judges the ball as it passes the striker.</summary>
public sealed partial class Umpiring(
    FieldOfPlay play, BallInPlay ballInPlay, Cameras cameras, Celebrations celebrations, Dressing dressing, GroundCues groundCues)
{
    // Metres.
    public const float BehindCrease = .2f; // from there on a ball has passed the striker
    private const float WidestMiss = .32f; // from the middle stump: such a ball just misses the stumps
    private const float HighestMiss = .9f;

    public bool wideBall, wideBallChecked;
    public bool bouncerBall { get; private set; }

    private readonly SceneObject RHBMinWideLimit = FieldOfPlay.At("RHBMinWideLimit"), LHBMaxWideLimit = FieldOfPlay.At("LHBMaxWideLimit");

    public bool justMissesTheStump { get; private set; }

    /// <summary>Byes, also where no signal tells of them, as after a third umpire's decision.</summary>
    public bool isByesBall => !wideBall && !play.overStepBall && !play.ballHitTheBall && play.currentBallNoOfRuns > 0;

    /// <summary>As soon as the ball has passed the striker, notes in <see cref="wideBall"/> whether it is a wide.</summary>
    public void isWideBall()
    {
        var ball = play.ballTransform.Position;
        if (ball.Z <= play.stump1Crease.Position.Z + BehindCrease)
        {
            return;
        }
        wideBallChecked = true;
        play.HideBowlingSpot();
        justMissesTheStump = Math.Abs(ball.X) <= WidestMiss && ball.Y < HighestMiss && play.savedSummary.Length == 0;
        wideBall = play.Rules.HasWides && play.ChooseWide(ball);
        if (wideBall)
        {
            play.After(GroundCues.SecondsToBeSure, groundCues.CueWide);
        }
        if (play.Rules.HasWides && !wideBall && !play.overStepBall && ball.Y > WideRule.BouncerHeight)
        {
            CountBouncer();
        }
        groundCues.ReactToPassingBall(Math.Abs(ball.X), justMissesTheStump);
    }

    /// <summary>Asks <see cref="WideRule"/> about a ball that passes the striker there.</summary>
    public bool ChooseWide(Vector3 ball)
    {
        var marker = play.IsRightHander ? RHBMinWideLimit : LHBMaxWideLimit;
        var body = Math.Max(play.ToLeg(play.batsmanLeftLegEdge.Position.X), play.ToLeg(play.batsmanRightLegEdge.Position.X));
        return WideRule.For(play.ToLeg(marker.Position.X), play.ToLeg(play.batsmanTransform.Position.X), body).IsWide(play.ToLeg(ball.X));
    }

    /// <summary>A ball that was hit is neither a wide nor a bouncer, but may come straight at the side umpire.</summary>
    public void OnHit()
    {
        (wideBallChecked, wideBall, bouncerBall) = (true, false, false);
        var umpire = GroundPlan.Bearing(ballInPlay.ballTimingOriginTransform.Position, play.sideUmpireTransform.Position);
        if (GroundPlan.Between(umpire, play.ballAngle) < 2)
        {
            sideUmpireMovedAway = true;
            play.sideUmpireAnimation.play("MoveAway");
        }
    }

    public bool IsNextBouncerWide => CONTROLLER.bouncerNo >= WideRule.maxBouncerBallCount;

    private void CountBouncer()
    {
        wideBall = IsNextBouncerWide;
        CONTROLLER.bouncerNo = Math.Min(CONTROLLER.bouncerNo + 1, 3);
        bouncerBall = !wideBall;
        GroundCues.Say(new Cue(wideBall ? CueEvent.BouncerWide : CueEvent.Bouncer));
    }

    public void ResetUmpiring()
    {
        wideBall = wideBallChecked = bouncerBall = justMissesTheStump = false;
        isUmpireInAction = sideUmpireMovedAway = false;
        noBallActionWaitTime = 0;
        UmpireBoard.umpireAdGO(false);
    }
}
