using Engine;
using Game;
using Tools.Duel;

namespace Tools.Views;

/// <summary>The way of two players into a match, as each of them sees it. The other one is at hand in this process.</summary>
internal static class LobbyViews
{
    /// <summary>The club of who joins.</summary>
    private const int Guest = 1;

    private static readonly MatchPlan plan = new(MatchPlan.Men, 1, "medium", "sunny", 3, 0);

    public static IEnumerable<View> All =>
    [
        Doors("lobby-create"),
        Doors("lobby-join", "Join a room"),
        Doors("lobby-set-up", "Got it", "Create a room"),
        Room("lobby-waiting", isHost: true, comes: false),
        Room("lobby-friend-chooses", isHost: true),
        Room("lobby-ready", isHost: true, chooses: true),
        Room("lobby-club", isHost: false),
        Room("lobby-joined", isHost: false, chooses: true),
    ];

    private static View Doors(string name, params string[] pressed) => MenuViews.Of(name, () =>
    {
        GameController.instance!.mainMenuManager.PlayFromMainMenu((int)CONTROLLER.GameMode.LocalMultiplayer);
        Press(pressed);
    });

    /// <param name="comes">The other player is there.</param>
    /// <param name="chooses">Who has joined has his club.</param>
    private static View Room(string name, bool isHost, bool comes = true, bool chooses = false) => MenuViews.Of(name, () =>
    {
        Queue<byte[]>[] lines = [new(), new()];
        Link Line(int side) => new QueueLink(1, () => lines[side].TryDequeue(out var packet) ? packet : null, lines[1 - side].Enqueue, static () => Clock.Real);
        var (mine, friend) = (RoomKeeper.Enter(isHost, () => Line(0))!, new MultiplayerManager(Line(1), !isHost) { UserName = "Bob" });
        mine.Meeting.Come(isHost ? plan : null);
        if (comes)
        {
            friend.Meeting.Come(isHost ? null : plan);
        }
        Pass();
        GameController.instance!.mainMenuManager.Disable();
        GameController.instance.multiplayerMenus.Show();
        if (isHost && chooses)
        {
            Pass();
            friend.Meeting.Choose(Guest);
            Pass();
        }
        Press(!isHost && chooses ? [$"Club{Guest}", "Play as the Anvils"] : []);

        void Pass()
        {
            for (var step = 0; step < 3; step++)
            {
                friend.Step();
                mine.Step();
            }
        }
    });

    private static void Press(string[] controls)
    {
        foreach (var name in controls)
        {
            InputScript.Offered.First(each => each.Control.Name == name || (each.Control as Button)?.Value == name).Control.Press();
        }
    }
}
