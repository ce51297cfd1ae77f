namespace Game;

/// <summary>The player's totals of all matches.</summary>
public static class UserProfileList
{
    public static int MatchesPlayed, TimeInGame, MatchesWon, MatchesLost;
    public static int RunsScored, BallsFaced, Sixes, Fours, RunsGiven, BallsBowled, WicketsTaken, ExtrasBowled;
    public static string latestTournamentAccomplishment = "";
}
