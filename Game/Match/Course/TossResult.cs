namespace Game;

/// <summary>Who has won the toss, and what a computer that won does; saved matches keep the words.</summary>
public static class TossResult
{
    public const string UserWon = "userWon", OpponentBats = "oppoBat", OpponentBowls = "oppoBowl";
}
