/*
 * Checks the readers of the older XML documents: clubs with their fixtures, the draws made from
 * them, and squads with their players. XMLReader and ParsePlayer keep their results in static
 * fields, mainly of CONTROLLER, so the tests compare both what a call returns and what it leaves
 * there. A draw needs clubs that were read before it, which ReadLeague provides. Documents are
 * built by Squad or taken from Clubs and then altered by replacing text.
 */
using System.Xml.Linq;

namespace Tests;

/// <summary>Clubs, fixtures and players as earlier versions kept them.</summary>
public sealed class EarlierClubTests : IDisposable
{
    /// <summary>
    /// Uneven on purpose: doubled spaces and mixed case in a name, a second club without abbr and
    /// ranking, and match elements both inside the clubs and directly under the root.
    /// </summary>
    private const string Clubs = """
        <cricket><match>1</match><match>0</match>
        <team name="new  south WALES" group="A" abbr="NSW" ranking="03" id="0"><match>1</match></team>
        <team name="perth" group="a" id="1"><match>0</match></team></cricket>
        """;

    private readonly Host host;

    public EarlierClubTests()
    {
        host = new Host("", seed: 5, window: false);
    }

    public void Dispose() => host.Dispose();

    /// <summary>Name, group, rank and fixtures of both clubs.</summary>
    [Theory]
    [InlineData("exhibition", "New South Wales,A,03, | Perth,a,,")]
    [InlineData("world cup", "New South Wales,A,03,1 | Perth,a,,0")]
    [InlineData("blitz", "New South Wales,,03,1 0 | Perth,,,1 0")]
    [InlineData("league", "New South Wales,,03,1 | Perth,,,0")]
    [InlineData("tour", "New South Wales,,03, | Perth,,,")]
    public void Each_competition_takes_its_own_part_of_a_club(string competition, string told)
    {
        var read = Reader(competition)(Clubs);
        Assert.Same(CONTROLLER.TeamList, read);
        // Blitz gives both clubs the fixtures under the root, 1 and 0, while the world cup and the
        // league take those inside each club. Null and an empty string look alike in this text, so
        // it does not tell them apart.
        Assert.Equal(told, string.Join(" | ", read!.Select(static team =>
            $"{team.teamName},{team.teamGroup},{team.rank},{string.Join(' ', team.MatchList.Select(static match => match.teamID))}")));
    }

    /// <summary>Whatever is missing or wrong, and wherever, the clubs from before stay.</summary>
    [Theory]
    [InlineData(Clubs, "")]
    [InlineData("</cricket>", "")]
    [InlineData("<team", "<side")]
    [InlineData("name=\"perth\"", "")]
    [InlineData("id=\"1\"", "id=\"one\"")]
    [InlineData("<match>0</match></team>", "<match>none</match></team>")]
    [InlineData("<match>0</match></team>", "</team>")]
    public void A_damaged_document_changes_no_club(string part, string fault)
    {
        var before = CONTROLLER.TeamList;
        // Makes sure that the replacement below really damages something. Most faults sit in the
        // second club, so a reader that stored the first one at once would be caught.
        Assert.Contains(part, Clubs, StringComparison.Ordinal);
        Assert.Null(XMLReader.ParseWorldCupTeams(Clubs.Replace(part, fault, StringComparison.Ordinal)));
        Assert.Same(before, CONTROLLER.TeamList);
    }

    /// <summary>Two groups of nine take turns in 72 matches, and the draw comes back for the same clubs.</summary>
    [Fact]
    public void The_world_cup_is_drawn_and_can_be_brought_back()
    {
        CONTROLLER.tournamentType = "worldcup";
        // Eighteen clubs make two groups of nine, so a club needs 8 fixtures. That gives 9 * 8 / 2
        // = 36 matches a group and 72 in all.
        ReadLeague(18, fixtures: 8);
        XMLReader.NewODIWorldCupFixture();
        Assert.All(CONTROLLER.TeamList, static team => Assert.Equal(
            CONTROLLER.TeamList.Where(other => other != team && other.teamGroup == team.teamGroup).Select(static other => other.teamId).Order(),
            team.MatchList.Select(static match => match.teamID).Order()));
        var matches = CONTROLLER.WCSchedule[2..].Split('|');
        Assert.Equal((72, 72, "0&"), (matches.Length, matches.Distinct().Count(), CONTROLLER.WCSchedule[..2]));
        Assert.All(matches, static (match, place) => Assert.StartsWith(place % 2 == 0 ? "A!" : "B!", match, StringComparison.Ordinal));

        var (drawn, groups, schedule) = (Drawn(), CONTROLLER.WCGroupDetails, CONTROLLER.WCSchedule);
        // Reading again sets all opponents back to 0, and the schedule is emptied next. What is
        // compared afterwards must therefore come from the saved draw, not from memory.
        ReadLeague(18, fixtures: 8);
        CONTROLLER.WCSchedule = "";
        Assert.True(XMLReader.getSavedRandomOppTeams());
        Assert.Equal((drawn, string.Concat(groups), schedule),
            (Drawn(), string.Concat(CONTROLLER.TeamList.Select(static team => team.teamGroup)), CONTROLLER.WCSchedule));

        // Kept for fewer clubs than there are now.
        ReadLeague(18, fixtures: 9);
        // The clubs now have 9 fixtures where 8 were saved. The saved draw does not fit, and the
        // refusal must leave the opponents as they are.
        var before = Drawn();
        Assert.False(XMLReader.getSavedRandomOppTeams());
        Assert.Equal(before, Drawn());
    }

