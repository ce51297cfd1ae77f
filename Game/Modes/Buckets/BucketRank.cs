using System.Text.Json;

namespace Game;

/// <summary>A place in the table of the challenge.</summary>
internal sealed record BucketRank(string Rank, string Name, string Points, bool IsMine)
{
    /// <summary>Rows for the first places.</summary>
    private const int BestRows = 3;

    private const int AllRows = 7;

    /// <summary>Hands the points of a challenge over; the answer is the table with them.</summary>
    public static Request Sync()
    {
        var (points, key) = (BucketChallenge.CrispTotalPoint, Dice.ForShow.UpTo(1, 9));
        return ServiceLink.Ask(new(
            "crisp_challenge_sync", "leaderboard", ("action", "crisp_challenge_sync"), Endpoint.Uid, ("gpoints", PlainNumber.Write(points)),
            ("egpoints", Encryption.encryptPointsSystem(points, key)), ("kgpoints", PlainNumber.Write(key)))
        {
            Message = "Loading the leaderboard... Please wait...",
            Problems = new Dictionary<string, string> { ["0"] = "Something went wrong. Please try again later." },
        });
    }

    /// <summary>The best, and whoever stands round the player.</summary>
    public static IReadOnlyList<BucketRank> Near(Request table)
    {
        var all = table.Find("data") is { ValueKind: JsonValueKind.Array } data ? data.EnumerateArray().Select(Read).ToList() : [];
        var others = AllRows - BestRows;
        var first = Math.Clamp(all.FindIndex(row => row.IsMine) - others / 2, BestRows, Math.Max(BestRows, all.Count - others));
        return [.. all.Take(BestRows), .. all.Skip(first).Take(others)];
    }

    private static BucketRank Read(JsonElement row) =>
        new(Request.Line(row, "leader"), Request.Line(row, "uname"), Request.Line(row, "game_points"), Request.Line(row, "uid") == CONTROLLER.ud_uID);
}
