namespace Game;

/// <summary>
/// Holds the room's line while scenes change, and takes its steps wherever no ground does. A room that was left closes here
/// once the other machine has all that was told.
/// </summary>
public sealed class RoomKeeper : Component
{
    /// <summary>Seconds for which a room that was left waits for that.</summary>
    private const double Patience = 2;

    private static RoomKeeper? last;

    private readonly MultiplayerManager room;
    private double leftAt = double.PositiveInfinity;

    private RoomKeeper(MultiplayerManager room) => this.room = room;

    /// <summary>Goes into a room. One that was left a moment ago makes way.</summary>
    /// <param name="open">Opens the line, if it can.</param>
    public static MultiplayerManager? Enter(bool isHost, Func<Link?> open)
    {
        last?.Owner.Remove();
        last?.room.Close();
        if (open() is not { } link)
        {
            return null;
        }
        var room = MultiplayerManager.instance = new(link, isHost) { UserName = PlayerName.Own(isHost) };
        last = new SceneObject("RoomKeeper").Add(new RoomKeeper(room));
        last.Owner.Keep();
        return room;
    }

    protected override void LateStep()
    {
        if (!room.HasStepped)
        {
            room.Step();
        }
        room.HasStepped = false;
        if (room == MultiplayerManager.instance)
        {
            return;
        }
        leftAt = Math.Min(leftAt, room.Link.Now);
        if (room.Link.State != LinkState.Connected || room.Link.IsConfirmed || room.Link.Now > leftAt + Patience)
        {
            Owner.Remove();
        }
    }

    protected override void SceneLoaded(string name, int index)
    {
        // Whoever comes to the menu by another way than back to the room has left it.
        if (name == CONTROLLER.SCENENAME_MAINMENU && CONTROLLER.CurrentPage != GameController.RoomPage && room == MultiplayerManager.instance)
        {
            MultiplayerManager.Quit();
        }
    }

    protected override void Removed()
    {
        room.Close();
        last = last == this ? null : last;
        MultiplayerManager.instance = MultiplayerManager.instance == room ? null : MultiplayerManager.instance;
    }
}
