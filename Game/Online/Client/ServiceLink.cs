namespace Game;

/// <summary>The way of every request, from its message on the screen to what its reply changes.</summary>
#pragma warning disable CA1001 // The client goes when the component does.
public sealed class ServiceLink : SingletonScript<ServiceLink>
#pragma warning restore CA1001
{
    public const string Offline = "No Internet Connection detected. Please check Network Settings and retry.";

    private const int BuildVersion = 14, MostSeconds = 15;

    private ServiceClient? client;
    private readonly List<Request> open = [];
    private int covers;

    /// <summary>Speaks to another address, waits for another time, or goes another way.</summary>
    public void Connect(string address, int seconds = MostSeconds, HttpMessageHandler? way = null)
    {
        client?.Dispose();
        client = new ServiceClient(address, TimeSpan.FromSeconds(seconds), way);
    }

    /// <param name="effect">What a whole reply changes, before anybody who waits goes on.</param>
    public static Request Ask(Endpoint endpoint, Action<Request>? effect = null)
    {
        var request = new Request();
        if (instance is { } link)
        {
            link.Run(link.Carry(endpoint, request, effect));
        }
        else
        {
            request.End();
        }
        return request;
    }

    /// <summary>Covers the screen until everybody who asked for it has uncovered it.</summary>
    public void Cover(string message)
    {
        covers++;
        LoadingScreen.ShowMe("General", message);
    }

    public void Uncover()
    {
        if (--covers == 0)
        {
            LoadingScreen.HideMeWithDelay();
        }
    }

    public static void TellOffline() => PopupHandler.instance?.singleActionPopup.Show(Offline, "OK");

    protected override void Arrived()
    {
        Encryption.Initialize();
        PlayerShelf.Finish();
        Connect(CONTROLLER.PHPBaseURL);
        GameSettings.Load();
        Run(Get_GameSettings_FromServer);
    }

    /// <summary>At every return to the menu what is known here is shown, and the service hears of it.</summary>
    protected override void SceneLoaded(string name, int index)
    {
        if (name == CONTROLLER.SCENENAME_MAINMENU)
        {
            PlayerDeals.ResetDealsinfo();
            PHPManager.Instance.GetProfileData(withSync: false);
            PHPManager.Instance.SyncDatas(isInitialSync: true);
            StoreGoods.GetProducts();
        }
    }

    /// <summary>The service of this program has nothing to say that the game does not know.</summary>
    private IEnumerator<Wait> Get_GameSettings_FromServer()
    {
        var fetching = client!.FetchSettings(CONTROLLER.GameSettingsJsonURL);
        yield return fetching;

        if (fetching.Result is { } document && GameSettings.Read(document))
        {
            GameController.instance?.mainMenuManager.ShowForcedUpdate();
        }
    }

    protected override void Removed()
    {
        client?.Dispose();
        open.ForEach(request => request.End());
        base.Removed();
    }

    private IEnumerator<Wait> Carry(Endpoint endpoint, Request request, Action<Request>? effect)
    {
        var whose = CONTROLLER.ud_uID;
        open.Add(request);
        try
        {
            if (endpoint.Message is { } message)
            {
                Cover(message);
            }
            yield return Run(NetworkCheck.instance!.CheckInternet);

            if (NetworkCheck.instance!.IsNetworkConnected)
            {
                var asking = client!.Ask(
                    endpoint.Path, endpoint.Root, [.. endpoint.Fields, ("platform", CONTROLLER.TargetPlatform), ("bv", PlainNumber.Write(BuildVersion))],
                    endpoint.TakesAnyReply);
                yield return asking;

                request.Answer(asking.Result, endpoint.Needs);
            }
            else if (!endpoint.IsSilent)
            {
                TellOffline();
            }
            if (endpoint.Message is not null)
            {
                Uncover();
            }
            // Somebody else may play by now: an answer for the player before is none of his.
            if (request.IsAnswered && whose == CONTROLLER.ud_uID)
            {
                effect?.Invoke(request);
            }
            if (!request.IsSuccess && NetworkCheck.instance!.IsNetworkConnected
                && endpoint.Problems?.GetValueOrDefault(request.IsAnswered ? request.Status : "0") is { } problem)
            {
                PopupHandler.instance?.singleActionPopup.Show(problem, "OK");
            }
        }
        finally
        {
            // Whoever asked waits for it, whatever the answer has done.
            open.Remove(request);
            request.End();
        }
    }
}
