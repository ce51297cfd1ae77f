/*
 * Listens to the sounds of menu and ground through a Hearing and measures how loud they are. Each
 * row of Groups pairs a way to begin a sound with the static CONTROLLER switch that governs it,
 * and the theory turns that switch off and on again. The other tests go from scene to scene and
 * compare the loudness before and after.
 */
namespace Tests;

public sealed class SwitchTests
{
    /// <summary>
    /// Ten seconds at one level, 80000 samples at 8000 a second, so that loudness can be compared
    /// whatever part of a sound is heard.
    /// </summary>
    public SwitchTests() => Assets.Make("Sounds/", _ => new Sound([.. Enumerable.Repeat((short)9000, 80000)], channels: 1, rate: 8000));

    public static TheoryData<string, Action<SoundController>, Action<int>> Groups => new()
    {
        { "MainMenu", sound => sound.ToggleMainMenuBGM(true), isOn => CONTROLLER.bgMusicValue = isOn },
        { "Ground", sound => sound.PlayOnFieldSoundFx(0), isOn => CONTROLLER.soundFXValue = isOn },
        { "Ground", sound => sound.PlayInGroundUmpireSounds("six"), isOn => CONTROLLER.soundFXValue = isOn },
        { "Ground", sound => sound.SwitchToCrowdAmbience(2, 1), isOn => CONTROLLER.crowdSoundValue = isOn },
        { "Ground", Speak, isOn => CONTROLLER.commentaryValue = isOn },
    };

    [Theory]
    [MemberData(nameof(Groups))]
    public void A_switch_silences_its_sounds_at_once_and_lets_them_go_on_where_they_would_be(
        string scene, Action<SoundController> begin, Action<int> turn)
    {
        using var hearing = new Hearing(scene);
        begin(hearing.Sound);
        var loudness = hearing.Listen(.5f);
        Assert.True(loudness > 0);
        turn(0);
        // What is heard in this twentieth of a second is not judged, which leaves the switch time
        // to act.
        hearing.Listen(.05f);
        Assert.Equal(0, hearing.Listen(.5f));
        turn(1);
        hearing.Listen(.05f);
        Assert.Equal(loudness, hearing.Listen(.5f), .01f);
        // Off and on again must not add a second entry to News.
        Assert.Single(hearing.News);
    }

    [Fact]
    public void A_match_turns_the_menus_music_down_and_the_menu_has_it_back_at_once()
    {
        using var hearing = new Hearing("MainMenu");
        hearing.Sound.ToggleMainMenuBGM(true);
        var full = hearing.Listen(.1f);
        hearing.Enter("Ground");
        hearing.Listen(3);
        Assert.Equal(full / 4, hearing.Listen(.1f), .01f);
        hearing.BeginMatch();
        Assert.Equal(full / 4, hearing.Listen(.1f), .01f);
        hearing.Enter("MainMenu");
        hearing.Sound.ToggleMainMenuBGM(true);
        // Only a fiftieth of a second is granted here, against three seconds on the way down.
        hearing.Listen(.02f);
        Assert.Equal(full, hearing.Listen(.1f), .01f);
    }

    /// <summary>A member of a room may leave at any moment.</summary>
    [Fact]
    public void Nothing_of_the_field_is_heard_in_the_menu()
    {
        using var hearing = new Hearing();
        hearing.Sound.PlayThirdUmpireBoardSoundFx();
        Assert.True(hearing.Listen(.5f) > 0);
        hearing.Enter("MainMenu");
        hearing.Listen(.1f);
        Assert.Equal(0, hearing.Listen(1));
    }

    private static void Speak(SoundController sound)
    {
        sound.Commentator = new Chatterbox();
        sound.EnqueueCommentary(1, 0, -1);
    }

    private sealed class Chatterbox : ICommentator
    {
        public Remark? Pick(CueEvent told) => new("Chatter");
    }
}
