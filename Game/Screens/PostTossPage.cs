namespace Game;

/// <summary>Who has won the toss decides what his side does.</summary>
public sealed class PostTossPage : MatchPage
{
    public override void ShowMe()
    {
        CONTROLLER.meFirstBatting = Dice.Below(0, 2);
        After(0, GameModelScript.playerCongratsEachOther);
    }
}
