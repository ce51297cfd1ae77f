/*
 * Draws the squad page from Draft and turns taps into places in the squad. The constructor makes
 * the tabs, the scrolling row and the keeper panel, which Ready adds to the scene, and Layout
 * arranges the page. Refresh runs from Show, after a change of tab and after each PllClick; it
 * rewrites the texts and replaces the cards, so no card has to follow the draft by itself.
 */
namespace Game;

/// <summary>The squad as cards in two rows; who is out stands there without colours.</summary>
public sealed partial class SquadManager
{
    private const int Rows = 2;
    private const float Gap = 12;

    private readonly Text club = new("", TextStyle.Label, Tone.Optic), draftText = new("", TextStyle.Big.At(44));
    private readonly Row content = new(Gap), entryObj;
    private readonly ScrollView scrollRect;
    private readonly Tabs filters;

    public SquadManager()
    {
        filters = new Tabs(0, _ => Refresh(), "All", "Wicketkeeper", "Batter", "All-rounder", "Bowler");
        scrollRect = new ScrollView(content, sideways: true) { HasSoftEnds = true };
        entryObj = Fee(() => entryFee);
        keeperSelectionPanel = new KeeperSelectionPanel(this);
    }

    /// <summary>
    /// Tab 0 is "All" and gives null; the others are one ahead of the enum, so tab 3 gives role 2,
    /// AllRounder. The labels must keep the order of PlayerRole.
    /// </summary>
    private PlayerRole? Filter => filters.Chosen > 0 ? (PlayerRole)(filters.Chosen - 1) : null;

    /// <summary>
    /// Takes a function because entryFee is set from outside after the constructor has built this
    /// row.
    /// </summary>
    internal static Row Fee(Func<int> amount) =>
        new Row(10, new Text("Entry fee", TextStyle.Label, Tone.Text2), Money.Coin(26), new LiveNumber(amount)).Packed(along: Side.Middle);

    protected override void Ready()
    {
        base.Ready();
        new SceneObject("KeeperSelectionPanel", Owner).Add(keeperSelectionPanel);
    }

    protected override Widget Layout() => Page.Of(
        PageBackdrop.Dim(),
        Page.Header(club, new Text("Pick your eleven", TextStyle.Title), GoBack, Page.Wallet()),
        new Row(12, filters, new Space(), new Text("Drafted", TextStyle.Label, Tone.Text2), draftText),
        scrollRect.Grow(),
        Page.Foot(new Row(20, entryObj, new Button("Start match", StartMatch, main: true, height: 60).Size(240)), ("ESC", "Back")));

    private void Refresh()
    {
        // Draft is null until the first Show, and the tabs can call this earlier.
        if (Draft is null)
        {
            return;
        }
        club.Value = CONTROLLER.TeamList[CONTROLLER.myTeamIndex].teamName;
        (draftText.Value, draftText.Colour) = ($"{Draft.Count:00}/11", Draft.Problem is null ? Tone.Optic : Tone.Warn);
        entryObj.On = HasFee;
        foreach (var role in Enum.GetValues<PlayerRole>())
        {
            // Counts go by RoleOf alone, so a keeper with a batting skill of 50 is listed under
            // Batter too but counted only as a keeper.
            filters.Count((int)role + 1, Draft.CountOf(role));
        }
        var shown = Enumerable.Range(0, Draft.Players.Length).Where(place => Filter is not { } filter || SquadDraft.Shows(filter, Draft.Players[place]));
        // Five cards make columns of 2, 2 and 1; the fixed height, two cards and one gap, is the
        // same for the short column.
        content.Fill([.. shown.Chunk(Rows).Select(pair => new Column(Gap, [.. pair.Select(Card)]).Size(height: Rows * (PlayerEntity.CardHeight + Gap) - Gap))]);
    }

    private PlayerEntity Card(int place) =>
        new(Draft.Players[place], Draft.Has(place), Draft.IsCaptain(place), () => PllClick(place), () => ProfileClick(place));
}
