/*
 * Turns settings into one text and back by a list of fields, each of which can write its value and
 * read it again. The values live in CONTROLLER, so the owner that a field is given is just null.
 * Write and Read must be given the same list, as the text holds values without names. The player's
 * choice of controls and camera is special: on the ground the value kept aside is written, and
 * reading sets both that and the one in use.
 */
using static Game.SavedField;

namespace Game;

/// <summary>The player's settings as texts: fields one after the other, each closed by "|".</summary>
internal static class SettingTexts
{
    /// <summary>
    /// The order is the format: a value belongs to a field by its position, and the names serve the
    /// log. A new field goes at the end, where an older text has no part for it and leaves it as it
    /// is; one put in between would shift the values behind it.
    /// </summary>
    public static readonly SavedField<object?>[] Settings =
    [
        // Commentary is always there, whatever an older version has noted.
        new("commentary", _ => PlainNumber.Write(CONTROLLER.commentaryStatus), _ => _ => CONTROLLER.commentaryStatus = 2),
        Whole<object?>("graphics", _ => ref CONTROLLER.graphicsSetting),
        Whole<object?>("graphics of the machine", _ => ref CONTROLLER.deviceSpecificGraphicSetting),
        Whole<object?>("music", _ => ref CONTROLLER.bgMusicValue),
        Whole<object?>("effects", _ => ref CONTROLLER.soundFXValue),
        Whole<object?>("crowd", _ => ref CONTROLLER.crowdSoundValue),
        Whole<object?>("speech", _ => ref CONTROLLER.commentaryValue),
        Number<object?>("music volume", _ => ref CONTROLLER.bgMusicSliderValue),
        Number<object?>("effects volume", _ => ref CONTROLLER.soundFXSliderValue),
        Number<object?>("crowd volume", _ => ref CONTROLLER.crowdSoundSliderValue),
        Number<object?>("speech volume", _ => ref CONTROLLER.commentarySliderValue),
        Whole<object?>("replays", _ => ref CONTROLLER.ActionReplayToggle),
        Whole<object?>("ball simulation", _ => ref CONTROLLER.BallSimulationToggle),
        Whole<object?>("tutorials", _ => ref CONTROLLER.TutorialToggle),
        Whole<object?>("wagon wheel", _ => ref CONTROLLER.WagonWheelToggle),
        Whole<object?>("infographics", _ => ref CONTROLLER.InfographicToggle),
        Whole<object?>("batting meter", _ => ref CONTROLLER.BattingMeterToggle),
        Own("controls", _ => ref CONTROLLER.controllerType, _ => ref CONTROLLER.tempControlSettings),
        Own("camera", _ => ref CONTROLLER.cameraType, _ => ref CONTROLLER.tempCameraSettings),
        Whole<object?>("challenge tutorial", _ => ref CONTROLLER.challengeFriendTutorialFinished),
        Whole<object?>("changers tutorial", _ => ref CONTROLLER.GOCTutorialFinished),
        Whole<object?>("match tutorial", _ => ref CONTROLLER.inGameTutorialFinished),
        Whole<object?>("events tutorial", _ => ref CONTROLLER.HotEventTutorialFinished),
        new("language", _ => CONTROLLER.sndController?.ActiveCommentaryLanguage == CommentaryLanguage.Hindi ? "1" : "0", ReadLanguage),
    ];

    /// <summary>
    /// Its positions count by themselves, so a change here does not move anything in Settings.
    /// </summary>
    public static readonly SavedField<object?>[] Tutorial =
    [
        Whole<object?>("classic controls", _ => ref CONTROLLER.classicControllerTutorialStatus),
        Whole<object?>("bowling", _ => ref CONTROLLER.bowlingTutorialStatus),
    ];

    public static string Write(SavedField<object?>[] fields) => string.Concat(fields.Select(field => field.Write(null) + "|"));

    /// <summary>Takes over every field that makes sense; the others keep their values.</summary>
    public static void Read(string text, SavedField<object?>[] fields)
    {
        // The last "|" leaves an empty piece behind, which is cut off: "2|1|" splits into "2", "1"
        // and "", and two fields are read. Zip stops at the shorter side, so missing parts leave
        // their fields alone and surplus ones are ignored.
        foreach (var (field, part) in fields.Zip(text.Split('|')[..^1]))
        {
            // Reading has two steps: the field first checks the part and returns a setter, or null
            // if it makes no sense, so a damaged part changes nothing.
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

    /// <summary>The player's own choice, which a match on the ground keeps aside while its mode prescribes another.</summary>
    private static SavedField<object?> Own(string name, Place<object?, int> inUse, Place<object?, int> aside) => new(
        name,
        _ => PlainNumber.Write(LoadPlayerPrefs.IsOnGround ? aside(null) : inUse(null)),
        text => PlainNumber.ReadInt(text) is { } value ? _ => inUse(null) = aside(null) = value : null);

    /// <summary>
    /// Zero is English and any other number Hindi; what is no number counts as damaged.
    /// </summary>
    private static Action<object?>? ReadLanguage(string text) => PlainNumber.ReadInt(text) is { } language
        ? _ => Speak(language == 0 ? CommentaryLanguage.English : CommentaryLanguage.Hindi)
        : null;

    private static void Speak(CommentaryLanguage language)
    {
        // The sound controller holds the language, so without one the part is accepted but sets
        // nothing.
        if (CONTROLLER.sndController is { } sound)
        {
            sound.ActiveCommentaryLanguage = language;
        }
    }
}
