/*
 * Checks which face goes with a state, whom eyes rest on, and that a replay brings faces back.
 * Feelings is asked directly about the clips of the books, while the other tests run figures in an
 * empty scene.
 */
using System.Numerics;
using People;

namespace Tests;

public sealed class FeelingTests
{
    /// <summary>
    /// The last row expects null: an ordinary walk calls for no face of its own.
    /// </summary>
    [Theory]
    [InlineData("Celebration2", Expression.Roaring)]
    [InlineData("Celebration3", Expression.Shouting)]
    [InlineData("Team2", Expression.Smiling)]
    [InlineData("LBWAppealDisappointment", Expression.Dismayed)]
    [InlineData("Walk2", null)]
    public void Faces_go_with_what_people_do(string state, Expression? face) =>
        Assert.Equal(face, Feelings.Of((StateClip)CricketClips.Fielders.For(state)));

    [Fact]
    public void Eyes_rest_on_nobody_who_is_left_out_of_the_picture()
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var people = Enumerable.Range(1, 2).Select(static slot => new SceneObject(Who.Fielder(slot))).ToArray();
        var eyes = Array.ConvertAll(people, static one => one.Add(new FigureView(one.Add(new Motion(CricketClips.Fielders)))));
        people[1].Position = new Vector3(0, 0, 3);
        Regard.Join(people);
        // Two and a half seconds for the first man's eyes to find the second. Without this the
        // null below would prove nothing.
        host.RunSteps(150);
        Assert.NotNull(eyes[0].LookAt);
        eyes[1].Enabled = false;
        host.RunSteps(1);
        Assert.Null(eyes[0].LookAt);
    }

    /// <summary>
    /// A row of Starts that fits no state in All could never take effect, and fails here.
    /// </summary>
    [Fact]
    public void Every_row_means_something_that_somebody_does() => Assert.All(
        Feelings.Starts, start => Assert.Contains(All, state => Feelings.Begins(state, start)));

    [Fact]
    public void A_replay_shows_faces_as_they_were()
    {
        using var host = new Host("", 1, window: false, ("Empty", () => new Empty()));
        var fielder = new SceneObject("Fielder");
        var motion = fielder.Add(new Motion(CricketClips.Fielders));
        var replay = new Recording([fielder]);
        Do("Celebration2");
        var roar = motion.Player.Mood;
        Do("LBWAppealDisappointment");

        // The fielder is dismayed by now, so the roar can only come from the first recorded
        // moment.
        replay.Show(0);

        Assert.Equal(roar, motion.Player.Mood);

        void Do(string state)
        {
            motion.Play(state);
            host.RunSteps(1);
            replay.Add(always: true);
        }
    }

    /// <summary>
    /// Umpires are left out, so a row that fits only them would fail.
    /// </summary>
    private static IEnumerable<StateClip> All =>
        new[] { CricketClips.Fielders, CricketClips.Batsmen, CricketClips.Keeper }.SelectMany(static book => book.Names.Select(book.For)).Cast<StateClip>();
}
