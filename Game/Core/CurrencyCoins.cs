namespace Game;

/// <summary>What the player's side did for coins in this match.</summary>
public static class CurrencyCoins
{
    public const int CoinsPerRun = 1, CoinsPerFour = 6, CoinsPerSix = 8, CoinsPerDotBall = 2, CoinsPerWicket = 25, CoinsPerMaiden = 50, CoinsPerHattrick = 100;

    public static int RunCoins, FourCoins, SixCoins, DotBallCoins, WicketCoins, MaidenCoins, HattrickCoins;
    public static int HOFCoins, AchievementsCoins, WinningCoins, WinningTournament, RoundEntryCoins, inMatchCoins, beforeMatchCoins;
}

/// <summary>Experience points of this match.</summary>
public static class UserXPs
{
    public static int inMatchXPs, FourAndSixInOver, PartnerShipXPs, MaxRunsInOver, ScoringMoreinBoundaries, DotBallAndWicketInOver;
    public static int LessRunsConcededInOver, RestrictingOpponent, AllOutOpponent, AchievementXPs, NextRoundEntryXPs, WinningTournament;
}

/// <summary>The player's totals of all matches.</summary>
public static class UserProfileList
{
    public static int RunsScored, BallsFaced, Sixes, Fours, RunsGiven, BallsBowled, WicketsTaken, ExtrasBowled;
    public static string latestTournamentAccomplishment = "";
}
