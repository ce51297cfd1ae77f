namespace Game;

/// <summary>The landing page: the modes, the player's clubs and wallet, and the ways to everything else.</summary>
public sealed partial class MainMenuManager : Panel
{
    private const int MatchesForTournament = 3;

    /// <summary>The player wanted his own eleven, or a room contest, and signs in for it.</summary>
    public static bool ForceOpenU11, bForceConnectMultiplayer;

    private readonly BonusPanel
        WelcomeBonus = new("Welcome to the league", "Your first purse. Spend it on matches, grounds and players."),
        SignInBonus = new("You are in", "Thank you for signing in. This is yours."),
        DailyGoldBonus = new("Gold of the day", "Come back tomorrow for more.");

    /// <summary>Matches that have been played of those that open the tournament; null before the first.</summary>
    private static int? PlayedForTournament => EncryptedPrefs.HasKey("unlockTournament") ? EncryptedPrefs.GetInt("unlockTournament") : null;

    private static bool IsTournamentOpen => PlayedForTournament >= MatchesForTournament;

    private static bool HasBothClubs => Leagues.Men.Hid >= 0 && Leagues.Women.Hid >= 0;

    private static (MonoUserData Men, MonoUserData Women) Leagues => (CONTROLLER.totalUserData.userData.Tarvo, CONTROLLER.totalUserData.userData.WTarvo);

    /// <summary>Reads the player's record once in the life of the program; without one a fresh record is made.</summary>
    public static void ReadRecordOnce()
    {
        if (CONTROLLER.isFirstTime || UserDataSynchronizer.instance is not { } keeper)
        {
            return;
        }
        if (keeper.DoesUserDataExist())
        {
            keeper.GetUserData();
        }
        else
        {
            keeper.GenerateUserData();
            keeper.GenerateLockedList();
            keeper.SaveUserData();
        }
        CONTROLLER.isFirstTime = true;
    }

    public override void Show()
    {
        base.Show();
        ResetAll();
        JSONReader.GetTarvoTeams();
        ReadRecordOnce();
        WelcomeBonus.Owner.On = SignInBonus.Owner.On = false;
        OLNavigationCn.Instance?._interActable = !AppUpdate.ForceUpdate;
        UpdateUI();
        LoadDailyDealsOnLandingPage();
        OLNavigationCn.AddBackCallBack(QuitApp);
        if (!HasBothClubs)
        {
            ShowWelcomeBonus();
        }
        else
        {
            OfferGuestBonus();
        }
        ShowForcedUpdate();
    }

    public override void ResetAll()
    {
        (CONTROLLER.gameMode, CONTROLLER.genderState, CONTROLLER.tournamentType) = (CONTROLLER.GameMode.None, CONTROLLER.GenderState.None, "");
        // A ground that could not be loaded has led back here too.
        CONTROLLER.EndSuperOver();
        CONTROLLER.ResetOvers();
        CONTROLLER.totalWickets = 10;
        CONTROLLER.isRival = false;
        CONTROLLER.IsRealTimeMultiplayer = false;
        // The match that was left may have prescribed others than the player's own.
        (CONTROLLER.cameraType, CONTROLLER.controllerType) = (CONTROLLER.tempCameraSettings, CONTROLLER.tempControlSettings);
        CONTROLLER.changeSettingsInGame = false;
    }

    /// <summary>Where one waits in both leagues, that of the league in which he was last.</summary>
    private static (CONTROLLER.GenderState Gender, string Score, bool IsDecided)? FindLeftMatch(CONTROLLER.GameMode mode) =>
        AutoSave.FindLeftMatch(mode, GenderSelectionPanel.LastIn(mode));

    /// <summary>Back into the match that was left, without any question; where there is none the mode opens.</summary>
    private void GoOn(CONTROLLER.GameMode mode)
    {
        if (FindLeftMatch(mode) is not { } left)
        {
            PlayFromMainMenu((int)mode);
            return;
        }
        (CONTROLLER.gameMode, CONTROLLER.genderState) = (mode, left.Gender);
        GenderSelectionPanel.Keep();
        JSONReader.GetTarvoTeams();
        Action goOn = MatchMode.Now switch
        {
            { HasLeague: true } => gameController.tournamentManager.GoOn,
            { HasLevels: true } => gameController.superOverManager.GoOn,
            _ => gameController.quickPlayManager.GoOn,
        };
        goOn();
        Disable();
    }

