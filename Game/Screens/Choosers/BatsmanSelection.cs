/*
 * Lets the player name two openers while no wicket has fallen, and otherwise the one batter who
 * comes in next. ShowMe decides between the two and sets the proposed rows; Pick changes them, and
 * MarkRows then shows the state of every row and whether the choice is complete. Continue, by
 * button or key, hides the page and calls GoOn, which hands the chosen rows to the match.
 * waitingForOpeners steers all of these, so it has to be set before the rows are marked.
 */
namespace Game;

/// <summary>The player's side chooses its openers, and after each wicket who comes in.</summary>
public abstract class BatsmanSelectionBase : ChoicePage
{
    /// <summary>The rows of the openers; -1 while one is missing.</summary>
    protected int strikerIndex = -1, nonstrikerIndex = -1;

    /// <summary>The place to fill after a wicket, and the row of who fills it.</summary>
    protected int nextBatsmanIndex, currentBatsmanIndex;

    /// <summary>The row that the player pointed at last.</summary>
    private int shownRow;

    protected bool waitingForOpeners;

    private bool AreOpenersNamed => strikerIndex >= 0 && nonstrikerIndex >= 0;

    protected override PlayerInfo[] Squad => Sides.Batting.PlayerList;

    protected override int Club => Sides.UserBats ? CONTROLLER.myTeamIndex : CONTROLLER.opponentTeamIndex;

    protected override string Heading => !waitingForOpeners ? Sides.BattingClub.Score
        : IsAsked && AreOpenersNamed ? "To change them, first take one out"
        : "Openers";

    protected override string Question => waitingForOpeners ? "Choose your openers" : "Choose your next batter";

    /// <summary>Who is marked as an opener before the player has picked anybody.</summary>
    protected virtual (int Striker, int Partner) Proposed => (0, 1);

    public override void ShowMe()
    {
        AutoSave.SaveOnce();
        var wickets = Sides.BattingClub.currentMatchWickets;
        waitingForOpeners = wickets == 0;
        (strikerIndex, nonstrikerIndex) = Proposed;
        // The openers hold rows 0 and 1, and each wicket brings in one more: after 2 wickets, rows
        // 0 to 2 have batted and row 3 is next. nextBatsmanIndex then stays as the border of the
        // locked rows, while currentBatsmanIndex follows the player's picks.
        nextBatsmanIndex = currentBatsmanIndex = wickets + 1;
        shownRow = waitingForOpeners ? 0 : currentBatsmanIndex;
        // The page has 11 rows, so a longer squad would run past their end.
        for (var row = 0; row < Squad.Length; row++)
        {
            var player = Squad[row];
            rows[row].Show(player, Club, RoleIcon(player), player.BatsmanList.BattingHand == "L" ? "Left Hand Batter" : "Right Hand Batter");
            rows[row].CanBeTakenBack = waitingForOpeners;
        }
        MarkRows();
        Open();
        GiveTimeToLook();
    }

    public void resetPanel() => HideMe();

    /// <summary>
    /// Reached through NavigateToNextPage only when the choice is complete, so neither opener is -1
    /// here.
    /// </summary>
    protected override void GoOn()
    {
        if (waitingForOpeners)
        {
            GameModelScript.TakeOpeners(strikerIndex, nonstrikerIndex);
        }
        else
        {
            GameModelScript.Wickets.TakeBatsman(currentBatsmanIndex);
            // The match may be left while he walks in.
            AutoSave.SaveNow();
        }
    }

    /// <summary>
    /// Picking a named opener takes him out, and the next pick fills the gap, the striker's first.
    /// From 0 and 1, picking 0 and then 4 makes 4 the striker and leaves 1 his partner. With both
    /// named, picking a third man only shows his card.
    /// </summary>
    protected override void Pick(int row)
    {
        shownRow = row;
        if (!waitingForOpeners)
        {
            currentBatsmanIndex = row;
        }
        else if (row == strikerIndex)
        {
            strikerIndex = -1;
        }
        else if (row == nonstrikerIndex)
        {
            nonstrikerIndex = -1;
        }
        else if (strikerIndex < 0)
        {
            strikerIndex = row;
        }
        else if (nonstrikerIndex < 0)
        {
            nonstrikerIndex = row;
        }
        MarkRows();
    }

    protected override void Step()
    {
        // No check is needed here: NavigateToNextPage does nothing while the page is off or the
        // choice incomplete.
        if (Input.Pressed(Key.S))
        {
            NavigateToNextPage();
        }
    }

    protected void MarkRows()
    {
        for (var row = 0; row < Squad.Length; row++)
        {
            var (state, note) = waitingForOpeners ? Opener(row) : Newcomer(row);
            Mark(row, state, note);
        }
        var shown = Squad[shownRow];
        LoadCharacterAssets.PrepareBatsman(shown);
        // After a wicket somebody is proposed from the start, so only missing openers hold back
        // Continue.
        Present(
            shown, shown.BatsmanList.BattingHand == "L" ? "Left Hand Batter" : "Right Hand Batter",
            isComplete: !waitingForOpeners || AreOpenersNamed);
    }

    private (RowState State, string Note) Opener(int row)
    {
        if (row == strikerIndex)
        {
            return (RowState.Chosen, "Striker");
        }
        return row == nonstrikerIndex ? (RowState.Chosen, "Non-striker") : (RowState.Free, "");
    }

    /// <summary>
    /// Rows above the border have been in already and stay locked, whether the man is still batting
    /// or out. From the border on, anybody may be preferred to the one proposed.
    /// </summary>
    private (RowState State, string Note) Newcomer(int row)
    {
        if (row >= nextBatsmanIndex)
        {
            return row == currentBatsmanIndex ? (RowState.Chosen, "Comes in") : (RowState.Free, "");
        }
        return (RowState.Locked, Squad[row].BatsmanList.Status == "NOT OUT" ? "Batting" : "Out");
    }
}

/// <summary>In a match against the computer.</summary>
public sealed class BatsmanSelection : BatsmanSelectionBase;
