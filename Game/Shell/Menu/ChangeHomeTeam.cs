namespace Game;

public enum ChangeMode { Initial, LateralMode }

/// <summary>
/// Where the player is at home: one club in each league. The first choice is free and asks for both; later ones cost gold
/// and the progress in that league.
/// </summary>
public sealed partial class ChangeHomeTeam : Panel
{
    public ChangeMode changeMode;

    /// <summary>The player has come for his women's club alone.</summary>
    public bool IsForWomen { get; set; }

    /// <summary>The clubs chosen so far, -1 for none, and the league whose page shows.</summary>
    private int c_tarvoIndex = -1, c_wtarvoIndex = -1;
    private CONTROLLER.GenderState _genderState = CONTROLLER.GenderState.Men;

    /// <summary>What the back key does below this page, and on the first page of a new player.</summary>
    private Action? backBelow;

    protected override bool IsFullScreen => false;

    protected override Action? Back => changeMode == ChangeMode.LateralMode ? GoBack : null;

    /// <summary>Proposed to a new player, who may be in a hurry: one for each league.</summary>
    private const int MensProposal = 3, WomensProposal = 2;

    private static int Price => CONTROLLER.ChangeHomeClubGoldAmount;

    private bool IsWomen => _genderState == CONTROLLER.GenderState.Women;

    private MonoUserData League => IsWomen ? CONTROLLER.totalUserData.userData.WTarvo : CONTROLLER.totalUserData.userData.Tarvo;

    private int Chosen
    {
        get => IsWomen ? c_wtarvoIndex : c_tarvoIndex;
        set
        {
            if (IsWomen)
            {
                c_wtarvoIndex = value;
            }
            else
            {
                c_tarvoIndex = value;
            }
        }
    }

    public override void Show()
    {
        var record = CONTROLLER.totalUserData.userData;
        (c_tarvoIndex, c_wtarvoIndex) = (record.Tarvo.Hid, record.WTarvo.Hid);
        backBelow = panel.On ? backBelow : OLNavigationCn.GetCurrentBackAction();
        base.Show();
        ChangeTarvo_WTarvo(changeMode == ChangeMode.Initial ? c_tarvoIndex >= 0 && c_wtarvoIndex < 0 : IsForWomen);
    }

    /// <param name="id">True for the women's league.</param>
    public void ChangeTarvo_WTarvo(bool id)
    {
        _genderState = id ? CONTROLLER.GenderState.Women : CONTROLLER.GenderState.Men;
        Chosen = Chosen < 0 ? id ? WomensProposal : MensProposal : Chosen;
        if (changeMode == ChangeMode.Initial && (id ? GoBack : backBelow) is { } back)
        {
            OLNavigationCn.AddBackCallBack(back);
        }
        Refresh();
    }

    public void OnTeamSelect(int index)
    {
        Chosen = index;
        Refresh();
    }

    /// <summary>The choice on this page counts.</summary>
    public void ChangeMyTeam()
    {
        if (changeMode == ChangeMode.Initial)
        {
            ChooseFirstClub();
        }
        else if (Chosen == League.Hid)
        {
            ConfirmOldClub();
        }
        else if (CONTROLLER.Gold < Price)
        {
            FreeCoinsController.AskForGold("Change the home club", BuyGoldInstantPopupYEScallback);
        }
        else
        {
            var match = AutoSave.FindLeftMatch(CONTROLLER.GameMode.QuickPlay, _genderState)?.Gender == _genderState ? " and the single match that you left" : "";
            PopupHandler.instance!.twoActionPopup.Show(
                $"Changing home team will delete your Tournament progress{match}. Proceed anyway?", "YES", "CANCEL", ChargeAndChangeHomeTeam, null, costs: true);
        }
    }

    public void ChargeAndChangeHomeTeam()
    {
        Preferences.Together(() =>
        {
            MoveHome();
            gameController.ClearData(_genderState);
            UserDataSynchronizer.instance?.SaveUserData();
            Wallet.Revise_Gold(Wallet.Spend, Price);
        });
        ProgressSync.posthomeTeamdatas();
        Close();
    }

    public void BuyGoldInstantPopupYEScallback() => gameController.freeCoinsController.Show();

    /// <summary>From the women's page to the men's, if that came first, and from there to the menu.</summary>
    public void GoBack()
    {
        if (changeMode == ChangeMode.Initial || (IsWomen && !IsForWomen))
        {
            TurnTo(false);
        }
        else
        {
            Close();
        }
    }

    public override void Disable()
    {
        gameController.mainMenuManager.UpdateUI();
        base.Disable();
    }

    private void ChooseFirstClub()
    {
        // Nobody chooses them twice: a purse that was not on the disk with them would never come.
        Preferences.Together(() =>
        {
            MoveHome();
            UserDataSynchronizer.instance?.SaveUserData();
            gameController.mainMenuManager.WelcomeNextGuest();
        });
        if (CONTROLLER.totalUserData.userData is { Tarvo.Hid: >= 0, WTarvo.Hid: >= 0 })
        {
            ProgressSync.posthomeTeamdatas();
            Close();
        }
        else
        {
            TurnTo(CONTROLLER.totalUserData.userData.Tarvo.Hid >= 0);
        }
    }

    private void ConfirmOldClub()
    {
        if (IsWomen)
        {
            Close();
        }
        else
        {
            TurnTo(true);
        }
    }

    /// <param name="women">The league on whose page the player goes on.</param>
    private void TurnTo(bool women)
    {
        ChangeTarvo_WTarvo(women);
        Screen.BeginAnew();
    }

    private void MoveHome()
    {
        League.ChangeHomeTeam(Chosen);
        AnalyticsController.Instance.logEvent("HomeClubChosen_" + CONTROLLER.TeamList[Chosen].teamName.Replace(" ", "", StringComparison.Ordinal));
    }

    /// <summary>A mode that needs a club has asked for it, and goes on.</summary>
    private void Close()
    {
        Disable();
        if (gameController.currentPanel is { panel.On: true } below && below != gameController.mainMenuManager)
        {
            below.ShowAgain();
        }
        else
        {
            OLNavigationCn.AddBackCallBack(gameController.mainMenuManager.QuitApp);
            gameController.userAccountHandler.GoOnWhereHeWas();
        }
    }
}
