using System.Diagnostics;

namespace Game;

/// <summary>From the menu to the first ball of a room contest: the server is found, then a room, then the other players.</summary>
public sealed class MultiplayerController : Panel
{
    internal const string Mode = "Room contest";

    /// <summary>Nobody needs to see the seconds of a server that answers at once.</summary>
    private const int SecondsForServer = 30, SecondsUnseen = 4;

    private Layers search = null!;
    private SecondsRing clock = null!;
    private ContestDoors doors = null!;
    private ContestLobby lobby = null!;

    /// <summary>Since the server was asked: it knows no game time.</summary>
    private readonly Stopwatch asked = new();
    private Moment moment;

    /// <summary>What the panel shows.</summary>
    private enum Moment
    {
        /// <summary>The server has not answered yet.</summary>
        Connecting,
        Doors,
        Lobby,
    }

    public static MultiplayerController? instance { get; private set; }

    protected override Action? Back => HideME;

    private float SecondsLeft => SecondsForServer - (float)asked.Elapsed.TotalSeconds;

    private static ServerManager Server => ServerManager.Instance!;

    /// <summary>Comes back from a contest, too: what was broken off costs nothing.</summary>
    public override void Initialise()
    {
        instance = this;
        if (CONTROLLER.CurrentPage != GameController.ContestPage)
        {
            Server.Disconnect();
        }
        if (ContestPurse.GiveBack() is > 0 and var coins)
        {
            Toast.Show($"The contest was broken off: your {PlainNumber.Write(coins)} coins are back.");
        }
    }

    /// <summary>Opened from the menu it looks for the server first; from the squads, or after a contest, it shows the doors.</summary>
    public override void Show()
    {
        if (gameController.mainMenuManager.panel.On)
        {
            OnLandingPageMultiplayerButtonClick();
            return;
        }
        var isAgain = !gameController.squadManager.panel.On;
        var (type, isHost, host) = (Multiplayer.roomType, Multiplayer.isHost, Multiplayer.host);
        ShowDoors();
        if (isAgain && Server.IsOpen)
        {
            Server.RematchRoom();
            // The room that opens again is of the same kind, and the same player begins the contest there.
            (Multiplayer.roomType, Multiplayer.isHost, Multiplayer.host) = (type, isHost, host);
        }
    }

    /// <summary>Leaves the contest for the menu.</summary>
    public override void Disable()
    {
        Server.Disconnect();
        (Multiplayer.roomType, Multiplayer.isHost) = (-1, false);
        gameController.genderSelectionPanel.Disable();
        gameController.squadManager.Disable();
        gameController.mainMenuManager.Show();
        base.Disable();
    }

    /// <summary>Whoever may not play yet is told why; everybody else waits for the server.</summary>
    public void OnLandingPageMultiplayerButtonClick()
    {
        MainMenuManager.bForceConnectMultiplayer = false;
        if (!NetworkCheck.IsOnline)
        {
            Tell(ServiceLink.Offline);
        }
        else if (!PHPManager.IsSignedIn)
        {
            PopupHandler.instance!.twoActionPopup.Show(
                "Sign in to access Multiplayer game modes.", "SIGN IN", "LATER", SignInNowButtonActionCallback, SignInLaterButtonActionCallback);
        }
        else if (!AppUpdate.CanUserPlayMultiplayer || ServerStatus.IsMaintenance)
        {
            Tell(AppUpdate.CanUserPlayMultiplayer ? ServerStatus.content : AppUpdate.MultiplayerUpdateContent);
        }
        else if (!ContestPurse.CanPay)
        {
            PopupHandler.instance!.twoActionPopup.Show(
                "You need more Coins to play Multiplayer.\n Buy Now?", "YES", "NO",
                () => gameController.mainMenuManager.ShowSTORE(CONTROLLER.STORE_TAB_TYPES.Coin), null);
        }
        else if (Server.Connect())
        {
            CONTROLLER.gameMode = CONTROLLER.GameMode.BattingMultiplayer;
            Open(Moment.Connecting);
        }
        else
        {
            Tell("The address of the contest server is neither encrypted nor on this machine.");
        }
    }

    public void SignInNowButtonActionCallback()
    {
        MainMenuManager.bForceConnectMultiplayer = true;
        gameController.userAccountHandler.Show();
    }

    public void SignInLaterButtonActionCallback() => MainMenuManager.bForceConnectMultiplayer = false;

    // What the server tells.

    /// <summary>League and squad are chosen first. Whoever has gone elsewhere meanwhile stays there.</summary>
    public void OnMultiPlayerConnected()
    {
        if (panel.On && moment == Moment.Connecting)
        {
            gameController.mainMenuManager.Disable();
            base.Disable();
            gameController.genderSelectionPanel.Show();
        }
    }

