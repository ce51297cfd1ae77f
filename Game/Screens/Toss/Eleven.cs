/*
 * Shows one side's names and roles on a card built once; Show only swaps the values in it. The
 * background takes its colour from the crest's club while drawing, so setting the crest is enough
 * to recolour the card.
 */
using SkiaSharp;

namespace Game;

/// <summary>One side on a card in the colour of its club: names, marks and what each player does.</summary>
internal sealed class Eleven : Widget
{
    private readonly Text first = new("", TextStyle.Label.At(18), SKColors.White), last = new("", TextStyle.Title, SKColors.White);
    private readonly Crest crest = new(0, 66);
    private readonly PlayerLine[] lines = [.. Enumerable.Range(0, 11).Select(_ => new PlayerLine().Grow())];

    public Eleven() => Fill(
        new Drawing(0, 0, (canvas, box) => Stripes.DrawCard(canvas, box, ClubColours.Of(crest.Club).Main.Deep())),
        new Plate(Skin.None, new Edges(26, 14, 26, 14), new Column(
            10, new Row(16, crest, new Column(-4, first, last).Packed(Side.Start).Grow()), new Column(4, lines).Grow())));

    /// <summary>
    /// The slot picks the players and the club picks name, crest and colour, so the caller must
    /// pass two indices of the same side.
    /// </summary>
    public void Show(int slot, int club)
    {
        crest.Club = club;
        (first.Value, last.Value) = QuickPlayManager.TwoLines(CONTROLLER.TeamList[club].teamName);
        var players = CONTROLLER.PlayingTeamList[slot].PlayerList;
        for (var i = 0; i < lines.Length; i++)
        {
            // With nine players the last two lines go off, and a later full side turns them on
            // again; a twelfth player would not be shown.
            lines[i].On = i < players.Length;
            if (lines[i].On)
            {
                lines[i].Show(players[i]);
            }
        }
    }

    private sealed class PlayerLine : Widget
    {
        private readonly Text name = new("", TextStyle.Strong.At(21), SKColors.White);
        /// <summary>
        /// The drawing reads this field when it paints, so a new role needs no new row.
        /// </summary>
        private Icon role = Icon.Bat;

        public PlayerLine() => Fill(new Plate(
            new Skin(Tone.Ink.Fade(.3f), Radius: 5), (14, 0),
            new Row(14, new Drawing(22, 22, (canvas, box) => role.Draw(canvas, box, SKColors.White)), name.Grow())));

        public void Show(PlayerInfo player)
        {
            name.Value = player.ScoreboardName.ToUpperInvariant() + (player.isCaptain ? " (C)" : "") + (player.isKeeper ? " (WK)" : "");
            role = ChoicePage.RoleIcon(player);
        }
    }
}
