namespace Game;

/// <summary>The batsmen who have strokes of their own.</summary>
public static class StarBatsmen
{
    public static readonly string[] Names =
    [
        "Dumisan Wanjoro", "Leilua Tavitao", "Silvano Bescanti", "Haruvo Tuilaro", "Bianora Caprivo", "Iwanek Polwhin",
        "Kalanira Mahanoa", "Bogumir Radomil", "Niamha Carnbro",
    ];

    /// <summary>1 to 9, or 0 for everybody else.</summary>
    public static int NumberOf(PlayerInfo player) =>
        Array.FindIndex(Names, name => name.Equals(player.PlayerName, StringComparison.OrdinalIgnoreCase)) + 1;
}
