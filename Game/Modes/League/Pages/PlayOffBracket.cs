/*
 * Builds the play-off view from what LeagueRecord holds at the time of the call; nothing here
 * updates it later, so it has to be made anew after a match. Make sets the semi-finals on the
 * left, the connecting lines in the middle, and the cup above the final on the right. Match joins
 * the pairing, winner and state of one place, and Club draws each side of it. The places 0, 1 and
 * 2 index the names, the pairings, the winners and the results alike, so their order must stay the
 * same in all of them.
 */
using SkiaSharp;

namespace Game;

/// <summary>Two semi-finals lead to the final, and over it stands the cup. Who is not known yet is to be found out.</summary>
internal static class PlayOffBracket
{
    private const int Final = 2;
    /// <summary>
    /// The gap in both columns. The cup is lowered by it to stand on the final's plate, and DrawWay
    /// needs it to find the middles of the plates.
    /// </summary>
    private const float Apart = 24;

    private static readonly string[] names = ["Semi-final 1", "Semi-final 2", "Final"];

    public static Row Make() => new Row(
        0,
        new Column(Apart, Match(0).Grow(), Match(1).Grow()).Grow(5),
        new Drawing(90, 0, DrawWay),
        new Column(
            Apart,
            new Drawing(0, 0, static (canvas, box) => Cup.Draw(canvas, SKRect.Create(box.MidX - 75, box.Bottom + Apart - 150, 150, 150))).Grow(),
            Match(Final).Grow()).Grow(5)).Packed(Side.Stretch);

    private static Plate Match(int place)
    {
        var isNow = place == LeagueRecord.leagueMatchIndex;
        // A pairing not yet recorded becomes -1 and -1, which Club draws as TBD.
        var pair = place < LeagueRecord.matchDetails.Length ? Pairing.Read(LeagueRecord.matchDetails[place]) : new Pairing(-1, -1);
        // The winner is looked up just for places before the current one, so the record needs an
        // entry for each of those. With the index at 1 and a record of "3$", place 0 gives 3; text
        // that is no number gives -1, and then neither club is dimmed.
        var winner = place < LeagueRecord.leagueMatchIndex ? PlainNumber.ReadInt(LeagueRecord.teamWonIndexStr.Split('$')[place]) ?? -1 : -1;
        return new Plate(Skin.Card with { Edge = isNow ? Tone.Optic : SKColors.White.Fade(.1f) }, (22, 14), new Column(
            8,
            new Row(0, new Text(names[place], TextStyle.Label, Tone.Text2).Grow(), State(place, isNow)),
            Club(pair.First, winner).Grow(),
            Club(pair.Second, winner).Grow()));
    }

    private static Widget State(int place, bool isNow)
    {
        var results = LeagueRecord.storedSeriesResult.Split('&');
        // The order of the cases matters: a final being played gets the chip before the TBC case
        // can catch it, and the results are indexed last, once the place is known to be a past
        // semi-final.
        return isNow ? Marks.Chip("Current match", Tone.Optic)
            : place == Final ? new Text("TBC", TextStyle.Label, Tone.Text3)
            : place > LeagueRecord.leagueMatchIndex ? new Text("Upcoming match", TextStyle.Label, Tone.Text3)
            : new Text(results[place].Length > 0 ? results[place] : "Tie", TextStyle.Label, Tone.Text);
    }

    /// <summary>Who has lost stands in the dark.</summary>
    private static Plate Club(int club, int winner)
    {
        var isOut = winner >= 0 && winner != club;
        var surface =
            club == CONTROLLER.myTeamIndex && !isOut
                ? new Skin(ClubColours.Of(club).Main.Deep().Light(.1f), Radius: 6)
                : new Skin(Tone.Slate7.Fade(.6f), Radius: 6);
        return new Plate(surface, (14, 0), club < 0
            ? new Row(14, Icon.Shield.Sized(40, Tone.Text3), new Text("TBD", TextStyle.Heading, Tone.Text3))
            : new Row(14, new Crest(club, 48) { Alpha = isOut ? .4f : 1 },
                new Text(CONTROLLER.TeamList[club].teamName, TextStyle.Heading, isOut ? Tone.Text3 : Tone.Text).Grow()));
    }

    /// <summary>From the middle of both semi-finals to that of the final, which is as high as the second.</summary>
    private static void DrawWay(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 3, Color = SKColors.White.Fade(.35f) };
        // Each semi-final is half as high as the box without the gap, and its middle is half of
        // that. In a box 424 high the plates are 200 each and the lines run at 100 and 324.
        var middle = (box.Height - Apart) / 4;
        canvas.DrawLine(box.Left, box.Top + middle, box.MidX, box.Top + middle, paint);
        canvas.DrawLine(box.MidX, box.Top + middle, box.MidX, box.Bottom - middle, paint);
        canvas.DrawLine(box.Left, box.Bottom - middle, box.Right, box.Bottom - middle, paint);
    }
}
