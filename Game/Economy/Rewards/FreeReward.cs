namespace Game;

/// <summary>Coins or gold for nothing, a few times within a span of hours that begins with the first.</summary>
/// <param name="countKey">Where it is noted how often the player has taken it.</param>
public sealed class FreeReward(string countKey, Func<RewardTimer> window, Func<int> most, Func<int> amount, Action<int> pay)
{
    private static readonly RewardTimer
        coinsAtHome = new("Tarvo_FreeCoinsVideo", 21_600), coinsAbroad = new("Tarvo_FreeCoinsVideo", 86_400), goldADay = new("Tarvo_FreeGoldVideo", 86_400);

    public static readonly FreeReward
        Coins = new(
            "maxRewardCoinsVideo", () => NeedsFilm ? coinsAbroad : coinsAtHome, () => NeedsFilm ? CONTROLLER.FreeCoinMaxRvCount : 1,
            () => 400, coins => Wallet.Revise_Coins(Wallet.Earn, coins)),
        Gold = new(
            "maxRewardedGoldVideo", () => goldADay, () => NeedsFilm ? CONTROLLER.FreeGoldMaxRvCount : 1,
            () => NeedsFilm ? 1 : 2, gold => Wallet.Revise_Gold(Wallet.Earn, gold));

    /// <summary>In the international build a film has to be watched for it; it can be had more often there.</summary>
    public static bool NeedsFilm => CONTROLLER.BuildType == CONTROLLER.BUILDTYPES.INTERNATIONAL;

    public int Amount => amount();

    /// <summary>Until it can be had again.</summary>
    public RewardTimer Window => window();

    public bool CanClaim => Taken < most();

    private int Taken => Window.Runs ? Preferences.Get(countKey, 0) : 0;

    /// <returns>What was paid; nothing where the player has had it often enough.</returns>
    public int Claim()
    {
        if (!CanClaim)
        {
            return 0;
        }
        var taken = Taken;
        Preferences.Together(() =>
        {
            if (taken == 0)
            {
                Window.Start();
            }
            Preferences.Set(countKey, taken + 1);
            pay(Amount);
        });
        return Amount;
    }
}
