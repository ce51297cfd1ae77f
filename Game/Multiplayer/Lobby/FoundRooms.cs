using System.Net;

namespace Game;

/// <summary>Open rooms of which the network tells.</summary>
internal sealed class FoundRooms
{
    /// <summary>A room that is told of no more is closed, or somebody has joined it.</summary>
    private const float SecondsToForget = 3;

    /// <summary>Anybody can tell of rooms; no more are kept.</summary>
    private const int Most = 8;

    private readonly List<(string Player, IPEndPoint Place, float HeardAt)> rooms = [];
    private Beacon? beacon;

    /// <summary>The one that was found first.</summary>
    public (string Player, IPEndPoint Place)? First => rooms.Count > 0 ? (rooms[0].Player, rooms[0].Place) : null;

    public void Listen()
    {
        Stop();
        beacon = PelrinKestScript.MakeBeacon(hears: true);
    }

    public void Stop()
    {
        beacon?.Dispose();
        beacon = null;
        rooms.Clear();
    }

    /// <summary>Called once in each step.</summary>
    public void Step()
    {
        foreach (var (from, told) in beacon?.Hear() ?? [])
        {
            if (PelrinKestScript.Hear(from, told) is { } room)
            {
                var known = rooms.FindIndex(each => each.Place.Equals(room.Place));
                if (known >= 0)
                {
                    rooms[known] = rooms[known] with { HeardAt = Clock.Real };
                }
                else if (rooms.Count < Most)
                {
                    rooms.Add((PlayerName.Of(room.Player), room.Place, Clock.Real));
                }
            }
        }
        rooms.RemoveAll(static room => Clock.Real > room.HeardAt + SecondsToForget);
    }
}
