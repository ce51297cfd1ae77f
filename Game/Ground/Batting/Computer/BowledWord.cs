namespace Game;

/// <summary>Why a ball went as it did, in a word for the player who bowled it at the computer.</summary>
/// <param name="Misread">What deceived the batsman; none where he has read the ball.</param>
public readonly record struct BowledWord(string? Misread = null)
{
    public bool IsWellTimed { get; init; }

    /// <summary>The bat has missed the ball.</summary>
    public bool IsMissed { get; init; }

    public bool IsOnPads { get; init; }

    public bool IsEdged { get; init; }

    public bool IsCaught { get; init; }

    /// <summary>The batsman had seen many like it.</summary>
    public bool IsKnown { get; init; }

    public string Text => this switch
    {
        { IsOnPads: true } => "ON THE PADS",
        { IsMissed: true } => Misread ?? "GOOD BALL",
        { IsEdged: true } => "EDGED",
        { Misread: not null, IsWellTimed: false } => "MISTIMED",
        { IsCaught: true } => "CAUGHT",
        { Misread: not null } => "LUCKY HIT",
        { IsKnown: true } => "SEEN BEFORE",
        _ => "WELL READ",
    };
}
