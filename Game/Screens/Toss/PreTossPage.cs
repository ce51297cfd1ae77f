namespace Game;

/// <summary>The player calls while the coin is in the air.</summary>
public abstract class PreTossPageBase : MatchPage
{
    public const string Heads = "heads", Tails = "tail";

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    /// <summary>The player's call; empty until he has made one.</summary>
    public string userOption { get; private set; } = "";

    public override void ShowMe()
    {
        userOption = "";
        GiveTimeToLook();
        base.ShowMe();
    }

    /// <summary>The first call counts.</summary>
    public void userTossSelection(string call)
    {
        if (userOption.Length == 0)
        {
            userOption = call;
            GameModelScript.Toss.TakeCall(call);
        }
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class PreTossPage : PreTossPageBase
{
    protected override Widget Layout() => TossLook.Page(
        new Text("Call the toss", TextStyle.Hero.At(66), align: Side.Middle),
        TossLook.Slab("Heads", Money.Coin(96, Icon.Person), () => userTossSelection(Heads), main: true),
        TossLook.Slab("Tails", Money.Coin(96), () => userTossSelection(Tails)));
}
