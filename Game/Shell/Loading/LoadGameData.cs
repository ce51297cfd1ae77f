namespace Game;

/// <summary>Leads from the menu into a match, and draws the overs after which its bar chart shows.</summary>
public static class LoadGameData
{
    /// <summary>For each length of a match up to three spans of overs, and one over that is never drawn.</summary>
    private static readonly Dictionary<int, (int Excluded, (int From, int Last)[] Spans)> chartOvers = new()
    {
        [5] = (0, [(4, 4)]),
        [10] = (5, [(3, 5), (8, 9)]),
        [20] = (8, [(4, 11), (15, 19)]),
        [30] = (10, [(5, 13), (19, 24), (27, 29)]),
        [50] = (0, [(5, 15), (26, 39), (41, 49)]),
    };

    private static string GroundScene => MatchMode.Now.Grounds + (Sides.AreMen ? "Ground" : "W_Ground");

    /// <param name="text">What is told meanwhile.</param>
    public static void LoadGroundScene(string? text = null)
    {
        if (!CONTROLLER.GameStartsFromSave)
        {
            foreach (var side in CONTROLLER.PlayingTeamList)
            {
                ClearStaleFlags(side);
            }
        }
        LoadingScreen.ShowSceneLoading("General", text ?? $"Preparing Stadium... Please wait...{(Sides.AreMen ? "." : "")}", GroundScene);
    }

    /// <summary>The match on the ground gives way to another one with the same settings.</summary>
    public static void RestartGroundScene() =>
        LoadingScreen.ShowSceneLoading("General", "Match restarting... Please wait...", GroundScene);

    /// <summary>Draws the overs of a new match and keeps them, so that a resumed one shows its chart at the same ones.</summary>
    public static void SetBarChartDisplayOvers()
    {
        if (chartOvers.TryGetValue(CONTROLLER.ChosenOvers, out var draw))
        {
            for (var place = 0; place < 3; place++)
            {
                CONTROLLER.barChartDisplayOver[place] = place < draw.Spans.Length ? Draw(draw.Spans[place], draw.Excluded) : 0;
            }
        }
        if (GetKeyForBarChartOvers() is { Length: > 0 } key)
        {
            Preferences.Set(key, string.Join('|', CONTROLLER.barChartDisplayOver.Select(PlainNumber.Write)));
        }
    }

    public static void GetBarChartOvers()
    {
        var parts = Preferences.Get(GetKeyForBarChartOvers(), "").Split('|');
        for (var place = 0; parts.Length >= 3 && place < 3; place++)
        {
            CONTROLLER.barChartDisplayOver[place] = PlainNumber.ReadInt(parts[place]) ?? 0;
        }
    }

    /// <summary>Empty for modes that keep none.</summary>
    public static string GetKeyForBarChartOvers() => MatchMode.Now.InLeague(MatchMode.Now.ChartKey);

    private static int Draw((int From, int Last) span, int excluded)
    {
        int over;
        do
        {
            over = Dice.ForShow.UpTo(span.From, span.Last);
        }
        while (over == excluded);
        return over;
    }

    /// <summary>Only one man keeps wicket, and one leads.</summary>
    private static void ClearStaleFlags(PlayingTeamInfo side)
    {
        for (var place = 0; place < side.PlayerList.Length; place++)
        {
            side.PlayerList[place].isKeeper &= place == side.KeeperIndex;
            side.PlayerList[place].isCaptain &= place == side.CaptainIndex;
        }
    }
}
