namespace Game;

/// <summary>Coins once a day, more each day for a week. Who misses a day begins again.</summary>
public static class DailyBonus
{
    private const string Key = "dailyBonusAwardIndex";

    public static readonly IReadOnlyList<int> Awards = [2000, 2250, 2500, 2750, 3000, 3250, 3500];

    private static readonly RewardTimer streak = new("Last_DailyBouns", 172_800);

    public static RewardTimer Wait { get; } = new("Tarvo_DailyBonus", 86_400);

    /// <summary>The place of the next award.</summary>
    public static int Day => streak.Runs ? Math.Clamp(Preferences.Get(Key, 0), 0, Awards.Count - 1) : 0;

    /// <returns>The coins paid; none while the player has to wait.</returns>
    public static int Claim()
    {
        if (Wait.Runs)
        {
            return 0;
        }
        var day = Day;
        Preferences.Together(() =>
        {
            Preferences.Set(Key, (day + 1) % Awards.Count);
            Wait.Start();
            streak.Start();
            Wallet.Revise_Coins(Wallet.Earn, Awards[day]);
        });
        return Awards[day];
    }
}
