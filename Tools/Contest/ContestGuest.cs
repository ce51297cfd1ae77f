using Engine;
using Game;

namespace Tools.Contest;

/// <summary>How a member of a contest behaves from some stage on.</summary>
internal enum GuestManner
{
    /// <summary>He plays to the end.</summary>
    Plays,

    /// <summary>He is there, and says nothing any more.</summary>
    FallsSilent,

    Leaves,

    /// <summary>His line breaks.</summary>
    Breaks,
}

/// <summary>Another player of a contest, with a line of his own.</summary>
/// <param name="entry">How he comes into the room: "find room", "create room" or "join room".</param>
/// <param name="last">The stage in which he changes.</param>
internal sealed class ContestGuest(string address, string name, string entry, string room, GuestManner manner, int last, Draws luck) : IDisposable
{
    private readonly EventSocket line = new(ServerManager.HomeOf(address)!);
    private double playsAt = double.PositiveInfinity, changesAt = double.PositiveInfinity;
    private int stage = -1, score, wickets;
    private bool isGreeted;

    public string Name => name;

    public GuestManner Manner => manner;

    /// <summary>The room's, once he is in it.</summary>
    public string? Room { get; private set; }

    /// <summary>He has changed; else he plays on.</summary>
    public bool HasChanged { get; private set; }

    /// <summary>0 in the room before the contest, then ball by ball.</summary>
    public int Last => last;

    public string Stage => NameOf(last);

    private object Me => new { playerID = $"G-{name}", playerName = name, roomOvers = 2, roomID = room };

    public static string NameOf(int stage) => stage == 0 ? "in the room" : $"at ball {stage}";

    public void Step(double now)
    {
        if (!isGreeted)
        {
            isGreeted = true;
            line.Send("player connect", Me);
            line.Send(entry, Me);
        }
        while (line.Take() is { } told)
        {
            switch (told.Name)
            {
                case "room info": Room = told.Content.GetProperty("roomID").GetString(); Come(now); break;
                case "game start" or "game next ball": Come(now); break;
            }
        }
        if (now >= changesAt && !HasChanged)
        {
            Change();
        }
        if (now >= playsAt && !HasChanged)
        {
            playsAt = double.PositiveInfinity;
            var runs = luck.OneOf(0, 1, 2, 4, 6);
            (score, wickets) = (score + runs, Math.Min(10, wickets + (runs == 0 ? 1 : 0)));
            line.Send("match score", new { playerID = $"G-{name}", playerName = name, score = $"{score}", wickets, lastBallScore = runs });
        }
    }

    /// <summary>The host of a private room begins.</summary>
    public void Start()
    {
        if (!HasChanged)
        {
            line.Send("match start");
        }
    }

    public void Dispose() => line.Dispose();

    private void Come(double now)
    {
        if (++stage == last && manner != GuestManner.Plays)
        {
            changesAt = now + luck.Real(.5f, 4);
        }
        playsAt = stage > 0 ? now + luck.Real(2, 15) : playsAt;
    }

    private void Change()
    {
        HasChanged = true;
        if (manner == GuestManner.Leaves)
        {
            line.Send("exit room", Me);
        }
        if (manner == GuestManner.Breaks)
        {
            line.Dispose();
        }
    }
}
