namespace Game;

/// <summary>The best of a match gets a cup of his own, and the best of a series where it ends with this match.</summary>
public abstract partial class ScenePlay
{
    private const int FineScore = 11;

    /// <summary>What he did, as his card tells it.</summary>
    public static string MatchFigures(int runs, int balls, int wickets) => (runs >= FineScore, wickets > 0) switch
    {
        (true, false) => $"- HAS SCORED {runs} RUNS IN {balls} BALLS.",
        (true, true) => $"- HAS SCORED {runs} RUNS & TOOK {wickets} WICKETS.",
        (false, true) => $"- HAS TOOK {wickets} WICKETS.",
        _ => "",
    };

    /// <summary>Of the side that has won; when nobody has, of whichever was better. After it the match ends as ever.</summary>
    public void ShowManOfTheMatch()
    {
        SeriesAward.CalculateManOfTheSeries();
        var (side, place) = PlayerOfTheMatch.Choose(wonBy switch { "battingTeam" => CONTROLLER.BatTeamIndex, "bowlingTeam" => CONTROLLER.BowlTeamIndex, _ => -1 });
        var player = CONTROLLER.PlayingTeamList[side].PlayerList[Math.Max(0, place)];
        var figures = MatchFigures(player.BatsmanList.RunsScored, player.BatsmanList.BallsPlayed, player.BowlerList.Wicket);
        Run(GiveAward(side, player, figures, "Man of the match", SeriesAward.CheckManofTheSeries() ? ShowManOfTheSeries : GoOnFromAwards));
    }

    public void ShowManOfTheSeries()
    {
        var (side, place) = SeriesAward.ChoosingFinalManOfTheSeries();
        Run(GiveAward(side, CONTROLLER.TotalSquadList[side].PlayerList[place], "", "Man of the series", GoOnFromAwards));
    }

    private void GoOnFromAwards()
    {
        if (canShowTrophyPresentation())
        {
            showTrophyPresentation();
        }
        else
        {
            showGameOverScreen();
        }
    }

    private IEnumerator<Wait> GiveAward(int side, PlayerInfo player, string figures, string title, Action goOn)
    {
        var club = side == CONTROLLER.BatTeamIndex ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;
        yield return Run(PrepareCup(Stagings.Award, Who.Guest, club, dress => dress.loadPlayerOfTheSeriesApperance(side, player)));
        GameModelScript.ChampionsInfoScript.setInfo($"{player.PlayerName} {figures}", club, title);
        Play(Stagings.Award, () =>
        {
            GameModelScript.ChampionsInfoScript.HideMe();
            tournamentTrophy?.Remove();
            goOn();
        });
    }
}
