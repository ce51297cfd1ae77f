/*
 * Reads the JSON documents that the game ships and checks them against each other and against
 * fixed limits. For men and women alike, the club lists must agree, the squads must be complete
 * and evenly strong, and each player must match exactly one biography. The biographies are then
 * checked for themselves, and so are the help topics and tips. Read and Number serve these checks,
 * and AssertFits compares one player with his biography.
 */
using System.Globalization;

namespace Tests;

/// <summary>Every club, squad and biography that the game ships keeps to the rules that play relies on.</summary>
public class DocumentTests
{
    private const int Clubs = 8, Eleven = 11;

    private static readonly int[] pace = [0, 3], spin = [1, 2];

    /// <summary>
    /// The folder and the letter that its file names carry: the women's clubs are in
    /// Women/WTarvoTeam, the men's in Men/TarvoTeam.
    /// </summary>
    public static TheoryData<string, string> Leagues => new() { { "Men", "" }, { "Women", "W" } };

    [Theory]
    [MemberData(nameof(Leagues))]
    public void Both_lists_of_a_league_name_the_same_clubs(string folder, string letter)
    {
        var (league, own) = (Read<Tournament>($"{folder}/{letter}TarvoTeam").Teams, Read<Tournament>($"{folder}/U11{letter}TarvoTeam").Teams);

        Assert.Equal(CONTROLLER.LeagueCodes, league.Select(club => club.Abbr));
        // The U11 list repeats the eight clubs in the same order and has a single entry more,
        // which the next line checks.
        Assert.Equal(league.Select(club => (club.Name, club.Abbr, club.Id)), own.Take(Clubs).Select(club => (club.Name, club.Abbr, club.Id)));
        Assert.Equal("U11", Assert.Single(own.Skip(Clubs)).Abbr);
        // Sorted, the rankings must be exactly 0 to 7, so none is missing or given twice.
        Assert.Equal(Enumerable.Range(0, Clubs), league.Select(club => Number(club.Ranking)).Order());
        Assert.All(league, club => Assert.Equal(2, club.Name.Split(' ').Length));
    }

    [Theory]
    [MemberData(nameof(Leagues))]
    public void Every_squad_can_play(string folder, string letter)
    {
        var bios = Read<Bios>($"{folder}/{letter}Tarvo_Bios");
        var strengths = new List<float>();
        for (var club = 0; club < Clubs; club++)
        {
            var squad = Read<TeamDetails>($"{folder}/{CONTROLLER.LeagueCodes[club]}");
            var (players, eleven) = (squad.PlayerDetails, squad.PlayerDetails.Take(Eleven).ToArray());
            Assert.InRange(players.Length, 14, 15);
            Assert.Equal(Eleven, eleven.Count(player => player.Pe));
            Assert.DoesNotContain(players.Skip(Eleven), player => player.Pe);
            Assert.Equal(players.Length, players.DistinctBy(player => player.Pid).Count());
            Assert.Equal(Enumerable.Range(0, players.Length), players.Select(player => player.Id));
            // Assert.Single fails unless there is exactly one captain, and returns him.
            // CaptainIndex holds his Pid and not his place in the list; KeeperIndex does the same
            // for the keeper.
            Assert.Equal(squad.CaptainIndex, Assert.Single(players, player => player.IsCaptain).Pid);
            Assert.Equal(squad.KeeperIndex, Assert.Single(eleven, player => player.IsKeeper).Pid);
            // Compares two sequences, so keepers must also come in the same order in both
            // documents. The prefix takes in both WK and WKB.
            Assert.Equal(
                players.Where(player => player.IsKeeper).Select(player => player.Pid),
                bios.BioData.Where(bio => bio.Tid == club && bio.PRoll.StartsWith("WK", StringComparison.Ordinal)).Select(bio => bio.Pid));
            Assert.Contains(eleven, player => player.IsCaptain);
            Assert.Contains(eleven, player => player is { IsKeeper: true, IsBowler: false });
            Assert.InRange(eleven.Count(player => player.IsBowler), 5, 6);
            Assert.Contains(eleven, player => player.IsBowler && pace.Contains(player.BowlType!.Value));
            Assert.Contains(eleven, player => player.IsBowler && spin.Contains(player.BowlType!.Value));
            // Pid is only looked up together with the club, and the inner Single demands one
            // biography, neither none nor two.
            Assert.All(players, player => AssertFits(player, Assert.Single(bios.BioData, bio => bio.Tid == club && bio.Pid == player.Pid)));
            Assert.Equal(players.Length, players.DistinctBy(player => bios.Of(club, player.Pid).JNo).Count());
            // A team's strength is the batting of all eleven plus its five best bowling values;
            // who doesn't bowl adds 0 there.
            strengths.Add(eleven.Sum(player => player.BatAvg) + eleven.Select(player => player.BowlAvg ?? 0).OrderDescending().Take(5).Sum());
        }
        // The strongest club may be 3 percent above the weakest: 1030 against 1000 just passes.
        Assert.InRange(strengths.Max() / strengths.Min(), 1, 1.03f);
    }

