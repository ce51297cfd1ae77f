namespace Game;

/// <summary>The balls of a side that did not count. With one more than six it has lost; before that its player is warned twice.</summary>
public sealed class ExtrasLimit
{
    private const int Most = 6;
    private const float SecondsToRead = 3;

    private int count;
    private float addedAt = float.NegativeInfinity;

    /// <summary>The next one is one too many.</summary>
    public bool IsReached => count >= Most;

    public bool IsBroken => count > Most;

    /// <summary>What the bowling player is told; empty while there is nothing.</summary>
    public string Warning => Clock.Real > addedAt + SecondsToRead ? "" : count switch
    {
        Most / 2 => $"Bowling {Most / 2 + 1} more extras will lead to an instant loss",
        Most => "Bowling one more extra will lead to an instant loss",
        _ => "",
    };

    public void Add() => (count, addedAt) = (count + 1, Clock.Real);
}
