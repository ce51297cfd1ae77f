/*
 * Draws one column for each club: its percentage, a bar and its crest. The start time is taken as
 * the widget is made, so a new instance lets the bars rise from nothing again, within a second.
 */
using SkiaSharp;

namespace Game;

/// <summary>A bar for each club, which rise together.</summary>
internal sealed class ClubShares : Widget
{
    private const float Seconds = 1;

    /// <param name="percents">In the order of the clubs.</param>
    public ClubShares(int[] percents)
    {
        var since = Clock.Real;
        Fill(new Row(18, [.. percents.Select((percent, club) => new Column(
            8,
            new Text($"{percent}%", TextStyle.Number.At(26), align: Side.Middle),
            new Drawing(0, 0, (canvas, box) => PaintBar(canvas, box, club, percent / 100f * Ease.OutCubic(Math.Clamp((Clock.Real - since) / Seconds, 0, 1))))
                .Grow(),
            new Row(0, new Crest(club, 52)).Packed(along: Side.Middle)).Grow())]).Packed(Side.Stretch));
    }

    private static void PaintBar(SKCanvas canvas, SKRect box, int club, float part)
    {
        Skin.Row.Draw(canvas, box);
        if (part > 0)
        {
            var colour = ClubColours.Of(club).Main;
            // With 40 percent in a box 200 high, the grown bar is 80 high. Small shares still get
            // 6, so that they can be seen.
            new Skin(colour.Light(.12f), colour.Dark(.2f), 5).Draw(canvas, box with { Top = box.Bottom - Math.Max(6, box.Height * part) });
        }
    }
}
