namespace Game;

/// <summary>Who has won the toss. The player chooses what his side does first; the computer tells what it has chosen.</summary>
public abstract class PostTossPageBase : MatchPage
{
    private const float TimeToRead = 5;

    private readonly Text coin = new("", TextStyle.Strong.At(26), Tone.Optic, Side.Middle), result = new("", TextStyle.Hero.At(52), align: Side.Middle);
    private readonly Row choice, announcement;
    private bool decided;

    protected PostTossPageBase()
    {
        choice = new Row(
            14,
            TossLook.Slab("Bat", Icon.Bat.Sized(70, Tone.OnOptic), () => resultSelection(1), main: true),
            TossLook.Slab("Bowl", Icon.Ball.Sized(70, Tone.Text), () => resultSelection(0))).Packed(along: Side.Middle);
        announcement = new Row(0, new Button("Continue", showGameScreen, main: true, height: 60).Size(260)).Packed(along: Side.Middle);
    }

    public override int Order => PageLayer.Page;

    public override bool TakesKeys => true;

    public override void ShowMe()
    {
        decided = false;
        showResult();
        base.ShowMe();
    }

    /// <summary>The other player has won, and chooses.</summary>
    public void Watch()
    {
        (decided, choice.On, announcement.On) = (true, false, false);
        (coin.Value, result.Value) = ("YOU LOST THE TOSS", "PLEASE WAIT FOR YOUR OPPONENT'S RESULT......");
        base.ShowMe();
    }

    /// <param name="batsFirst">1 when the player's side bats, 0 when it bowls.</param>
    public void resultSelection(int batsFirst)
    {
        if (!decided && choice.On)
        {
            decided = true;
            Cheer();
            GameModelScript.TakeFirstInnings(batsFirst == 1);
        }
    }

    /// <summary>Goes on, however often it is asked to.</summary>
    public void showGameScreen()
    {
        Cancel(showGameScreen);
        if (!decided)
        {
            decided = true;
            GameModelScript.playerCongratsEachOther();
        }
    }

    protected override void Step()
    {
        if (announcement.On && Input.Pressed(Key.S))
        {
            showGameScreen();
        }
    }

    protected override Widget Layout() => TossLook.Page(new Column(2, coin, result), choice, announcement);

    private void showResult()
    {
        var (won, calledHeads) = (GameModelScript.tossResultStr == TossResult.UserWon, GameModelScript.coinResult == PreTossPageBase.Heads);
        (choice.On, announcement.On) = (won, !won);
        if (won)
        {
            (coin.Value, result.Value) = (calledHeads ? "Heads it is!" : "Tails it is!", "WHAT DO YOU CHOOSE?");
            return;
        }
        var bats = GameModelScript.tossResultStr == TossResult.OpponentBats;
        coin.Value = calledHeads ? "Oops, it's Tails!" : "Oops, it's Heads!";
        result.Value = $"OPPONENT HAS WON THE TOSS AND ELECTED TO {(bats ? "BAT" : "BOWL")} FIRST...";
        Cheer();
        After(TimeToRead, showGameScreen);
    }

    private static void Cheer()
    {
        if (CONTROLLER.sndController is { } sound)
        {
            sound.weightageValue = 5;
            sound.Run(sound.PlayCheerSoundAmbience);
        }
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class PostTossPage : PostTossPageBase;
