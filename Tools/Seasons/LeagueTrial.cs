using Engine;
using Game;
using Tools.Levels;
using Tools.Matches;

namespace Tools.Seasons;

/// <summary>
/// A league by the buttons of the real pages, from its entry to the page of its end and into the next one. Its matches have
/// their score at once; only some play-offs are played, or what is left of them.
/// </summary>
public sealed class LeagueTrial : ClickedTrial
{
    private const int CoinsAtStart = 100_000;

    /// <summary>Single matches after which the league is open.</summary>
    private const int MatchesToOpen = 3;

    /// <summary>Where the player loses, by the stages of a league: behind the final nowhere, and last it is left to the mouse.</summary>
    private const int Nowhere = 3, ByMouse = 4;

    private const string SuperOver = "a play-off that a super over decides";

    private readonly string mode;
    private readonly int lostStage;
    private readonly MousePlayer player = new() { IsDone = true };

    private LeagueTrial(string folder, int seed, int lostStage = Nowhere, string mode = "Tournament")
        : base("the league", folder, seed, () => new GroundScene())
    {
        (this.lostStage, this.mode) = (lostStage, mode);
        new SceneObject("Player").Add(player).Owner.Keep();
        new SceneObject("LastBalls").Add(new LastBalls()).Owner.Keep();
        if (mode == "Zezodadu11")
        {
            DraftElevens();
        }
        if (EncryptedPrefs.GetInt("unlockTournament") == MatchesToOpen)
        {
            return;
        }
        CONTROLLER.Coins = CoinsAtStart;
        Wallet.SaveCoinGoldDatasToPlayerprefs();
        EncryptedPrefs.SetInt("unlockTournament", MatchesToOpen);
        Preferences.Flush();
    }

    private static GameController Hub => GameController.instance!;

    private static bool IsOnTable => Hub is { tournamentManager.panel.On: true }
        && (AreRivalsOffered || OLNavigationCn.GetCurrentBackAction() == Hub.tournamentManager.BackFromTournamentPanel);

    private static bool AreRivalsOffered => Hub.tournamentManager.Owner.Children.Any(static each => each is { Name: "RivalsPopUp", On: true });

    public static void Claim()
    {
        SeasonTrial.ClaimEnds();
        Reached.Claim("a league match that was tied", SuperOver);
    }

    /// <summary>Plays a league to its end. Five seeds in a row end it in five ways, ten do so for clubs and own elevens.</summary>
    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int seed)
    {
        using var trial = new LeagueTrial("", seed, seed % 5, seed % 2 == 0 ? "Tournament" : "Zezodadu11");
        return trial.Try(() =>
        {
            trial.PlayAll();
            trial.Enter();
        });
    }

    /// <summary>The same in a folder that lasts, for whoever wants to kill it.</summary>
    public static void PlayIn(string folder, Action stepped)
    {
        using var trial = new LeagueTrial(folder, seed: 1) { Stepped = stepped };
        trial.Try(trial.PlayAll);
    }

    /// <summary>Finds the way back after a kill, and plays the next match.</summary>
    public static IReadOnlyList<string> GoOn(string folder)
    {
        using var trial = new LeagueTrial(folder, seed: 2);
        return trial.Try(() =>
        {
            trial.Enter();
            trial.PlayMatch();
        });
    }

    private void PlayAll()
    {
        Enter();
        while (PlayMatch())
        {
        }
    }

    /// <summary>To the table: of a league that is paid, or of one that has to be paid first.</summary>
    private void Enter()
    {
        WaitForMenu();
        var wasUnseen = EncryptedPrefs.GetString("TarvoPointsTable_Season").Length > 0;
        SignIn(mode == "Zezodadu11");
        Press(mode, "Continue");
        if (wasUnseen)
        {
            Press("Continue");
        }
        TakeProposals(static () => Hub.tournamentManager.panel.On);
        var coins = CONTROLLER.Coins;
        if (LeagueEntry.IsPaid)
        {
            Press("Next");
            Check(CONTROLLER.Coins == coins, "a paid league is not paid again");
        }
        else
        {
            Press("Enter the league", "ACCEPT");
            Check(CONTROLLER.Coins == coins - TournamnetCost.GetEntryFee(), $"{coins - CONTROLLER.Coins} coins for the entry");
        }
        WaitFor("the table", () => IsOnTable);
    }

    /// <summary>From the table to the result and back.</summary>
    /// <returns>False where this was the last one.</returns>
    private bool PlayMatch()
    {
        if (AreRivalsOffered)
        {
            Press("Just a match");
        }
        Press("Start match");
        WaitForGround();
        var stage = CONTROLLER.tournamentStage;
        if (stage > 0 && lostStage == ByMouse)
        {
            PlayByMouse();
        }
        else
        {
            Decide(stage);
        }
        var (isLast, hasWon) = (!LeagueRecord.Exists, Match!.Result.WonBy == 0);
        if (isLast)
        {
            var end = LeagueNews.Read(LeagueStore.Season)!;
            Check(end.IsChampion == (stage == 2 && hasWon) && end.Season!.Stage == stage, $"stage {stage} ended with {end}");
            Check(lostStage == ByMouse || lostStage == (end.IsChampion ? Nowhere : stage), $"the season ended in stage {stage}");
            SeasonTrial.CountEnd(end);
        }
        RunSteps(60);
        Press(isLast ? ["Main menu", "Continue"] : ["Next"]);
        WaitFor("the way back", () => Match is null && Hub is not null && (isLast ? Hub.mainMenuManager.panel.On : IsOnTable));
        return !isLast;
    }

    /// <summary>Whoever comes into the play-offs has won two of three matches before.</summary>
    private void Decide(int stage)
    {
        var place = LeagueRecord.currentMatchIndex % 6;
        var (mine, other) = lostStage == stage || (stage == 0 && place == 2) ? (60, 90) : stage == 0 && place == 5 ? (90, 90) : (90, 60);
        Match!.SetTeamIndex();
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores) = (mine, other);
        Match.CloseMatch();
        if (mine == other)
        {
            Reached.Count("a league match that was tied");
        }
    }

    private void PlayByMouse()
    {
        const int most = 100_000;
        var hadSuperOver = false;
        player.IsDone = false;
        for (var steps = 0; steps < most && Match?.action != MatchAction.Earnings; steps++)
        {
            RunSteps(1);
            hadSuperOver |= CONTROLLER.isSuperOver;
        }
        player.IsDone = true;
        Check(Match?.action == MatchAction.Earnings, $"a play-off does not end: {Where}");
        if (hadSuperOver)
        {
            Reached.Count(SuperOver);
        }
    }
}
