/*
 * Books a finished match of the player and tells, as a LeagueNews, what it has led to.
 * UpdateTournamentData clears the rewards of the match before, and CONTROLLER.tournamentStage then
 * picks the ending: a league match, a semi-final or the final. The endings change the shared
 * fields of CONTROLLER and LeagueRecord in place, so a second call for one league match would
 * count it twice. A league that is over goes through End, which takes its summary before the
 * records are wiped.
 */
namespace Game;

/// <summary>Moves the league on after a match of the player.</summary>
public static class LeagueProgress
{
    /// <summary>
    /// Compared with places from 0, so 3 is still in and 4 is out. Standings has its own copy for
    /// the line it draws, and the two must agree.
    /// </summary>
    private const int ClubsInPlayOffs = 4;

    private static string DisplayName => CONTROLLER.tournamentType switch
    {
        "Tarvo" => "Tarvo League",
        "WTarvo" => "Women's Tarvo League",
        "U11Tarvo" => "Zezodadu 11 Tarvo League",
        "U11WTarvo" => "Zezodadu 11 Women's Tarvo League",
        _ => "",
    };

    private static string TournamentPage => MatchMode.Now.HasOwnEleven ? "u11panel" : "tournamentpanel";

    /// <summary>For a win in the play-offs; the player's own eleven earns such gold in the league's matches alone.</summary>
    private static int RivalsGold => MatchMode.Now.HasOwnEleven ? 0 : CONTROLLER.TournamentGift.RewardsGold();

    /// <param name="result">Such as " WON BY 3 RUNS"; empty for a tie.</param>
    /// <param name="winner">The club that has won, or -1.</param>
    public static LeagueNews UpdateTournamentData(string result, int winner)
    {
        (CONTROLLER.coinsWon, CONTROLLER.goldWon, CONTROLLER.CurrentPage) = (0, 0, TournamentPage);
        // TotalCoins takes this payment off the next ground's rent, so a mark left here would make
        // the next match cheaper.
        LoadPlayerPrefs.DeleteEntryPrefs();
        // Must come before any result is entered: LeagueTable.Climbed compares this order with the
        // new one.
        LeagueTable.Remember();
        return CONTROLLER.tournamentStage switch
        {
            0 => EndLeagueMatch(result, winner),
            1 => EndSemiFinal(result, winner),
            _ => EndFinal(winner),
        };
    }

    private static LeagueNews EndLeagueMatch(string result, int winner)
    {
        var (mine, other) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        // The index and both texts change first, because SavePlayerDetails ends in SaveMyData,
        // which stores them. A win of club 3 and then a tie leave "3$-1$".
        LeagueRecord.currentMatchIndex++;
        LeagueRecord.teamWonIndexStr += $"{winner}$";
        LeagueRecord.storedSeriesResult += $"{result}&";
        LoadPlayerPrefs.SavePlayerDetails(mine, Runs(mine), Overs(mine), other, Runs(other), Overs(other));
        var earns = winner == -1 || winner == mine;
        if (earns)
        {
            (CONTROLLER.coinsWon, CONTROLLER.goldWon) = (CONTROLLER.TournamentGift.RewardCoins(), CONTROLLER.TournamentGift.RewardsGold());
        }
        // Works only after the player's own result has moved leagueMatchIndex on; before that the
        // loop would stop at his fixture. After his last match it plays out all that remain, so
        // the table is final.
        LoadPlayerPrefs.CheckForLeagueMatchCompletion();
        LoadPlayerPrefs.UpdateTournamentRanks();
        return LeagueRecord.currentMatchIndex < LeagueRecord.myMatches.Split('|').Length ? new(earns) : SetQualifierTeams(earns);
    }

    private static LeagueNews SetQualifierTeams(bool earns)
    {
        var place = Array.IndexOf(LeagueRecord.sortedPointsTable, CONTROLLER.myTeamIndex);
        if (place >= ClubsInPlayOffs)
        {
            return End(earns, $"Don't give up. Keep playing and you'll definitely be a {DisplayName} Champion.");
        }
        PlayOffs.Begin(LeagueRecord.sortedPointsTable);
        // True for places 1 and 3, second and fourth in the table: there the other semi-final is
        // played on paper before the player's own.
        if (place % 2 == 1)
        {
            PlayOtherSemiFinal();
        }
        return new(earns);
    }

    private static LeagueNews EndSemiFinal(string result, int winner)
    {
        if (winner == CONTROLLER.opponentTeamIndex)
        {
            CONTROLLER.goldWon = CONTROLLER.TournamentGift.SemiLostGold();
            return End(false, $"You managed to reach the Semi-finals. Don't give up. Keep playing and you'll definitely be a {DisplayName} Champion.");
        }
        // A tie, -1, decides nothing: stage and fixture stay as they are, and no reward is set.
        if (winner != CONTROLLER.myTeamIndex)
        {
            return new();
        }
        (CONTROLLER.coinsWon, CONTROLLER.goldWon) = (CONTROLLER.TournamentGift.RewardCoins(), RivalsGold);
        PlayOffs.Advance(winner, result);
        // Still stage 1 after the player's win means that the other semi-final is open, and the
        // final needs its winner.
        if (CONTROLLER.tournamentStage == 1)
        {
            PlayOtherSemiFinal();
        }
        return new(Earns: true);
    }

    private static LeagueNews EndFinal(int winner)
    {
        if (winner == CONTROLLER.myTeamIndex)
        {
            CONTROLLER.coinsWon = CONTROLLER.TournamentGift.RewardCoins();
            CONTROLLER.goldWon = CONTROLLER.TournamentGift.FinalWonGold() + RivalsGold;
            return End(true, "", isChampion: true);
        }
        // Unlike a tied semi-final, a tied final ends the league too, but without gold.
        CONTROLLER.goldWon = winner == CONTROLLER.opponentTeamIndex ? CONTROLLER.TournamentGift.FinalLostGold() : 0;
        return End(false, $"You managed to reach the Finals. Don't give up. Keep playing and you'll definitely be a {DisplayName} Champion.");
    }

    private static void PlayOtherSemiFinal() =>
        LoadPlayerPrefs.AutoGenetrate(Pairing.Read(LeagueRecord.matchDetails[LeagueRecord.leagueMatchIndex]));

    private static LeagueNews End(bool earns, string knockOut, bool isChampion = false)
    {
        var rows = LeagueTable.Rows;
        // Taken before Clear, which sets the stage back to 0. A stored table is not checked in the
        // play-offs, so a row may be missing and then counts as empty.
        var season = new SeasonReview(
            CONTROLLER.tournamentStage, Array.IndexOf(LeagueTable.Order(rows), CONTROLLER.myTeamIndex) + 1,
            rows.ElementAtOrDefault(CONTROLLER.myTeamIndex) ?? PointsRow.Empty);
        LeagueRecord.Clear();
        CONTROLLER.CurrentPage = "mainmenu";
        var news = new LeagueNews(earns, knockOut, isChampion) { Season = season };
        // Written after Clear, which deletes the stored season along with the league.
        LeagueStore.Season = news.Write();
        return news;
    }

    private static int Runs(int club) => CONTROLLER.TeamList[club].currentMatchScores;

    /// <summary>A side that is all out has used all its overs.</summary>
    private static float Overs(int club)
    {
        var team = CONTROLLER.TeamList[club];
        // Balls become a true fraction: 45 balls are 7.5 overs, not 7.3. At least one ball is
        // counted, so the overs are never 0.
        return team.currentMatchWickets >= 10 ? CONTROLLER.ChosenOvers : Math.Max(1, team.currentMatchBalls) / 6f;
    }
}
