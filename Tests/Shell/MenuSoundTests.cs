/*
 * Listens through a Recorder while Enter alone leads a new player from the first scene to the
 * ground, then pauses the match and measures silence.
 */
namespace Tests;

public sealed class MenuSoundTests
{
    [Fact]
    public void From_the_first_page_to_the_ground_buttons_click_and_one_piece_of_music_plays_on_until_a_pause()
    {
        using var recorder = new Recorder();
        var heard = new List<string>();
        // Only the last part of a sound's path is kept, so a/b/BGM_01 is heard as BGM_01.
        recorder.Began += sound => heard.Add(sound.Split('/')[^1]);
        using var menu = new MenuWalk(isNew: true);
        for (var strike = 0; strike < 30 && GroundController.instance is null; strike++)
        {
            menu.Strike("Enter");
        }
        menu.Wait(300);
        Assert.Contains("Main_01", heard);
        Assert.Single(heard, sound => sound == "BGM_01");
        Assert.Contains("Normal_01", heard);
        Assert.True(Loudness() > 0);
        GroundController.instance!.GameIsPaused(true);
        // These 60 steps are thrown away, so that what still rings at the pause is not measured.
        Loudness();
        Assert.Equal(0, Loudness());
        Assert.Empty(Log.Lines);

        float Loudness() => Enumerable.Range(0, 60).Max(_ =>
        {
            menu.Wait(1);
            return recorder.TakeStep();
        });
    }
}
