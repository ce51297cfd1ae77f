using Engine;

namespace Tools.Squads;

/// <summary>Deals everything once, in any order, before anything comes again.</summary>
internal sealed class Deck<T>(IEnumerable<T> cards)
{
    private readonly T[] all = [.. cards];
    private readonly List<T> left = [];

    public T Deal()
    {
        if (left.Count == 0)
        {
            left.AddRange(all);
        }
        var at = Dice.Below(0, left.Count);
        var card = left[at];
        left.RemoveAt(at);
        return card;
    }
}
