using System.Globalization;

namespace Game;

/// <summary>A match begins, anew or where it was left: from the first look at the ground until the fielders walk out.</summary>
public abstract partial class MatchPlay
{
    /// <summary>The match may be begun, or has been gone on with.</summary>
    public bool IsReady { get; private set; }

    /// <summary>The ground is loaded and may be shown.</summary>
    public void initiateTheGame()
    {
        OLNavigationCn.AddBackCallBack(KeyBoardInput);
        Introduce();
    }

    public void NewGame()
    {
        DisplayName.FormatNames();
        StartGame();
        CONTROLLER.bowlingAutoPlayed = CONTROLLER.isDroneCameraShownForTheMatch = false;
        CONTROLLER.testLoftedNo = 0;
        if (!CONTROLLER.isFromYourHighlights)
        {
            NameHighlights();
        }
        CONTROLLER.HighlightsUserWickets = CONTROLLER.HighlightsAIWickets = CONTROLLER.bouncerNo = 0;
        CONTROLLER.isAutoPlayUsed_Highlights = false;
    }

    public void StartGame()
    {
        CONTROLLER.currentInnings = 0;
        ResetVariables();
    }

    /// <summary>The ground has been shown.</summary>
    public void afterEffect()
    {
        if (!CONTROLLER.GameStartsFromSave)
        {
            groundIntroCompleted();
        }
    }

    /// <summary>Who bats and who bowls in this innings.</summary>
    public void SetTeamIndex()
    {
        Play?.Dressing.makeUmpireBucketVisible(false);
        var userBats = CONTROLLER.currentInnings == 0 == (CONTROLLER.meFirstBatting == 1);
        (CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = userBats ? (0, 1) : (1, 0);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = userBats
            ? (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex)
            : (CONTROLLER.opponentTeamIndex, CONTROLLER.myTeamIndex);
        CONTROLLER.totalOvers = CONTROLLER.ChosenOvers;
        CONTROLLER.wicketKeeperIndex = Sides.Bowling.KeeperIndex;
        CONTROLLER.BattingTeamName = CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex].teamName;
        CONTROLLER.BowlingTeamName = CONTROLLER.TeamList[CONTROLLER.BowlingTeamIndex].teamName;
    }

    private IEnumerator<Wait> StartMatch()
    {
        UmpireBoard.umpireAdGO(false);
        CONTROLLER.fielderChangeIndex = 1;
        LoadCharacterAssetScript.setPrefix();
        // A match that goes on is not written again before it has been read.
        CONTROLLER.isQuit = CONTROLLER.gameCompleted = CONTROLLER.canAutoSave = CONTROLLER.isFreeHitBall = CONTROLLER.ReplayShowing = false;
        (CONTROLLER.currentInnings, CONTROLLER.overData) = (0, "");
        Replays.SpaceTextValue();
        MatchRewards.ResetUserProfile();
        Scorer.ResetPlayerScores();
        OnMatchBegins();
        yield return .1f;

        AnalyticsController.Instance.LogScreen("InGame");
        PlayerSkills.setBowlerSpecialDeliveryValues(IsLongMatch);
        PlayerSkills.setTimingSkillForBatsman(IsLongMatch);
        OpenBooks();
        IsReady = true;
    }

    /// <summary>Nothing has been scored yet.</summary>
    protected virtual void OnMatchBegins()
    {
    }

    /// <summary>Reads a match that was left.</summary>
    protected virtual void OpenBooks()
    {
    }

    /// <summary>Leads from the first look at the ground to the toss.</summary>
    protected virtual void Introduce()
    {
        NewGame();
        if (CONTROLLER.skipToss)
        {
            LoadCharacterAssetScript.showFielder11Assets(false);
            IntroScript.initGameIntro();
        }
        else
        {
            Toss.Introduce();
        }
    }

    /// <summary>The ground has been shown: now the toss, where there is one.</summary>
    public virtual void groundIntroCompleted()
    {
        SetShadowDistance(20);
        if (CONTROLLER.skipToss || !Rules.HasOpening)
        {
            afterTossScreen();
        }
        else
        {
            action = MatchAction.Toss;
            Toss.Begin();
        }
    }

    /// <summary>It is known who bats.</summary>
    public void afterTossScreen()
    {
        SetTeamIndex();
        LoadCharacterAssetScript.loadFieldersAppearance(CONTROLLER.BowlTeamIndex);
        DressOpeners();
        Play?.Formations.DestroyFielder11();
        Play?.Formations.resetUmpirePosAfterToss();
        WalkOut();
        SetFieldForMinimalOvers();
    }

    public void cutsceneFielderEntry() => Play?.Formations.activateCutSceneGO(true);

    /// <summary>The first look at the ground is over.</summary>
    public virtual void playReverseMatchInfo()
    {
        if (CONTROLLER.currentInnings == 0)
        {
            squadScript.HideMe();
            afterEffect();
        }
    }

    /// <summary>The fielders walk out.</summary>
    protected virtual void WalkOut()
    {
        Run(CutScenesScript.placeFielders());
        Run(CutScenesScript.FieldersEntry());
        cutsceneFielderEntry();
        commentaryUIScript.Tell($"{Sides.BattingClub.teamName} bat first");
    }

    /// <summary>The folder for this match's highlights, told apart by clubs and minute.</summary>
    private static void NameHighlights()
    {
        var now = DateTimeOffset.UtcNow.ToLocalTime();
        CONTROLLER.highlightsUniqueId = string.Create(CultureInfo.InvariantCulture, $"{now.Day}{now.Month}{now.Hour}{now.Minute}");
        var folder = CONTROLLER.isFromFriendHighlights ? CONTROLLER.friendsHighlightsFolderPath : CONTROLLER.yourHighlightsFolderPath;
        CONTROLLER.CurrentHighlightsPath =
            $"{folder}{Sides.UserClub.abbrevation}_{Sides.OpponentClub.abbrevation}-{CONTROLLER.highlightsUniqueId}_MatchHighlights";
    }
}
