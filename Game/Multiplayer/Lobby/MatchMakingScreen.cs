/*
 * Shows the page on which a room waits for its match, and draws it from what Room.Meeting knows.
 * Enter tells the meeting that this player has come and starts the countdown; Show alone only
 * redraws, as after the guest has taken his club. Step then takes one of two paths: while nobody
 * has joined it counts down and announces the room, and otherwise it lets Refresh redraw once the
 * Moment changes. Entering the match and noticing a lost opponent are left to MultiplayerMenus,
 * which watches the same meeting while this page is on.
 */
namespace Game;

/// <summary>Both players of a room before their match: who is awaited, who chooses, who begins.</summary>
public sealed class MatchMakingScreen(MultiplayerMenus menus) : Panel
{
    /// <summary>
    /// Only Moment.Alone is limited by this; once the other player has been here, the countdown no
    /// longer closes the room.
    /// </summary>
    private const int SecondsToWait = 60;
    private const string
        AtGround = "At the ground", OtherVersion = "Somebody with another version of the game can't join. Both of you need the newer one.";

    private readonly FaceToFace players = new();
    private readonly Layers head = new(), foot = new();
    private readonly RoomCode roomId = new("Room ID - your friend types it under Join a room", isMain: true);
    private readonly WaitNote start = new(""), refused = new(OtherVersion) { On = false };
    private readonly SilenceNote silence = new();
    /// <summary>
    /// Null is allowed for: the room is then not announced, and the friend has to type its ID.
    /// </summary>
    private readonly Beacon? beacon = PelrinKestScript.MakeBeacon(hears: false);

    /// <summary>
    /// The moment that the page was last drawn for. Null fits no moment, so it forces a redraw.
    /// </summary>
    private Moment? shown;
    private float closesAt, toldAt;

    /// <summary>How far the two have come.</summary>
    private enum Moment
    {
        /// <summary>The room is open, and nobody has joined it.</summary>
        Alone,

        /// <summary>The other player is not back from the last match.</summary>
        Away,
        /// <summary>
        /// He is here, but GuestClub is null. Meeting.Come clears that club, so this moment returns
        /// before each further match.
        /// </summary>
        GuestChooses,
        Ready,
    }

    protected override Action? Back => menus.GoBackToRoomCreation;

    private static MultiplayerManager Room => MultiplayerManager.instance!;

    /// <summary>Somebody who has not even told his name is not there yet.</summary>
    private static Moment Now => Room.Meeting switch
    {
        { IsOpponentHere: false, LastClub: null } => Moment.Alone,
        { IsOpponentHere: false } => Moment.Away,
        { GuestClub: null } => Moment.GuestChooses,
        _ => Moment.Ready,
    };

    /// <summary>
    /// The room ID and the announcement both take the port from here, so they name the same place.
    /// </summary>
    private static int Port => (Room.Link as SocketLink)?.Port ?? PelrinKestScript.Port;

    private float SecondsLeft => closesAt - Clock.Real;

    /// <summary>This machine's player comes to the room, for the first time or after a match.</summary>
    public void Enter(MatchPlan? plan)
    {
        // The meeting has to come first: Show draws at once, and for the host it reads the plan
        // that Come stores.
        Room.Meeting.Come(plan);
        closesAt = Clock.Real + SecondsToWait;
        Show();
    }

    public override void Show()
    {
        // Without this, a return in the same moment would keep the old names, plan and clubs on
        // the page.
        shown = null;
        Room.Meeting.Plan?.ShowLeague();
        base.Show();
        Refresh();
    }

    protected override void Step()
    {
        // Room is read without a null check further on, so a room that has been quit must end the
        // step here.
        if (!panel.On || MultiplayerManager.instance is null || CONTROLLER.isLoadingpage)
        {
            return;
        }
        if (Now != Moment.Alone)
        {
            Refresh();
        }
        else if (SecondsLeft > 0)
        {
            WaitForSomebody();
        }
        else
        {
            // The reason is read before the way back, because GoBackToRoomCreation quits the room
            // and its link can't be asked afterwards.
            var text = Room.Link.HasTurnedAway ? OtherVersion : "Sorry, no opponent found. Please try again.";
            menus.GoBackToRoomCreation();
            PopupHandler.instance!.singleActionPopup.Show(text, "OK");
        }
    }

    protected override void Removed() => beacon?.Dispose();

