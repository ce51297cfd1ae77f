using SkiaSharp;

namespace Game;

/// <summary>What stands behind a page: the moving ground, darkened and tinted, or a photograph.</summary>
public static class PageBackdrop
{
    private static readonly SKSamplingOptions fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Darkens what moves behind a page, so that its texts can be read.</summary>
    /// <param name="wash">The page's colour; the player's club where none is given.</param>
    public static Drawing Dim(float dark = .72f, SKColor? wash = null) => new(0, 0, (canvas, box) =>
    {
        var colour = (wash ?? ClubColours.Of(CONTROLLER.myTeamIndex).Main).Deep();
        Shade(canvas, box, Tone.Ink.Mix(colour, .25f).Fade(dark), Tone.Ink.Mix(colour, .1f).Fade(dark + .2f));
    });

    /// <summary>A stadium under lights, out of focus. Its soft edges, through which the world would show, lie outside the page.</summary>
    public static void PaintNight(SKCanvas canvas, SKRect box) => PaintPhoto(canvas, box, "Photos/Backdrop/Night", zoom: 1.1f);

    /// <summary>A photograph that fills the page; until it is read the page behind it shows.</summary>
    public static void PaintPhoto(SKCanvas canvas, SKRect box, string photo, float zoom = 1)
    {
        if (Photo.Of(photo) is not { } picture)
        {
            return;
        }
        var scale = Math.Max(box.Width / picture.Width, box.Height / picture.Height) * zoom;
        var (width, height) = (picture.Width * scale, picture.Height * scale);
        canvas.DrawImage(picture, SKRect.Create(box.MidX - width / 2, box.MidY - height / 2, width, height), fine);
    }

    public static void Shade(SKCanvas canvas, SKRect box, SKColor from, SKColor to, bool sideways = false)
    {
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(box.Left, box.Top), sideways ? new SKPoint(box.Right, box.Top) : new SKPoint(box.Left, box.Bottom), [from, to], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade };
        canvas.DrawRect(box, paint);
    }
}
