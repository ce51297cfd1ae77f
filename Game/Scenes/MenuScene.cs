/*
 * Builds the menu scene: the shell and the ground behind come first, then the standalone managers,
 * and last the GameController, which receives a reference to each page. Each page gets a scene
 * object of its own directly under Root.
 */
namespace Game;

/// <summary>The menu: every page on its own object, the hub that knows them, and the ground behind.</summary>
public sealed class MenuScene : Scene
{
    /// <summary>
    /// A static constructor runs once, before the first menu scene is made, so the assets are
    /// registered before Needs or Build is called on it.
    /// </summary>
    static MenuScene() => GroundAssets.Register();

    public override IEnumerable<string> Needs => MenuGround.Needs;

    public override void Build()
    {
        Shell.Place(this);
        MenuGround.Place(this);
        new SceneObject("ParticlePreview", Root).Add(new ParticlePreviewManager());
        new SceneObject("ServerManager", Root).Add(new ServerManager());
        // The pages are made while the initializer runs, so they are all in the scene before the
        // GameController is added.
        new SceneObject("MainCanvas", Root) { Tag = "MainCanvas" }.Add(new GameController
        {
            mainMenuManager = Page(new MainMenuManager()),
            genderSelectionPanel = Page(new GenderSelectionPanel()),
            Crisp_Panel = Page(new CrispPanel()),
            quickPlayManager = Page(new QuickPlayManager()),
            tournamentManager = Page(new TournamentManager()),
            stadiumSelectionPanel = Page(new StadiumSelectionPanel()),
            superOverManager = Page(new SuperOverManager()),
            squadManager = Page(new SquadManager()),
            ultimateTeamManeger = Page(new UltimateTeamManeger()),
            multiplayerController = Page(new MultiplayerController()),
            multiplayerMenus = Page(new MultiplayerMenus()),
            gameChangersHandler = Page(new GameChangersHandler()),
            storeTarvo = Page(new StoreTarvo()),
            playerCard = Page(new PlayerCard()),
            changeHomeTeam = Page(new ChangeHomeTeam()),
            userAccountHandler = Page(new UserAccountHandler()),
            achievementManeger = Page(new AchievementManeger()),
            freeCoinsController = Page(new FreeCoinsController()),
            leaderboardtarvo = Page(new LeaderBoardTarvo()),
            settingsPage = Page(new SettingsPage()),
        });
    }

    /// <summary>
    /// Names the object after the page's class, so renaming a class renames its object.
    /// </summary>
    private T Page<T>(T page)
        where T : Component => new SceneObject(typeof(T).Name, Root).Add(page);
}
