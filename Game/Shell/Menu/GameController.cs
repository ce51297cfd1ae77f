namespace Game;

/// <summary>The hub of the menu: it knows every page, opens the first one and keeps which is on the screen.</summary>
public sealed class GameController : Component
{
    /// <summary>With this name in <see cref="CONTROLLER.CurrentPage"/> the menu begins in the room of two machines.</summary>
    public const string RoomPage = "localrivals";

    /// <summary>With this one it begins at the doors of the room contest.</summary>
    public const string ContestPage = "contest";

    public static GameController? instance;

    /// <summary>The full page that shows now, and the mode's page that was left last.</summary>
    public Panel? currentPanel;

    public required MainMenuManager mainMenuManager;
    public required UserAccountHandler userAccountHandler;
    public required GenderSelectionPanel genderSelectionPanel;
    public required CrispPanel Crisp_Panel;
    public required QuickPlayManager quickPlayManager;
    public required TournamentManager tournamentManager;
    public required StadiumSelectionPanel stadiumSelectionPanel;
    public required SuperOverManager superOverManager;
    public required SquadManager squadManager;
    public required UltimateTeamManeger ultimateTeamManeger;
    public required Panel multiplayerController;
    public required Panel multiplayerMenus;
    public required GameChangersHandler gameChangersHandler;
    public required StoreTarvo storeTarvo;
    public required ChangeHomeTeam changeHomeTeam;
    public required PlayerCard playerCard;
    public required AchievementManeger achievementManeger;
    public required FreeCoinsController freeCoinsController;
    public required LeaderBoardTarvo leaderboardtarvo;
    public required SettingsPage settingsPage;

    private Panel[] panels = [];

    /// <summary>The main menu shows, and nothing above it, such as another gift.</summary>
    public bool IsHome => mainMenuManager.panel.On && PopupHandler.instance?.currentPopUp is null && OLNavigationCn.Instance?._interActable == true
        && Array.TrueForAll(panels, panel => panel == mainMenuManager || !panel.panel.On);

    /// <summary>A club was left: its league begins anew.</summary>
    public void ClearData(CONTROLLER.GenderState league)
    {
        quickPlayManager.ResetQuickPlay(league);
        LoadPlayerPrefs.ResetTournament(CONTROLLER.GameMode.Tournament, league);
    }

    protected override void Ready()
    {
        instance = this;
        Page.GetCoins = () => mainMenuManager.ShowSTORE(CONTROLLER.STORE_TAB_TYPES.Coin);
        Page.GetGold = mainMenuManager.ShowFreeCoins;
    }

    protected override void Begin()
    {
        Clock.Scale = 1;
        panels = [.. Scene.Current.Root.Children.Select(static each => each.Get<Panel>()).OfType<Panel>()];
        Array.ForEach(panels, panel => panel.AssignGameController(this));
        var page = CONTROLLER.CurrentPage;
        CONTROLLER.CurrentPage = "mainmenu";
        tournamentManager.skipPreview = page is "tournamentpanel" or "u11panel";
        var first = page switch
        {
            "tournamentpanel" or "u11panel" => tournamentManager,
            RoomPage => multiplayerMenus,
            ContestPage => multiplayerController,
            _ => mainMenuManager,
        };
        first.Show();
    }

    protected override void Removed()
    {
        if (instance == this)
        {
            (instance, Page.GetCoins, Page.GetGold) = (null, null, null);
        }
    }
}
