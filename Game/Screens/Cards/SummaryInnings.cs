/*
 * Shows one innings as half of the match summary: a striped head with the total, and below it a
 * block each for batting and bowling. MatchSummaryBase builds two of these, passes in what their
 * buttons do, and calls Show with the sides and the chosen places in them. Show turns places into
 * players and hands the texts to Block.Write. The widgets are built once, and later calls change
 * only their values, colours and visibility.
 */
using SkiaSharp;

namespace Game;

/// <summary>One innings in the summary: its total, the best with the bat and the best with the ball, and the way to their cards.</summary>
internal sealed class SummaryInnings : Widget
{
    private const float HeadHeight = 78;

    private readonly Crest crest = new(0, 58);
    private readonly Text team = new("", TextStyle.Heading), score = new("", TextStyle.Big.At(46)), overs = new("", TextStyle.Label), superOver = new("", TextStyle.Label);
    private readonly Block batting = new("Batting"), bowling = new("Bowling");

    public SummaryInnings(Action showBatting, Action showBowling) => Fill(new Column(
        0,
        new Plate(Skin.None, (24, 0), new Row(16, crest, team.Grow(), score, new Column(2, overs, superOver).Packed(Side.Start))).Size(height: HeadHeight),
        new Plate(
            Skin.None, new Edges(18, 14, 18, 18),
            new Row(
                20,
                new Column(14, batting.Grow(), new Button("Batting card", showBatting, height: 48)).Grow(),
                new Column(14, bowling.Grow(), new Button("Bowling card", showBowling, height: 48)).Grow()).Packed(Side.Stretch)).Grow()));

    /// <param name="batsmen">Their places in their side, -1 for an empty row.</param>
    /// <param name="superOvers">See <see cref="MatchResult.SuperOver"/>.</param>
    public void Show(int bats, int bowls, PlayerInfo[] battingSide, int[] batsmen, PlayerInfo[] bowlingSide, int[] bowlers, string[] superOvers)
    {
        // Both TeamList and superOvers are indexed by the club's place in the league, not by
        // innings. An empty superOvers hides the line.
        var total = CONTROLLER.TeamList[bats];
        (crest.Club, batting.Club, bowling.Club) = (bats, bats, bowls);
        team.Value = total.teamName;
        score.Value = total.Score;
        overs.Value = $"{RunRate.Overs(total.currentMatchBalls)} Overs";
        (superOver.On, superOver.Value) = (superOvers.Length > 0, $"Super over {superOvers.ElementAtOrDefault(bats)}");
        team.Colour = score.Colour = overs.Colour = superOver.Colour = ClubColours.Of(bats).Panel.On();
        for (var row = 0; row < TopPlayers.Rows; row++)
        {
            // ElementAtOrDefault gives null for -1, which is how an empty row gets through. The
            // lists of places are indexed directly, so each needs at least TopPlayers.Rows
            // entries.
            var (batsman, bowler) = (battingSide.ElementAtOrDefault(batsmen[row]), bowlingSide.ElementAtOrDefault(bowlers[row]));
            batting.Write(
                row, batsman?.ScoreboardName, $"{batsman?.BatsmanList.RunsScored}{(batsman?.BatsmanList.Status == "NOT OUT" ? "*" : "")}",
                $"{batsman?.BatsmanList.BallsPlayed}");
            // For a missing bowler the figures come out as a bare "-", which Write drops because
            // the name is null. With six balls an over, 24 balls show as 4, while 25 go through
            // RunRate.Overs.
            bowling.Write(
                row, bowler?.ScoreboardName, $"{bowler?.BowlerList.Wicket}-{bowler?.BowlerList.RunsGiven}",
                bowler is null ? "" : Overs(bowler.BowlerList.BallsBowled));
        }
    }

    protected override void Paint(SKCanvas canvas)
    {
        Skin.Card.Draw(canvas, Box);
        using var card = Outline.Slab(Box, 12);
        canvas.Save();
        // The clip gives the stripes the card's rounded upper corners. It is lifted again by
        // Restore, so it does not touch what is drawn later.
        canvas.ClipPath(card, antialias: true);
        // The changed Box is a copy, cut to the height of the head; the widget's own Box stays as
        // it is.
        Stripes.Draw(canvas, Box with { Bottom = Box.Top + HeadHeight }, ClubColours.Of(crest.Club).Panel, dark: .25f, slant: 0);
        canvas.Restore();
    }

    /// <summary>Whole overs stand without a point.</summary>
    private static string Overs(int balls) => balls % RunRate.BallsOfAnOver == 0 ? $"{balls / RunRate.BallsOfAnOver}" : RunRate.Overs(balls);

    /// <summary>Four players of one side.</summary>
    private sealed class Block : Widget
    {
        private readonly Crest crest = new(0, 28);
        private readonly Text[][] rows;
        private readonly Plate[] plates;

        public Block(string title)
        {
            // The order name, figures, needed is the one in which Write fills them. The plates
            // below hold these same Text objects, so a new value shows without building the row
            // again.
            rows = [.. Enumerable.Range(0, TopPlayers.Rows).Select(_ => new Text[]
            {
                new("", TextStyle.Name), new("", TextStyle.Number, align: Side.End), new("", TextStyle.Number.At(19), Tone.Text2, Side.End),
            })];
            plates = [.. rows.Select(row => new Plate(Skin.Row, (14, 0), new Row(10, row[0].Grow(), row[1], row[2].Size(34))).Grow())];
            Fill(new Column(5, [
                new Row(10, crest, new Text(title, TextStyle.Label, Tone.Text2)).Size(height: 32),
                .. plates]));
        }

        public int Club
        {
            set => crest.Club = value;
        }

        /// <param name="name">Null leaves the row empty.</param>
        public void Write(int row, string? name, string figures, string needed)
        {
            // The plate turns transparent but stays in the column, so the filled rows keep their
            // height and line up with the block beside it.
            plates[row].Alpha = name is null ? 0 : 1;
            // Blank texts also clear what an earlier match left in the row.
            var values = name is null ? ["", "", ""] : new[] { name, figures, needed };
            for (var column = 0; column < values.Length; column++)
            {
                rows[row][column].Value = values[column];
            }
        }
    }
}
