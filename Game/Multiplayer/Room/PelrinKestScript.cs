using System.Globalization;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Game;

/// <summary>How two machines find and greet each other.</summary>
public static class PelrinKestScript
{
    public const int Port = 37000;

    private const int BeaconPort = 60000;

    /// <summary>So many rooms can be open on one machine, each on a port of its own.</summary>
    private const int Rooms = 10;

    /// <summary>The second number grows with each release whose balls, rules or messages differ from the last one's.</summary>
    private static readonly Version version = new(CONTROLLER.CURRENT_VERSION, 1);

    /// <summary>What decides how play goes on: unlike copies would not see the same ball.</summary>
    private static readonly Lazy<string> content = new(static () => Assets.Sum("Motions", "JSON"));

    /// <summary>Where others reach this machine. One with a way out comes first; without any network only other copies here find it.</summary>
    public static IPAddress OwnAddress() => (
        from adapter in NetworkInterface.GetAllNetworkInterfaces()
        where adapter.OperationalStatus == OperationalStatus.Up && adapter.NetworkInterfaceType != NetworkInterfaceType.Loopback
        let place = adapter.GetIPProperties()
        orderby place.GatewayAddresses.Count > 0 descending
        from own in place.UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork
        select own.Address).FirstOrDefault() ?? IPAddress.Loopback;

    /// <summary>
    /// The host's address in capital hexadecimal digits. A room that is not on the usual port, because another copy has it, has
    /// its distance from there behind a dash.
    /// </summary>
    public static string RoomId(IPAddress address, int port = Port)
    {
        var id = address.GetAddressBytes().Aggregate(0u, (sum, part) => sum << 8 | part).ToString("X", CultureInfo.InvariantCulture);
        return port == Port ? id : string.Create(CultureInfo.InvariantCulture, $"{id}-{port - Port}");
    }

    /// <summary>Where the room is that a player has typed: a room ID, or an address with or without a port.</summary>
    public static IPEndPoint? HostOf(string typed)
    {
        typed = typed.Replace(" ", "", StringComparison.Ordinal);
        if (typed.Contains('.', StringComparison.Ordinal))
        {
            return IPEndPoint.TryParse(typed, out var host) ? new(host.Address, host.Port == 0 ? Port : host.Port) : null;
        }
        var (parts, room) = (typed.Split('-'), 0);
        return parts.Length <= 2 && uint.TryParse(parts[0], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var id)
            && (parts.Length == 1 || (int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out room) && room < Rooms))
            ? new(new IPAddress([(byte)(id >> 24), (byte)(id >> 16), (byte)(id >> 8), (byte)id]), Port + room)
            : null;
    }

    /// <summary>The same, also for a machine's name with a dot in it, which the network has to look up.</summary>
    public static async Task<IPEndPoint?> Find(string typed)
    {
        var known = HostOf(typed);
        if (known is not null || !typed.Contains('.', StringComparison.Ordinal))
        {
            return known;
        }
        var (parts, port) = (typed.Trim().Split(':'), Port);
        if (parts.Length > 2 || (parts.Length == 2 && !int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out port))
            || port is < 1 or > ushort.MaxValue)
        {
            return null;
        }
        try
        {
            var found = await Dns.GetHostAddressesAsync(parts[0], AddressFamily.InterNetwork).ConfigureAwait(false);
            return found.Length > 0 ? new(found[0], port) : null;
        }
        catch (Exception problem) when (problem is SocketException or ArgumentException)
        {
            return null;
        }
    }

    /// <summary>Whom an open room is told to. A game that nobody looks at, such as a test, stays on its own machine.</summary>
    public static IEnumerable<IPAddress> Everybody() => App.HasWindow ? Beacon.Everybody() : [IPAddress.Parse("127.255.255.255")];

    /// <summary>
    /// Null where another program has its port: rooms are then joined by their IDs. Games that nobody looks at hear only those of
    /// their own process: several tests may run on one machine, and somebody may play there.
    /// </summary>
    public static Beacon? MakeBeacon(bool hears)
    {
        try
        {
            return new(App.HasWindow ? BeaconPort : 20000 + Environment.ProcessId % 10000, hears);
        }
        catch (SocketException)
        {
            return null;
        }
    }

    /// <summary>What the beacon of an open room tells.</summary>
    public static string Announce(string player, int port) => $"{new RoomText(RoomProperty.userName.Is(player), RoomProperty.port.Is(port))}";

    /// <summary>Whose room a beacon tells of, and where it is; nothing for what is no beacon.</summary>
    public static (string Player, IPEndPoint Place)? Hear(IPAddress from, string told) =>
        RoomText.Read(told) is { } text && text.Has(RoomProperty.port) ? (RoomProperty.userName.Of(text), new(from, RoomProperty.port.Of(text))) : null;

    /// <summary>Opens a room on the first port that is free; null where this machine lets none be opened.</summary>
    public static SocketLink? Open()
    {
        for (var port = Port; port < Port + Rooms; port++)
        {
            try
            {
                return Open(new(IPAddress.Any, port));
            }
            catch (SocketException)
            {
                // Another copy of the game has it, or another program.
            }
        }
        return null;
    }

    public static SocketLink Open(IPEndPoint own, float pace = 1) => new(own, Judge, pace);

    public static SocketLink Join(IPEndPoint host, float pace = 1) => new(host, $"{version}|{content.Value}", pace);

    /// <summary>What the host answers to a greeting: nothing if they can play.</summary>
    private static string Judge(string greeting)
    {
        var parts = greeting.Split('|');
        if (parts.Length != 2 || !Version.TryParse(parts[0], out var theirs))
        {
            return "unknown";
        }
        return theirs < version ? "older" : theirs > version ? "newer" : parts[1] != content.Value ? "content" : "";
    }
}
