/*
 * Checks the rules for drafting an eleven, the side that a finished draft hands to the match, and
 * the texts on a player's card. Squad turns a string of letters into a team, so that a row of test
 * data shows a whole squad at a glance. SquadDraft.Turn judges a single change and Problem the
 * eleven as a whole, both answering null when nothing is wrong.
 */
namespace Tests;

/// <summary>Who may be in an eleven, and what the match gets.</summary>
public sealed class SquadTests
{
    /// <summary>
    /// Compared letter by letter with what SquadDraft returns, down to the curly apostrophe in the
    /// first and the straight one in TooMany.
    /// </summary>
    private const string Captain = "Captain can’t be removed from Playing 11", TooFew = "You need to draft at least 5 Bowlers or All-rounders",
        TooMany = "You can't draft more than 10 Bowlers or All-rounders", Eleven = "You need to draft 11 Players.",
        NoKeeper = "You need at least 1 Wicketkeeper in Playing 11.";

    /// <param name="squad">W keeps wicket, B bats, A bats and bowls, L bowls; small letters are out. The first one leads.</param>
    [Theory]
    [InlineData("BBBBWAALLLL", 0, Captain)]
    [InlineData("BBBBBWALLLL", 6, TooFew)]
    [InlineData("BBBBWAALLLL", 6, null)]
    [InlineData("BAAAAALLLLLa", 11, TooMany)]
    [InlineData("BWAAAALLLLLa", 11, null)]
    [InlineData("BBBBWAALLLLb", 11, null)]
    public void Bowlers_and_the_captain_cannot_be_spared(string squad, int turned, string? problem) =>
        Assert.Equal(problem, new SquadDraft(Squad(squad)).Turn(turned));

    /// <summary>
    /// The second row has twelve in. The third has eleven, but both of its keepers are out.
    /// </summary>
    [Theory]
    [InlineData("BBBBWAALLLL", null)]
    [InlineData("BBBBWAALLLLB", Eleven)]
    [InlineData("BBBBwAALLLLBw", NoKeeper)]
    public void A_match_needs_eleven_and_a_keeper(string squad, string? problem) => Assert.Equal(problem, new SquadDraft(Squad(squad)).Problem);

    [Fact]
    public void The_eleven_bat_in_the_order_of_the_squad_and_one_of_them_keeps()
    {
        CONTROLLER.TeamList = [new TeamInfo { abbrevation = "SAL" }];
        var squad = CONTROLLER.TotalSquadList[0] = Squad("BbWBBWAALLLLb");
        var side = CONTROLLER.PlayingTeamList[0] = new PlayingTeamInfo();
        (squad.PlayerList[0].isCaptain, squad.PlayerList[4].isCaptain) = (false, true);
        var draft = new SquadDraft(squad);
        // Places in the squad, both of them in the eleven.
        Assert.Equal([2, 5], draft.Keepers);
        draft.Keep(keeper: 5, side);

        Assert.Equal(["0", "2", "3", "4", "5", "6", "7", "8", "9", "10", "11"], side.PlayerList.Select(player => player.PlayerName));
        // Those who are out, places 1 and 12, move behind the eleven.
        Assert.Equal(["1", "12"], squad.PlayerList[11..].Select(player => player.PlayerName));
        Assert.Equal(Enumerable.Range(0, 11), side.PlayerList.Select(player => player.BatsmanList.batsmanOrder));
        // Places in the side, not in the squad: as player 1 is out, captain 4 stands at 3 and
        // keeper 5 at 4.
        Assert.Equal((3, 4), (side.CaptainIndex, side.KeeperIndex));
        Assert.Equal("5", Assert.Single(side.PlayerList, player => player.isKeeper).PlayerName);
    }

    /// <summary>
    /// A best score of "0" is shown as a dash. The keeper gets no line for five wickets although he
    /// has taken three, while the bowler gets it even at 0.
    /// </summary>
    [Theory]
    [InlineData("BOW", 0, "Batted/bowled 2/3|Runs  -|Wickets 0|Five wickets 0")]
    [InlineData("WKB$captain", 3, "Batted/bowled 2/3|Runs  -|Wickets 3")]
    public void A_card_leaves_out_what_there_is_not_to_tell(string role, int wickets, string lines)
    {
        var bio = new BioData { PRoll = role, BatInnings = 2, BowlInnings = 3, Highscore = "0", Wickets = wickets };
        Assert.Equal(lines, string.Join('|', PlayerFigures.Career(bio).Select(line => $"{line.Heading} {line.Value}")));
    }

    /// <summary>Who has batted and bowled a hundred times had three dots in the place of the second number.</summary>
    [Fact]
    public void Nothing_is_cut_off_on_any_players_card()
    {
        using var menu = new MenuWalk();
        var card = GameController.instance!.playerCard;
        foreach (var isMen in new[] { true, false })
        {
            foreach (var player in (isMen ? CONTROLLER.allTeamBiosMen : CONTROLLER.allTeamBiosWomen).BioData)
            {
                card.ShowForU11(player.Mid, player.Tid, isMen ? CONTROLLER.GenderState.Men : CONTROLLER.GenderState.Women);
                // Nobody draws here: whoever looks for controls has each part put in its place.
                MenuWalk.Offered();
                Assert.All(Texts(card.panel), static text => Assert.InRange(.82f * Letters.Width(text.Value, text.Style), 0, text.Box.Width + 1));
            }
        }

        // Follows visible children and yields texts of one line, as those are the ones that must
        // fit the width of their box.
        static IEnumerable<Text> Texts(SceneObject part) =>
            part is Text { Lines: 1 } text ? [text] : part.Children.Where(static child => child.On).SelectMany(Texts);
    }

    /// <summary>
    /// The average of 30.6 is rounded to 31. Without an innings the debut line comes before the
    /// bowling style.
    /// </summary>
    [Theory]
    [InlineData("BAT", "", 4, "Average 31, best 87")]
    [InlineData("A-R", "RIGHT ARM FAST", 4, "RIGHT ARM FAST")]
    [InlineData("BOW", "LEFT ARM FAST", 0, "Yet to debut")]
    public void Who_chooses_a_player_reads_what_he_is_good_for(string role, string style, int innings, string line) => Assert.Equal(
        line, PlayerFigures.Brief(new BioData { PRoll = role, PStyleBowl = style, BatInnings = innings, Ave = 30.6f, Highscore = "87" }));

    /// <summary>
    /// The name is the place in the string, so expected orders read as numbers. A and L both count
    /// as bowlers and differ in battingSkill alone, 60 against 30.
    /// </summary>
    private static PlayingTeamInfo Squad(string players) => new()
    {
        PlayerList = [.. players.Select((kind, place) => new PlayerInfo
        {
            PlayerName = $"{place}",
            isCaptain = place == 0,
            canKeep = kind is 'W' or 'w',
            isBowler = kind is 'A' or 'a' or 'L' or 'l',
            BatsmanList = new BatsmenInfo { playingXI = char.IsUpper(kind), battingSkill = kind is 'L' or 'l' ? 30 : 60 },
        })],
    };
}
