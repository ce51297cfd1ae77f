namespace Game;

/// <summary>Innings and overs begin and end.</summary>
public abstract partial class MatchPlay
{
    /// <summary>Legal balls of a long match in which only two men may stand in the deep; the next over's field still sees the last.</summary>
    private const int PowerPlayBalls = 37;

    private static bool IsLongMatch => CONTROLLER.oversSelectedIndex > 2;

    private static bool IsTargetReached =>
        CONTROLLER.currentInnings == 1 && !MatchMode.Now.HasBuckets && Sides.BattingClub.currentMatchScores >= CONTROLLER.TargetToChase;

    private bool IsOverComplete => currentBall == RunRate.BallsOfAnOver - 1;

    /// <summary>Everything that lasts for an innings begins anew.</summary>
    public void ResetVariables()
    {
        (CanPauseGame, inningsCompleted) = (false, false);
        NewBatsmanIndex = runsScoredInOver = WicketsInOver = currentPartnership = 0;
        (currentBall, batsmanOutIndex, IsWicketBall) = (-1, -1, false);
        action = MatchAction.None;
        Ground.action = GroundAction.Waiting;
        BowlingControlsScript.HideMe();
        CutScenesScript.showBatsmenSpeakingCutscene = CutScenesScript.batsmenSpeakingCutScenePlayedOnce = false;
        fourInOver = sixInOver = dotBallInOver = wicketInOver = maxSixes = maxWidesReached = matchFinalOver = false;
        ReplayCompletedCalledFromMe = false;
        CONTROLLER.lastWicketball = 0;
        if (!CONTROLLER.isFromYourHighlights && AutoSave.LoadCustomFieldData()[1] != default)
        {
            AutoSave.DeleteCustomFieldData();
        }
        NewInnings();
    }

    public void NewInnings()
    {
        CONTROLLER.bouncerNo = CONTROLLER.SixDistance = 0;
        SetTeamIndex();
        CONTROLLER.overData = "";
        if (CONTROLLER.isSuperOver)
        {
            CONTROLLER.oversSelectedIndex = 0;
            CONTROLLER.Overs[0] = 1;
        }
        CONTROLLER.totalOvers = CONTROLLER.Overs[CONTROLLER.oversSelectedIndex];
        foreach (var club in new[] { Sides.UserClub, Sides.OpponentClub })
        {
            (club.noofDRSLeft, club.actualOvers) = (0, CONTROLLER.totalOvers);
        }
        CutScenesScript.cutSceneBall = Dice.ForShow.UpTo(0, 4);
        (CONTROLLER.isAutoPlayed, CONTROLLER.RunRate, CONTROLLER.NewOver) = (false, 0, true);
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (0, 1);
        DeliveryRecords.NewInnings();
        CONTROLLER.RunsInAOver = CONTROLLER.WideInAOver = CONTROLLER.DotInAOver = 0;
        WriteScore();
        Ground.NewInnings();
        Ground.ResetFielders();
        ScoreBoardScript.setBatsmanndex();
        ShowGroundPreview();
        CONTROLLER.pelwarickDirectHitRef = false;
        CONTROLLER.directHitCount = CONTROLLER.directHitMissCount = 0;
        ForgetPartnership();
        CheckForContinuous_Four_Six_Wicket(false, false, false);
    }

    public void ShowGroundPreview()
    {
        action = MatchAction.GroundPreview;
        Ground.turnOffAllCameraForCutScenes();
        if (CONTROLLER.currentInnings == 0)
        {
            Ground.showPlayers(false);
        }
        else
        {
            IntroScript.setCameraIntro2();
        }
    }

    /// <summary>In short matches the player's side defends from the start.</summary>
    public void SetFieldForMinimalOvers()
    {
        if (!IsLongMatch)
        {
            CONTROLLER.fielderChangeIndex = Dice.UpTo(11, 20);
        }
    }

    /// <summary>The keeper first, the bowler last, and everybody else between them.</summary>
    public void SetFielders()
    {
        var (keeper, bowler) = (Sides.Bowling.KeeperIndex, CONTROLLER.CurrentBowlerIndex);
        var others = Enumerable.Range(0, Sides.Bowling.PlayerList.Length).Where(player => player != keeper && player != bowler);
        CONTROLLER.FieldersArray = [keeper, .. others.Take(9), bowler];
    }

