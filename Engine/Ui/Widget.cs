using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A part of a screen. Its parent places it in a box; <see cref="SceneObject.LocalPosition"/> shifts it from there
/// (y up), scale and roll turn it round its middle. A part that is switched off leaves no gap.
/// </summary>
public abstract partial class Widget : SceneObject
{
    private const float RoomForShadow = 80, RoomForMark = 8;

    /// <summary>Nobody sees through what is more opaque. Fades seldom end at exactly 1, and what fades costs a layer of its own.</summary>
    private const float Opaque = .998f;

    protected Widget(params ReadOnlySpan<Widget> parts) => Take(parts);

    /// <summary>The control that was pressed last; names and tags of controls carry meaning.</summary>
    public static Widget? LastPressed { get; internal set; }

    /// <summary>The present touch works a part of the interface; the picture behind it shall not take it too.</summary>
    public static bool HasTouch => Overlay.HasTouch;

    /// <summary>A fixed measure; without one the contents decide.</summary>
    public float? Width { get; set; }

    public float? Height { get; set; }

    /// <summary>Part of the spare room in a row or column.</summary>
    public float Share { get; set; }

    /// <summary>Where it hangs in a parent that does not line its parts up; without one it fills the parent.</summary>
    public Spot? Spot { get; set; }

    public float Alpha
    {
        get;
        set => field = value > Opaque ? 1 : value;
    } = 1;

    /// <summary>Catches touches that would reach what lies behind.</summary>
    public bool Blocks { get; set; }

    /// <summary>
    /// It drops in from above and swings round its place. From the moment when it has been there it is pressed there too, or whoever
    /// knows where a button will stand would miss it.
    /// </summary>
    public bool DropsIn { get; set; }

    /// <summary>Where the widget stands, in units of the canvas from its top left corner, before its own shift.</summary>
    public SKRect Box { get; private set; }

    internal virtual bool TakesTouch => Blocks;

    internal virtual bool TakesFocus => false;

    /// <summary>How far the contents are scrolled.</summary>
    internal virtual SKPoint Scrolled => default;

    /// <summary>True where parts outside the box are cut off.</summary>
    internal virtual bool Cuts => false;

    /// <summary>True while its parts are drawn elsewhere.</summary>
    internal virtual bool IsHollow => false;

    /// <summary>The part of a large box through which next to no light comes.</summary>
    private protected virtual SKRect? Solid => null;

    private bool Moves => LocalPosition != default || LocalScale != Vector3.One || LocalAngles.Z != 0;

    /// <summary>Replaces the parts, such as the rows of a list.</summary>
    public void Fill(params ReadOnlySpan<Widget> parts)
    {
        foreach (var old in Children.ToArray())
        {
            old.Remove();
        }
        Take(parts);
    }

    /// <summary>Moves the list round it until it is seen, also right after it has grown.</summary>
    public void ComeIntoView() => Overlay.Reveal(this);

    internal SKSize Wanted(float room)
    {
        if (Width is { } width && Height is { } height)
        {
            return new SKSize(width, height);
        }
        var size = Measure(Width ?? room);
        return new SKSize(Width ?? size.Width, Height ?? size.Height);
    }

    internal void Place(SKRect box)
    {
        Box = box;
        Arrange(box);
    }

    internal void Draw(SKCanvas canvas)
    {
        if (!On || Alpha <= 0)
        {
            return;
        }
        var before = canvas.Save();
        if (Moves)
        {
            canvas.Concat(Movement());
        }
        if (Alpha < 1)
        {
            using var fade = new SKPaint { Color = SKColors.White.Fade(Alpha) };
            canvas.SaveLayer(SKRect.Inflate(Box, RoomForShadow, RoomForShadow), fade);
        }
        if (ShowsKept(canvas))
        {
            canvas.RestoreToCount(before);
            return;
        }
        Paint(canvas);
        if (Cuts)
        {
            canvas.ClipRect(Box);
        }
        canvas.Translate(-Scrolled.X, -Scrolled.Y);
        if (!IsHollow)
        {
            DrawParts(canvas);
        }
        canvas.Translate(Scrolled.X, Scrolled.Y);
        PaintOver(canvas);
        canvas.RestoreToCount(before);
    }

