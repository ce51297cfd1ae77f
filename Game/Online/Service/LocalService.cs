using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// The service of a game that has no other: it answers in this process what a server would, keeps its books in the data
/// folder, and opens no port.
/// </summary>
public sealed class LocalService : HttpMessageHandler
{
    public static readonly Uri Home = new("http://service.localhost/public/v4/");

    private readonly Lock gate = new();
    private readonly AccountBook book = new();
    private readonly Dictionary<string, Answer> answers;
    private bool isClosed;

    public LocalService() =>
        answers = new[] { AccountDesk.Answers, WalletDesk.Answers, ProgressDesk.Answers,
            BoardDesk.Answers, BucketDesk.Answers, DealDesk.Answers, VoteDesk.Answers, StoreDesk.Answers }
        .SelectMany(desk => desk).ToDictionary(answer => answer.Path);

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var form = ServiceForm.Read(request.Content is { } content ? await content.ReadAsStringAsync(cancellationToken) : "");
        var path = request.RequestUri!.AbsolutePath[Home.AbsolutePath.Length..];
        lock (gate)
        {
            return isClosed || !answers.TryGetValue(path, out var answer)
                ? new HttpResponseMessage(HttpStatusCode.NotFound)
                : new HttpResponseMessage
                {
                    Content = new StringContent(new JsonObject { [answer.Root] = answer.Give(book, form) }.ToJsonString(),
                    Encoding.UTF8, "application/json")
                };
        }
    }

    /// <summary>An answer that is being written is finished first.</summary>
    protected override void Dispose(bool disposing)
    {
        lock (gate)
        {
            isClosed = true;
        }
        base.Dispose(disposing);
    }
}

/// <summary>What the service does for one path.</summary>
internal sealed record Answer(string Path, string Root, Func<AccountBook, ServiceForm, JsonObject> Give)
{
    public static JsonObject Status(string status) => Of(("status", status));

    /// <summary>Success, with what the asker wanted to know.</summary>
    public static JsonObject Success(params ReadOnlySpan<(string Name, JsonNode? Value)> fields) => Of([("status", "1"), .. fields]);

    public static JsonObject Of(params ReadOnlySpan<(string Name, JsonNode? Value)> fields)
    {
        var reply = new JsonObject();
        foreach (var (name, value) in fields)
        {
            reply[name] = value;
        }
        return reply;
    }

    /// <summary>For those who are signed in; anybody else is refused.</summary>
    public static Answer For(string path, string root, Func<Account, ServiceForm, JsonObject> give) =>
        new(path, root, (book, form) =>
        {
            if (book.Find(form["uid"]) is not { } account)
            {
                return Status("0");
            }
            var reply = give(account, form);
            return book.Save(account) ? reply : Status("0");
        });
}

/// <summary>The fields of a request; a missing one is empty.</summary>
internal sealed class ServiceForm(Dictionary<string, string> fields)
{
    public string this[string name] => fields.GetValueOrDefault(name, "");

    public int? Number(string name) => PlainNumber.ReadInt(this[name]);

    public static ServiceForm Read(string text) => new(text.Split('&', StringSplitOptions.RemoveEmptyEntries)
        .Select(pair => pair.Split('=', 2))
        .ToDictionary(pair => WebUtility.UrlDecode(pair[0]), pair => WebUtility.UrlDecode(pair.ElementAtOrDefault(1) ?? "")));
}
