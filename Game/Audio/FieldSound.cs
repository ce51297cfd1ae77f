namespace Game;

/// <summary>Bat, ball and stumps, the men on the field, the third umpire's board, and the buttons of the interface.</summary>
internal sealed class FieldSound : Component
{
    private const string Board = "Sound/OnFieldSoundFX/ThirdUmpireBoard", Buttons = "Sound/Buttons/";

    /// <summary>Metres from the stumps, whose microphones hear the field, at which a noise has half its loudness.</summary>
    private const float HalfHeard = 10;

    private readonly SoundSource blow = Source(), ball = Source(), steps = Source(), board = Source(), button = Source();
    private readonly SoundSource players = new(() => SoundSettings.Voices), umpire = new(() => SoundSettings.Voices, pitch: .95f);

    /// <summary>How often each noise was heard: its takes take turns.</summary>
    private readonly int[] heard = new int[Enum.GetValues<FieldNoise>().Length];

    public void Blow(int code) => PlayAny(blow, FieldClips.OfBlow(code));

    /// <param name="away">Metres from the stumps.</param>
    public void Noise(FieldNoise noise, float away)
    {
        var (source, takes) = (noise == FieldNoise.Footfall ? steps : ball, FieldClips.OfNoise(noise));
        source.Level = HalfHeard / (HalfHeard + away);
        source.Play(takes[heard[(int)noise]++ % takes.Length], varied: true);
    }

    public void CallUmpire(string call) => PlayAny(umpire, FieldClips.OfUmpire(call));

    public void CallPlayers(string call) => PlayAny(players, FieldClips.OfPlayers(call, Sides.AreWomen));

    public void Review(bool isShown)
    {
        if (isShown)
        {
            board.Loop(Board);
        }
        else
        {
            board.Stop();
        }
    }

    public void Click(Control pressed) =>
        button.Play(Buttons + (pressed switch { Toggle => "Toggle_01", Button { Main: true } => "Main_01", _ => "Click_01" }));

    protected override void Ready()
    {
        foreach (var source in (SoundSource[])[blow, ball, steps, board, button, players, umpire])
        {
            Owner.Add(source);
        }
    }

    private static SoundSource Source() => new(() => SoundSettings.Effects);

    private static void PlayAny(SoundSource source, string[] clips)
    {
        if (clips.Length > 0)
        {
            source.Play(Dice.ForShow.OneOf(clips), varied: true);
        }
    }
}
