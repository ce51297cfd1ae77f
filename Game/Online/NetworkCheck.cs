namespace Game;

/// <summary>Whether the service can be asked. Everybody who wants to know has his answer from here.</summary>
public sealed class NetworkCheck : SingletonScript<NetworkCheck>
{
    /// <summary>There is no service yet.</summary>
    public static bool IsOnline => false;

    /// <summary>The answer of the last check.</summary>
    public bool IsNetworkConnected { get; private set; }

    /// <summary>Ready one step after its start.</summary>
    public IEnumerator<Wait> CheckInternet()
    {
        IsNetworkConnected = IsOnline;
        yield return new Wait();
    }
}