    /// <summary>Opens a mode's first page.</summary>
    public void PlayFromMainMenu(int mode)
    {
        CONTROLLER.gameMode = (CONTROLLER.GameMode)mode;
        JSONReader.GetTarvoTeams();
        switch (CONTROLLER.gameMode)
        {
            case CONTROLLER.GameMode.QuickPlay:
                gameController.genderSelectionPanel.GoOnAsBefore();
                break;
            case CONTROLLER.GameMode.Tournament when !IsTournamentOpen:
                PopupHandler.instance!.singleActionPopup.Show(TournamentLock, "OK", Show);
                break;
            case CONTROLLER.GameMode.Zezodadu11 when !PHPManager.IsSignedIn:
                AskForAccount();
                return;
            case CONTROLLER.GameMode.Zezodadu11:
                ForceOpenU11 = false;
                gameController.genderSelectionPanel.Show();
                break;
            case CONTROLLER.GameMode.BattingMultiplayer:
                // The menu stays until there is a server.
                gameController.multiplayerController.Show();
                return;
            case CONTROLLER.GameMode.LocalMultiplayer:
                gameController.multiplayerMenus.Show();
                break;
            case CONTROLLER.GameMode.CrispBucketChallenge:
                gameController.Crisp_Panel.Show();
                break;
            default:
                gameController.genderSelectionPanel.Show();
                break;
        }
        Disable();
    }

    public void QuitApp() => PopupHandler.instance!.twoActionPopup.Show("Confirm Exit?", "YES", "NOT NOW", Quit, null);

    public void Quit() => App.Quit();

    public void OnSettingClick() => gameController.settingsPage.ShowMe();

    /// <param name="isWomen">Whose league shows first.</param>
    public void ModifyHomeTeam(bool isWomen = false)
    {
        (gameController.changeHomeTeam.changeMode, gameController.changeHomeTeam.IsForWomen) = (ChangeMode.LateralMode, isWomen);
        gameController.changeHomeTeam.Show();
    }

    public void SoundBtnClick()
    {
        CONTROLLER.bgMusicValue = 1 - CONTROLLER.bgMusicValue;
        CONTROLLER.sndController?.ToggleMainMenuBGM(CONTROLLER.bgMusicValue == 1);
        SavePlayerPrefs.SetSettingsList();
    }

    public void AccountBtnClick() => gameController.userAccountHandler.Show();

    public void ShowSTORE(int tab) => gameController.storeTarvo.InstantStore(tab);

    public void ShowLeaderBoard() => gameController.leaderboardtarvo.ShowMe();

    public void ShowGameChanger() => Leave(gameController.gameChangersHandler);

    /// <summary>Only who has an account owns players to form it of.</summary>
    public void ShowU11Squad()
    {
        if (PHPManager.IsSignedIn)
        {
            Leave(gameController.ultimateTeamManeger);
        }
        else
        {
            AskForAccount();
        }
    }

    public void ShowTrophies() => Leave(gameController.achievementManeger);

    public void ShowFreeCoins() => gameController.freeCoinsController.Show();

    public void UpdateGame() => App.Open(BuildData.GooglePlayAppURL);

    public void SignInNowButtonActionCallback()
    {
        ForceOpenU11 = true;
        gameController.userAccountHandler.Show();
    }

    public void SignInlaterButtonActionCallback() => ForceOpenU11 = false;

    private void AskForAccount() => PopupHandler.instance!.twoActionPopup.Show(
        "Sign in to access Zezodadu 11.", "SIGN IN", "LATER", SignInNowButtonActionCallback, SignInlaterButtonActionCallback);

    private void Leave(Panel next)
    {
        next.Show();
        Disable();
    }
}