    protected override Widget Layout() => Page.Of(
        players, head.Size(height: 64), new Space(),
        new Row(0, new Column(10, refused, roomId, start, silence).Packed(Side.Middle)).Packed(along: Side.Middle), foot.Size(height: 68));

    /// <summary>Draws the page anew when the two have come further.</summary>
    private void Refresh()
    {
        silence.Look();
        // Only WaitForSomebody turns this note on, so it goes out as soon as the page is drawn for
        // another moment.
        refused.On = false;
        if (shown == Now)
        {
            return;
        }
        shown = Now;
        if (Room.IsHost)
        {
            ShowHost(Now);
        }
        else if (Now == Moment.GuestChooses)
        {
            // The guest does not wait here while he chooses: the club page takes over, and its
            // answer calls Show, which finds him ready.
            Disable();
            menus.ChooseAsGuest();
        }
        else
        {
            ShowGuest(isReady: Now == Moment.Ready);
        }
    }

    private void ShowHost(Moment now)
    {
        var (plan, isAlone, isAway) = (Room.Meeting.Plan!, now == Moment.Alone, now == Moment.Away);
        // After a match GuestClub is null again, so an absent friend is shown with his last club;
        // -1 stands for none.
        var friend = new Rival(Room.OpponentName, (isAway ? Room.Meeting.LastClub : Room.Meeting.GuestClub) ?? -1, IsMe: false);
        players.Show(
            new Rival(Room.UserName, plan.Club, IsMe: true), "Ready", isAlone ? null : friend, isAlone ? "Not here yet" : isAway ? AtGround : "Ready",
            isAlone
                ? new Column(6, new SecondsRing(() => SecondsLeft, SecondsToWait, 128),
                    new Row(0, Marks.Chip("seconds left", Tone.Chalk, 17)).Packed(along: Side.Middle))
                : Marks.Versus(46),
            waits: now is Moment.Alone or Moment.GuestChooses);
        var title = now switch
        {
            Moment.Alone => "Finding opponent",
            Moment.Away => $"{friend.Name} is still at the ground",
            Moment.GuestChooses => $"{friend.Name} is choosing a club",
            _ => "Both are ready",
        };
        head.Fill(Page.Header(MultiplayerMenus.Mode, title, menus.GoBackToRoomCreation, MatchFacts.Of(plan)));
        // The ID is worked out only while the room can still be joined; afterwards the field is
        // emptied and hidden.
        roomId.Code = isAlone ? PelrinKestScript.RoomId(PelrinKestScript.OwnAddress(), Port) : "";
        (roomId.On, start.On) = (isAlone, false);
        foot.Fill(now switch
        {
            Moment.Alone => Page.Foot(null, ("ESC", "Leave the room"), ("C", "Copy the room ID")),
            Moment.Ready =>
                Page.Foot(new Button("Start the match", () => Room.Meeting.Begin(), main: true, height: 68).Size(330),
                    ("ESC", "Leave the room"), ("ENTER", "Start")),
            _ => Page.Foot(null, ("ESC", "Leave the room")),
        });
    }

    private void ShowGuest(bool isReady)
    {
        // While the host is away the guest has no new club yet, so his last one stands in for it.
        var (plan, club) = (Room.Meeting.Plan!, Room.Meeting.GuestClub ?? Room.Meeting.LastClub ?? -1);
        var host = new Rival(Room.OpponentName, plan.Club, IsMe: false);
        players.Show(new Rival(Room.UserName, club, IsMe: true), isReady ? "Ready" : "Your club",
            host, isReady ? "Starts the match" : AtGround, Marks.Versus(46));
        head.Fill(Page.Header(menus.RoomOfHost, isReady ? "You are ready" : $"{host.Name} is still at the ground", menus.GoBackToRoomCreation,
            MatchFacts.Of(plan)));
        foot.Fill(Page.Foot(null, ("ESC", "Leave the room")));
        (roomId.On, start.On, start.Value) = (false, isReady, $"{host.Name} starts the match");
    }

    private void WaitForSomebody()
    {
        refused.On = Room.Link.HasTurnedAway;
        if (Input.Pressed(Key.C))
        {
            roomId.Copy();
        }
        // FoundRooms forgets a room 3 seconds after it last heard of it, so this pause of about
        // one second must stay well below that.
        if (Clock.Real > toldAt + 1)
        {
            toldAt = Clock.Real;
            beacon?.Tell(PelrinKestScript.Announce(Room.UserName, Port), PelrinKestScript.Everybody());
        }
    }
}
