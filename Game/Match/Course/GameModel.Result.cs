namespace Game;

/// <summary>What comes of a result: the match is no longer kept, and what it has brought in is paid, both or neither.</summary>
public partial class GameModel
{
    protected override MatchResult ChooseResult()
    {
        if (!CONTROLLER.isSuperOver)
        {
            return MatchResult.Of();
        }
        string[] scores = [.. CONTROLLER.TeamList.Select(static club => club.Score)];
        var winner = SuperOverDecision.Take();
        DisplayName.FormatNames();
        return MatchResult.Of(winner) with { SuperOver = scores };
    }

    protected override void OnMatchEnded()
    {
        CountMatch();
        if (MatchMode.Now.HasStakes)
        {
            UpdateQuickPlayData();
        }
        else if (MatchMode.Now.HasLeague)
        {
            UpdateTournamentData();
        }
        AutoSave.DeleteFile();
        SetMatchEarnings();
    }

    /// <summary>Tells what was earned and pays it. Whoever asks later finds nothing left to be paid.</summary>
    public void SetMatchEarnings()
    {
        MatchEarningsScript.Tell(CONTROLLER.coinsWon, CONTROLLER.goldWon);
        if (CONTROLLER.coinsWon > 0)
        {
            Wallet.Revise_Coins(Wallet.Earn, CONTROLLER.coinsWon);
        }
        if (CONTROLLER.goldWon > 0)
        {
            Wallet.Revise_Gold(Wallet.Earn, CONTROLLER.goldWon);
        }
        CONTROLLER.coinsWon = CONTROLLER.goldWon = 0;
    }

    /// <summary>Overs played open a ground, three single matches the league; wins are only counted.</summary>
    private void CountMatch()
    {
        const int matchesForLeague = 3;
        foreach (var club in new[] { Sides.UserClub, Sides.OpponentClub })
        {
            LoadPlayerPrefs.instance?.IncreaseOversPlayed((int)MathF.Round((float)club.currentMatchBalls / RunRate.BallsOfAnOver, MidpointRounding.ToEven));
        }
        if (MatchMode.Now.HasStakes && CONTROLLER.quickplayCount < matchesForLeague)
        {
            EncryptedPrefs.SetInt("unlockTournament", ++CONTROLLER.quickplayCount);
        }
        if (Result.WonBy == 0)
        {
            Preferences.Set("iosreview", Preferences.Get("iosreview", 0) + 1);
        }
    }

    private void UpdateQuickPlayData()
    {
        QPCost.Forget();
        (CONTROLLER.coinsWon, CONTROLLER.goldWon) = (Result.WonBy == 0 ? CONTROLLER.QPGift.RewardCoins() : 0, 0);
        if (Result.WonBy == 0)
        {
            CountCoins(isFinal: false);
        }
        MatchCounts.AnalyticsSycnhEnd(Result.WonBy);
    }

    private void UpdateTournamentData()
    {
        const int final = 2;
        var isFinal = CONTROLLER.tournamentStage == final;
        MatchCounts.AnalyticsSycnhEnd(Result.WonBy);
        var news = LeagueProgress.UpdateTournamentData(Result.Told, Result.Winner);
        if (news.Earns)
        {
            CountCoins(news.IsChampion);
        }
        if (isFinal && Result.WonBy >= 0)
        {
            MatchCounts.AnalyticsSycnhEndTournamentEnd(Result.WonBy == 0 ? "Won" : "Lost");
        }
        SeasonEndScript.News = news;
    }

    /// <summary>The match's coins count for achievements and for the tables of the best.</summary>
    private static void CountCoins(bool isFinal)
    {
        AddMatchLootCoinsForAchievements(CONTROLLER.coinsWon, isFinal);
        var league = Sides.AreWomen ? 2 : 1;
        WalletSync.PostLBdatasTEMP(CONTROLLER.coinsWon, league, CONTROLLER.myTeamIndex + 1, showLoading: false);
    }
}