    public void ShowLobby()
    {
        Open(Moment.Lobby);
        lobby.Enter();
    }

    public void UpdatePlayerList()
    {
        if (moment == Moment.Lobby)
        {
            lobby.Refresh();
        }
        else if (moment == Moment.Doors && Multiplayer.playerList.Count > 0)
        {
            ShowLobby();
        }
    }

    public void UpdateCountdown(int seconds) => lobby.Count(seconds);

    public void LoadGroundScene()
    {
        CONTROLLER.myTeamIndex = CONTROLLER.totalUserData.userData.League.Hid;
        ContestMatch.Prepare(CONTROLLER.difficultyMode, Multiplayer.overs);
        LoadGameData.LoadGroundScene();
    }

    /// <summary>The field waits for another ID.</summary>
    public void ShowRoomNotFoundPopup(string text)
    {
        doors.Show(joins: true);
        Tell(text);
    }

    public void ShowDuplicatePlayerPopup() => Leave("Duplicate Player Found");

    public void ShowNoPlayersFoundPopup() => Leave("No Players Found");

    public void ShowGameAbandonedPopup(string host) => Leave($"The host {host} has abandoned the private match.");

    public void ShowServerDisconnectedPopup() => Leave(NetworkCheck.IsOnline ? "Server Disconnected" : ServiceLink.Offline);

    public void ShowNoCoinsPopup() => Leave("You need more Coins to play Multiplayer.");

    protected override void Step()
    {
        if (!panel.On)
        {
            return;
        }
        clock.On = SecondsLeft < SecondsForServer - SecondsUnseen;
        if (moment == Moment.Connecting && SecondsLeft <= 0)
        {
            Leave("The contest server gives no answer. Please try again later.");
        }
        else if (moment == Moment.Lobby)
        {
            lobby.Tick();
        }
    }

    protected override Widget Layout()
    {
        clock = new(() => SecondsLeft, SecondsForServer, 96);
        search = Page.Of(
            PageBackdrop.Dim(),
            Page.Header(Mode, "Same balls for all. Most runs win.", HideME, Page.Wallet()),
            new Layers(new Column(30, new WaitNote("Looking for the contest server"), new Row(0, clock).Packed(along: Side.Middle)).At(.5f, .45f)).Grow(),
            Page.Foot(null, ("ESC", "Back")));
        doors = new(HideME, () => EnterRoom(0, isHost: false), () => EnterRoom(1, isHost: true), VerifyID);
        lobby = new(HideME, static () => Server.StartPrivateMatch());
        return new Layers(search, doors, lobby);
    }

    protected override void Removed() => instance = instance == this ? null : instance;

    private void Open(Moment next)
    {
        moment = next;
        base.Show();
        (search.On, doors.On, lobby.On) = (next == Moment.Connecting, next == Moment.Doors, next == Moment.Lobby);
        clock.On = false;
        asked.Restart();
    }

    private static void Tell(string text) => PopupHandler.instance!.singleActionPopup.Show(text, "OK");

    /// <summary>The contest can't go on.</summary>
    private void Leave(string text)
    {
        Disable();
        Tell(text);
    }

    private void ShowDoors()
    {
        (Multiplayer.roomType, Multiplayer.isHost) = (-1, false);
        Open(Moment.Doors);
        doors.Show(joins: false);
        if (!Server.IsOpen)
        {
            ShowServerDisconnectedPopup();
        }
    }

    /// <summary>From the lobby back to the doors, from there to the menu.</summary>
    private void HideME()
    {
        if (moment != Moment.Lobby)
        {
            Disable();
        }
        else if (lobby.MayLeave)
        {
            Server.ExitRoom();
            ShowDoors();
        }
    }

    /// <summary>Goes through a door; a second click finds the player in his room already.</summary>
    private void EnterRoom(int type, bool isHost)
    {
        if (moment != Moment.Doors || !MayEnter())
        {
            return;
        }
        (Multiplayer.roomType, Multiplayer.isHost, Multiplayer.overs) = (type, isHost, 2);
        if (isHost)
        {
            Server.CreateRoom();
        }
        else
        {
            Server.FindRoom();
        }
        ShowLobby();
    }

    /// <summary>Asks for a friend's room; the lobby opens once the server has found it.</summary>
    private static void VerifyID(string id)
    {
        if (id.Length == 0)
        {
            Tell("Room ID can't be empty.");
        }
        else if (MayEnter())
        {
            (Multiplayer.roomType, Multiplayer.isHost) = (1, false);
            Server.JoinRoom(id);
        }
    }

    /// <summary>In a room the others would wait for somebody who can't pay, and then begin without him.</summary>
    private static bool MayEnter()
    {
        if (!ContestPurse.CanPay)
        {
            Tell("You need more Coins to play Multiplayer.");
        }
        return ContestPurse.CanPay;
    }
}
