/*
 * Scrolls one child along a single axis, down or sideways. Arrange measures the child into
 * `length`, and `place` is how far into it the view has moved, kept from 0 to `Most`. The wheel, a
 * drag from Overlay and Reveal all shift `place` by way of MoveBy, while Paint lets the list coast
 * on after a drag. Paint and PaintOver belong together: the first may open a layer for the soft
 * ends, which the second fades and closes before it draws the bar.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Shows a part of something longer. Wheel, dragging and the keyboard's focus move it.</summary>
public sealed class ScrollView : Dragged
{
    private const float WheelStep = 60;
    private const float SlowingPerSecond = 5;
    private const float SoftEnd = 28;

    private readonly bool sideways;
    private float length;
    private float place;
    private float pace;
    private float lastSeen;

    public ScrollView(Widget contents, bool sideways = false)
        : base(contents) => this.sideways = sideways;

    /// <summary>False holds it where it is.</summary>
    public bool CanMove { get; set; } = true;

    /// <summary>What goes on beyond an end fades out there.</summary>
    public bool HasSoftEnds { get; set; }

    /// <summary>How far it is scrolled, 0 at its start and 1 at its end.</summary>
    public float Part
    {
        get => Most > 0 ? place / Most : 0;
        // Without an overflow, as before the first layout, `Most` is 0 and whatever is set ends as
        // 0.
        set => place = Math.Clamp(value, 0, 1) * Most;
    }

    /// <summary>It goes on above or below what it shows.</summary>
    internal bool IsLong => !sideways && Most > 0;

    internal override bool Cuts => true;

    internal override bool TakesTouch => true;

    internal override SKPoint Scrolled => sideways ? new SKPoint(place, 0) : new SKPoint(0, place);

    private float Most => Math.Max(0, length - (sideways ? Box.Width : Box.Height));

    internal void Wheel(float turns) => MoveBy(-turns * WheelStep);

    internal override void Drag(SKPoint way)
    {
        var moved = -(sideways ? way.X : way.Y);
        MoveBy(moved);
        // Units a second of the latest step alone, so a hand that stops before it lets go leaves
        // nothing to coast on.
        pace = moved / Clock.Step;
    }

    /// <summary>
    /// At 0 Overlay never hands the touch over to this list, and the control that was pressed keeps
    /// it.
    /// </summary>
    internal override float Along(SKPoint way) => !CanMove || Most <= 0 ? 0 : Math.Abs(sideways ? way.X : way.Y);

    /// <summary>Brings a part into view, and of a long one the start.</summary>
    internal void Reveal(SKRect part)
    {
        var (start, end) = sideways ? (part.Left - Box.Left, part.Right - Box.Left) : (part.Top - Box.Top, part.Bottom - Box.Top);
        var room = sideways ? Box.Width : Box.Height;
        // Contents are placed unscrolled, so `start` compares directly with `place`. In a room of
        // 200 at place 0, a part from 150 to 400 would need 200 to show its end, but moves only
        // 150, which keeps its start in view.
        MoveBy(start < place ? start - place : Math.Clamp(end - place - room, 0, start - place));
    }

    protected override SKSize Measure(float room)
    {
        var size = ((Widget)Children[0]).Wanted(room);
        return sideways ? new SKSize(Math.Min(room, size.Width), size.Height) : size;
    }

    protected override void Arrange(SKRect box)
    {
        var contents = (Widget)Children[0];
        var size = contents.Wanted(box.Width);
        length = sideways ? size.Width : size.Height;
        // Comes before the contents are placed, because the rows of a LongList read `Scrolled` to
        // choose which of them to make.
        place = Math.Clamp(place, 0, Most);
        contents.Place(sideways
            ? SKRect.Create(box.Left, box.Top, Math.Max(length, box.Width), box.Height)
            : SKRect.Create(box.Left, box.Top, box.Width, Math.Max(length, box.Height)));
    }

    protected override void Paint(SKCanvas canvas)
    {
        // The cap keeps a long pause between two pictures from making the list leap.
        var passed = Math.Clamp(Clock.Real - lastSeen, 0, .1f);
        lastSeen = Clock.Real;
        if (!Overlay.IsDragging(this) && pace != 0)
        {
            // The list stops under a hand, or what is pressed would slide away.
            pace = Overlay.HasTouch ? 0 : pace;
            MoveBy(pace * passed);
            // The exponential slows equally at any picture rate: 1000 falls to about 905 in .02
            // seconds.
            pace = Math.Abs(pace) < 10 ? 0 : pace * MathF.Exp(-SlowingPerSecond * passed);
        }
        if (HasSoftEnds && Most > 0)
        {
            canvas.SaveLayer(Box, null);
        }
    }

    protected override void PaintOver(SKCanvas canvas)
    {
        if (Most <= 0)
        {
            return;
        }
        // Has to match the condition in Paint, or Restore would undo a state that is not its own.
        if (HasSoftEnds)
        {
            FadeEnds(canvas);
            canvas.Restore();
        }
        var room = sideways ? Box.Width : Box.Height;
        // With a room of 200 and a length of 500 the bar is 80 long, and halfway it starts at 60.
        var (start, size) = (Part * (room - room * room / length), room * room / length);
        var bar = sideways
            ? SKRect.Create(Box.Left + start, Box.Bottom - 5, size, 4)
            : SKRect.Create(Box.Right - 5, Box.Top + start, 4, size);
        new Skin(SKColors.White.Fade(.3f), Radius: 2).Draw(canvas, bar);
    }

    private void FadeEnds(SKCanvas canvas)
    {
        // Each fade grows with what is hidden beyond its end, so at the very start or end nothing
        // fades there.
        var (before, after) = (Math.Min(SoftEnd, place), Math.Min(SoftEnd, Most - place));
        var (first, last) = sideways
            ? (new SKPoint(Box.Left, Box.Top), new SKPoint(Box.Right, Box.Top))
            : (new SKPoint(Box.Left, Box.Top), new SKPoint(Box.Left, Box.Bottom));
        var room = sideways ? Box.Width : Box.Height;
        using var shade = SKShader.CreateLinearGradient(
            first, last, [SKColors.Transparent, SKColors.Black, SKColors.Black, SKColors.Transparent],
            [0, before / room, 1 - after / room, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(Box, paint);
    }

    private void MoveBy(float way) => place = CanMove ? Math.Clamp(place + way, 0, Most) : place;
}
