using System.Text.Json;

namespace Game;

/// <summary>Carries forms to the service and replies back, beside play. Without an address the service of this program answers.</summary>
/// <param name="way">What carries them; the usual one where none is given.</param>
public sealed class ServiceClient(string address, TimeSpan patience, HttpMessageHandler? way = null) : IDisposable
{
    /// <summary>Far more than any reply needs.</summary>
    public const int MostBytes = 1 << 22;

    /// <summary>
    /// An answer that sends it on to another address is none: a password would go there too. What is meant for this machine goes past
    /// every proxy.
    /// </summary>
    private readonly HttpClient http = new(way ?? (address.Length == 0 ? new LocalService()
        : new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = HomeOf(address) is not { IsLoopback: true } }))
    {
        Timeout = patience,
        MaxResponseContentBufferSize = MostBytes,
    };

    private readonly Uri? home = HomeOf(address);

    /// <summary>Passwords go nowhere without encryption, except to this machine itself.</summary>
    public static Uri? HomeOf(string address) =>
        address.Length == 0 ? LocalService.Home
        : Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeHttps || uri.IsLoopback) ? uri : null;

    /// <param name="takesAny">See <see cref="Endpoint.TakesAnyReply"/>.</param>
    /// <returns>What stands under the root, or null where no whole reply came.</returns>
    public async Task<JsonElement?> Ask(string path, string root, IEnumerable<(string Name, string Value)> fields, bool takesAny = false)
    {
        var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value)));
        var reply = await Read(client => client.PostAsync(new Uri(home!, path), form)).ConfigureAwait(false);
        return Request.Find(reply ?? default, root) ?? (takesAny ? reply : null);
    }

    /// <summary>The settings for all players; null where they cannot be had.</summary>
    public Task<JsonElement?> FetchSettings(string document) =>
        document.Length > 0 && HomeOf(document) is { } place ? Read(client => client.GetAsync(place)) : Task.FromResult<JsonElement?>(null);

    public void Dispose() => http.Dispose();

    private async Task<JsonElement?> Read(Func<HttpClient, Task<HttpResponseMessage>> send)
    {
        if (home is null)
        {
            Log.Write("The service's address is neither encrypted nor on this machine: nothing is sent.");
            return null;
        }
        try
        {
            using var response = await Task.Run(() => send(http)).ConfigureAwait(false);
            response.EnsureSuccessStatusCode();
            // The answer is UTF-8, whatever its header says.
            using var reader = new StreamReader(await response.Content.ReadAsStreamAsync().ConfigureAwait(false));
            return JsonText.Parse(await reader.ReadToEndAsync().ConfigureAwait(false));
        }
        catch (Exception end) when (end is ObjectDisposedException or OperationCanceledException { InnerException: not TimeoutException })
        {
            // The game has ended or speaks to another address by now: nobody waits, and nothing is wrong.
            return null;
        }
        catch (JsonException)
        {
            Log.Write("The service's answer cannot be read.");
            return default(JsonElement);
        }
        catch (Exception problem) when (problem is HttpRequestException or OperationCanceledException or IOException)
        {
            Log.Write($"The service gave no answer: {problem.GetType().Name}");
            return null;
        }
        catch (Exception fault)
        {
            // Whoever asked waits with a covered screen.
            Log.Fault($"The service failed: {fault}");
            return null;
        }
    }
}
