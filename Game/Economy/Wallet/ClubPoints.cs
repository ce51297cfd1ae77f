namespace Game;

/// <summary>Points that no report to the service holds yet, by the club for which they were made.</summary>
/// <param name="Club">Its league and number.</param>
internal sealed record ClubPoints(string Club, int Points)
{
    private const string Key = "ud_pointsclub";

    public static IReadOnlyList<ClubPoints> Waiting
    {
        get => [.. Preferences.Get(Key, "").Split(' ').Select(Read).OfType<ClubPoints>()];
        set => Preferences.Set(Key, string.Join(' ', value.Select(each => $"{each.Club}|{PlainNumber.Write(each.Points)}")));
    }

    public static void Add(int league, int club, int points)
    {
        var (name, waiting) = ($"{PlainNumber.Write(league)}|{PlainNumber.Write(club)}", Waiting.ToLookup(each => each.Club));
        Waiting = [.. waiting.Where(each => each.Key != name).SelectMany(each => each), new(name, waiting[name].Sum(each => each.Points) + points)];
    }

    private static ClubPoints? Read(string text) =>
        text.Split('|') is [var league, var club, var points] && PlainNumber.ReadInt(points) is > 0 and var made ? new($"{league}|{club}", made) : null;
}
