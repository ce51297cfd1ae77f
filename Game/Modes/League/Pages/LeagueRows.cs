/*
 * Builds the rows that show a league: the player's fixtures, the full table, the short standings
 * and the small scores of the last round. All of it is read from LeagueRecord, LeagueTable and
 * CONTROLLER when a row is made, and nothing is changed here, so the table must have been sorted
 * before. Places come in from 0 and are shown from 1. The classes share their looks:
 * FixtureRow.Surface also backs the other clubs' table rows and scores, and TableRow.Climb draws
 * the moves in both tables.
 */
using SkiaSharp;

namespace Game;

/// <summary>A match of the player in the list of his fixtures.</summary>
internal static class FixtureRow
{
    /// <summary>
    /// The place counts among the player's own matches and must lie within myMatches, or the index
    /// throws. An opponent that cannot be read is shown as club 0.
    /// </summary>
    public static Widget Of(int place)
    {
        var opponent = PlainNumber.ReadInt(LeagueRecord.myMatches.Split('|')[place]) ?? 0;
        var isNow = place == LeagueRecord.currentMatchIndex;
        // Three cases: the current match has the ink for its bright plate, a played one is full
        // text, and one to come is dimmer.
        var ink = isNow ? Tone.OnOptic : place < LeagueRecord.currentMatchIndex ? Tone.Text : Tone.Text2;
        return new Plate(Surface(isNow), (16, 0), new Row(
            18,
            new Text($"{place + 1}", TextStyle.Number.At(19), isNow ? Tone.OnOptic : Tone.Text3, Side.Middle).Size(30),
            new Crest(opponent, 32),
            new Text(CONTROLLER.TeamList[opponent].teamName, TextStyle.Name, ink).Grow(),
            Result(place)));
    }

    internal static Skin Surface(bool isNow) => isNow
        ? new Skin(Tone.Optic, Tone.Optic.Dark(.08f), 5)
        : new Skin(Tone.Slate7.Fade(.62f), Radius: 5);

    /// <summary>What came of it: the stored text begins with "WON", which the chip says.</summary>
    private static Row Result(int place)
    {
        // The winners and results hold entries for played matches alone, so a later place must not
        // reach the lookups below.
        if (place >= LeagueRecord.currentMatchIndex)
        {
            var isNow = place == LeagueRecord.currentMatchIndex;
            return new Row(0, new Text(isNow ? "Current match" : "Upcoming", isNow ? TextStyle.Strong : TextStyle.Label, isNow ? Tone.OnOptic : Tone.Text3));
        }
        // Each winner is followed by "$", so "3$-1$" gives "3", "-1" and an empty last part; place
        // 1 reads -1, a tie.
        var winner = PlainNumber.ReadInt(LeagueRecord.teamWonIndexStr.Split('$')[place]) ?? -1;
        var (word, colour) = winner == -1 ? ("Tie", Tone.Info) : winner == CONTROLLER.myTeamIndex ? ("Won", Tone.Good) : ("Loss", Tone.Bad);
        var text = LeagueRecord.storedSeriesResult.Split('&')[place];
        // Cuts the five characters of " WON ", with its leading space: " WON BY 3 RUNS" leaves "BY
        // 3 RUNS", shown as "By 3 runs". A tie has stored an empty text and stays empty.
        var how = text.Length > 5 ? text[5..] : "";
        return new Row(18, Marks.Chip(word, colour),
            new Text(how.Length > 0 ? how[0] + how[1..].ToLowerInvariant() : "", TextStyle.Body, Tone.Text2, Side.End).Size(130));
    }
}

/// <summary>A club in the table, with the places that the last round has brought or cost it.</summary>
internal static class TableRow
{
    private const float PlaceWidth = 30;
    private const float MoveWidth = 40;
    private const float NumberWidth = 92;

    /// <summary>
    /// The first gap repeats what stands before the name in a row: 16 of the plate's edge, 30 for
    /// the place, 40 for the move, and 54 for the crest of 34 with its space of 20. Change these
    /// together, or the headings leave their columns.
    /// </summary>
    public static Row Head() => new(
        0, new Text().Size(16 + PlaceWidth + MoveWidth + 54), new Text("Club", TextStyle.Label, Tone.Text2).Grow(),
        Cell("Played"), Cell("Won"), Cell("Lost"), Cell("Tied"), Cell("Net rate", 120), Cell("Points"), new Text().Size(16));

    public static Widget Of(int club, int place)
    {
        // LeagueTable.Rows reads the whole stored table anew at each call, so it is taken once for
        // the row.
        var (row, isMine) = (LeagueTable.Rows[club], club == CONTROLLER.myTeamIndex);
        var (colour, ink) = (ClubColours.Of(club).Main, isMine ? Tone.Text : Tone.Text2);
        // The height depends on the number of clubs, so that both leagues fill about the same
        // room: eight rows of 48 make 384, nine of 43 make 387.
        return new Plate(
            isMine ? new Skin(colour.Deep().Light(.1f), colour.Deep(), 5, SKColors.White.Fade(.5f)) : FixtureRow.Surface(isNow: false), (16, 0),
            new Row(
                0,
                new Text($"{place + 1}", TextStyle.Number.At(20), isMine ? Tone.Text : Tone.Text3, Side.Middle).Size(PlaceWidth),
                Climb(club),
                new Crest(club, 34),
                new Space(20),
                new Text(CONTROLLER.TeamList[club].teamName, TextStyle.Name).Grow(),
                Value(row.Played, ink), Value(row.Won, ink), Value(row.Lost, ink), Value(row.Tied, ink),
                new Text(row.NetRunRate, TextStyle.Number.At(20), ink, Side.End).Size(120),
                new Text($"{row.Points}", TextStyle.Number, align: Side.End).Size(NumberWidth)))
            .Size(height: CONTROLLER.TeamList.Length > 8 ? 43 : 48);
    }

