/*
 * Turns the challenge of sixes into a contest match. BucketGround reports a lost life as the
 * striker's wicket, OnResult adds it to the static tally in BucketChallenge, and ChooseInningsEnd
 * compares that tally with the limit. The tally outlives this object, so BucketChallenge has to
 * zero it before a new challenge begins.
 */
namespace Game;

/// <summary>The challenge of sixes: whatever ends a ball otherwise costs a life, and three lives are the match.</summary>
public sealed class BucketMatch : ContestMatch
{
    private static readonly MatchRules bucketRules = rules with { HasRunning = false, HasMoments = false };

    public override MatchRules Rules => bucketRules;

    public CrispScoreBoard CrispScoreBoardScript => Page<CrispScoreBoard>();

    public CrispLivesTween CrispLivesTweenScript => Page<CrispLivesTween>();

    public CrispGameOver CrispGameOverScript => Page<CrispGameOver>();

    public CrispGamePause CrispGamePauseScript => Page<CrispGamePause>();

    public override MatchPage PausePage => CrispGamePauseScript;

    protected override string WayOut => ToMenu;

    public override Screen[] MakePages() =>
        MatchPages.With(base.MakePages(), new CrispScoreBoard(), new CrispLivesTween(), new CrispGamePause(), new CrispGameOver());

    protected override void OnResult(ScoredBall ball) => BucketChallenge.CrispNoOfLives += ball.IsWicket ? 1 : 0;

    /// <summary>
    /// Wickets asks this before it looks for a new batsman: with two lives lost the next one comes
    /// in, with the third nobody does.
    /// </summary>
    public override bool ChooseInningsEnd() => BucketChallenge.CrispNoOfLives >= BucketChallenge.Lives;

    /// <summary>
    /// Stores the points only if they beat the saved best.
    /// </summary>
    protected override void KeepInnings() => BucketChallenge.End();

    protected override OverChart ChooseChart() => OverChart.None;

    /// <summary>Without cards between overs.</summary>
    protected override void OpenOver()
    {
        OverCompleted();
        Next(callAfterDroneCameraAnim);
    }

    /// <summary>The last life is lost.</summary>
    protected override void EndInnings()
    {
        action = MatchAction.None;
        HideAll();
        CrispGameOverScript.ShowMe();
    }
}
