namespace Game;

/// <summary>Who plays: the two clubs with their totals, and their sides with all players.</summary>
public static class Sides
{
    /// <summary>Of a league. Each has a ground of its own.</summary>
    public const int Clubs = 8;

    /// <summary>The place of the player's own eleven in the list, behind the clubs. Saves know it by this number.</summary>
    public const int OwnEleven = Clubs;

    /// <summary>Whose league is played, or is to be; neither before one is chosen.</summary>
    public static bool AreMen => CONTROLLER.genderState == CONTROLLER.GenderState.Men;

    public static bool AreWomen => CONTROLLER.genderState == CONTROLLER.GenderState.Women;

    public static TeamInfo BattingClub => CONTROLLER.TeamList[CONTROLLER.BattingTeamIndex];

    public static TeamInfo UserClub => CONTROLLER.TeamList[CONTROLLER.myTeamIndex];

    public static TeamInfo OpponentClub => CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex];

    /// <summary>The side of a club of the match.</summary>
    public static PlayingTeamInfo Of(int club) => CONTROLLER.PlayingTeamList[club == CONTROLLER.myTeamIndex ? 0 : 1];

    public static PlayingTeamInfo Batting => CONTROLLER.PlayingTeamList[CONTROLLER.BatTeamIndex];

    public static PlayingTeamInfo Bowling => CONTROLLER.PlayingTeamList[CONTROLLER.BowlTeamIndex];

    /// <summary>The club that has the first innings, by its place in the league.</summary>
    public static int FirstClub => CONTROLLER.currentInnings == 0 ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;

    public static bool UserBats => CONTROLLER.BattingTeamIndex == CONTROLLER.myTeamIndex;

    public static bool UserBowls => CONTROLLER.BowlingTeamIndex == CONTROLLER.myTeamIndex;

    public static BatsmenInfo Striker => Batter(CONTROLLER.StrikerIndex);

    public static BatsmenInfo NonStriker => Batter(CONTROLLER.NonStrikerIndex);

    public static BowlerInfo CurrentBowler => Bowler(CONTROLLER.CurrentBowlerIndex);

    public static BatsmenInfo Batter(int player) => Batting.PlayerList[player].BatsmanList;

    public static BowlerInfo Bowler(int player) => Bowling.PlayerList[player].BowlerList;

    public static void ChangeEnds() =>
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex) = (CONTROLLER.NonStrikerIndex, CONTROLLER.StrikerIndex);
}
