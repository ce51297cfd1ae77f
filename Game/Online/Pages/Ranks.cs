/*
 * Turns the answer to a leaderboard request into a finished table, all in the constructor. It
 * tells three outcomes apart, in this order: an empty board, a failure, and rows to show. Rows
 * keep the order in which they came: the first three go to Step, the others to Line by way of a
 * list, and the player's own line closes the column.
 */
using System.Text.Json;

namespace Game;

/// <summary>One table: the first three stand on a podium, the others below each other, and the player's own row stays in sight.</summary>
internal sealed class Ranks : Widget
{
    /// <summary>
    /// Must equal the number of entries in steps: with a fourth step and still 3 here, the fourth
    /// row would stand both on the podium and in the list.
    /// </summary>
    private const int OnThePodium = 3;

    /// <summary>
    /// Shared by the list and by the plates that Line builds, so that each row fills its place.
    /// </summary>
    private const float RowHeight = 46;

    /// <summary>Who stands for each place: his photograph, the colours that he wears, how high he stands.</summary>
    private static readonly (int Rank, string Photo, int Club, float Height)[] steps = [(2, "Clap", 2, 176), (1, "Lift", 3, 204), (3, "Wave", 4, 150)];

    public Ranks(Request table)
    {
        var rows = table.Find("data") is { ValueKind: JsonValueKind.Array } data ? data.EnumerateArray().Select(Read).ToList() : [];
        // Has to come before the next check, which takes a board without rows for a failure.
        if (table.Status == "2")
        {
            Fill(new Column(
                24, new Text("Nobody is on the board yet. Win a match: every ten coins from it bring you a point.",
                    TextStyle.Heading, Tone.Text2, Side.Middle)
                { Lines = 3 }, Own).Size(620).At(.5f, .4f));
            return;
        }
        if (!table.IsSuccess || rows.Count == 0)
        {
            Fill(new Text("Something went wrong. Please try again later.", TextStyle.Heading, Tone.Text2, Side.Middle).At(.5f, .4f));
            return;
        }
        // Only a row with a rank is shown as his. Without one, Own stands there instead, with the
        // points from CONTROLLER.
        var mine = Read(table.Find("mydetails") ?? default);
        var others = rows.Skip(OnThePodium).ToList();
        // A step takes its row by position, not by the rank text: with two rows, step 3 asks for
        // index 2, gets null and stays empty.
        Fill(new Row(
            34,
            new Row(6, [.. steps.Select(step => Step(step, rows.ElementAtOrDefault(step.Rank - 1)))]).Packed(Side.Stretch),
            new Column(
                12,
                others.Count > 0 ? new LongList(others.Count, RowHeight, 7, place => Line(others[place], IsMine(others[place]))).Grow()
                    : new Layers(new Text("The rest of the table is free.", TextStyle.Body, Tone.Text2).At(.5f, .4f)).Grow(),
                mine.Rank.Length > 0 ? Line(mine, isMine: true) : Own).Grow()).Packed(Side.Stretch));
    }

    /// <summary>For who stands in no table yet.</summary>
    private static Plate Own => Line(new("", "All your points so far", PlainNumber.Write(CONTROLLER.XPs), ""), isMine: true);

    private static LB_Datas Read(JsonElement row) => new(
        Request.Line(row, "rank"), Request.Line(row, "uname"), Request.Line(row, "game_points"), Request.Line(row, "uid"));

    /// <summary>
    /// A text that cannot be read as a whole number is shown just as it came.
    /// </summary>
    private static string Points(LB_Datas row) => PlainNumber.ReadInt(row.Points) is { } points ? CONTROLLER.NumberSystem(points) : row.Points;

    /// <summary>
    /// Compares ids, for two players may bear the same name.
    /// </summary>
    private static bool IsMine(LB_Datas? row) => row?.Idx == CONTROLLER.ud_uID;

    /// <summary>
    /// The caller says whether the row is his, because Own carries an empty id, which IsMine could
    /// not match to a signed-in account.
    /// </summary>
    internal static Plate Line(LB_Datas row, bool isMine)
    {
        var colour = ClubColours.Of(CONTROLLER.myTeamIndex).Main.Deep();
        return new Plate(
            isMine ? new Skin(colour.Light(.12f), colour.Dark(.15f), 5, Tone.Text.Fade(.5f), Shadow: 8) : Skin.Row, (18, 0),
            new Row(
                16,
                new Text(row.Rank, TextStyle.Number.At(24), isMine ? Tone.Text : Tone.Text2).Size(54),
                new Text(row.Name.ToUpperInvariant(), TextStyle.Body.At(19)).Grow(),
                new Text(Points(row), TextStyle.Number.At(24)))).Size(height: RowHeight);
    }

    /// <summary>A place that nobody has taken stays empty.</summary>
    private static Layers Step((int Rank, string Photo, int Club, float Height) step, LB_Datas? row)
    {
        var colour = ClubColours.Of(step.Club).Main.Deep();
        // The figure's offset follows the plate's height: on the first step it is 8 - 204 = -196,
        // so a new height in steps moves both.
        return new Layers(
            new PhotoFigure($"Photos/{step.Photo}", 130) { On = row is not null }.At(.5f, 1, 0, 8 - step.Height),
            new Plate(new Skin(colour.Light(.12f), colour.Dark(.5f), 4, IsMine(row) ? Tone.Text : null, Shadow: 8), (8, 10), new Column(
                0,
                new Text(PlainNumber.Write(step.Rank), TextStyle.Big.At(62), align: Side.Middle),
                new Text(row?.Name ?? "", TextStyle.Name, align: Side.Middle),
                new Text(row is null ? "" : Points(row), TextStyle.Number.At(22), Tone.Text.Fade(.8f), Side.Middle)))
                .Size(176, step.Height).At(0, 1)).Size(176);
    }
}
