using SkiaSharp;

namespace Engine;

/// <summary>
/// A part that the player picks up and puts into a <see cref="DropPlace"/>: at once, or in a list after a moment's hold.
/// Shift and an arrow key put it into the next place. A press without a move does what a button does.
/// </summary>
public sealed class Carried : Control
{
    private const float Larger = 1.03f;
    private const float Turn = 5;

    public Carried(Action? pressed, params ReadOnlySpan<Widget> parts)
        : base(parts) => Pressed += pressed;

    public event Action? Pressed;

    /// <summary>Whether it may be picked up now.</summary>
    public bool CanMove { get; set; } = true;

    public bool IsHeld => Overlay.IsCarrying(this);

    /// <summary>It is in the player's hand, or flies from there to where it belongs.</summary>
    public bool IsAway => Overlay.IsAway(this);

    /// <summary>While it is away, its own place is empty.</summary>
    internal override bool IsHollow => IsAway && !isInHand;

    private bool isInHand;

    /// <summary>Draws it where the hand holds it, or on its way from there.</summary>
    /// <param name="part">1 in the hand, 0 in its place.</param>
    internal void DrawInHand(SKCanvas canvas, SKPoint shift, float part = 1)
    {
        isInHand = true;
        canvas.Save();
        canvas.Translate(shift.X + Box.MidX, shift.Y + Box.MidY);
        canvas.RotateDegrees(Turn * part);
        canvas.Scale(1 + (Larger - 1) * part);
        canvas.Translate(-Box.MidX, -Box.MidY);
        Draw(canvas);
        canvas.Restore();
        isInHand = false;
    }

    protected override void Work() => Pressed?.Invoke();

    protected override void Paint(SKCanvas canvas)
    {
        if (!IsHollow)
        {
            base.Paint(canvas);
        }
    }
}

/// <summary>A place that takes what the player carries.</summary>
/// <param name="takes">Whether it takes this one.</param>
/// <param name="taken">Called when it was put here.</param>
public sealed class DropPlace(Func<Carried, bool> takes, Action<Carried> taken, params ReadOnlySpan<Widget> parts) : Widget(parts)
{
    /// <summary>What was carried would land here now, or came from here.</summary>
    public bool IsGoal => Overlay.IsGoal(this);

    /// <summary>Tells the player why this place doesn't take what he has put here; it flies back by itself.</summary>
    public Action<Carried>? Refused { get; init; }

    internal override bool TakesTouch => Overlay.IsCarrying(null);

    internal bool Takes(Carried thing) => !thing.IsUnder(this) && takes(thing);

    internal void Take(Carried thing) => taken(thing);

    /// <summary>A dashed gap shows where it came from and where it would land.</summary>
    protected override void PaintOver(SKCanvas canvas)
    {
        if (Overlay.IsGoal(this))
        {
            Outline.DrawGap(canvas, Box);
        }
    }
}
