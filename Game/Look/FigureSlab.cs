using SkiaSharp;

namespace Game;

/// <summary>Somebody larger than the page on a slanted slab in a colour. Both come in from the side as a moment begins.</summary>
/// <param name="metre">Units of the canvas for one metre.</param>
/// <param name="below">How far his feet stand below the picture.</param>
public sealed class FigureSlab(float metre, float below) : Widget
{
    private const float SecondsToArrive = .45f, SecondsToRise = .3f, Left = 20, Right = 570, Middle = 300;

    private string photo = "";
    private SKColor colour;
    private float arrived = 1;

    /// <summary>When his picture was there: it may take a moment.</summary>
    private float? seen;

    public void Arrive(string photo, SKColor colour)
    {
        this.photo = photo;
        this.colour = colour;
        arrived = 0;
        seen = null;
        this.Vary(0, 1, SecondsToArrive, part => arrived = part).Ease(Ease.OutCubic).RealTime();
    }

    protected override void Paint(SKCanvas canvas)
    {
        canvas.Save();
        canvas.Translate((arrived - 1) * Right * 1.3f, 0);
        Stripes.Draw(canvas, new SKRect(Box.Left + Left, Box.Top, Box.Left + Right, Box.Bottom), colour);
        canvas.Restore();
        seen ??= Photo.Of(photo) is null ? null : Clock.Real;
        var risen = seen is { } since ? Math.Min(1, (Clock.Real - since) / SecondsToRise) : 0;
        PhotoFigure.Draw(canvas, photo, new SKPoint(Box.Left + Middle, Box.Bottom + below + (1 - risen) * (1 - risen) * 120), metre, risen);
    }
}

/// <summary>Large words that fall into their place.</summary>
public static class Verdict
{
    public static void Land(Text words) =>
        words.Vary(1.5f, 1, .35f, size => words.LocalScale = new Vector3(size, size, 1)).Ease(Ease.OutCubic).RealTime();
}
