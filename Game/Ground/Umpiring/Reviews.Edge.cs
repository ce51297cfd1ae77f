namespace Game;

/// <summary>The ball may have touched the bat on its way to the keeper. Only where a side has reviews left is that in doubt.</summary>
public sealed partial class Reviews
{
    /// <summary>Everybody shouts for a catch: off a real edge, and now and then where the ball only passed the bat closely.</summary>
    private bool IsEdgeAppeal =>
        play.Rules.HasReviews && CONTROLLER.TeamList.Any(static club => club.noofDRSLeft > 0) && play.IsCatchAllowed
            && !play.wideBall
        && (play.edgeCatch ? play.ballNoOfBounce == 0 : play.ballStatus == BallStatus.Bowling && batting.IsStroke && Dice.Below(0, 3) == 0);

    /// <summary>The keeper has taken the ball: whether the side in the field appeals.</summary>
    public bool AppealForEdge()
    {
        if (!IsEdgeAppeal)
        {
            return false;
        }
        (savedUltraEdgeAppeal, isUltraEdgeOut, isMildEdge) = (true, play.edgeCatch, Dice.ForShow.Below(0, 2) == 0);
        celebrations.makeFieldersToAppeal(play.mainUmpireTransform);
        ballEnd.EndWith(AnswerEdge());
        return true;
    }

    /// <summary>The umpire sends many of them upstairs himself; of the others he gives one in three.</summary>
    private IEnumerator<Wait> AnswerEdge()
    {
        yield return .5f;
        GroundCues.Sound?.PlayInGroundSounds("Howzaat");
        yield return 1;
        umpiring.showMainUmpireForNoBallAction();
        if (Dice.Below(0, 25) > 10)
        {
            play.mainUmpireAnimation.play("Drs_3rdUmpire");
            yield return 2;
            yield return play.Run(WatchReview());
            umpiring.showMainUmpireForNoBallAction();
            appeals.GiveEdge(isUltraEdgeOut);
            yield return 2;
        }
        else
        {
            appeals.GiveEdge(Dice.Below(0, 3) == 0);
            yield return 3;
            if (play.CanReview && (Aggrieved == Sides.UserClub || Dice.Below(0, 50) > 25))
            {
                yield return play.Run(play.ReviewDecision());
            }
        }
        ballEnd.ReportBall(appeals.LBW ? new BallReport(Wicket: WicketType.CaughtBehind, Out: CONTROLLER.StrikerIndex) : new BallReport());
    }
}
