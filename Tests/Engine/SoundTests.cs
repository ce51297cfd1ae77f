/*
 * Sound is tested here without a loudspeaker. Speaker starts and steers sounds, host steps move
 * their time on, and a Mixer renders them into a buffer that Hear boils down to level and pitch.
 * Where no mixer is set, only the place in time is checked; one test lets SDL write its output to
 * disk instead. Mixer.Current is shared by all, so a test sets it before the sounds it wants to
 * hear.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tests;

public sealed class SoundTests
{
    private const string Tone = "Sounds/tone"; // a quarter of a second at 1000 Hz, half as loud as can be

    [Fact]
    public void An_unheard_sound_takes_its_time_also_while_the_game_is_paused()
    {
        using var host = TestScene.Play<Speaker>(out var speaker);
        // Two channels share the 32000 samples, which leaves 16000 per channel, or 2 seconds at a
        // rate of 8000. At 60 steps a second the sound plays through step 119 and is over at step
        // 120, though the game's clock stands still.
        Assets.Make("Made/", _ => new Sound(new short[4 * 8000], channels: 2, rate: 8000));
        speaker.Play("Made/silence");
        Assert.Equal(2, speaker.Seconds);
        Clock.Scale = 0;
        host.RunSteps(119);
        Assert.True(speaker.Playing);
        host.RunSteps(1);
        Assert.False(speaker.Playing);

        speaker.Play(Tone);
        Assert.Equal(.25f, speaker.Seconds, .0001f);
        // At half pitch 15 steps, a quarter of a second, move the place by only .125. The other
        // .125 takes 15 steps more, and the 60 paused ones in between count for nothing.
        speaker.Pitch = .5f;
        host.RunSteps(15);
        Assert.Equal(.125f, speaker.Place, .001f);
        speaker.Pause(true);
        host.RunSteps(60);
        Assert.False(speaker.Playing);
        speaker.Pause(false);
        host.RunSteps(14);
        Assert.True(speaker.Playing);
        host.RunSteps(1);
        Assert.False(speaker.Playing);

        // A missing sound throws nothing: the speaker stays idle and a single log line names it.
        speaker.Play("Sounds/none");
        Assert.False(speaker.Playing);
        Assert.Single(Log.Lines, line => line.Contains("Sounds/none", StringComparison.Ordinal));
    }

    [Fact]
    public void What_is_heard_follows_volume_pitch_pause_and_loop()
    {
        var mixer = new Mixer();
        Mixer.Current = mixer;
        using var host = TestScene.Play<Speaker>(out var speaker);
        speaker.Play(Tone);
        Assert.Equal((.5f, 1000), Hear(mixer, .1f));
        speaker.Volume = .5f;
        speaker.Pitch = 2;
        // Hear averages over its whole stretch, so a short piece is rendered and dropped after
        // each change to keep the transition out of the measurement.
        Hear(mixer, .01f);
        Assert.Equal((.25f, 2000), Hear(mixer, .05f));
        speaker.Pause(true);
        Hear(mixer, .01f);
        Assert.Equal((0, 0), Hear(mixer, .2f));
        speaker.Pause(false);
        // About .22 of the .25 seconds are used up by now: .1 at pitch 1, then .06 at pitch 2.
        // This stretch plays out the rest, so the next one must be silent.
        Hear(mixer, .1f);
        Assert.Equal((0, 0), Hear(mixer, .1f));

        speaker.Pitch = 1;
        speaker.Play(Tone, loop: true);
        // The volume of .5 still holds from above, hence .25. One second is four times the length
        // of the tone, so a loop that did not go round would lower both numbers.
        Assert.Equal((.25f, 1000), Hear(mixer, 1));
        speaker.Silence();
        Hear(mixer, .01f);
        Assert.Equal((0, 0), Hear(mixer, .1f));
    }

    [Fact]
    public void A_sound_card_that_comes_late_or_takes_the_place_of_another_plays_on_where_the_sounds_are()
    {
        using var host = TestScene.Play<Speaker>(out var speaker);
        try
        {
            speaker.Play(Tone);
            for (var card = 0; card < 2; card++)
            {
                host.RunSteps(3);
                Mixer.Current = new Mixer();
                host.RunSteps(1);
                Hear(Mixer.Current, .01f);
                Assert.Equal((.5f, 1000), Hear(Mixer.Current, .05f));
            }
            // Of a quarter of a second as much is over as if it had been heard all the time.
            Hear(Mixer.Current!, .07f);
            // Two rounds of four steps are .133 seconds, and the last mixer has rendered .01, .05
            // and .07 more. That makes .263, past the end at .25; a sound begun anew on the second
            // mixer would still be heard.
            Assert.Equal((0, 0), Hear(Mixer.Current!, .1f));
        }
        finally
        {
            Mixer.Current = null;
        }
    }

    [Fact]
    public void What_sounds_as_the_game_closes_dies_away()
    {
        var file = Path.GetTempFileName();
        // SDL's disk driver writes the samples to a file instead of a device. The hints have to
        // stand before the SoundCard is made, and the override priority puts them above
        // environment variables.
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DRIVER, "disk", SDL_HintPriority.SDL_HINT_OVERRIDE);
        SDL_SetHintWithPriority(SDL_HINT_AUDIO_DISK_OUTPUT_FILE, file, SDL_HintPriority.SDL_HINT_OVERRIDE);
        using (new SoundCard())
        {
            // Declared inside the block of the SoundCard, so the host is disposed first, while the
            // card still runs.
            using var host = TestScene.Play<Speaker>(out var speaker);
            Assert.True(SpinWait.SpinUntil(static () => Mixer.Current is not null, 20_000));
            speaker.Play(Tone, loop: true);
            // Heard as soon as it is decoded, which takes long on a busy machine.
            Assert.True(SpinWait.SpinUntil(() => File.ReadAllBytes(file).AsSpan().ContainsAnyExcept((byte)0), 20_000));
            var begun = new FileInfo(file).Length;
            // Another 100,000 bytes, or 25,000 samples of four bytes, make sure that the loop is
            // in full swing when the game closes.
            Assert.True(SpinWait.SpinUntil(() => new FileInfo(file).Length > begun + 100_000, 20_000));
        }
        SDL_ResetHint(SDL_HINT_AUDIO_DRIVER);
        // Read only after the card is disposed, so that the end of the output is in it. The bytes
        // are raw 32-bit floats.
        var heard = MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(file)).ToArray();
        File.Delete(file);

        Assert.InRange(heard.Max(), .45f, .55f);
        Assert.All(heard[^200..], static sample => Assert.Equal(0, sample));
    }

    /// <summary>Others are silent until they are decoded.</summary>
    [Fact]
    public async Task An_expected_sound_is_heard_from_its_first_moment()
    {
        var file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Content", $"{Tone}.ogg"));
        var decoded = 0;
        var sound = Sound.Read(file, () =>
        {
            decoded++;
            return file;
        })!;
        // The result has to stay reachable: without the KeepAlive at the end the runtime could
        // count it as dead after the await, and the collection could take what only it holds. The
        // count of 1 shows that the new Voice caused no second decoding.
        var expected = sound.Expect();
        await (Task)expected;
        GC.Collect();
        Assert.True(new Voice(sound, loops: false, start: 0).Decoded.IsCompleted);
        Assert.Equal(1, decoded);
        GC.KeepAlive(expected);
    }

    /// <summary>As of a file that was cut short.</summary>
    [Fact]
    public void A_loop_without_sound_is_silence()
    {
        var mixer = new Mixer();
        Mixer.Current = mixer;
        using var host = TestScene.Play<Speaker>(out var speaker);
        Assets.Make("Made/", _ => new Sound([], channels: 1, rate: 8000));
        speaker.Play("Made/nothing", loop: true);
        Assert.Equal((0, 0), Hear(mixer, .1f));
    }

    /// <summary>Wherever that was, also within the head of a page.</summary>
    [Fact]
    public void A_file_that_was_cut_short_ends_no_game()
    {
        var file = File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Content", $"{Tone}.ogg"));
        for (var length = 0; length < file.Length; length++)
        {
            // Each cut may give null or a sound, but no exception and no negative length. The
            // pattern turns away NaN as well, since no comparison with it is true.
            Assert.True(Sound.Read(file[..length], static () => []) is null or { Seconds: >= 0 });
        }
    }

    /// <summary>Between two samples a wave can reach higher than both.</summary>
    [Fact]
    public void Many_loud_voices_never_clip()
    {
        var mixer = new Mixer();
        var loud = new Sound([.. Enumerable.Repeat(short.MaxValue, 4410)], channels: 1, Mixer.Rate);
        for (var i = 0; i < 10; i++)
        {
            // Ten voices at full level add up to about ten times what fits. The peak has to stay
            // under .89, yet reach .8, so plain muting would fail too.
            mixer.Add(new Voice(loud, loops: true, start: 0), "loud");
        }
        var heard = new float[Mixer.Rate];
        mixer.Prepare();
        mixer.Render(heard);
        Assert.InRange(heard.Max(), .8f, .89f);
    }

    /// <summary>The level of a stretch of sound, to a twentieth, and its pitch in Hertz, to a tenth.</summary>
    private static (float Level, int Pitch) Hear(Mixer mixer, float seconds)
    {
        // Left and right samples alternate, so each moment takes two floats.
        var heard = new float[(int)(seconds * Mixer.Rate) * 2];
        mixer.Prepare();
        mixer.Render(heard);
        var left = heard.Where((_, i) => i % 2 == 0).ToArray();
        // Each step from below zero to zero or above counts as one wave. A tone of 1000 Hz gives
        // about 100 in .1 seconds; if one is lost at the edge, 99 still rounds to 1000.
        var waves = left.Zip(left.Skip(1)).Count(pair => pair.First < 0 && pair.Second >= 0);
        // The mean square of a sine is half its squared peak, so doubling it before the root gives
        // the peak: .125 becomes .25 and then .5.
        var level = MathF.Sqrt(2 * left.Average(each => each * each));
        return (MathF.Round(level * 20) / 20, (int)(MathF.Round(waves / seconds / 100) * 100));
    }
}
