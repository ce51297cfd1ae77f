namespace Game;

/// <summary>Who has done most in a whole series: the points of its matches, by the places of a squad.</summary>
public static class SeriesAward
{
    private const int Decided = 3;

    /// <summary>Series that keep their points between matches, and whether the running match closes them.</summary>
    private static readonly Dictionary<string, Func<bool>> series = new()
    {
        ["worldcup"] = static () => CONTROLLER.WCTournamentStage == Decided,
        ["twenty20"] = static () => CONTROLLER.T20TournamentStage == Decided,
        ["odiseries"] = static () => CONTROLLER.CurrentODIMatch + 1 >= CONTROLLER.TotalODIMatch,
        ["blitz"] = static () => CONTROLLER.CurrentBlitzMatchId + 1 > CONTROLLER.TeamList.Length - 2,
        ["vornindia"] = IsVornDecided,
        ["vornbangladesh"] = IsVornDecided,
        ["vornaustralia"] = IsVornDecided,
        ["vornpak"] = IsVornDecided,
    };

    private static bool CountsBoth => CONTROLLER.tournamentType is "odiseries" or "TriSeries";

    private static string Key => CONTROLLER.tournamentType + "MOS";

    public static bool CheckManofTheSeries() => series.TryGetValue(CONTROLLER.tournamentType, out var isClosing) && isClosing();

    /// <summary>Adds what both sides did in this match.</summary>
    public static void CalculateManOfTheSeries()
    {
        CONTROLLER.ManOfTheSeriesArray = Added(Key, side: 0);
        CONTROLLER.ManOfTheSeriesOppArray = CountsBoth ? Added("Opp" + Key, side: 1) : [];
    }

    /// <returns>The best man's side and his place in its squad; the first of the player's where nobody has a point.</returns>
    public static (int Side, int Place) ChoosingFinalManOfTheSeries()
    {
        var (own, others) = (CONTROLLER.ManOfTheSeriesArray, CONTROLLER.ManOfTheSeriesOppArray);
        var (best, best2) = (own.DefaultIfEmpty().Max(), others.DefaultIfEmpty().Max());
        return best2 > best ? (1, Array.IndexOf(others, best2)) : (0, Math.Max(0, Array.IndexOf(own, best)));
    }

    private static bool IsVornDecided() => CONTROLLER.VornIndiaTournamentStage == Decided;

    private static int[] Added(string key, int side)
    {
        var squad = CONTROLLER.TotalSquadList[side].PlayerList;
        var before = series.ContainsKey(CONTROLLER.tournamentType) ? Preferences.Get(key, "").Split('|') : [];
        var points = squad.Select((player, place) => (int.TryParse(before.ElementAtOrDefault(place), out var old) ? old : 0) + PlayerOfTheMatch.Points(player))
            .ToArray();
        if (series.ContainsKey(CONTROLLER.tournamentType))
        {
            Preferences.Set(key, string.Concat(points.Select(static each => $"{each}|")));
        }
        return points;
    }
}
