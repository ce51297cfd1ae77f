namespace Engine;

/// <summary>Adds up all voices and keeps the sum below the loudest that a card can play.</summary>
internal sealed class Mixer
{
    public const int Rate = 44100;

    /// <summary>Frames that are mixed at once; whoever renders asks for whole blocks.</summary>
    public const int Block = Rate / 300;

    /// <summary>Of a sample: between two of them the wave can reach higher.</summary>
    private const float Loudest = .86f;

    private const float RecoverySeconds = .25f;

    private readonly List<Voice> voices = [];
    private float[] block = new float[2 * Block], next = new float[2 * Block];
    private float room = 1;
    private float gain = 1;

    /// <summary>A sound begins, told by its path.</summary>
    public event Action<string>? Began;

    /// <summary>The mixer that is heard, if there is a sound card.</summary>
    public static Mixer? Current { get; set; }

    public void Add(Voice voice, string sound)
    {
        lock (voices)
        {
            voices.Add(voice);
        }
        Began?.Invoke(sound);
    }

    /// <summary>Waits until all that sounds now is decoded.</summary>
    public void Prepare()
    {
        lock (voices)
        {
            voices.ForEach(voice => voice.Decoded.Wait());
        }
    }

    /// <summary>Writes the next samples, left and right by turns.</summary>
    public void Render(Span<float> mixture)
    {
        for (; mixture.Length >= 2 * Block; mixture = mixture[(2 * Block)..])
        {
            (block, next) = (next, block);
            AddUp(next);
            Limit(mixture);
        }
    }

    private void AddUp(float[] sum)
    {
        Array.Clear(sum);
        lock (voices)
        {
            voices.RemoveAll(voice => !voice.AddTo(sum, Rate));
        }
    }

    /// <summary>
    /// Turns down, before it is heard, what would clip, and slowly up again. The gain changes evenly over a block and
    /// suits this one and the next.
    /// </summary>
    private void Limit(Span<float> mixture)
    {
        var after = Math.Min(1, Loudest / next.Max(MathF.Abs));
        var goal = Math.Min(Math.Min(room, after), gain + (float)Block / Rate / RecoverySeconds);
        for (var i = 0; i < 2 * Block; i++)
        {
            mixture[i] = block[i] * (gain + (goal - gain) * (i / 2) / Block);
        }
        (room, gain) = (after, goal);
    }
}
