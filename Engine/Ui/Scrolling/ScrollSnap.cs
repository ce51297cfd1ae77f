using SkiaSharp;

namespace Engine;

/// <summary>
/// Pages of one size in a ring, of which one shows. A flick, or a drag over a small part of a page, turns them. Once the
/// player has turned them they go on by themselves.
/// </summary>
public sealed class ScrollSnap : Dragged
{
    private const float SnapSeconds = .2f, SecondsToNext = 6, DotsHeight = 14;

    /// <summary>Units a second that make a flick, whatever its length.</summary>
    private const float Flick = 1000;

    private readonly Widget[] pages;
    private float place, from, since, next = float.MaxValue;
    private bool flicked;

    public ScrollSnap(params Widget[] pages)
        : base(pages) => this.pages = pages;

    /// <summary>Counts on, also round the ring.</summary>
    public int ActualIndex { get; private set; }

    public int CurrentIndex => (ActualIndex % pages.Length + pages.Length) % pages.Length;

    internal override bool Cuts => true;

    internal override bool TakesTouch => true;

    /// <summary>How many pages a drag turns.</summary>
    /// <param name="moved">Pages, or a part of one, by which it has moved them.</param>
    public static int Turned(float moved, bool isFlick)
    {
        const float least = .05f;
        var (whole, rest) = ((int)Math.Abs(moved), Math.Abs(moved) % 1);
        var turns = whole + (rest > least ? 1 : 0);
        return Math.Sign(moved) * (isFlick ? Math.Max(1, turns) : turns);
    }

    public void SnapToIndex(int page)
    {
        (from, since, next) = (place, Clock.Real, float.MaxValue);
        ActualIndex += page - CurrentIndex;
    }

    internal override void Drag(SKPoint way)
    {
        place -= way.X / Box.Width;
        flicked |= Math.Abs(way.X) / Clock.Step > Flick;
    }

    internal override float Along(SKPoint way) => Math.Abs(way.X);

    internal override void Drop()
    {
        var (turned, goesOn) = (Turned(place - ActualIndex, flicked), next < float.MaxValue);
        flicked = false;
        SnapToIndex(CurrentIndex + turned);
        next = turned != 0 || goesOn ? Clock.Real + SecondsToNext : next;
    }

    protected override void Arrange(SKRect box)
    {
        if (!Overlay.IsDragging(this))
        {
            Move();
        }
        for (var page = 0; page < pages.Length; page++)
        {
            var half = pages.Length / 2f;
            var away = ((page - place + half) % pages.Length + pages.Length) % pages.Length - half;
            pages[page].On = Math.Abs(away) < 1;
            pages[page].Place(SKRect.Create(box.Left + away * box.Width, box.Top, box.Width, box.Height - DotsHeight));
        }
    }

    protected override void PaintOver(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true };
        for (var page = 0; page < pages.Length; page++)
        {
            paint.Color = page == CurrentIndex ? Tone.Optic : SKColors.White.Fade(.35f);
            canvas.DrawCircle(Box.MidX + (page - (pages.Length - 1) / 2f) * 14, Box.Bottom - 4, page == CurrentIndex ? 4 : 3, paint);
        }
    }

    private void Move()
    {
        if (Clock.Real >= next)
        {
            SnapToIndex(CurrentIndex + 1);
            next = Clock.Real + SecondsToNext;
        }
        place = from + (ActualIndex - from) * Math.Clamp((Clock.Real - since) / SnapSeconds, 0, 1);
    }
}
