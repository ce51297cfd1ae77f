namespace Game;

/// <summary>Who has won the toss decides what his side does.</summary>
public abstract class PostTossPageBase : MatchPage
{
    private const float TimeToRead = 2;

    private readonly Text decision = new("", TextStyle.Title);

    public override void ShowMe()
    {
        CONTROLLER.meFirstBatting = Dice.Below(0, 2);
        decision.Value = CONTROLLER.meFirstBatting == 1 ? "You bat first" : "You bowl first";
        base.ShowMe();
        After(TimeToRead, GameModelScript.playerCongratsEachOther);
    }

    protected override Widget Layout() => new Layers(Marks.Note(decision).At(.5f, 1, 0, -90));
}

/// <summary>In a match against the computer.</summary>
public sealed class PostTossPage : PostTossPageBase;
