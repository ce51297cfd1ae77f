namespace Game;

/// <summary>How a member of the contest stands.</summary>
/// <param name="playerIdwithCountryCode">His name for the server.</param>
/// <param name="LastBallScore">Runs of his last ball.</param>
public sealed record MultiplayerScore(string playerIdwithCountryCode, string Username, int Score = 0, int Wickets = 0, int LastBallScore = 0)
{
    /// <summary>More than anybody can score.</summary>
    public const int Most = 999;

    /// <summary>His place; those with as many runs and wickets share theirs, and the next one follows without a gap.</summary>
    public int Rank { get; init; }

    public bool IsMe => playerIdwithCountryCode == Multiplayer.OwnId;

    /// <summary>The best comes first: more runs, then fewer wickets.</summary>
    public static List<MultiplayerScore> Sort(IEnumerable<MultiplayerScore> scores) =>
    [
        .. scores.OrderByDescending(static each => each.Score).ThenBy(static each => each.Wickets)
            .GroupBy(static each => (each.Score, each.Wickets))
            .SelectMany(static (alike, place) => alike.Select(each => each with { Rank = place + 1 })),
    ];

    /// <summary>A row of the final table, as the server ranks it; null where it makes no sense.</summary>
    public static MultiplayerScore? ReadFinal(Told row) =>
        PlayerList.Read(row["id"].Text, row["name"].Text) is { } member && row["rank"].Number(1, Multiplayer.Seats) is { } rank
            && row["runs"].Number(0, Most) is { } runs && row["wickets"].Number(0, 10) is { } wickets
            ? new(member.playerIdwithCountryCode, member.PlayerName, runs, wickets) { Rank = rank }
            : null;
}
