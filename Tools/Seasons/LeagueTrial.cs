using Engine;
using Game;
using Tools.Levels;

namespace Tools.Seasons;

/// <summary>
/// A league by the buttons of the real pages, from its entry to the page of its end. Its matches are not played: each has
/// its score at once.
/// </summary>
public sealed class LeagueTrial : ClickedTrial
{
    private const int CoinsAtStart = 100_000;

    /// <summary>Single matches after which the league is open.</summary>
    private const int MatchesToOpen = 3;

    private LeagueTrial(string folder, int seed)
        : base("the league", folder, seed, () => new GroundScene())
    {
        if (EncryptedPrefs.GetInt("unlockTournament") == MatchesToOpen)
        {
            return;
        }
        CONTROLLER.Coins = CoinsAtStart;
        PHPManager.Instance.SaveCoinGoldDatasToPlayerprefs();
        EncryptedPrefs.SetInt("unlockTournament", MatchesToOpen);
        Preferences.Flush();
    }

    private static GameController Hub => GameController.instance!;

    private static bool IsOnTable => Hub is { tournamentManager.panel.On: true }
        && (AreRivalsOffered || OLNavigationCn.GetCurrentBackAction() == Hub.tournamentManager.BackFromTournamentPanel);

    private static bool AreRivalsOffered => Hub.tournamentManager.Owner.Children.Any(static each => each is { Name: "RivalsPopUp", On: true });

    /// <summary>Plays a league to its end.</summary>
    /// <returns>What was wrong; nothing where all was right.</returns>
    public static IReadOnlyList<string> Play(int seed)
    {
        using var trial = new LeagueTrial("", seed);
        return trial.Try(trial.PlayAll);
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
        Press("Tournament", "Go on");
        if (wasUnseen)
        {
            Press("Continue");
        }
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

    /// <summary>From the table to the result and back; the player wins two of three.</summary>
    /// <returns>False where this was the last one.</returns>
    private bool PlayMatch()
    {
        if (AreRivalsOffered)
        {
            Press("Just a match");
        }
        Press("Start match");
        WaitForGround();
        var wins = CONTROLLER.tournamentStage > 0 || LeagueRecord.currentMatchIndex % 3 < 2;
        Match!.SetTeamIndex();
        (Sides.UserClub.currentMatchScores, Sides.OpponentClub.currentMatchScores) = wins ? (90, 60) : (60, 90);
        Match.GameOverScreenScript.ShowMe();
        var isLast = !LeagueRecord.Exists;
        RunSteps(60);
        Press(isLast ? ["Quit", "Continue"] : ["Next"]);
        WaitFor("the way back", () => Match is null && Hub is not null && (isLast ? Hub.mainMenuManager.panel.On : IsOnTable));
        return !isLast;
    }
}
