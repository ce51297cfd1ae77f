/*
 * Builds the sides of a match from the shipped team documents and from squads and tables saved by
 * the player. The constructor loads biographies and teams; GetMyTeamList then fills slot 0 of the
 * shared lists and GetOppTeamList slot 1. Side and Squad look at slot 0 anew whenever they are
 * used, so they show the latest load. Game mode, club and draft have to be set before the call
 * that reads them.
 */
namespace Tests;

/// <summary>Sides of a match made of documents, shipped and saved.</summary>
public sealed class SideTests : IDisposable
{
    private readonly CommaCountry country = new();
    private readonly Host host = new("", seed: 1, window: false);

    public SideTests()
    {
        (CONTROLLER.gameMode, CONTROLLER.genderState) = (CONTROLLER.GameMode.QuickPlay, CONTROLLER.GenderState.Men);
        JSONReader.LoadAllBios();
        // What this loads depends on the game mode, which is why the mode is set first.
        JSONReader.GetTarvoTeams();
    }

    private static PlayingTeamInfo Side => CONTROLLER.PlayingTeamList[0];

    private static PlayingTeamInfo Squad => CONTROLLER.TotalSquadList[0];

    public void Dispose()
    {
        host.Dispose();
        country.Dispose();
    }

    [Fact]
    public void A_side_shares_its_players_with_its_squad_and_has_its_captain_and_keeper()
    {
        CONTROLLER.myTeamIndex = 5;

        JSONReader.GetMyTeamList();

        Assert.Equal(("Crimsall Rooks", "CRI", 11), (Side.teamName, Side.abbrevation, Side.PlayerList.Length));
        Assert.Equal(Squad.PlayerList[..11], Side.PlayerList);
        Assert.True(Side.PlayerList[Side.CaptainIndex].isCaptain && Side.PlayerList[Side.KeeperIndex].isKeeper);
        Assert.Equal((18, 0), (Side.PlayerList[5].sBowlFX, Side.PlayerList[5].sImpactFX));
        // Holds in both directions: a bowler needs a style and a type, and a player who does not
        // bowl must not have both.
        Assert.All(Side.PlayerList, player => Assert.Equal(player.isBowler, player.BowlerList is { Style.Length: > 0, bowlType: not null }));
    }

    [Fact]
    public void A_changed_squad_comes_back_for_the_player_and_never_for_his_opponent()
    {
        JSONReader.GetMyTeamList();
        (Squad.PlayerList[0], Squad.PlayerList[11]) = (Squad.PlayerList[11], Squad.PlayerList[0]);
        (Squad.PlayerList[0].BatsmanList.playingXI, Squad.PlayerList[11].BatsmanList.playingXI) = (true, false);
        // A second change, to a player who stays in his place, shows that skills are saved as well
        // as the order.
        Squad.PlayerList[1].BatsmanList.battingSkill = 33.5f;
        JSONWriter.SaveMyFavouriteTeam();
        var newcomer = Squad.PlayerList[0].PlayerName;

        // Both sides now come from the same club, so the saved squad would show up in slot 1 if
        // the opponent's loading used it.
        CONTROLLER.opponentTeamIndex = CONTROLLER.myTeamIndex;
        JSONReader.GetMyTeamList();
        JSONReader.GetOppTeamList();

        Assert.Equal((newcomer, 33.5f), (Side.PlayerList[0].PlayerName, Side.PlayerList[1].BatsmanList.battingSkill));
        Assert.NotEqual(newcomer, CONTROLLER.PlayingTeamList[1].PlayerList[0].PlayerName);
    }

    [Theory]
    [InlineData("nonsense")]
    [InlineData("")]
    [InlineData("{\"PlayerDetails\":[]}")]
    [InlineData("{\"PlayerDetails\":null}")]
    public void A_damaged_squad_gives_way_to_the_shipped_one(string content)
    {
        // Documents that begin with a brace are sealed, so that they open properly and fail for
        // their content. The others fail already at the opening.
        Files.Write(".Tarvo_SAL.dat", content.StartsWith('{') ? SealedText.Seal(content) : content);

        JSONReader.GetMyTeamList();

        Assert.Equal(11, Side.PlayerList.Length);
    }

