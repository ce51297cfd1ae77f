namespace Game;

/// <summary>Experience points of this match: their sum, and what they were given for.</summary>
public static class UserXPs
{
    public static int inMatchXPs;
    public static int PartnerShipXPs, FourAndSixInOver, MaxRunsInOver, DotBallAndWicketInOver, LessRunsConcededInOver, AchievementXPs;
}
