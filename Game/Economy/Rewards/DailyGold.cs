namespace Game;

/// <summary>Some gold that waits in the menu a day after the last.</summary>
public static class DailyGold
{
    private const int Least = 5, Most = 10;

    private static readonly RewardTimer wait = new("Tarvo_SubscriptionGold", 86_400);
    private static int offered;

    /// <summary>What can be taken now; 0 for nothing. The first day begins with the first look.</summary>
    public static int Offer
    {
        get
        {
            if (!wait.IsSet)
            {
                wait.Start();
            }
            offered = wait.Runs ? 0 : offered > 0 ? offered : Dice.UpTo(Least, Most);
            return offered;
        }
    }

    /// <summary>The gold was taken.</summary>
    public static void Restart()
    {
        offered = 0;
        wait.Start();
    }
}