    internal void DrawParts(SKCanvas canvas)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            (Children[i] as Widget)?.Draw(canvas);
        }
    }

    /// <summary>Moves the canvas to where the widget is drawn; a view that cuts its contents off leaves some room for a mark.</summary>
    internal void Reach(SKCanvas canvas)
    {
        if (Parent is Widget above)
        {
            above.Reach(canvas);
            if (above.Cuts)
            {
                canvas.ClipRect(SKRect.Inflate(above.Box, RoomForMark, RoomForMark));
            }
            canvas.Translate(-above.Scrolled.X, -above.Scrolled.Y);
        }
        if (Moves)
        {
            canvas.Concat(Movement());
        }
    }

    /// <summary>Draws a picture of the widget from before, where there is one and it would look no different now.</summary>
    internal virtual bool ShowsKept(SKCanvas canvas) => false;

    /// <summary>Adds the boxes behind which nothing shows, as long as they rest.</summary>
    internal void FindSolid(List<SKRect> boxes)
    {
        if (!On || Alpha < 1 || Moves || Cuts || IsHollow)
        {
            return;
        }
        if (Solid is { } solid)
        {
            boxes.Add(solid);
            return;
        }
        for (var i = 0; i < Children.Count; i++)
        {
            (Children[i] as Widget)?.FindSolid(boxes);
        }
    }

    /// <summary>The topmost part below a point that cares for touches.</summary>
    internal Widget? Under(SKPoint point)
    {
        if (!On || Alpha <= 0)
        {
            return null;
        }
        return UnderAtRest(Inwards(point)) ?? (DropsIn && LocalPosition.Y < 0 ? UnderAtRest(point) : null);
    }

    /// <summary>Whether a point of its own space lies on it.</summary>
    internal virtual bool Has(SKPoint point) => Box.Contains(point);

    /// <summary>Takes a point of the canvas into the space in which the widget's box stands.</summary>
    internal SKPoint ToOwn(SKPoint point)
    {
        if (Parent is Widget above)
        {
            point = above.ToOwn(point) + above.Scrolled;
        }
        return Inwards(point);
    }

    /// <summary>The opposite of <see cref="ToOwn"/>.</summary>
    internal SKPoint ToCanvas(SKPoint point)
    {
        point = Moves ? Movement().MapPoint(point) : point;
        return Parent is Widget above ? above.ToCanvas(point - above.Scrolled) : point;
    }

    internal virtual void TouchBegan(SKPoint point) { }

    internal virtual void TouchMoved(SKPoint point) { }

    /// <param name="inside">False when the touch left the widget or another took it over.</param>
    internal virtual void TouchEnded(SKPoint point, bool inside) { }

    /// <summary>Enter or space on the focused widget.</summary>
    internal virtual void Confirm() { }

    /// <summary>A key for the focused widget; false lets it move the focus.</summary>
    internal virtual bool TakeKey(Key key) => false;

    internal virtual void TakeText(string typed) { }

    protected virtual SKSize Measure(float room)
    {
        var (width, height) = (0f, 0f);
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget { On: true } part)
            {
                var size = part.Wanted(room);
                (width, height) = (Math.Max(width, size.Width), Math.Max(height, size.Height));
            }
        }
        return new SKSize(width, height);
    }

    /// <summary>Places the parts: each fills the box or hangs at its own spot.</summary>
    protected virtual void Arrange(SKRect box)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget { On: true } part)
            {
                part.Place(part.Spot?.In(box, part.Wanted(box.Width)) ?? box);
            }
        }
    }

    protected virtual void Paint(SKCanvas canvas) { }

    /// <summary>Draws above the parts.</summary>
    protected virtual void PaintOver(SKCanvas canvas) { }

    private void Take(ReadOnlySpan<Widget> parts)
    {
        foreach (var part in parts)
        {
            part.PutUnder(this, stay: false);
        }
    }

    /// <param name="point">In its own space.</param>
    private Widget? UnderAtRest(SKPoint point)
    {
        if (Cuts && !Box.Contains(point))
        {
            return null;
        }
        for (var i = Children.Count - 1; i >= 0; i--)
        {
            if ((Children[i] as Widget)?.Under(point + Scrolled) is { } found)
            {
                return found;
            }
        }
        return TakesTouch && Has(point) ? this : null;
    }

    private SKPoint Inwards(SKPoint point) => Moves && Movement().TryInvert(out var back) ? back.MapPoint(point) : point;

    private SKMatrix Movement()
    {
        var round = SKMatrix.CreateTranslation(-Box.MidX, -Box.MidY)
            .PostConcat(SKMatrix.CreateScale(LocalScale.X, LocalScale.Y))
            .PostConcat(SKMatrix.CreateRotationDegrees(-LocalAngles.Z));
        return round.PostConcat(SKMatrix.CreateTranslation(Box.MidX + LocalPosition.X, Box.MidY - LocalPosition.Y));
    }
}

/// <summary>A place in the parent: 0 to 1 from left to right and from top to bottom, with an offset in canvas units.</summary>
public readonly record struct Spot(float X, float Y, float Right = 0, float Down = 0)
{
    internal SKRect In(SKRect box, SKSize size) => SKRect.Create(
        box.Left + (box.Width - size.Width) * X + Right,
        box.Top + (box.Height - size.Height) * Y + Down,
        size.Width,
        size.Height);
}
