using Tools.Matches;

namespace Tests;

public sealed class InningsTests
{
    /// <summary>The limits are wide: they tell when every other ball flies over the rope, or when nobody is ever out.</summary>
    [Fact]
    public void Innings_go_like_those_of_real_cricket()
    {
        var matches = Enumerable.Range(1, 4).Select(Play).ToArray();

        CheckInnings(matches.Select(player => player.Counts.Player));
        CheckInnings(matches.Select(player => player.Counts.Computer));
    }

    private static ScriptedPlayer Play(int seed)
    {
        var player = new ScriptedPlayer(misses: 22);
        Assert.Null(SoakMatch.Play(seed, overs: 1, replays: false, player, "medium").Fault);
        return player;
    }

    private static void CheckInnings(IEnumerable<Dictionary<string, int>> counts)
    {
        Assert.InRange(Share("runs") * 6, 5, 13);
        Assert.InRange(Share("0"), .15f, .5f);
        Assert.InRange(Share("1"), .25f, .6f);
        Assert.InRange(Share("4", "6"), .06f, .3f);
        Assert.InRange(Share("caught", "caught behind", "bowled", "leg before", "run out"), .01f, .14f);

        float Share(params string[] kinds) => Sum(kinds) / Sum("balls");

        float Sum(params string[] kinds) => counts.Sum(match => kinds.Sum(kind => match.GetValueOrDefault(kind)));
    }
}
