namespace Game;

/// <summary>The batsmen who have strokes of their own.</summary>
public static class StarBatsmen
{
    public static readonly string[] Names =
    [
        "Dumisan Wanjorogi", "Leilua Tavitamoa", "Silvano Bescanti", "Haruvo Tuilagaro", "Bianora Caprivento", "Iwanek Polwhidden",
        "Kalanira Mahanoa", "Bogumir Radomilas", "Niamha Carnbrose",
    ];

    /// <summary>1 to 9, or 0 for everybody else.</summary>
    public static int NumberOf(PlayerInfo player) =>
        Array.FindIndex(Names, name => name.Equals(player.PlayerName, StringComparison.OrdinalIgnoreCase)) + 1;
}
