/*
 * Turns the state of the match into names for the statistics, beside a few helpers for what is
 * shown. The reports of a start and an end take the first kind that fits in `MatchMode.Now`,
 * stakes before league, and send nothing when none does. Small builders join league, squad, overs
 * and ground into a name, and the two forms of `Count` send it. They read `CONTROLLER` when
 * called, so the match's settings must still stand then.
 */
namespace Game;

/// <summary>Names as they are shown, and what is told to the statistics.</summary>
public abstract partial class MatchPlay
{
    public IRoomContest? RoomContest;

    private static string League => CONTROLLER.genderState == CONTROLLER.GenderState.Men ? "Tarvo" : "WTarvo";

    /// <summary>
    /// Ends in its own underscore, so it can stand before any name; empty, it leaves no gap.
    /// </summary>
    private static string OwnSquad => MatchMode.Now.HasOwnEleven ? "U11_" : "";

    /// <summary>Close pictures need no shadows far away.</summary>
    public static void SetShadowDistance(float metres) => Quality.Current = Quality.Current with { ShadowDistance = metres };

    /// <summary>The umpire's advertising board.</summary>
    public void umpireAdGO(bool status)
    {
        if (Scene.Current.Find("umpireAdBanner") is { } banner)
        {
            banner.On = status;
        }
    }

    /// <summary>Runs for a hundred balls; 0 before the first ball.</summary>
    public int GetStrikeRate(int playerID)
    {
        var batsman = Sides.Batter(playerID);
        // The cast to float keeps the fraction that whole numbers would lose, and the cast to int
        // then cuts: 7 runs off 9 balls give 77, not 78.
        return batsman.BallsPlayed < 1 ? 0 : (int)((float)batsman.RunsScored / batsman.BallsPlayed * 100);
    }

    /// <summary>Names stand in capitals; the strip shows initials and the last name.</summary>
    public void FormatNames()
    {
        // `PlayerName` is both read and overwritten, so a second call works on names already
        // formatted.
        foreach (var player in Sides.Batting.PlayerList.Concat(Sides.Bowling.PlayerList))
        {
            (player.PlayerName, player.ScoreboardName) = DisplayName.Of(player.PlayerName);
        }
    }

    public void AnalyticsSyncStart()
    {
        var overs = CONTROLLER.Overs[CONTROLLER.oversSelectedIndex];
        var begins = CONTROLLER.GameStartsFromSave ? "Resume" : "Start";
        if (MatchMode.Now.HasStakes)
        {
            Count("QuickPlay", $"{Label()}_{begins}");
            Count($"QP_{League}_{overs}_{begins}");
        }
        else if (MatchMode.Now.HasLeague)
        {
            // Only a fresh match at stage 0 is the first: it ends in "Start_First", a resumed one
            // in "Resume".
            var isFirst = CONTROLLER.tournamentStage == 0 && !CONTROLLER.GameStartsFromSave;
            Count("Tournament", $"{OwnSquad}{Label()}_{begins}");
            Count($"{Competition()}{begins}{(isFirst ? "_First" : "")}");
        }
        else if (MatchMode.Now.HasBuckets)
        {
            Count("OtherModes", "Crisp_Start");
            Count("Crisp_Start");
        }
    }

    /// <summary>The match has a result.</summary>
    public void AnalyticsSycnhEnd()
    {
        // `gameWonBy` must be set before this is called, since any value but 0 and 1 counts as a
        // tie.
        var result = GameOverScreenScript.gameWonBy switch { 0 => "Won", 1 => "Lost", _ => "Tie" };
        if (MatchMode.Now.HasStakes)
        {
            Count("QuickPlay", $"{Label()}_{result}");
            Count($"QP_{League}_{CONTROLLER.difficultyMode}_Comp");
        }
        else if (MatchMode.Now.HasLeague)
        {
            Count("Tournament", $"{OwnSquad}{Label()}_{result}");
            Count($"{Competition()}Comp");
        }
    }

    /// <param name="winStatus">"Won" or "Lost": how the final ended.</param>
    public void AnalyticsSycnhEndTournamentEnd(string winStatus)
    {
        if (MatchMode.Now.HasLeague)
        {
            Count("Tournament", $"{OwnSquad}{League}_{winStatus}");
            Count($"{Competition()}Comp_Final");
        }
    }

    /// <summary>Whether the player owns the ground, and its name.</summary>
    public string stadiumDetails()
    {
        // An unreadable ground becomes -1, which `ElementAtOrDefault` answers with false instead
        // of throwing. The club's own ground is tested first, so it is "Home" even when marked as
        // owned.
        var ground = PlainNumber.ReadInt(CONTROLLER.selectedGround) ?? -1;
        var whose = ground == CONTROLLER.myTeamIndex ? "Home" : CONTROLLER.stadiumsOwned.ElementAtOrDefault(ground) ? "Owned" : "Rented";
        return $"{whose}_{GroundNames.Of(ground).Replace(" ", "", StringComparison.Ordinal)}";
    }

    /// <summary>
    /// Any weather but "sunny" counts as night.
    /// </summary>
    private string Label() =>
        $"{League}_{CONTROLLER.difficultyMode}_{CONTROLLER.Overs[CONTROLLER.oversSelectedIndex]}_"
        + $"{(CONTROLLER.weatherCondition == "sunny" ? "Day" : "Night")}_{stadiumDetails()}";

    private static string Competition() => OwnSquad.Length > 0 ? OwnSquad : "Tourn_";

    private static void Count(string name) => AnalyticsController.Instance.logEvent(name);

    /// <summary>
    /// Sends the label twice, by category and as an event with "_Actions" added to the category's
    /// name; "OtherModes" is kept from the third call.
    /// </summary>
    private static void Count(string category, string label)
    {
        AnalyticsController.Instance.LogEvent(category, label);
        AnalyticsController.Instance.logEvent(category, [category + "_Actions", label]);
        if (category != "OtherModes")
        {
            AnalyticsController.Instance.LogFBEvents(category, label);
        }
    }
}
