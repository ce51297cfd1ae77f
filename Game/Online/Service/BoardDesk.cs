/*
 * Crosses three kinds of table with three periods into nine answers that differ in path and
 * filter. Rank adds up the scores of each account that pass the filter, sorts the sums and writes
 * a row per player. The scores come from WalletDesk, which drops those older than 40 days, so a
 * longer period would need a longer memory there.
 */
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Ranks the players by the points of a day, a week or a month.</summary>
internal static class BoardDesk
{
    private const int Rows = 50;

    /// <summary>All clubs together, a club in both leagues, a club in one.</summary>
    private static readonly (string Path, Func<Account.Score, ServiceForm, bool> Counts)[] tables =
    [
        ("club_leaderboard_", (_, _) => true),
        ("team_leaderboard_", (score, form) => score.Club == form.Number("tid")),
        ("leaderboard_", (score, form) => score.League == form.Number("cid") && score.Club == form.Number("tid")),
    ];

    /// <summary>
    /// Each gives the first day that counts. Weeks begin on Monday, as the remainder keeps the
    /// minus sign: Wednesday (3) goes back 9 % 7 = 2 days, Sunday (0) goes back 6, Monday none.
    /// </summary>
    private static readonly (string Path, Func<DateTime, DateTime> Since)[] periods =
    [
        ("daily", today => today),
        ("weekly", today => today.AddDays(-((int)today.DayOfWeek + 6) % 7)),
        ("monthly", today => today.AddDays(1 - today.Day)),
    ];

    public static readonly Answer[] Answers =
    [
        .. from table in tables
           from period in periods
           select new Answer(table.Path + period.Path, "leaderboard",
               (book, form) => Rank(book, form, score => table.Counts(score, form) && IsWithin(period.Since, score.Day))),
    ];

    /// <summary>Points that were made while the clock was ahead wait for their day.</summary>
    private static bool IsWithin(Func<DateTime, DateTime> since, DateTime day) => day >= since(AccountBook.Today) && day <= AccountBook.Today;

    private static JsonObject Rank(AccountBook book, ServiceForm form, Func<Account.Score, bool> counts)
    {
        // Equal points are ordered by name and still get places of their own.
        var ranked = book.All.Select(account => (account, points: account.Scores.Where(counts).Sum(score => (long)score.Points)))
            .Where(each => each.points > 0 && !each.account.IsGuest).OrderByDescending(each => each.points)
            .ThenBy(each => each.account.Name, StringComparer.Ordinal)
            .Select((each, place) => (each.account.Id, Row: Answer.Of(
                ("rank", PlainNumber.Write(place + 1)), ("uname", each.account.Name), ("game_points", $"{each.points}"),
                ("uid", each.account.Id == form["uid"] ? each.account.Id : "")))).ToList();
        // Searched before the cut to Rows, so a player in place 70 still gets his row. It is
        // cloned because a JSON node can have only one parent.
        var mine = ranked.Find(each => each.Id == form["uid"]).Row?.DeepClone();
        return ranked.Count == 0 ? Answer.Status("2")
            : Answer.Success(("data", new JsonArray([.. ranked.Take(Rows).Select(each => each.Row)])), ("mydetails", mine ?? new JsonObject()));
    }
}
