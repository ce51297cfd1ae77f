namespace Game;

/// <summary>What the mode being played does differently from a plain match.</summary>
public static class MatchMode
{
    /// <summary>The contest of two players in an online room: no replays, pauses, milestones or screens between overs.</summary>
    public static bool IsRoomContest => CONTROLLER.PlayModeSelected == 3;

    /// <summary>The ladder of single overs, each with a goal.</summary>
    public static bool IsLadder => CONTROLLER.gameMode == CONTROLLER.GameMode.SuperOver;

    /// <summary>Sixes against the clock of three lives.</summary>
    public static bool IsBucketChallenge => CONTROLLER.gameMode == CONTROLLER.GameMode.CrispBucketChallenge;

    public static bool IsSingleMatch => CONTROLLER.PlayModeSelected == 0;

    /// <summary>Level scores end a match of the league; everywhere else a super over decides.</summary>
    public static bool EndsLevel => CONTROLLER.tournamentStage == 0
        && CONTROLLER.gameMode is CONTROLLER.GameMode.Tournament or CONTROLLER.GameMode.Zezodadu11;
}
