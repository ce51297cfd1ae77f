namespace Game;

/// <summary>A player's name in capitals, and its short form with initials for all but the last name.</summary>
public static class DisplayName
{
    /// <summary>Both sides have theirs; the strip shows the short one.</summary>
    public static void FormatNames()
    {
        foreach (var player in Sides.Batting.PlayerList.Concat(Sides.Bowling.PlayerList))
        {
            (player.PlayerName, player.ScoreboardName) = Of(player.PlayerName);
        }
    }

    public static (string Full, string Short) Of(string name)
    {
        var words = name.ToUpperInvariant().Split(' ');
        var (full, initials) = ("", "");
        for (var i = 0; i < words.Length; i++)
        {
            var (word, isLast) = (words[i], i == words.Length - 1);
            if (word.Length > 0)
            {
                full += isLast ? word : word + " ";
                initials += isLast ? word : word[..1] + " ";
            }
        }
        return (full.TrimEnd(), initials);
    }
}
