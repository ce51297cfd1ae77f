/*
 * Tests the crowd's background moods and its cheers by loudness and by which clips begin. Every
 * sound is the same steady tone, so two at once are louder than one, and a fade shows as a lower
 * reading. Tests set a mood or run a cheer, let time pass with Listen, and compare readings taken
 * before and after a change.
 */
namespace Tests;

public sealed class CrowdTests
{
    private const string Clips = "Sound/CrowdAmbience/";

    public CrowdTests() => Assets.Make("Sounds/", _ => new Sound([.. Enumerable.Repeat((short)9000, 8000)], channels: 1, rate: 8000));

    [Fact]
    public void The_crowd_glides_from_mood_to_mood_and_one_is_left()
    {
        using var hearing = new Hearing();
        Assert.Equal(0, hearing.Listen(1));
        hearing.Sound.SwitchToCrowdAmbience(0, .03f);
        var loudness = (hearing.Listen(.2f), hearing.Listen(.5f));
        Assert.True(loudness.Item1 < loudness.Item2);
        hearing.Sound.SwitchToCrowdAmbience(2, .03f);
        // Comes before the mood above had any time to glide in; the last one asked for must win.
        hearing.Sound.SwitchToCrowdAmbience(1, .03f);
        hearing.Listen(.6f);
        // As loud as one mood alone, so the other two have faded out.
        Assert.Equal(loudness.Item2, hearing.Listen(.5f), .01f);
        hearing.Sound.LowerCrowdAmbienceByOneLevel();
        // Two steps down from mood 1 go one further than mood 0, and the crowd must still be
        // heard.
        hearing.Sound.LowerCrowdAmbienceByOneLevel();
        hearing.Listen(.6f);
        Assert.Equal(loudness.Item2, hearing.Listen(.5f), .01f);
        // Going back to the first mood adds no fourth start.
        Assert.Equal(["Normal_01", "Celebratory_01", "Applause_01"], hearing.News.Select(each => each.Sound[Clips.Length..]));
    }

    [Theory]
    [InlineData(0, "Cheer1")]
    [InlineData(4, "Cheer4")]
    [InlineData(9, "Cheer5")]
    public void A_cheer_is_as_big_as_its_moment(int weight, string clip)
    {
        using var hearing = new Hearing();
        hearing.Sound.weightageValue = weight;
        hearing.Sound.Run(hearing.Sound.PlayCheerAmb);
        // A second cheer while the first still sounds begins nothing, hence the single start
        // below.
        hearing.Sound.Run(hearing.Sound.PlayCheerAmb);
        Assert.EndsWith(clip, Assert.Single(hearing.News).Sound, StringComparison.Ordinal);
    }

    [Fact]
    public void After_a_match_the_crowd_grows_quiet_until_the_next_one()
    {
        using var hearing = new Hearing();
        hearing.Sound.SwitchToCrowdAmbience(2, .03f);
        hearing.Listen(1);
        hearing.Sound.LetCrowdLeave();
        hearing.Sound.PlayOneTimeCrowdAmbience(1);
        Assert.True(hearing.Listen(1) > .1f);
        hearing.Listen(8);
        // Nine seconds after the crowd was let go, nothing may be left, not even of the ambience
        // started in between.
        Assert.Equal(0, hearing.Listen(5));

        hearing.BeginMatch();
        hearing.Sound.SwitchToCrowdAmbience(0, .03f);
        Assert.True(hearing.Listen(1) > .1f);
    }

    /// <summary>Else a wicket's cheer drowns the call.</summary>
    [Theory]
    [InlineData(1, .65f)]
    [InlineData(0, 1)]
    public void The_crowd_makes_way_for_a_commentator_who_is_heard(int commentary, float left)
    {
        // Laid over the constructor's loud clips, so that the commentator adds nothing to the
        // crowd's loudness.
        Assets.Make("Sounds/Commentary/", _ => new Sound(new short[8000], channels: 1, rate: 8000));
        using var hearing = new Hearing();
        (hearing.Sound.Commentator, CONTROLLER.commentaryValue) = (new Mumbler(), commentary);
        hearing.Sound.SwitchToCrowdAmbience(0, 1);
        hearing.Listen(.5f);
        var loudness = hearing.Listen(.1f);
        hearing.Sound.EnqueueCommentary(1, 0, -1);
        hearing.Listen(.3f);
        // Measured from .3 to .8 seconds after the cue, while the one-second remark still lasts;
        // the reading below starts at 2, when it is over.
        Assert.Equal(left * loudness, hearing.Listen(.5f), .01f);
        hearing.Listen(1.2f);
        Assert.Equal(loudness, hearing.Listen(.5f), .01f);
    }

    [Fact]
    public void A_pause_holds_the_crowd()
    {
        using var hearing = new Hearing();
        hearing.Sound.SwitchToCrowdAmbience(1, .05f);
        hearing.Sound.Run(hearing.Sound.PlayCheerAmb);
        hearing.Listen(.7f);
        (Clock.Scale, var sound) = (0, hearing.Sound);
        sound.ToggleCrowdAmbience(false);
        hearing.Listen(.02f);
        Assert.Equal(0, hearing.Listen(3));
        Clock.Scale = 1;
        sound.ToggleCrowdAmbience(true);
        // The cheer had .3 of its second left when the pause came. Crowd and cheer together pass
        // .3; after another .4 seconds the cheer has ended and the crowd alone stays below .25.
        Assert.True(hearing.Listen(.2f) > .3f);
        hearing.Listen(.2f);
        Assert.InRange(hearing.Listen(.5f), .1f, .25f);
    }

    /// <summary>Only his silence can be measured beside the crowd.</summary>
    private sealed class Mumbler : ICommentator
    {
        public Remark? Pick(CueEvent told) => new("Mumble");
    }
}
