/*
 * Books what the game reports as earned and spent, and answers with the new balances. Sync reports
 * the whole wallet, CountPoints only the points of a match; both check the numbers first and then
 * go through Count, which also records points for a club in Scores. BoardDesk and VoteDesk read
 * those. Answer.For saves the account afterwards.
 */
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Counts what comes and goes in the players' wallets.</summary>
internal static class WalletDesk
{
    /// <summary>
    /// Used as an index into counts and Balances alike, so WalletWire.All, WalletItem.All and
    /// Balances must keep one order.
    /// </summary>
    private static readonly int PlaceOfPoints = WalletItem.All.ToList().IndexOf(WalletItem.Points);

    public static readonly Answer[] Answers =
    [
        Answer.For("sync_points", "sync_points", Sync),
        Answer.For("leaderboard_sync", "leaderboard", CountPoints),
    ];

    private static JsonObject Sync(Account account, ServiceForm form)
    {
        var counts = WalletWire.All.Select(wire => (Read(form, wire, "earned"), Read(form, wire, "spent"))).ToArray();
        // A single bad number refuses the whole report before anything is booked.
        if (counts.Any(each => each.Item1 is null || each.Item2 is null))
        {
            return Answer.Status("0");
        }
        Count(account, form, [.. counts.Select(each => (each.Item1!.Value, each.Item2!.Value))]);
        var today = AccountBook.Today;
        var reply = Answer.Success(
            ("currentdate", $"{today:yyyy-MM-dd}"), ("monthyear", $"{today:MM-yyyy}"), ("tarvo_id", account.IsGuest ? "" : account.Id[..8].ToUpperInvariant()));
        foreach (var (wire, balance) in WalletWire.All.Zip(account.Balances))
        {
            // The key follows from the length of the name and lies between 1 and 9: five letters
            // give 6, nine give 1. It is sent beside the balance.
            reply[wire.Balance] = Encryption.encryptPointsSystem(balance, 1 + wire.Name.Length % 9);
            reply[wire.Balance + "key"] = PlainNumber.Write(1 + wire.Name.Length % 9);
        }
        return reply;
    }

    /// <summary>Points of a match go to the player and to the tables of his club.</summary>
    private static JsonObject CountPoints(Account account, ServiceForm form)
    {
        if (form.Number("gpoints") is not { } points || points < 0 || Encryption.Read(form["egpoints"], form["kgpoints"]) != points)
        {
            return Answer.Status("0");
        }
        // Every other item is reported as zero, so only the points change.
        Count(account, form, [.. WalletItem.All.Select(item => (item == WalletItem.Points ? points : 0, 0))]);
        return Answer.Success(("game_point", PlainNumber.Write(account.Balances[PlaceOfPoints])));
    }

    /// <summary>Points for a club count in its tables, whichever report brings them.</summary>
    private static void Count(Account account, ServiceForm form, (int Earned, int Spent)[] counts)
    {
        // If account.Count returns false, no score is added. Without a readable "club" the points
        // reach the wallet but no table.
        if (account.Count(form["report"], counts) && counts[PlaceOfPoints].Earned is > 0 and var points && form.Number("club") is { } league)
        {
            // The form's "club" is the league here, and its "team" is the club.
            account.Scores.Add(new() { Day = AccountBook.Today, League = league, Club = form.Number("team") ?? 0, Points = points });
            // The monthly table looks back 30 days at most, so 40 are enough.
            account.Scores.RemoveAll(score => score.Day < AccountBook.Today.AddDays(-40));
        }
    }

    /// <summary>Null where the plain number and the scrambled one differ.</summary>
    private static int? Read(ServiceForm form, WalletWire wire, string way) =>
        form.Number($"{way}_{wire.Name}") is >= 0 and var count
        && Encryption.Read(form[$"encrypted_{way[0]}_{wire.Code}"], form[$"encrypted_key_{way[0]}_{wire.Code}"]) == count ? count : null;
}
