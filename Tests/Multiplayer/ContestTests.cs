namespace Tests;

/// <summary>Contests in the real menu and on the real ground, with a server beyond a real socket.</summary>
public sealed class ContestTests : IDisposable
{
    private const int Purse = 1000, Fee = 180;

    private readonly ContestServer server = new() { Second = 20 };
    private readonly MenuWalk menu = new();

    public ContestTests()
    {
        (CONTROLLER.ContestURL, CONTROLLER.MultiplayerCountryCode) = (server.Address, "A-");
        Preferences.Set("ud_username", "Ann");
        Preferences.Set("ud_uid", "7");
        Preferences.Set("ud_loginby", PHPManager.MailAccount);
        menu.Leave();
        PHPManager.Instance.Revise_Coins(0, Purse - CONTROLLER.Coins);
    }

    public void Dispose()
    {
        menu.Dispose();
        server.Dispose();
    }

    [Fact]
    public void Five_play_a_contest_to_its_end_and_it_is_paid_once()
    {
        GoToDoors();
        menu.Press("Public room");
        Play();
        Assert.Equal(4, Multiplayer.playerScores.Count);
        var mine = Multiplayer.playerScores.Find(static score => score.IsMe)!;
        Assert.Equal(Purse - Fee + ContestPurse.PrizeOf(mine.Rank), CONTROLLER.Coins);

        menu.Press("Main menu");
        menu.WaitUntil(static () => LoadingScreen.activeSceneName == "MainMenu");
        menu.Wait(60);
        Assert.Equal(Purse - Fee + ContestPurse.PrizeOf(mine.Rank), CONTROLLER.Coins);
    }

    private void GoToDoors()
    {
        menu.Press("BattingMultiplayer");
        menu.WaitUntil(static () => GameController.instance!.genderSelectionPanel.panel.On);
        menu.Press("Go on", "Start match");
    }

    private void Play()
    {
        menu.WaitUntil(static () => LoadingScreen.activeSceneName == "Ground");
        new SceneObject("Player").Add(new SteadyPlayer());
        for (var second = 0; second < 600 && Multiplayer.reward is null; second++)
        {
            menu.Wait(60);
            Task.Delay(1).Wait();
        }
        Assert.NotNull(Multiplayer.reward);
        menu.Wait(30);
    }
}
