namespace Game;

/// <summary>Who plays: a guest, or somebody with an account.</summary>
public sealed partial class PHPManager
{
    /// <summary>Values of <see cref="CONTROLLER.LoginBy"/>.</summary>
    public const int NotSignedIn = -1, MailAccount = 2, Guest = 3;

    /// <summary>The present for a new account has not been taken yet.</summary>
    public const string BonusWaits = "signinbonus";

    /// <summary>The status of a sign-in with the wrong password.</summary>
    public const string WrongPassword = "2";

    private const string Busy = "Server busy! Our servers are busy.\n Please try again later", Taken = "An account with this email id already exists!";

    /// <summary>What the player reads, by the reply's status.</summary>
    private static readonly Dictionary<string, string>
        signInProblems = new()
        {
            ["0"] = Busy,
            [WrongPassword] = "Password invalid! Use FORGOT PASSWORD to recover your account.",
            ["3"] = "Please enter a registered email id.",
            ["4"] = Taken,
        },
        signUpProblems = new() { ["0"] = Busy.Replace("\n", "", StringComparison.Ordinal), ["2"] = Taken };

    /// <summary>The last sign-in, which may still be under way.</summary>
    private Routine? signingIn;

    public static PHPManager Instance { get; } = new();

    public static bool IsSignedIn => CONTROLLER.ud_uID.Length > 0 && CONTROLLER.LoginBy != Guest;

    private static bool IsWalletTold => WalletSync.IsTold && !DealOrders.IsWaiting;

    /// <summary>Opens an account. Nothing of the present player changes before the service has agreed.</summary>
    public Request SignIn(string email, string password) => PHPRequest(
        () =>
            new("getuserid", "getuid", ("action", "getuid"), ("type", "cl"), ("deviceid", CONTROLLER.DeviceID),
                ("email", email), ("password", password))
            { Problems = signInProblems }, MailAccount);

    /// <summary>Makes an account; what a guest has is its own from then on.</summary>
    public Request SignUp(string firstName, string lastName, string email, string password, int avatar) => PHPRequest(
        () => new(
            "createuser", "createuid", ("action", "createuid"), ("type", "cl"),
            ("deviceid", CONTROLLER.DeviceID), ("username", firstName), ("firstname", firstName),
            ("lastname", lastName), ("email", email), ("password", password), ("imageurl", PlainNumber.Write(avatar)), ("subscribe", "1"), ("accesstoken", ""),
            ("guest", CONTROLLER.LoginBy == Guest ? CONTROLLER.ud_uID : ""))
        {
            Problems = signUpProblems,
        },
        MailAccount, (firstName, PlainNumber.Write(avatar)));

    /// <summary>
    /// Plays without an account. A machine has one guest, who finds his own again. Offline a new one may play all the same,
    /// and the service hears of him later.
    /// </summary>
    public Request DoGuestLogin()
    {
        if (CONTROLLER.ud_uID.Length > 0 || BringGuestBack())
        {
            return Request.Ended;
        }
        CONTROLLER.LoginBy = Guest;
        Preferences.Set("ud_loginby", Guest);
        return PHPRequest(() => new("getuserid", "getuid", ("action", "getuid"), ("type", "gu"), ("deviceid", CONTROLLER.DeviceID)), Guest);
    }

    /// <returns>False where nobody has played here as a guest who waits.</returns>
    public bool BringGuestBack()
    {
        var guest = Preferences.Get(KnownGuest, "");
        if (!PlayerShelf.Has(guest) || !ChangePlayer(guest, static () => { }))
        {
            return false;
        }
        GetProfileData(withSync: true);
        UserAccountHandler.Enter();
        return true;
    }

    /// <summary>Tells the service what has changed; whoever has chosen to play as a guest gets his account as soon as it can be had.</summary>
    public void SyncDatas(bool isInitialSync)
    {
        if (CONTROLLER.ud_uID.Length > 0)
        {
            ServiceLink.instance?.Run(WalletSync.TellWallet());
            DealOrders.FinishPurchase();
            ProgressSync.MeetService();
        }
        else if (CONTROLLER.LoginBy == Guest || (!isInitialSync && CONTROLLER.LoginBy == NotSignedIn))
        {
            DoGuestLogin();
        }
    }

    /// <param name="typed">By who makes an account: his name and his picture.</param>
    /// <returns>Done when all that follows a sign-in is done too.</returns>
    private Request PHPRequest(Func<Endpoint> endpoint, int kind, (string Name, string Picture)? typed = null)
    {
        var all = new Request();
        if (ServiceLink.instance is { } link)
        {
            signingIn = link.Run(SignInAndFollow(link, signingIn, endpoint, kind, typed, all));
        }
        else
        {
            all.End();
        }
        return all;
    }

