namespace Game;

/// <summary>The best man of a match gets a cup of his own.</summary>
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
        var players = new[] { PlayerOfTheMatch.GetManOfTheMatch(0), PlayerOfTheMatch.GetManOfTheMatch(1) };
        var side = wonBy switch
        {
            "battingTeam" => CONTROLLER.BatTeamIndex,
            "bowlingTeam" => CONTROLLER.BowlTeamIndex,
            _ => PlayerOfTheMatch.GetPoints(1, players[1]) > PlayerOfTheMatch.GetPoints(0, players[0]) ? 1 : 0,
        };
        Run(GiveAward(side, Math.Max(0, players[side])));
    }

    private IEnumerator<Wait> GiveAward(int side, int player)
    {
        var club = side == CONTROLLER.BatTeamIndex ? CONTROLLER.BattingTeamIndex : CONTROLLER.BowlingTeamIndex;
        yield return Run(PrepareCup(Stagings.Award, Who.Guest, side, player, isKeeper: false, club));
        var record = CONTROLLER.PlayingTeamList[side].PlayerList[player];
        var figures = MatchFigures(record.BatsmanList.RunsScored, record.BatsmanList.BallsPlayed, record.BowlerList.Wicket);
        GameModelScript.ChampionsInfoScript.setInfo($"{record.PlayerName} {figures}", club, "Man of the match");
        Play(Stagings.Award, () =>
        {
            GameModelScript.ChampionsInfoScript.HideMe();
            tournamentTrophy?.Remove();
            if (canShowTrophyPresentation())
            {
                showTrophyPresentation();
            }
            else
            {
                showGameOverScreen();
            }
        });
    }
}
