namespace People.Anatomy;

/// <summary>A side of the figure's own body.</summary>
public enum BodySide
{
    Left,
    Right,
}

public static class BodySides
{
    public static readonly BodySide[] Both = [BodySide.Left, BodySide.Right];

    /// <summary>+1 for the left, -1 for the right: the figure's left is +x.</summary>
    public static float Sign(this BodySide side) => side == BodySide.Left ? 1 : -1;

    public static BodySide Other(this BodySide side) => side == BodySide.Left ? BodySide.Right : BodySide.Left;
}
