namespace Tests;

/// <summary>A game whose player can be anybody; the service and all players' things lie in its data folder.</summary>
internal sealed class OnlineGame : IDisposable
{
    private string folder = Directory.CreateTempSubdirectory("tarvo").FullName, other = Directory.CreateTempSubdirectory("tarvo").FullName;
    private Host host;

    public OnlineGame() => host = Open();

    public static (int Coins, int Gold, int Tickets) Wallet => (CONTROLLER.Coins, CONTROLLER.Gold, CONTROLLER.Tickets);

    public static PHPManager Client => PHPManager.Instance;

    /// <summary>Waits for a request as a routine of the game does.</summary>
    public Request Await(Request request)
    {
        WaitUntil(() => request.IsDone);
        return request;
    }

    /// <summary>Waits until the player's progress here and at the service has come together.</summary>
    public void AwaitMeeting() => WaitUntil(static () => ProgressSync.Meeting is { Running: false });

    public void SignUp(string name) => Assert.True(Await(Client.SignUp(name, "Smith", $"{name}@mail.org", "secret1", avatar: 2)).IsSuccess, Notice.Now);

    public void SignIn(string name) => Assert.True(Await(Client.SignIn($"{name}@mail.org", "secret1")).IsSuccess, Notice.Now);

    /// <param name="first">The scene that begins; without one the player's data alone are there.</param>
    public void Restart(Scene? first = null)
    {
        host.Dispose();
        Defaults.Restore();
        host = Open(first);
    }

    /// <summary>The player goes to his other machine, which asks the same service. On this one he stays signed in.</summary>
    public void ChangeMachine()
    {
        host.Dispose();
        Directory.Move(Path.Combine(folder, "service"), Path.Combine(other, "service"));
        (folder, other) = (other, folder);
        Defaults.Restore();
        host = Open();
    }

    /// <summary>As if the game had been put on a new machine: only the service knows the players.</summary>
    public void ForgetPlayers() => Files.Delete("players");

    public void Run(int steps) => host.RunSteps(steps);

    /// <summary>Nothing can be written from now on to a file of this name, until the result is disposed of.</summary>
    public IDisposable Block(string file) => new Obstacle(Path.Combine(folder, file + ".new"));

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
        Directory.Delete(other, recursive: true);
    }

    private void WaitUntil(Func<bool> isDone)
    {
        for (var step = 0; step < 6000 && !isDone(); step++)
        {
            host.RunSteps(1);
            Task.Delay(step < 20 ? 0 : 5).Wait();
        }
        Assert.True(isDone(), $"The service does not end it. {Notice.Now} {string.Join('\n', Log.Lines)}");
        host.RunSteps(1);
    }

    private Host Open(Scene? first = null)
    {
        // At midnight there are other cards, votes and boards: here only where a test says so.
        TrustedClock.Device = static () => new DateTime(2026, 6, 5, 12, 0, 0, DateTimeKind.Utc);
        var opened = new Host(folder, seed: 1, window: false, ("First", () => first ?? new DataScene()), ("MainMenu", () => new DataScene()));
        opened.RunSteps(2);
        MainMenuManager.ReadRecordOnce();
        Economy.Open();
        PHPManager.Instance.GetProfileData(withSync: false);
        return opened;
    }

    private sealed class Obstacle : IDisposable
    {
        private readonly DirectoryInfo place;

        /// <summary>A file that is being written is waited for.</summary>
        public Obstacle(string place)
        {
            while (!Directory.Exists(place))
            {
                try
                {
                    Directory.CreateDirectory(place);
                }
                catch (IOException)
                {
                    Task.Delay(1).Wait();
                }
            }
            this.place = new DirectoryInfo(place);
        }

        public void Dispose() => place.Delete();
    }

    private sealed class DataScene : Scene
    {
        public override void Build()
        {
            new SceneObject("PopupHandler", Root).Add(new PopupHandler());
            PlayerData.Place(this);
        }
    }
}
