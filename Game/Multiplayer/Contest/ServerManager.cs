namespace Game;

/// <summary>
/// The way to the contest's server, which keeps the rooms, calls for the balls and ranks the players. What it tells counts
/// only where it can be meant.
/// </summary>
public sealed partial class ServerManager : SingletonScript<ServerManager>
{
    private const int Port = 8000, MostAtOnce = 50, SecondsBetweenChecks = 10;

    private EventSocket? socket;
    private Stage stage;

    /// <summary>Where the player is, as the server knows it.</summary>
    private enum Stage { Outside, InRoom, Playing }

    public static ServerManager? Instance => instance;

    /// <summary>Somebody hears what is told.</summary>
    public bool IsOpen => socket is not null;

    private static object Me => new { playerID = Multiplayer.OwnId };

    private static MultiplayerController? Panel => MultiplayerController.instance;

    private static MultiplayerGroundController? Board => MultiplayerGroundController.instance;

    /// <summary>
    /// Where the server is; null where there is none that can be trusted. Accounts are named to nobody in the clear, except to
    /// this machine itself.
    /// </summary>
    public static Uri? HomeOf(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && (uri.Scheme == Uri.UriSchemeWss || (uri.Scheme == Uri.UriSchemeWs && uri.IsLoopback))
            ? new UriBuilder(uri) { Port = uri.IsDefaultPort ? Port : uri.Port, Path = "/socket.io/" }.Uri
            : null;

    /// <summary>Opens the line, unless it is open, and says who is there. False where there is no server.</summary>
    public bool Connect()
    {
        if (HomeOf(CONTROLLER.ContestURL) is not { } home)
        {
            return false;
        }
        socket ??= new EventSocket(home);
        Send("player connect", Me);
        return true;
    }

    public void FindRoom() => Enter("find room", new { playerID = Multiplayer.OwnId, playerName = CONTROLLER.ud_UserName, roomOvers = Multiplayer.overs });

    public void CreateRoom() => Enter("create room", new { playerID = Multiplayer.OwnId, playerName = CONTROLLER.ud_UserName, roomOvers = Multiplayer.overs });

    public void JoinRoom(string room) => Enter("join room", new { playerID = Multiplayer.OwnId, playerName = CONTROLLER.ud_UserName, roomID = room });

    public void StartPrivateMatch() => Send("match start");

    /// <summary>The same players meet again, if they like to.</summary>
    public void RematchRoom() => Enter("rematch room");

    /// <summary>The others need not wait for this player any longer.</summary>
    public void ExitRoom()
    {
        if (stage != Stage.Outside)
        {
            Send("exit room", Me);
        }
        (stage, Multiplayer.roomID) = (Stage.Outside, "");
        CheckManualInternetInterruption(stop: true);
    }

    public void SendMatchScore(int score, int wickets, int lastBallScore) => Send(
        "match score", new { playerID = Multiplayer.OwnId, playerName = CONTROLLER.ud_UserName, score = PlainNumber.Write(score), wickets, lastBallScore });

    /// <summary>The server knows the faces as "A" to "E".</summary>
    public void SendEmoticon(int face) => Send("emoticon send", new { playerID = Multiplayer.OwnId, emoticonindex = $"{(char)('A' + face)}" });

    /// <summary>Leaves the server, too.</summary>
    public void Disconnect()
    {
        ExitRoom();
        socket?.Dispose();
        socket = null;
    }

    /// <summary>A network that has gone is noticed earlier than a server that is silent.</summary>
    public void CheckManualInternetInterruption(bool stop)
    {
        Cancel(ForInvoke);
        if (!stop)
        {
            After(SecondsBetweenChecks, ForInvoke);
        }
    }

    protected override void Step()
    {
        for (var count = 0; count < MostAtOnce && socket?.Take() is { } told; count++)
        {
            Hear(told.Name, new(told.Content));
        }
        if (socket is { IsOver: true })
        {
            HandleDisconnect();
        }
    }

    protected override void Removed()
    {
        socket?.Dispose();
        base.Removed();
    }

    private void Send(string name, object? content = null) => socket?.Send(name, content);

    private void Enter(string name, object? content = null)
    {
        ExitRoom();
        (stage, Multiplayer.playerList, Multiplayer.oversData, Multiplayer.host) = (Stage.InRoom, [], [], "");
        Send(name, content);
    }

    private void ForInvoke()
    {
        if (NetworkCheck.IsOnline)
        {
            CheckManualInternetInterruption(stop: false);
        }
        else
        {
            HandleDisconnect();
        }
    }

    /// <summary>The line is gone. Whoever prepares a contest hears it here, and whoever plays one from his match.</summary>
    private void HandleDisconnect()
    {
        var isPlaying = stage == Stage.Playing;
        Disconnect();
        if (MatchMode.Now.HasRoom)
        {
            Count(NetworkCheck.IsOnline ? "Disconnected" : "Disconnected_NoInternet");
        }
        if (MatchMode.Now.HasRoom && !isPlaying)
        {
            Panel?.ShowServerDisconnectedPopup();
        }
    }

    private static void Count(string what) => AnalyticsController.Instance.logEvent(
        $"BM_{(Sides.AreWomen ? "WTarvo" : "Tarvo")}_{(Multiplayer.roomType == 0 ? "Public" : "Private")}_{what}");
}
