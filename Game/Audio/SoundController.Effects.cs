namespace Game;

/// <summary>What is heard from the field itself.</summary>
public sealed partial class SoundController
{
    private readonly FieldSound effects = new();

    /// <param name="code">See <see cref="BatSound"/> and <see cref="StumpsRule"/>.</param>
    public void PlayOnFieldSoundFx(int code) => effects.Blow(code);

    /// <param name="place">Without one it is as near as the stumps.</param>
    public void PlayNoise(FieldNoise noise, Vector3? place = null) =>
        effects.Noise(noise, place is { } far ? GroundPlan.FromStumps(far) : 0);

    /// <param name="call">"out", "notOut", "four", "six", "wide", "freeHit", "byes" or "noBall".</param>
    public void PlayInGroundUmpireSounds(string call) => effects.CallUmpire(call);

    /// <param name="name">Such as "Howzaat" or "CatchIt".</param>
    public void PlayInGroundSounds(string name) => effects.CallPlayers(name);

    /// <summary>The third umpire's board beats until he has decided.</summary>
    public void PlayThirdUmpireBoardSoundFx() => effects.Review(isShown: true);

    public void StopThirdUmpireBoardSoundFX() => effects.Review(isShown: false);
}
