/*
 * Holds the table that MatchMode.Of and MatchMode.Now look modes up in. A mode without a row
 * throws there, so each new one needs its entry. What a row leaves out falls back to the
 * property's default: abilities that few modes have are off, those that few lack are on, and keys
 * are empty. InLeague later puts the league's name in place of {0}.
 */
namespace Game;

/// <summary>One row for each mode. A new mode begins with what sets it apart from a plain match.</summary>
public sealed partial record MatchMode
{
    /// <summary>
    /// The tournament and the mode with an own eleven share key patterns yet don't collide, since
    /// LeagueOf puts "U11" before the league: "Tour_Tarvo" against "Tour_U11Tarvo". Data is stored
    /// under these patterns, so a changed one no longer finds it. SuperOver has levels but not
    /// HasSuperOver, so SettlesTies is false for it.
    /// </summary>
    private static readonly Dictionary<CONTROLLER.GameMode, MatchMode> rows = new()
    {
        [CONTROLLER.GameMode.None] = new() { IsPlayed = false, IsSingle = true, KeepsSquad = false },
        [CONTROLLER.GameMode.QuickPlay] = new()
        {
            IsSingle = true,
            HasStakes = true,
            HasSuperOver = true,
            MatchKey = "Exhi_{0}",
            FieldKey = "QPCF_{0}",
            ChartKey = "BC_Exhi_{0}",
            LastLeagueKey = "Prev_QP_Gender",
        },
        [CONTROLLER.GameMode.Tournament] = new()
        {
            PlayMode = 1,
            HasLeague = true,
            HasSuperOver = true,
            MatchKey = "Tour_{0}",
            FieldKey = "{0}CF",
            ChartKey = "BC_Tour_{0}",
            LastLeagueKey = "Prev_Tourn_Gender",
        },
        [CONTROLLER.GameMode.Zezodadu11] = new()
        {
            PlayMode = 1,
            HasLeague = true,
            HasSuperOver = true,
            HasOwnEleven = true,
            MatchKey = "Tour_{0}",
            FieldKey = "{0}CF",
            ChartKey = "BC_Tour_{0}",
            LastLeagueKey = "Prev_U11Gender",
        },
        [CONTROLLER.GameMode.SuperOver] = new()
        {
            IsSingle = true,
            HasLevels = true,
            HasTimingMeter = false,
            HasEffects = false,
            HasAchievements = false,
            HasStreaks = false,
            MatchKey = "SO_{0}",
            FieldKey = "SOCF_{0}",
            LastLeagueKey = "Prev_SO_Gender",
        },
        [CONTROLLER.GameMode.BattingMultiplayer] = new()
        {
            PlayMode = 3,
            HasRoom = true,
            HasTimingMeter = false,
            HasEffects = false,
            HasAchievements = false,
            HasStreaks = false,
            FieldKey = "MPCF",
            LastLeagueKey = "Prev_Multiplayer_Gender",
        },
        [CONTROLLER.GameMode.CrispBucketChallenge] = new()
        {
            HasBuckets = true,
            Boards = "Crisp",
            HasStreaks = false,
            KeepsSquad = false,
            LastLeagueKey = "Prev_CRBC_Gender",
        },
        [CONTROLLER.GameMode.LocalMultiplayer] = new()
        {
            PlayMode = 6,
            Grounds = "MP_",
            HasAchievements = false,
            HasStreaks = false,
            KeepsSquad = false,
            LastLeagueKey = "Prev_LocalMultiplayer_Gender",
        },
    };
}
