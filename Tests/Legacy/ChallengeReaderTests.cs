/*
 * Feeds JSON replies to ChallengeReader and checks what it stores and what it announces. The
 * readers write into static fields of CONTROLLER, one also into Preferences, and report through
 * the static OpenChallengeHandler. The constructor points that handler at a list, so a test can
 * compare all messages in their order. A host must exist while the readers run, and it is disposed
 * after the test.
 */
namespace Tests;

/// <summary>Replies of the service by which friends challenged each other.</summary>
public sealed class ChallengeReaderTests : IDisposable
{
    /// <summary>
    /// Numbers come both bare and in quotes, and the reader has to take either. Tl is 2^24 + 1,
    /// which a float cannot hold, so it is read back as 16777216. The backslashes belong to the
    /// JSON, not to C#.
    /// </summary>
    private const string Entry = """{"Cid":"17","On":"Bob","Oid":"9","Ct":1,"Ov":"5","Bv":100,"Cs":"x","Tl":"16777217","sc":42,"FC":"17","Result":2,"Turn":1,"ResultText":"by \"2\" runs","hid":"h"}""";

    private readonly List<string> heard = [];
    private readonly Host host;

    public ChallengeReaderTests()
    {
        host = new Host("", seed: 5, window: false);
        ChallengeReader.OpenChallengeHandler = (message, argument) => heard.Add($"{message} {argument}");
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Challenges_are_listed_by_whose_turn_it_is()
    {
        ChallengeReader.YourturnReader($$$"""{"YTCdetails":{"status":1,"ytclist":[{{{Entry}}},{"Tl":"0"}]}}""");
        ChallengeReader.TheirturnReader($$$"""{"TTCdetails":{"status":"1","ttclist":[{{{Entry}}}]}}""");
        ChallengeReader.ChallengeLogReader($$$"""{"CLdetails":{"log":[{{{Entry}}}]}}""");
        // The argument is the status and the number of entries. The log carries no status and
        // reports 0.
        Assert.Equal(["YourturnResponse 1|2", "TheirturnResponse 1|1", "ChallengelogResponse 0|1"], heard);

        var (yours, theirs, over) = (CONTROLLER.YourTurnList[0], CONTROLLER.TheirTurnList[0], CONTROLLER.ChallengeLogList[0]);
        Assert.Equal(("17", "Bob", "9", 5, 0, 16777216f, "ZIM", ""),
            (yours.MatchID, yours.ChallengerName, yours.ChallengerUserID, yours.ChallengeOvers,
                yours.ChallengeStatus, yours.ChallengeDate, yours.challengerCountry, yours.Result));
        // The three lists keep different parts of the same entry: Result 2 becomes "tie" in the
        // log but stays empty among the player's own turns. The log's matchStatus keeps the raw
        // JSON text, with its quotes and escapes.
        Assert.Equal(("", "9", "tie", 1, 0f, "\"by \\\"2\\\" runs\""),
            (theirs.ChallengerUserID, over.ChallengerUserID, over.Result, over.turn, over.ChallengeDate, over.matchStatus));
        Assert.Equal("Error", CONTROLLER.YourTurnList[1].challengerCountry);
    }

    /// <summary>The second entry is damaged, or the reply is, or there is none.</summary>
    [Theory]
    [InlineData("""{"YTCdetails":{"status":1,"ytclist":[{"Tl":"1"},{"Tl":"soon"}]}}""")]
    [InlineData("""{"YTCdetails":{"status":1,"ytclist":[{"Tl":"1"}]""")]
    [InlineData("{}")]
    [InlineData("")]
    public void A_reply_that_is_not_whole_changes_nothing(string reply)
    {
        // The list is replaced only after the whole reply has been read. In the first case one
        // good entry comes before "soon", which is no number, and still the old list stays and no
        // message goes out.
        var before = CONTROLLER.YourTurnList = [new()];
        Assert.Null(ChallengeReader.YourturnReader(reply));
        Assert.Same(before, CONTROLLER.YourTurnList);
        Assert.Empty(heard);
    }

    [Fact]
    public void The_service_answers_what_the_player_does()
    {
        ChallengeReader.LandingPageChallengeReader("""{"LPCAF":{"status":1,"YTC":2,"CL":"3"}}""");
        // This reply has no status and sends no message. The one before it reports 2 + 3 = 5.
        ChallengeReader.LandingPageChallengeReader("""{"LPCAF":{"YTC":2,"CL":3}}""");
        ChallengeReader.NewChallengeListReader("""{"CNC":[{"uid":"5","userName":"Bob","xp":"12","fcountry":"3"}]}""");
        ChallengeReader.NewChallengeListReader("""{"CNC":[]}""");
        ChallengeReader.NewChallengeReader("""{"OSFC":{"status":0,"cid":"71","tn":3,"td":"side"}}""");
        ChallengeReader.SendChallengeReader("""{"PSC":{"status":1}}""");
        ChallengeReader.CheckBalanceReader("""{"CFB":{"bal":"450"}}""");
        ChallengeReader.AcceptChallengeReader("""{"PAC":{"Tl":"1.5","tn":"4","ts":"other"}}""");
        // An empty reply is still announced here, with an empty argument, unlike in the lists of
        // turns.
        ChallengeReader.ForfeitChallengeReader("");
        ChallengeReader.SendChallengeResultReader("""{"PSCR":{}}""");
        ChallengeReader.AchievementSynchReader("""{"achievements":{"status":1,"fame":"a"}}""");
        ChallengeReader.updateLatestAchievementReader("""{"updateachievements":{"status":2}}""");
        ChallengeReader.offlineAchievementReader("""{"offlineAchievements":{"status":3}}""");
        Assert.Equal(
            [
                "LandingPageChallengeResponse 5", "NewChallengeListResponse 1", "NewChallengeListResponse 0",
                "NewChallengeResponse 0", "SendChallengeResponse 1", "CheckBalanceResponse 450",
                "AcceptChallengeResponse 1.5", "ForfeitChallengeResponse ", "SendChallengeResultResponse 0",
                $"achievementSynchResponse a$$1${string.Join('|', new string('0', 37).AsEnumerable())}",
                "updateLatestAchievementResponse 2", "offlineAchievementResponse 3",
            ],
            heard);
        // The order of the calls counts: the accepted challenge's 4 and "other" must stand at the
        // end, not the 3 and "side" sent earlier. The empty list of opponents has left Bob in
        // place.
        Assert.Equal((71, 71, 4, "other", new NewChallengeData(5, "Bob", "12", "3")),
            (CONTROLLER.currentChallengeMatchID, Preferences.Get("challengeid", 0), CONTROLLER.opponentTeamIndex_OC,
                CONTROLLER.opponentTeamList_OC, Assert.Single(CONTROLLER.NewChallengeList)));
    }
}
