namespace Tests;

public sealed class WatchedMatchTests(WatchedMatches matches) : IClassFixture<WatchedMatches>
{
    [Fact]
    public void They_come_to_their_end() => Faults.AssertNone(matches.Faults);

    /// <summary>Somebody else fetches the ball, and it is over soon.</summary>
    [Fact]
    public void A_throw_that_misses_the_stumps_is_fetched_and_ends()
    {
        Assert.True(matches.Fetched.Count > 5);
        // A few roll on to the far rope.
        Assert.All(matches.Fetched, seconds => Assert.InRange(seconds, 0, 16));
        Assert.InRange(matches.Fetched.Count(seconds => seconds > 11.5f), 0, matches.Fetched.Count / 50);
    }

    /// <summary>The picture leaves the catcher in time for the umpire's raised finger.</summary>
    [Fact]
    public void After_a_catch_the_umpire_is_seen_giving_it()
    {
        Assert.True(matches.Raised.Count > 2);
        Assert.All(matches.Raised, seconds => Assert.InRange(seconds, 1.2f, 4));
    }
}
