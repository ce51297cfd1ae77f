namespace Game;

/// <summary>A part of the player's progress, written as one text, of which the service keeps a copy.</summary>
/// <param name="key">The preference that keeps what the service is known to have. What differs has changed here since.</param>
/// <param name="here">What it should have.</param>
internal sealed class ProgressCopy(string key, Func<string> here)
{
    /// <summary>Stands there for an account that has just been made: the service cannot have anything of it.</summary>
    private const string NothingYet = "nothing";

    /// <summary>There is nothing here of which the service could be told.</summary>
    public Func<bool> IsMissing { get; init; } = static () => false;

    /// <summary>The service has all of it.</summary>
    public bool IsKnown => Known == here() || IsMissing();

    private string Known
    {
        get => Preferences.Get(key, "");
        set => Preferences.Set(key, value);
    }

    /// <summary>The player has a new account.</summary>
    public void Begin() => Known = NothingYet;

    /// <summary>A service that refuses to answer, since it is busy, may have more than this machine: only of a new account it is told all the same.</summary>
    public bool MayTell(Request asked) => asked.IsSuccess || (asked.IsAnswered && Known == NothingYet);

    public Request Tell(Endpoint progress, Action? effect = null)
    {
        var told = here();
        return ServiceLink.Ask(progress, reply =>
        {
            if (reply.IsSuccess)
            {
                Known = told;
                effect?.Invoke();
            }
        });
    }

    /// <param name="join">Takes over from the service what is missing here, by what it had when it was last met and what it has now.</param>
    public Request Fetch(Endpoint question, Func<Request, string> read, Action<string[], string[]> join) =>
        ServiceLink.Ask(question, reply =>
        {
            if (!reply.IsSuccess)
            {
                return;
            }
            var (before, there) = (here(), read(reply));
            if (there.Trim('|').Length > 0)
            {
                join(Known.Split('|'), there.Split('|'));
            }
            Known = there;
            if (here() != before)
            {
                ProgressSync.SaveProgress();
            }
        });
}
