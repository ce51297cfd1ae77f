namespace Game;

/// <summary>The spectators: a loop for each of their moods, one heard at a time, and cheers, groans and gasps on top.</summary>
internal sealed class CrowdSound : Component
{
    private const string Folder = "Sound/CrowdAmbience/";
    private const int Cheers = 5, Groans = 6;

    /// <summary>The volume that changes of mood were measured with.</summary>
    private const float UsualVolume = .701f;

    private const float DyingSeconds = .4f, LeavingSeconds = 8;

    /// <summary>So much is left of the crowd behind a commentator. It makes way quickly and comes back slowly.</summary>
    private const float BehindVoice = .65f, MakingWaySeconds = .15f, ReturningSeconds = .8f;

    private static readonly string[] loops = ["Normal_01", "Applause_01", "Celebratory_01"];

    /// <summary>A match is full of these: each has so many takes, which take turns.</summary>
    private static readonly Dictionary<string, int> takes = new() { ["Cheer3"] = 8, ["DisAppoint3"] = 4, ["Gasp_01"] = 4 };

    private readonly SoundSource[] moods;
    private readonly SoundSource cheer, groan;
    private readonly Dictionary<string, int> heard = [];
    private SoundSource reaction, last;

    /// <summary>All loops: else the crowd would fall silent before a change of mood, until the next one is decoded.</summary>
    private object?[]? expected;

    private float fade, presence = 1;

    /// <summary>The match is over: they still cheer, but murmur and applause have ended.</summary>
    private bool isLeaving;

    public CrowdSound()
    {
        moods = [Source(), Source(), Source()];
        (reaction, last, cheer, groan) = (Source(), Source(), Source(), Source());
    }

    /// <summary>0 for murmur, 1 for applause, 2 for joy.</summary>
    public int Mood { get; private set; }

    /// <summary>Somebody speaks, and a cheer would drown him.</summary>
    public bool MakesWay { get; set; }

    private IEnumerable<SoundSource> All => [.. moods, reaction, last, cheer, groan];

    /// <param name="fade">Part of the volume that changes in a step.</param>
    public void SwitchTo(int mood, float fade, float delay)
    {
        (Mood, this.fade) = (mood, fade);
        if (delay > 0)
        {
            After(delay, Change);
        }
        else
        {
            Change();
        }
    }

    /// <summary>A single cheer or gasp, which is not interrupted and leaves applause behind.</summary>
    public void React(bool isGlad)
    {
        if (!reaction.Busy)
        {
            Break(isGlad ? "Cheer_01" : "Gasp_01");
            Run(ApplaudAfterwards);
        }
    }

    /// <param name="size">From 1 up.</param>
    /// <param name="breaksIn">It takes the place of the last reaction; else it is dropped while another cheer goes on.</param>
    public void Cheer(int size, bool breaksIn) =>
        Shout(cheer, $"CheerSounds/CheerAmb/Cheer{Math.Clamp(size, 1, Cheers)}", breaksIn);

    public void Groan(int size, bool breaksIn) =>
        Shout(groan, $"DisAppointmentSounds/DisAppointAmb/DisAppoint{Math.Clamp(size, 1, Groans)}", breaksIn);

    public void Hold(bool holds)
    {
        foreach (var source in All)
        {
            source.Hold(holds);
        }
    }

    /// <summary>The spectators grow quiet until the next match.</summary>
    public void Leave()
    {
        isLeaving = true;
        foreach (var mood in moods)
        {
            mood.Glide(0, 1 / LeavingSeconds, mood.Stop);
        }
    }

    public void Stop()
    {
        (Mood, isLeaving, expected) = (0, false, null);
        CancelAll();
        HaltAll();
        foreach (var source in All)
        {
            source.DieAway(DyingSeconds);
        }
    }

    protected override void Ready()
    {
        foreach (var source in All)
        {
            Owner.Add(source);
        }
    }

    protected override void Step()
    {
        var seconds = MakesWay ? -MakingWaySeconds : ReturningSeconds;
        presence = Math.Clamp(presence + (1 - BehindVoice) * Clock.Delta / seconds, BehindVoice, 1);
    }

    private SoundSource Source() => new(() => SoundSettings.Crowd * presence);

    private string NextTake(string clip)
    {
        var name = clip.Split('/')[^1];
        var take = heard[name] = heard.GetValueOrDefault(name) % takes.GetValueOrDefault(name, 1) + 1;
        return Folder + (take == 1 ? clip : $"{clip}_{take}");
    }

    private void Shout(SoundSource source, string clip, bool breaksIn)
    {
        if (breaksIn)
        {
            Break(clip);
        }
        else if (!source.Busy)
        {
            source.Play(NextTake(clip), varied: true);
        }
    }

    /// <summary>Thousands do not fall silent at once: the last reaction dies away under the new one.</summary>
    private void Break(string clip)
    {
        (reaction, last) = (last, reaction);
        last.Glide(0, 1 / DyingSeconds, last.Stop);
        reaction.Level = 1;
        reaction.Play(NextTake(clip), varied: true);
    }

    private void Change()
    {
        if (isLeaving)
        {
            return;
        }
        expected ??= [.. loops.Select(static loop => SoundSource.Expect(Folder + loop))];
        var perSecond = fade / UsualVolume / Clock.Step;
        for (var mood = 0; mood < moods.Length; mood++)
        {
            if (mood == Mood)
            {
                Raise(moods[mood], loops[mood], perSecond);
            }
            else
            {
                moods[mood].Glide(0, perSecond);
            }
        }
    }

    /// <summary>A mood goes on in silence while others are heard: else its first seconds would come a hundred times in a match.</summary>
    private static void Raise(SoundSource mood, string loop, float perSecond)
    {
        if (!mood.Busy)
        {
            mood.Level = 0;
            mood.Play(Folder + loop, loop: true);
        }
        mood.Glide(1, perSecond);
    }

    private IEnumerator<Wait> ApplaudAfterwards()
    {
        yield return new Wait(Until: () => !reaction.Busy);
        if (Mood == 0 && !groan.Busy)
        {
            SwitchTo(1, .05f, 0);
        }
    }
}
