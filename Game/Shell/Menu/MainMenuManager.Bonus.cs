namespace Game;

/// <summary>What a player is given on his first day, for signing in and once a day.</summary>
public sealed partial class MainMenuManager
{
    private const string HasClaimed = "firstInstallwelcomeBonus", GuestBonusWaits = "guestbonus";

    /// <summary>Asks a new player who he is, or at once where he is at home.</summary>
    public void ShowLoginORTeamSelection()
    {
        gameController.changeHomeTeam.changeMode = ChangeMode.Initial;
        Panel next = CONTROLLER.ud_uID.Length == 0 ? gameController.userAccountHandler : gameController.changeHomeTeam;
        next.Show();
    }

    /// <summary>The bonus waits until it is taken, also over the end of the program.</summary>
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

    /// <summary>
    /// The machine's first purse has left with an account. Whoever plays as its guest after that gets one as he has chosen his
    /// clubs, which he does once: those who come back find their own.
    /// </summary>
    public void WelcomeNextGuest()
    {
        if (HasBothClubs && !PHPManager.IsSignedIn && CONTROLLER.Coins == 0 && CONTROLLER.Gold == 0)
        {
            Preferences.Set(GuestBonusWaits, 1);
            OfferGuestBonus();
        }
    }

    /// <summary>The bonus waits until it is taken, also over the end of the program.</summary>
    private void OfferGuestBonus()
    {
        if (Preferences.Has(GuestBonusWaits))
        {
            Offer(WelcomeBonus, CONTROLLER.InstallBonusCoinValue, CONTROLLER.InstallBonusGoldValue, static () => Preferences.Delete(GuestBonusWaits));
        }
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
