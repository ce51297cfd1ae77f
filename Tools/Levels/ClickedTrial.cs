using Engine;
using Game;

namespace Tools.Levels;

/// <summary>The real game without a window, worked by its buttons. It waits for what must come, and notes what is wrong.</summary>
public abstract class ClickedTrial : IDisposable
{
    /// <summary>Game seconds in which any wait must be over.</summary>
    private const int MostSeconds = 240;

    private const int MostProposals = 30;

    private readonly Host host;
    private readonly string name;

    /// <param name="folder">The player's data; an empty name begins without any.</param>
    protected ClickedTrial(string name, string folder, int seed, Func<Scene> ground)
    {
        this.name = name;
        host = new Host(folder, seed, window: false, ("MainMenu", () => new MenuScene()), ("Ground", ground), ("W_Ground", ground));
        PlayerData.Place(Scene.Current);
        JSONReader.LoadAllBios();
        (CONTROLLER.isFirstTime, CONTROLLER.CurrentPage) = (true, "mainmenu");
        CONTROLLER.totalUserData.userData = new() { Tarvo = new() { Hid = 3 }, WTarvo = new() { Hid = 2 } };
        host.RunSteps(5);
    }

    public List<string> Faults { get; } = [];

    /// <summary>Hears of every step, for whoever follows the trial from outside.</summary>
    public Action? Stepped { get; init; }

    protected static Button[] Offered => [.. InputScript.Offered.Select(static each => each.Control).OfType<Button>()];

    protected static MatchPlay? Match => MatchPlay.Live;

    /// <summary>Tells how things stand, where a wait has no end.</summary>
    protected virtual string Where => LoadingScreen.activeSceneName;

    public void Dispose()
    {
        host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>The player closes the window.</summary>
    protected void Close()
    {
        host.Play(new InputScript(["1 end"]));
        Dispose();
    }

    /// <returns>What was wrong; nothing where all was right.</returns>
    protected IReadOnlyList<string> Try(Action play)
    {
        try
        {
            play();
            Faults.AddRange(Log.Lines);
        }
        catch (InvalidOperationException fault)
        {
            Faults.Add(fault.Message);
        }
        return Faults;
    }

    protected void Check(bool isRight, string what)
    {
        if (!isRight)
        {
            Faults.Add($"{name}: {what}");
        }
    }

    protected void WaitFor(string what, Func<bool> isThere)
    {
        var latest = Clock.Real + MostSeconds;
        while (!isThere())
        {
            if (Clock.Real > latest)
            {
                throw new InvalidOperationException($"{name}: {what} never comes ({Where})");
            }
            RunSteps(1);
        }
    }

    protected void WaitForMenu() => WaitFor("the menu", () => GameController.instance?.mainMenuManager.panel.On == true);

    protected void WaitForGround() => WaitFor("the ground", () => Match is not null && !CONTROLLER.isLoadingpage && !CONTROLLER.SceneIsLoading);

    protected static bool IsOffered(string name) => InputScript.Offered.Any(each => NameOf(each.Control) == name);

    /// <summary>Own elevens need an account; each start of the menu looks for a real one.</summary>
    protected static void SignIn(bool isIn = true) => (CONTROLLER.ud_uID, CONTROLLER.LoginBy) = isIn ? ("somebody", 2) : ("", 0);

    /// <summary>Forms the player's own elevens, with some from each club.</summary>
    protected static void DraftElevens()
    {
        Draft(isMen: true);
        Draft(isMen: false);
    }

    /// <summary>Takes whatever the pages propose until he is where he wants to be, or on the way there.</summary>
    protected void TakeProposals(Func<bool> isThere)
    {
        for (var pages = 0; pages < MostProposals && !CONTROLLER.isLoadingpage && !isThere(); pages++)
        {
            var proposed = Array.Find(Offered, static each => each.Value == "ACCEPT") ?? Array.Find(Offered, static each => each.Main);
            Press(proposed is null ? "what a page proposes" : NameOf(proposed));
        }
    }

    protected void Press(params string[] controls)
    {
        foreach (var control in controls)
        {
            Do($"click {control}");
        }
    }

    /// <summary>Popups need a moment until they stand, and results until they can be answered.</summary>
    protected void Do(string input)
    {
        try
        {
            new InputScript([$"1 {input}"]).Play(1, host);
        }
        catch (InvalidOperationException fault)
        {
            throw new InvalidOperationException($"{name}: {fault.Message} Offered: {string.Join(", ", InputScript.Offered.Select(static each => NameOf(each.Control)))} ({Where})");
        }
        RunSteps(70);
    }

    protected void RunSteps(int count)
    {
        for (var step = 0; step < count; step++)
        {
            host.RunSteps(1);
            Stepped?.Invoke();
        }
    }

    private static string NameOf(Control control) => control.Name.Length > 0 ? control.Name : (control as Button)?.Value ?? "";

    private static void Draft(bool isMen)
    {
        var (eleven, user) = (new OwnEleven(isMen), CONTROLLER.totalUserData.userData);
        foreach (var player in (isMen ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen).BioData.Where(static each => each.Pid is 2 or 8 or 11))
        {
            (isMen ? user.Tarvo : user.WTarvo).UnlockPlayer(player.Mid);
            if (!eleven.IsFull)
            {
                eleven.Draft(player, eleven.Players.Count);
            }
        }
        eleven.MakeCaptain(eleven.Players[0]);
        eleven.MakeKeeper(eleven.Players.First(OwnEleven.CanKeep));
    }
}
