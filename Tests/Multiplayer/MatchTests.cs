namespace Tests;

/// <summary>Whole matches between two copies of the game, from the toss to the result, over a poor line.</summary>
public sealed class MatchTests
{
    /// <summary>Only trouble ends a match so.</summary>
    private static readonly EndReason[] byOthers = [EndReason.Silence, EndReason.Apart, EndReason.Left];

    public MatchTests() => LoadedGames.Restore();

    /// <summary>Players answer quickly, late, twice or not at all; one of them may tell wrong numbers of his balls, or what is not his to say.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4, "--slips")]
    [InlineData(5, "--forgeries")]
    public void Both_machines_keep_the_same_cards(int seed, params string[] words)
    {
        var sum = new MatchSum();
        var pair = new TwoWorlds(seed, words);
        for (var match = 0; match < 2; match++)
        {
            var told = pair.Play();
            sum.Add($"match {match}", told[0], told[1]);
            Assert.DoesNotContain(told[0],
                static line => byOthers.Any(reason => line.StartsWith($"over MatchEnd {{ Reason = {reason}", StringComparison.Ordinal)));
        }
        Faults.AssertNone(sum.Faults);
    }

    /// <summary>While the line lets nothing through for up to 5 s they play until everything has happened.</summary>
    [Theory]
    [InlineData("--charge", "caught", "run out", "stumped")]
    [InlineData("--wild", "wide, then a free hit", "no-ball, then a free hit")]
    public void Whatever_becomes_of_a_ball_both_score_it_alike(string manner, params string[] kinds)
    {
        var sum = new MatchSum();
        var pair = new TwoWorlds(seed: 6, "--chance", manner, "--stall", "5");
        var missing = kinds.Select(static kind => $"result {kind}").ToHashSet();
        for (var match = 0; missing.Count > 0; match++)
        {
            Assert.True(match < 40, string.Join(", ", missing));
            var told = pair.Play();
            sum.Add($"match {match}", told[0], told[1]);
            missing.ExceptWith(told[0].Concat(told[1]));
        }
        Faults.AssertNone(sum.Faults);
    }

    [Fact]
    public void A_mark_that_nobody_moves_bowls_no_wides()
    {
        var told = new TwoWorlds(seed: 1, "--moods", "Quick").Play();
        Assert.DoesNotContain("result wide", told[0].Concat(told[1]));
    }

    /// <summary>Whatever else they are asked, the game answers for them.</summary>
    [Fact]
    public void Of_two_who_do_nothing_the_bowler_loses()
    {
        var told = new TwoWorlds(seed: 1, "--moods", "Silent").Play();
        Assert.All(told, static side => Assert.Contains(side, static line => line.StartsWith("over MatchEnd { Reason = Idle", StringComparison.Ordinal)));
    }

    /// <summary>Cut lines, machines that sleep or vanish, players who leave.</summary>
    [Theory]
    [InlineData("cut")]
    [InlineData("deaf")]
    [InlineData("sleep")]
    [InlineData("naps")]
    [InlineData("slow")]
    [InlineData("leaves")]
    [InlineData("gone")]
    public void Whatever_goes_wrong_both_see_the_same_end(string trouble)
    {
        var sum = new MatchSum();
        var told = new TwoWorlds(seed: 3, "--trouble", trouble).Play();
        sum.Add(trouble, told[0], told[1]);
        Faults.AssertNone(sum.Faults);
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
