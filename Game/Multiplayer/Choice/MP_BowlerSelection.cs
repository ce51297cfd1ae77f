namespace Game;

/// <summary>The bowling player names who bowls next, and the other one sees each pick as it is made.</summary>
public sealed class MP_BowlerSelection : BowlerSelectionBase, IDecisionPage<int>
{
    private readonly ChoiceTurn turn = new();

    protected override bool IsAsked => turn is { IsMine: true, IsMade: false };

    protected override string Question => turn.IsMade ? $"{Squad[Turns.CurrentPlayer].ScoreboardName} bowls"
        : turn.IsMine ? "Select bowler"
        : "Please wait... Your opponent is selecting the bowler";

    public void Ask(bool isMine)
    {
        turn.Begin(isMine);
        // The other player may have ended the scene that this one was about to end.
        GiveTimeToLook();
        ShowMe();
        if (isMine)
        {
            // Somebody is marked from the start.
            GameModelScript.OnPicked(Turns.currentBowler);
        }
    }

    public void Look(int pick)
    {
        if (pick < Turns.BowlersIndexArray.Length)
        {
            Pick(pick);
        }
    }

    public void Settle(int answer)
    {
        turn.Settle();
        Pick(answer);
        ChoiceTurn.Pale(rows);
    }

    /// <summary>The page goes when both machines know.</summary>
    public override void NavigateToNextPage()
    {
        if (Owner.On && CanContinue)
        {
            GoOn();
        }
    }

    protected override Widget Head(Widget words) => turn.Head(words);

    protected override Widget Foot(Widget keys) => turn.Foot(keys);
}
