namespace Game;

/// <summary>A clip with which a fielder takes the ball.</summary>
/// <param name="Mirror">The clip is played with left and right changed.</param>
public readonly record struct Take(int Id, bool Mirror = false)
{
    /// <summary>He threw himself at the ball.</summary>
    public bool IsFullLength => Id is 9 or 10 or 71 or 72 or 103;

    /// <summary>The ball escapes him, or has touched the ground: no catch.</summary>
    public bool IsFumble => Id is >= 301 and <= 304;

    /// <summary>Draws one of several clips.</summary>
    public static Take OneOf(params ReadOnlySpan<int> ids) => new(Dice.OneOf(ids));

    /// <summary>Mirrored with the ball on his left.</summary>
    public static Take Towards(bool right, int id) => new(id, !right);
}
