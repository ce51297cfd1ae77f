using System.Net.NetworkInformation;

namespace Game;

/// <summary>Whether the service can be asked. Everybody who wants to know has his answer from here.</summary>
public sealed class NetworkCheck : SingletonScript<NetworkCheck>
{
    /// <summary>The service of this program is always there; another one needs a network.</summary>
    public static bool IsOnline => CONTROLLER.PHPBaseURL.Length == 0 || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>The answer of the last check.</summary>
    public bool IsNetworkConnected { get; private set; }

    /// <summary>Ready one step after its start.</summary>
    public IEnumerator<Wait> CheckInternet()
    {
        IsNetworkConnected = IsOnline;
        yield return new Wait();
    }
}
