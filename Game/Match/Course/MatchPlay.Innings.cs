namespace Game;

/// <summary>Innings and overs begin and end.</summary>
public abstract partial class MatchPlay
{
    private static bool IsTargetReached =>
        CONTROLLER.currentInnings == 1 && Sides.BattingClub.currentMatchScores >= CONTROLLER.TargetToChase;

    /// <summary>Everything that lasts for an innings begins anew.</summary>
    public void ResetVariables()
    {
        inningsCompleted = false;
        Wickets.BeginInnings();
        action = MatchAction.None;
        Ground.StandBy();
        BowlingControlsScript.HideMe();
        CutScenesScript.Occasions.showFielderFrustrationCutScene = false;
        MatchRewards.BeginInnings();
        MatchCues.BeginInnings();
        Replays.BeginInnings();
        CONTROLLER.lastWicketball = 0;
        if (!CONTROLLER.isFromYourHighlights && AutoSave.LoadCustomFieldData()[1] != default)
        {
            AutoSave.DeleteCustomFieldData();
        }
        NewInnings();
    }

    public virtual void NewInnings()
    {
        CONTROLLER.bouncerNo = CONTROLLER.SixDistance = 0;
        SetTeamIndex();
        foreach (var club in new[] { Sides.UserClub, Sides.OpponentClub })
        {
            (club.noofDRSLeft, club.actualOvers) = (0, CONTROLLER.totalOvers);
        }
        CutScenesScript.cutSceneBall = Dice.ForShow.UpTo(0, 4);
        (CONTROLLER.isAutoPlayed, CONTROLLER.NewOver) = (false, true);
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (0, 1);
        Scorer.BeginInnings();
        Ground.NewInnings();
        ScoreBoardScript.setBatsmanndex();
        ScoreBoardScript.ForgetBall();
        ShowGroundPreview();
        CONTROLLER.pelwarickDirectHitRef = false;
        CONTROLLER.directHitCount = CONTROLLER.directHitMissCount = 0;
        MatchRewards.ForgetPartnership();
    }

    /// <summary>The sides change places.</summary>
    public void BeginSecondInnings()
    {
        CONTROLLER.currentInnings = 1;
        ResetVariables();
        LoadCharacterAssetScript.init();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        DressOpeners();
        IntroScript.setCameraIntro2();
    }

    public void ShowGroundPreview()
    {
        action = MatchAction.GroundPreview;
        Play?.Cameras.turnOffAllCameraForCutScenes();
        if (CutScenesScript.HasWalkedOut)
        {
            // One still sees them walk out.
            After(0, ClearTheGround);
        }
        else
        {
            ClearTheGround();
        }
    }

    private void ClearTheGround()
    {
        Play?.Placement.ResetFielders();
        if (CONTROLLER.currentInnings == 0)
        {
            Play?.Formations.showPlayers(false);
        }
    }

    /// <summary>In short matches the player's side defends from the start.</summary>
    public virtual void SetFieldForMinimalOvers()
    {
        if (!IsLongMatch)
        {
            CONTROLLER.fielderChangeIndex = Dice.UpTo(FieldSets.Attacking + 1, FieldSets.Count);
        }
    }

    /// <summary>True once the innings is over; then its score is kept and saved.</summary>
    public bool CheckForInningsComplete()
    {
        if (!ChooseInningsEnd())
        {
            return false;
        }
        if (Wickets.IsWicketBall && Sides.Batter(Wickets.NewBatsmanIndex) is { Status: "NOT OUT" } next)
        {
            // The next batsman is not needed any more.
            next.Status = "";
        }
        Sides.Bowling.inningsPlayed = "yes";
        // Only the first time: after that the remark on the winning runs is to be heard to its end.
        if (IsTargetReached && !inningsCompleted)
        {
            CONTROLLER.sndController?.ForgetCommentary();
        }
        KeepInnings();
        return true;
    }

    /// <summary>Saves the match as it is now, so that a crash costs one ball at most.</summary>
    protected virtual void KeepMatch()
    {
    }

    /// <summary>Keeps the match with the innings at its end.</summary>
    protected virtual void KeepInnings()
    {
    }

    public override bool ChooseInningsEnd()
    {
        var club = Sides.BattingClub;
        return IsTargetReached || club.currentMatchBalls >= club.actualOvers * RunRate.BallsOfAnOver
            || club.currentMatchWickets >= CONTROLLER.totalWickets;
    }

    public void NewOver()
    {
        CONTROLLER.bouncerNo = 0;
        MatchCues.CheckFinalOver();
        Scorer.BeginOver();
        MatchRewards.BeginOver();
        if (Sides.UserBats)
        {
            CONTROLLER.computerFielderChangeIndex = ChooseField();
        }
        CutScenesScript.cutSceneBall = Dice.ForShow.UpTo(0, 4);
        ForgetLastOver();
        OpenOver();
        Ground.NewOver();
        DeliveryRecords.ForgetFlights();
    }

    /// <summary>None of its balls stands on the strip any more, and the computer sets another field.</summary>
    public void ForgetLastOver()
    {
        CONTROLLER.CurrentBall = -1;
        Sides.BattingClub.ballByBallUpdate = [];
        ScoreBoardScript.NewOver();
        Play?.setAIFieldChange();
    }

    /// <summary>Holds until the ground chooses its own for the over, with <see cref="GroundPlay.setAIFieldChange"/>.</summary>
    protected virtual int ChooseField() => CONTROLLER.PowerPlay ? Dice.UpTo(1, 5) : Dice.UpTo(6, 10);

    /// <summary>The cards lead from one over to the next.</summary>
    protected virtual void OpenOver()
    {
        HideAll();
        ShowBattingScoreCard();
        OverCompleted();
    }
}
