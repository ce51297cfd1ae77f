namespace Game;

/// <summary>What a player is given on his first day, for signing in and once a day.</summary>
public sealed partial class MainMenuManager
{
    private const string HasClaimed = "firstInstallwelcomeBonus";

    /// <summary>Asks a new player who he is, or at once where he is at home.</summary>
    public void ShowLoginORTeamSelection()
    {
        gameController.changeHomeTeam.changeMode = ChangeMode.Initial;
        Panel next = CONTROLLER.ud_uID.Length == 0 ? gameController.userAccountHandler : gameController.changeHomeTeam;
        next.Show();
    }

    /// <summary>It waits until it is taken, also over the end of the program.</summary>
    public void ShowSignInBonus() =>
        Offer(SignInBonus, CONTROLLER.SignInBonusCoinValue, CONTROLLER.SignInBonusGoldValue, static () => Preferences.Delete(PHPManager.BonusWaits));

    /// <param name="restart">The free-coins page begins to count anew.</param>
    public void ShowDailyGoldBonus(int gold, Action restart) => Offer(DailyGoldBonus, 0, gold, restart);

    private void ShowWelcomeBonus()
    {
        if (Preferences.Has(HasClaimed))
        {
            ShowLoginORTeamSelection();
            return;
        }
        Offer(WelcomeBonus, CONTROLLER.InstallBonusCoinValue, CONTROLLER.InstallBonusGoldValue, () =>
        {
            Preferences.Set(HasClaimed, 1);
            ShowLoginORTeamSelection();
        });
    }

    /// <summary>Nobody walks past a gift: the back key waits, and then does what the page below has asked for.</summary>
    private static void Offer(BonusPanel bonus, int coins, int gold, Action claimed)
    {
        OLNavigationCn.Instance?._interActable = false;
        bonus.Show(coins, gold, () =>
        {
            OLNavigationCn.Instance?._interActable = true;
            claimed();
        });
    }
}
