namespace Game;

/// <summary>What a match of the player has led to: the next one, the end of his league, or its trophy.</summary>
/// <param name="Earns">His side has done well enough for the match's coins.</param>
/// <param name="KnockOut">What is said to him where he is out.</param>
public sealed record LeagueNews(bool Earns = false, string KnockOut = "", bool IsChampion = false)
{
    /// <summary>What the player has made of the league that has ended with this match; null while it goes on.</summary>
    public SeasonReview? Season { get; init; }

    /// <summary>The end of a league as it was stored, or null where the text is none.</summary>
    public static LeagueNews? Read(string text) =>
        text.Split('|') is [var stage, var place, var champion, var row, var knockOut]
        && PlainNumber.ReadInt(stage) is { } reached && PlainNumber.ReadInt(place) is { } last && PointsRow.Read(row) is { } points
            ? new(KnockOut: knockOut, IsChampion: champion == "1") { Season = new(reached, last, points) }
            : null;

    public string Write() => Season is { } season
        ? string.Join('|', PlainNumber.Write(season.Stage), PlainNumber.Write(season.Place), IsChampion ? "1" : "0", season.Row, KnockOut)
        : "";
}

/// <summary>A league that is over, as the player will remember it.</summary>
/// <param name="Stage">How far he came: 0 the league, 1 the semi-finals, 2 the final.</param>
/// <param name="Place">His club's place in the table, from 1.</param>
public sealed record SeasonReview(int Stage, int Place, PointsRow Row);
