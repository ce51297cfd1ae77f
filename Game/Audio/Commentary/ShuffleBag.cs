namespace Game;

/// <summary>Numbers in random order, each once before any comes again.</summary>
internal sealed class ShuffleBag
{
    private readonly List<int> left = [];

    /// <summary>From <paramref name="from"/> up to, but without, <paramref name="end"/>. Others that were left are forgotten.</summary>
    public int Draw(int from, int end)
    {
        left.RemoveAll(number => number < from || number >= end);
        if (left.Count == 0)
        {
            left.AddRange(Enumerable.Range(from, end - from));
        }
        var place = Dice.ForShow.Below(0, left.Count);
        var number = left[place];
        left.RemoveAt(place);
        return number;
    }
}
