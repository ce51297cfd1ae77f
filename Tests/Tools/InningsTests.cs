using Tools.Matches;

namespace Tests;

public sealed class InningsTests
{
    /// <summary>The limits are wide: they tell when every other ball flies over the rope, or when nobody is ever out.</summary>
    [Fact]
    public void Innings_go_like_those_of_real_cricket()
    {
        var matches = Enumerable.Range(1, 6).Select(Play).ToArray();

        CheckInnings(matches.Select(player => player.Counts.Player));
        CheckInnings(matches.Select(player => player.Counts.Computer));
    }

    /// <summary>Each of these once won nearly every match: at ten runs an over and more, or with a wicket in every other over.</summary>
    [Theory]
    [InlineData("lofts every ball")]
    [InlineData("hits every ball the same way")]
    [InlineData("bowls every ball at one spot")]
    public void No_trick_wins(string trick)
    {
        // Wickets are few: in six innings luck alone would decide. Whoever knows what comes pays for them in runs.
        var isBowled = trick.StartsWith("bowls");
        var matches = Enumerable.Range(1, isBowled ? 18 : 6).Select(seed => Play(seed, onlyUserBats: !isBowled, player: new ScriptedPlayer(misses: 0)
        {
            SwipeClock = new(),
            Lofts = trick.StartsWith("lofts") ? 100 : 18,
            Stroke = trick.StartsWith("hits") ? 170 : null,
            Spots = isBowled ? [new(0, 8.3f)] : [],
        })).ToArray();

        if (isBowled)
        {
            // Against batsmen who forget what was bowled it brings 1.4 wickets an over, for 5.7 runs.
            Assert.InRange(InAnOver("wickets", matches.Select(player => player.Counts.Computer)), 0, .9f);
            Assert.InRange(InAnOver("runs", matches.Select(player => player.Counts.Computer)), 6, 13);
        }
        else
        {
            Assert.InRange(InAnOver("runs", matches.Select(player => player.Counts.Player)), 3, 9);
        }
    }

    private static ScriptedPlayer Play(int seed) => Play(seed, new ScriptedPlayer(misses: 22));

    private static ScriptedPlayer Play(int seed, ScriptedPlayer player, bool? onlyUserBats = null)
    {
        Faults.AssertNone(SoakMatch.Play(seed, overs: 1, replays: false, player, "medium", onlyUserBats: onlyUserBats).Fault);
        return player;
    }

    private static float InAnOver(string what, IEnumerable<Dictionary<string, int>> counts) =>
        6f * counts.Sum(match => match[what]) / counts.Sum(match => match["balls"]);

    private static void CheckInnings(IEnumerable<Dictionary<string, int>> counts)
    {
        Assert.InRange(Share("runs") * 6, 5, 13);
        Assert.InRange(Share("0"), .15f, .5f);
        Assert.InRange(Share("1"), .25f, .6f);
        Assert.InRange(Share("4", "6"), .06f, .3f);
        Assert.InRange(Share("caught", "caught behind", "bowled", "leg before", "run out"), .005f, .14f);

        float Share(params string[] kinds) => Sum(kinds) / Sum("balls");

        float Sum(params string[] kinds) => counts.Sum(match => kinds.Sum(kind => match.GetValueOrDefault(kind)));
    }
}
