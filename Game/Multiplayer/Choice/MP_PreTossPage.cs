/*
 * Lets one player call heads or tails while the other waits, and then shows the call to both. Ask
 * decides which of them this machine has, and Settle words the same answer for either.
 */
namespace Game;

/// <summary>One player calls while the coin is in the air.</summary>
public sealed class MP_PreTossPage : PreTossPageBase, IDecisionPage<string>
{
    private readonly MultiplayerManager room;
    private readonly TossQuestion question;
    /// <summary>
    /// Kept from Ask, because Settle is given the call but not who made it.
    /// </summary>
    private bool isMine;

    public MP_PreTossPage(MultiplayerManager room)
    {
        this.room = room;
        // Heads comes first, as Settle lights the first slab when the call was heads.
        question = new(
            new("Heads", static _ => Money.Coin(88, Icon.Person), () => userTossSelection(Heads)),
            new("Tails", static _ => Money.Coin(88), () => userTossSelection(Tails)));
    }

    public void Ask(bool isMine)
    {
        this.isMine = isMine;
        if (isMine)
        {
            question.Ask("", "Call the toss");
        }
        else
        {
            question.Watch("The coin decides who chooses", $"{room.OpponentName} calls the toss");
        }
        ShowMe();
    }

    public void Settle(string answer)
    {
        // Whatever is not Heads is shown as tails.
        var word = answer == Heads ? "heads" : "tails";
        if (isMine)
        {
            question.Settle(answer == Heads, $"You call {word}");
        }
        else
        {
            question.Tell("The coin decides who chooses", $"{room.OpponentName} calls {word}");
        }
    }

    protected override void Step() => question.TakeKeys();

    protected override Widget Layout() => question;
}
