namespace Tests;

/// <summary>The menu of a player who has his clubs, worked by clicks and keys.</summary>
internal sealed class MenuWalk : IDisposable
{
    private readonly Host host;

    /// <param name="isNew">He has never played before, and begins with the first scene.</param>
    public MenuWalk(bool isNew = false)
    {
        host = new Host("", seed: 3, window: false, isNew ? [("Preloader", () => new StartScene()), .. GameScenes.All] : GameScenes.All);
        if (!isNew)
        {
            PlayerData.Place(Scene.Current);
            JSONReader.LoadAllBios();
            CONTROLLER.isFirstTime = true;
            EncryptedPrefs.SetString("U11ShowTutorial", "IstTimeDone");
            GiveClubs();
        }
        Wait(5);
    }

    /// <summary>He owns nothing but his clubs.</summary>
    public static void GiveClubs() => CONTROLLER.totalUserData.userData = new() { Tarvo = new() { Hid = 3 }, WTarvo = new() { Hid = 2 } };

    public void Wait(int steps) => host.RunSteps(steps);

    /// <summary>For what happens beside play, such as an answer of the service.</summary>
    public void WaitUntil(Func<bool> isThere)
    {
        for (var step = 0; step < 2000 && !isThere(); step++)
        {
            Wait(1);
            Task.Delay(2).Wait();
        }
        Assert.True(isThere(), $"There are only {string.Join(", ", Offered())}. {Notice.Now}");
    }

    /// <summary>Clicks controls by their names or texts, one after the other. None that is not there can be clicked.</summary>
    public void Press(params string[] controls)
    {
        foreach (var control in controls)
        {
            Do($"click {control}");
        }
    }

    public void Strike(params string[] keys)
    {
        foreach (var key in keys)
        {
            Do($"key {key}");
        }
    }

    /// <summary>What there is to press, by names or texts.</summary>
    public static List<string> Offered() => [.. InputScript.Offered.Select(each => each.Control switch
    {
        { Name.Length: > 0 } named => named.Name,
        Button button => button.Value,
        Toggle toggle => toggle.Label,
        var other => other.GetType().Name,
    })];

    /// <summary>The window is minimised for a moment.</summary>
    public void Minimise(int steps = 0)
    {
        host.Pause(true);
        Wait(steps);
        host.Pause(false);
    }

    /// <summary>Back from a match.</summary>
    public void Leave()
    {
        Scene.Load("MainMenu");
        Wait(70);
    }

    public void Dispose() => host.Dispose();

    /// <summary>Does what a line of a script says. Popups need a moment until they stand.</summary>
    public void Do(string input, int steps = 70)
    {
        new InputScript([$"1 {input}"]).Play(1, host);
        Wait(steps);
    }
}
