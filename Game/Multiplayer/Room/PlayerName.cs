namespace Game;

/// <summary>What the players of a room call each other.</summary>
public static class PlayerName
{
    private const int Longest = 20;

    /// <summary>This machine's player. Who has not signed in is told apart by who has opened the room.</summary>
    public static string Own(bool isHost) =>
        CONTROLLER.LoginBy == PHPManager.Guest || CONTROLLER.ud_UserName.Trim().Length == 0
            ? isHost ? "Player1" : "Player2"
            : Cut(CONTROLLER.ud_UserName.Trim());

    /// <summary>Another player, by the name that he has told.</summary>
    public static string Of(string told) => Cut(told.Trim()) is { Length: > 0 } name ? name : "Your opponent";

    private static string Cut(string name) => string.Concat(name.Where(static letter => !char.IsControl(letter)).Take(Longest));
}
