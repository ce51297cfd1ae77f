namespace Game;

/// <summary>Whether a fielder throws at the stumps, and whether he hits.</summary>
public enum Shy
{
    None,
    Hits,
    Misses,
}

/// <summary>What counts when a fielder could run somebody out with a throw at the stumps.</summary>
public sealed record ShyChance
{
    // In a match.
    private const int MostHits = 3;
    private const int MostMisses = 4;

    public required bool BowlersEnd { get; init; }

    public bool ByBowler { get; init; }

    /// <summary>The thrower stands square of the pitch: from straight behind it he cannot miss.</summary>
    public bool Square { get; init; }

    /// <summary>Throws that hit in this match.</summary>
    public int Hits { get; init; }

    public int Misses { get; init; }

    public Shy Draw()
    {
        var tries = Dice.Below(0, 40) > 34 || BowlersEnd && Dice.Below(0, 8) > 4;
        if (!tries)
        {
            return Shy.None;
        }
        var aim = Dice.Below(0, BowlersEnd ? 6 : 4);
        var shy = ByBowler || Hits < MostHits && aim > 2 ? Shy.Hits : Misses < MostMisses && Square ? Shy.Misses : Shy.None;
        return Dice.Below(1, 10) > 2 ? Shy.None : shy;
    }
}
