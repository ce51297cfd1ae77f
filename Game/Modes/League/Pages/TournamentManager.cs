namespace Game;

/// <summary>
/// A league of the player: what comes next, how it stands, and the way into the match. It serves the leagues of his club
/// and of his own eleven.
/// </summary>
public sealed partial class TournamentManager : Panel, IMatchSetUp
{
    /// <summary>Opens on the table; a match has just been played.</summary>
    public bool skipPreview;

    private readonly RivalsPopUp rivalsPopUp = new();
    private readonly SeasonEnd lastSeason = new();

    /// <summary>A match that was left is gone on with.</summary>
    private bool inCompleteMatch;

    /// <summary>The player has seen the offer, whatever he made of it.</summary>
    private bool areRivalsOffered;

    private static PopupHandler Popups => PopupHandler.instance!;

    public override void Initialise()
    {
        new SceneObject("RivalsPopUp", Owner) { On = false }.Add(rivalsPopUp);
        new SceneObject("LastSeason", Owner) { On = false }.Add(lastSeason);
    }

    /// <summary>Straight on with the match that was left. It may have gone with its league, as that of another home club does.</summary>
    public void GoOn()
    {
        if (!OpenLeague())
        {
            return;
        }
        if (!AutoSave.HasMatch)
        {
            Open(onTable: false);
            return;
        }
        ShowTournamentPanel_Continue();
        StartGame();
    }

    public override void Show()
    {
        if (AutoSave.IsMatchDecided)
        {
            // Nobody is asked whether he gives up what he has won, perhaps the cup: its end comes first.
            GoOn();
            return;
        }
        if (!OpenLeague())
        {
            return;
        }
        if (!AutoSave.HasMatch)
        {
            Open(skipPreview);
            skipPreview = false;
        }
        else if (MatchMode.Now.HasOwnEleven)
        {
            ShowTournamentPanel_Continue();
        }
        else
        {
            // Where the league is chosen he stays if he wants neither.
            gameController.genderSelectionPanel.Show();
            Popups.threeActionPopupMax.Show(
                "You're in the middle of a game?", "CONTINUE\nMATCH", "FORFEIT\nTOURNAMENT", "CANCEL",
                ShowTournamentPanel_Continue, ForfeitAndSetUpPreview, null);
        }
    }

    public void ShowTournamentPanel_Continue()
    {
        TournamentAnalytics("Continue");
        (inCompleteMatch, CONTROLLER.isRival) = (true, Rivals.WasRivalsMatch);
        Open(onTable: true);
    }

    public void NextFromPreview()
    {
        var fee = TournamnetCost.GetEntryFee();
        if (LeagueEntry.IsPaid)
        {
            SetUpTournamentPanel();
        }
        else if (CONTROLLER.Coins < fee)
        {
            Popups.twoActionPopup.Show("Not Enough Coins to start Tournament.\nDo you want to get some?", "YES", "NO", BuyCoins, null);
        }
        else
        {
            Popups.twoActionPopup.Show($"Confirm to spend {CONTROLLER.NumberSystem(fee)} coins to start the tournament",
                "ACCEPT", "CANCEL", _ShowTournamentPanel, null, costs: true);
        }
    }

    public void _ShowTournamentPanel()
    {
        TournamentAnalytics("Start");
        LeagueEntry.Pay();
        SetUpTournamentPanel();
    }

    public void ForfeitTournament() => AskToForfeit(() =>
    {
        Forfeit();
        BackFromPreviewPanel();
    });

    public void ForfeitAndSetUpPreview() => AskToForfeit(() =>
    {
        Forfeit();
        Show();
    });

    /// <summary>Asked from the choice of the league, which stays open.</summary>
    public void JustForfeit() => AskToForfeit(Forfeit);

    public void BackFromPreviewPanel()
    {
        Panel before = !MatchMode.Now.HasOwnEleven ? gameController.mainMenuManager
            : inCompleteMatch ? gameController.genderSelectionPanel : gameController.ultimateTeamManeger;
        before.Show();
        Disable();
    }

