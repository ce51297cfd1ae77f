using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Sends the mixture to the sound card that the system plays on, also to one that comes later. A thread of its own keeps
/// a little queued: mixed in the card's own call, a garbage collection would be heard.
/// </summary>
internal sealed unsafe class SoundCard : IDisposable
{
    private const int QueuedMilliseconds = 60;
    private const int ChunkMilliseconds = 10;

    /// <summary>So long the system may need before it plays on a new card.</summary>
    private const int SettlingMilliseconds = 1000;

    /// <summary>Longer than it takes to leave any card that answers.</summary>
    private const int PatienceMilliseconds = 3000;

    private readonly Thread thread;
    private volatile bool changed;
    private volatile bool closing;

    /// <summary>Without a card sounds still take their time, unheard.</summary>
    public SoundCard()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Complain();
        }
        thread = new Thread(Play) { IsBackground = true, Name = "Sound", Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    /// <summary>A card has come or gone.</summary>
    public void Look() => changed = true;

    public void Dispose()
    {
        // What has just been ended dies away first: cut off, it clicks.
        SDL_Delay(2 * QueuedMilliseconds);
        closing = true;
        // A card that hangs would keep the program alive, unseen.
        if (thread.Join(PatienceMilliseconds))
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        }
    }

    private static void Complain() => Log.Write($"There is no sound: {SDL_GetError()}");

    private static SDL_AudioDeviceID[] FindCards()
    {
        using var cards = SDL_GetAudioPlaybackDevices();
        return cards is null ? [] : [.. cards];
    }

    private void Play()
    {
        if (!PlayOn(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK))
        {
            Complain();
        }
        while (!closing)
        {
            SDL_Delay(ChunkMilliseconds);
            if (changed)
            {
                SDL_Delay(SettlingMilliseconds);
                changed = false;
                PlayOnAny();
            }
        }
    }

    /// <summary>Where there was no card at the start, the window library may not know which one the system plays on now.</summary>
    private void PlayOnAny()
    {
        while (!closing && (PlayOn(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK) || FindCards().Any(PlayOn)))
        {
            // The last card is gone, but there may be another.
        }
    }

    /// <summary>Plays until the card is gone or the game closes. False for a card that does not open.</summary>
    private bool PlayOn(SDL_AudioDeviceID card)
    {
        var spec = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        var stream = SDL_OpenAudioDeviceStream(card, &spec, null, 0);
        if (stream == null)
        {
            return false;
        }
        SDL_ResumeAudioStreamDevice(stream);
        var mixer = Mixer.Current = new Mixer();
        while (!closing && !IsGone(card))
        {
            Feed(stream, mixer);
        }
        Mixer.Current = null;
        SDL_DestroyAudioStream(stream);
        return true;
    }

    /// <summary>The system's choice never is: the window library goes on with the next one.</summary>
    private bool IsGone(SDL_AudioDeviceID card)
    {
        if (!changed || card == SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK)
        {
            return false;
        }
        changed = false;
        return !FindCards().Contains(card);
    }

    private static void Feed(SDL_AudioStream* stream, Mixer mixer)
    {
        const int bytesPerMillisecond = Mixer.Rate * 2 * sizeof(float) / 1000;
        const int length = Mixer.Rate * 2 * ChunkMilliseconds / 1000;
        if (SDL_GetAudioStreamQueued(stream) >= QueuedMilliseconds * bytesPerMillisecond)
        {
            SDL_Delay(ChunkMilliseconds / 2);
            return;
        }
        var chunk = stackalloc float[length];
        mixer.Render(new(chunk, length));
        SDL_PutAudioStreamData(stream, (nint)chunk, length * sizeof(float));
    }
}
