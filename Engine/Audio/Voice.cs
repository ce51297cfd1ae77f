namespace Engine;

/// <summary>One sound that is being heard.</summary>
internal sealed class Voice(Sound sound, bool loops, double start)
{
    /// <summary>Volume changes take this many seconds to the full, or they would click.</summary>
    public const float FadeSeconds = .005f;

    /// <summary>Longer sounds, such as music, are given up while they are silent, and decoded again after that.</summary>
    private const float LongestKept = 20;

    private Task<short[]>? decoded = sound.Decode();
    private double place = start * sound.Rate;
    private float level = start > 0 ? 0 : -1;

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool Paused { get; set; }

    /// <summary>Dies away within so many seconds and ends; 0 while it goes on.</summary>
    public float Ending { get; set; }

    /// <summary>Ends once the sound can be heard, if it is to be.</summary>
    public Task Decoded => IsSilent ? decoded ?? Task.CompletedTask : decoded ??= sound.Decode();

    private bool Stopped => Ending > 0;

    private float Target => Paused || Stopped ? 0 : Volume;

    private bool IsSilent => Target == 0 && level <= 0;

    /// <summary>Adds the sound to a mixture of two channels. False once it is over.</summary>
    public bool AddTo(Span<float> mixture, int rate)
    {
        var (target, step) = (Target, (double)Pitch * sound.Rate / rate);
        if (IsSilent)
        {
            decoded = sound.Seconds > LongestKept ? null : decoded;
            if (Paused || Stopped)
            {
                return !Stopped;
            }
            level = 0;
            place += step * mixture.Length / 2;
            return loops || place < sound.Length;
        }
        decoded ??= sound.Decode();
        if (!decoded.IsCompleted)
        {
            return !Stopped;
        }
        var samples = decoded.Result;
        level = level < 0 ? target : level;
        var fade = 1 / (MathF.Max(Ending, FadeSeconds) * rate);
        var frames = samples.Length / sound.Channels;
        loops &= frames > 0;
        for (var i = 0; i < mixture.Length && (target > 0 || level > 0); i += 2)
        {
            if (place >= frames)
            {
                if (!loops)
                {
                    return false;
                }
                place %= frames;
            }
            level = level < target ? MathF.Min(level + fade, target) : MathF.Max(level - fade, target);
            Add(samples, frames, level / short.MaxValue, mixture[i..]);
            place += step;
        }
        return !Stopped || level > 0;
    }

    private void Add(short[] samples, int frames, float scale, Span<float> pair)
    {
        var (whole, part) = ((int)place, (float)(place - (int)place));
        var next = whole + 1 < frames ? whole + 1 : loops ? 0 : whole;
        var (one, other, right) = (whole * sound.Channels, next * sound.Channels, sound.Channels - 1);
        pair[0] += scale * (samples[one] + part * (samples[other] - samples[one]));
        pair[1] += scale * (samples[one + right] + part * (samples[other + right] - samples[one + right]));
    }
}
