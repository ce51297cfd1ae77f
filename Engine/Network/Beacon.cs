/*
 * Sends a room's text as one UDP datagram to each given address, and collects the datagrams that
 * others send to the same port. Whoever wants to hear passes true for hears and polls Hear; Tell
 * needs no bound port. The socket does not block, so neither holds up its caller. UDP confirms
 * nothing: a Tell that succeeds does not prove that anybody heard.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text;

namespace Engine;

/// <summary>Tells the network of an open room, or hears of others'. Several copies on one machine all hear.</summary>
public sealed class Beacon : IDisposable
{
    private const int Longest = 200, MostAtOnce = 64;

    /// <summary>
    /// Without EnableBroadcast the system refuses to send to broadcast addresses.
    /// </summary>
    private readonly Socket socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { Blocking = false, EnableBroadcast = true };
    private readonly byte[] buffer = new byte[Longest];
    private readonly int port;

    public Beacon(int port, bool hears)
    {
        this.port = port;
        if (hears)
        {
            // Has to come before Bind, or a second copy on this machine could not share the port.
            socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
            socket.Bind(new IPEndPoint(IPAddress.Any, port));
        }
    }

    /// <summary>Where everybody hears: each adapter has a network of its own.</summary>
    public static IEnumerable<IPAddress> Everybody() =>
        from adapter in NetworkInterface.GetAllNetworkInterfaces()
        where adapter.OperationalStatus == OperationalStatus.Up || adapter.NetworkInterfaceType == NetworkInterfaceType.Loopback
        from own in adapter.GetIPProperties().UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork
        select new IPAddress([.. own.Address.GetAddressBytes().Zip(own.IPv4Mask.GetAddressBytes(), (part, mask) => (byte)(part | ~mask))]);

    /// <summary>
    /// Each address fails by itself, so the rest are still told.
    /// </summary>
    public void Tell(string room, IEnumerable<IPAddress> networks)
    {
        foreach (var network in networks)
        {
            try
            {
                socket.SendTo(Encoding.UTF8.GetBytes(room), new IPEndPoint(network, port));
            }
            catch (SocketException)
            {
                // This adapter has no network now.
            }
        }
    }

    /// <summary>
    /// Reads only while the caller enumerates; what is left after 64 datagrams waits for the next
    /// call.
    /// </summary>
    public IEnumerable<(IPAddress From, string Room)> Hear()
    {
        for (var count = 0; count < MostAtOnce && socket.Poll(0, SelectMode.SelectRead); count++)
        {
            EndPoint sender = new IPEndPoint(IPAddress.Any, 0);
            // Stays 0 when receiving fails, which skips the datagram but still counts it.
            var length = 0;
            try
            {
                length = socket.ReceiveFrom(buffer, ref sender);
            }
            catch (SocketException)
            {
                // Too long.
            }
            if (length > 0)
            {
                yield return (((IPEndPoint)sender).Address, Encoding.UTF8.GetString(buffer, 0, length));
            }
        }
    }

    public void Dispose() => socket.Dispose();
}
