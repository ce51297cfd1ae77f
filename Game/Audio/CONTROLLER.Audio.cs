namespace Game;

/// <summary>The sound, for whoever wants to be heard.</summary>
public static partial class CONTROLLER
{
    public static SoundController? sndController;
}
