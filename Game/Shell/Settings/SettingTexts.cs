/*
 * Turns the player's settings into one text and back. Each entry of the two tables pairs a name
 * with a way to write one value and a way to read it, mostly through a reference to the CONTROLLER
 * field itself, so that one entry serves both directions. Write joins the values in table order
 * and Read deals the parts out in that same order. Names are not stored, so position alone decides
 * which setting a part belongs to.
 */
using static Game.SavedField;

namespace Game;

/// <summary>
/// The player's settings as texts: fields one after the other, each closed by "|". A new one goes to the end, or what an
/// older version has stored would be read in the wrong places.
/// </summary>
internal static class SettingTexts
{
    /// <summary>
    /// The commentary entry never reports damage: its reader ignores the part and sets 2, yet the
    /// part still takes up the first place.
    /// </summary>
    public static readonly SavedField<object?>[] Settings =
    [
        // Commentary is always there, whatever an older version has noted.
        new("commentary", _ => PlainNumber.Write(CONTROLLER.commentaryStatus), _ => _ => CONTROLLER.commentaryStatus = 2),
        Level("graphics", _ => ref CONTROLLER.graphicsSetting),
        Level("graphics of the machine", _ => ref CONTROLLER.deviceSpecificGraphicSetting),
        Switch("music", _ => ref CONTROLLER.bgMusicValue),
        Switch("effects", _ => ref CONTROLLER.soundFXValue),
        Switch("crowd", _ => ref CONTROLLER.crowdSoundValue),
        Switch("speech", _ => ref CONTROLLER.commentaryValue),
        Volume("music volume", _ => ref CONTROLLER.bgMusicSliderValue),
        Volume("effects volume", _ => ref CONTROLLER.soundFXSliderValue),
        Volume("crowd volume", _ => ref CONTROLLER.crowdSoundSliderValue),
        Volume("speech volume", _ => ref CONTROLLER.commentarySliderValue),
        Switch("replays", _ => ref CONTROLLER.ActionReplayToggle),
        Switch("ball simulation", _ => ref CONTROLLER.BallSimulationToggle),
        Switch("tutorials", _ => ref CONTROLLER.TutorialToggle),
        Switch("wagon wheel", _ => ref CONTROLLER.WagonWheelToggle),
        Switch("infographics", _ => ref CONTROLLER.InfographicToggle),
        Switch("batting meter", _ => ref CONTROLLER.BattingMeterToggle),
        Own("controls", _ => ref CONTROLLER.controllerType, _ => ref CONTROLLER.tempControlSettings),
        Own("camera", _ => ref CONTROLLER.cameraType, _ => ref CONTROLLER.tempCameraSettings),
        Switch("challenge tutorial", _ => ref CONTROLLER.challengeFriendTutorialFinished),
        Switch("changers tutorial", _ => ref CONTROLLER.GOCTutorialFinished),
        Switch("match tutorial", _ => ref CONTROLLER.inGameTutorialFinished),
        Switch("events tutorial", _ => ref CONTROLLER.HotEventTutorialFinished),
        new("language", _ => CONTROLLER.sndController?.ActiveCommentaryLanguage == CommentaryLanguage.Hindi ? "1" : "0", ReadLanguage),
    ];

    /// <summary>
    /// A table of its own for the same Write and Read; a text written with one table must be read
    /// with that table.
    /// </summary>
    public static readonly SavedField<object?>[] Tutorial =
    [
        Switch("classic controls", _ => ref CONTROLLER.classicControllerTutorialStatus),
        Switch("bowling", _ => ref CONTROLLER.bowlingTutorialStatus),
    ];

    /// <summary>
    /// The last field is closed too, so values 2 and 1 give "2|1|".
    /// </summary>
    public static string Write(SavedField<object?>[] fields) => string.Concat(fields.Select(field => field.Write(null) + "|"));

    /// <summary>Takes over every field that makes sense; the others keep their values.</summary>
    public static void Read(string text, SavedField<object?>[] fields)
    {
        // Splitting "2|1|" gives "2", "1" and an empty rest, which the range drops; an empty text
        // therefore sets nothing. Zip ends with the shorter side, so fields that an older, shorter
        // text lacks stay untouched.
        foreach (var (field, part) in fields.Zip(text.Split('|')[..^1]))
        {
            // Reading only yields the action that sets the value, or null, so a bad part changes
            // nothing and the parts after it are still read.
            if (field.Read(part) is { } set)
            {
                set(null);
            }
            else
            {
                Log.Write($"The setting \"{field.Name}\" is damaged; its default counts.");
            }
        }
    }

    private static SavedField<object?> Switch(string name, Place<object?, int> place) => Whole(name, place).Within(0, 1);

    /// <summary>
    /// The range begins at -1, which SettingsPage shows as level 0.
    /// </summary>
    private static SavedField<object?> Level(string name, Place<object?, int> place) => Whole(name, place).Within(-1, 3);

    private static SavedField<object?> Volume(string name, Place<object?, float> place) => Number(name, place).Within(0, 1);

    /// <summary>The player's own choice, which a match on the ground keeps aside while its mode prescribes another.</summary>
    private static SavedField<object?> Own(string name, Place<object?, int> inUse, Place<object?, int> aside) => new SavedField<object?>(
        name,
        _ => PlainNumber.Write(LoadPlayerPrefs.IsOnGround ? aside(null) : inUse(null)),
        text => PlainNumber.ReadInt(text) is { } value ? _ => inUse(null) = aside(null) = value : null)
        .Within(0, 1);

    /// <summary>
    /// Zero is English and any other number Hindi; a part that is no number gives null and counts
    /// as damaged.
    /// </summary>
    private static Action<object?>? ReadLanguage(string text) => PlainNumber.ReadInt(text) is { } language
        ? _ => Speak(language == 0 ? CommentaryLanguage.English : CommentaryLanguage.Hindi)
        : null;

    private static void Speak(CommentaryLanguage language)
    {
        // Without a sound controller the choice goes nowhere and Write stores "0", so the
        // controller has to exist before the settings are read.
        if (CONTROLLER.sndController is { } sound)
        {
            sound.ActiveCommentaryLanguage = language;
        }
    }
}
