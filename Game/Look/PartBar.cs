/*
 * Paints a groove over the whole box and, above it, a fill from the left.
 */
using SkiaSharp;

namespace Game;

/// <summary>How much of something is there.</summary>
/// <param name="part">0 to 1.</param>
public sealed class PartBar(float part, SKColor colour, SKColor groove) : Widget
{
    private const float Thick = 7;

    protected override SKSize Measure(float room) => new(room, Thick);

    protected override void Paint(SKCanvas canvas)
    {
        new Skin(groove, Radius: 3).Draw(canvas, Box);
        if (part > 0)
        {
            // Never narrower than 7: at a width of 100, a part of .02 fills 7, not 2.
            new Skin(colour, Radius: 3).Draw(canvas, Box with { Right = Box.Left + Math.Max(Thick, Box.Width * part) });
        }
    }
}
