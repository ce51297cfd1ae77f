/*
 * Makes the pictured help for bowling and batting, which HelpPage puts into its expanders. Bowling
 * and Batting each build a row of three steps with Step, whose picture is a drawing from here, a
 * pair of keys or the SwingArrows widget. DrawSpot and DrawSwipe begin with DrawPitch and go on
 * with the paint as it leaves it, so that call has to come first.
 */
using SkiaSharp;

namespace Game;

/// <summary>How to bowl and how to bat, in three steps each.</summary>
internal static class ControlPictures
{
    private static readonly SKColor pitch = new(0xFFCBB98A);

    public static Row Bowling() => new Row(
        18,
        Step("1", "Pace", "Tap while the meter climbs. Red is a no-ball.", new Drawing(34, 120, DrawPace)),
        Step("2", "Swing or spin", "Tap when the arrow points where the ball should move.", new SwingArrows { Lit = 3 }.Size(200, 140)),
        Step("3", "Spot", "Move the ring while the bowler runs in, and settle it.", new Drawing(190, 124, DrawSpot))).Packed(Side.Start);

    public static Row Batting() => new Row(
        18,
        Step("1", "Swipe", "Hold the mouse and swipe where the ball should go.", new Drawing(190, 124, DrawSwipe)),
        Step("2", "Loft", "Press A to hit over the field, S to block.", new Row(14, Key("A"), Key("S"))),
        Step("3", "Run", "D calls for a run, C calls it off, S dives.", new Row(14, Key("D"), Key("C")))).Packed(Side.Start);

    /// <summary>
    /// The plate is 150 high whatever the size of the picture centred on it, so the titles in a row
    /// stand at one height.
    /// </summary>
    private static Column Step(string number, string title, string text, Widget picture) => new Column(
        8,
        new Plate(new Skin(Tone.Ink.Fade(.75f), Radius: 8), 0, picture.At(.5f, .5f)).Size(height: 150),
        new Row(10, new Text(number, TextStyle.Number.At(30), Tone.Optic), new Text(title, TextStyle.Name)),
        new Text(text, TextStyle.Small, Tone.Text2) { Lines = 3 }).Grow();

    private static Plate Key(string name) =>
        new Plate(new Skin(Tone.Slate6, Tone.Slate7, 8, SKColors.White.Fade(.3f), Shadow: 6), 0,
            new Text(name, TextStyle.Number.At(34), align: Side.Middle).At(.5f, .5f)).Size(64, 64);

    /// <summary>
    /// The parts add up to 1 and run from the top down. In a box 120 high the bands begin at 0,
    /// 14.4, 33.6 and 69.6.
    /// </summary>
    private static void DrawPace(SKCanvas canvas, SKRect box)
    {
        (float Part, SKColor Colour)[] zones = [(.12f, Tone.Bad), (.16f, Tone.Optic), (.3f, Tone.Good), (.42f, Tone.Slate5)];
        using var shape = Outline.Slab(box, 5);
        canvas.Save();
        // The bands are plain rectangles; the clip rounds the corners of the whole stack.
        canvas.ClipPath(shape, antialias: true);
        var y = box.Top;
        foreach (var (part, colour) in zones)
        {
            using var paint = new SKPaint { Color = colour };
            // Drawn 2 short to leave a gap, while y moves on by the full share, so the gaps do not
            // push later bands out of place.
            canvas.DrawRect(box.Left, y, box.Width, box.Height * part - 2, paint);
            y += box.Height * part;
        }
        // The clip has to end here, because the marker reaches 10 past the box on both sides and
        // would be cut off. Its top is at 24 of 120, inside the second band.
        canvas.Restore();
        new Skin(Tone.Chalk, Radius: 3, Edge: Tone.Ink, Shadow: 5).Draw(canvas, SKRect.Create(box.Left - 10, box.Top + box.Height * .2f, box.Width + 20, 9));
    }

    /// <summary>
    /// Needs a paint that still fills, for the strip. It hands the paint back set to stroke, and
    /// the callers rely on that for their ovals and lines.
    /// </summary>
    private static void DrawPitch(SKCanvas canvas, SKRect box, SKPaint paint)
    {
        // Narrower at the top, so that the strip seems to lead away: in a box 190 wide it measures
        // 74 there and 162 at the bottom.
        using var strip =
            Outline.Polygon(3, new(box.Left + 58, box.Top), new(box.Right - 58, box.Top), new(box.Right - 14, box.Bottom), new(box.Left + 14, box.Bottom));
        paint.Color = pitch;
        canvas.DrawPath(strip, paint);
        (paint.Color, paint.IsStroke, paint.StrokeWidth) = (SKColors.White, true, 2.5f);
        canvas.DrawLine(box.Left + 44, box.Top + 22, box.Right - 44, box.Top + 22, paint);
    }

    private static void DrawSpot(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true };
        DrawPitch(canvas, box, paint);
        (paint.Color, paint.StrokeWidth) = (Tone.Ink.Fade(.5f), 7);
        // The dark oval is 7 wide and goes first; the bright one on the same line is 4 wide, which
        // leaves a dark rim of 1.5 on each side.
        canvas.DrawOval(box.MidX + 14, box.MidY + 18, 26, 11, paint);
        (paint.Color, paint.StrokeWidth) = (Tone.Optic, 4);
        canvas.DrawOval(box.MidX + 14, box.MidY + 18, 26, 11, paint);
    }

    private static void DrawSwipe(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true };
        DrawPitch(canvas, box, paint);
        var (from, to) = (new SKPoint(box.MidX - 6, box.Bottom - 26), new SKPoint(box.Right - 22, box.Top + 34));
        (paint.Color, paint.StrokeWidth, paint.StrokeCap) = (Tone.Optic, 7, SKStrokeCap.Round);
        canvas.DrawLine(from, to, paint);
        // Two short strokes back from the end of the swipe make the arrow head.
        canvas.DrawLine(to, to + new SKPoint(-24, 4), paint);
        canvas.DrawLine(to, to + new SKPoint(-4, 25), paint);
        // The ball comes last, so that it covers the start of the line.
        BallPicture.Draw(canvas, from, 13, 20);
    }
}
