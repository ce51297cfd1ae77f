namespace Game;

/// <summary>Each member of an online room bats against the computer. The contest plans the bowling, calls for the balls and ends it all.</summary>
public sealed class RoomMatch : ContestMatch
{
    private static readonly MatchRules roomRules = rules with { MayPause = false, HasMoments = false, HasWides = false };

    public IRoomContest? RoomContest;

    public override MatchRules Rules => roomRules;

    /// <summary>The plan asks for a kind of bowling.</summary>
    public override void ResetBowlingCard()
    {
        CONTROLLER.BowlerType = Multiplayer.CurrentOver?.BowlerType ?? CONTROLLER.BowlerType;
        BowlingTurns.GetSuperOverBowlersInTeam(CONTROLLER.BowlTeamIndex);
    }

    public override void CheckForOverComplete()
    {
        if (IsOverComplete)
        {
            NewOver();
        }
    }

    public override void ShowScoreCard()
    {
        base.ShowScoreCard();
        ScoreBoardScript.HidePause(true);
        ScoreBoardScript.HideMe();
        BattingControlsScript.HideBattingMeter();
        RoomContest?.Hide(false);
    }

    protected override bool ChooseInningsEnd() => false;

    protected override void OpenOver()
    {
        ResetBowlingCard();
        OverCompleted();
    }

    protected override void OnBallOver(ScoredBall ball)
    {
        if (RoomContest is { } contest)
        {
            Run(UpdateMultiplayerScore(contest, ball));
        }
        base.OnBallOver(ball);
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        CONTROLLER.CurrentPage = "mainmenu";
    }

    /// <summary>All members see the new score once the ball has had its moment.</summary>
    private IEnumerator<Wait> UpdateMultiplayerScore(IRoomContest contest, ScoredBall ball)
    {
        yield return ball.IsWicket ? SecondsOfWicket(ball.WicketType) : ball.IsBoundary ? BeforeCelebration : 0;

        contest.UpdateScoreCard();
        if (ball.IsWicket)
        {
            LoadCharacterAssetScript.loadStrikerAppearance(CONTROLLER.StrikerIndex);
            LoadCharacterAssetScript.loadNonStrikerAppearance(CONTROLLER.NonStrikerIndex);
        }
        contest.SendMatchScore(Sides.BattingClub.currentMatchScores, Sides.BattingClub.currentMatchWickets, ball.Runs);
    }
}
