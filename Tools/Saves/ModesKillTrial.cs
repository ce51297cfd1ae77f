using Engine;
using Game;
using Tools.Levels;
using Tools.Seasons;

namespace Tools.Saves;

/// <summary>
/// Kills a real process on its way through the ladder or a league. The disk must hold what the player had at that moment,
/// give or take one step, and from there he finds the way back.
/// </summary>
public sealed class ModesKillTrial
{
    /// <summary>Milliseconds in which the next thing often happens.</summary>
    private const int LongestWait = 1500;

    /// <summary>All that the player has on his way where nobody disturbs him, by the story.</summary>
    private readonly Dictionary<string, List<string>> ways = [];

    /// <returns>The first fault, or an empty text.</returns>
    public static string Run(string folder, int kills)
    {
        var trial = new ModesKillTrial();
        for (var kill = 0; kill < kills; kill++)
        {
            var (story, place) = (ModesForever.Stories[kill % ModesForever.Stories.Length], Path.Combine(folder, $"{kill}"));
            if (trial.FaultAfter(story, place, kill) is { } fault)
            {
                return $"after kill {kill + 1}, in the {story}, {fault}";
            }
        }
        return "";
    }

    private string? FaultAfter(string story, string folder, int kill)
    {
        var way = Way(story);
        // Steps of primes spread the moments over the whole way.
        var told = Victim.KillAfter(1 + kill * 7 % way.Count, TimeSpan.FromMilliseconds(kill * 557 % LongestWait), ModesForever.Word, story, folder);
        if (!told.SequenceEqual(way.Take(told.Count)))
        {
            var step = Enumerable.Range(0, told.Count).First(place => told[place] != way.ElementAtOrDefault(place));
            return $"step {step} is {told[step]}\ninstead of {way.ElementAtOrDefault(step)}";
        }
        Reached.Count($"{story}: killed {(told.Count < way.Count ? "on its way" : "at its end")}");
        var kept = LookAtDisk(folder);
        if (!way.Skip(told.Count - 2).Take(3).Contains(kept))
        {
            return $"the disk holds {kept}\ninstead of {told[^1]}";
        }
        var faults = story == "league" ? LeagueTrial.GoOn(folder) : LevelTrial.GoOn(folder);
        return faults.Count > 0 ? $"there is no way back from {kept}: {faults[0]}" : null;
    }

    private List<string> Way(string story)
    {
        if (!ways.TryGetValue(story, out var way))
        {
            var apart = Directory.CreateTempSubdirectory().FullName;
            ModesForever.Play(story, apart, (ways[story] = way = []).Add);
            Directory.Delete(apart, recursive: true);
        }
        return way;
    }

    private static string LookAtDisk(string folder)
    {
        using var host = new Host(folder, seed: 1, window: false);
        Wallet.LoadCoinGoldDatasFromPlayerprefs();
        return Belongings.Now;
    }
}
