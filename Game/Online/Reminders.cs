namespace Game;

/// <summary>A note that the player would see so long after he left the game.</summary>
public sealed record Reminder(string Id, TimeSpan Delay, string Text, string Title);

/// <summary>
/// What could remind the player while the game is closed. A desktop shows no such notes by itself, so this only says which
/// and when, for a platform that does.
/// </summary>
public static class Reminders
{
    /// <summary>Keeps which of two unfinished things was told of last, so that they take turns.</summary>
    private const string Turn = "NewRepeatNoti";

    private const int None = -1, Match = 1, Tournament = 2, FirstTip = 1000;

    private static readonly TimeSpan unfinishedWaits = TimeSpan.FromDays(3);

    private static readonly string[]
        tips =
        [
            "Steal the Deals. Check out super deals on Coin packs.",
            "Some more Trophies to unlock. Complete them for more coins.",
            "If you're a real champ, try winning in 'HARD' difficulty mode.",
            "Perks of the Day! Claim your daily bonus coins.",
            "Move up mate! It's time to rank up in the Leader boards. Play now!",
            "Welcome back champ! Start a new match and get going!",
            "Low on coins? Watch video and earn more.",
            "Big Bonanza! Time to collect your bonus coins today.",
            "EXTRA Excitement! Get your bonus coins today.",
            "Keep playing and unlock all Stadiums!",
            "Cricket awaits your awesomeness",
            "Play & Win unfinished tournaments to grab the trophies.",
            "Bag the Bonus! Time to grab your bonus coins.",
        ],
        dailyCoins =
        [
            "Come, get your bonus coins today.", "Don't let them expire! Collect your bonus coins.", "It's Bonus Time! Collect your bonus coins today.",
            "It's time to collect your bonus coins.", "Come back for your free coins today.", "Bonus coins are up for grabs.",
        ];

    /// <summary>The player leaves the game. Who comes from a room contest is told of no other match.</summary>
    /// <param name="tipCount">So many of the last tips follow, one every two days.</param>
    public static IReadOnlyList<Reminder> Schedule(int tipCount)
    {
        var (match, league) = (AutoSave.ChekForUnfinishedMatch().Split('@', 2), AutoSave.checkForUnfinishedTournament().Split('%'));
        var isMatch = match.Length == 2 && (league.Length < 2 || Preferences.Get(Turn, None) != Match);
        var unfinished =
            MatchMode.Now.HasRoom ? null
            : isMatch
                ? new Reminder("1", unfinishedWaits, "Unfinished Match in " + CONTROLLER.GetSavedMatchType(match[0]),
                    AutoSave.ParseSavedMatchUncheck(match[1], match[0]))
            : league.Length == 2 ? new("1", unfinishedWaits, league[0], league[1]) : null;
        if (unfinished is not null)
        {
            Preferences.Set(Turn, isMatch ? Match : Tournament);
        }
        var first = Math.Max(0, tips.Length - tipCount);
        return
        [
            .. unfinished is null ? Array.Empty<Reminder>() : [unfinished],
            .. tips.Skip(first)
                .Select((tip, place) => new Reminder(PlainNumber.Write(FirstTip + first + place), TimeSpan.FromDays(2 * (place + 1)), tip, "Tarvo Cricket")),
            new(PlainNumber.Write(FirstTip + 1), TimeSpan.FromDays(1), Dice.ForShow.OneOf(dailyCoins), "Tarvo Cricket"),
        ];
    }
}
