namespace Game;

/// <summary>A match without choices before it, for tests and tools. Quick play begins in <see cref="QuickPlayManager"/>.</summary>
public static class QuickMatch
{
    private const int Keeper = 5;

    /// <summary>Enters a match; the ground begins it.</summary>
    /// <param name="overs">The place of its length among 2, 5, 10 and 20 overs.</param>
    public static void Enter(int overs = 0, CONTROLLER.GenderState league = CONTROLLER.GenderState.Men)
    {
        FillSides(overs);
        (CONTROLLER.gameMode, CONTROLLER.genderState) = (CONTROLLER.GameMode.QuickPlay, league);
        JSONReader.LoadAllBios();
        JSONReader.GetTarvoTeams();
        JSONReader.GetShippedSide(slot: 0, CONTROLLER.myTeamIndex);
        JSONReader.GetOppTeamList();
        CONTROLLER.EndSuperOver();
        CONTROLLER.GameStartsFromSave = CONTROLLER.skipToss = CONTROLLER.canAutoSave = false;
    }

    /// <summary>
    /// Fills both sides with numbered men for a ground on which no match is played, only balls. Five bat, the sixth keeps
    /// wicket, the others bowl.
    /// </summary>
    public static void FillSides(int overs = 0)
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.None;
        (CONTROLLER.Overs, CONTROLLER.oversSelectedIndex, CONTROLLER.totalWickets) = ([2, 5, 10, 20, 0, 0], overs, 10);
        CONTROLLER.totalOvers = CONTROLLER.Overs[overs];
        CONTROLLER.TeamList = [.. CONTROLLER.LeagueCodes.Select(
            code => new TeamInfo { teamName = code, abbrevation = code, actualOvers = CONTROLLER.totalOvers })];
        CONTROLLER.difficultyMode = "medium";
        (CONTROLLER.classicControllerTutorialStatus, CONTROLLER.bowlingTutorialStatus, CONTROLLER.TutorialToggle) = (1, 1, 0);
        (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex, CONTROLLER.selectedGround) = (0, 1, "0");
        CONTROLLER.PlayingTeamList = [Side("Home"), Side("Guest")];
        CONTROLLER.TotalSquadList = [.. CONTROLLER.PlayingTeamList];
        (CONTROLLER.StrikerIndex, CONTROLLER.NonStrikerIndex, CONTROLLER.CurrentBowlerIndex) = (0, 1, Keeper + 1);
    }

    private static PlayingTeamInfo Side(string name) => new()
    {
        PlayerList = [.. Enumerable.Range(0, 11).Select(place => new PlayerInfo
        {
            PlayerName = $"{name} {place + 1}",
            ScoreboardName = $"{name} {place + 1}",
            isKeeper = place == Keeper,
            isBowler = place > Keeper,
            BatsmanList = new BatsmenInfo { batsmanOrder = place, battingSkill = 50, batsmanTimingSkill = 50 },
            BowlerList = new BowlerInfo
            {
                Style = place > Keeper ? "RIGHT ARM FAST" : "",
                bowlType = place > Keeper ? place % 4 : null,
                bowlingSkill = 50,
                specialBowlingSkill = 50,
            },
        })],
    };
}
