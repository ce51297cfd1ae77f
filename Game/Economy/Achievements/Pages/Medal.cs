/*
 * Draws an achievement's medal: a ring of stitches for progress, a shaded disc in the metal of the
 * level, a darker disc on it and the sign on top. Won draws the small row of medals on its own and
 * needs no Medal object.
 */
using SkiaSharp;

namespace Game;

/// <summary>Bronze, silver or gold. The seam round it closes with the player's progress.</summary>
public sealed class Medal : Widget
{
    private const int Stitches = 36;

    /// <summary>
    /// Indexed by level, so Level must stay between 0 and 2; a finished achievement keeps level 2
    /// and is told apart by its full seam.
    /// </summary>
    private static readonly SKColor[] metals = [new(0xFFB87442), new(0xFFC3CCD8), Tone.Coin];

    public static int Levels => metals.Length;

    public Medal(float size) => (Width, Height) = (size, size);

    public int Level { get; set; }

    public Icon Sign { get; set; } = Icon.Star;

    /// <summary>Of the level's units, 0 to 1.</summary>
    public float Part { get; set; }

    /// <summary>Three small ones; those that the player has won shine.</summary>
    public static Drawing Won(int count) => new(62, 18, (canvas, box) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var level = 0; level < Levels; level++)
        {
            // A count of 1 lights bronze alone, and the count equal to Levels lights all three.
            // The centres lie at 9, 31 and 53 of the 62 units of width.
            paint.Color = level < count ? metals[level] : SKColors.White.Fade(.14f);
            canvas.DrawCircle(box.Left + 9 + level * 22, box.MidY, 7, paint);
        }
    });

    protected override void Paint(SKCanvas canvas)
    {
        var (middle, radius, metal) = (new SKPoint(Box.MidX, Box.MidY), Box.Width / 2, metals[Level]);
        using var paint = new SKPaint { IsAntialias = true, StrokeWidth = radius * .07f, StrokeCap = SKStrokeCap.Round };
        for (var stitch = 0; stitch < Stitches; stitch++)
        {
            // Half the progress gives 18, so stitches 0 to 17 shine, clockwise from the top.
            // Anything above 0 lights at least the first.
            paint.Color = stitch < Part * Stitches ? Tone.Optic : Tone.Text3.Fade(.4f);
            // Each stitch is the same short line near the top, turned about the middle; without
            // the restore the turns would add up.
            canvas.Save();
            canvas.RotateDegrees(stitch * 360f / Stitches, middle.X, middle.Y);
            canvas.DrawLine(middle.X - radius * .05f, middle.Y - radius * .84f, middle.X + radius * .05f, middle.Y - radius * .96f, paint);
            canvas.Restore();
        }
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(0, Box.Top), new SKPoint(0, Box.Bottom), [metal.Light(.35f), metal.Dark(.3f)], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        canvas.DrawCircle(middle, radius * .76f, paint);
        // A shader takes the place of the paint's colour, so it must go before the inner disc can
        // be drawn plain.
        paint.Shader = null;
        paint.Color = metal.Dark(.65f);
        canvas.DrawCircle(middle, radius * .6f, paint);
        Sign.Draw(canvas, SKRect.Create(middle.X - radius * .33f, middle.Y - radius * .33f, radius * .66f, radius * .66f), metal.Light(.4f));
    }
}
