/*
 * Builds and refreshes the page on which the player picks his squad. Layout sets up the widgets
 * once, with the keeper question as a second layer on top; Refresh then fills them from the draft,
 * which Show in the other half of the class creates. Every card carries its place in
 * draft.Players, and clicks hand that place back to the draft, after which the cards are built
 * anew.
 */
namespace Game;

/// <summary>The squad as cards in two rows; who is out stands there without colours.</summary>
public sealed partial class SquadManager
{
    private const int Rows = 2;

    private readonly Text club = new("", TextStyle.Label, Tone.Optic), draftText = new("", TextStyle.Big.At(44)), entryCoinsText = new("", TextStyle.Number);
    private readonly Row content = new(12), entryObj, selectionContent = new(16);
    private readonly Layers keeperSelectionPanel = new();
    private readonly Tabs filters;
    /// <summary>
    /// A place in draft.Players, not in draft.Keepers; NextFromCaptainSelection starts the match
    /// with it.
    /// </summary>
    private int choosenKeeperIndex;

    public SquadManager()
    {
        filters = new Tabs(0, _ => Refresh(), "All", "Wicketkeeper", "Batter", "All-rounder", "Bowler");
        entryObj = new Row(10, new Text("Entry fee", TextStyle.Label, Tone.Text2), Money.Coin(26), entryCoinsText);
    }

    /// <summary>
    /// Tab 0 shows everybody and gives null; tab 1 is the role with value 0, so the tab labels must
    /// stand in the order of PlayerRole.
    /// </summary>
    private PlayerRole? Filter => filters.Chosen > 0 ? (PlayerRole)(filters.Chosen - 1) : null;

    protected override Widget Layout()
    {
        keeperSelectionPanel.Fill(
            new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
            new Plate(Skin.Card, 36, new Column(
                22, new Text("Who keeps wicket?", TextStyle.Title, align: Side.Middle), selectionContent.Packed(along: Side.Middle),
                new Button("Start match", NextFromCaptainSelection, main: true, height: 60))).At(.5f, .5f));
        return new Layers(
            Page.Of(
                PageBackdrop.Dim(),
                Page.Header(club, new Text("Pick your eleven", TextStyle.Title), GoBack, Page.Wallet()),
                new Row(12, filters, new Space(), new Text("Drafted", TextStyle.Label, Tone.Text2), draftText),
                new ScrollView(content, sideways: true) { HasSoftEnds = true }.Grow(),
                Page.Foot(new Row(20, entryObj, new Button("Start match", StartMatch, main: true, height: 60).Size(240)), ("ESC", "Back"))),
            keeperSelectionPanel);
    }

    private void Refresh()
    {
        // The draft is null until Show has made one, although its type denies it, and the tabs can
        // call this method too.
        if (draft is null)
        {
            return;
        }
        // The count keeps its warning colour while the draft names a problem. The fee appears only
        // above zero and when a set-up page opened this one.
        club.Value = CONTROLLER.TeamList[CONTROLLER.myTeamIndex].teamName;
        (draftText.Value, draftText.Colour) = ($"{draft.Count:00}/11", draft.Problem is null ? Tone.Optic : Tone.Warn);
        (entryObj.On, entryCoinsText.Value) = (setUp is not null && entryFee > 0, CONTROLLER.NumberSystem(entryFee));
        filters.Count(0, draft.Players.Length);
        foreach (var role in Enum.GetValues<PlayerRole>())
        {
            filters.Count((int)role + 1, draft.CountOf(role));
        }
        // Filters places rather than players, so a card still points at the right man when others
        // are hidden.
        var shown = Enumerable.Range(0, draft.Players.Length).Where(place => Filter is not { } filter || SquadDraft.Shows(filter, draft.Players[place]));
        // Cards run down each column first: seven of them make four columns, the last with a
        // single card.
        content.Fill([.. shown.Chunk(Rows).Select(pair => new Column(12, [.. pair.Select(Card)]))]);
    }

    private PlayerEntity Card(int place) => new(draft.Players[place], draft.Has(place), draft.IsCaptain(place), () => PllClick(place), () => ProfileClick(place));

    private void EnableKeeperSelection()
    {
        // Reached from StartMatch unless the draft has exactly one keeper; the usual one is marked
        // beforehand.
        choosenKeeperIndex = draft.UsualKeeper;
        ShowKeepers();
        keeperSelectionPanel.On = true;
    }

    /// <summary>
    /// Here the mark means the chosen keeper, not a drafted man, so each choice rebuilds the cards
    /// to move it.
    /// </summary>
    private void ShowKeepers() => selectionContent.Fill([.. draft.Keepers.Select(place => new PlayerEntity(
        draft.Players[place], place == choosenKeeperIndex, draft.IsCaptain(place), () => ChooseKeeper(place), null))]);

    private void ChooseKeeper(int place)
    {
        choosenKeeperIndex = place;
        ShowKeepers();
    }
}
