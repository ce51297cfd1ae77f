namespace Tests;

/// <summary>The end of a match that has only just begun.</summary>
internal static class Chase
{
    /// <summary>The player's side has won by its last ball, and the match is saved; nobody has cheered yet.</summary>
    public static void Win()
    {
        (CONTROLLER.currentInnings, CONTROLLER.meFirstBatting, CONTROLLER.TargetToChase) = (1, 0, 41);
        (CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (0, 1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores) = (61, 40);
        Array.ForEach(CONTROLLER.PlayingTeamList, static side => side.inningsPlayed = "yes");
        AutoSave.SaveNow();
    }
}
