/*
 * Turns JSON replies into state on CONTROLLER and a message for OpenChallengeHandler. Find picks
 * the named part that a reply must have; its fields are then read leniently, with Number giving 0
 * for what is no number. Lists go through ReadList and ReadChallenge, single numbers through
 * ReadNumber, and both end in Tell, which calls the handler and hands the same value back to the
 * caller. State is stored before Tell, so the handler already sees the new lists and the new
 * opponent.
 */
using System.Text.Json;

namespace Game;

/// <summary>
/// Replies of a service by which friends challenged each other. Each reader returns what it tells the handler, or null for a
/// reply that makes no sense; such a one changes nothing.
/// </summary>
public static class ChallengeReader
{
    /// <summary>Hears the name of each message and what it brings.</summary>
    public static Action<string, object?>? OpenChallengeHandler;

    /// <summary>
    /// A reply names a country by its place in this list, so the order must not change: 0 is AFG,
    /// 17 is ZIM.
    /// </summary>
    private static readonly string[] countries =
    [
        "AFG", "AUS", "BAN", "CAN", "ENG", "IND", "IRE", "KEN", "NED", "NEP", "NZ", "PAK", "SCO", "SL", "RSA", "UAE", "WIN", "ZIM",
    ];

    /// <summary>
    /// Looked up by the number in "Result": 0 is lost, 1 is won, 2 is tie. A number outside gives
    /// an empty text.
    /// </summary>
    private static readonly string[] results = ["lost", "won", "tie"];

    /// <summary>
    /// Thirty-seven zeros with bars between them, told where the reply has no "redeem" at all.
    /// </summary>
    private static readonly string nothingRedeemed = string.Join('|', Enumerable.Repeat("0", 37));

    /// <summary>How many wait in all.</summary>
    public static int? LandingPageChallengeReader(string reply) =>
        Find(reply, "LPCAF") is { } told && Number(told["status"]) != 0 ? Tell("LandingPageChallengeResponse", Number(told["YTC"]) + Number(told["CL"])) : null;

    public static string? YourturnReader(string reply) =>
        ReadList(reply, "YTCdetails", "ytclist", hasDate: true, "YourturnResponse", static list => CONTROLLER.YourTurnList = list);

    /// <summary>
    /// Stores copies whose ChallengerUserID is emptied, although ReadChallenge has read one.
    /// </summary>
    public static string? TheirturnReader(string reply) => ReadList(
        reply, "TTCdetails", "ttclist", hasDate: true, "TheirturnResponse",
        static list => CONTROLLER.TheirTurnList = Array.ConvertAll(list, static each => each with { ChallengerUserID = "" }));

    /// <summary>
    /// These matches are over, so an entry without a readable "Tl" is kept here, while it would
    /// make the two readers above refuse their whole list.
    /// </summary>
    public static string? ChallengeLogReader(string reply) =>
        ReadList(reply, "CLdetails", "log", hasDate: false, "ChallengelogResponse", static list => CONTROLLER.ChallengeLogList = list);

    /// <summary>Where nobody is named, those from before stay.</summary>
    public static int? NewChallengeListReader(string reply)
    {
        if (Find(reply, "CNC") is not { } told)
        {
            return null;
        }
        NewChallengeData[] list =
        [
            .. told.Parts().Select(static each => new NewChallengeData(Number(each["uid"]), each["userName"].Text, each["xp"].Text, each["fcountry"].Text)),
        ];
        // An empty list leaves the former one in place, yet the handler is told 0: the count is
        // that of the reply, not of NewChallengeList.
        CONTROLLER.NewChallengeList = list.Length > 0 ? list : CONTROLLER.NewChallengeList;
        return Tell("NewChallengeListResponse", list.Length);
    }

    public static int? NewChallengeReader(string reply)
    {
        if (Find(reply, "OSFC") is not { } told)
        {
            return null;
        }
        // Id and opponent are taken whatever "status" says; the handler hears the status only
        // after both are set.
        CONTROLLER.currentChallengeMatchID = Number(told["cid"]);
        Preferences.Set("challengeid", CONTROLLER.currentChallengeMatchID);
        TakeOpponent(told["tn"], told["td"]);
        return Tell("NewChallengeResponse", Number(told["status"]));
    }

    public static int? SendChallengeReader(string reply) => ReadNumber(reply, "PSC", "status", "SendChallengeResponse");

    public static int? CheckBalanceReader(string reply) => ReadNumber(reply, "CFB", "bal", "CheckBalanceResponse");

    public static float? AcceptChallengeReader(string reply)
    {
        if (Find(reply, "PAC") is not { } told)
        {
            return null;
        }
        // The opponent's side comes under "ts" here, but under "td" in NewChallengeReader.
        TakeOpponent(told["tn"], told["ts"]);
        return Tell("AcceptChallengeResponse", PlainNumber.ReadFloat(told["Tl"].Text) ?? 0);
    }

