namespace Game;

/// <summary>The ball hit the pads in front of the stumps.</summary>
public sealed partial class Appeals
{
    /// <summary>What the umpire has answered, also about a catch behind the stumps, and that he was asked for a leg before.</summary>
    public bool LBW;
    public bool lbwAppeal { get; private set; }

    /// <summary>As the ball pitched, and struck the striker, it can be out.</summary>
    public bool ballInline { get; private set; }

    /// <summary>The ball has struck him: whether the side in the field appeals.</summary>
    public bool AppealForLegBefore()
    {
        var (height, across) = (play.ballHeightAtStump, play.ballSpotAtStump.Position.X);
        lbwAppeal = !play.lineFreeHit && !play.overStepBall && LbwRule.IsWorthAppeal(height, across, play.PersonBats);
        if (lbwAppeal)
        {
            var (struck, hand) = (play.ballTransform.Position.X, play.currentBatsmanHand);
            ballInline = LbwRule.MayStrike(struck, hand, batting.IsStroke)
                && (play.ballNoOfBounce == 0 ? Math.Abs(struck) < LbwRule.LegLimit : LbwRule.IsInLine(ballInPlay.pitchedX, hand));
            LBW = play.ChooseLegBefore(height, across);
            CanMadeLBWAppeal();
        }
        return lbwAppeal;
    }

    /// <summary>The umpire's answer to an appeal.</summary>
    /// <param name="height">Where the ball would have passed the stumps.</param>
    public bool ChooseLegBefore(float height, float across) =>
        LbwRule.IsOut(height, across, ballInline, canBeReviewed: Sides.UserClub.noofDRSLeft > 0);

    /// <summary>The side in the field appeals, and the umpire answers.</summary>
    public void CanMadeLBWAppeal()
    {
        // The bowler shouts with the others, and fetches no ball.
        play.fielder10Action = BowlerAction.LbwAppeal;
        celebrations.makeFieldersToAppeal(play.mainUmpireTransform);
        GroundCues.CueAppealForLegBefore(isSure: LBW);
        ballEnd.EndWith(AnswerLegBefore());
    }

    /// <summary>The loudest appeals are for those that are out.</summary>
    private IEnumerator<Wait> AnswerLegBefore()
    {
        yield return .5f;
        GroundCues.Sound?.PlayInGroundSounds(LBW ? "Howzaat" : "HowzaatHalfHearted");
        yield return 1;
        umpiring.showMainUmpireForNoBallAction();
        if (LBW)
        {
            celebrations.SignalOut(SpriteList.LBWSprite);
            groundCues.CheerWicket(3);
            celebrations.makeFieldersToCelebrateAfterUmpireDecision(play.fielder10Transform);
        }
        else
        {
            celebrations.SignalNotOut();
            GroundCues.Sound?.LowerCrowdAmbienceByOneLevel();
            celebrations.makeFieldersToDoLBWAppealDisappointment();
        }
        yield return 2;
        var isReviewed = play.CanReview;
        if (isReviewed)
        {
            yield return play.Run(play.ReviewDecision());
        }
        if (LBW)
        {
            // The word of a hat-trick comes with the score, and has to be read beside him: none lies over faces.
            var isHatTrick = play.Rules.HasMilestones && Sides.CurrentBowler.WicketsInBallCount % 3 == 2;
            celebrations.ShowHero(after: isHatTrick ? Cutaways.FingerSeconds : 0);
            ballEnd.ReportBall(new BallReport(Wicket: WicketType.Lbw, Out: CONTROLLER.StrikerIndex));
        }
        else if (isReviewed)
        {
            ballEnd.ReportBall(new BallReport());
        }
        else
        {
            ballEnd.ReportAfterReplay(new BallReport());
        }
    }

    /// <summary>The umpire gives a catch behind the stumps, or does not.</summary>
    public void GiveEdge(bool isOut)
    {
        LBW = isOut;
        if (isOut)
        {
            celebrations.SignalOut(SpriteList.CaughtSprite);
            celebrations.makeFieldersToCelebrateAfterUmpireDecision(play.fielder10Transform);
        }
        else
        {
            celebrations.SignalNotOut();
        }
    }

    /// <summary>The umpire keeps to his decision after a review, or takes it back.</summary>
    public void TellReview(Review review)
    {
        LBW = review.IsOut;
        umpiring.UmpireCameraOn(new(new(-3.25f, 1.25f, -12.25f), new(-9.5f, 137.5f, 0), 40));
        play.mainUmpireAnimation.play(review.Clip);
    }
}
