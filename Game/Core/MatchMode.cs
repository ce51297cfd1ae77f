namespace Game;

/// <summary>
/// What a mode has. A match asks the row of its mode, never which mode it is; how it plays otherwise, its own class says. The menu
/// does ask, for each mode begins with a page of its own.
/// </summary>
public sealed partial record MatchMode
{
    public static MatchMode Now => Of(CONTROLLER.gameMode);

    public static MatchMode Of(CONTROLLER.GameMode mode) => rows[mode];

    // What only some modes have.

    /// <summary>One match by itself, not one of a series.</summary>
    public bool IsSingle { get; init; }

    /// <summary>Fixtures, a table and finals.</summary>
    public bool HasLeague { get; init; }

    /// <summary>The player brings eleven men of his own choice from all clubs.</summary>
    public bool HasOwnEleven { get; init; }

    /// <summary>A win brings coins, and from the result another match can be bought.</summary>
    public bool HasStakes { get; init; }

    /// <summary>One more over decides a tie; see <see cref="SettlesTies"/>.</summary>
    public bool HasSuperOver { get; init; }

    /// <summary>A ladder of single overs, each with a goal.</summary>
    public bool HasLevels { get; init; }

    /// <summary>An online room plans the bowling, calls for each ball and ends the contest.</summary>
    public bool HasRoom { get; init; }

    /// <summary>Sixes over an empty field at buckets, until three lives are lost.</summary>
    public bool HasBuckets { get; init; }

    /// <summary>As <see cref="CONTROLLER.PlayModeSelected"/> tells it.</summary>
    public int PlayMode { get; init; }

    // What only some modes lack.

    /// <summary>False on a ground that no mode has opened, as in a tool's view: balls are bowled there without a match.</summary>
    public bool IsPlayed { get; init; } = true;

    public bool HasTimingMeter { get; init; } = true;

    /// <summary>The ball wears the effects that the player has bought.</summary>
    public bool HasEffects { get; init; } = true;

    public bool HasAchievements { get; init; } = true;

    /// <summary>A saved match keeps the boundaries and wickets in a row.</summary>
    public bool HasStreaks { get; init; } = true;

    /// <summary>Changes to the player's squad last beyond the match.</summary>
    public bool KeepsSquad { get; init; } = true;

    /// <summary>What the names of its grounds begin with, among the scenes.</summary>
    public string Grounds { get; init; } = "";

    /// <summary>Whose boards hang on the ground, where they are not the league's.</summary>
    public string? Boards { get; init; }

    // Where the mode keeps things: {0} is the league's name. Empty where it keeps none.

    /// <summary>The unfinished match.</summary>
    public string MatchKey { get; init; } = "";

    /// <summary>The field that the player has set by hand.</summary>
    public string FieldKey { get; init; } = "";

    /// <summary>The overs after which a bar chart shows.</summary>
    public string ChartKey { get; init; } = "";

    /// <summary>The league that was chosen last. Modes without a key of their own share this one.</summary>
    public string LastLeagueKey { get; init; } = "Prev_Gender";

    /// <summary>One more over decides a tie, but not in the league's own matches: both sides share the points there.</summary>
    public bool SettlesTies => HasSuperOver && !(HasLeague && CONTROLLER.tournamentStage == 0);

    /// <summary>As the player reads it.</summary>
    public string Title => !HasLeague ? IsSingle ? "QUICK PLAY" : "" : Sides.AreMen ? "TARVO TOURNAMENT" : "WTARVO TOURNAMENT";

    /// <summary>The league of men or women, by the name under which it is kept.</summary>
    public string LeagueOf(bool isMen) => (HasOwnEleven ? "U11" : "") + (isMen ? "Tarvo" : "WTarvo");

    private string League => HasLeague ? CONTROLLER.tournamentType : Sides.AreMen ? "Tarvo" : "WTarvo";

    /// <summary>A key of this mode for the league that is played; empty where there is no such league.</summary>
    public string InLeague(string key) =>
        League is "Tarvo" or "WTarvo" or "U11Tarvo" or "U11WTarvo" ? key.Replace("{0}", League, StringComparison.Ordinal) : "";
}
