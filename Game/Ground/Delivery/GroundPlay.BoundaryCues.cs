namespace Game;

/// <summary>Tells commentators and crowd of a four or a six.</summary>
public abstract partial class GroundPlay
{
    /// <summary>A six that lands farther than this is a long one.</summary>
    public float maxDistanceToCheck = 90;

    public int numberOfFoursInOver, consecutiveSixCount;

    /// <summary>The innings' balls at its last four and six; 0 before the first.</summary>
    private int prevBoundary, prevSix;

    private void PlayBoundaryCues()
    {
        var isSix = currentBallNoOfRuns == 6;
        var balls = BattingTeam.currentMatchBalls;
        (numberOfFoursInOver, consecutiveSixCount) = isSix ? (0, consecutiveSixCount + 1) : (numberOfFoursInOver + 1, 0);
        var moment = new BoundaryMoment(
            Striker.RunsScored, GameModelScript.GetStrikeRate(CONTROLLER.StrikerIndex), GameModelScript.currentBall,
            isSix ? consecutiveSixCount : numberOfFoursInOver, balls - (isSix ? prevSix : prevBoundary), CONTROLLER.totalOvers,
            GameModelScript.matchFinalOver)
        {
            IsFirstBall = balls == 0,
            IsLegal = !overStepBall,
            IsLong = ballTimingFirstBounceDistance > maxDistanceToCheck,
            IsAfterDot = GameModelScript.prevBallDot,
            IsWomens = CONTROLLER.genderState == CONTROLLER.GenderState.Women,
        };
        var cues = isSix ? BoundaryCues.OfSix(moment) : BoundaryCues.OfFour(moment, shotPlayed, powerShot, ballNoOfBounce == 1);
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
    }

    private static void Say(Cue? cue)
    {
        if (cue is { } said)
        {
            Sound?.EnqueueCommentary(said.Event, said.SubType, said.Delay);
        }
    }
}
