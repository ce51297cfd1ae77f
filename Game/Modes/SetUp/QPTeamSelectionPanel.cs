namespace Game;

public enum SelectionType { None, HomeTeam, OpponnetTeam }

/// <summary>
/// Chooses the opponent of a single match, or for gold another club to play it with. The tile of a club marks it, the main button
/// takes it, and the club that is left out has no tile.
/// </summary>
public sealed class QPTeamSelectionPanel : PanelAbove
{
    /// <summary>Who strikes a key twice has not yet seen the club that the first stroke has marked, and pays for none.</summary>
    private const float SecondsToSee = .4f;

    /// <summary>The club without a tile, and the marked one; -1 for none.</summary>
    public int excludedIndex = -1, selectedIndex = -1;

    /// <summary>Whether the player looks for a club of his own or for an opponent.</summary>
    public SelectionType selectionType;

    private readonly QuickPlayManager quickPlayManager;
    private readonly ClubTile[] opponentElements;
    private readonly Text title = new("", TextStyle.Title);
    private readonly ClubsFaceToFace clubs = new();
    private readonly Button confirm;
    private float markedAt;

    /// <summary>Whom he meets who takes his opponent's club; null until it is drawn.</summary>
    private int? stranger;

    public QPTeamSelectionPanel(QuickPlayManager quickPlayManager)
    {
        this.quickPlayManager = quickPlayManager;
        opponentElements = [.. Enumerable.Range(0, Sides.Clubs).Select(club => new ClubTile(club, () => Mark(club)))];
        confirm = new Button("", Confirm, main: true, height: 60);
    }

    private bool IsForOpponent => selectionType != SelectionType.HomeTeam;

    /// <summary>What the pick costs, in gold.</summary>
    private int Price => IsForOpponent ? 0 : CONTROLLER.tryAnotherClubCost;

    public override void Show()
    {
        base.Show();
        title.Value = IsForOpponent ? "Who dares?" : "Play as another club";
        Array.ForEach(opponentElements, tile => tile.On = tile.Club != excludedIndex);
        Mark(selectedIndex >= 0 ? selectedIndex : Array.Find(opponentElements, tile => tile.On)!.Club);
    }

    public override void Disable()
    {
        base.Disable();
        ResetAll();
    }

    public override void ResetAll() => (excludedIndex, selectedIndex, selectionType, stranger) = (-1, -1, SelectionType.None, null);

    public void OnTeamSelected(int teamIndex)
    {
        if (IsForOpponent)
        {
            quickPlayManager.SetOpponentTeam(teamIndex);
        }
        else
        {
            quickPlayManager.SetTeamIndexes(teamIndex, OpponentOf(teamIndex));
            Wallet.Revise_Gold(Wallet.Spend, Price);
        }
        Disable();
    }

    protected override Widget Layout() => Page.Of(
        clubs,
        Page.Header(new Text("Clubs of the league", TextStyle.Label), title, Disable, Page.Wallet()),
        new Space(),
        new Row(10, opponentElements).Packed(Side.Stretch).Size(height: 84),
        Page.Foot(confirm, ("ESC", "Back"), ("ENTER", "Choose")));

    private int OpponentOf(int club) => club == CONTROLLER.opponentTeamIndex
        ? stranger ??= Dice.OneOf([.. opponentElements.Select(static tile => tile.Club).Where(other => other != club)])
        : CONTROLLER.opponentTeamIndex;

    private void Confirm()
    {
        if (Price == 0 || Clock.Real > markedAt + SecondsToSee)
        {
            OnTeamSelected(selectedIndex);
        }
    }

    private void Mark(int club)
    {
        (selectedIndex, markedAt) = (club, Clock.Real);
        Array.ForEach(opponentElements, tile => tile.IsChosen = tile.Club == club);
        clubs.Show(IsForOpponent ? CONTROLLER.myTeamIndex : club, IsForOpponent ? club : OpponentOf(club));
        var name = QuickPlayManager.TwoLines(CONTROLLER.TeamList[club].teamName).Last;
        confirm.Value = IsForOpponent ? $"Challenge the {name}" : Price > 0 ? $"Play as the {name} for {PlainNumber.Write(Price)} gold" : $"Play as the {name}";
    }
}
