/*
 * Checks three pieces of contest logic without a menu, a ground or a socket: the ranking of
 * scores, the reading of a room's JSON into a plan, and the choice of the server's address. The
 * room tests share the text in Room, a plan that is accepted; the faulty ones are made from it by
 * replacing a single part, so a refusal has one cause. ContestTests says the same text to a
 * running game, so a change to Room reaches beyond these tests.
 */
namespace Tests;

/// <summary>How members are ranked, and what is taken from the server.</summary>
public sealed class ContestRulesTests
{
    /// <summary>
    /// The fifth entry of playerList has no partner and is dropped, which leaves two members. Only
    /// the sixth spot of each list ends in another number, 4 and 5.5, so that lists swapped or read
    /// in the wrong order would show.
    /// </summary>
    internal const string Room = """
        {"overs":1,"roomID":"48213","difficulty":"","playerList":"A-11|Zo\u00eb|A-7|Ann|left over","ballParameters":[{"bowlerHand":1,"bowlerSide":"0","bowlerType":2,
        "bowlingSpot":{"LHB":[[0.1,0,3],[0.1,0,3],[0.1,0,3],[0.1,0,3],[0.1,0,3],[0.1,0,4]],"RHB":[[-0.2,0,3],[0.1,0,3],[0.1,0,3],[0.1,0,3],[0.1,0,3],[0.1,0,5.5]]}}]}
        """;

    /// <summary>Each member's runs and wickets, and the places in the order of the table.</summary>
    [Theory]
    [InlineData("50/1 50/1 40/3", "50/1:1 50/1:1 40/3:2")]
    [InlineData("30/2 30/1 30/2", "30/1:1 30/2:2 30/2:2")]
    [InlineData("0/0 9/9 10/10 9/8 2/0", "10/10:1 9/8:2 9/9:3 2/0:4 0/0:5")]
    public void More_runs_come_first_and_then_fewer_wickets(string scores, string table) => Assert.Equal(table, string.Join(' ', MultiplayerScore
        .Sort(scores.Split(' ')
            .Select(static (score, place) => new MultiplayerScore($"{place}", "", int.Parse(score.Split('/')[0]), int.Parse(score.Split('/')[1]))))
        .Select(static each => $"{each.Score}/{each.Wickets}:{each.Rank}")));

    [Fact]
    public void A_room_names_its_members_and_what_they_will_face()
    {
        var room = RoomPlan.Read(new(JsonText.Parse(Room)))!;
        Assert.Equal(("48213", "medium", "A-11 Zoë, A-7 Ann"),
            (room.Id, room.Difficulty, string.Join(", ", room.Members.Select(static member => $"{member.playerIdwithCountryCode} {member.PlayerName}"))));
        var over = Assert.Single(room.Bowling);
        Assert.Equal(("legspin", "right", "left", 4f, 5.5f),
            (over.bowlerType, over.bowlerHand, over.bowlerSide, over.bowlingSpotL[5].Z, over.bowlingSpotR[5].Z));
    }

    /// <summary>Nobody bats against half a plan.</summary>
    [Theory]
    [InlineData("\"overs\":1", "\"overs\":2")]
    [InlineData("\"overs\":1", "\"overs\":-1")]
    [InlineData("\"difficulty\":\"\"", "\"difficulty\":4")]
    [InlineData("5.5]", "55]")]
    [InlineData("5.5]", "\"NaN\"]")]
    [InlineData(",[0.1,0,5.5]", "")]
    [InlineData("\"bowlerType\":2", "\"bowlerType\":9")]
    [InlineData("A-7|Ann", "A-11|Ann")]
    [InlineData("A-7|Ann", "A-1|A|A-2|B|A-3|C|A-4|D|A-5|E")]
    public void Of_a_room_that_makes_no_sense_nothing_is_taken(string part, string fault)
    {
        // Without this check a mistyped part would leave Room valid, and the failure below would
        // seem to be that of RoomPlan.
        Assert.Contains(part, Room, StringComparison.Ordinal);
        Assert.Null(RoomPlan.Read(new(JsonText.Parse(Room.Replace(part, fault, StringComparison.Ordinal)))));
    }

    /// <summary>Accounts are named in the clear to this machine alone.</summary>
    [Theory]
    [InlineData("", null)]
    [InlineData("ws://contest.example", null)]
    [InlineData("https://contest.example", null)]
    [InlineData("wss://contest.example", "wss://contest.example:8000/socket.io/")]
    [InlineData("ws://127.0.0.1:9000", "ws://127.0.0.1:9000/socket.io/")]
    public void The_line_is_encrypted_except_to_this_machine(string address, string? home) => Assert.Equal(home, ServerManager.HomeOf(address)?.AbsoluteUri);
}
