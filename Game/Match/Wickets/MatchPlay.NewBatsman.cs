namespace Game;

/// <summary>The dismissed batsman walks off, and the next one comes in.</summary>
public abstract partial class MatchPlay
{
    public void InitBatsmanInfo()
    {
        Pause.CanPauseGame = false;
        // Where no replay was shown, they may still be there.
        ScoreBoardScript.HideMe();
        PreviewScreenScript.HideMe();
        umpireAdGO(false);
        BatsmanInfoScript.UpdateRecord(CONTROLLER.BattingTeamIndex, batsmanOutIndex);
        Next(ShowBatsmamInfoView);
    }

    public virtual void ShowBatsmamInfoView()
    {
        BatsmanInfoScript.ShowMe();
        Ground.resetUmpireAction();
        Ground.ShowPitch();
        action = MatchAction.BatsmanInfo;
        IntroScript.initBatsmanExit();
    }

    public void batsmanExitStopped()
    {
        action = CutScenesScript.action = MatchAction.None;
        Next(stoppedExitView);
    }

    /// <summary>The dismissed batsman has gone.</summary>
    public void stoppedExitView()
    {
        BatsmanInfoScript.HideMe();
        ScoreBoardScript.UpdateScoreCard();
        if (ChooseNobody())
        {
            IntroScript.destroyGO();
            Ground.introCompleted();
            proceedToNextBall();
        }
        else
        {
            AskForBatsman();
        }
    }

    /// <summary>Lets the player choose who comes in, unless only one is left; of the computer's side it is the next in the order.</summary>
    protected virtual void AskForBatsman()
    {
        if (CONTROLLER.BatTeamIndex == 1)
        {
            InitBatsmanRecord();
        }
        else if (NextInOrder == Sides.Batting.PlayerList.Length - 1)
        {
            SendInNext();
        }
        else
        {
            BatsmanSelectionScript.ShowMe();
        }
    }

    private static int NextInOrder => Sides.BattingClub.currentMatchWickets + 1;

    /// <summary>The next in the order comes in, and nobody is asked.</summary>
    protected void SendInNext()
    {
        AutoSave.SaveOnce();
        Next(TakeNextInOrder);
    }

    private void TakeNextInOrder() => TakeBatsman(NextInOrder);

    /// <summary>The next batsman is chosen, by his place in the side; it need not be the next one in the order.</summary>
    public virtual void TakeBatsman(int player)
    {
        var (side, next) = (Sides.Batting, NextInOrder);
        side.PlayerList[next].BatsmanList.Status = "";
        side.PlayerList = BattingOrder.Promote(side.PlayerList, next, player);
        InitBatsmanRecord();
    }

    /// <summary>Whether nobody comes in any more.</summary>
    protected virtual bool ChooseNobody() => CheckForAllOut() || CheckForInningsComplete();

    public bool CheckForAllOut() => NewBatsmanIndex > CONTROLLER.totalWickets;

    /// <summary>The next batsman is chosen.</summary>
    public void InitBatsmanRecord()
    {
        var batsman = Sides.Batter(NewBatsmanIndex);
        MatchCues.IntroduceBatsman(batsman);
        batsman.Status = "NOT OUT";
        BatsmanRecordScript.UpdateRecord(CONTROLLER.BatTeamIndex, NewBatsmanIndex);
        ShowBatsmanRecord();
    }

    /// <summary>He walks in, and his card tells who he is.</summary>
    public virtual void ShowBatsmanRecord()
    {
        IntroScript.initBatsmanEntry();
        BatsmanRecordScript.ShowMe();
        Next(HoldRecordView);
    }

    public void HoldRecordView() => action = MatchAction.BatsmanRecord;

    public int getNewBatsmanIndex() => NewBatsmanIndex;

    public int GetBatsmanOutIndex() => batsmanOutIndex;

    /// <summary>He has reached the crease.</summary>
    public void batsmanEntryStopped()
    {
        SetShadowDistance(160);
        Cancel(HoldRecordView);
        action = CutScenesScript.action = MatchAction.None;
        AutoSave.SaveInGameMatch();
        Next(BatsmanEntryView);
    }

    public void BatsmanEntryView()
    {
        IntroScript.destroyGO();
        ScoreBoardScript.UpdateScoreCard();
        BatsmanRecordScript.HideMe();
        CutScenesScript.ResetBatsmenPosition();
        Ground.introCompleted();
        proceedToNextBall();
    }
}
