namespace Game;

/// <summary>Three clubs against whom a match can bring gold, once a day.</summary>
public static class Rivals
{
    private const int Day = 86_400;

    /// <summary>Until a match against a rival counts again.</summary>
    public static RewardTimer Wait => new(LeagueStore.Find(LeagueKey.RivalsTimer) ?? "", Day, isSealed: true);

    /// <summary>
    /// The next opponent is one of them, and the day's offer is still open, also for a match that was closed before its first
    /// ball. Nobody is a rival in the first match.
    /// </summary>
    public static bool IsRivalsPossible => LeagueRecord.currentMatchIndex > 0
        && LeagueStore.Text(LeagueKey.Rivals).Split('-').Contains(PlainNumber.Write(CONTROLLER.opponentTeamIndex)) && (!Wait.Runs || WasRivalsMatch);

    /// <summary>The match that was begun last is one against a rival, and has not ended.</summary>
    public static bool WasRivalsMatch => LeagueStore.Has(LeagueKey.MatchPaid) && LeagueStore.Number(LeagueKey.IsRivalsMatch) == 1;

    /// <summary>The match starts, and with it the day in which no other one counts.</summary>
    public static void Begin()
    {
        if (CONTROLLER.isRival && !Wait.Runs)
        {
            Wait.Start();
        }
        if (!MatchMode.Now.HasOwnEleven)
        {
            LeagueStore.Set(LeagueKey.IsRivalsMatch, CONTROLLER.isRival ? 1 : 0);
        }
    }
}
