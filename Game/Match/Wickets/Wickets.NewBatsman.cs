namespace Game;

/// <summary>The dismissed batsman walks off, and the next one comes in.</summary>
public partial class Wickets
{
    public void InitBatsmanInfo()
    {
        // Where no replay was shown, they may still be there.
        match.ScoreBoardScript.HideMe();
        match.PreviewScreenScript.HideMe();
        UmpireBoard.umpireAdGO(false);
        match.BatsmanInfoScript.UpdateRecord(CONTROLLER.BattingTeamIndex, batsmanOutIndex);
        match.Next(ShowBatsmamInfoView);
    }

    public virtual void ShowBatsmamInfoView()
    {
        match.BatsmanInfoScript.ShowMe();
        match.Play?.Formations.resetUmpireAction();
        match.Play?.LiveView.ShowPitch();
        match.action = MatchAction.BatsmanInfo;
        match.IntroScript.initBatsmanExit();
    }

    public void batsmanExitStopped()
    {
        match.action = match.CutScenesScript.action = MatchAction.None;
        match.Next(stoppedExitView);
    }

    /// <summary>The dismissed batsman has gone.</summary>
    public void stoppedExitView()
    {
        match.BatsmanInfoScript.HideMe();
        match.ScoreBoardScript.UpdateScoreCard();
        if (ChooseNobody())
        {
            match.IntroScript.destroyGO();
            match.Play?.introCompleted();
            NextBallIsDue?.Invoke();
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
            match.BatsmanSelectionScript.ShowMe();
        }
    }

    /// <summary>The match was left before the player had said who comes in.</summary>
    public virtual bool IsChoiceOpen => AutoSave.isBatsmanDue && Sides.UserBats;

    private static int NextInOrder => Sides.BattingClub.currentMatchWickets + 1;

    /// <summary>The next in the order comes in, and nobody is asked.</summary>
    protected void SendInNext()
    {
        AutoSave.SaveOnce();
        match.Next(TakeNextInOrder);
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
    protected virtual bool ChooseNobody() => CheckForAllOut() || match.ChooseInningsEnd();

    public bool CheckForAllOut() => NewBatsmanIndex > CONTROLLER.totalWickets;

    /// <summary>The next batsman is chosen.</summary>
    public void InitBatsmanRecord()
    {
        AutoSave.isBatsmanDue = false;
        var batsman = Sides.Batter(NewBatsmanIndex);
        matchCues.IntroduceBatsman(batsman);
        batsman.Status = "NOT OUT";
        match.BatsmanRecordScript.UpdateRecord(CONTROLLER.BatTeamIndex, NewBatsmanIndex);
        ShowBatsmanRecord();
    }

    /// <summary>The new batsman walks in, and his card tells who he is.</summary>
    public virtual void ShowBatsmanRecord()
    {
        match.IntroScript.initBatsmanEntry();
        match.BatsmanRecordScript.ShowMe();
        match.Next(HoldRecordView);
    }

    public void HoldRecordView() => match.action = MatchAction.BatsmanRecord;

    public int getNewBatsmanIndex() => NewBatsmanIndex;

    public int GetBatsmanOutIndex() => batsmanOutIndex;

    /// <summary>The new batsman has reached the crease.</summary>
    public void batsmanEntryStopped()
    {
        MatchDay.SetShadowDistance(160);
        match.Cancel(HoldRecordView);
        match.action = match.CutScenesScript.action = MatchAction.None;
        AutoSave.SaveInGameMatch();
        match.Next(BatsmanEntryView);
    }

    public void BatsmanEntryView()
    {
        match.IntroScript.destroyGO();
        match.ScoreBoardScript.UpdateScoreCard();
        match.BatsmanRecordScript.HideMe();
        match.CutScenesScript.ResetBatsmenPosition();
        match.Play?.introCompleted();
        NextBallIsDue?.Invoke();
    }
}
