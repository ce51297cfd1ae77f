namespace Game;

/// <summary>Chooses the ground of the next match. Grounds of other clubs are rented for it, or bought.</summary>
public sealed partial class StadiumSelectionPanel : PanelAbove
{
    /// <summary>The ground that is looked at.</summary>
    private int presentSelection;

    private IMatchSetUp SetUp => (IMatchSetUp)gameController.currentPanel!;

    private bool IsFree(int ground) => SetUp.HasFreeGrounds || GroundRent.IsFree(ground);

    public override void Show()
    {
        base.Show();
        Look(GroundRent.Chosen);
    }

    /// <summary>The next match is played there.</summary>
    public void RentOk()
    {
        SetUp.SetStadium(presentSelection);
        Disable();
    }

    public void OwnOnce()
    {
        if (CONTROLLER.Gold < GroundRent.stadiumOwnCost)
        {
            FreeCoinsController.AskForGold("own the stadium", BuyGoldInstantPopupYEScallback);
        }
        else
        {
            PopupHandler.instance!.twoActionPopup.Show("Get this Stadium!", "YES", "CANCEL", OwnStadium, null, costs: true);
        }
    }

    /// <summary>Ground and payment reach the disk together; who owns it already pays nothing.</summary>
    public void OwnStadium()
    {
        if (!GroundRent.IsOwned(presentSelection))
        {
            Preferences.Together(() =>
            {
                LoadPlayerPrefs.instance!.OwnStadium(presentSelection);
                Wallet.Revise_Gold(Wallet.Spend, GroundRent.stadiumOwnCost);
            });
        }
        RentOk();
    }

    private void BuyGoldInstantPopupYEScallback() => gameController.freeCoinsController.Show();
}
