namespace Game;

/// <summary>Tells commentators and crowd of a four or a six.</summary>
public abstract partial class GroundPlay
{
    /// <summary>The innings' balls at its last four and six; 0 before the first.</summary>
    private int prevBoundary, prevSix;

    /// <summary>A four after one bounce is remarked on once in a match.</summary>
    private bool oneBounceCommentaryPlayed;

    private OverTally ThisOver => OverTally.Of(BattingTeam.ballByBallUpdate);

    private void PlayBoundaryCues()
    {
        var isSix = currentBallNoOfRuns == 6;
        var balls = BattingTeam.currentMatchBalls;
        var over = ThisOver;
        var moment = new BoundaryMoment(
            Striker.RunsScored, GameModelScript.GetStrikeRate(CONTROLLER.StrikerIndex), GameModelScript.currentBall,
            1 + (isSix ? over.SixesInARow : over.Fours), balls - (isSix ? prevSix : prevBoundary), CONTROLLER.totalOvers,
            GameModelScript.matchFinalOver)
        {
            IsFirstBall = balls == 0,
            IsLegal = !overStepBall,
            IsLong = ballTimingFirstBounceDistance > Loft.Huge,
            IsAfterDot = GameModelScript.prevBallDot,
            IsAfterFour = over.FoursInARow > 0,
            IsAfterSix = over.Sixes > 0,
            IsWomens = CONTROLLER.genderState == CONTROLLER.GenderState.Women,
        };
        var cues = isSix ? BoundaryCues.OfSix(moment) : BoundaryCues.OfFour(
            moment, shotPlayed, powerShot, ballNoOfBounce == 1 && !oneBounceCommentaryPlayed);
        oneBounceCommentaryPlayed |= cues.Said == BoundaryCues.OneBounce || cues.Then == BoundaryCues.OneBounce;
        (prevBoundary, prevSix) = isSix ? (prevBoundary, balls) : (balls, prevSix);
        if (Sound is not { } sound)
        {
            return;
        }
        sound.SwitchToCrowdAmbience(isSix ? 2 : 1, .04f);
        sound.weightageValue = cues.Cheer;
        sound.Run(sound.PlayCheerSoundAmbience);
        Say(moment.IsFinalOver && CONTROLLER.TargetToChase > BattingTeam.currentMatchScores ? new Cue(CueEvent.LastOver, 0) : null);
        Say(cues.Said);
        Say(cues.Then);
    }

    private static void Say(Cue? cue) => cue?.Say();
}
