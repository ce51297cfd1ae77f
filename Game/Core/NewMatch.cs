namespace Game;

/// <summary>
/// What is settled before a new match begins. Each kind of match says all of it, so that nothing stays from the last one; a saved match
/// then brings its own. Who plays for the clubs is read apart, by <see cref="JSONReader"/>.
/// </summary>
public sealed record NewMatch
{
    /// <summary>In overs, as pages offer them.</summary>
    internal static readonly int[] Lengths = [2, 5, 10, 20];

    /// <summary>The player's club and his opponents, in <see cref="CONTROLLER.TeamList"/>.</summary>
    public required int Own { get; init; }

    public required int Opponent { get; init; }

    /// <summary>For each side.</summary>
    public required int Overs { get; init; }

    public required int Wickets { get; init; }

    public required string Difficulty { get; init; }

    /// <summary>The home ground of this club.</summary>
    public required string Ground { get; init; }

    public required string Weather { get; init; }

    /// <summary>Without a toss the player's side bats first.</summary>
    public required bool HasToss { get; init; }

    /// <summary>Null where the player has his own.</summary>
    public required int? Camera { get; init; }

    public required int? Controls { get; init; }

    /// <summary>A whole match, as the pages before it show it.</summary>
    public static NewMatch AsChosen => new()
    {
        Own = CONTROLLER.myTeamIndex,
        Opponent = CONTROLLER.opponentTeamIndex,
        Overs = Lengths[CONTROLLER.oversSelectedIndex],
        Wickets = 10,
        Difficulty = CONTROLLER.difficultyMode,
        Ground = CONTROLLER.selectedGround,
        Weather = CONTROLLER.weatherCondition,
        HasToss = true,
        Camera = null,
        Controls = null,
    };

    /// <summary>The ground, which is loaded next, plays this match.</summary>
    public void Settle()
    {
        var mode = MatchMode.Now;
        (CONTROLLER.PlayModeSelected, CONTROLLER.tournamentType) = (mode.PlayMode, mode.HasLeague ? mode.LeagueOf(Sides.AreMen) : "");
        (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex) = (Own, Opponent);
        CONTROLLER.ResetOvers();
        // A length that no page offers takes the first place.
        CONTROLLER.oversSelectedIndex = Math.Max(0, Array.IndexOf(CONTROLLER.Overs, Overs));
        CONTROLLER.Overs[CONTROLLER.oversSelectedIndex] = Overs;
        (CONTROLLER.totalWickets, CONTROLLER.difficultyMode) = (Wickets, Difficulty);
        (CONTROLLER.selectedGround, CONTROLLER.pitchType, CONTROLLER.weatherCondition) = (Ground, "dead", Weather);
        // Until the toss nobody bats, but the clubs of the last match may not even be in this league.
        (CONTROLLER.skipToss, CONTROLLER.meFirstBatting) = (!HasToss, 1);
        (CONTROLLER.BatTeamIndex, CONTROLLER.BowlTeamIndex) = (0, 1);
        (CONTROLLER.BattingTeamIndex, CONTROLLER.BowlingTeamIndex) = (Own, Opponent);
        (CONTROLLER.cameraType, CONTROLLER.controllerType) = (Camera ?? CONTROLLER.tempCameraSettings, Controls ?? CONTROLLER.tempControlSettings);
        CONTROLLER.GameStartsFromSave = CONTROLLER.canAutoSave = CONTROLLER.gameCompleted = false;
        CONTROLLER.EndSuperOver();
    }
}
