/*
 * Holds the sound files against what the game can ask for. One test compares the written sentences
 * with the list of spoken ones; the other gathers clip names from that list, from the fielders'
 * clips and from a played-through game, and looks for a file for each.
 */
namespace Tests;

public sealed class ClipTests
{
    private static readonly string folder = AppContext.BaseDirectory;

    [Fact]
    public void Every_sentence_was_spoken_as_it_is_written()
    {
        var written = Directory.GetFiles(Path.Combine(folder, "Lines")).SelectMany(File.ReadAllLines);
        // Both sides are sorted, so order is free, but a changed, missing or doubled line fails.
        Assert.Equal(written.Order(StringComparer.Ordinal), File.ReadAllLines(Path.Combine(folder, "Spoken.tsv")).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void Every_sound_that_can_be_asked_for_is_there()
    {
        // The second of the tab-separated columns names the clip.
        var spoken = File.ReadLines(Path.Combine(folder, "Spoken.tsv")).Select(line => "Commentary/EnglishTarvo/" + line.Split('\t')[1]);
        var missing = spoken.Concat(FieldClips.All).Concat(AskForTheRest())
            .Where(clip => !File.Exists(Path.Combine(folder, "Content/Sounds", clip + ".ogg")));
        Assert.Empty(missing);
    }

    /// <summary>Crowd, music, buttons and the third umpire's board.</summary>
    private static HashSet<string> AskForTheRest()
    {
        // Nothing is heard of a sound that is missing.
        Assets.Make("Sounds/", static _ => new Sound(new short[8000], channels: 1, rate: 8000));
        // The menu comes first for its music. Enter keeps what was heard so far, while BeginMatch
        // would clear it.
        using var hearing = new Hearing("MainMenu");
        var sound = hearing.Sound;
        sound.ToggleMainMenuBGM(true);
        hearing.Enter("Ground");
        sound.ToggleHighlightBGM(true);
        sound.PlayThirdUmpireBoardSoundFx();
        Control[] controls = [new Button("Play", main: true), new Button("Back"), new Toggle()];
        Array.ForEach(controls, control => control.Press());
        for (var moment = 0; moment < 70; moment++)
        {
            // Each size ten times: what has several takes lets them take turns.
            sound.SwitchToCrowdAmbience(moment % 3, 1);
            // Seventy rounds give each weight from 0 to 6 ten times.
            sound.weightageValue = moment % 7;
            sound.Run(sound.PlayCheerSoundAmbience);
            sound.Run(sound.PlayDisappointmentAmbience);
            hearing.Listen(.1f);
        }
        for (var moment = 0; moment < 20; moment++)
        {
            sound.StopCrowdAmbience();
            sound.PlayOneTimeCrowdAmbience(moment % 2);
            hearing.Listen(1);
        }
        return [.. hearing.News.Select(each => each.Sound)];
    }
}
