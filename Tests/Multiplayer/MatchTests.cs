namespace Tests;

/// <summary>Whole matches between two copies of the game, from the toss to the result, over a poor line.</summary>
public sealed class MatchTests
{
    /// <summary>Only trouble ends a match so.</summary>
    private static readonly EndReason[] byOthers = [EndReason.Silence, EndReason.Apart, EndReason.Left];

    /// <summary>Players answer quickly, late, twice or not at all; one of them may tell wrong numbers of his balls, or what is not his to say.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3, "--chance", "--wild")]
    [InlineData(4, "--slips")]
    [InlineData(5, "--forgeries")]
    public void Both_machines_keep_the_same_cards(int seed, params string[] words)
    {
        var sum = new MatchSum();
        var pair = new TwoWorlds(seed, words);
        for (var match = 0; match < 3; match++)
        {
            var told = pair.Play();
            sum.Add($"match {match}", told[0], told[1]);
            Assert.DoesNotContain(told[0], static line => byOthers.Any(reason => line.StartsWith($"over MatchEnd {{ Reason = {reason}", StringComparison.Ordinal)));
        }
        Assert.Equal("", sum.Faults);
    }

    /// <summary>They bat and run as chance has it, while the line lets nothing through for up to 5 s, until everything has happened.</summary>
    [Fact]
    public void Whatever_becomes_of_a_ball_both_score_it_alike()
    {
        var sum = new MatchSum();
        var pair = new TwoWorlds(seed: 2, "--chance", "--stall", "5");
        HashSet<string> missing = ["caught", "run out", "stumped", "wide", "no-ball, then a free hit"];
        for (var match = 0; missing.Count > 0; match++)
        {
            Assert.True(match < 100, string.Join(", ", missing));
            var told = pair.Play();
            sum.Add($"match {match}", told[0], told[1]);
            missing.ExceptWith(told.SelectMany(static side => side).Where(static line => line.StartsWith("result ", StringComparison.Ordinal)).Select(static line => line["result ".Length..]));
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
