namespace Game;

/// <summary>The side against which a leg-before appeal was decided may have it looked at again.</summary>
public sealed partial class Reviews(GroundPlay play)
{
    private readonly ReviewOffer reviewOffer = FieldOfPlay.Driver<ReviewOffer>("ReviewOffer");

    private BallTape Tape => play.Tape;

    /// <summary>The batting side when it was given out, else the bowling side.</summary>
    private TeamInfo Aggrieved => play.Umpiring.LBW ? Sides.BattingClub : CONTROLLER.TeamList[CONTROLLER.BowlingTeamIndex];

    /// <summary>The pictures are those of a review and not of an ordinary replay.</summary>
    private bool IsReviewed
    {
        get => play.GameModelScript.Replays.askedForReview;
        set => play.GameModelScript.Replays.OnReview(value);
    }

    public bool CanReview => Aggrieved.noofDRSLeft > 0 && play.Rules.HasReviews;

    /// <summary>The computer always asks; the player is asked. <see cref="Umpiring.LBW"/> holds the decision that counts.</summary>
    public IEnumerator<Wait> ReviewDecision()
    {
        var replays = play.GameModelScript.Replays;
        if (Aggrieved == Sides.UserClub)
        {
            reviewOffer.ShowMe(play.Umpiring.LBW ? "Given out" : "Given not out", Aggrieved.noofDRSLeft);
            yield return new Wait(Until: () => reviewOffer.Answer is not null);
            if (reviewOffer.Answer == false)
            {
                replays.noReviewSkip = play.Umpiring.LBW ? -1 : 1;
                yield break;
            }
        }
        GroundCues.Say(new Cue(play.Umpiring.LBW ? CueEvent.BatterAsksForReview : CueEvent.CaptainAsksForReview));
        var isAsked = false;
        replays.noReviewSkip = -1;
        (replays.drsAppealBy, replays.drsAppealTeam) = (play.Umpiring.LBW ? "battingTeam" : "bowlingTeam", Aggrieved == Sides.UserClub ? "user" : "computer");
        play.GameModelScript.CutScenesScript.showBatsmanForDRS(() => isAsked = true);
        yield return new Wait(Until: () => isAsked);
        play.Umpiring.UmpireCameraOn(new(new(0, 1.5f, -12), new(-2, 180, 0), 30));
        yield return play.Run(WatchReview());

        var review = Review.Of(play.Umpiring.LBW, savedUltraEdgeAppeal
            ? isUltraEdgeOut
            : LbwRule.IsOut(play.Bowling.ballHeightAtStump, play.ballSpotAtStump.Position.X, play.Umpiring.ballInline, canBeReviewed: false));
        Aggrieved.noofDRSLeft -= review.IsUpheld ? 1 : 0;
        play.Umpiring.TellReview(review);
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
            play.GroundCues.CheerWicket(5);
        }
    }

    private IEnumerator<Wait> WatchReview()
    {
        IsReviewed = true;
        yield return play.Run(play.Playback.WatchReplay());
        IsReviewed = false;
    }

    public void ResetReviews() => savedUltraEdgeAppeal = isUltraEdgeOut = false;
}
