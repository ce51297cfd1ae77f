/*
 * Checks what becomes of a match's highlights: that deleting them removes only that match's
 * folder, and that a replay restores the two sides from what was saved. The host is made by the
 * field initialiser, so it runs before the constructor enters a quick match, and both tests begin
 * inside that match. They work on the static state of CONTROLLER and Sides, through the calls of
 * AutoSave.
 */
namespace Tests;

public sealed class HighlightTests : IDisposable
{
    private const string Folder = "/Brava2_Highlights/Your_Highlights/SAL_IRO-31195_MatchHighlights";

    private readonly Host host = new("", seed: 1, window: false);

    public HighlightTests() => QuickMatch.Enter(overs: 1);

    public void Dispose() => host.Dispose();

    /// <summary>A stored text can name any folder; only that of one match goes with its record.</summary>
    [Theory]
    [InlineData(Folder, true)]
    [InlineData("", false)]
    [InlineData("/", false)]
    [InlineData("/Brava2_Highlights/Your_Highlights/", false)]
    [InlineData("/Brava2_Highlights/Your_Highlights/../../Accounts_MatchHighlights", false)]
    [InlineData("/Accounts_MatchHighlights", false)]
    public void Deleting_a_match_takes_its_highlights_along_and_nothing_else(string stored, bool goes)
    {
        // The second file lies outside the highlights and must outlive every row. The row with two
        // steps up has the right beginning and the right ending, yet leads to that file's folder.
        foreach (var file in new[] { Folder + "/AI/1_WicketHighlights.json", "/Accounts_MatchHighlights/one" })
        {
            Files.Write(file, "text");
        }
        CONTROLLER.CurrentHighlightsPath = stored;
        AutoSave.SaveNow();

        AutoSave.deleteHighLights();

        Assert.Equal(!goes, Files.Has(Folder + "/AI/1_WicketHighlights.json"));
        Assert.True(Files.Has("/Accounts_MatchHighlights/one"));
    }

    [Fact]
    public void A_replay_brings_back_both_sides_as_they_batted()
    {
        CONTROLLER.CurrentHighlightsPath = Folder;
        AutoSave.saveForHighLightsODI();
        // The saved sides alone are not enough: without the details of the innings there is no
        // replay.
        Assert.False(AutoSave.parseHighlightMatch(innings: 0));

        Files.Write(Folder + "/InningsDetail.json", """{"meFirstBatting":"0","HighlightsUserWickets":"1","HighlightsAIWickets":"0"}""");
        var (mine, other) = (CONTROLLER.PlayingTeamList[0], CONTROLLER.PlayingTeamList[1]);
        (mine.PlayerList[0].BatsmanList.batsmanOrder, mine.PlayerList[2].BatsmanList.batsmanOrder) = (2, 0);
        (mine.PlayerList[2].BatsmanList.RunsScored, Sides.OpponentClub.currentMatchScores) = (37, 98);
        (other.PlayerList[7].BowlerList.posInfo.initialOTWPosHL, other.PlayerList[7].height) = (new(1, 0, -30.5f), 1.1f);
        // Taken before saving. The own keeper is known by name, since his index may change when
        // the side is put in batting order.
        var (opener, keepers) = (mine.PlayerList[2].PlayerName, (mine.PlayerList[mine.KeeperIndex].PlayerName, other.KeeperIndex));
        AutoSave.saveForHighLightsODI();
        (CONTROLLER.PlayingTeamList, Sides.OpponentClub.currentMatchScores) = ([new(), new()], 0);

        // The sides were emptied just before, so whatever is found now comes from the record.
        // Player 2 had batting order 0 and so returns at index 0 with his 37 runs; the bowler's
        // position for highlights returns as his normal one.
        Assert.True(AutoSave.parseHighlightMatch(innings: 0));

        (mine, other) = (CONTROLLER.PlayingTeamList[0], CONTROLLER.PlayingTeamList[1]);
        var (first, bowler) = (mine.PlayerList[0], other.PlayerList[7]);
        Assert.Equal((opener, 37, 98), (first.PlayerName, first.BatsmanList.RunsScored, Sides.OpponentClub.currentMatchScores));
        Assert.Equal((new System.Numerics.Vector3(1, 0, -30.5f), 1.1f), (bowler.BowlerList.posInfo.initialOTWPos, bowler.height));
        Assert.Equal(keepers, (mine.PlayerList[mine.KeeperIndex].PlayerName, other.KeeperIndex));
    }
}