    [Theory]
    [InlineData("vornindia", 1)]
    [InlineData("vornpak", 2)]
    public void In_a_league_everybody_meets_all_others(string league, int rounds)
    {
        CONTROLLER.tournamentType = league;
        // The draw is random, so a single run would prove little.
        for (var time = 0; time < 50; time++)
        {
            ReadLeague(5, fixtures: 1);
            XMLReader.SelectRandomVornoppTeams();
            Assert.All(CONTROLLER.TeamList, team =>
            {
                var opponents = team.MatchList.Select(static match => match.teamID).ToArray();
                // With two rounds, club 2 expects 0 0 1 1 3 3 4 4. Both sides are sorted because
                // the order of the opponents is left to the draw. One fixture was read, so the
                // draw itself has to make the 4 or 8 places.
                Assert.Equal(Enumerable.Repeat(Enumerable.Range(0, 5).Where(other => other != team.teamId), rounds).SelectMany(static all => all).Order(),
                    opponents.Order());
                Assert.DoesNotContain(Enumerable.Range(0, opponents.Length - 2), place => opponents[place] == opponents[place + 1]);
            });
        }
    }

    /// <summary>Quotes in a name do not break the new document.</summary>
    [Fact]
    public void A_favourite_country_is_written_anew()
    {
        var text = Squad(3).Replace("name=\"P1\"", "name=\"P &quot;1&quot;\"", StringComparison.Ordinal)
            .Replace("pe=\"True\" id=\"2\"", "pe=\"1\" id=\"2\" isKeeper=\"0\" tt=\"4\"", StringComparison.Ordinal);
        // Only pe="1" puts a player into this eleven, so P2 is written and the two with "True" are
        // not. The text is compared whole: the order of the attributes and the space in "ptype ="
        // count.
        Assert.Equal(
            """<cricket><team name="X" abbr="XX" ranking="1" ucol="" pcol="" scol="" hcol="" ncol="" ptype ="2"><PlayerDetails><player name="P2" pid="102" batHand="R" batAvg="50.5" id="2" pe="1" isKeeper="1" tt="4"/></PlayerDetails></team></cricket>""",
            XMLReader.ParseMyFavCountryPXI(text));
        // The whole squad is written whatever pe says. Parsing would throw if the quotes in the
        // second name were not escaped.
        Assert.Equal(["P 0", "P \"1\"", "P2"],
            XDocument.Parse(XMLReader.ParseMyFavCountryTotalSquad(text)!.Replace("ptype =", "ptype=", StringComparison.Ordinal)
                .Replace("\"P0\"", "\"P 0\"", StringComparison.Ordinal)).Descendants("player").Select(static player => player.Attribute("name")!.Value));
        Assert.Null(XMLReader.ParseMyFavCountryTotalSquad(text.Replace("ucol", "colour", StringComparison.Ordinal)));
    }

    /// <summary>Only one spelling of each mark counts, and whoever plays already stays the same man.</summary>
    [Fact]
    public void A_club_is_read_with_its_eleven()
    {
        var known = new PlayerInfo { BatsmanList = { pid = 100 } };
        CONTROLLER.PlayingTeamList[0] = new() { PlayerList = [known] };
        // This reader wants pe="True", so the "1" given to P3 sends him to the rest of the squad.
        // For the captain "1" counts, for the keeper "True" does not, and an empty bowlType
        // becomes null.
        var club =
            ParsePlayer.ParsePlayerDetails(Squad(14)
                .Replace("pe=\"True\" id=\"3\"",
                    "pe=\"1\" id=\"3\" isKeeper=\"True\" isCaptain=\"1\" bowlType=\"\" bowlOrder=\"\" ht=\"1.5\"", StringComparison.Ordinal))!;
        var third = club.PlayerList[3];
        Assert.Equal((false, true, null, 1.5f, 50.5f, "10"),
            (third.isKeeper, third.isCaptain, third.BowlerList.bowlType, third.height, third.BatsmanList.battingSkill, third.jerseyno));
        Assert.Same(known, ParsePlayer.playingXIPlayerInfo[0]);
        Assert.Equal(["P3", "P11", "P12", "P13"], ParsePlayer.restOfTheTeamPlayerInfo.Select(static player => player.PlayerName));
    }

