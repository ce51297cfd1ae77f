namespace Game;

/// <summary>Sets up a single match against a club of the league, or goes on with the one that was left.</summary>
public sealed partial class QuickPlayManager : Panel, IMatchSetUp
{
    private readonly QPTeamSelectionPanel teamSelectionPanel;

    /// <summary>Leagues in which he has made his choices since he came here. They stand, also a club that he has paid for.</summary>
    private readonly HashSet<CONTROLLER.GenderState> settled = [];

    public static QPCost qpCost { get; } = new();

    protected override Action? Back => BackToMainMenu;

    /// <summary>Where the choices for this league are kept.</summary>
    private static string qpSave => CONTROLLER.qpPrefKeys[Sides.AreMen ? 0 : 1, 0];

    private static QuickPlayChoices? Kept => QuickPlayChoices.Read(EncryptedPrefs.GetString(qpSave));

    public override void Initialise() => teamSelectionPanel.AssignGameController(gameController);

    /// <summary>Straight on with the match that was left.</summary>
    public void GoOn()
    {
        Open();
        base.Show();
        ContinuePrevQuickPlay();
    }

    /// <summary>Past a match that waits comes only who wants a new one.</summary>
    public override void Show() => Show(wantsNew: true);

    private void Show(bool wantsNew)
    {
        if (AutoSave.IsMatchDecided)
        {
            // Nobody is asked whether he gives up what he has won: its end comes first.
            GoOn();
            return;
        }
        Open();
        if (AutoSave.HasMatch)
        {
            PopupHandler.instance!.threeActionPopup.Show(
                "You're in the middle of a game?", "CONTINUE", "NEW GAME", "CANCEL", ContinuePrevQuickPlay, AskToEndGame, BackToMainMenu,
                enter: wantsNew ? 2 : 1);
        }
        else
        {
            CreateNewQuickPlay();
        }
        base.Show();
    }

    private void Open()
    {
        CONTROLLER.GetStadiumData();
        if (AutoSave.HasMatch)
        {
            Take(Kept ?? Usual());
        }
    }

    /// <summary>The last choices, but at home: another club and a rented ground were for one match.</summary>
    public void CreateNewQuickPlay()
    {
        var home = CONTROLLER.totalUserData.userData.League.Hid;
        Take(Kept is not { } kept ? Usual()
            : settled.Contains(CONTROLLER.genderState) ? kept
            : kept with { Club = home, Ground = GroundRent.IsOwned(kept.Ground) ? kept.Ground : home });
    }

    /// <param name="oppIndex">-1, or the player's own club, for any other one.</param>
    public void SetTeamIndexes(int myIndex, int oppIndex)
    {
        CONTROLLER.myTeamIndex = myIndex;
        var others = Enumerable.Range(0, CONTROLLER.TeamList.Length).Where(club => club != myIndex).ToArray();
        SetOpponentTeam(others.Contains(oppIndex) ? oppIndex : Dice.OneOf(others));
        JSONReader.GetMyTeamList();
    }

    public void SetOpponentTeam(int oppIndex)
    {
        CONTROLLER.opponentTeamIndex = oppIndex;
        Refresh();
    }

    public void SetStadium(int ground)
    {
        CONTROLLER.selectedGround = PlainNumber.Write(ground);
        Refresh();
    }

    /// <summary>The player's match in the other league; its own choices were kept. Where there are none yet, those on the page stand.</summary>
    private void ChooseLeague(int place)
    {
        var wanted = place == 0 ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women;
        if (panel is { On: true } && wanted != CONTROLLER.genderState)
        {
            SaveUserChoice();
            settled.Add(CONTROLLER.genderState);
            CONTROLLER.genderState = wanted;
            if (Kept is null)
            {
                SaveUserChoice();
            }
            gameController.genderSelectionPanel.Next();
        }
    }

    public void ChooseOpponentTeam() => ChooseClub(SelectionType.OpponnetTeam, CONTROLLER.opponentTeamIndex);

    /// <summary>Another club, for this match and for gold.</summary>
    public void ChangeMyTeam()
    {
        if (CONTROLLER.Gold >= CONTROLLER.tryAnotherClubCost)
        {
            ChooseClub(SelectionType.HomeTeam, selected: -1);
        }
        else
        {
            FreeCoinsController.AskForGold("Change the team", BuyGoldInstantPopupYEScallback);
        }
    }

    public void ChooseStadium() => gameController.stadiumSelectionPanel.Show();

