/*
 * Draws the awards of the daily bonus as stacks side by side, with the days before today greyed
 * and today's figure larger. Paint asks DailyBonus for the day each time, so nothing has to be
 * told when a claim moves it on.
 */
using SkiaSharp;

namespace Game;

/// <summary>Seven growing stacks of coins, one for each day of the bonus.</summary>
internal sealed class DayStacks : Widget
{
    private const float Coin = 100, Thick = 19, Least = 5;

    private static readonly SKColor spent = Tone.Slate6;

    public float Apart => Box.Width / DailyBonus.Awards.Count;

    protected override void Paint(SKCanvas canvas)
    {
        var today = DailyBonus.Day;
        for (var day = 0; day < DailyBonus.Awards.Count; day++)
        {
            var (x, height) = (Box.Left + Apart * (day + .5f), Least + day);
            // The first day has 5 coins and stands 95 high, the seventh 11 and 209. The uppermost
            // face reaches 30 above this, so the figure at 56 clears it.
            var top = Box.Bottom - height * Thick;
            // From the bottom up, so that each coin covers the face of the one below.
            for (var coin = 0; coin < height; coin++)
            {
                // The sine shifts a coin by up to 4 either way, and depends on day and place
                // alone, so the stack does not tremble between frames.
                DrawCoin(canvas, x + 4 * MathF.Sin(day * 5 + coin * 2.3f), Box.Bottom - coin * Thick, day < today ? spent : Tone.Coin);
            }
            Letters.DrawCentred(
                canvas, CONTROLLER.NumberSystem(DailyBonus.Awards[day]), new SKPoint(x, top - 56), TextStyle.Number.At(day == today ? 30 : 23),
                day < today ? Tone.Text3 : day == today ? Tone.Optic : Tone.Coin);
        }
    }

    private static void DrawCoin(SKCanvas canvas, float x, float foot, SKColor colour)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = colour.Dark(.45f) };
        var top = SKRect.Create(x - Coin / 2, foot - Thick - 30, Coin, 32);
        canvas.DrawOval(top with { Top = top.Top + Thick, Bottom = top.Bottom + Thick }, paint);
        canvas.DrawRect(top with { Top = top.MidY, Bottom = top.MidY + Thick }, paint);
        paint.Color = colour.Light(.25f);
        canvas.DrawOval(top, paint);
        paint.Color = colour;
        canvas.DrawOval(SKRect.Inflate(top, -8, -3), paint);
    }
}
