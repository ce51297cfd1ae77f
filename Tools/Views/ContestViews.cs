using Engine;
using Game;
using Tools.Contest;

namespace Tools.Views;

/// <summary>The room contest, from the doors to the table.</summary>
internal static class ContestViews
{
    private const string LongName = "Maximiliana Feathers";

    public static IEnumerable<View> All =>
    [
        Room("contest-rooms", panel => panel.Show()),
        Room("contest-join", panel =>
        {
            panel.Show();
            InputScript.Offered.First(each => each.Control is Button { Value: "Join a room" }).Control.Press();
        }),
        Lobby("contest-lobby-private", type: 1, isHost: true, "Ann", "Bob", "Zoë"),
        Lobby("contest-lobby-guest", type: 1, isHost: false, "Bob", "Ann", LongName),
        Lobby("contest-lobby-public", type: 0, isHost: false, "Ann", "Zoë", "Rafi", LongName),
        InPlay("contest-play", board =>
        {
            board.ShowWait(isAllOut: false);
            board.After(3, () => board.AnimateEmoticon("Bob", 2));
        }),
        InPlay("contest-result", _ => Multiplayer.reward = 440),
    ];

    private static View Room(string name, Action<MultiplayerController> show) => MenuViews.Of(name, () =>
    {
        CONTROLLER.ContestURL = new ContestServer().Address;
        ServerManager.Instance!.Connect();
        GameController.instance!.mainMenuManager.Disable();
        show(MultiplayerController.instance!);
    });

    private static View Lobby(string name, int type, bool isHost, params string[] members) => Room(name, panel =>
    {
        (Multiplayer.roomType, Multiplayer.isHost, Multiplayer.roomID) = (type, isHost, type == 1 ? "48213" : "");
        Multiplayer.playerList = Members(members);
        Multiplayer.host = Multiplayer.playerList[0].playerIdwithCountryCode;
        panel.ShowLobby();
        if (type == 0)
        {
            panel.UpdateCountdown(23);
        }
    });

    private static View InPlay(string name, Action<MultiplayerGroundController> show) => new(
        name,
        () =>
        {
            QuickMatch.Enter();
            (CONTROLLER.gameMode, CONTROLLER.cameraType, CONTROLLER.skipToss) = (CONTROLLER.GameMode.BattingMultiplayer, 1, true);
            Multiplayer.playerList = Members("Zoë", "Ann", "Bob", "Rafi", LongName);
            Multiplayer.Begin();
            (int Score, int Wickets, int Last)[] played = [(27, 0, 6), (23, 1, 4), (19, 0, 1), (19, 2, 0), (11, 3, 2)];
            Multiplayer.playerScores =
                MultiplayerScore.Sort(
                    Multiplayer.playerScores.Zip(played,
                        static (score, balls) => score with { Score = balls.Score, Wickets = balls.Wickets, LastBallScore = balls.Last }));
            return new GroundScene();
        },
        Steps: 300,
        () =>
        {
            var ground = GroundPlay.Live!;
            ground.Park();
            Scene.Current.Find("Player")!.Remove();
            var club = Sides.BattingClub;
            club.currentMatchScores = 23;
            club.currentMatchWickets = 1;
            club.currentMatchBalls = 8;
            club.ballByBallUpdate = ["1", "4"];
            ground.GameModelScript.ScoreBoardScript.ShowMe();
            show(MultiplayerGroundController.instance!);
        })
    { Moment = static ground => ground.action == GroundAction.BatsmanWaiting };

    private static List<PlayerList> Members(params string[] names) =>
        [.. names.Select(static name => new PlayerList(name == "Ann" ? Multiplayer.OwnId : name, name))];
}