    /// <summary>Whatever the reply says.</summary>
    public static void ForfeitChallengeReader(string reply) => OpenChallengeHandler?.Invoke("ForfeitChallengeResponse", null);

    public static int? SendChallengeResultReader(string reply) => ReadNumber(reply, "PSCR", "status", "SendChallengeResultResponse");

    /// <summary>
    /// Joins fame, shame, status and redeem with dollar signs. A fame of 12, a shame of 3 and a
    /// status of 1 give "12$3$1$" and then the redeemed part.
    /// </summary>
    public static string? AchievementSynchReader(string reply) => Find(reply, "achievements") is { } told
        ? Tell("achievementSynchResponse", $"{told["fame"].Text}${told["shame"].Text}${Number(told["status"])}${(told["redeem"].Value.ValueKind == JsonValueKind.Undefined ? nothingRedeemed : told["redeem"].Text)}")
        : null;

    public static int? updateLatestAchievementReader(string reply) => ReadNumber(reply, "updateachievements", "status", "updateLatestAchievementResponse");

    public static int? offlineAchievementReader(string reply) => ReadNumber(reply, "offlineAchievements", "status", "offlineAchievementResponse");

    /// <summary>
    /// Compares texts and parses nothing: "5" gives IND, while "18" or an empty text gives "Error",
    /// so the result is never null.
    /// </summary>
    public static string populateCountryFlag(string number) =>
        Enumerable.Range(0, countries.Length).Where(place => PlainNumber.Write(place) == number)
            .Select(static place => countries[place]).FirstOrDefault("Error");

    private static int? ReadNumber(string reply, string part, string field, string message) =>
        Find(reply, part) is { } told ? Tell(message, Number(told[field])) : null;

    /// <param name="hasDate">The challenge waits for somebody until that date; otherwise it is over.</param>
    private static string? ReadList(string reply, string part, string name, bool hasDate, string message, Action<ChallengeData[]> take)
    {
        if (Find(reply, part) is not { } told)
        {
            return null;
        }
        var list = told[name].Parts().Select(entry => ReadChallenge(entry, hasDate)).ToArray();
        // One entry that cannot be read refuses the whole list. This is checked before take, so
        // the former list stays as it was.
        if (list.Contains(null))
        {
            return null;
        }
        take(list!);
        // Status and count in one text: a status of 1 with three challenges gives "1|3".
        return Tell(message, $"{Number(told["status"])}|{list.Length}");
    }

    private static ChallengeData? ReadChallenge(Told entry, bool hasDate)
    {
        // A failed parse leaves date at 0, which matters only where hasDate asks for one.
        var (isDated, result) = (long.TryParse(entry["Tl"].Text, out var date), entry["ResultText"].Value);
        // An open challenge gets its date and no result, turn or matchStatus; a finished one gets
        // those and a date of 0. GetRawText throws on an undefined element, so ValueKind is
        // checked first.
        return hasDate && !isDated ? null : new()
        {
            MatchID = entry["Cid"].Text,
            ChallengerName = entry["On"].Text,
            ChallengerUserID = entry["Oid"].Text,
            ChallengeType = Number(entry["Ct"]),
            ChallengeOvers = Number(entry["Ov"]),
            WagerValue = Number(entry["Bv"]),
            IAPWagerValue = Number(entry["Obv"]),
            ChallengeStatus = Number(entry["Cs"]),
            ChallengerScore = Number(entry["sc"]),
            ChallengeDifficulty = Number(entry["df"]),
            challengerCountry = populateCountryFlag(entry["FC"].Text),
            highlightsMatchId = entry["hid"].Text,
            ChallengeDate = hasDate ? date : 0,
            Result = hasDate ? "" : results.ElementAtOrDefault(Number(entry["Result"])) ?? "",
            turn = hasDate ? 0 : Number(entry["Turn"]),
            matchStatus = hasDate || result.ValueKind == JsonValueKind.Undefined ? "" : result.GetRawText(),
        };
    }

    private static void TakeOpponent(Told club, Told side) => (CONTROLLER.opponentTeamIndex_OC, CONTROLLER.opponentTeamList_OC) = (Number(club), side.Text);

    /// <summary>
    /// Calls the handler before returning; without a handler the argument is still returned.
    /// </summary>
    private static T Tell<T>(string message, T argument)
    {
        OpenChallengeHandler?.Invoke(message, argument);
        return argument;
    }

    /// <summary>
    /// Callers cannot tell a missing number from a real 0.
    /// </summary>
    private static int Number(Told told) => told.Number() ?? 0;

    /// <summary>A part of the reply; null where it is not there.</summary>
    private static Told? Find(string reply, string name)
    {
        try
        {
            // A part that is missing gives null silently; only text that is not JSON is logged
            // below.
            return new Told(JsonText.Parse(reply))[name] is { Value.ValueKind: not JsonValueKind.Undefined } told ? told : null;
        }
        catch (JsonException problem)
        {
            Log.Write($"An earlier reply makes no sense: {problem.Message}");
            return null;
        }
    }
}
