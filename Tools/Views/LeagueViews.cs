using Game;

namespace Tools.Views;

/// <summary>A league after some matches, and how it ends.</summary>
internal static class LeagueViews
{
    private static GameController Hub => GameController.instance!;

    public static IEnumerable<View> All =>
    [
        MenuViews.Of("league-next", () => Open(0)),
        MenuViews.Of("league-fixtures", () => Open(4)),
        MenuViews.Of("league-table", () =>
        {
            Open(4);
            Hub.tournamentManager.OnFixturesPointsClick(fixturesTab: false);
        }),
        MenuViews.Of("league-finals", () => Open(14)),
        MenuViews.Of("league-final", () => Open(15)),
        End("season-won", new SeasonReview(2, 2, new PointsRow(14, 10, 4, 0, 20, 0, 0, 0, 0)), "", isChampion: true),
        End("season-lost", new SeasonReview(0, 6, new PointsRow(14, 5, 8, 1, 11, 0, 0, 0, 0)),
            "Don't give up. Keep playing and you'll definitely be a Tarvo League Champion.", isChampion: false),
    ];

    /// <summary>Wins so many matches of the league first.</summary>
    private static void Open(int matches)
    {
        EncryptedPrefs.SetInt("unlockTournament", 3);
        Hub.mainMenuManager.PlayFromMainMenu((int)CONTROLLER.GameMode.Tournament);
        Hub.genderSelectionPanel.Next();
        for (var match = 0; match < matches; match++)
        {
            var (mine, other) = (CONTROLLER.TeamList[CONTROLLER.myTeamIndex], CONTROLLER.TeamList[CONTROLLER.opponentTeamIndex]);
            mine.currentMatchScores = 160 + match;
            mine.currentMatchBalls = 120;
            other.currentMatchScores = 150 - match;
            other.currentMatchBalls = 120;
            EncryptedPrefs.DeleteKey("Rivals_Tarvo");
            LeagueProgress.UpdateTournamentData($" WON BY {10 + 2 * match} RUNS", CONTROLLER.myTeamIndex);
            Hub.tournamentManager.Show();
        }
        if (matches > 0)
        {
            Hub.tournamentManager.skipPreview = true;
            Hub.tournamentManager.Show();
        }
        // The next view begins with the menu again.
        CONTROLLER.CurrentPage = "mainmenu";
    }

    private static View End(string name, SeasonReview season, string knockOut, bool isChampion) => MatchViews.Of(name, match =>
    {
        (CONTROLLER.myTeamIndex, match.SeasonEndScript.News) = (3, new LeagueNews(KnockOut: knockOut, IsChampion: isChampion) { Season = season });
        match.SeasonEndScript.Opens(() => { });
    });
}
