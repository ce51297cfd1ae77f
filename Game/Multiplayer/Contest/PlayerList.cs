namespace Game;

/// <summary>A member of the room.</summary>
/// <param name="playerIdwithCountryCode">His name for the server.</param>
public sealed record PlayerList(string playerIdwithCountryCode, string PlayerName)
{
    private const int LongestId = 80;

    public bool IsMe => playerIdwithCountryCode == Multiplayer.OwnId;

    /// <summary>Null for somebody whom the server cannot mean.</summary>
    public static PlayerList? Read(string id, string name) => id.Length is > 0 and <= LongestId ? new(id, Game.PlayerName.Of(name)) : null;
}
