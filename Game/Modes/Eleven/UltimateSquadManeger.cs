namespace Game;

public enum U11CurrentTabState { U11TabState, ULTabState, LTabState }

/// <summary>What the player is about to do; the next player whom he presses completes it.</summary>
public enum SquadStep { None, Draft, Replace, ReverseReplace, Captain, Keeper }

/// <summary>
/// The way from a press to a change of the eleven: which list shows, and who waits for whom. It knows no page; whatever is
/// pressed in whatever order leads back to the eleven or to a list.
/// </summary>
/// <param name="tell">Says to the player why something is not done.</param>
public sealed class UltimateSquadManeger(OwnEleven eleven, Action<string> tell)
{
    private const string Empty = "You need to add players to your Zezodadu 11 first",
        NobodyKeeps = "Can't assign the Wicketkeeper role to bowlers. Choose a batter or wicketkeeper.",
        NobodyWaits = "No unlocked players available.",
        NoPlayers = "No players available... You can purchase players through Daily deals and Combo deals in the store.",
        AllUnlocked = "You have unlocked all the players.";

    private int? place;

    public OwnEleven Eleven => eleven;

    public UltimateTeamSquad Unlocked { get; } = new(() => eleven.Unlocked, NoPlayers);

    public UltimateTeamSquad Locked { get; } = new(() => eleven.Locked, AllUnlocked);

    public U11CurrentTabState CurrentTabState { get; private set; }

    public SquadStep Step { get; private set; }

    /// <summary>Who goes out, or who waits to come in.</summary>
    public BioData? Waiting { get; private set; }

    /// <summary>The player of the eleven whose card offers to replace him.</summary>
    public BioData? Opened { get; private set; }

    /// <summary>The empty place that the next player takes.</summary>
    public int? ChosenPlace => Step == SquadStep.Draft ? place : null;

    /// <summary>Shows a list. What was begun is forgotten.</summary>
    public void ActivateTab(U11CurrentTabState tab)
    {
        TabResetAction();
        CurrentTabState = tab;
    }

    /// <summary>Takes back what was begun, and shows where it began.</summary>
    /// <returns>False where nothing was begun.</returns>
    public bool GoBack()
    {
        if (Step == SquadStep.None && Opened is null)
        {
            return false;
        }
        ActivateTab(Step == SquadStep.ReverseReplace ? U11CurrentTabState.ULTabState : U11CurrentTabState.U11TabState);
        return true;
    }

    /// <summary>An empty place was pressed: the player looks for somebody to fill it.</summary>
    public void DraftInitialise(int empty)
    {
        ActivateTab(U11CurrentTabState.ULTabState);
        (Step, place) = (SquadStep.Draft, empty);
    }

    /// <summary>Brings in an owned player: where somebody goes out, into the chosen place, or into the first empty one.</summary>
    public void DraftOrReplaceAction(BioData player)
    {
        if (Step == SquadStep.Replace)
        {
            Change(Waiting!, player, U11CurrentTabState.U11TabState);
        }
        else if (eleven.IsFull)
        {
            ActivateTab(U11CurrentTabState.U11TabState);
            (Step, Waiting) = (SquadStep.ReverseReplace, player);
        }
        else
        {
            var problem = eleven.Draft(player, place ?? eleven.Places.TakeWhile(each => each is not null).Count());
            Unlocked.Refresh();
            ActivateTab(U11CurrentTabState.U11TabState);
            Tell(problem);
        }
    }

    /// <summary>Somebody of the eleven shall go: for the player who waits, or for one who is chosen next.</summary>
    public void ReplaceInitialise(BioData player)
    {
        if (Step == SquadStep.ReverseReplace)
        {
            Change(player, Waiting!, U11CurrentTabState.ULTabState);
        }
        else if (Unlocked.All.Count == 0)
        {
            Tell(NobodyWaits);
        }
        else
        {
            ActivateTab(U11CurrentTabState.ULTabState);
            (Step, Waiting) = (SquadStep.Replace, player);
        }
    }

    /// <summary>A card of the eleven was pressed.</summary>
    public void SelectMeU11(BioData player)
    {
        switch (Step)
        {
            case SquadStep.ReverseReplace:
                ReplaceInitialise(player);
                break;
            case SquadStep.Captain:
                eleven.MakeCaptain(player);
                TabResetAction();
                break;
            case SquadStep.Keeper when OwnEleven.CanKeep(player):
                eleven.MakeKeeper(player);
                TabResetAction();
                break;
            case SquadStep.None:
                Opened = Opened == player ? null : player;
                break;
        }
    }

    /// <summary>The next player pressed leads the side; pressed again, nobody else does.</summary>
    public void CaptainSelection() => Choose(SquadStep.Captain, eleven.Players.Count == 0 ? Empty : null);

    public void WickkiSelction() =>
        Choose(SquadStep.Keeper, eleven.Players.Count == 0 ? Empty : !eleven.Players.Any(OwnEleven.CanKeep) ? NobodyKeeps : null);

    /// <summary>Forgets what was begun.</summary>
    public void TabResetAction()
    {
        Step = SquadStep.None;
        Waiting = null;
        Opened = null;
        place = null;
    }

    private void Choose(SquadStep step, string? problem)
    {
        if (Step is not SquadStep.None && Step != step)
        {
            return;
        }
        var isBegun = Step == step;
        TabResetAction();
        if (!isBegun && problem is null)
        {
            Step = step;
        }
        Tell(problem);
    }

    private void Change(BioData leaves, BioData comes, U11CurrentTabState next)
    {
        var problem = eleven.Replace(leaves, comes);
        ActivateTab(next);
        Tell(problem);
    }

    private void Tell(string? problem)
    {
        if (problem is not null)
        {
            tell(problem);
        }
    }
}