    /// <summary>True once the innings is over; then its score is kept and saved.</summary>
    public bool CheckForInningsComplete()
    {
        if (!ChooseInningsEnd())
        {
            return false;
        }
        if (IsWicketBall && Sides.Batter(NewBatsmanIndex) is { Status: "NOT OUT" } next)
        {
            // Whoever was next does not come in any more.
            next.Status = "";
        }
        if (IsTargetReached)
        {
            CONTROLLER.sndController?.SkipCommentary();
        }
        if (!MatchMode.Now.HasBuckets)
        {
            KeepOverState();
            AutoSave.SaveOnce();
        }
        return true;
    }

    /// <summary>Whether the innings ends with this ball.</summary>
    protected virtual bool ChooseInningsEnd()
    {
        if (MatchMode.Now.HasRoom)
        {
            return false;
        }
        if (MatchMode.Now.HasBuckets)
        {
            return CONTROLLER.CrispNoOfLives > 2;
        }
        var club = Sides.BattingClub;
        return IsTargetReached || club.currentMatchBalls >= club.actualOvers * RunRate.BallsOfAnOver
            || club.currentMatchWickets >= CONTROLLER.totalWickets;
    }

    /// <summary>A resumed match turns out to stand at the end of an innings.</summary>
    public void InningsCompleteFn()
    {
        Ground.fieldRestriction = true;
        CONTROLLER.fielderChangeIndex = CONTROLLER.computerFielderChangeIndex = 1;
        SetFieldForMinimalOvers();
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        TellBowlingCard(card => card.InningsCompleted(), chooser => chooser.InningsCompleted());
        if (CONTROLLER.currentInnings == 1)
        {
            showMatchEndCelebration();
        }
        else
        {
            action = MatchAction.Target;
            MatchRecordScript.showTargetScreen();
        }
    }

    public void NewOver()
    {
        CONTROLLER.bouncerNo = 0;
        AnnounceFinalOver();
        CONTROLLER.overData = OverRecord.EndOver(CONTROLLER.overData);
        CanPauseGame = false;
        continousBoundaryCount = 0;
        maxRunsReached = fourInOver = sixInOver = dotBallInOver = wicketInOver = false;
        if (Sides.UserBats)
        {
            CONTROLLER.computerFielderChangeIndex = CONTROLLER.PowerPlay ? Dice.UpTo(1, 5) : Dice.UpTo(6, 10);
        }
        CutScenesScript.cutSceneBall = Dice.ForShow.UpTo(0, 4);
        (currentBall, runsScoredInOver) = (-1, 0);
        ScoreBoardScript.NewOver();
        HideAll();
        if (MatchMode.Now.HasRoom)
        {
            BowlingScoreCardScript.ResetBowlingCard();
            BowlingScoreCardScript.OverCompleted();
        }
        else
        {
            if (MatchMode.Now.HasCards)
            {
                ShowBattingScoreCard();
            }
            TellBowlingCard(card => card.OverCompleted(), chooser => chooser.OverCompleted());
        }
        Ground.NewOver();
        DeliveryRecords.ForgetFlights();
        if (!MatchMode.Now.HasCards)
        {
            Next(BowlingScoreCardScript.callAfterDroneCameraAnim);
        }
    }

    /// <summary>The overs of the batting side; the power play and the rates follow them.</summary>
    public string GetOverStr()
    {
        var club = Sides.BattingClub;
        var (runs, balls) = (club.currentMatchScores, club.currentMatchBalls);
        CONTROLLER.PowerPlay = IsLongMatch && balls < PowerPlayBalls;
        if (balls > 0)
        {
            CONTROLLER.RunRate = RunRate.Of(runs, balls);
        }
        var left = club.actualOvers * RunRate.BallsOfAnOver - balls;
        if (CONTROLLER.currentInnings == 1 && left > 0)
        {
            CONTROLLER.ReqRunRate = RunRate.Of(CONTROLLER.TargetToChase - runs, left);
        }
        return RunRate.Overs(balls);
    }

    /// <summary>The texts of the strip and the cards.</summary>
    private void WriteScore()
    {
        var club = Sides.BattingClub;
        ScoreStr = $"{club.currentMatchWickets}-{club.currentMatchScores}";
        ExtraStr = $"{club.currentMatchExtras}";
        OversStr = $"{GetOverStr()}({club.actualOvers})";
    }

    /// <summary>The player's side is chosen from, the computer's side is only shown.</summary>
    private void TellBowlingCard(Action<BowlingScoreCardBase> card, Action<BowlerSelectionBase> chooser)
    {
        if (CONTROLLER.BatTeamIndex == 1)
        {
            chooser(BowlerSelectionScript);
        }
        else
        {
            card(BowlingScoreCardScript);
        }
    }
}