    private IEnumerator<Wait> SignInAndFollow(
        ServiceLink link, Routine? before, Func<Endpoint> endpoint, int kind, (string Name, string Picture)? typed, Request all)
    {
        if (kind != Guest)
        {
            link.Cover("Signing up... Please wait...");
        }
        // One after the other: a late answer to the first would take the place of the second.
        yield return new Wait(Until: () => before is not { Running: true });

        // What is on its way belongs to the player before.
        yield return new Wait(Until: static () => !WalletSync.IsTelling);

        yield return new Wait(Until: static () => ProgressSync.Meeting is not { Running: true });

        if (kind == Guest && CONTROLLER.ud_uID.Length > 0)
        {
            all.End();
            yield break;
        }
        var asked = ServiceLink.Ask(endpoint() with { Needs = "userid" });
        yield return asked;

        try
        {
            if (asked.IsSuccess)
            {
                yield return link.Run(PostLoginSuccess(asked, kind, typed));
            }
            else
            {
                AnalyticsController.Instance.logEvent(kind == Guest ? "SignIn_guest_Failed" : "SignIn_Custom_Failed");
            }
        }
        finally
        {
            if (kind != Guest)
            {
                link.Uncover();
            }
            if (!asked.IsSuccess || CONTROLLER.ud_uID == asked.Text("userid"))
            {
                all.Answer(asked.Reply);
            }
            all.End();
        }
    }

    /// <summary>
    /// A new account takes over what is played here, and so does a guest, who may be in a match by now. Who has an account
    /// finds his own on this machine. What the service has comes in addition.
    /// </summary>
    private IEnumerator<Wait> PostLoginSuccess(Request reply, int kind, (string Name, string Picture)? typed)
    {
        var isNewThere = typed is not null || reply.Text("usertype") == "1";
        var isNew = kind == Guest || isNewThere;
        if (isNew || reply.Text("userid") == CONTROLLER.ud_uID)
        {
            PlayerShelf.Forget(CONTROLLER.ud_uID);
            Preferences.Together(() =>
            {
                if (isNewThere && reply.Text("userid") != CONTROLLER.ud_uID)
                {
                    ProgressSync.BeginCopies();
                }
                ReadProfile(reply, kind, typed);
                SaveProfileInfo();
                if (isNew && kind != Guest)
                {
                    Preferences.Set(BonusWaits, 1);
                }
            });
        }
        else if (!ChangePlayer(reply.Text("userid"), () =>
        {
            ReadProfile(reply, kind, typed);
            SaveProfileInfo();
        }))
        {
            PopupHandler.instance?.singleActionPopup.Show(Busy, "OK");
            yield break;
        }
        // The player waits behind a covered screen: what a silent service has not heard by now it hears later, from the menu.
        var asked = WalletSync.SyncPointsToServer();
        yield return asked;

        if (asked.IsAnswered)
        {
            ProgressSync.MeetService();
            yield return ProgressSync.Meeting!;
        }
        GameController.instance?.mainMenuManager.UpdateUI();
        AnalyticsController.Instance.setUserId(CONTROLLER.ud_uID);
        if (isNew)
        {
            AnalyticsController.Instance.logEvent(kind == Guest ? "SignIn_guest_Success" : "SignIn_custom_Success");
        }
    }

    /// <summary>Signing out loses nothing: the service has everything, or the player stays.</summary>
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
        var wallet = WalletSync.SyncPointsToServer();
        yield return wallet;

        if (wallet.IsSuccess)
        {
            yield return DealOrders.FinishPurchase();

            if (!IsWalletTold)
            {
                yield return link.Run(WalletSync.TellWallet());
            }
            ProgressSync.MeetService();
            yield return ProgressSync.Meeting!;
        }
        var isWhole = IsWalletTold && ProgressSync.IsTold && PostLogOut();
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

    /// <summary>Everything that is the player's comes from the disk anew.</summary>
    private bool ChangePlayer(string to, Action begin)
    {
        if (!PlayerShelf.Change(CONTROLLER.ud_uID, to, begin))
        {
            GetProfileData(withSync: false);
            return false;
        }
        (CONTROLLER.totalUserData, CONTROLLER.isFirstTime, CONTROLLER.quickplayCount) = (new(), false, 0);
        MainMenuManager.ReadRecordOnce();
        Economy.Open();
        return true;
    }
}
