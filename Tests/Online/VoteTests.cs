/*
 * Plays the daily theme vote through a signed-up OnlineGame and checks how GameChangerDay reads
 * the server's answer. Each test puts its own clock into TrustedClock.Device, since the seconds
 * left in a day depend on the player's local time. Today asks for the day and has Read turn the
 * reply into an object, or into null if a value in it does not fit.
 */
using System.Text.Json;

namespace Tests;

public sealed class VoteTests
{
    [Fact]
    public void Three_votes_a_day_are_paid_and_choose_the_theme_of_tomorrow()
    {
        using var game = new OnlineGame();
        var now = new DateTime(2026, 6, 5, 9, 30, 0, DateTimeKind.Local).ToUniversalTime();
        // The lambda reads the variable at every call, so adding a day to it further down moves
        // the game's clock as well.
        TrustedClock.Device = () => now;
        game.SignUp("ann");
        var coins = CONTROLLER.Coins;
        var wanted = Today(game).Tomorrow[2];

        // Three votes are taken with status 1 and the fourth gets 2; a theme that is not on offer,
        // 99, gets 0. The votes pay 25, 50 and 100, so 175 coins in all.
        Assert.Equal(["1", "1", "1", "2"], Enumerable.Range(0, 4).Select(_ => game.Await(GameChangerDay.Vote(wanted)).Status));
        Assert.Equal("0", game.Await(GameChangerDay.Vote(99)).Status);
        game.Await(WalletSync.SyncPointsToServer());
        Assert.Equal(coins + 25 + 50 + 100, CONTROLLER.Coins);

        now = now.AddDays(1);
        var next = Today(game);
        // From 9:30 to midnight are 14 and a half hours, or 52,200 seconds.
        Assert.Equal((wanted, 14 * 3600 + 1800), (next.Today, next.Seconds));
        Assert.Contains((wanted, 100), next.Yesterday);
    }

    /// <summary>
    /// It ended at midnight in Greenwich: in India at half past five in the morning. Where clocks are put forward it lacks an hour; and
    /// where they are put back at one o'clock, midnight comes twice.
    /// </summary>
    [Theory]
    [InlineData("Asia/Kolkata", 6, 5, 23, 1800)]
    [InlineData("Europe/Berlin", 3, 29, 0, 81_000)]
    [InlineData("Atlantic/Azores", 10, 24, 23, 1800)]
    public void The_day_ends_at_the_midnight_of_the_player(string zone, int month, int day, int hour, int seconds)
    {
        using var game = new OnlineGame();
        var before = Environment.GetEnvironmentVariable("TZ");
        try
        {
            Environment.SetEnvironmentVariable("TZ", zone);
            // The runtime keeps the local zone once it is read; without this the new variable
            // would have no effect.
            TimeZoneInfo.ClearCachedData();
            if (TimeZoneInfo.Local.Id != zone)
            {
                // A system that knows no such variable or place stays where it is, and its clocks may change on other days.
                (month, day, hour, seconds) = (6, 5, 23, 1800);
            }
            // In Berlin 23.5 hours are left at 0:30, less the one that is skipped: 22.5 * 3600 =
            // 81,000.
            TrustedClock.Device = () => new DateTime(2026, month, day, hour, 30, 0, DateTimeKind.Local).ToUniversalTime();
            Assert.Equal(seconds, Today(game).Seconds);
        }
        finally
        {
            Environment.SetEnvironmentVariable("TZ", before);
            TimeZoneInfo.ClearCachedData();
        }
    }

    /// <summary>
    /// A day without a vote, with 0 and an empty yesterday, is still read. Refused are no seconds
    /// left, two rewards for three, a yesterday without its second number, theme 70 and a letter
    /// for a number.
    /// </summary>
    [Theory]
    [InlineData("3", "60", "25&50&100", "3|40$4|60", "5&6&7", true)]
    [InlineData("0", "60", "25&50&100", "", "0", true)]
    [InlineData("3", "0", "25&50&100", "3|40", "5&6&7", false)]
    [InlineData("3", "60", "25&50", "3|40", "5&6&7", false)]
    [InlineData("3", "60", "25&50&100", "3", "5&6&7", false)]
    [InlineData("3", "60", "25&50&100", "3|40", "5&6&70", false)]
    [InlineData("x", "60", "25&50&100", "3|40", "5&6&7", false)]
    public void A_day_is_taken_over_as_a_whole_or_not_at_all(string today, string seconds, string rewards, string yesterday, string tomorrow, bool isRead)
    {
        var reply = JsonSerializer.SerializeToElement(new Dictionary<string, string>
        {
            ["today_option"] = today,
            ["end_time"] = seconds,
            ["rewardcoins"] = rewards,
            ["yesterday_result"] = yesterday,
            ["tomorrow_option"] = tomorrow,
        });

        Assert.Equal(isRead, GameChangerDay.Read(reply) is not null);
    }

    private static GameChangerDay Today(OnlineGame game) => GameChangerDay.Read(game.Await(GameChangerDay.GetGameChanger()).Reply!.Value)!;
}