    private static Text Cell(string name, float width = NumberWidth) => new Text(name, TextStyle.Label, Tone.Text2, Side.End).Size(width);

    private static Text Value(int number, SKColor ink) => new Text($"{number}", TextStyle.Number.At(20), ink, Side.End).Size(NumberWidth);

    /// <summary>The places that the last round has brought or cost a club.</summary>
    public static Drawing Climb(int club) => new(MoveWidth, 20, (canvas, box) => DrawMove(canvas, box, LeagueTable.Climbed(club)));

    private static void DrawMove(SKCanvas canvas, SKRect box, int places)
    {
        // Also the case where no earlier order is known, as before the player's first match. The
        // drawing keeps its width, so the names stay in line.
        if (places == 0)
        {
            return;
        }
        // Here y grows downwards, so -1 points up. A climb has its base at MidY + 3 and its tip at
        // MidY - 5; a fall is the mirror image. From fifth to third is 4 - 2 = 2 places, drawn
        // green with a 2.
        var (colour, up) = places > 0 ? (Tone.Good, -1) : (Tone.Bad, 1);
        using var arrow =
            Outline.Polygon(1, new(box.Left + 4, box.MidY - 3 * up), new(box.Left + 16, box.MidY - 3 * up), new(box.Left + 10, box.MidY + 5 * up));
        using var paint = new SKPaint { IsAntialias = true, Color = colour };
        canvas.DrawPath(arrow, paint);
        Letters.DrawCentred(canvas, $"{Math.Abs(places)}", new SKPoint(box.Left + 26, box.MidY), TextStyle.Number.At(15), colour);
    }
}

/// <summary>The table beside the fixtures: who stands where, and who has moved.</summary>
internal static class Standings
{
    private const float NumberWidth = 44;

    /// <summary>Under them the play-offs are out of reach.</summary>
    private const int ClubsInPlayOffs = 4;

    /// <summary>
    /// SelectMany hands Row each club with its index, and that index is the place, from 0.
    /// </summary>
    public static IEnumerable<Widget> Rows() => LeagueRecord.sortedPointsTable.SelectMany(Row).Prepend(Head("Top four go through"));

    /// <summary>A club at its place in the table.</summary>
    public static Plate Of(int club, int place)
    {
        var (row, isMine) = (LeagueTable.Rows[club], club == CONTROLLER.myTeamIndex);
        return new Plate(
            isMine ? new Skin(ClubColours.Of(club).Main.Deep().Light(.1f), Radius: 4) : Skin.None, (8, 0),
            new Row(
                0,
                new Text($"{place + 1}", TextStyle.Number.At(18), isMine ? Tone.Text : Tone.Text3, Side.Middle).Size(22),
                TableRow.Climb(club),
                new Crest(club, 28),
                new Space(12),
                new Text(CONTROLLER.TeamList[club].teamName, TextStyle.Name.At(19)).Grow(),
                new Text($"{row.Played}", TextStyle.Number.At(18), isMine ? Tone.Text : Tone.Text2, Side.End).Size(NumberWidth),
                new Text($"{row.Points}", TextStyle.Number.At(21), align: Side.End).Size(NumberWidth)));
    }

    public static Row Head(string name) => new(0, new Text(name, TextStyle.Label, Tone.Text2).Grow(), Cell("Played"), Cell("Points"));

    /// <summary>
    /// The line goes in ahead of place 4, so it stands between the fourth club and the fifth. It
    /// adds a widget: eight clubs give ten with the heading, so positions in the list are not
    /// places.
    /// </summary>
    private static IEnumerable<Widget> Row(int club, int place) => place == ClubsInPlayOffs
        ? [new Drawing(0, 3, static (canvas, box) => new Skin(Tone.Optic.Fade(.7f), Radius: 1).Draw(canvas, box)), Of(club, place).Grow()]
        : [Of(club, place).Grow()];

    /// <summary>
    /// The heading has no plate, so 8 is added for the edge of a row's plate: "Played" ends 52 from
    /// the right, just where the numbers under it do, 8 + 44.
    /// </summary>
    private static Text Cell(string name) => new Text(name, TextStyle.Label.At(13), Tone.Text2, Side.End).Size(NumberWidth + 8);
}

/// <summary>A match of the last round, small; who has won stands bright.</summary>
internal static class RoundScore
{
    /// <summary>
    /// Only matches on paper are scaled to the chosen overs; the player's own was played at that
    /// length. At a quarter of the overs 161 and 160 both come to 40, and In gives the winner 41,
    /// so Runs still lights the right side.
    /// </summary>
    public static Widget Of(LeagueScore score) => Draw(score.Has(CONTROLLER.myTeamIndex) ? score : score.In(CONTROLLER.ChosenOvers));

    private static Plate Draw(LeagueScore score) => new(
        score.Has(CONTROLLER.myTeamIndex) ? new Skin(ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep(), Radius: 5) : FixtureRow.Surface(isNow: false), (10, 5),
        new Row(7, new Crest(score.First, 26), Runs(score.FirstRuns, score.SecondRuns),
            new Text("v", TextStyle.Label, Tone.Text2), Runs(score.SecondRuns, score.FirstRuns), new Crest(score.Second, 26)));

    /// <summary>
    /// Equal runs light both sides, which is how a tie shows.
    /// </summary>
    private static Text Runs(int runs, int others) => new($"{runs}", TextStyle.Number.At(19), runs >= others ? Tone.Text : Tone.Text2);
}