    [Theory]
    [MemberData(nameof(Leagues))]
    public void Everybody_has_a_name_and_a_plausible_past_of_his_own(string folder, string letter)
    {
        var bios = Read<Bios>($"{folder}/{letter}Tarvo_Bios").BioData;

        // Eight squads of 14 to 15 players each.
        Assert.InRange(bios.Length, 112, 120);
        Assert.Equal(bios.Length, bios.DistinctBy(bio => bio.Mid).Count());
        // Surnames alone must differ, not just full names.
        Assert.Equal(bios.Length, bios.DistinctBy(bio => bio.Name.Split(' ')[^1]).Count());
        Assert.Equal(bios.Length, bios.DistinctBy(bio => bio.Bio).Count());
        Assert.All(bios, bio =>
        {
            Assert.Matches("^[A-Z][a-z]+ [A-Z][a-z]{3,7}$", bio.Name);
            Assert.DoesNotContain('{', bio.Bio);
            // At least three sentences, each with a capital first and no full stop inside, so an
            // abbreviation or a decimal point would fail.
            Assert.Matches("^([A-Z][^.]+[.] ?){3,}$", bio.Bio);
            Assert.True(bio.PRoll is "BAT" or "BOW" or "A-R" or "WK" or "WKB", bio.PRoll);
            var (best, fifties, hundreds) = (Number(bio.Highscore), bio.Fifties ?? 0, bio.Hundreds ?? 0);
            // Three fifties and two hundreds need 350 runs and five innings at least; a hundred
            // isn't counted as a fifty too.
            Assert.True(bio.Runs >= best && bio.Runs >= fifties * 50 + hundreds * 100 && fifties + hundreds <= bio.BatInnings, $"runs of {bio.Name}");
            // The comparisons bind tighter than the equality: a best of 100 or more and a hundred
            // go together or not at all. A best of 73 needs a fifty and allows no hundred.
            Assert.True(best >= 100 == hundreds > 0 && (best < 50 || fifties + hundreds > 0), $"best of {bio.Name}");
            Assert.True(bio.Wickets >= bio.FiveWI * 5 && bio.FiveWI <= bio.BowlInnings, $"wickets of {bio.Name}");
            Assert.InRange(bio.Ave, 0, 50);
        });
    }

    [Fact]
    public void Help_and_tips_are_there_to_be_read()
    {
        var topics = HelpTopic.ReadAll();
        // Two pages about the controls follow the third topic.
        Assert.InRange(topics.Count, 3, 20);
        Assert.All(topics, topic => Assert.Matches("(?s)^[A-Z].+[.]$", topic.Text));
        // Finds sentences that were joined without a space.
        Assert.All(topics, topic => Assert.DoesNotMatch("[.][A-Z]", topic.Text));

        var tips = Tips.Read();
        Assert.All(tips.General, tip => Assert.InRange(tip.Value.Length, 10, 90));
        // This is the tips' own method and not LINQ's: it returns the text of a tip.
        var drawn = tips.Any();
        Assert.Contains(tips.General, tip => tip.Value == drawn);
    }

    private static void AssertFits(PlayerDetail player, BioData bio)
    {
        var bowls = player.IsBowler;
        Assert.Equal(bio.Name, player.Name);
        Assert.True(bio.PStyleBat is "L" or "R", bio.PStyleBat);
        // The three bowling values are all there for a bowler and all missing for anybody else.
        Assert.Equal((bowls, bowls, bowls), (player.BowlAvg is not null, player.BowlType is not null, player.BowlHand is not null));
        Assert.Equal(bowls, bio.PStyleBowl.Length > 0);
        Assert.Equal(bowls, bio.PRoll is "BOW" or "A-R");
        Assert.InRange(player.BatAvg, 30, 85);
        // Who doesn't bowl is given 50, which is inside the range, so only real values can fail.
        Assert.InRange(player.BowlAvg ?? 50, 30, 85);
        Assert.InRange(player.Ht, .9f, 1.05f);
        Assert.InRange(player.Sk, 1, 11);
        Assert.InRange(player.Hrc, 1, 12);
        Assert.InRange(player.Ib, 1, 8);
    }

    private static T Read<T>(string path)
        where T : class => JSONReader.Read<T>(Assets.Read<string>("JSON/" + path), path)!;

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
