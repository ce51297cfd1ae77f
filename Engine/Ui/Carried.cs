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

    /// <summary>Its own place is empty while it is in the player's hand.</summary>
    internal override bool IsHollow => Overlay.IsCarrying(this) && !isInHand;

    private bool isInHand;

    /// <summary>Draws it where the hand holds it.</summary>
    internal void DrawInHand(SKCanvas canvas, SKPoint shift)
    {
        isInHand = true;
        canvas.Save();
        canvas.Translate(shift.X + Box.MidX, shift.Y + Box.MidY);
        canvas.RotateDegrees(Turn);
        canvas.Scale(Larger);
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
