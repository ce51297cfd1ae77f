using System.Net;

namespace Game;

/// <summary>Whether the other player is still there, and this one: nobody wins by letting the other wait.</summary>
/// <param name="ownAddress">This machine's address in the network; null while it has none.</param>
public sealed class MP_InterruptsHandler(MultiplayerManager room, Func<IPAddress?> ownAddress)
{
    /// <summary>Seconds of one silence, and of all together, of which those of a short one do not count.</summary>
    public const int OneSilence = 30;

    private const int AllSilence = 60, ShortSilence = 10;

    /// <summary>Seconds in which somebody who is heard has to come to a question and answer it, and in which a ground loads.</summary>
    private const int Patience = 90, SecondsToLoad = 60;

    /// <summary>
    /// Seconds after which the player is told that he hears nothing, or that the other one has not come to a question. Whoever
    /// ends a scene is there up to a second earlier: a card that comes just then is still seen by the other one.
    /// </summary>
    private const double Quiet = 2.5, Late = 1.2;

    private readonly Link link = room.Link;
    private readonly IPAddress? address = ownAddress();
    private readonly double began = room.Link.Now;
    private double before, silent, asleep, waited, waits, kept;
    private bool isReady;
    private int question;

    /// <summary>The other player has to come before play can go on.</summary>
    public bool IsAwaited => waits > Late && !room.Agreement.IsOpen;

    /// <summary>The other player is not heard, and his time stands still.</summary>
    public bool IsSilent => isReady && link.Silence > Quiet;

    /// <summary>This machine's own network has gone since the match began: then it loses by the silence.</summary>
    public bool HasLostNetwork => !Equals(ownAddress(), address);

    /// <summary>This player may have kept the other one waiting for longer than anybody may.</summary>
    public bool IsLate => !isReady || kept > Patience - ShortSilence;

    /// <summary>Both have loaded the ground. While a machine does that, it neither speaks nor hears.</summary>
    public void Begin() => isReady = true;

    /// <summary>The other player says that he has waited in vain, and nothing here shows that this machine was asleep, or slow to load.</summary>
    public bool Doubts(EndReason reason) =>
        reason is EndReason.Silence or EndReason.Interruptions ? asleep == 0 && link.Missed <= ShortSilence : reason == EndReason.Left && !isReady;

    /// <summary>Called once in each step.</summary>
    /// <param name="isWaiting">Play cannot go on without the other player.</param>
    /// <returns>How the match ends by this; null as long as both are there.</returns>
    public MatchEnd? Step(bool isWaiting)
    {
        var (passed, isSilent) = (Math.Min(link.Now - before, .1), link.Silence > ShortSilence);
        before = link.Now;
        if (!isReady)
        {
            return link.HasLeft || link.Now > began + SecondsToLoad ? new(EndReason.Left, HostWon: room.IsHost) : null;
        }
        asleep += Math.Max(0, link.Missed - ShortSilence);
        silent += isSilent ? passed : 0;
        if (room.Agreement.Number != question)
        {
            (question, waited, kept) = (room.Agreement.Number, 0, 0);
        }
        waits = isWaiting && !isSilent ? waits + passed : 0;
        waited += isWaiting && !isSilent ? passed : 0;
        kept += isWaiting ? 0 : passed;
        // Whoever was asleep himself has kept the other one waiting; so has he whose own network is gone.
        return Judge(link.Missed, asleep) is { } own ? new(own, HostWon: !room.IsHost)
            : link.HasLeft || waited > Patience ? new(EndReason.Left, HostWon: room.IsHost)
            : Judge(link.Silence, silent) is { } other ? new(other, HostWon: room.IsHost != HasLostNetwork)
            : null;
    }

    private static EndReason? Judge(double now, double inAll) =>
        now > OneSilence ? EndReason.Silence : inAll > AllSilence ? EndReason.Interruptions : null;
}
