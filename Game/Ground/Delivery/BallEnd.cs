namespace Game;

/// <summary>A ball is dead: the umpire signals what there is to signal, and one report goes to the match.</summary>
/// <remarks>
/// Some balls are shown again before they are scored and some after it. Where replays are off, all comes in the same order.
/// <code>
/// leg before or a close run-out, turned down on the field     replay, score    ReportAfterReplay
/// no-ball, without a wicket or a hit to the rope              replay, score    ReportAfterReplay
/// wicket, or a hit to the rope                                score, replay    ReportBall, then MatchPlay.GoOnAfter asks for it
/// whatever the third umpire has looked at, and any other      score            ReportBall
/// </code>
/// </remarks>
public sealed class BallEnd(FieldOfPlay play, Umpiring umpiring)
{
    /// <summary>Seconds after the release within which every ball has ended.</summary>
    private const float LongestBall = 60;

    /// <summary>So long the word on the stroke can be read before that on its runs.</summary>
    private const float SecondsOfStroke = .4f;

    /// <summary>For which one looks at the keeper's gloves as the ball comes to them.</summary>
    private const float SecondsOfTake = .17f;

    /// <summary>How it was scored; null while it is played.</summary>
    public BallReport? report { get; private set; }

    /// <summary>How it will be scored once its replay is over.</summary>
    private BallReport? heldBack;

    /// <summary>What ends this ball. The first one to do so counts.</summary>
    private Routine? ending;

    private bool hasEnded;

    /// <summary>The ball is over the rope, or nobody plays it any more.</summary>
    public bool isDead => play.ballOnboundaryLine || hasEnded;

    /// <summary>When the keeper took a ball that brings nothing more, or one broke the stumps and is not out.</summary>
    private float tookItAt;

    /// <summary>One has seen the keeper take it.</summary>
    public bool HasTakenBall => Clock.Now > tookItAt + SecondsOfTake;

    /// <summary>The keeper has the ball, and nobody can run: what it counts may be told, though it ends a moment later.</summary>
    public bool HasSettledBall => Clock.Now > tookItAt + SecondsOfStroke;

    /// <summary>Nobody plays the ball any more, though it is not scored yet. It does not come for one over the rope, nor after an appeal.</summary>
    public event Action? BallIsDead;

    /// <summary>The keeper has held it long enough for all to see that nothing more comes of it.</summary>
    public event Action? BallIsTaken;

    public event Action? ReplayIsDue;

    private bool IsSettled => isDead || HasSettledBall;

    /// <summary>How this ball will count, as soon as that is certain and until it is scored. It may be shown.</summary>
    public BallReport? CertainBall => report is not null ? null : heldBack ?? (IsSettled ? BallAsItStands : null);

    /// <summary>The same in a word, which the umpire's signal repeats; empty before it is certain.</summary>
    public string RunsWord => !IsSettled ? ""
        : UmpireSignal.For(umpiring.BallToSignal)?.Banner ?? BallAsItStands.Total switch { 0 => "NO RUN", 1 => "1 RUN", var runs => $"{runs} RUNS" };

    /// <summary>The batting club's score with them.</summary>
    public string CertainScore =>
        $"{Sides.BattingClub.currentMatchWickets}-{Sides.BattingClub.currentMatchScores + (play.CertainBall?.Total ?? 0)}";

    /// <summary>The runs taken so far, off the bat or as extras. A no-ball is never a wide.</summary>
    public BallReport BallAsItStands
    {
        get
        {
            var (runs, extras) = play.ballHitTheBall ? (play.currentBallNoOfRuns, 0) : (0, play.currentBallNoOfRuns);
            return play.wideBall && !play.overStepBall
                ? BallReport.Wide(extras)
                : new BallReport(!play.overStepBall, Runs: runs, Extras: extras + (play.overStepBall ? 1 : 0), IsBoundary: play.ballHitTheBall && play.ballOnboundaryLine);
        }
    }

    /// <summary>The winning run is made: nobody can be out any more.</summary>
    public bool IsWon => checkForMatchComplete(BallAsItStands.Total, 0);

