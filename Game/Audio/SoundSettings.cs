namespace Game;

/// <summary>How loud each kind of sound may be: the player's four switches and their volumes.</summary>
internal static class SoundSettings
{
    /// <summary>Voices on the ground are part of the effects, but farther away.</summary>
    private const float IN_GROUND_SOUND_FACTOR = .2f;

    public static float Music => Of(CONTROLLER.bgMusicValue, CONTROLLER.bgMusicSliderValue);

    public static float Effects => Of(CONTROLLER.soundFXValue, CONTROLLER.soundFXSliderValue);

    public static float Voices => Effects * IN_GROUND_SOUND_FACTOR;

    public static float Crowd => Of(CONTROLLER.crowdSoundValue, CONTROLLER.crowdSoundSliderValue);

    public static float Commentary => Of(CONTROLLER.commentaryValue, CONTROLLER.commentarySliderValue);

    private static float Of(int isOn, float volume) => isOn == 0 ? 0 : volume;
}
