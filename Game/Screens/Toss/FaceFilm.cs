using SkiaSharp;

namespace Game;

/// <summary>
/// A captain who breathes, turns his head from his rival to the viewer and back, and shows what he thinks. The pictures of his
/// film lie in rows on one photograph; who has none is shown as on his card.
/// </summary>
public sealed class FaceFilm(bool grins)
{
    /// <summary>What the film's path ends with, after that of the face.</summary>
    public const string Ending = "-film";

    /// <summary>The first pictures turn the head, the others only change a stern face to a grin.</summary>
    public const int Columns = 4, Rows = 3, Turning = 8;

    private const float Cycle = 4.8f, ToViewer = 1, ToRival = 3.6f, TurnSeconds = .9f, Breath = .008f, Sway = .8f, Widest = 1.1f;

    /// <summary>How much sooner one picture has replaced the other than the next is due: a half turned head must not show two faces.</summary>
    private const float Cut = 4;

    /// <summary>Seconds by which the stern one is ahead: he looks at the viewer first.</summary>
    private const float Ahead = 2.7f;

    private static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);

    /// <summary>The two pictures between which it is. The card would keep a whole film, which is as large as a page.</summary>
    private readonly SKImage?[] due = new SKImage?[2];

    private SKImage? film;
    private int first;
    private string face = "";
    private float since;

    /// <summary>Null while it is read.</summary>
    public (SKImage Image, bool Moves)? Picture =>
        Photo.Of(face + Ending) is { } film ? (film, true)
        : !Photo.IsAwaited(face + Ending) && Photo.Of(face) is { } still ? (still, false)
        : null;

    public void Show(string path) => (face, since) = (path, Clock.Real);

    /// <param name="top">The middle of the picture's upper edge.</param>
    /// <param name="height">That of one face; several together are smaller.</param>
    public void Draw(SKCanvas canvas, (SKImage Image, bool Moves) picture, SKPoint top, float height)
    {
        var seconds = Clock.Real - since;
        var (image, moves) = picture;
        var whole = moves ? new SKSize(image.Width / Columns, image.Height / Rows) : new SKSize(image.Width, image.Height);
        height *= Math.Min(1, Widest * whole.Height / whole.Width);
        var (width, foot) = (height * whole.Width / whole.Height, top + new SKPoint(0, height));
        height *= 1 + Breath * MathF.Sin(seconds * 2.1f + (grins ? 0 : 2));
        canvas.RotateDegrees(Sway * MathF.Sin(seconds * 1.5f + (grins ? 0 : 1)), foot.X, foot.Y);
        var box = SKRect.Create(foot.X - width / 2, foot.Y - height, width, height);
        if (!moves)
        {
            canvas.DrawImage(image, box, smooth);
            return;
        }
        var place = PlaceAt(seconds);
        TakeOut(image, (int)place);
        using var paint = new SKPaint();
        canvas.DrawImage(due[0], box, smooth, paint);
        paint.Color = SKColors.White.Fade(Math.Clamp((place % 1 - .5f) * Cut + .5f, 0, 1));
        canvas.DrawImage(due[1], box, smooth, paint);
    }

    private void TakeOut(SKImage image, int number)
    {
        if (film == image && first == number)
        {
            return;
        }
        (film, first) = (image, number);
        var (width, height) = (image.Width / Columns, image.Height / Rows);
        for (var i = 0; i < due.Length; i++)
        {
            due[i]?.Dispose();
            due[i] = image.Subset(SKRectI.Create((number + i) % Columns * width, (number + i) / Columns * height, width, height));
        }
    }

    /// <summary>How many pictures of the film have passed.</summary>
    public float PlaceAt(float seconds)
    {
        var last = grins ? Columns * Rows - 1 : Turning - 1;
        var moment = (seconds + (grins ? 0 : Ahead)) % Cycle;
        var turned = Smooth((moment - ToViewer) / TurnSeconds) - Smooth((moment - ToRival) / TurnSeconds);
        return Math.Clamp(turned * last, 0, last - .001f);
    }

    private static float Smooth(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }
}
