namespace Game;

/// <summary>What the player's side did for coins in this match, and what each of it is worth.</summary>
public static class CurrencyCoins
{
    public const int CoinsPerRun = 1, CoinsPerFour = 6, CoinsPerSix = 8, CoinsPerDotBall = 2, CoinsPerWicket = 25, CoinsPerMaiden = 50, CoinsPerHattrick = 100;

    public static int RunCoins, FourCoins, SixCoins, DotBallCoins, WicketCoins, MaidenCoins, HattrickCoins;
    public static int HOFCoins, AchievementsCoins, WinningCoins, RoundEntryCoins, WinAMatch, WinningTournament, inMatchCoins, beforeMatchCoins;
    public static int TwoOverMatchWon = 250, FiveOverMatchWon = 500, TenOverMatchWon = 750;
    public static int TwentyOverMatchWon = 1000, ThirtyOverMatchWon = 1500, FiftyOverMatchWon = 2000;
}
