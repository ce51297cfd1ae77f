namespace Engine;

/// <summary>
/// Something that shows in the picture. The game moves in steps and a picture may stand between the last two of them,
/// so each visual that moves remembers both.
/// </summary>
public abstract class Visual : Component
{
    /// <summary>Keeps where everything stands now, at the end of a step.</summary>
    internal virtual void Remember() { }
}
