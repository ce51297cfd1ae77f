using System.Numerics;

namespace Engine;

public enum TouchPhase
{
    Began,
    Moved,
    Still,
    Ended,
}

/// <summary>A finger on the glass, in pixels from the bottom left.</summary>
public sealed record Touch(TouchPhase Phase, Vector2 Position, Vector2 Moved)
{
    /// <summary>Seconds from the moment in which it was let go to that of this step; below 0 where it came after the step was due.</summary>
    public float EndedAgo { get; init; }
}
