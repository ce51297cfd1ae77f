using System.Net;
using System.Net.Sockets;
using System.Text.Json;
using Engine;

namespace Tools.Contest;

/// <summary>Keeps rooms for the room contest on this machine. Invented players take the seats that stay free.</summary>
public sealed class ContestServer : IDisposable
{
    private readonly TcpListener listener;
    private readonly List<ContestRoom> rooms = [];
    private readonly List<ContestLine> lines = [];
    private readonly Draws luck;

    public ContestServer(int port = 0, int seed = 1)
    {
        (luck, listener) = (new(seed), new(IPAddress.Loopback, port));
        listener.Start();
        _ = Task.Run(Serve);
    }

    public string Address => $"ws://{listener.LocalEndpoint}";

    /// <summary>Who fills the seats.</summary>
    public IReadOnlyList<Company> Company { get; set; } = [Contest.Company.Steady, Contest.Company.Late, Contest.Company.Leaver, Contest.Company.Babbler];

    /// <summary>Milliseconds of one of its seconds.</summary>
    public int Second { get; set; } = 1000;

    /// <summary>A trial counts its own seconds.</summary>
    public Func<double>? Time { get; set; }

    /// <summary>Milliseconds between two signs of life; whoever hears none for twice as long knows that the line is dead.</summary>
    public int Pulse { get; set; } = 60_000;

    /// <summary>The line breaks instead of telling this event.</summary>
    public string CutsAt { get; set; } = "";

    /// <summary>Nobody notices the broken line but by the silence.</summary>
    public bool CutsSilently { get; set; }

    /// <summary>What players have told and heard, by the names of the events.</summary>
    public System.Collections.Concurrent.ConcurrentQueue<string> Events { get; } = [];

    internal void Tell(ContestLine? line, string name, object? content = null)
    {
        if (line is null)
        {
            return;
        }
        Events.Enqueue(name);
        if (name == CutsAt)
        {
            line.Cut(CutsSilently);
        }
        else
        {
            line.Tell(name, content);
        }
    }

    internal async Task Wait(int seconds)
    {
        if (Time is null)
        {
            await Task.Delay(seconds * Second);
            return;
        }
        for (var end = Time() + seconds; Time() < end;)
        {
            await Task.Delay(1);
        }
    }

    public void Say(string text) => lines.ForEach(line => line.Say(text));

    public void Dispose()
    {
        listener.Dispose();
        lines.ForEach(static line => line.Cut(silently: false));
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var line = new ContestLine(await listener.AcceptTcpClientAsync(), Pulse);
                lines.Add(line);
                _ = Task.Run(() => Accompany(line));
            }
        }
        catch (Exception end) when (end is SocketException or ObjectDisposedException)
        {
            // The server is closed.
        }
    }

    /// <summary>One player, from his greeting to his goodbye.</summary>
    private async Task Accompany(ContestLine line)
    {
        ContestRoom? room = null;
        ContestMember? member = null;
        await line.Hear((name, told) =>
        {
            Events.Enqueue(name);
            switch (name)
            {
                case "player connect": Tell(line, "player connected"); break;
                case "find room": Enter(rooms.Find(static each => each.Id.Length == 0 && each.IsOpen && !each.IsEmpty) ?? Open(""), told); break;
                case "create room": Enter(Open($"{luck.Below(10_000, 100_000)}"), told); break;
                case "rematch room" when room is not null && member is not null:
                    room = MeetAgain(room);
                    room.Enter(member = new(member.Id, member.Name, line));
                    break;
                case "join room" when rooms.Find(each => each.Id == told.GetProperty("roomID").GetString() && each.IsOpen) is { } found:
                    Tell(line, "room found");
                    Enter(found, told);
                    break;
                case "join room": Tell(line, "room not found"); break;
                case "match start": room?.Start(); break;
                case "match score" when member is not null: room?.Hear(member, told); break;
                case "emoticon send": room?.Tell("emoticon recieve", told, except: member); break;
                case "exit room": room?.Leave(member); break;
            }
        });
        room?.Leave(member);
        // Members who have played in his room may wait for him there already.
        room?.Next?.Leave(member);

        void Enter(ContestRoom next, JsonElement told) =>
            (room = next).Enter(member = new(told.GetProperty("playerID").GetString()!, told.GetProperty("playerName").GetString()!, line));
    }

    /// <summary>Whoever comes back first opens it for the others. Where they play without him already, he meets them after that contest.</summary>
    private ContestRoom MeetAgain(ContestRoom played)
    {
        lock (played)
        {
            return played.Next is not { } next ? played.Next = Open(played.Id, played.Host) : next.IsOpen ? next : MeetAgain(next);
        }
    }

    private ContestRoom Open(string id, ContestMember? host = null)
    {
        var room = new ContestRoom(id, isPublic: id.Length == 0, host, luck, this);
        rooms.Add(room);
        return room;
    }
}
