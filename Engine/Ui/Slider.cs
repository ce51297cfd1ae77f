/*
 * Turns pointer positions and arrow keys into a number from 0 to 1. Both ways end in the setter of
 * Value, which keeps the range and raises Changed only for a real change. Paint reads the same
 * number for the filled part of the track and for the knob.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A value from 0 to 1, set by dragging or with the arrow keys.</summary>
public sealed class Slider : Control
{
    private const float KeyStep = .05f;

    private float value;

    public Slider(float value = 0, Action<float>? changed = null)
    {
        // The field is set directly and before the handler is attached, so the starting value
        // raises no event.
        this.value = Math.Clamp(value, 0, 1);
        (Width, Height) = (220, 30);
        Changed += changed;
    }

    public event Action<float>? Changed;

    public float Value
    {
        get => value;
        set
        {
            // Here value is what was assigned and this.value the field. From .98 a step right
            // gives 1, and a further one raises nothing.
            value = Math.Clamp(value, 0, 1);
            if (value != this.value)
            {
                this.value = value;
                Changed?.Invoke(value);
            }
        }
    }

    internal override void TouchBegan(SKPoint point)
    {
        base.TouchBegan(point);
        TouchMoved(point);
    }

    internal override void TouchMoved(SKPoint point)
    {
        if (Held)
        {
            // With the box from 100 to 320 a pointer at 210 gives .5; beyond the ends the setter
            // clamps.
            Value = (point.X - Box.Left) / Box.Width;
        }
    }

    internal override bool TakeKey(Key key)
    {
        switch (key)
        {
            case Key.Left: Value -= KeyStep; return true;
            case Key.Right: Value += KeyStep; return true;
            default: return false;
        }
    }

    protected override void Work() { }

    protected override void Paint(SKCanvas canvas)
    {
        base.Paint(canvas);
        new Skin(Tone.Slate6, Radius: 4).Draw(canvas, SKRect.Create(Box.Left, Box.MidY - 4, Box.Width, 8));
        new Skin(Tone.Optic, Radius: 4).Draw(canvas, SKRect.Create(Box.Left, Box.MidY - 4, Box.Width * value, 8));
        // The knob is 16 wide and centred on the value, so at 0 and 1 it reaches 8 past the box.
        var knob = SKRect.Create(Box.Left + Box.Width * value - 8, Box.MidY - 13, 16, 26);
        new Skin(Tone.Chalk.Mix(SKColors.White, Warmth), Radius: 5, Shadow: 4).Draw(canvas, knob);
    }
}
