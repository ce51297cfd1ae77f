namespace Tests;

/// <summary>One of two games in this process, in its menu. Only texts pass between it and the test.</summary>
public static class MenuCopy
{
    private static Host? host;

    /// <param name="club">The home of its player.</param>
    /// <returns>Does what the player does and takes a step; tells where he is.</returns>
    public static Func<string, string> Open(int club)
    {
        Defaults.Restore();
        host = new Host("", seed: 3, window: false, GameScenes.All);
        PlayerData.Place(Scene.Current);
        JSONReader.LoadAllBios();
        CONTROLLER.isFirstTime = true;
        CONTROLLER.totalUserData.userData = new() { Tarvo = new() { Hid = club }, WTarvo = new() { Hid = club } };
        return Do;
    }

    public static void Close()
    {
        host?.Dispose();
        host = null;
    }

    private static string Do(string line)
    {
        switch (line.Split(' '))
        {
            case [""]: break;
            case ["clipboard"]: return App.Clipboard;
            case ["match"]: return $"{LoadingScreen.activeSceneName} {CONTROLLER.ChosenOvers} {CONTROLLER.difficultyMode} {CONTROLLER.weatherCondition} {CONTROLLER.selectedGround} {CONTROLLER.myTeamIndex}-{CONTROLLER.opponentTeamIndex}";
            case ["back"]: MultiplayerMenus.GoBackToRoom(); break;
            case ["home"]: MultiplayerMenus.GoBackToLandingPage(); break;
            case ["any", var number]: Click(int.Parse(number, System.Globalization.CultureInfo.InvariantCulture)); break;
            default: Play(line); break;
        }
        host!.RunSteps(1);
        return $"{LoadingScreen.activeSceneName}: {string.Join(", ", InputScript.Offered.Select(static each => each.Control is Button { Value.Length: > 0 } button ? button.Value : each.Control.Name))}";
    }

    /// <summary>Clicks one of all the controls that there are.</summary>
    private static void Click(int number)
    {
        var offered = InputScript.Offered.ToArray();
        if (offered.Length > 0)
        {
            var (_, x, y) = offered[number % offered.Length];
            Play(FormattableString.Invariant($"click {x} {y}"));
        }
    }

    private static void Play(string line) => new InputScript([$"1 {line}"]).Play(1, host!);
}