    /// <summary>The document names the squad and its order; nobody loses what he has become.</summary>
    [Fact]
    public void A_squad_is_brought_up_to_date()
    {
        // The old squad has pids 98 to 103, the new document 100 to 112. So 98 and 99 drop out,
        // 100 to 103 stay as they were, and nine men are new.
        PlayerInfo[] before = [.. Enumerable.Range(98, 6).Select(static pid => new PlayerInfo { PlayerName = "old", BatsmanList = { pid = pid } })];
        (CONTROLLER.EditTeamIndex, CONTROLLER.TotalSquadList[1], CONTROLLER.PlayingTeamList[1]) = (1, new() { PlayerList = before }, new());

        // Nothing at all, no club, fewer than eleven players, and a bad pid on the very last man.
        // The last case shows that the squad is stored only once it has been read to the end.
        foreach (var damaged in new[] { "", "<cricket/>", Squad(10), Squad(13).Replace("pid=\"112\"", "pid=\"?\"", StringComparison.Ordinal) })
        {
            Assert.Null(ParsePlayer.GetUpdatedPlayerDetails(damaged));
            Assert.Same(before, CONTROLLER.TotalSquadList[1].PlayerList);
        }
        Assert.NotNull(ParsePlayer.GetUpdatedPlayerDetails(Squad(13)));
        var squad = CONTROLLER.TotalSquadList[1].PlayerList;
        Assert.Equal(Enumerable.Range(100, 13), squad.Select(static player => player.BatsmanList.pid));
        Assert.Equal(before[2..], squad[..4]);
        Assert.Equal(squad[..11], CONTROLLER.PlayingTeamList[1].PlayerList);
        Assert.Equal([.. Enumerable.Repeat(true, 11), false, false], squad.Select(static player => player.BatsmanList.playingXI));
    }

    /// <summary>
    /// Any word not named here gets the reader for the tour.
    /// </summary>
    private static Func<string, TeamInfo[]?> Reader(string competition) => competition switch
    {
        "exhibition" => XMLReader.ParseExhibitionTeams,
        "world cup" => XMLReader.ParseWorldCupTeams,
        "blitz" => XMLReader.ParseBlitzTeams,
        "league" => XMLReader.ParseTarvoTeams,
        _ => XMLReader.ParseWorldTourTeams,
    };

    /// <summary>
    /// Clubs get the ids 0 upwards and 0 as opponent everywhere. The assertion makes a failed setup
    /// show itself here and not in a later comparison.
    /// </summary>
    private static void ReadLeague(int clubs, int fixtures) => Assert.NotNull(XMLReader.ParseTarvoTeams(
        $"<cricket>{string.Concat(Enumerable.Range(0, clubs).Select(id => $"<team name=\"c{id}\" id=\"{id}\">{string.Concat(Enumerable.Repeat("<match>0</match>", fixtures))}</team>"))}</cricket>"));

    /// <summary>
    /// A text and not the lists themselves, so a later draw cannot change what was noted.
    /// </summary>
    private static string Drawn() =>
        string.Join('|', CONTROLLER.TeamList.Select(static team => string.Join(' ', team.MatchList.Select(static match => match.teamID))));

    /// <summary>
    /// Pids start at 100, and pe is "True" for the first eleven places: in Squad(13) only P11 and
    /// P12 have "False". The tests search for pe and id side by side to alter one player, so those
    /// two must stay next to each other.
    /// </summary>
    private static string Squad(int players) =>
        $"<cricket><team name=\"X\" abbr=\"XX\" ranking=\"1\" ucol=\"\" pcol=\"\" scol=\"\" hcol=\"\" ncol=\"\" ptype=\"2\"><PlayerDetails>{string.Concat(Enumerable.Range(0, players).Select(static place => $"<player name=\"P{place}\" pid=\"{100 + place}\" batHand=\"R\" batAvg=\"50.5\" pe=\"{(place < 11 ? "True" : "False")}\" id=\"{place}\"/>"))}</PlayerDetails></team></cricket>";
}
