using System.Text.Json;

namespace Game;

/// <summary>What the service is asked: where, and with which fields in their order.</summary>
/// <param name="Root">Under this name stands the reply.</param>
public sealed record Endpoint(string Path, string Root, params (string Name, string Value)[] Fields)
{
    /// <summary>Covers the screen with these words meanwhile, and tells where there is no connection. Null asks silently.</summary>
    public string? Message { get; init; }

    /// <summary>What the player reads where it fails, by the reply's status; that of "0" also where none came. Null tells him nothing.</summary>
    public IReadOnlyDictionary<string, string>? Problems { get; init; }

    /// <summary>A success that lacks this field is none.</summary>
    public string? Needs { get; init; }

    /// <summary>What a service answers here is its own affair: whatever comes, it has heard.</summary>
    public bool TakesAnyReply { get; init; }

    /// <summary>The field that names who asks.</summary>
    public static (string Name, string Value) Uid => ("uid", CONTROLLER.ud_uID);

    internal bool IsSilent => Message is null && Problems is null;
}

/// <summary>One question to the service. It always ends, and what it brings is applied by then.</summary>
public sealed class Request
{
    /// <summary>More letters than any line on the screen holds.</summary>
    private const int MostOfALine = 100;

    private Action? ended;

    /// <summary>There was nothing to ask.</summary>
    public static Request Ended => new() { IsDone = true };

    /// <summary>A whole answer has come, whatever it says.</summary>
    public bool IsAnswered { get; private set; }

    public bool IsDone { get; private set; }

    /// <summary>All that stands under the endpoint's root.</summary>
    public JsonElement? Reply { get; private set; }

    /// <summary>"1" is success; an empty text stands where none came.</summary>
    public string Status => Text("status");

    public bool IsSuccess => Status == "1";

    public static implicit operator Wait(Request request) => new(Until: () => request.IsDone);

    /// <summary>A value of the reply as a text; empty where it is missing.</summary>
    public string Text(string name) => Find(name) is { ValueKind: not JsonValueKind.Null } value ? value.ToString() : "";

    /// <summary>A value that is shown, such as a name; a service may send one without end.</summary>
    public string Line(string name) => Line(Reply ?? default, name);

    public static string Line(JsonElement within, string name) =>
        Find(within, name)?.ToString() is { } text ? text[..Math.Min(text.Length, MostOfALine)] : "";

    public JsonElement? Find(string name) => Find(Reply ?? default, name);

    public static JsonElement? Find(JsonElement within, string name) =>
        within.ValueKind == JsonValueKind.Object && within.TryGetProperty(name, out var value) ? value : null;

    /// <param name="needs">See <see cref="Endpoint.Needs"/>.</param>
    internal void Answer(JsonElement? answer, string? needs = null)
    {
        Reply = answer;
        Reply = needs is not null && IsSuccess && Text(needs).Length == 0 ? null : answer;
        IsAnswered = Reply is not null;
    }

    /// <summary>Does something when it has ended; a widget that is gone by then does nothing.</summary>
    public void Then(Widget asker, Action action)
    {
        ended += () =>
        {
            if (!asker.Gone)
            {
                action();
            }
        };
        if (IsDone)
        {
            End();
        }
    }

    internal void End()
    {
        IsDone = true;
        var waiting = ended;
        ended = null;
        waiting?.Invoke();
    }
}
