/*
 * Tells the result of the toss and passes the match on exactly once per showing. ShowMe clears the
 * flag that both ways out share: resultSelection takes a winner's choice, showGameScreen leaves
 * after a lost toss, by button, key or timer. Whichever comes first sets the flag, and the other
 * then does nothing. The derived page switches between the two slabs and the announcement by who
 * has won.
 */
namespace Game;

/// <summary>Who has won the toss, and what he chooses to do first.</summary>
public abstract class PostTossPageBase : MatchPage
{
    private bool decided;

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    protected bool HasWon => GameModelScript.Toss.tossResultStr == TossResult.UserWon;

    public override void ShowMe()
    {
        decided = false;
        GiveTimeToLook();
        base.ShowMe();
    }

    /// <param name="batsFirst">1 when the player's side bats, 0 when it bowls.</param>
    public void resultSelection(int batsFirst)
    {
        // A second press, or a choice after a lost toss, is ignored; resultSelection(1) passes
        // true, so the player's side bats.
        if (!decided && HasWon)
        {
            decided = true;
            Cheer();
            GameModelScript.Toss.TakeFirstInnings(batsFirst == 1);
        }
    }

    /// <summary>Goes on, however often it is asked to.</summary>
    public void showGameScreen()
    {
        // Drops the pending timer when the button or the key came first.
        Cancel(showGameScreen);
        if (!decided)
        {
            decided = true;
            GameModelScript.Toss.playerCongratsEachOther();
        }
    }

    protected static void Cheer()
    {
        if (CONTROLLER.sndController is { } sound)
        {
            sound.weightageValue = 5;
            sound.Run(sound.PlayCheerSoundAmbience);
        }
    }
}

/// <summary>In a match against the computer, which tells at once what it has chosen.</summary>
public sealed class PostTossPage : PostTossPageBase
{
    private const float TimeToRead = 5;

    private readonly Text coin = new("", TextStyle.Strong.At(26), Tone.Optic, Side.Middle), result = new("", TextStyle.Hero.At(52), align: Side.Middle);
    private readonly Row choice, announcement;

    public PostTossPage()
    {
        choice = new Row(
            14,
            TossLook.Slab("Bat", Icon.Bat.Sized(70, Tone.OnOptic), () => resultSelection(1), main: true),
            TossLook.Slab("Bowl", Icon.Ball.Sized(70, Tone.Text), () => resultSelection(0))).Packed(along: Side.Middle);
        announcement = new Row(0, new Button("Continue", showGameScreen, main: true, height: 60).Size(260)).Packed(along: Side.Middle);
    }

    public override void ShowMe()
    {
        base.ShowMe();
        // Serves as the player's call: with heads, a won toss reads "Heads it is!" and a lost one
        // "Oops, it's Tails!".
        var calledHeads = GameModelScript.Toss.coinResult == PreTossPageBase.Heads;
        (choice.On, announcement.On) = (HasWon, !HasWon);
        if (HasWon)
        {
            (coin.Value, result.Value) = (calledHeads ? "Heads it is!" : "Tails it is!", "WHAT DO YOU CHOOSE?");
            return;
        }
        // Any other result than OpponentBats reads as BOWL here, since a win has already returned.
        var bats = GameModelScript.Toss.tossResultStr == TossResult.OpponentBats;
        coin.Value = calledHeads ? "Oops, it's Tails!" : "Oops, it's Heads!";
        result.Value = $"OPPONENT HAS WON THE TOSS AND ELECTED TO {(bats ? "BAT" : "BOWL")} FIRST...";
        Cheer();
        // Only a lost toss goes on by itself; a winner has to choose.
        After(TimeToRead, showGameScreen);
    }

    protected override void Step()
    {
        if (announcement.On && Input.Pressed(Key.S))
        {
            showGameScreen();
        }
    }

    protected override Widget Layout() => TossLook.Page(new Column(-4, coin, result), choice, announcement);
}
