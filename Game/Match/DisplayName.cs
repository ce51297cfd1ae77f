namespace Game;

/// <summary>A player's name in capitals, and its short form with initials for all but the last name.</summary>
public static class DisplayName
{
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
