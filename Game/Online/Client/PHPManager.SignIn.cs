namespace Game;

/// <summary>Who plays: a guest, or somebody with an account.</summary>
public sealed partial class PHPManager
{
    /// <summary>Values of <see cref="CONTROLLER.LoginBy"/>.</summary>
    public const int NotSignedIn = -1, MailAccount = 2, Guest = 3;

    /// <summary>The present for a new account has not been taken yet.</summary>
    public const string BonusWaits = "signinbonus";

    /// <summary>Keeps who is this machine's guest.</summary>
    private const string KnownGuest = "machinesguest";

    private const string Busy = "Server busy! Our servers are busy.\n Please try again later", Taken = "An account with this email id already exists!";

    /// <summary>What the player reads, by the reply's status.</summary>
    private static readonly Dictionary<string, string>
        signInProblems = new()
        {
            ["0"] = Busy,
            ["2"] = "Password invalid! Use FORGOT PASSWORD to recover your account.",
            ["3"] = "Please enter a registered email id.",
            ["4"] = Taken,
        },
        signUpProblems = new() { ["0"] = Busy.Replace("\n", "", StringComparison.Ordinal), ["2"] = Taken };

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
        if (CONTROLLER.ud_uID.Length > 0)
        {
            return Ended();
        }
        if (PlayerShelf.Has(Preferences.Get(KnownGuest, "")) && ChangePlayer(Preferences.Get(KnownGuest, ""), static () => { }))
        {
            GetProfileData(withSync: true);
            UserAccountHandler.Enter();
            return Ended();
        }
        CONTROLLER.LoginBy = Guest;
        Preferences.Set("ud_loginby", Guest);
        return PHPRequest(() => new("getuserid", "getuid", ("action", "getuid"), ("type", "gu"), ("deviceid", CONTROLLER.DeviceID)), Guest);
    }

    /// <summary>Brings back who played last.</summary>
    public void GetProfileData(bool withSync)
    {
        if (!Preferences.Has("ud_username"))
        {
            ForgetProfile();
            CONTROLLER.LoginBy = Preferences.Get("ud_loginby", NotSignedIn);
            return;
        }
        (CONTROLLER.ud_UserName, CONTROLLER.ud_uID) = (Preferences.Get("ud_username", ""), Preferences.Get("ud_uid", ""));
        (CONTROLLER.ud_FirstName, CONTROLLER.ud_LastName) = (Preferences.Get("ud_frstname", ""), Preferences.Get("ud_lastname", ""));
        (CONTROLLER.ud_email, CONTROLLER.ud_ProfileImgURL) = (Preferences.Get("ud_email", ""), Preferences.Get("ud_avatar", ""));
        (CONTROLLER.LoginBy, CONTROLLER.Prev_LoginBy) = (Preferences.Get("ud_loginby", NotSignedIn), Preferences.Get("ud_prevloginby", NotSignedIn));
        LoadCoinGoldDatasFromPlayerprefs();
        if (withSync)
        {
            SyncPointsToServer();
        }
        AnalyticsController.Instance.setUserId(CONTROLLER.ud_uID);
    }

    /// <summary>Tells the service what has changed; whoever has chosen to play as a guest gets his account as soon as it can be had.</summary>
    public void SyncDatas(bool isInitialSync)
    {
        if (CONTROLLER.ud_uID.Length > 0)
        {
            ServiceLink.instance?.Run(TellWallet());
            FinishPurchase();
            MeetService();
        }
        else if (CONTROLLER.LoginBy == Guest || (!isInitialSync && CONTROLLER.LoginBy == NotSignedIn))
        {
            DoGuestLogin();
        }
    }

    public void SaveProfileInfo()
    {
        var isGuest = CONTROLLER.LoginBy == Guest;
        Preferences.Set("ud_username", CONTROLLER.ud_UserName);
        Preferences.Set("ud_signinid", isGuest ? "gu|0000" : "cl|1111");
        Preferences.Set("ud_uid", CONTROLLER.ud_uID);
        Preferences.Set("ud_frstname", CONTROLLER.ud_FirstName);
        Preferences.Set("ud_lastname", CONTROLLER.ud_LastName);
        Preferences.Set("ud_email", CONTROLLER.ud_email);
        Preferences.Set("ud_avatar", CONTROLLER.ud_ProfileImgURL);
        Preferences.Set("ud_loginby", CONTROLLER.LoginBy);
        Preferences.Set("ud_prevloginby", CONTROLLER.Prev_LoginBy);
    }

    /// <param name="typed">What a new player has just told of himself: no service needs to repeat it.</param>
    private static void ReadProfile(Request reply, int kind, (string Name, string Picture)? typed)
    {
        (CONTROLLER.Prev_LoginBy, CONTROLLER.LoginBy, CONTROLLER.ud_uID) = (CONTROLLER.LoginBy, kind, reply.Text("userid"));
        (CONTROLLER.ud_UserName, CONTROLLER.ud_SignInPlatform) = kind == Guest ? ("GUEST", "Guest") : (typed?.Name ?? reply.Line("uname"), "CustomLogin");
        (CONTROLLER.ud_FirstName, CONTROLLER.ud_LastName) = (reply.Line("firstname"), reply.Line("lastname"));
        (CONTROLLER.ud_email, CONTROLLER.ud_ProfileImgURL) = (reply.Text("email"), typed?.Picture ?? reply.Text("imageurl"));
        if (kind == Guest || CONTROLLER.ud_uID == Preferences.Get(KnownGuest, ""))
        {
            Preferences.Set(KnownGuest, kind == Guest ? CONTROLLER.ud_uID : "");
        }
    }

    /// <param name="typed">By who makes an account: his name and his picture.</param>
    /// <returns>Done when all that follows a sign-in is done too.</returns>
    private Request PHPRequest(Func<Endpoint> endpoint, int kind, (string Name, string Picture)? typed = null)
    {
        var all = new Request();
        if (ServiceLink.instance is { } link)
        {
            link.SigningIn = link.Run(SignInAndFollow(link, link.SigningIn, endpoint, kind, typed, all));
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
        yield return new Wait(Until: () => telling.IsDone);

        yield return new Wait(Until: () => link.Meeting is not { Running: true });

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
                    BeginCopies();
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
        // He waits behind a covered screen: what a silent service has not heard by now it hears later, from the menu.
        var asked = SyncPointsToServer();
        yield return asked;

        if (asked.IsAnswered)
        {
            MeetService();
            yield return ServiceLink.instance!.Meeting!;
        }
        GameController.instance?.mainMenuManager.UpdateUI();
        AnalyticsController.Instance.setUserId(CONTROLLER.ud_uID);
        if (isNew)
        {
            AnalyticsController.Instance.logEvent(kind == Guest ? "SignIn_guest_Success" : "SignIn_custom_Success");
        }
    }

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
