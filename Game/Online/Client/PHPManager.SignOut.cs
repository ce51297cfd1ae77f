namespace Game;

/// <summary>Signing out loses nothing: the service has everything, or the player stays.</summary>
public sealed partial class PHPManager
{
    /// <summary>A report that was under way or had to be sent again holds nothing of what has changed since.</summary>
    private static bool IsWalletTold =>
        WalletReport.Waiting is null && IsAllTold && EncryptedPrefs.GetString(Purchase).Length == 0;

    private static bool IsAllTold => WalletItem.All.All(item => item.IsTold);

    private static bool IsProgressTold => IsKnown(KnownClubs) && IsKnown(KnownAchievements) && IsKnown(KnownEffects) && IsKnown(KnownElevens);

    public Request OnLogOutButtonClick()
    {
        var all = new Request();
        if (CONTROLLER.ud_uID.Length > 0 && ServiceLink.instance is { } link)
        {
            link.Run(SyncOldUserDataBeforeLogOut(link, all));
        }
        else
        {
            all.End();
        }
        return all;
    }

    private IEnumerator<Wait> SyncOldUserDataBeforeLogOut(ServiceLink link, Request all)
    {
        link.Cover("Syncing Coins and Gold with server...");
        var wallet = SyncPointsToServer();
        yield return wallet;

        if (wallet.IsSuccess)
        {
            yield return FinishPurchase();

            if (!IsWalletTold)
            {
                yield return link.Run(TellWallet());
            }
            MeetService();
            yield return link.Meeting!;
        }
        var isWhole = IsWalletTold && IsProgressTold && PostLogOut();
        link.Uncover();
        if (isWhole)
        {
            UserAccountHandler.Enter();
        }
        else
        {
            PopupHandler.instance?.singleActionPopup.Show(
                NetworkCheck.instance!.IsNetworkConnected
                    ? "You stay signed in: not all of your progress could be saved. Please try again later."
                    : ServiceLink.Offline, "OK");
        }
        all.End();
    }

    /// <summary>The next player finds nothing of this one, who finds everything again.</summary>
    private bool PostLogOut() => ChangePlayer("", () =>
    {
        (CONTROLLER.Prev_LoginBy, CONTROLLER.LoginBy) = (CONTROLLER.LoginBy, NotSignedIn);
        ForgetProfile();
        Preferences.Set("ud_prevloginby", CONTROLLER.Prev_LoginBy);
        Preferences.Delete("ud_loginby");
    });

    private static void ForgetProfile()
    {
        CONTROLLER.ud_uID = CONTROLLER.ud_UserName = CONTROLLER.ud_FirstName = CONTROLLER.ud_LastName = CONTROLLER.ud_email = "";
        CONTROLLER.ud_SignInPlatform = CONTROLLER.ud_ProfileImgURL = "";
    }
}
