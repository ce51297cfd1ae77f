namespace Game;

/// <summary>The balls of a side that did not count. With one more than six it has lost; before that its player is warned twice.</summary>
public sealed class ExtrasLimit
{
    private const int Most = 6;
    private const float SecondsToRead = 6;

    private int count, wides;
    private bool isLastWide;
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

    /// <summary>How he avoids what he did most often.</summary>
    public string Advice => wides * 2 > count || (wides * 2 == count && isLastWide)
        ? "Wides: move the spot until its ring is yellow, not red"
        : "No-balls: tap while the speed meter is below the red";

    public void Add(bool isWide)
    {
        (isLastWide, addedAt) = (isWide, Clock.Real);
        count++;
        wides += isWide ? 1 : 0;
    }
}
