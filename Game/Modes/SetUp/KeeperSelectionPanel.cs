/*
 * Asks which of the draft's keepers shall keep wicket. Show marks the usual one, a press on a card
 * goes through Choose, and Confirm closes the panel and hands the marked place to the squad
 * manager, which goes on from there.
 */
namespace Game;

/// <summary>Several of the eleven could keep wicket: the player says who does, and the match begins.</summary>
public sealed class KeeperSelectionPanel(SquadManager squadManager) : PanelAbove
{
    private readonly Row selectionContent = new(16), s_entryObj = SquadManager.Fee(() => squadManager.entryFee);
    /// <summary>
    /// A place in the draft's Players, not the player's number in the league.
    /// </summary>
    private int choosenKeeperIndex;

    protected override bool Covers => false;

    public override void Show()
    {
        base.Show();
        s_entryObj.On = squadManager.HasFee;
        Choose(squadManager.Draft.UsualKeeper);
    }

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Ink.Fade(.8f), Radius: 0), 0) { Blocks = true },
        new Plate(Skin.Card, 36, new Column(
            22,
            new Text("Who keeps wicket?", TextStyle.Title, align: Side.Middle),
            selectionContent.Packed(along: Side.Middle),
            s_entryObj,
            new Button("Start match", Confirm, main: true, height: 60))).At(.5f, .5f));

    private void Choose(int keeper)
    {
        choosenKeeperIndex = keeper;
        var draft = squadManager.Draft;
        // The cards are built anew at each choice, since a PlayerEntity takes its mark only in its
        // constructor.
        selectionContent.Fill([.. draft.Keepers.Select(place =>
            new PlayerEntity(draft.Players[place], place == keeper, draft.IsCaptain(place), () => Choose(place), null))]);
    }

    private void Confirm()
    {
        Disable();
        squadManager.NextFromCaptainSelection(choosenKeeperIndex);
    }
}
