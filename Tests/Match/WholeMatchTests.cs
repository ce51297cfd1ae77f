namespace Tests;

public sealed class WholeMatchTests
{
    /// <summary>Every length, with balls of all kinds: the match's books agree with a second count after each ball.</summary>
    [Fact]
    public void Random_matches_end_and_are_counted_right()
    {
        for (var seed = 1; seed <= 60; seed++)
        {
            using var match = new MatchTrial(seed, overs: seed % 4);

            match.PlayUntil();

            Assert.Empty(match.Faults);
        }
    }
}
