namespace Game;

/// <summary>The player's totals of all matches.</summary>
public static class UserProfileList
{
    public static int RunsScored, BallsFaced, Sixes, Fours, RunsGiven, BallsBowled, WicketsTaken, ExtrasBowled;
}
