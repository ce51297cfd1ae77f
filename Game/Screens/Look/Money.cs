/*
 * Builds the signs for coins and gold and sets them before an amount in the matching colour. Both
 * signs are drawn in proportion to their box, so they keep their look at any size.
 */
using SkiaSharp;

namespace Game;

/// <summary>Amounts behind their signs: a round coin, or a bar of gold.</summary>
public static class Money
{
    public static Row Coins(Text amount) => new(10, Coin(38), Coloured(amount, Tone.Coin));

    public static Row Gold(Text amount) => new(10, GoldBar(38), Coloured(amount, Tone.Gold));

    public static Drawing Coin(float size) => new(size, size, DrawCoin);

    public static Drawing GoldBar(float size) => new(size, size, DrawBar);

    private static Text Coloured(Text amount, SKColor colour)
    {
        // Recolours the caller's own Text and returns it, so the caller can go on changing the
        // amount through its reference.
        amount.Colour = colour;
        return amount;
    }

    private static void DrawCoin(SKCanvas canvas, SKRect box)
    {
        var (middle, radius) = (new SKPoint(box.MidX, box.MidY), box.Width / 2);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Coin.Dark(.18f) };
        // The discs go from large to small, since each one covers the middle of the one before and
        // leaves a ring of it.
        canvas.DrawCircle(middle, radius, paint);
        paint.Color = Tone.Coin.Light(.35f);
        canvas.DrawCircle(middle, radius * .84f, paint);
        paint.Color = Tone.Coin;
        canvas.DrawCircle(middle, radius * .74f, paint);
        (paint.Color, paint.StrokeWidth, paint.StrokeCap) = (Tone.Coin.Dark(.45f), radius * .16f, SKStrokeCap.Round);
        // Three upright lines at -1, 0 and 1 times .32 of the radius: at size 38 the radius is 19,
        // and they stand about 6 apart.
        for (var stump = -1; stump <= 1; stump++)
        {
            var x = middle.X + stump * radius * .32f;
            canvas.DrawLine(x, middle.Y - radius * .36f, x, middle.Y + radius * .36f, paint);
        }
    }

    private static void DrawBar(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // Corners are fractions of the box. The upper face ends where the front begins, at half
        // the height from .1 to .9, so the two meet without a gap.
        Face(Tone.Gold.Light(.55f), new(.2f, .2f), new(.8f, .2f), new(.9f, .5f), new(.1f, .5f));
        Face(Tone.Gold, new(.1f, .5f), new(.9f, .5f), new(1, .8f), new(0, .8f));

        void Face(SKColor colour, params ReadOnlySpan<SKPoint> corners)
        {
            var points = new SKPoint[corners.Length];
            for (var i = 0; i < points.Length; i++)
            {
                points[i] = new SKPoint(box.Left + corners[i].X * box.Width, box.Top + corners[i].Y * box.Height);
            }
            using var shape = Outline.Polygon(1, points);
            paint.Color = colour;
            canvas.DrawPath(shape, paint);
        }
    }
}
