using System.Net;

namespace Game;

/// <summary>The way into a match of one against one: a room is opened here, or found and joined.</summary>
public sealed partial class MultiplayerMenus : Panel
{
    private const string
        WrongRoom = "The room ID entered is wrong or you are not in the same network as your opponent.",
        NoNetwork = "Please check your local network connection and try again.",
        HostLeft = "Host left the room.";

    internal readonly MPTeamSelectionPanel teamSelectionPanel = new();

    private readonly SelectTeamScreen selectTeamScreen;
    private readonly MatchMakingScreen matchMakingScreen;
    private readonly FoundRooms found = new();

    /// <summary>Where the room is that the player has named, as soon as it is known.</summary>
    private Task<IPEndPoint?>? search;

    /// <summary>What the player reads if nobody answers.</summary>
    private string noAnswer = WrongRoom;

    protected override Action? Back => Leave;

    /// <summary>Above the titles of who has joined.</summary>
    internal string RoomOfHost => $"{Mode} - {Room?.OpponentName}'s room";

    private static MultiplayerManager? Room => MultiplayerManager.instance;

    /// <summary>Whoever has a room before these doors is on his way into it.</summary>
    private bool IsJoining => search is not null || Room is not null;

    private bool IsInRoom => matchMakingScreen.panel.On || teamSelectionPanel.panel.On;

    /// <summary>After a match: both players come back to their room. The menu loads, and leads there.</summary>
    public static void GoBackToRoom() => LeaveMatch(GameController.RoomPage);

    /// <summary>Leaves the room for the main menu, also out of a match.</summary>
    public static void GoBackToLandingPage()
    {
        if (GameController.instance is { } menu)
        {
            MultiplayerManager.Quit();
            menu.mainMenuManager.Show();
            menu.multiplayerMenus.Disable();
        }
        else
        {
            LeaveMatch("mainmenu");
            MultiplayerManager.Quit();
        }
    }

    public override void Initialise()
    {
        selectTeamScreen.AssignGameController(gameController);
        matchMakingScreen.AssignGameController(gameController);
        teamSelectionPanel.AssignGameController(gameController);
    }

    /// <summary>The doors; or, after a match, the room in which both still are.</summary>
    public override void Show()
    {
        CONTROLLER.gameMode = CONTROLLER.GameMode.LocalMultiplayer;
        if (Room is { } room)
        {
            matchMakingScreen.Enter(room.Meeting.Plan);
            return;
        }
        base.Show();
        found.Listen();
        foundRow.On = false;
        ShowHelpOnce();
        Choose(joins: false);
    }

    public override void Disable()
    {
        found.Stop();
        base.Disable();
    }

    /// <summary>Leaves the room, if there is one, and stands before the doors again.</summary>
    public void GoBackToRoomCreation()
    {
        MultiplayerManager.Quit();
        selectTeamScreen.Disable();
        matchMakingScreen.Disable();
        teamSelectionPanel.Disable();
        Show();
    }

    /// <summary>Opens the room that the host has set up.</summary>
    public void OpenRoom(MatchPlan plan)
    {
        if (Room is not null)
        {
            return;
        }
        if (RoomKeeper.Enter(isHost: true, PelrinKestScript.Open) is null)
        {
            Tell(NoNetwork);
            return;
        }
        selectTeamScreen.Disable();
        matchMakingScreen.Enter(plan);
    }

    /// <summary>Who has joined takes his club: that of home, or the one of the last match.</summary>
    internal void ChooseAsGuest()
    {
        var (room, plan) = (Room!, Room!.Meeting.Plan!);
        var record = CONTROLLER.totalUserData.userData;
        var home = (plan.League == MatchPlan.Women ? record.WTarvo : record.Tarvo).Hid;
        teamSelectionPanel.Choose(
            RoomOfHost, MatchFacts.Of(plan), new Rival(room.UserName, room.Meeting.LastClub ?? home, IsMe: true),
            new Rival(room.OpponentName, plan.Club, IsMe: false),
            club =>
            {
                room.Meeting.Choose(club);
                matchMakingScreen.Show();
            },
            GoBackToRoomCreation);
    }

    protected override void Ready()
    {
        base.Ready();
        new SceneObject("TeamSelectionPanel", Owner).Add(teamSelectionPanel);
        new SceneObject("SelectTeamScreen", Owner).Add(selectTeamScreen);
        new SceneObject("MatchMakingScreen", Owner).Add(matchMakingScreen);
    }

    protected override void Step()
    {
        if (panel.On)
        {
            LookForRooms();
            LookForHost();
        }
        else if (IsInRoom && !CONTROLLER.isLoadingpage)
        {
            LookAfterRoom();
        }
    }

    /// <summary>The first press counts: by the second one the menu already loads.</summary>
    private static void LeaveMatch(string page)
    {
        var match = GroundPlay.Live!.GameModelScript;
        if (!match.gameQuit)
        {
            CONTROLLER.CurrentPage = page;
            match.GameQuitted();
        }
    }

    private static void Tell(string text) => PopupHandler.instance!.singleActionPopup.Show(text, "OK");

    private void JoinManualLP()
    {
        if (IsJoining)
        {
            return;
        }
        if (roomIdInputLocal.Value.Trim().Length == 0)
        {
            Tell("Please enter a valid room ID");
            return;
        }
        search = PelrinKestScript.Find(roomIdInputLocal.Value);
    }

    private void Join(IPEndPoint host)
    {
        if (Room is null && RoomKeeper.Enter(isHost: false, () => PelrinKestScript.Join(host)) is { } room)
        {
            room.Meeting.Come(null);
        }
    }

    /// <summary>Who looks for a room stops that first.</summary>
    private void Leave()
    {
        if (IsJoining)
        {
            StopJoining();
        }
        else
        {
            GoBackToLandingPage();
        }
    }

    private void StopJoining()
    {
        search = null;
        MultiplayerManager.Quit();
    }

    /// <summary>The player has named a room; it is looked for, and answers.</summary>
    private void LookForHost()
    {
        if (search is { IsCompleted: true })
        {
            var place = search.Result;
            search = null;
            if (place is null)
            {
                Tell(WrongRoom);
            }
            else
            {
                noAnswer = WrongRoom;
                Join(place);
            }
        }
        if (Room is { Link: { State: LinkState.Refused or LinkState.Left } link })
        {
            StopJoining();
            Tell(link.HasLeft ? HostLeft : link.Reason switch
            {
                "" => noAnswer,
                "taken" => "Somebody has joined this room already. Its host can open a new one.",
                _ => "You and your opponent have different versions of the game. Both need the newer one.",
            });
        }
        else if (Room is { Meeting.IsOpponentHere: true })
        {
            Disable();
            matchMakingScreen.Show();
        }
        ShowSearch();
    }

    /// <summary>Goes to the match once it begins, and back to the doors when the other player has gone.</summary>
    private void LookAfterRoom()
    {
        if (Room is not { } room)
        {
            return;
        }
        if (room.Meeting.HasBegun)
        {
            room.Meeting.Enter();
            LoadGameData.LoadGroundScene("Loading ground... Please wait...");
        }
        else if (room.Link.HasLeft || room.Link.Silence > MP_InterruptsHandler.OneSilence)
        {
            GoBackToRoomCreation();
            Tell(!room.Link.HasLeft ? "Opponent has disconnected." : room.IsHost ? "Your opponent has disconnected from the server." : HostLeft);
        }
    }
}
