/*
 * Lets one player pick the two openers or the next batter while the other looks on, with
 * ChoiceTurn holding whose turn it is. Ask opens the page on both sides, Look shows the other
 * player's picks, and one of the two Settle methods stores the answer: a pair for the openers, one
 * index for whoever comes in.
 */
namespace Game;

/// <summary>The batting player names his openers and who comes in, and the other one sees each pick as it is made.</summary>
public sealed class MP_BatsmanSelection(MultiplayerManager room) : BatsmanSelectionBase, IDecisionPage<(int Striker, int Partner)>, IDecisionPage<int>
{
    private readonly ChoiceTurn turn = new();

    protected override bool IsAsked => turn is { IsMine: true, IsMade: false };

    protected override string Heading => turn.IsMine ? base.Heading : $"{room.OpponentName}'s {(waitingForOpeners ? "openers" : "next batter")}";

    /// <summary>
    /// A made choice is tested first because its words are the same for both players. After that an
    /// index below 0 means that this opener is still to be named.
    /// </summary>
    protected override string Question =>
        turn.IsMade ? waitingForOpeners ? $"{Name(strikerIndex)} and {Name(nonstrikerIndex)} open" : $"{Name(currentBatsmanIndex)} comes in"
        : !turn.IsMine ? "Please wait... Your opponent is selecting the batsman"
        : !waitingForOpeners ? "Select batsman"
        : strikerIndex < 0 ? "Select striker"
        : nonstrikerIndex < 0 ? "Select non-striker"
        : "Your openers";

    /// <summary>
    /// Nobody is marked beforehand, so the question begins with the striker.
    /// </summary>
    protected override (int Striker, int Partner) Proposed => (-1, -1);

    public void Ask(bool isMine)
    {
        turn.Begin(isMine);
        ShowMe();
    }

    public void Look(int pick)
    {
        // A pick past the end of the squad is passed over.
        if (pick < Squad.Length)
        {
            Pick(pick);
        }
    }

    public void Settle((int Striker, int Partner) answer)
    {
        (strikerIndex, nonstrikerIndex) = answer;
        // The answer is stored first, since the question names these players once the turn is
        // settled.
        Settle();
    }

    public void Settle(int answer)
    {
        currentBatsmanIndex = answer;
        Settle();
    }

    /// <summary>Whoever is marked opens, and the first of the others where somebody is missing.</summary>
    public void ChooseRest()
    {
        // Ends only when CanContinue holds. With the striker at 0 and no partner, row 0 is skipped
        // and row 1 picked.
        for (var row = 0; !CanContinue; row++)
        {
            if (row != strikerIndex && row != nonstrikerIndex)
            {
                Pick(row);
            }
        }
        NavigateToNextPage();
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

    private void Settle()
    {
        turn.Settle();
        // Rows are marked before the others pale, because Pale locks whatever is still free.
        MarkRows();
        ChoiceTurn.Pale(rows);
    }

    private string Name(int row) => Squad[row].ScoreboardName;
}
