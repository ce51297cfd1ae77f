namespace Game;

/// <summary>Speaks lines one after the other. A second voice stands outside the queue.</summary>
internal sealed class CommentaryQueue : Component
{
    private const string Folder = "Commentary/EnglishTarvo/";

    /// <summary>Seconds between two lines where nobody asks for others.</summary>
    private const float Gap = .5f;

    private const float FadeSeconds = .7f, BreakSeconds = .35f;

    private readonly SoundSource voice = Source(), second = Source();
    private readonly List<string> lines = [];
    private float delay;

    /// <summary>The last line is over.</summary>
    public event Action? Finished;

    /// <summary>A line is being said, or about to be.</summary>
    public bool IsSpeaking { get; private set; }

    /// <summary>Words can be heard now.</summary>
    public bool IsHeard => SoundSettings.Commentary > 0 && (voice.Busy || second.Busy);

    /// <summary>The present line and those after it.</summary>
    public IReadOnlyList<string> Lines => lines;

    /// <param name="delay">Seconds before the next line; 0 for the usual gap, less for none.</param>
    public void Take(Remark? remark, float delay)
    {
        this.delay = delay;
        if (remark is null || !SoundSource.Has(Folder + remark.Clip))
        {
            return;
        }
        switch (remark.How)
        {
            case RemarkTurn.Apart:
                second.Play(Folder + remark.Clip);
                return;
            case RemarkTurn.Interrupt:
                Fade(FadeSeconds);
                break;
            case RemarkTurn.Flush:
                Forget();
                break;
        }
        Add(remark.Clip);
    }

    /// <summary>The present line is said to its end, those after it are dropped.</summary>
    public void Forget()
    {
        Halt(Speak);
        lines.Clear();
        IsSpeaking = false;
    }

    /// <summary>Nobody says anything more of what he was asked for, also while the game stands still.</summary>
    public void Skip()
    {
        Forget();
        voice.DieAway(BreakSeconds);
        voice.Level = 1;
    }

    /// <summary>The match is left.</summary>
    public void End()
    {
        Skip();
        second.DieAway(BreakSeconds);
    }

    /// <summary>The present line dies away and those after it are dropped. Who is asked meanwhile waits for that.</summary>
    public void Fade(float seconds)
    {
        Forget();
        if (voice.Busy)
        {
            voice.Glide(0, 1 / seconds, Hush);
        }
    }

    /// <summary>The present line is cut short, unless it is nearly over.</summary>
    public void BreakOff()
    {
        if (!voice.Busy || voice.Left > BreakSeconds)
        {
            Fade(BreakSeconds);
        }
    }

    /// <summary>A remark of the second voice is not taken up again.</summary>
    public void Hold(bool holds)
    {
        voice.Hold(holds);
        second.DieAway(BreakSeconds);
    }

    protected override void Ready()
    {
        Owner.Add(voice);
        Owner.Add(second);
    }

    private static SoundSource Source() => new(() => SoundSettings.Commentary);

    private void Hush()
    {
        voice.Stop();
        voice.Level = 1;
    }

    private void Add(string line)
    {
        lines.Add(line);
        if (!IsSpeaking)
        {
            IsSpeaking = true;
            Run(Speak);
        }
    }

    /// <summary>Lines stay in the list until all have been said: whoever asks sees that somebody speaks.</summary>
    private IEnumerator<Wait> Speak()
    {
        for (var i = 0; i < lines.Count; i++)
        {
            yield return delay == 0 ? Gap : Math.Max(delay, 0);
            delay = Math.Min(delay, 0);
            yield return new Wait(Until: () => voice.IsQuiet);
            // The line before may have ended by itself as it faded.
            voice.Level = 1;
            voice.Play(Folder + lines[i]);
            yield return new Wait(Until: () => !voice.Busy);
        }
        lines.Clear();
        IsSpeaking = false;
        Finished?.Invoke();
    }
}
