/*
 * Shows both clubs' names and crests on a plate at the top, the user's before the chip and the
 * opponent's after it, filled afresh by ShowMe at each showing.
 */
namespace Game;

/// <summary>Who plays whom, over the toss.</summary>
public sealed class TossPanelBanner : MatchPage
{
    private readonly Crest usersCrest = new(0, 56), opponentsCrest = new(0, 56);
    /// <summary>
    /// Aligned to its end, the user's name stands against his crest.
    /// </summary>
    private readonly Text user = new("", TextStyle.Heading, align: Side.End), opponent = new("", TextStyle.Heading);

    public override void ShowMe()
    {
        (usersCrest.Club, opponentsCrest.Club) = (CONTROLLER.myTeamIndex, CONTROLLER.opponentTeamIndex);
        (user.Value, opponent.Value) = (Sides.UserClub.teamName, Sides.OpponentClub.teamName);
        base.ShowMe();
    }

    protected override Widget Layout() => new Layers(new Plate(
        Skin.Glass,
        (28, 10),
        new Row(18, user.Grow(), usersCrest, Marks.Chip("Toss", Tone.Optic, 20), opponentsCrest, opponent.Grow())).Size(780).At(.5f, 0, 0, 32));
}
