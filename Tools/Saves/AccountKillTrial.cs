using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Kills the game while players sign in and out. Nobody may lose a coin, or find another one's things.</summary>
public static class AccountKillTrial
{
    /// <summary>Milliseconds in which both have had their turn.</summary>
    private const int Round = 900;

    /// <returns>The first fault, or an empty text.</returns>
    public static string Run(string folder, int kills)
    {
        var told = SwitchingForever.Players.ToDictionary(name => name, _ => 0);
        for (var kill = 1; kill <= kills; kill++)
        {
            // Steps of a prime spread the moments over the whole round.
            Play(folder, TimeSpan.FromMilliseconds(kill * 137 % Round), told);
            if (FaultOf(folder, told) is { } fault)
            {
                return $"after kill {kill}, {fault}";
            }
        }
        return "";
    }

    /// <param name="told">What the players were last told to have; it grows.</param>
    private static void Play(string folder, TimeSpan wait, Dictionary<string, int> told)
    {
        foreach (var line in Victim.KillAfter(lines: 1, wait, SwitchingForever.Word, folder))
        {
            var words = line.Split(' ');
            told[words[0]] = PlainNumber.ReadInt(words[1])!.Value;
        }
    }

    private static string? FaultOf(string folder, Dictionary<string, int> told)
    {
        using var session = new OnlineSession(folder);
        var (found, squad) = (OnlineSession.Name, Files.Read(OnlineSession.SquadFile));
        Reached.Count($"accounts: killed while {(found.Length > 0 ? "somebody" : "nobody")} was signed in");
        // A coin may be on the disk and its squad or its telling not yet.
        if (squad is not null && squad != found)
        {
            return $"{(found.Length > 0 ? found : "nobody")} plays with the squad of {squad}";
        }
        foreach (var (name, coins) in told.ToArray())
        {
            session.SignOut();
            session.SignIn(name);
            if (CONTROLLER.Coins != coins && CONTROLLER.Coins != coins + 1)
            {
                return $"{name} has {CONTROLLER.Coins} coins instead of {coins}";
            }
            told[name] = CONTROLLER.Coins;
        }
        session.SignOut();
        return null;
    }
}
