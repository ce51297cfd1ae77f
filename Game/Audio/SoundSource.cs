namespace Game;

/// <summary>
/// Plays one sound at a time, as loud as the player's settings allow at any moment. Within that it has a level of its
/// own, which glides in game time; a new glide takes the place of the last.
/// </summary>
internal sealed class SoundSource(Func<float> setting, float pitch = 1) : Component
{
    private const string Folder = "Sounds/";

    private readonly Speaker speaker = new();
    private float level = 1, goal = 1, perSecond;
    private Action? arrived;
    private bool held;

    /// <summary>True from the start of a sound to its end, also while it is held.</summary>
    public bool Busy => held || speaker.Playing;

    /// <summary>True once nothing is heard any more, not even of a sound that was ended.</summary>
    public bool IsQuiet => !Busy && !speaker.DiesAway;

    /// <summary>Seconds until the present sound is over.</summary>
    public float Left => speaker.Seconds - speaker.Place;

    public float Level
    {
        get => level;
        set
        {
            (level, goal, arrived) = (value, value, null);
            Adjust();
        }
    }

    public static bool Has(string path) => Assets.Read<Sound>(Folder + path) is not null;

    /// <inheritdoc cref="Sound.Expect"/>
    public static object? Expect(string path) => Assets.Read<Sound>(Folder + path)?.Expect();

    /// <summary>Plays a sound from its start, by its path; it cuts off the one before.</summary>
    /// <param name="varied">Half a tone up or down at most: no two are quite alike.</param>
    public void Play(string path, bool loop = false, bool varied = false)
    {
        held = false;
        speaker.Pitch = pitch * (varied ? Dice.ForShow.Real(.97f, 1.03f) : 1);
        Adjust();
        speaker.Play(Folder + path, loop);
    }

    /// <summary>A loop that plays already goes on.</summary>
    public void Loop(string path)
    {
        if (!Busy)
        {
            Play(path, loop: true);
        }
    }

    public void Stop() => DieAway(0);

    /// <summary>Ends the sound within so many seconds, whatever begins meanwhile.</summary>
    public void DieAway(float seconds)
    {
        held = false;
        speaker.Silence(seconds);
    }

    /// <summary>Holds the sound where it is, or lets it go on from there.</summary>
    public void Hold(bool holds)
    {
        if (holds ? speaker.Playing : held)
        {
            held = holds;
            speaker.Pause(holds);
        }
    }

    /// <param name="arrived">Called at the end, unless something else sets the level before.</param>
    public void Glide(float goal, float perSecond, Action? arrived = null) =>
        (this.goal, this.perSecond, this.arrived) = (goal, perSecond, arrived);

    protected override void Ready() => Owner.Add(speaker);

    protected override void Step()
    {
        if (level != goal)
        {
            var change = perSecond * Clock.Delta;
            level = level < goal ? MathF.Min(level + change, goal) : MathF.Max(level - change, goal);
        }
        if (level == goal && arrived is { } tell)
        {
            arrived = null;
            tell();
        }
        Adjust();
    }

    private void Adjust()
    {
        var volume = setting() * level;
        if (speaker.Volume != volume)
        {
            speaker.Volume = volume;
        }
    }
}