    public void BackFromTournamentPanel()
    {
        if (inCompleteMatch)
        {
            BackFromPreviewPanel();
        }
        else
        {
            SetupPreviewScreen();
        }
    }

    /// <summary>The squad is picked first; otherwise the eleven of the last match play.</summary>
    public void NextFromTournamentPanel()
    {
        JSONReader.GetMyTeamList();
        gameController.squadManager.entryFee = TournamnetCost.TotalCoins();
        gameController.squadManager.Show();
        Disable();
    }

    /// <summary>Enters the match, or goes on with the one that was left.</summary>
    public void StartGame()
    {
        if (!inCompleteMatch && CONTROLLER.Coins < TournamnetCost.TotalCoins())
        {
            Popups.twoActionPopup.Show("Not Enough Coins to start the match.\nDo you want to get some?", "YES", "NO", BuyCoins, null);
            return;
        }
        JSONReader.LoadAllBios();
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();
        NewMatch.AsChosen.Settle();
        CONTROLLER.GameStartsFromSave = inCompleteMatch && AutoSave.LoadGame();
        if (CONTROLLER.GameStartsFromSave)
        {
            LoadGameData.GetBarChartOvers();
        }
        else
        {
            LeagueEntry.PayMatch();
            LoadGameData.SetBarChartDisplayOvers();
        }
        LoadGameData.LoadGroundScene();
    }

    /// <returns>False while the end of the last season shows first.</returns>
    private bool OpenLeague()
    {
        LeagueEntry.SetGameModeParameters();
        inCompleteMatch = areRivalsOffered = CONTROLLER.isRival = false;
        lastSeason.News = LeagueNews.Read(LeagueStore.Season);
        if (lastSeason.Opens(Show))
        {
            return false;
        }
        CONTROLLER.GetStadiumData();
        LeagueEntry.SetGroundParameters();
        if (!LeagueRecord.Open())
        {
            Popups.singleActionPopup.Show("Your last league cannot go on. A new one begins, and its entry stays paid.", "OK");
        }
        return true;
    }

    private void Open(bool onTable)
    {
        gameController.genderSelectionPanel.Disable();
        base.Show();
        if (onTable)
        {
            SetUpTournamentPanel();
        }
        else
        {
            SetupPreviewScreen();
        }
    }

    /// <summary>
    /// Once for each visit: at once, or as soon as the day has passed in which no other match counts. Meanwhile he may have
    /// gone to pick his squad.
    /// </summary>
    private void OfferRivals()
    {
        const float untilNextLook = 5;
        if (!tournamentPanel.On || inCompleteMatch || areRivalsOffered || MatchMode.Now.HasOwnEleven)
        {
            return;
        }
        if (panel.On && Rivals.IsRivalsPossible)
        {
            areRivalsOffered = true;
            rivalsPopUp.Open();
        }
        else if (!panel.On || Rivals.Wait.Runs)
        {
            Cancel(OfferRivals);
            After(untilNextLook, OfferRivals);
        }
    }

    private static void AskToForfeit(Action forfeit) =>
        Popups.twoActionPopup.Show("Do you really want to forfeit the Tournament?", "FORFEIT", "DON'T FORFEIT", forfeit, null, costs: true);

    private static void Forfeit()
    {
        TournamentAnalytics("FORFEIT");
        LeagueRecord.Clear();
        Preferences.Flush();
    }

    private void BuyCoins() => gameController.mainMenuManager.ShowSTORE(CONTROLLER.STORE_TAB_TYPES.Coin);

    private static void TournamentAnalytics(string what)
    {
        var league = Sides.AreMen ? "Tarvo" : "WTarvo";
        var action = $"{(MatchMode.Now.HasOwnEleven ? "U11_" : "")}{league}_{what}";
        AnalyticsController.Instance.LogEvent("Tournament", action);
        AnalyticsController.Instance.logEvent("Tournament", ["Tournament_Actions", action]);
        AnalyticsController.Instance.LogFBEvents("Tournament", action);
    }
}
