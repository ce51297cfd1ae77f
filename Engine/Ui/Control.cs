using SkiaSharp;

namespace Engine;

/// <summary>A widget that a player works by mouse, finger or keyboard.</summary>
public abstract class Control : Widget
{
    private const float HoverSeconds = .12f;
    private const float PressSeconds = .09f;
    private const float ReleaseSeconds = .14f;
    private const float MarkRoom = 4;

    private Glide hover;
    private Glide press;
    private long pressedAt;

    protected Control(params ReadOnlySpan<Widget> parts)
        : base(parts)
    {
    }

    /// <summary>Tells of every press, before the control works.</summary>
    public static event Action<Control>? AnyPressed;

    /// <summary>A control that cannot be used stays visible and takes no press.</summary>
    public bool Usable { get; set; } = true;

    /// <summary>It works as it is pressed, like a key. Others wait until the mouse is let go, and a hasty hand lets go elsewhere.</summary>
    public bool IsInstant { get; init; }

    /// <summary>True while the mouse button or a finger holds it.</summary>
    public bool Held { get; private set; }

    /// <summary>With something in his hand the player looks for a place, not for a control.</summary>
    internal override bool TakesTouch => !Overlay.IsCarrying(null);

    internal override bool TakesFocus => Usable;

    internal override bool Has(SKPoint point) =>
        base.Has(LeansOver ? new SKPoint(point.X + (point.Y - Box.MidY) * Outline.Slant, point.Y) : point);

    /// <summary>Tells whether the page shows it as the one that counts among others: there the arrows begin.</summary>
    public Func<bool>? IsChosen { get; init; }

    /// <summary>A small one that lies upon this one: the up key leads to it.</summary>
    public Control? OnTop { get; set; }

    /// <summary>A second press takes back what the first one did. The second half of a double click, or of a key struck twice, does nothing.</summary>
    public bool CanBeTakenBack { get; set; }

    /// <summary>The line of its mark, where that is no box round the control.</summary>
    public Func<SKPath>? Contour { get; init; }

    /// <summary>It is drawn leaning over its box, above to the right and below to the left, and is pressed where it is seen.</summary>
    public bool LeansOver { get; init; }

    /// <summary>Its corners, and how far its ends lean.</summary>
    protected virtual (float Radius, float Slant) Form => (8, 0);

    /// <summary>How far the control has lit up under the mouse, 0 to 1.</summary>
    protected float Warmth { get; private set; }

    /// <summary>How far it is pushed in, 0 to 1.</summary>
    protected float Depth { get; private set; }

    internal override void TouchBegan(SKPoint point)
    {
        Held = Usable;
        if (IsInstant)
        {
            Press();
        }
    }

    internal override void TouchEnded(SKPoint point, bool inside)
    {
        var pressed = Held && inside && !IsInstant;
        Held = false;
        if (pressed)
        {
            Press();
        }
    }

    internal override void Confirm() => Press();

    /// <summary>Works the control, as a player's press does.</summary>
    public void Press()
    {
        if (Usable && !(CanBeTakenBack && LastPressed == this && Clock.Steps - pressedAt < Overlay.DoubleClickSteps))
        {
            (LastPressed, pressedAt) = (this, Clock.Steps);
            AnyPressed?.Invoke(this);
            Work();
        }
    }

    protected abstract void Work();

    /// <summary>What the mouse does to its look, for <see cref="Widget.TellPaint"/>.</summary>
    protected int HandsLook()
    {
        FollowHand();
        return HashCode.Combine(Usable, Warmth, Depth);
    }

    protected override void Paint(SKCanvas canvas)
    {
        FollowHand();
        var scale = 1 - .03f * Depth;
        canvas.Translate(Box.MidX, Box.MidY);
        canvas.Scale(scale);
        canvas.Translate(-Box.MidX, -Box.MidY);
    }

    /// <summary>Draws the mark of what the keyboard has chosen; it has the shape of the control.</summary>
    internal virtual void PaintMark(SKCanvas canvas)
    {
        var (radius, slant) = Form;
        using var ring = Contour?.Invoke() ?? Outline.Slab(SKRect.Inflate(Box, MarkRoom, MarkRoom), radius + MarkRoom, slant);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Ink.Fade(.7f), IsStroke = true, StrokeWidth = 6 };
        canvas.DrawPath(ring, paint);
        (paint.Color, paint.StrokeWidth) = (Tone.Optic, 3);
        canvas.DrawPath(ring, paint);
    }

    private void FollowHand()
    {
        Warmth = hover.Toward(Usable && Overlay.IsOver(this) ? 1 : 0, HoverSeconds);
        Depth = press.Toward(Held ? 1 : 0, Held ? PressSeconds : ReleaseSeconds);
    }
}
