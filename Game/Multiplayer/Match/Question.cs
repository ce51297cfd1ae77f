namespace Game;

/// <summary>What both machines ask at the same point of a match, and one player answers.</summary>
/// <param name="Topic">The key of the answer.</param>
/// <param name="Standing">How the match stands; unlike ones tell that the two matches have come apart.</param>
/// <param name="IsMine">This machine's player answers.</param>
public sealed record Question(RoomProperty Topic, string Standing, bool IsMine)
{
    /// <summary>Both are there: the page opens, for one to choose and for the other to look on.</summary>
    public required Action Open { get; init; }

    /// <summary>Whether somebody may answer so; both machines look.</summary>
    public Predicate<RoomText> Fits { get; init; } = static _ => true;

    /// <summary>The answer, once on each machine.</summary>
    public required Action<RoomText> Take { get; init; }

    /// <summary>What the other player has picked so far.</summary>
    public Action<int> Look { get; init; } = static _ => { };
}
