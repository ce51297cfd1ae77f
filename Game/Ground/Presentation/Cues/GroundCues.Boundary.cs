namespace Game;

/// <summary>Tells commentators and crowd of a four or a six.</summary>
public sealed partial class GroundCues
{
    /// <summary>The innings' balls at its last four and six; 0 before the first.</summary>
    private int prevBoundary, prevSix;

    /// <summary>A four after one bounce is remarked on once in four overs.</summary>
    private bool oneBounceCommentaryPlayed;

    /// <summary>Something was said of the milestone that came with this ball.</summary>
    private bool batsmanMilestoneCommentaryPlayed;

    /// <summary>Something was said of this ball's four as it crossed the rope.</summary>
    public bool HasToldFour { get; private set; }

    public bool CanRemarkOnMilestone => !play.replayModeValue && !batting.slipShot && !batsmanMilestoneCommentaryPlayed;

    public OverTally ThisOver => OverTally.Of(Sides.BattingClub.ballByBallUpdate);

    // What the ladder's goals ask of the running over.

    public int SOConsecutiveFours() => ThisOver.FoursInARow;

    public int SOConsecutiveSixes() => ThisOver.SixesInARow;

    public int SOTotalFoursInOver() => ThisOver.Fours;

    public int SOTotalSixesInOver() => ThisOver.Sixes;

    public void ForgetOneBounce() => oneBounceCommentaryPlayed = false;

    public void PlayBoundaryCues()
    {
        var isSix = ballInPlay.IsSix;
        var balls = Sides.BattingClub.currentMatchBalls;
        var over = ThisOver;
        var moment = new BoundaryMoment(
            Sides.Striker.RunsScored, Scorer.GetStrikeRate(CONTROLLER.StrikerIndex), play.GameModelScript.Scorer.currentBall,
            1 + (isSix ? over.SixesInARow : over.Fours), balls - (isSix ? prevSix : prevBoundary), CONTROLLER.totalOvers,
            play.GameModelScript.MatchCues.matchFinalOver)
        {
            IsFirstBall = balls == 0,
            IsLegal = !play.overStepBall,
            EndsInnings = GroundPlay.RemainingBallsLeftSession() == 1 || BallEnd.checkForMatchComplete(isSix ? 6 : 4, 0),
            IsLong = ballInPlay.ballTimingFirstBounceDistance > Loft.Huge,
            IsAfterDot = play.GameModelScript.MatchCues.prevBallDot,
            IsAfterFour = over.FoursInARow > 0,
            IsWomens = Sides.AreWomen,
        };
        var cues = isSix ? BoundaryCues.OfSix(moment) : BoundaryCues.OfFour(
            moment, batting.shotPlayed, batting.powerShot, play.ballNoOfBounce == 1 && !oneBounceCommentaryPlayed);
        oneBounceCommentaryPlayed |= cues.Said == BoundaryCues.OneBounce || cues.Then == BoundaryCues.OneBounce;
        batsmanMilestoneCommentaryPlayed |= cues.TellsMilestone;
        var isLucky = !isSix && (batting.slipShot || hasBlamedStroke);
        HasToldFour = isLucky || (!isSix && !cues.IsSilent);
        (prevBoundary, prevSix) = isSix ? (prevBoundary, balls) : (balls, prevSix);
        if (Sound is not { } sound)
        {
            return;
        }
        sound.SwitchToCrowdAmbience(isSix ? 2 : 1, .04f);
        sound.weightageValue = cues.Cheer;
        sound.Run(sound.PlayCheerSoundAmbience);
        var needed = CONTROLLER.TargetToChase - Sides.BattingClub.currentMatchScores;
        var ballsLeft = GroundPlay.RemainingBallsLeftSession() - (play.overStepBall ? 0 : 1);
        // Of several fours only the first turns the chase.
        var isTurn = moment.IsFinalOver && (isSix || (moment is { InOver: 1, EndsOver: false } && !cues.TellsMilestone));
        Say(isTurn && !ChaseDifficulty.IsLost(needed - (isSix ? 6 : 4), ballsLeft) ? new Cue(CueEvent.BoundaryInFinalOver) : null);
        if (isLucky && !cues.TellsMilestone)
        {
            // Nobody praises an edge or a mishit, only the fifty that it brings up.
            Say(new Cue(CueEvent.EdgeForFour));
            return;
        }
        Say(cues.Said);
        Say(cues.Then);
    }

    public void RemarkOnMilestone(CueEvent told)
    {
        if (CanRemarkOnMilestone)
        {
            Say(new Cue(told));
            batsmanMilestoneCommentaryPlayed = true;
        }
    }

    /// <summary>Nobody has hit or thrown the ball that runs over the rope.</summary>
    public static void CueByes(bool isLegal) => Say(isLegal ? new Cue(CueEvent.FourByes) : null);

    public static void Say(Cue? cue) => cue?.Say();
}
