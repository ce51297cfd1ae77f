namespace Game;

/// <summary>The ball may have touched the bat on its way to the keeper. Only where a side has reviews left is that in doubt.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Everybody shouts for a catch: off a real edge, and now and then where the ball only passed the bat closely.</summary>
    private bool IsEdgeAppeal =>
        Rules.HasReviews && CONTROLLER.TeamList.Any(static club => club.noofDRSLeft > 0) && IsCatchAllowed && !wideBall
        && (edgeCatch ? ballNoOfBounce == 0 : ballStatus == BallStatus.Bowling && IsStroke && Dice.Below(0, 3) == 0);

    private void AppealForEdge()
    {
        (savedUltraEdgeAppeal, isUltraEdgeOut, isMildEdge) = (true, edgeCatch, Dice.ForShow.Below(0, 2) == 0);
        makeFieldersToAppeal();
        EndWith(AnswerEdge());
    }

    /// <summary>The umpire sends many of them upstairs himself; of the others he gives one in three.</summary>
    private IEnumerator<Wait> AnswerEdge()
    {
        yield return .5f;
        Sound?.PlayInGroundSounds("Howzaat");
        yield return 1;
        showMainUmpireForNoBallAction();
        if (Dice.Below(0, 25) > 10)
        {
            mainUmpireAnimation.play("Drs_3rdUmpire");
            yield return 2;
            yield return Run(WatchReview());
            LBW = isUltraEdgeOut;
            showMainUmpireForNoBallAction();
            GiveEdge();
            yield return 2;
        }
        else
        {
            LBW = Dice.Below(0, 3) == 0;
            GiveEdge();
            yield return 3;
            if (CanReview && (Aggrieved == UserTeam || Dice.Below(0, 50) > 25))
            {
                yield return Run(ReviewDecision());
            }
        }
        ReportBall(LBW ? new BallReport(Wicket: WicketType.CaughtBehind, Out: CONTROLLER.StrikerIndex) : new BallReport());
    }

    private void GiveEdge()
    {
        if (LBW)
        {
            SignalOut(SpriteList.CaughtSprite);
            makeFieldersToCelebrateAfterUmpireDecision();
        }
        else
        {
            mainUmpireAnimation.play("NotOut");
        }
    }
}
