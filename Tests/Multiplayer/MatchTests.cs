namespace Tests;

/// <summary>Whole matches between two copies of the game, from the toss to the result, over a poor line.</summary>
public sealed class MatchTests
{
    /// <summary>Players answer quickly, late, twice or not at all; hits, run-outs and wides come by chance.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2, "--chance", "--stall", "5")]
    [InlineData(3, "--chance", "--wild")]
    public void Both_machines_keep_the_same_cards(int seed, params string[] words)
    {
        var sum = new MatchSum();
        var pair = new TwoWorlds(seed, words);
        for (var match = 0; match < 3; match++)
        {
            var told = pair.Play();
            sum.Add($"match {match}", told[0], told[1]);
        }
        Assert.Equal("", sum.Faults);
    }

    /// <summary>Cut lines, machines that sleep or vanish, players who leave.</summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("deaf")]
    [InlineData("sleep")]
    [InlineData("naps")]
    [InlineData("leaves")]
    [InlineData("gone")]
    public void Whatever_goes_wrong_both_see_the_same_end(string trouble)
    {
        var sum = new MatchSum();
        var told = new TwoWorlds(seed: 4, "--trouble", trouble).Play();
        sum.Add(trouble, told[0], told[1]);
        Assert.Equal("", sum.Faults);
    }

    /// <summary>The other player may have changed his program; then the match ends, and nothing else.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Lies_do_no_harm(int seed)
    {
        var told = new TwoWorlds(seed, "--lies").Play()[0];
        Assert.Contains(told, static line => line.StartsWith("over MatchEnd", StringComparison.Ordinal));
        Assert.DoesNotContain(told, static line => line.StartsWith("note", StringComparison.Ordinal));
    }
}
