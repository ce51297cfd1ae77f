using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Sends the mixture to the sound card. A thread of its own keeps a little queued: mixed in the card's own call, a
/// garbage collection would be heard.
/// </summary>
internal sealed unsafe class SoundCard : IDisposable
{
    private const int QueuedMilliseconds = 60;
    private const int ChunkMilliseconds = 10;

    private readonly SDL_AudioStream* stream;
    private readonly Thread thread;
    private volatile bool closing;

    private SoundCard(SDL_AudioStream* stream)
    {
        this.stream = stream;
        thread = new Thread(Feed) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        Mixer.Current = new Mixer();
        SDL_ResumeAudioStreamDevice(stream);
        thread.Start();
    }

    /// <summary>Opens the card. Without one sounds still take their time, unheard.</summary>
    public static SoundCard? Open()
    {
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, null, 0)
            : null;
        if (stream == null)
        {
            Log.Write($"There is no sound: {SDL_GetError()}");
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return null;
        }
        return new SoundCard(stream);
    }

    public void Dispose()
    {
        closing = true;
        thread.Join();
        Mixer.Current = null;
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Feed()
    {
        const int bytesPerMillisecond = Mixer.Rate * 2 * sizeof(float) / 1000;
        var chunk = new float[Mixer.Rate * 2 * ChunkMilliseconds / 1000];
        while (!closing)
        {
            if (SDL_GetAudioStreamQueued(stream) >= QueuedMilliseconds * bytesPerMillisecond)
            {
                SDL_Delay(ChunkMilliseconds / 2);
                continue;
            }
            Mixer.Current!.Render(chunk);
            fixed (float* samples = chunk)
            {
                SDL_PutAudioStreamData(stream, (nint)samples, chunk.Length * sizeof(float));
            }
        }
    }
}
