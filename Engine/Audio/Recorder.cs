using System.Text;

namespace Engine;

/// <summary>
/// Hears what a player would, without a sound card and as fast as steps are taken. It stands in the card's place until
/// it is disposed.
/// </summary>
public sealed class Recorder : IDisposable
{
    private readonly Mixer mixer = new();
    private readonly List<short> samples = [];
    private readonly float[] step = new float[(int)(Mixer.Rate * Clock.Step) * 2];

    public Recorder()
    {
        Mixer.Current = mixer;
        mixer.Began += sound => Began?.Invoke(sound);
    }

    /// <summary>A sound begins, told by its path.</summary>
    public event Action<string>? Began;

    /// <summary>Seconds recorded so far.</summary>
    public float Seconds => samples.Count / 2f / Mixer.Rate;

    /// <summary>Hears one step of the game, and tells how loud it was at its loudest.</summary>
    public float TakeStep()
    {
        mixer.Prepare();
        mixer.Render(step);
        foreach (var sample in step)
        {
            samples.Add((short)(sample * short.MaxValue));
        }
        return step.Max(MathF.Abs);
    }

    /// <summary>Saves all that was heard as a WAV file.</summary>
    public void Save(string file)
    {
        const int channels = 2, width = channels * sizeof(short), headerRest = 36;
        using var writer = new BinaryWriter(File.Create(file), Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(headerRest + samples.Count * sizeof(short));
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels);
        writer.Write(Mixer.Rate);
        writer.Write(Mixer.Rate * width);
        writer.Write((short)width);
        writer.Write((short)(8 * sizeof(short)));
        writer.Write("data"u8);
        writer.Write(samples.Count * sizeof(short));
        samples.ForEach(writer.Write);
    }

    public void Dispose() => Mixer.Current = null;
}
