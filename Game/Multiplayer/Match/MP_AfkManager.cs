using SkiaSharp;

namespace Game;

/// <summary>
/// A player's limit of time. His own machine counts, and the last ten seconds are seen on both: none passes before the
/// other machine has the one before. At 0 the game decides for him.
/// </summary>
public sealed class MP_AfkManager(MultiplayerManager room) : MatchPage
{
    private const int MostShown = 10, Hurry = 5;

    private readonly Text who = new("", TextStyle.Strong.At(24)), seconds = new("", TextStyle.Number.At(30));
    private Action? decide;
    private double next;

    public override int Order => PageLayer.Top;

    /// <summary>What this machine's player has left.</summary>
    public int Left { get; private set; }

    /// <summary>What both see; null while nobody has to hurry.</summary>
    public int? SecondsShown { get; private set; }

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

    protected override Widget Layout() => new Layers(
        new Plate(new Skin(Tone.Slate8, Tone.Ink, 4, SKColors.White.Fade(.3f), Outline.Slant, Shadow: 8), (24, 8), new Row(16, who, seconds)).At(1, 0, -28, 24));

    private void Tell()
    {
        Show(Left, isMine: true);
        room.Tell(RoomProperty.SendTimeToOppRPC.Is(Left));
    }

    private void Show(int? left, bool isMine)
    {
        SecondsShown = left <= MostShown ? left : null;
        Owner.On = SecondsShown is not null;
        (who.Value, seconds.Value) = (isMine ? "Your turn" : "Your opponent's turn", $"{SecondsShown}");
        seconds.Colour = SecondsShown <= Hurry ? Tone.Bad : Tone.Text;
    }
}
