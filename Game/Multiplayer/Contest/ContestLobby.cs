namespace Game;

/// <summary>The room before the contest. In a public one the seconds run for all; a private one begins when its host says so.</summary>
public sealed class ContestLobby : Widget
{
    /// <summary>When the server counts so low, or all seats of a public room are taken, nobody gets up any more.</summary>
    private const int SecondsToGetUp = 2;

    /// <summary>Nobody is held in his seat for longer than this, whatever has become of the contest.</summary>
    private const float LongestHold = 15;

    private const int LeastOfRing = 30;

    private readonly ContestSeat[] seats = [.. Enumerable.Range(0, Multiplayer.Seats).Select(static place => new ContestSeat(place))];
    private readonly Text room = new("", TextStyle.Label, Tone.Optic), timeToWait = new("", TextStyle.Title);
    private readonly RoomCode CreatedRoomIDText = new("Room ID", isMain: false);
    private readonly Row code, head;
    private readonly Layers foot = new(), clock = new();
    private readonly Action start;
    private float closesAt, heldUntil;

    /// <param name="start">The host begins.</param>
    public ContestLobby(Action back, Action start)
    {
        this.start = start;
        code = new Row(20, CreatedRoomIDText, new Button("Share", ShareRoomID, height: 66).Size(160)).Packed(Side.Middle, Side.Middle);
        head = Page.Header(room, timeToWait, back, clock);
        Fill(
            Page.Of(PageBackdrop.Dim(), head, new Row(12, [.. seats.Select(static seat => seat.Grow())]).Packed(Side.Stretch).Grow(),
                code, foot.Size(height: 60)));
    }

    public bool MayLeave => Clock.Real >= heldUntil;

    private static bool IsPublic => Multiplayer.roomType == 0;

    /// <summary>The player has just come in.</summary>
    public void Enter()
    {
        closesAt = 0;
        clock.Fill(IsPublic ? new Space(1) : Page.Wallet());
        Refresh();
    }

    /// <summary>Somebody has come or gone.</summary>
    public void Refresh()
    {
        var members = Multiplayer.playerList;
        for (var place = 0; place < seats.Length; place++)
        {
            seats[place].Show(members.ElementAtOrDefault(place));
        }
        heldUntil = IsPublic && members.Count == seats.Length ? Clock.Real + LongestHold : 0;
        (code.On, CreatedRoomIDText.Code) = (!IsPublic && Multiplayer.roomID.Length > 0, Multiplayer.roomID);
        var host = members.Find(static member => member.playerIdwithCountryCode == Multiplayer.host)?.PlayerName ?? "The host";
        room.Value = $"{MultiplayerController.Mode} - {(IsPublic ? "public room" : Multiplayer.isHost ? "your room" : $"{host}'s room")}";
        foot.Fill(Foot(host));
    }

    /// <summary>So many seconds are left.</summary>
    public void Count(int seconds)
    {
        if (closesAt == 0)
        {
            clock.Fill(new SecondsRing(() => closesAt - Clock.Real, Math.Max(seconds, LeastOfRing), 64));
        }
        closesAt = Clock.Real + seconds;
        heldUntil = seconds <= SecondsToGetUp ? Clock.Real + LongestHold : heldUntil;
    }

    public void Tick()
    {
        var (left, count) = ((int)MathF.Ceiling(closesAt - Clock.Real), Multiplayer.playerList.Count);
        timeToWait.Value =
            closesAt > 0 ? $"Time to wait {Math.Max(0, left)} seconds" : count == 0 ? "Looking for a room" : $"{count} of {seats.Length} are here";
        head.Children[0].On = MayLeave;
        if (code.On && Input.Pressed(Key.C))
        {
            CreatedRoomIDText.Copy();
        }
    }

    private static void ShareRoomID() =>
        Sharing.Tell($"{CONTROLLER.ud_UserName} wants you to join the Multiplayer Match. Room ID:{Multiplayer.roomID}.");

    private Row Foot(string host) => IsPublic
        ? Page.Foot(null, ("ESC", "Leave the room"))
        : Page.Foot(
            Multiplayer.isHost
                ? new Button($"Start with {LadderGoal.InWords(Multiplayer.playerList.Count)}", start,
                    main: true, height: 60)
                { On = Multiplayer.playerList.Count > 1 }.Size(280)
                : new WaitNote($"{host} starts the match"),
            ("ESC", "Leave the room"), ("C", "Copy the room ID"));
}
