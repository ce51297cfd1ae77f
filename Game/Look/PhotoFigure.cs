using SkiaSharp;

namespace Game;

/// <summary>A player cut out of his photograph, in the same measure as all others, with his soft shadow.</summary>
/// <param name="photo">Such as "Photos/Captain/Men/3"; the page may exchange it.</param>
/// <param name="metre">Units of the canvas for one metre.</param>
public sealed class PhotoFigure(string photo, float metre) : Widget
{
    private const float SecondsToAppear = .2f;

    private string shown = "";
    private float since;

    public string Photo { get; set; } = photo;

    /// <summary>Stands him on a point between his feet.</summary>
    public static void Draw(SKCanvas canvas, string photo, SKPoint feet, float metre, float alpha = 1)
    {
        if (Game.Photo.Of(photo) is not { } picture || alpha <= 0)
        {
            return;
        }
        var scale = metre / Game.Photo.PixelsPerMetre;
        var (width, height, margin) = (picture.Width * scale, picture.Height * scale, Game.Photo.Margin * scale);
        using var paint = new SKPaint { Color = SKColors.White.Fade(alpha) };
        canvas.DrawImage(
            picture, SKRect.Create(feet.X - width / 2, feet.Y + margin - height, width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), paint);
    }

    protected override void Paint(SKCanvas canvas)
    {
        if (shown != Photo && Game.Photo.Of(Photo) is not null)
        {
            (shown, since) = (Photo, Clock.Real);
        }
        Draw(canvas, shown, new SKPoint(Box.MidX, Box.Bottom), metre, (Clock.Real - since) / SecondsToAppear);
    }
}
