/*
 * Paints a shaded panel and lays pale stripes over it, cut to the panel's outline. Of wraps this
 * for later painting, and DrawCard puts it on an upright card with round corners.
 */
using SkiaSharp;

namespace Game;

/// <summary>A slanted panel in the colour of a club, with lighter stripes.</summary>
public static class Stripes
{
    private const float Apart = 116, Wide = 36;

    public static Drawing Of(SKColor colour, float dark = .6f, float slant = Outline.Slant) =>
        new(0, 0, (canvas, box) => Draw(canvas, box, colour, dark, slant));

    /// <summary>A card with a soft shadow.</summary>
    public static void DrawCard(SKCanvas canvas, SKRect box, SKColor colour)
    {
        using var card = Outline.Slab(box, 12);
        new Skin(Tone.Slate8, Radius: 12, Shadow: 10).Draw(canvas, box);
        canvas.Save();
        // Set after the shadow, which it would cut off, and before Draw, whose own panel has
        // square corners.
        canvas.ClipPath(card, antialias: true);
        Draw(canvas, box, colour, slant: 0);
        canvas.Restore();
    }

    public static void Draw(SKCanvas canvas, SKRect box, SKColor colour, float dark = .6f, float slant = Outline.Slant)
    {
        new Skin(colour.Light(.06f), colour.Dark(dark), Radius: 0, Slant: slant).Draw(canvas, box);
        using var panel = Outline.Slab(box, 0, slant);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White.Fade(.07f) };
        canvas.Save();
        canvas.ClipPath(panel, antialias: true);
        var lean = box.Height * Outline.Slant;
        // Starts left of the box by the lean; with a left of 0, a right of 300 and a lean of 20,
        // stripes begin at 10, 126 and 242.
        for (var x = box.Left - lean + 30; x < box.Right; x += Apart)
        {
            using var stripe = Outline.Slab(SKRect.Create(x, box.Top, Wide + lean, box.Height), 0, Outline.Slant);
            canvas.DrawPath(stripe, paint);
        }
        canvas.Restore();
    }
}
