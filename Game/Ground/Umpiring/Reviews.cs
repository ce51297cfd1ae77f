namespace Game;

/// <summary>The side against which a leg-before appeal was decided may have it looked at again.</summary>
public sealed partial class Reviews(
    FieldOfPlay play, Appeals appeals, BallEnd ballEnd, Batting batting, Celebrations celebrations, GroundCues groundCues,
    Playback playback, Umpiring umpiring)
{
    private readonly ReviewOffer reviewOffer = FieldOfPlay.Driver<ReviewOffer>("ReviewOffer");

    /// <summary>The batting side when it was given out, else the bowling side.</summary>
    private TeamInfo Aggrieved => appeals.LBW ? Sides.BattingClub : CONTROLLER.TeamList[CONTROLLER.BowlingTeamIndex];

    /// <summary>The pictures of this ball tell whether it touched the bat, and whether it did.</summary>
    public bool savedUltraEdgeAppeal, isUltraEdgeOut;

    /// <summary>It was the faintest of touches.</summary>
    public bool isMildEdge { get; private set; }

    public bool CanReview => Aggrieved.noofDRSLeft > 0 && play.Rules.HasReviews;

    /// <summary>The computer always asks; the player is asked. <see cref="Appeals.LBW"/> holds the decision that counts.</summary>
    public IEnumerator<Wait> ReviewDecision()
    {
        var replays = play.GameModelScript.Replays;
        if (Aggrieved == Sides.UserClub)
        {
            reviewOffer.ShowMe(appeals.LBW ? "Given out" : "Given not out", Aggrieved.noofDRSLeft);
            yield return new Wait(Until: () => reviewOffer.Answer is not null);
            if (reviewOffer.Answer == false)
            {
                replays.OnNoReview(isGivenOut: appeals.LBW);
                yield break;
            }
        }
        GroundCues.Say(new Cue(appeals.LBW ? CueEvent.BatterAsksForReview : CueEvent.CaptainAsksForReview));
        var isAsked = false;
        replays.OnReviewAsked(appeals.LBW ? "battingTeam" : "bowlingTeam", Aggrieved == Sides.UserClub ? "user" : "computer");
        play.GameModelScript.CutScenesScript.showBatsmanForDRS(() => isAsked = true);
        yield return new Wait(Until: () => isAsked);
        umpiring.UmpireCameraOn(new(new(0, 1.5f, -12), new(-2, 180, 0), 30));
        yield return play.Run(WatchReview());

        var review = Review.Of(appeals.LBW, savedUltraEdgeAppeal
            ? isUltraEdgeOut
            : LbwRule.IsOut(play.ballHeightAtStump, play.ballSpotAtStump.Position.X, appeals.ballInline, canBeReviewed: false));
        Aggrieved.noofDRSLeft -= review.IsUpheld ? 1 : 0;
        appeals.TellReview(review);
        if (!savedUltraEdgeAppeal)
        {
            TalkAbout(review);
        }
        yield return Math.Max(0, play.mainUmpireAnimation.isAnimationIsPlaying(review.Clip) - review.Early);
    }

    /// <summary>The crowd, too, is stirred by an umpire who takes his word back.</summary>
    private void TalkAbout(Review review)
    {
        GroundCues.Say(new Cue(review.Remark));
        if (!review.IsUpheld)
        {
            groundCues.CheerWicket(5);
        }
    }

    private IEnumerator<Wait> WatchReview()
    {
        // The pictures are those of a review and not of an ordinary replay.
        play.GameModelScript.Replays.OnReview(true);
        yield return play.Run(playback.WatchReplay());
        play.GameModelScript.Replays.OnReview(false);
    }

    public void ResetReviews() => savedUltraEdgeAppeal = isUltraEdgeOut = false;
}
