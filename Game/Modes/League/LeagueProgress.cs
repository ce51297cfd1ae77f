namespace Game;

/// <summary>What a match of the player has led to: the next one, the end of his league, or its trophy.</summary>
/// <param name="Earns">His side has done well enough for the match's coins.</param>
/// <param name="KnockOut">What is said to him where he is out.</param>
public sealed record LeagueNews(bool Earns = false, string KnockOut = "", bool IsChampion = false)
{
    /// <summary>What the player has made of the league that has ended with this match; null while it goes on.</summary>
    public SeasonReview? Season { get; init; }
}

/// <summary>A league that is over, as the player will remember it.</summary>
/// <param name="Stage">How far he came: 0 the league, 1 the semi-finals, 2 the final.</param>
/// <param name="Place">His club's place in the table, from 1.</param>
public sealed record SeasonReview(int Stage, int Place, PointsRow Row);

/// <summary>Moves the league on after a match of the player.</summary>
public static class LeagueProgress
{
    private const int ClubsInPlayOffs = 4;

    private static string DisplayName => CONTROLLER.tournamentType switch
    {
        "Tarvo" => "Tarvo League",
        "WTarvo" => "Women's Tarvo League",
        "U11Tarvo" => "Ultimate XI Tarvo League",
        "U11WTarvo" => "Ultimate XI Women's Tarvo League",
        _ => "",
    };

    private static string TournamentPage => CONTROLLER.gameMode == CONTROLLER.GameMode.Tournament ? "tournamentpanel" : "u11panel";

    /// <param name="result">Such as " WON BY 3 RUNS"; empty for a tie.</param>
    /// <param name="winner">The club that has won, or -1.</param>
    public static LeagueNews UpdateTournamentData(string result, int winner)
    {
        (CONTROLLER.coinsWon, CONTROLLER.goldWon, CONTROLLER.CurrentPage) = (0, 0, TournamentPage);
        LoadPlayerPrefs.DeleteEntryPrefs();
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
        CONTROLLER.currentMatchIndex++;
        CONTROLLER.teamWonIndexStr += $"{winner}$";
        CONTROLLER.storedSeriesResult += $"{result}&";
        LoadPlayerPrefs.SavePlayerDetails(mine, Runs(mine), Overs(mine), other, Runs(other), Overs(other));
        var earns = winner == -1 || winner == mine;
        if (earns)
        {
            (CONTROLLER.coinsWon, CONTROLLER.goldWon) = (CONTROLLER.TournamentGift.RewardCoins(), CONTROLLER.TournamentGift.RewardsGold());
        }
        LoadPlayerPrefs.CheckForLeagueMatchCompletion();
        LoadPlayerPrefs.UpdateTournamentRanks();
        return CONTROLLER.currentMatchIndex < CONTROLLER.myMatches.Split('|').Length ? new(earns) : SetQualifierTeams(earns);
    }

    private static LeagueNews SetQualifierTeams(bool earns)
    {
        var place = Array.IndexOf(CONTROLLER.sortedPointsTable, CONTROLLER.myTeamIndex);
        if (place >= ClubsInPlayOffs)
        {
            return End(earns, $"Don't give up. Keep playing and you'll definitely be a {DisplayName} Champion.");
        }
        PlayOffs.Begin(CONTROLLER.sortedPointsTable);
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
        if (winner != CONTROLLER.myTeamIndex)
        {
            return new();
        }
        var hasRivals = CONTROLLER.gameMode == CONTROLLER.GameMode.Tournament;
        (CONTROLLER.coinsWon, CONTROLLER.goldWon) = (CONTROLLER.TournamentGift.RewardCoins(), hasRivals ? CONTROLLER.TournamentGift.RewardsGold() : 0);
        PlayOffs.Advance(winner, result);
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
            CONTROLLER.goldWon = CONTROLLER.TournamentGift.FinalWonGold()
                + (CONTROLLER.gameMode == CONTROLLER.GameMode.Tournament ? CONTROLLER.TournamentGift.RewardsGold() : 0);
            return End(true, "") with { IsChampion = true };
        }
        CONTROLLER.goldWon = winner == CONTROLLER.opponentTeamIndex ? CONTROLLER.TournamentGift.FinalLostGold() : 0;
        return End(false, $"You managed to reach the Finals. Don't give up. Keep playing and you'll definitely be a {DisplayName} Champion.");
    }

    private static void PlayOtherSemiFinal() =>
        LoadPlayerPrefs.AutoGenetrate(Pairing.Read(CONTROLLER.matchDetails[CONTROLLER.leagueMatchIndex]));

    private static LeagueNews End(bool earns, string knockOut)
    {
        var rows = LeagueTable.Rows;
        var season = new SeasonReview(
            CONTROLLER.tournamentStage, Array.IndexOf(LeagueTable.Order(rows), CONTROLLER.myTeamIndex) + 1, rows.ElementAtOrDefault(CONTROLLER.myTeamIndex) ?? PointsRow.Empty);
        LeagueRecord.Clear();
        CONTROLLER.CurrentPage = "mainmenu";
        return new(earns, knockOut) { Season = season };
    }

    private static int Runs(int club) => CONTROLLER.TeamList[club].currentMatchScores;

    /// <summary>A side that is all out has used all its overs.</summary>
    private static float Overs(int club)
    {
        var team = CONTROLLER.TeamList[club];
        return team.currentMatchWickets >= 10 ? CONTROLLER.Overs[CONTROLLER.oversSelectedIndex] : Math.Max(1, team.currentMatchBalls) / 6f;
    }
}