    /// <summary>Only its replay is missing, or the word of the third umpire.</summary>
    public bool IsDecided => IsHeldBack || IsReferred;

    public bool IsHeldBack => heldBack is not null;

    public bool IsReferred => ending is not null && ThirdUmpire.IsReferred;

    /// <summary>The keeper has taken it and it brings nothing more, or it broke the stumps and nobody is out.</summary>
    public void OnTaken() => tookItAt = Clock.Now;

    public void EndWith(IEnumerator<Wait> routine) => ending ??= play.Run(routine);

    /// <summary>The keeper has it and nobody is out. After a dive he gets up first.</summary>
    public IEnumerator<Wait> EndTaken()
    {
        OnTaken();
        yield return KeeperTake.IsDive(play.wicketKeeperAnimationClip) ? 1.75f : 1;
        BallIsTaken?.Invoke();
        yield return play.Run(EndBall());
    }

    /// <param name="seconds">How long the ball stays dead before anybody acts on it.</param>
    public IEnumerator<Wait> EndBall(float seconds = 0)
    {
        hasEnded = true;
        BallIsDead?.Invoke();
        yield return seconds;
        yield return play.Run(umpiring.SignalBall());
        if (play.overStepBall)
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
        if (play.ChooseReport(end) is not { } ball)
        {
            return;
        }
        if (report is not null)
        {
            Log.Fault($"A ball that ended as {report} ends again as {ball}.");
            return;
        }
        report = ball;
        play.OnReported(ball);
        var bringsFreeHit = !ball.IsLegal && play.overStepBall && CONTROLLER.matchType == "oneday"
            && !checkForMatchComplete(ball.Total, ball.IsOut);
        if (play.lineFreeHit ? ball.IsLegal : bringsFreeHit)
        {
            play.lineFreeHit = !play.lineFreeHit;
            play.GameModelScript.ScoreBoardScript.showFreeHitBg(play.lineFreeHit);
        }
        play.GameModelScript.UpdateCurrentBall(
            ball.IsLegal ? 1 : 0, ball.IsFaced ? 1 : 0, ball.Runs, ball.Extras, CONTROLLER.StrikerIndex, ball.IsOut,
            ball.Wicket, CONTROLLER.CurrentBowlerIndex, ball.Catcher, ball.Out, ball.IsBoundary);
    }

    /// <summary>Shows the ball again, where replays are wanted, and scores it when that is over.</summary>
    public void ReportAfterReplay(BallReport ball)
    {
        heldBack = ball;
        if (play.GameModelScript.Replays.HasReplays)
        {
            play.GameModelScript.Replays.GameIsOnReplay();
            ReplayIsDue?.Invoke();
        }
        else
        {
            play.GameModelScript.Replays.ReplayIsNotShown();
        }
    }

    /// <summary>The replay is over, skipped or not shown.</summary>
    public void OnReplayOver()
    {
        if (heldBack is { } ball)
        {
            heldBack = null;
            ReportBall(ball);
        }
    }

    /// <summary>A match never hangs: a ball that nobody ends is scored as it stands.</summary>
    public void EndForgottenBall()
    {
        if (report is null && play.ballStatus.Length > 0 && !play.replayModeValue && Clock.Now > play.ballReleasedTime + LongestBall)
        {
            Log.Fault($"Nobody ended a ball: \"{play.ballStatus}\", keeper \"{play.wicketKeeperStatus}\", bowler \"{play.fielder10Action}\".");
            ReportBall(BallAsItStands);
        }
    }

    /// <summary>True when the match or the innings ends with so many more runs and wickets.</summary>
    public static bool checkForMatchComplete(int runs, int wickets) =>
        (CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchScores + runs >= CONTROLLER.TargetToChase)
        || Sides.BattingClub.currentMatchWickets + wickets >= CONTROLLER.totalWickets;

    public void Reset()
    {
        ending?.Halt();
        ending = null;
        report = heldBack = null;
        hasEnded = false;
        tookItAt = float.PositiveInfinity;
    }
}
