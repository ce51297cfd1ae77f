using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Threading.Channels;

namespace Engine;

/// <summary>
/// Tells a server named events and hears its own, as Socket.IO does over a WebSocket. The line works beside the game; what
/// has come waits until the game takes it.
/// </summary>
public sealed class EventSocket : IDisposable
{
    /// <summary>Far more than any event needs. A server that sends more is not heard any longer.</summary>
    private const int MostBytes = 1 << 16, MostWaiting = 500;

    // Each text begins with its kind.
    private const string Greeting = "0", Ping = "2", Pong = "3", Join = "40", Goodbye = "41", Event = "42";

    private static readonly TimeSpan toConnect = TimeSpan.FromSeconds(10), toPart = TimeSpan.FromSeconds(1);

    private readonly Channel<string> coming = Channel.CreateBounded<string>(MostWaiting), going = Channel.CreateUnbounded<string>();
    private readonly byte[] buffer = new byte[MostBytes];
    private readonly CancellationTokenSource end = new();
    private readonly Task work;

    /// <summary>How long the server may be silent.</summary>
    private TimeSpan patience = toConnect;

    public EventSocket(Uri address) => work = Task.Run(() => Work(new Uri(address, "?EIO=4&transport=websocket")));

    /// <summary>Nothing comes any more, for whatever reason.</summary>
    public bool IsOver => work.IsCompleted && !coming.Reader.TryPeek(out _);

    /// <summary>Events go in order, as soon as the server hears.</summary>
    public void Send(string name, object? content = null) =>
        going.Writer.TryWrite(Event + JsonSerializer.Serialize(content is null ? [name] : new[] { name, content }));

    /// <summary>The next event and what it brings, if there is one. What makes no sense is left out.</summary>
    public (string Name, JsonElement Content)? Take()
    {
        while (coming.Reader.TryRead(out var text))
        {
            if (Read(text) is { } told)
            {
                return told;
            }
        }
        return null;
    }

    /// <summary>What was told before still goes out, if that takes no time.</summary>
    public void Dispose()
    {
        going.Writer.TryComplete();
        end.CancelAfter(toPart);
    }

    private static (string, JsonElement)? Read(string text)
    {
        try
        {
            return JsonText.Parse(text) is { ValueKind: JsonValueKind.Array } parts && parts.GetArrayLength() > 0 && parts[0].ValueKind == JsonValueKind.String
                ? (parts[0].GetString()!, parts.GetArrayLength() > 1 ? parts[1] : default)
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private async Task Work(Uri address)
    {
        using var socket = new ClientWebSocket();
        if (address.IsLoopback)
        {
            // A proxy would look for the server on its own machine.
            socket.Options.Proxy = null;
        }
        try
        {
            using var late = Limit(toConnect);
            await socket.ConnectAsync(address, late.Token).ConfigureAwait(false);
            await Hear(socket).ConfigureAwait(false);
            Log.Write($"{address.Host} has closed the line.");
        }
        catch (Exception problem) when (problem is WebSocketException or OperationCanceledException or IOException)
        {
            Log.Write($"The line to {address.Host} is broken: {problem.GetType().Name}");
        }
        await end.CancelAsync().ConfigureAwait(false);
    }

    /// <summary>Hears the server out; it ends where the server says goodbye, makes no sense or sends too much.</summary>
    private async Task Hear(ClientWebSocket socket)
    {
        var sending = Task.CompletedTask;
        while (await Receive(socket).ConfigureAwait(false) is { } text && text != Goodbye)
        {
            if (text == Ping)
            {
                going.Writer.TryWrite(Pong);
            }
            else if (text.StartsWith(Greeting, StringComparison.Ordinal) && PatienceOf(text[Greeting.Length..]) is { } told)
            {
                patience = told;
                await Tell(socket, Join).ConfigureAwait(false);
            }
            else if (text.StartsWith(Join, StringComparison.Ordinal) && sending.IsCompleted)
            {
                sending = SendAll(socket);
            }
            else if (!text.StartsWith(Event, StringComparison.Ordinal) || !coming.Writer.TryWrite(text[Event.Length..]))
            {
                return;
            }
        }
    }

    /// <summary>A whole text, or null at the end.</summary>
    private async Task<string?> Receive(ClientWebSocket socket)
    {
        using var late = Limit(patience);
        for (var length = 0; length < MostBytes;)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(length), late.Token).ConfigureAwait(false);
            length += part.Count;
            if (part.MessageType == WebSocketMessageType.Close)
            {
                return null;
            }
            if (part.EndOfMessage)
            {
                return Encoding.UTF8.GetString(buffer, 0, length);
            }
        }
        return null;
    }

    private async Task SendAll(ClientWebSocket socket)
    {
        try
        {
            await foreach (var text in going.Reader.ReadAllAsync(end.Token).ConfigureAwait(false))
            {
                await Tell(socket, text).ConfigureAwait(false);
            }
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, end.Token).ConfigureAwait(false);
        }
        catch (Exception problem) when (problem is WebSocketException or OperationCanceledException or IOException)
        {
            // Whoever hears finds the end too.
        }
    }

    private ValueTask Tell(ClientWebSocket socket, string text) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(text).AsMemory(), WebSocketMessageType.Text, endOfMessage: true, end.Token);

    private CancellationTokenSource Limit(TimeSpan time)
    {
        var limit = CancellationTokenSource.CreateLinkedTokenSource(end.Token);
        limit.CancelAfter(time);
        return limit;
    }

    /// <summary>The server says in its greeting how often it will be heard; null where that makes no sense.</summary>
    private static TimeSpan? PatienceOf(string greeting)
    {
        try
        {
            var told = JsonText.Parse(greeting);
            return told.ValueKind == JsonValueKind.Object && Number("pingInterval") + Number("pingTimeout") is { } sum
                ? TimeSpan.FromMilliseconds(Math.Clamp(sum, 1_000, 120_000))
                : null;

            int? Number(string name) =>
                told.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out var number) ? number : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
