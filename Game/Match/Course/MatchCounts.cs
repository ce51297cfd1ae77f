/*
 * Builds event names from the state of the match and hands them to AnalyticsController when a
 * match begins or ends. The public methods choose by mode or by kind of match, the small
 * properties and methods below them spell the parts of a name, and both Count overloads do the
 * sending. Nothing is stored here: the names are read from CONTROLLER, Sides and MatchMode at the
 * moment of the call, so call these methods while those still describe the match being counted.
 */
namespace Game;

/// <summary>What the statistics are told of a match against the computer.</summary>
public static class MatchCounts
{
    private static string League => Sides.AreMen ? "Tarvo" : "WTarvo";

    /// <summary>
    /// Only the exact text "sunny" gives Day; any other weather, null included, counts as Night.
    /// </summary>
    private static string Light => CONTROLLER.weatherCondition == "sunny" ? "Day" : "Night";

    private static string OwnSquad => MatchMode.Now.HasOwnEleven ? "U11_" : "";

    public static void AnalyticsSyncStart()
    {
        var overs = CONTROLLER.ChosenOvers;
        var begins = CONTROLLER.GameStartsFromSave ? "Resume" : "Start";
        // The first mode that holds decides, and a match with none of the three sends nothing.
        if (MatchMode.Now.HasStakes)
        {
            Count("QuickPlay", $"{Label()}_{begins}");
            Count($"QP_{League}_{overs}_{begins}");
        }
        else if (MatchMode.Now.HasLeague)
        {
            // A resumed match at stage 0 is not counted as a first one again. A fresh one without
            // an own squad sends "Tourn_Start_First".
            var isFirst = CONTROLLER.tournamentStage == 0 && !CONTROLLER.GameStartsFromSave;
            Count("Tournament", $"{OwnSquad}{Label()}_{begins}");
            Count($"{Competition()}{begins}{(isFirst ? "_First" : "")}");
        }
        else if (MatchMode.Now.HasBuckets)
        {
            Count("CrispBucketChallenge");
            Count("OtherModes", "Crisp_Start");
            Count("Crisp_Start");
        }
    }

    /// <summary>The match has a result.</summary>
    /// <param name="wonBy">See <see cref="MatchResult"/>.</param>
    public static void AnalyticsSycnhEnd(int wonBy)
    {
        var result = Ending(wonBy);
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
    public static void AnalyticsSycnhEndTournamentEnd(string winStatus)
    {
        if (MatchMode.Now.HasLeague)
        {
            Count("Tournament", $"{OwnSquad}{League}_{winStatus}");
            Count($"{Competition()}Comp_Final");
        }
    }

    /// <summary>A match between two machines begins.</summary>
    public static void CountDuelStart(bool isHost)
    {
        // The role shows only in this event; the two below are the same for host and guest.
        Count(isHost ? "LM_Create" : "LM_Join");
        Count("OtherModes", $"{Duel()}_Start");
        Count($"LM_{League}_{CONTROLLER.ChosenOvers}_Start");
    }

    /// <summary>A match between two machines is over.</summary>
    /// <param name="wonBy">See <see cref="MatchResult"/>.</param>
    /// <param name="isEarly">It was not played to its end.</param>
    public static void CountDuel(int wonBy, bool isEarly)
    {
        Count("OtherModes", $"{Duel()}{(isEarly ? "_Disconnect" : "")}{Ending(wonBy)}");
        Count($"LM_{League}_{CONTROLLER.ChosenOvers}_Comp");
    }

    /// <summary>Whether the player owns the ground, and its name.</summary>
    private static string stadiumDetails()
    {
        // An unreadable number becomes -1, which ElementAtOrDefault answers with false, as it does
        // any index outside the list, instead of throwing.
        var ground = PlainNumber.ReadInt(CONTROLLER.selectedGround) ?? -1;
        // Home is tested first, so the player's own ground never counts as Owned.
        var whose = ground == CONTROLLER.myTeamIndex ? "Home" : CONTROLLER.stadiumsOwned.ElementAtOrDefault(ground) ? "Owned" : "Rented";
        return $"{whose}_{StadiumPlans.NameOf(ground).Replace(" ", "", StringComparison.Ordinal)}";
    }

    private static string Label() =>
        $"{League}_{CONTROLLER.difficultyMode}_{CONTROLLER.ChosenOvers}_{Light}_{stadiumDetails()}";

    private static string Duel() => $"LM_{League}_{CONTROLLER.difficultyMode}_{CONTROLLER.ChosenOvers}_{Light}";

    /// <summary>
    /// Anything but 0 and 1 reads as Tie, even the -1 with which MatchPlay.Result starts.
    /// </summary>
    private static string Ending(int wonBy) => wonBy switch { 0 => "Won", 1 => "Lost", _ => "Tie" };

    private static string Competition() => OwnSquad.Length > 0 ? OwnSquad : "Tourn_";

    private static void Count(string name) => AnalyticsController.Instance.logEvent(name);

    private static void Count(string category, string label)
    {
        AnalyticsController.Instance.LogEvent(category, label);
        // The label is sent a second time, as a parameter named after its category, such as
        // "QuickPlay_Actions".
        AnalyticsController.Instance.logEvent(category, [category + "_Actions", label]);
        if (category != "OtherModes")
        {
            AnalyticsController.Instance.LogFBEvents(category, label);
        }
    }
}
