/*
 * Runs the daily vote and shows how the clubs share the day's points. Count takes votes for
 * tomorrow's candidates; a day later Describe counts them for the same candidates, since
 * CandidatesFor depends on nothing but the day. Share has no part in the vote and reads the scores
 * that WalletDesk records.
 */
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Each day has a theme: the one for which most votes were cast the day before.</summary>
internal static class VoteDesk
{
    private const int Themes = 16, Candidates = 3;

    /// <summary>Coins for the first vote of a day, the second and the third.</summary>
    private static readonly int[] rewards = [25, 50, 100];

    public static readonly Answer[] Answers =
    [
        new("gamechanger", "GameChanger", (book, _) => Describe(book)), new("voting", "voting", Count),
        new("dailyleader.json", "DailyLeader", (book, _) => Share(book)),
    ];

    private static JsonObject Describe(AccountBook book)
    {
        var today = AccountBook.Today;
        var votes = book.All.SelectMany(account => account.Votes).Where(vote => vote.Day == today.AddDays(-1)).ToArray();
        // On a tie, or without votes, MaxBy below takes the first candidate, so there is always a
        // theme.
        var results = CandidatesFor(today).Select(theme => (Theme: theme, Votes: votes.Count(vote => vote.Theme == theme))).ToArray();
        return Answer.Success(
            ("today_option", PlainNumber.Write(results.MaxBy(each => each.Votes).Theme)),
            ("end_time", PlainNumber.Write((int)Math.Ceiling(AccountBook.UntilMidnight.TotalSeconds))),
            ("rewardcoins", string.Join('&', rewards)),
            ("yesterday_result", string.Join('$', results.Select(each => $"{each.Theme}|{Percent(each.Votes, votes.Length)}"))),
            ("tomorrow_option", string.Join('&', CandidatesFor(today.AddDays(1)))));
    }

    private static JsonObject Count(AccountBook book, ServiceForm form)
    {
        var today = AccountBook.Today;
        if (book.Find(form["UserID"]) is not { } account || form.Number("VoteOptionID") is not { } theme || !CandidatesFor(today.AddDays(1)).Contains(theme))
        {
            return Answer.Status("0");
        }
        // Yesterday's votes must stay, as they decide today's theme.
        account.Votes.RemoveAll(vote => vote.Day < today.AddDays(-1));
        var before = account.Votes.Count(vote => vote.Day == today);
        // Guards the index into rewards: votes 0, 1 and 2 pay 25, 50 and 100, and a fourth is
        // refused.
        if (before >= rewards.Length)
        {
            return Answer.Status("2");
        }
        account.Votes.Add(new() { Day = today, Theme = theme });
        account.Pay(WalletItem.Coins, rewards[before]);
        return Answer.Status(book.Save(account) ? "1" : "0");
    }

    /// <summary>What each club has brought of the points that were made today.</summary>
    private static JsonObject Share(AccountBook book)
    {
        var scores = book.All.SelectMany(account => account.Scores).Where(score => score.Day == AccountBook.Today).ToArray();
        // Scores with club 0, which were reported without a team, fall outside the range and
        // outside the total.
        var points = Enumerable.Range(1, Sides.Clubs).Select(club => scores.Where(score => score.Club == club).Sum(score => score.Points)).ToArray();
        return Answer.Success(
            ("today_winner", PlainNumber.Write(Array.IndexOf(points, points.Max()) + 1)),
            ("ratio", string.Join('|', points.Select(each => Percent(each, points.Sum())))));
    }

    /// <summary>All themes have their turn.</summary>
    private static int[] CandidatesFor(DateTime day)
    {
        // Days take three places each without overlap. Day 10 has places 30, 31 and 32, which give
        // themes 7, 12 and 1. As 5 and 16 share no factor, any 16 places in a row give 16
        // different themes.
        var number = DateOnly.FromDateTime(day).DayNumber * Candidates;
        return [.. Enumerable.Range(number, Candidates).Select(place => 1 + place * 5 % Themes)];
    }

    /// <summary>
    /// Halves go to the even number, 12.5 to 12, and shares need not add up to 100.
    /// </summary>
    private static int Percent(int part, int all) => all == 0 ? 0 : (int)MathF.Round(100f * part / all);
}
