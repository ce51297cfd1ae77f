namespace Game;

/// <summary>Who the player is: a guest, or somebody with an account. Beside his shirt stands one form at a time.</summary>
public sealed class UserAccountHandler : PanelAbove
{
    /// <summary>The forms by their numbers.</summary>
    public const int SignIn = 0, Account = 1, SignUp = 2, ForgottenPassword = 3, Profile = 5;

    /// <summary>On whose pages the player was when he signed in, by way of the store.</summary>
    private static CONTROLLER.GameMode modeBefore;

    private readonly Layers form = new();
    private readonly ShirtBack shirt = new();
    private int shown;

    /// <summary>A second press asks nothing while the first is on its way.</summary>
    private Request? sent;

    protected override Action? Back => GoBack;

    private static bool NeedsClubs => CONTROLLER.totalUserData.userData is { Tarvo.Hid: < 0 } or { WTarvo.Hid: < 0 };

    /// <summary>The player wants something that only accounts have.</summary>
    private static bool IsAskedFor => LeaderBoardTarvo.bForceShowLeaderBoard || MainMenuManager.ForceOpenU11 || MainMenuManager.bForceConnectMultiplayer;

    private static bool IsKnown => CONTROLLER.ud_uID.Length > 0 || CONTROLLER.LoginBy == PHPManager.Guest;

    public override void Initialise() => After(0, GreetAndGoOn);

    public override void Show()
    {
        base.Show();
        ShowPanels(IsKnown && !IsAskedFor ? Account : SignIn);
    }

    public void ShowPanels(int id)
    {
        AccountForm next = id switch
        {
            SignIn => new SignInForm(this),
            SignUp => new SignUpForm(this),
            ForgottenPassword => new ForgottenPasswordForm(this),
            Profile => new ProfileForm(this),
            _ => new AccountSheet(this),
        };
        shirt.Owner = next switch
        {
            SignUpForm signUp => () => signUp.FirstName,
            ProfileForm profile => () => profile.FirstName,
            AccountSheet when CONTROLLER.LoginBy != PHPManager.Guest => () => CONTROLLER.ud_UserName,
            _ => () => "",
        };
        form.Fill(next);
        shown = id;
    }

    /// <summary>Nobody waits for that.</summary>
    public void GuestLogin()
    {
        PHPManager.Instance.DoGuestLogin();
        Disable();
    }

    public void SignOut() => PopupHandler.instance!.twoActionPopup.Show(
        "Do you want to sign out?", "SIGN OUT", "STAY", () => SendOnce(PHPManager.Instance.OnLogOutButtonClick, static () => { }), null, costs: true);

    public void ChangeClubs()
    {
        Disable();
        gameController.mainMenuManager.ModifyHomeTeam();
    }

    /// <summary>
    /// Somebody else may play now: the menu begins anew, and goes on where he wanted to go. Until it is there nobody presses
    /// anything on the old one.
    /// </summary>
    public static void Enter()
    {
        modeBefore = GameController.instance is { mainMenuManager.panel.On: false } ? CONTROLLER.gameMode : CONTROLLER.GameMode.None;
        LoadingScreen.ShowSceneLoading("General", "Please wait...", CONTROLLER.SCENENAME_MAINMENU);
    }

    /// <param name="then">What follows success.</param>
    public void SendOnce(Func<Request> send, Action then)
    {
        if (sent is null or { IsDone: true })
        {
            Run(Await(sent = send(), then));
        }
    }

    /// <summary>A new player goes on to his clubs.</summary>
    public override void Disable()
    {
        base.Disable();
        LeaderBoardTarvo.bForceShowLeaderBoard = MainMenuManager.ForceOpenU11 = MainMenuManager.bForceConnectMultiplayer = false;
        gameController.mainMenuManager.UpdateUI();
        if (NeedsClubs)
        {
            gameController.changeHomeTeam.Show();
        }
    }

    /// <summary>Leads whoever has signed in to where he wanted to go. Who has no clubs yet chooses them first, and then goes on.</summary>
    public void GoOnWhereHeWas()
    {
        if (!PHPManager.IsSignedIn || NeedsClubs)
        {
            return;
        }
        var mode = MainMenuManager.ForceOpenU11 ? CONTROLLER.GameMode.Zezodadu11
            : MainMenuManager.bForceConnectMultiplayer ? CONTROLLER.GameMode.BattingMultiplayer : modeBefore;
        modeBefore = CONTROLLER.GameMode.None;
        if (LeaderBoardTarvo.bForceShowLeaderBoard)
        {
            gameController.leaderboardtarvo.ShowMe();
        }
        else if (mode != CONTROLLER.GameMode.None)
        {
            gameController.mainMenuManager.PlayFromMainMenu((int)mode);
        }
    }

    protected override Widget Layout() => new Layers(
        new Layers(PageBackdrop.Dim()) { Blocks = true },
        shirt,
        form,
        Page.Sign(Icon.Back, GoBack, 50).Named("Back").At(0, 0, 40, 24));

    private static IEnumerator<Wait> Await(Request request, Action then)
    {
        yield return request;

        if (request.IsSuccess)
        {
            then();
        }
    }

    /// <summary>From a form to the one that led to it.</summary>
    private void GoBack()
    {
        if (shown is SignIn or Account)
        {
            if (!IsKnown && NeedsClubs)
            {
                // Otherwise the player would begin anew, and find that gone as soon as he plays as the guest.
                PHPManager.Instance.BringGuestBack();
            }
            Disable();
        }
        else
        {
            ShowPanels(shown == Profile ? Account : SignIn);
            Screen.BeginAnew();
        }
    }

    private void GreetAndGoOn()
    {
        if (Preferences.Has(PHPManager.BonusWaits))
        {
            gameController.mainMenuManager.ShowSignInBonus();
        }
        GoOnWhereHeWas();
    }
}
