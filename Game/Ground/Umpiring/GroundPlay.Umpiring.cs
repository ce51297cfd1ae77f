namespace Game;

/// <summary>The umpire judges the ball as it passes the striker.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Metres behind the crease from which on a ball has passed the striker.</summary>
    private const float BehindCrease = .2f;

    public bool wideBall, wideBallChecked, bouncerBall, lbwAppeal, LBW;

    private readonly SceneObject RHBMinWideLimit = At("RHBMinWideLimit"), LHBMaxWideLimit = At("LHBMaxWideLimit");

    public bool isByesBall, justMissesTheStump;

    /// <summary>Measured towards the striker's leg side.</summary>
    private float ToLeg(float x) => IsRightHander ? x : -x;

    private void isWideBall()
    {
        var ball = ballTransform.Position;
        if (ball.Z <= stump1Crease.Position.Z + BehindCrease)
        {
            return;
        }
        wideBallChecked = true;
        HideBowlingSpot();
        GameModelScript.ScoreBoardScript.ShowBall();
        justMissesTheStump = Math.Abs(ball.X) <= .32f && ball.Y < .9f && savedSummary.Length == 0;
        wideBall = Rules.HasWides && ChooseWide(ball);
        if (wideBall)
        {
            CueWide();
        }
        if (Rules.HasWides && !wideBall && !overStepBall && ball.Y > WideRule.BouncerHeight)
        {
            CountBouncer();
        }
        ReactToPassingBall(Math.Abs(ball.X));
    }

    /// <summary>Whether the umpire calls a ball wide that passes the striker there.</summary>
    protected virtual bool ChooseWide(Vector3 ball)
    {
        var marker = IsRightHander ? RHBMinWideLimit : LHBMaxWideLimit;
        var body = Math.Max(ToLeg(batsmanLeftLegEdge.Position.X), ToLeg(batsmanRightLegEdge.Position.X));
        return WideRule.For(ToLeg(marker.Position.X), ToLeg(batsmanTransform.Position.X), body).IsWide(ToLeg(ball.X));
    }

    /// <summary>An over has room for a bouncer or two, which the umpire counts; the next is a wide.</summary>
    private bool IsNextBouncerWide => CONTROLLER.bouncerNo >= CONTROLLER.maxBouncerBallCount;

    private void CountBouncer()
    {
        wideBall = IsNextBouncerWide;
        CONTROLLER.bouncerNo = Math.Min(CONTROLLER.bouncerNo + 1, 3);
        bouncerBall = !wideBall;
        Say(new Cue(CueEvent.Bouncer, wideBall ? 1 : 0));
    }

    private void ResetUmpiring()
    {
        isByesBall = justMissesTheStump = false;
        wideBall = wideBallChecked = bouncerBall = lbwAppeal = LBW = savedUltraEdgeAppeal = isUltraEdgeOut = false;
        overStepBall = isUmpireInAction = sideUmpireMovedAway = CONTROLLER.runoutThirdUmpireAppeal = false;
        noBallActionWaitTime = 0;
        ResetDeadBall();
    }
}
