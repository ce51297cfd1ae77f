/*
 * Writes records with OLDataSaver and reads them back, first whole, then as the wrong type, as
 * nonsense and with altered or missing bytes. The tests share one file name, and a write replaces
 * what the file held before. Kept makes the round trip for a record, while RecordBytes hands out
 * the raw bytes for the test that spoils them.
 */
namespace Tests;

/// <summary>Records in the binary object format.</summary>
public sealed class RecordTests : IDisposable
{
    /// <summary>
    /// Inside this class the name hides System.IO.File; the tests go through Files instead.
    /// </summary>
    private const string File = "progress.dat";

    private readonly Host host = new("", seed: 1, window: false);

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_record_returns_with_its_lists_texts_and_nested_records()
    {
        var record = new TotalUserData { DeviceID = "ü|1", TarvoLockedList = [101, -7, int.MaxValue] };
        (record.userData.WTarvo.Hid, record.userData.Tarvo.PlayingXI.P11Mid) = (5, [1, 2]);
        var achievements = new TarvoAchievementsDataFile
        {
            allAchievements = [new() { level = 2, completed = true, AllLevelsCount = [5, 10, 20] }, new() { heading = "H" }],
        };

        _ = Kept(achievements);
        // Checked before the comparisons, so that a failure shows the logged lines and not just a
        // missing record.
        Assert.True(Log.Lines.Count == 0, string.Join("\n", Log.Lines));
        Assert.Equivalent(record, Kept(record), strict: true);
        Assert.Equivalent(achievements, Kept(achievements), strict: true);
    }

    [Fact]
    public void Only_the_wanted_record_is_made_of_a_file()
    {
        OLDataSaver.WriteToBinaryFile(File, new TotalUserData());
        // The file is sound but holds another type, which gives null and no exception.
        Assert.Null(OLDataSaver.ReadFromBinaryFile<UserData>(File));

        Files.Write(File, "nonsense");
        Assert.Null(OLDataSaver.ReadFromBinaryFile<TotalUserData>(File));
        Assert.True(Files.Has(File + ".damaged"));
        Assert.Null(OLDataSaver.ReadFromBinaryFile<TotalUserData>("missing.dat"));
    }

    [Fact]
    public void Bytes_changed_anywhere_are_survived()
    {
        var bytes = RecordBytes(new TotalUserData { TarvoLockedList = [1, 2, 3] });
        for (var at = 0; at < bytes.Length; at += 11)
        {
            var changed = bytes.ToArray();
            // Flipping bits with a value other than zero changes the byte for certain.
            changed[at] ^= 0x5A;
            Files.Write(File, changed);
            // The result is left open, as a changed byte inside a number can still give a valid
            // record; the call just must not throw.
            _ = OLDataSaver.ReadFromBinaryFile<TotalUserData>(File);
            // Cuts the file off before this byte, beginning with an empty file. Unlike a changed
            // byte, a missing end must give null.
            Files.Write(File, bytes.AsSpan(0, at));
            Assert.Null(OLDataSaver.ReadFromBinaryFile<TotalUserData>(File));
        }
    }

    private static T? Kept<T>(T record)
        where T : class
    {
        OLDataSaver.WriteToBinaryFile(File, record);
        return OLDataSaver.ReadFromBinaryFile<T>(File);
    }

    private static byte[] RecordBytes<T>(T record)
        where T : class
    {
        OLDataSaver.WriteToBinaryFile(File, record);
        return Files.ReadBytes(File)!;
    }
}
