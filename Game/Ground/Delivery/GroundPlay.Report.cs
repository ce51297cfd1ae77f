namespace Game;

/// <summary>A ball is dead: the umpire signals what there is to signal, and one report goes to the match.</summary>
public abstract partial class GroundPlay
{
    /// <summary>Seconds after the release within which every ball has ended.</summary>
    private const float LongestBall = 60;

    /// <summary>How this ball was scored; null while it is played.</summary>
    public BallReport? report { get; private set; }

    /// <summary>How it will be scored once its replay is over.</summary>
    private BallReport? heldBack;

    /// <summary>What ends this ball. The first one to do so counts.</summary>
    private Routine? ending;

    private bool hasEnded;

    /// <summary>The ball is over the rope, or nobody plays it any more.</summary>
    public bool isDead => ballOnboundaryLine || hasEnded;

    private bool IsSettled => isDead || Keeping.HasSettledBall;

    /// <summary>How this ball will count, as soon as that is certain and until it is scored. It may be shown.</summary>
    public virtual BallReport? CertainBall => report is not null ? null : heldBack ?? (IsSettled ? BallAsItStands : null);

    public int CertainRuns => CertainBall?.Total ?? 0;

    /// <summary>The same in a word, which the umpire's signal repeats; empty before it is certain.</summary>
    public virtual string RunsWord => !IsSettled ? ""
        : UmpireSignal.For(Umpiring.BallToSignal)?.Banner ?? BallAsItStands.Total switch { 0 => "NO RUN", 1 => "1 RUN", var runs => $"{runs} RUNS" };

    /// <summary>The batting club's score with them.</summary>
    public string CertainScore => $"{Sides.BattingClub.currentMatchWickets}-{Sides.BattingClub.currentMatchScores + CertainRuns}";

    /// <summary>The runs taken so far, off the bat or as extras. A no-ball is never a wide.</summary>
    public BallReport BallAsItStands
    {
        get
        {
            var (runs, extras) = ballHitTheBall ? (currentBallNoOfRuns, 0) : (0, currentBallNoOfRuns);
            return Umpiring.wideBall && !overStepBall
                ? BallReport.Wide(extras)
                : new BallReport(!overStepBall, Runs: runs, Extras: extras + (overStepBall ? 1 : 0), IsBoundary: ballHitTheBall && ballOnboundaryLine);
        }
    }

    public void EndWith(IEnumerator<Wait> routine) => ending ??= Run(routine);

    /// <param name="seconds">How long the ball stays dead before anybody acts on it.</param>
    public IEnumerator<Wait> EndBall(float seconds = 0)
    {
        hasEnded = true;
        Running.StrollToEachOther();
        yield return seconds;
        yield return Run(Umpiring.SignalBall());
        if (overStepBall)
        {
            ReportAfterReplay(BallAsItStands);
        }
        else
        {
            ReportBall(BallAsItStands);
        }
    }

    /// <summary>Scores the ball. A no-ball brings a free hit, which lasts until a legal ball is bowled.</summary>
    public void ReportBall(BallReport end)
    {
        if (ChooseReport(end) is not { } ball)
        {
            return;
        }
        if (report is not null)
        {
            Log.Fault($"A ball that ended as {report} ends again as {ball}.");
            return;
        }
        report = ball;
        OnReported(ball);
        var bringsFreeHit = !ball.IsLegal && overStepBall && CONTROLLER.matchType == "oneday"
            && !checkForMatchComplete(ball.Total, ball.IsOut);
        if (lineFreeHit ? ball.IsLegal : bringsFreeHit)
        {
            lineFreeHit = !lineFreeHit;
            GameModelScript.ScoreBoardScript.showFreeHitBg(lineFreeHit);
        }
        GameModelScript.UpdateCurrentBall(
            ball.IsLegal ? 1 : 0, ball.IsFaced ? 1 : 0, ball.Runs, ball.Extras, CONTROLLER.StrikerIndex, ball.IsOut,
            ball.Wicket, CONTROLLER.CurrentBowlerIndex, ball.Catcher, ball.Out, ball.IsBoundary);
    }

    /// <summary>How the ball counts that has ended so; null where its end is yet to come.</summary>
    protected virtual BallReport? ChooseReport(BallReport ball) => ball;

    /// <summary>A ball is over, before it is scored.</summary>
    protected virtual void OnReported(BallReport ball)
    {
    }

    /// <summary>Shows the ball again, where replays are wanted, and scores it when that is over.</summary>
    public void ReportAfterReplay(BallReport ball)
    {
        heldBack = ball;
        if (GameModelScript.Replays.HasReplays)
        {
            GameModelScript.Replays.GameIsOnReplay();
            ShowReplay();
        }
        else
        {
            GameModelScript.Replays.ReplayIsNotShown();
        }
    }

    /// <summary>The replay is over, skipped or not shown.</summary>
    public void SkipReplay()
    {
        HideReplyTemp();
        if (heldBack is { } ball)
        {
            heldBack = null;
            ReportBall(ball);
        }
    }

    /// <summary>The player can choose no other stroke, and what comes of this one is not known yet.</summary>
    protected bool IsOutOfHand => Batting.IsStrokeChosen && report is null && !IsDecided;

    /// <summary>Only its replay is missing, or the word of the third umpire.</summary>
    private bool IsDecided => heldBack is not null || (ending is not null && Reviews.IsReferred);

    /// <summary>
    /// Scores a ball that is decided without the rest of its replay: the player may not come back. As the game ends, nobody waits
    /// for the third umpire either.
    /// </summary>
    public void ScoreDecidedBall()
    {
        if (heldBack is not null)
        {
            SkipReplay();
        }
        else if (App.Ends && ending is not null && report is null && Reviews.IsReferred)
        {
            ReportBall(CONTROLLER.stumpingAttempted ? Keeping.Verdict : Umpiring.Verdict);
        }
    }

    /// <summary>A match never hangs: a ball that nobody ends is scored as it stands.</summary>
    private void EndForgottenBall()
    {
        if (report is null && ballStatus.Length > 0 && !replayModeValue && Clock.Now > Bowling.ballReleasedTime + LongestBall)
        {
            Log.Fault($"Nobody ended a ball: \"{ballStatus}\", keeper \"{Keeping.wicketKeeperStatus}\", bowler \"{Bowling.fielder10Action}\".");
            ReportBall(BallAsItStands);
        }
    }

    /// <summary>True when the match or the innings ends with so many more runs and wickets.</summary>
    public bool checkForMatchComplete(int runs, int wickets) =>
        (CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchScores + runs >= CONTROLLER.TargetToChase)
        || Sides.BattingClub.currentMatchWickets + wickets >= CONTROLLER.totalWickets;

    /// <summary>The winning run is made: nobody can be out any more.</summary>
    public bool IsWon => checkForMatchComplete(BallAsItStands.Total, 0);

    private void ResetReport()
    {
        ending?.Halt();
        ending = null;
        report = heldBack = null;
        hasEnded = false;
    }
}
