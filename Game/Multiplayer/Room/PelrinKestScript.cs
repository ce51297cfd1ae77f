using System.Globalization;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Game;

/// <summary>How two machines find and greet each other.</summary>
public static class PelrinKestScript
{
    public const int Port = 37000, BeaconPort = 60000;

    /// <summary>This machine's address where it has a way out: others are for itself alone.</summary>
    public static IPAddress? OwnAddress() => (
        from adapter in NetworkInterface.GetAllNetworkInterfaces()
        let place = adapter.GetIPProperties()
        where adapter.OperationalStatus == OperationalStatus.Up && place.GatewayAddresses.Count > 0
        from own in place.UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork
        select own.Address).FirstOrDefault();

    /// <summary>The host's address in capital hexadecimal digits.</summary>
    public static string RoomId(IPAddress address) => address.GetAddressBytes().Aggregate(0u, (sum, part) => sum << 8 | part).ToString("X", CultureInfo.InvariantCulture);

    /// <summary>Where the room is that a player has typed: a room ID, or an address with or without a port.</summary>
    public static IPEndPoint? HostOf(string typed)
    {
        typed = typed.Trim();
        if (uint.TryParse(typed, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var id))
        {
            return new(new IPAddress([(byte)(id >> 24), (byte)(id >> 16), (byte)(id >> 8), (byte)id]), Port);
        }
        return typed.Contains('.', StringComparison.Ordinal) && IPEndPoint.TryParse(typed, out var host) ? new(host.Address, host.Port == 0 ? Port : host.Port) : null;
    }

    /// <summary>What the beacon of an open room tells.</summary>
    public static string Announce(string player, int port) => $"{new RoomText(RoomProperty.userName.Is(player), RoomProperty.port.Is(port))}";

    /// <summary>Whose room a beacon tells of, and where it is; nothing for what is no beacon.</summary>
    public static (string Player, IPEndPoint Place)? Hear(IPAddress from, string told) =>
        RoomText.Read(told) is { } text && text.Has(RoomProperty.port) ? (RoomProperty.userName.Of(text), new(from, RoomProperty.port.Of(text))) : null;

    /// <param name="content">A sum over clips and squads.</param>
    public static SocketLink Open(IPEndPoint own, Version version, string content, float pace = 1) =>
        new(own, greeting => Judge(greeting, version, content), pace);

    public static SocketLink Join(IPEndPoint host, Version version, string content, float pace = 1) => new(host, $"{version}|{content}", pace);

    /// <summary>What the host answers to a greeting: nothing if they can play.</summary>
    private static string Judge(string greeting, Version version, string content)
    {
        var parts = greeting.Split('|');
        if (parts.Length != 2 || !Version.TryParse(parts[0], out var theirs))
        {
            return "unknown";
        }
        return theirs < version ? "older" : theirs > version ? "newer" : parts[1] != content ? "content" : "";
    }
}