    public void OnManageSquad()
    {
        gameController.squadManager.entryFee = qpCost.TotalCoins();
        gameController.squadManager.Show();
        Disable();
    }

    /// <summary>Pays and plays. A second press while the ground loads costs nothing.</summary>
    public void StartGame()
    {
        if (CONTROLLER.isLoadingpage)
        {
            return;
        }
        if (CONTROLLER.Coins < qpCost.TotalCoins())
        {
            PopupHandler.instance!.twoActionPopup.Show("Not Enough Coins to play.\nDo you want to get some?",
                "YES", "NO", BuyCoinInstantPopupYEScallback, null);
            return;
        }
        JSONReader.GetOppTeamList();
        NewMatch.AsChosen.Settle();
        Preferences.Together(() =>
        {
            qpCost.Pay();
            SaveUserChoice();
        });
        LoadGameData.SetBarChartDisplayOvers();
        LoadGameData.LoadGroundScene();
    }

    /// <summary>A match that cannot be read any more gives way to a new one.</summary>
    public void ContinuePrevQuickPlay()
    {
        AutoSave.GetPlayingTeamIndexes();
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
        NewMatch.AsChosen.Settle();
        CONTROLLER.GameStartsFromSave = AutoSave.LoadGame();
        if (!CONTROLLER.GameStartsFromSave)
        {
            CreateNewQuickPlay();
            return;
        }
        LoadGameData.GetBarChartOvers();
        LoadGameData.LoadGroundScene();
    }

    private void AskToEndGame() => PopupHandler.instance!.twoActionPopup.Show(
        "The match that you left will be lost, and its fee with it.", "GIVE IT UP", "KEEP IT", EndGame, () => Show(wantsNew: false), costs: true);

    public void EndGame()
    {
        AnalyticsController.Instance.LogEvent("QuickPlay", "ForceQuit");
        AnalyticsController.Instance.logEvent("QuickPlay", ["QuickPlay_Actions", "QuickPlay_ForceQuit"]);
        AnalyticsController.Instance.LogFBEvents("QuickPlay", "ForceQuit");
        QPCost.Forget();
        AutoSave.DeleteFile();
        CreateNewQuickPlay();
    }

    public void BackToMainMenu()
    {
        settled.Clear();
        SaveUserChoice();
        gameController.mainMenuManager.Show();
        Disable();
    }

    /// <summary>Forgets the choices and the unfinished match of a league.</summary>
    public void ResetQuickPlay(CONTROLLER.GenderState league)
    {
        var row = league == CONTROLLER.GenderState.Women ? 1 : 0;
        var match = CONTROLLER.qpPrefKeys[row, 1];
        foreach (var key in Enumerable.Range(0, CONTROLLER.qpPrefKeys.GetLength(1)).Select(column => CONTROLLER.qpPrefKeys[row, column])
            .Append(match + "_SuperOver").Append(match + "HInGame"))
        {
            EncryptedPrefs.DeleteKey(key);
        }
        Preferences.Flush();
    }

    public void BuyBoostOnclick() => gameController.mainMenuManager.ShowSTORE(CONTROLLER.STORE_TAB_TYPES.Boosters);

    private void BuyGoldInstantPopupYEScallback() => gameController.freeCoinsController.Show();

    private void BuyCoinInstantPopupYEScallback() => gameController.mainMenuManager.ShowSTORE(CONTROLLER.STORE_TAB_TYPES.Coin);

    private void ChooseClub(SelectionType type, int selected)
    {
        (teamSelectionPanel.selectionType, teamSelectionPanel.excludedIndex, teamSelectionPanel.selectedIndex) = (type, CONTROLLER.myTeamIndex, selected);
        teamSelectionPanel.Show();
    }

    private static void SaveUserChoice() => EncryptedPrefs.SetString(qpSave, QuickPlayChoices.Present.Write());

    private static QuickPlayChoices Usual() => new(CONTROLLER.myTeamIndex, -1, 1, "medium", CONTROLLER.myTeamIndex, "dead", "sunny");

    private void Take(QuickPlayChoices choices)
    {
        CONTROLLER.oversSelectedIndex = choices.Overs;
        CONTROLLER.difficultyMode = choices.Difficulty;
        CONTROLLER.pitchType = choices.Pitch;
        CONTROLLER.weatherCondition = choices.Weather;
        CONTROLLER.selectedGround = PlainNumber.Write(choices.Ground);
        SetTeamIndexes(choices.Club, choices.Opponent);
    }
}
