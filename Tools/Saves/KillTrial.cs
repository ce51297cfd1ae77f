using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Kills a real process while it saves, and looks each time at what it has left.</summary>
public static class KillTrial
{
    private const int LongestWait = 40;

    /// <returns>The first fault, or an empty text.</returns>
    public static string Run(string folder, int kills)
    {
        for (var kill = 1; kill <= kills; kill++)
        {
            // Steps of a prime spread the moments over the whole of a save.
            var told = SaveAndKill(folder, TimeSpan.FromMilliseconds(kill * 17 % LongestWait + .1 * (kill % 10)));
            Reached.Count("saving: killed while a file was written", Directory.EnumerateFiles(folder, "*.new", SearchOption.AllDirectories).Any() ? 1 : 0);
            if (FaultOf(folder, told) is { } fault)
            {
                return $"after kill {kill}, {fault}";
            }
        }
        return "";
    }

    /// <returns>The last turn that was told to be on the disk.</returns>
    private static int SaveAndKill(string folder, TimeSpan wait) =>
        PlainNumber.ReadInt(Victim.KillAfter(lines: 1, wait, SavingForever.Word, folder)[^1]) ?? throw new InvalidOperationException("The saving process does not save.");

    private static string? FaultOf(string folder, int told)
    {
        using var host = new Host(folder, seed: 1, window: false, ("First", () => new SavingScene()));
        CONTROLLER.totalUserData = new();
        UserDataSynchronizer.instance!.GetUserData();
        var (record, turn) = (CONTROLLER.totalUserData.TarvoLockedList, EncryptedPrefs.GetInt("turn"));
        var ranks = JSONReader.Read<Tournament>(SealedText.Read(SavingForever.RankFile), "the clubs")?.Teams[0].Ranking;
        var achievements = OLDataSaver.ReadFromBinaryFile<TarvoAchievementsDataFile>(SavingForever.RecordFile);
        var units = achievements?.allAchievements.Select(each => each.currentUnitCount).Distinct().ToArray();
        return !IsRecent(turn) ? $"the preferences are of turn {turn} instead of {told}"
            : record.Count != 200 || record.Any(each => each != turn) ? $"the player's record does not fit the preferences of turn {turn}"
            : !IsRecent(PlainNumber.ReadInt(ranks ?? "") ?? -1) ? $"the clubs are of turn {ranks} instead of {told}"
            : units is not [var unit] || !IsRecent(unit) ? $"the achievements are not of turn {told}"
            : Log.Lines is [var complaint, ..] ? complaint : null;

        // The turn after the last one told may be on the disk as well.
        bool IsRecent(int found) => found == told || found == told + 1;
    }
}
