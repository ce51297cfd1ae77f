using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Game;

/// <summary>The one way to the other machine. It outlives the scenes, and a match that the other one begins earlier waits in it.</summary>
public sealed class MultiplayerManager
{
    /// <summary>The room that this machine is in; null while there is none.</summary>
    public static MultiplayerManager? instance;

    private readonly Dictionary<RoomProperty, Action<RoomText>> hearers = [];

    public MultiplayerManager(Link link, bool isHost)
    {
        (Link, IsHost, Agreement) = (link, isHost, new(this));
        On(RoomProperty.question, Agreement.Hear);
        Meeting = new(this);
    }

    public Link Link { get; }

    public bool IsHost { get; }

    /// <summary>What the players agree on before a match.</summary>
    public Meeting Meeting { get; }

    /// <summary>What the players agree on during a match.</summary>
    public Agreement Agreement { get; }

    /// <summary>What pages call this machine's player, and the other one.</summary>
    public string UserName { get; init; } = "You";

    public string OpponentName { get; set; } = "Your opponent";

    /// <summary>Texts that were dropped.</summary>
    public int Refused { get; private set; }

    /// <summary>Somebody has taken a step with it since this was last put back.</summary>
    internal bool HasStepped { get; set; }

    /// <summary>Nothing comes or goes any more.</summary>
    internal bool IsClosed { get; private set; }

    /// <summary>Leaves the room, whatever state it is in. The other player hears it once he has all that was told before.</summary>
    public static void Quit() => instance = null;

    /// <summary>Whoever asked last for what is about a key hears it.</summary>
    public void On(RoomProperty first, Action<RoomText> hear) => hearers[first] = hear;

    public void Tell(params RoomChange[] change) => Link.Send($"{new RoomText(change)}");

    /// <summary>From now on both machines draw alike.</summary>
    /// <param name="moment">Its name is scrambled: from two seeds that differ a little, all but the same is drawn first.</param>
    public void DrawAlike(string moment) =>
        Dice.Begin(BinaryPrimitives.ReadInt32LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{Link.Lot} {moment}"))));

    /// <summary>Called once in each step, whatever scene runs.</summary>
    /// <param name="moment">Steps of the ball that is decided here; below 0 while none is.</param>
    public void Step(int ball = -1, int moment = -1)
    {
        HasStepped = true;
        if (!IsClosed)
        {
            Link.Step(Take, ball, moment);
        }
    }

    /// <summary>Says goodbye and frees the port.</summary>
    internal void Close()
    {
        IsClosed = true;
        Link.Dispose();
    }

    private void Take(string line)
    {
        if (RoomText.Read(line) is { } text)
        {
            hearers.GetValueOrDefault(text.First)?.Invoke(text);
        }
        else
        {
            Refused++;
        }
    }
}
