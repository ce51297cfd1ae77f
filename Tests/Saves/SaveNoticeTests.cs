/*
 * Checks that the player is told when his progress cannot be saved or read. A host with nothing
 * but the player's data runs on a real temporary folder, whose files the tests block or spoil.
 * Files are spoiled only while no host is open; Start then opens a new one, which Dispose closes.
 * Shown runs one step and returns the text of the notice, or an empty one when it is hidden.
 */
namespace Tests;

public sealed class SaveNoticeTests : IDisposable
{
    /// <summary>Its name has letters that the game's type has not.</summary>
    private readonly string folder = Directory.CreateTempSubdirectory("Дом").FullName;

    private Host host;

    public SaveNoticeTests() => host = Start();

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_player_is_told_once_that_nothing_can_be_saved_and_once_that_it_works_again()
    {
        Assert.Equal("", Shown());
        // A folder that bears the name of the new file keeps the preferences from being written.
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "preferences.json.new"));
        Wallet.Revise_Coins(Wallet.Earn, 5);
        var told = Shown();
        Assert.StartsWith("Your progress cannot be saved.", told, StringComparison.Ordinal);
        Assert.EndsWith($"{Path.DirectorySeparatorChar}…?", told, StringComparison.Ordinal);
        // Long enough for the notice to go away. The next change cannot be saved either, but must
        // not bring it back.
        host.RunSteps(600);
        Wallet.Revise_Coins(Wallet.Earn, 5);
        Assert.Equal("", Shown());

        obstacle.Delete();
        // No coins change here: the game has to try again by itself within these steps.
        host.RunSteps(310);
        // The writing must be finished before the next step can tell of it.
        Preferences.WaitForDisk();
        Assert.Equal("Your progress is saved again.", Shown());
    }

    [Theory]
    [InlineData("no match")]
    [InlineData("")]
    public void A_saved_match_that_cannot_be_read_does_not_vanish_without_a_word(string text)
    {
        QuickMatch.Enter();
        Assert.False(AutoSave.HasMatch);
        Assert.Equal("", Shown());
        AutoSave.WriteFile(text);

        // Loading comes first, since it is what finds the damage and drops the record.
        Assert.False(AutoSave.LoadGame() || AutoSave.HasMatch);
        Assert.StartsWith("The match that you left is damaged", Shown(), StringComparison.Ordinal);
    }

    [Fact]
    public void Nor_does_one_that_is_damaged_in_both_files()
    {
        QuickMatch.Enter();
        AutoSave.WriteFile("a match");
        host.Dispose();
        // Another start and end before the damage, so that both files hold the match and neither
        // can stand in for the other.
        Start().Dispose();
        foreach (var file in Directory.GetFiles(folder, "preferences*.json"))
        {
            // One sign is put in front of the stored text. The file stays readable as JSON, and
            // only the match in it is spoiled.
            File.WriteAllText(file, File.ReadAllText(file)
                .Replace($"{AutoSave.GenerateFileName()}\": \"text#", $"{AutoSave.GenerateFileName()}\": \"text#?", StringComparison.Ordinal));
        }
        host = Start();

        Assert.False(AutoSave.HasMatch);
        Assert.StartsWith("The match that you left is damaged", Shown(), StringComparison.Ordinal);
    }

    [Fact]
    public void Nor_does_all_that_was_earned()
    {
        Wallet.Revise_Coins(Wallet.Earn, 5);
        host.Dispose();
        Start().Dispose();
        foreach (var file in Directory.GetFiles(folder, "preferences*.json"))
        {
            // The files keep their names and lengths but hold no JSON any more, so nothing at all
            // can be read from them.
            File.WriteAllBytes(file, new byte[new FileInfo(file).Length]);
        }
        host = Start();

        Assert.StartsWith("Your progress is damaged", Shown(), StringComparison.Ordinal);
    }

    private Host Start()
    {
        var started = new Host(folder, seed: 1, window: false, ("First", () => new DataScene()));
        started.RunSteps(2);
        return started;
    }

    /// <summary>
    /// The step is needed because the notice changes only while the game runs. Single also makes
    /// sure that exactly one text is on the page.
    /// </summary>
    private string Shown()
    {
        host.RunSteps(1);
        var page = SaveNotice.instance!.Owner.Children.Single(child => child.Name == "Notice");
        return page.On ? Notice.Texts(page.Get<Screen>()!.Tree).Single() : "";
    }

    private sealed class DataScene : Scene
    {
        public override void Build() => PlayerData.Place(this);
    }
}
