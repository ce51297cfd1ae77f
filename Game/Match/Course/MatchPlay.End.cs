namespace Game;

/// <summary>The match is decided, or left.</summary>
public abstract partial class MatchPlay
{
    protected const string ToMenu = "Returning to Main-menu... Please wait...";

    /// <summary>How the match has ended, super over and all.</summary>
    public MatchResult Result { get; private set; } = new(-1, "");

    /// <summary>The match was left after its last ball, perhaps while the winners celebrated: they do it in the same way again.</summary>
    public bool isCelebFromAutoSave { get; protected set; }

    /// <summary>Finds the result, lets all that follows from it be written together, and shows it.</summary>
    public void CloseMatch()
    {
        CONTROLLER.gameCompleted = true;
        Preferences.Together(() =>
        {
            Result = ChooseResult();
            OnMatchEnded();
        });
        if (Result.WonBy == 0)
        {
            new Cue(CueEvent.Celebration).Say();
        }
        else if (Result.WonBy == 1)
        {
            Play?.GroundCues.CheckLostScenario();
        }
        CONTROLLER.sndController?.LetCrowdLeave();
        Play?.Formations.showPlayers(false);
        HideAll();
        GameOverScreenScript.ShowMe();
    }

    protected virtual MatchResult ChooseResult() => MatchResult.Of();

    /// <summary>The match has a result.</summary>
    protected virtual void OnMatchEnded()
    {
    }

    /// <summary>The winners celebrate, once no loading page hides them.</summary>
    public void showMatchEndCelebration()
    {
        if (CONTROLLER.isLoadingpage)
        {
            After(.01f, showMatchEndCelebration);
            return;
        }
        Play?.AlphaBlendWicketKeeper(false);
        action = MatchAction.Celebration;
        Play?.Formations.ShowBall(false);
        Play?.Formations.hideFieldersForCelebration();
        BattingControlsScript.HideBattingMeter();
        Ground.Park();
        Play?.Formations.forTeamCelebration(true);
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

    /// <summary>What is told on the way out.</summary>
    protected virtual string WayOut => CONTROLLER.CurrentPage is "mainmenu" or "settingspage" ? ToMenu : "Loading... Please wait...";

    /// <summary>Asked before the match is left, with what becomes of it.</summary>
    public static string QuitQuestion => "Are you sure you want to quit the match?"
        + (CONTROLLER.gameCompleted ? " It is over, and nothing is lost." : AutoSave.HasMatch ? " It is saved, and you can resume it later." : "");

    /// <summary>Leaves the match for the menu; it can be gone on with later.</summary>
    public void GameQuitted()
    {
        CONTROLLER.TriggerSaveAchievementAction();
        AutoSave.SaveOnce();
        Play?.Dressing.DestroyStadium();
        CONTROLLER.sndController?.DestroyCommentaryAB();
        gameQuit = CONTROLLER.isQuit = true;
        ForgetMatch();
        SetFieldForMinimalOvers();
        CONTROLLER.skipToss = false;
        OnQuit();
        LoadingScreen.ShowSceneLoading("General", WayOut, "MainMenu");
    }

    /// <summary>The next match finds neither target nor field of this one.</summary>
    public static void ForgetMatch()
    {
        CONTROLLER.SixDistance = CONTROLLER.TargetToChase = 0;
        CONTROLLER.fielderChangeIndex = CONTROLLER.computerFielderChangeIndex = 1;
    }

    /// <summary>The match is left, for whatever reason.</summary>
    protected virtual void OnQuit()
    {
    }
}
