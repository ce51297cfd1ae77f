/*
 * Holds the server's end of one player's WebSocket, speaking the text framing of Socket.IO. Hear
 * does the handshake, greets the player, keeps a ping running and passes each event to its caller
 * until the line ends. Tell wraps an event and sends it through Say, which other threads may call
 * while Hear is reading. Cut ends the line from the server's side.
 */
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Tools.Contest;

/// <summary>A player's line, seen from the server.</summary>
/// <param name="pulse">Milliseconds between two signs of life, and of patience.</param>
internal sealed class ContestLine(TcpClient client, int pulse)
{
    /// <summary>
    /// A WebSocket takes one send at a time, and the ping timer, Hear and the callers of Tell all
    /// send.
    /// </summary>
    private readonly Lock turn = new();
    /// <summary>
    /// Null until the handshake is done; what is said before then is dropped.
    /// </summary>
    private WebSocket? socket;
    private bool isMute;

    /// <summary>The player is gone.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Greets him, and hands on what he tells until he is gone.</summary>
    public async Task Hear(Action<string, JsonElement> take)
    {
        var buffer = new byte[10_000];
        try
        {
            socket = await Open(client.GetStream());
            Say($$"""0{"sid":"line","upgrades":[],"pingInterval":{{pulse}},"pingTimeout":{{pulse}}}""");
            // Disposed on leaving the try block, so the pings end with the line.
            using var pings = new Timer(_ => Say("2"), null, pulse, pulse);
            while (await socket.ReceiveAsync(buffer.AsMemory(), default) is { MessageType: WebSocketMessageType.Text } part)
            {
                var text = Encoding.UTF8.GetString(buffer, 0, part.Count);
                if (text == "40")
                {
                    Say("""40{"sid":"player"}""");
                }
                else if (text.StartsWith("42", StringComparison.Ordinal))
                {
                    // From 42["match score",{...}] come the name and the content; 42["match
                    // start"] has no second element and hands on an undefined JsonElement.
                    var told = JsonSerializer.Deserialize<JsonElement[]>(text[2..])!;
                    // Runs inside the reading loop, so the player's next message waits until this
                    // returns.
                    take(told[0].GetString()!, told.ElementAtOrDefault(1));
                }
            }
        }
        catch (Exception gone) when (gone is WebSocketException or IOException or ObjectDisposedException or InvalidOperationException)
        {
            // The player is gone.
        }
        client.Dispose();
        IsOver = true;
    }

    /// <summary>
    /// Without content a null is written: "game start" goes out as 42["game start",null].
    /// </summary>
    public void Tell(string name, object? content = null) => Say("42" + JsonSerializer.Serialize(new[] { name, content }));

    /// <summary>Whatever it is, as it is.</summary>
    public void Say(string text)
    {
        lock (turn)
        {
            try
            {
                if (!isMute && socket is not null)
                {
                    // Waiting inside the lock keeps messages in the order in which they were said;
                    // a failed send therefore arrives as an AggregateException.
                    socket.SendAsync(Encoding.UTF8.GetBytes(text).AsMemory(), WebSocketMessageType.Text, endOfMessage: true, default).AsTask().Wait();
                }
            }
            catch (Exception gone) when (gone is AggregateException or ObjectDisposedException or InvalidOperationException)
            {
                // The player hears nothing any more.
            }
        }
    }

    /// <param name="silently">As when a plug is pulled: nobody is told.</param>
    public void Cut(bool silently)
    {
        // From here on Say sends nothing, pings included. A silent cut leaves the connection open,
        // so the player can notice it just by the missing pings; otherwise closing the client ends
        // the read in Hear, which then sets IsOver.
        isMute = true;
        if (!silently)
        {
            client.Close();
        }
    }

    private static async Task<WebSocket> Open(NetworkStream stream)
    {
        var request = new StringBuilder();
        // The request may come in pieces, so it is gathered up to the blank line that ends an HTTP
        // header.
        for (var buffer = new byte[4000]; !request.ToString().EndsWith("\r\n\r\n", StringComparison.Ordinal);)
        {
            request.Append(Encoding.ASCII.GetString(buffer, 0, await stream.ReadAsync(buffer)));
        }
        var key = request.ToString().Split("Sec-WebSocket-Key: ")[1].Split("\r\n")[0];
#pragma warning disable CA5350 // So the protocol wants it; it keeps no secret.
        // The player's side checks this answer against the key it sent, so the appended text must
        // stay exactly as the protocol has it.
        var answer = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
#pragma warning restore CA5350
        await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 101 Switching Protocols\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Accept: {answer}\r\n\r\n"));
        return WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }
}
