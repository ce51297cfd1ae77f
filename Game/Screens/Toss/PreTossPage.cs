namespace Game;

/// <summary>The player calls while the coin is in the air.</summary>
public abstract class PreTossPageBase : MatchPage
{
    public const string Heads = "heads", Tails = "tail";

    /// <summary>The coin is not quite fair: so many tosses of a hundred fall on heads.</summary>
    private const int HeadsOfHundred = 51;

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    /// <summary>The player's call; empty until he has made one.</summary>
    public string userOption { get; private set; } = "";

    public override void ShowMe()
    {
        userOption = "";
        base.ShowMe();
    }

    /// <summary>The first call counts.</summary>
    public void userTossSelection(string call)
    {
        if (userOption.Length > 0)
        {
            return;
        }
        userOption = GameModelScript.coinResult = CONTROLLER.highlightUserTossSelection = call;
        showResult();
        GameModelScript.playerLookAtCoin();
        HideMe();
    }

    /// <summary>Decides the toss; a computer that has won chooses at once.</summary>
    private void showResult()
    {
        var fallen = Dice.Below(0, 100) < HeadsOfHundred ? Heads : Tails;
        (GameModelScript.tossResultStr, CONTROLLER.meFirstBatting) = userOption == fallen ? (TossResult.UserWon, 1)
            : Dice.UpTo(0, 3) < 2 ? (TossResult.OpponentBats, 0)
            : (TossResult.OpponentBowls, 1);
        CONTROLLER.highlightTossResult = GameModelScript.tossResultStr;
    }

    protected override Widget Layout() => TossLook.Page(
        new Text("Call the toss", TextStyle.Hero.At(66), align: Side.Middle),
        TossLook.Slab("Heads", Money.Coin(96, Icon.Person), () => userTossSelection(Heads), main: true),
        TossLook.Slab("Tails", Money.Coin(96), () => userTossSelection(Tails)));
}

/// <summary>In a match against the computer.</summary>
public sealed class PreTossPage : PreTossPageBase;
