namespace Game;

/// <summary>What the player's side did for coins in this match.</summary>
public static class CurrencyCoins
{
    public static int RunCoins, FourCoins, SixCoins, DotBallCoins, WicketCoins, MaidenCoins, HattrickCoins;
    public static int HOFCoins, AchievementsCoins, inMatchCoins;
}
