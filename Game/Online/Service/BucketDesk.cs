/*
 * Takes a player's result, keeps it if it is his best, and answers with the whole table. A guest,
 * an unknown account or a missing or negative number is refused before anything changes.
 */
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Ranks the players by their best challenge of sixes.</summary>
internal static class BucketDesk
{
    public static readonly Answer[] Answers = [new("crisp_challenge_sync", "leaderboard", Rank)];

    private static JsonObject Rank(AccountBook book, ServiceForm form)
    {
        if (book.Find(form["uid"]) is not { IsGuest: false } account || form.Number("gpoints") is not { } points || points < 0)
        {
            return Answer.Status("0");
        }
        // A report of 30 after one of 42 leaves 42.
        account.BucketPoints = Math.Max(points, account.BucketPoints);
        if (!book.Save(account))
        {
            return Answer.Status("0");
        }
        var ranked = book.All.Where(each => each.BucketPoints > 0).OrderByDescending(each => each.BucketPoints)
            .ThenBy(each => each.Name, StringComparer.Ordinal).Select((each, place) => Answer.Of(
            ("leader", PlainNumber.Write(place + 1)), ("uid", each.Id), ("uname", each.Name), ("game_points", PlainNumber.Write(each.BucketPoints)))).ToArray();
        // Nobody is ranked while all have zero, as after a first report of 0.
        return ranked.Length == 0 ? Answer.Status("2") : Answer.Success(("data", new JsonArray([.. ranked])));
    }
}
