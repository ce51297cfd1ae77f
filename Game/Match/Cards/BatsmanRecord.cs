/*
 * Lays out a crest beside a name and a batting hand, which UpdateRecord fills in from the team
 * list.
 */
namespace Game;

/// <summary>The next batsman's career, while he walks in.</summary>
public sealed class BatsmanRecord : MatchPage
{
    public readonly Text Name = new("", TextStyle.Heading), Style = new("", TextStyle.Label, Tone.Text2);

    private readonly Crest TeamLogo = new(0, 72);

    /// <param name="slot">His side: 0 the player's, 1 the opponent's.</param>
    public void UpdateRecord(int slot, int playerID)
    {
        var player = CONTROLLER.PlayingTeamList[slot].PlayerList[playerID];
        // The crest follows the side at bat, not slot, so both have to mean the same side.
        TeamLogo.Club = CONTROLLER.BattingTeamIndex;
        Name.Value = player.ScoreboardName.ToUpperInvariant();
        // Anything but "L", an empty text too, reads as right-handed.
        Style.Value = player.BatsmanList.BattingHand == "L" ? "LEFT HAND BATTER" : "RIGHT HAND BATTER";
    }

    protected override Widget Layout() => new Layers(CardLook.Card(
        TeamLogo, new Column(0, Name, Style).Packed(along: Side.Middle).Grow()));
}
