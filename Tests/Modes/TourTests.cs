using Tools.Levels;

namespace Tests;

/// <summary>Other tests begin with a fresh game; a player goes from one kind of match to the next.</summary>
public sealed class TourTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void No_match_stumbles_over_what_the_last_one_has_left(int seed) => Faults.AssertNone(TourTrial.Play(seed));
}
