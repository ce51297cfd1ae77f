/*
 * Plays out an appeal for leg before, whose first answer must stand in LBW beforehand.
 * CanMadeLBWAppeal raises the shout and ends the ball with AnswerLegBefore, which signals, offers
 * a review and reports the ball by LBW as it then stands.
 */
namespace Game;

/// <summary>The ball hit the pads in front of the stumps.</summary>
public abstract partial class GroundPlay
{
    private static readonly string[] wicketKeeperAppeal = ["FielderAppeal1", "FielderAppeal3", "FielderAppeal5"];

    private void CanMadeLBWAppeal()
    {
        fielder10Action = BowlerAction.LbwAppeal;
        makeFieldersToAppeal();
        Say(new Cue(CueEvent.Review, LBW ? 0 : 1));
        EndWith(AnswerLegBefore());
    }

    /// <summary>The loudest appeals are for those that are out.</summary>
    private IEnumerator<Wait> AnswerLegBefore()
    {
        yield return .5f;
        Sound?.PlayInGroundSounds(LBW ? "Howzaat" : "HowzaatHalfHearted");
        yield return 1;
        showMainUmpireForNoBallAction();
        if (LBW)
        {
            SignalOut(SpriteList.LBWSprite);
            makeFieldersToCelebrateAfterUmpireDecision();
        }
        else
        {
            mainUmpireAnimation.play("NotOut");
            makeFieldersToDoLBWAppealDisappointment();
        }
        yield return 2;
        // Kept from before the review, which may cost the side its last one or turn LBW, and with
        // it Aggrieved, round.
        var isReviewed = CanReview;
        if (isReviewed)
        {
            yield return Run(ReviewDecision());
        }
        // Read afresh: a batsman given out above may be not out by now, and the reverse.
        if (LBW)
        {
            Cutaways.ShowWicket(after: 0);
            ReportBall(new BallReport(Wicket: WicketType.Lbw, Out: CONTROLLER.StrikerIndex));
        }
        else if (isReviewed)
        {
            ReportBall(new BallReport());
        }
        else
        {
            ReportAfterReplay(new BallReport());
        }
    }
}
