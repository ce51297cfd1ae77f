/*
 * Compares the head, which stands for what is seen, with the free right hand, which stands for
 * what play counts on, partway through a state. Midway plays the state on a new FigurePlayer and
 * needs no scene or host.
 */
using System.Numerics;
using People.Animation;

namespace Tests;

/// <summary>Not everybody throws or comes home alike, and play does not notice.</summary>
public sealed class OwnWayTests
{
    [Theory]
    [InlineData("Throw3")]
    [InlineData("Throw33")]
    [InlineData("BallCollectThrow2")]
    [InlineData("ReachCrease_New")]
    public void Three_men_are_seen_to_do_it_in_three_ways_and_play_counts_on_one(string state)
    {
        // The men differ only in the Phase of their manner: 0, 1 and 2.
        var men = Enumerable.Range(0, 3).Select(man => Midway(state, man, .5f)).ToList();

        Assert.Equal(3, men.Select(static man => man.Seen).Distinct().Count());
        Assert.Single(men.Select(static man => man.Counted).Distinct());
    }

    [Theory]
    [InlineData("Throw3")]
    [InlineData("Throw4")]
    [InlineData("Throw5")]
    [InlineData("Throw33")]
    public void Nobody_comes_to_rest_from_a_throw_as_the_man_before_him_and_play_counts_on_one(string state)
    {
        // The same man throws six times, so the difference cannot come from his Phase. Each throw
        // is compared with the one just before it.
        var throws = Enumerable.Range(0, 6).Select(_ => Midway(state, 0, .7f)).ToList();

        Assert.All(throws.Zip(throws.Skip(1)), pair => Assert.True(Vector3.Distance(pair.First.Seen, pair.Second.Seen) > .05f));
        Assert.Single(throws.Select(static ended => ended.Counted).Distinct());
    }

    /// <summary>The head as it is seen, and the hand on which play counts, when so much of the state is over.</summary>
    private static (Vector3 Seen, Vector3 Counted) Midway(string state, int man, float share)
    {
        var clips = state == "ReachCrease_New" ? CricketClips.Batsmen : CricketClips.Fielders;
        var player = new FigurePlayer { Manner = Manner.Plain with { Phase = man } };
        var clip = clips.For(state);
        player.Start(clip, 0, 0, false, null);
        // Steps of a sixtieth of the clip make the share hold for any length: .5 takes 30 steps,
        // .7 takes 42.
        for (var part = 0; part < 60 * share; part++)
        {
            player.Advance(clip.Seconds / 60, 0);
        }
        return (player.PoseOf(player.FindBone("Head")).Place, player.PoseOf(player.FindBone(FigurePlayer.FreeRightHand)).Place);
    }
}
