using Engine;
using Game;

namespace Tools.Saves;

/// <summary>A game without pages, whose players sign in and out at the service of this program.</summary>
internal sealed class OnlineSession : IDisposable
{
    public const string SquadFile = ".TarvoSquad.dat";

    private const string Password = "sixandout7";

    private readonly Host host;

    /// <summary>Starts as the program does: with what is on the disk.</summary>
    public OnlineSession(string folder, int seed = 1)
    {
        host = new Host(folder, seed, window: false, ("First", () => new SavingScene()), (CONTROLLER.SCENENAME_MAINMENU, () => new SavingScene()));
        (CONTROLLER.totalUserData, CONTROLLER.isFirstTime) = (new(), false);
        host.RunSteps(2);
        MainMenuManager.ReadRecordOnce();
        Economy.Open();
        PHPManager.Instance.GetProfileData(withSync: false);
    }

    /// <summary>Empty while nobody is signed in.</summary>
    public static string Name => CONTROLLER.ud_UserName;

    public void Dispose() => host.Dispose();

    /// <summary>Opens the account of that name; the first time it is made.</summary>
    public void SignIn(string name)
    {
        if (!TrySignIn(name))
        {
            throw new InvalidOperationException($"{name} cannot sign in.");
        }
    }

    public bool TrySignIn(string name)
    {
        var mail = $"{name}@mail.org";
        return Name == name || Await(PHPManager.Instance.SignIn(mail, Password)) || Await(PHPManager.Instance.SignUp(name, "Smith", mail, Password, avatar: 0));
    }

    /// <summary>Where nobody is signed in, nothing happens.</summary>
    public void SignOut()
    {
        Await(PHPManager.Instance.OnLogOutButtonClick());
        if (Name.Length > 0)
        {
            throw new InvalidOperationException($"{Name} cannot sign out.");
        }
    }

    public bool Await(Request request)
    {
        for (var step = 0; !request.IsDone; step++)
        {
            host.RunSteps(1);
            // Most answers come at once; a sealed password takes its time.
            Task.Delay(step % 50 == 49 ? 1 : 0).Wait();
        }
        return request.IsSuccess;
    }
}
