/*
 * Builds the pictures of money and the rows that pair them with an amount. The methods that return
 * a Drawing or a Row paint nothing themselves: they hand over a callback that runs later with the
 * box it is given, while Draw paints at once. Both ways end in the same private painters, which
 * take their measures from that box, so one shape serves at different sizes.
 */
using SkiaSharp;

namespace Game;

/// <summary>Amounts behind their signs: a round coin, or a bar of gold.</summary>
public static class Money
{
    public static Row Coins(Text amount) => new(10, Coin(38), Coloured(amount, Tone.Coin));

    public static Row Gold(Text amount) => new(10, GoldBar(38), Coloured(amount, Tone.Gold));

    public static Drawing Coin(float size) => new(size, size, DrawCoin);

    /// <param name="colour">For a bar that stands on gold itself.</param>
    public static Drawing GoldBar(float size, SKColor? colour = null) => new(size, size, (canvas, box) => DrawBar(canvas, box, colour ?? Tone.Gold));

    public static void Draw(SKCanvas canvas, SKRect box, bool isGold)
    {
        if (isGold)
        {
            DrawBar(canvas, box, Tone.Gold);
        }
        else
        {
            DrawCoin(canvas, box);
        }
    }

    private static Text Coloured(Text amount, SKColor colour)
    {
        // Changes the text that was passed in and hands back the same object, so the caller's own
        // reference takes the new colour too.
        amount.Colour = colour;
        return amount;
    }

    private static void DrawCoin(SKCanvas canvas, SKRect box)
    {
        DrawDisc(canvas, box);
        DrawStumps(canvas, box);
    }

    /// <summary>A coin that shows something else than stumps.</summary>
    public static Drawing Coin(float size, Icon mark) => new(size, size, (canvas, box) =>
    {
        DrawDisc(canvas, box);
        // The inset comes from size, not from the box: at size 100 it takes 23 off each side and
        // leaves the mark 54.
        mark.Draw(canvas, SKRect.Inflate(box, -size * .23f, -size * .23f), Tone.Coin.Dark(.45f), 2.4f);
    });

    private static void DrawDisc(SKCanvas canvas, SKRect box)
    {
        // Only the width sets the radius, so a box that is wider than high lets the coin reach
        // over its top and bottom.
        var (middle, radius) = (new SKPoint(box.MidX, box.MidY), box.Width / 2);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Coin.Dark(.18f) };
        // Largest first, as each smaller disc covers the middle of the one before; what stays
        // visible is a dark rim and a light ring.
        canvas.DrawCircle(middle, radius, paint);
        paint.Color = Tone.Coin.Light(.35f);
        canvas.DrawCircle(middle, radius * .84f, paint);
        paint.Color = Tone.Coin;
        canvas.DrawCircle(middle, radius * .74f, paint);
    }

    private static void DrawStumps(SKCanvas canvas, SKRect box)
    {
        var (middle, radius) = (new SKPoint(box.MidX, box.MidY), box.Width / 2);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Coin.Dark(.45f), StrokeWidth = radius * .16f, StrokeCap = SKStrokeCap.Round };
        for (var stump = -1; stump <= 1; stump++)
        {
            // With a radius of 50 the stumps stand at -16, 0 and 16 from the middle, each 8 thick,
            // which leaves gaps of 8.
            var x = middle.X + stump * radius * .32f;
            canvas.DrawLine(x, middle.Y - radius * .36f, x, middle.Y + radius * .36f, paint);
        }
    }

    private static void DrawBar(SKCanvas canvas, SKRect box, SKColor metal)
    {
        using var paint = new SKPaint { IsAntialias = true };
        Face(metal.Light(.55f), new(.2f, .2f), new(.8f, .2f), new(.9f, .5f), new(.1f, .5f));
        // The front shares its upper edge, .1 to .9 at half height, with the lighter top face;
        // move both together or a gap opens.
        Face(metal, new(.1f, .5f), new(.9f, .5f), new(1, .8f), new(0, .8f));

        void Face(SKColor colour, params ReadOnlySpan<SKPoint> corners)
        {
            var points = new SKPoint[corners.Length];
            for (var i = 0; i < points.Length; i++)
            {
                // Corners are shares of the box: (.9, .5) in a box of 100 by 100 at (10, 20)
                // becomes (100, 70).
                points[i] = new SKPoint(box.Left + corners[i].X * box.Width, box.Top + corners[i].Y * box.Height);
            }
            using var shape = Outline.Polygon(1, points);
            paint.Color = colour;
            canvas.DrawPath(shape, paint);
        }
    }
}
