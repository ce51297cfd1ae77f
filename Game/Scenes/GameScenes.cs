namespace Game;

/// <summary>All scenes that follow the first one, by the names under which the game loads them.</summary>
public static class GameScenes
{
    public static (string Name, Func<Scene> Make)[] All { get; } =
    [
        ("MainMenu", static () => new MenuScene()),
        ("Ground", static () => new GroundScene()), ("W_Ground", static () => new GroundScene()),
        ("MP_Ground", static () => new MP_GroundScene(MultiplayerManager.instance!)),
        ("MP_W_Ground", static () => new MP_GroundScene(MultiplayerManager.instance!)),
    ];
}
