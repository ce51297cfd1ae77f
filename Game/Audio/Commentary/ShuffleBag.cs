namespace Game;

/// <summary>Numbers in random order, each once before any comes again, and none twice running.</summary>
internal sealed class ShuffleBag
{
    private readonly List<int> left = [];
    private int last = -1;

    /// <summary>From <paramref name="from"/> up to, but without, <paramref name="end"/>. Others that were left are forgotten.</summary>
    public int Draw(int from, int end)
    {
        left.RemoveAll(number => number < from || number >= end);
        if (left.Count == 0)
        {
            left.AddRange(Enumerable.Range(from, end - from));
        }
        var place = Dice.ForShow.Below(0, left.Count);
        // The last one is in it only once it has been filled again.
        place = left[place] == last ? (place + 1) % left.Count : place;
        last = left[place];
        left.RemoveAt(place);
        return last;
    }
}
