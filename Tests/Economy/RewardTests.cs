/*
 * Checks the daily bonus, the free rewards and the daily gold against a clock that the tests move
 * by hand. The constructor starts a Host without a window and lets TrustedClock ask the field now
 * for the time, so a test claims, moves now and looks at what can be claimed or how long the wait
 * is. xUnit makes a new instance for each case, so each begins at 22:00 UTC with a host of its
 * own.
 */
namespace Tests;

public sealed class RewardTests : IDisposable
{
    private readonly Host host;
    /// <summary>
    /// The clock's lambda reads this field at each call, so an assignment takes effect at once.
    /// </summary>
    private DateTime now = new(2026, 3, 28, 22, 0, 0, DateTimeKind.Utc);

    public RewardTests()
    {
        host = new Host("", seed: 1, window: false);
        (TrustedClock.Device, TrustedClock.Machine) = (() => now, () => ("", 0));
    }

    public void Dispose() => host.Dispose();

    /// <summary>A clock that was set back makes nobody wait longer than the wait is.</summary>
    [Theory]
    [InlineData(0, "23:59:59")]
    [InlineData(9, "15:00:00")]
    [InlineData(24, "00:00:00")]
    [InlineData(-700, "23:59:59")]
    public void A_countdown_is_right_after_a_night_away(int hours, string countdown)
    {
        DailyBonus.Claim();
        // Nine hours from 22:00 UTC lead across Europe's change to summer time, and still 15 of
        // the 24 hours must be left.
        now = now.AddHours(hours);

        Assert.Equal(countdown, DailyBonus.Wait.Countdown);
        Assert.Equal(hours < 24, DailyBonus.Wait.Runs);
        // With -700 this is still 676 hours before the claim, so the wait is over only if its day
        // was counted anew from the clock that was set back.
        now = now.AddDays(1);
        Assert.False(DailyBonus.Wait.Runs);
    }

    /// <summary>Every system tells since when it runs.</summary>
    [Fact]
    public void A_clock_that_is_set_forward_shortens_no_wait()
    {
        TrustedClock.Machine = Uptime.Ask;
        DailyBonus.Claim();
        // The device's clock leaps by two days, but the system's own running time hardly grows,
        // and the wait goes by that.
        now = now.AddDays(2);

        Assert.True(DailyBonus.Wait.Runs);
    }

    [Theory]
    [InlineData("99999999999999999")]
    [InlineData("-99999999999999")]
    [InlineData("-858434")]
    [InlineData("9223372036854775807")]
    [InlineData("x")]
    public void A_damaged_stamp_makes_nobody_wait_for_ever(string stamp)
    {
        TrustedClock.Machine = () => ("start", 5);
        // The first part matches what Machine tells, so the stamp cannot be dismissed for its
        // name: the numbers must give it away.
        Preferences.Set("trustedtime", $"start|{stamp}|{stamp}");
        Preferences.Set("Tarvo_DailyBonus", stamp);

        Assert.Equal(now, TrustedClock.Now);
        Assert.True(DailyBonus.Wait.Left <= TimeSpan.FromDays(1));
    }

    [Fact]
    public void A_journey_to_another_time_zone_changes_no_wait()
    {
        DailyBonus.Claim();
        now = now.AddHours(1);
        var before = Environment.GetEnvironmentVariable("TZ");
        try
        {
            foreach (var zone in new[] { "Asia/Tokyo", "America/Los_Angeles" })
            {
                Environment.SetEnvironmentVariable("TZ", zone);
                // TimeZoneInfo keeps the local zone once it has read it, so a new TZ would go
                // unnoticed without this.
                TimeZoneInfo.ClearCachedData();
                Assert.Equal("23:00:00", DailyBonus.Wait.Countdown);
            }
        }
        finally
        {
            // TZ belongs to the whole process. If it was not set before, null removes it again.
            Environment.SetEnvironmentVariable("TZ", before);
            TimeZoneInfo.ClearCachedData();
        }
    }

    /// <summary>For a week; then it begins again, and so it does for whoever misses a day.</summary>
    [Theory]
    [InlineData(24, new[] { 2000, 2250, 2500, 2750, 3000, 3250, 3500, 2000 })]
    [InlineData(48, new[] { 2000, 2000 })]
    public void The_daily_bonus_grows_from_day_to_day(int hours, int[] coins) => Assert.Equal(coins, coins.Select(_ =>
    {
        // Only the length of coins matters here, as the number of claims. Daily claims rise by 250
        // up to 3500 on the seventh day.
        now = now.AddHours(hours);
        return DailyBonus.Claim();
    }));

    /// <summary>Abroad a film earns less, but more often. The time begins with the first.</summary>
    [Theory]
    [InlineData(CONTROLLER.BUILDTYPES.HOME_REGION, 1, 2, 6)]
    [InlineData(CONTROLLER.BUILDTYPES.INTERNATIONAL, 5, 1, 24)]
    public void Free_rewards_come_so_often_in_their_time(CONTROLLER.BUILDTYPES build, int times, int gold, int hoursForCoins)
    {
        CONTROLLER.BuildType = build;

        // Taken before the first claim, from which the time counts. Of eight tries at each reward,
        // INTERNATIONAL pays 5 * 400 coins and 5 gold, HOME_REGION 400 coins and 2 gold.
        var end = now.AddHours(hoursForCoins);
        Assert.Equal((times * 400, times * gold), (Claim(FreeReward.Coins), Claim(FreeReward.Gold)));

        now = end.AddSeconds(-1);
        Assert.False(FreeReward.Coins.CanClaim);
        now = now.AddSeconds(1);
        Assert.True(FreeReward.Coins.CanClaim);

        int Claim(FreeReward reward) => Enumerable.Range(0, 8).Sum(_ =>
        {
            var paid = reward.Claim();
            now = now.AddMinutes(10);
            return paid;
        });
    }

    [Fact]
    public void The_daily_gold_is_offered_once_a_day()
    {
        Assert.Equal(0, DailyGold.Offer);

        now = now.AddDays(1);
        var offer = DailyGold.Offer;
        Assert.InRange(offer, 5, 10);
        // Asking again must not draw another number.
        Assert.Equal(offer, DailyGold.Offer);

        DailyGold.Restart();
        Assert.Equal(0, DailyGold.Offer);
    }
}
