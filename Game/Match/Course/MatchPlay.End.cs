namespace Game;

/// <summary>The match is decided, or a super over has to decide it.</summary>
public abstract partial class MatchPlay
{
    private static bool IsTied => Sides.UserClub.currentMatchScores == Sides.OpponentClub.currentMatchScores;

    /// <summary>The winners celebrate, once no loading page hides them.</summary>
    public void showMatchEndCelebration()
    {
        if (CONTROLLER.isLoadingpage)
        {
            After(.01f, showMatchEndCelebration);
            return;
        }
        Ground.AlphaBlendWicketKeeper(false);
        action = MatchAction.Celebration;
        Ground.ShowBall(false);
        Ground.hideFieldersForCelebration();
        BattingControlsScript.HideBattingMeter();
        Ground.action = GroundAction.Parked;
        Ground.forTeamCelebration(true);
        CutScenesScript.playCelebrationAnimation();
    }

    /// <summary>By how much a side that batted first has won or lost; nothing where the scores are level.</summary>
    public string setChallengeResult()
    {
        var club = Sides.BattingClub;
        var runs = CONTROLLER.TargetToChase - 1 - club.currentMatchScores;
        var wickets = CONTROLLER.totalWickets - club.currentMatchWickets;
        return (CONTROLLER.meFirstBatting, runs) switch
        {
            (not 1, _) or (_, 0) => "",
            (_, < 0) => $"by {wickets} wicket{(wickets > 1 ? "s" : "")}.",
            _ => $"by {runs} run{(runs > 1 ? "s" : "")}.",
        };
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

    /// <summary>One over and two wickets for each side; who batted last bats first.</summary>
    private void StartSuperOver()
    {
        CONTROLLER.skipToss = true;
        inGameSuperOverScript.ShowMe();
        BattingControlsScript.HideMe();
        GameOverScreenScript.ShowSuperoverProgress();
        CONTROLLER.totalWickets = 2;
        CONTROLLER.meFirstBatting = CONTROLLER.meFirstBatting == 0 ? 1 : 0;
    }
}
