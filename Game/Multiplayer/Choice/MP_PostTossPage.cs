/*
 * Asks the winner of the toss to bat or bowl and tells both players the outcome, with TossQuestion
 * drawing the words and answers. Ask opens the page with two answers or with a wait, and Settle
 * replaces them by what was chosen.
 */
using SkiaSharp;

namespace Game;

/// <summary>Who has won the toss bats or bowls, and both read what he has chosen.</summary>
public sealed class MP_PostTossPage : PostTossPageBase, IDecisionPage<bool>
{
    private readonly TossQuestion question;

    /// <summary>
    /// Bat has to stay the first answer: Settle passes true for batting, and TossQuestion lights
    /// its first slab for true.
    /// </summary>
    public MP_PostTossPage() => question = new(
        new("Bat", static isLit => Icon.Bat.Sized(66, Ink(isLit)), () => resultSelection(1)),
        new("Bowl", static isLit => Icon.Ball.Sized(66, Ink(isLit)), () => resultSelection(0)));

    public void Ask(bool isMine)
    {
        if (isMine)
        {
            question.Ask(
                GameModelScript.Toss.coinResult == PreTossPageBase.Heads ? "Heads it is! You now control the game!" : "Tails it is! The choice is now yours!",
                "What do you choose?");
        }
        else
        {
            question.Watch("You lost the toss", "Please wait for your opponent's result......");
        }
        ShowMe();
    }

    public void Settle(bool answer)
    {
        var does = answer ? "bat" : "bowl";
        if (HasWon)
        {
            question.Settle(answer, $"You opted to {does} first......");
        }
        else
        {
            question.Tell("Opponent has won the toss", $"and elected to {does} first......");
        }
    }

    /// <summary>
    /// Keys count only while the question is open; once it is settled or told they do nothing.
    /// </summary>
    protected override void Step() => question.TakeKeys();

    protected override Widget Layout() => question;

    private static SKColor Ink(bool isLit) => isLit ? Tone.OnOptic : Tone.Text;
}