    [Fact]
    public void Too_few_bowlers_are_joined_by_the_last_in_the_order_but_not_by_the_keeper()
    {
        var squad = JSONReader.Read<TeamDetails>(Assets.Read<string>("JSON/Men/SAL"), "")!;
        // Leaves three bowlers, at places 0, 6 and 8, and marks as keeper the player whose Pid
        // equals KeeperIndex. Despite its name, that field holds a Pid and not a place.
        foreach (var (player, place) in squad.PlayerDetails.Select((player, place) => (player, place)))
        {
            (player.IsBowler, player.IsKeeper) = (place is 8 or 6 or 0, player.Pid == squad.KeeperIndex);
        }
        (squad.KeeperIndex, squad.PlayerDetails[9].IsKeeper, squad.PlayerDetails[5].IsKeeper) = (squad.PlayerDetails[9].Pid, true, false);

        JSONReader.ParsePlayerDetails(JSONWriter.Write(squad), slot: 0, club: 0);

        // Five bowlers are wanted and three are there. Going from the end, place 10 is taken, 9 is
        // the keeper, 8 bowls already and 7 is taken, which makes 0, 6, 7, 8 and 10.
        Assert.Equal([0, 6, 7, 8, 10], Enumerable.Range(0, 11).Where(place => Side.PlayerList[place].isBowler));
        var helper = Side.PlayerList[10];
        Assert.Equal(("RIGHT ARM FAST", 60, 60), (helper.BowlerList.Style, helper.BowlerList.bowlingSkill, helper.BatsmanList.battingSkill));
    }

    [Fact]
    public void The_table_of_the_league_is_kept_for_the_league_alone()
    {
        CONTROLLER.TeamList[3].rank = "7";
        JSONWriter.SaveTarvoTeams(".TarvoTeam.dat");

        JSONReader.GetTarvoTeams();
        // Noted now, because the next load replaces the team list.
        var inQuickPlay = CONTROLLER.TeamList[3].rank;
        CONTROLLER.gameMode = CONTROLLER.GameMode.Tournament;
        JSONReader.GetTarvoTeams();

        Assert.Equal(("3", "7"), (inQuickPlay, CONTROLLER.TeamList[3].rank));
    }

    [Fact]
    public void The_players_own_eleven_bats_as_drafted_and_obeys_its_own_captain()
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.Zezodadu11;
        var drafted = CONTROLLER.totalUserData.userData.Tarvo.PlayingXI;
        // These are values of mid, and captain and keeper are named in the same way: 101 stands at
        // place 2 and 203 at place 1.
        drafted.P11Mid = [109, 203, 101, 304, 405, 506, 607, 708, 809, 210, 311];
        (drafted.CaptainId, drafted.KeeperId) = (101, 203);

        JSONReader.GetMyTeamList();

        // In this mode the squad is the whole set of biographies, from which the side is picked in
        // the order of the draft.
        Assert.Equal(JSONReader.Biographies.BioData.Length, Squad.PlayerList.Length);
        Assert.Equal(drafted.P11Mid, Side.PlayerList.Select(player => player.BatsmanList.mid));
        Assert.Equal(("UltimateXI", 2, 1), (Side.teamName, Side.CaptainIndex, Side.KeeperIndex));
        Assert.Equal([2], Enumerable.Range(0, 11).Where(place => Side.PlayerList[place].isCaptain));
        Assert.Equal([1], Enumerable.Range(0, 11).Where(place => Side.PlayerList[place].isKeeper));
    }

    /// <summary>Of fifteen, the last four are reserves: a keeper, two bowlers and a batsman.</summary>
    [Theory]
    [InlineData("", "1 2 3 4 5 6 7 8 9 10 11", 4, 6)]
    [InlineData("4 6 12", "1 2 15 3 5 7 14 8 9 10 11", 1, 3)]
    [InlineData("6 13", "1 2 3 4 5 7 12 8 9 10 11", 4, 12)]
    [InlineData("7 8 9", "1 2 15 3 4 5 6 14 10 11 13", 4, 6)]
    [InlineData("1 2 3", "4 15 5 6 7 14 12 8 9 10 11", 4, 6)]
    public void Nobody_plays_against_the_eleven_that_has_drafted_him(string drafted, string eleven, int captain, int keeper)
    {
        (CONTROLLER.gameMode, CONTROLLER.opponentTeamIndex) = (CONTROLLER.GameMode.Zezodadu11, 0);
        // The cases name players by pid, while the draft stores mid, so they are translated
        // through club 0. Dropping empty entries turns an empty text into an empty draft.
        CONTROLLER.totalUserData.userData.Tarvo.PlayingXI.P11Mid =
            [.. drafted.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(pid => JSONReader.Biographies.Of(0, int.Parse(pid)).Mid)];

        JSONReader.GetOppTeamList();

        var side = CONTROLLER.PlayingTeamList[1];
        // With 4, 6 and 12 drafted, the captain and both keepers are gone: 14 and 15 fill the
        // eleven, 1 leads and 3 keeps wicket. With 6 and 13 drafted, the reserve keeper 12 is
        // still free and takes the gloves.
        Assert.Equal(eleven, string.Join(' ', side.PlayerList.Select(player => player.BatsmanList.pid)));
        Assert.Equal((captain, keeper), (side.PlayerList[side.CaptainIndex].BatsmanList.pid, side.PlayerList[side.KeeperIndex].BatsmanList.pid));
    }
}
