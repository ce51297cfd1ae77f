/*
 * Shows a club's crest, which is drawn on a square of 100 units and kept as a picture in a cache
 * that all crests share. Paint hands the widget's box to the public Draw, which asks PictureOf for
 * a picture; only the first request for a club and size runs the private Draw.
 */
using SkiaSharp;

namespace Game;

/// <summary>The clubs' crests: one shield for all, an emblem for each. They are drawn once for each size and kept.</summary>
public sealed class Crest : Widget
{
    /// <summary>
    /// Pixels of the picture for each unit of the box: one 40 wide takes a picture of 80, which is
    /// then scaled down.
    /// </summary>
    private const float Sharpness = 2;

    /// <summary>
    /// The pictures stay in use here, so whoever gets one from PictureOf must not dispose it.
    /// </summary>
    private static readonly Dictionary<(int Club, int Size), SKImage> pictures = [];

    public Crest(int club, float size)
    {
        Club = club;
        (Width, Height) = (size, size);
    }

    public int Club { get; set; }

    public static SKImage PictureOf(int club, int size)
    {
        if (!pictures.TryGetValue((club, size), out var picture))
        {
            using var surface = SKSurface.Create(new SKImageInfo(size, size));
            surface.Canvas.Scale(size / 100f);
            Draw(surface.Canvas, club);
            // The snapshot outlives the surface, which is disposed on return.
            pictures[(club, size)] = picture = surface.Snapshot();
        }
        return picture;
    }

    /// <summary>Draws a club's crest in a square of any picture.</summary>
    public static void Draw(SKCanvas canvas, int club, SKRect box) => canvas.DrawImage(
        PictureOf(club, (int)(box.Width * Sharpness)), box, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

    protected override bool TellPaint(ref HashCode look)
    {
        look.Add(Club);
        return true;
    }

    protected override void Paint(SKCanvas canvas) => Draw(canvas, Club, Box);

    /// <summary>Draws on a square of 100 units.</summary>
    private static void Draw(SKCanvas canvas, int club)
    {
        var colours = ClubColours.Of(club);
        // Painted one over the other, the three shields leave a white rim 4.5 wide and a ring of 4
        // around the field.
        using var rim = Shield(0);
        using var ring = Shield(4.5f);
        using var field = Shield(8.5f);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(rim, paint);
        // A second colour this bright would be lost against the white rim.
        paint.Color = colours.Second.Luminance() > .75f ? colours.Main.Dark(.45f) : colours.Second;
        canvas.DrawPath(ring, paint);

        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(0, 8), new SKPoint(0, 92), [colours.Main.Light(.1f), colours.Main.Dark(.16f)], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        canvas.DrawPath(field, paint);

        // Clip and scale are not undone, since the canvas goes with its surface.
        canvas.ClipPath(field, antialias: true);
        // Shrinks the emblem so that its point (50, 47) comes to lie at (50, 45).
        canvas.Translate(50, 45);
        canvas.Scale(.84f);
        canvas.Translate(-50, -47);
        foreach (var mark in Emblem.Of(club))
        {
            mark.Draw(canvas, colours);
        }
    }

    private static SKPath Shield(float inset) => Outline.Polygon(
        13 - inset * .6f,
        new SKPoint(10 + inset, 5 + inset),
        new SKPoint(90 - inset, 5 + inset),
        new SKPoint(90 - inset, 66 - inset * .2f),
        new SKPoint(50, 98 - inset * 1.25f),
        new SKPoint(10 + inset, 66 - inset * .2f));
}
