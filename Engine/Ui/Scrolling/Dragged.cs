using SkiaSharp;

namespace Engine;

/// <summary>What moves under a drag that began on it or on a control inside.</summary>
public abstract class Dragged : Widget
{
    private protected Dragged(params ReadOnlySpan<Widget> parts)
        : base(parts)
    {
    }

    internal abstract void Drag(SKPoint way);

    /// <summary>How much of a way can move it: a click in passing, across it, is still a click.</summary>
    internal abstract float Along(SKPoint way);

    /// <summary>The player has let go.</summary>
    internal virtual void Drop() { }
}
