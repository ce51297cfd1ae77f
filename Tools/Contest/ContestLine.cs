using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tools.Contest;

/// <summary>A player's line, seen from the server.</summary>
internal sealed class ContestLine(WebSocket socket)
{
    private readonly Lock turn = new();

    /// <summary>Greets him, and hands on what he tells until he is gone.</summary>
    public async Task Hear(Action<string, JsonElement> take)
    {
        var buffer = new byte[10_000];
        Say("""0{"sid":"line","upgrades":[],"pingInterval":2000,"pingTimeout":2000}""");
        using var pings = new Timer(_ => Say("2"), null, 1000, 1000);
        try
        {
            while (await socket.ReceiveAsync(buffer.AsMemory(), default) is { MessageType: WebSocketMessageType.Text } part)
            {
                var text = Encoding.UTF8.GetString(buffer, 0, part.Count);
                if (text == "40")
                {
                    Say("""40{"sid":"player"}""");
                }
                else if (text.StartsWith("42", StringComparison.Ordinal))
                {
                    var told = JsonSerializer.Deserialize<JsonElement[]>(text[2..])!;
                    take(told[0].GetString()!, told.ElementAtOrDefault(1));
                }
            }
        }
        catch (WebSocketException)
        {
            // He is gone.
        }
    }

    public void Tell(string name, object? content = null) => Say("42" + JsonSerializer.Serialize(new[] { name, content }));

    /// <summary>Whatever it is, as it is.</summary>
    public void Say(string text)
    {
        lock (turn)
        {
            try
            {
                socket.SendAsync(Encoding.UTF8.GetBytes(text).AsMemory(), WebSocketMessageType.Text, endOfMessage: true, default).AsTask().Wait();
            }
            catch (Exception gone) when (gone is AggregateException or ObjectDisposedException)
            {
                // He hears nothing any more.
            }
        }
    }

    /// <summary>As when a plug is pulled.</summary>
    public void Cut() => socket.Abort();
}
