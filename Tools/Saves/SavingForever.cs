using Engine;
using Game;

namespace Tools.Saves;

/// <summary>Saves everything that a player can earn, again and again, and tells after each time that it is on the disk.</summary>
internal sealed class SavingForever : Command
{
    public const string Word = "save-forever", RankFile = ".TarvoTeam.dat", RecordFile = "record.dat";

    public override string Usage => $"{Word} FOLDER             saves without end; \"kills\" ends it";

    public override int? Run(string[] words)
    {
        if (words.Length != 1)
        {
            return null;
        }
        using var host = new Host(words[0], seed: 1, window: false, ("First", () => new SavingScene()));
        UserDataSynchronizer.instance!.GetUserData();
        for (var turn = EncryptedPrefs.GetInt("turn") + 1; ; turn++)
        {
            SaveTurn(turn);
            Console.WriteLine(turn);
        }
    }

    /// <summary>What is saved tells the turn everywhere; lists make the texts long enough to be caught half-way.</summary>
    private static void SaveTurn(int turn)
    {
        CONTROLLER.TeamList = [new() { abbrevation = "SAL", rank = PlainNumber.Write(turn) }];
        JSONWriter.SaveTarvoTeams(RankFile);
        OLDataSaver.WriteToBinaryFile(RecordFile, new TarvoAchievementsDataFile
        {
            allAchievements = [.. Enumerable.Range(0, 20).Select(id => new TarvoAchievementDataSaver { achievementId = id, currentUnitCount = turn })],
        });
        CONTROLLER.totalUserData.TarvoLockedList = [.. Enumerable.Repeat(turn, 200)];
        EncryptedPrefs.SetInt("turn", turn);
        UserDataSynchronizer.instance!.SaveUserData();
    }
}
