namespace Game;

/// <summary>The side against which a leg-before appeal was decided may have it looked at again.</summary>
public abstract partial class GroundPlay
{
    private readonly ReviewOffer reviewOffer = Driver<ReviewOffer>("ReviewOffer");

    /// <summary>The batting side when it was given out, else the bowling side.</summary>
    private TeamInfo Aggrieved => LBW ? Sides.BattingClub : CONTROLLER.TeamList[CONTROLLER.BowlingTeamIndex];

    /// <summary>The pictures are those of a review and not of an ordinary replay.</summary>
    private bool IsReviewed
    {
        get => GameModelScript.CutScenesScript.askedForReview;
        set => GameModelScript.CutScenesScript.askedForReview = value;
    }

    private bool CanReview => Aggrieved.noofDRSLeft > 0 && Rules.HasReviews;

    /// <summary>The computer always asks; the player is asked. <see cref="LBW"/> holds the decision that counts.</summary>
    private IEnumerator<Wait> ReviewDecision()
    {
        var scenes = GameModelScript.CutScenesScript;
        if (Aggrieved == UserTeam)
        {
            reviewOffer.ShowMe(LBW ? "Given out" : "Given not out", Aggrieved.noofDRSLeft);
            yield return new Wait(Until: () => reviewOffer.Answer is not null);
            if (reviewOffer.Answer == false)
            {
                scenes.noReviewSkip = LBW ? -1 : 1;
                yield break;
            }
        }
        Say(new Cue(CueEvent.Review, LBW ? 2 : 3));
        var isAsked = false;
        scenes.noReviewSkip = -1;
        (scenes.drsAppealBy, scenes.drsAppealTeam) = (LBW ? "battingTeam" : "bowlingTeam", Aggrieved == UserTeam ? "user" : "computer");
        scenes.showBatsmanForDRS(() => isAsked = true);
        yield return new Wait(Until: () => isAsked);
        UmpireCameraOn(new(new(0, 1.5f, -12), new(-2, 180, 0), 30));
        yield return Run(WatchReview());

        var review = Review.Of(LBW, savedUltraEdgeAppeal
            ? isUltraEdgeOut
            : LbwRule.IsOut(ballHeightAtStump, ballSpotAtStump.Position.X, ballInline, canBeReviewed: false));
        Aggrieved.noofDRSLeft -= review.IsUpheld ? 1 : 0;
        LBW = review.IsOut;
        UmpireCameraOn(new(new(-3.25f, 1.25f, -12.25f), new(-9.5f, 137.5f, 0), 40));
        mainUmpireAnimation.play(review.Clip);
        yield return Math.Max(0, mainUmpireAnimation.isAnimationIsPlaying(review.Clip) - review.Early);
    }

    private IEnumerator<Wait> WatchReview()
    {
        IsReviewed = true;
        yield return Run(WatchReplay());
        IsReviewed = false;
    }
}
