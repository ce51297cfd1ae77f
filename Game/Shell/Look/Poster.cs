using SkiaSharp;

namespace Game;

/// <summary>A player on a card in the colour of his club, cut off at its edges.</summary>
/// <param name="below">Units by which his feet are below the card.</param>
public sealed class Poster(string photo, SKColor colour, float metre, float below) : Widget
{
    public string Photo { get; set; } = photo;

    public SKColor Colour { get; set; } = colour;

    protected override void Paint(SKCanvas canvas)
    {
        using var card = Outline.Slab(Box, 12);
        new Skin(Tone.Slate8, Radius: 12, Shadow: 10).Draw(canvas, Box);
        canvas.Save();
        canvas.ClipPath(card, antialias: true);
        Stripes.Draw(canvas, Box, Colour.Deep(), slant: 0);
        PhotoFigure.Draw(canvas, Photo, new SKPoint(Box.MidX, Box.Bottom + below), metre);
        PageBackdrop.Shade(canvas, Box with { Top = Box.Bottom - 200 }, Tone.Ink.Fade(0), Tone.Ink.Fade(.8f));
        canvas.Restore();
    }
}
