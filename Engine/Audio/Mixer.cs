namespace Engine;

/// <summary>Adds up all voices and keeps the sum below the loudest that a card can play.</summary>
internal sealed class Mixer
{
    public const int Rate = 44100;

    private const float Loudest = .97f;
    private const float RecoverySeconds = .25f;

    private readonly List<Voice> voices = [];
    private float gain = 1;

    /// <summary>The mixer that is heard, if there is a sound card.</summary>
    public static Mixer? Current { get; set; }

    public void Add(Voice voice)
    {
        lock (voices)
        {
            voices.Add(voice);
        }
    }

    /// <summary>Writes the next samples, left and right by turns.</summary>
    public void Render(Span<float> mixture)
    {
        mixture.Clear();
        lock (voices)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                if (!voices[i].AddTo(mixture, Rate))
                {
                    voices.RemoveAt(i);
                }
            }
        }
        Limit(mixture);
    }

    /// <summary>Turns everything down at once where a peak would clip, and slowly up again.</summary>
    private void Limit(Span<float> mixture)
    {
        const float recovery = 1 / (RecoverySeconds * Rate);
        for (var i = 0; i < mixture.Length; i += 2)
        {
            gain = MathF.Min(gain + recovery, 1);
            var peak = MathF.Max(MathF.Abs(mixture[i]), MathF.Abs(mixture[i + 1]));
            if (peak * gain > Loudest)
            {
                gain = Loudest / peak;
            }
            mixture[i] *= gain;
            mixture[i + 1] *= gain;
        }
    }
}
