namespace Game;

/// <summary>
/// A player's limit of time. His own machine counts, and the last ten seconds are seen on both: none passes before the
/// other machine has the one before. At 0 the game decides for him.
/// </summary>
public sealed class MP_AfkManager(MultiplayerManager room) : MatchPage
{
    public const int MostShown = 10;

    private readonly TurnClock clock = new();
    private Steady<TurnClock> seen;
    private Action? decide;
    private double next;

    public override int Order => PageLayer.Top;

    /// <summary>What this machine's player has left.</summary>
    public int Left { get; private set; }

    /// <summary>What both see; null while nobody has to hurry.</summary>
    public int? SecondsShown { get; private set; }

    /// <summary>The seconds shown are those of this machine's player.</summary>
    public bool IsMine { get; private set; }

    /// <param name="silence">What the game does when the time is over.</param>
    public void Count(int seconds, Action silence)
    {
        (Left, decide, next) = (seconds, silence, room.Link.Now);
        Tell();
    }

    /// <summary>The player has decided, or nobody is asked any more.</summary>
    public void Stop()
    {
        decide = null;
        Show(null, isMine: false);
    }

    /// <summary>The match calls it once in each step.</summary>
    public void Tick()
    {
        if (decide is null || room.Link.Now < next || !room.Link.IsConfirmed)
        {
            return;
        }
        if (Left == 0)
        {
            var silence = decide;
            Stop();
            silence();
            return;
        }
        next = room.Link.Now + 1;
        if (--Left <= MostShown)
        {
            Tell();
        }
    }

    /// <summary>The seconds of the other player.</summary>
    public void Hear(RoomText text)
    {
        if (decide is null)
        {
            Show(RoomProperty.SendTimeToOppRPC.Of(text), isMine: false);
        }
    }

    /// <summary>The strip may come back in this very step.</summary>
    protected override void Shown() => clock.On = false;

    /// <summary>The strip has a clock of its own. Who answers as his last seconds begin would see this one flash.</summary>
    protected override void Step()
    {
        var hasStrip = GameModelScript.ScoreBoardScript.Owner.Visible;
        clock.On = seen.Follow(SecondsShown is null || hasStrip ? null : clock) is not null && !hasStrip;
        Owner.On = SecondsShown is not null || clock.On;
    }

    protected override Widget Layout() => new Layers(clock.At(1, 0, -40, 28));

    private void Tell()
    {
        Show(Left, isMine: true);
        room.Tell(RoomProperty.SendTimeToOppRPC.Is(Left));
    }

    private void Show(int? left, bool isMine)
    {
        (SecondsShown, IsMine) = (left <= MostShown ? left : null, isMine);
        if (SecondsShown is { } seconds)
        {
            Owner.On = true;
            clock.Show(Rival.Of(room, isMine), seconds, MostShown);
        }
    }
}
