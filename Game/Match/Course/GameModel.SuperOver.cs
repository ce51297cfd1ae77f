namespace Game;

/// <summary>The super over that settles a tie: one over and two wickets for each side.</summary>
public partial class GameModel
{
    public InGameSuperOver inGameSuperOverScript => Page<InGameSuperOver>();

    private static bool IsTied => Sides.UserClub.currentMatchScores == Sides.OpponentClub.currentMatchScores;

    private static bool IsSuperOverDue => CONTROLLER.isSuperOver && !CONTROLLER.isSuperOverStarted;

    public override void groundIntroCompleted()
    {
        if (CONTROLLER.isSuperOver)
        {
            SetShadowDistance(20);
            SuperOverIntro();
        }
        else
        {
            base.groundIntroCompleted();
        }
    }

    /// <summary>The fielders walk out for the super over.</summary>
    public void SuperOverIntro()
    {
        DisplayName.FormatNames();
        Play?.Formations.DestroyFielder11();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        WalkOut();
    }

    /// <summary>Begins the super over from its card. Nobody brings his form or his place in the order along from the match.</summary>
    public void StartSuperoverGame()
    {
        inGameSuperOverScript.HideMe();
        var elevens = Array.ConvertAll(CONTROLLER.PlayingTeamList, static side => side.PlayerList);
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
        for (var slot = 0; slot < elevens.Length; slot++)
        {
            CONTROLLER.PlayingTeamList[slot].PlayerList = AsInSquad(elevens[slot], CONTROLLER.TotalSquadList[slot].PlayerList);
        }
        CONTROLLER.TargetToChase = CONTROLLER.SixDistance = 0;
        LoadGameData.RestartGroundScene();
    }

    /// <summary>
    /// Those who have played the match. Since it was left, others may have been picked for another one, or drafted from the
    /// opponents.
    /// </summary>
    private static PlayerInfo[] AsInSquad(PlayerInfo[] eleven, PlayerInfo[] squad) =>
        [.. eleven.OrderBy(static player => player.BatsmanList.batsmanOrder).Select(player =>
        {
            var rested = Array.Find(squad, each => each.BatsmanList.mid == player.BatsmanList.mid) ?? player;
            (rested.isKeeper, rested.isCaptain) = (player.isKeeper, player.isCaptain);
            return rested;
        })];

    protected override void OnResult(ScoredBall ball) => CONTROLLER.isSuperOverStarted |= CONTROLLER.isSuperOver;

    protected override void EndMatch()
    {
        if (IsTied && IsSuperOverDue && MatchMode.Now.SettlesTies)
        {
            StartSuperOver();
        }
        else
        {
            base.EndMatch();
        }
    }

    protected override void LeavePage()
    {
        if (action == MatchAction.MatchOver && inGameSuperOverScript.Owner.Visible)
        {
            StartSuperoverGame();
        }
        else
        {
            base.LeavePage();
        }
    }

    private void IntroduceSuperOver()
    {
        afterEffect();
        CONTROLLER.oversSelectedIndex = 0;
        CONTROLLER.Overs[0] = CONTROLLER.totalOvers = 1;
        ScoreBoardScript.UpdateScoreCard();
    }

    /// <summary>
    /// A ball has ended the chase with level scores. The match is saved as it stands, and then once more with its super
    /// over due.
    /// </summary>
    private void GoToSuperOver()
    {
        if (!MatchMode.Now.SettlesTies || CONTROLLER.isSuperOver || CONTROLLER.currentInnings == 0 || !IsTied || !CheckForInningsComplete())
        {
            return;
        }
        KeepOverState();
        AutoSave.SaveNow();
        (CONTROLLER.isSuperOver, CONTROLLER.isSuperOverStarted) = (true, false);
        AutoSave.SaveNow();
    }

    /// <summary>Who batted last bats first.</summary>
    private void StartSuperOver()
    {
        CONTROLLER.skipToss = true;
        inGameSuperOverScript.ShowMe();
        BattingControlsScript.HideMe();
        ShowSuperoverProgress();
        CONTROLLER.totalWickets = 2;
        CONTROLLER.meFirstBatting = CONTROLLER.meFirstBatting == 0 ? 1 : 0;
    }

    /// <summary>The match makes room for its super over.</summary>
    public void ShowSuperoverProgress()
    {
        Play?.Formations.showPlayers(false);
        action = MatchAction.MatchOver;
        CONTROLLER.gameCompleted = true;
        CONTROLLER.sndController?.LetCrowdLeave();
    }
}
