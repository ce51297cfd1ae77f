namespace Game;

/// <summary>The player calls while the coin is in the air.</summary>
public abstract class PreTossPageBase : MatchPage
{
    public const string Heads = "heads", Tails = "tail";

    private readonly Text question = new("", TextStyle.Hero.At(66), align: Side.Middle);
    private readonly Button heads, tails;

    protected PreTossPageBase()
    {
        heads = TossLook.Slab("Heads", Money.Coin(96, Icon.Person), () => userTossSelection(Heads), main: true);
        tails = TossLook.Slab("Tails", Money.Coin(96), () => userTossSelection(Tails));
    }

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    /// <summary>The player's call; empty until he has made one.</summary>
    public string userOption { get; private set; } = "";

    public override void ShowMe()
    {
        userOption = "";
        Open("Call the toss", isAsked: true);
    }

    /// <summary>The other player calls.</summary>
    public void Watch() => Open("Your opponent calls the toss", isAsked: false);

    /// <summary>The first call counts.</summary>
    public void userTossSelection(string call)
    {
        if (userOption.Length > 0)
        {
            return;
        }
        userOption = call;
        GameModelScript.TakeCall(call);
        HideMe();
    }

    protected override Widget Layout() => TossLook.Page(question, heads, tails);

    private void Open(string text, bool isAsked)
    {
        (question.Value, heads.On, tails.On) = (text, isAsked, isAsked);
        base.ShowMe();
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class PreTossPage : PreTossPageBase;
