using Engine;

namespace Tools.Contest;

/// <summary>Somebody in a room: a player with a line, or an invented one.</summary>
internal sealed class ContestMember(string id, string name, ContestLine? line, Company kind = Company.Steady)
{
    private static readonly object?[] nonsense =
    [
        null, 7, "?", new { playerID = "nobody", score = "4", wickets = 0, lastBallScore = 4 }, new { score = "many" },
        new[] { 1, 2 }, new { playerID = new { a = 1 }, score = -5, wickets = 99, lastBallScore = "x" },
    ];

    public string Id => id;

    public string Name => name;

    public ContestLine? Line => line;

    public Company Kind => kind;

    public int Score { get; private set; }

    public int Wickets { get; private set; }

    /// <summary>Balls that he has played.</summary>
    public int Balls { get; private set; }

    /// <summary>He has played a ball.</summary>
    /// <returns>What the others hear of it.</returns>
    public object Play(int score, int wickets, int last)
    {
        (Score, Wickets, Balls) = (score, wickets, Balls + 1);
        return new { playerID = id, playerName = name, score = $"{score}", wickets, lastBallScore = last };
    }

    /// <summary>An invented player's next ball.</summary>
    public object? Play(Draws luck)
    {
        var runs = luck.OneOf(0, 0, 1, 1, 1, 2, 4, 6);
        var isOut = runs == 0 && luck.Below(0, 4) == 0;
        var told = Play(Score + runs, Math.Min(10, Wickets + (isOut ? 1 : 0)), runs);
        return kind == Company.Babbler ? luck.OneOf(nonsense) : told;
    }
}
